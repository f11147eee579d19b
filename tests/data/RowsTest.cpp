/*
 * Checks the calculations and wordings that rows of data offer to the rest of the game: school
 * years, local prices, names, career tracks, pets, diseases, cars, holidays and heirlooms. Most
 * tests fill a row by hand, so their numbers do not depend on the tables; others read the real
 * country, career and car tables or plant rows of their own. The expected values sit mostly on the
 * edges where a result changes.
 */
#include <gtest/gtest.h>

#include "../LoggedErrors.h"
#include "PlantedRows.h"
#include "content/Work.h"
#include "data/Countries.h"
#include "data/DataHub.h"
#include "data/SimPersonName.h"
#include "world/people/SimCar.h"
#include "world/people/SimPerson.h"

using namespace Tavrine;

TEST(DataCountry, SchoolTiers) {
    DataCountry country;
    country.SchoolTier1StartAge = 6;
    country.SchoolTier3StartAge = 14;
    country.SchoolGraduationAge = 18;
    // A MiddleSchoolAge of 0 means that the country has no second tier. The first tier then lasts
    // until 14, which leaves a pupil of 6 with 14 - 6 = 8 years; with a middle school at 11 it is
    // 11 - 6 = 5. At the graduation age of 18 a pupil is still in tier 3 with 0 years left, and a
    // year later in none.
    const struct {
        int MiddleSchoolAge, Age, Tier, YearsLeft;
    } cases[] = {{0, 5, 0, 0},  {0, 6, 1, 8},  {0, 13, 1, 1},  {0, 14, 3, 4},  {0, 18, 3, 0},
                 {0, 19, 0, 0}, {11, 6, 1, 5}, {11, 11, 2, 3}, {11, 13, 2, 1}, {11, 14, 3, 4}};
    for (const auto& pupil : cases) {
        country.SchoolTier2StartAge = pupil.MiddleSchoolAge;
        EXPECT_EQ(country.SchoolTierForAge(pupil.Age), pupil.Tier) << pupil.MiddleSchoolAge << ", " << pupil.Age;
        EXPECT_EQ(country.YearsLeftInSchoolTierForAge(pupil.Tier, pupil.Age), pupil.YearsLeft) << pupil.Age;
    }
}

TEST(DataCountry, PricesFollowTheLocalLevel) {
    const DataCountry* us = DataHub::GetCountryForCountryCode("us");
    ASSERT_TRUE(us);
    // A copy, so that the changes below leave the row in the shared table alone.
    DataCountry halfThePrice = *us;
    halfThePrice.PriceOfCoke /= 2;
    halfThePrice.RentIndex /= 4;
    EXPECT_EQ(us->GetLocalCostForAmountWithMinimumCostAndRoundTo(100, 1, 1), 100);
    // Daily prices follow the cola price, here half the American one: 1000 becomes 500.
    EXPECT_EQ(halfThePrice.GetLocalCostForAmountWithMinimumCostAndRoundTo(1000, 1, 100), 500);
    // Half of 150 is 75, which is lifted to the minimum of 100.
    EXPECT_EQ(halfThePrice.GetLocalCostForAmountWithMinimumCostAndRoundTo(150, 100, 100), 100);
    // Real estate follows the rent index instead, a quarter here, so 1000 becomes 250 and not 500.
    EXPECT_EQ(halfThePrice.GetLocalRealEstateCostForAmountWithMinimumCostAndRoundTo(1000, 1, 1), 250);
}

TEST(DataCountry, EverybodyGetsANameAndASkinColor) {
    // Goes through the real table, so a new country without names for one of the genders, or
    // without cities, fails here.
    for (const DataCountry& country : DataHub::CountrySet) {
        for (const GENDER gender : {GENDER::MALE, GENDER::FEMALE}) {
            const SimPersonName name =
                country.GetRandomFullPersonNameOfGenderAndCanBeCustomAndBlockFromFutureUse(gender, false, false);
            EXPECT_FALSE(name.FirstName.empty() || name.LastName.empty()) << country.Name;
            EXPECT_NE(name.FirstName, name.LastName);
            const int color = country.GetASkinColorForNameAndGender(name, gender);
            // Skin colors run from 0 to 6; a value outside that range is caught with the country's
            // name.
            EXPECT_TRUE(color >= 0 && color <= 6) << country.Name << " " << color;
        }
        EXPECT_FALSE(country.GetRandomCity().empty());
    }
}

