#include "ui/kit/UIStone.h"

#include "core/text/Letters.h"
#include "engine/Label.h"
#include "engine/ScrollView.h"
#include "meta/Grave.h"
#include "ui/kit/TuvoBarGraph.h"
#include "ui/kit/TuvoTable.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;

// Gold ribbons are written on in brown, all others in white.
static Tavrine::Colour RibbonText(BADGE_TYPE badge) {
    static constexpr int Gold[] = {3, 7, 10, 17, 19, 21};
    return std::ranges::find(Gold, static_cast<int>(badge)) == std::end(Gold) ? White : Rgb(0x3B2A00);
}

static PicturePtr Granite(const Grave& grave) {
    const bool cat = grave.SuperPetType == SUPER_PET_TYPE::CAT;
    return ImageForString(cat ? "kv9_obituaryBackground-cat" : "kv9_obituaryBackground-dog");
}

UIStone::UIStone(Node& parent, Options options)
    : Image(parent, {.Rect = TopLeft(66, options.Top, 1110, 1900), .Picture = Granite(*options.Data), .Solid = false}) {
    const Grave& grave = *options.Data;
    Add<Label>({.Rect = AcrossTop(190, 120, 60, 60),
                .Text = Escaped(grave.Name),
                .Style = {.Font = FontsEnum::Heavy, .Size = 104, .Colour = Chiselled, .SingleLine = true}});
    Add<Label>({.Rect = AcrossTop(310, 50),
                .Text = "AGED " + Letters::ToUpper(grave.AgeString()),
                .Style = {.Font = FontsEnum::Medium, .Size = 42, .Colour = Chiselled, .LetterSpacing = 6}});
    auto& sash =
        Add<Image>({.Rect = TopLeft(-40, 404, 1190, 150),
                    .Picture = ImageForString("kv9_obituarySash" + std::to_string(static_cast<int>(grave.Badge))),
                    .Solid = false});
    sash.Add<Label>({.Rect = AcrossTop(32, 74),
                     .Text = grave.BadgeString(),
                     .Style = {.Font = FontsEnum::Bold, .Size = 60, .Colour = RibbonText(grave.Badge)}});
    CarveFacts(grave, options.FactsHeight);
}

void UIStone::CarveFacts(const Grave& grave, float height) {
    std::vector<std::pair<std::string, std::string>> rows = {{"Animal", grave.AnimalString()},
                                                             {"Residence", grave.PlaceOfResidenceString}};
    for (const auto& [name, count] :
         {std::pair("Offspring", grave.Offspring), {"Mates", grave.Mates}, {"Lovers", grave.Lovers}}) {
        if (count > 0) rows.emplace_back(name, std::to_string(count));
    }
    if (grave.AverageValueString() != "0") rows.emplace_back("Average Value", grave.AverageValueString());

    auto& scroller = Add<ScrollView>({.Rect = AcrossTop(598, height, 84, 84), .Bar = Weathered.WithAlpha(0.4f)});
    Node& content = scroller.Content();
    auto& table = content.Add<TuvoTable>({.Rect = AcrossTop(0, 0),
                                          .Rows = std::move(rows),
                                          .Style = {.Size = 44, .Colour = Chiselled, .LineHeight = 58 / 44.0f},
                                          .PrimaryColour = Clear,
                                          .SecondaryColour = Clear,
                                          .HorizontalInset = 60,
                                          .VerticalInset = 0});
    float top = table.PreferredHeight() + 40;

    const TextStyle style = {.Size = 44, .Colour = Weathered, .LineHeight = 58 / 44.0f};
    const float textHeight = MeasureText(Escaped(grave.ObituaryString), style, 822).y;
    content.Add<Label>(
        {.Rect = AcrossTop(top, textHeight, 60, 60), .Text = Escaped(grave.ObituaryString), .Style = style});
    top += textHeight + 52;

    if (!std::isnan(grave.AvgHappiness) && !std::isnan(grave.AvgLove)) {
        for (const auto& [name, value] : {std::pair("Happiness", grave.AvgHappiness), {"Love", grave.AvgLove}}) {
            content.Add<Label>(
                {.Rect = TopLeft(71, top, 220, 55),
                 .Text = name,
                 .Style = {
                     .Font = FontsEnum::Bold, .Size = 44, .Colour = Chiselled, .Alignment = TextAlignmentEnum::right}});
            content.Add<TuvoBarGraph>({.Rect = TopLeft(317, top, 554, 55),
                                       .Value = value,
                                       .Bar = GameReference::GetUIBarGraphColorForValueAndColorScheme(
                                           value, BAR_GRAPH_COLOR_SCHEME::LOW_IS_RED),
                                       .Background = Black.WithAlpha(0.35f)});
            top += 77;
        }
    }
    content.Rect.Size.y = top - 22;
}

}  // namespace Tavrine
