// What a dog or cat thinks of the hero, and how it answers. Asking changes nothing.
#include <algorithm>

#include "core/GameManager.h"
#include "core/Impacts.h"
#include "core/Life.h"
#include "core/Random.h"
#include "core/SimSuperPetHero.h"
#include "data/DogsAndCats.h"
#include "world/habitats/SimHabitat.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

namespace {

using GameReference::GetRandomNumber;

// Rank 1 is treated below as the top of the hero's current habitat, and a larger number as a lower
// standing.
int RankInHabitat(const SimSuperPet* animal) {
    return GameManager::Inst().Life->Habitat->GetDominanceHierarchyRankForSuperPet(animal);
}

// How much stronger than the hero it is.
float StrengthOverHero(const SimSuperPet& animal) {
    // Both sides are already scaled for age, so a newborn of a strong breed can still come out
    // well below a grown hero.
    const float own = animal.GetFightStrengthAttribute();
    return own - GameManager::Hero()->GetFightStrengthAttribute();
}

}  // namespace

// ---- Impacts

void SimSuperPet::ImpactHealth(int impactScore) {
    GameReference::Impact(Att_health, impactScore);
}
void SimSuperPet::ImpactHappiness(int impactScore) {
    GameReference::Impact(Att_happiness, impactScore);
}
void SimSuperPet::ImpactIntelligence(int impactScore) {
    GameReference::Impact(Att_intelligence, impactScore);
}
void SimSuperPet::ImpactAppearance(int impactScore) {
    GameReference::Impact(Att_appearance, impactScore);
}
void SimSuperPet::ImpactRespect(int impactScore) {
    GameReference::Impact(Att_respect, impactScore);
}
void SimSuperPet::ImpactKarma(int impactScore) {
    GameReference::Impact(Att_karma, impactScore);
}
void SimSuperPet::ImpactDiscipline(int impactScore) {
    GameReference::Impact(Att_discipline, impactScore);
}

void SimSuperPet::ImpactRelationshipStrength(int impactScore) {
    GameReference::Impact(HeroRelationshipStrength, impactScore);
    // Only a score of -4 or worse leaves this mark. WillAllowInboundAffection reads it, and from
    // then on the animal no longer counts as never wronged.
    if (impactScore <= -4) HeroAgeAtLastMadeUpset = GameManager::Hero()->Age;
}

void SimSuperPet::ShortTermImpactHappiness(int impactScore) {
    // The points to take back are measured as after minus before, not taken from the score. If
    // happiness goes from 95 to its limit of 100, only 5 are noted, so the next age-up can't
    // remove more than was given.
    const float before = Att_happiness;
    ImpactHappiness(impactScore);
    ShortTermHappinessPoints += Att_happiness - before;
}

void SimSuperPet::ShortTermImpactAttention(int impactScore) {
    // Assigned, not added, so two impacts don't pile up. The new points must be stored before
    // CalibrateAttentionAttribute runs, since Att_attention isn't touched here directly.
    ShortTermAttentionPoints = GameReference::AttributeAdjustmentPointsForImpactScore(impactScore);
    CalibrateAttentionAttribute();
}

// ---- The two of them

SUPER_PET_RELATIONSHIP_TYPE SimSuperPet::GetRelationshipType() const {
    const std::string& hero = GameManager::Hero()->SuperPetID;
    // Parent IDs are empty by default. Without the check for an empty hero ID, an animal with
    // unrecorded parents would match a hero without an ID and pass for offspring. Offspring is
    // tested first, so it wins over mate.
    if (!hero.empty() && (MotherSuperPetID == hero || FatherSuperPetID == hero)) {
        return SUPER_PET_RELATIONSHIP_TYPE::OFFSPRING;
    }
    return HeroAgeAtLastProducedOffspringWithHero > 0 ? SUPER_PET_RELATIONSHIP_TYPE::MATE
                                                      : SUPER_PET_RELATIONSHIP_TYPE::NORMAL;
}

void SimSuperPet::UpdateHeroKnowsInHabitat(const SimHabitat& habitat) {
    HeroKnowsAnimal = true;
    // Names are kept as text, so they go on telling where the animal was last seen after it has
    // moved. PlaceOfResidence must be set before this is called.
    HeroKnowsHabitatName = habitat.Name + " (" + habitat.TypeString() + ")";
    HeroKnowsPlaceName = PlaceOfResidence->Description();
    HeroAgeAtLastSeen = GameManager::Hero()->Age;
}

void SimSuperPet::BeginVendetta() {
    HeroAgeAtLastVendettaBegin = GameManager::Hero()->Age;
}

void SimSuperPet::EndVendetta() {
    // The beginning is left in place: HasActiveVendetta compares the two ages, and
    // WillAllowInboundAffection still sees that there once was a vendetta.
    HeroAgeAtLastVendettaEnd = GameManager::Hero()->Age;
}

