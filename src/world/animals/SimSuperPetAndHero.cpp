// What a dog or cat thinks of the hero, and how it answers. Asking changes nothing.
#include <algorithm>

#include "core/GameManager.h"
#include "core/Impacts.h"
#include "core/Random.h"
#include "data/DogsAndCats.h"
#include "world/animals/SimSuperPetHero.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

// ---- Impacts

void SimSuperPet::ImpactAppearance(int impactScore) {
    GameReference::Impact(Att_appearance, impactScore);
}
void SimSuperPet::ImpactKarma(int impactScore) {
    GameReference::Impact(Att_karma, impactScore);
}
void SimSuperPet::ImpactDiscipline(int impactScore) {
    GameReference::Impact(Att_discipline, impactScore);
}

// Books the change that really reached Att_happiness, not the score: if it goes from 60 to 68, the
// short-term points grow by 8. Several calls add up.
void SimSuperPet::ShortTermImpactHappiness(int impactScore) {
    const float before = Att_happiness;
    ImpactHappiness(impactScore);
    ShortTermHappinessPoints += Att_happiness - before;
}

// Unlike the happiness points, these are replaced, not added to, so a second impact supersedes the
// first. The attribute is calibrated afterwards because it has to see the new points.
void SimSuperPet::ShortTermImpactAttention(int impactScore) {
    ShortTermAttentionPoints = GameReference::AttributeAdjustmentPointsForImpactScore(impactScore);
    CalibrateAttentionAttribute();
}

// ---- The two of them

SUPER_PET_RELATIONSHIP_TYPE SimSuperPet::GetRelationshipType() const {
    const std::string& hero = GameManager::Hero()->SuperPetID;
    // Without the check for an empty ID, an animal with a blank parent ID would pass as the child
    // of a hero that has none. Parentage is tested before mating, so a child that is also a mate
    // counts as OFFSPRING, and WillMateWithHero holds it to the stricter limit.
    if (!hero.empty() && (MotherSuperPetID == hero || FatherSuperPetID == hero)) {
        return SUPER_PET_RELATIONSHIP_TYPE::OFFSPRING;
    }
    return HeroAgeAtLastProducedOffspringWithHero > 0 ? SUPER_PET_RELATIONSHIP_TYPE::MATE
                                                      : SUPER_PET_RELATIONSHIP_TYPE::NORMAL;
}

bool SimSuperPet::IsKin() const {
    return GetRelationshipType() != SUPER_PET_RELATIONSHIP_TYPE::NORMAL;
}

// ---- Strength

float SimSuperPet::GetMaxFightingAttribute() const {
    // The flag lets a strength of 0 count when it was chosen on purpose. Without it, anything that
    // truncates to 0 falls back to the breed's score.
    if (MaxFightingAttributeWasSet || static_cast<int>(MaxFightingAttribute) != 0) return MaxFightingAttribute;
    return PetType()->FightingScore;
}

float SimSuperPet::GetFightStrengthAttribute() const {
    const float strength = GetMaxFightingAttribute();
    // Age counts quarter years, as the factor 4 on Lifespan below shows. From age 3 on the
    // strength is full.
    switch (Age) {
        case 0:
            return strength * 0.2f;
        case 1:
            return strength * 0.35f;
        case 2:
            return strength * 0.7f;
    }
    // Five per cent less for each year beyond the breed's lifespan, down to half.
    const int overdue = Age - 4 * PetType()->Lifespan;
    if (overdue <= 0) return strength;
    // With a lifespan of 12 the decline starts after age 48. At age 56 it is 8 overdue, so 0.05 *
    // 8 / 4 takes off 10 per cent; the floor of half is reached at 40 overdue.
    return strength * (1 - std::min(0.05f * overdue / 4, 0.5f));
}

// Small breeds suffer more from the same bite.
int SimSuperPet::GetHealthImpactForAttackDamageScore(int damageScore) const {
    const int size = PetType()->SizeScore;
    // Size 1 adds 2 and size 5 takes 2 away, before the clamp: a score of 4 gives -5 for size 1
    // and -2 for size 5. Sizes outside 1 to 5 leave the score alone.
    if (size >= 1 && size <= 5) damageScore += 3 - size;
    return -std::clamp(damageScore, 0, 5);
}

// A very clever cat knows where it hurts.
int SimSuperPet::GetDamageScoreForAttackOnHero() const {
    const int bite = RollBite();
    if (Kind() == PET_ANIMAL::CAT && StrengthOverHero() > -20 && Att_intelligence > 90) return 4;
    return WithLuck(bite);
}

// ---- Offended

bool SimSuperPet::WillRetaliateAgainstHeroAfterBeingAttackedWithDamage(float damage) const {
    // A plain average of three values: aggression 60, damage 30 and a hero's respect of 40 give
    // (60 + 30 + 60) / 3 = 50.
    return Retaliates((Att_aggression + damage + (100 - GameManager::Hero()->Att_respect)) / 3);
}

