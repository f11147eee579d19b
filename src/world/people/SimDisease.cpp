/*
 * Holds a person's illness and words it for use inside a sentence. The object stores just the name
 * of its disease type; DiseaseType looks up the table row at each call, and the methods that need
 * the row have an answer ready for when there is none.
 */
#include "world/people/SimDisease.h"

#include "core/saving/FieldVisitor.h"
#include "core/text/English.h"
#include "data/Health.h"

namespace Tavrine {

static const SavedClass<SimDisease> saved;

void SimDisease::Fields(FieldVisitor& visit) {
    visit("YearsSuffered", YearsSuffered);
    visit("DiseaseTypeName", DiseaseTypeName);
    visit("BodyPart", BodyPart);
    visit("IsUndiagnosed", IsUndiagnosed);
    visit("AgeAtContraction", AgeAtContraction);
    visit("HeroKnows", HeroKnows);
    // The key begins with an underscore that the member lacks. It must keep this form to match
    // what has been saved under it.
    visit("_SufferedSymptomArray", SufferedSymptomArray);
}

const DataDiseaseType* SimDisease::DiseaseType() const {
    return DataHub::GetDiseaseTypeForString(DiseaseTypeName);
}

std::string SimDisease::Description() const {
    const DataDiseaseType* type = DiseaseType();
    if (!type) return DiseaseTypeName;
    std::string text = type->Name;
    // The indefinite article wins if a row asks for both. It goes on before the body part, so that
    // it stands in front of the whole phrase.
    if (type->UsesIndefiniteArticle)
        text = GameReference::AddIndefiniteArticleToString(text);
    else if (type->UsesDefiniteArticle)
        text = "the " + text;
    return type->ImpactsBodyPart ? text + " of the " + BodyPart : text;
}

// ---- Nothing in the game asks for this today

bool SimDisease::DoMoreUnsufferedSymptomsExist() const {
    const DataDiseaseType* type = DiseaseType();
    if (!type) return false;
    // A symptom is new if no suffered one matches it. One new symptom in either list of the row is
    // enough.
    const auto isNew = [&](const std::string& symptom) {
        return std::ranges::none_of(SufferedSymptomArray, [&](const std::string& suffered) {
            return GameReference::FastCompareStringWithString(suffered, symptom);
        });
    };
    return std::ranges::any_of(type->PrimarySymptomArray, isNew) ||
           std::ranges::any_of(type->SecondarySymptomArray, isNew);
}

bool SimDisease::HasAlreadySufferedFromSymptom(std::string_view symptom) const {
    return std::ranges::count(SufferedSymptomArray, symptom) > 0;
}

}  // namespace Tavrine
