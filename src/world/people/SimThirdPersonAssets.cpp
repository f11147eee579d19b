/*
 * Keeps a person's money, houses and cars, and ties them to Att_money in both directions.
 * SetupForPerson turns the attribute into a first balance; from then on the net worth decides the
 * attribute, and each yearly step ends by setting it anew. The tables are in US dollars and are
 * converted through the country of residence, while balances, prices and loans are local money.
 * TheDelegate has to be set before anything here that converts money or sets the attribute.
 */
#include "world/people/SimThirdPersonAssets.h"

#include <climits>

#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "data/DataCountry.h"
#include "data/Things.h"
#include "world/people/SimCar.h"
#include "world/people/SimHouse.h"
#include "world/people/SimLoan.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

static const SavedClass<SimThirdPersonAssets> saved;

// The saved names are the strings, two of which begin with an underscore that the members lack.
// Renaming a member must leave its string alone.
void SimThirdPersonAssets::Fields(FieldVisitor& visit) {
    visit("TheDelegate", TheDelegate);
    visit("BankBalance", BankBalance);
    visit("_HouseArray", HouseArray);
    visit("_CarArray", CarArray);
}

namespace {

// What so many US dollars are in the money of the person's country.
double Local(const SimPerson& person, int amount) {
    return person.PlaceOfResidence->Country()->GetLocalCostForAmountWithMinimumCostAndRoundTo(
        static_cast<float>(amount), 1, 1);
}

// The fortune of a person with so much Att_money, in US dollars: a fixed part and a drawn one.
constexpr struct {
    // The first row whose Below exceeds Att_money counts, and INT_MAX ends the search. 45 gives
    // 50000 plus up to 50000 more; 5 gives debts of up to 100000, as its Drawn is negative.
    int Below, Fixed, Drawn;
} FORTUNES[] = {{10, 0, -100000},
                {20, 0, -10000},
                {30, 0, 50000},
                {40, 25000, 25000},
                {50, 50000, 50000},
                {60, 100000, 100000},
                {70, 200000, 200000},
                {80, 400000, 400000},
                {90, 800000, 500000},
                {95, 1000000, 4000000},
                {INT_MAX, 5000000, 5000000}};

// The young have mostly saved or inherited only a share of it yet.
constexpr struct {
    // A draw of 0 below OneIn leaves the whole fortune, any other draw only the Share. At 22, a
    // fortune of 40000 usually shrinks to 2000. OneIn 0 allows no such luck, so a baby starts with
    // nothing.
    int BelowAge, OneIn;
    float Share;
} SHARES[] = {{1, 0, 0},     {20, 15, 0.03f}, {25, 8, 0.05f},    {30, 8, 0.15f},
              {40, 5, 0.5f}, {50, 4, 0.75f},  {INT_MAX, 1, 1.0f}};

// Att_money by net worth in US dollars. It grows evenly up to the next bound.
constexpr struct {
    // The result is Base plus Width times worth / Below, with the worth counted from 0: 30000
    // falls into the row of 60000 and gives 10 + 0.5 * 5 = 12.5.
    int Below;
    float Base, Width;
} MONEY_ATTRIBUTES[] = {{1000, 0, 5},      {15000, 5, 5},     {60000, 10, 5},    {150000, 15, 15},  {350000, 30, 15},
                        {1250000, 45, 15}, {2000000, 60, 15}, {3000000, 75, 10}, {10000000, 85, 15}};

}  // namespace

void SimThirdPersonAssets::SetupForPerson(SimPerson& person) {
    TheDelegate = &person;
    const auto* fortune = FORTUNES;
    while (person.Att_money >= fortune->Below) fortune++;
    // Drawn as a positive number; the sign comes back in the next step.
    const int drawn = GetRandomNumber(0, std::abs(fortune->Drawn));
    float amount = static_cast<float>(fortune->Fixed + (fortune->Drawn < 0 ? -drawn : drawn));

    const auto* share = SHARES;
    while (person.Age >= share->BelowAge) share++;
    if (share->OneIn == 0 || GetRandomNumber(0, share->OneIn) != 0) amount *= share->Share;

    // INT_MIN as the minimum lets debts through, which the minimum of 1 in Local would not.
    BankBalance =
        person.PlaceOfResidence->Country()->GetLocalCostForAmountWithMinimumCostAndRoundTo(amount, INT_MIN, 1);
    RecalibrateMoneyAttribute();
}

// Overwrites Att_money: 0 for a negative net worth, 100 from the last bound on, and in between by
// the first band whose bound lies above the worth. The bands therefore have to stay in rising
// order.
void SimThirdPersonAssets::RecalibrateMoneyAttribute() {
    const double worth = NetWorth();
    if (worth < 0) {
        TheDelegate->Att_money = 0;
        return;
    }
    for (const auto& band : MONEY_ATTRIBUTES) {
        const double bound = Local(*TheDelegate, band.Below);
        if (worth >= bound) continue;
        TheDelegate->Att_money = band.Base + static_cast<float>(worth / bound) * band.Width;
        return;
    }
    TheDelegate->Att_money = 100;
}

