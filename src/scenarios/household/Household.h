#pragma once

#include <memory>

// Cards about the hero's family that need more than a name or one subject to be made.
namespace Tavrine {

class Scenario;
class SimCar;
class SimDisease;
class SimPerson;
class SimPet;
class SimSuperPet;
class SimSuperPetDisease;
struct DataDrug;
struct DataWeapon;
struct SimPetDisease;

enum class CAR_RIDE { FUN = 0, VET = 1, VET_FIX = 2 };

// Without a driver it is the owner who drives.
std::shared_ptr<Scenario> CarRide(CAR_RIDE destination, SimPerson* driver = nullptr);

// The family moves into a house that suits its money, after a wedding or a divorce.
std::shared_ptr<Scenario> OwnerMovesHouse(bool followsMarriage);

// The hero is hooked.
std::shared_ptr<Scenario> AddictionContract(const DataDrug& drug);

// The burglar turns on the hero.
std::shared_ptr<Scenario> BurglarAttackInbound(const DataWeapon& weapon);

// `oldCar` may be null: the family had none to part with.
std::shared_ptr<Scenario> HouseholdNewCar(SimCar& newCar, SimCar* oldCar);

// Somebody of the household falls ill or is well again.
std::shared_ptr<Scenario> HumanDiseaseContract(SimPerson& person, SimDisease& disease);
std::shared_ptr<Scenario> HumanDiseaseCure(SimPerson& person, SimDisease& disease);
std::shared_ptr<Scenario> SuperPetDiseaseContract(SimSuperPet& superPet, SimSuperPetDisease& disease);
std::shared_ptr<Scenario> SuperPetDiseaseCure(SimSuperPet& superPet, SimSuperPetDisease& disease);
std::shared_ptr<Scenario> PetDiseaseContract(SimPet& pet, const SimPetDisease& disease);
std::shared_ptr<Scenario> PetDiseaseCure(SimPet& pet, const SimPetDisease& disease);

}  // namespace Tavrine
