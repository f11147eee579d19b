#pragma once

#include <functional>
#include <limits>

#include "engine/Component.h"
#include "engine/Geometry.h"

namespace Tavrine::Engine {

// Lets one press through at a time. A button asks before it takes a press (IsPointerClicked, ReadyToClick), tells with
// Click that it holds one, with Release that the finger is up, and with StartClickTimer that its click has been dealt
// with; 0.3 seconds later the next press is welcome. A press that came to nothing is given back with UnClick.
class InputManager : public Component {
public:
    explicit InputManager(Node& root) : Component(root) {}

    bool ReadyToClick() const { return !pause.IsRunning() && timeElapsedSinceLastClick > clickWaitTime; }
    void Click(std::function<void()> resetButton);  // what puts the pressed button back when the press is called off
    void Release() { pointerReleased = true; }
    void UnClick();
    void StartClickTimer();
    void ResetButtons();  // calls off the press that is held; the window's focus was lost

    // What the player may still be tapping at has gone. Whoever does has first to stop: presses count again after half a
    // second without any, and after three seconds in any case.
    void AwaitPause() { pause = Run(Pause()); }

    bool IsPointerClicked() const { return pointerClicked; }  // a press is held, or its click is on its way
    bool IsPointerReleased() const { return pointerReleased; }
    Vec2 LastInputPos() const { return lastInputPos; }  // where the last press lay that was taken

private:
    Step ClickTimer();
    Step Pause();

    Vec2 lastInputPos;
    float timeElapsedSinceLastClick = std::numeric_limits<float>::max();
    float clickWaitTime = 0.3f;
    StepHandle pause;
    bool pointerClicked = false;
    bool pointerReleased = true;
    std::function<void()> resetSpecificButton;
};

}  // namespace Tavrine::Engine
