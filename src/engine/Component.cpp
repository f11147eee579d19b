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
    const Step::Handle handle = step.handle;
    auto running = std::make_shared<RunningStep>(std::move(step), handle, this, &stage);
    handle.promise().running = running.get();
    stage.steps.push_back(running);
    running->Resume();
    return StepHandle(running);
}

void Component::Destroy() {
    SwitchOff();
    Forget();
    auto& rules = owner->rules;
    const auto mine = std::find_if(rules.begin(), rules.end(), [&](auto& rule) { return rule.get() == this; });
    if (mine == rules.end()) return;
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
    Stage& stage = GetStage();
    if (wantsFrames) std::replace(stage.framed.begin(), stage.framed.end(), this, static_cast<Component*>(nullptr));
    stage.StopSteps(*this);
    OnDisable();
}

void Component::Forget() {
    if (self) *self = nullptr;
    self = nullptr;
}

}  // namespace Tavrine::Engine
