/*
 * Draws and measures a picture and a text as one block. EmojiRoom ties the parts together: it is
 * taken off the width before the text is measured and added again to place it, and it is 0 without
 * a picture.
 */
#include "ui/kit/TuvoText.h"

#include "engine/Brush.h"

namespace Tavrine {

using namespace Engine;

TuvoText::TuvoText(Node& parent, Options options)
    : Label(parent, {.Rect = options.Rect,
                     .Text = std::move(options.Text),
                     .Style = options.Style,
                     .Fit = options.Fit,
                     .Layout = options.Layout}),
      Emoji(std::move(options.Emoji)),
      EmojiSize(options.EmojiSize),
      EmojiSpacing(options.EmojiSpacing) {}

void TuvoText::Draw(Brush& brush) {
    if (!Emoji) return Label::Draw(brush);
    const float room = std::max(0.0f, Width() - EmojiRoom());
    const float textWidth = std::min(room, MeasureText(Text, Style, Style.SingleLine ? 0 : room).x);
    // With a width of 500, a picture of 80 and a spacing of 48, the room is 372. A text of 200
    // leaves 172 to spare, so centred the picture starts at 86 and the text at 214.
    const float spare = room - textWidth;
    const float left = Style.Alignment == TextAlignmentEnum::left     ? 0
                       : Style.Alignment == TextAlignmentEnum::center ? spare / 2
                                                                      : spare;
    // The height follows from the picture's own proportions, with EmojiSize as its width.
    const float height = EmojiSize * Emoji->Height() / Emoji->Width();
    brush.Draw(Emoji, {left, (Height() - height) / 2, EmojiSize, height});
    brush.Write(Text, Style, {left + EmojiRoom(), 0, textWidth + 1, Height()});  // a breath wider, so it never wraps
}

float TuvoText::ContentWidth() const {
    return EmojiRoom() + Label::ContentWidth();
}

float TuvoText::ContentHeight() const {
    // The width for wrapping stays at 1 or more, even when the picture takes up the whole node.
    const float width = std::max(1.0f, Width() - EmojiRoom());
    const float text = MeasureText(Text, Style, Style.SingleLine ? 0 : width).y;
    return Emoji ? std::max(text, EmojiSize) : text;
}

}  // namespace Tavrine
