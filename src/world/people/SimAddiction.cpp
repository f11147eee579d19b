#include "world/people/SimAddiction.h"

#include "content/Health.h"
#include "core/GameManager.h"
#include "core/saving/FieldVisitor.h"
#include "world/life/Life.h"
#include "world/people/Surroundings.h"

namespace Tavrine {

static const SavedClass<SimAddiction> saved;

void SimAddiction::Fields(FieldVisitor& visit) {
    visit("TheString", TheString);
    visit("DrugName", DrugName);
    visit("AgeAtContraction", AgeAtContraction);
}

const DataDrug* SimAddiction::Drug() const {
    return DataHub::GetDrugForName(DrugName);
}

std::string SimAddiction::AddictionString() const {
    const DataDrug* drug = Drug();
    return drug ? drug->Name : TheString;
}

bool SimAddiction::IsActiveAddiction() const {
    return Surroundings::HeroAge() - AgeAtContraction < 6;
}

bool SimAddiction::IsAlreadyAddictedToDrug(const DataDrug& drug) {
    return std::ranges::count(GameManager::Inst().Life->AddictionArray, drug.Name, &SimAddiction::DrugName) > 0;
}

// ---- Nothing in the game asks for this today

bool SimAddiction::IsAlreadyAddictedToString(std::string_view text) {
    return std::ranges::count(GameManager::Inst().Life->AddictionArray, text, &SimAddiction::TheString) > 0;
}

}  // namespace Tavrine
