// Cards that others already ask for. Whoever writes one takes it out of here.
#include "scenarios/menus/Launchers.h"

namespace Tavrine {

std::shared_ptr<Scenario> GameEscapeShelter(bool) {
    return nullptr;
}
std::shared_ptr<Scenario> GameEscapeVet(SimPerson&, VET_ESCAPE) {
    return nullptr;
}
std::shared_ptr<Scenario> GameChaseHuman(SimPerson&, const std::string&, SimHabitatHousehold*) {
    return nullptr;
}

}  // namespace Tavrine
