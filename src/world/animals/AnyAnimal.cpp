#include "world/animals/AnyAnimal.h"

#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPet.h"

namespace Tavrine {

SimAnimal* AnyAnimal::Get() const {
    if (SuperPet) return SuperPet;
    return Pet;
}

}  // namespace Tavrine
