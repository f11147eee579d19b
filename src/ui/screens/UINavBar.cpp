#include "ui/screens/UINavBar.h"

#include "meta/AchievementManager.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/VersionWatermark.h"

namespace Tavrine {

using namespace Engine;

UINavBar::UINavBar(Node& parent, Options options)
    : Image(parent, {.Rect = AcrossTop(0, HEIGHT), .Colour = UITheme::ColorForItem(THEME_COLOR::NAV_BAR_BACKGROUND)}) {
    const Tavrine::Colour ink = UITheme::ColorForItem(THEME_COLOR::HERO_BAR_NAME);
    auto& menu = Add<TuvoButton>({.Look = {.Rect = TopLeft(20, 20, 112, 88), .Colour = Clear},
                                  .OnClickMethod = std::move(options.OpenMainMenu),
                                  .Sound = SOUND::MENU_BUTTON});
    menu.Add<Image>({.Rect = Centred(72, 72),
                     .Picture = UITheme::ImageForItem(THEME_IMAGE::NAV_BAR_MENU_BUTTON),
                     .Colour = ink,
                     .Solid = false});

    const Rectangle logo = TopLeft(499, 32, 244, 70);
    Add<Image>({.Rect = logo, .Picture = UITheme::ImageForItem(THEME_IMAGE::GAME_LOGO), .Colour = ink, .Solid = false});
    Add<Image>({.Rect = logo, .Picture = UIImageHub::ImageForString("GAME_LOGO_TOY"), .Solid = false});
    Add<Label>(VersionBesideLogo(UITheme::ColorForItem(THEME_COLOR::NAV_BAR_VERSION_TEXT)));

    auto& achievements = Add<TuvoButton>({.Look = {.Rect = TopRight(20, 20, 226, 88), .Colour = Clear},
                                          .OnClickMethod = std::move(options.OpenAchievements),
                                          .Sound = SOUND::MENU_BUTTON});
    trophy = &achievements.Add<Image>(
        {.Picture = UITheme::ImageForItem(THEME_IMAGE::NAV_BAR_ACHIEVEMENTS_BUTTON), .Colour = ink, .Solid = false});
    achievementCount = &achievements.Add<Label>({.Style = {.Font = FontsEnum::Heavy, .Size = 44, .Colour = ink}});
    totalNumberOfAchievements = &achievements.Add<Label>({.Style = {.Size = 30, .Colour = ink}});
    UpdateAchievementNumbers();
}

// The numbers end at the screen's margin, and the trophy stands in front of them.
void UINavBar::UpdateAchievementNumbers() {
    const AchievementManager& achievements = AchievementManager::SharedAchievementManager();
    achievementCount->Text = std::to_string(achievements.NumberOfEarnedAchievements());
    totalNumberOfAchievements->Text = "/" + std::to_string(achievements.NumberOfPossibleAchievements());

    constexpr float Gap = 8;
    float right = 20;
    const auto place = [&](Node& node, float width, float height, float top) {
        node.Rect = TopRight(right, top, width, height);
        right += width + Gap;
    };
    place(*totalNumberOfAchievements, totalNumberOfAchievements->PreferredWidth(), 36, 31);
    place(*achievementCount, achievementCount->PreferredWidth(), 53, 17);
    place(*trophy, 219, 107, -9);  // the picture has room for numbers at its right
    trophy->Rect.Position.x += 219 - 56;
}

}  // namespace Tavrine
