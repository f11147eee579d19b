#include "world/people/SimThirdPersonAssets.h"

#include "core/saving/FieldVisitor.h"
#include "world/people/SimCar.h"
#include "world/people/SimHouse.h"
#include "world/people/SimPerson.h"

namespace Tavrine {

static const SavedClass<SimThirdPersonAssets> saved;

void SimThirdPersonAssets::Fields(FieldVisitor& visit) {
    visit("TheDelegate", TheDelegate);
    visit("BankBalance", BankBalance);
    visit("_HouseArray", HouseArray);
    visit("_CarArray", CarArray);
}

}  // namespace Tavrine
