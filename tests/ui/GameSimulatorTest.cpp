/*
 * Lets the robot player run the whole game on a stage without a window and waits for what it ought
 * to reach. Both tests begin a random life in the one GameManager, attach the simulator to the
 * main screen and step time forward by hand with stage.Frame. The first looks at single steps in
 * the lives of two heroes, the second at whole lives in either edition. Each empties the chain and
 * the life at its end, since the GameManager outlives the stage.
 */
#include <gtest/gtest.h>

#include <cstdlib>

#include "core/GameManager.h"
#include "engine/Engine.h"
#include "engine/Renderer.h"
#include "meta/GameVars.h"
#include "scenarios/framework/ScenarioChain.h"
#include "ui/GameSimulator.h"
#include "ui/minigames/MiniGameView.h"
#include "ui/screens/MainScreen.h"
#include "ui/screens/Start.h"
#include "ui/takeovers/UIDarklyEdit.h"
#include "ui/takeovers/UIDarklyStats.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"

namespace Tavrine {
namespace {

TEST(GameSimulator, PlaysThroughMenusCardsAndADeathUntilItIsStopped) {
    GameManager& game = GameManager::Inst();
    Engine::Stage stage;
    MainScreen& screen = stage.Root().Add<MainScreen>();
    // Asks before each frame and once more after the last, so an event has 3000 frames of 0.1 s,
    // or 300 stage seconds, to come.
    const auto comes = [&](auto happened) {
        for (int frame = 0; frame < 3000 && !happened(); frame++) stage.Frame(0.1f);
        return happened();
    };
    game.CreateNewRandomLife();
    const std::shared_ptr<Life> first = game.Life;
    screen.Attach<GameSimulator>().Simulate();

    // A hero may die at any time.
    ASSERT_TRUE(comes([&] { return first->Hero->Age == 1 || !first->Hero->Alive; }));
    EXPECT_GT(first->NumToolbarButtonsUsed, 0);
    EXPECT_LE(first->NumToolbarButtonsUsed, 3);
    ASSERT_TRUE(comes([&] { return first->Hero->Age == 3 || !first->Hero->Alive; }));
    EXPECT_FALSE(first->ScenarioLogArray.empty());

    // An age of 0 is already behind a hero of 3, so death is due without playing a whole life.
    first->Death.AgeAtDeath = 0;
    first->Hero->Att_health = first->Hero->Att_happiness = 0;  // or it would be put off
    ASSERT_TRUE(comes([&] { return game.Life->MetaHeroID != first->MetaHeroID && game.Life->Hero->Age == 1; }));

    // After this key the second hero must not grow older, so the wait below is meant to run out
    // all its 3000 frames.
    stage.Key({.Letter = 's'});
    EXPECT_FALSE(comes([&] { return game.Life->Hero->Age > 1; }));
    game.Chain = {};
    game.Life = nullptr;
}

// As in the window: started, drawn, saved, and with nobody's help. It goes on until it has lived ROBOT_LIVES lives, or
// one, and has been everywhere.
class RobotLives : public testing::TestWithParam<GAME> {};

TEST_P(RobotLives, LeadThroughMiniGamesEditorsAndGravesWithoutAnError) {
    constexpr float Frame = 0.1f, LongestAgeUp = 1200;
    constexpr int MostLives = 40;
    const char* wished = std::getenv("ROBOT_LIVES");
    GameManager::Game = GetParam();
    GameManager& game = GameManager::Inst();
    Engine::Stage stage;
    ShowStart(stage);
    ContinueStart(stage);
    game.CreateNewRandomLife();
    MainScreen& screen = *stage.Root().AllBelow<MainScreen>().at(0);
    screen.Attach<GameSimulator>().Simulate();
    Engine::Renderer renderer;
    renderer.SetSize(207, 368);

    bool hasPlayed = false, hasEdited = false, hasMourned = false;
    std::pair<std::string, int> heroAndAge;
    double lastAgeUp = 0;
    // The count belongs to the GameManager and may be above 0 after the other edition's run, so
    // the goal is relative: with 2 lives done and ROBOT_LIVES unset it is 3.
    const int lives = game.GameVars.LivesCompleted + (wished ? std::atoi(wished) : 1);
    for (int frame = 0; game.GameVars.LivesCompleted < lives || !hasPlayed || !hasEdited || !hasMourned; frame++) {
        stage.Frame(Frame);
        // Drawing and looking happen once in 0.7 s, so a mini game, an editor or a grave counts
        // only if it is up in one of these frames.
        if (frame % 7 != 0) continue;
        renderer.Draw(stage);
        hasPlayed |= !screen.AllBelow<MiniGameView>().empty();
        hasEdited |= !screen.AllBelow<UIDarklyEdit>().empty();
        hasMourned |= !screen.AllBelow<UIDarklyStats>().empty();
        const std::pair now(game.Life->MetaHeroID, game.Life->Hero->Age);
        // exchange stores the new pair and hands back the one of the last look, so a change of
        // hero or age restarts the 1200 s.
        if (std::exchange(heroAndAge, now) != now) lastAgeUp = stage.Now();
        ASSERT_LT(stage.Now() - lastAgeUp, LongestAgeUp) << "The robot is stuck.";
        ASSERT_LT(game.GameVars.LivesCompleted, lives + MostLives)
            << "Played " << hasPlayed << ", edited " << hasEdited;
    }
    game.Chain = {};
    game.Life = nullptr;
}

INSTANTIATE_TEST_SUITE_P(, RobotLives, testing::Values(GAME::RUVALEN, GAME::MIVESSA),
                         [](const auto& edition) { return edition.param == GAME::RUVALEN ? "dog" : "cat"; });

}  // namespace
}  // namespace Tavrine
