/*
 * Turns pairs of strings into striped rows whose heights follow from their measured texts. The
 * constructor builds a label for each usable pair and then calls SetWidth, which measures twice:
 * once for the longest line, once for the heights at the width they all share.
 */
#include "ui/kit/TuvoTable.h"

#include "engine/Image.h"
#include "engine/Label.h"

namespace Tavrine {

using namespace Engine;

static std::string RowText(const std::string& key, const std::string& value) {
    const std::string text = "<b>" + Escaped(key) + ": </b>";
    // Just the first character decides: "-500" turns red, "5-3" stays plain. Key and value are
    // escaped before the tags go around them.
    if (!value.starts_with("-")) return text + Escaped(value);
    const Colour red = UITheme::ColorForItem(THEME_COLOR::HERO_BAR_BANK_BALANCE_NEGATIVE_TEXT);
    return text + "<color=#" + ColorToHex(red) + ">" + Escaped(value) + "</color>";
}

TuvoTable::TuvoTable(Node& parent, Options options)
    : Node(parent, {.Rect = options.Rect,
                    .Group = {.Direction = GROUP::VERTICAL, .ControlWidth = true, .ControlHeight = true},
                    .Layout = options.Layout,
                    .Fit = {.Height = true}}),
      horizontalInset(options.HorizontalInset),
      verticalInset(options.VerticalInset) {
    TextStyle style = options.Style;
    style.Alignment = TextAlignmentEnum::left;
    for (const auto& [key, value] : options.Rows) {
        if (key.empty() || value.empty()) continue;
        // The stripe follows the count of rows built so far, not the place in Rows, so a pair that
        // was left out doesn't put two equal stripes together.
        auto& row = Add<Image>({.Colour = texts.size() % 2 ? options.SecondaryColour : options.PrimaryColour});
        texts.push_back(&row.Add<Label>({.Text = RowText(key, value), .Style = style}));
    }
    SetWidth(options.DesiredWidth);
}

// All texts are as wide as the longest line, so that they stand in the middle and still begin in one column.
void TuvoTable::SetWidth(float width) {
    const float room = width - horizontalInset;
    float longest = 0;
    for (const Label* text : texts) longest = std::max(longest, MeasureText(text->Text, text->Style, room).x);
    // Rounding up and adding 1 leaves slack for the longest line: 300.4 becomes 302. The room
    // still sets the limit.
    longest = std::min(room, std::ceil(longest) + 1);
    for (Label* text : texts) {
        const float height = MeasureText(text->Text, text->Style, longest).y;
        text->Rect = Centred(longest, height);
        text->Parent()->Layout.PreferredHeight = height + verticalInset;
    }
}

}  // namespace Tavrine
