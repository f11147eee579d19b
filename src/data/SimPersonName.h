#pragma once

#include <string>

namespace Tavrine {

class FieldVisitor;

// A person's name as it is spoken of: in some countries the family comes first.
struct SimPersonName {
    static constexpr const char* SavedName = "SimPersonName";
    void Fields(FieldVisitor& visit);

    std::string FirstName;
    std::string LastName;
    bool ReversesNames = false;  // the family name is written first
    bool IsCustom = false;       // one of the player's own persons
    bool HasDoctorate = false;

    std::string FullName() const;

    // The same name without the doctorate: what a person was called at birth.
    SimPersonName GetDuplicatePersonName() const;

    // ---- Nothing in the game asks for this today

    std::string FirstNamePossessive() const { return FirstName + "'s"; }
};

}  // namespace Tavrine
