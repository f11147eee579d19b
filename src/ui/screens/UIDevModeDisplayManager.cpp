/*
 * Shows a running frame rate with the size and density of the display, and offers a full-screen
 * panel for trying out presses and clicks. The counter is a label that rewrites its own text in
 * OnFrame from a ring of recent rates. The panel owns one log label; its two coloured buttons
 * append lines to it, and its text buttons empty it or destroy the panel.
 */
#include "ui/screens/UIDevModeDisplayManager.h"

#include <cmath>
#include <numeric>

#include "engine/Stage.h"
#include "engine/Window.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TextButton.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {

using namespace Engine;

UIDevModeDisplayManager::UIDevModeDisplayManager(Node& parent)
    : Label(parent, {.Rect = TopLeft(150, 26, 330, 38),
                     .Style = {.Size = 30, .Colour = UITheme::ColorForItem(THEME_COLOR::NAV_BAR_VERSION_TEXT)}}) {
    FollowFrames();
    const std::optional<DisplaySize> display = MeasureDisplay();
    // Without a measured display the label shows the frame rate alone.
    if (!display) return;
    // Rounding to tenths happens once, before the split into whole and fraction: 6.06 inches give
    // 61 and read as "6.1in".
    const long tenths = std::lround(display->DiagonalInches * 10);
    Add<Label>({.Rect = AcrossTop(38, 38),
                .Text = std::to_string(std::lround(display->Dpi)) + " dpi, " + std::to_string(tenths / 10) + "." +
                        std::to_string(tenths % 10) + "in",
                .Style = Style});
}

// Only frames that something else has asked for count, or each new number would ask for the next one.
void UIDevModeDisplayManager::OnFrame() {
    const float seconds = GetStage().FrameSeconds();
    // A frame time of zero must not reach the division below.
    if (seconds <= 0 || GetStage().SecondsToNextFrame() > 0) return;
    // The index runs on and the remainder picks the slot, so the eleventh rate replaces the first.
    // The cast cuts off: 0.0167 seconds count as 59.
    recentFrameRates[currentRecentFrameIndex++ % recentFrameRates.size()] = static_cast<int>(1 / seconds);
    // The sum is divided by all ten slots, filled or not, and the remainder is dropped.
    Text = std::to_string(std::reduce(recentFrameRates.begin(), recentFrameRates.end()) / recentFrameRates.size()) +
           " fps";
}

namespace {

class LoggingButton final : public TuvoButton {
public:
    struct Options {
        float Left;
        Tavrine::Colour Colour;
        std::string Name;
        Label* Log;
    };
    LoggingButton(Node& parent, Options options)
        : TuvoButton(parent, {.Look = RoundBox(TopLeft(options.Left, 200, 480, 161), options.Colour, 48)}),
          log(*options.Log) {
        Name = std::move(options.Name);
        OnClickMethod = [this] { log.Text += Name + ": Click Logic!\n"; };
    }

    // A press that is refused leaves no line.
    void OnPointerDown(const Pointer& pointer) override {
        // The base class must handle the press first, because LooksPressed tells what came of it.
        TuvoButton::OnPointerDown(pointer);
        if (LooksPressed()) log.Text += Name + ": Down Press\n";
    }

private:
    Label& log;
};

}  // namespace

UIDevDebugLog::UIDevDebugLog(Node& parent) : Image(parent, {.Rect = Fill(), .Colour = UITheme::Paint("paper")}) {
    TextStyle style = {.Size = 42, .Colour = UITheme::Paint("ink")};
    // Made before the buttons, which keep a reference to it. As a child of the same panel it is
    // there as long as they are.
    auto& log = Add<Label>({.Rect = Fill(100, 420, 100, 40), .Style = style});
    Add<LoggingButton>({.Left = 100, .Colour = Rgb(0xC8402F), .Name = "Red", .Log = &log});
    Add<LoggingButton>({.Left = 662, .Colour = Rgb(0x0068B9), .Name = "Blue", .Log = &log});
    style.Underlined = true;
    Add<TextButton>({.Rect = TopLeft(100, 60, 200, 90), .Text = "Reset", .Style = style, .OnClickMethod = [&log] {
                         log.Text.clear();
                     }});
    Add<TextButton>(
        {.Rect = TopRight(100, 60, 200, 90), .Text = "Close", .Style = style, .OnClickMethod = [this] { Destroy(); }})
        .Dismisses = true;
}

}  // namespace Tavrine
