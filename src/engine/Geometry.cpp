/*
 * Builds the common rectangles and works out where a rectangle lies in its parent. The builders
 * take distances to the right and downward and turn them into anchors, pivot, position and size
 * with y upward. Only In needs the parent's size, so one rectangle fits parents of different
 * sizes.
 */
#include "engine/Geometry.h"

namespace Tavrine::Engine {

// AcrossTop(66, 80, 10, 10) in a parent of 1000 x 500 has a frame of 1000 x 0 at the upper edge.
// The size becomes 980 x 80 and the corner (10, 354), so the top is at 434, 66 below the parent's.
Box Rectangle::In(Vec2 parentSize) const {
    const Vec2 frameFrom = AnchorMin * parentSize;
    const Vec2 frameSize = (AnchorMax - AnchorMin) * parentSize;
    const Vec2 size = frameSize + Size;
    const Vec2 corner = frameFrom + frameSize * Pivot + Position - size * Pivot;
    return {corner.x, corner.y, size.x, size.y};
}

Rectangle Fill(float left, float top, float right, float bottom) {
    // Unequal margins move the middle: 10 on the left and 30 on the right shift it by -10 and take
    // 40 off the width.
    return {.AnchorMin = {0, 0},
            .AnchorMax = {1, 1},
            .Position = {(left - right) / 2, (bottom - top) / 2},
            .Size = {-left - right, -top - bottom}};
}

Rectangle Centred(float width, float height, float right, float down) {
    return {.Position = {right, -down}, .Size = {width, height}};
}

// With the pivot in the same corner as the anchors, the size grows inward from there.
static Rectangle AtCorner(Vec2 corner, Vec2 position, Vec2 size) {
    return {.AnchorMin = corner, .AnchorMax = corner, .Pivot = corner, .Position = position, .Size = size};
}

Rectangle TopLeft(float left, float top, float width, float height) {
    return AtCorner({0, 1}, {left, -top}, {width, height});
}

Rectangle TopRight(float right, float top, float width, float height) {
    return AtCorner({1, 1}, {-right, -top}, {width, height});
}

Rectangle BottomLeft(float left, float bottom, float width, float height) {
    return AtCorner({0, 0}, {left, bottom}, {width, height});
}

Rectangle BottomRight(float right, float bottom, float width, float height) {
    return AtCorner({1, 0}, {-right, bottom}, {width, height});
}

static Rectangle Strip(float edge, float y, float height, float left, float right) {
    return {.AnchorMin = {0, edge},
            .AnchorMax = {1, edge},
            .Pivot = {0.5f, edge},
            .Position = {(left - right) / 2, y},
            .Size = {-left - right, height}};
}

Rectangle AcrossTop(float top, float height, float left, float right) {
    return Strip(1, -top, height, left, right);
}

Rectangle AcrossBottom(float bottom, float height, float left, float right) {
    return Strip(0, bottom, height, left, right);
}

// ---- Nothing in the game asks for this today

// The distance of the lower left corner from its anchor is Position - Size * Pivot, that of the upper right one
// Position + Size * (1 - Pivot). Each setter moves one edge and leaves the opposite one.

void Rectangle::SetLeft(float left) {
    // The opposite edge is taken before Size changes, since it depends on Size. With Size 100,
    // Position 0 and Pivot 0.5, SetLeft(10) finds the right edge at 50, then sets Size 40 and
    // Position 30.
    const float right = Position.x + Size.x * (1 - Pivot.x);
    Size.x = right - left;
    Position.x = left + Size.x * Pivot.x;
}

void Rectangle::SetRight(float right) {
    const float left = Position.x - Size.x * Pivot.x;
    Size.x = -right - left;
    Position.x = left + Size.x * Pivot.x;
}

void Rectangle::SetTop(float top) {
    const float bottom = Position.y - Size.y * Pivot.y;
    Size.y = -top - bottom;
    Position.y = bottom + Size.y * Pivot.y;
}

void Rectangle::SetBottom(float bottom) {
    const float top = Position.y + Size.y * (1 - Pivot.y);
    Size.y = top - bottom;
    Position.y = bottom + Size.y * Pivot.y;
}

void Rectangle::SetHorizontalStretch() {
    AnchorMin = {0, 0.5f};
    AnchorMax = {1, 0.5f};
    // The two calls together leave Size.x and Position.x at 0, whatever they were before.
    SetLeft(0);
    SetRight(0);
}

}  // namespace Tavrine::Engine
