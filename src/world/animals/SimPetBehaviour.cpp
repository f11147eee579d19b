/*
 * Judges how a small pet answers the hero and how it rates as fighter, purchase, predator or prey.
 * The usual path weighs the pet's Att_ values, often against the hero's respect, into one number
 * and hands it to a helper such as Retaliates, Submits or WarmsToHero. Scores from the type's row
 * and tables by kind adjust the result. The methods are const: they return a verdict or a score,
 * and applying it is left to the caller.
 */
#include <algorithm>

#include "content/SmallPets.h"
#include "core/GameManager.h"
#include "data/SmallPets.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"

namespace Tavrine {

namespace {

// Dereferences without a check, so whatever weighs the hero's respect or age needs a hero to
// exist.
const SimSuperPetHero& Hero() {
    return *GameManager::Hero();
}

// How much worse a bite is for that kind than for others.
int Frailty(PET_ANIMAL kind) {
    using enum PET_ANIMAL;
    constexpr std::pair<PET_ANIMAL, int> KINDS[] = {{FISH, 3},   {BIRD, 2},  {RODENT, 2},   {RABBIT, 2},
                                                    {TURTLE, 2}, {SNAKE, 1}, {PRIMATE, -2}, {BIG_CAT, -3}};
    const auto found = std::ranges::find(KINDS, kind, &std::pair<PET_ANIMAL, int>::first);
    return found == std::end(KINDS) ? 0 : found->second;
}

}  // namespace

// ---- Its nature

bool SimPet::KnowsRank() const {
    // A missing type row counts as knowing no rank, which makes both answers to an offence below
    // false.
    return PetType() && PetType()->ParticipatesInDominanceHierarchy();
}

float SimPet::EscapePropensityScore() const {
    const int propensity = PetType()->AnimalEscapePropensityScore();
    // A propensity below 1 overrides the animal's own character. Otherwise the three count
    // equally: 40, 50 and 60 give 50.
    return propensity < 1 ? 0 : (Att_craziness + propensity + Att_intelligence) / 3;
}

bool SimPet::IsRabid() const {
    const DataPetDiseaseType* rabies = DataHub::GetPetDiseaseTypeForAnimalAndString(Animal, "rabies");
    // Illnesses are matched by the address of their row, and a kind without a rabies row is never
    // rabid.
    return rabies && std::any_of(DiseaseArray.begin(), DiseaseArray.end(),
                                 [rabies](const SimPetDisease& ill) { return ill.DiseaseType() == rabies; });
}

bool SimPet::CanHeroEat() const {
    using enum PET_ANIMAL;
    constexpr PET_ANIMAL FOOD[] = {BIRD, FISH, RODENT, RABBIT, TURTLE, SNAKE};
    return std::ranges::count(FOOD, Animal) > 0;
}

// ---- Fights

int SimPet::GetHealthImpactForAttackDamageScore(int damageScore) const {
    // The sign is turned because this is a change to health, from 0 down to -5. A score of 3 costs
    // a fish 5, since 3 + 3 is capped, and a big cat nothing, since 3 - 3 is 0.
    return -std::clamp(damageScore + Frailty(Animal), 0, 5);
}

int SimPet::GetDamageScoreForAttackOnHero() const {
    return WithLuck(RollBite());
}

bool SimPet::WillRetaliateAgainstHeroAfterBeingAttackedWithDamage(float damage) const {
    return Retaliates((Att_danger + damage + Att_aggression + (100 - Hero().Att_respect)) * 0.25f);
}

bool SimPet::WillAllowHeroToKickOffStreet() const {
    const bool meek = Att_aggression <= 85 && StrengthOverHero() <= 0;
    // A vendetta overrules both ways of yielding, even for a meek animal.
    return (meek || GivesUpTheStreetAfterAll()) && !HasActiveVendetta();
}

// ---- Offences

int SimPet::GetAdjustedOffenseScore(int offenseScore) const {
    // The branches exclude each other, so the top animal's extra 2 counts only at a relationship
    // of 40 or less. The clamp keeps a friend's offence from vanishing: 2 at a relationship of 80
    // becomes 0, then 1.
    if (HeroRelationshipStrength > 75)
        offenseScore -= 2;
    else if (HeroRelationshipStrength > 40)
        offenseScore -= 1;
    else if (IsTopAnimal())
        offenseScore += 2;
    return std::clamp(offenseScore, 1, 5);
}

// Unlike a dog or cat it makes no allowance for a friend.
bool SimPet::WillReactAggressivelyToOffenseScore(int offenseScore) const {
    return KnowsRank() && Snarls(offenseScore);
}

bool SimPet::WillSubmitInResponseToOffenseScore(int offenseScore) const {
    const int offense = GetAdjustedOffenseScore(offenseScore);
    return KnowsRank() &&
           Submits(((100 - Att_respect) + 2 * (100 - Att_danger) + 20 * offense + 2 * Hero().Att_respect) / 7);
}

// ---- Affection

bool SimPet::WillShowAffectionInResponseToScore(int affectionScore) const {
    if (HeroDominanceStatus == DOMINANCE_STATUS::OVER_HERO) return false;
    // Steps 1 to 5 become 0 to 100, the scale of the other terms.
    const int affection = 25 * GetAdjustedAffectionScore(affectionScore) - 25;
    return WarmsToHero((HeroRelationshipStrength + 2 * Hero().Att_respect + affection) * 0.25f, 20) &&
           Animal != PET_ANIMAL::TURTLE && Animal != PET_ANIMAL::FISH;
}

bool SimPet::WillAllowInboundAffection() const {
    if (HasActiveVendetta()) return false;
    if (Hero().Att_respect - Att_respect > 10 || StrengthOverHero() < 0) return true;
    // The remainder serves as a lasting draw: craziness 63 leaves 3 and is tame, 64 leaves 0 and
    // isn't. A change in craziness can flip it.
    const bool tame = static_cast<int>(Att_craziness) % 4 != 0;  // three in four, and always the same ones
    return (tame && WasNeverWronged()) || Hero().Age <= 3 || PutsUpWithAffection();
}

// ---- Nothing in the game asks for this today

namespace {

float ByDanger(const SimPet& pet, const float (&scores)[5]) {
    const int danger = pet.PetType()->DangerScore;
    // Entry 0 belongs to danger 1; a danger outside 1 to 5 scores 0.
    return danger >= 1 && danger <= 5 ? scores[danger - 1] : 0;
}

}  // namespace

float SimPet::AttackPropensityScore() const {
    return (Att_craziness + Att_danger + (100 - HeroRelationshipStrength)) / 3;
}

float SimPet::DisciplinePropensityScore() const {
    return (2 * Att_craziness + (100 - Att_happiness)) / 3;
}

float SimPet::ResponsivenessToTrainingScore() const {
    return ((100 - Att_craziness) + Att_intelligence) * 0.5f;
}

// What a buyer thinks of it. Every attack on its record halves that.
float SimPet::DesirabilityScore() const {
    // The divisor stays 9 without the calm term, so a kind that has no craziness attribute reaches
    // 67 at most.
    const float calm = PetType()->HasCrazinessAttribute() ? 3 * (100 - Att_craziness) : 0;
    float score = (calm + Att_intelligence + Att_happiness + 2 * Att_health + 2 * (100 - Att_danger)) / 9;
    const int attacks = NumTimesAttackedHero + NumTimesAttackedOtherPerson + NumTimesAttackedOtherPet;
    for (int i = 0; i < attacks; i++) score *= 0.5f;
    return score;
}

float SimPet::PredatorScore() const {
    float base = 0;
    switch (Animal) {
        case PET_ANIMAL::BIRD:
            base = ByDanger(*this, {0, 0, 0, 15, 20});
            break;
        case PET_ANIMAL::SNAKE:
            base = ByDanger(*this, {0, 0, 40, 60, 70});
            break;
        case PET_ANIMAL::BIG_CAT:
            base = PetType()->DangerScore <= 3 ? 90 : 100;
            break;
        case PET_ANIMAL::PRIMATE:
            base = ByDanger(*this, {0, 0, 60, 75, 95});
            break;
        default:
            break;
    }
    // Craziness scales the base from half at 0 to one and a half times at 100, so a big cat can
    // score 150.
    return base * (Att_craziness / 100 + 0.5f);
}

float SimPet::PreyScore() const {
    switch (Animal) {
        case PET_ANIMAL::BIRD:
            return ByDanger(*this, {80, 60, 40, 30, 20});
        case PET_ANIMAL::FISH:
            return 90;
        case PET_ANIMAL::RODENT:
            return 80;
        case PET_ANIMAL::RABBIT:
            return 60;
        case PET_ANIMAL::SNAKE:
        case PET_ANIMAL::PRIMATE:
            return ByDanger(*this, {40, 30, 0, 0, 0});
        default:
            return 0;
    }
}

}  // namespace Tavrine
