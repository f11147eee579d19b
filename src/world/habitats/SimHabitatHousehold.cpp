#include "world/habitats/SimHabitatHousehold.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

static const SavedClass<SimHabitatHousehold> saved;

void SimHabitatHousehold::Fields(FieldVisitor& visit) {
    SimHabitat::Fields(visit);
    visit("HouseholdProfile", HouseholdProfile);
    visit("NumStartingPets", NumStartingPets);
    visit("HeroAgeAtLastEscapeAttempt", HeroAgeAtLastEscapeAttempt);
}

}  // namespace Tavrine
