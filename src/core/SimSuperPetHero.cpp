/*
 * Registers the hero's class with saving through one static object.
 */
#include "core/SimSuperPetHero.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

static const SavedClass<SimSuperPetHero> saved;

}  // namespace Tavrine
