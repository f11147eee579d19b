#include <gtest/gtest.h>

#include "engine/Text.h"

namespace Tavrine::Engine {
namespace {

std::string LinesOf(const TextBlock& block) {
    std::string all;
    for (const TextLine& line : block.Lines) {
        for (const TextRun& run : line.Runs) all += run.Text;
        all += "|";
    }
    return all;
}

TEST(Text, MarkupIsReadAndEverythingElseIsShown) {
    const struct {
        std::string Text, Plain;
        size_t Runs;
    } cases[] = {
        {"plain", "plain", 1},
        {"<b>bold</b> and <i>not</i>", "bold and not", 3},
        {"<color=red>red<color=#00FF00>green</color>red</color>black", "redgreenredblack", 4},
        {"<size=57f>left open", "left open", 1},
        {"<font=\"Some-Bold Name\">title</font> (rest)", "title (rest)", 2},
        {"<font=\"nobody\">x", "<font=\"nobody\">x", 1},
        {"a < b, <typo> </b> <color=puce>", "a < b, <typo>  <color=puce>", 1},
        {"<", "<", 1},
        {Escaped("<b>Tom</b> & <3"), "<b>Tom</b> & <3", 1},
        {Escaped(Escaped("<b>")), "<b>", 1},
    };
    for (const auto& [text, plain, runs] : cases) {
        EXPECT_EQ(PlainText(text), plain);
        const auto block = LayOutText(text, {}, 0);
        EXPECT_EQ(LinesOf(*block), plain + "|");
        EXPECT_EQ(block->Lines[0].Runs.size(), runs) << text;
    }
    const auto block = LayOutText("a<b>b<i>c</b>d", {.Font = FontsEnum::Regular}, 0);
    EXPECT_EQ(block->Lines[0].Runs[2].Font, FontsEnum::BoldItalic);
    EXPECT_EQ(block->Lines[0].Runs[3].Font, FontsEnum::Italic);
}

TEST(Text, WrapsBetweenWordsAndCutsOnlyWhatNoLineCanHold) {
    const TextStyle style = {.Size = 50};
    const float width = MeasureText("good dog", style).x + 1;
    const struct {
        std::string Text, Lines;
    } cases[] = {
        {"good dog good dog", "good dog|good dog|"},
        {"a\n\nb", "a||b|"},
        {"good <b>dog</b>s dog", "good|dogs dog|"},
        {"ÖÖÖÖÖÖÖÖÖÖ", "ÖÖÖÖÖ|ÖÖÖÖÖ|"},
        {"", ""},
    };
    for (const auto& [text, lines] : cases) EXPECT_EQ(LinesOf(*LayOutText(text, style, width)), lines);
    EXPECT_FLOAT_EQ(MeasureText("good dog good dog", style, width).y, 120);
    EXPECT_GT(LayOutText("x", style, 1)->Lines.size(), 0u);  // not even one letter fits
}

TEST(Text, NoLastWordIsLeftAloneAndNoNameIsTorn) {
    constexpr auto Centered = TextAlignmentEnum::center, FlushLeft = TextAlignmentEnum::left;
    const struct {
        std::string Text, Widest;
        TextAlignmentEnum Alignment;
        std::string Lines;
    } cases[] = {
        {"good dog good dog good\ngood dog", "good dog good dog", Centered, "good dog good|dog good|good dog|"},
        {"good dog good dog good\ngood dog", "good dog good dog", FlushLeft, "good dog good|dog good|good dog|"},
        {"good dog good", "good dog", FlushLeft, "good dog|good|"},  // it would take a third line
        {"good old Mr. Dog", "good old Mr.", FlushLeft, "good old|Mr. Dog|"},
        {"<b>Annabella (Age</b> 33) sat", "Annabella (Age", FlushLeft, "Annabella|(Age 33) sat|"},
        {"good old Ann (Cat) sat", "good old Ann", FlushLeft, "good old|Ann (Cat) sat|"},
        {"at 361 Parliament Blvd", "at 361 Parliamen", FlushLeft, "at|361 Parliament|Blvd|"},
        {"in 2019. Good dog", "in 2019. Goo", FlushLeft, "in 2019.|Good dog|"},
        {"Dr. Dogoodson", "Dogoodson", FlushLeft, "Dr.|Dogoodson|"},  // no line can hold both
    };
    for (const auto& [text, widest, alignment, lines] : cases) {
        const TextStyle style = {.Size = 50, .Alignment = alignment};
        EXPECT_EQ(LinesOf(*LayOutText(text, style, MeasureText(widest, style).x + 1)), lines);
    }
}

TEST(Text, ASingleLineShrinksUntilItFitsButStaysReadable) {
    const TextStyle style = {.Size = 50, .SingleLine = true};
    const std::string text = "Marzipan the Magnificent";
    const float natural = MeasureText(text, style).x;
    EXPECT_FLOAT_EQ(MeasureText(text, style, natural / 2).x, natural / 2);
    EXPECT_FLOAT_EQ(MeasureText(text, style, natural / 10).x, natural * 0.4f);
    EXPECT_FLOAT_EQ(MeasureText(text, style, natural * 2).x, natural);
}

}  // namespace
}  // namespace Tavrine::Engine
