/*
 * Builds the gallery page "stage", which puts the engine's drawing to work on one tall sheet:
 * plain and tinted rectangles, sliced pictures, aligned text, markup, scrolling lists and nested
 * groups. ShowStage adds a background, then calls Section for one band after another; Section
 * returns the white sheet of its band, and the samples are placed relative to that sheet. The
 * bands don't measure each other: their tops are fixed numbers, so a higher band means moving
 * those below it. One picture from RoundedBox is shared by the picture samples and the buttons.
 */
#include <cmath>

#include "Gallery.h"

namespace Tavrine {
using namespace Engine;

namespace {

constexpr Colour Paper = Rgb(0xF8FAF5), Sheet = Rgb(0xFFFFFF), Ink = Rgb(0x15323B), Soft = Rgb(0x3F5E66);
constexpr Colour Choice = Rgb(0x17677A), Deep = Rgb(0x0E4A59), Toy = Rgb(0xDFE93B), Rope = Rgb(0xF58A3C);

constexpr TextStyle Body = {.Size = 38, .Colour = Ink, .Alignment = TextAlignmentEnum::left};
constexpr TextStyle Heading = {
    .Font = FontsEnum::Bold, .Size = 32, .Colour = Soft, .Alignment = TextAlignmentEnum::left};

// A rounded box with a darker lower edge, white so that it can be tinted.
PicturePtr RoundedBox() {
    constexpr int Size = 120;
    std::vector<uint8_t> rgba;
    for (int y = 0; y < Size; y++) {
        for (int x = 0; x < Size; x++) {
            // Distance is measured from a square that reaches 20 from the centre, which leaves
            // corners with a radius of 40. On the left edge halfway down, dx is 59.5 - 20 = 39.5
            // and dy is 0.
            const float dx = std::max(std::abs(x - 59.5f) - 20, 0.0f), dy = std::max(std::abs(y - 59.5f) - 20, 0.0f);
            // The last step before the edge is a fraction, which smooths the outline: a distance
            // of 39.5 gives 0.5 and an alpha of 127, while the outermost corner pixel, at about
            // 55.9, is clamped to 0.
            const float inside = std::clamp(40 - std::sqrt(dx * dx + dy * dy), 0.0f, 1.0f);
            // Rows 85 to 119 are the dark ones, so they lie wholly within the lower slicing border
            // of 50 used below and keep their height when the box is stretched.
            const uint8_t level = y > 84 ? 190 : 255;
            rgba.insert(rgba.end(), {level, level, level, static_cast<uint8_t>(inside * 255)});
        }
    }
    return std::make_shared<Picture>(Size, Size, rgba.data());
}

// A band takes up 46 + height: the heading, 40 high, a gap of 6 and the sheet. The first one, at
// 20 with a height of 200, ends at 266, and the next starts at 290.
Node& Section(Node& page, float top, float height, std::string title) {
    page.Add<Label>({.Rect = AcrossTop(top, 40, 40, 40), .Text = std::move(title), .Style = Heading});
    return page.Add<Image>({.Rect = AcrossTop(top + 46, height, 40, 40), .Colour = Sheet});
}

void ShowStage(Stage& stage) {
    Node& page = stage.Root().Add<Image>({.Rect = Fill(), .Colour = Paper});
    const PicturePtr box = RoundedBox();

    Node& boxes = Section(page, 20, 200, "Rectangles: anchored, stretched, turned, half opaque");
    boxes.Add<Image>({.Rect = TopLeft(20, 20, 160, 100), .Colour = Choice});
    boxes.Add<Image>({.Rect = BottomRight(20, 20, 160, 100), .Colour = Rope});
    // The inset of 220 on both sides keeps the strip clear of the corner boxes, which reach 20 +
    // 160 = 180 inwards.
    boxes.Add<Image>({.Rect = AcrossBottom(10, 20, 220, 220), .Colour = Toy});
    boxes.Add<Image>({.Rect = Centred(200, 80), .Colour = Deep}).Rotation = 12;
    // The shift of 160 is less than the width of 200, so this box overlaps the turned one, which
    // shows through it.
    boxes.Add<Image>({.Rect = Centred(200, 80, 160), .Colour = Rope.WithAlpha(0.5f)});

    Node& pictures = Section(page, 290, 240, "Pictures: own size, sliced, tinted, squeezed, mirrored, turned");
    pictures.Add<Image>({.Rect = TopLeft(20, 20, 120, 120), .Picture = box});
    pictures.Add<Image>({.Rect = TopLeft(20, 20, 120, 120), .Picture = box, .Colour = Choice});
    // Borders of 50 take in the whole rounded corner of 40, so the corners stay round while the
    // middle 20 by 20 pixels stretch to 300 by 100.
    pictures.Add<Image>(
        {.Rect = TopLeft(160, 20, 400, 200), .Picture = box, .Colour = Choice, .Border = {50, 50, 50, 50}});
    // At a height of 50 there is no room for an upper and a lower border of 50 each, so here the
    // borders themselves have to give way.
    pictures.Add<Image>(
        {.Rect = TopLeft(580, 20, 200, 50), .Picture = box, .Colour = Rope, .Border = {50, 50, 50, 50}});
    // Without a border the whole picture is scaled, so its corners shrink to half along with the
    // rest.
    pictures.Add<Image>({.Rect = TopLeft(580, 90, 60, 60), .Picture = box, .Colour = Deep});
    // The negative vertical scale turns the box upside down, which puts its dark edge on top.
    pictures.Add<Image>({.Rect = Centred(60, 60, 110), .Picture = box, .Colour = Deep}).Scale = {1, -1};
    pictures
        .Add<Image>({.Rect = TopLeft(840, 60, 240, 120), .Picture = box, .Colour = Choice, .Border = {50, 50, 50, 50}})
        .Rotation = -10;

    Node& aligned = Section(page, 600, 260, "Text: left, centre, right; top, middle, bottom");
    int column = 0;
    for (const auto across : {TextAlignmentEnum::left, TextAlignmentEnum::center, TextAlignmentEnum::right}) {
        Node& frame = aligned.Add<Image>({.Rect = TopLeft(20 + 380 * column, 20, 360, 220), .Colour = Paper});
        // The column number also serves as the vertical alignment, so the three frames run
        // diagonally through both enums: left with value 0, centre with 1, right with 2.
        // Reordering VERTICAL_ALIGNMENT would change this page without an error.
        frame.Add<Label>(
            {.Rect = Fill(10, 10, 10, 10),
             .Text = "The towel has your name on it.",
             .Style = {
                 .Size = 38, .Colour = Ink, .Alignment = across, .Vertical = static_cast<VERTICAL_ALIGNMENT>(column)}});
        column++;
    }

    Node& rich = Section(page, 920, 330, "Markup, typed names, a line that shrinks, spaced capitals");
    // Tags that are closed, a tag with a quoted value and an unclosed unknown one stand side by
    // side. The name passes through Escaped because its own <b> is meant to be read as text.
    rich.Add<Label>({.Rect = AcrossTop(10, 150, 20, 20),
                     .Text = "<b>Maeve</b> has <i>run</i> a <u>bath</u>. <color=#AF4412>It is warm</color>, "
                             "and <size=57f>deep</size>. "
                             "You <font=\"heavy\">will</font> smell of lavender, <typo>and " +
                             Escaped("<b>Tom</b>") + " will laugh.",
                     .Style = Body});
    // These 43 characters have 400 units, about 9 for each, far less than size 50 needs; as the
    // text may not wrap, it has to shrink.
    rich.Add<Label>({.Rect = TopLeft(20, 180, 400, 60),
                     .Text = "One line that is far too long for its place",
                     .Style = {.Size = 50, .Colour = Ink, .SingleLine = true}});
    rich.Add<Label>({.Rect = TopLeft(460, 180, 600, 60),
                     .Text = "ACTIVITIES",
                     .Style = {.Font = FontsEnum::Heavy, .Size = 52, .Colour = Deep, .LetterSpacing = 3}});
    // Letters with marks, curly quotes, a dash, an ellipsis, the overhanging j and the ffi
    // sequence show gaps in a font or faults in spacing.
    rich.Add<Label>({.Rect = TopLeft(20, 250, 1100, 60),
                     .Text = "Żółć Çelik Ångström Šárka – “quoted” … Jürgen’s jjj ffi",
                     .Style = Body});

    Node& lists = Section(page, 1310, 420, "Scrolling: cut off at the edges; the second one is scrolled to its end");
    for (int i = 0; i < 2; i++) {
        auto& list =
            lists.Add<ScrollView>({.Rect = TopLeft(20 + 570 * i, 20, 550, 380), .Background = Paper, .Bar = Soft});
        // The group gives the rows their width, which is why they are created with a width of 0,
        // and the fit below makes the content as high as its rows. Eight rows of 90 with seven
        // gaps of 6 come to 762 before padding, twice the visible 380, so there is something to
        // scroll.
        list.Content().Group = {
            .Direction = GROUP::VERTICAL, .Spacing = 6, .Padding = {10, 24, 10, 10}, .ControlWidth = true};
        list.Content().Fit.Height = true;
        for (int row = 1; row <= 8; row++) {
            auto& entry = list.Content().Add<Image>({.Rect = {.Size = {0, 90}}, .Colour = row % 2 ? Sheet : Toy});
            entry.Add<Label>({.Rect = Fill(20), .Text = "Row " + std::to_string(row), .Style = Body});
        }
        if (i == 1) {
            // The end of the list depends on the height of the content, so the rows just added
            // must be laid out before the position is set.
            list.Content().LayOut();
            list.SetNormalizedPosition(0);
        }
    }

    Node& groups = Section(page, 1790, 170, "A row: buttons as wide as their words");
    groups.Group = {.Direction = GROUP::HORIZONTAL,
                    .Spacing = 14,
                    .Padding = {20, 20, 20, 20},
                    .Alignment = MiddleCenter,
                    .ControlWidth = true,
                    .ControlHeight = true};
    for (const char* word : {"Bark", "Hide under the bed", "Lick"}) {
        // Sizes pass from the inside out: the word sets the size of its label, the button adds its
        // padding, and the row places buttons of different widths side by side.
        auto& button = groups.Add<Button>({.Look = {.Picture = box, .Colour = Choice, .Border = {50, 50, 50, 50}}});
        button.Group = {.Direction = GROUP::VERTICAL,
                        .Padding = {30, 30, 10, 20},
                        .Alignment = MiddleCenter,
                        .ControlWidth = true,
                        .ControlHeight = true};
        button.Add<Label>({.Text = word, .Style = {.Size = 44, .Colour = White}});
    }
}

const GalleryPage stagePage("stage", ShowStage);

}  // namespace
}  // namespace Tavrine
