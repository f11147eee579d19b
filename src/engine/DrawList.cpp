#include "engine/DrawList.h"

namespace Tavrine::Engine {

static int Whole(float place) {
    return static_cast<int>(std::clamp(place, -1e6f, 1e6f));
}

PixelBox Transform::Around(const Box& box, float margin) const {
    const Transform& t = *this;
    const Vec2 corners[] = {t({box.x, box.y}), t({box.Right(), box.y}), t({box.x, box.Top()}),
                            t({box.Right(), box.Top()})};
    Vec2 low = corners[0], high = corners[0];
    for (const Vec2 corner : corners) {
        low = {std::min(low.x, corner.x), std::min(low.y, corner.y)};
        high = {std::max(high.x, corner.x), std::max(high.y, corner.y)};
    }
    return {Whole(std::floor(low.x - margin)), Whole(std::floor(low.y - margin)), Whole(std::ceil(high.x + margin)),
            Whole(std::ceil(high.y + margin))};
}

// Many edges lie halfway between two pixels, give or take what floats lose: those of neighbours go the same way.
static int Nearest(float place) {
    return Whole(std::floor(place + 0.501f));
}

// The whole pixels from one edge to the other. A hairline is equally thick wherever it lies; what is thicker ends
// exactly where its neighbour begins.
static std::pair<int, int> Span(float from, float to) {
    constexpr float THICKEST_HAIRLINE = 2.5f;
    const int start = Nearest(from);
    if (to <= from || to - from > THICKEST_HAIRLINE) return {start, Nearest(to)};
    return {start, start + std::max(1, Whole(std::round(to - from)))};
}

PixelBox Transform::Rounded(const Box& box) const {
    const Vec2 upperLeft = (*this)({box.x, box.Top()}), lowerRight = (*this)({box.Right(), box.y});
    const auto [left, right] = Span(upperLeft.x, lowerRight.x);
    const auto [top, bottom] = Span(upperLeft.y, lowerRight.y);
    return {left, top, right, bottom};
}

}  // namespace Tavrine::Engine
