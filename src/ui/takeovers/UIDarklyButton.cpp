/*
 * Dresses a TuvoButton as one of the wide takeover buttons and writes its text. Look works from
 * the options alone, because the base class needs its result before the constructor's body runs;
 * the body then adds the first line, with emoji and bracket, and on a large button perhaps a
 * second.
 */
#include "ui/takeovers/UIDarklyButton.h"

#include "core/EnumTables.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoText.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;
using COLOR = UIDARKLY_BUTTON_COLOR_TYPE;

static bool IsLarge(const UIDarklyButton::Options& options) {
    return options.Type == UIDARKLY_BUTTON_TYPE::Large;
}

static ImageOptions Look(const UIDarklyButton::Options& options) {
    const bool large = IsLarge(options);
    const float height = large ? UIDarklyButton::LARGE_HEIGHT : UIDarklyButton::SMALL_HEIGHT;
    const Rectangle rect = AcrossTop(options.Top, height, 66, 67);
    if (options.Disabled) return RoundBox(rect, UITheme::Paint("tint"), large ? 56 : 52);
    // The picture's name is put together from size and colour, such as kv9_darkButtonLargeWhite,
    // so a new colour needs a picture for each size it is used in.
    const std::string size = large ? "Large" : "Small", colour(NAMES_OF<COLOR>[static_cast<int>(options.Colour)]);
    return {.Rect = rect, .Picture = UIImageHub::ImageForString("kv9_darkButton" + size + colour)};
}

UIDarklyButton::UIDarklyButton(Node& parent, Options options)
    : TuvoButton(
          parent,
          {.Look = Look(options), .OnClickMethod = options.OnClickMethod, .Disabled = options.Disabled, .Radius = 54}) {
    const bool isBright = options.Colour == COLOR::Yellow || options.Colour == COLOR::White;
    // Disabled goes before the colour, here as in Look: a disabled yellow button gets soft ink on
    // a tinted box, not dark ink.
    const Tavrine::Colour ink = options.Disabled ? UITheme::Paint("soft") : isBright ? Rgb(0x10181C) : White;
    // A small button ignores its second line.
    const bool hasSecondLine = IsLarge(options) && !options.SecondLine.empty();
    std::string text = options.Text;
    if (!options.Bracket.empty()) text += "<font=\"medium\"> (" + options.Bracket + ")</font>";
    const float size = IsLarge(options) ? 63 : 57;
    FirstLine = &Add<TuvoText>({.Rect = Fill(50, 0, 50, hasSecondLine ? 84 : 12),  // above the darker lower edge
                                .Text = text,
                                .Style = {.Font = FontsEnum::Bold, .Size = size, .Colour = ink, .SingleLine = true},
                                .Emoji = options.Emoji,
                                .EmojiSize = size * 1.2f,
                                .EmojiSpacing = 20});
    if (!hasSecondLine) return;
    Add<Label>({.Rect = AcrossBottom(40, 58, 50, 50),
                .Text = options.SecondLine,
                .Style = {.Font = FontsEnum::Medium, .Size = 48, .Colour = ink, .SingleLine = true}});
}

}  // namespace Tavrine
