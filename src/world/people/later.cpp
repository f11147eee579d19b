// What the persons and places of the world don't answer yet.
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimAddiction.h"
#include "world/people/SimCar.h"
#include "world/people/SimCompany.h"
#include "world/people/SimDeath.h"
#include "world/people/SimDestinyEvent.h"
#include "world/people/SimDisease.h"
#include "world/people/SimDoctor.h"
#include "world/people/SimEmigration.h"
#include "world/people/SimGhost.h"
#include "world/people/SimHeirloom.h"
#include "world/people/SimHouse.h"
#include "world/people/SimJob.h"
#include "world/people/SimLoan.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPersonName.h"
#include "world/people/SimPlace.h"
#include "world/people/SimStreetName.h"
#include "world/people/SimThirdPersonAssets.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/people/SimVeterinaryClinic.h"

namespace Tavrine {

void SimCar::Create(const DataCarModel& model, bool isNew) {}
const DataCarModel* SimCar::Model() const {
    return {};
}
void SimCar::IncrementAge() {}
float SimCar::CarValue() const {
    return {};
}
float SimCar::CarEstimatedValue() const {
    return {};
}
float SimCar::MonthlyExpense() const {
    return {};
}
std::string SimCar::GenericDescriptionString() const {
    return {};
}
std::string SimCar::ColorString() const {
    return {};
}
std::string SimCar::TypeString() const {
    return {};
}
int SimCar::NumPassengers() const {
    return {};
}
void SimCompany::Create(COMPANY_TYPE type, std::string name) {}
COMMERCIAL_REACH SimCompany::CommercialReach() const {
    return {};
}
float SimCompany::GetPensionAmountForCurrentSalaryAndYearsAtCompany(float salary, int years) const {
    return {};
}
std::string SimCompany::Description() const {
    return {};
}
void SimDeath::UpdateDeathType(DEATH_TYPE type) {}
void SimDeath::UpdateWithFlukeAtAge(int age) {}
void SimDeath::UpdateWithOverdoseDrug(const DataDrug& drug) {}
void SimDeath::UpdateWithFatalDisease(SimDisease& disease) {}
void SimDeath::UpdateWithKillerPet(const SimPet& pet) {}
void SimDeath::UpdateWithKillerSuperPet(const SimSuperPet& animal) {}
void SimDeath::UpdateWithEatenBySuperPet(const SimSuperPet& animal) {}
void SimDeath::UpdateWithChokeOnFood(const std::string& food) {}
std::string SimDestinyEvent::GetEventString() const {
    return {};
}
std::string SimDestinyEvent::Description() const {
    return {};
}
void SimLoan::Create(LOAN_TYPE type, float amount) {}
LoanTerms SimLoan::TermsForLoanType(LOAN_TYPE type) {
    return {};
}
float SimLoan::GetMonthlyPaymentForFinancedAmountWithLoanTerms(float amount, const LoanTerms& terms) {
    return {};
}
float SimLoan::GetEstimatedMonthlyPaymentForFullAmountWithLoanType(float amount, LOAN_TYPE type) {
    return {};
}
float SimLoan::StandardMonthlyPaymentAmount() const {
    return {};
}
float SimLoan::MakeMonthlyPayment() {
    return {};
}
float SimLoan::MakeAnnualPayment() {
    return {};
}
void SimPerson::Create() {}
const DataDrug* SimPerson::DrugOfChoice() const {
    return {};
}
void SimPerson::SetDrugOfChoice(const DataDrug* drug) {}
bool SimPerson::HasIdentifiedAsDifferentGender() const {
    return {};
}
bool SimPerson::HasIdentifiedAsNonBinary() const {
    return {};
}
GENDER SimPerson::EffectiveGender() const {
    return {};
}
void SimPerson::ImpactHappiness(int score) {}
void SimPerson::ImpactHealth(int score) {}
void SimPerson::ImpactIntelligence(int score) {}
void SimPerson::ImpactAppearance(int score) {}
void SimPerson::ImpactKarma(int score) {}
void SimPerson::ImpactDiscipline(int score) {}
void SimPerson::ImpactCraziness(int score) {}
void SimPerson::ShortTermImpactHappiness(int score) {}
void SimPerson::IncrementAge() {}
void SimPerson::QuarterlyCheckForDepression() {}
float SimPerson::CurrentStress() const {
    return {};
}
float SimPerson::AnnualCostOfLiving() const {
    return {};
}
void SimPerson::ImpactRelationshipStrength(int score) {}
float SimPerson::CompassionScore() const {
    return {};
}
float SimPerson::GetFightStrengthAttribute() const {
    return {};
}
bool SimPerson::WillAgreeToSpendTime() const {
    return {};
}
bool SimPerson::WillAcceptAffectionFromHero() const {
    return {};
}
bool SimPerson::WillCuddleWithHero() const {
    return {};
}
int SimPerson::GetAdjustedOffenseScore(int offenseScore) const {
    return {};
}
bool SimPerson::WillDisciplineHeroForOffenseScore(int offenseScore) const {
    return {};
}
bool SimPerson::WillKickHeroOutOfHabitatForOffenseScore(int offenseScore) const {
    return {};
}
bool SimPerson::LivesInSamePlaceAsHero() const {
    return {};
}
bool SimPerson::LivesInSamePlaceAsPerson(const SimPerson& other) const {
    return {};
}
bool SimPerson::IsForeign() const {
    return {};
}
bool SimPerson::IsProbablyTheSameAsPerson(const SimPerson& other) const {
    return {};
}
std::string SimPerson::RelationshipStatusStringForPointOfViewAndIsPossessive(int pointOfView,
                                                                             bool possessive) const {
    return {};
}
std::string SimPerson::HonorificString() const {
    return {};
}
std::string SimPerson::RelationshipString() const {
    return {};
}
std::string SimPerson::HumanString() const {
    return {};
}
std::string SimPerson::GenderString() const {
    return {};
}
std::string SimPerson::SexualityString() const {
    return {};
}
std::string SimPerson::EducationString() const {
    return {};
}
std::string SimPerson::OccupationString() const {
    return {};
}
std::string SimPerson::ShortOccupationString() const {
    return {};
}
std::string SimPerson::DescriptiveOccupationString() const {
    return {};
}
std::string SimPerson::GetSmellStringInResponseToSniffAndIncludeArticleIfApplicable(bool afterSniff,
                                                                                    bool includeArticle) {
    return {};
}
std::string SimPerson::PronounStringForType(PRONOUN_TYPE type) const {
    return {};
}
std::string SimPerson::ReplacePronounsInString(std::string text) const {
    return {};
}
std::string SimPerson::ThirdPersonLogIdentityStringWithStartOfYearName(
    const SimPersonName& startOfYearName) const {
    return {};
}
float SimPerson::ThirdPersonSuccessPropensityScore() const {
    return {};
}
std::string SimPerson::ThirdPersonGenderIdentityString() const {
    return {};
}
void SimPerson::ThirdPersonComesOutOfTheCloset() {}
void SimPerson::ThirdPersonIdentifiesGenderTrans() {}
void SimPerson::ThirdPersonChangesNameAfterIdentifiesGenderTrans() {}
void SimPerson::ThirdPersonIdentifiesGenderOther() {}
void SimPerson::ThirdPersonStartsWearingAccessoryHeadwear() {}
void SimPerson::ThirdPersonStartsWearingAccessorySunglasses() {}
void SimPerson::ThirdPersonStartsWearingAccessoryMask() {}
void SimPerson::ThirdPersonEarnsIncome(float income) {}
void SimPerson::ThirdPersonContractDisease(const SimDisease& disease) {}
void SimPerson::ThirdPersonCureDisease(const SimDisease& disease) {}
bool SimPerson::ThirdPersonMovesOutAndShouldAnnounce() {
    return {};
}
void SimPerson::ThirdPersonMarries() {}
void SimPerson::ThirdPersonChangesNameAfterMarriage() {}
void SimPerson::ThirdPersonDivorces() {}
bool SimPerson::ThirdPersonTriesForBaby() {
    return {};
}
std::string SimPerson::ThirdPersonBabyBirthString() const {
    return {};
}
std::string SimPerson::ThirdPersonSpouseIdentityStringWithDescription(bool includeDescription) const {
    return {};
}
void SimPerson::AnnualAttributeAdjustment() {}
void SimPerson::QuarterlyHappinessAdjustment() {}
const DataCareer* SimThirdPersonScript::Career() const {
    return {};
}
int SimThirdPersonScript::GetAgeForDestinyEventType(DESTINY_YEAR_TYPE type) const {
    return {};
}
bool SimThirdPersonScript::IsSomethingSupposedToHappenAtAge(int age) const {
    return {};
}
int SimThirdPersonScript::GetAvailableAgeNearAge(int age) const {
    return {};
}
bool SimThirdPersonScript::IsEventTypeHappeningThisYear(DESTINY_YEAR_TYPE type) const {
    return {};
}
bool SimThirdPersonScript::IsEventTypeHappeningAtAge(DESTINY_YEAR_TYPE type, int age) const {
    return {};
}
void SimThirdPersonScript::InsertDestinyEvent(DESTINY_YEAR_TYPE type, int age) {}
void SimThirdPersonScript::InsertDestinyEventThisYear(DESTINY_YEAR_TYPE type) {}
void SimThirdPersonScript::CancelDestinyEventOfType(DESTINY_YEAR_TYPE type) {}
void SimThirdPersonScript::SetupForMainOwner(SimPerson& person) {}
void SimThirdPersonScript::SetupForPersonAndIncludeMovingOutAndIncludeLoveLife(SimPerson& person,
                                                                               bool includeMovingOut,
                                                                               bool includeLoveLife) {}
void SimThirdPersonScript::SetupForEmployeeInCareerAtCompany(SimPerson& person, const DataCareer* career,
                                                             SimCompany* company,
                                                             bool shouldHaveLoveLifeDestiny) {}
void SimThirdPersonScript::SetupDeathForPersonOfGenderInCountryWithMinimumAge(GENDER gender,
                                                                              const DataCountry& country,
                                                                              int minimumAge) {}
void SimThirdPersonScript::UpdateStatesForAge(int age) {}
std::string SimThirdPersonScript::LogStringAfterAgeIncrement() {
    return {};
}
float SimThirdPersonScript::GetAnnualIncome() const {
    return {};
}
void SimThirdPersonScript::SetupFutureLoveLifeAndIncludeBabies(bool babies) {}
void SimThirdPersonScript::CancelFutureLoveLifeAndIncludeBabies(bool babies) {}
void SimThirdPersonScript::EmigrateWithHero() {}
void SimThirdPersonScript::ContractDiseaseTypeAtAge(const DataDiseaseType& type, int age) {}
void SimThirdPersonScript::CureDisease(SimDisease& disease) {}
bool SimThirdPersonScript::IsCurrentlySufferingFromDiseaseType(const DataDiseaseType& type) const {
    return {};
}
void SimThirdPersonScript::SetupSchoolAndJobDestinyWithExistingAgeAndIncludeMovingOut(int age,
                                                                                      bool includeMovingOut) {
}
void SimThirdPersonScript::SetupLGBTQDestinyIfApplicable() {}
void SimThirdPersonScript::SetupLoveLifeDestiny() {}
void SimThirdPersonScript::SetupDiseaseDestinyStartingAtAge(int startAge) {}
void SimThirdPersonScript::SetupAccessoryDestiny() {}
void SimThirdPersonScript::LivePast() {}
bool SimThirdPersonScript::PlayEvent(const SimDestinyEvent& event) {
    return {};
}
void SimThirdPersonScript::StartNewJobAtAge(int age) {}
void SimThirdPersonScript::StartMilitaryAtAgeForStatus(int age, MILITARY_STATUS status) {}
void SimThirdPersonScript::CheckForPromotionAtAge(int age) {}
bool SimThirdPersonScript::CheckForContractingDiseaseAtAge(int age) {
    return {};
}
bool SimThirdPersonScript::CheckToCureDisease() {
    return {};
}

}  // namespace Tavrine
