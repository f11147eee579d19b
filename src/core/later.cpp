// What the life doesn't answer yet.
#include "core/GameManager.h"
#include "core/Impacts.h"
#include "core/Life.h"
#include "core/NewLife.h"
#include "core/SimSuperPetDisease.h"
#include "core/SimSuperPetHero.h"
#include "core/SimSuperPetScript.h"
#include "core/Switches.h"

namespace Tavrine {

void SimSuperPet::Create() {}
// Null for any animal, even right after SetPetType, which doesn't keep its argument. Test the
// pointer before reading anything of the breed.
const DataSuperPetType* SimSuperPet::PetType() const {
    return {};
}
void SimSuperPet::SetPetType(const DataSuperPetType* breed) {}
void SimSuperPet::SetRandomColor() {}
void SimSuperPet::SetHabitatAndBreedSpecificAttributesForHabitat(HABITAT habitat) {}
void SimSuperPet::CalibrateAttentionAttribute() {}
// Zero, so any age from 0 on already counts as reached when it is compared with this by >=.
int SimSuperPet::GetPossibleNaturalDeathAge() const {
    return {};
}
std::string SimSuperPet::GetPossibleNameForHabitat(HABITAT habitat) const {
    return {};
}
// The age stays where it is, so a loop that waits for it to grow would not end.
void SimSuperPet::IncrementAge() {}
void SimSuperPet::Die() {}
bool SimSuperPet::IsRabid() const {
    return {};
}
void SimSuperPet::SuperPetContractDisease(const SimSuperPetDisease& disease) {}
void SimSuperPet::SuperPetCureDisease(const SimSuperPetDisease& disease) {}
// Zero whatever UpdatePetStoreValue was told before; the two share no state. It isn't const, so it
// can't be asked of a const animal.
float SimSuperPet::PetValue() {
    return {};
}
void SimSuperPet::UpdatePetStoreValue() {}
// Scores of either sign leave the attribute alone. Neither this nor the other impact methods below
// go through GameReference::Impact at the end of the file, so a change made there doesn't reach
// them.
void SimSuperPet::ImpactHealth(int impactScore) {}
void SimSuperPet::ImpactHappiness(int impactScore) {}
void SimSuperPet::ImpactIntelligence(int impactScore) {}
void SimSuperPet::ImpactAppearance(int impactScore) {}
void SimSuperPet::ImpactRespect(int impactScore) {}
void SimSuperPet::ImpactKarma(int impactScore) {}
void SimSuperPet::ImpactDiscipline(int impactScore) {}
void SimSuperPet::ImpactRelationshipStrength(int impactScore) {}
void SimSuperPet::ShortTermImpactHappiness(int impactScore) {}
void SimSuperPet::ShortTermImpactAttention(int impactScore) {}
// The value with the number 0. Its meaning hangs on the numbering of the enumeration, so
// renumbering that changes this answer.
SUPER_PET_RELATIONSHIP_TYPE SimSuperPet::GetRelationshipType() const {
    return {};
}
void SimSuperPet::UpdateHeroKnowsInHabitat(const SimHabitat& habitat) {}
// Beginning and ending leave no trace, so they may come in any order or twice, and
// HasActiveVendetta says false after either.
void SimSuperPet::BeginVendetta() {}
void SimSuperPet::EndVendetta() {}
bool SimSuperPet::HasActiveVendetta() const {
    return {};
}
// This and the fight strength below are 0. A ratio of two such floats is not a number, so check
// the divisor before comparing fighters by division.
float SimSuperPet::GetMaxFightingAttribute() const {
    return {};
}
float SimSuperPet::GetFightStrengthAttribute() const {
    return {};
}
int SimSuperPet::GetHealthImpactForAttackDamageScore(int damageScore) const {
    return {};
}
int SimSuperPet::GetDamageScoreForAttackOnHero() const {
    return {};
}
// An attacked animal doesn't strike back, and by the next method a challenged one doesn't back
// down either. Callers need a path for an animal that does neither.
bool SimSuperPet::WillRetaliateAgainstHeroAfterBeingAttackedWithDamage(float damage) const {
    return {};
}
bool SimSuperPet::WillBackDownFromHeroAfterBeingChallengedWithScore(int challengeScore) const {
    return {};
}
// An offense of 80 comes out as 0, not as 80, so keep the original score if it is needed later.
// The three questions below take their score directly and don't call this; all of them say no,
// which leaves the caller with the case where no reaction applies.
int SimSuperPet::GetAdjustedOffenseScore(int offenseScore) const {
    return {};
}
bool SimSuperPet::WillAttackInResponseToOffenseScore(int offenseScore) const {
    return {};
}
bool SimSuperPet::WillReactAggressivelyToOffenseScore(int offenseScore) const {
    return {};
}
bool SimSuperPet::WillSubmitInResponseToOffenseScore(int offenseScore) const {
    return {};
}
// As with offenses, the result is 0 for any score and isn't consulted by
// WillShowAffectionInResponseToScore.
int SimSuperPet::GetAdjustedAffectionScore(int affectionScore) const {
    return {};
}
bool SimSuperPet::WillShowAffectionInResponseToScore(int affectionScore) const {
    return {};
}
bool SimSuperPet::WillAllowInboundAffection() const {
    return {};
}
bool SimSuperPet::WillAllowHeroToKickOffStreet() const {
    return {};
}
bool SimSuperPet::WillMateWithHero() const {
    return {};
}
// The result numbered 0, given without asking WillMateWithHero. A result in hand therefore doesn't
// prove that the animal was willing; ask that question separately.
MATING_RESULT SimSuperPet::GetMatingResult() const {
    return {};
}
// Empty text, not a missing one, so it can be joined without a test. The blanks around it remain:
// "the " + AnimalString() + " runs" has two blanks in the middle.
std::string SimSuperPet::AnimalString() const {
    return {};
}
std::string SimSuperPet::BreedString() const {
    return {};
}
std::string SimSuperPet::PetString() const {
    return {};
}
std::string SimSuperPet::GetNameTheAnimalString() const {
    return {};
}
// Neither argument is read, so no value of pointOfView is out of range here.
std::string SimSuperPet::RelationshipStatusStringForPointOfViewAndIsPossessive(int pointOfView, bool possessive) const {
    return {};
}
std::string SimSuperPet::GenderString() const {
    return {};
}
std::string SimSuperPet::SexualityString() const {
    return {};
}
bool SimSuperPet::HasIdentifiedAsNonBinary() const {
    return {};
}
// GENDER has no value for unknown: its 0 is MALE, and that is what comes back for a female too.
// Don't take the answer as a sign that the gender was looked up.
GENDER SimSuperPet::EffectiveGender() const {
    return {};
}
// This is NONE, so no sign stands behind the name. It isn't derived from EffectiveGender, which
// answers MALE at the same time.
GENDER_TAG SimSuperPet::GetGenderTag() const {
    return {};
}
std::string SimSuperPet::PronounStringForType(PRONOUN_TYPE type) const {
    return {};
}
// The result is empty even for a text without pronouns. The text comes by value, so the caller's
// own string stays intact; assigning the result back to it would lose the words.
std::string SimSuperPet::ReplacePronounsInString(std::string text) const {
    return {};
}
std::string SimSuperPet::AgeStringAndCanSayKittenOrPuppyAndIncludeYearsOnly(bool sayKittenOrPuppy, bool yearsOnly) const {
    return {};
}
std::string SimSuperPet::AlphaOmegaString() const {
    return {};
}
std::string SimSuperPet::LastSeenString() const {
    return {};
}
// Not const, unlike the string getters around it, so a const animal can't be asked.
std::string SimSuperPet::GetSmellStringInResponseToSniffAndIncludeArticleIfApplicable(bool afterSniff, bool includeArticle) {
    return {};
}
std::string SimSuperPet::GetRandomAssaultableBodyPartString() const {
    return {};
}
bool SimSuperPet::IsForeign() const {
    return {};
}
void SimSuperPet::AgeUpAttributeAdjustment() {}
void SimSuperPetHero::CreateRandom() {}
// Nothing is read through config, so null is accepted.
void SimSuperPetHero::CreateCustom(const SimSuperPetName& name, const std::string& superPetIndex, GENDER gender, HABITAT habitat, const std::string& countryCode, const std::string& city, const GodModeSuperPetConfig* config) {}
void SimSuperPetHero::CreateFromKennel(KennelSuperPet& record) {}
void SimSuperPetHero::IncrementAge() {}
void SimSuperPetHero::Die() {}
// Null, also for a valid type, so test before using the disease. Nothing is noted on the hero:
// CurrentlySufferingFromDiseaseType says false for the same type directly afterwards.
SimSuperPetDisease* SimSuperPetHero::ContractDiseaseTypeAndShouldBeDiagnosedImmediately(const DataSuperPetDiseaseType* type, bool diagnosed) {
    return {};
}
bool SimSuperPetHero::CurrentlySufferingFromDiseaseType(const DataSuperPetDiseaseType* type) const {
    return {};
}
void SimSuperPetHero::CureDisease(SimSuperPetDisease& disease) {}
void SimSuperPetHero::RestoreAttributesAfterCureFromDisease(const SimSuperPetDisease& disease) {}
void SimSuperPetHero::SwitchToHabitat(SimHabitat& nextHabitat) {}
void SimSuperPetHero::RecalibrateHeroDominanceInHabitat() {}
// Doesn't hand the score on to SimSuperPet::ImpactRespect.
void SimSuperPetHero::ImpactRespect(int impactScore) {}
void SimSuperPetHero::HandleSubmissionFromSuperPet(SimSuperPet& superPet) {}
void SimSuperPetHero::HandleHeroSubmissionToSuperPet(SimSuperPet& superPet) {}
void SimSuperPetHero::HandleSubmissionFromPet(SimPet& pet) {}
void SimSuperPetHero::HandleHeroSubmissionToPet(SimPet& pet) {}
float SimSuperPetHero::GetStreetAppealAttribute() const {
    return {};
}
void SimSuperPetHero::SetupEverythingElseForNewHero() {}
void SimSuperPetHero::ReevaluateAgeOfDeath() {}
void SimSuperPetHero::QueueHouseholdEvents() {}
// Adds nothing to cards, nor does LiveWithDiseases; the caller's cards are the same after both.
void SimSuperPetHero::GiveBirth(Cards& cards) {}
void SimSuperPetHero::LiveWithDiseases(Cards& cards) {}
// Null even after SetDiseaseType, so a disease can't be identified by comparing this pointer with
// a table row.
const DataSuperPetDiseaseType* SimSuperPetDisease::DiseaseType() const {
    return {};
}
void SimSuperPetDisease::SetDiseaseType(const DataSuperPetDiseaseType* type) {}
std::string SimSuperPetDisease::Description() const {
    return {};
}
// This and the next question can both be false at once, so don't derive one from the other.
bool SimSuperPetDisease::DoMoreUnsufferedSymptomsExist() const {
    return {};
}
bool SimSuperPetDisease::HasAlreadySufferedFromSymptom(std::string_view symptom) const {
    return {};
}
// Null here and in the two getters below, also after the matching update method. A null doesn't
// tell which kind of death it was.
const DataDrug* SimSuperPetDeath::OverdoseDrug() const {
    return {};
}
const DataAnimal* SimSuperPetDeath::KillerAnimal() const {
    return {};
}
const DataWitchDoctorRemedy* SimSuperPetDeath::FatalWitchRemedy() const {
    return {};
}
// The ages aren't compared, so a minAge above lifeExpectancy passes without complaint.
void SimSuperPetDeath::SetupOrganicNaturalDeathForHeroOfSuperPetTypeInHabitatWithLifeExpectancy(SUPER_PET_TYPE superPetType, HABITAT habitat, int lifeExpectancy, GENDER gender) {}
void SimSuperPetDeath::SetupOrganicDeathForSuperPetTypeInHabitatWithMinAgeAndLifeExpectancy(SUPER_PET_TYPE superPetType, HABITAT habitat, int minAge, int lifeExpectancy, GENDER gender) {}
void SimSuperPetDeath::ReevaluateOrganicDeathForHabitatWithMinAge(HABITAT habitat, int minAge, GENDER gender) {}
void SimSuperPetDeath::SetDescriptiveSentenceForHabitatAndIsForHero(HABITAT habitat, bool isHero, GENDER gender) {}
// The update methods down to UpdateAfterBeingEatenByHero keep neither pointers nor copies of what
// they are given. The drug, animal or weapon may be gone after the call, and a later update
// doesn't replace an earlier one.
void SimSuperPetDeath::UpdateDeathType(SUPER_PET_DEATH_TYPE type) {}
void SimSuperPetDeath::UpdateWithOverdoseDrug(const DataDrug& drug) {}
void SimSuperPetDeath::UpdateWithFatalDisease(SimSuperPetDisease& disease) {}
void SimSuperPetDeath::UpdateWithKillerAnimal(const DataAnimal& animal) {}
void SimSuperPetDeath::UpdateWithFatalWitchDoctorRemedy(const DataWitchDoctorRemedy& remedy) {}
void SimSuperPetDeath::UpdateWithKillerPet(SimPet& pet) {}
void SimSuperPetDeath::UpdateWithKillerSuperPet(SimSuperPet& superPet) {}
void SimSuperPetDeath::UpdateWithEatenBySuperPet(SimSuperPet& superPet) {}
void SimSuperPetDeath::UpdateWithChokeOnFood(const std::string& food) {}
void SimSuperPetDeath::UpdateWithDeadlyAssaultWithWeapon(const DataWeapon& weapon) {}
void SimSuperPetDeath::UpdateAfterBeingKilledByHero() {}
void SimSuperPetDeath::UpdateAfterBeingEatenByHero() {}
std::string SimSuperPetDestinyEvent::GetEventString() const {
    return {};
}
std::string SimSuperPetDestinyEvent::Description() const {
    return {};
}
void SimSuperPetScript::SetupForSuperPetInHabitat(SimSuperPet& animal, HABITAT habitat) {}
void SimSuperPetScript::SetupDeathWithMinimumAge(int minAge) {}
void SimSuperPetScript::ChangeHabitat(HABITAT newHabitat) {}
void SimSuperPetScript::UpdateStatesForAge(int age) {}
// False, without calling ContractDiseaseTypeAtAge. CheckToCureDisease likewise doesn't call
// CureDisease.
bool SimSuperPetScript::CheckForContractingDiseaseAtAge(int age) {
    return {};
}
bool SimSuperPetScript::CheckToCureDisease() {
    return {};
}
void SimSuperPetScript::ContractDiseaseTypeAtAge(const DataSuperPetDiseaseType& type, int age) {}
void SimSuperPetScript::CureDisease(SimSuperPetDisease& disease) {}
bool SimSuperPetScript::IsCurrentlySufferingFromDiseaseType(const DataSuperPetDiseaseType* type) const {
    return {};
}
// Empty, so a caller that passes the text on to the log needs a test if it wants no blank entry.
std::string SimSuperPetScript::LogStringAfterAgeIncrement() {
    return {};
}
void SimSuperPetScript::InsertDestinyEventThisAgeUp(SUPER_PET_DESTINY_YEAR_TYPE type) {}
// False even for a type just given to InsertDestinyEventThisAgeUp.
bool SimSuperPetScript::IsEventTypeHappeningThisAgeUp(SUPER_PET_DESTINY_YEAR_TYPE type) const {
    return {};
}
bool SimSuperPetScript::IsSomethingSupposedToHappenAtAge(int age) const {
    return {};
}
// Takes no ownership and keeps no reference: archiving doesn't prolong the animal's life.
void SimSuperPetPast::AddToArchiveSuperPet(SimSuperPet& superPet) {}
void SimSuperPetPast::AddToArchivePet(SimPet& pet) {}
int SimSuperPetPast::NumTimesSufferedFromDiseaseType(const DataSuperPetDiseaseType* type) const {
    return {};
}
// Zero also reads as "during this very age-up". Ask NumTimesSufferedFromDiseaseType first, whose 0
// tells that there was no illness to count from.
int SimSuperPetPast::AgeUpsSinceLastSufferedFromDiseaseType(const DataSuperPetDiseaseType* type) const {
    return {};
}
std::vector<SimPlace*> SimSuperPetPast::GetAllPlacesLived() const {
    return {};
}
void Life::Create() {}
void Life::SetupNewRandomHero() {}
void Life::SetupNewCustomHeroWithNameAndSuperPetIndex(const SimSuperPetName& name, const std::string& superPetIndex, GENDER gender, HABITAT habitat, const std::string& countryCode, const std::string& city, const GodModeSuperPetConfig* config) {}
void Life::SetupNewKennelLife(KennelSuperPet& record) {}
void Life::SetupFromSavedState() {}
void Life::IncrementAge() {}
// These lists are empty and returned by value, so changing one doesn't touch the life. Check for
// emptiness before a random pick: front() on an empty vector is undefined, and so is a remainder
// by its size.
std::vector<SimSuperPet*> Life::GetAllSuperPetsArray() const {
    return {};
}
std::vector<SimPet*> Life::GetAllPetsArray() const {
    return {};
}
std::vector<SimSuperPet*> Life::GetMateArray() const {
    return {};
}
std::vector<SimSuperPet*> Life::GetOffspringArray() const {
    return {};
}
// The argument is not read, here or in the two lookups below, so null is accepted and leads to
// null like any animal or person.
SimHabitat* Life::GetHabitatForPerson(const SimPerson* person) const {
    return {};
}
SimHabitat* Life::GetHabitatForSuperPet(const SimSuperPet* superPet) const {
    return {};
}
SimHabitat* Life::GetHabitatForPet(const SimPet* pet) const {
    return {};
}
std::string Life::GenerateSuperPetID() {
    return {};
}
SimTrick* Life::GetTrickExperienceForTrick(const DataTrick* trick) const {
    return {};
}
std::vector<const DataTrick*> Life::GetAllAvailableTrickDataArray() const {
    return {};
}
SimTrick* Life::GetMostImpressiveKnownTrick() const {
    return {};
}
// Keeps no record of the card, so the counts and questions below don't change by it: a card
// presented twice still has a count of 0.
void Life::LogScenarioPresentation(const Scenario& card) {}
int Life::PresentedCountForScenario(std::string_view scenarioClass) const {
    return {};
}
// Zero age-ups makes a waiting rule hold back: with "more than 3", 0 > 3 is false, although
// PresentedCountForScenario says the card was not shown.
int Life::AgeUpsSinceScenario(std::string_view scenarioClass) const {
    return {};
}
int Life::AgeUpsSinceLastDumbScenario() const {
    return {};
}
bool Life::HasDumbScenarioBeenPresentedBefore(std::string_view fakeClassName) const {
    return {};
}
bool Life::IsScenarioIncludedInCurrentQueue(std::string_view scenarioClass) const {
    return {};
}
// A null pointer, so test it before presenting the card. ShowKennelPushScenario isn't asked on the
// way.
std::shared_ptr<Scenario> Life::GetRandomPushScenario() {
    return {};
}
std::vector<std::string> Life::Check() const {
    return {};
}
void Life::SetupIdentity(META_LIFE_TYPE type) {}
void Life::SetupEverythingElseForNewHeroWithCustomEmoji(const std::string& customEmoji) {}
void Life::FinishSetupAndLogBirth() {}
void Life::TiAge() {}
// Null, as is Past below. Code that reaches an animal through here must test first, for calling a
// method through a null pointer is undefined.
SimSuperPetHero* GameManager::Hero() {
    return {};
}
SimSuperPetPast* GameManager::Past() {
    return {};
}
void GameManager::Start() {}
// False on each call, so a caller that falls back on a new life does so each time.
bool GameManager::CreateSavedLifeIfApplicable() {
    return {};
}
void GameManager::CreateNewRandomLife() {}
void GameManager::CreateNewCustomLife(const SimSuperPetName& name, GENDER gender, HABITAT habitat, const std::string& countryCode, const std::string& city, const std::string& superPetIndex, const GodModeSuperPetConfig* config) {}
void GameManager::CreateNewKennelLife(KennelSuperPet& record) {}
void GameManager::CreateNewRepeatLife() {}
// Zero, negative and overlong spans are treated alike: none moves the life.
void GameManager::RequestTimeMachineWithGoBackYears(int ageUps) {}
void GameManager::SwitchToSaveSlot(int index) {}
void GameManager::OfflineAlert() {}
// Loading, setting defaults and saving leave the variables in memory as they are, so the three may
// be called in any order.
void GameVars::LoadGameVars() {}
void GameVars::LoadDefaults() {}
void GameVars::SaveGameVars() {}
// Zero minutes reads as "just now". In this and the timers below, a guard that asks for more than
// some positive pause stays closed.
int GameVars::MinutesSinceInstall() {
    return {};
}
int GameVars::MinutesSinceLastAd() {
    return {};
}
int GameVars::MinutesSinceLastInterstitial() {
    return {};
}
int GameVars::MinutesSinceLastRewardedVideo() {
    return {};
}
int GameVars::MinutesSinceLastActiveChallengeScroller() {
    return {};
}
int GameVars::MinutesSinceLastUpcomingChallengeScroller() {
    return {};
}
int GameVars::MinutesSinceLastRatingPrompt() {
    return {};
}
int GameVars::MinutesSinceLastShare() {
    return {};
}
// ShowKennelPushScenario asks for more than 360 minutes. With 0 here that comparison fails, so
// neither DevMode nor a low count of rejections brings the offer.
int GameVars::MinutesSinceLastKennelRejection() {
    return {};
}
std::vector<std::string> GameVars::PossibleFavoriteActivities() {
    return {};
}
// The flag makes no difference: with or without it no one ages and nothing is logged.
void SimWorld::IncrementAgeAndSuppressLog(bool suppress) {}

namespace GameReference {

// Null for known and unknown country codes alike, so the result can't be used to validate a code.
SimPlace* GetDeserializedPlace(std::string_view countryCode) {
    return {};
}
// Draws nothing from the pool, so later draws aren't shifted by this call.
SimPlace* GetRandomPlaceForNewLife(Pool& pool) {
    return {};
}
// The 0 of HABITAT is UNKNOWN, which is no place to live. The toolbar's T1_BUTTON_STATE counts
// from HOUSEHOLD = 0, one lower than HABITAT, so turning this answer into a button by subtracting
// one would give -1.
HABITAT GetRandomHabitatForNewLife() {
    return {};
}
// Null for each habitat, also for the UNKNOWN that GetRandomHabitatForNewLife gives.
const DataSuperPetType* GetRandomBreedForNewLifeInHabitat(HABITAT habitat) {
    return {};
}
int AttributeAdjustmentPointsForImpactScore(int impactScore) { return 0; }
// The attribute comes by reference and keeps its value: 50 with a score of 10 is still 50. It is
// neither clamped nor checked, so a value out of range stays so.
void Impact(float& attribute, int impactScore) {}
// The three skews are equal, so choosing among them has no effect on a sum.
int AttributeImpactSkewPositive() { return 0; }
int AttributeImpactSkewNegative() { return 0; }
int AttributeImpactSkewNeutral() { return 0; }
std::string BundleIdentifier() { return ""; }
bool AreLightningRodsOn() { return false; }
bool IsKennelSystemAvailable() { return false; }
bool ShowKennelPushScenario() { return false; }

}  // namespace GameReference

}  // namespace Tavrine
