#include "world/people/SimCar.h"

#include "core/saving/FieldVisitor.h"
#include "world/people/SimCompany.h"

namespace Tavrine {

static const SavedClass<SimCar> saved;

void SimCar::Fields(FieldVisitor& visit) {
    visit("Age", Age);
    visit("Condition", Condition);
    visit("Stolen", Stolen);
    visit("ParentsBought", ParentsBought);
    visit("YearsOwned", YearsOwned);
    visit("_Make", Make);
    visit("_Model", ModelName);
    visit("Color", Color);
    visit("DealerPrice", DealerPrice);
    visit("Dealer", Dealer);
    visit("AgeAtLastSellAttempt", AgeAtLastSellAttempt);
    visit("RepossessionWarningInEffect", RepossessionWarningInEffect);
    visit("NeedsToBeScrapped", NeedsToBeScrapped);
    visit("AgeAtLastMaintenance", AgeAtLastMaintenance);
    visit("NumAnnualMaintenancesPerformed", NumAnnualMaintenancesPerformed);
    visit("BirthAgeUp", BirthAgeUp);
}

}  // namespace Tavrine
