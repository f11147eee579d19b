#include "world/people/SimHeirloom.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

static const SavedClass<SimHeirloom> saved;

void SimHeirloom::Fields(FieldVisitor& visit) {
    visit("Age", Age);
    visit("StartingCondition", StartingCondition);
    visit("CurrentCondition", CurrentCondition);
    visit("StartingValue", StartingValue);
    visit("CurrentValue", CurrentValue);
    visit("AgeAtLastRefurbish", AgeAtLastRefurbish);
    visit("EverBeenRefurbished", EverBeenRefurbished);
    visit("AgeAtLastSellAttempt", AgeAtLastSellAttempt);
    visit("HeirloomIndex", HeirloomIndex);
}

}  // namespace Tavrine
