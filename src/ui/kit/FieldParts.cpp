/*
 * Fills in the options and text styles from which the fields build their parts; no node is made
 * here.
 */
#include "ui/kit/FieldParts.h"

#include "ui/kit/Shapes.h"
#include "ui/kit/UITheme.h"

namespace Tavrine::FieldParts {

using namespace Engine;
using UITheme::ColorForItem;

// Its height follows from its children: a title of 60, the spacing of 18 and a box of 124 make
// 202.
NodeOptions Column(const Rectangle& rect, const LayoutElement& layout) {
    return {.Rect = rect,
            .Group = {.Direction = GROUP::VERTICAL, .Spacing = 18, .ControlWidth = true, .ControlHeight = true},
            .Layout = layout,
            .Fit = {.Height = true}};
}

TextStyle TitleStyle() {
    return {.Font = FontsEnum::Bold,
            .Size = 49,
            .Colour = ColorForItem(THEME_COLOR::ALERT_ITEM_TITLE_TEXT),
            .Alignment = TextAlignmentEnum::left,
            .SingleLine = true};
}

TextStyle ValueStyle() {
    return {.Size = 53,
            .Colour = ColorForItem(THEME_COLOR::TEXT_FIELD_TEXT),
            .Alignment = TextAlignmentEnum::left,
            .SingleLine = true};
}

// The rectangle stays empty because the column sets width and height; without the minimum the box
// would have no height of its own to claim.
ImageOptions Ground(const Engine::Colour& colour) {
    ImageOptions ground = RoundBox({}, colour, Radius);
    ground.Layout.MinHeight = BoxHeight;
    return ground;
}

ImageOptions Frame() {
    ImageOptions frame = RoundFrame(Fill(), ColorForItem(THEME_COLOR::ALERT_INPUT_AND_DROP_FRAME), Radius, FrameWidth);
    frame.Solid = false;
    return frame;
}

}  // namespace Tavrine::FieldParts
