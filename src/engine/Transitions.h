#pragma once

#include <functional>

#include "engine/Colour.h"
#include "engine/Node.h"

// Movements that every screen shares, as steps to run on a component:
//
//     Run(Slide(panel, {0, -1900}, {0, 0}, 0.3f));
//     co_await Fade(card, 0.2f, 0, 1);
//
// A slow frame slows a slide or a morph down in place of making it jump. A node that goes away ends its transition.
namespace Tavrine::Engine {

class Image;
class Label;

enum class CurveType { Default = 0, Linear = 1, Sin = 2, Bezier = 3, Parametric = 4 };

// How far a movement has come, from 0 to 1. Only Sin holds its result between the two.
float GetT(float elapsedTime, float duration, CurveType type = CurveType::Default);

// While one of these exists, buttons refuse presses. It lets go early when its node is switched off.
class TransitMark {
public:
    explicit TransitMark(Node& moving);
    ~TransitMark() { Release(); }
    TransitMark(const TransitMark&) = delete;
    TransitMark& operator=(const TransitMark&) = delete;
    void Release();

private:
    class OnDisableDispatcher;
    bool held = true;
    Ref<Component> watcher;
};

// Whether any marked slide is on its way.
bool IsInTransit();

enum class PRESSES { REFUSED, TAKEN };

// Moves the node's anchored position. The node is at `from` at once, starts to move in the next frame and ends exactly
// at `to`.
Step Slide(Node& node, Vec2 from, Vec2 to, float duration, CurveType curve = CurveType::Default,
           PRESSES presses = PRESSES::REFUSED);

// The same, and calls back once: in the frame that passes this height, or at the end at the latest.
Step Slide(Node& node, Vec2 from, Vec2 to, float duration, float triggerHeight, std::function<void()> passed);

// Scales the node evenly.
Step Morph(Node& node, float from, float to, float duration, CurveType curve = CurveType::Parametric);

// Any other change of a node, by full frame times: `show` is called in every frame with how far it has come, at once
// with 0 and last with 1, and never after the node has gone.
Step Tween(Node& node, float duration, std::function<void(float)> show, CurveType curve = CurveType::Linear);

// Changes the opacity of the node with all below it.
Step Fade(Node& node, float duration, float from, float to, bool turnOffWhenDone = false);

Step FadeColour(Image& image, float duration, const Colour& from, const Colour& to);
Step FadeColour(Label& label, float duration, const Colour& from, const Colour& to);

}  // namespace Tavrine::Engine
