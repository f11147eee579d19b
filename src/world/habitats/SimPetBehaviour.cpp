/*
 * Works out how a small pet judges itself and how it answers the hero. Plain scores are weighted
 * averages of the pet's attributes, while the Will methods start from such a score, bend it by
 * dominance status and by the strength gap to the hero, and then usually compare it with a random
 * draw, so the same call can give different answers. The hero and the home habitat are read from
 * the current life, which therefore has to exist first. Ages of the hero serve as timestamps, with
 * -1 for what has not happened, and allow some reactions once per age.
 */
#include "content/SmallPets.h"
#include "core/GameManager.h"
#include "core/Life.h"
#include "core/Random.h"
#include "core/SimSuperPetHero.h"
#include "data/SmallPets.h"
#include "world/habitats/SimHabitat.h"
#include "world/habitats/SimPet.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

namespace {

// The pointer is dereferenced unchecked, so whatever reaches this needs a living game with a hero
// in it.
const SimSuperPetHero& Hero() {
    return *GameManager::Hero();
}
// Ranks are looked up in the hero's current habitat, wherever the pet itself may be.
const SimHabitat& HeroHome() {
    return *GameManager::Inst().Life->Habitat;
}

// How much stronger an animal is than the hero.
float Advantage(const SimPet& pet) {
    // Negative when the hero is the stronger: danger 40 against a fighting strength of 65 gives
    // -25.
    return pet.Att_danger - Hero().GetFightStrengthAttribute();
}

// Rank 1 is the top, and larger numbers stand lower.
bool IsTopAnimal(const SimPet& pet) {
    return HeroHome().GetDominanceHierarchyRankForPet(&pet) == 1;
}

// The null test comes first because the hierarchy question is put to the type row. A pet without a
// type has no rank and so no reaction to offences.
bool KnowsRank(const SimPet& pet) {
    return pet.PetType() && pet.PetType()->ParticipatesInDominanceHierarchy();
}

// Certain from 80 on, impossible up to 20.
bool Flares(float temper) {
    // The draw is made only between the two limits. A temper of 50 flares when the draw is below
    // 50.
    return temper > 80 || (temper > 20 && temper > GetRandomNumber(0, 100));
}

// The table is indexed from danger 1, so danger 4 picks the fourth entry. A danger outside 1 to 5
// scores 0 instead of reading past the table. The pet must have a type.
float ByDanger(const SimPet& pet, const float (&scores)[5]) {
    const int danger = pet.PetType()->DangerScore;
    return danger >= 1 && danger <= 5 ? scores[danger - 1] : 0;
}

}  // namespace

// ---- Grudges, and what the hero knows

bool SimPet::HasActiveVendetta() const {
    // Begun at age 5 and last ended at 3 is active; ended at 5 as well is over, since equal ages
    // count as ended. A pet that already stands over the hero holds no active grudge, whatever the
    // ages say.
    return Alive && HeroDominanceStatus != DOMINANCE_STATUS::OVER_HERO && HeroAgeAtLastVendettaBegin != -1 &&
           HeroAgeAtLastVendettaEnd < HeroAgeAtLastVendettaBegin;
}

// The old end age may stay, because a later begin age outweighs it.
void SimPet::BeginVendetta() {
    HeroAgeAtLastVendettaBegin = Hero().Age;
}
// The begin age is kept, so WillAllowInboundAffection can still tell that there once was a grudge.
void SimPet::EndVendetta() {
    HeroAgeAtLastVendettaEnd = Hero().Age;
}

// Stores what the hero knows as text, so these strings stay as they were at the last sighting
// until this runs again. LastSeenString counts from the age set here.
void SimPet::UpdateHeroKnowsInHabitat(const SimHabitat& habitat) {
    HeroKnowsAnimal = true;
    HeroKnowsHabitatName = habitat.Name + " (" + habitat.TypeString() + ")";
    HeroKnowsPlaceName = PlaceOfResidence ? PlaceOfResidence->Description() : "";
    HeroAgeAtLastSeen = Hero().Age;
}

// ---- Its nature

float SimPet::AttackPropensityScore() const {
    // Craziness 60, danger 50 and a relationship of 60 give (60 + 50 + 40) / 3 = 50.
    return (Att_craziness + Att_danger + (100 - HeroRelationshipStrength)) / 3;
}

// A type with a propensity below 1 scores 0, however crazy or clever the single pet is.
float SimPet::EscapePropensityScore() const {
    const int propensity = PetType()->AnimalEscapePropensityScore();
    return propensity < 1 ? 0 : (Att_craziness + propensity + Att_intelligence) / 3;
}

