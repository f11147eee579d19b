/*
 * Holds a number within a range and shows it as a thumb on a line. The pointer and the keys only
 * work out a new value; SetValue clamps it, has Place move the images and then calls Changed.
 */
#include "engine/Slider.h"

namespace Tavrine::Engine {

Slider::Slider(Node& parent, Options options)
    : Node(parent, {.Rect = options.Rect}),
      Minimum(options.Minimum),
      Maximum(options.Maximum),
      Changed(std::move(options.Changed)),
      value(std::clamp(options.Value, Minimum, std::max(Minimum, Maximum))) {
    Solid = TakesPresses = TakesDrags = Focusable = true;
    options.Line.Rect = {.AnchorMin = {0, 0.5f}, .AnchorMax = {1, 0.5f}, .Size = {0, options.LineHeight}};
    options.Filled.Rect = {
        .AnchorMin = {0, 0.5f}, .AnchorMax = {0, 0.5f}, .Pivot = {0, 0.5f}, .Size = {0, options.LineHeight}};
    // Children are drawn in this order, so the thumb lies on top.
    Add<Image>(std::move(options.Line));
    filled = &Add<Image>(std::move(options.Filled));
    thumb = &Add<Image>(std::move(options.Thumb));
    Place();
}

void Slider::SetValue(float newValue) {
    // clamp needs bounds in order; if Maximum is below Minimum, the value becomes Minimum.
    newValue = std::clamp(newValue, Minimum, std::max(Minimum, Maximum));
    if (newValue == value) return;
    value = newValue;
    Place();
    if (Changed) Changed(value);
}

// Works with anchors, as shares of the width, so a resized slider needs no new call. A value of
// 2.5 between 0 and 10 gives 0.25; an empty range gives 0.
void Slider::Place() {
    const float part = Maximum > Minimum ? (value - Minimum) / (Maximum - Minimum) : 0;
    filled->Rect.AnchorMax.x = part;
    thumb->Rect.AnchorMin = thumb->Rect.AnchorMax = {part, 0.5f};
}

void Slider::OnPointerDown(const Pointer& pointer) {
    thumb->Brightness = PressedBrightness;
    Follow(pointer);
}
void Slider::OnPointerUp(const Pointer&) {
    thumb->Brightness = 1;
}
void Slider::OnDrag(const Pointer& pointer) {
    Follow(pointer);
}

void Slider::Follow(const Pointer& pointer) {
    // Without a width there is nothing to divide by. At 50 of 200 units, a range from 0 to 10
    // gives 2.5; beyond the ends SetValue clamps.
    if (Width() > 0) SetValue(Minimum + (Maximum - Minimum) * FromStage(pointer.Position).x / Width());
}

bool Slider::OnKey(const KeyPress& key) {
    if (key.Key == KEY::ENTER || key.Key == KEY::SPACE) return true;  // a press would move the thumb to the middle
    const float range = Maximum - Minimum;
    // Arrows move by a twentieth of the range and page keys by a tenth: 0.05 and 0.1 between 0 and
    // 1. Steps past an end are clamped by SetValue.
    const std::pair<KEY, float> values[] = {{KEY::LEFT, value - range / 20},
                                            {KEY::RIGHT, value + range / 20},
                                            {KEY::PAGE_DOWN, value - range / 10},
                                            {KEY::PAGE_UP, value + range / 10},
                                            {KEY::HOME, Minimum},
                                            {KEY::END, Maximum}};
    const auto found = std::ranges::find(values, key.Key, &std::pair<KEY, float>::first);
    if (found == std::end(values)) return false;
    SetValue(found->second);
    return true;
}

}  // namespace Tavrine::Engine
