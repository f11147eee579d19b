#pragma once

#include <functional>
#include <optional>

#include "engine/Node.h"

// As much physics as a game of jumping and dodging needs: things fall, and notice that they touch. Nothing bounces or
// pushes anything away.
//
//     auto& body = dog.Attach<Body>(BodyOptions{.Gravity = 8340, .Ground = 0});
//     auto& fur = dog.Attach<Collider>();
//     hydrant.Attach<Collider>(ColliderOptions{.Watches = fur, .Entered = [this] { Stumble(); }});
//     ...
//     if (body.IsResting()) body.Velocity.y = 2100;
namespace Tavrine::Engine {

struct BodyOptions {
    float Gravity = 0;            // units a second, each second, downward
    std::optional<float> Ground;  // the anchored position below which it doesn't fall
};

// Moves its node, the same way at any number of frames a second. Destroy() leaves the node where it is.
class Body : public Component, public BodyOptions {
public:
    explicit Body(Node& node, BodyOptions options = {}) : Component(node), BodyOptions(options) { CallEachFrame(); }

    Vec2 Velocity;           // units a second
    bool IsResting() const;  // it stands on its ground

protected:
    void OnFrame() override;
};

class Collider;

struct ColliderOptions {
    Rectangle Rect = Fill();  // within its node, which may be scaled and mirrored but not turned
    bool IsCapsule = false;   // its shorter sides are round
    bool Enabled = true;

    // The one whose touch it reports, after everything has moved: when it begins, in each further frame, and when it
    // ends, be it that the other one is switched off or gone.
    Ref<Collider> Watches;
    std::function<void()> Entered, Stayed, Left;
};

// The part of a node that counts when things touch.
class Collider : public Component, public ColliderOptions {
public:
    explicit Collider(Node& node, ColliderOptions options = {});

    bool Touches(const Collider& other) const;  // never while one of them is disabled or switched off

protected:
    void OnLateFrame() override;
    void OnDisable() override { touching = false; }

private:
    bool touching = false;
};

}  // namespace Tavrine::Engine
