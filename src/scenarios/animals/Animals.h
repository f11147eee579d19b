#pragma once

#include <memory>

#include "scenarios/framework/Acts.h"
#include "world/animals/AnyAnimal.h"

// Cards between the hero and other animals that need more than a name or one subject to be made.
namespace Tavrine {

class Scenario;

// What another animal does to the hero. A reaction answers something that the hero did.
struct Inbound {
    bool IsReaction = true;
    bool CanRetaliate = false;  // the hero has a say; else the card only tells
};
std::shared_ptr<Scenario> AnimalAggressionInbound(AnyAnimal animal, Inbound how = {});
std::shared_ptr<Scenario> AnimalSubmissionInbound(AnyAnimal animal, Inbound how = {});
std::shared_ptr<Scenario> AnimalAttackInbound(AnyAnimal animal);  // the hero has no say
// By name, for an animal: ScenarioAnimalAggressionBackDown.

// `wasAttack`: the animal has done more than threaten.
std::shared_ptr<Scenario> AnimalAttackInboundSeekHelp(AnyAnimal animal, bool wasAttack);
std::shared_ptr<Scenario> OtherAnimalsFightResult(AnyAnimal attacker, AnyAnimal victim, bool canFightBack);

std::shared_ptr<Scenario> AnimalAggression(AnyAnimal animal, ANIMAL_AGGRESSION type);
std::shared_ptr<Scenario> AnimalSubmissionOutbound(AnyAnimal animal);  // after its threat or attack
std::shared_ptr<Scenario> AnimalAffectionOutbound(AnyAnimal animal, AFFECTION_TYPE type);
// `pull`: the hero's own idea, from the list of activities.
std::shared_ptr<Scenario> FemaleHeroScent(bool pull);

}  // namespace Tavrine
