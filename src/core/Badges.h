#pragma once

namespace Tavrine {

// The ribbon that a finished life earns.
enum class BADGE_TYPE {
    ORDINARY = 0,
    FERTILE = 1,
    LAZY = 2,
    HERO = 3,
    SNEAKY = 4,
    COUNTRIES = 5,
    KILLER = 6,
    OLD = 7,
    UNLUCKY = 8,
    SHELTER = 9,
    RICH = 10,
    MATES = 11,
    REJECT = 12,
    SEWER = 13,
    FAMILIES = 14,
    STREET = 15,
    BAD = 16,
    ALPHA = 17,
    OMEGA = 18,
    TRICKS = 19,
    WANDER = 20,
    HAPPY = 21,
    WASTEFUL = 22
};

}  // namespace Tavrine
