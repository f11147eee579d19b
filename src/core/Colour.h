#pragma once

namespace Tavrine {

// Red, green, blue and opacity, each from 0 to 1.
struct Colour {
    float r = 0, g = 0, b = 0, a = 1;
    bool operator==(const Colour&) const = default;
};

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
