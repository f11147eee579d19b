#include <gtest/gtest.h>

#include <algorithm>

#include "../world/StreetLife.h"
#include "data/SmallPets.h"
#include "data/YearTexts.h"
#include "lists/LifeInterface.h"
#include "scenarios/menus/BoostInterface.h"
#include "world/animals/SimPet.h"
#include "world/people/SimPerson.h"

using namespace Tavrine;

struct MenusTest : testing::Test, StreetLife {
    static std::vector<std::string> Titles(const std::vector<ListItem>& rows) {
        std::vector<std::string> titles;
        for (const ListItem& row : rows) titles.push_back(row.Title);
        return titles;
    }
    static std::string Line(const std::vector<ListItem>& rows) {
        std::string line;
        for (const std::string& title : Titles(rows)) line += (line.empty() ? "" : ", ") + title;
        return line;
    }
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
    EXPECT_EQ(Titles(LifeInterface::RelationshipItemArrayForHuman(*child)),
              (std::vector<std::string>{child->HonorificString(), "Edit", "Activities", "Cuddle", "Lick", "Nuzzle",
                                        "Sniff"}));

    for (const auto& [heroAge, personAge] : {std::pair(40, 17), {3, 18}, {4, 18}}) {
        Hero->Age = heroAge;
        child->Age = personAge;
        const auto rows = LifeInterface::RelationshipItemArrayForHuman(*child);
        const ListItem& sniff = *std::ranges::find(rows, "Sniff", &ListItem::Title);
        EXPECT_EQ(sniff.SecondLine, heroAge == 4 ? "Sniff his butt" : "Sniff him");
        EXPECT_EQ(sniff.ConfirmationString.ends_with("butt?"), heroAge == 4);
    }
    for (const auto& [heroAge, otherAge] : {std::pair(4, 3), {3, 4}, {4, 4}}) {
        Hero->Age = heroAge;
        pup->Age = otherAge;
        const auto rows = LifeInterface::RelationshipItemArrayForSuperPet(*pup);
        EXPECT_EQ(Has(rows, "Mate"), heroAge == otherAge);
        EXPECT_TRUE(Has(rows, "Sniff"));
    }
}

TEST_F(MenusTest, SmallChildrenAndTheHerosYoungAreNotAttacked) {
    Hero->Age = 8;
    SimPerson* child = Life->Objects.Make<SimPerson>();
    for (const int age : {4, 5}) {
        child->Age = age;
        const auto rows = LifeInterface::RelationshipItemArrayForHuman(*child);
        EXPECT_EQ(Has(rows, "Attack"), age == 5);
        EXPECT_EQ(Has(rows, "Lunge"), age == 5);
    }
    SimSuperPet* pup = AddNeighbor("Bit");
    for (const auto& [mother, age] : {std::pair(Hero->SuperPetID, 3), {Hero->SuperPetID, 4}, {"somebody", 3}}) {
        pup->MotherSuperPetID = mother;
        pup->Age = age;
        EXPECT_EQ(Has(LifeInterface::RelationshipItemArrayForSuperPet(*pup), "Attack"),
                  mother == "somebody" || age == 4);
    }
}

TEST_F(MenusTest, OnlySmallGrownAnimalsCanBeEaten) {
    Hero->Age = 8;
    for (const DataPetType& type : DataHub::PetTypeSet) {
        SimPet* pet = Life->Objects.Make<SimPet>();
        pet->Create(type, PET_SOURCE::WILD, *Street);
        const bool isLarge = type.Animal == PET_ANIMAL::BIG_CAT || type.Animal == PET_ANIMAL::PRIMATE;
        for (pet->Age = 0; pet->Age < 2; pet->Age++) {
            const bool mayBeEaten = !isLarge && pet->Age == 1;
            EXPECT_EQ(Has(LifeInterface::RelationshipItemArrayForPet(*pet), "Eat"), mayBeEaten) << type.Breed;
        }
    }
}

TEST_F(MenusTest, OnlyTheOtherKindIsMatedWithInSpiteOfThat) {
    SimSuperPet* mate = AddNeighbor("Ada");
    Hero->Age = mate->Age = 8;
    DataSuperPetType siamese = Beagle;
    siamese.SuperPetType = SUPER_PET_TYPE::CAT;
    for (const DataSuperPetType* breed : {&Beagle, &siamese}) {
        mate->SetPetType(breed);
        const auto rows = LifeInterface::RelationshipItemArrayForSuperPet(*mate);
        const std::string question = std::ranges::find(rows, "Mate", &ListItem::Title)->ConfirmationString;
        EXPECT_EQ(question.find("and you are a dog") != question.npos, breed == &siamese) << question;
    }
}

TEST_F(MenusTest, DogsAndCatsDoDifferentThingsToAPerson) {
    SimPerson* person = Life->Objects.Make<SimPerson>();
    person->Age = 30;
    Hero->Age = 4;
    const auto acts = [&] {
        const auto rows = LifeInterface::RelationshipItemArrayForHuman(*person);
        return Line({rows.begin() + 3, rows.end()});
    };
    EXPECT_EQ(acts(),
              "Act Sick, Attack, Bark, Beg, Cuddle, Jump, Lick, Lunge, Mess, Nuzzle, Seek Attention, Snarl, Sniff, "
              "Spend Time, Spray");
    Beagle.SuperPetType = SUPER_PET_TYPE::CAT;
    Street->HabitatType = HABITAT::SHELTER;  // bars are in the way of a cuddle
    EXPECT_EQ(acts(), "Act Sick, Attack, Beg, Hiss, Lick, Mess, Seek Attention, Sniff, Spend Time, Spray");
}

