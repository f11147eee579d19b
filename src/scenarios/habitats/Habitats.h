#pragma once

#include <memory>
#include <string>

// Cards about coming and going that need more than a name or one subject to be made.
namespace Tavrine {

class Scenario;
class SimCompany;
class SimHabitat;
class SimHabitatHousehold;
class SimPerson;
class SimPlace;

// The hero comes to a new home, or back to an old one. Every move goes through this card; it happens when the card is
// closed.
std::shared_ptr<Scenario> TransitionToNewHabitat(SimHabitat& destination);
// The hero's household stands empty: a new family or the shelter takes it in.
std::shared_ptr<Scenario> MoveAfterDeathOfLastOwner(SimPerson& owner);

// `postDiscipline`: it is a punishment.
std::shared_ptr<Scenario> ShelterDropOffFromPetStore(bool postDiscipline);
std::shared_ptr<Scenario> ShelterDropOffFromHousehold(bool postDiscipline);
std::shared_ptr<Scenario> StreetAbandon(bool postDiscipline);
std::shared_ptr<Scenario> ShelterEuthanize(bool postDiscipline, bool postKillingSomeone);

// Whether the hero's household bought it in this city a year ago at most, and can still get its money back.
bool CanReturnHeroToPetStore();
std::shared_ptr<Scenario> PetStoreReturn(bool postDiscipline);

// `victim`: whom the hero has killed; null when it has only hurt somebody.
std::shared_ptr<Scenario> ShelterDropOffByAnimalControl(SimPerson* victim);

// A passer-by, "young man", wants to take the hero along: to that home, or without one to the shelter.
std::shared_ptr<Scenario> StreetEncounterHumanPicksUp(SimPerson& person, const std::string& personString,
                                                      SimHabitatHousehold* newHome);

// The ship that has left `origin` with the hero on board calls at another city.
std::shared_ptr<Scenario> PortArrival(const SimCompany& ship, const SimPlace& origin);
std::shared_ptr<Scenario> PortCaught(const SimCompany& ship);

// By name: ScenarioAdoptionOpportunity and ScenarioPort; for the new owner ScenarioAdoptionNameChange; for an animal
// ScenarioLocateAnimal and ScenarioStreetAnimalKicksOutHero; for the habitat that the hero is heading for
// ScenarioWanderHousehold, ScenarioWanderShelter, ScenarioWanderRememberWay and ScenarioWanderForgotWay.

}  // namespace Tavrine