int SimSuperPet::GetAdjustedOffenseScore(int offenseScore) const {
    // The first match wins, so a top animal that is close to the hero, kin to it or weaker never
    // gets the extra 2. At a relationship of 50 an offense of 4 becomes 3.
    if (HeroRelationshipStrength > 75)
        offenseScore -= 2;
    else if (HeroRelationshipStrength > 40 || IsKin() || StrengthOverHero() < 0)
        offenseScore -= 1;
    else if (IsTopAnimal())
        offenseScore += 2;
    return std::clamp(offenseScore, 0, 5);
}

bool SimSuperPet::WillReactAggressivelyToOffenseScore(int offenseScore) const {
    const int offense = GetAdjustedOffenseScore(offenseScore);
    // An offense softened to 0 ends here, and Snarls is not asked.
    return offense >= 1 && Snarls(offense);
}

bool SimSuperPet::WillSubmitInResponseToOffenseScore(int offenseScore) const {
    const float weakness = 100 - GetFightStrengthAttribute();
    const int offense = GetAdjustedOffenseScore(offenseScore);
    // The weights add up to 5, respect for the hero counting double. Strength 40, offense 3, own
    // respect 50 and hero's respect 70 give (60 + 60 + 50 + 140) / 5 = 62.
    return Submits((weakness + 20 * offense + (100 - Att_respect) + 2 * GameManager::Hero()->Att_respect) / 5);
}

// ---- Approached

bool SimSuperPet::WillShowAffectionInResponseToScore(int affectionScore) const {
    if (HeroDominanceStatus == DOMINANCE_STATUS::OVER_HERO) return false;
    // Maps adjusted scores 1 to 5 onto 0 to 100, the scale of the other two values. An adjusted 3
    // gives 50; with respect 60 and relationship 50 the result is (120 + 150 + 50) / 6, about 53.
    const int affection = 25 * GetAdjustedAffectionScore(affectionScore) - 25;
    return WarmsToHero((2 * GameManager::Hero()->Att_respect + 3 * HeroRelationshipStrength + affection) / 6, 25);
}

bool SimSuperPet::WillAllowInboundAffection() const {
    const SimSuperPetHero& hero = *GameManager::Hero();
    if (HasActiveVendetta()) return false;
    // Enough respect or strength on the hero's side settles it, whatever the animal feels. Only a
    // vendetta, tested before, outranks this.
    if (hero.Att_respect - Att_respect > 10 || StrengthOverHero() < -10) return true;
    const bool open = Att_connection > 20 || HeroRelationshipStrength > 20 || hero.Age <= 3;
    return (open && WasNeverWronged()) || PutsUpWithAffection();
}

bool SimSuperPet::WillAllowHeroToKickOffStreet() const {
    const bool meek =
        (Att_aggression <= 80 && StrengthOverHero() <= 0) || HeroDominanceStatus == DOMINANCE_STATUS::UNDER_HERO;
    // A vendetta vetoes even an animal that is meek or UNDER_HERO.
    return (meek || GivesUpTheStreetAfterAll()) && !HasActiveVendetta();
}

bool SimSuperPet::WillMateWithHero() const {
    const SimSuperPetHero& hero = *GameManager::Hero();
    if (!IsGrownUp() || !hero.IsGrownUp()) return false;
    // A refusal holds for as long as the hero stays at that age; the next age-up allows a new try.
    if (HeroAgeAtLastRejectedMateWithHero == hero.Age) return false;
    if (Gender == hero.Gender && Att_homo <= 15) return false;
    if (PetType()->SuperPetType != hero.PetType()->SuperPetType) {
        const bool daring = Att_connection > 95 || (Att_respect > 90 && Gender == GENDER::FEMALE);
        if (!daring) return false;
    }
    if (Fixed || hero.Fixed) return false;
    const SUPER_PET_RELATIONSHIP_TYPE relationship = GetRelationshipType();
    if (relationship == SUPER_PET_RELATIONSHIP_TYPE::OFFSPRING && Att_connection <= 75) return false;

    const bool drawnToHero = (Att_connection > 20 && hero.Att_respect - Att_respect > -50) ||
                             relationship == SUPER_PET_RELATIONSHIP_TYPE::MATE;
    // A hero in heat needs only a connection above 10, while an animal in heat must also be drawn
    // to the hero. In all other cases the hero's respect serves as the chance.
    const bool sure = (InHeat && drawnToHero) || (hero.InHeat && Att_connection > 10);
    const float chance = sure ? 100 : hero.Att_respect;
    return chance > GetRandomNumber(0, 100);
}

MATING_RESULT SimSuperPet::GetMatingResult() const {
    // Looks at the hero's fertility if this animal is female, otherwise at its own.
    const float fertility = Gender == GENDER::FEMALE ? GameManager::Hero()->Att_fertility : Att_fertility;
    if (fertility < GetRandomNumber(0, 100)) return MATING_RESULT::NO_ERECTION;
    // A connection of 10 or more cannot fail this second draw.
    if (Att_connection < GetRandomNumber(0, 10)) return MATING_RESULT::NO_EJACULATION;
    return MATING_RESULT::SUCCESS;
}

}  // namespace Tavrine
