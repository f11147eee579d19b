#pragma once

#include "engine/Image.h"
#include "engine/Label.h"

namespace Tavrine {

// Covers the screen while something takes a moment: the toy rolls, and a line says what is going on. Built once and
// seen only between the two calls.
class LoadingIndicator : public Engine::Image {
public:
    explicit LoadingIndicator(Node& parent);

    void StartWithString(const std::string& message);
    void StopLoading(float delay = 0);  // a start in the meantime cancels it

protected:
    void OnEnable() override;
    void OnFrame() override;

private:
    Engine::Step Stop(float delay);
    void ShowFrame();

    Engine::Image* toy;
    Engine::Label* label;
    Engine::StepHandle stopping;
    float timeElapsed = 0;
    int currentFrame = 0;
};

}  // namespace Tavrine
