// What the game calls a dog or cat, and what it says about it.
#include <algorithm>

#include "content/BracketParser.h"
#include "content/DogsAndCats.h"
#include "content/English.h"
#include "content/PersonEncounters.h"
#include "content/Pronouns.h"
#include "content/Time.h"
#include "core/GameManager.h"
#include "core/Life.h"
#include "core/Random.h"
#include "core/SimSuperPetHero.h"
#include "core/SimSuperPetScript.h"
#include "world/habitats/SimHabitat.h"
#include "world/habitats/SimPet.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

namespace {

// Whatever isn't a cat counts as a dog, as in AnimalString.
PET_ANIMAL KindOf(const SimSuperPet& animal) {
    return animal.PetType()->SuperPetType == SUPER_PET_TYPE::CAT ? PET_ANIMAL::CAT : PET_ANIMAL::DOG;
}

}  // namespace

// ---- Kind and name

std::string SimSuperPet::AnimalString() const {
    return PetType()->SuperPetType == SUPER_PET_TYPE::CAT ? "cat" : "dog";
}

std::string SimSuperPet::BreedString() const {
    return PetType()->Breed + (IsPurebredMix ? " mix" : "");
}

std::string SimSuperPet::PetString() const {
    return PetType()->ReferToByBreed() ? BreedString() : AnimalString();
}

std::string SimSuperPet::GetNameTheAnimalString() const {
    return Name.Name + " the " + PetString();
}

std::string SimSuperPet::RelationshipStatusStringForPointOfViewAndIsPossessive(int pointOfView,
                                                                               bool possessive) const {
    const std::string whose = pointOfView == 1 ? "my" : "your";
    // The possessive goes on the name alone, inside the commas. The closing comma belongs to the
    // phrase, so the sentence has to go on after it.
    const std::string name = possessive ? GameReference::AddPossessionToNameString(Name.Name) : Name.Name;
    switch (GetRelationshipType()) {
        case SUPER_PET_RELATIONSHIP_TYPE::OFFSPRING: {
            const char* young = KindOf(*this) == PET_ANIMAL::DOG ? "puppy" : "kitten";
            // Up to age 3, still in its first year, it is "my puppy, Rex,"; from 4 on it is "my
            // offspring, Rex,".
            return whose + " " + (Age <= 3 ? young : "offspring") + ", " + name + ",";
        }
        case SUPER_PET_RELATIONSHIP_TYPE::MATE:
            return whose + " mate, " + name + ",";
        case SUPER_PET_RELATIONSHIP_TYPE::NORMAL:
            break;
    }
    // Without a tie to the hero the point of view plays no part, and no comma follows.
    const std::string stranger = GetNameTheAnimalString();
    return possessive ? GameReference::AddPossessionToNameString(stranger) : stranger;
}

// ---- Gender

std::string SimSuperPet::GenderString() const {
    const bool male = Gender == GENDER::MALE;
    // In its first year neither identity nor neutering is mentioned.
    if (Age <= 3) return male ? "male" : "female";

    std::string text = male ? "male" : "female";
    switch (LgbtqGenderIdentity) {
        case LGBTQ_GENDER_IDENTITY::CISGENDER:
            if (Gender != GenderAtBirth) text = "transsexual " + text;
            break;
        case LGBTQ_GENDER_IDENTITY::TRANSGENDER:
            // Gender holds the body's gender, so the text names the opposite one, as
            // EffectiveGender does.
            text = male ? "transgender female" : "transgender male";
            break;
        case LGBTQ_GENDER_IDENTITY::GENDERQUEER:
            text = "genderqueer";
            break;
        case LGBTQ_GENDER_IDENTITY::NONBINARY:
            text = "non-binary";
            break;
    }
    // Added last so that it stands in front of whatever was chosen above. It follows the body: a
    // fixed male can be a "neutered transgender female".
    if (Fixed) text = (male ? "neutered " : "spayed ") + text;
    return text;
}

