// Cards that others already ask for. Whoever writes one takes it out of here.
#include "scenarios/animals/Animals.h"

namespace Tavrine {

std::shared_ptr<Scenario> AnimalAggressionInbound(AnyAnimal, Inbound) {
    return nullptr;
}
std::shared_ptr<Scenario> AnimalSubmissionInbound(AnyAnimal, Inbound) {
    return nullptr;
}
std::shared_ptr<Scenario> AnimalAggression(AnyAnimal, ANIMAL_AGGRESSION) {
    return nullptr;
}
std::shared_ptr<Scenario> AnimalAffectionOutbound(AnyAnimal, AFFECTION_TYPE) {
    return nullptr;
}

}  // namespace Tavrine
