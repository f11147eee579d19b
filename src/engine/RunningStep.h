#pragma once

#include <cstdint>

#include "engine/Step.h"

namespace Tavrine::Engine {

class Stage;

// A step that a component runs: what it waits for, and who waits for it. Internal to the stage.
struct RunningStep {
    Step step;           // the outermost one; it owns those it waits for
    Step::Handle inner;  // the innermost one, which goes on next
    Component* owner;
    Stage* stage;

    uint64_t frame = 0;               // it never goes on in the frame in which it began to wait
    double due = 0;                   // on the stage's clock
    std::function<bool()> condition;  // asked once a frame
    std::shared_ptr<RunningStep> awaited;
    bool everyFrame = false;  // waits for frames, not for a moment that is known
    bool resuming = false;
    bool ended = false;

    bool AskCondition();  // one that fails ends the step
    void Resume();
    void Stop();
    void Hold(double seconds, bool eachFrame);  // begins a wait

private:
    void End();
};

}  // namespace Tavrine::Engine
