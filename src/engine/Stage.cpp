/*
 * Drives the stage through time. A frame takes the queued input first, so that frame calls and
 * steps already see it, then lays out what they changed, and only after that checks whether the
 * focus is still in reach. Components destroyed on the way stay in a list until the end of the
 * frame.
 */
#include "engine/Stage.h"

#include <limits>

#include "engine/Log.h"
#include "engine/RunningStep.h"

namespace Tavrine::Engine {

Stage::Stage() : root(new Node(*this)) {
    input = &root->Attach<InputManager>();
}

Stage::~Stage() {
    root->SwitchTreeOff();
    root->ForgetTree();
    root.reset();
    // Taking the tree down may add to the gone list, so that is emptied last.
    steps.clear();
    FreeGone();
}

void Stage::Frame(float seconds) {
    frame++;
    now += seconds;
    frameSeconds = seconds;
    TakeInput();
    CallFrames(&Component::OnFrame);
    RunSteps();
    CallFrames(&Component::OnLateFrame);
    root->LayOut();
    Guarded([this] { KeepFocusInReach(); });
    FreeGone();
}

void Stage::Pass(float seconds) {
    constexpr float Sixtieth = 1 / 60.0f;
    // Pass(2 / 60.0f) makes two frames, and Pass(0) still makes one.
    for (; seconds > Sixtieth; seconds -= Sixtieth) Frame(Sixtieth);
    Frame(seconds);
}

// Components that come while the list is walked have their first call in the next frame; those that go leave a gap.
void Stage::CallFrames(void (Component::*call)()) {
    const size_t count = framed.size();
    for (size_t i = 0; i < count; i++) {
        if (!framed[i]) continue;
        Guarded([&] { (framed[i]->*call)(); });
    }
    std::erase(framed, nullptr);
}

void Stage::RunSteps() {
    // A step that waits for another one goes on in the frame in which that ends, hence the further rounds.
    for (bool resumed = true; resumed;) {
        resumed = false;
        for (size_t i = 0; i < steps.size(); i++) {
            // This copy keeps the step alive even if resuming it changes the list.
            const std::shared_ptr<RunningStep> step = steps[i];
            if (!IsDue(*step)) continue;
            step->Resume();
            resumed = true;
        }
    }
    std::erase_if(steps, [](auto& step) { return step->ended; });
}

bool Stage::IsDue(RunningStep& step) const {
    if (step.ended || step.resuming || !step.owner->IsOn()) return false;
    // Comes before the test of the frame, so a waiting step can go on at once.
    if (step.awaited) return step.awaited->ended;
    if (step.frame == frame || step.due > now) return false;
    return !step.condition || step.AskCondition();
}

double Stage::SecondsToNextFrame() const {
    const auto isBusy = [](const Component* component) { return component && component->keepsFramesComing; };
    if (!events.empty() || std::any_of(framed.begin(), framed.end(), isBusy)) return 0;
    double least = std::numeric_limits<double>::max();
    for (const auto& step : steps) {
        // A waiting step has no time of its own; the one it waits for counts.
        if (step->ended || step->awaited || !step->owner->IsOn()) continue;
        least = std::min(least, step->everyFrame ? 0 : std::max(0.0, step->due - now));
    }
    return least;
}

int Stage::Roll(int sides) {
    dice = dice * 6364136223846793005u + 1442695040888963407u;
    // Scales the upper 32 bits: half their range with 6 sides gives 3. Fewer than one side counts
    // as one and gives 0.
    return static_cast<int>((dice >> 32) * static_cast<uint64_t>(std::max(sides, 1)) >> 32);
}

void Stage::FreeGone() {
    // Destructors may destroy further nodes.
    while (!gone.empty()) std::exchange(gone, {}).clear();
}

void Stage::CallOffPress(bool isAway) {
    input->ResetButtons();
    if (!isAway) return;
    // Only queued, so it takes effect in the next frame, while the key press ends at once.
    PointerCancel();
    EndKeyPress(true);
}

void Stage::SetFocused(bool hasFocus) {
    isFocused = hasFocus;
    CallOffPress(!hasFocus);
    if (Focused) Guarded([&] { Focused(hasFocus); });
}

void Stage::SetPaused(bool paused) {
    isPaused = paused;
    CallOffPress(paused);
    if (Paused) Guarded([&] { Paused(paused); });
}

}  // namespace Tavrine::Engine
