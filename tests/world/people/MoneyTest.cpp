/*
 * Checks loans, houses, cars, heirlooms, savings and pensions by the amounts they yield. The tests
 * don't depend on each other. Where a formula is fixed they compare exact figures, and where
 * chance plays a part they compare ranges, totals or the direction of change over many years.
 */
#include "../../data/PlantedRows.h"
#include "SmallWorld.h"
#include "content/Things.h"
#include "world/people/SimCar.h"
#include "world/people/SimCompany.h"
#include "world/people/SimHeirloom.h"
#include "world/people/SimHouse.h"
#include "world/people/SimLoan.h"
#include "world/people/SimPerson.h"
#include "world/people/SimThirdPersonAssets.h"

namespace Tavrine {

using MoneyTest = SmallWorld;

TEST_F(MoneyTest, AMortgageIsPaidOffInThirtyYears) {
    SimLoan loan;
    loan.Create(LOAN_TYPE::MORTGAGE, 300000);
    // A tenth is paid at once, which leaves 270000 to borrow. A monthly payment of 1289 over 360
    // months fits a rate of 4% a year.
    EXPECT_FLOAT_EQ(loan.DownPayment, 30000);
    EXPECT_NEAR(loan.StandardMonthlyPaymentAmount(), 1289, 1);
    float paid = 0;
    for (int year = 0; year < 30; year++) {
        EXPECT_TRUE(loan.Active);
        paid += loan.MakeAnnualPayment();
    }
    EXPECT_FALSE(loan.Active);
    EXPECT_NEAR(loan.Balance, 0, 100);
    EXPECT_NEAR(paid, 1289 * 360, 500);

    // The last payment is cut to what is owed: 10 instead of the usual 1289, so the balance ends
    // at zero and not below.
    loan.Balance = 10;
    EXPECT_EQ(loan.MakeMonthlyPayment(), 10);
    EXPECT_EQ(loan.Balance, 0);
}

TEST_F(MoneyTest, AHouseCostsLessThanAskedOrIsTheCheapestThereIs) {
    const size_t before = pool.Size();
    const SimHouse* affordable = city->GenerateHouseOfApproximateValue(pool, 400000);
    EXPECT_LT(affordable->PropertyValue(), 400000);
    EXPECT_GT(affordable->PropertyValue(), 100000);
    EXPECT_FALSE(affordable->StreetAddress.empty());

    hero->Age = 80;  // prices have risen
    // No house is to be had for 1, so the cheapest comes back instead of none.
    const SimHouse* shack = city->GenerateHouseOfApproximateValue(pool, 1);
    const SimHouse* palace = city->GenerateHouseOfApproximateValue(pool, 1e9f);
    EXPECT_LT(shack->PropertyValue() * 5, palace->PropertyValue());
    // Three calls may add three houses to the pool; candidates that were turned down must not stay
    // in it.
    EXPECT_EQ(pool.Size(), before + 3) << "the houses that nobody took are still in the life";
}

TEST_F(MoneyTest, ACarLosesValueAndCondition) {
    const DataCarModel* model = DataHub::GetRandomCarModel();
    ASSERT_TRUE(model);
    SimCar car;
    car.Create(*model, true);
    // A car is worth at least 250, even if its model costs less.
    EXPECT_FLOAT_EQ(car.CarValue(), std::max(model->Cost, 250.0f));
    float value = car.CarValue();
    for (int year = 0; year < 60; year++) {
        const float condition = car.Condition;
        car.IncrementAge();
        EXPECT_LE(car.Condition, condition);
        EXPECT_LE(car.CarValue(), value);
        value = car.CarValue();
    }
    EXPECT_LT(car.Condition, 10);
    EXPECT_GE(value, 250);
}

TEST_F(MoneyTest, AnHeirloomFollowsItsConditionUnlessItAppreciates) {
    const PlantedRows rows(DataHub::HeirloomSet,
                           "index,name,min value,max value,gains value,weight\n"
                           "1,radio,10,90,,1\n"
                           "2,violin,10,90,x,1\n");
    // Two rows of weight 1 share the odds: 1 of 2 is 50%.
    EXPECT_EQ(DataHub::GetHeirloomForIndex(1)->GetOddsString(), "50.00%");
    for (const bool appreciates : {false, true}) {
        SimHeirloom heirloom;
        heirloom.Create(*DataHub::GetHeirloomForIndex(appreciates ? 2 : 1));
        heirloom.StartingCondition = heirloom.CurrentCondition = 50;
        heirloom.StartingValue = heirloom.CurrentValue = 1000;
        heirloom.ImpactConditionByAmount(30);
        // Thirty points of condition add 240 to the plain heirloom but just 30 to the one that
        // gains value with age.
        EXPECT_FLOAT_EQ(heirloom.CurrentValue, appreciates ? 1030 : 1240);

        const float refurbished = heirloom.CurrentValue;
        for (int ageUp = 0; ageUp < 40; ageUp++) heirloom.IncrementAge();
        EXPECT_EQ(heirloom.CurrentValue > refurbished, appreciates);
    }
}

TEST_F(MoneyTest, TheRichHaveMoreThanThePoor) {
    double before = 0;
    for (const float money : {25, 55, 97}) {
        double total = 0;
        // A hundred people are added up so that one lucky poor person can't upset the order.
        for (int i = 0; i < 100; i++) {
            SimPerson& person = *pool.Make<SimPerson>();
            person.PlaceOfResidence = city;
            person.Age = 60;
            person.Att_money = money;
            SimThirdPersonAssets& assets = *pool.Make<SimThirdPersonAssets>();
            assets.SetupForPerson(person);
            total += assets.BankBalance;
        }
        EXPECT_GT(total, before) << money;
        before = total;
    }
}

TEST_F(MoneyTest, APensionTakesTwentyYears) {
    const SimCompany company;
    const struct {
        int Years;
        float Share;
    } cases[] = {{19, 0}, {20, 0.4f}, {30, 0.5f}, {45, 0.6f}};
    for (const auto& [years, share] : cases)
        EXPECT_FLOAT_EQ(company.GetPensionAmountForCurrentSalaryAndYearsAtCompany(50000, years), share * 50000);
    // The share alone would give 0.4 * 900000 = 360000.
    EXPECT_FLOAT_EQ(company.GetPensionAmountForCurrentSalaryAndYearsAtCompany(900000, 20), 120000);  // capped
}

}  // namespace Tavrine
