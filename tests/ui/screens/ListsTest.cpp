#include <gtest/gtest.h>

#include "../../core/StreetLife.h"
#include "engine/Engine.h"
#include "scenarios/framework/List.h"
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
    void Choose(const std::string& title) {
        for (UIListItem* row : Screen.AllBelow<UIListItem>()) {
            if (row->AllBelow<Engine::Label>()[0]->Text == title) return Tap(*row);
        }
        FAIL() << title << " is not there";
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

TEST_F(Lists, OfAnyLengthAreComplete) {
    std::vector<ListItem> rows;
    for (int i = 0; i < 130; i++) rows.push_back(CardRow(std::to_string(i)));
    Screen.ShowList(std::make_shared<List>("Many", rows));
    Screen.UpdateList(std::make_shared<List>("Many", rows), false);  // while the first rows are still being made
    Stage.Pass(1);
    EXPECT_EQ(Screen.AllBelow<UIListItem>().size(), 130u);
}

// A card closes the lists, and "Back" opens the same ones again, as far as they still exist.
TEST_F(Lists, AreFoundAgainByTheBackButton) {
    SimSuperPet* theo = Life.AddNeighbor("Theo");
    theo->HeroKnowsAnimal = true;
    const auto back = [&] {
        for (auto* label : Screen.AllBelow<Engine::Label>()) {
            if (label->Text == "Back") return label->ToStage({0, 0}).x < Engine::StageWidth ? label : nullptr;
        }
        return static_cast<Engine::Label*>(nullptr);
    };
    EXPECT_EQ(back(), nullptr);
    auto street =
        std::make_shared<List>("Street", std::vector{ListItem::Opens("Theo", List("Cat", {CardRow("Bark")}))});
    Show(street);
    Choose("Theo");
    Screen.DismissAllLists(false);
    Screen.RefreshUI({.T1ButtonState = 1, .HeroFullName = "Rex"});
    Stage.Pass(1);
    ASSERT_NE(back(), nullptr);
    Tap(*back());
    EXPECT_NE(Rows().find("Theo"), std::string::npos);
    Screen.DismissAllLists(false);
    Screen.AgeUp();
    Stage.Pass(1);
    EXPECT_EQ(back(), nullptr);
}

}  // namespace
}  // namespace Tavrine
