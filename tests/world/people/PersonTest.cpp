/*
 * Checks how people are named, how they react to the hero, and how mood, illness, stress and work
 * change them over the years. Make supplies a bare adult or child, and a test adds a script when
 * it needs a job, a disease or a planned death. The hero's age serves as the clock for depression
 * and for taking offence, four steps to a person's year, so tests set it by hand between calls.
 * News that deserves a card lands in the game's shared queue, which some tests count.
 */
#include "SmallWorld.h"
#include "data/Work.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimDisease.h"
#include "world/people/SimJob.h"
#include "world/people/SimPerson.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {

class PersonTest : public SmallWorld {
protected:
    // The person has no Script yet. Tests that need one create it, and those that age the person
    // or check for depression also point its TheDelegate back at the person.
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
        // What point of view 1 yields without the possessive, and point of view 2 with it.
        const char *InLog, *OnCardPossessive;
    } cases[] = {
        {HUMAN_TYPE::OWNER, 40, true, "my owner, Ann,", "your owner Ann's"},
        {HUMAN_TYPE::OWNER, 40, false, "Ann Oak", "Ann Oak's"},
        {HUMAN_TYPE::OWNER, 2, true, "Ann the baby", "Ann the baby's"},
        {HUMAN_TYPE::SHELTER_VOLUNTEER, 40, false, "shelter volunteer Ms. Oak", "shelter volunteer Ms. Oak's"},
        {HUMAN_TYPE::VET, 40, false, "the vet, Dr. Oak,", "the vet Dr. Oak's"},
        {HUMAN_TYPE::UNKNOWN, 40, false, "Ann Oak", "Ann Oak's"},
    };
    for (const auto& entry : cases) {
        SimPerson& person = Make(entry.Type, entry.Age);
        // Being in the habitat's HumanArray is what makes an owner "my owner"; the same person
        // outside it goes by the full name. A two-year-old is "the baby" even at home.
        household.HumanArray = entry.AtHome ? std::vector{&person} : std::vector<SimPerson*>();
        EXPECT_EQ(person.RelationshipStatusStringForPointOfViewAndIsPossessive(1, false), entry.InLog);
        EXPECT_EQ(person.RelationshipStatusStringForPointOfViewAndIsPossessive(2, true), entry.OnCardPossessive);
    }
    SimPerson& vet = Make(HUMAN_TYPE::VET, 40);
    // The stored name keeps its small "de"; the capital appears in the honorific.
    vet.Name.LastName = "de Boer";
    EXPECT_EQ(vet.HonorificString(), "Dr. De Boer") << "as at the start of a sentence";
}

TEST_F(PersonTest, KeepsSomeJobsFromTheYoung) {
    SimPerson& person = Make(HUMAN_TYPE::OWNER, 40);
    person.Script = pool.Make<SimThirdPersonScript>();
    person.Script->TheDelegate = &person;
    person.Script->OccupationType = OCCUPATION_TYPE::EMPLOYEE;
    person.Script->Job = pool.Make<SimJob>();
    // The first entry spells out std::tuple so that the braced ones after it can take its type.
    // The line runs between 3 and 4: the younger hero is told of a consultant, the older one of
    // the real career.
    for (const auto& [career, heroAge, profile, introduction] :
         {std::tuple("Pornographer", 3, "Consultant", "consultant"),
          {"Pornographer", 4, "Pornographer", "pornographer"},
          {"Baker", 3, "Apprentice Baker", "baker"}}) {
        person.Script->CareerName = person.Script->Job->CareerName = career;
        hero->Age = heroAge;
        EXPECT_EQ(person.OccupationString(), profile);
        EXPECT_EQ(person.DescriptiveOccupationString(), introduction);
    }
}

