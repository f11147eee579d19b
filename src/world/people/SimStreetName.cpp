#include "world/people/SimStreetName.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

void SimStreetName::Fields(FieldVisitor& visit) {
    visit("Name", Name);
    visit("Type", Type);
    visit("AffluenceScore", AffluenceScore);
    visit("NumberMin", NumberMin);
    visit("NumberMax", NumberMax);
}

}  // namespace Tavrine
