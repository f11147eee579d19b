#include <gtest/gtest.h>

#include <iostream>
#include <stdexcept>

#include "../LoggedErrors.h"
#include "../world/StreetLife.h"
#include "core/Random.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioRegistry.h"

using namespace Tavrine;

namespace {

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

// Lets the urgent cards all wait at once, and prints in which order they come. That spoils the registry.
[[noreturn]] void PrintUrgentCards(Life& life) {
    static const char* const NAMES[] = {"ScenarioAnimalAttackInbound", "ScenarioCarRide",
                                        "ScenarioFemaleHeroHeat",      "ScenarioHouseholdOffspringLeave",
                                        "ScenarioPetStoreHeroSale",    "ScenarioShelterDropOffFromPetStore",
                                        "ScenarioSuperPetHeat"};
    const auto entryOf = [](const char* name) -> ScenarioClass& {
        return const_cast<ScenarioClass&>(*ScenarioRegistry::Find(name));
    };
    [&]<size_t... Index>(std::index_sequence<Index...>) {
        ((entryOf(NAMES[Index]).Make = [] { return std::make_shared<Scenario>(NAMES[Index]); }), ...);
    }
    (std::make_index_sequence<std::size(NAMES)>());
    for (const char* name : NAMES) entryOf(name).IsEligibleForRandomPush = [] { return true; };

    for (size_t i = 0; i < std::size(NAMES); i++) {
        const auto card = life.GetRandomPushScenario();
        std::cerr << card->ClassName << ' ';
        entryOf(card->ClassName).IsEligibleForRandomPush = [] { return false; };
    }
    std::_Exit(0);
}

}  // namespace

TEST(PushLottery, UrgentCardsComeFirstAndInTheirOrder) {
    StreetLife world;
    EXPECT_EXIT(PrintUrgentCards(*world.Life), testing::ExitedWithCode(0),
                "ScenarioPetStoreHeroSale ScenarioShelterDropOffFromPetStore ScenarioFemaleHeroHeat ScenarioCarRide "
                "ScenarioHouseholdOffspringLeave ScenarioAnimalAttackInbound ScenarioSuperPetHeat ");
}

TEST(PushLottery, DrawsWhatMayComeAndWasNotJustThere) {
    GameReference::SeedRandom(3);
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
    mayCome = []() -> bool { throw std::runtime_error("this test fails on purpose"); };
    EXPECT_NO_THROW(world.Life->GetRandomPushScenario());
    EXPECT_EQ(LoggedErrors("this test fails on purpose"), 1);

    GameManager::Inst().DevPushScenario = "";
    GameManager::DevMode = false;
}
