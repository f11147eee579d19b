#include "world/people/SimPersonName.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

void SimPersonName::Fields(FieldVisitor& visit) {
    visit("FirstName", FirstName);
    visit("LastName", LastName);
    visit("ReversesNames", ReversesNames);
    visit("IsCustom", IsCustom);
    visit("HasDoctorate", HasDoctorate);
}

}  // namespace Tavrine