TEST_F(PersonTest, WeighsAnOffence) {
    const struct {
        float Strength, Discipline, Kindness, Craziness;
        const char* FirstName;
        // Strength 75 takes off half a point, so 1 becomes 0.5 and 2 becomes 1.5, and halves go to
        // the even neighbour. With craziness 95 the length of the first name takes over: offence 1
        // counts as 5 for one name and offence 5 as 0 for the other. An accented letter takes more
        // than one byte in UTF-8, which matters to whoever changes how that length is measured.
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
        // The name at birth is the one that counts, so a later change of name leaves the character
        // alone.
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

    // No news of her mood beside the funeral.
    auto& cards = GameManager::Inst().Chain.IncrementAgeScenarioQueueArray;
    // While the quarter has a death to tell, the check brings her happiness from 70 to 0 but
    // starts no depression. The same check after the flag is cleared does.
    life->HasDeath = true;
    widow.QuarterlyCheckForDepression();
    EXPECT_EQ(widow.Att_happiness, 0);
    EXPECT_FALSE(widow.Script->GetDiseaseNamed("depression"));
    life->HasDeath = false;
    widow.QuarterlyCheckForDepression();
    EXPECT_TRUE(widow.Script->GetDiseaseNamed("depression"));
    EXPECT_EQ(cards.size(), 1u);

    husband.YearsSinceDeath = 2;
    // Four steps of the hero's age make a year, long enough for the depression to end once she is
    // happy again.
    hero->Age += 4;
    widow.Att_happiness = 90;
    widow.QuarterlyCheckForDepression();
    EXPECT_FALSE(widow.Script->GetDiseaseNamed("depression"));
    EXPECT_EQ(cards.size(), 2u) << "who heard of the beginning hears of the end";
    // The husband is two years dead by now, so a birthday lifts her from 0 to at least 60 instead
    // of leaving her in mourning.
    widow.Att_happiness = 0;
    widow.IncrementAge();
    EXPECT_GE(widow.Att_happiness, 60);
}

TEST_F(PersonTest, OutgrowsTheSmellOfAChild) {
    // Ages are those before the birthday: who turns 18 still loses the smell, who turns 19 keeps
    // it.
    for (const auto& [age, smell] : {std::pair(2, ""), {17, ""}, {18, "soup"}}) {
        SimPerson& person = Make(HUMAN_TYPE::OWNER, age);
        person.Smell = "soup";
        person.IncrementAge();
        EXPECT_EQ(person.Smell, smell) << age;
    }
}

TEST_F(PersonTest, DepressionStaysAwayFromChildrenAndForTwoYearsAfterItsCure) {
    SimPerson& person = Make(HUMAN_TYPE::OWNER, 40);
    person.Script = pool.Make<SimThirdPersonScript>();
    person.Script->TheDelegate = &person;
    // The rows are one person's history and must stay in order, as each builds on the last. At 11
    // unhappiness does nothing, at 12 it brings depression. Three quarters later good mood doesn't
    // help yet; after four, from hero age 10 to 14, it cures. Seven quarters after the cure a
    // relapse is still barred, at eight, from 14 to 22, it is possible.
    const struct {
        int HeroAge, Age;
        float Happiness;
        bool Depressed;
    } quarters[] = {{9, 11, 0, false},   {10, 12, 0, true},  {13, 12, 90, true},
                    {14, 13, 90, false}, {21, 14, 0, false}, {22, 15, 0, true}};
    for (const auto& quarter : quarters) {
        hero->Age = quarter.HeroAge;
        person.Age = quarter.Age;
        person.Att_happiness = quarter.Happiness;
        person.QuarterlyCheckForDepression();
        EXPECT_EQ(person.Script->GetDiseaseNamed("depression") != nullptr, quarter.Depressed) << quarter.HeroAge;
    }
}

TEST_F(PersonTest, OfAFamilyThatFallsIllTogetherOneIsToldOf) {
    SimPerson &son = Make(HUMAN_TYPE::OWNER, 20), &ann = Make(HUMAN_TYPE::OWNER, 40),
              &bob = Make(HUMAN_TYPE::OWNER, 40);
    son.MovedOut = true;
    for (const auto& [heroAge, happiness] : {std::pair(10, 0.0f), {16, 90.0f}}) {
        hero->Age = heroAge;
        // The order matters. The son comes first but has moved out, so he gets no card; the first
        // one living at home does, and the next one in the same quarter is passed over.
        for (SimPerson* person : {&son, &ann, &bob}) {
            // The script must be kept for the second round, because it holds the disease that is
            // to be cured then.
            if (!person->Script) person->Script = pool.Make<SimThirdPersonScript>();
            person->Att_happiness = happiness;
            person->QuarterlyCheckForDepression();
            // One disease at hero age 10, none at 16.
            EXPECT_EQ(person->Script->DiseaseArray.size(), heroAge == 10);
        }
    }
    const auto& cards = GameManager::Inst().Chain.IncrementAgeScenarioQueueArray;
    // One card for the beginning and one for the end. The count is asserted first, since a loop
    // over an empty queue would pass unnoticed.
    ASSERT_EQ(cards.size(), 2u);
    for (const auto& card : cards) EXPECT_EQ(card->FocusPerson, &ann);
}

TEST_F(PersonTest, IsNeverUpsetBeforeAnythingHappened) {
    SimPerson& person = Make(HUMAN_TYPE::OWNER, 40);
    person.Att_kindness = 90;
    // A person who has never been offended must not look as if it had just happened, however young
    // the hero is.
    EXPECT_FALSE(person.WasRecentlyUpset());
    person.ImpactRelationshipStrength(-3);
    EXPECT_TRUE(person.WasRecentlyUpset());
    // The offence is no longer recent by now, though nothing has been done to make up for it.
    hero->Age = 3;
    EXPECT_FALSE(person.WasRecentlyUpset());
}

// Sixty points come from the want of health and happiness.
TEST_F(PersonTest, IsStressedByWorkSchoolAndAge) {
    using enum OCCUPATION_TYPE;
    const struct {
        int Age;
        OCCUPATION_TYPE Occupation;
        const char* Career;
        SCHOOL_TYPE School;
        int Rank;
        // The points on top of the sixty; stress is the sum divided by six. At 36 that is (10 +
        // 60) / 6, or about 11.7. Where two numbers are added, the first comes from the work and
        // the second from age. A retired executive still carries the 300 of the career.
        float Load;
    } cases[] = {
        {35, NONE, "", {}, 0, 0},
        {36, NONE, "", {}, 0, 10},
        {12, STUDENT, "", SCHOOL_TYPE::MIDDLE, 0, 45},
        {24, STUDENT, "", SCHOOL_TYPE::LAW, 0, 300},
        {24, STUDENT, "", SCHOOL_TYPE::DENTAL, 0, 210},
        {46, MILITARY, "", {}, 3, 150 + 30},
        {56, EMPLOYEE, "Executive", {}, 0, 300 + 50},
        {66, RETIREE, "Executive", {}, 0, 300 + 80},
        {76, RETIREE, "", {}, 0, 100},
    };
    for (const auto& entry : cases) {
        SimPerson& person = Make(HUMAN_TYPE::OWNER, entry.Age);
        // Health lacks 20 points and happiness 40, which makes the sixty.
        person.Att_health = 80;
        person.Att_happiness = 60;
        person.Script = pool.Make<SimThirdPersonScript>();
        person.Script->OccupationType = entry.Occupation;
        person.Script->CareerName = entry.Career;
        person.Script->SchoolType = entry.School;
        person.Script->MilitaryRank = entry.Rank;
        EXPECT_FLOAT_EQ(person.CurrentStress(), (entry.Load + 60) / 6) << entry.Age;
    }
}

TEST_F(PersonTest, StressBringsHighBloodPressureAndThatAnEarlyEnd) {
    // The moods are set anew before each birthday, so that whatever a birthday does to them can't
    // ease the stress. By the sums of the test above, a retired executive of 76 has (300 + 100 +
    // 100 + 80) / 6, or about 97.
    const auto year = [&](SimPerson& person) {
        person.Att_health = 0;
        person.Att_happiness = 20;
        person.IncrementAge();
    };
    for (const int heroAge : {19, 20}) {
        hero->Age = heroAge;
        SimPerson& person = Make(HUMAN_TYPE::OWNER, 76);
        person.Att_karma = 100;
        person.Script = pool.Make<SimThirdPersonScript>();
        person.Script->TheDelegate = &person;
        person.Script->OccupationType = OCCUPATION_TYPE::RETIREE;
        person.Script->CareerName = "Executive";
        // Far beyond the 100 at which the loop gives up, so the loop ends sooner only if the
        // planned death has been moved forward.
        person.Script->Death.AgeAtDeath = 120;
        while (person.Age < 100 && person.Age < person.Script->Death.AgeAtDeath) year(person);
        const bool isSpared = heroAge < 20;  // a young hero keeps its people
        EXPECT_EQ(!person.Script->GetDiseaseNamed("high blood pressure"), isSpared);
        const DEATH_TYPE end = person.Script->Death.DeathType;
        // A spared person may have another type of death planned; it is these two that stress must
        // not bring before hero age 20.
        EXPECT_EQ(end != DEATH_TYPE::HEART_ATTACK && end != DEATH_TYPE::STROKE, isSpared);
    }
}

// Of 500 careers fewer than ten ask for dental school, so more than one dentist in eleven does something else.
TEST_F(PersonTest, WorksBelowItsEducationTheMoreTheRarerItsCareersAre) {
    const auto percentBelow = [&](SCHOOL_TYPE school) {
        const SimPerson& person = Make(HUMAN_TYPE::OWNER, 30);
        int below = 0;
        for (int i = 0; i < 1000; i++) {
            below +=
                PersonAndPetGenerator::GetRandomCareerForPersonAtAgeWithHighestCompletedSchoolTypeAndUndergraduateMajor(
                    person, 30, school, SCHOOL_MAJOR::BIOLOGY)
                    ->RequiredEducation != school;
        }
        // Of a thousand draws, a tenth of the count is the percentage.
        return below / 10;
    };
    // The wide margin leaves room for chance and for the few careers there are; high school has
    // plenty, so there the share must stay below ten percent.
    EXPECT_NEAR(percentBelow(SCHOOL_TYPE::DENTAL), 60, 15);
    EXPECT_LT(percentBelow(SCHOOL_TYPE::HIGH), 10);
}

}  // namespace Tavrine
