#pragma once

#include <string>
#include <vector>

#include "avatars/pet/VodozoFaceContainer.h"
#include "meta/GodModeConfig.h"

namespace Tavrine {

struct DataCountry;
struct DataSuperPetType;

// The next life, as the player puts it together before it begins. The dice have filled in everything, so it can begin at
// any moment.
class CustomLifeConfig {
public:
    CustomLifeConfig() { RandomizeCustomLifeWithSkew(true); }

    // Draws everything anew. With skew country, home and species are those of the next random life, else any.
    void RandomizeCustomLifeWithSkew(bool skew);

    // ---- What has been chosen

    std::string FirstName;
    const DataSuperPetType* Breed = nullptr;
    GENDER Gender = GENDER::MALE;
    HABITAT Habitat = HABITAT::HOUSEHOLD;
    const DataCountry* Country = nullptr;
    std::string City;
    std::string LookText;          // the animal that is shown, that the mirror begins with, and that is born
    GodModeAttributes Attributes;  // a proposal, until the player has saved them

    bool LifeModified = false;  // the player has looked at any choice since the dice fell

    // ---- Choices that change more than themselves. Choosing what there is already changes nothing else.

    void UpdateWithNames(const std::string& firstName);  // from now on no other choice renames it
    void UpdateWithGender(GENDER gender);
    void UpdateWithCountry(const DataCountry& country);
    void UpdateWithBreed(const DataSuperPetType& breed);
    void UpdateWithAttributes(GodModeAttributes attributes);

    // ---- What there is to choose from, in order

    static std::vector<const DataSuperPetType*> Breeds();
    static std::string BreedTitle(const DataSuperPetType& breed);  // "Welsh Corgi"

    // ---- Faces

    static VodozoFaceContainer FaceOfBreed(const DataSuperPetType& breed);  // in the colours that it is known by
    VodozoFaceContainer Face() const;

    std::string CreateRandomName() const;
    void StartCustomLife() const;

private:
    void CreateRandomLook();
    void CreateRandomAttributes();

    bool nameEdited = false, editedAttributes = false, breedHasBeenManuallyUpdated = false;
};

}  // namespace Tavrine
