#include "world/people/SimLoan.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

void LoanTerms::Fields(FieldVisitor& visit) {
    visit("InterestRate", InterestRate);
    visit("Years", Years);
    visit("DownPaymentPercent", DownPaymentPercent);
}

static const SavedClass<SimLoan> saved;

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

}  // namespace Tavrine
