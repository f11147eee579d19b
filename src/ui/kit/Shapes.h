#pragma once

#include "core/Colour.h"
#include "engine/Image.h"

// Round boxes in any size and colour, as an image or as the look of a button:
//
//     panel.Add<Image>(SoftShadow(SHADOW::REST, 48));
//     panel.Add<Image>(RoundBox(Fill(), UITheme::ColorForItem(THEME_COLOR::ALERT_CELL_ROW), 48));
//
// A radius of half the height makes round ends, one of half the size a disc.
namespace Tavrine {

Engine::ImageOptions RoundBox(const Engine::Rectangle& rect, const Colour& colour, float radius);
Engine::ImageOptions RoundFrame(const Engine::Rectangle& rect, const Colour& colour, float radius, float thickness);

// What a node of that radius throws on the things behind it: bars rest, open menus are lifted, cards and alerts float.
// Its ground is added after it.
enum class SHADOW { REST, LIFT, FLOAT };
Engine::ImageOptions SoftShadow(SHADOW shadow, float radius);

// For nodes that draw themselves. The border keeps its size when the picture is stretched.
struct Shape {
    Engine::PicturePtr Picture;
    Engine::Border Border;
};
const Shape& RoundShape(float radius, float thickness = 0);  // a thickness of 0 fills it

// The ring that shows where the keyboard is: round a box with corners of that radius, or just inside a row, which fills
// its list from edge to edge.
void DrawFocusRing(Engine::Brush& brush, const Engine::Box& around, float radius);
void DrawFocusRingInRow(Engine::Brush& brush, float radius);

}  // namespace Tavrine
