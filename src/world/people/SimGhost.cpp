#include "world/people/SimGhost.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

static const SavedClass<SimGhost> saved;

void SimGhost::Fields(FieldVisitor& visit) {
    visit("Name", Name);
    visit("GhostName", GhostName);
    visit("Type", Type);
    visit("Age", Age);
    visit("Gender", Gender);
    visit("Att_friendliness", Att_friendliness);
    visit("Att_activeness", Att_activeness);
}

}  // namespace Tavrine
