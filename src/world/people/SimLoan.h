#pragma once

#include "core/saving/Saved.h"

namespace Tavrine {

enum class LOAN_TYPE { STUDENT_LOAN = 1, CAR_LOAN = 2, MORTGAGE = 3, AIRCRAFT_LOAN = 4, WATERCRAFT_LOAN = 5 };

struct LoanTerms {
    static constexpr const char* SavedName = "LoanTerms";
    void Fields(FieldVisitor& visit);

    float InterestRate = 0;  // a year: 0.04 is 4 %
    int Years = 0;
    float DownPaymentPercent = 0;  // 0.1 is 10 %
};

// A loan that is paid back in equal monthly payments.
class SimLoan : public Saved {
public:
    const char* SavedType() const override { return "SimLoan"; }
    void Fields(FieldVisitor& visit) override;

    int YearsCompleted = 0;
    int YearsLeft = 0;
    LOAN_TYPE LoanType{};
    LoanTerms Terms;
    bool Active = false;
    float DownPayment = 0;     // paid at once
    float FinancedAmount = 0;  // borrowed
    float Balance = 0;         // still owed

    void Create(LOAN_TYPE type, float amount);

    static LoanTerms TermsForLoanType(LOAN_TYPE type);
    static float GetMonthlyPaymentForFinancedAmountWithLoanTerms(float amount, const LoanTerms& terms);

    float StandardMonthlyPaymentAmount() const;
    float MakeMonthlyPayment();  // the amount paid, as the next
    float MakeAnnualPayment();

    // ---- Nothing in the game asks for this today

    static float GetEstimatedMonthlyPaymentForFullAmountWithLoanType(float amount, LOAN_TYPE type);
};

}  // namespace Tavrine
