// Moves, and who comes and goes where the hero lives.
#include "Samples.h"
#include "scenarios/habitats/Habitats.h"
#include "world/habitats/HabitatSteps.h"
#include "world/people/PersonAndPetGenerator.h"

namespace Tavrine::Sample {
namespace {

SimPerson* NewEmployee() {
    // Generates somebody new to suit the current habitat's type. The retirement card uses this
    // too, so it takes no one from the staff already there.
    return PersonAndPetGenerator::GenerateEmployeeForHabitatInPlace(Now::Life().Objects,
                                                                    Now::Life().Habitat->HabitatType, City());
}

SimSuperPet* Adopted() {
    SimSuperPet& animal = NewNeighbor();
    // The animal has to move in before it can be sent away. The card receives it after it has
    // left, so the pointer must stay good beyond its stay.
    HabitatSteps::SendAway(*Now::Life().Habitat, &animal, HABITAT::HOUSEHOLD);
    return &animal;
}

// Good karma finds a new family, bad karma the shelter.
template <int Karma>
Card AfterLastOwner() {
    // The karma is a template argument so that the result is a function without parameters, as a
    // sample needs: 120 for the new family, 0 for the shelter.
    Hero().Att_karma = Karma;
    SimPerson& owner = *Now::Home().HumanArray.front();
    // The spouse dies first, if there is one, so that the first human in the list is the last of
    // the couple. Other people in the home are left alive.
    if (owner.Spouse) owner.Spouse->Die();
    return MoveAfterDeathOfLastOwner(*Dead(owner));
}

Card Move() {
    // The hero's current type is not excluded, so a stray may well move from one street to
    // another.
    const HABITAT type = GameReference::PickRandom<HABITAT>({HOUSEHOLD, STREET, SHELTER, PET_STORE});
    return TransitionToNewHabitat(*City().CreateNewHabitatOfType(type));
}

// The first three rows stay valid after the hero has left, as they are about the move itself. The
// others tell of comings and goings in the home and lapse with it.
const Samples samples({
    {"move", STREET, Move, ANYWHERE},
    {"rehomed", HOUSEHOLD, AfterLastOwner<120>, ANYWHERE},
    {"left-at-shelter", HOUSEHOLD, AfterLastOwner<0>, ANYWHERE},
    {"employee-new", SHELTER, [] { return Make("ScenarioEmployeeNew", NewEmployee()); }},
    {"employee-retired", PET_STORE, [] { return Make("ScenarioEmployeeRetired", NewEmployee()); }},
    {"shelter-newcomer", SHELTER, [] { return Make("ScenarioShelterSuperPetNew", &NewNeighbor()); }},
    {"shelter-adoption", SHELTER, [] { return Make("ScenarioShelterSuperPetAdopted", Adopted()); }},
    {"stray-new", STREET, [] { return Make("ScenarioStreetSuperPetNew", &NewNeighbor()); }},
    {"stray-gone", STREET, [] { return Make("ScenarioStreetSuperPetLeft", &NewNeighbor()); }},
    {"wild-animal-new", STREET, [] { return Make("ScenarioStreetPetNew", &NewPet()); }},
    {"wild-animal-gone", STREET, [] { return Make("ScenarioStreetPetLeft", &NewPet()); }},
});

}  // namespace
}  // namespace Tavrine::Sample
