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

PixelBox Transform::Rounded(const Box& box) const {
    const Vec2 upperLeft = (*this)({box.x, box.Top()}), lowerRight = (*this)({box.Right(), box.y});
    const int left = Whole(std::round(upperLeft.x)), top = Whole(std::round(upperLeft.y));
    const int right = Whole(std::round(lowerRight.x)), bottom = Whole(std::round(lowerRight.y));
    return {left, top, box.width > 0 ? std::max(right, left + 1) : right,
            box.height > 0 ? std::max(bottom, top + 1) : bottom};
}

}  // namespace Tavrine::Engine
