#pragma once

#include "engine/Colour.h"

namespace Tavrine {

using Engine::Colour;

// By which rule a bar takes its colour from its value.
enum class BAR_GRAPH_COLOR_SCHEME {
    LOW_IS_RED = 0,
    HIGH_IS_RED = 1,
    ALL_RED = 2,
    ALL_GREEN = 3,
    ALL_GOLD = 4,
    PINK = 5,
    PURPLE = 6,
    STATS = 100,
    GOLD = 101
};

namespace GameReference {
Colour GetUIBarGraphColorForValueAndColorScheme(float value, BAR_GRAPH_COLOR_SCHEME scheme);
}

}  // namespace Tavrine
