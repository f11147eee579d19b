/*
 * Gives the dog or cat if set, else the small pet.
 */
#include "world/habitats/AnyAnimal.h"

#include "core/SimSuperPet.h"
#include "world/habitats/SimPet.h"

namespace Tavrine {

SimAnimal* AnyAnimal::Get() const {
    if (SuperPet) return SuperPet;
    return Pet;
}

}  // namespace Tavrine
