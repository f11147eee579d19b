#include "world/habitats/SimHabitatShelter.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

static const SavedClass<SimHabitatShelter> saved;

void SimHabitatShelter::Fields(FieldVisitor& visit) {
    SimHabitat::Fields(visit);
    visit("NearbyStreetHabitatName", NearbyStreetHabitatName);
    visit("NumRiotsStarted", NumRiotsStarted);
    visit("HeroAgeAtLastEuthanization", HeroAgeAtLastEuthanization);
}

}  // namespace Tavrine
