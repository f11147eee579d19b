#include "ui/screens/UIDevModeDisplayManager.h"

#include <numeric>

#include "engine/Stage.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {

using namespace Engine;

UIDevModeDisplayManager::UIDevModeDisplayManager(Node& parent, Options)
    : Label(parent, {.Rect = TopLeft(150, 44, 160, 40),
                     .Style = {.Size = 30, .Colour = UITheme::ColorForItem(THEME_COLOR::NAV_BAR_VERSION_TEXT)}}) {
    FollowFrames();
}

// Only frames that something else has asked for count, or each new number would ask for the next one.
void UIDevModeDisplayManager::OnFrame() {
    const float seconds = GetStage().FrameSeconds();
    if (seconds <= 0 || GetStage().SecondsToNextFrame() > 0) return;
    recentFrameRates[currentRecentFrameIndex++ % recentFrameRates.size()] = static_cast<int>(1 / seconds);
    Text = std::to_string(std::reduce(recentFrameRates.begin(), recentFrameRates.end()) / recentFrameRates.size()) +
           " fps";
}

}  // namespace Tavrine
