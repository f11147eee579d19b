#include <span>

#include "../tables/SampleTexts.h"
#include "Gallery.h"

namespace Tavrine {
using namespace Engine;

namespace {

constexpr Colour Ink = Rgb(0x15323B), Soft = Rgb(0x7A8F96);
constexpr TextStyle Text = {
    .Size = 30, .Colour = Ink, .Alignment = TextAlignmentEnum::left, .Vertical = VERTICAL_ALIGNMENT::TOP};
constexpr TextStyle Caption = {.Size = 20, .Colour = Soft, .Alignment = TextAlignmentEnum::left};
constexpr float COLUMN = 580;

// The card on the left, what the log remembers on the right, in the largest letters with which all fit.
void Show(Stage& stage, std::span<const SampleText> samples) {
    constexpr float MARGIN = 20, CAPTION = 26, GAP = 28;
    TextStyle text = Text;
    const auto heightOf = [&](const SampleText& sample) {
        return std::max(MeasureText(sample.Card, text, COLUMN).y, MeasureText(sample.Log, text, COLUMN).y);
    };
    const auto allFit = [&] {
        float total = 2 * MARGIN;
        for (const SampleText& sample : samples) total += CAPTION + heightOf(sample) + GAP;
        return total <= 2208;
    };
    while (!allFit() && text.Size > 12) text.Size--;

    Node& page = stage.Root().Add<Image>({.Rect = Fill(), .Colour = Rgb(0xF8FAF5)});
    float top = MARGIN;
    for (const SampleText& sample : samples) {
        const float height = heightOf(sample) + GAP;
        page.Add<Label>({.Rect = TopLeft(30, top, COLUMN, CAPTION), .Text = sample.Table, .Style = Caption});
        top += CAPTION;
        page.Add<Label>({.Rect = TopLeft(30, top, COLUMN, height), .Text = sample.Card, .Style = text});
        page.Add<Label>({.Rect = TopLeft(640, top, COLUMN, height), .Text = sample.Log, .Style = text});
        top += height;
    }
}

// Fifty cards with their lines in the log, ten to a page.
template <int PAGE>
void ShowCards(Stage& stage) {
    const std::vector<SampleText> cards = GetSampleCards(10 * PAGE);
    Show(stage, std::span(cards).last(std::min<size_t>(cards.size(), 10)));
}

// Also what only a card or only the log tells.
void ShowAnyTexts(Stage& stage) {
    Show(stage, GetSampleTexts(15));
}

const GalleryPage pages[] = {{"texts-1", ShowCards<1>}, {"texts-2", ShowCards<2>}, {"texts-3", ShowCards<3>},
                             {"texts-4", ShowCards<4>}, {"texts-5", ShowCards<5>}, {"texts-any", ShowAnyTexts}};

}  // namespace
}  // namespace Tavrine
