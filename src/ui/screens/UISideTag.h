#pragma once

#include "ui/kit/TuvoButton.h"

namespace Tavrine {

// A button above the toolbar that comes in from the edge of the screen when it has something to offer.
class UISideTag : public TuvoButton {
public:
    static constexpr float TOP = 1866;

    struct Options {
        TuvoButtonOptions Button;  // where it lies when it is shown
        float Away = 0;            // how far to the right it goes to be out of sight; to the left is below 0
    };
    explicit UISideTag(Node& parent, Options options);

    void SetShown(bool shown);  // one that is on its way turns round

private:
    Engine::Step Move();

    const Engine::Vec2 inside, outside;
    bool isShown = false;
    Engine::StepHandle moving;
};

}  // namespace Tavrine
