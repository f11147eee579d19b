#include "SmallWorld.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/people/SimDisease.h"
#include "world/people/SimPerson.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {

class PersonTest : public SmallWorld {
protected:
    SimPerson& Make(HUMAN_TYPE type, int age) {
        SimPerson& person = *pool.Make<SimPerson>();
        person.HumanType = type;
        person.Age = age;
        person.Name = person.NameAtBirth = {"Ann", "Oak"};
        person.Gender = person.GenderAtBirth = GENDER::FEMALE;
        person.PlaceOfBirth = person.PlaceOfResidence = city;
        return person;
    }
};

TEST_F(PersonTest, IsCalledByWhatItIsToTheHero) {
    SimHabitatHousehold household;
    life->Habitat = &household;
    const struct {
        HUMAN_TYPE Type;
        int Age;
        bool AtHome;
        const char *InLog, *OnCardPossessive;
    } cases[] = {
        {HUMAN_TYPE::OWNER, 40, true, "my owner, Ann,", "your owner, Ann's,"},
        {HUMAN_TYPE::OWNER, 40, false, "Ann Oak", "Ann Oak's"},
        {HUMAN_TYPE::OWNER, 2, true, "Ann the baby", "Ann the baby's"},
        {HUMAN_TYPE::SHELTER_VOLUNTEER, 40, false, "shelter volunteer, Ms. Oak,", "shelter volunteer, Ms. Oak's,"},
        {HUMAN_TYPE::VET, 40, false, "the vet, Dr. Oak,", "the vet, Dr. Oak's,"},
        {HUMAN_TYPE::UNKNOWN, 40, false, "Ann Oak", "Ann Oak's"},
    };
    for (const auto& entry : cases) {
        SimPerson& person = Make(entry.Type, entry.Age);
        household.HumanArray = entry.AtHome ? std::vector{&person} : std::vector<SimPerson*>();
        EXPECT_EQ(person.RelationshipStatusStringForPointOfViewAndIsPossessive(1, false), entry.InLog);
        EXPECT_EQ(person.RelationshipStatusStringForPointOfViewAndIsPossessive(2, true), entry.OnCardPossessive);
    }
}

TEST_F(PersonTest, WeighsAnOffence) {
    const struct {
        float Strength, Discipline, Kindness, Craziness;
        const char* FirstName;
        int Offence, Expected;
    } cases[] = {
        {50, 50, 50, 0, "Ann", 3, 3},   {90, 50, 50, 0, "Ann", 3, 1},
        {0, 100, 0, 0, "Ann", 3, 5},    {75, 50, 50, 0, "Ann", 1, 0},  // 0.5 goes to the even 0
        {75, 50, 50, 0, "Ann", 2, 2},                                  // and 1.5 to 2
        {50, 50, 50, 95, "Ann", 1, 5},                                 // three letters: reacts to everything
        {50, 50, 50, 95, "Élie", 5, 0},
    };
    for (const auto& entry : cases) {
        SimPerson& person = Make(HUMAN_TYPE::OWNER, 40);
        person.HeroRelationshipStrength = entry.Strength;
        person.Att_discipline = entry.Discipline;
        person.Att_kindness = entry.Kindness;
        person.Att_craziness = entry.Craziness;
        person.NameAtBirth.FirstName = entry.FirstName;
        EXPECT_EQ(person.GetAdjustedOffenseScore(entry.Offence), entry.Expected)
            << entry.Strength << " " << entry.FirstName;
    }
}

TEST_F(PersonTest, GrievesForAYear) {
    SimHabitatHousehold household;
    household.HabitatType = HABITAT::HOUSEHOLD;
    life->Habitat = &household;
    SimPerson& widow = Make(HUMAN_TYPE::OWNER, 60);
    SimPerson& husband = Make(HUMAN_TYPE::OWNER, 60);
    widow.Script = pool.Make<SimThirdPersonScript>();
    widow.Script->TheDelegate = &widow;
    widow.Script->Death.AgeAtDeath = 90;
    widow.Spouse = &husband;
    widow.Att_happiness = 70;
    household.HumanArray = {&widow};
    husband.Die();

    widow.QuarterlyCheckForDepression();
    EXPECT_EQ(widow.Att_happiness, 0);
    EXPECT_TRUE(widow.Script->GetDiseaseNamed("depression"));

    husband.YearsSinceDeath = 2;
    widow.IncrementAge();
    EXPECT_GE(widow.Att_happiness, 60);
}

TEST_F(PersonTest, DepressionStaysAwayForTwoYearsAfterItsCure) {
    SimPerson& person = Make(HUMAN_TYPE::OWNER, 40);
    person.Script = pool.Make<SimThirdPersonScript>();
    person.Script->TheDelegate = &person;
    const struct {
        int HeroAge;
        float Happiness;
        bool Depressed;
    } quarters[] = {{10, 0, true}, {13, 90, true}, {14, 90, false}, {21, 0, false}, {22, 0, true}};
    for (const auto& quarter : quarters) {
        hero->Age = quarter.HeroAge;
        person.Att_happiness = quarter.Happiness;
        person.QuarterlyCheckForDepression();
        EXPECT_EQ(person.Script->GetDiseaseNamed("depression") != nullptr, quarter.Depressed) << quarter.HeroAge;
    }
}

TEST_F(PersonTest, IsNeverUpsetBeforeAnythingHappened) {
    SimPerson& person = Make(HUMAN_TYPE::OWNER, 40);
    person.Att_kindness = 90;
    EXPECT_FALSE(person.WasRecentlyUpset());
    person.ImpactRelationshipStrength(-3);
    EXPECT_TRUE(person.WasRecentlyUpset());
    hero->Age = 3;
    EXPECT_FALSE(person.WasRecentlyUpset());
}

}  // namespace Tavrine
