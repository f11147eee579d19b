/*
 * Runs one fade at a time on its owner's opacity; each new fade stops the one before and goes on
 * from the opacity it left.
 */
#include "ui/kit/FadeCanvasGroup.h"

#include "engine/Node.h"
#include "engine/Transitions.h"

namespace Tavrine {

using namespace Engine;

void FadeCanvasGroup::OnEnable() {
    if (!options.IsFadingInOnEnable) return;
    Owner().Opacity = 0;
    fade = Run(In(options.Delay));
}

StepHandle FadeCanvasGroup::FadeIn() {
    // Switching the node on may start a fade through OnEnable, so the stop has to come after it.
    Owner().SetActive(true);
    fade.Stop();
    return fade = Run(In(options.Delay));
}

StepHandle FadeCanvasGroup::FadeOut(float delay, std::function<void()> done) {
    fade.Stop();
    return fade = Run(Out(delay, std::move(done)));
}

Step FadeCanvasGroup::In(float delay) {
    if (delay > 0) co_await Seconds(delay);
    const float from = Owner().Opacity;
    // Only the rest of the way is paid for: from 0.5, a full 0.2 seconds become 0.1.
    co_await Fade(Owner(), options.FadeDuration * (1 - from), from, 1);
}

Step FadeCanvasGroup::Out(float delay, std::function<void()> done) {
    if (delay > 0) co_await Seconds(delay);
    const float from = Owner().Opacity;
    co_await Fade(Owner(), options.FadeOutDuration * from, from, 0);
    Owner().SetActive(false);  // ends this step's component too, not what stands below
    // Restored while out of sight, so that a node that doesn't fade in on enable is visible when
    // switched on again.
    Owner().Opacity = 1;
    if (done) done();
}

}  // namespace Tavrine
