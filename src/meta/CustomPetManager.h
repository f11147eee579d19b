#pragma once

#include <string>
#include <vector>

#include "core/Types.h"
#include "core/saving/Pool.h"
#include "core/saving/Saved.h"
#include "world/animals/SimSuperPetName.h"

namespace Tavrine {

// A dog or cat of the player's own, which turns up in lives.
class CustomPet : public Saved {
public:
    const char* SavedType() const override { return "CustomPet"; }
    void Fields(FieldVisitor& visit) override;

    SimSuperPetName SuperPetName;
    GENDER Gender = GENDER::MALE;
    std::string SuperPetIndex;  // the breed's key
};

class CustomPetManager {
public:
    static CustomPetManager& Manager();

    std::vector<CustomPet*> CustomPetArray;

    void LoadCustomPets();
    void SaveCustomPets();
    CustomPet* Add(const std::string& name, GENDER gender, const std::string& superPetIndex);

    bool IsCustomPet(const std::string& name) const;

    // Whether a new animal is a custom one this time. Asks the dice.
    bool ShouldTryToUseCustomPet() const;
    const CustomPet* GetRandomCustomPet(SUPER_PET_TYPE species) const;  // null when there is none of that species

    // The main screen offers to add a pet instead of the community.
    bool ShouldOverrideShareButtonToCustomPet() const;

private:
    CustomPetManager() { LoadCustomPets(); }
    Pool objects;
};

}  // namespace Tavrine
