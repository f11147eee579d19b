#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/Types.h"
#include "core/saving/Saved.h"

namespace Tavrine {

struct DataSuperPetDiseaseType;

// One disease that a dog or cat has or had. The hero's current ones stand in Life::DiseaseArray, those of
// every other animal in its script.
class SimSuperPetDisease final : public Saved {
public:
    int AgeUpsSuffered = 0;
    std::string DiseaseName;
    SUPER_PET_TYPE SuperPetType = SUPER_PET_TYPE::CAT;  // as in the table's row, so it may be BOTH
    std::string BodyPart;                               // for diseases that sit somewhere
    bool IsUndiagnosed = false;                         // nobody knows of it yet
    int NumTreatments = 0;
    int AgeAtContraction = 0;
    int AgeAtLastTreatment = 0;
    bool HeroKnows = false;                         // of another animal's: has heard that it began
    std::vector<std::string> SufferedSymptomArray;  // in the order in which they showed

    // The table's row. Null for a disease that the table no longer knows.
    const DataSuperPetDiseaseType* DiseaseType() const;
    void SetDiseaseType(const DataSuperPetDiseaseType* type);

    // "rabies", "a tumor of the left ear": what stands behind "suffering from".
    std::string Description() const;

    // Whether a vet may give up on the animal because of it.
    bool IsGrave() const;

    // Whether a symptom is left that this disease has not shown yet.
    bool DoMoreUnsufferedSymptomsExist() const;
    bool HasAlreadySufferedFromSymptom(std::string_view symptom) const;

    const char* SavedType() const override { return "SimSuperPetDisease"; }
    void Fields(FieldVisitor& visit) override;

private:
    mutable const DataSuperPetDiseaseType* type = nullptr;  // found once by name; not saved
};

}  // namespace Tavrine
