#include "world/people/SimDeath.h"

#include "core/saving/FieldVisitor.h"
#include "world/people/SimDisease.h"

namespace Tavrine {

void SimDeath::Fields(FieldVisitor& visit) {
    visit("DeathType", DeathType);
    visit("DescriptiveSentence", DescriptiveSentence);
    visit("AgeAtDeath", AgeAtDeath);
    visit("FatalDisease", FatalDisease);
}

}  // namespace Tavrine
