/*
 * Turns frame time into fixed steps and runs delayed calls on them. Advance adds each frame to
 * owed and spends it on Step, which calls OnStep and then whatever After has made due. GameOver
 * fixes the result; ExitAfter sets the step at which time stops.
 */
#include "minigames/MiniGameRules.h"

#include <algorithm>
#include <cmath>

namespace Tavrine {

namespace {

constexpr double MostStepsInAFrame = 3;
constexpr double Jitter = 0.15;  // a frame this near to one step is one, or scrolling would stutter

int StepsOf(float seconds) {
    return std::max(1, static_cast<int>(std::lround(seconds / MiniGameRules::StepSeconds)));
}

}  // namespace

void MiniGameRules::Tap() {
    if (!isOver) OnTap();
}

void MiniGameRules::Steer(DIRECTION direction) {
    if (!isOver) OnSteer(direction);
}

void MiniGameRules::Advance(float frameSeconds) {
    const double length = frameSeconds / StepSeconds;
    // A frame of 1.1 steps counts as 1, one of 10 as 3.
    owed += std::abs(length - 1) < Jitter ? 1 : std::min(length, MostStepsInAFrame);
    for (; owed > 0.999 && IsMoving(); owed--) Step();
    if (!IsMoving()) owed = 0;
}

void MiniGameRules::Step() {
    if (HasEnded()) return;
    steps++;
    OnStep();
    for (;;) {
        const auto due = std::ranges::find(calls, steps, &Call::Due);
        if (due == calls.end()) break;
        // Moved out and erased before it runs, because the call may use After itself and so
        // reallocate calls.
        const std::function<void()> run = std::move(due->Run);
        calls.erase(due);
        run();
    }
}

void MiniGameRules::After(float seconds, std::function<void()> call) {
    calls.push_back({steps + StepsOf(seconds), std::move(call)});
}

bool MiniGameRules::GameOver(bool won) {
    if (std::exchange(isOver, true)) return false;
    isWon = won;
    overAt = steps;
    return true;
}

void MiniGameRules::ExitAfter(float seconds) {
    lastStep = std::min(lastStep, steps + StepsOf(seconds));
}

void MiniGameRules::ExitWounded() {
    Wound();
    ExitAfter(1);
}

}  // namespace Tavrine
