/*
 * Picks the colour of a bar, either fixed by the scheme or by comparing the value with two
 * thresholds.
 */
#include "core/Colour.h"

namespace Tavrine::GameReference {

namespace {
constexpr Colour Rgb(int r, int g, int b) {
    return {r / 255.0f, g / 255.0f, b / 255.0f, 1};
}

constexpr Colour PINK = Rgb(154, 71, 133);
constexpr Colour PURPLE = Rgb(147, 71, 154);
constexpr Colour GREEN = Rgb(39, 155, 57);
constexpr Colour YELLOW = Rgb(251, 112, 0);
constexpr Colour RED = Rgb(170, 35, 24);
constexpr Colour GOLD = Rgb(245, 191, 65);
}  // namespace

Colour GetUIBarGraphColorForValueAndColorScheme(float value, BAR_GRAPH_COLOR_SCHEME scheme) {
    switch (scheme) {
        case BAR_GRAPH_COLOR_SCHEME::LOW_IS_RED:
            // The thresholds belong to the lower band: 12 is still red, 30 still yellow.
            return value <= 12 ? RED : value <= 30 ? YELLOW : GREEN;
        case BAR_GRAPH_COLOR_SCHEME::HIGH_IS_RED:
            // Mirrors the scheme above for whole numbers up to 100: 88 is red as 12 is there.
            return value <= 69 ? GREEN : value <= 87 ? YELLOW : RED;
        case BAR_GRAPH_COLOR_SCHEME::ALL_RED:
            return RED;
        case BAR_GRAPH_COLOR_SCHEME::ALL_GOLD:
            return GOLD;
        case BAR_GRAPH_COLOR_SCHEME::PINK:
            return PINK;
        case BAR_GRAPH_COLOR_SCHEME::PURPLE:
            return PURPLE;
        // ALL_GREEN has no case of its own and ends here.
        default:
            return GREEN;
    }
}

}  // namespace Tavrine::GameReference
