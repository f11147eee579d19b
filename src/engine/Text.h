#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Colour.h"
#include "engine/Geometry.h"

// Texts and their measures. All texts are UTF-8 and may hold markup:
//
//     <b>bold</b>  <i>italic</i>  <u>underlined</u>  <color=#AF4412> or <color=white>  <size=57>  <font="bold">
//
// </color>, </size> and </font> go back to what was before. A tag may stay open; one that isn't known is shown as it
// stands. Names that a player typed go through Escaped() before they are put into a text.
namespace Tavrine::Engine {

enum class FontsEnum { Bold = 0, BoldItalic = 1, Demi = 2, Heavy = 3, Italic = 4, Medium = 5, Regular = 6 };
enum class TextAlignmentEnum { left = 513, center = 514, right = 516 };
enum class VERTICAL_ALIGNMENT { TOP, MIDDLE, BOTTOM };

// How a text looks. Screens keep the ones they use often as constants:
//     constexpr TextStyle RowTitle = {.Font = FontsEnum::Bold, .Size = 56, .Alignment = TextAlignmentEnum::left};
struct TextStyle {
    FontsEnum Font = FontsEnum::Regular;
    float Size = 50;
    Engine::Colour Colour = Black;
    TextAlignmentEnum Alignment = TextAlignmentEnum::center;  // which wraps into lines of about the same length
    VERTICAL_ALIGNMENT Vertical = VERTICAL_ALIGNMENT::MIDDLE;
    bool SingleLine = false;  // doesn't wrap, and shrinks to no less than 40 % until it fits its width
    bool Underlined = false;
    float LineHeight = 1.2f;  // from one baseline to the next, in font sizes
    float LetterSpacing = 0;  // units between letters, for headings in capitals

    bool operator==(const TextStyle&) const = default;
};

// The size of a text, in units. A width of 0 means that there is all the room it wants. Cheap: words are measured once.
Vec2 MeasureText(std::string_view text, const TextStyle& style, float width = 0);

std::string Escaped(std::string_view typed);   // shown as it was typed, markup and all; twice does no harm
std::string PlainText(std::string_view text);  // without its markup
std::string ColorToHex(const Colour& colour);  // six digits, as they stand behind "<color=#"

// ---- A text put into lines, for those who draw it

struct TextRun {  // a piece of one line in one look
    std::string Text;
    FontsEnum Font;
    float Size;
    Engine::Colour Colour;
    bool Underlined;
    float x, Width;
};

struct TextLine {
    std::vector<TextRun> Runs;
    float Width = 0;
    float Baseline = 0;  // below the top of the text
};

struct TextBlock {
    std::vector<TextLine> Lines;
    float Width = 0, Height = 0;  // of the lines as they stand, before they are aligned
    float Scale = 1;              // below 1 when a single line had to shrink
};

// Shared and kept for a while, so asking for the same text in every frame costs next to nothing.
std::shared_ptr<const TextBlock> LayOutText(std::string_view text, const TextStyle& style, float width);

}  // namespace Tavrine::Engine
