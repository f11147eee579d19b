#pragma once

#include <memory>

#include "scenarios/framework/Acts.h"
#include "world/animals/AnyAnimal.h"

// Cards between the hero and other animals that need more than a name or one subject to be made.
namespace Tavrine {

class Scenario;

std::shared_ptr<Scenario> AnimalAggression(AnyAnimal animal, ANIMAL_AGGRESSION type);
std::shared_ptr<Scenario> AnimalAffectionOutbound(AnyAnimal animal, AFFECTION_TYPE type);
// `pull`: the hero's own idea, from the list of activities.
std::shared_ptr<Scenario> FemaleHeroScent(bool pull);

}  // namespace Tavrine
