// From home to home.
#include "Samples.h"
#include "data/Work.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/habitats/Homes.h"
#include "world/habitats/SimHabitatHousehold.h"

namespace Tavrine::Sample {
namespace {

Card PicksUp() {
    // The household is invented for this card and is not the hero's home. Its main human is
    // dereferenced, so it must have one. The card gets the household itself just some of the time
    // and otherwise a null pointer.
    SimHabitatHousehold& household = Homes::InventHousehold(3);
    return StreetEncounterHumanPicksUp(*household.GetMainHuman(), "stranger", Heads() ? &household : nullptr);
}

AnyAnimal Stray() {
    // The animal moves in with the hero first, so the territory and banishment cards both deal
    // with someone who really shares the street. One wrapped operand is enough; the other converts
    // to match it.
    return Heads() ? AnyAnimal(&NewNeighbor()) : &NewPet();
}

SimHabitat* Elsewhere(HABITAT type) {
    SimHabitat* habitat = City().CreateNewHabitatOfType(type);
    habitat->SetupForHeroType(Species());
    // Every place made here counts as one where the hero has located a lost animal, while knowing
    // the way is left to chance. So cards about remembering or forgetting the way may start from
    // either state.
    habitat->HeroLocatedLostAnimalHere = true;
    habitat->HeroKnowsWayHere = Heads();
    return habitat;
}

SimHabitat* Destination() {
    return Elsewhere(GameReference::PickRandom<HABITAT>({HOUSEHOLD, STREET, SHELTER}));
}

Card Wander() {
    // Called for its effect alone: it gives the city another place that the hero may know. The
    // card takes no subject, so the pointer is dropped.
    Destination();
    return Make("ScenarioWander");
}

const SimCompany& Ship() {
    // The city must have a company of type SHIP, as the result is dereferenced unchecked.
    return *City().GetRandomCompanyForCompanyType(COMPANY_TYPE::SHIP);
}

AnyAnimal Lost() {
    if (Heads()) {
        // NewPet appends to PetArray, so back() on the next line is this pet and not one that
        // lived here before.
        NewPet();
        // The pet is archived while it can still be reached through the home's list. That list
        // holds pointers, so pop_back takes the pet out of the home without destroying it.
        Now::Life().Past.AddToArchivePet(*Now::Home().PetArray.back());
        Now::Home().PetArray.pop_back();
        // The card gets the archive's latest entry, as it is about an animal that no longer lives
        // here.
        return Now::Life().Past.PetArchiveArray.back();
    }
    // The same steps for an animal of the hero's species. The pop_back below takes out whoever is
    // last in the list, so it relies on the new neighbor having been added at the end.
    Now::Life().Past.AddToArchiveSuperPet(NewNeighbor());
    Now::Home().SuperPetArray.pop_back();
    return Now::Life().Past.SuperPetArchiveArray.back();
}

// Adoption and purchase make the same card and differ in the home alone. Where the way matters
// little, Destination draws the kind of place; the cards at a shelter or a door name theirs
// through Elsewhere. The dead animal of the last row comes from DeadInItsTime and stays in the
// home, unlike one from Lost.
const Samples samples({
    {"adoption", SHELTER, [] { return Make("ScenarioAdoptionOpportunity"); }},
    {"purchase", PET_STORE, [] { return Make("ScenarioAdoptionOpportunity"); }},
    {"new-name", HOUSEHOLD, [] { return Make("ScenarioAdoptionNameChange", &MainPerson()); }, ANYWHERE},
    {"passer-by", STREET, [] { return Make("ScenarioStreetEncounterHuman"); }},
    {"picked-up", STREET, PicksUp},

    {"given-to-shelter", HOUSEHOLD, [] { return ShelterDropOffFromHousehold(Heads()); }},
    {"refund", HOUSEHOLD, [] { return PetStoreReturn(Heads()); }},
    {"on-sale", PET_STORE, [] { return Make("ScenarioPetStoreHeroSale"); }},
    {"unsold", PET_STORE, [] { return ShelterDropOffFromPetStore(Heads()); }},
    {"animal-control", HOUSEHOLD, [] { return ShelterDropOffByAnimalControl(Heads() ? &MainPerson() : nullptr); },
     ANYWHERE},
    {"kicked-out", HOUSEHOLD, [] { return StreetAbandon(Heads()); }},
    {"shelter-back-room", SHELTER, [] { return ShelterEuthanize(false, Heads()); }},
    {"restless-shelter", SHELTER, [] { return Make("ScenarioShelterRiotOpportunity"); }},

    {"territory", STREET, [] { return Make("ScenarioStreetAnimalKicksOutHero", Stray()); }},
    {"banishment", STREET, [] { return Make("ScenarioStreetKickOutAnimal", Stray()); }},
    {"hunger", STREET, [] { return Make("ScenarioStreetScavengePush"); }},

    {"wander", STREET, Wander},
    {"wander-unsure", STREET, [] { return Make("ScenarioWanderMemory", Destination()); }},
    {"wander-way-found", STREET, [] { return Make("ScenarioWanderRememberWay", Destination()); }},
    {"wander-way-lost", STREET, [] { return Make("ScenarioWanderForgotWay", Destination()); }},
    {"wander-to-shelter", STREET, [] { return Make("ScenarioWanderShelter", Elsewhere(SHELTER)); }},
    {"wander-to-door", STREET, [] { return Make("ScenarioWanderHousehold", Elsewhere(HOUSEHOLD)); }},

    {"open-door", HOUSEHOLD, [] { return Make("ScenarioEscapeOpportunityPush"); }},
    {"bolt", PET_STORE, [] { return Make("ScenarioEscapeOpportunityPull"); }},
    {"bolt-out", SHELTER, [] { return Make("ScenarioEscapeOpportunitySuccess"); }},
    {"bolt-caught", HOUSEHOLD, [] { return Make("ScenarioEscapeOpportunityFail"); }},

    {"port", STREET, [] { return Make("ScenarioPort"); }},
    {"port-arrival", STREET, [] { return PortArrival(Ship(), City()); }},
    {"port-caught", STREET, [] { return PortCaught(Ship()); }},

    {"located", HOUSEHOLD, [] { return Make("ScenarioLocateAnimal", Lost()); }, ANYWHERE},
    {"located-dead", HOUSEHOLD, [] { return Make("ScenarioLocateAnimal", DeadInItsTime()); }, ANYWHERE},
});

}  // namespace
}  // namespace Tavrine::Sample
