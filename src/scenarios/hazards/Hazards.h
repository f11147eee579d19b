#pragma once

#include <memory>

#include "scenarios/framework/Acts.h"
#include "world/animals/AnyAnimal.h"

// Cards about danger and fate that need more than a name or one subject to be made.
namespace Tavrine {

class Scenario;
class SimPerson;
class SimSuperPetDisease;

std::shared_ptr<Scenario> CustomAttackOnPerson(SimPerson& person, CUSTOM_ATTACK_PERSON_SITUATION situation);
std::shared_ptr<Scenario> CustomAttackOnAnimal(AnyAnimal animal, CUSTOM_ATTACK_ANIMAL_SITUATION situation,
                                               bool canRetaliate);

// Somebody takes the hero to the vet. `willFix`: to have it neutered or spayed.
std::shared_ptr<Scenario> VetClinic(SimPerson& person, bool willFix);

// The hero falls ill, or an illness shows one more symptom.
std::shared_ptr<Scenario> DiseaseContract(SimSuperPetDisease& disease);
// The hero is well again; with the card its health comes back.
std::shared_ptr<Scenario> DiseaseCure(SimSuperPetDisease& disease);

}  // namespace Tavrine
