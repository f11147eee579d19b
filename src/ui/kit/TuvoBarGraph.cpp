/*
 * Draws a bar from two numbers: value is what callers asked for, shown is what the fill has
 * reached. SetValue moves both at once, while SlideTo lets shown catch up.
 */
#include "ui/kit/TuvoBarGraph.h"

#include "engine/Brush.h"
#include "engine/Transitions.h"
#include "ui/kit/Shapes.h"

namespace Tavrine {

using namespace Engine;

constexpr float EdgeWidth = 4;

TuvoBarGraph::TuvoBarGraph(Node& parent, Options options)
    : Node(parent, {.Rect = options.Rect, .Layout = options.Layout}),
      Bar(options.Bar),
      Background(options.Background),
      Edge(options.Edge),
      value(options.Value),
      shown(options.Value),
      radius(options.Radius),
      flatStart(options.FlatStart) {
    Clips = true;
    // A flat start needs square corners, as the clip is what cuts off the hidden round end.
    ClipRadius = flatStart ? 0 : radius - 1;  // cuts a short fill, not the bar's own soft corners
}

void TuvoBarGraph::SetValue(float newValue) {
    // A slide still running would overwrite shown on its next step.
    sliding.Stop();
    value = shown = newValue;
}

void TuvoBarGraph::SlideTo(float newValue) {
    sliding.Stop();
    value = newValue;
    // Starts from what is shown now, so a slide that interrupts another goes on without a jump.
    sliding = Run(Tween(
        *this, 0.35f, [this, from = shown](float t) { shown = std::lerp(from, value, t); }, CurveType::Default));
}

float TuvoBarGraph::FillWidth() const {
    // Only the drawing is clamped: a value of 120 fills the bar, but GetValue still returns 120.
    return Width() * std::clamp(shown, 0.0f, 100.0f) / 100;
}

void TuvoBarGraph::Draw(Brush& brush) {
    const float hidden = flatStart ? radius : 0;  // the round left end lies outside
    const auto draw = [&](const Shape& shape, float width, const Colour& colour) {
        if (width > 0) brush.Draw(shape.Picture, {-hidden, 0, width + hidden, Height()}, colour, shape.Border);
    };
    draw(RoundShape(radius), Width(), Background);
    draw(RoundShape(radius), FillWidth(), Bar);
    for (const float width : {FillWidth(), Width()}) draw(RoundShape(radius, EdgeWidth), width, Edge);
}

}  // namespace Tavrine
