#pragma once

#include "core/Types.h"

namespace Tavrine {

class Pool;
class SimPlace;
struct DataSuperPetType;

// Where and as what the next hero is born. The editor of custom lives rolls the same dice.
namespace GameReference {

SimPlace* GetRandomPlaceForNewLife(Pool& pool);
HABITAT GetRandomHabitatForNewLife();
// Of the species that the next life has, or the one so many lives later.
const DataSuperPetType* GetRandomBreedForNewLifeInHabitat(HABITAT habitat, GENDER gender, int livesLater = 0);

}  // namespace GameReference

}  // namespace Tavrine
