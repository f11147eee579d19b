/*
 * Holds what cards about one animal share: whether the card still fits, how the animal answers an
 * offense, and how a fight is put into words. An offense goes from PickOn or TakesOffense to
 * AnswerToOffense, which moves respect and returns the card that comes next, or null. The fight
 * texts are built from drawn moves and body parts, with plain words for when a draw comes up
 * short.
 */
#include "scenarios/animals/AnimalCard.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "content/PersonEncounters.h"
#include "core/Random.h"
#include "data/DogsAndCats.h"
#include "data/SmallPets.h"
#include "scenarios/animals/Animals.h"
#include "scenarios/hazards/Hazards.h"

namespace Tavrine {

AnimalCard::AnimalCard(const char* className, AnyAnimal animal, std::span<const OwnAct> ownActs)
    : ActCard(className, animal, ownActs), animal(animal), livedHere(LivesWithHero(animal)) {}

// An animal that lived with the hero when the card was made must still do so; for a stranger that
// isn't asked.
bool AnimalCard::StillFits() {
    return animal && ActCard::StillFits() && (!livedHere || LivesWithHero(animal));
}

bool LivesWithHero(AnyAnimal animal) {
    return std::ranges::count(Now::Home().GetAllAliveAnimals(), animal) > 0;
}

std::string BareName(AnyAnimal animal) {
    return animal.Pet ? animal.Pet->Name : animal.SuperPet->Name.Name;
}

std::shared_ptr<Scenario> ExposeHeroToRabies() {
    // With a wiliness of 75 the hero escapes about half of the draws.
    if (Now::Hero().IsRabid() || Now::Hero().Att_wiliness >= GameReference::GetRandomNumber(0, 150)) return nullptr;
    return InfectHeroWithRabies();
}

// ---- How the animal answers

std::shared_ptr<Scenario> AnswerToOffense(AnyAnimal animal, int offense, const Backlash& backlash) {
    // The attack is asked about first, and a threat only considered when there is none.
    const bool attacks = animal->WillAttackInResponseToOffenseScore(offense);
    if (!attacks && !animal->WillReactAggressivelyToOffenseScore(offense)) return nullptr;
    const Backlash::Shift& respect = attacks ? backlash.Attack : backlash.Threat;
    // A score may be left empty, and then that side's respect stays as it is.
    if (respect.Hero) Now::Hero().ImpactRespect(*respect.Hero);
    if (respect.Animal) animal->ImpactRespect(*respect.Animal);
    return attacks ? AnimalAttackInbound(animal)
                   : AnimalAggressionInbound(animal, {.CanRetaliate = backlash.CanAnswerThreat});
}

void AnimalCard::PickOn(int offense, const Backlash& backlash) {
    if (!FollowWithIfAny(AnswerToOffense(animal, offense, backlash))) {
        // An offense of 3 gives the hero 3 and takes 3 from the animal. This has to come before
        // the age is noted below.
        if (IsFirstThisAgeUp(animal->HeroAgeAtLastMessedWith)) Apply({.Respect = offense, .TheirRespect = -offense});
        if (animal->WillSubmitInResponseToOffenseScore(offense)) {
            FollowWith(AnimalSubmissionInbound(animal, {.CanRetaliate = true}));
        }
    }
    animal->HeroAgeAtLastMessedWith = Hero().Age;
}

bool AnimalCard::IsHostile() const {
    if (animal->HeroDominanceStatus == DOMINANCE_STATUS::OVER_HERO) return true;
    // This draws a number, so two calls may differ; ask once and keep the answer.
    return DespisesHero() && animal->Att_aggression > GameReference::GetRandomNumber(0, 100);
}

bool AnimalCard::DespisesHero() const {
    // The gap has to exceed 25: 61 against 35 is enough, 60 is not.
    return animal->HeroRelationshipStrength < 5 && animal->Att_respect - Hero().Att_respect > 25;
}

void AnimalCard::RestoreToEqual() {
    DOMINANCE_STATUS& status = animal->HeroDominanceStatus;
    if (status == DOMINANCE_STATUS::UNDER_HERO) status = DOMINANCE_STATUS::EQUAL;
}

void AnimalCard::Deter() {
    animal->HeroAgeAtLastDeterredFromBotheringHero = Hero().Age;
    if (animal->HasActiveVendetta()) animal->EndVendetta();
}

// ---- Blows

std::string DrawMove(AnyAnimal attacker) {
    if (!attacker.Pet) return DataHub::GetRandomCustomAttackAction()->Action;
    // Pets without attack verbs give an empty string.
    const std::string move = attacker.Pet->PetType()->GetRandomAttackVerbAndIsPastTense(false);
    return move.empty() ? "bite" : move;  // a fish
}

std::string Blows(int count, bool kills, AnyAnimal attacker, AnyAnimal victim, const std::string& who,
                  const std::string& whose) {
    if (kills) count = std::max(count, 2);
    std::vector<std::string> moves;
    if (attacker.Pet) {
        moves = GameReference::RandomizeOrderOfArray(attacker.Pet->PetType()->PastAttackVerbs());
    } else {
        // The hero stands in for a missing attacker, because a deadly move is drawn by the type of
        // its fighter.
        const SimSuperPet& fighter = attacker ? *attacker.SuperPet : Now::Hero();
        const auto drawn = kills ? DataHub::GetRandomDeadlyAttackAction.Some(count, fighter.PetType()->SuperPetType)
                                 : DataHub::GetRandomCustomAttackAction.Some(count);
        for (const auto* move : drawn) moves.push_back(move->PastVerb);
    }
    const auto parts =
        DataHub::GetRandomCustomAttackAnimalBodyPartForAnimalAndGender.Some(count, victim->Kind(), victim->Gender);

    std::string lines;
    for (size_t blow = 0; std::cmp_less(blow, count); blow++) {
        // Moves repeat when they run out: three blows with two moves use 0, 1 and 0. The test for
        // an empty list also keeps the remainder from dividing by zero.
        const std::string move = moves.empty() ? "struck" : moves[blow % moves.size()];  // a fish can only bite
        // Parts don't repeat; blows beyond those drawn land on the side.
        const std::string part = blow < parts.size() ? parts[blow]->BodyPart : "side";
        lines += (blow > 0 ? "\n" : "") + who + " " + move + " " + whose + " " + part + ".";
    }
    return lines;
}

}  // namespace Tavrine
