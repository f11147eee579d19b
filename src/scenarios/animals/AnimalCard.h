#pragma once

#include <string>

#include "scenarios/framework/ActCard.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine {

// A card between the hero and one other animal. It is skipped when that one has died or left while the card waited.
class AnimalCard : public ActCard {
public:
    bool StillFits() override;

protected:
    AnimalCard(const char* className, AnyAnimal animal, std::span<const OwnAct> ownActs = {});

    // ---- Its form

    void BeConflict(const char* title);  // the hero will have a say
    void BeNews(Titles titles);          // it only tells
    void BeDeed(Titles titles);          // it only tells, and closes the menu from which it came

    // ---- How the animal answers. Offenses run from 1 to 5.

    // A small pet can't tell one insult from another.
    int Felt(int offense) const { return animal.Pet ? 1 : offense; }
    // It attacks or threatens the hero on the next card, and respect passes to it. False: it lets the offense pass.
    bool TakesOffense(int offense, bool attackCostsRespect = true);
    // The hero picks on it. One that doesn't take offense loses face, once in an age-up, and may submit.
    void PickOn(int offense, bool attackCostsRespect = true);
    // Would it rather bite than be approached? One that stands above the hero always would.
    bool IsHostile() const;
    bool DespisesHero() const;
    // One that had submitted stands level with the hero again.
    void RestoreToEqual();
    // A card of this name about the animal comes next.
    void FollowWithItsCard(const char* className);

    const AnyAnimal animal;

private:
    const bool livedHere;
};

inline constexpr ACT PASSIVE_ACTS[] = {ACT::IGNORE, ACT::WALK_AWAY};

bool LivesWithHero(AnyAnimal animal);

// A template of so many lines, "<who> bit <whose> tail.", each with another move and another part of the victim.
// Without an attacker the moves are those of a dog or cat.
std::string Blows(int count, AnyAnimal attacker, AnyAnimal victim, const std::string& who, const std::string& whose);

}  // namespace Tavrine