void SimThirdPersonAssets::IncrementAgeWithSalaryAndLivingExpenses(float salary, float livingExpenses) {
    BankBalance += static_cast<double>(salary) - livingExpenses;
    for (SimHouse* house : HouseArray) {
        house->IncrementAge();
        if (!house->Mortgage) continue;
        house->Mortgage->MakeAnnualPayment();
        // Without the pointer, the paid-off loan no longer counts in Liabilities or in the yearly
        // expenses.
        if (house->Mortgage->YearsLeft <= 0) house->Mortgage = nullptr;
    }
    // Comes after the loop over the houses, so a house bought now neither ages nor pays off its
    // mortgage until next year.
    BuyFirstHouseIfApplicable();
    // The test also ages the car, which works because erase_if asks it once for each car. A worn
    // car goes at 1.25 times its lifespan, so at 15 years for a lifespan of 12; without a model,
    // its condition alone decides. What it is still worth goes to the bank.
    std::erase_if(CarArray, [&](SimCar* car) {
        car->IncrementAge();
        const DataCarModel* model = car->Model();
        const bool wreck = car->Condition < 2 && (!model || car->Age >= 1.25f * model->LifespanYears());
        if (wreck) BankBalance += car->CarValue();
        return wreck;
    });
    RecalibrateMoneyAttribute();
}

void SimThirdPersonAssets::BuyFirstHouseIfApplicable() {
    const SimPerson& person = *TheDelegate;
    // Owning any house rules out another, and the buyer is at least 30.
    if (!HouseArray.empty() || person.Age <= 29 || !person.Script) return;
    const double worth = NetWorth();
    const double income = person.Script->GetAnnualIncome();
    if (worth < Local(person, 100000) || income < Local(person, 30000)) return;
    const bool wantsOne = person.Att_discipline + 10 > GetRandomNumber(0, 200);
    // From a net worth of 750000 US dollars on, the draw for discipline no longer matters.
    if (!wantsOne && worth < Local(person, 750000)) return;

    // With an income of 80000 and a worth of 200000, the budget is 240000. With an income of
    // 60000, three times that stays below the worth, and half the worth counts: 100000.
    const double budget = 3 * income > worth ? 3 * income : worth / 2;
    SimHouse* house = person.PlaceOfResidence->GenerateHouseOfApproximateValue(*Home, static_cast<float>(budget));
    if (!house) return;
    const float price = house->PropertyValue();
    // Cash is paid only by someone who has three times the price: 250000 in the bank isn't enough
    // for a house of 100000. The mortgage has to be made first, as it sets the down payment.
    if (BankBalance < 3 * price) {
        house->OriginateMortgage();
        BankBalance -= house->Mortgage->DownPayment;
    } else {
        BankBalance -= price;
    }
    HouseArray.push_back(house);
}

// A balance below 0 counts as 0 here and in full in Liabilities, so NetWorth contains it exactly
// once. With -5000 in the bank and a car worth 8000, the assets are 8000 and the net worth is
// 3000.
double SimThirdPersonAssets::Assets() const {
    double total = std::max(BankBalance, 0.0);
    for (const SimCar* car : CarArray) total += car->CarValue();
    for (const SimHouse* house : HouseArray) total += house->PropertyValue();
    return total;
}

// Debts carry a minus sign, which is why NetWorth adds this instead of subtracting it.
double SimThirdPersonAssets::Liabilities() const {
    double total = std::min(BankBalance, 0.0);
    for (const SimHouse* house : HouseArray) {
        if (house->Mortgage) total -= house->Mortgage->Balance;
    }
    return total;
}

double SimThirdPersonAssets::AnnualExpensesForAssets() const {
    double monthly = 0;
    for (const SimCar* car : CarArray) monthly += car->MonthlyExpense();
    for (const SimHouse* house : HouseArray) {
        monthly += house->MonthlyExpense();
        if (house->Mortgage) monthly += house->Mortgage->StandardMonthlyPaymentAmount();
    }
    return 12 * monthly;
}

// ---- Nothing in the game asks for this today

double SimThirdPersonAssets::HardAssetsTotalValue() const {
    // The balance is part of the net worth whether above or below 0, so this leaves cars and
    // houses less their mortgages.
    return NetWorth() - BankBalance;
}

void SimThirdPersonAssets::AdjustBankBalanceByAmount(double amount) {
    BankBalance += amount;
    RecalibrateMoneyAttribute();
}

}  // namespace Tavrine
