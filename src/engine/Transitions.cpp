#include "engine/Transitions.h"

#include <cmath>
#include <numbers>

#include "engine/Image.h"
#include "engine/Label.h"
#include "engine/Log.h"
#include "engine/Stage.h"

namespace Tavrine::Engine {

namespace {

constexpr float LongestFrame = 0.03f;  // what a slow frame counts as at most

int marks = 0;

float FrameTime(const Node& node) {
    return std::clamp(node.GetStage().FrameSeconds(), 0.0f, LongestFrame);
}

Vec2 Between(Vec2 from, Vec2 to, float t) {
    return from + (to - from) * std::clamp(t, 0.0f, 1.0f);
}

}  // namespace

float GetT(float elapsedTime, float duration, CurveType type) {
    if (type == CurveType::Sin) {
        const float t = std::clamp(elapsedTime, 0.0f, duration) / duration;
        return (1 - std::cos(std::numbers::pi_v<float> * t)) / 2;
    }
    const float t = elapsedTime / duration;
    if (type == CurveType::Linear) return t;
    if (type == CurveType::Bezier) return t * t * (3 - 2 * t);
    return t * t / (2 * (t * t - t) + 1);
}

// Sits on a moving node and reports, once, that it was switched off.
class TransitMark::OnDisableDispatcher : public Component {
public:
    OnDisableDispatcher(Node& node, TransitMark& mark) : Component(node), mark(&mark) {}

protected:
    void OnDisable() override { mark->Release(); }

private:
    TransitMark* mark;
};

TransitMark::TransitMark(Node& moving) : watcher(moving.Attach<OnDisableDispatcher>(*this)) {
    marks++;
}

void TransitMark::Release() {
    if (!held) return;
    held = false;
    marks--;
    if (watcher) watcher->Destroy();
}

bool IsInTransit() {
    return marks > 0;
}

namespace {

// A marked slide ends where it is when its node is switched off; others go on.
Step MoveNode(Ref<Node> node, Vec2 from, Vec2 to, float duration, CurveType curve, bool marked) {
    if (node) node->Rect.Position = from;
    co_await NextFrame();
    for (float elapsed = 0; elapsed < duration;) {
        if (!node || (marked && !node->IsOn())) co_return;
        elapsed += FrameTime(*node);
        node->Rect.Position = Between(from, to, GetT(elapsed, duration, curve));
        co_await NextFrame();
    }
    if (node) node->Rect.Position = to;
}

Step MoveNodeMarked(Ref<Node> node, Vec2 from, Vec2 to, float duration, CurveType curve) {
    if (!node) co_return;
    const TransitMark mark(*node);
    co_await MoveNode(node, from, to, duration, curve, true);
}

Step MoveNodePast(Ref<Node> node, Vec2 from, Vec2 to, float duration, float height, std::function<void()> passed) {
    if (!node) co_return;
    const TransitMark mark(*node);
    const bool upward = from.y < to.y;
    node->Rect.Position = from;
    co_await NextFrame();
    for (float elapsed = 0; elapsed < duration && node && node->IsOn();) {
        elapsed += FrameTime(*node);
        const Vec2 now = Between(from, to, GetT(elapsed, duration));
        if (passed && (upward ? now.y > height : now.y < height)) Guarded(std::exchange(passed, nullptr));
        if (node) node->Rect.Position = now;
        co_await NextFrame();
    }
    if (passed) Guarded(passed);
    if (node && node->IsOn()) node->Rect.Position = to;
}

Step MorphNode(Ref<Node> node, float from, float to, float duration, CurveType curve) {
    for (float elapsed = 0; node && elapsed < duration;) {
        elapsed += FrameTime(*node);
        const float scale = from + (to - from) * std::clamp(GetT(elapsed, duration, curve), 0.0f, 1.0f);
        node->Scale = {scale, scale};
        co_await NextFrame();
    }
    if (node) node->Scale = {to, to};
}

Step TweenNode(Ref<Node> node, float duration, std::function<void(float)> show, CurveType curve) {
    for (float elapsed = 0; node && elapsed < duration;) {
        show(GetT(elapsed, duration, curve));
        co_await NextFrame();
        if (node) elapsed += node->GetStage().FrameSeconds();
    }
    if (node) show(1);
}

Step ThenTurnOff(Step step, Ref<Node> node) {
    co_await step;
    if (node) node->SetActive(false);
}

}  // namespace

Step Slide(Node& node, Vec2 from, Vec2 to, float duration, CurveType curve, PRESSES presses) {
    if (presses == PRESSES::REFUSED) return MoveNodeMarked(node, from, to, duration, curve);
    return MoveNode(node, from, to, duration, curve, false);
}

Step Slide(Node& node, Vec2 from, Vec2 to, float duration, float triggerHeight, std::function<void()> passed) {
    return MoveNodePast(node, from, to, duration, triggerHeight, std::move(passed));
}

Step Morph(Node& node, float from, float to, float duration, CurveType curve) {
    return MorphNode(node, from, to, duration, curve);
}

Step Tween(Node& node, float duration, std::function<void(float)> show, CurveType curve) {
    return TweenNode(node, duration, std::move(show), curve);
}

Step Fade(Node& node, float duration, float from, float to, bool turnOffWhenDone) {
    Step fade = Tween(node, duration, [&node, from, to](float t) { node.Opacity = std::lerp(from, to, t); });
    return turnOffWhenDone ? ThenTurnOff(std::move(fade), node) : std::move(fade);
}

Step FadeColour(Image& image, float duration, const Colour& from, const Colour& to) {
    return Tween(image, duration, [&image, from, to](float t) { image.Colour = Blend(from, to, t); });
}

Step FadeColour(Label& label, float duration, const Colour& from, const Colour& to) {
    return Tween(label, duration, [&label, from, to](float t) { label.Style.Colour = Blend(from, to, t); });
}

}  // namespace Tavrine::Engine
