#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/Types.h"
#include "core/saving/Pool.h"
#include "core/saving/Saved.h"
#include "data/SimPersonName.h"

namespace Tavrine {

// A friend of the player, who turns up in lives.
class CustomPerson : public Saved {
public:
    const char* SavedType() const override { return "CustomPerson"; }
    void Fields(FieldVisitor& visit) override;

    SimPersonName Name;
    GENDER Gender = GENDER::MALE;

    // False while a part of the name is a placeholder from the address book ("[Last Name]").
    bool IsUsable() const;
};

class CustomPersonManager {
public:
    static CustomPersonManager& Manager();

    std::vector<CustomPerson*> CustomPersonArray;

    void LoadCustomPersons();
    void SaveCustomPersons();
    CustomPerson* Add(const std::string& firstName, const std::string& lastName, GENDER gender);

    // Whether a new person takes only the last name, or the whole name, of a custom person this time. Each
    // asks the dice.
    bool ShouldTryToUsePartialCustomPerson() const;
    bool ShouldTryToUseFullCustomPerson() const;
    const CustomPerson* GetRandomCustomPerson() const;  // null when none is usable

    static GENDER ProbableGenderForFirstName(std::string_view firstName);

private:
    CustomPersonManager() { LoadCustomPersons(); }
    Pool objects;
};

}  // namespace Tavrine
