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
#include "ui/screens/MainScreen.h"
#include "ui/screens/UIListItem.h"

namespace Tavrine {
namespace {

using Engine::KEY;

// The main screen of a beagle on a street, and a menu of two tricks and a friend.
struct Lists : testing::Test {
    Engine::Stage Stage;
    StreetLife Life;
    MainScreen& Screen = Stage.Root().Add<MainScreen>();
    std::shared_ptr<Scenario> Card = std::make_shared<Scenario>("A card", "It says something.");

    Lists() { LifeInterface::RefreshUI(); }

    ListItem CardRow(const std::string& title) { return ListItem::Opens(title, "", Card); }

    std::shared_ptr<List> Menu() {
        return std::make_shared<List>("Menu",
                                      std::vector{ListItem::Separator("Tricks"), CardRow("Sit"), CardRow("Roll over"),
                                                  ListItem::Opens("Theo", List("Cat", {CardRow("Bark")}))});
    }

    void Show(std::shared_ptr<List> list) {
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
            if (left < 0 || left >= Engine::StageWidth) continue;
            const auto labels = row->AllBelow<Engine::Label>();
            text += (row->IsDisabled() ? "(" + labels[0]->Text + ")" : labels[0]->Text) + " ";
        }
        return text;
    }
    std::string FocusedRow() {
        const auto* row = dynamic_cast<UIListItem*>(Stage.Focus());
        return row ? row->AllBelow<Engine::Label>()[0]->Text : "";
    }
    void Choose(const std::string& title) {
        for (UIListItem* row : Screen.AllBelow<UIListItem>()) {
            if (row->AllBelow<Engine::Label>()[0]->Text == title) return Tap(*row);
        }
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
    Show(Menu());
    EXPECT_EQ(Rows(), "(Tricks) Sit Roll over Theo ");
    Choose("Theo");
    EXPECT_EQ(Rows(), "Bark ");
    Press(KEY::ESCAPE);
    EXPECT_EQ(Rows(), "(Tricks) Sit Roll over Theo ");
    Press(KEY::ESCAPE);
    EXPECT_EQ(Rows(), "");
}

TEST_F(Lists, ARowShowsItsCardOverTheListOrAsksBefore) {
    auto menu = Menu();
    menu->ListItemArray[2].ConfirmationString = "Are you sure?";
    Show(menu);
    Choose("Sit");
    EXPECT_EQ(GameManager::Inst().Chain.Current(), Card);
    GameManager::Inst().Chain.Dismiss();
    Choose("Roll over");
    EXPECT_EQ(GameManager::Inst().Chain.Current(), nullptr);
    Press(KEY::UP);  // finds "Cancel"
    Press(KEY::UP);
    Press(KEY::ENTER);
    EXPECT_EQ(GameManager::Inst().Chain.Current(), Card);
    GameManager::Inst().Chain.Dismiss();
}

// The animal whose menu is open has nothing more to offer: the player is back where it was chosen.
TEST_F(Lists, ThatChangeWhileTheyAreOpenStayRight) {
    Show(Menu());
    Choose("Theo");
    Screen.UpdateList(std::make_shared<List>("Cat", std::vector{CardRow("Bark"), CardRow("Hiss")}), true);
    EXPECT_EQ(Rows(), "Bark Hiss ");
    Screen.UpdateList(std::make_shared<List>("Cat", std::vector<ListItem>{}), true);
    Stage.Pass(1);
    EXPECT_EQ(Rows(), "(Tricks) Sit Roll over (Theo) ");
}

TEST_F(Lists, AnotherOneMayComeWhileTheLastOneLeaves) {
    Show(Menu());
    Screen.DismissAllLists(true);
    Stage.Pass(0.1f);
    Show(std::make_shared<List>("Other", std::vector{CardRow("Dig")}));
    EXPECT_EQ(Rows(), "Dig ");
}

TEST_F(Lists, OfAnyLengthHoldOnlyTheRowsInSight) {
    std::vector<ListItem> rows;
    for (int i = 0; i < 1000; i++) rows.push_back(CardRow(std::to_string(i)));
    Show(std::make_shared<List>("Many", rows));
    EXPECT_EQ(Rows(), "0 1 2 3 4 5 6 7 8 9 ");
    Press(KEY::END);
    EXPECT_EQ(Rows(), "991 992 993 994 995 996 997 998 999 ");
    rows.resize(2);
    Screen.UpdateList(std::make_shared<List>("Many", rows), false);
    EXPECT_EQ(Rows(), "0 1 ");
}

// Past any number of rows that can't be pressed, and then on to the end, which is only there to be read.
TEST_F(Lists, AreWalkedWithTheArrows) {
    const ListItem earned = {.Title = "Earned", .SelectionAction = static_cast<int>(LIST_ITEM_SELECTION_ACTION::DONE)};
    std::vector<ListItem> rows(40, earned);
    rows[1] = CardRow("Sit");
    rows[20] = CardRow("Dig");
    rows.back().Title = "Last";
    Show(std::make_shared<List>("Tricks", rows));
    for (const auto& [key, row] : {std::pair(KEY::DOWN, "Sit"), {KEY::DOWN, "Dig"}, {KEY::UP, "Sit"}}) {
        Press(key);
        EXPECT_EQ(FocusedRow(), row);
    }
    for (int i = 0; i < 30; i++) Press(KEY::DOWN);
    EXPECT_TRUE(Rows().ends_with("(Earned) (Last) ")) << Rows();
}

TEST_F(Lists, GiveTheKeyboardBackToTheRowThatOpenedThem) {
    auto menu = Menu();
    menu->ListItemArray.push_back(ListItem::Opens("Ribbons", MainMenuManager::GetRibbonsList()));
    Show(menu);
    for (const KEY key : {KEY::DOWN, KEY::DOWN}) Press(key);
    for (const char* row : {"Theo", "Ribbons"}) {
        for (const KEY key : {KEY::DOWN, KEY::ENTER, KEY::ESCAPE}) Press(key);
        EXPECT_EQ(FocusedRow(), row);
    }
}

TEST_F(Lists, KeepTheKeyboardOnASettingThatWasSwitched) {
    GameVars& vars = GameManager::Vars();
    const auto settings = std::make_shared<List>(MainMenuManager::GetSettingsList());
    Show(settings);
    Press(KEY::DOWN);
    for (const bool isOn : {true, false}) {
        Press(KEY::ENTER);
        EXPECT_EQ(FocusedRow(), "Bigger Text");
        EXPECT_EQ(vars.SettingBiggerText, isOn);
        EXPECT_EQ(settings->ListItemArray[0].RightHandImage,
                  MainMenuManager::GetSettingsList().ListItemArray[0].RightHandImage);
    }
}

TEST_F(Lists, EachSettingThatIsSwitchedStaysSoAfterTheNextStart) {
    struct : PretendedServices {
        bool HasHaptics() const override { return true; }
    } outside;
    const auto settings = [] { return MainMenuManager::GetSettingsList().ListItemArray; };
    for (size_t i = 0; i < settings().size(); i++) {
        for (int time = 0; time < 2; time++) {
            const ListItem before = settings()[i];
            Screen.DismissAllLists(false);
            Show(std::make_shared<List>(MainMenuManager::GetSettingsList()));
            Choose(before.Title);
            SavedFiles::Finish();
            GameManager::Vars().LoadGameVars();
            EXPECT_NE(settings()[i].RightHandImage, before.RightHandImage) << before.Title;
        }
    }
}

// Their rows would still lead to those with whom the hero no longer lives.
TEST_F(Lists, CloseWhenTheHeroMovesOrDies) {
    Show(Menu());
    LifeInterface::RefreshUI();
    EXPECT_NE(Rows(), "");
    Life.Hero->Alive = false;
    LifeInterface::RefreshUI();
    EXPECT_EQ(Rows(), "");
}

// A card closes the lists, and "Back" opens the same ones again, as far as they still exist.
TEST_F(Lists, AreFoundAgainByTheBackButton) {
    SimSuperPet* theo = Life.AddNeighbor("Theo");
    theo->HeroKnowsAnimal = true;
    EXPECT_EQ(Saying("Back"), nullptr);
    auto street =
        std::make_shared<List>("Street", std::vector{ListItem::Opens("Theo", List("Cat", {CardRow("Bark")}))});
    Show(street);
    Choose("Theo");
    Screen.DismissAllLists(false);
    Screen.RefreshUI({.T1ButtonState = T1_BUTTON_STATE::STREET, .HeroFullName = "Rex"});
    Screen.UpdateTheme();  // another look doesn't lose the way
    Stage.Pass(1);
    ASSERT_NE(Saying("Back"), nullptr);
    Tap(*Saying("Back"));
    EXPECT_NE(Rows().find("Theo"), std::string::npos);
    Screen.DismissAllLists(false);
    Screen.AgeUp();
    Stage.Pass(1);
    EXPECT_EQ(Saying("Back"), nullptr);
}

TEST_F(Lists, ThatTakeOverCloseTheOthersAndAreFoundAgain) {
    const auto tricks =
        std::make_shared<List>("Tricks", std::vector{ListItem::Opens("Hard", List("Hard", {CardRow("Fly")}))});
    Show(std::make_shared<List>("Activities",
                                std::vector<ListItem>{{.Title = "School", .SelectionTakeoverList = tricks}}));
    Choose("School");
    EXPECT_EQ(Rows(), "Hard ");
    EXPECT_EQ(tricks->Breadcrumb, "Activities**School");
    Press(KEY::ESCAPE);  // there is no list to go back to
    EXPECT_EQ(Rows(), "");

    // The real activities have no such row, so the way ends with them.
    ASSERT_NE(Saying("Back"), nullptr);
    Tap(*Saying("Back"));
    EXPECT_NE(Saying("ACTIVITIES"), nullptr);
}

TEST_F(Lists, TheCemeteryMarksTheOrderThatItShows) {
    Grave young, old;
    young.Name = "Young";
    old.Name = "Old";
    old.Age = 50;
    auto& graves = GraveyardManager::SharedGraveyardManager().GraveArray;
    const auto before = std::exchange(graves, {&old, &young});
    Show(std::make_shared<List>(MainMenuManager::GetCemeteryListWithSortType(SORT_TYPE::AGE)));
    const auto isMarked = [&](const char* order) { return !Saying(order)->Style.Underlined; };
    EXPECT_EQ(Rows(), "1. Old 2. Young ");
    EXPECT_TRUE(isMarked("Age") && !isMarked("Date"));
    Tap(*Saying("Date"));
    EXPECT_TRUE(Rows().starts_with("Young")) << Rows();
    EXPECT_TRUE(isMarked("Date") && !isMarked("Age"));
    graves = before;
}

TEST_F(Lists, TheHeirloomsTellWhenTheNextOneComes) {
    using namespace std::chrono;
    EXPECT_EQ(MainMenuManager::GetHeirloomsList().Banner, "0 found");  // offline
    const PretendedServices online;
    const DateTime midnight = local_days(2026y / March / 5);
    for (const auto& [left, banner] : {std::pair(150 * 60s, "Next heirloom available in 2 hr 30 min!"),
                                       {30s, "Next heirloom available on next app launch!"}}) {
        TimeFormatter::StopClockAt(midnight - left);
        EXPECT_EQ(MainMenuManager::GetHeirloomsList().Banner, banner);
    }
    TimeFormatter::StopClockAt(std::nullopt);
}

}  // namespace
}  // namespace Tavrine
