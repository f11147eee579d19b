/*
 * Checks how dogs change and decide: attributes, strength, names and titles, grudges, mating, heat
 * and the hero's moves. Nearly all tests build their own StreetLife, set the few fields that
 * matter and call one method, often over a table of cases. Where an answer is left to chance, the
 * call is repeated and the share of yes answers is compared with a percentage.
 */
#include <gtest/gtest.h>

#include <limits>

#include "../../LoggedErrors.h"
#include "../StreetLife.h"

using namespace Tavrine;

TEST(SuperPet, ImpactsStayWithinTheScale) {
    StreetLife world;
    // A score of 1 adds 4 points and a score of -3 takes 16. Results are held between 0 and 100,
    // so 10 with a score of -4 ends at 0. Scores run from -6 to 6: 7 and -7 leave the health at 50
    // and log an error each, which makes the two counted below.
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
    EXPECT_EQ(LoggedErrors("There is no impact score"), 2);
    world.Hero->Att_health = 100;
    world.Hero->ImpactHealth(0);
    EXPECT_GE(world.Hero->Att_health, 99);
}

TEST(SuperPet, IsUpsetByHarmAndNotByKindness) {
    StreetLife world;
    SimSuperPet& animal = *world.AddNeighbor("Tyke");
    world.Hero->Age = 5;
    // The first entry is spelled out as a pair so that the type of the list can be deduced. -1
    // stands for never upset. A score of -3 is still forgiven, while -4 records the hero's age of
    // 5, not the animal's.
    for (const auto& [score, upsetAt] : {std::pair(5, -1), {-3, -1}, {-4, 5}}) {
        animal.HeroAgeAtLastMadeUpset = -1;
        animal.ImpactRelationshipStrength(score);
        EXPECT_EQ(animal.HeroAgeAtLastMadeUpset, upsetAt) << score;
    }
}

TEST(SuperPet, FightsBestInItsPrime) {
    StreetLife world;
    SimSuperPet& animal = *world.AddNeighbor("Tyke");
    animal.MaxFightingAttribute = 60;
    // The strength is a share of the 60 set above: a fifth at age 0, all of it from 3 to 48. After
    // that the rows fit a fall of 0.75 an age-up, which gives 54 at 56 and 30 at 88. It stops at
    // half, so 120 has 30 as well.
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
    // The mark of a mate set above stays in place, so this shows that being the hero's child comes
    // first. At 3 the child is a puppy, and at 4, a full year, it is called offspring.
    animal.FatherSuperPetID = world.Hero->SuperPetID;
    animal.Age = 3;
    EXPECT_EQ(animal.RelationshipStatusStringForPointOfViewAndIsPossessive(1, false), "my puppy, Tyke,");
    animal.Age = 4;
    EXPECT_EQ(animal.RelationshipStatusStringForPointOfViewAndIsPossessive(1, true), "my offspring Tyke's");
}

TEST(SuperPet, AGrudgeRestsWhileItStandsAboveTheHero) {
    StreetLife world;
    SimSuperPet& animal = *world.AddNeighbor("Tyke");
    world.Hero->Age = 5;
    EXPECT_FALSE(animal.HasActiveVendetta());
    animal.BeginVendetta();
    EXPECT_TRUE(animal.HasActiveVendetta());
    animal.HeroDominanceStatus = DOMINANCE_STATUS::OVER_HERO;
    EXPECT_FALSE(animal.HasActiveVendetta());
    // The rank has to be put back before the grudge ends. While the animal stands over the hero
    // the answer is no in any case, and the last check would prove nothing.
    animal.HeroDominanceStatus = DOMINANCE_STATUS::EQUAL;
    animal.EndVendetta();
    EXPECT_FALSE(animal.HasActiveVendetta());
}

TEST(SuperPet, AnimalsTooYoungNeverMate) {
    StreetLife world;
    SimSuperPet& animal = *world.AddNeighbor("Luna");
    animal.Gender = GENDER::FEMALE;
    animal.InHeat = true;
    animal.Att_connection = 100;
    world.Hero->Age = 20;
    // Everything else already speaks for mating, so the ages decide. Both must be at least 4: the
    // animal fails at 3, and later so does the hero.
    animal.Age = 3;
    EXPECT_FALSE(animal.WillMateWithHero());
    animal.Age = 4;
    EXPECT_TRUE(animal.WillMateWithHero());
    world.Hero->Age = 3;
    EXPECT_FALSE(animal.WillMateWithHero());
}

