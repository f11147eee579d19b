#pragma once

#include <cstdint>

namespace Tavrine::Engine {

// Red, green, blue and opacity, each from 0 to 1.
struct Colour {
    float r = 0, g = 0, b = 0, a = 1;

    bool operator==(const Colour&) const = default;
    constexpr Colour WithAlpha(float alpha) const { return {r, g, b, alpha}; }
};

constexpr Colour White = {1, 1, 1, 1};
constexpr Colour Black = {0, 0, 0, 1};
constexpr Colour Clear = {0, 0, 0, 0};

// The colour that painters write as six hexadecimal digits: Rgb(0xF8FAF5).
constexpr Colour Rgb(uint32_t digits, float alpha = 1) {
    return {(digits >> 16 & 255) / 255.0f, (digits >> 8 & 255) / 255.0f, (digits & 255) / 255.0f, alpha};
}

// From one colour to another, component by component; t is held between 0 and 1.
constexpr Colour Blend(const Colour& from, const Colour& to, float t) {
    if (t <= 0 || t >= 1) return t <= 0 ? from : to;
    return {from.r + (to.r - from.r) * t, from.g + (to.g - from.g) * t, from.b + (to.b - from.b) * t,
            from.a + (to.a - from.a) * t};
}

}  // namespace Tavrine::Engine
