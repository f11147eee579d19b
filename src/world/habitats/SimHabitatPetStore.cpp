#include "world/habitats/SimHabitatPetStore.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

static const SavedClass<SimHabitatPetStore> saved;

void SimHabitatPetStore::Fields(FieldVisitor& visit) {
    SimHabitat::Fields(visit);
    visit("NearbyStreetHabitatName", NearbyStreetHabitatName);
    visit("NumDiscounts", NumDiscounts);
    visit("HeroAgeAtLastDiscount", HeroAgeAtLastDiscount);
}

}  // namespace Tavrine