TEST(SuperPet, IsCalledByItsGenderAndFromAYearOnByItsIdentity) {
    using enum LGBTQ_GENDER_IDENTITY;
    const struct {
        int Age;
        GENDER AtBirth;
        LGBTQ_GENDER_IDENTITY Identity;
        bool Fixed;
        const char* Text;
    } cases[] = {{2, GENDER::FEMALE, CISGENDER, true, "neutered male"},
                 {4, GENDER::FEMALE, CISGENDER, true, "neutered transsexual male"},
                 {3, GENDER::MALE, TRANSGENDER, false, "male"},
                 {4, GENDER::MALE, TRANSGENDER, false, "transgender female"}};
    for (const auto& one : cases) {
        // This dog has no life around it, so GenderString must manage with the dog's own fields.
        // Gender keeps its default, which the expected texts take to be male. Identity shows from
        // age 4 on: the same neutered dog born female is a plain male at 2 and transsexual at 4.
        SimSuperPet male;
        male.Age = one.Age;
        male.GenderAtBirth = one.AtBirth;
        male.LgbtqGenderIdentity = one.Identity;
        male.Fixed = one.Fixed;
        EXPECT_EQ(male.GenderString(), one.Text);
    }
}

TEST(SuperPet, HasATitleAtTheEndsOfThePeckingOrder) {
    StreetLife world;
    world.Hero->Att_respect = 50;
    const auto add = [&](GENDER gender, float respect) {
        SimSuperPet* animal = world.AddNeighbor("");
        animal->Gender = gender;
        animal->Att_respect = respect;
        return animal;
    };
    const SimSuperPet *first = add(GENDER::FEMALE, 90), *last = add(GENDER::FEMALE, 10);
    EXPECT_EQ(first->AlphaOmegaString(), "Alpha");
    EXPECT_EQ(last->AlphaOmegaString(), "Omega");

    SimSuperPet* second = add(GENDER::MALE, 55);
    // A second male on the street is enough to turn the plain title into one for females, although
    // the order of the females hasn't changed.
    EXPECT_EQ(first->AlphaOmegaString(), "Alpha Female");
    EXPECT_EQ(second->AlphaOmegaString(), "") << "two males make no order";
    const SimSuperPet* lastMale = add(GENDER::MALE, 24);
    EXPECT_EQ(second->AlphaOmegaString(), "Alpha Male");
    EXPECT_EQ(lastMale->AlphaOmegaString(), "Omega Male");
    // The hero is the next male, with a respect of 50. A lead of 5 earned the title above, and 4.9
    // is too little.
    second->Att_respect = 54.9f;
    EXPECT_EQ(second->AlphaOmegaString(), "");
}

// The hero has a strength and a respect of 50.
TEST(SuperPet, AnswersByItsTemperItsStrengthAndItsRank) {
    using enum DOMINANCE_STATUS;
    using Question = bool (*)(const SimAnimal&);
    // The questions are lambdas without captures, so they convert to plain function pointers and
    // can stand in the table.
    const Question retaliates = [](auto& one) { return one.WillRetaliateAgainstHeroAfterBeingAttackedWithDamage(50); };
    const Question attacks = [](auto& one) { return one.WillAttackInResponseToOffenseScore(3); };
    const Question snarls = [](auto& one) { return one.WillReactAggressivelyToOffenseScore(3); };
    const Question submits = [](auto& one) { return one.WillSubmitInResponseToOffenseScore(3); };
    const Question leaves = [](auto& one) { return one.WillAllowHeroToKickOffStreet(); };
    const Question cuddles = [](auto& one) { return one.WillShowAffectionInResponseToScore(5); };
    // Neighboring rows mostly differ in one thing. Retaliation halves from 50 to 25 percent when
    // the strength drops from 50 to 30. An animal under the hero never attacks and always submits.
    // A dog stronger than the hero leaves the street at a respect of 20 but not at 21.
    const struct {
        Question Asked;
        float Aggression, Strength, Respect;
        DOMINANCE_STATUS Status;
        int Percent;
    } cases[] = {{retaliates, 95, 5, 10, UNDER_HERO, 100}, {retaliates, 5, 90, 90, OVER_HERO, 0},
                 {retaliates, 50, 50, 40, EQUAL, 50},      {retaliates, 50, 30, 40, EQUAL, 25},
                 {attacks, 50, 50, 40, EQUAL, 50},         {attacks, 50, 50, 40, UNDER_HERO, 0},
                 {attacks, 50, 80, 40, EQUAL, 75},         {snarls, 50, 50, 90, EQUAL, 100},
                 {submits, 50, 50, 40, UNDER_HERO, 100},   {submits, 50, 50, 40, EQUAL, 54},
                 {submits, 50, 50, 60, EQUAL, 0},          {leaves, 80, 50, 90, EQUAL, 100},
                 {leaves, 50, 60, 21, EQUAL, 0},           {leaves, 50, 60, 20, EQUAL, 100},
                 {cuddles, 50, 50, 40, EQUAL, 34},         {cuddles, 50, 50, 40, OVER_HERO, 0}};
    StreetLife world;
    SimSuperPet& animal = *world.AddNeighbor("Tyke");
    // At 10 both are in their prime, so MaxFightingAttribute is their full strength.
    world.Hero->Age = animal.Age = 10;
    world.Hero->Att_respect = world.Hero->MaxFightingAttribute = 50;
    for (const auto& one : cases) {
        animal.Att_aggression = one.Aggression;
        animal.MaxFightingAttribute = one.Strength;
        animal.Att_respect = one.Respect;
        animal.HeroDominanceStatus = one.Status;
        int yes = 0;
        for (int i = 0; i < 4000; i++) yes += one.Asked(animal);
        // 4000 tries divided by 40 give a percentage. Rows of 0 and 100 must hold without
        // exception, the others may be off by 4 points, about five standard deviations at most.
        EXPECT_NEAR(yes / 40.0, one.Percent, one.Percent % 100 == 0 ? 0 : 4) << "case " << &one - cases;
    }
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
    // The hero takes over the 80 of the stronger animal, which falls to 10 and not to the hero's
    // old 40. Its happiness stays as it was.
    EXPECT_EQ(hero.Att_respect, 80);
    EXPECT_EQ(animal.Att_respect, 10);
    EXPECT_EQ(hero.Att_happiness, 50);
    EXPECT_EQ(animal.HeroDominanceStatus, DOMINANCE_STATUS::UNDER_HERO);

    // From the weaker it pleases, once in an age-up.
    hero.HandleSubmissionFromSuperPet(animal);
    // The submission just before was at the same age, so this one adds nothing. An age-up later
    // the same call adds 8.
    EXPECT_EQ(hero.Att_happiness, 50);
    hero.Age++;
    hero.HandleSubmissionFromSuperPet(animal);
    EXPECT_EQ(hero.Att_happiness, 58);

    // Nobody stands above a hero that is respected more.
    animal.HeroDominanceStatus = DOMINANCE_STATUS::OVER_HERO;
    animal.Att_respect = hero.Att_respect = 50;
    hero.ImpactRespect(2);
    EXPECT_EQ(animal.HeroDominanceStatus, DOMINANCE_STATUS::EQUAL);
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
    // In a new place the respect starts near the baseline of 50, whatever it was before. On the
    // way back the 70 from the old street must return exactly.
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
    // Each entry is a card's name and the hero's age when it came. At 10 the last sad owner is 1
    // age-up ago and the last dumb card 4. Names match whatever their case but must be complete,
    // so ScenarioOwner counts as never shown and gives the largest int.
    life.ScenarioLogArray = {{"ScenarioOwnerSad", 4}, {"DumbScenarioTheHat", 6}, {"ScenarioOwnerSad", 9}};
    world.Hero->Age = 10;
    EXPECT_EQ(life.PresentedCountForScenario("scenarioownersad"), 2);
    EXPECT_EQ(life.AgeUpsSinceScenario("ScenarioOwnerSad"), 1);
    EXPECT_EQ(life.AgeUpsSinceScenario("ScenarioOwner"), std::numeric_limits<int>::max());
    EXPECT_EQ(life.AgeUpsSinceLastDumbScenario(), 4);
    EXPECT_TRUE(life.HasDumbScenarioBeenPresentedBefore("DumbScenarioTheHat"));
}

