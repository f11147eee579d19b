#include "world/people/SimCompany.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

static const SavedClass<SimCompany> saved;

void SimCompany::Fields(FieldVisitor& visit) {
    visit("CompanyType", CompanyType);
    visit("CompanyName", CompanyName);
    visit("CompensationCoef", CompensationCoef);
    visit("ProfitMarginCoef", ProfitMarginCoef);
    visit("ReputationScore", ReputationScore);
    visit("AgeAtLastHeroOpportunity", AgeAtLastHeroOpportunity);
}

}  // namespace Tavrine
