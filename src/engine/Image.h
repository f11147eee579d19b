#pragma once

#include <functional>

#include "engine/Brush.h"
#include "engine/Node.h"

namespace Tavrine::Engine {

struct ImageOptions {
    Rectangle Rect;
    PicturePtr Picture;
    Engine::Colour Colour = White;
    Engine::Border Border;
    bool Solid = true;
    LayoutElement Layout;
    LayoutGroup Group;
};

// A picture in a rectangle, tinted by its colour. Without a picture it is a plain box in that colour; with an opacity
// of 0 it is not seen but still stops presses, which is how screens block what lies below.
class Image : public Node {
public:
    using Options = ImageOptions;
    explicit Image(Node& parent, Options options = {});

    PicturePtr Picture;
    Engine::Colour Colour;
    Engine::Border Border;
    bool Shown = true;         // the picture alone: children stay
    float AlphaThreshold = 0;  // a press passes through where the picture is less opaque than this

    void Draw(Brush& brush) override;

protected:
    bool IsHit(Vec2 local) const override;
};

constexpr float PressedBrightness = 0.78f;  // of whatever is held down

struct ButtonOptions {
    ImageOptions Look;
    std::function<void()> Clicked;
    float PressedBrightness = Engine::PressedBrightness;
};

// The plainest thing to press: no sound, no gate, at once. The game's own buttons are TuvoButton.
class Button : public Image {
public:
    using Options = ButtonOptions;
    explicit Button(Node& parent, Options options = {});

    std::function<void()> Clicked;
    float PressedBrightness;
    bool IsPressed() const { return pressed; }

    void OnPointerDown(const Pointer& pointer) override;
    void OnPointerUp(const Pointer& pointer) override;
    void OnPointerExit(const Pointer& pointer) override { Release(); }
    void OnPressTaken(const Pointer& pointer) override { Release(); }

private:
    void Release();
    bool pressed = false;
};

}  // namespace Tavrine::Engine
