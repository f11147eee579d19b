/*
 * Puts a label on a button with a clear ground, so that the word itself is what one sees and
 * presses.
 */
#include "ui/kit/TextButton.h"

namespace Tavrine {

using namespace Engine;

TextButton::TextButton(Node& parent, Options options)
    : TuvoButton(parent, {.Look = {.Rect = options.Rect, .Colour = Clear, .Layout = options.Layout},
                          .OnClickMethod = std::move(options.OnClickMethod),
                          .Sound = options.Sound,
                          .Radius = 12}) {
    label = &Add<Label>({.Rect = Fill(), .Text = std::move(options.Text), .Style = options.Style});
}

// Replaces the colour and underline given in the options. Disabling the chosen word also takes it
// out of the keyboard's reach, and a later call with false undoes that.
void TextButton::SetupText(bool isSelected) {
    label->Style.Colour =
        UITheme::ColorForItem(isSelected ? THEME_COLOR::LIST_BANNER_SELECTED_TEXT : THEME_COLOR::LIST_BANNER_TEXT);
    label->Style.Underlined = !isSelected;
    SetDisabled(isSelected);
}

}  // namespace Tavrine
