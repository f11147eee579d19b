// Cards that others already ask for. Whoever writes one takes it out of here.
#include "scenarios/habitats/Habitats.h"

namespace Tavrine {

std::shared_ptr<Scenario> ShelterDropOffFromPetStore(bool) {
    return nullptr;
}
std::shared_ptr<Scenario> ShelterDropOffFromHousehold(bool) {
    return nullptr;
}
std::shared_ptr<Scenario> StreetAbandon(bool) {
    return nullptr;
}
std::shared_ptr<Scenario> ShelterEuthanize(bool, bool) {
    return nullptr;
}
std::shared_ptr<Scenario> ShelterDropOffByAnimalControl(SimPerson*) {
    return nullptr;
}

}  // namespace Tavrine