// Craziness counts twice: craziness 60 and happiness 70 give (120 + 30) / 3 = 50.
float SimPet::DisciplinePropensityScore() const {
    return (2 * Att_craziness + (100 - Att_happiness)) / 3;
}

// Craziness 30 and intelligence 50 give (70 + 50) / 2 = 60.
float SimPet::ResponsivenessToTrainingScore() const {
    return ((100 - Att_craziness) + Att_intelligence) * 0.5f;
}

// What a buyer thinks of it. Every attack on its record halves that.
float SimPet::DesirabilityScore() const {
    // Calmness carries three of the nine shares. A type without craziness gets nothing for them
    // but is still divided by 9, so with attributes up to 100 it reaches about 67 at most.
    const float calm = PetType()->HasCrazinessAttribute() ? 3 * (100 - Att_craziness) : 0;
    float score = (calm + Att_intelligence + Att_happiness + 2 * Att_health + 2 * (100 - Att_danger)) / 9;
    const int attacks = NumTimesAttackedHero + NumTimesAttackedOtherPerson + NumTimesAttackedOtherPet;
    // A score of 80 with three attacks of any kind falls to 40, 20 and then 10.
    for (int i = 0; i < attacks; i++) score *= 0.5f;
    return score;
}

// The kind and its danger set a base, and craziness scales it from half to one and a half times. A
// snake of danger 4 has base 60, which makes 30 at craziness 0 and 90 at 100. The result can
// exceed 100: a big cat may reach 150. Kinds not listed score 0.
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
    return base * (Att_craziness / 100 + 0.5f);
}

// For birds, prey falls as danger rises, and from danger 4 on they have a predator base too.
// Snakes and primates are prey only up to danger 2, just below where their predator base begins.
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

// Rows are compared by address. The null test in front keeps an animal kind without a rabies row
// from matching an illness whose type is null.
bool SimPet::IsRabid() const {
    const DataPetDiseaseType* rabies = DataHub::GetPetDiseaseTypeForAnimalAndString(Animal, "rabies");
    return rabies && std::any_of(DiseaseArray.begin(), DiseaseArray.end(),
                                 [rabies](const SimPetDisease& ill) { return ill.DiseaseType() == rabies; });
}

// Only the kind decides; danger, size and health play no part.
bool SimPet::CanHeroEat() const {
    switch (Animal) {
        case PET_ANIMAL::BIRD:
        case PET_ANIMAL::FISH:
        case PET_ANIMAL::RODENT:
        case PET_ANIMAL::RABBIT:
        case PET_ANIMAL::SNAKE:
        case PET_ANIMAL::TURTLE:
            return true;
        default:
            return false;
    }
}

// ---- Fights

int SimPet::GetHealthImpactForAttackDamageScore(int damageScore) const {
    // Shifts the damage by how frail the kind is and returns it as a loss from 0 to -5. Damage 3
    // costs a fish 5, since 6 is capped, while a big cat loses nothing. Even damage 0 costs a fish
    // 3.
    int frailty = 0;
    switch (Animal) {
        case PET_ANIMAL::FISH:
            frailty = 3;
            break;
        case PET_ANIMAL::BIRD:
        case PET_ANIMAL::RODENT:
        case PET_ANIMAL::RABBIT:
        case PET_ANIMAL::TURTLE:
            frailty = 2;
            break;
        case PET_ANIMAL::SNAKE:
            frailty = 1;
            break;
        case PET_ANIMAL::PRIMATE:
            frailty = -2;
            break;
        case PET_ANIMAL::BIG_CAT:
            frailty = -3;
            break;
        default:
            break;
    }
    return -std::clamp(damageScore + frailty, 0, 5);
}

// The strength gap sets the damage, luck moves it by up to 3, and the end result is held to 0 to
// 5. An advantage of 36 gives 4, and a lucky 3 on top is cut from 7 to 5.
int SimPet::GetDamageScoreForAttackOnHero() const {
    const float advantage = Advantage(*this);
    int damage;
    if (advantage >= 50)
        damage = 5;
    else if (advantage >= 35)
        damage = 4;
    else if (advantage >= 20)
        damage = 3;
    else if (advantage >= 10)
        damage = 2;
    else
        damage = GetRandomNumber(0, 2) + (advantage > -10 ? 1 : 0);
    // A dangerous pet tends to gain and a mild one to lose. The second draw happens only if the
    // first failed, so a hit is never both raised and lowered. At danger 100 the second test
    // cannot succeed.
    if (Att_danger > GetRandomNumber(0, 200))
        damage += GetRandomNumber(0, 3);
    else if (100 - Att_danger > GetRandomNumber(0, 200))
        damage -= GetRandomNumber(0, 3);
    return std::clamp(damage, 0, 5);
}