TEST(SuperPet, ComesIntoHeatByHerAgeHerFertilityAndTheLastTime) {
    StreetLife world;
    world.Hero->Age = 50;
    // A fertility of 100 gives 67 percent and one of 30 gives 20, which is 0.3 of it. Heat begins
    // at age 4. Up to 29 the last one must be at least 5 age-ups ago, from 30 on at least 7. At
    // 100 it no longer comes.
    const struct {
        GENDER Gender;
        bool Fixed;
        int Age, SinceLast;  // in the age-up at hand; 50 is never
        float Fertility;
        int Percent;
    } cases[] = {
        {GENDER::FEMALE, false, 4, 50, 100, 67}, {GENDER::FEMALE, false, 3, 50, 100, 0},
        {GENDER::FEMALE, true, 10, 50, 100, 0},  {GENDER::MALE, false, 10, 50, 100, 0},
        {GENDER::FEMALE, false, 10, 50, 30, 20}, {GENDER::FEMALE, false, 29, 4, 100, 0},
        {GENDER::FEMALE, false, 29, 5, 100, 67}, {GENDER::FEMALE, false, 30, 6, 100, 0},
        {GENDER::FEMALE, false, 30, 7, 100, 67}, {GENDER::FEMALE, false, 100, 50, 100, 0},
    };
    SimSuperPet& animal = *world.AddNeighbor("Tyke");
    for (const auto& entry : cases) {
        animal.Gender = entry.Gender;
        animal.Fixed = entry.Fixed;
        int heats = 0;
        // IncrementAge changes the animal, so its values are put back before each try. The age
        // starts one lower because the call itself raises it to the one in the table.
        for (int i = 0; i < 1500; i++) {
            animal.Age = entry.Age - 1;
            animal.Att_fertility = entry.Fertility;
            animal.Att_happiness = 50;
            animal.HeroAgeAtLastHeat = 50 - entry.SinceLast;
            animal.IncrementAge();
            heats += animal.InHeat;
        }
        EXPECT_NEAR(heats / 15.0, entry.Percent, entry.Percent > 0 ? 7 : 0) << entry.Age << " " << entry.SinceLast;
    }
}
