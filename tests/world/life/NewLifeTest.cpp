/*
 * Checks the draws that shape a new life: country, habitat and breed. They depend on GameVars,
 * which count the lives started and note the habitats already tried, and the country also on the
 * locale of the system. Each test sets these values and then draws, often many times, to see which
 * results occur.
 */
#include <gtest/gtest.h>

#include <cstdlib>
#include <map>
#include <set>

#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/Pool.h"
#include "data/DogsAndCats.h"
#include "meta/GameVars.h"
#include "world/life/NewLife.h"
#include "world/people/SimPlace.h"

using namespace Tavrine;

namespace {

class NewLife : public testing::Test {
protected:
    // The variables belong to the whole game, so they are reset before and after each test.
    void SetUp() override { vars = GameVars(); }
    void TearDown() override { vars = GameVars(); }

    std::set<std::string> Countries(int livesStarted) {
        vars.LivesStarted = livesStarted;
        std::set<std::string> codes;
        for (int i = 0; i < 300; i++) codes.insert(GameReference::GetRandomPlaceForNewLife(pool)->CountryCode);
        return codes;
    }

    GameVars& vars = GameManager::Vars();
    Pool pool;
};

}  // namespace

TEST_F(NewLife, BeginsAtHomeAndThenSeesTheWorld) {
    // This locale names no country, and the United States serve as home.
    setenv("LC_ALL", "C", 1);
    const std::set<std::string> us = {"us"}, cousins = {"au", "ca", "gb"};
    EXPECT_EQ(Countries(1), us);
    EXPECT_EQ(Countries(2), cousins);
    EXPECT_EQ(Countries(3), cousins);
    // Asked before the fourth life, as each call sets the count itself: the fifth life is at home
    // again.
    EXPECT_EQ(Countries(5), us);
    const std::set<std::string> world = Countries(4);
    EXPECT_GT(world.size(), 40u);
    for (const std::string& cousin : cousins) EXPECT_FALSE(world.contains(cousin));

    setenv("LC_ALL", "fr_CA.UTF-8", 1);
    EXPECT_EQ(Countries(1), std::set<std::string>{"fr"});
    EXPECT_EQ(Countries(2), us);
    // Swedish has the code of El Salvador: the region tells where the player is.
    setenv("LC_ALL", "sv_SE.UTF-8", 1);
    EXPECT_EQ(Countries(1), std::set<std::string>{"se"});
    setenv("LC_ALL", "nb_NO.UTF-8", 1);
    EXPECT_EQ(Countries(1), std::set<std::string>{"no"});
    unsetenv("LC_ALL");
}

TEST_F(NewLife, BeginsWhereNoneHasBegunYetAndLastInAShelter) {
    const auto habitats = [] {
        std::map<HABITAT, int> counts;
        for (int i = 0; i < 7000; i++) counts[GameReference::GetRandomHabitatForNewLife()]++;
        return counts;
    };
    EXPECT_FALSE(habitats().contains(HABITAT::SHELTER));
    vars.HasStartedLifeHousehold = vars.HasStartedLifeStreet = vars.HasStartedLifePetStore = true;
    // With the other three tried, the shelter is the one habitat left, so all draws must agree.
    EXPECT_EQ(habitats(), (std::map<HABITAT, int>{{HABITAT::SHELTER, 7000}}));
    vars.HasStartedLifeShelter = true;
    const auto all = habitats();
    // Once all have been tried, the weights are 3, 2, 1 and 1: of 7000 draws, 3000 go to
    // households.
    EXPECT_NEAR(all.at(HABITAT::HOUSEHOLD), 3000, 200);
    EXPECT_NEAR(all.at(HABITAT::STREET), 2000, 200);
    EXPECT_NEAR(all.at(HABITAT::SHELTER), 1000, 200);
    EXPECT_NEAR(all.at(HABITAT::PET_STORE), 1000, 200);
}

TEST_F(NewLife, EveryThirdHeroIsOfTheOtherKind) {
    vars.InstallToken = 0;
    for (int lives = 1; lives < 7; lives++) {
        vars.LivesStarted = lives;
        const DataSuperPetType* breed = GameReference::GetRandomBreedForNewLifeInHabitat(HABITAT::STREET, GENDER::MALE);
        ASSERT_TRUE(breed);
        // Lives 3 and 6 bring cats, the others dogs. The first two heroes must also be pure bred.
        EXPECT_EQ(breed->SuperPetType, lives % 3 == 0 ? SUPER_PET_TYPE::CAT : SUPER_PET_TYPE::DOG) << lives;
        EXPECT_TRUE(breed->PureBred || lives >= 3) << lives;
    }
}
