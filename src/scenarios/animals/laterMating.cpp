// Cards that others already ask for. Whoever writes one takes it out of here.
#include "scenarios/animals/Animals.h"

namespace Tavrine {

std::shared_ptr<Scenario> FemaleHeroScent(bool) {
    return nullptr;
}

}  // namespace Tavrine
