/*
 * Prices an heirloom by its condition and age. Create draws the condition and sets the value from
 * it; later changes go through ImpactConditionByAmount, which moves condition and value together.
 * Whether the table row appreciates decides if the current value compounds or is worked out afresh
 * from the starting one. HeirloomIndex must be set first, since the row is looked up at each use.
 */
#include "world/people/SimHeirloom.h"

#include "content/Things.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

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

void SimHeirloom::Create(const DataHeirloom& row) {
    HeirloomIndex = row.IndexNI;
    StartingCondition = 5.0f + GetRandomNumber(0, 95);
    CurrentCondition = StartingCondition;
    // Condition 50 in a range of 1000 to 3000 gives 2000.
    StartingValue = row.MinValue + StartingCondition / 100 * (row.MaxValue - row.MinValue);
    CurrentValue = StartingValue;
}

const DataHeirloom* SimHeirloom::Heirloom() const {
    return DataHub::GetHeirloomForIndex(HeirloomIndex);
}

void SimHeirloom::ImpactConditionByAmount(int amount) {
    const float before = CurrentCondition;
    CurrentCondition = std::clamp(CurrentCondition + amount, 0.0f, 100.0f);
    const DataHeirloom* row = Heirloom();
    // Counts the change left after the clamp: +30 at condition 95 is 5 points, a factor of 1.005.
    // An unknown row is treated as not appreciating.
    if (row && row->Appreciates)
        CurrentValue *= 1 + 0.1f * (CurrentCondition - before) / 100;
    else
        UpdateCurrentValueForNonAppreciatingHeirloom();
}

void SimHeirloom::UpdateCurrentValueForNonAppreciatingHeirloom() {
    // Starts from the fixed starting pair, so repeated changes don't compound: 1000 at condition
    // 50 becomes 1400 at 100.
    CurrentValue = std::max(StartingValue * (1 + 0.8f * (CurrentCondition - StartingCondition) / 100), 1.0f);
}

void SimHeirloom::IncrementAge() {
    Age++;
    if (GetRandomNumber(0, 2) == 0) {
        const float worn = CurrentCondition * (100 - GetRandomNumber(0, 4)) / 100;
        // The cast drops fractions: losing 1.5 points takes off 1.
        ImpactConditionByAmount(static_cast<int>(worn - CurrentCondition));
    }
    const DataHeirloom* row = Heirloom();
    if (!row || !row->Appreciates) return;
    // Past 499 years the condition no longer matters to growth.
    if (Age > 499)
        CurrentValue *= 1.0005f;
    else if (CurrentCondition < 15)
        CurrentValue *= 1.001f;
    else if (CurrentCondition < 35)
        CurrentValue *= 1.002f;
    else if (CurrentCondition < 60)
        CurrentValue *= 1.003f;
    else
        CurrentValue *= CurrentCondition < 80 ? 1.004f : 1.005f;
}

// ---- Nothing in the game asks for this today

void SimHeirloom::RefurbishHeirloom() {
    EverBeenRefurbished = true;
    AgeAtLastRefurbish = Age;
    if (CurrentCondition < 15)
        ImpactConditionByAmount(30 + GetRandomNumber(0, 55));
    else if (CurrentCondition < 35)
        ImpactConditionByAmount(30 + GetRandomNumber(0, 35));
    else
        ImpactConditionByAmount(20 + GetRandomNumber(0, 20));
}

std::string SimHeirloom::SortName() const {
    const DataHeirloom* row = Heirloom();
    return row ? row->GetShortHandNameAndCapitalize(true) : "";
}

}  // namespace Tavrine
