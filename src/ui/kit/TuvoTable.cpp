#include "ui/kit/TuvoTable.h"

#include "engine/Image.h"
#include "engine/Label.h"

namespace Tavrine {

using namespace Engine;

static std::string RowText(const std::string& key, const std::string& value) {
    const std::string text = "<b>" + Escaped(key) + ": </b>";
    if (!value.starts_with("-")) return text + Escaped(value);
    const Colour red = UITheme::ColorForItem(THEME_COLOR::HERO_BAR_BANK_BALANCE_NEGATIVE_TEXT);
    return text + "<color=#" + ColorToHex(red) + ">" + Escaped(value) + "</color>";
}

TuvoTable::TuvoTable(Node& parent, Options options)
    : Node(parent, {.Rect = options.Rect,
                    .Group = {.Direction = GROUP::VERTICAL,
                              .ControlWidth = true,
                              .ControlHeight = true,
                              .ForceExpandWidth = true},
                    .Layout = options.Layout,
                    .Fit = {.Height = true}}) {
    const float room = options.DesiredWidth - options.HorizontalInset;
    TextStyle style = options.Style;
    style.Alignment = TextAlignmentEnum::left;

    // All texts are as wide as the widest first line, so that they stand in the middle and still begin in one column.
    std::vector<std::string> texts;
    float width = 0;
    for (const auto& [key, value] : options.Rows) {
        if (key.empty() || value.empty()) continue;
        texts.push_back(RowText(key, value));
        const float firstLine = LayOutText(texts.back(), style, room)->Lines.front().Width;
        width = std::min(room, std::max(width, std::ceil(firstLine) + 1));
    }

    for (size_t i = 0; i < texts.size(); i++) {
        const float height = MeasureText(texts[i], style, width).y;
        auto& row = Add<Image>({.Colour = i % 2 ? options.SecondaryColour : options.PrimaryColour,
                                .Layout = {.PreferredHeight = height + options.VerticalInset}});
        row.Add<Label>({.Rect = Centred(width, height), .Text = std::move(texts[i]), .Style = style});
    }
}

}  // namespace Tavrine
