#pragma once

#include <memory>

// Cards about coming and going that need more than a name or one subject to be made.
namespace Tavrine {

class Scenario;

// `postDiscipline`: it is a punishment.
std::shared_ptr<Scenario> ShelterDropOffFromPetStore(bool postDiscipline);
std::shared_ptr<Scenario> ShelterDropOffFromHousehold(bool postDiscipline);
std::shared_ptr<Scenario> StreetAbandon(bool postDiscipline);
std::shared_ptr<Scenario> PetStoreReturn(bool postDiscipline);
std::shared_ptr<Scenario> ShelterEuthanize(bool postDiscipline, bool postKillingSomeone);

}  // namespace Tavrine
