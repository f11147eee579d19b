#include "world/people/SimAddiction.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

static const SavedClass<SimAddiction> saved;

void SimAddiction::Fields(FieldVisitor& visit) {
    visit("TheString", TheString);
    visit("DrugName", DrugName);
    visit("AgeAtContraction", AgeAtContraction);
}

}  // namespace Tavrine
