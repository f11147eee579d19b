/*
 * Sets up a business that persons work for, reckons the pension it pays and sorts it by commercial
 * reach. Create draws the pay, profit and reputation figures once, and Fields hands them to the
 * visitor by name together with the rest of the state. The pension uses none of these drawn
 * figures: it rests on the salary, the years of service and the hero's country.
 */
#include "world/people/SimCompany.h"

#include "content/Work.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "data/DataCountry.h"
#include "world/people/Surroundings.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

static const SavedClass<SimCompany> saved;

void SimCompany::Fields(FieldVisitor& visit) {
    visit("CompanyType", CompanyType);
    visit("CompanyName", CompanyName);
    visit("CompensationCoef", CompensationCoef);
    visit("ProfitMarginCoef", ProfitMarginCoef);
    visit("ReputationScore", ReputationScore);
    visit("AgeAtLastHeroOpportunity", AgeAtLastHeroOpportunity);
}

void SimCompany::Create(COMPANY_TYPE type, std::string name) {
    CompanyType = type;
    CompanyName = std::move(name);
    // The upper bound of a draw is excluded, so pay lies from 0.81 to 1.2 and the profit margin
    // from 1.06 to 1.15. A draw of 30 gives 1.2 - 0.30 = 0.9. Dividing by 100.0f rather than 100
    // keeps the fraction.
    CompensationCoef = 1.2f - GetRandomNumber(0, 40) / 100.0f;
    ProfitMarginCoef = 1.15f - GetRandomNumber(0, 10) / 100.0f;
    // Of 0, 1 and 2 only the 2 passes: one company in three gets a score anywhere from 0 to 100,
    // the others a good one from 70 to 99.
    const bool anyReputation = GetRandomNumber(0, 3) > 1;
    ReputationScore = anyReputation ? GetRandomNumber(0, 101) : 70 + GetRandomNumber(0, 30);
}

float SimCompany::GetPensionAmountForCurrentSalaryAndYearsAtCompany(float salary, int years) const {
    if (years < MinimumYearsForPension()) return 0;
    // Salary beyond the local worth of 300000 earns no pension. The hero's country sets that
    // worth, not the company's own place.
    const int cap = Surroundings::HeroCountry()->GetLocalCostForAmountWithMinimumCostAndRoundTo(300000, 1, 1);
    // 20 years give 40 percent and each further year one point more, until 40 years reach the
    // limit of 60. So 25 years at a salary of 50000 give 0.45 * 50000 = 22500.
    const float rate = std::min(0.4f + (years - MinimumYearsForPension()) * 0.01f, 0.6f);
    return rate * std::min(salary, static_cast<float>(cap));
}

// ---- Nothing in the game asks for this today

COMMERCIAL_REACH SimCompany::CommercialReach() const {
    using enum COMPANY_TYPE;
    switch (CompanyType) {
        case CORPORATE:
        case RETAILER:
        case AIRLINE:
        case FAST_FOOD:
            return COMMERCIAL_REACH::INTERNATIONAL;

        case NEWSPAPER:
        case RIDE_SHARING_APP:
        case PUBLISHER:
        case BANK:
        case GROCERY_STORE:
        case INSURANCE_AGENCY:
        case CIRCUS:
        case AMUSEMENT_PARK:
        case MOVIE_THEATER:
        case HOTEL:
        case PIZZA_CHAIN:
            return COMMERCIAL_REACH::REGIONAL;

        case RESTAURANT:
        case LAW_FIRM:
        case STRIP_CLUB:
        case CAR_DEALER:
        case REAL_ESTATE:
        case MORTUARY:
        case DENTAL_OFFICE:
        case SMALL_BUSINESS:
        case TRAVEL_AGENCY:
        case SALON:
        case VETERINARY_CLINIC:
        case NIGHTCLUB:
        case GYM:
        case CASINO:
        case HORSE_TRACK:
        case BAR:
        case GAY_BAR:
        case COFFEE_SHOP:
        case BIKE_SHOP:
        case BOWLING_ALLEY:
        case CAR_WASH:
        case DONUT_SHOP:
        case FLORIST:
        case GOLF_COURSE:
        case MALL:
        case CAFE:
            return COMMERCIAL_REACH::LOCAL;

        // A company type without a case above lands here, so a new one has no reach until it is
        // added to a group.
        default:
            return COMMERCIAL_REACH::NONE;
    }
}

std::string SimCompany::Description() const {
    return CompanyName + " (" + DataHub::GetStringForCompanyType(CompanyType) + ")";
}

}  // namespace Tavrine
