/*
 * Builds a choice button in two steps. Look turns the options into a ground before the TuvoButton
 * base is constructed, and the constructor body then lays a single text with the title over it.
 */
#include "ui/kit/ScenarioButton.h"

#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoText.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;

static ImageOptions Look(const ScenarioButton::Options& options) {
    ImageOptions look;
    // Disabled comes first, so a disabled choice gets the plain tinted box even with ForceGreen
    // set. Among the pictures ForceGreen beats IsDefaultStyle, though the title still turns bold
    // for the latter.
    if (options.Disabled) {
        look = RoundBox(options.Rect, UITheme::Paint("tint"), 48);
    } else {
        const char* picture = options.ForceGreen       ? "kv9_alertChoiceButtonGreen"
                              : options.IsDefaultStyle ? "kv9_alertChoiceButtonDefault"
                                                       : "kv9_alertChoiceButton";
        look = {
            .Rect = options.Rect, .Picture = UIImageHub::ImageForString(picture), .Border = UIImageHub::ButtonBorder};
    }
    // Has to follow the branches, since both of them replace the whole of look and would wipe out
    // a layout set earlier.
    look.Layout = options.Layout;
    return look;
}

ScenarioButton::ScenarioButton(Node& parent, Options options)
    : TuvoButton(parent,
                 {.Look = Look(options), .OnClickMethod = options.OnClickMethod, .Disabled = options.Disabled}) {
    const bool video = options.Icon == CHOICE_BUTTON_ICON::VIDEO;
    Add<TuvoText>({.Rect = Fill(50, 0, 50, 10),  // above the darker lower edge
                   .Text = options.Title,
                   .Style = {.Font = options.IsDefaultStyle ? FontsEnum::Bold : FontsEnum::Regular,
                             .Size = 50,
                             .Colour = options.Disabled ? UITheme::Paint("soft") : White,
                             .SingleLine = true},
                   .Emoji = video ? UIImageHub::ImageForString("kv9_alertButtonVideoIcon") : nullptr,
                   .EmojiSize = 68,
                   .EmojiSpacing = 31});
}

}  // namespace Tavrine
