#include "world/people/SimJob.h"

#include "content/Countries.h"
#include "content/Money.h"
#include "content/Work.h"
#include "core/saving/FieldVisitor.h"
#include "world/people/SimCompany.h"

namespace Tavrine {

static const SavedClass<SimJob> saved;

void SimJob::Fields(FieldVisitor& visit) {
    visit("CareerName", CareerName);
    visit("SeniorityTrackPositionZI", SeniorityTrackPositionZI);
    visit("Company", Company);
    visit("AlreadyRejected", AlreadyRejected);
    visit("AlreadyPassed", AlreadyPassed);
    visit("CountryCode", CountryCode);
    visit("OvertimeHours", OvertimeHours);
    visit("AgeAtLastGivenOvertime", AgeAtLastGivenOvertime);
    visit("AgeLastRequestedOvertime", AgeLastRequestedOvertime);
}

const DataCareer* SimJob::Career() const {
    return DataHub::GetCareerForName(CareerName);
}
const DataCountry* SimJob::Country() const {
    return DataHub::GetCountryForCountryCode(CountryCode);
}

std::string SimJob::JobTitle() const {
    const DataCareer* career = Career();
    if (!career || career->SeniorityTrackArray.empty()) return CareerName;
    const int top = static_cast<int>(career->SeniorityTrackArray.size()) - 1;
    return career->SeniorityTrackArray[std::clamp(SeniorityTrackPositionZI, 0, top)];
}

// Each rung of the ladder is worth eight small steps, with thirty more on the way to the top.
int SimJob::Salary() const {
    const DataCareer* career = Career();
    if (!career) return 0;
    const float start = static_cast<float>(career->StartingSalary);
    const float cap = std::min(static_cast<float>(career->SalaryCap), 5 * start);
    const int rungs = std::max(static_cast<int>(career->SeniorityTrackArray.size()), 1);
    const float steps = 30.0f + (rungs - 1) * 8;
    float amount = start + (cap - start) / steps * (SeniorityTrackPositionZI * 8 + 10);
    if (const DataCountry* country = Country())
        amount = static_cast<float>(country->GetLocalCostForAmountWithMinimumCostAndRoundTo(amount, 1, 1));
    return static_cast<int>(Company ? amount * Company->CompensationCoef : amount);
}

bool SimJob::IsTheSameAsJob(const SimJob* other) const {
    return other && CareerName == other->CareerName && SeniorityTrackPositionZI == other->SeniorityTrackPositionZI &&
           (Company ? Company->CompanyName : "") == (other->Company ? other->Company->CompanyName : "");
}

std::string SimJob::Description() const {
    return JobTitle() + (Company ? " at " + Company->CompanyName : "") + " (" +
           GameReference::CurrencyStringForAmountInCountryCode(Salary(), CountryCode) + ")";
}

}  // namespace Tavrine
