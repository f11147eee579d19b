#pragma once

#include <algorithm>

// Places on the stage. It is always 1242 x 2208 units, whatever the window's size; (0, 0) is its lower left corner and
// y grows upward, so a rectangle below another one has the smaller y.
namespace Tavrine::Engine {

struct Vec2 {
    float x = 0, y = 0;

    bool operator==(const Vec2&) const = default;
    constexpr Vec2 operator+(Vec2 o) const { return {x + o.x, y + o.y}; }
    constexpr Vec2 operator-(Vec2 o) const { return {x - o.x, y - o.y}; }
    constexpr Vec2 operator*(Vec2 o) const { return {x * o.x, y * o.y}; }
    constexpr Vec2 operator*(float factor) const { return {x * factor, y * factor}; }
    constexpr Vec2& operator+=(Vec2 o) { return *this = *this + o; }
};

// An upright box by its lower left corner.
struct Box {
    float x = 0, y = 0, width = 0, height = 0;

    bool operator==(const Box&) const = default;
    constexpr float Right() const { return x + width; }
    constexpr float Top() const { return y + height; }
    constexpr bool Contains(Vec2 p) const { return p.x >= x && p.x < Right() && p.y >= y && p.y < Top(); }
    constexpr bool Overlaps(const Box& o) const { return x < o.Right() && o.x < Right() && y < o.Top() && o.y < Top(); }
};

// Where a node lies in its parent. The two anchors span a frame, as fractions of the parent: (0, 0) is its lower left
// corner, (1, 1) the upper right. While both anchors are the same point, Size is the node's size. Between spread
// anchors Size is what is added to the frame, so it is negative for a margin. Position is the way from the frame's
// pivot point to the node's own.
//
// Written by hand only where the functions below don't say it more plainly.
struct Rectangle {
    Vec2 AnchorMin = {0.5f, 0.5f};
    Vec2 AnchorMax = {0.5f, 0.5f};
    Vec2 Pivot = {0.5f, 0.5f};  // also the point that scaling and turning leave in place
    Vec2 Position;
    Vec2 Size;

    bool operator==(const Rectangle&) const = default;

    // The box it makes in a parent of this size, measured from the parent's lower left corner.
    Box In(Vec2 parentSize) const;

    // ---- Nothing in the game asks for this today

    // The distances of the edges from the frame's; towards the inside is positive.
    void SetLeft(float left);
    void SetRight(float right);
    void SetTop(float top);
    void SetBottom(float bottom);

    // As wide as the parent, halfway up; the height stays.
    void SetHorizontalStretch();
    bool IsStretchingHorizontally() const { return AnchorMin.x == 0 && AnchorMax.x == 1; }
};

// The common places, read like a drawing: distances from the parent's edges, to the right and downward.
Rectangle Fill(float left = 0, float top = 0, float right = 0, float bottom = 0);  // the parent less margins
Rectangle Centred(float width, float height, float right = 0, float down = 0);     // round the parent's middle
Rectangle TopLeft(float left, float top, float width, float height);
Rectangle TopRight(float right, float top, float width, float height);
Rectangle BottomLeft(float left, float bottom, float width, float height);
Rectangle BottomRight(float right, float bottom, float width, float height);
Rectangle AcrossTop(float top, float height, float left = 0, float right = 0);  // a strip as wide as the parent
Rectangle AcrossBottom(float bottom, float height, float left = 0, float right = 0);

}  // namespace Tavrine::Engine
