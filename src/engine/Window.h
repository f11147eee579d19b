#pragma once

#include <functional>
#include <optional>
#include <string>

#include "engine/Colour.h"
#include "engine/Picture.h"

namespace Tavrine::Engine {

class Stage;

// Where a window stands when it is neither maximised nor fills the display, and whether it is maximised.
struct WindowPlace {
    int Left = 0, Top = 0, Width = 0, Height = 0;
    bool IsMaximised = false;
};

struct WindowOptions {
    std::string Title;
    std::string Class;  // by which the desktop tells its windows from others, and finds their entry in its menu
    PicturePtr Icon;
    std::optional<WindowPlace> Place;         // where it was left; it counts if it still fits a display
    std::function<void()> FirstPictureShown;  // for what the first picture doesn't need
    std::function<void(const std::string& path)> FileDropped;
    std::function<bool()> MayClose;  // asked when the player closes the window; without it that is always so
    std::function<void(const WindowPlace& place)> Left;  // the window is being closed
};

// Shows the stage in a window until that is closed. While nothing happens the program sleeps. Returns false when no
// window could be opened.
bool ShowInWindow(Stage& stage, const WindowOptions& options);

// From any thread; without a window they do nothing.
void WakeWindow();          // for a frame, unless it is minimised
void BringWindowForward();  // as far as the desktop lets it

struct DisplaySize {
    float Dpi, DiagonalInches;
};

// Of the first display, as far as it tells. Nothing before a window is open.
std::optional<DisplaySize> MeasureDisplay();

}  // namespace Tavrine::Engine
