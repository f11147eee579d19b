#pragma once

#include <memory>

// Cards about coming and going that need more than a name or one subject to be made.
namespace Tavrine {

class Scenario;
class SimHabitat;
class SimPerson;

// The hero comes to a new home, or back to an old one. Every move goes through this card; it happens when the card is
// closed. `afterEmigrating`: the hero already lives in the home's city.
std::shared_ptr<Scenario> TransitionToNewHabitat(SimHabitat& destination, bool afterEmigrating = false);
// The hero's household stands empty: a new family or the shelter takes it in.
std::shared_ptr<Scenario> MoveAfterDeathOfLastOwner(SimPerson& owner);

// `postDiscipline`: it is a punishment.
std::shared_ptr<Scenario> ShelterDropOffFromPetStore(bool postDiscipline);
std::shared_ptr<Scenario> ShelterDropOffFromHousehold(bool postDiscipline);
std::shared_ptr<Scenario> StreetAbandon(bool postDiscipline);
std::shared_ptr<Scenario> PetStoreReturn(bool postDiscipline);
std::shared_ptr<Scenario> ShelterEuthanize(bool postDiscipline, bool postKillingSomeone);

}  // namespace Tavrine
