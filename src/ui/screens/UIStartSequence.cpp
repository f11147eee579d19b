/*
 * Covers the screen with the launch picture, which two steps animate side by side. DrawLine takes
 * 1.2 + 0.7 = 1.9 seconds for the line and the toy; Play waits 2.5 seconds, then shows the notice
 * and fades everything out. They are tied by these times alone, so a longer DrawLine needs a
 * longer wait in Play. The end of Play, a press and a key all lead to FinishUp.
 */
#include "ui/screens/UIStartSequence.h"

#include "core/GameManager.h"
#include "engine/Label.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;

constexpr float START_FADE_OUT_DELAY = 2.1f, FADE_OUT_TIME_ELOTED = 0.3f, PAUSE_DURATION = 0.1f;
constexpr float NOTICE_DELAY = 0.56f, NOTICE_DURATION = 2, FADE_DURATION = 0.3f;

UIStartSequence::UIStartSequence(Node& parent)
    : Image(parent, {.Rect = Fill(), .Colour = UITheme::ColorForItem(THEME_COLOR::NAV_BAR_BACKGROUND)}) {
    // Begins with no width and clips its picture, which is as wide as the stage. Widening the node
    // uncovers the line without stretching it.
    line = &Add<Node>({.Rect = TopLeft(0, 980, 0, 560), .Clips = true});
    line->Add<Image>(
        {.Rect = TopLeft(0, 0, StageWidth, 560), .Picture = ImageForString("LAUNCH_LINE"), .Solid = false});
    Add<Image>({.Rect = AcrossTop(880, 280), .Picture = ImageForString("LAUNCH_NAME"), .Solid = false});
    toy = &Add<Image>(
        {.Rect = TopLeft(770 + 210, 1440 + 210, 420, 420), .Picture = ImageForString("LAUNCH_TOY"), .Solid = false});
    // With the pivot in the middle the toy turns about its centre. That is why half its size, 210,
    // is added to the corner at 770, 1440 above.
    toy->Rect.Pivot = {0.5f, 0.5f};
    notice = &Add<Label>({.Rect = TopLeft(90, 1976, 1060, 112),
                          .Text = "No animals were harmed in the making of this game.\nOne sofa was.",
                          .Style = {.Font = FontsEnum::Medium,
                                    .Size = 42,
                                    .Colour = UITheme::ColorForItem(THEME_COLOR::HERO_BAR_TEXT),
                                    .Alignment = TextAlignmentEnum::left,
                                    .LineHeight = 56 / 42.0f}});
    notice->Opacity = 0;
    toy->SetActive(false);
    TakesPresses = TakesText = Focusable = true;
    Run(DrawLine());
    Run(Play());
}

// The line draws itself, then the toy rolls in at its end.
Step UIStartSequence::DrawLine() {
    co_await Tween(
        *line, 1.2f, [this](float t) { line->Rect.Size.x = StageWidth * t; }, CurveType::Default);
    toy->SetActive(true);
    co_await Tween(*toy, 0.7f, [this, rest = toy->Rect.Position.x](float t) {
        // The distance still to go falls from 700 to 0 and slows down: halfway through the time it
        // is 175. Divided by the radius of 210 it gives the turn in radians, and 57.3 makes
        // degrees of that, so the toy comes to rest at 18.
        const float way = (1 - t) * (1 - t) * 700;
        toy->Rect.Position.x = rest + way;
        toy->Rotation = 18 - way / 210 * 57.3f;  // without slipping
    });
}

Step UIStartSequence::Play() {
    co_await Seconds(START_FADE_OUT_DELAY + FADE_OUT_TIME_ELOTED + PAUSE_DURATION);
    hasStarted = true;
    co_await Fade(*notice, NOTICE_DELAY, 0, 1);
    co_await Seconds(NOTICE_DURATION);
    co_await Fade(*this, FADE_DURATION, 1, 0);
    FinishUp();
}

// Answers true even while it is too early and FinishUp does nothing.
bool UIStartSequence::OnKey(const KeyPress&) {
    FinishUp();
    return true;
}

void UIStartSequence::FinishUp() {
    if (!hasStarted) return;
    GameManager::Inst().Session.PostStartSequence = true;
    GameManager::Inst().BannerAdsCheck();
    Destroy();
}

}  // namespace Tavrine
