#pragma once

#include <memory>

#include "scenarios/Acts.h"
#include "world/habitats/AnyAnimal.h"

// Cards about danger and fate that need more than a name or one subject to be made.
namespace Tavrine {

class Scenario;
class SimPerson;

std::shared_ptr<Scenario> CustomAttackOnPerson(SimPerson& person, CUSTOM_ATTACK_PERSON_SITUATION situation);
std::shared_ptr<Scenario> CustomAttackOnAnimal(AnyAnimal animal, CUSTOM_ATTACK_ANIMAL_SITUATION situation,
                                               bool canRetaliate);

}  // namespace Tavrine
