// What a household's years bring besides weddings and illnesses.
#include "Samples.h"
#include "content/Health.h"
#include "content/Things.h"
#include "scenarios/household/Household.h"
#include "world/habitats/SimHabitatHousehold.h"

namespace Tavrine::Sample {
namespace {

// Somebody who does all that cards expect of the crazy.
SimPerson& Wild() {
    SimPerson& owner = MainPerson();
    // A range instead of a fixed number, so that cards with different demands on craziness get
    // their turn, up to the very top at 100.
    owner.Att_craziness = GetRandomNumber(86, 100);
    owner.Att_kindness = 30;
    return owner;
}

// Children have grown up by now: nobody is wild in front of them.
Card WithWildOwner(const char* card) {
    // Raises everyone under age to exactly ADULT_AGE, in the whole life and for good, so later
    // cards in this life find no children either.
    for (SimPerson* one : Now::Persons([](const SimPerson& one) { return one.Age < ADULT_AGE; })) one->Age = ADULT_AGE;
    // Half of the unmarried owners are married off, so the card is seen with and without a spouse;
    // an existing marriage is left alone.
    if (Heads() && !MainPerson().Spouse) Married();
    // Clears a drug that an earlier card may have settled on, so that it doesn't carry over into
    // this one.
    Wild().SetDrugOfChoice(nullptr);
    return Make(card);
}

Card Mood(const char* card, float happiness) {
    // Called with 5 for the sad card and 95 for the happy one; willpower and kindness are the same
    // for both.
    MainPerson().Att_happiness = happiness;
    MainPerson().Att_willpower = 10;
    MainPerson().Att_kindness = 80;
    return Make(card);
}

Card Baby() {
    MainPerson().ThirdPersonTriesForBaby(MainPerson().Age);
    // The child just born is the last in the array. The attempt must have produced one, as back()
    // needs an array that isn't empty.
    MainPerson().ChildArray.back()->Age = 1;
    return Make("ScenarioHouseholdAggressiveBaby");
}

Card Cheating() {
    // Cheating takes a spouse, and WithWildOwner alone would provide one only half of the time.
    if (!MainPerson().Spouse) Married();
    return WithWildOwner("ScenarioOwnerCheats");
}

Card LeftInCar() {
    // The cast is unchecked and holds because this sample is listed for HOUSEHOLD. Assigning the
    // array leaves exactly one car, so there is no doubt which one the card means.
    static_cast<SimHabitatHousehold&>(*Now::Life().Habitat).CarArray = {&SomeCar()};
    return WithWildOwner("ScenarioOwnerLeftInCar");
}

Card Runaway() {
    // One animal of each sort, so that there is somebody besides the hero who can escape.
    NewNeighbor();
    NewPet();
    return Make("ScenarioHouseholdAnimalEscape");
}

Card Wounded() {
    // Restores the hero before the attack, as wounds from earlier cards of the same life would add
    // up.
    Hero().Att_health = 100;
    return BurglarAttackInbound(*DataHub::GetRandomAssaultWeapon());
}

// Samples that need no preparation call Make directly. The others set up owner, car or animals
// first, because a card looks at the life as it is when it is made.
const Samples samples({
    {"owner-sad", HOUSEHOLD, [] { return Mood("ScenarioOwnerSad", 5); }},
    {"owner-sad-why", HOUSEHOLD, [] { return Make("ScenarioOwnerSadRevelation", &MainPerson()); }},
    {"owner-happy", HOUSEHOLD, [] { return Mood("ScenarioOwnerHappy", 95); }},
    {"owner-happy-why", HOUSEHOLD, [] { return Make("ScenarioOwnerHappyRevelation", &MainPerson()); }},
    {"baby", HOUSEHOLD, Baby},

    {"car-ride", HOUSEHOLD, [] { return Make("ScenarioCarRide"); }},
    {"car-ride-fun", HOUSEHOLD, [] { return Make("ScenarioCarRideFun", &MainPerson()); }},
    {"left-in-car", HOUSEHOLD, LeftInCar},

    {"owner-drug", HOUSEHOLD, [] { return WithWildOwner("ScenarioOwnerDrug"); }},
    {"party-drug", HOUSEHOLD, [] { return WithWildOwner("ScenarioPartyDrug"); }},
    {"addiction", HOUSEHOLD, [] { return AddictionContract(*DataHub::GetRandomDrug()); }, ANYWHERE},
    {"owner-cheats", HOUSEHOLD, Cheating},
    {"secret-visitor", HOUSEHOLD, [] { return WithWildOwner("ScenarioOwnerHiresProstitute"); }},
    {"temptation", PET_STORE, [] { return Make("ScenarioTemptation"); }},

    {"emigration", HOUSEHOLD, [] { return Make("ScenarioOwnerEmigration"); }},
    {"new-house", HOUSEHOLD, [] { return OwnerMovesHouse(Heads()); }},
    {"housemate-new", HOUSEHOLD, [] { return Make("ScenarioHouseholdAnimalNew"); }},
    {"housemate-escapes", HOUSEHOLD, Runaway},

    {"burglary", HOUSEHOLD, [] { return Make("ScenarioHouseholdBurglary"); }},
    {"burglar-scared-off", HOUSEHOLD, [] { return Make("ScenarioHouseholdBurglarScaredOff"); }},
    {"burglar-attacks", HOUSEHOLD, Wounded},
    {"burglar-haul", HOUSEHOLD, [] { return Make("ScenarioHouseholdBurglarHaul"); }},
});

}  // namespace
}  // namespace Tavrine::Sample
