/*
 * Hands a name's fields to a visitor under fixed keys and puts its spoken form together.
 */
#include "data/SimPersonName.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

void SimPersonName::Fields(FieldVisitor& visit) {
    visit("FirstName", FirstName);
    visit("LastName", LastName);
    visit("ReversesNames", ReversesNames);
    visit("IsCustom", IsCustom);
    visit("HasDoctorate", HasDoctorate);
}

// The title leads in either order: Ann Lee with both flags set gives "Dr. Lee Ann".
std::string SimPersonName::FullName() const {
    const std::string title = HasDoctorate ? "Dr. " : "";
    return title + (ReversesNames ? LastName + " " + FirstName : FirstName + " " + LastName);
}

SimPersonName SimPersonName::GetDuplicatePersonName() const {
    SimPersonName copy = *this;
    copy.HasDoctorate = false;
    return copy;
}

}  // namespace Tavrine
