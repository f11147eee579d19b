#include "world/people/SimHouse.h"

#include "core/saving/FieldVisitor.h"
#include "world/people/SimGhost.h"
#include "world/people/SimLoan.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

static const SavedClass<SimHouse> saved;

void SimHouse::Fields(FieldVisitor& visit) {
    visit("ColorfulName", ColorfulName);
    visit("Age", Age);
    visit("YearsOwned", YearsOwned);
    visit("Condition", Condition);
    visit("Place", Place);
    visit("_TypeName", TypeName);
    visit("ChosenTypeName", ChosenTypeName);
    visit("ChosenDescriptor", ChosenDescriptor);
    visit("Bedrooms", Bedrooms);
    visit("Bathrooms", Bathrooms);
    visit("ValueAdj", ValueAdj);
    visit("StreetAddress", StreetAddress);
    visit("Mortgage", Mortgage);
    visit("PartiesThrown", PartiesThrown);
    visit("AgeAtLastHouseParty", AgeAtLastHouseParty);
    visit("AgeAtLastSellAttempt", AgeAtLastSellAttempt);
    visit("RepossessionWarningInEffect", RepossessionWarningInEffect);
    visit("GenerationalAppreciationYears", GenerationalAppreciationYears);
    visit("_GhostArray", GhostArray);
    visit("PurchasePrice", PurchasePrice);
    visit("SpouseApprovedToBuy", SpouseApprovedToBuy);
    visit("SpouseRejectedToBuy", SpouseRejectedToBuy);
    visit("SpouseApprovedToSell", SpouseApprovedToSell);
    visit("SpouseRejectedToSell", SpouseRejectedToSell);
    visit("BirthAgeUp", BirthAgeUp);
    visit("Att_hauntedness", Att_hauntedness);
}

}  // namespace Tavrine
