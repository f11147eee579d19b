#pragma once

#include <string>

#include "core/saving/Saved.h"
#include "data/Work.h"

namespace Tavrine {

// A business or authority of a city, where persons work.
class SimCompany : public Saved {
public:
    const char* SavedType() const override { return "SimCompany"; }
    void Fields(FieldVisitor& visit) override;

    void Create(COMPANY_TYPE type, std::string name);

    COMPANY_TYPE CompanyType{};
    std::string CompanyName;
    float CompensationCoef = 0;  // how much better or worse than usual it pays
    float ProfitMarginCoef = 0;
    int ReputationScore = 0;  // 0 to 100
    int AgeAtLastHeroOpportunity = 0;

    int MinimumYearsForPension() const { return 20; }
    float GetPensionAmountForCurrentSalaryAndYearsAtCompany(float salary, int years) const;  // a year

    // ---- Nothing in the game asks for this today

    COMMERCIAL_REACH CommercialReach() const;
    std::string Description() const;
};

}  // namespace Tavrine
