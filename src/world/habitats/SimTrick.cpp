/*
 * Hands a trick's name, practice counts and skill to a visitor, each under a string key
 * independent of the member's name.
 */
#include "world/habitats/SimTrick.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

static const SavedClass<SimTrick> saved;

void SimTrick::Fields(FieldVisitor& visit) {
    visit("TrickName", TrickName);
    visit("NumPractices", NumPractices);
    visit("AgeAtLastPractice", AgeAtLastPractice);
    visit("NumPracticesAtCurrentAge", NumPracticesAtCurrentAge);
    visit("Att_skill", Att_skill);
}

}  // namespace Tavrine
