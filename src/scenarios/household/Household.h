#pragma once

#include <memory>

// Cards about the hero's family that need more than a name or one subject to be made.
namespace Tavrine {

class Scenario;
class SimCar;

// `oldCar` may be null: the family had none to part with.
std::shared_ptr<Scenario> HouseholdNewCar(SimCar& newCar, SimCar* oldCar);

}  // namespace Tavrine
