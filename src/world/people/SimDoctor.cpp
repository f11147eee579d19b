#include "world/people/SimDoctor.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

void SimDoctor::Fields(FieldVisitor& visit) {
    visit("Name", Name);
    visit("Gender", Gender);
    visit("Att_cost", Att_cost);
    visit("Att_competence", Att_competence);
}

}  // namespace Tavrine
