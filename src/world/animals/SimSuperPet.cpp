/*
 * Creates dogs and cats, ties them to their breed and draws their attributes, colour and names.
 * Create rolls values that need no breed; SetHabitatAndBreedSpecificAttributesForHabitat then
 * overwrites many of them, and its order matters. Wiliness shapes fighting strength, strength
 * shapes respect, respect affects happiness on the street, and the resulting health feeds
 * attention. The breed is held twice, as the saved Index and as the cached petType, and SetPetType
 * keeps the two in step.
 */
#include "world/animals/SimSuperPet.h"

#include <algorithm>

#include "content/DogsAndCats.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "core/text/English.h"
#include "meta/CustomPetManager.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/animals/SimTrick.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/life/Life.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

static const SavedClass<SimSuperPet> saved;

void SimSuperPet::Fields(FieldVisitor& visit) {
    // The base class visits its own fields first. The cached petType is left out because PetType
    // finds it again from Index.
    SimAnimal::Fields(visit);
    visit("Index", Index);
    visit("IsPurebredMix", IsPurebredMix);
    visit("Name", Name);
    visit("Sexuality", Sexuality);
    visit("AgeUpsSinceDeath", AgeUpsSinceDeath);
    visit("LgbtqGenderIdentity", LgbtqGenderIdentity);
    visit("Fixed", Fixed);
    visit("InHeat", InHeat);
    visit("ActiveSuperPetSpermArray", ActiveSuperPetSpermArray);
    visit("AgeUpsAtShelter", AgeUpsAtShelter);
    visit("PetValueConstantNaturalDeathAge", PetValueConstantNaturalDeathAge);
    visit("KennelCode", KennelCode);
    visit("Script", Script);
    visit("EmojiScript", EmojiScript);
    visit("Att_appearance", Att_appearance);
    visit("Att_attention", Att_attention);
    visit("Att_karma", Att_karma);
    visit("Att_discipline", Att_discipline);
    visit("ShortTermHappinessPoints", ShortTermHappinessPoints);
    visit("ShortTermAttentionPoints", ShortTermAttentionPoints);
    visit("Att_homo", Att_homo);
    visit("Att_fertility", Att_fertility);
    visit("Att_willpower", Att_willpower);
    visit("Att_wiliness", Att_wiliness);
    visit("Att_connection", Att_connection);
    visit("MaxFightingAttribute", MaxFightingAttribute);
    visit("MaxFightingAttributeWasSet", MaxFightingAttributeWasSet);
    visit("SuperPetID", SuperPetID);
    visit("MotherSuperPetID", MotherSuperPetID);
    visit("FatherSuperPetID", FatherSuperPetID);
    visit("PlaceOfBirth", PlaceOfBirth);
    visit("GenderAtBirth", GenderAtBirth);
    visit("NameAtBirth", NameAtBirth);
    visit("HabitatTypeAtBirth", HabitatTypeAtBirth);
    visit("HeroAgeAtLastMourn", HeroAgeAtLastMourn);
    visit("HeroAgeAtLastHeat", HeroAgeAtLastHeat);
    visit("HeroAgeAtLastMate", HeroAgeAtLastMate);
    visit("HeroAgeAtLastProducedOffspringWithHero", HeroAgeAtLastProducedOffspringWithHero);
    visit("HeroAgeAtLastDepressionContract", HeroAgeAtLastDepressionContract);
}

void SimSuperPetName::Fields(FieldVisitor& visit) {
    visit("Name", Name);
}

// ---- Making one

void SimSuperPet::Create() {
    Alive = true;
    // GetRandomNumber leaves out its upper bound, as its use for an index in SetRandomColor
    // requires, so this is an even chance of 0 or 1.
    Gender = GameReference::GetRandomNumber(0, 2) == 0 ? GENDER::MALE : GENDER::FEMALE;
    GenderAtBirth = Gender;

    for (float* attribute : {&Att_happiness, &Att_health, &Att_intelligence, &Att_appearance, &Att_respect,
                             &Att_attention, &Att_karma, &Att_discipline}) {
        *attribute = GameReference::GetRandomNumber(0, 101);
    }
    const bool mostlyStraight = GameReference::GetRandomNumber(0, 4) != 0;
    // Three in four draw 0 to 9, which always falls under the limit of 15 for HETERO below. The
    // rest draw 0 to 100, where 16 to 40 means BI and anything higher HOMO.
    Att_homo = GameReference::GetRandomNumber(0, mostlyStraight ? 10 : 101);
    const bool fertile = GameReference::GetRandomNumber(0, 5) != 0;
    // Four in five get 90 to 100, the others anything from 0 to 100.
    Att_fertility = fertile ? 90 + GameReference::GetRandomNumber(0, 11) : GameReference::GetRandomNumber(0, 101);
    for (float* attribute : {&Att_willpower, &Att_wiliness, &Att_craziness, &Att_aggression, &Att_connection}) {
        *attribute = GameReference::GetRandomNumber(0, 101);
    }

    Sexuality = Att_homo <= 15 ? SEXUALITY::HETERO : Att_homo <= 40 ? SEXUALITY::BI : SEXUALITY::HOMO;
    // Without a life there is nothing to issue an ID, and SuperPetID stays as it was.
    if (Life* life = GameManager::Inst().Life.get()) SuperPetID = life->GenerateSuperPetID();
}

