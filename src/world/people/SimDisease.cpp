#include "world/people/SimDisease.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

static const SavedClass<SimDisease> saved;

void SimDisease::Fields(FieldVisitor& visit) {
    visit("YearsSuffered", YearsSuffered);
    visit("DiseaseTypeName", DiseaseTypeName);
    visit("BodyPart", BodyPart);
    visit("IsUndiagnosed", IsUndiagnosed);
    visit("AgeAtContraction", AgeAtContraction);
    visit("_SufferedSymptomArray", SufferedSymptomArray);
}

}  // namespace Tavrine
