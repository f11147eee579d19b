#pragma once

namespace Tavrine {

// What the editors of persons, dogs and cats can change. The numbers stand in saved files.
enum class GOD_MODE_ATTRIBUTE_TYPE {
    NONE = 0,
    HAPPINESS = 1,
    HEALTH = 2,
    INTELLIGENCE = 3,
    APPEARANCE = 4,
    HOMO = 5,
    FERTILITY = 6,
    WILINESS = 7,
    WILLPOWER = 8,
    KARMA = 10,
    DISCIPLINE = 11,
    CRAZINESS = 12,
    MONEY = 13,
    GENEROSITY = 15,
    KINDNESS = 16,
    RESPECT = 17,
    AGGRESSION = 18,
    STRENGTH = 19
};

}  // namespace Tavrine
