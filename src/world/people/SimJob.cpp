#include "world/people/SimJob.h"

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

}  // namespace Tavrine
