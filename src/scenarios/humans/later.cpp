// Cards that others already ask for. Whoever writes one takes it out of here.
#include "scenarios/habitats/Habitats.h"
#include "scenarios/humans/Humans.h"

namespace Tavrine {

std::shared_ptr<Scenario> HumanAggression(SimPerson&, HUMAN_AGGRESSION) {
    return nullptr;
}
std::shared_ptr<Scenario> HumanAffection(SimPerson&, AFFECTION_TYPE) {
    return nullptr;
}
std::shared_ptr<Scenario> Trick(const DataTrick&) {
    return nullptr;
}
std::shared_ptr<Scenario> HumanDisciplineOtherAnimal(SimPerson&, AnyAnimal) {
    return nullptr;
}
std::shared_ptr<Scenario> HumanDisciplineOtherAnimalKickOut(SimPerson&, AnyAnimal) {
    return nullptr;
}
std::shared_ptr<Scenario> PetStoreReturn(bool) {
    return nullptr;
}

}  // namespace Tavrine