// Builds an anger from temper, damage and the hero's lack of respect, then scales it by standing
// and strength. Danger 60, damage 4, aggression 56 and hero respect 60 give 40; a pet under the
// hero halves that to 20, and an advantage of -20 halves it again to 10, which is too little to
// strike back.
bool SimPet::WillRetaliateAgainstHeroAfterBeingAttackedWithDamage(float damage) const {
    float anger = (Att_danger + damage + Att_aggression + (100 - Hero().Att_respect)) * 0.25f;
    if (HeroAgeAtLastAttackedByHero == Hero().Age || HeroDominanceStatus == DOMINANCE_STATUS::OVER_HERO) {
        // Moves the anger halfway to 100, so 40 becomes 70. A second attack in the same age has
        // this effect even on a pet that stands under the hero, because this branch is tested
        // first.
        anger = (anger + 100) * 0.5f;
    } else if (HeroDominanceStatus == DOMINANCE_STATUS::UNDER_HERO) {
        anger *= 0.5f;
    }
    const float advantage = Advantage(*this);
    if (advantage < -50)
        anger *= 0.15f;
    else if (advantage < -30)
        anger *= 0.25f;
    else if (advantage < -10)
        anger *= 0.5f;
    else if (advantage < 0)
        anger *= 0.7f;
    else if (advantage > 25)
        anger *= 1.3f;
    else if (advantage > 10)
        anger *= 1.15f;

    // The extremes of temper are settled before anger counts, and their order matters: above 90
    // the pet strikes back even at a hero it respects greatly. Between 75 and 90 it gets an extra
    // chance, and a failed draw there still leaves the ordinary one below.
    if (Att_aggression > 90) return true;
    if (Att_aggression > 75 && 100 - Att_aggression < GetRandomNumber(0, 25)) return true;
    if (Att_aggression < 10 || Hero().Att_respect - Att_respect >= 80) return false;
    if (anger <= 10 || Hero().Att_respect >= 98) return false;
    return anger > GetRandomNumber(0, 100);
}

bool SimPet::WillBackDownFromHeroAfterBeingChallengedWithScore(int challengeScore) const {
    // Maps an advantage of -100 to 100 onto 0 to 100.
    const float confidence = (Advantage(*this) + 100) * 0.5f;
    // Challenge score 1 adds nothing and 5 adds 100. Aggression 40, confidence 60 and score 3 give
    // (60 + 40 + 50) / 3 = 50.
    const float fear = ((100 - Att_aggression) + (100 - confidence) + 25 * (challengeScore - 1)) / 3;
    return fear > GetRandomNumber(0, 100);
}

// ---- Offences

int SimPet::GetAdjustedOffenseScore(int offenseScore) const {
    // Friendship is tested before rank, so a top animal that likes the hero above 40 is lenient
    // too. A score of 2 becomes 4 for a top animal that doesn't, and 1 for a close friend.
    if (HeroRelationshipStrength > 75)
        offenseScore -= 2;
    else if (HeroRelationshipStrength > 40)
        offenseScore -= 1;
    else if (IsTopAnimal(*this))
        offenseScore += 2;
    return std::clamp(offenseScore, 1, 5);
}

bool SimPet::WillAttackInResponseToOffenseScore(int offenseScore) const {
    if (!KnowsRank(*this)) return false;
    // Offence 1 to 5 is spread over 0 to 100 and averaged with aggression: 60 and an adjusted
    // score of 3 give 55. Dominance or a clear advantage lifts that to 77.5, while the opposite
    // cuts it to about 18, which cannot flare.
    float temper = (Att_aggression + 25 * (GetAdjustedOffenseScore(offenseScore) - 1)) * 0.5f;
    const float advantage = Advantage(*this);
    if (HeroDominanceStatus == DOMINANCE_STATUS::OVER_HERO || advantage > 25)
        temper = (temper + 100) * 0.5f;
    else if (HeroDominanceStatus == DOMINANCE_STATUS::UNDER_HERO || advantage < -25)
        temper /= 3;
    return Flares(temper);
}

// Takes the score as given, without the friendship discount of WillAttackInResponseToOffenseScore.
// A pet in charge reacts more surely too: a temper of 55 becomes 85, and anything above 40 becomes
// certain.
bool SimPet::WillReactAggressivelyToOffenseScore(int offenseScore) const {
    if (!KnowsRank(*this)) return false;
    float temper = (Att_aggression + 25 * (offenseScore - 1)) * 0.5f;
    if (HeroDominanceStatus == DOMINANCE_STATUS::OVER_HERO || IsTopAnimal(*this))
        temper = (temper + 200) / 3;
    else if (HeroDominanceStatus == DOMINANCE_STATUS::UNDER_HERO || Advantage(*this) < -25)
        temper /= 3;
    return Flares(temper);
}

