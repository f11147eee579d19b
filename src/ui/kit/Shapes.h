#pragma once

#include "core/Colour.h"
#include "engine/Image.h"

// Round boxes in any size and colour, as an image or as the look of a button:
//
//     panel.Add<Image>(RoundBox(Fill(), UITheme::ColorForItem(THEME_COLOR::ALERT_CELL_ROW), 48));
//
// A radius of half the height makes round ends, one of half the size a disc.
namespace Tavrine {

Engine::ImageOptions RoundBox(const Engine::Rectangle& rect, const Colour& colour, float radius);
Engine::ImageOptions RoundFrame(const Engine::Rectangle& rect, const Colour& colour, float radius, float thickness);

// The same for nodes that draw themselves. The border keeps its size when the picture is stretched.
struct Shape {
    Engine::PicturePtr Picture;
    Engine::Border Border;
};
const Shape& RoundShape(float radius, float thickness = 0);  // a thickness of 0 fills it

}  // namespace Tavrine
