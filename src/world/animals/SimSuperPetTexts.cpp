// What the game calls a dog or cat, and what it says about it.

#include "content/DogsAndCats.h"
#include "content/Edition.h"
#include "content/KennelLinks.h"
#include "core/GameManager.h"
#include "core/text/English.h"
#include "core/text/Pronouns.h"
#include "core/text/Time.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

// ---- Kind and name

PET_ANIMAL SimSuperPet::Kind() const {
    // A species other than CAT counts as a dog here, and AnimalString() makes the same choice, so
    // the two agree.
    return PetType()->SuperPetType == SUPER_PET_TYPE::CAT ? PET_ANIMAL::CAT : PET_ANIMAL::DOG;
}

std::string SimSuperPet::AnimalString() const {
    return PetType()->SuperPetType == SUPER_PET_TYPE::CAT ? "cat" : "dog";
}

// A purebred mix keeps the breed from its type and only gains the suffix, as in "beagle mix".
std::string SimSuperPet::BreedString() const {
    return PetType()->Breed + (IsPurebredMix ? " mix" : "");
}

// The breed's own row decides whether the animal goes by its breed or plainly by "dog" or "cat".
std::string SimSuperPet::PetString() const {
    return PetType()->ReferToByBreed() ? BreedString() : AnimalString();
}

std::string SimSuperPet::GetNameTheAnimalString() const {
    return Name.Name + " the " + PetString();
}

// Builds a phrase to be set into a sentence. A young dog that is the hero's offspring gives "my
// puppy, Rex," for point of view 1, and "my puppy" followed by the possessive of Rex when
// possessive is set. Any other point of view says "your".
std::string SimSuperPet::RelationshipStatusStringForPointOfViewAndIsPossessive(int pointOfView, bool possessive) const {
    const std::string whose = pointOfView == 1 ? "my" : "your";
    // The commas set the name off as an apposition. In the possessive form they would part the
    // name from what it owns, so only a space is put before it.
    const std::string name =
        possessive ? " " + GameReference::AddPossessionToNameString(Name.Name) : ", " + Name.Name + ",";
    switch (GetRelationshipType()) {
        case SUPER_PET_RELATIONSHIP_TYPE::OFFSPRING: {
            const char* young = Kind() == PET_ANIMAL::DOG ? "puppy" : "kitten";
            return whose + " " + (IsGrownUp() ? "offspring" : young) + name;
        }
        case SUPER_PET_RELATIONSHIP_TYPE::MATE:
            return whose + " mate" + name;
        case SUPER_PET_RELATIONSHIP_TYPE::NORMAL:
            break;
    }
    // An animal without a family tie is named without "my" or "your", for example "Rex the dog",
    // and the possessive ending goes on the whole phrase.
    const std::string stranger = GetNameTheAnimalString();
    return possessive ? GameReference::AddPossessionToNameString(stranger) : stranger;
}

// ---- Gender

std::string SimSuperPet::GenderString() const {
    // The body's gender picks "neutered" or "spayed" even when the text below is replaced by an
    // identity. Identity takes precedence over a changed gender, and both are mentioned only once
    // the animal is grown up.
    const bool male = Gender == GENDER::MALE;
    std::string text = male ? "male" : "female";
    if (IsGrownUp() && HasIdentifiedAsDifferentGender())
        text = DataHub::GetStringForGenderIdentityAndGender(LgbtqGenderIdentity, Gender);
    else if (IsGrownUp() && Gender != GenderAtBirth)
        text = "transsexual " + text;
    return Fixed ? (male ? "neutered " : "spayed ") + text : text;
}

std::string SimSuperPet::SexualityString() const {
    return DataHub::GetStringForSexuality(Sexuality);
}

bool SimSuperPet::HasIdentifiedAsNonBinary() const {
    return LgbtqGenderIdentity == LGBTQ_GENDER_IDENTITY::GENDERQUEER ||
           LgbtqGenderIdentity == LGBTQ_GENDER_IDENTITY::NONBINARY;
}

// Only the TRANSGENDER identity swaps male and female; GENDER::BOTH has no opposite and stays as
// it is.
GENDER SimSuperPet::EffectiveGender() const {
    if (LgbtqGenderIdentity != LGBTQ_GENDER_IDENTITY::TRANSGENDER || Gender == GENDER::BOTH) return Gender;
    return Gender == GENDER::MALE ? GENDER::FEMALE : GENDER::MALE;
}

// The tag follows the body and not the identity. GENDER::BOTH gets NONE whether or not the animal
// is fixed.
GENDER_TAG SimSuperPet::GetGenderTag() const {
    switch (Gender) {
        case GENDER::FEMALE:
            return Fixed ? GENDER_TAG::FIXED_FEMALE : GENDER_TAG::FEMALE;
        case GENDER::MALE:
            return Fixed ? GENDER_TAG::FIXED_MALE : GENDER_TAG::MALE;
        case GENDER::BOTH:
            break;
    }
    return GENDER_TAG::NONE;
}

// Non-binary identities are tested first because EffectiveGender() would return their bodily
// gender. GENDER::BOTH is what asks for the neutral pronouns.
std::string SimSuperPet::PronounStringForType(PRONOUN_TYPE type) const {
    return GameReference::PronounString(type, HasIdentifiedAsNonBinary() ? GENDER::BOTH : EffectiveGender());
}

// ---- Age and origin

std::string SimSuperPet::AgeStringAndCanSayKittenOrPuppyAndIncludeYearsOnly(bool sayKittenOrPuppy,
                                                                            bool yearsOnly) const {
    // Age counts age-ups, four to a year, and the division drops the remainder: 7 gives "1 year"
    // and 3 gives "0 years".
    if (yearsOnly) return std::to_string(Age / 4) + (Age / 4 == 1 ? " year" : " years");
    if (Age == 0 && sayKittenOrPuppy) return Kind() == PET_ANIMAL::CAT ? "Kitten" : "Puppy";
    return GameReference::GetStringForTimePeriodWithAgeUps(Age);
}

// An animal with a script has its own habitat there; without one, as for the hero, the base class
// answers.
HABITAT SimSuperPet::SmellsOf() const {
    return Script ? Script->Habitat : SimAnimal::SmellsOf();
}

namespace GameReference {
// The breed is named in full here even where PetString() would say "dog" or "cat", and the animal
// is called a puppy or kitten whatever its age.
std::string GetKennelPrepopulatedStringWithSuperPet(const SimSuperPet& animal) {
    const bool isDog = animal.AnimalString() == "dog";
    return "I am sending you my " + animal.BreedString() + (isDog ? " puppy, " : " kitten, ") + animal.Name.Name +
           ", to play with in " + AppName() + ". Tap the link below to add " + animal.Name.Name +
           " to your kennel:\n\n" + KennelLink(animal.KennelCode);
}
}  // namespace GameReference

// ---- Nothing in the game asks for this today

bool SimSuperPet::IsForeign() const {
    // Foreign means born in neither the country where the hero lives nor the one where the hero
    // was born. An unknown birthplace counts as not foreign.
    if (!PlaceOfBirth) return false;
    const SimSuperPetHero& hero = *GameManager::Hero();
    const std::string& country = PlaceOfBirth->CountryCode;
    return country != hero.PlaceOfResidence->CountryCode && country != hero.PlaceOfBirth->CountryCode;
}

std::string SimSuperPet::ReplacePronounsInString(std::string text) const {
    return GameReference::ReplacePronouns(std::move(text),
                                          HasIdentifiedAsNonBinary() ? GENDER::BOTH : EffectiveGender());
}

}  // namespace Tavrine
