// What a person feels for the hero, and how it treats it.
#include <climits>
#include <cmath>

#include "core/GameManager.h"
#include "core/Impacts.h"
#include "core/Random.h"
#include "data/DogsAndCats.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/Surroundings.h"

namespace Tavrine {

using GameReference::GetRandomNumber;
using Surroundings::HeroAge;

bool SimPerson::WasRecentlyUpset() const {
    return HappenedWithin(3, HeroAgeAtLastMadeUpset);
}

void SimPerson::ImpactRelationshipStrength(int score) {
    if (score > 0) {
        if (Att_kindness < 10)
            score -= 2;
        else if (Att_kindness < 25)
            score -= 1;
        score = std::max(score, 0);
    }
    GameReference::Impact(HeroRelationshipStrength, score);
    if (score <= -3) HeroAgeAtLastMadeUpset = HeroAge();
    if (score < 0)
        ImpactHappiness(score + 1);
    else if (score > 0)
        ImpactHappiness(score - 1);
}

float SimPerson::CompassionScore() const {
    float compassion = Att_kindness;
    if (Att_kindness > 50)
        compassion = (Att_kindness + 100) * 0.5f;
    else if (Att_kindness < 25)
        compassion = Att_kindness * 0.3f;
    if (WasRecentlyUpset() && compassion > HeroRelationshipStrength)
        return (HeroRelationshipStrength + 2 * Att_kindness) / 3;
    return compassion;
}

float SimPerson::GetFightStrengthAttribute() const {
    constexpr struct {
        int BelowAge;
        float Strength;
    } BY_AGE[] = {{6, 0},   {12, 5},  {14, 30}, {18, 60}, {40, 80},     {50, 70},
                  {60, 60}, {70, 50}, {80, 40}, {90, 20}, {INT_MAX, 10}};
    const auto* row = BY_AGE;
    while (Age >= row->BelowAge) row++;
    return Gender == GENDER::FEMALE ? row->Strength * 0.75f : row->Strength;
}

bool SimPerson::WillAgreeToSpendTime() const {
    const bool owner = HumanType == HUMAN_TYPE::OWNER;
    if (WasRecentlyUpset()) return Att_kindness > (owner ? 60 : 85);
    return HeroRelationshipStrength > GetRandomNumber(0, owner ? 30 : 70);
}

bool SimPerson::WillAcceptAffectionFromHero() const {
    const bool owner = HumanType == HUMAN_TYPE::OWNER;
    if (WasRecentlyUpset()) return Att_kindness > (owner ? 60 : 85);
    return Att_kindness > GetRandomNumber(0, owner ? 20 : 60);
}

bool SimPerson::WillCuddleWithHero() const {
    if (HeroAgeAtLastAffectionRejection != -1 && HeroAgeAtLastAffectionRejection == HeroAge()) return false;
    int bar = 15;
    if (HumanType == HUMAN_TYPE::SHELTER_EMPLOYEE || HumanType == HUMAN_TYPE::SHELTER_VOLUNTEER) bar = 40;
    if (HumanType == HUMAN_TYPE::PET_STORE_EMPLOYEE) bar = 30;
    if (HeroRelationshipStrength >= bar && Att_kindness > GetRandomNumber(0, bar)) return true;
    return HumanType == HUMAN_TYPE::OWNER && !WasRecentlyUpset() && Att_kindness > 50;
}

int SimPerson::GetAdjustedOffenseScore(int offenseScore) const {
    // Very crazy people react to everything or to nothing, always the same.
    if (Att_craziness >= 90) {
        const auto isStartOfLetter = [](char byte) { return (byte & 0xC0) != 0x80; };
        const auto letters = std::ranges::count_if(NameAtBirth.FirstName, isStartOfLetter);
        return letters % 2 == 1 ? 5 : 0;
    }
    float weight = offenseScore - (HeroRelationshipStrength - 50) / 50;
    if (HeroRelationshipStrength >= 90) weight -= 1;
    weight += (Att_discipline - 50) / 50 - (Att_kindness - 50) / 50;
    int score = static_cast<int>(std::nearbyint(weight));  // halves go to the even number
    if (HeroAgeAtLastDiscipline == HeroAge() || HeroAgeAtLastMadeUpset == HeroAge()) score++;
    return std::clamp(score, 0, 5);
}

bool SimPerson::WillDisciplineHeroForOffenseScore(int offenseScore) const {
    const int score = GetAdjustedOffenseScore(offenseScore);
    const float strictness = ((100 - HeroRelationshipStrength) + Att_discipline + (100 - Att_craziness)) / 3;
    switch (score) {
        case 1:
            return strictness > GetRandomNumber(0, 100);
        case 2:
            return strictness > GetRandomNumber(0, 70);
        case 3:
            return strictness > GetRandomNumber(0, 40);
        case 4:
            return strictness >= 20;
        case 5:
            return strictness > GetRandomNumber(0, 10);
        default:
            return false;
    }
}

bool SimPerson::WillKickHeroOutOfHabitatForOffenseScore(int offenseScore) const {
    const SimHabitat* habitat = Surroundings::HeroHabitat();
    if (!habitat) return false;
    switch (habitat->HabitatType) {
        case HABITAT::HOUSEHOLD: {
            const SimPerson* head = habitat->GetMainHuman();
            if (head && head != this && !head->WillKickHeroOutOfHabitatForOffenseScore(offenseScore)) return false;
            return offenseScore > 3 && WillDisciplineHeroForOffenseScore(offenseScore) &&
                   HeroRelationshipStrength <= 1 && Att_kindness < GetRandomNumber(0, 50);
        }
        case HABITAT::SHELTER: {
            const float love = habitat->GetLoveAttribute();
            return offenseScore > 4 && love < 5 && 5 - love > GetRandomNumber(0, 6);
        }
        case HABITAT::PET_STORE: {
            const SimSuperPetHero& hero = *GameManager::Hero();
            if (offenseScore <= 2 && hero.Att_wiliness >= GetRandomNumber(0, 100)) return false;
            return hero.PetType()->CostScore < offenseScore;
        }
        default:
            return false;
    }
}

// ---- Nothing in the game asks for this today

bool SimPerson::LivesInSamePlaceAsHero() const {
    return PlaceOfResidence && PlaceOfResidence->Country() == Surroundings::HeroCountry();
}

bool SimPerson::LivesInSamePlaceAsPerson(const SimPerson& other) const {
    return PlaceOfResidence && other.PlaceOfResidence &&
           PlaceOfResidence->Country() == other.PlaceOfResidence->Country();
}

bool SimPerson::IsForeign() const {
    if (!PlaceOfBirth || PlaceOfBirth->Country() == Surroundings::HeroCountry()) return false;
    const SimSuperPetHero* hero = GameManager::Hero();
    return !hero || !hero->PlaceOfBirth || PlaceOfBirth->Country() != hero->PlaceOfBirth->Country();
}

bool SimPerson::IsProbablyTheSameAsPerson(const SimPerson& other) const {
    if (this == &other) return true;
    return NameAtBirth.FullName() == other.NameAtBirth.FullName() && Gender == other.Gender &&
           (Age == other.Age || (Att_willpower == other.Att_willpower && Att_wiliness == other.Att_wiliness));
}

}  // namespace Tavrine
