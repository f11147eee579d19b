#pragma once

#include <string>

#include "core/Types.h"

// What differs between the two editions of the game, and what a first life is spared.
namespace Tavrine {

namespace GameReference {

std::string AppName();  // "Ruvalen" or "Mivessa"

SUPER_PET_TYPE EditionSpecies();  // dogs or cats

// The player's first life goes without the crudest words.
bool KeepItClean();

}  // namespace GameReference
}  // namespace Tavrine
