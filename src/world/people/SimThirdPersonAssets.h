#pragma once

#include <vector>

#include "core/saving/Saved.h"

namespace Tavrine {

class SimCar;
class SimHouse;
class SimPerson;

// What a person owns and owes, in the money of the country it lives in.
class SimThirdPersonAssets : public Saved {
public:
    const char* SavedType() const override { return "SimThirdPersonAssets"; }
    void Fields(FieldVisitor& visit) override;

    SimPerson* TheDelegate = nullptr;  // the owner
    double BankBalance = 0;            // below 0: debts
    std::vector<SimHouse*> HouseArray;
    std::vector<SimCar*> CarArray;

    // The first balance, from the person's Att_money and age.
    void SetupForPerson(SimPerson& person);

    // A year: income after tax comes in, expenses go out, houses and cars age, a first house may be bought.
    void IncrementAgeWithSalaryAndLivingExpenses(float salary, float livingExpenses);

    double Assets() const;
    double Liabilities() const;  // 0 or below
    double NetWorth() const { return Assets() + Liabilities(); }
    double AnnualExpensesForAssets() const;

    // Sets the owner's Att_money by the net worth.
    void RecalibrateMoneyAttribute();

    // ---- Nothing in the game asks for this today

    double HardAssetsTotalValue() const;
    void AdjustBankBalanceByAmount(double amount);

private:
    void BuyFirstHouseIfApplicable();
};

}  // namespace Tavrine
