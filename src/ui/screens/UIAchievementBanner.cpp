#include "ui/screens/UIAchievementBanner.h"

#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;

constexpr float ANIM_DURATION = 0.35f, PAUSE_DURATION = 1.75f;
constexpr float EMOJI_TO_TITLE_GAP = 45;

UIAchievementBanner::UIAchievementBanner(Node& parent) : Node(parent, {.Rect = AcrossTop(0, 190)}) {
    const TextStyle style = {.Alignment = TextAlignmentEnum::left, .SingleLine = true};
    banner = &Add<Image>({.Rect = AcrossTop(-190, 190),
                          .Picture = UIImageHub::ImageForString("kv9_achievementsBannerBackground"),
                          .Solid = false});
    trophy =
        &banner->Add<Image>({.Picture = UIImageHub::ImageForString("kv9_achievementsBannerTrophy"), .Solid = false});
    title = &banner->Add<Label>({.Style = style});
    title->Style.Font = FontsEnum::Bold;
    title->Style.Colour = Rgb(0x00569C);
    description = &banner->Add<Label>({.Style = style});
    description->Style.Size = 40;
    description->Style.Colour = Rgb(0x15323B);
    banner->SetActive(false);
}

void UIAchievementBanner::ShowBanner(std::string newTitle, std::string newDescription) {
    waiting.push_back({std::move(newTitle), std::move(newDescription)});
    if (!announcing.IsRunning()) announcing = Run(Announce());
}

Step UIAchievementBanner::Announce() {
    const Vec2 shown = {}, above = {0, 190};
    while (!waiting.empty()) {
        title->Text = waiting.front().Title;
        description->Text = waiting.front().Description;
        waiting.pop_front();

        const float text = std::min(std::max(title->PreferredWidth(), description->PreferredWidth()), 1000.0f);
        const float left = (StageWidth - 96 - EMOJI_TO_TITLE_GAP - text) / 2;
        trophy->Rect = TopLeft(left, 47, 96, 96);
        title->Rect = TopLeft(left + 96 + EMOJI_TO_TITLE_GAP, 41, text, 60);
        description->Rect = TopLeft(left + 96 + EMOJI_TO_TITLE_GAP, 101, text, 48);

        banner->SetActive(true);
        co_await Slide(*banner, above, shown, ANIM_DURATION, CurveType::Default, PRESSES::TAKEN);
        co_await Seconds(PAUSE_DURATION);
        co_await Slide(*banner, shown, above, ANIM_DURATION, CurveType::Default, PRESSES::TAKEN);
        banner->SetActive(false);
    }
}

}  // namespace Tavrine
