/*
 * Hands the lists that make up the hero's past, such as former names, diseases, habitats and
 * archived animals, to a FieldVisitor, each under a name that stored data depends on.
 */
#include "core/SimSuperPetPast.h"

#include "core/SimSuperPet.h"
#include "core/SimSuperPetDisease.h"
#include "core/saving/FieldVisitor.h"
#include "world/habitats/SimPet.h"

namespace Tavrine {

void SimSuperPetPast::Fields(FieldVisitor& visit) {
    visit("HeroFormerNameArray", HeroFormerNameArray);
    visit("DiseaseHistoryArray", DiseaseHistoryArray);
    visit("HabitatTransitionHistoryArray", HabitatTransitionHistoryArray);
    visit("SuperPetArchiveArray", SuperPetArchiveArray);
    visit("PetArchiveArray", PetArchiveArray);
    visit("UsedPetNameArray", UsedPetNameArray);
}

}  // namespace Tavrine
