#include "world/animals/SimAnimal.h"

#include <algorithm>
#include <vector>

#include "content/DogsAndCats.h"
#include "content/PersonEncounters.h"
#include "core/GameManager.h"
#include "core/Impacts.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "core/text/Time.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPlace.h"
#include "world/people/Surroundings.h"
#include "world/telling/Money.h"

namespace Tavrine {

namespace {

using enum DOMINANCE_STATUS;
using GameReference::GetRandomNumber;
using Surroundings::HeroHome;

const SimSuperPetHero& Hero() {
    return *GameManager::Hero();
}

// How much an offence or a show of affection weighs: 0 for the mildest, 100 for the strongest.
float Weight(int score) {
    return 25 * score - 25;
}

// Certain above 80, impossible up to 20.
bool Flares(float temper) {
    return temper > 80 || (temper > 20 && temper > GetRandomNumber(0, 100));
}

// What becomes of anger in somebody who is that much stronger than the hero.
float Courage(float strengthOverHero) {
    constexpr struct { float Below, Factor; } WEAKER[] = {{-50, 0.15f}, {-30, 0.25f}, {-10, 0.5f}, {0, 0.7f}};
    for (const auto& step : WEAKER) {
        if (strengthOverHero < step.Below) return step.Factor;
    }
    return strengthOverHero > 25 ? 1.3f : strengthOverHero > 10 ? 1.15f : 1;
}

}  // namespace

void SimAnimal::Fields(FieldVisitor& visit) {
    visit("Alive", Alive);
    visit("Gender", Gender);
    visit("Age", Age);
    visit("ColorString", ColorString);
    visit("EmojiFileName", EmojiFileName);
    visit("PlaceOfResidence", PlaceOfResidence);
    visit("AgeUpsWithHero", AgeUpsWithHero);
    visit("AgeUpsInCurrentHabitat", AgeUpsInCurrentHabitat);
    visit("PetStoreValue", PetStoreValue);
    Smellable::Fields(visit);
    visit("Att_happiness", Att_happiness);
    visit("Att_health", Att_health);
    visit("Att_intelligence", Att_intelligence);
    visit("Att_craziness", Att_craziness);
    visit("Att_aggression", Att_aggression);
    visit("Att_respect", Att_respect);
    visit("HeroRelationshipStrength", HeroRelationshipStrength);
    visit("HeroDominanceStatus", HeroDominanceStatus);
    visit("HeroKnowsAnimal", HeroKnowsAnimal);
    visit("HeroKnowsAboutDeath", HeroKnowsAboutDeath);
    visit("HeroKnowsHabitatName", HeroKnowsHabitatName);
    visit("HeroKnowsPlaceName", HeroKnowsPlaceName);
    visit("HeroAgeAtLastAttackedByHero", HeroAgeAtLastAttackedByHero);
    visit("HeroAgeAtLastSubmissionToHero", HeroAgeAtLastSubmissionToHero);
    visit("HeroAgeAtLastAggressionTowardHero", HeroAgeAtLastAggressionTowardHero);
    visit("HeroAgeAtLastRejectedMateWithHero", HeroAgeAtLastRejectedMateWithHero);
    visit("HeroAgeAtLastSeen", HeroAgeAtLastSeen);
    visit("HeroAgeAtLastMessedWith", HeroAgeAtLastMessedWith);
    visit("HeroAgeAtLastAffectionInbound", HeroAgeAtLastAffectionInbound);
    visit("HeroAgeAtLastSubmissionInbound", HeroAgeAtLastSubmissionInbound);
    visit("HeroAgeAtLastAffectionOutboundRejection", HeroAgeAtLastAffectionOutboundRejection);
    visit("HeroAgeAtLastLostOtherAnimalFight", HeroAgeAtLastLostOtherAnimalFight);
    visit("HeroAgeAtLastKickedHeroOut", HeroAgeAtLastKickedHeroOut);
    visit("HeroAgeAtLastKilledFriend", HeroAgeAtLastKilledFriend);
    visit("HeroAgeAtLastMadeUpset", HeroAgeAtLastMadeUpset);
    visit("HeroAgeAtLastVendettaBegin", HeroAgeAtLastVendettaBegin);
    visit("HeroAgeAtLastVendettaEnd", HeroAgeAtLastVendettaEnd);
    visit("HeroAgeAtLastLove", HeroAgeAtLastLove);
    visit("HeroAgeAtLastCuddle", HeroAgeAtLastCuddle);
    visit("HeroAgeAtLastLick", HeroAgeAtLastLick);
    visit("HeroAgeAtLastNuzzle", HeroAgeAtLastNuzzle);
    visit("HeroAgeAtLastSniff", HeroAgeAtLastSniff);
    visit("HeroAgeAtLastPlay", HeroAgeAtLastPlay);
    visit("HeroAgeAtLastDeterredFromBotheringHero", HeroAgeAtLastDeterredFromBotheringHero);
}

void SimAnimal::SetPetStoreValueFor(float petValue) {
    PetStoreValue = GameReference::RoundPrice(petValue * 1.5f);
}

// ---- Impacts

void SimAnimal::ImpactHealth(int impactScore) {
    GameReference::Impact(Att_health, impactScore);
}

void SimAnimal::ImpactHappiness(int impactScore) {
    GameReference::Impact(Att_happiness, impactScore);
}

void SimAnimal::ImpactIntelligence(int impactScore) {
    GameReference::Impact(Att_intelligence, impactScore);
}

void SimAnimal::ImpactRespect(int impactScore) {
    GameReference::Impact(Att_respect, impactScore);
}

void SimAnimal::ImpactRelationshipStrength(int impactScore) {
    GameReference::Impact(HeroRelationshipStrength, impactScore);
    if (impactScore <= -4) HeroAgeAtLastMadeUpset = Hero().Age;
}

// ---- The two of them

bool SimAnimal::IsMissed() const {
    return DiesPlainly() || IsKin() || HeroRelationshipStrength >= 20;
}

void SimAnimal::UpdateHeroKnowsInHabitat(const SimHabitat& habitat) {
    HeroKnowsAnimal = true;
    HeroKnowsHabitatName = habitat.NameAndType();
    HeroKnowsPlaceName = PlaceOfResidence->Description();
    HeroAgeAtLastSeen = Hero().Age;
}

bool SimAnimal::IsOldAcquaintance() const {
    const LifeLog& log = GameManager::Inst().Life->LifeLog;
    const std::string name = GetNameTheAnimalString();
    const std::string asPresented = " named " + name.substr(0, name.rfind(" the "));  // "They have a cat named Ohio."
    return IsKin() || log.Mentions(name) || (HeroKnowsAnimal && log.Mentions(asPresented));
}

void SimAnimal::BeginVendetta() {
    HeroAgeAtLastVendettaBegin = Hero().Age;
}

void SimAnimal::EndVendetta() {
    HeroAgeAtLastVendettaEnd = Hero().Age;
}

bool SimAnimal::HasActiveVendetta() const {
    if (!Alive || HeroDominanceStatus == OVER_HERO) return false;
    return HeroAgeAtLastVendettaBegin != -1 && HeroAgeAtLastVendettaEnd < HeroAgeAtLastVendettaBegin;
}

float SimAnimal::StrengthOverHero() const {
    return GetFightStrengthAttribute() - Hero().GetFightStrengthAttribute();
}

bool SimAnimal::IsTopAnimal() const {
    return HeroHome().GetDominanceHierarchyRank(this) == 1;
}

bool SimAnimal::WasNeverWronged() const {
    return HeroAgeAtLastMadeUpset == -1 && HeroAgeAtLastMessedWith == -1 && HeroAgeAtLastVendettaBegin == -1;
}

// ---- Fights

int SimAnimal::RollBite() const {
    const float over = StrengthOverHero();
    if (over < 10) return (over > -10 ? 1 : 0) + GetRandomNumber(0, 2);
    return over >= 50 ? 5 : over >= 35 ? 4 : over >= 20 ? 3 : 2;
}

// The strong are more often lucky, the weak more often not.
int SimAnimal::WithLuck(int damageScore) const {
    const float strength = GetFightStrengthAttribute();
    if (GetRandomNumber(0, 200) < strength)
        damageScore += GetRandomNumber(0, 3);
    else if (GetRandomNumber(0, 200) < 100 - strength)
        damageScore -= GetRandomNumber(0, 3);
    return std::clamp(damageScore, 0, 5);
}

bool SimAnimal::Retaliates(float anger) const {
    if (HeroAgeAtLastAttackedByHero == Hero().Age || HeroDominanceStatus == OVER_HERO)
        anger = (anger + 100) * 0.5f;
    else if (HeroDominanceStatus == UNDER_HERO)
        anger *= 0.5f;
    anger *= Courage(StrengthOverHero());

    if (Att_aggression > 90) return true;
    if (Att_aggression > 75 && 100 - Att_aggression < GetRandomNumber(0, 25)) return true;
    if (Att_aggression < 10 || Hero().Att_respect - Att_respect >= 80) return false;
    return anger > 10 && Hero().Att_respect < 98 && anger > GetRandomNumber(0, 100);
}

bool SimAnimal::WillBackDownFromHeroAfterBeingChallengedWithScore(int challengeScore) const {
    const float weakness = 100 - (StrengthOverHero() + 100) * 0.5f;
    const float fear = ((100 - Att_aggression) + weakness + Weight(challengeScore)) / 3;
    return fear > GetRandomNumber(0, 100);
}

// For an animal that doesn't go at the first word. The stronger one goes only before a far more respected hero.
bool SimAnimal::GivesUpTheStreetAfterAll() const {
    const float respectOverHero = Att_respect - Hero().Att_respect;
    if (respectOverHero + 25 > GetRandomNumber(0, 100)) return false;
    if (100 - Att_aggression < GetRandomNumber(0, 10)) return false;
    return StrengthOverHero() <= 0 || respectOverHero <= -30;
}

// ---- Offended

bool SimAnimal::WillAttackInResponseToOffenseScore(int offenseScore) const {
    const int offense = GetAdjustedOffenseScore(offenseScore);
    if (offense < 1 || !KnowsRank()) return false;
    const float temper = (Att_aggression + Weight(offense)) * 0.5f;
    if (HeroDominanceStatus == OVER_HERO || StrengthOverHero() > 25) return Flares((temper + 100) * 0.5f);
    return Flares(HeroDominanceStatus == UNDER_HERO || StrengthOverHero() < -25 ? temper / 3 : temper);
}

bool SimAnimal::Snarls(int offenseScore) const {
    const float temper = (Att_aggression + Weight(offenseScore)) * 0.5f;
    if (HeroDominanceStatus == OVER_HERO || IsTopAnimal()) return Flares((temper + 200) / 3);
    return Flares(HeroDominanceStatus == UNDER_HERO || StrengthOverHero() < -25 ? temper / 3 : temper);
}

// Only to a hero that ranks higher, and once in an age-up.
bool SimAnimal::Submits(float awe) const {
    if (HeroDominanceStatus != UNDER_HERO && (awe < 25 || awe <= GetRandomNumber(0, 100))) return false;
    return HeroHome().GetDominanceHierarchyRank(this) > HeroHome().GetDominanceHierarchyRank(&Hero()) &&
           HeroAgeAtLastSubmissionInbound != Hero().Age;
}

// ---- Approached

int SimAnimal::GetAdjustedAffectionScore(int affectionScore) const {
    if (HeroRelationshipStrength > 80)
        affectionScore += 2;
    else if (HeroRelationshipStrength > 60 || IsKin())
        affectionScore += 1;
    else if (IsTopAnimal())
        affectionScore -= 2;
    return std::clamp(affectionScore, 1, 5);
}

// Never to a hero that it looks down on.
bool SimAnimal::WarmsToHero(float warmth, float atLeastAbove) const {
    if (warmth <= atLeastAbove || Att_respect - Hero().Att_respect >= 40) return false;
    return warmth > 75 || warmth > GetRandomNumber(0, 100);
}

// For an animal that has no plain reason to say yes. Who has said no in this age-up sticks to it.
bool SimAnimal::PutsUpWithAffection() const {
    return WarmsToHero((HeroRelationshipStrength + Hero().Att_respect) * 0.5f, 20) &&
           HeroAgeAtLastAffectionOutboundRejection != Hero().Age;
}

// ---- Texts

// A small group knows an alpha and an omega. From four on the gender is named, and each gender of three or more has
// its own first and last.
std::string SimAnimal::AlphaOmegaString() const {
    std::vector<AnyAnimal> group = HeroHome().GetDominanceHierarchyArray();
    const auto leadsBy = [&](float points) {
        return std::ranges::all_of(group, [&](const AnyAnimal& other) {
            return other.Get() == this || Att_respect - other->Att_respect >= points;
        });
    };
    const auto isOmega = [&] {
        return KnowsRank() && Att_respect < 25 &&
               std::ranges::none_of(group, [this](const AnyAnimal& other) { return other->Att_respect < Att_respect; });
    };
    const bool isLarge = group.size() >= 4;
    const std::string gender = !isLarge ? "" : Gender == GENDER::MALE ? " Male" : " Female";

    if (group.size() > 1 && isOmega()) return "Omega" + gender;
    if (group.front().Get() == this) return "Alpha" + gender;

    std::erase_if(group, [this](const AnyAnimal& other) { return other->Gender != Gender; });
    if (!isLarge || group.size() < 3) return "";
    return isOmega() ? "Omega" + gender : leadsBy(5) ? "Alpha" + gender : "";
}

HABITAT SimAnimal::SmellsOf() const {
    return HeroHome().HabitatType;
}

const DataSmell* SimAnimal::DrawSmell() const {
    return DataHub::GetRandomSmellDetectedBySuperPetForAnimalInHabitat(Hero().PetType()->SuperPetType, Kind(),
                                                                       SmellsOf());
}

std::string SimAnimal::GetRandomAssaultableBodyPartString() const {
    const auto* row = DataHub::GetRandomCustomAttackAnimalBodyPartForAnimalAndGender(Kind(), Gender);
    return row ? row->BodyPart : "side";
}

// ---- Nothing in the game asks for this today

std::string SimAnimal::LastSeenString() const {
    const int ageUps = Hero().Age - HeroAgeAtLastSeen;
    const std::string period =
        ageUps == 0 ? "less than a month" : GameReference::GetStringForTimePeriodWithAgeUps(ageUps);
    return "Last seen " + period + " ago";
}

}  // namespace Tavrine
