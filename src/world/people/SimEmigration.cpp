#include "world/people/SimEmigration.h"

#include "core/saving/FieldVisitor.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

static const SavedClass<SimEmigration> saved;

void SimEmigration::Fields(FieldVisitor& visit) {
    visit("Type", Type);
    visit("FromPlace", FromPlace);
    visit("ToPlace", ToPlace);
    visit("HeroAgeAtEmigration", HeroAgeAtEmigration);
}

}  // namespace Tavrine
