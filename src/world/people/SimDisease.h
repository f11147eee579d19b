#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/saving/Saved.h"

namespace Tavrine {

struct DataDiseaseType;

// An illness of a person, from the day it is caught until a cure takes it off the person's list.
class SimDisease : public Saved {
public:
    const char* SavedType() const override { return "SimDisease"; }
    void Fields(FieldVisitor& visit) override;

    int YearsSuffered = 0;
    std::string DiseaseTypeName;  // row of the table of diseases
    std::string BodyPart;         // empty when the disease has none
    bool IsUndiagnosed = false;
    int AgeAtContraction = 0;  // the person's, in years
    bool HeroKnows = false;    // has heard that it began: only then the cure is news
    std::vector<std::string> SufferedSymptomArray;

    const DataDiseaseType* DiseaseType() const;  // null for a disease that the table doesn't know

    std::string Description() const;  // "a cold", "cancer of the foot"

    // ---- Nothing in the game asks for this today

    bool DoMoreUnsufferedSymptomsExist() const;
    bool HasAlreadySufferedFromSymptom(std::string_view symptom) const;
};

}  // namespace Tavrine
