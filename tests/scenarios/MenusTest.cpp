/*
 * Checks which rows the menus offer for a person or an animal, and how the list of known scents
 * fills up. The tests change ages and knowledge directly on the objects and ask LifeInterface
 * again each time, so a row must follow the present state.
 */
#include <gtest/gtest.h>

#include "../core/StreetLife.h"
#include "scenarios/framework/LifeInterface.h"
#include "world/people/SimPerson.h"

using namespace Tavrine;

struct MenusTest : testing::Test, StreetLife {
    static std::vector<std::string> Titles(const std::vector<ListItem>& rows) {
        std::vector<std::string> titles;
        for (const ListItem& row : rows) titles.push_back(row.Title);
        return titles;
    }
    // The whole title has to match, not a part of it.
    static bool Has(const std::vector<ListItem>& rows, const std::string& title) {
        const auto titles = Titles(rows);
        return std::find(titles.begin(), titles.end(), title) != titles.end();
    }
};

TEST_F(MenusTest, APupDoesNoHarmAndNobodyYoungIsApproached) {
    SimPerson* child = Life->Objects.Make<SimPerson>();
    child->Age = 17;
    SimSuperPet* pup = AddNeighbor("Bit");
    Hero->Age = 1;
    // The complete list is compared, so an extra row fails the test as surely as a missing one.
    EXPECT_EQ(Titles(LifeInterface::RelationshipItemArrayForHuman(*child)),
              (std::vector<std::string>{child->HonorificString(), "Edit", "Activities", "Cuddle", "Lick", "Nuzzle"}));

    // With a grown hero the other side's age decides: a person counts from 18, an animal from 4,
    // and both are tried one below as well.
    Hero->Age = 40;
    EXPECT_FALSE(Has(LifeInterface::RelationshipItemArrayForHuman(*child), "Sniff"));
    child->Age = 18;
    EXPECT_TRUE(Has(LifeInterface::RelationshipItemArrayForHuman(*child), "Sniff"));
    pup->Age = 3;
    EXPECT_FALSE(Has(LifeInterface::RelationshipItemArrayForSuperPet(*pup), "Mate"));
    pup->Age = 4;
    EXPECT_TRUE(Has(LifeInterface::RelationshipItemArrayForSuperPet(*pup), "Mate"));
}

TEST_F(MenusTest, TheScentDatabaseGrowsWithEverySniff) {
    SimSuperPet* rex = AddNeighbor("Rex");
    EXPECT_FALSE(LifeInterface::IsT2ListAvailable());
    // An empty list is given as null, not as a list without rows.
    EXPECT_EQ(LifeInterface::GetT2List(), nullptr);
    rex->HeroKnowsAnimal = true;
    rex->HeroAgeAtLastSniff = 2;
    rex->Smell = "wet carpet";
    EXPECT_TRUE(LifeInterface::IsT2ListAvailable());
    const auto list = LifeInterface::GetT2List();
    ASSERT_EQ(list->ListItemArray.size(), 1u);  // no heading over a single group
    EXPECT_EQ(list->ListItemArray[0].SecondLine, "Smells like wet carpet");
    rex->Alive = false;
    rex->HeroKnowsAboutDeath = true;
    rex->AgeUpsSinceDeath = 8;
    // Eight age-ups make two years, so four go into one. The line about the death replaces the one
    // about the smell.
    EXPECT_EQ(LifeInterface::GetT2List()->ListItemArray[0].SecondLine, "Died 2 years ago");
}
