#include <algorithm>

#include "app/GameManager.h"
#include "content/SmallPets.h"
#include "data/SmallPets.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"

namespace Tavrine {

namespace {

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
    return PetType() && PetType()->ParticipatesInDominanceHierarchy();
}

float SimPet::EscapePropensityScore() const {
    const int propensity = PetType()->AnimalEscapePropensityScore();
    return propensity < 1 ? 0 : (Att_craziness + propensity + Att_intelligence) / 3;
}

bool SimPet::IsRabid() const {
    const DataPetDiseaseType* rabies = DataHub::GetPetDiseaseTypeForAnimalAndString(Animal, "rabies");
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
    return (meek || GivesUpTheStreetAfterAll()) && !HasActiveVendetta();
}

// ---- Offences

int SimPet::GetAdjustedOffenseScore(int offenseScore) const {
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
    const int affection = 25 * GetAdjustedAffectionScore(affectionScore) - 25;
    return WarmsToHero((HeroRelationshipStrength + 2 * Hero().Att_respect + affection) * 0.25f, 20) &&
           Animal != PET_ANIMAL::TURTLE && Animal != PET_ANIMAL::FISH;
}

bool SimPet::WillAllowInboundAffection() const {
    if (HasActiveVendetta()) return false;
    if (Hero().Att_respect - Att_respect > 10 || StrengthOverHero() < 0) return true;
    const bool tame = static_cast<int>(Att_craziness) % 4 != 0;  // three in four, and always the same ones
    return (tame && WasNeverWronged()) || Hero().Age <= 3 || PutsUpWithAffection();
}

}  // namespace Tavrine
