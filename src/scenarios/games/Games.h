#pragma once

#include <memory>
#include <string>

// The cards that hold a mini-game and need more than a name or one subject to be made.
namespace Tavrine {

class Scenario;
class SimHabitatHousehold;
class SimPerson;

std::shared_ptr<Scenario> GameEscapeShelter(bool escapingFromEuthanasia);

// What the vet is about to do. `person` has brought the hero.
enum class VET_ESCAPE { BEFORE_TREATMENT, BEFORE_EUTHANASIA, BEFORE_FIXING };
std::shared_ptr<Scenario> GameEscapeVet(SimPerson& person, VET_ESCAPE when);

// A stranger, "plumber", runs after the hero. One who wants to keep it has a home for it, which stands in no city yet;
// without one the chase ends at the shelter.
std::shared_ptr<Scenario> GameChaseHuman(SimPerson& person, const std::string& personString,
                                         SimHabitatHousehold* newHome);

// By name: ScenarioGameEscapePetStore, ScenarioGameEscapeHousehold, ScenarioGameRiot, ScenarioGameScavenge,
// ScenarioGameSewer and ScenarioGameChaseAnimalCatcher; for the habitat that the hero is heading for ScenarioGameCrosser
// and ScenarioGameMemory.

}  // namespace Tavrine
