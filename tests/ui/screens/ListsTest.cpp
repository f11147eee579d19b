/*
 * Tests the lists over the main screen: how they open from one another, change while open, keep
 * the keyboard in place and are found again by "Back". A list is handed over as a function that
 * makes it, so a test changes Menu, Theo or its own rows and then refreshes the screen or closes a
 * card. The results are read off the screen, with Rows for what is in sight, FocusedRow for the
 * keyboard and Saying for a label. Show, Press and Tap let a second pass first, so that the screen
 * has settled.
 */
#include <gtest/gtest.h>

#include "../../../tools/lives/PretendedServices.h"
#include "../../world/StreetLife.h"
#include "core/saving/SavedFiles.h"
#include "core/text/Time.h"
#include "engine/Engine.h"
#include "lists/LifeInterface.h"
#include "lists/List.h"
#include "lists/ListActions.h"
#include "lists/MainMenuManager.h"
#include "meta/GameVars.h"
#include "meta/GraveyardManager.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "ui/screens/MainScreen.h"
#include "ui/screens/UIListItem.h"

namespace Tavrine {
namespace {

using Engine::KEY;

// The main screen of a beagle on a street, and a menu of two tricks and a friend.
struct Lists : testing::Test {
    // The order of these members counts: Screen is added to the root of Stage, and the rows of
    // Menu and Theo hold Card from the start.
    Engine::Stage Stage;
    StreetLife Life;
    MainScreen& Screen = Stage.Root().Add<MainScreen>();
    std::shared_ptr<Scenario> Card = std::make_shared<Scenario>("A card", "It says something.");

    Lists() { LifeInterface::RefreshUI(); }

    ListItem CardRow(const std::string& title) { return ListItem::Opens(title, "", Card); }

    // Lists that are there to be changed.
    List Menu{"Menu",
              {ListItem::Separator("Tricks"), CardRow("Sit"), CardRow("Roll over"),
               ListItem::Opens("Theo", [this] { return Theo; })}};
    // May stand after Menu, whose row asks for it only when it is opened.
    List Theo{"Cat", {CardRow("Bark")}};

    void ShowMenu() {
        // Copies Menu whenever the screen asks, so a change to Menu shows after the next refresh.
        Show([this] { return Menu; });
    }
    void Show(ListMaker list) {
        Screen.ShowList(std::move(list));
        Stage.Pass(1);
    }
    void Press(KEY key) {
        Stage.Key({.Key = key});
        Stage.Pass(1);
    }