TEST(DataCareer, TheTrackGivesTitlesAndTimes) {
    // An empty cell and "None" both leave the bare career name as the single title. "Corporate"
    // and "Working Class" build titles around that name, while other words are taken as the titles
    // themselves, in the order of the cell.
    const struct {
        std::vector<std::string> Cell, Titles;
        SENIORITY_TRACK Type;
    } cases[] = {{{}, {"Cook"}, SENIORITY_TRACK::NONE},
                 {{"None"}, {"Cook"}, SENIORITY_TRACK::NONE},
                 {{"Corporate"}, {"Jr. Cook", "Cook", "Sr. Cook"}, SENIORITY_TRACK::CORPORATE},
                 {{"Working Class"}, {"Apprentice Cook", "Cook"}, SENIORITY_TRACK::WORKING_CLASS},
                 {{"Chef", "Patron"}, {"Chef", "Patron"}, SENIORITY_TRACK::CUSTOM}};
    for (const auto& track : cases) {
        DataCareer cook;
        cook.Career = "Cook";
        cook.PopulateSeniorityTrackArrayWithRawString(track.Cell);
        EXPECT_EQ(cook.SeniorityTrackArray, track.Titles);
        EXPECT_EQ(cook.SeniorityTrackType, track.Type);
    }

    DataCareer career;
    career.SeniorityTrackArray = {"a", "b", "c"};
    career.SeniorityTrackYears = 10;
    // Three titles give the positions 0 to 2. The first step up falls at 20 and the second at 23,
    // after which age changes nothing: 40 still gives 2.
    const int positions[][2] = {{19, 0}, {20, 1}, {22, 1}, {23, 2}, {40, 2}};
    for (const auto& [age, position] : positions)
        EXPECT_EQ(career.EstimatedSeniorityTrackPositionZIForAge(age), position) << age;

    SimPerson person;
    career.RequiredWorkingYears = 10;
    career.SuccessDefiningAttribute = SUCCESS_DEFINING_ATTRIBUTE::INTELLIGENCE;
    // 90 is just enough for position 1 in this track, as the same check with 89 at the end shows.
    person.Att_intelligence = 90;
    EXPECT_TRUE(career.CheckEligibilityForPromotionToSeniorityTrackPositionForPerson(1, person));
    // Raises end with the years in the career: 27 still brings one, 28 does not.
    EXPECT_TRUE(career.CheckEligibilityForRaiseForPersonWithYearsInThisCareer(person, 27));
    EXPECT_FALSE(career.CheckEligibilityForRaiseForPersonWithYearsInThisCareer(person, 28));
    person.Att_intelligence = 89;
    EXPECT_FALSE(career.CheckEligibilityForPromotionToSeniorityTrackPositionForPerson(1, person));
}

TEST(DataCareer, TheExecutiveIsAlwaysThere) {
    EXPECT_EQ(DataHub::CareerSet.Rows().back().Career, "Executive");
}

TEST(Things, APriceThatIsNoNumberReadsAsNothing) {
    const Table<DataCarModel>& cars = DataHub::CarModelSet;
    // The quotes keep the comma of the first price inside its cell. "inf" stands for numbers that
    // common parsers accept but that are no price.
    const PlantedRows rows(cars,
                           "make,model,type,cost,depreciation,reliability,longevity,cool\n"
                           "A,a,SUV,\"$1,200.50\",1,1,1,1\n"
                           "A,b,SUV,12k,1,1,1,1\n"
                           "A,c,SUV,inf,1,1,1,1\n");
    // The dollar sign and the thousands comma are dropped. 1200.5 has an exact float form, so
    // comparing for equality is sound here.
    EXPECT_EQ(cars[0].Cost, 1200.5f);
    EXPECT_EQ(cars[1].Cost, 0);
    EXPECT_EQ(cars[2].Cost, 0);
    // One error each for "12k" and "inf", and none for the price that could be read.
    EXPECT_EQ(LoggedErrors("is no number"), 2);
}

