/*
 * Draws a node as a picture or a plain box, and builds a button on that. A press darkens the
 * button; letting go restores it and calls the handler if the press still holds.
 */
#include "engine/Image.h"

namespace Tavrine::Engine {

Image::Image(Node& parent, Options options)
    : Node(parent, {.Rect = options.Rect, .Group = options.Group, .Layout = options.Layout}),
      Picture(std::move(options.Picture)),
      Colour(options.Colour),
      Border(options.Border) {
    Solid = options.Solid;
}

void Image::Draw(Brush& brush) {
    if (!Shown) return;
    if (Picture) {
        brush.Draw(Picture, brush.Area(), Colour, Border);
    } else {
        brush.Fill(brush.Area(), Colour);
    }
}

bool Image::IsHit(Vec2 local) const {
    if (AlphaThreshold <= 0 || !Picture) return true;
    const Vec2 size = ActualSize();
    const int x = static_cast<int>(local.x / size.x * Picture->Width());
    // Picture rows count downward, so y is turned over. At local.y = 0 this gives the full height,
    // one row too far, which the clamp below brings back.
    const int y = static_cast<int>((1 - local.y / size.y) * Picture->Height());
    return Picture->Alpha(std::clamp(x, 0, Picture->Width() - 1), std::clamp(y, 0, Picture->Height() - 1)) >=
           AlphaThreshold;
}

Button::Button(Node& parent, Options options)
    : Image(parent, std::move(options.Look)),
      Clicked(std::move(options.Clicked)),
      PressedBrightness(options.PressedBrightness) {
    TakesPresses = Focusable = true;
}

void Button::OnPointerDown(const Pointer&) {
    pressed = true;
    Brightness = PressedBrightness;
}

void Button::OnPointerUp(const Pointer&) {
    // Release clears the flag, so it is read first. The handler comes last because it may destroy
    // the button.
    const bool clicked = pressed;
    Release();
    if (clicked && Clicked) Clicked();
}

void Button::Release() {
    pressed = false;
    Brightness = 1;
}

}  // namespace Tavrine::Engine
