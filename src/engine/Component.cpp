/*
 * Carries a component from being switched on to being gone, along with its timed steps. The stage
 * lists the steps and the frame followers, while the component keeps handles to stop its own
 * steps. Switching off ends them, and destroying also clears the Refs before the memory is handed
 * to the stage.
 */
#include "engine/Component.h"

#include "engine/Node.h"
#include "engine/RunningStep.h"
#include "engine/Stage.h"

namespace Tavrine::Engine {

Component::~Component() {
    SwitchOff();
    Forget();
}

Stage& Component::GetStage() const {
    return *owner->stage;
}

StepHandle Component::Run(Step step) {
    Stage& stage = GetStage();
    // Taken before the step is moved away, as it is needed afterwards.
    const Step::Handle handle = step.handle;
    auto running = std::make_shared<RunningStep>(std::move(step), handle, this, &stage);
    handle.promise().running = running.get();
    stage.steps.push_back(running);
    std::erase_if(steps, [](const StepHandle& earlier) { return !earlier.IsRunning(); });
    steps.push_back(StepHandle(running));
    // Comes after all the bookkeeping, because the step's own code may run here and start or stop
    // others.
    running->Resume();
    return StepHandle(running);
}

static Step CallLater(Ref<Component> caller, float seconds, std::function<void()> call) {
    co_await Seconds(seconds);
    if (caller) call();
}

StepHandle Component::CallAfter(float seconds, std::function<void()> call) {
    return GetStage().Root().Run(CallLater(this, seconds, std::move(call)));
}

void Component::Destroy() {
    SwitchOff();
    Forget();
    auto& rules = owner->rules;
    const auto mine = std::find_if(rules.begin(), rules.end(), [&](auto& rule) { return rule.get() == this; });
    if (mine == rules.end()) return;
    // Moved out first, so that erasing the empty entry frees nothing.
    GetStage().gone.push_back(std::move(*mine));
    rules.erase(mine);
}

void Component::SwitchOn() {
    if (on) return;
    on = true;
    if (wantsFrames) GetStage().framed.push_back(this);
    OnEnable();
}

void Component::SwitchOff() {
    if (!on) return;
    on = false;
    // The slot is blanked, not erased, so other entries keep their positions.
    if (wantsFrames) std::ranges::replace(GetStage().framed, this, nullptr);
    StopSteps();
    OnDisable();
}

void Component::StopSteps() {
    for (StepHandle& step : std::exchange(steps, {})) step.Stop();
}

void Component::Forget() {
    StopSteps();  // those that were started while it was switched off
    if (self) *self = nullptr;
    self = nullptr;
}

}  // namespace Tavrine::Engine