TEST(Animals, KindsKnowTheirPricesAndVerbs) {
    DataPetType pet;
    // The value and the expense come from the kind and its cost score together: a bird costs 150
    // at score 3, but has no value listed at 6 while its expense still doubles from 25 to 50. An
    // empty verb means that this kind does not attack a fish.
    const struct {
        PET_ANIMAL Animal;
        int CostScore, Value, Expense;
        const char* Against;
    } cases[] = {{PET_ANIMAL::BIRD, 3, 150, 25, "ate"},
                 {PET_ANIMAL::BIRD, 6, 0, 50, "ate"},
                 {PET_ANIMAL::BIG_CAT, 5, 12500, 5000, "ate"},
                 {PET_ANIMAL::TURTLE, 1, 20, 15, ""},
                 {PET_ANIMAL::LLAMA, 2, 0, 50, ""}};
    for (const auto& kind : cases) {
        pet.Animal = kind.Animal;
        pet.CostScore = kind.CostScore;
        EXPECT_EQ(pet.GetBaseValueIfYoungAndHealthy(), kind.Value);
        EXPECT_EQ(pet.GetBaseMonthlyExpense(), kind.Expense);
        EXPECT_EQ(pet.GetAttackVerbOnOtherAnimal(PET_ANIMAL::FISH), kind.Against);
    }
}

TEST(Animals, DiseasesHealWhereSomebodyTreatsThem) {
    DataSuperPetDiseaseType disease;
    disease.CuresOrganicallyScore = 1;
    disease.TreatmentEffectivenessScore = 5;
    disease.CostScore = 4;
    // Homes and pet stores give the full treatment score of 5, the street leaves the animal to its
    // own healing at 1, and an unknown habitat lies midway at 3.
    const std::pair<HABITAT, int> scores[] = {{HABITAT::HOUSEHOLD, 5},
                                              {HABITAT::PET_STORE, 5},
                                              {HABITAT::SHELTER, 3},
                                              {HABITAT::STREET, 1},
                                              {HABITAT::UNKNOWN, 3}};
    for (const auto& [habitat, score] : scores) EXPECT_EQ(disease.CureScoreForHabitat(habitat), score);
    // A shelter holds back when treatment is dear: at cost score 4 it reached 3, at 2 it gives the
    // full 5.
    disease.CostScore = 2;
    EXPECT_EQ(disease.CureScoreForHabitat(HABITAT::SHELTER), 5);
}

TEST(Things, WhatTheyCostAndHowTheyAreCalled) {
    DataCarModel car;
    // The two cars stand near opposite ends of the scale, an unreliable convertible at 100 and the
    // most reliable truck at 3.75.
    car.CarType = CAR_TYPE::CONVERTIBLE;
    car.ReliabilityScore = 1;
    EXPECT_EQ(car.AccidentPronenessScore(), 100);
    car.CarType = CAR_TYPE::TRUCK;
    car.ReliabilityScore = 5;
    EXPECT_EQ(car.AccidentPronenessScore(), 3.75f);

    const DataCountry& us = *DataHub::GetCountryForCountryCode("us");
    DataVacationDestination lake;
    lake.Name = "Great Lake";
    lake.Context = "Tasmania";
    // The price depends on the country name and not on the context, so this counts as a trip
    // within the country although the description says Tasmania.
    lake.CountryName = us.Name;
    lake.CostScore = 3;
    lake.UsesDefiniteArticle = lake.UseContextInDescription = true;
    EXPECT_EQ(lake.CostOfVacationForClassAndDaysFromCountry(VACATION_CLASS::BUDGET, 4, us), 550);
    EXPECT_EQ(lake.GetDescriptionAndCapitalizeAndUseTrailingCommaIfApplicable(true, true), "The Great Lake, Tasmania,");

    DataHeirloom clock;
    clock.Name = "clock";
    clock.MinValue = clock.MaxValue = 1000;
    EXPECT_EQ(clock.GetAverageValueString(), "$1,000");
    // The average of 1000 and 9000 is 5000, which this sentence shortens to "$5k" while the plain
    // value string writes the thousands out.
    clock.MaxValue = 9000;
    clock.CommonnessScore = 1;
    EXPECT_EQ(clock.GetInformationalStringForReward(), "The average value for this super rare item is $5k.");
    // The argument is the grammatical person, and 1 gives "my".
    EXPECT_EQ(clock.GetPossessiveNameWithArticleInPerson(1), "my clock");
}
