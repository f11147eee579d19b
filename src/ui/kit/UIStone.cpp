/*
 * Builds a gravestone from a Grave: name, age and ribbon at fixed places, then facts and bars that
 * share the space below. CarveFacts tries smaller and smaller letters until table and obituary
 * fit, and its final height decides where CarveBars begins. Everything happens in the constructor,
 * and the stone keeps no pointer to the Grave afterwards.
 */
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
    // The list holds the numeric values of BADGE_TYPE, so it has to change along with the order of
    // that enum.
    return std::ranges::find(Gold, static_cast<int>(badge)) == std::end(Gold) ? White : Rgb(0x3B2A00);
}

static PicturePtr Granite(const Grave& grave) {
    const bool cat = grave.SuperPetType == SUPER_PET_TYPE::CAT;
    return ImageForString(cat ? "kv9_obituaryBackground-cat" : "kv9_obituaryBackground-dog");
}

// Data must point to a Grave, though its default is null: it is read for the background before the
// body even starts.
UIStone::UIStone(Node& parent, Options options)
    : Image(parent, {.Rect = TopLeft(66, options.Top, 1110, 1900), .Picture = Granite(*options.Data), .Solid = false}) {
    const Grave& grave = *options.Data;
    Add<Label>({.Rect = AcrossTop(190, 120, 130, 130),
                .Text = Escaped(grave.Name),
                .Style = {.Font = FontsEnum::Heavy, .Size = 104, .Colour = Chiselled, .SingleLine = true}});
    Add<Label>({.Rect = AcrossTop(310, 50),
                .Text = "AGED " + Letters::ToUpper(grave.AgeString()),
                .Style = {.Font = FontsEnum::Medium, .Size = 42, .Colour = Chiselled, .LetterSpacing = 6}});
    // The badge's number is part of the picture's name, so badge 3 takes kv9_obituarySash3. At
    // 1190 the sash is wider than the stone's 1110 and stands out by 40 on both sides.
    auto& sash =
        Add<Image>({.Rect = TopLeft(-40, 404, 1190, 150),
                    .Picture = ImageForString("kv9_obituarySash" + std::to_string(static_cast<int>(grave.Badge))),
                    .Solid = false});
    sash.Add<Label>({.Rect = AcrossTop(32, 74),
                     .Text = grave.BadgeString(),
                     .Style = {.Font = FontsEnum::Bold, .Size = 60, .Colour = RibbonText(grave.Badge)}});
    CarveFacts(grave);
}

// TextWidth follows from the layout in CarveFacts: 1110 less 84 on both sides is 942, less 60 on
// both sides is 822. If an inset changes, it has to change too, or the measured height is wrong.
constexpr float FactsTop = 598, FactsHeight = 932, TextWidth = 822, BarStep = 77, OverText = 46, OverBars = 60;

static TextStyle CarvedStyle(float size, const Tavrine::Colour& colour) {
    // The line height is a ratio, so it shrinks with the letters. The f matters: 58 / 44 in whole
    // numbers would be 1.
    return {.Size = size, .Colour = colour, .LineHeight = 58 / 44.0f};
}

// The bars are always in sight, below the text. A long text is written smaller, and what is still too much is scrolled.
void UIStone::CarveFacts(const Grave& grave) {
    // An empty text needs no check here, as TuvoTable leaves out such rows.
    std::vector<std::pair<std::string, std::string>> rows = {{"Animal", grave.AnimalString()},
                                                             {"Residence", grave.PlaceOfResidenceString}};
    for (const auto& [name, count] :
         {std::pair("Offspring", grave.Offspring), {"Mates", grave.Mates}, {"Lovers", grave.Lovers}}) {
        if (count > 0) rows.emplace_back(name, std::to_string(count));
    }
    if (grave.AverageValueString() != "0") rows.emplace_back("Average Value", grave.AverageValueString());

    // If either value is not a number, both bars are left out and the facts get the whole height.
    const bool hasBars = !std::isnan(grave.AvgHappiness) && !std::isnan(grave.AvgLove);
    // The gap above the bars, the step to the second one and its height of 55 make 192, which
    // leaves 740 of 932. Even with a full scroller the second bar then ends exactly at the bottom
    // of the area, at 1530.
    const float room = FactsHeight - (hasBars ? OverBars + BarStep + 55 : 0);
    auto& scroller = Add<ScrollView>({.Rect = AcrossTop(FactsTop, room, 84, 84), .Bar = Weathered.WithAlpha(0.4f)});
    Node& content = scroller.Content();
    const std::string obituary = Escaped(grave.ObituaryString);
    for (const float size : {44, 41, 38, 35, 32}) {
        // Each try builds the content from nothing, so what the larger size left behind has to go
        // first.
        content.DestroyChildren();
        auto& table = content.Add<TuvoTable>({.Rect = AcrossTop(0, 0),
                                              .Rows = rows,
                                              .Style = CarvedStyle(size, Chiselled),
                                              .PrimaryColour = Clear,
                                              .SecondaryColour = Clear,
                                              .HorizontalInset = 60,
                                              .VerticalInset = 0});
        const TextStyle style = CarvedStyle(size, Weathered);
        // The table breaks its lines in its constructor, so its height is known here and the
        // obituary can start 46 below it.
        const float top = table.PreferredHeight() + OverText, textHeight = MeasureText(obituary, style, TextWidth).y;
        content.Add<Label>({.Rect = AcrossTop(top, textHeight, 60, 60), .Text = obituary, .Style = style});
        content.Rect.Size.y = top + textHeight;
        // The first size that fits stays. If none does, the loop ends with 32 and the content
        // remains higher than the room.
        if (content.Rect.Size.y <= room) break;
    }
    // Short content pulls the bars up: at a height of 500 they start at 598 + 500 + 60 = 1158.
    scroller.Rect.Size.y = std::min(room, content.Rect.Size.y);
    if (hasBars) CarveBars(grave, FactsTop + scroller.Rect.Size.y + OverBars);
}

void UIStone::CarveBars(const Grave& grave, float top) {
    for (const auto& [name, value] : {std::pair("Happiness", grave.AvgHappiness), {"Love", grave.AvgLove}}) {
        Add<Label>(
            {.Rect = TopLeft(155, top, 220, 55),
             .Text = name,
             .Style = {
                 .Font = FontsEnum::Bold, .Size = 44, .Colour = Chiselled, .Alignment = TextAlignmentEnum::right}});
        Add<TuvoBarGraph>(
            {.Rect = TopLeft(401, top, 554, 55),
             .Value = value,
             .Bar = GameReference::GetUIBarGraphColorForValueAndColorScheme(value, BAR_GRAPH_COLOR_SCHEME::LOW_IS_RED),
             .Background = Black.WithAlpha(0.35f),
             .Edge = Clear});
        // top is the function's own copy, so the second bar lands 77 below the first and the
        // caller's value is untouched.
        top += BarStep;
    }
}

}  // namespace Tavrine
