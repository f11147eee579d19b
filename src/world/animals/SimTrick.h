#pragma once

#include <string>

#include "core/saving/Saved.h"

namespace Tavrine {

struct DataTrick;

// The hero's experience with one trick. A life has one for each trick that was ever practised.
class SimTrick : public Saved {
public:
    const char* SavedType() const override { return "SimTrick"; }
    void Fields(FieldVisitor& visit) override;

    void Create(const DataTrick& trick);

    std::string TrickName;
    int NumPractices = 0;
    int AgeAtLastPractice = 0;         // the hero's, in age-ups
    int NumPracticesAtCurrentAge = 0;  // at that age; only the first three of an age-up teach anything
    float Att_skill = 0;               // 0 to 100

    // The trick's row; null when the table no longer has it.
    const DataTrick* Data() const;

    bool IsMastered() const { return Att_skill >= 90; }
    void ImpactSkill(int impactScore);
};

}  // namespace Tavrine
