// Cards that other cards, rules and menus already ask for, and that are not written yet. Whoever writes one
// takes its line out of here.
#include "scenarios/animals/Animals.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/hazards/Hazards.h"
#include "scenarios/household/Household.h"
#include "scenarios/humans/Humans.h"
#include "scenarios/menus/Menus.h"

namespace Tavrine {

using Card = std::shared_ptr<Scenario>;

// An empty pointer stands for no card. Whoever asks has to test the result before using it, since
// dereferencing an empty shared_ptr is undefined.
Card AnimalAggression(AnyAnimal, ANIMAL_AGGRESSION) {
    return nullptr;
}
Card AnimalAffectionOutbound(AnyAnimal, AFFECTION_TYPE) {
    return nullptr;
}
Card FemaleHeroScent(bool) {
    return nullptr;
}

Card HumanAggression(SimPerson&, HUMAN_AGGRESSION) {
    return nullptr;
}
Card HumanAffection(SimPerson&, AFFECTION_TYPE) {
    return nullptr;
}
Card Trick(const DataTrick&) {
    return nullptr;
}

Card CarRide(CAR_RIDE, SimPerson*) {
    return nullptr;
}
Card OwnerMovesHouse(bool) {
    return nullptr;
}

Card ShelterDropOffFromPetStore(bool) {
    return nullptr;
}
// The parameter has no name because the body reads nothing. Give it one, and leave its type alone,
// once the body needs it: the type is part of the signature that callers link against.
Card ShelterDropOffFromHousehold(bool) {
    return nullptr;
}
Card StreetAbandon(bool) {
    return nullptr;
}
Card PetStoreReturn(bool) {
    return nullptr;
}
Card ShelterEuthanize(bool, bool) {
    return nullptr;
}

Card VetClinic(SimPerson&, bool) {
    return nullptr;
}
Card CustomAttackOnPerson(SimPerson&, CUSTOM_ATTACK_PERSON_SITUATION) {
    return nullptr;
}
Card CustomAttackOnAnimal(AnyAnimal, CUSTOM_ATTACK_ANIMAL_SITUATION, bool) {
    return nullptr;
}

// The house comes by reference, as do the car and the ghost below. A card that keeps such a
// reference must not outlive its subject.
Card ProfileHouse(SimHouse&) {
    return nullptr;
}
Card ProfileCar(SimCar&) {
    return nullptr;
}
Card ProfileGhost(SimGhost&) {
    return nullptr;
}
Card Boost(const DataBoost&) {
    return nullptr;
}
Card KennelPush(const std::vector<SimSuperPet*>&) {
    return nullptr;
}
Card GameEscapeShelter(bool) {
    return nullptr;
}

}  // namespace Tavrine
