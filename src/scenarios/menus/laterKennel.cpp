// Cards that others already ask for. Whoever writes one takes it out of here.
#include "scenarios/menus/Menus.h"

namespace Tavrine {

std::shared_ptr<Scenario> KennelPush(const std::vector<SimSuperPet*>&) {
    return nullptr;
}

}  // namespace Tavrine
