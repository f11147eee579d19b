/*
 * Plays three minigames through the main screen with keys, clicks and taps, and then asks the
 * rules what came of it. Open shows a sample by name, gives it a second to appear and hands out
 * the rules of the view on the screen. The chain and the life are global, so the fixture's
 * destructor clears them, while its stage and screen still exist.
 */
#include <gtest/gtest.h>

#include "../../../tools/games/GameSample.h"
#include "core/GameManager.h"
#include "engine/Engine.h"
#include "minigames/GuardMaze.h"
#include "minigames/MemoryCards.h"
#include "minigames/ShellGame.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "ui/kit/TuvoButton.h"
#include "ui/minigames/MiniGameView.h"
#include "ui/minigames/Picker.h"
#include "ui/screens/MainScreen.h"

namespace Tavrine {
namespace {

using namespace Engine;

struct BoardViewsTest : testing::Test {
    ~BoardViewsTest() override {
        GameManager::Inst().Chain = {};
        GameManager::Inst().Life = nullptr;
    }
    // The name has to be that of a sample, as the iterator is dereferenced at once. Rules of
    // another type than Game make the cast throw std::bad_cast.
    template <class Game>
    Game& Open(const std::string& name) {
        card = ShowGameSample(*std::ranges::find(GameSamples(), name, &GameSample::Name));
        stage.Pass(1);
        return dynamic_cast<Game&>(View().Rules());
    }
    MiniGameView& View() { return *screen.AllBelow<MiniGameView>().at(0); }
    void Press(std::initializer_list<KEY> keys) {
        for (const KEY key : keys) stage.Key({.Key = key});
        stage.Pass(0.6f);
    }

    Stage stage;
    MainScreen& screen = stage.Root().Add<MainScreen>();
    std::shared_ptr<Scenario> card;
};

TEST_F(BoardViewsTest, KeysAndClicksTurnTheCardThatTheyAreOnAndNoOther) {
    const MemoryCards& game = Open<MemoryCards>("memory");  // five in a row
    const auto revealed = [&] { return std::ranges::count(game.Cards(), true, &MemoryCards::Card::Revealed); };
    Press({KEY::LEFT, KEY::DOWN, KEY::RIGHT});
    stage.PointerDown({20, 20});
    stage.PointerUp();
    stage.Pass(0.6f);
    EXPECT_EQ(revealed(), 0);
    Press({KEY::SPACE});
    // With five in a row, DOWN adds 5 and RIGHT adds 1 to card 0, where LEFT leaves the keyboard.
    EXPECT_TRUE(game.Cards()[6].Revealed);
    stage.Tap(*View().AllBelow<Picker>().at(0)->Children()[19]);
    EXPECT_TRUE(game.Cards()[19].Revealed);
    EXPECT_EQ(revealed(), 2);
}

TEST_F(BoardViewsTest, ADigitPicksItsCanOnceTheCansStandStill) {
    const ShellGame& game = Open<ShellGame>("cans");
    stage.Key({.Letter = '1'});
    stage.Pass(12);
    // No frame is due for over a second, so nothing moves any more. The '1' came too early and has
    // opened nothing.
    EXPECT_GT(stage.SecondsToNextFrame(), 1);
    stage.Key({.Letter = '3'});
    stage.Pass(0.1f);
    // Places count from 0, so the digit 3 opens place 2.
    EXPECT_EQ(game.OpenPlace(), 2);
}

// The button lies outside the game's own row.
TEST_F(BoardViewsTest, TheMazeIsGivenUpByMouseOrByKeys) {
    for (const bool byKeys : {false, true}) {
        Open<GuardMaze>("shelter-maze");
        byKeys ? Press({KEY::TAB, KEY::SPACE}) : stage.Tap(*View().AllBelow<TuvoButton>().at(0));
        stage.Pass(1);
        EXPECT_EQ(dynamic_cast<GuardMaze::Data&>(*card->MiniGameData).EscapeOutcome, ESCAPE_OUTCOME::SURRENDER);
        EXPECT_EQ(GameManager::Inst().Chain.Current(), nullptr);
    }
}

}  // namespace
}  // namespace Tavrine
