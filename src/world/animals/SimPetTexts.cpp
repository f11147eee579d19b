/*
 * Builds the phrases by which texts refer to a small pet, each resting on the one before:
 * PetString picks breed or kind, GetNameTheAnimalString puts the name in front, and
 * RelationshipStatusStringAndIsPossessive adds the possessive on request.
 */
#include "core/text/English.h"
#include "data/SmallPets.h"
#include "world/animals/SimPet.h"

namespace Tavrine {

std::string SimPet::PetString() const {
    const DataPetType* type = PetType();
    // Breed is held by the pet itself, so it still gives a word when the type's row is missing.
    if (!type || type->ReferToByBreed()) return Breed;
    return GameReference::ConvertToLowercaseExceptAcronym(type->AnimalString());
}

std::string SimPet::GetNameTheAnimalString() const {
    return Name + " the " + PetString();
}

std::string SimPet::RelationshipStatusStringAndIsPossessive(bool possessive) const {
    const std::string name = GetNameTheAnimalString();
    return possessive ? GameReference::AddPossessionToNameString(name) : name;
}

GENDER_TAG SimPet::GetGenderTag() const {
    switch (Animal) {
        case PET_ANIMAL::RODENT:
        case PET_ANIMAL::RABBIT:
        case PET_ANIMAL::BIG_CAT:
        case PET_ANIMAL::PRIMATE:
            return Gender == GENDER::FEMALE ? GENDER_TAG::FEMALE : GENDER_TAG::MALE;
        // The other kinds get no gender tag, whatever Gender holds.
        default:
            return GENDER_TAG::NONE;
    }
}

// ---- Nothing in the game asks for this today

std::string SimPet::AgeString() const {
    const DataPetType* type = PetType();
    const std::string baby = type->AnimalStringIfBaby();
    // The type's own word for a baby wins at age 0; without one the text becomes "Baby " and the
    // kind. At 3 a rabbit would read "3-Year Old Rabbit".
    if (Age == 0 && !baby.empty()) return baby;
    const std::string kind =
        type->ReferToByBreedOnAgeString() ? GameReference::CapitalizeString(Breed) : type->AnimalString();
    return Age > 0 ? std::to_string(Age) + "-Year Old " + kind : "Baby " + kind;
}

std::string SimPet::Description() const {
    return "Animal: " + (PetType() ? PetType()->AnimalString() : "") + ", Breed: " + Breed + ", Name: " + Name +
           ", Color: " + ColorString + ", Gender: " + std::to_string(static_cast<int>(Gender)) +
           ", Age at Death: " + std::to_string(AgeAtDeath);
}

}  // namespace Tavrine