bool SimPet::WillSubmitInResponseToOffenseScore(int offenseScore) const {
    if (!KnowsRank(*this)) return false;
    // A pet already under the hero skips the awe test and is held only to the rank and age
    // conditions at the end.
    if (HeroDominanceStatus != DOMINANCE_STATUS::UNDER_HERO) {
        // Respect 40, danger 50, adjusted offence 3 and hero respect 65 give (60 + 100 + 60 + 130)
        // / 7 = 50.
        const float awe = ((100 - Att_respect) + 2 * (100 - Att_danger) + 20 * GetAdjustedOffenseScore(offenseScore) +
                           2 * Hero().Att_respect) /
                          7;
        if (awe < 25 || awe <= GetRandomNumber(0, 100)) return false;
    }
    // The smaller number ranks higher, so the hero must stand strictly above the pet. One
    // submission per age of the hero is the limit.
    const int heroRank = HeroHome().GetDominanceHierarchyRankForSuperPet(&Hero());
    return heroRank < HeroHome().GetDominanceHierarchyRankForPet(this) && HeroAgeAtLastSubmissionInbound != Hero().Age;
}

// ---- Affection

int SimPet::GetAdjustedAffectionScore(int affectionScore) const {
    // The counterpart to GetAdjustedOffenseScore: a friend values the gesture more, a top animal
    // that is no friend less. A score of 4 drops to 2 for the latter.
    if (HeroRelationshipStrength > 80)
        affectionScore += 2;
    else if (HeroRelationshipStrength > 60)
        affectionScore += 1;
    else if (IsTopAnimal(*this))
        affectionScore -= 2;
    return std::clamp(affectionScore, 1, 5);
}

// The hero's respect weighs double: relationship 50, hero respect 50 and an adjusted score of 3
// give (50 + 100 + 50) / 4 = 50. Up to 20 the answer is no, above 75 no draw is needed. Turtles
// and fish refuse even then.
bool SimPet::WillShowAffectionInResponseToScore(int affectionScore) const {
    const float warmth =
        (HeroRelationshipStrength + 2 * Hero().Att_respect + 25 * (GetAdjustedAffectionScore(affectionScore) - 1)) *
        0.25f;
    if (warmth <= 20 || HeroDominanceStatus == DOMINANCE_STATUS::OVER_HERO) return false;
    if (Att_respect - Hero().Att_respect >= 40) return false;
    if (warmth <= 75 && warmth <= GetRandomNumber(0, 100)) return false;
    return Animal != PET_ANIMAL::TURTLE && Animal != PET_ANIMAL::FISH;
}

// Tests run from the firmest to the weakest: a grudge forbids, then a weaker pet or a more
// respected hero allows, and only what remains comes down to warmth and luck.
bool SimPet::WillAllowInboundAffection() const {
    if (HasActiveVendetta()) return false;
    if (Hero().Att_respect - Att_respect > 10 || Advantage(*this) < 0) return true;
    const bool neverWronged =
        HeroAgeAtLastMadeUpset == -1 && HeroAgeAtLastMessedWith == -1 && HeroAgeAtLastVendettaBegin == -1;
    // Uses craziness as a fixed trait, not a draw: 42 leaves remainder 2 and allows, 40 leaves 0
    // and goes on to the tests below. The answer stays the same while craziness does.
    if (neverWronged && static_cast<int>(Att_craziness) % 4 != 0) return true;
    if (Hero().Age <= 3) return true;
    const float warmth = (HeroRelationshipStrength + Hero().Att_respect) * 0.5f;
    if (warmth <= 20 || Att_respect - Hero().Att_respect >= 40) return false;
    if (warmth <= 75 && warmth <= GetRandomNumber(0, 100)) return false;
    // A rejection holds for the rest of that age, even if the later draw turns out well.
    return HeroAgeAtLastAffectionOutboundRejection != Hero().Age;
}

bool SimPet::WillAllowHeroToKickOffStreet() const {
    const bool stronger = Advantage(*this) > 0;
    // Only fierce or stronger pets resist; the others leave unless they hold a grudge. With pet
    // respect 60 and hero respect 50 the first draw is against 35. The second can fail the hero
    // only at aggression above 90. A stronger pet also demands that the hero lead by at least 30
    // in respect.
    if (Att_aggression > 85 || stronger) {
        if (Att_respect - Hero().Att_respect + 25 > GetRandomNumber(0, 100)) return false;
        if (100 - Att_aggression < GetRandomNumber(0, 10)) return false;
        if (stronger && Hero().Att_respect - Att_respect < 30) return false;
    }
    return !HasActiveVendetta();
}

}  // namespace Tavrine
