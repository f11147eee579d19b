#pragma once

#include <functional>

#include "core/Sounds.h"
#include "engine/Image.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {

struct TuvoButtonOptions {
    Engine::ImageOptions Look = {.Colour = Engine::Clear};
    std::function<void()> OnClickMethod;
    SOUND Sound = SOUND::CHOICE_BUTTON;
    bool Disabled = false;
    Colour PressedColour = Engine::Clear;  // of a row's ground while it is held; without one all of it gets darker
    float Radius = 48;                     // of its corners, for the ring that shows the keyboard's place
};

// Whatever is pressed in the game. Only one button takes a press at a time, none while something slides, and none in
// the 0.3 seconds after a click. The click comes one frame after the finger is up. A finger that leaves the button
// calls the press off, and one that begins to drag scrolls the list around it.
//
// What it shows are its children.
class TuvoButton : public Engine::Image {
public:
    using Options = TuvoButtonOptions;
    explicit TuvoButton(Node& parent, Options options = {});

    std::function<void()> OnClickMethod;
    SOUND Sound;
    Tavrine::Colour PressedColour;

    void SetDisabled(bool disabled);  // takes no press; how that looks is up to what it shows
    bool IsDisabled() const { return disabled; }

    void OnClick();                      // what a click does, for those who press it without a finger
    void SetOverlayState(bool pressed);  // the pressed look alone
    bool LooksPressed() const { return overlay; }

    void Draw(Engine::Brush& brush) override;
    void OnPointerDown(const Engine::Pointer& pointer) override;
    void OnPointerUp(const Engine::Pointer& pointer) override;
    void OnPointerExit(const Engine::Pointer& pointer) override;
    void OnPressTaken(const Engine::Pointer& pointer) override;

protected:
    void OnDisable() override;

private:
    Engine::Step Click();
    void CallOff();

    bool disabled = false, held = false, overlay = false;
    float radius;
};

}  // namespace Tavrine
