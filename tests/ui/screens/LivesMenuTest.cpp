#include <gtest/gtest.h>

#include "core/GameManager.h"
#include "core/saving/SavedFiles.h"
#include "engine/Engine.h"
#include "lists/MainMenuManager.h"
#include "meta/SaveGameManager.h"
#include "meta/SaveSlotManager.h"
#include "scenarios/framework/ScenarioChain.h"
#include "ui/kit/LoadingIndicator.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIAlertView.h"
#include "ui/screens/MainScreen.h"
#include "ui/screens/UIListItem.h"
#include "ui/screens/UINavBar.h"
#include "ui/takeovers/UIDarklyButton.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"

namespace Tavrine {
namespace {

// The rows that begin, save and delete lives. Rex, a year old, is the only one.
struct LivesMenu : testing::Test {
    Engine::Stage Stage;
    MainScreen& Screen = Stage.Root().Add<MainScreen>();
    SaveSlotManager& Slots = SaveSlotManager::Manager();
    GameManager& Game = GameManager::Inst();

    LivesMenu() {
        Game.CreateNewRandomLife();
        GameManager::Hero()->Name.Name = "Rex";
        GameManager::Hero()->Age = 4;
        SaveGameManager::SaveCurrentLifeNow();
    }
    ~LivesMenu() override {
        SaveGameManager::FinishFrame();
        Game.Chain = {};
        Game.Life = nullptr;
    }

    void Show(List (*list)()) {
        Screen.ShowList(list);
        Stage.Pass(1);
    }
    template <class Control>
    Control& Saying(const std::string& text) {
        for (Control* control : Screen.AllBelow<Control>()) {
            for (const Engine::Label* label : control->template AllBelow<Engine::Label>()) {
                if (label->Text == text) return *control;
            }
        }
        throw std::runtime_error("nothing says " + text);
    }
    void Tap(Engine::Node& node) {
        Stage.Tap(node);
        Stage.Pass(1.5f);
        SaveGameManager::FinishFrame();
    }
    void Choose(const std::string& row) { Tap(Saying<UIListItem>(row)); }
    void Answer(const std::string& button) {
        const auto labels = Saying<UIAlertView>(button).AllBelow<Engine::Label>();
        Tap(**std::ranges::find(labels, button, &Engine::Label::Text));
    }
};

TEST_F(LivesMenu, SaveLifeWritesTheLifeAsItIsNow) {
    GameManager::Hero()->Age = 9;
    Show(MainMenuManager::GetMainMenuList);
    Choose("Save Life");
    EXPECT_NO_THROW(Saying<UIAlertView>("Your current life has been saved."));
    SavedFiles::Finish();
    EXPECT_EQ(SaveGameManager::GetSavedLife()->Hero->Age, 9);
}

TEST_F(LivesMenu, NewLifeAsksFirstAndKeepsTheOldOneUntilThatIsDeleted) {
    const std::shared_ptr<Life> rex = Game.Life;
    Show(MainMenuManager::GetMainMenuList);
    Choose("New Life");
    Answer("Cancel");
    EXPECT_EQ(Game.Life, rex);

    Choose("New Life");
    Answer("Yes");
    Stage.Key({.Key = Engine::KEY::ESCAPE});  // out of the custom life again
    Stage.Pass(1);
    EXPECT_EQ(Game.Life, rex);
    EXPECT_EQ(Slots.CurrentSlotIndexZI, 0);
    EXPECT_FALSE(Slots.WillSetUpNewSlotForNextNewLife);

    Show(MainMenuManager::GetMainMenuList);
    Choose("New Life");
    Answer("Yes");
    Tap(*Screen.AllBelow<UIDarklyButton>().at(0));
    ASSERT_NE(Game.Life, rex);
    EXPECT_FALSE(Slots.WillSetUpNewSlotForNextNewLife);
    EXPECT_EQ(Slots.CurrentSlotIndexZI, 1);
    ASSERT_EQ(Slots.GetAllLiveSlots().size(), 2u);
    GameManager::Hero()->Name.Name = "Tyke";
    SaveGameManager::SaveCurrentLifeNow();

    Show(MainMenuManager::GetSavedLivesList);
    const auto trash = [this] { Tap(*Saying<UIListItem>("Rex").AllBelow<TuvoButton>().back()); };
    trash();
    Answer("Cancel");
    EXPECT_EQ(Slots.GetAllLiveSlots().size(), 2u);
    trash();
    Answer("Delete Rex");
    EXPECT_EQ(Slots.GetAllLiveSlots(), std::vector{Slots.GetSlotForIndex(1)});
    EXPECT_THROW(Saying<UIListItem>("Rex"), std::runtime_error);
}

TEST_F(LivesMenu, AnotherLifeGoesOnAsSoonAsItIsLoaded) {
    Slots.SetupNewSlot();
    Game.CreateNewRandomLife();
    SaveGameManager::SaveCurrentLifeNow();
    Show(MainMenuManager::GetSavedLivesList);
    Choose("Rex");
    Answer("Load Rex");
    EXPECT_EQ(GameManager::Hero()->Name.Name, "Rex");
    EXPECT_TRUE(Screen.AllBelow<LoadingIndicator>().empty());
}

TEST_F(LivesMenu, WhoLoadsALifeByKeyboardGoesOnWithTheToy) {
    Slots.SetupNewSlot();
    Game.CreateNewRandomLife();
    SaveGameManager::SaveCurrentLifeNow();
    const auto press = [this](Engine::KEY key) {
        Stage.Key({.Key = key});
        Stage.Pass(1.5f);
    };
    press(Engine::KEY::TAB);
    Engine::Node* const toy = Stage.Focus();
    Stage.SetFocus(Screen.AllBelow<UINavBar>()[0]->Children()[0]);  // the menu
    press(Engine::KEY::ENTER);
    for (const char* row : {"Lives in Progress", "Rex"}) {
        Stage.SetFocus(&Saying<UIListItem>(row));
        press(Engine::KEY::ENTER);
    }
    for (const auto key : {Engine::KEY::UP, Engine::KEY::ENTER}) press(key);  // "Cancel" comes first
    EXPECT_EQ(GameManager::Hero()->Name.Name, "Rex");
    EXPECT_EQ(Stage.Focus(), toy);
}

}  // namespace
}  // namespace Tavrine
