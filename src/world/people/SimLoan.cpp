/*
 * Sets up a loan and pays it down month by month. Create splits a price into down payment and
 * financed part and fixes the terms. The monthly payment is always computed from FinancedAmount,
 * while interest runs on the falling Balance, so neither can stand in for the other.
 */
#include "world/people/SimLoan.h"

#include <cmath>

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

static const SavedClass<SimLoan> saved;

void LoanTerms::Fields(FieldVisitor& visit) {
    visit("InterestRate", InterestRate);
    visit("Years", Years);
    visit("DownPaymentPercent", DownPaymentPercent);
}

void SimLoan::Fields(FieldVisitor& visit) {
    visit("YearsCompleted", YearsCompleted);
    visit("YearsLeft", YearsLeft);
    visit("LoanType", LoanType);
    visit("Terms", Terms);
    visit("Active", Active);
    visit("DownPayment", DownPayment);
    visit("FinancedAmount", FinancedAmount);
    visit("Balance", Balance);
}

void SimLoan::Create(LOAN_TYPE type, float amount) {
    LoanType = type;
    Terms = TermsForLoanType(type);
    YearsLeft = Terms.Years;
    Active = true;
    // A mortgage on 200000 takes 20000 at once and leaves 180000 as balance.
    DownPayment = Terms.DownPaymentPercent * amount;
    FinancedAmount = amount - DownPayment;
    Balance = FinancedAmount;
}

LoanTerms SimLoan::TermsForLoanType(LOAN_TYPE type) {
    switch (type) {
        case LOAN_TYPE::CAR_LOAN:
            return {0.03f, 5, 0.1f};
        case LOAN_TYPE::MORTGAGE:
            return {0.04f, 30, 0.1f};
        case LOAN_TYPE::AIRCRAFT_LOAN:
            return {0.06f, 20, 0.15f};
        case LOAN_TYPE::WATERCRAFT_LOAN:
            return {0.06f, 10, 0.15f};
        default:
            // Student loans end up here, with nothing paid down.
            return {0.05f, 10, 0};
    }
}

float SimLoan::GetMonthlyPaymentForFinancedAmountWithLoanTerms(float amount, const LoanTerms& terms) {
    // Needs a rate and years above 0, or growth - 1 is zero. 180000 at 4 % over 30 years gives
    // about 859 a month.
    const double rate = terms.InterestRate / 12;
    const double growth = std::pow(1 + rate, terms.Years * 12);
    return static_cast<float>(rate * growth / (growth - 1) * amount);
}

float SimLoan::StandardMonthlyPaymentAmount() const {
    return GetMonthlyPaymentForFinancedAmountWithLoanTerms(FinancedAmount, Terms);
}

// The last payment clears the whole balance.
float SimLoan::MakeMonthlyPayment() {
    const float payment = StandardMonthlyPaymentAmount();
    // Once the balance is 0, further calls pay 0.
    if (Balance <= payment) return std::exchange(Balance, 0.0f);
    // In the first month of that mortgage, 600 is interest and about 259 reduces the debt.
    Balance += Balance * Terms.InterestRate / 12 - payment;
    return payment;
}

float SimLoan::MakeAnnualPayment() {
    float paid = 0;
    for (int month = 0; month < 12; month++) paid += MakeMonthlyPayment();
    YearsCompleted++;
    YearsLeft--;
    // Active follows the count of years, not the balance.
    if (YearsLeft <= 0) Active = false;
    return paid;
}

// ---- Nothing in the game asks for this today

float SimLoan::GetEstimatedMonthlyPaymentForFullAmountWithLoanType(float amount, LOAN_TYPE type) {
    // A car for 20000 is estimated on 18000, about 323 a month.
    const LoanTerms terms = TermsForLoanType(type);
    return GetMonthlyPaymentForFinancedAmountWithLoanTerms((1 - terms.DownPaymentPercent) * amount, terms);
}

}  // namespace Tavrine
