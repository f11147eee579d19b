/*
 * Makes a disease known to saving and hands its course, from contraction to treatments and
 * symptoms, to a FieldVisitor by name.
 */
#include "core/SimSuperPetDisease.h"

#include "core/saving/FieldVisitor.h"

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
    // The stored name has an underscore that the member lacks; keep it when renaming.
    visit("_SufferedSymptomArray", SufferedSymptomArray);
}

}  // namespace Tavrine