// A grudge rests while the animal stands above the hero.
bool SimSuperPet::HasActiveVendetta() const {
    if (!Alive || HeroDominanceStatus == DOMINANCE_STATUS::OVER_HERO) return false;
    // The end must lie strictly before the beginning. Begun at 20 with the last end at 12 is
    // active; begun and ended at 20 is over.
    return HeroAgeAtLastVendettaBegin != -1 && HeroAgeAtLastVendettaEnd < HeroAgeAtLastVendettaBegin;
}

// ---- Strength

float SimSuperPet::GetMaxFightingAttribute() const {
    // The cast drops the fraction, so without the flag a value such as 0.4 counts as not set and
    // the breed's score is used. The flag lets a real 0 stand.
    if (MaxFightingAttributeWasSet || static_cast<int>(MaxFightingAttribute) != 0)
        return MaxFightingAttribute;
    return PetType()->FightingScore;
}

float SimSuperPet::GetFightStrengthAttribute() const {
    const float strength = GetMaxFightingAttribute();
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
    // Eight age-ups past the lifespan give 0.05 * 8 / 4 = 0.1, so 90 per cent is left. From 40
    // age-ups on, the loss stays at half.
    if (overdue <= 0) return strength;
    return strength * (1 - std::min(0.05f * overdue / 4, 0.5f));
}

// Small breeds suffer more from the same bite.
int SimSuperPet::GetHealthImpactForAttackDamageScore(int damageScore) const {
    const int size = PetType()->SizeScore;
    // Size 3 is neutral: size 1 adds 2 and size 5 takes off 2, so damage 3 becomes 5 or 1. A size
    // outside 1 to 5 leaves the damage as it is. The result is negative because it is a loss, in
    // the scores that ImpactHealth takes.
    if (size >= 1 && size <= 5) damageScore += 3 - size;
    return -std::clamp(damageScore, 0, 5);
}

int SimSuperPet::GetDamageScoreForAttackOnHero() const {
    const float over = StrengthOverHero(*this);
    int score = over >= 50 ? 5 : over >= 35 ? 4 : over >= 20 ? 3 : over >= 10 ? 2 : 0;
    // Below a lead of 10 the ladder above gives 0 and chance decides instead, with one point extra
    // if the animal is less than 10 behind.
    if (over < 10) score = (over > -10 ? 1 : 0) + GetRandomNumber(0, 2);

    const bool cat = PetType()->SuperPetType == SUPER_PET_TYPE::CAT;
    // A very clever cat that isn't far weaker returns here, so the swings of luck below don't
    // touch its 4.
    if (cat && over > -20 && Att_intelligence > 90) return 4;

    const float strength = GetFightStrengthAttribute();
    // Strong animals tend to gain and weak ones to lose. At strength 80 a first draw under 80
    // raises the score; failing that, a second draw under 20 lowers it.
    if (GetRandomNumber(0, 200) < strength)
        score += GetRandomNumber(0, 3);
    else if (GetRandomNumber(0, 200) < 100 - strength)
        score -= GetRandomNumber(0, 3);
    return std::clamp(score, 0, 5);
}

// ---- Offended

bool SimSuperPet::WillRetaliateAgainstHeroAfterBeingAttackedWithDamage(float damage) const {
    const SimSuperPetHero& hero = *GameManager::Hero();
    // The mean of aggression, damage and the hero's lack of respect. Aggression 60, damage 3 and
    // hero respect 40 give (60 + 3 + 60) / 3 = 41.
    float anger = (Att_aggression + damage + (100 - hero.Att_respect)) / 3;
    // A repeated attack at the same hero age is tested first, so it moves even an animal that
    // stands under the hero halfway towards 100 instead of halving its anger.
    if (HeroAgeAtLastAttackedByHero == hero.Age || HeroDominanceStatus == DOMINANCE_STATUS::OVER_HERO) {
        anger = (anger + 100) * 0.5f;
    } else if (HeroDominanceStatus == DOMINANCE_STATUS::UNDER_HERO) {
        anger *= 0.5f;
    }
    const float over = StrengthOverHero(*this);
    // The first match wins, so the bounds must stay in this order: with 10 tested before 25, the
    // factor 1.3 would never be reached.
    anger *= over < -50   ? 0.15f
             : over < -30 ? 0.25f
             : over < -10 ? 0.5f
             : over < 0   ? 0.7f
             : over > 25  ? 1.3f
             : over > 10  ? 1.15f
                          : 1.0f;

    // These extremes override the anger worked out above. Fierceness is tested before the hero's
    // respect, so an animal above 90 strikes back even at a hero it should be in awe of.
    if (Att_aggression > 90) return true;
    if (Att_aggression > 75 && 100 - Att_aggression < GetRandomNumber(0, 25)) return true;
    if (Att_aggression < 10 || hero.Att_respect - Att_respect >= 80) return false;
    return anger > 10 && hero.Att_respect < 98 && anger > GetRandomNumber(0, 100);
}

