#pragma once

#include <functional>

#include "engine/Image.h"

namespace Tavrine::Engine {

struct SliderOptions {
    Rectangle Rect;
    float Minimum = 0, Maximum = 1, Value = 0;
    float LineHeight = 20;
    ImageOptions Line, Filled, Thumb;  // their rectangles are set by the slider; the thumb keeps its size
    std::function<void(float)> Changed;
};

// A thumb on a line. The part of the line to its left has a look of its own.
class Slider : public Node {
public:
    using Options = SliderOptions;
    explicit Slider(Node& parent, Options options = {});

    float Value() const { return value; }
    void SetValue(float newValue);  // held between minimum and maximum; Changed is called when it differs
    float Minimum, Maximum;
    Image& Thumb() const { return *thumb; }
    std::function<void(float)> Changed;

    void OnPointerDown(const Pointer& pointer) override;
    void OnPointerUp(const Pointer& pointer) override;
    void OnDrag(const Pointer& pointer) override;
    bool OnKey(const KeyPress& key) override;

private:
    void Follow(const Pointer& pointer);
    void Place();
    float value;
    Image *filled, *thumb;
};

}  // namespace Tavrine::Engine
