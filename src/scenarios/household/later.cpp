// Cards that others already ask for. Whoever writes one takes it out of here.
#include "scenarios/household/Household.h"

namespace Tavrine {

std::shared_ptr<Scenario> CarRide(CAR_RIDE, SimPerson*) {
    return nullptr;
}
std::shared_ptr<Scenario> OwnerMovesHouse(bool) {
    return nullptr;
}

}  // namespace Tavrine