bool SimSuperPet::WillBackDownFromHeroAfterBeingChallengedWithScore(int challengeScore) const {
    // Equal strength gives a weakness of 50, and a lead of 100 gives 0. With aggression 40 and
    // challenge 3, fear is (60 + 50 + 50) / 3, about 53.
    const float weakness = 100 - (StrengthOverHero(*this) + 100) * 0.5f;
    const float fear = ((100 - Att_aggression) + weakness + (25 * challengeScore - 25)) / 3;
    return fear > GetRandomNumber(0, 100);
}

int SimSuperPet::GetAdjustedOffenseScore(int offenseScore) const {
    // Only the first matching branch applies. A close bond outweighs rank, and the top animal
    // takes more offence only if it is neither attached to the hero nor weaker. The result can be
    // 0, which the attack and aggression checks take as no offence at all.
    if (HeroRelationshipStrength > 75) {
        offenseScore -= 2;
    } else if (HeroRelationshipStrength > 40 ||
               GetRelationshipType() != SUPER_PET_RELATIONSHIP_TYPE::NORMAL) {
        offenseScore -= 1;
    } else if (StrengthOverHero(*this) < 0) {
        offenseScore -= 1;
    } else if (RankInHabitat(this) == 1) {
        offenseScore += 2;
    }
    return std::clamp(offenseScore, 0, 5);
}

bool SimSuperPet::WillAttackInResponseToOffenseScore(int offenseScore) const {
    const int offense = GetAdjustedOffenseScore(offenseScore);
    if (offense < 1) return false;
    // Offence 1 to 5 is spread over 0 to 100 and averaged with aggression. Aggression 60 and
    // offence 3 give 55; dominance or a clear lead in strength lifts that to 77.5, while the
    // opposite cuts it to about 18, too low to attack.
    float anger = (Att_aggression + (25 * offense - 25)) * 0.5f;
    const float over = StrengthOverHero(*this);
    if (HeroDominanceStatus == DOMINANCE_STATUS::OVER_HERO || over > 25)
        anger = (anger + 100) * 0.5f;
    else if (HeroDominanceStatus == DOMINANCE_STATUS::UNDER_HERO || over < -25)
        anger /= 3;
    return anger > 80 || (anger > 20 && anger > GetRandomNumber(0, 100));
}

bool SimSuperPet::WillReactAggressivelyToOffenseScore(int offenseScore) const {
    const int offense = GetAdjustedOffenseScore(offenseScore);
    if (offense < 1) return false;
    float anger = (Att_aggression + (25 * offense - 25)) * 0.5f;
    // Milder than an attack, so it comes more easily: an anger of 55 becomes (55 + 200) / 3 = 85,
    // which is past 80 and needs no draw. Here the top rank counts in place of a large lead in
    // strength.
    if (HeroDominanceStatus == DOMINANCE_STATUS::OVER_HERO || RankInHabitat(this) == 1)
        anger = (anger + 200) / 3;
    else if (HeroDominanceStatus == DOMINANCE_STATUS::UNDER_HERO || StrengthOverHero(*this) < -25)
        anger /= 3;
    return anger > 80 || (anger > 20 && anger > GetRandomNumber(0, 100));
}

// Only to a hero that ranks higher, and once in an age-up.
bool SimSuperPet::WillSubmitInResponseToOffenseScore(int offenseScore) const {
    const SimSuperPetHero& hero = *GameManager::Hero();
    const int offense = GetAdjustedOffenseScore(offenseScore);
    // The hero's respect weighs double. Strength 50, offence 2, respect 40 and hero respect 70
    // give (50 + 40 + 60 + 140) / 5 = 58. Unlike the checks above, an offence of 0 doesn't end the
    // matter.
    const float awe =
        ((100 - GetFightStrengthAttribute()) + 20 * offense + (100 - Att_respect) + 2 * hero.Att_respect) / 5;
    // An animal already under the hero skips the draw but must still pass the rank and age test
    // below. That test reads HeroAgeAtLastSubmissionInbound, which isn't updated here.
    if (HeroDominanceStatus != DOMINANCE_STATUS::UNDER_HERO) {
        if (awe < 25 || awe <= GetRandomNumber(0, 100)) return false;
    }
    return RankInHabitat(this) > RankInHabitat(&hero) && HeroAgeAtLastSubmissionInbound != hero.Age;
}

// ---- Approached

