#pragma once

// The few enumerations that every corner of the game shares. Their numbers stand in saved files.
namespace Tavrine {

// The two editions of the game: the dog's and the cat's.
enum class GAME { RUVALEN = 0, MIVESSA = 1 };

enum class SUPER_PET_TYPE { CAT = 0, DOG = 1, BOTH = 2 };

enum class GENDER { MALE = 0, FEMALE = 1, BOTH = 2 };

// Where a dog or cat can live. A table row with UNKNOWN fits everywhere.
enum class HABITAT { UNKNOWN = 0, HOUSEHOLD = 1, STREET = 2, SHELTER = 3, PET_STORE = 4 };

// ---- What persons, dogs and cats have in common

constexpr int GROWN_UP_AGE = 4;  // in age-ups: a puppy or kitten until then
constexpr int ADULT_AGE = 18;    // of a person, in years

enum class SEXUALITY { UNDECIDED = 0, HETERO = 1, HOMO = 2, BI = 3 };

enum class LGBTQ_GENDER_IDENTITY { CISGENDER = 0, TRANSGENDER = 1, GENDERQUEER = 2, NONBINARY = 3 };

enum class PRONOUN_TYPE {
    HE_SHE = 0,
    HIS_HER = 1,
    HIM_HER = 2,
    HIS_HERS = 3,
    HIMSELF_HERSELF = 4,
    HE_SHE_CAPITALIZED = 5,
    HIS_HER_CAPITALIZED = 6,
    HED_SHED = 7,
    HES_SHES = 8,
    HES_SHES_CAPITALIZED = 9,
    HED_SHED_CAPITALIZED = 10
};

// An animal's rank against the hero: OVER_HERO stands above it.
enum class DOMINANCE_STATUS { EQUAL = 0, OVER_HERO = 1, UNDER_HERO = 2 };

// The sign behind an animal's name.
enum class GENDER_TAG { NONE = 0, MALE = 1, FEMALE = 2, FIXED_FEMALE = 3, FIXED_MALE = 4 };

enum class AFFECTION_TYPE { LICK = 0, NUZZLE = 1, CUDDLE = 2 };

enum class BOOST_ATTRIBUTE {
    NONE = 0,
    HAPPINESS = 1,
    HEALTH = 2,
    LOVE = 3,
    APPEARANCE = 4,
    CUTENESS = 5,
    ATTENTION = 6,
    RESPECT = 7
};

}  // namespace Tavrine
