/*
 * Remembers the latest click and how to reset its button, until UnClick, ResetButtons or the timer
 * ends it.
 */
#include "engine/InputManager.h"

#include "engine/Stage.h"

namespace Tavrine::Engine {

void InputManager::Click(std::function<void()> resetButton) {
    const auto& touches = GetStage().Touches();
    if (!touches.empty()) lastInputPos = touches.front().Position;
    resetSpecificButton = std::move(resetButton);
    timeElapsedSinceLastClick = 0;
    pointerClicked = true;
    pointerReleased = false;
}

void InputManager::UnClick() {
    resetSpecificButton = nullptr;
    pointerClicked = false;
    // Past the waiting time, so a running ClickTimer ends at its next check.
    timeElapsedSinceLastClick = clickWaitTime + 1;
}

void InputManager::ResetButtons() {
    if (!resetSpecificButton) return;
    // Emptied before the call, so a reset that comes back here finds nothing to do.
    std::exchange(resetSpecificButton, nullptr)();
    UnClick();
}

void InputManager::StartClickTimer() {
    Run(ClickTimer());
}

Step InputManager::ClickTimer() {
    timeElapsedSinceLastClick = 0;
    while (timeElapsedSinceLastClick <= clickWaitTime) {
        timeElapsedSinceLastClick += GetStage().FrameSeconds();
        co_await NextFrame();
    }
    if (pointerReleased) UnClick();  // or something has come up while a finger is on a button
}

Step InputManager::Pause() {
    const Stage& stage = GetStage();
    // Waits for half a second without a press, but gives up after three seconds.
    const double latest = stage.Now() + 3;
    while (stage.SecondsSincePress() < 0.5 && stage.Now() < latest) co_await NextFrame();
}

}  // namespace Tavrine::Engine
