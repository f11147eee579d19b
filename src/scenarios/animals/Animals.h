#pragma once

#include <memory>

#include "scenarios/Acts.h"
#include "world/habitats/AnyAnimal.h"

// Cards between the hero and other animals that need more than a name or one subject to be made.
namespace Tavrine {

class Scenario;

std::shared_ptr<Scenario> AnimalAggression(AnyAnimal animal, ANIMAL_AGGRESSION type);
// Who of the hero's home is most against it; nobody when all is well.
AnyAnimal GetAggressiveAnimal();
std::shared_ptr<Scenario> AnimalAffectionOutbound(AnyAnimal animal, AFFECTION_TYPE type);
// `pull`: the hero's own idea, from the list of activities.
std::shared_ptr<Scenario> FemaleHeroScent(bool pull);

}  // namespace Tavrine
