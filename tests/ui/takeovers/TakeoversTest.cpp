/*
 * Plays through the choices that follow a dog's death by tapping labels and pressing keys on a
 * stage. Before each test the fixture opens a window, saves a random life at seven ages and ends
 * it. The tests then raise a takeover, press their way through it and read the outcome from the
 * shared managers. What was saved outlives a stage, so calling Open again stands for quitting and
 * starting anew.
 */
#include <gtest/gtest.h>

#include "core/Darklies.h"
#include "core/GameManager.h"
#include "core/saving/SavedFiles.h"
#include "engine/Engine.h"
#include "meta/GraveyardManager.h"
#include "meta/SaveGameManager.h"
#include "meta/SaveSlotManager.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "ui/kit/LoadingIndicator.h"
#include "ui/screens/MainScreen.h"
#include "ui/screens/Start.h"
#include "ui/takeovers/UIDarklyCustomLife.h"
#include "ui/takeovers/UIDarklyManager.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"

namespace Tavrine {
namespace {

// A dog of six quarters that has just died, in a window.
class Takeovers : public testing::Test {
protected:
    void SetUp() override {
        Open();
        Game.CreateNewRandomLife();
        name = Game.Life->Hero->Name.Name;
        // Each age from 0 to 6 gets its own save, so there are times to go back to. Just the save
        // at age 0 is marked as the start of a life.
        for (int age = 0; age <= 6; age++) {
            Game.Life->Hero->Age = age;
            SaveGameManager::SaveCurrentLifeAndIsStartingLifeState(age == 0);
            SaveGameManager::FinishFrame();
        }
        Game.Life->Hero->Die();
        SaveGameManager::SaveCurrentLifeAndIsStartingLifeState(false);
    }
    void TearDown() override {
        Game.Chain = {};
        Game.Life = nullptr;
        stage = nullptr;
    }

    void Open() {
        Game.Chain = {};
        Game.Life = nullptr;
        stage = nullptr;
        // The old stage has to be gone by now: assigning over it would build the new one while the
        // old one still stood.
        stage = std::make_unique<Engine::Stage>();
        ContinueStart(*stage);
        stage->Pass(1);
    }
    bool IsShowing() const { return stage->Root().AllBelow<UIDarklyManager>().at(0)->IsShowingDarkly(); }
    // Taps the first label whose plain text begins with the given words, then lets 1.5 seconds
    // pass. If nothing matches, a failure is recorded but the test runs on.
    void Press(const std::string& text) {
        for (Engine::Label* label : stage->Root().AllBelow<Engine::Label>()) {
            if (!Engine::PlainText(label->Text).starts_with(text)) continue;
            stage->Tap(*label);
            stage->Pass(1.5f);
            return;
        }
        ADD_FAILURE() << "nothing says " << text;
    }
    static size_t Graves() { return GraveyardManager::SharedGraveyardManager().GraveArray.size(); }

    GameManager& Game = GameManager::Inst();
    std::unique_ptr<Engine::Stage> stage;
    std::string name;
};

TEST_F(Takeovers, ADeathLeadsToTheNextLife) {
    // The second round starts from the living dog that the first one made, so the death in SetUp
    // accounts for the single grave at the end.
    for (const bool again : {true, false}) {
        Game.Screen->ShowDarkly(DARKLY_TYPE::STATS);
        stage->Pass(1);
        Press("Continue");
        Press(again ? "try again as " + name : "Start a new random life!");
        EXPECT_FALSE(IsShowing());
        EXPECT_TRUE(Game.Life->Hero->Alive);
        EXPECT_EQ(Game.Life->Hero->Age, 0);
        EXPECT_EQ(Game.Life->Hero->Name.Name == name, again);
    }
    EXPECT_EQ(Graves(), 1u);
}

TEST_F(Takeovers, ACustomLifeCanBeThoughtOverAndBeginsInTheSameSlot) {
    Game.Screen->ShowDarkly(DARKLY_TYPE::CHOOSE_LIFE);
    stage->Pass(1);
    Press("Start a custom life!");
    stage->Key({.Key = Engine::KEY::ESCAPE});
    stage->Pass(1);
    Press("Start a custom life!");
    const std::string chosen = stage->Root().AllBelow<UIDarklyCustomLife>().at(0)->Config.FirstName;
    Press("Start " + chosen);
    EXPECT_FALSE(IsShowing());
    EXPECT_EQ(Game.Life->Hero->Name.Name, chosen);
    EXPECT_EQ(SaveSlotManager::Manager().CurrentSlotIndexZI, 0);
}

TEST_F(Takeovers, NothingIsPressedWhileTheyFadeAway) {
    Game.Screen->ShowDarkly(DARKLY_TYPE::CHOOSE_LIFE);
    stage->Pass(1);
    stage->Root().AllBelow<UIDarklyManager>().at(0)->Exit();
    Press("Start a new random life!");  // would begin a wait that nobody ends
    const auto indicators = stage->Root().AllBelow<LoadingIndicator>();
    EXPECT_TRUE(std::ranges::none_of(indicators, &Engine::Node::IsOn));
}

// Whoever quits before the curtain has fallen sees it fall. Whoever quits at the stone finds it again, and the way back in
// time as well.
TEST_F(Takeovers, ADeathIsUndoneAfterARestart) {
    Open();
    EXPECT_FALSE(IsShowing());
    stage->Pass(2);
    EXPECT_TRUE(IsShowing());
    Open();
    ASSERT_TRUE(IsShowing());
    EXPECT_EQ(Graves(), 1u);
    Press("Undo Death");
    for (int press = 0; press < 2; press++) {  // one too many ticks a time, and takes nothing back
        stage->Key({.Key = Engine::KEY::ENTER});
        stage->Pass(1);
    }
    // Four age-ups make a year, so a year before the death at 6 is age 2, as the last check
    // expects.
    Press("1 year ago");
    stage->Key({.Key = Engine::KEY::ESCAPE});  // back to the stone: the choice stays
    stage->Pass(1);
    ASSERT_TRUE(IsShowing());
    Press("Undo Death");
    Press("Do it!");
    EXPECT_FALSE(IsShowing());
    EXPECT_EQ(Graves(), 0u);

    Open();
    EXPECT_FALSE(IsShowing());
    ASSERT_TRUE(Game.Life);
    EXPECT_TRUE(Game.Life->Hero->Alive);
    EXPECT_EQ(Game.Life->Hero->Age, 2);
}

TEST_F(Takeovers, ATimeThatCantBeReadLeavesThePlayerAtTheStone) {
    Game.Screen->ShowDarkly(DARKLY_TYPE::STATS);
    stage->Pass(1);
    Press("Undo Death");
    // No time is picked here, so the test counts on the choice starting at age 5, the last before
    // the death. The save goes once the choice is open, so that reading it fails.
    SavedFiles::Remove("sg0/savedLife-age5.data");
    Press("Do it!");
    EXPECT_FALSE(Game.Life->Hero->Alive);
    Press("OK");
    EXPECT_TRUE(IsShowing());
    Press("Continue");
}

TEST_F(Takeovers, OneWaitsForTheOther) {
    Game.Chain.ShowScenario(ScenarioRegistry::Make("ScenarioTimeMachine"));
    Game.Screen->ShowDarkly(DARKLY_TYPE::STATS);
    stage->Pass(1);
    stage->Key({.Key = Engine::KEY::ESCAPE});
    stage->Pass(1);
    EXPECT_TRUE(IsShowing());
    Press("Continue");
}

}  // namespace
}  // namespace Tavrine
