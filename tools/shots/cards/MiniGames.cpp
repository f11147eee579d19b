// The cards that hold a mini-game.
#include "Samples.h"
#include "scenarios/games/Games.h"

namespace Tavrine::Sample {
namespace {

SimHabitat* Destination() {
    // A pet store is not among the places to go. The new habitat is set up for the hero's species
    // before a card gets it.
    SimHabitat* habitat =
        City().CreateNewHabitatOfType(GameReference::PickRandom<HABITAT>({HOUSEHOLD, STREET, SHELTER}));
    habitat->SetupForHeroType(Species());
    return habitat;
}

// One attempt is allowed in each, and the gallery makes many in one life.
Card InANewAgeUp(Card card) {
    // The argument is evaluated before this body runs, so the card is made at the old age and the
    // hero is a step older by the time it is played. A hero of 12 gets the card at 12 and plays it
    // at 13, where the attempt made at 12 no longer counts.
    Hero().Age++;
    return card;
}

// The chase dereferences the city's mail carrier, so the city must have one by the time that row
// is called. The two crossing and memory rows each create a fresh destination.
const Samples samples({
    {"launch-memory", STREET, [] { return Make("ScenarioGameMemory", Destination()); }},
    {"launch-scavenge", STREET, [] { return InANewAgeUp(Make("ScenarioGameScavenge")); }, ANYWHERE},
    {"launch-sewer", STREET, [] { return InANewAgeUp(Make("ScenarioGameSewer")); }},
    {"launch-crossing", STREET, [] { return Make("ScenarioGameCrosser", Destination()); }},
    {"launch-animal-catcher", STREET, [] { return Make("ScenarioGameChaseAnimalCatcher"); }},
    {"launch-chase", STREET, [] { return GameChaseHuman(*City().MailCarrierPerson, "mail carrier", nullptr); }},
    {"launch-riot", SHELTER, [] { return InANewAgeUp(Make("ScenarioGameRiot")); }},
    {"launch-escape-home", HOUSEHOLD, [] { return InANewAgeUp(Make("ScenarioGameEscapeHousehold")); }},
    {"launch-escape-store", PET_STORE, [] { return InANewAgeUp(Make("ScenarioGameEscapePetStore")); }},
    {"launch-escape-shelter", SHELTER, [] { return InANewAgeUp(GameEscapeShelter(false)); }},
    {"launch-escape-vet", HOUSEHOLD, [] { return GameEscapeVet(MainPerson(), VET_ESCAPE::BEFORE_TREATMENT); }},
});

}  // namespace
}  // namespace Tavrine::Sample
