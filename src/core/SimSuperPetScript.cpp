/*
 * Registers the script class with saving and names the fields of a script and of its destiny
 * events for a FieldVisitor, including the death, diseases and habitat that go with an animal.
 */
#include "core/SimSuperPetScript.h"

#include "core/SimSuperPet.h"
#include "core/SimSuperPetDisease.h"
#include "core/saving/FieldVisitor.h"

namespace Tavrine {

static const SavedClass<SimSuperPetScript> saved;

void SimSuperPetDestinyEvent::Fields(FieldVisitor& visit) {
    visit("Type", Type);
    visit("Age", Age);
}

void SimSuperPetScript::Fields(FieldVisitor& visit) {
    visit("Delegate", Delegate);
    visit("Death", Death);
    visit("DestinyEventArray", DestinyEventArray);
    visit("Habitat", Habitat);
    // Stored with a leading underscore, unlike the member.
    visit("_DiseaseArray", DiseaseArray);
    visit("LastCuredDisease", LastCuredDisease);
    visit("AgeAtLastInsertContractDepression", AgeAtLastInsertContractDepression);
    visit("AgeAtLastInsertCureDepression", AgeAtLastInsertCureDepression);
}

}  // namespace Tavrine
