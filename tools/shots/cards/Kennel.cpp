/*
 * Brings newborn animals with the hero as their mother into the hero's home and hands them to the
 * kennel cards, one to the pull card and one or two to the push card.
 */
#include "Samples.h"
#include "scenarios/menus/Menus.h"

namespace Tavrine::Sample {
namespace {

SimSuperPet* Newborn() {
    SimSuperPet& animal = NewNeighbor();
    animal.Age = 0;
    animal.SetPetType(Hero().PetType());
    animal.MotherSuperPetID = Hero().SuperPetID;
    return &animal;
}

const Samples samples({
    {"kennel-pull", HOUSEHOLD, [] { return Make("ScenarioKennelPull", Newborn()); }},
    {"kennel-push", STREET,
     [] {
         // Each call to Newborn adds another animal, so the second list holds two different
         // siblings.
         return Heads() ? KennelPush({Newborn()}) : KennelPush({Newborn(), Newborn()});
     }},
});

}  // namespace
}  // namespace Tavrine::Sample
