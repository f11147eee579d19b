#pragma once

#include <array>

#include "engine/Image.h"
#include "engine/Label.h"

namespace Tavrine {

// For the makers: frames in a second, over the last ten, and the screen that shows them. The number stands still while
// nothing moves and nothing is drawn.
class UIDevModeDisplayManager : public Engine::Label {
public:
    explicit UIDevModeDisplayManager(Node& parent);

protected:
    void OnFrame() override;

private:
    std::array<int, 10> recentFrameRates{};
    size_t currentRecentFrameIndex = 0;
};

// For the makers too: a red and a blue button, and a log of what they take for a press and for a click.
class UIDevDebugLog : public Engine::Image {
public:
    explicit UIDevDebugLog(Node& parent);
};

}  // namespace Tavrine