int SimSuperPet::GetAdjustedAffectionScore(int affectionScore) const {
    if (HeroRelationshipStrength > 80) {
        affectionScore += 2;
    } else if (HeroRelationshipStrength > 60 ||
               GetRelationshipType() != SUPER_PET_RELATIONSHIP_TYPE::NORMAL) {
        affectionScore += 1;
    } else if (RankInHabitat(this) == 1) {
        affectionScore -= 2;
    }
    // The floor is 1, not 0 as for offence, so a friendly approach always keeps some effect.
    return std::clamp(affectionScore, 1, 5);
}

bool SimSuperPet::WillShowAffectionInResponseToScore(int affectionScore) const {
    const SimSuperPetHero& hero = *GameManager::Hero();
    const int affection = GetAdjustedAffectionScore(affectionScore);
    // The bond weighs three parts, the hero's respect two and the gesture one. Respect 50, bond 50
    // and affection 3 give (100 + 150 + 50) / 6 = 50.
    const float warmth = (2 * hero.Att_respect + 3 * HeroRelationshipStrength + (25 * affection - 25)) / 6;
    if (warmth <= 25 || HeroDominanceStatus == DOMINANCE_STATUS::OVER_HERO) return false;
    if (Att_respect - hero.Att_respect >= 40) return false;
    return warmth > 75 || warmth > GetRandomNumber(0, 100);
}

bool SimSuperPet::WillAllowInboundAffection() const {
    const SimSuperPetHero& hero = *GameManager::Hero();
    if (HasActiveVendetta()) return false;
    // A clearly more respected or stronger hero is accepted here, before old wrongs or a rejection
    // at this age are looked at.
    if (hero.Att_respect - Att_respect > 10 || StrengthOverHero(*this) < -10) return true;

    const bool open = Att_connection > 20 || HeroRelationshipStrength > 20 || hero.Age <= 3;
    // A vendetta that has ended still counts as a wrong, because its beginning is kept.
    const bool neverWronged =
        HeroAgeAtLastMadeUpset == -1 && HeroAgeAtLastMessedWith == -1 && HeroAgeAtLastVendettaBegin == -1;
    if (open && neverWronged) return true;

    const float warmth = (HeroRelationshipStrength + hero.Att_respect) / 2;
    if (warmth <= 20 || Att_respect - hero.Att_respect >= 40) return false;
    if (warmth <= 75 && warmth <= GetRandomNumber(0, 100)) return false;
    // A rejection at the hero's present age closes only this last way to a yes.
    return HeroAgeAtLastAffectionOutboundRejection != hero.Age;
}

bool SimSuperPet::WillAllowHeroToKickOffStreet() const {
    const bool peaceful = !HasActiveVendetta();
    const float over = StrengthOverHero(*this);
    // A calm animal that isn't stronger leaves unless it bears a grudge. From the draws on, it is
    // either stronger than the hero or more aggressive than 80.
    if (Att_aggression <= 80 && over <= 0) return peaceful;
    if (HeroDominanceStatus == DOMINANCE_STATUS::UNDER_HERO) return peaceful;
    const float heroRespect = GameManager::Hero()->Att_respect;
    // With equal respect, 25 stands against the draw. Once the hero leads by 25 or more, this line
    // can't refuse.
    if (Att_respect - heroRespect + 25 > GetRandomNumber(0, 100)) return false;
    if (100 - Att_aggression < GetRandomNumber(0, 10)) return false;
    // A stronger animal gives way only to a hero with at least 30 more respect.
    return peaceful && (over <= 0 || heroRespect - Att_respect >= 30);
}

bool SimSuperPet::WillMateWithHero() const {
    const SimSuperPetHero& hero = *GameManager::Hero();
    // Four age-ups make one year, the least age. A refusal at the hero's present age also holds
    // until the hero ages.
    if (Age < 4 || HeroAgeAtLastRejectedMateWithHero == hero.Age) return false;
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
    // The animal's own heat counts only if it is drawn to the hero, while the hero's heat needs
    // just a little connection. Otherwise the hero's respect is the chance.
    const bool sure = (InHeat && drawnToHero) || (hero.InHeat && Att_connection > 10);
    const float chance = sure ? 100 : hero.Att_respect;
    return chance > GetRandomNumber(0, 100);
}

MATING_RESULT SimSuperPet::GetMatingResult() const {
    // For a female the hero's fertility is tested, otherwise the animal's own. Connection is the
    // animal's own in both cases, and from 10 up it can't fail its draw.
    const float fertility = Gender == GENDER::FEMALE ? GameManager::Hero()->Att_fertility : Att_fertility;
    if (fertility < GetRandomNumber(0, 100)) return MATING_RESULT::NO_ERECTION;
    if (Att_connection < GetRandomNumber(0, 10)) return MATING_RESULT::NO_EJACULATION;
    return MATING_RESULT::SUCCESS;
}

}  // namespace Tavrine
