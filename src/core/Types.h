#pragma once

// The few enumerations that every corner of the game shares. Their numbers stand in saved files.
namespace Tavrine {

// The two editions of the game: the dog's and the cat's.
enum class GAME { RUVALEN = 0, MIVESSA = 1 };

enum class SUPER_PET_TYPE { CAT = 0, DOG = 1, BOTH = 2 };

enum class GENDER { MALE = 0, FEMALE = 1, BOTH = 2 };

// Where a dog or cat can live. A table row with UNKNOWN fits everywhere.
enum class HABITAT { UNKNOWN = 0, HOUSEHOLD = 1, STREET = 2, SHELTER = 3, PET_STORE = 4 };

}  // namespace Tavrine
