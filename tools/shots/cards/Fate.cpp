// Illness and death. The hero's own death is shown by no card; it has the page card-hero-death.
#include "Samples.h"
#include "scenarios/hazards/Hazards.h"

namespace Tavrine::Sample {
namespace {

// A death must have happened before its card is made, so the victim goes through Dead or
// DeadInItsTime first. For a person it is the spouse from a fresh marriage who dies, which leaves
// the main person alive for later cards. The hero's disease likewise comes from AnimalsDisease at
// the moment the card is made, not when this table is built.
const Samples samples({
    {"hero-ill", HOUSEHOLD, [] { return DiseaseContract(AnimalsDisease()); }, ANYWHERE},
    {"hero-cured", HOUSEHOLD, [] { return DiseaseCure(AnimalsDisease()); }, ANYWHERE},
    {"death-of-person", HOUSEHOLD, [] { return Make("ScenarioDeathHuman", Dead(*Married()->Spouse)); }, ANYWHERE},
    {"death-of-neighbor", HOUSEHOLD, [] { return Make("ScenarioDeathSuperPet", DeadInItsTime()); }, ANYWHERE},
    {"death-of-pet", HOUSEHOLD, [] { return Make("ScenarioDeathPet", Dead(NewPet())); }, ANYWHERE},
    {"mourning", STREET, [] { return Make("ScenarioMournDeath", Dead(NewNeighbor())); }, ANYWHERE},
    {"lightning", STREET, [] { return Make("ScenarioLightningStrike"); }, ANYWHERE},
    {"heart-attack", HOUSEHOLD, [] { return Make("ScenarioFatalHeartAttack"); }, ANYWHERE},
    {"surrender", HOUSEHOLD, [] { return Make("ScenarioSuicide"); }, ANYWHERE},
    {"rabies-given", HOUSEHOLD, [] { return Make("ScenarioTransmitRabiesOutbound", &MainPerson()); }, ANYWHERE},
});

}  // namespace
}  // namespace Tavrine::Sample
