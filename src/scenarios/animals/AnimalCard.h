#pragma once

#include <memory>
#include <string>

#include "scenarios/framework/ActCard.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine {

// How respect moves when an animal won't let an offense pass, as scores for the hero and for the animal.
struct Backlash {
    struct Shift {
        Effects::Score Hero, Animal;
    };
    Shift Attack = {-2, 2}, Threat = {-1, 1};
    bool CanAnswerThreat = false;
};

// The card on which an animal answers an offense from 1 to 5 with its teeth, or else with a threat. Respect has moved
// by then. Null: it lets the offense pass.
std::shared_ptr<Scenario> AnswerToOffense(AnyAnimal animal, int offense, const Backlash& backlash = {});

// A card between the hero and one other animal. It is skipped when that one has died or left while the card waited.
class AnimalCard : public ActCard {
public:
    bool StillFits() override;

protected:
    AnimalCard(const char* className, AnyAnimal animal, std::span<const OwnAct> ownActs = {});

    // ---- How the animal answers. Offenses run from 1 to 5.

    // A small pet can't tell one insult from another.
    int Felt(int offense) const { return animal.Pet ? 1 : offense; }
    // Its answer comes next. False when there is none.
    bool TakesOffense(int offense) { return FollowWithIfAny(AnswerToOffense(animal, offense)); }
    // The hero picks on it. One that doesn't take offense loses face, once in an age-up, and may submit.
    void PickOn(int offense, const Backlash& backlash = {});
    // Would it rather bite than be approached? One that stands above the hero always would.
    bool IsHostile() const;
    bool DespisesHero() const;
    // One that had submitted stands level with the hero again.
    void RestoreToEqual();
    // Somebody has stepped in: it leaves the hero alone for a while, and gives up its grudge.
    void Deter();

    const AnyAnimal animal;

private:
    const bool livedHere;
};

inline constexpr ACT PASSIVE_ACTS[] = {ACT::IGNORE, ACT::WALK_AWAY};

bool LivesWithHero(AnyAnimal animal);
std::string BareName(AnyAnimal animal);  // "Rex"

// A rabid animal has been at the hero, whose only defense is to be wily. The card of the infection, or null.
std::shared_ptr<Scenario> ExposeHeroToRabies();

// What an animal tries to do to another: "bite".
std::string DrawMove(AnyAnimal attacker);

// A template of so many lines, "<who> bit <whose> tail.", each with another move and another part of the victim.
// Without an attacker the moves are those of a dog or cat. An attack that kills has two at least, and all of them hurt.
std::string Blows(int count, bool kills, AnyAnimal attacker, AnyAnimal victim, const std::string& who,
                  const std::string& whose);

}  // namespace Tavrine
