#pragma once

#include <functional>

#include "engine/Component.h"

namespace Tavrine {

struct FadeOptions {
    float Delay = 0;  // before it fades in
    float FadeDuration = 0.2f;
    float FadeOutDuration = 0.15f;
    bool IsFadingInOnEnable = true;
};

// Lets a node with all below it come and go softly: it fades in each time it is switched on, and FadeOut ends with it
// switched off. A new fade takes the place of a running one and starts where that had come.
//
//     shade.Attach<FadeCanvasGroup>();
class FadeCanvasGroup : public Engine::Component {
public:
    explicit FadeCanvasGroup(Engine::Node& node, FadeOptions options = {}) : Component(node), options(options) {}

    // What they return can be waited for.
    Engine::StepHandle FadeIn();
    Engine::StepHandle FadeOut(float delay = 0, std::function<void()> done = {});

protected:
    void OnEnable() override;

private:
    Engine::Step In(float delay);
    Engine::Step Out(float delay, std::function<void()> done);

    FadeOptions options;
    Engine::StepHandle fade;
};

}  // namespace Tavrine
