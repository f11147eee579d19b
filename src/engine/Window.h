#pragma once

#include <functional>
#include <string>

#include "engine/Colour.h"

namespace Tavrine::Engine {

class Stage;

struct WindowOptions {
    std::string Title;
    Colour Surround = Black;                  // beside the stage, in a window of another shape
    std::function<void()> FirstPictureShown;  // for what the first picture doesn't need
};

// Shows the stage in a window until that is closed. While nothing happens the program sleeps. Returns false when no
// window could be opened.
bool ShowInWindow(Stage& stage, const WindowOptions& options);

}  // namespace Tavrine::Engine
