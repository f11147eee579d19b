/*
 * Shows a message under a rolling toy over a darkened screen. StartWithString switches it on,
 * OnFrame changes the picture while it is on, and StopLoading switches it off after a delay.
 */
#include "ui/kit/LoadingIndicator.h"

#include "engine/Stage.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {

using namespace Engine;

constexpr int FramesCount = 12;
constexpr float SecondsPerFrame = 0.08f;

LoadingIndicator::LoadingIndicator(Node& parent)
    : Image(parent, {.Rect = Fill(), .Colour = UITheme::ColorForItem(THEME_COLOR::NAV_BAR_SHADOW).WithAlpha(0.8f)}) {
    toy = &Add<Image>({.Rect = Centred(240, 240, 0, -60), .Solid = false});
    label = &Add<Label>(
        {.Rect = Centred(942, 140, 0, 150), .Style = {.Font = FontsEnum::Medium, .Size = 50, .Colour = White}});
    SetActive(false);
    CallEachFrame();
}

void LoadingIndicator::StartWithString(const std::string& message) {
    // A stop still waiting from the last time would otherwise hide the new message.
    stopping.Stop();
    timeElapsed = SecondsPerFrame;  // it rolls on at once
    label->Text = message;
    SetActive(true);
}

void LoadingIndicator::StopLoading(float delay) {
    stopping.Stop();
    if (IsActive()) stopping = Run(Stop(delay));
}

Step LoadingIndicator::Stop(float delay) {
    co_await Seconds(delay);
    SetActive(false);
}

void LoadingIndicator::OnEnable() {
    currentFrame = 0;
    ShowFrame();
}

// A long frame skips pictures in place of slowing the toy down.
void LoadingIndicator::OnFrame() {
    timeElapsed += GetStage().FrameSeconds();
    if (timeElapsed <= SecondsPerFrame) return;
    // After 0.25 seconds, 0.25 / 0.08 is about 3.1, so it goes 3 pictures on; from 11 that is 14 %
    // 12 = 2.
    currentFrame = (currentFrame + static_cast<int>(std::nearbyint(timeElapsed / SecondsPerFrame))) % FramesCount;
    timeElapsed = 0;
    ShowFrame();
}

void LoadingIndicator::ShowFrame() {
    // The pictures are numbered from 0 to FramesCount - 1; when one isn't found, the toy is hidden
    // and the message stays.
    toy->Picture = UIImageHub::ImageForString("kv9_loading" + std::to_string(currentFrame));
    toy->Shown = toy->Picture != nullptr;
}

}  // namespace Tavrine