// The player may have added it from real life. Since then either may have been renamed, the pet here or its entry there.
bool SimSuperPet::DiesPlainly() const {
    const std::vector<std::string>& used = GameManager::Inst().Life->CustomPetsNameUsedArray;
    const CustomPetManager& pets = CustomPetManager::Manager();
    return SimAnimal::DiesPlainly() || std::ranges::count(used, NameAtBirth.Name) > 0 || pets.IsCustomPet(Name.Name) ||
           pets.IsCustomPet(NameAtBirth.Name);
}

const DataSuperPetType* SimSuperPet::PetType() const {
    // A failed lookup isn't remembered: petType stays null and the next call tries again.
    if (!petType) petType = DataHub::GetSuperPetTypeForIndex(Index);
    return petType;
}

void SimSuperPet::SetPetType(const DataSuperPetType* breed) {
    // Both change together because PetType prefers the cached pointer. Writing Index alone would
    // leave the old breed in use once it has been looked up.
    petType = breed;
    Index = breed ? breed->Index : "";
}

void SimSuperPet::SetRandomColor() {
    const std::vector<std::string>& colours = PetType()->ColorStringArray;
    const int drawn = GameReference::GetRandomNumber(0, static_cast<int>(colours.size()));
    ColorString = colours.empty() ? "" : GameReference::CapitalizeString(colours[drawn]);
    // The letter follows the colour's place in the list, so the third colour gives Index plus 'c'.
    // Places beyond 'z' fall back to 'a'.
    EmojiFileName = Index + static_cast<char>(drawn < 26 ? 'a' + drawn : 'a');
}

void SimSuperPet::SetHabitatAndBreedSpecificAttributesForHabitat(HABITAT habitat) {
    const DataSuperPetType& breed = *PetType();
    // Breed scores run from 1 to 5. With any other score the attribute keeps the value it had.
    const auto inSteps = [](int score) { return score >= 1 && score <= 5; };

    if (GameReference::GetRandomNumber(0, 6) <= 4) {
        if (inSteps(breed.AggressionScore)) {
            // Each step covers 20 points, so a score of 3 gives 40 to 59. One animal in six
            // ignores its breed and gets 80 to 100 instead.
            Att_aggression = GameReference::GetRandomNumber(0, 20) + 20 * (breed.AggressionScore - 1);
        }
    } else {
        Att_aggression = 80 + GameReference::GetRandomNumber(0, 21);
    }

    // The wilier animal makes more of the strength of its breed.
    const float strength = breed.FightingScore;
    // For a breed of strength 80, wiliness 5 gives 40 to 79, 20 gives 60 to 79, 40 gives 77 to 80,
    // and 50 or more gives 80 to 83. The lines below then lift weak results to between 5 and 9 and
    // cap strong ones at 100.
    float base = strength;
    int spread = 4;
    if (Att_wiliness < 25) {
        base = strength * (Att_wiliness < 10 ? 0.5f : 0.75f);
        spread = static_cast<int>(strength - base);
    } else if (Att_wiliness < 50) {
        base = strength - 3;
    }
    MaxFightingAttribute = base + GameReference::GetRandomNumber(0, spread);
    if (MaxFightingAttribute < 5) MaxFightingAttribute = 5 + GameReference::GetRandomNumber(0, 5);
    MaxFightingAttribute = std::min(MaxFightingAttribute, 100.0f);
    MaxFightingAttributeWasSet = true;

    // Replaces the respect drawn in Create, and must come before the happiness draw, which reads
    // it for strays. Strength 60 and aggression 90 give a dog 70; a cat with intelligence 50 gets
    // 65.
    if (breed.SuperPetType == SUPER_PET_TYPE::DOG) {
        Att_respect = (2 * MaxFightingAttribute + Att_aggression) / 3;
    } else if (breed.SuperPetType == SUPER_PET_TYPE::CAT) {
        Att_respect = (2 * MaxFightingAttribute + Att_aggression + Att_intelligence) * 0.25f;
    }

    SetHappinessAndHealthForHabitat(habitat);

    if (GameReference::GetRandomNumber(0, 4) <= 2) {
        const bool byObedience = GameReference::GetRandomNumber(0, 2) == 0;
        const int score = byObedience ? breed.ObedienceScore : breed.IntelligenceScore;
        // The scale is turned round: a score of 5 gives a craziness of 0 to 19, a score of 1 gives
        // 80 to 99.
        if (inSteps(score)) Att_craziness = GameReference::GetRandomNumber(0, 20) + 20 * (5 - score);
    }
    // Comes after craziness is settled, since it mirrors the final value in three cases out of
    // four.
    if (GameReference::GetRandomNumber(0, 4) <= 2) Att_willpower = 100 - Att_craziness;
    // Has to follow the health draw, because attention is partly made of health.
    CalibrateAttentionAttribute();
}

