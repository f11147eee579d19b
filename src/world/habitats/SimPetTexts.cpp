/*
 * Puts a small pet into words: its kind, age, standing, smell and when it was last seen. Most of
 * the methods only read the pet and the data tables, but the smell is chosen at random and kept on
 * the pet, so that call changes it. Standing is worked out afresh from the living animals of the
 * hero's habitat at each call. Several methods read the type row without a test and need a pet
 * that has one.
 */
#include "content/BracketParser.h"
#include "content/DogsAndCats.h"
#include "content/English.h"
#include "content/PersonEncounters.h"
#include "content/Time.h"
#include "core/GameManager.h"
#include "core/Life.h"
#include "core/Random.h"
#include "core/SimSuperPetHero.h"
#include "data/SmallPets.h"
#include "world/habitats/SimHabitat.h"
#include "world/habitats/SimPet.h"

namespace Tavrine {

// The breed also steps in when there is no type row. It is returned as stored, whereas the
// animal's name is put in lower case.
std::string SimPet::PetString() const {
    const DataPetType* type = PetType();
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

// The type's own baby word wins at age 0. Without one the text is "Baby" and the kind, and from
// age 1 on it reads like "3-Year Old" and the kind.
std::string SimPet::AgeString() const {
    const DataPetType* type = PetType();
    const std::string baby = type->AnimalStringIfBaby();
    if (Age == 0 && !baby.empty()) return baby;
    const std::string kind =
        type->ReferToByBreedOnAgeString() ? GameReference::CapitalizeString(Breed) : type->AnimalString();
    return Age > 0 ? std::to_string(Age) + "-Year Old " + kind : "Baby " + kind;
}

// "Alpha" and "Omega" for the top and the bottom of all animals here. Among four and more the sex is named,
// and each sex of three and more has its own.
std::string SimPet::AlphaOmegaString() const {
    const SimHabitat& home = *GameManager::Inst().Life->Habitat;
    struct Other {
        float Respect;
        GENDER Gender;
    };
    // The list holds everybody except this pet, hence the "+ 1" wherever group sizes are tested
    // below.
    std::vector<Other> others = {{GameManager::Hero()->Att_respect, GameManager::Hero()->Gender}};
    for (const SimSuperPet* animal : home.GetAllAliveSuperPets()) {
        others.push_back({animal->Att_respect, animal->Gender});
    }
    for (const SimPet* pet : home.GetAllAlivePets()) {
        if (pet != this) others.push_back({pet->Att_respect, pet->Gender});
    }
    const bool few = others.size() + 1 < 4;
    const std::string sex = Gender == GENDER::FEMALE ? " Female" : " Male";
    // Being last is not enough for "Omega": respect must also be below 25, and the type must take
    // part in the hierarchy.
    const bool mayBeOmega = Att_respect < 25 && PetType()->ParticipatesInDominanceHierarchy();
    // Ties don't count as below, so two animals sharing the lowest respect may both be "Omega".
    const auto nobodyBelow = [this](const std::vector<Other>& group) {
        return std::none_of(group.begin(), group.end(),
                            [this](const Other& other) { return other.Respect < Att_respect; });
    };

    std::string standing;
    if (home.GetTopAnimalInDominanceHierarchy().Pet == this) standing = few ? "Alpha" : "Alpha" + sex;
    // Set after "Alpha" and so replaces it if both should apply.
    if (mayBeOmega && nobodyBelow(others)) standing = few ? "Omega" : "Omega" + sex;
    // In a small group an empty standing is final. Only larger groups go on to compare within one
    // sex.
    if (few || !standing.empty()) return standing;

    std::erase_if(others, [this](const Other& other) { return other.Gender != Gender; });
    if (others.size() + 1 < 3) return "";
    if (mayBeOmega && nobodyBelow(others)) return "Omega" + sex;
    // Leading one's own sex takes a gap of at least 5 to each of the others: 60 against 55 is
    // enough, against 56 it is not.
    const bool leads = std::all_of(others.begin(), others.end(),
                                   [this](const Other& other) { return Att_respect - other.Respect >= 5; });
    return leads ? "Alpha" + sex : "";
}

// Relies on UpdateHeroKnowsInHabitat having stored the age of the last sighting.
std::string SimPet::LastSeenString() const {
    const int ageUps = GameManager::Hero()->Age - HeroAgeAtLastSeen;
    const std::string period =
        ageUps == 0 ? "less than a month" : GameReference::GetStringForTimePeriodWithAgeUps(ageUps);
    return "Last seen " + period + " ago";
}

std::string SimPet::GetSmellStringInResponseToSniffAndIncludeArticleIfApplicable(bool afterSniff, bool includeArticle) {
    const SimSuperPetHero& hero = *GameManager::Hero();
    // A smell is picked when there is none yet, and after a sniff perhaps again, likelier the
    // older it is. Six age-ups later it is replaced when the draw is below 6; within the same age
    // it stays, and after more than ten it is certain to be drawn anew.
    if (Smell.empty() ||
        (afterSniff && GameReference::GetRandomNumber(0, 10) < hero.Age - HeroAgeAtLastDeterminedSmell)) {
        const DataSmellAnimal* row = DataHub::GetRandomSmellDetectedBySuperPetForAnimalInHabitat(
            hero.PetType()->SuperPetType, Animal, GameManager::Inst().Life->Habitat->HabitatType);
        // Without a matching row the former smell stays, even if it is empty.
        if (row) {
            BracketParser parser;
            parser.DoNotCapitalize = true;
            // Stores the parsed text, so choices made in the brackets stay the same on later
            // calls.
            Smell = parser.GetParsedBodyString(row->Name);
            SmellUsesIndefiniteArticle = row->IndefiniteArticle;
            HeroAgeAtLastDeterminedSmell = hero.Age;
        }
    }
    // The article goes on the returned text only; were it stored, a second call would add another.
    return includeArticle && SmellUsesIndefiniteArticle ? GameReference::AddIndefiniteArticleToString(Smell) : Smell;
}

// Falls back to "side", so the sentence around it still gets a word when no row fits.
std::string SimPet::GetRandomAssaultableBodyPartString() const {
    const auto* row = DataHub::GetRandomCustomAttackAnimalBodyPartForAnimalAndGender(Animal, Gender);
    return row ? row->BodyPart : "side";
}

// Only these four kinds are told apart by sex in the tag. The others get NONE although their
// Gender is set.
GENDER_TAG SimPet::GetGenderTag() const {
    switch (Animal) {
        case PET_ANIMAL::RODENT:
        case PET_ANIMAL::RABBIT:
        case PET_ANIMAL::BIG_CAT:
        case PET_ANIMAL::PRIMATE:
            return Gender == GENDER::FEMALE ? GENDER_TAG::FEMALE : GENDER_TAG::MALE;
        default:
            return GENDER_TAG::NONE;
    }
}

// Gender appears as the number of its enum value, and a missing type leaves the animal blank.
std::string SimPet::Description() const {
    return "Animal: " + (PetType() ? PetType()->AnimalString() : "") + ", Breed: " + Breed + ", Name: " + Name +
           ", Color: " + ColorString + ", Gender: " + std::to_string(static_cast<int>(Gender)) +
           ", Age at Death: " + std::to_string(AgeAtDeath);
}

}  // namespace Tavrine