TEST_F(MenusTest, EachHomeHasItsActivities) {
    Hero->Gender = GENDER::FEMALE;
    for (const auto& [home, activities] :
         {std::pair(HABITAT::HOUSEHOLD, "Act Up, Escape, Play, Scent, Tricks, Surrender..."),
          {HABITAT::STREET, "Play, Scavenge, Scent, Sewer, Tricks, Wander, Witch Doctor, Surrender..."},
          {HABITAT::SHELTER, "Act Up, Attention, Escape, Play, Riot, Scent, Tricks, Surrender..."},
          {HABITAT::PET_STORE, "Act Up, Attention, Escape, Play, Scent, Tricks, Surrender..."}}) {
        Street->HabitatType = home;
        EXPECT_EQ(Line(LifeInterface::GetT4List().ListItemArray), activities);
    }
}

TEST_F(MenusTest, NeighborsStandInOrderOfNamePriceOrRank) {
    for (const auto& [name, value] : {std::pair("Zorro", 20), {"émile", 10}, {"Fig", 30}, {"Ghost", 40}}) {
        SimSuperPet* animal = AddNeighbor(name);
        animal->Att_respect = animal->PetStoreValue = value;
    }
    Street->SuperPetArray.back()->Alive = false;
    Hero->Att_respect = 25;
    EXPECT_EQ(Line(LifeInterface::GetT1List().ListItemArray), "Mulberry Street, Other Residents, émile, Fig, Zorro");
    EXPECT_EQ(Line(LifeInterface::GetT3List().ListItemArray), "1. Fig, 2. Rex, 3. Zorro, 4. émile");
    Street->HabitatType = HABITAT::PET_STORE;
    EXPECT_EQ(Line(LifeInterface::GetT1List().ListItemArray), "Mulberry Street, Other Animals, Fig, Zorro, émile");

    Street->SuperPetArray[0]->FatherSuperPetID = Hero->SuperPetID;
    Street->SuperPetArray[1]->HeroAgeAtLastProducedOffspringWithHero = 1;
    EXPECT_EQ(Line(LifeInterface::GetT1List().ListItemArray),
              "Mulberry Street, Offspring, Zorro, Mates, émile, Other Animals, Fig");
}

TEST_F(MenusTest, ABoostIsOfferedForTheWeakestAttributeThatHasABar) {
    using enum BOOST_ATTRIBUTE;
    using enum HABITAT;
    const struct {
        HABITAT Home;
        float Happiness, Health, Cuteness, Love, Attention, Respect;
        BOOST_ATTRIBUTE Offered;
    } cases[] = {{HOUSEHOLD, 35, 80, 35, 50, 3, 3, HAPPINESS}, {HOUSEHOLD, 5, 9.5f, 50, 50, 50, 50, HEALTH},
                 {HOUSEHOLD, 50, 40.5f, 50, 50, 50, 50, NONE}, {HOUSEHOLD, 50, 50, 50, 10, 50, 50, LOVE},
                 {STREET, 50, 50, 50, 10, 50, 50, NONE},       {STREET, 50, 50, 50, 50, 50, 3, RESPECT},
                 {SHELTER, 50, 50, 30, 50, 50, 3, CUTENESS},   {SHELTER, 50, 50, 50, 50, 3, 50, NONE}};
    SimSuperPet* neighbor = AddNeighbor("Fig");
    Hero->Age = 12;
    for (const auto& c : cases) {
        Street->HabitatType = c.Home;
        Hero->Att_happiness = c.Happiness;
        Hero->Att_health = c.Health;
        Hero->Att_appearance = c.Cuteness;
        Hero->Att_attention = c.Attention;
        Hero->Att_respect = c.Respect;
        neighbor->HeroRelationshipStrength = c.Love;
        int offers = 0;
        for (int i = 0; i < 1200; i++) {
            const DataBoost* offer = BoostInterface::GetAvailableBoost();
            offers += offer != nullptr;
            ASSERT_TRUE(!offer || offer->Attribute == c.Offered) << &c - cases;
        }
        EXPECT_NEAR(offers, c.Offered == NONE ? 0 : 240, 72) << &c - cases;  // one time in five
    }
}

TEST_F(MenusTest, TheScentDatabaseGrowsWithEverySniff) {
    SimSuperPet* rex = AddNeighbor("Rex");
    EXPECT_FALSE(LifeInterface::IsT2ListAvailable());
    EXPECT_TRUE(LifeInterface::GetT2List().ListItemArray.empty());
    rex->HeroKnowsAnimal = true;
    rex->HeroAgeAtLastSniff = 2;
    rex->Smell = "wet carpet";
    EXPECT_TRUE(LifeInterface::IsT2ListAvailable());
    const auto list = LifeInterface::GetT2List();
    ASSERT_EQ(list.ListItemArray.size(), 1u);  // no heading over a single group
    EXPECT_EQ(list.ListItemArray[0].SecondLine, "Smells like wet carpet");
    rex->Alive = false;
    rex->AgeUpsSinceDeath = 8;
    EXPECT_EQ(LifeInterface::GetT2List().ListItemArray[0].SecondLine, "Died 2 years ago");
}
