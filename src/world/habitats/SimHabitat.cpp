#include "world/habitats/SimHabitat.h"

#include "core/saving/FieldVisitor.h"
#include "world/habitats/SimHabitatTransition.h"
#include "world/habitats/SimPet.h"

namespace Tavrine {

void SimHabitat::Fields(FieldVisitor& visit) {
    visit("HabitatType", HabitatType);
    visit("Name", Name);
    visit("_PetArray", PetArray);
    visit("HabitatSetUp", HabitatSetUp);
    visit("HabitatRetired", HabitatRetired);
    visit("CachedHeroRespectAttribute", CachedHeroRespectAttribute);
    visit("HeroLocatedLostAnimalHere", HeroLocatedLostAnimalHere);
    visit("HeroKnowsWayHere", HeroKnowsWayHere);
    visit("HeroAgeAtLastForgotWayHere", HeroAgeAtLastForgotWayHere);
    visit("HeroAgeAtLastMisbehave", HeroAgeAtLastMisbehave);
    visit("NumTimesMisbehavedAtLastMisbehaveAge", NumTimesMisbehavedAtLastMisbehaveAge);
    visit("HeroAgeAtLastDisciplineTripToVetForFixing", HeroAgeAtLastDisciplineTripToVetForFixing);
    visit("HeroAgeAtLastKilledAnimal", HeroAgeAtLastKilledAnimal);
    visit("HeroAgeAtLastKilledPerson", HeroAgeAtLastKilledPerson);
    visit("HeroAgeAtLastAttackedPerson", HeroAgeAtLastAttackedPerson);
}

void SimHabitatTransition::Fields(FieldVisitor& visit) {
    visit("FromHabitat", FromHabitat);
    visit("ToHabitat", ToHabitat);
    visit("HeroAgeAtTransition", HeroAgeAtTransition);
}

}  // namespace Tavrine
