#pragma once

#include <string>

#include "core/saving/Saved.h"

namespace Tavrine {

struct DataHeirloom;

// A valuable thing that a life keeps. What appreciates grows with the years, the rest follows its condition.
class SimHeirloom : public Saved {
public:
    const char* SavedType() const override { return "SimHeirloom"; }
    void Fields(FieldVisitor& visit) override;

    void Create(const DataHeirloom& row);

    int Age = 0;                  // age-ups in this life
    float StartingCondition = 0;  // 0 to 100, as the next
    float CurrentCondition = 0;
    float StartingValue = 0;
    float CurrentValue = 0;
    int AgeAtLastRefurbish = 0;
    bool EverBeenRefurbished = false;
    int AgeAtLastSellAttempt = 0;
    int HeirloomIndex = 0;  // row of the table of heirlooms

    const DataHeirloom* Heirloom() const;

    void IncrementAge();  // one age-up
    void ImpactConditionByAmount(int amount);
    void UpdateCurrentValueForNonAppreciatingHeirloom();

    // ---- Nothing in the game asks for this today

    void RefurbishHeirloom();

    std::string SortName() const;  // the name in lists
};

}  // namespace Tavrine