    // What the rows in sight say; the disabled ones in brackets.
    std::string Rows() {
        std::string text;
        for (UIListItem* row : Screen.AllBelow<UIListItem>()) {
            const float left = row->ToStage({0, 0}).x;
            // Lists that have slid off to the side still have rows, which don't count. Rows above
            // or below are not left out here.
            if (left < 0 || left >= Engine::StageWidth) continue;
            const auto labels = row->AllBelow<Engine::Label>();
            text += (row->IsDisabled() ? "(" + labels[0]->Text + ")" : labels[0]->Text) + " ";
        }
        return text;
    }
    std::string FocusedRow() {
        // The keyboard may be on something else or nowhere, and the cast then gives null and the
        // answer is empty.
        const auto* row = dynamic_cast<UIListItem*>(Stage.Focus());
        return row ? row->AllBelow<Engine::Label>()[0]->Text : "";
    }
    void Choose(const std::string& title) {
        for (UIListItem* row : Screen.AllBelow<UIListItem>()) {
            const std::string text = row->AllBelow<Engine::Label>()[0]->Text;
            if (text == title || text.starts_with(title + " <")) return Tap(*row);  // "Theo (Cat)"
        }
        // Ends only this function, not the test that called it.
        FAIL() << title << " is not there";
    }
    Engine::Label* Saying(const std::string& text) {
        const auto labels = Screen.AllBelow<Engine::Label>();
        const auto found = std::ranges::find(labels, text, &Engine::Label::Text);
        return found == labels.end() ? nullptr : *found;
    }
    void Tap(Engine::Node& node) {
        Stage.Tap(node);
        Stage.Pass(1);
    }
};

TEST_F(Lists, OpenFromListToListAndBack) {
    ShowMenu();
    EXPECT_EQ(Rows(), "(Tricks) Sit Roll over Theo ");
    Choose("Theo");
    EXPECT_EQ(Rows(), "Bark ");
    Press(KEY::ESCAPE);
    EXPECT_EQ(Rows(), "(Tricks) Sit Roll over Theo ");
    Press(KEY::ESCAPE);
    EXPECT_EQ(Rows(), "");
}

TEST_F(Lists, ARowShowsItsCardOverTheListOrAsksBefore) {
    // Row 2 is "Roll over", as the separator is row 0.
    Menu.ListItemArray[2].ConfirmationString = "Are you sure?";
    ShowMenu();
    Choose("Sit");
    EXPECT_EQ(GameManager::Inst().Chain.Current(), Card);
    GameManager::Inst().Chain.Dismiss();
    Choose("Roll over");
    EXPECT_EQ(GameManager::Inst().Chain.Current(), nullptr);
    Press(KEY::UP);  // finds "Cancel"
    // Goes on from "Cancel" to the answer that agrees, which ENTER then presses.
    Press(KEY::UP);
    Press(KEY::ENTER);
    EXPECT_EQ(GameManager::Inst().Chain.Current(), Card);
    GameManager::Inst().Chain.Dismiss();
}

TEST_F(Lists, ThatChangeWhileTheyAreOpenStayRight) {
    ShowMenu();
    Choose("Theo");
    Theo.ListItemArray.push_back(CardRow("Hiss"));
    Screen.RefreshLists();
    EXPECT_EQ(Rows(), "Bark Hiss ");
    Menu.ListItemArray.back().IsDisabled = true;  // the player is back where Theo was chosen
    Screen.RefreshLists();
    Stage.Pass(1);
    EXPECT_EQ(Rows(), "(Tricks) Sit Roll over (Theo) ");
}

// Its row moves to another place, and the keyboard moves with it. The way back still leads there.
TEST_F(Lists, AnAnimalWithANewNameHasItEverywhere) {
    SimSuperPet* rex = Life.AddNeighbor("Rex");
    Life.AddNeighbor("Fig");
    LifeInterface::UserSelectsT1Button();
    Stage.Pass(1);
    for (const KEY key : {KEY::DOWN, KEY::DOWN, KEY::DOWN}) Press(key);
    EXPECT_TRUE(FocusedRow().starts_with("Rex")) << FocusedRow();
    Press(KEY::ENTER);
    // The name changes behind the back of the open lists, and sorts before "Fig" where "Rex" came
    // after it.
    rex->Name.Name = "Bella";
    Screen.RefreshLists();
    Press(KEY::ESCAPE);
    EXPECT_LT(Rows().find("Bella"), Rows().find("Fig"));
    EXPECT_TRUE(FocusedRow().starts_with("Bella")) << FocusedRow();
    Choose("Bella");
    Choose("Sniff");
    EXPECT_NE(Saying("Are you sure you want to sniff Bella the beagle?"), nullptr);
    Press(KEY::ESCAPE);

    // Renamed while the lists are closed, so "Back" can't rely on the name under which the row was
    // chosen.
    rex->Name.Name = "Zorro";
    Screen.DismissAllLists(false);
    Stage.Pass(1);
    ASSERT_NE(Saying("Back"), nullptr);
    Tap(*Saying("Back"));
    EXPECT_TRUE(Rows().starts_with("Zorro ")) << Rows();
}

// The card that a row opens may delete it, or change its place.
TEST_F(Lists, ShowTheKeyboardsRowInFullAfterItsCardHasChangedTheList) {
    std::vector<ListItem> rows;
    for (int i = 10; i < 40; i++) rows.push_back(CardRow(std::to_string(i)));
    // Refers to the vector rather than copying it, so the list follows each change made to it
    // below.
    Show([&rows] { return List{"Many", rows}; });
    const auto change = [&](KEY key, const std::function<void()>& change) {
        Press(key);
        Press(KEY::ENTER);
        change();
        GameManager::Inst().Chain.Dismiss();
        Stage.Pass(1);
        const Engine::Node& row = *Stage.Focus();
        const Engine::Node& list = *Screen.AllBelow<Engine::ScrollView>().back();
        // One unit inside the upper and the lower edge, so a row that is cut off at either side
        // fails.
        EXPECT_TRUE(list.Contains(row.ToStage({0, 1})) && list.Contains(row.ToStage({0, row.Height() - 1})));
        return FocusedRow();
    };
    // The rows are 10 to 39. END opens 39, which goes, and 38 is the last. UP opens 37, which
    // goes, and 38 takes its place. UP opens 36, which moves to the front along with 38 and keeps
    // the keyboard. HOME finds 36 there, and it is the only one to stay.
    EXPECT_EQ(change(KEY::END, [&] { rows.pop_back(); }), "38");
    EXPECT_EQ(change(KEY::UP, [&] { rows.erase(rows.end() - 2); }), "38");
    EXPECT_EQ(change(KEY::UP, [&] { std::rotate(rows.begin(), rows.end() - 2, rows.end()); }), "36");
    EXPECT_EQ(change(KEY::HOME, [&] { rows.resize(1); }), "36");
}

TEST_F(Lists, AnotherOneMayComeWhileTheLastOneLeaves) {
    ShowMenu();
    Screen.DismissAllLists(true);
    // Too short for the menu to have left, so the new list meets it on its way out.
    Stage.Pass(0.1f);
    Show([this] { return List{"Other", {CardRow("Dig")}}; });
    EXPECT_EQ(Rows(), "Dig ");
}

TEST_F(Lists, OfAnyLengthHoldOnlyTheRowsInSight) {
    std::vector<ListItem> rows;
    for (int i = 0; i < 1000; i++) rows.push_back(CardRow(std::to_string(i)));
    Show([&rows] { return List{"Many", rows}; });
    // Rows would also name those above and below the view, so these ten show that the others have
    // not been made.
    EXPECT_EQ(Rows(), "0 1 2 3 4 5 6 7 8 9 ");
    Press(KEY::END);
    EXPECT_EQ(Rows(), "991 992 993 994 995 996 997 998 999 ");
    // The list was scrolled to its end, and has to come back to the two rows that remain.
    rows.resize(2);
    Screen.RefreshLists();
    EXPECT_EQ(Rows(), "0 1 ");
}

// Past any number of rows that can't be pressed, and then on to the end, which is only there to be read.
TEST_F(Lists, AreWalkedWithArrowsAndLetters) {
    const ListItem earned = {.Title = "Earned", .SelectionAction = static_cast<int>(LIST_ITEM_SELECTION_ACTION::DONE)};
    std::vector<ListItem> rows(40, earned);
    rows[1] = CardRow("Sit");
    rows[20] = CardRow("Dig");
    rows[30] = CardRow("Sing");
    rows.back().Title = "Last";
    Show([&rows] { return List{"Tricks", rows}; });
    // DOWN goes from row 1 to row 20 past all that lies between, and UP leads back the same way.
    for (const auto& [key, row] : {std::pair(KEY::DOWN, "Sit"), {KEY::DOWN, "Dig"}, {KEY::UP, "Sit"}}) {
        Press(key);
        EXPECT_EQ(FocusedRow(), row);
    }
    // Far more presses than there are rows to choose, so the rest of them bring the unpressable
    // end into view.
    for (int i = 0; i < 30; i++) Press(KEY::DOWN);
    EXPECT_TRUE(Rows().ends_with("(Earned) (Last) ")) << Rows();
    // The first "s" begins again from the top, and the second goes on to the next match.
    for (const char* row : {"Sit", "Sing"}) {
        Stage.Key({.Letter = 's'});
        Stage.Pass(0.1f);
        EXPECT_EQ(FocusedRow(), row);
    }
}

TEST_F(Lists, GiveTheKeyboardBackToTheRowThatOpenedThem) {
    Menu.ListItemArray.push_back(ListItem::Opens("Ribbons", MainMenuManager::GetRibbonsList));
    ShowMenu();
    // Ends on "Roll over", as the separator is passed by. DOWN in each round then reaches "Theo"
    // and after it "Ribbons".
    for (const KEY key : {KEY::DOWN, KEY::DOWN}) Press(key);
    for (const char* row : {"Theo", "Ribbons"}) {
        for (const KEY key : {KEY::DOWN, KEY::ENTER, KEY::ESCAPE}) Press(key);
        EXPECT_EQ(FocusedRow(), row);
    }
}

TEST_F(Lists, KeepTheKeyboardOnASettingThatWasSwitched) {
    GameVars& vars = GameManager::Vars();
    Show(MainMenuManager::GetSettingsList);
    Press(KEY::DOWN);
    // On and off again, which also leaves the setting as it was for other tests.
    for (const bool isOn : {true, false}) {
        Press(KEY::ENTER);
        EXPECT_EQ(FocusedRow(), "Bigger Text");
        EXPECT_EQ(vars.SettingBiggerText, isOn);
    }
}

// All of the screen is built anew, and the player goes on as after any other setting.
TEST_F(Lists, StayOpenInAnotherLook) {
    Screen.ShowMenu([this] {
        return List{"Menu", {CardRow("Sit"), ListItem::Opens("Settings", MainMenuManager::GetSettingsList)}};
    });
    Stage.Pass(1);
    for (const char* row : {"Settings", "Dark Mode"}) Choose(row);
    // The tap has switched the look once and ENTER switches it back, so the screen is rebuilt both
    // ways.
    for (const KEY key : {KEY::TAB, KEY::ENTER}) {
        Press(key);
        EXPECT_EQ(FocusedRow(), "Dark Mode");
    }
    Press(KEY::ESCAPE);
    EXPECT_EQ(FocusedRow(), "Settings");
    Press(KEY::ESCAPE);
    ASSERT_TRUE(Stage.Focus());
    EXPECT_EQ(Stage.Focus()->Name, "(menu)");
}

TEST_F(Lists, EachSettingThatIsSwitchedStaysSoAfterTheNextStart) {
    struct : PretendedServices {
        bool HasHaptics() const override { return true; }
    } outside;
    // Makes the list anew at each call, so a row taken from it shows the setting as it is now.
    const auto settings = [] { return MainMenuManager::GetSettingsList().ListItemArray; };
    for (size_t i = 0; i < settings().size(); i++) {
        // Twice, to try both directions and to end with the value it began with.
        for (int time = 0; time < 2; time++) {
            const ListItem before = settings()[i];
            Screen.DismissAllLists(false);
            Show(MainMenuManager::GetSettingsList);
            Choose(before.Title);
            // Has to come before loading, so that what is read back is what the switch has saved.
            SavedFiles::Finish();
            GameManager::Vars().LoadGameVars();
            EXPECT_NE(settings()[i].RightHandImage, before.RightHandImage) << before.Title;
        }
    }
}

// Their rows would still lead to those with whom the hero no longer lives.
TEST_F(Lists, CloseWhenTheHeroMovesOrDies) {
    ShowMenu();
    // A refresh that finds the same hero alive leaves the lists open.
    LifeInterface::RefreshUI();
    EXPECT_NE(Rows(), "");
    Life.Hero->Alive = false;
    LifeInterface::RefreshUI();
    EXPECT_EQ(Rows(), "");
}

// A card closes the lists, and "Back" opens the same ones again, as far as they still exist.
TEST_F(Lists, AreFoundAgainByTheBackButton) {
    Life.AddNeighbor("Theo");
    EXPECT_EQ(Saying("Back"), nullptr);
    LifeInterface::UserSelectsT1Button();
    Stage.Pass(1);
    Choose("Theo");
    Screen.DismissAllLists(false);
    Screen.RefreshUI({.T1ButtonState = T1_BUTTON_STATE::STREET, .HeroFullName = "Rex"});
    Screen.UpdateTheme();  // another look doesn't lose the way
    Stage.Pass(1);
    ASSERT_NE(Saying("Back"), nullptr);
    Tap(*Saying("Back"));
    EXPECT_NE(Rows().find("Theo"), std::string::npos);
    Screen.DismissAllLists(false);
    // A new year ends the way back, though the lists were closed as before.
    Screen.AgeUp();
    Stage.Pass(1);
    EXPECT_EQ(Saying("Back"), nullptr);
}

TEST_F(Lists, ThatTakeOverCloseTheOthersAndAreFoundAgain) {
    const auto tricks = [this] { return List{"Tricks", {ListItem::Opens("Hard", [this] { return Theo; })}}; };
    Show([&] {
        List activities{"Activities", {{.Title = "School", .SelectionTakeoverList = tricks}}};
        activities.ToolbarButton = 4;
        return activities;
    });
    Choose("School");
    EXPECT_EQ(Rows(), "Hard ");
    Choose("Hard");
    Press(KEY::ESCAPE);
    Press(KEY::ESCAPE);  // there is no list to go back to
    // "Tricks" has taken the place of "Activities", so closing it leaves nothing. "Back" then
    // leads to "Tricks" as well.
    EXPECT_EQ(Rows(), "");
    ASSERT_NE(Saying("Back"), nullptr);
    Tap(*Saying("Back"));
    EXPECT_EQ(Rows(), "Hard ");
}

TEST_F(Lists, TheCemeteryMarksTheOrderThatItShows) {
    Grave young, old;
    young.Name = "Young";
    old.Name = "Old";
    old.Age = 50;
    auto& graves = GraveyardManager::SharedGraveyardManager().GraveArray;
    // The shared graveyard now points to two locals, so the former graves have to be put back
    // before the test ends. An ASSERT in between could return too early for that.
    const auto before = std::exchange(graves, {&old, &young});
    Show([] { return MainMenuManager::GetCemeteryListWithSortType(SORT_TYPE::AGE); });
    // The order in use is the word without a line under it.
    const auto isMarked = [&](const char* order) { return !Saying(order)->Style.Underlined; };
    EXPECT_EQ(Rows(), "1. Old 2. Young ");
    EXPECT_TRUE(isMarked("Age") && !isMarked("Date"));
    Stage.SetFocus(Saying("Date")->Parent());
    Press(KEY::ENTER);
    EXPECT_TRUE(Rows().starts_with("Young")) << Rows();
    EXPECT_TRUE(isMarked("Date") && !isMarked("Age"));
    Press(KEY::RIGHT);  // the marked word can't be pressed, and still has the keyboard
    EXPECT_EQ(Stage.Focus(), Saying("Ribbon")->Parent());
    graves = before;
}

TEST_F(Lists, TheHeirloomsTellWhenTheNextOneComes) {
    using namespace std::chrono;
    EXPECT_EQ(MainMenuManager::GetHeirloomsList().Banner, "0 found");  // offline
    // Counts as a connection for as long as it lives, here to the end of the test.
    const PretendedServices online;
    const DateTime midnight = local_days(2026y / March / 5);
    for (const auto& [left, banner] : {std::pair(150 * 60s, "Next heirloom available in 2 hr 30 min!"),
                                       {30s, "Next heirloom available on next app launch!"}}) {
        // With 150 minutes left the clock stands at 21:30 on the day before, hence 2 hr 30 min.
        // Thirty seconds are less than a minute, and the banner names no time.
        TimeFormatter::StopClockAt(midnight - left);
        EXPECT_EQ(MainMenuManager::GetHeirloomsList().Banner, banner);
    }
}

}  // namespace
}  // namespace Tavrine
