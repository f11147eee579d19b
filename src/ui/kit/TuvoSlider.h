#pragma once

#include <functional>

#include "engine/Slider.h"
#include "ui/kit/TuvoText.h"

namespace Tavrine {

struct TuvoSliderOptions {
    Engine::Rectangle Rect;  // the height is the slider's own
    std::string Title;
    Engine::PicturePtr TitleEmoji;
    float Minimum = 0, Maximum = 100, Value = 0;
    bool HideValue = false;
    std::function<std::string(float)> StringFromValue;  // the text at the right; else the plain number
    std::function<void(float)> OnSlide;
    Engine::LayoutElement Layout;
};

// Lies on a slider's thumb, and is seen while the slider has the keyboard.
class ThumbRing : public Engine::Node {
public:
    using Options = const Engine::Slider*;
    ThumbRing(Node& thumb, Options slider) : Node(thumb, {.Rect = Engine::Fill()}), slider(slider) {}

    void Draw(Engine::Brush& brush) override;

private:
    const Engine::Slider* slider;
};

// A value between two ends, with its title and what it stands for.
class TuvoSlider : public Engine::Node {
public:
    using Options = TuvoSliderOptions;
    explicit TuvoSlider(Node& parent, Options options = {});

    std::function<void(float)> OnSlide;

    float GetValue() const { return slider->Value(); }
    void SetSliderValue(float value) { slider->SetValue(value); }  // held between the ends
    TuvoText& Title() const { return *title; }

    // Keeps the thumb at a size for fingers when the card around it has been scaled.
    void SetThumbHandleScale();

protected:
    float ContentHeight() const override;

private:
    void WriteValue();

    std::function<std::string(float)> stringFromValue;
    TuvoText* title;
    Engine::Label* valueText;
    Engine::Slider* slider;
};

}  // namespace Tavrine
