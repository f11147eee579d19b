/*
 * Registers a card of its own and checks when the yearly lottery may draw it. The card's
 * eligibility check calls through mayCome, which the test points to a new answer before each step,
 * while Comes draws up to 200 times and looks for the card.
 */
#include <gtest/gtest.h>

#include <stdexcept>

#include "../StreetLife.h"
#include "core/Log.h"
#include "core/Random.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioRegistry.h"

using namespace Tavrine;

namespace {

// Null until the test sets it, so no lottery may run before that.
bool (*mayCome)() = nullptr;

class ScenarioOfThisTest final : public Scenario {
public:
    ScenarioOfThisTest() : Scenario("ScenarioOfThisTest") {}
};

const ScenarioRegistry::Entry entry{{
    .Name = "ScenarioOfThisTest",
    .IsEligibleForRandomPush = [] { return mayCome(); },
    .Make = []() -> std::shared_ptr<Scenario> { return std::make_shared<ScenarioOfThisTest>(); },
}};

// Whether the year's lottery ever draws the card. The makers' wish puts it among the others.
bool Comes(Life& life) {
    for (int i = 0; i < 200; i++) {
        const auto card = life.GetRandomPushScenario();
        if (card && card->ClassName == std::string("ScenarioOfThisTest")) return true;
    }
    return false;
}

}  // namespace

TEST(PushLottery, DrawsWhatMayComeAndWasNotJustThere) {
    GameReference::SeedRandom(3);
    GameManager::DevMode = true;
    // Needs DevMode as well. Both belong to the whole game and are put back at the end.
    GameManager::Inst().DevPushScenario = "ScenarioOfThisTest";
    StreetLife world;
    world.Hero->Age = 10;

    mayCome = [] { return true; };
    EXPECT_TRUE(Comes(*world.Life));
    // The hero is 10: a card logged at 9 can't come again yet, one logged at 8 can.
    world.Life->ScenarioLogArray = {{"ScenarioOfThisTest", 9}};
    EXPECT_FALSE(Comes(*world.Life));
    world.Life->ScenarioLogArray = {{"ScenarioOfThisTest", 8}};
    EXPECT_TRUE(Comes(*world.Life));

    mayCome = [] { return false; };
    EXPECT_FALSE(Comes(*world.Life));
    const int errors = Log::ErrorCount();
    // An exception in the check must be logged and must not stop the lottery.
    mayCome = []() -> bool { throw std::runtime_error("this test fails on purpose"); };
    EXPECT_NO_THROW(world.Life->GetRandomPushScenario());
    EXPECT_GT(Log::ErrorCount(), errors);

    GameManager::Inst().DevPushScenario = "";
    GameManager::DevMode = false;
}
