#include <gtest/gtest.h>

#include "app/GameManager.h"
#include "core/Log.h"
#include "core/Random.h"
#include "engine/Engine.h"
#include "ui/GameSimulator.h"
#include "ui/screens/MainScreen.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"

namespace Tavrine {
namespace {

TEST(GameSimulator, PlaysThroughMenusCardsAndADeathUntilItIsStopped) {
    GameManager& game = GameManager::Inst();
    GameReference::SeedRandom(5);
    const int errors = Log::ErrorCount();
    Engine::Stage stage;
    MainScreen& screen = stage.Root().Add<MainScreen>();
    const auto comes = [&](auto happened) {
        for (int frame = 0; frame < 3000 && !happened(); frame++) stage.Frame(0.1f);
        return happened();
    };
    game.CreateNewRandomLife();
    const std::shared_ptr<Life> first = game.Life;
    screen.Attach<GameSimulator>().Simulate();

    // It may surrender at any time.
    ASSERT_TRUE(comes([&] { return first->Hero->Age == 1 || !first->Hero->Alive; }));
    EXPECT_GT(first->NumToolbarButtonsUsed, 0);
    EXPECT_LE(first->NumToolbarButtonsUsed, 3);
    ASSERT_TRUE(comes([&] { return first->Hero->Age == 3 || !first->Hero->Alive; }));
    EXPECT_FALSE(first->ScenarioLogArray.empty());

    first->Death.AgeAtDeath = 0;
    first->Hero->Att_health = first->Hero->Att_happiness = 0;  // or it would be put off
    ASSERT_TRUE(comes([&] { return game.Life->MetaHeroID != first->MetaHeroID && game.Life->Hero->Age == 1; }));

    stage.Key({.Letter = 's'});
    EXPECT_FALSE(comes([&] { return game.Life->Hero->Age > 1; }));
    EXPECT_EQ(Log::ErrorCount(), errors);
    game.Chain = {};
    game.Life = nullptr;
}

}  // namespace
}  // namespace Tavrine
