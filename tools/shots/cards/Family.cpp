// What happens to the hero's family.
#include "Samples.h"
#include "content/Health.h"
#include "content/SmallPets.h"
#include "scenarios/household/Household.h"
#include "world/people/SimDisease.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine::Sample {
namespace {

SimPerson* Divorced() {
    // The marriage has to come first, or there would be nothing to divorce. The card is about the
    // main person, not the former spouse.
    Married()->ThirdPersonDivorces();
    return &MainPerson();
}

SimPerson* Parent() {
    // Returns the parent; the newborn is the last entry in ChildArray, where GrownChild picks it
    // up.
    MainPerson().ThirdPersonTriesForBaby(MainPerson().Age);
    return &MainPerson();
}

SimPerson* GrownChild() {
    SimPerson* child = Parent()->ChildArray.back();
    // The newborn is made 18 to 26 years old before moving out, so that the card tells of an
    // adult.
    child->Age = GetRandomNumber(18, 26);
    child->ThirdPersonMovesOut();
    return child;
}

SimPerson* Renamed() {
    SimPerson& owner = *Married()->Spouse;  // a new one each time: earlier cards keep their names
    // The old name is stored before anything below can change it, so that the card can still tell
    // who this was.
    owner.Script->CachedName = owner.Name;
    Heads() ? owner.ThirdPersonIdentifiesGenderTrans() : owner.ThirdPersonIdentifiesGenderOther();
    // A separate toss, so the new identity is seen both with a new name and with the old one.
    if (Heads()) owner.ThirdPersonChangesNameAfterIdentifiesGenderTrans();
    return &owner;
}

SimDisease& OwnersDisease() {
    SimPerson& owner = MainPerson();
    // The disease is chosen to suit the owner's age and gender and contracted at the present age,
    // which makes it the last entry in the array returned from below.
    owner.Script->ContractDiseaseTypeAtAge(
        *DataHub::GetRandomThirdPersonDiseaseForAgeAndGender(Arg::Age{owner.Age}, owner.Gender), owner.Age);
    return *owner.Script->DiseaseArray.back();
}

Card Goodbye() {
    SimSuperPet& young = NewNeighbor();
    young.Age = 2;
    // This link makes the young animal the hero's offspring. The card gets no animal passed to it,
    // so it has to find one through the life.
    young.MotherSuperPetID = Hero().SuperPetID;
    return Make("ScenarioHouseholdOffspringLeave");
}

// Tell is the function that makes the card. Fixing it at compile time gives the table a plain
// function for falling ill and another for the cure, with the same preparation.
template <auto Tell>
Card AboutNeighborsDisease() {
    SimSuperPet& animal = NewNeighbor();
    return Tell(animal, AnimalsDisease());
}

template <auto Tell>
Card AboutPetsDisease() {
    SimPet& pet = NewPet();
    // The kind of animal and the disease come from the same pet, so a pet is never shown with an
    // illness foreign to its kind.
    return Tell(pet, {.Animal = pet.Animal, .DiseaseString = DataHub::GetRandomDiseaseForAnimal(pet.Animal)->Name});
}

Card NewCar() {
    SimCar& car = SomeCar();
    // Half of the time there is an old car to compare with; nullptr stands for a household that
    // had none.
    return HouseholdNewCar(car, Heads() ? &SomeCar() : nullptr);
}

const Samples samples({
    {"wedding", HOUSEHOLD, [] { return Make("ScenarioScriptEventOwnerMarries", Married()); }},
    {"new-spouse", HOUSEHOLD, [] { return Make("ScenarioNewSpouseAttitude", Married()); }},
    {"divorce", HOUSEHOLD, [] { return Make("ScenarioScriptEventOwnerDivorces", Divorced()); }},
    {"child", HOUSEHOLD, [] { return Make("ScenarioScriptEventOwnerHasChild", Parent()); }},
    {"moving-out", HOUSEHOLD, [] { return Make("ScenarioScriptEventOwnerChildMovesOut", GrownChild()); }},
    {"coming-out", HOUSEHOLD, [] { return Make("ScenarioScriptEventOwnerComesOut", &MainPerson()); }},
    {"gender-identity", HOUSEHOLD, [] { return Make("ScenarioScriptEventOwnerGenderIdentity", Renamed()); }},
    {"owner-ill", HOUSEHOLD, [] { return HumanDiseaseContract(MainPerson(), OwnersDisease()); }},
    {"owner-cured", HOUSEHOLD, [] { return HumanDiseaseCure(MainPerson(), OwnersDisease()); }},
    {"neighbor-ill", HOUSEHOLD, AboutNeighborsDisease<SuperPetDiseaseContract>},
    {"neighbor-cured", HOUSEHOLD, AboutNeighborsDisease<SuperPetDiseaseCure>},
    {"pet-ill", HOUSEHOLD, AboutPetsDisease<PetDiseaseContract>},
    {"pet-cured", HOUSEHOLD, AboutPetsDisease<PetDiseaseCure>},
    {"new-car", HOUSEHOLD, NewCar},
    {"offspring-leaves", HOUSEHOLD, Goodbye},
});

}  // namespace
}  // namespace Tavrine::Sample
