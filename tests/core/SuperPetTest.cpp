/*
 * Checks the rules by which animals and the hero change, relate and remember, with a fresh
 * StreetLife world in each test. A test sets fields directly and then calls the method in
 * question, so its result rests on those fields and on the defaults of the world. Age matters in
 * many of them: the same call may give another answer one age-up later.
 */
#include <gtest/gtest.h>

#include <limits>

#include "StreetLife.h"
#include "core/Random.h"

using namespace Tavrine;

TEST(SuperPet, ImpactsStayWithinTheScale) {
    StreetLife world;
    // The change is not simply four for each point: a score of 1 adds 4, but -3 takes 16. Results
    // stop at 0 and 100, as 95 with a score of 2 shows. Scores of 7 and -7 lie outside the scale
    // and change nothing.
    struct {
        float Before;
        int Score;
        float After;
    } cases[] = {{50, 1, 54}, {50, 6, 100}, {50, -3, 34}, {10, -4, 0}, {50, 7, 50}, {50, -7, 50}, {95, 2, 100}};
    for (const auto& impact : cases) {
        world.Hero->Att_health = impact.Before;
        world.Hero->ImpactHealth(impact.Score);
        EXPECT_EQ(world.Hero->Att_health, impact.After) << impact.Before << " and " << impact.Score;
    }
    // A score of 0 has no exact result to compare with: from full health, a loss of at most one is
    // accepted.
    world.Hero->Att_health = 100;
    world.Hero->ImpactHealth(0);
    EXPECT_GE(world.Hero->Att_health, 99);
}

TEST(SuperPet, FightsBestInItsPrime) {
    StreetLife world;
    SimSuperPet& animal = *world.AddNeighbor("Tyke");
    animal.MaxFightingAttribute = 60;
    // Of the maximum of 60 a newborn has 20%, then 35% and 70%, and from 3 on all of it. The
    // decline fits 1.25% of the maximum for each age-up after 48: 8 of them take 10% and leave 54,
    // 40 take half and leave 30. At 120 it is still 30, so half is the floor.
    struct {
        int Age;
        float Strength;
    } cases[] = {{0, 12}, {1, 21}, {2, 42}, {3, 60}, {48, 60}, {56, 54}, {88, 30}, {120, 30}};
    for (const auto& age : cases) {
        animal.Age = age.Age;
        EXPECT_FLOAT_EQ(animal.GetFightStrengthAttribute(), age.Strength) << age.Age;
    }
}

TEST(SuperPet, KinComesBeforeEverythingElse) {
    StreetLife world;
    SimSuperPet& animal = *world.AddNeighbor("Tyke");
    EXPECT_EQ(animal.RelationshipStatusStringForPointOfViewAndIsPossessive(1, true), "Tyke the beagle's");
    animal.HeroAgeAtLastProducedOffspringWithHero = 8;
    EXPECT_EQ(animal.RelationshipStatusStringForPointOfViewAndIsPossessive(2, false), "your mate, Tyke,");
    // The mark of a mate set above stays in place, so this shows that descent is looked at first.
    animal.FatherSuperPetID = world.Hero->SuperPetID;
    animal.Age = 3;
    EXPECT_EQ(animal.RelationshipStatusStringForPointOfViewAndIsPossessive(1, false), "my puppy, Tyke,");
    // The word changes from puppy to offspring at 4, the age at which mating begins as well.
    animal.Age = 4;
    EXPECT_EQ(animal.RelationshipStatusStringForPointOfViewAndIsPossessive(1, true), "my offspring, Tyke's,");
}

TEST(SuperPet, AGrudgeRestsWhileItStandsAboveTheHero) {
    StreetLife world;
    SimSuperPet& animal = *world.AddNeighbor("Tyke");
    world.Hero->Age = 5;
    EXPECT_FALSE(animal.HasActiveVendetta());
    animal.BeginVendetta();
    EXPECT_TRUE(animal.HasActiveVendetta());
    // The vendetta falls silent through the status alone, without a call of EndVendetta.
    animal.HeroDominanceStatus = DOMINANCE_STATUS::OVER_HERO;
    EXPECT_FALSE(animal.HasActiveVendetta());
    // Back to EQUAL before the vendetta ends, since OVER_HERO by itself would already make the
    // answer false.
    animal.HeroDominanceStatus = DOMINANCE_STATUS::EQUAL;
    animal.EndVendetta();
    EXPECT_FALSE(animal.HasActiveVendetta());
}

