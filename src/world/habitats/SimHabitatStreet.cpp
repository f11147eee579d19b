#include "world/habitats/SimHabitatStreet.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

static const SavedClass<SimHabitatStreet> saved;

void SimHabitatStreet::Fields(FieldVisitor& visit) {
    SimHabitat::Fields(visit);
    visit("HeroAgeAtLastScavengeOnStreet", HeroAgeAtLastScavengeOnStreet);
}

}  // namespace Tavrine