std::string SimSuperPet::SexualityString() const {
    switch (Sexuality) {
        case SEXUALITY::UNDECIDED:
            return "Undecided";
        case SEXUALITY::HETERO:
            return "Straight";
        case SEXUALITY::HOMO:
            return "Gay";
        case SEXUALITY::BI:
            return "Bisexual";
    }
    return "";
}

bool SimSuperPet::HasIdentifiedAsNonBinary() const {
    return LgbtqGenderIdentity == LGBTQ_GENDER_IDENTITY::GENDERQUEER ||
           LgbtqGenderIdentity == LGBTQ_GENDER_IDENTITY::NONBINARY;
}

GENDER SimSuperPet::EffectiveGender() const {
    // BOTH has no opposite, so it is returned as it is.
    if (LgbtqGenderIdentity != LGBTQ_GENDER_IDENTITY::TRANSGENDER || Gender == GENDER::BOTH) return Gender;
    return Gender == GENDER::MALE ? GENDER::FEMALE : GENDER::MALE;
}

GENDER_TAG SimSuperPet::GetGenderTag() const {
    // Goes by Gender, not EffectiveGender, so the tag can differ from the pronouns. BOTH gets no
    // tag, fixed or not.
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

std::string SimSuperPet::PronounStringForType(PRONOUN_TYPE type) const {
    // Non-binary is tested first, because EffectiveGender would return the plain Gender for it.
    // ReplacePronounsInString makes the same choice; change both together, or one text could mix
    // pronouns.
    return GameReference::PronounString(type, HasIdentifiedAsNonBinary() ? GENDER::BOTH : EffectiveGender());
}

std::string SimSuperPet::ReplacePronounsInString(std::string text) const {
    return GameReference::ReplacePronouns(std::move(text),
                                          HasIdentifiedAsNonBinary() ? GENDER::BOTH : EffectiveGender());
}

// ---- Age, standing and traces

std::string SimSuperPet::AgeStringAndCanSayKittenOrPuppyAndIncludeYearsOnly(bool sayKittenOrPuppy,
                                                                            bool yearsOnly) const {
    // Whole years only: 7 age-ups give "1 year" and 3 give "0 years". This comes before the kitten
    // or puppy wording, so that wording is ignored when years are asked for.
    if (yearsOnly) return std::to_string(Age / 4) + (Age / 4 == 1 ? " year" : " years");
    if (Age == 0 && sayKittenOrPuppy) return KindOf(*this) == PET_ANIMAL::CAT ? "Kitten" : "Puppy";
    return GameReference::GetStringForTimePeriodWithAgeUps(Age);
}

// A small group knows an alpha and an omega; a larger one also the first and last of each gender.
std::string SimSuperPet::AlphaOmegaString() const {
    struct Member {
        // Two unrelated kinds of animal share this list, so each is known by its address alone.
        const void* Animal;
        GENDER Gender;
        float Respect;
    };
    const Life& life = *GameManager::Inst().Life;
    std::vector<Member> group;
    for (const SimSuperPet* animal : life.Habitat->GetAllAliveSuperPets()) {
        group.push_back({animal, animal->Gender, animal->Att_respect});
    }
    // The cast comes before the pointer turns into const void*. Addresses are compared with this,
    // a SimSuperPet pointer, and a pointer to the derived class need not hold the same address.
    group.push_back({static_cast<const SimSuperPet*>(life.Hero), life.Hero->Gender, life.Hero->Att_respect});
    for (const SimPet* pet : life.Habitat->GetAllAlivePets())
        group.push_back({pet, pet->Gender, pet->Att_respect});

    const auto isLowestOf = [this](const std::vector<Member>& members) {
        // Respect must be under 25 with nobody strictly lower, so animals that tie for last are
        // all omegas.
        return Att_respect < 25 && std::none_of(members.begin(), members.end(), [this](const Member& member) {
                   return member.Animal != this && member.Respect < Att_respect;
               });
    };
    const std::string gender = Gender == GENDER::MALE ? " Male" : " Female";
    const bool large = group.size() >= 4;

    std::string standing;
    if (life.Habitat->GetTopAnimalInDominanceHierarchy().SuperPet == this) standing = "Alpha";
    // Comes after the alpha test and overrides it. An animal on its own can't be an omega.
    if (group.size() > 1 && isLowestOf(group)) standing = "Omega";
    if (!standing.empty()) return standing + (large ? gender : "");
    if (!large) return "";

    // This drops the other genders for good, so the tests on the whole group must come before it.
    std::erase_if(group, [this](const Member& member) { return member.Gender != Gender; });
    if (group.size() < 3) return "";
    if (isLowestOf(group)) return "Omega" + gender;
    // The first of a gender needs a lead of at least 5 over every other: 60 against 55 will do, 60
    // against 56 won't.
    const bool farAbove = std::all_of(group.begin(), group.end(), [this](const Member& member) {
        return member.Animal == this || member.Respect <= Att_respect - 5;
    });
    return farAbove ? "Alpha" + gender : "";
}

std::string SimSuperPet::LastSeenString() const {
    const int ageUps = GameManager::Hero()->Age - HeroAgeAtLastSeen;
    // Zero age-ups get their own wording, since no whole period has passed.
    return "Last seen " +
           (ageUps == 0 ? "less than a month" : GameReference::GetStringForTimePeriodWithAgeUps(ageUps)) +
           " ago";
}

std::string SimSuperPet::GetSmellStringInResponseToSniffAndIncludeArticleIfApplicable(bool afterSniff,
                                                                                      bool includeArticle) {
    const SimSuperPetHero& hero = *GameManager::Hero();
    // A smell is kept until a sniff finds it stale. Three age-ups after the last time, a draw
    // under 3 renews it; after 11 or more it is sure to be renewed, and at the same age it stays.
    if (Smell.empty() ||
        (afterSniff && GameReference::GetRandomNumber(0, 10) < hero.Age - HeroAgeAtLastDeterminedSmell)) {
        // The hero has no script, so its habitat comes from the current life.
        const HABITAT habitat = Script ? Script->Habitat : GameManager::Inst().Life->Habitat->HabitatType;
        if (const DataSmellAnimal* row = DataHub::GetRandomSmellDetectedBySuperPetForAnimalInHabitat(
                hero.PetType()->SuperPetType, KindOf(*this), habitat)) {
            BracketParser parser;
            parser.DoNotCapitalize = true;
            Smell = parser.GetParsedBodyString(row->Name);
            SmellUsesIndefiniteArticle = row->IndefiniteArticle;
        }
        // Noted even when no row was found. The old smell then stays, and an empty one is tried
        // again at the next call.
        HeroAgeAtLastDeterminedSmell = hero.Age;
    }
    return includeArticle && SmellUsesIndefiniteArticle ? GameReference::AddIndefiniteArticleToString(Smell)
                                                        : Smell;
}

std::string SimSuperPet::GetRandomAssaultableBodyPartString() const {
    const DataCustomAttackAnimalBodyPart* part =
        DataHub::GetRandomCustomAttackAnimalBodyPartForAnimalAndGender(KindOf(*this), Gender);
    // With no matching row the text still gets a body part to name.
    return part ? part->BodyPart : "back";
}

bool SimSuperPet::IsForeign() const {
    // With an unknown birthplace it counts as local.
    if (!PlaceOfBirth) return false;
    const SimSuperPetHero& hero = *GameManager::Hero();
    const std::string& country = PlaceOfBirth->CountryCode;
    // It must come from neither the country where the hero lives nor the one where the hero was
    // born, so after a move abroad animals from the old home aren't foreign.
    return country != hero.PlaceOfResidence->CountryCode && country != hero.PlaceOfBirth->CountryCode;
}

}  // namespace Tavrine
