#include "scenarios/animals/AnimalCard.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "content/PersonEncounters.h"
#include "core/Random.h"
#include "data/SmallPets.h"
#include "scenarios/animals/Animals.h"

namespace Tavrine {

AnimalCard::AnimalCard(const char* className, AnyAnimal animal, std::span<const OwnAct> ownActs)
    : ActCard(className, animal, ownActs), animal(animal), livedHere(LivesWithHero(animal)) {}

bool AnimalCard::StillFits() {
    return animal && ActCard::StillFits() && (!livedHere || LivesWithHero(animal));
}

bool LivesWithHero(AnyAnimal animal) {
    return std::ranges::count(Now::Home().GetAllAliveAnimals(), animal) > 0;
}

// ---- Its form

void AnimalCard::BeConflict(const char* title) {
    ExteriorTitle = "Conflict";
    Title = title;
}

void AnimalCard::BeNews(Titles titles) {
    BeResult(titles);
    HideSubject();
}

void AnimalCard::BeDeed(Titles titles) {
    BeNews(titles);
    CollapseAnyOpenListsOnDismiss = true;
}

// ---- How the animal answers

bool AnimalCard::TakesOffense(int offense, bool attackCostsRespect) {
    if (animal->WillAttackInResponseToOffenseScore(offense)) {
        if (attackCostsRespect) Apply({.Respect = -2, .TheirRespect = 2});
        FollowWithItsCard("ScenarioAnimalAttackInbound");
        return true;
    }
    if (!animal->WillReactAggressivelyToOffenseScore(offense)) return false;
    Apply({.Respect = -1, .TheirRespect = 1});
    FollowWith(AnimalAggressionInbound(animal));
    return true;
}

void AnimalCard::PickOn(int offense, bool attackCostsRespect) {
    if (!TakesOffense(offense, attackCostsRespect)) {
        if (IsFirstThisAgeUp(animal->HeroAgeAtLastMessedWith)) Apply({.Respect = offense, .TheirRespect = -offense});
        if (animal->WillSubmitInResponseToOffenseScore(offense)) {
            FollowWith(AnimalSubmissionInbound(animal, {.CanRetaliate = true}));
        }
    }
    animal->HeroAgeAtLastMessedWith = Hero().Age;
}

bool AnimalCard::IsHostile() const {
    if (animal->HeroDominanceStatus == DOMINANCE_STATUS::OVER_HERO) return true;
    return DespisesHero() && animal->Att_aggression > GameReference::GetRandomNumber(0, 100);
}

bool AnimalCard::DespisesHero() const {
    return animal->HeroRelationshipStrength < 5 && animal->Att_respect - Hero().Att_respect > 25;
}

void AnimalCard::RestoreToEqual() {
    DOMINANCE_STATUS& status = animal->HeroDominanceStatus;
    if (status == DOMINANCE_STATUS::UNDER_HERO) status = DOMINANCE_STATUS::EQUAL;
}

void AnimalCard::FollowWithItsCard(const char* className) {
    FollowWith(ScenarioRegistry::Make(className, animal));
}

// ---- Blows

std::string Blows(int count, AnyAnimal attacker, AnyAnimal victim, const std::string& who, const std::string& whose) {
    std::vector<std::string> moves;
    if (attacker.Pet) {
        moves = GameReference::RandomizeOrderOfArray(attacker.Pet->PetType()->PastAttackVerbs());
    } else {
        for (const auto* move : DataHub::GetRandomCustomAttackAction.Some(count)) moves.push_back(move->PastVerb);
    }
    const auto parts =
        DataHub::GetRandomCustomAttackAnimalBodyPartForAnimalAndGender.Some(count, victim->Kind(), victim->Gender);

    std::string lines;
    for (size_t blow = 0; std::cmp_less(blow, count); blow++) {
        const std::string move = moves.empty() ? "struck" : moves[blow % moves.size()];  // a fish can only bite
        const std::string part = blow < parts.size() ? parts[blow]->BodyPart : "side";
        lines += (blow > 0 ? "\n" : "") + who + " " + move + " " + whose + " " + part + ".";
    }
    return lines;
}

}  // namespace Tavrine
