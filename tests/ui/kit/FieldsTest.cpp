/*
 * Works the controls of a form by pointer and keyboard and compares what they show, hold and
 * report. Each test adds the controls to an empty stage, lets a moment pass so that they are laid
 * out, sends input and reads the values back through their getters. Many checks follow from the
 * one before, such as the slider's keys, so the order of the input matters. The last two tests
 * measure the sizes of a table and a bar instead.
 */
#include <gtest/gtest.h>

#include <cmath>

#include "engine/Engine.h"
#include "ui/kit/TuvoBarGraph.h"
#include "ui/kit/TuvoDropDown.h"
#include "ui/kit/TuvoInputField.h"
#include "ui/kit/TuvoSlider.h"
#include "ui/kit/TuvoTable.h"

namespace Tavrine {
namespace {

using namespace Engine;

struct FieldsTest : testing::Test {
    // The half second after the tap lets a menu open or close before the next one.
    void TapAt(Vec2 place) {
        stage.PointerDown(place);
        stage.PointerUp();
        stage.Pass(0.5f);
    }
    Stage stage;
};

TEST_F(FieldsTest, ADropDownShowsAndReportsTheChosenEntry) {
    std::vector<int> reported;
    auto& menu = stage.Root().Add<TuvoDropDown>(
        {.Rect = TopLeft(100, 100, 900, 0),
         .MenuEntries = {{"Sit"}, {"Roll over"}, {"Play dead"}, {"Sing"}, {"Vote"}, {"Drive"}, {"Leave"}},
         .DefaultSelectedIndex = 12,
         .OnSelection = [&](int index) { reported.push_back(index); }});
    stage.Pass(0.1f);
    EXPECT_EQ(menu.GetCurrentSelection(), "Leave");  // held within the entries

    const Vec2 box = menu.ToStage(menu.ActualSize() * 0.5f);
    TapAt(box);
    TapAt({600, 100});  // beside the open menu, which closes it
    TapAt(box);
    TapAt(box - Vec2{0, 62 + 14 + 52});  // the uppermost entry; it opened where the last one can be seen
    // One report for the whole sequence: neither the default entry nor closing the menu beside it
    // counts as a selection.
    EXPECT_EQ(reported.size(), 1u);
    EXPECT_EQ(menu.GetSelectedIndex(), reported.at(0));
    // The menu opened scrolled down to its chosen last entry, so the uppermost one in sight isn't
    // entry 0.
    EXPECT_GT(reported.at(0), 0);

    TapAt(box);
    stage.Key({.Key = KEY::ESCAPE});
    stage.Pass(0.5f);
    menu.Destroy();
    stage.Pass(0.1f);
    EXPECT_EQ(stage.Root().Children().size(), 0u);  // nothing stays open behind it
}

TEST_F(FieldsTest, AnInputFieldCorrectsWhatIsTyped) {
    std::string beforeEdit;
    auto& name =
        stage.Root().Add<TuvoInputField>({.Rect = TopLeft(100, 100, 900, 0),
                                          .Text = "Rex",
                                          .RandomContent = {"Sir Waggington"},
                                          .OnValueChange = [](const std::string& typed) { return typed.substr(0, 14); },
                                          .OnEndEdit =
                                              [&](const std::string& typed, const std::string& before) {
                                                  beforeEdit = before;
                                                  return typed.empty() ? before : typed;
                                              }});
    stage.Pass(0.1f);
    stage.Tap(name.Field());
    stage.Key({.Key = KEY::END});
    stage.Type(" the unbelievable");
    stage.Pass(0.1f);
    EXPECT_EQ(name.GetText(), "Rex the unbeli");
    stage.Key({.Letter = 'a', .Control = true});
    stage.Key({.Key = KEY::BACKSPACE});
    // ENTER ends the edit with an empty text, and OnEndEdit gives back what stood there before.
    stage.Key({.Key = KEY::ENTER});
    stage.Pass(0.1f);
    EXPECT_EQ(name.GetText(), "Rex");
    // The text from before the whole edit, not the "Rex the unbeli" from the middle of it.
    EXPECT_EQ(beforeEdit, "Rex");
    // With a single entry the random pick is certain.
    name.PickRandom();
    EXPECT_EQ(name.GetText(), "Sir Waggington");
}

TEST_F(FieldsTest, ASliderKeepsItsThumbReachableOnEveryCard) {
    auto& slider = stage.Root().Add<TuvoSlider>({.Rect = TopLeft(100, 100, 900, 0), .Value = 500});
    EXPECT_EQ(slider.GetValue(), 100);
    // The thumb grows as the card shrinks, but within bounds. The pairs fit 2 minus the card's
    // scale, held between 0.7 and 1.3: 0.8 gives 1.2, while 0.4 would give 1.6 and is held at 1.3.
    for (const auto& [cardScale, thumbScale] : {std::pair(1.0f, 1.0f), {0.8f, 1.2f}, {0.4f, 1.3f}, {1.9f, 0.7f}}) {
        stage.Root().Scale = {cardScale, cardScale};
        slider.SetThumbHandleScale();
        // The slider has no getter for its thumb, so it is found by its place: the last child of
        // the slider's last child.
        const Node& thumb = *slider.Children().back()->Children().back();
        EXPECT_FLOAT_EQ(thumb.Scale.x, thumbScale) << cardScale;
    }
}

TEST_F(FieldsTest, AWholeFormIsFilledInByKeyboard) {
    Node& root = stage.Root();
    auto& name = root.Add<TuvoInputField>(
        {.Rect = TopLeft(100, 100, 900, 0), .Text = "Rex", .RandomContent = {"Sir Waggington"}});
    auto& trick = root.Add<TuvoDropDown>(
        {.Rect = TopLeft(100, 300, 900, 0), .MenuEntries = {{"Sit"}, {"Sing"}, {"Vote"}}, .DefaultSelectedIndex = 1});
    auto& effort = root.Add<TuvoSlider>({.Rect = TopLeft(100, 500, 900, 0), .Value = 20});
    const auto press = [&](std::initializer_list<KEY> keys) {
        for (const KEY key : keys) {
            stage.Key({.Key = key});
            stage.Pass(0.4f);
        }
    };
    stage.Pass(0.1f);
    press({KEY::TAB, KEY::RIGHT, KEY::RIGHT, KEY::ENTER});  // to the end of the text, and on to "Pick Random"
    EXPECT_EQ(name.GetText(), "Sir Waggington");
    // LEFT goes back from the button to the field with its text selected, so "Max" replaces it.
    press({KEY::LEFT});
    stage.Type("Max");
    press({KEY::ENTER, KEY::ENTER, KEY::DOWN, KEY::ENTER});  // on to the menu, which opens at its chosen entry
    press({KEY::TAB, KEY::RIGHT, KEY::ENTER});               // and gives the keyboard back to its box
    EXPECT_EQ(name.GetText(), "Max");
    EXPECT_EQ(trick.GetCurrentSelection(), "Vote");
    // One press of RIGHT adds 5 to the 20 it began with.
    EXPECT_EQ(effort.GetValue(), 25);
    // Each key starts from the value the last one left: from 100 a page down takes 10, and from 10
    // LEFT takes 5.
    for (const auto& [key, value] :
         {std::pair(KEY::END, 100), {KEY::PAGE_DOWN, 90}, {KEY::HOME, 0}, {KEY::PAGE_UP, 10}, {KEY::LEFT, 5}}) {
        press({key});
        EXPECT_EQ(effort.GetValue(), value);
    }
}

TEST_F(FieldsTest, ALetterGoesToTheNextEntryOfADropDownThatBeginsWithIt) {
    auto& country = stage.Root().Add<TuvoDropDown>(
        {.Rect = TopLeft(100, 300, 900, 0), .MenuEntries = {{"Chad"}, {"Spain"}, {"Éire"}, {"Sweden"}, {"Cuba"}}});
    const auto type = [&](std::string_view letters) {
        for (const char letter : letters) stage.Key({.Letter = letter});
        stage.Pass(0.1f);
    };
    stage.Pass(0.1f);
    TapAt(country.ToStage(country.ActualSize() * 0.5f));
    // The first s finds "Spain", the second goes on to "Sweden", and x finds nothing and leaves it
    // there.
    type("ssx");
    stage.Key({.Key = KEY::ENTER});
    stage.Pass(0.4f);
    EXPECT_EQ(country.GetCurrentSelection(), "Sweden");
    stage.Key({.Key = KEY::TAB});
    // The search goes round the end of the list, from "Sweden" to "Éire", and takes É for an e.
    type("e");  // also while it is closed
    EXPECT_EQ(country.GetCurrentSelection(), "Éire");
    // From "Éire" the first c finds "Cuba", the second goes round to "Chad".
    type("cc");
    EXPECT_EQ(country.GetCurrentSelection(), "Chad");
}

TEST_F(FieldsTest, ATableIsAsWideAsItsWidestLine) {
    // Gives back the width that all texts of a new table share, after checking that they do share
    // it and that no text is higher than its row.
    const auto textWidth = [&](std::vector<std::pair<std::string, std::string>> rows) {
        auto& table = stage.Root().Add<TuvoTable>({.Rect = Centred(942, 0), .Rows = std::move(rows)});
        stage.Pass(0.1f);
        for (const Label* text : table.AllBelow<Label>()) {
            EXPECT_EQ(text->Width(), table.AllBelow<Label>().front()->Width());
            EXPECT_LE(text->Height(), text->Parent()->Height());
        }
        return table.Children().empty() ? 0 : table.AllBelow<Label>().front()->Width();
    };
    const float narrow = textWidth({{"Age", "4"}, {"Debt", ""}, {"", "lost"}});
    // 300 letters without a space can't be wrapped between words, yet the text must stay within
    // 870 of the table's 942.
    const float wide = textWidth({{"Age", "4"}, {"Obituary", std::string(300, 'i') + " sat on the good sofa"}});
    EXPECT_LT(narrow, 200);
    EXPECT_LT(narrow, textWidth({{"Age", "4"}, {"Last words", "none that we could understand"}}));
    EXPECT_LE(wide, 870);
    EXPECT_GT(textWidth({{std::string(300, 'W'), "1"}}), 800);  // no word fits
    EXPECT_EQ(textWidth({}), 0);

    auto& table = stage.Root().Add<TuvoTable>(
        {.DesiredWidth = 500, .Rows = {{"Smells like", "rain, soup and a bus that did not come"}}});
    // At a width of 500 the sentence needs more lines than at 1200, so the height has to be worked
    // out anew when the width changes.
    const float inLittleRoom = table.PreferredHeight();
    table.SetWidth(1200);
    EXPECT_LT(table.PreferredHeight(), inLittleRoom);
}

TEST_F(FieldsTest, ABarIsFilledWithinItsEnds) {
    auto& bar = stage.Root().Add<TuvoBarGraph>({.Rect = Centred(700, 27), .Value = 150});
    EXPECT_EQ(bar.FillWidth(), 700);
    // The value is the goal at once, while the filling follows: 0.1 s later it is still above 350,
    // which is half of 700.
    bar.SlideTo(50);
    EXPECT_EQ(bar.GetValue(), 50);
    stage.Pass(0.1f);
    EXPECT_GT(bar.FillWidth(), 350);
    bar.SetValue(-5);  // ends the slide
    // A slide that went on would have moved the filling away from 0 by now.
    stage.Pass(0.5f);
    EXPECT_EQ(bar.FillWidth(), 0);
}

}  // namespace
}  // namespace Tavrine