void SimSuperPet::SetHappinessAndHealthForHabitat(HABITAT habitat) {
    const auto draw = GameReference::GetRandomNumber;
    switch (habitat) {
        case HABITAT::HOUSEHOLD: {
            const bool content = draw(0, 4) <= 2;
            Att_happiness = content ? 30 + draw(0, 70) : draw(0, 100);
            Att_health = 80 + draw(0, 20);
            break;
        }
        case HABITAT::PET_STORE: {
            const bool content = draw(0, 5) <= 3;
            Att_happiness = content ? 30 + draw(0, 40) : draw(0, 100);
            Att_health = 80 + draw(0, 20);
            break;
        }
        case HABITAT::STREET: {
            // Little respect makes a hard life likely, with happiness at 0 to 29. Health then
            // follows happiness: 20 leads to 10 to 29.
            const bool hard = draw(0, 4) <= 2 && Att_respect < 50;
            Att_happiness = draw(0, hard ? 30 : 100);
            Att_health = Att_happiness - 10 + draw(0, 20);
            if (Att_health < 5) Att_health = 5 + draw(0, 5);
            Att_health = std::min(Att_health, 100.0f);
            break;
        }
        case HABITAT::SHELTER: {
            const bool sad = draw(0, 5) <= 3;
            Att_happiness = draw(0, sad ? 20 : 100);
            Att_health = Att_happiness - 10 + draw(0, 20);
            // Pulls both extremes in, so health in a shelter ends up between 25 and 74.
            if (Att_health < 30)
                Att_health = 25 + draw(0, 10);
            else if (Att_health > 70)
                Att_health = 65 + draw(0, 10);
            break;
        }
        // Happiness and health keep the values they had.
        case HABITAT::UNKNOWN:
            break;
    }
}

// The young, the healthy and the expensive are looked at most.
void SimSuperPet::CalibrateAttentionAttribute() {
    // What youth is worth, by the share of a natural life that has been lived.
    constexpr struct {
        double UpTo;
        int Points;
    } BANDS[] = {{0.1, 200}, {0.2, 180}, {0.3, 160}, {0.4, 140}, {0.5, 120},
                 {0.6, 80},  {0.7, 60},  {0.8, 40},  {0.9, 20}};
    // The lifespan is drawn afresh, so two calls on an unchanged animal can give different
    // attention.
    const double lifespan = GetPossibleNaturalDeathAge();
    // The bands must stay in rising order, as the first that fits is taken. At age 10 with a
    // lifespan of 60 the limits are 6, then 12, so the animal gets 180 points. With health 80 and
    // a cost score of 3 that makes (180 + 80 + 150) / 6, about 68.
    const auto found = std::ranges::find_if(BANDS, [&](const auto& band) { return Age <= band.UpTo * lifespan; });
    const int band = found == std::end(BANDS) ? 0 : found->Points;
    float attention = (band + Att_health + 3 * (25 * PetType()->CostScore - 25)) / 6;

    if (this == GameManager::Hero()) {
        const Life& life = *GameManager::Inst().Life;
        if (life.NumDisciplineChecks >= 1 && Age - life.AgeAtLastDisciplineCheck <= 2) {
            // Each check costs 10, up to 30, and only while the last lies no more than two age-ups
            // back.
            attention -= life.NumDisciplineChecks > 3 ? 30 : 10 * life.NumDisciplineChecks;
        }
        for (const SimTrick* trick : life.TrickArray) {
            if (trick->IsMastered() && trick->Data()) attention += 3 * trick->Data()->DifficultyScore;
        }
    }
    // The short-term points go in before the clamp, so they can't push attention outside 0 to 100.
    Att_attention = std::clamp(attention + ShortTermAttentionPoints, 0.0f, 100.0f);
}

int SimSuperPet::GetPossibleNaturalDeathAge() const {
    const int lifespan = PetType()->Lifespan;  // in years
    const int spread = 8 * lifespan;
    // Works in tenths of an age-up: 40 for each year, give or take a fifth, and 12 age-ups on top.
    // A lifespan of 12 years gives 384 to 575 tenths, hence 38 to 57, and in the end 50 to 69
    // age-ups.
    return (40 * lifespan - spread + GameReference::GetRandomNumber(0, 2 * spread)) / 10 + 12;
}

std::string SimSuperPet::GetPossibleNameForHabitat(HABITAT habitat) const {
    const std::vector<std::string> names = GetPossibleNamesForHabitat(habitat);
    // The list is already in random order, so its first entry is a random pick.
    return names.empty() ? "" : names.front();
}

std::vector<std::string> SimSuperPet::GetPossibleNamesForHabitat(HABITAT habitat) const {
    // An animal that hasn't been shown yet has no EmojiScript and passes an empty colour.
    const std::string colour = EmojiScript ? EmojiScript->GetColorString().value_or("") : "";
    return DataHub::GetSuperPetNamesInRandomOrder(PetType()->SuperPetType, GenderAtBirth, Arg::Color{colour},
                                                  Arg::Breed{PetType()->Breed}, habitat);
}

}  // namespace Tavrine
