/*
 * Draws cards from a life's random lottery and checks which come, in what order and how soon
 * again. A card of its own, registered at program start, has its eligibility steered by the tests
 * through a function pointer. Other tests rewrite real registry entries so that a draw shows what
 * the lottery picked without running the real cards. Registry and game settings are shared by the
 * whole process, so each change is either undone or made in a child process.
 */
#include <gtest/gtest.h>

#include <iostream>
#include <stdexcept>
#include <string_view>

#include "../LoggedErrors.h"
#include "../world/StreetLife.h"
#include "meta/GameVars.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioRegistry.h"

using namespace Tavrine;

namespace {

// Has to be set before a draw may ask the test's card, because the entry below calls it without a
// null check.
bool (*mayCome)() = nullptr;

class ScenarioOfThisTest final : public Scenario {
public:
    ScenarioOfThisTest() : Scenario("ScenarioOfThisTest") {}
};

// Constructed before main(), so the card is registered for all tests of the program. Its lambda
// reads mayCome at each call, which lets a test change the answer between draws.
const ScenarioRegistry::Entry entry{{
    .Name = "ScenarioOfThisTest",
    .IsEligibleForRandomPush = [] { return mayCome(); },
    .Make = []() -> std::shared_ptr<Scenario> { return std::make_shared<ScenarioOfThisTest>(); },
}};

// Whether the year's lottery ever draws the card. The makers' wish puts it among the others.
bool Comes(Life& life) {
    // One hit proves that the card can come. A false answer rests on 200 draws without it.
    for (int i = 0; i < 200; i++) {
        const auto card = life.GetRandomPushScenario();
        if (card && card->ClassName == std::string("ScenarioOfThisTest")) return true;
    }
    return false;
}

// Lets the urgent cards all wait at once, and prints in which order they come. That spoils the registry.
[[noreturn]] void PrintUrgentCards(Life& life) {
    // Alphabetical, unlike the order the test expects, so that order can't come from this list.
    // Being static, it is usable in lambdas without a capture.
    static const char* const NAMES[] = {"ScenarioAnimalAttackInbound", "ScenarioCarRide",
                                        "ScenarioFemaleHeroHeat",      "ScenarioHouseholdOffspringLeave",
                                        "ScenarioPetStoreHeroSale",    "ScenarioShelterDropOffFromPetStore",
                                        "ScenarioSuperPetHeat"};
    const auto entryOf = [](const char* name) -> ScenarioClass& {
        return const_cast<ScenarioClass&>(*ScenarioRegistry::Find(name));
    };
    // The index is a template argument, so each Make knows its own name though its lambda captures
    // nothing.
    [&]<size_t... Index>(std::index_sequence<Index...>) {
        ((entryOf(NAMES[Index]).Make = [] { return std::make_shared<Scenario>(NAMES[Index]); }), ...);
    }
    (std::make_index_sequence<std::size(NAMES)>());
    for (const char* name : NAMES) entryOf(name).IsEligibleForRandomPush = [] { return true; };

    for (size_t i = 0; i < std::size(NAMES); i++) {
        const auto card = life.GetRandomPushScenario();
        std::cerr << card->ClassName << ' ';
        // Takes the drawn card out of the running, so the next draw shows which one is next in
        // line.
        entryOf(card->ClassName).IsEligibleForRandomPush = [] { return false; };
    }
    // Leaves without running destructors or exit handlers. The names are already out, as std::cerr
    // doesn't hold its text back.
    std::_Exit(0);
}

}  // namespace

TEST(PushLottery, UrgentCardsComeFirstAndInTheirOrder) {
    StreetLife world;
    // Runs in a child process, so the spoiled registry doesn't reach the other tests. The pattern
    // is matched against what the child wrote to std::cerr.
    EXPECT_EXIT(PrintUrgentCards(*world.Life), testing::ExitedWithCode(0),
                "ScenarioPetStoreHeroSale ScenarioShelterDropOffFromPetStore ScenarioFemaleHeroHeat ScenarioCarRide "
                "ScenarioHouseholdOffspringLeave ScenarioAnimalAttackInbound ScenarioSuperPetHeat ");
}

TEST(PushLottery, HasTicketsForEveryCardThatMayComeAtRandomAndForThoseOfTheTables) {
    StreetLife world;
    world.Hero->Age = 10;
    GameManager::Vars().LivesCompleted = 2;
    std::vector<std::pair<ScenarioClass*, ScenarioClass>> cards;  // each with what it really is
    for (const ScenarioClass* card : ScenarioRegistry::All()) {
        if (!card->IsEligibleForRandomPush || card->Name == std::string("ScenarioOfThisTest")) continue;
        cards.emplace_back(const_cast<ScenarioClass*>(card), *card);
        // Whichever card wins, the test's own plain one is built. The copy stored beside the
        // pointer keeps the real entry for the end of the test.
        cards.back().first->Make = ScenarioRegistry::Find("ScenarioOfThisTest")->Make;
    }
    const auto allowOnly = [&](std::string_view name) {
        for (const auto& [card, real] : cards) {
            card->IsEligibleForRandomPush = name == card->Name ? [] { return true; } : [] { return false; };
        }
    };
    const auto draws = [&](int times) {
        std::set<std::string> drawn;
        for (int i = 0; i < times; i++) {
            const auto card = world.Life->GetRandomPushScenario();
            drawn.insert(card ? card->ClassName : "nothing");
        }
        return drawn;
    };

    // With the hero at 10, an entry at 5 still holds the cards of the tables back; at 4, one step
    // longer ago, they mix with the others.
    world.Life->ScenarioLogArray = {{"DumbScenarioTheHat", 5}};
    for (const auto& [card, real] : cards) {
        allowOnly(card->Name);
        EXPECT_EQ(draws(1), std::set<std::string>{"ScenarioOfThisTest"}) << card->Name << " is not in the lottery.";
    }
    allowOnly("nobody");
    EXPECT_EQ(draws(1), std::set<std::string>{"DumbScenario"});

    // Those of the tables have been away for a while now, and no longer wait until nothing else may come.
    world.Life->ScenarioLogArray = {{"DumbScenarioTheHat", 4}};
    allowOnly("ScenarioLightningStrike");
    EXPECT_EQ(draws(40), (std::set<std::string>{"DumbScenario", "ScenarioOfThisTest"}));
    for (const auto& [card, real] : cards) *card = real;
}

TEST(PushLottery, DrawsWhatMayComeAndWasNotJustThere) {
    GameManager::DevMode = true;
    GameManager::Inst().DevPushScenario = "ScenarioOfThisTest";
    StreetLife world;
    world.Hero->Age = 10;

    mayCome = [] { return true; };
    EXPECT_TRUE(Comes(*world.Life));
    world.Life->ScenarioLogArray = {{"ScenarioOfThisTest", 9}};
    EXPECT_FALSE(Comes(*world.Life));
    world.Life->ScenarioLogArray = {{"ScenarioOfThisTest", 8}};
    EXPECT_TRUE(Comes(*world.Life));

    mayCome = [] { return false; };
    EXPECT_FALSE(Comes(*world.Life));
    // The return type is spelled out because a lambda that only throws would return void and not
    // fit mayCome.
    mayCome = []() -> bool { throw std::runtime_error("this test fails on purpose"); };
    EXPECT_NO_THROW(world.Life->GetRandomPushScenario());
    EXPECT_EQ(LoggedErrors("this test fails on purpose"), 1);

    GameManager::Inst().DevPushScenario = "";
    GameManager::DevMode = false;
}
