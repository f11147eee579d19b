#pragma once

#include <memory>
#include <string>
#include <vector>

// Profiles, offers and forms that need more than a name or one subject to be made.
namespace Tavrine {

class CustomCity;
class CustomPerson;
class CustomPet;
class Scenario;
class SimCar;
class SimHouse;
class SimSuperPet;
struct DataBoost;

std::shared_ptr<Scenario> ProfileHouse(SimHouse& house);
std::shared_ptr<Scenario> ProfileCar(SimCar& car);
std::shared_ptr<Scenario> Boost(const DataBoost& row);
// One of a new litter may go to a friend's kennel.
std::shared_ptr<Scenario> KennelPush(const std::vector<SimSuperPet*>& litter);

// The forms for the player's own cities, people and pets. Made by name, they are for a new one.
std::shared_ptr<Scenario> EditCustom(CustomCity& city);
std::shared_ptr<Scenario> EditCustom(CustomPerson& person);
std::shared_ptr<Scenario> EditCustom(CustomPet& pet);
std::shared_ptr<Scenario> NewCustomCity(const std::string& defaultCountryName);

// Whether the card "ScenarioTimeMachine" may be offered: the hero's previous age-up is still kept.
bool IsTimeMachineAvailable();

// How far back the hero can go now, the nearest first.
struct TimeMachineDestination {
    int AgeUps;
    std::string Title;  // "1 year ago (Age 7)"
};
std::vector<TimeMachineDestination> GetTimeMachineDestinations();

}  // namespace Tavrine
