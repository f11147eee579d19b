#include "ui/kit/Shapes.h"

#include <map>

namespace Tavrine {

using namespace Engine;

static PicturePtr DrawRound(float radius, float thickness) {
    constexpr int Flat = 16;  // in the middle: something of it must be left in the smallest window
    const int size = 2 * static_cast<int>(std::ceil(radius)) + Flat;
    std::vector<uint8_t> rgba;
    rgba.reserve(static_cast<size_t>(size) * size * 4);
    const float middle = size / 2.0f, flat = middle - radius;
    for (int y = 0; y < size; y++) {
        for (int x = 0; x < size; x++) {
            const float dx = std::max(std::abs(x + 0.5f - middle) - flat, 0.0f);
            const float dy = std::max(std::abs(y + 0.5f - middle) - flat, 0.0f);
            const float distance = std::sqrt(dx * dx + dy * dy);
            float inside = std::clamp(radius - distance + 0.5f, 0.0f, 1.0f);
            if (thickness > 0) inside -= std::clamp(radius - thickness - distance + 0.5f, 0.0f, 1.0f);
            rgba.insert(rgba.end(), {255, 255, 255, static_cast<uint8_t>(std::lround(inside * 255))});
        }
    }
    return std::make_shared<Picture>(size, size, rgba.data());
}

const Shape& RoundShape(float radius, float thickness) {
    static std::map<std::pair<float, float>, Shape> drawn;
    Shape& shape = drawn[{radius, thickness}];
    if (!shape.Picture) {
        const float border = std::ceil(radius);
        shape = {DrawRound(radius, thickness), {border, border, border, border}};
    }
    return shape;
}

ImageOptions RoundBox(const Rectangle& rect, const Tavrine::Colour& colour, float radius) {
    return RoundFrame(rect, colour, radius, 0);
}

ImageOptions RoundFrame(const Rectangle& rect, const Tavrine::Colour& colour, float radius, float thickness) {
    const Shape& shape = RoundShape(radius, thickness);
    return {.Rect = rect, .Picture = shape.Picture, .Colour = colour, .Border = shape.Border};
}

}  // namespace Tavrine
