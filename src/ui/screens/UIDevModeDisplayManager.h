#pragma once

#include <array>

#include "engine/Label.h"

namespace Tavrine {

// For the makers: frames in a second, over the last ten. It stands still while nothing moves and nothing is drawn.
class UIDevModeDisplayManager : public Engine::Label {
public:
    struct Options {};
    explicit UIDevModeDisplayManager(Node& parent, Options = {});

protected:
    void OnFrame() override;

private:
    std::array<int, 10> recentFrameRates{};
    size_t currentRecentFrameIndex = 0;
};

}  // namespace Tavrine
