#include "world/people/SimDestinyEvent.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

void SimDestinyEvent::Fields(FieldVisitor& visit) {
    visit("Type", Type);
    visit("Age", Age);
}

}  // namespace Tavrine
