/*
 * Lets bodies fall in OnFrame and compares colliders in OnLateFrame. Touching is judged on the
 * stage, so the two nodes may have different parents and scales.
 */
#include "engine/Physics.h"

#include <cmath>

#include "engine/Stage.h"

namespace Tavrine::Engine {

bool Body::IsResting() const {
    // The test of the velocity lets a jump begin: a body on its ground with upward speed is not
    // resting.
    return Ground && Owner().Rect.Position.y <= *Ground && Velocity.y <= 0;
}

void Body::OnFrame() {
    const float seconds = GetStage().FrameSeconds();
    const Vec2 gained = {0, -Gravity * seconds};
    Vec2& place = Owner().Rect.Position;
    // Half of the gain makes the path independent of the frame rate. From rest with gravity 100,
    // one step of a second falls 50, and two half steps fall 12.5 + 37.5.
    place += (Velocity + gained * 0.5f) * seconds;
    Velocity += gained;
    if (!IsResting()) return;
    place.y = *Ground;
    Velocity.y = 0;
}

namespace {

// All that lies within a radius of a box, on the stage. A plain box has no radius, and a capsule's box is a line.
struct Outline {
    Vec2 Middle, Reach;
    float Radius;
};

Outline OutlineOf(const Collider& collider) {
    const Node& node = collider.Owner();
    const Box box = collider.Rect.In(node.ActualSize());
    const Vec2 middle = node.ToStage(box.Middle()), way = node.ToStage({box.x, box.y}) - middle;
    const Vec2 reach = {std::abs(way.x), std::abs(way.y)};
    const float radius = collider.IsCapsule ? std::min(reach.x, reach.y) : 0;
    // A capsule of 40 by 100 has a reach of 20 and 50; less its radius of 20, a line of 60
    // remains.
    return {middle, reach - Vec2{radius, radius}, radius};
}

}  // namespace

Collider::Collider(Node& node, ColliderOptions options) : Component(node), ColliderOptions(std::move(options)) {
    FollowFrames();
}

bool Collider::Touches(const Collider& other) const {
    if (!Enabled || !IsOn() || !other.Enabled || !other.IsOn()) return false;
    const Outline a = OutlineOf(*this), b = OutlineOf(other);
    const Vec2 apart = a.Middle - b.Middle, reach = a.Reach + b.Reach;
    // An axis on which the boxes overlap adds no distance.
    const Vec2 gap = {std::max(0.0f, std::abs(apart.x) - reach.x), std::max(0.0f, std::abs(apart.y) - reach.y)};
    return std::hypot(gap.x, gap.y) <= a.Radius + b.Radius;
}

void Collider::OnLateFrame() {
    const bool before = std::exchange(touching, Watches && Touches(*Watches));
    if (!touching && !before) return;
    const std::function<void()> report = !touching ? Left : before ? Stayed : Entered;  // a copy: it may be replaced
    if (report) report();
}

}  // namespace Tavrine::Engine
