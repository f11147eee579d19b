// Cards that others already ask for. Whoever writes one takes it out of here.
#include "scenarios/menus/Menus.h"

namespace Tavrine {

std::shared_ptr<Scenario> ProfileHouse(SimHouse&) {
    return nullptr;
}
std::shared_ptr<Scenario> ProfileCar(SimCar&) {
    return nullptr;
}
std::shared_ptr<Scenario> ProfileGhost(SimGhost&) {
    return nullptr;
}
std::shared_ptr<Scenario> Boost(const DataBoost&) {
    return nullptr;
}

}  // namespace Tavrine
