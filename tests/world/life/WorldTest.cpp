/*
 * Checks the log lines that quiet age-ups add about the hero's day. The tests plant a few rows in
 * a filler table, build a street world, set the state those rows ask for and compare what comes
 * out. LinesOf ages the world many times and gathers the lines, so chance may decide their order
 * but not the result. The life remembers what it has told, so one call to LinesOf affects the
 * next.
 */
#include <gtest/gtest.h>

#include <set>

#include "../../data/PlantedRows.h"
#include "../StreetLife.h"
#include "data/YearTexts.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/people/SimPerson.h"

using namespace Tavrine;

namespace {

// The lines that quiet age-ups add.
std::multiset<std::string> LinesOf(StreetLife& world) {
    std::multiset<std::string> lines;
    for (int i = 0; i < 200; i++) {
        // Starting from one empty entry makes entry 0 hold what this age-up wrote, or stay empty.
        world.Life->LifeLog.LogArray = {""};
        world.Life->World.IncrementAgeAndSuppressLog(false);
        lines.insert(world.Life->LifeLog.LogArray[0]);
    }
    lines.erase("");  // now and then twelve tries find nothing
    return lines;
}

}  // namespace

TEST(World, TellsOfDailyLifeWhereTheHeroLivesAndNothingTwice) {
    const PlantedRows aboutHero(
        DataHub::FillerHeroSet,
        "log,species,gender,household,street,shelter,pet store,baby,fixed,min health,max health\n"
        "I slept on a warm bonnet.,dog,,,x,,,,,,\n"
        "I slept on the sofa.,dog,,x,,,,,,,\n"
        "I chased a pigeon.,cat,,,x,,,,,,\n"
        "I learned to walk.,,,,x,,,x,,,\n"
        "I limped.,,,,x,,,,,0,30\n"
        "A fence is only a fence.,,,,x,,,,x,,\n");
    const PlantedRows aboutHeat(DataHub::FillerHeatSet,
                                "species,log,has a mate,household,street,shelter,pet store\n"
                                ",I sang for <mate>.,x,,x,,\n");
    StreetLife world;
    SimSuperPetHero& hero = *world.Hero;
    hero.Age = 8;
    hero.Att_health = 80;
    // The other rows ask for a household, a cat, a baby, a fixed hero or health from 0 to 30.
    EXPECT_EQ(LinesOf(world), std::multiset<std::string>{"I slept on a warm bonnet."});
    hero.Age = 3;
    // Health 30 still lies within 0 to 30. The fence row waits until age 4, although Fixed is set
    // now.
    hero.Att_health = 30;
    hero.Fixed = true;
    EXPECT_EQ(LinesOf(world), (std::multiset<std::string>{"I learned to walk.", "I limped."}));
    hero.Age = 4;
    EXPECT_EQ(LinesOf(world), std::multiset<std::string>{"A fence is only a fence."});

    // In heat there is only one topic, and for this row it takes a mate.
    hero.InHeat = true;
    EXPECT_EQ(LinesOf(world), std::multiset<std::string>());
    world.AddNeighbor("Tyke")->HeroAgeAtLastProducedOffspringWithHero = 3;
    EXPECT_EQ(LinesOf(world), std::multiset<std::string>{"I sang for my mate, Tyke."});
}

TEST(World, TellsOfAFormerOwnerWhoLivesNearby) {
    const PlantedRows rows(DataHub::FillerFormerOwnerSet,
                           "log,household,street\n"
                           "<human> walked by.,x,x\n");
    StreetLife world;
    SimHabitatHousehold& house = *world.Life->Objects.Make<SimHabitatHousehold>();
    house.HabitatType = HABITAT::HOUSEHOLD;
    house.Place = world.Street->Place;
    SimPerson& ann = *world.Life->Objects.Make<SimPerson>();
    ann.Name.FirstName = "Ann";
    ann.AgeUpsWithHero = 8;
    ann.PlaceOfResidence = house.Place;
    house.HumanArray = {&ann};
    world.Life->Past.HabitatTransitionHistoryArray.push_back({&house, world.Street, 0});
    const auto isTold = [&] {
        // Without this the row would count as told after the first call, and the later answers
        // would be false whatever the house does.
        world.Life->ToldFillerArray.clear();
        return LinesOf(world).contains("My former owner, Ann, walked by.");
    };
    EXPECT_TRUE(isTold());
    house.Place = world.Life->Objects.Make<SimPlace>();
    EXPECT_FALSE(isTold());
    // With the house nearby again, only the hero's return to it can explain the next answer.
    house.Place = world.Street->Place;
    world.Life->Habitat = &house;  // home again
    EXPECT_FALSE(isTold());
}
