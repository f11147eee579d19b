// Cards that others already ask for. Whoever writes one takes it out of here.
#include "scenarios/hazards/Hazards.h"

namespace Tavrine {

std::shared_ptr<Scenario> CustomAttackOnPerson(SimPerson&, CUSTOM_ATTACK_PERSON_SITUATION, AttackScene) {
    return nullptr;
}
std::shared_ptr<Scenario> CustomAttackOnStreetPerson(const DataStreetPerson&, GENDER, SimPerson*) {
    return nullptr;
}
std::shared_ptr<Scenario> CustomAttackOnLover(GENDER, const std::string&, SimPerson*) {
    return nullptr;
}
std::shared_ptr<Scenario> CustomAttackOnBurglar(std::shared_ptr<Scenario>) {
    return nullptr;
}
std::shared_ptr<Scenario> CustomAttackOnAnimal(AnyAnimal, CUSTOM_ATTACK_ANIMAL_SITUATION, bool) {
    return nullptr;
}
std::shared_ptr<Scenario> VetClinic(SimPerson&, bool) {
    return nullptr;
}

}  // namespace Tavrine
