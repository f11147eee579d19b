// Profiles, boosts, the makers' shortcuts and the forms for the player's own cities, people and pets.
#include "Samples.h"
#include "content/DogsAndCats.h"
#include "content/YearTexts.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/menus/Menus.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimTrick.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/people/SimGhost.h"
#include "world/people/SimHouse.h"

namespace Tavrine::Sample {
namespace {

// With every card it has lived a little more.
Card HeroWithAPast() {
    // The card is made first and the past added afterwards. That works because a new card has not
    // been refreshed yet, so it reads the hero's state later.
    const Card card = Make("ScenarioProfileHero");
    // The number is drawn once, before the loop, and 0 leaves the hero without young. The mother's
    // ID is all that ties each neighbor to the hero.
    for (int young = GetRandomNumber(0, 3); young > 0; young--) NewNeighbor().MotherSuperPetID = Hero().SuperPetID;
    // Two separate draws: the first decides whether there is a disease at all, the second whether
    // it is still undiagnosed.
    if (Heads()) AnimalsDisease().IsUndiagnosed = Heads();
    const DataTrick* row = GameReference::PickRandom(Now::Life().GetAllAvailableTrickDataArray());
    // A trick the hero already has is not added a second time; the card then shows the experience
    // that is there.
    if (Now::Life().GetTrickExperienceForTrick(row)) return card;
    SimTrick& trick = *Now::Life().TrickArray.emplace_back(Now::Life().Objects.Make<SimTrick>());
    trick.Create(*row);
    // Set after Create, so that filling the trick from its row cannot overwrite it.
    trick.Att_skill = Heads() ? 100 : 50;
    return card;
}

template <class Animal>
Animal* Sniffed(Animal& animal) {
    // When the draw fails the field keeps its value, so the profile appears both with and without
    // a recent sniff.
    if (Heads()) animal.HeroAgeAtLastSniff = Hero().Age;
    return &animal;
}

// Turns a resident into one the hero merely remembers. The list passed must be the one that holds
// the animal, SuperPetArray or PetArray; with another, erase would find nothing and the animal
// would stay.
template <class Animal>
Animal* Lost(Animal& animal, std::vector<Animal*>& residents) {
    // What the hero knows is recorded while the animal still lives in the home, before it is taken
    // off the list.
    animal.UpdateHeroKnowsInHabitat(Now::Home());
    animal.HeroAgeAtLastSeen = GetRandomNumber(0, Hero().Age + 1);
    // Removes just the pointer from the list. The animal itself lives on and is returned for the
    // card.
    std::erase(residents, &animal);
    return &animal;
}

SimSuperPet* LostNeighbor() {
    return Lost(NewNeighbor(), Now::Home().SuperPetArray);
}

SimSuperPet* AdoptedOut() {
    SimSuperPet* animal = LostNeighbor();
    // The code is all that sets this animal apart from a LostNeighbor.
    animal->KennelCode = "K7QX2M";
    return animal;
}

SimPerson* SomePerson() {
    // Needs at least one living person in the home to pick from.
    return GameReference::PickRandom(Now::Home().GetAllAliveHumans());
}

SimHouse& House() {
    // The cast is unchecked and holds only when the hero lives in a household. The rows that come
    // here, for the ghost and the house, therefore have HOUSEHOLD as their home.
    return *static_cast<SimHabitatHousehold&>(Now::Home()).GetPossibleHouse();
}

SimGhost* SomeGhost() {
    // Made in the life's own object store, so the ghost outlasts this function. It is bound to the
    // house, which ties this to a household as well.
    SimGhost* ghost = Now::Life().Objects.Make<SimGhost>();
    ghost->Create(House());
    return ghost;
}

Card Offer() {
    // Collects pointers to the rows of BoostSet itself, not to copies, so they remain good after
    // the loop. At least one boost has to fit both home and species, or there is nothing to pick.
    std::vector<const DataBoost*> rows;
    for (const DataBoost& row : DataHub::BoostSet) {
        if (row.FitsHabitat(Now::Home().HabitatType) && row.FitsSpecies(Species())) rows.push_back(&row);
    }
    return Boost(*GameReference::PickRandom(rows));
}

Card AcceptedOffer() {
    const Card offer = Offer();
    offer->RefreshScenario();
    // Takes whatever choice stands first and reads its Id, so it does not rely on a fixed number.
    // ChoiceArray is read after the refresh because a new card comes unrefreshed.
    offer->ChoiceSelected(offer->ChoiceArray[0].Id, {});
    return offer->NextScenario;
}

// For the dead owner, Married first gives the main person a spouse, and it is the spouse who dies;
// the main person lives on. The dead neighbor has reached its destined age, while the dead pet
// simply dies at the age it was drawn with.
const Samples samples({
    {"profile-hero", HOUSEHOLD, HeroWithAPast, ANYWHERE},
    {"profile-neighbor", PET_STORE, [] { return Make("ScenarioProfileSuperPet", Sniffed(NewNeighbor())); }, ANYWHERE},
    {"profile-neighbor-dead", STREET, [] { return Make("ScenarioProfileSuperPet", DeadInItsTime()); }, ANYWHERE},
    {"profile-neighbor-lost", SHELTER, [] { return Make("ScenarioProfileLostSuperPet", LostNeighbor()); }, ANYWHERE},
    {"profile-neighbor-sent", STREET, [] { return Make("ScenarioProfileLostSuperPet", AdoptedOut()); }, ANYWHERE},
    {"profile-pet", HOUSEHOLD, [] { return Make("ScenarioProfilePet", Sniffed(NewPet())); }, ANYWHERE},
    {"profile-pet-dead", HOUSEHOLD, [] { return Make("ScenarioProfilePet", Dead(NewPet())); }, ANYWHERE},
    {"profile-pet-lost", STREET, [] { return Make("ScenarioProfileLostPet", Lost(NewPet(), Now::Home().PetArray)); },
     ANYWHERE},
    {"profile-owner", HOUSEHOLD, [] { return Make("ScenarioProfileOwner", SomePerson()); }, ANYWHERE},
    {"profile-owner-dead", HOUSEHOLD, [] { return Make("ScenarioProfileOwner", Dead(*Married()->Spouse)); }, ANYWHERE},
    {"profile-employee", SHELTER, [] { return Make("ScenarioProfileEmployee", SomePerson()); }, ANYWHERE},
    {"profile-ghost", HOUSEHOLD, [] { return Make("ScenarioProfileGhost", SomeGhost()); }, ANYWHERE},
    {"profile-home", HOUSEHOLD, [] { return Make("ScenarioProfileHabitat"); }, ANYWHERE},
    {"profile-shelter", SHELTER, [] { return Make("ScenarioProfileHabitat"); }, ANYWHERE},
    {"profile-house", HOUSEHOLD, [] { return ProfileHouse(House()); }, ANYWHERE},
    {"profile-car", HOUSEHOLD, [] { return ProfileCar(SomeCar()); }, ANYWHERE},

    {"boost", HOUSEHOLD, Offer},
    {"boost-taken", STREET, AcceptedOffer, ANYWHERE},

    {"dev-emigrate", HOUSEHOLD, [] { return Make("ScenarioDevEmigrate"); }, ANYWHERE},
    {"dev-switch-habitat", HOUSEHOLD, [] { return Make("ScenarioDevSwitchHabitat"); }, ANYWHERE},

    {"custom-city", HOUSEHOLD, [] { return Make("ScenarioCustomCity"); }, ANYWHERE},
    {"custom-person", HOUSEHOLD, [] { return Make("ScenarioCustomPerson"); }, ANYWHERE},
    {"custom-pet", HOUSEHOLD, [] { return Make("ScenarioCustomPet"); }, ANYWHERE},
});

}  // namespace
}  // namespace Tavrine::Sample