TEST(SuperPet, AnimalsTooYoungNeverMate) {
    StreetLife world;
    SimSuperPet& animal = *world.AddNeighbor("Luna");
    // Everything but the animal's age favours mating from here on, so the step from 3 to 4 alone
    // decides.
    animal.Gender = GENDER::FEMALE;
    animal.InHeat = true;
    animal.Att_connection = 100;
    world.Hero->Age = 20;
    animal.Age = 3;
    EXPECT_FALSE(animal.WillMateWithHero());
    animal.Age = 4;
    EXPECT_TRUE(animal.WillMateWithHero());
}

TEST(Hero, SubmissionExchangesRespectWithTheStronger) {
    StreetLife world;
    SimSuperPetHero& hero = *world.Hero;
    SimSuperPet& animal = *world.AddNeighbor("Tyke");
    hero.Age = 8;
    hero.Att_respect = 40;
    hero.Att_happiness = 50;
    animal.Att_respect = 80;
    hero.HandleSubmissionFromSuperPet(animal);
    // The hero takes over the 80 of the stronger animal, which itself drops to 10 and not to the
    // hero's former 40.
    EXPECT_EQ(hero.Att_respect, 80);
    EXPECT_EQ(animal.Att_respect, 10);
    EXPECT_EQ(hero.Att_happiness, 50);
    EXPECT_EQ(animal.HeroDominanceStatus, DOMINANCE_STATUS::UNDER_HERO);

    // From the weaker it pleases, once in an age-up.
    hero.HandleSubmissionFromSuperPet(animal);
    // Still 50, because the submission above happened at the same age. Even one that brings no
    // happiness uses up the turn of that age-up; the next age-up then brings 8.
    EXPECT_EQ(hero.Att_happiness, 50);
    hero.Age++;
    hero.HandleSubmissionFromSuperPet(animal);
    EXPECT_EQ(hero.Att_happiness, 58);
}

TEST(Hero, ComesBackToTheRespectItLeftBehind) {
    StreetLife world;
    SimSuperPetHero& hero = *world.Hero;
    SimHabitat* old = world.Street;
    SimHabitat* next = world.Life->Objects.Make<SimHabitatStreet>();
    next->HabitatType = HABITAT::STREET;
    next->HabitatSetUp = true;
    next->Place = old->Place;
    world.Life->BaselineRespectAttribute = 50;
    hero.Att_respect = 70;

    hero.SwitchToHabitat(*next);
    // Respect in a new habitat starts near the baseline of 50, from 45 to just under 55. The 70
    // stays with the old habitat and returns unchanged on the way back.
    EXPECT_GE(hero.Att_respect, 45);
    EXPECT_LT(hero.Att_respect, 55);
    EXPECT_EQ(world.Life->Habitat, next);
    EXPECT_NE(world.Life->LifeLog.LogArray.back().find("I started a new life"), std::string::npos);
    hero.SwitchToHabitat(*old);
    EXPECT_EQ(hero.Att_respect, 70);
    EXPECT_NE(world.Life->LifeLog.LogArray.back().find("I resumed life"), std::string::npos);
}

TEST(Life, RemembersWhichCardsCameWhen) {
    StreetLife world;
    Life& life = *world.Life;
    life.ScenarioLogArray = {{"ScenarioOwnerSad", 4}, {"DumbScenarioTheHat", 6}, {"ScenarioOwnerSad", 9}};
    world.Hero->Age = 10;
    // Names are compared without regard to capitals, but as a whole: "ScenarioOwner" only begins
    // like a logged name and so counts as not presented. That gives the largest int, because 0
    // would mean the present age-up. Of several entries the latest counts: 10 - 9 = 1, not 10 - 4.
    EXPECT_EQ(life.PresentedCountForScenario("scenarioownersad"), 2);
    EXPECT_EQ(life.AgeUpsSinceScenario("ScenarioOwnerSad"), 1);
    EXPECT_EQ(life.AgeUpsSinceScenario("ScenarioOwner"), std::numeric_limits<int>::max());
    EXPECT_EQ(life.AgeUpsSinceLastDumbScenario(), 4);
    EXPECT_TRUE(life.HasDumbScenarioBeenPresentedBefore("DumbScenarioTheHat"));
}
