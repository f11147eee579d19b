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
const DataSuperPetType* GetRandomBreedForNewLifeInHabitat(HABITAT habitat, GENDER gender);

}  // namespace GameReference

}  // namespace Tavrine
