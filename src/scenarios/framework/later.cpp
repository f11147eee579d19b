// What the menus and the cards from tables don't answer yet.
#include "scenarios/framework/BoostInterface.h"
#include "scenarios/framework/DumbScenario.h"
#include "scenarios/framework/LifeInterface.h"
#include "scenarios/framework/Scenario.h"

namespace Tavrine {

void LifeInterface::RefreshUI() {}
void LifeInterface::UserSelectsBigTButton() {}
void LifeInterface::UserSelectsProfile() {}
void LifeInterface::CheckForBoosts() {}
void LifeInterface::HideAnyBoosts() {}
void LifeInterface::UserSelectsT1Button() {}
void LifeInterface::UserSelectsT2Button() {}
void LifeInterface::UserSelectsT3Button() {}
void LifeInterface::UserSelectsT4Button() {}
std::shared_ptr<List> LifeInterface::GetT1List() {
    return nullptr;
}
std::shared_ptr<List> LifeInterface::GetT2List() {
    return nullptr;
}
std::shared_ptr<List> LifeInterface::GetT3List() {
    return nullptr;
}
std::shared_ptr<List> LifeInterface::GetT4List() {
    return nullptr;
}
bool LifeInterface::IsT2ListAvailable() {
    return false;
}
void LifeInterface::T2ListUnavailableAlert() {}
bool LifeInterface::IsT3ListAvailable() {
    return false;
}
std::vector<ListItem> LifeInterface::RelationshipItemArrayForHuman(SimPerson&) {
    return {};
}
std::vector<ListItem> LifeInterface::RelationshipItemArrayForSuperPet(SimSuperPet&) {
    return {};
}
std::vector<ListItem> LifeInterface::RelationshipItemArrayForPet(SimPet&) {
    return {};
}

const DataBoost* BoostInterface::GetAvailableBoost() {
    return nullptr;
}
bool BoostInterface::RequireRewardedVideo() {
    return false;
}
std::string BoostInterface::StringForAttribute(BOOST_ATTRIBUTE) {
    return "";
}
int BoostInterface::BoostImpactForAttributeAfterWatchingAd(BOOST_ATTRIBUTE, bool) {
    return 0;
}

std::shared_ptr<Scenario> DumbScenario(const DataDumbScenario&) {
    return nullptr;
}
std::shared_ptr<Scenario> DumbScenarioInterface::GetARandomPushDumbScenario() {
    return nullptr;
}
std::shared_ptr<List> GetDumbScenarioDiagnosticsList() {
    return nullptr;
}

}  // namespace Tavrine
