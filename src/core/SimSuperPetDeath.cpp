/*
 * Pairs the fields of a death record, from its cause to the animal that killed, with the names a
 * FieldVisitor knows them by; changing such a name would cut the field off from data stored under
 * it.
 */
#include "core/SimSuperPetDeath.h"

#include "core/SimSuperPet.h"
#include "core/SimSuperPetDisease.h"
#include "core/saving/FieldVisitor.h"
#include "world/habitats/SimPet.h"

namespace Tavrine {

void SimSuperPetDeath::Fields(FieldVisitor& visit) {
    visit("SuperPetType", SuperPetType);
    visit("LifeExpectancy", LifeExpectancy);
    visit("DeathType", DeathType);
    visit("AgeAtDeath", AgeAtDeath);
    visit("DescriptiveSentence", DescriptiveSentence);
    visit("DrugName", DrugName);
    visit("FatalDisease", FatalDisease);
    visit("KillerAnimalName", KillerAnimalName);
    visit("WitchRemedyName", WitchRemedyName);
    visit("KillerPet", KillerPet);
    visit("KillerSuperPet", KillerSuperPet);
}

}  // namespace Tavrine
