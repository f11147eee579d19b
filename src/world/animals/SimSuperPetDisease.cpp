/*
 * Holds the course of one disease and answers questions about it from its table row. The row is
 * found through SuperPetType and DiseaseName, and SetDiseaseType keeps these two in step with the
 * cached pointer. The other methods fetch the row through DiseaseType and have an answer ready for
 * when there is none.
 */
#include "world/animals/SimSuperPetDisease.h"

#include <algorithm>

#include "content/DogsAndCats.h"
#include "core/saving/FieldVisitor.h"
#include "core/text/English.h"

namespace Tavrine {

static const SavedClass<SimSuperPetDisease> saved;

void SimSuperPetDisease::Fields(FieldVisitor& visit) {
    visit("AgeUpsSuffered", AgeUpsSuffered);
    visit("DiseaseName", DiseaseName);
    visit("SuperPetType", SuperPetType);
    visit("BodyPart", BodyPart);
    visit("IsUndiagnosed", IsUndiagnosed);
    visit("NumTreatments", NumTreatments);
    visit("AgeAtContraction", AgeAtContraction);
    visit("AgeAtLastTreatment", AgeAtLastTreatment);
    visit("HeroKnows", HeroKnows);
    // The key has an underscore that the member lacks; it must stay so that saved symptoms are
    // found.
    visit("_SufferedSymptomArray", SufferedSymptomArray);
}

const DataSuperPetDiseaseType* SimSuperPetDisease::DiseaseType() const {
    // A hit is kept, a miss is looked up again on the next call. Writing DiseaseName directly
    // would leave an old row cached.
    if (!type) type = DataHub::GetSuperPetDiseaseTypeForSuperPetTypeAndDiseaseName(SuperPetType, DiseaseName);
    return type;
}

void SimSuperPetDisease::SetDiseaseType(const DataSuperPetDiseaseType* newType) {
    type = newType;
    DiseaseName = type ? type->Name : "";
    SuperPetType = type ? type->SuperPetType : SUPER_PET_TYPE::BOTH;
}

std::string SimSuperPetDisease::Description() const {
    const DataSuperPetDiseaseType* row = DiseaseType();
    if (!row) return DiseaseName;
    std::string text = row->Name;
    if (row->UsesIndefiniteArticle)
        text = GameReference::AddIndefiniteArticleToString(text);
    else if (row->UsesDefiniteArticle)
        text = "the " + text;
    if (row->ImpactsBodyPart && !BodyPart.empty()) text += " of the " + BodyPart;
    return text;
}

bool SimSuperPetDisease::IsGrave() const {
    const DataSuperPetDiseaseType* row = DiseaseType();
    // Euthanize is enough alone. Otherwise all three conditions must hold, which takes at least
    // four age-ups.
    return row && (row->Euthanize || (row->CanBeFatal && row->HealthImpactScore == 5 && AgeUpsSuffered > 3));
}

bool SimSuperPetDisease::DoMoreUnsufferedSymptomsExist() const {
    const DataSuperPetDiseaseType* row = DiseaseType();
    if (!row) return false;
    const auto isNew = [this](const std::string& symptom) {
        return std::none_of(SufferedSymptomArray.begin(), SufferedSymptomArray.end(), [&](const std::string& suffered) {
            return GameReference::FastCompareStringWithString(suffered, symptom);
        });
    };
    // With nothing suffered yet any listed symptom counts as new; a disease that lists none gives
    // false.
    return std::any_of(row->PrimarySymptomArray.begin(), row->PrimarySymptomArray.end(), isNew) ||
           std::any_of(row->SecondarySymptomArray.begin(), row->SecondarySymptomArray.end(), isNew);
}

bool SimSuperPetDisease::HasAlreadySufferedFromSymptom(std::string_view symptom) const {
    return std::find(SufferedSymptomArray.begin(), SufferedSymptomArray.end(), symptom) != SufferedSymptomArray.end();
}

}  // namespace Tavrine
