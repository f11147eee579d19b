#include "Gallery.h"
#include "content/SampleTexts.h"
#include "core/Random.h"

namespace Tavrine {
using namespace Engine;

namespace {

constexpr Colour Ink = Rgb(0x15323B), Soft = Rgb(0x7A8F96);
constexpr TextStyle Text = {
    .Size = 27, .Colour = Ink, .Alignment = TextAlignmentEnum::left, .Vertical = VERTICAL_ALIGNMENT::TOP};
constexpr TextStyle Caption = {.Size = 20, .Colour = Soft, .Alignment = TextAlignmentEnum::left};
constexpr float COLUMN = 580;

// As many events as fit, the way the tables tell them: the card on the left, what the log remembers on the right.
// Each page draws others.
template <int PAGE>
void ShowTexts(Stage& stage) {
    Node& page = stage.Root().Add<Image>({.Rect = Fill(), .Colour = Rgb(0xF8FAF5)});
    GameReference::SeedRandom(PAGE);
    float top = 20;
    for (const SampleText& sample : GetSampleTexts(40)) {
        const float height =
            std::max(MeasureText(sample.Card, Text, COLUMN).y, MeasureText(sample.Log, Text, COLUMN).y) + 10;
        if (top + 24 + height > 2190) break;
        page.Add<Label>({.Rect = TopLeft(30, top, COLUMN, 24), .Text = sample.Table, .Style = Caption});
        page.Add<Label>({.Rect = TopLeft(30, top + 26, COLUMN, height), .Text = sample.Card, .Style = Text});
        page.Add<Label>({.Rect = TopLeft(640, top + 26, COLUMN, height), .Text = sample.Log, .Style = Text});
        top += height + 44;
    }
}

const GalleryPage pages[] = {
    {"texts-1", ShowTexts<1>}, {"texts-2", ShowTexts<2>}, {"texts-3", ShowTexts<3>}, {"texts-4", ShowTexts<4>}};

}  // namespace
}  // namespace Tavrine
