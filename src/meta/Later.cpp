// Answers nothing yet: each of these moves into a file of its own.
#include "meta/AccessoryManager.h"
#include "meta/AchievementManager.h"
#include "meta/CustomCityManager.h"
#include "meta/CustomPersonManager.h"
#include "meta/CustomPetManager.h"
#include "meta/CustomTeamManager.h"
#include "meta/GraveyardManager.h"
#include "meta/HeirloomManager.h"
#include "meta/LoginRewardManager.h"
#include "meta/MainMenuManager.h"
#include "meta/SaveGameManager.h"
#include "meta/SaveSlotManager.h"
#include "scenarios/menus/Menus.h"

namespace Tavrine {

// A constant, whatever the state of the game, and in step with the time machine lookups below,
// which find no life.
bool IsTimeMachineAvailable() {
    return false;
}

namespace SaveGameManager {
// The flag is ignored and nothing is written, so a call leaves no life behind for GetSavedLife to
// return.
void SaveCurrentLifeAndIsStartingLifeState(bool startingLifeState) {}
// Reports that no save took place, which is true here.
bool SaveCurrentLifeNow() {
    return false;
}
void FinishFrame() {}
// An empty pointer, so callers must test it before using the life.
std::shared_ptr<Life> GetSavedLife() {
    return nullptr;
}
// The index is not looked at, so a negative or far too large one gives the same empty pointer as a
// valid one.
std::shared_ptr<Life> GetSavedLifeInSlot(int slotIndexZI) {
    return nullptr;
}
// Agrees with HasTimeMachineSavedLifeForHeroAge: for any age that one says false and this one
// gives null. The two have to change together, or a caller who asks first could be handed a null
// life.
std::shared_ptr<Life> GetTimeMachineSavedLifeForHeroAge(int heroAge) {
    return nullptr;
}
std::shared_ptr<Life> GetRepeatLife() {
    return nullptr;
}
bool HasTimeMachineSavedLifeForHeroAge(int heroAge) {
    return false;
}
}  // namespace SaveGameManager

// The visitor is offered no fields, so visiting a slot neither passes on nor changes its members.
void SaveSlot::Fields(FieldVisitor& visit) {}
// False for every slot, so a loop looking for the current one ends without a match.
bool SaveSlot::IsCurrentSlot() const {
    return false;
}
std::string SaveSlot::EmojiString() const {
    return {};
}
// One object for the whole program, built on the first call. C++ guarantees that this happens once
// even if several threads arrive together.
SaveSlotManager& SaveSlotManager::Manager() {
    static SaveSlotManager manager;
    return manager;
}
void SaveSlotManager::LoadData() {}
void SaveSlotManager::SaveData() {}
// Null for any index, in line with GetAllLiveSlots, which lists none.
SaveSlot* SaveSlotManager::GetSlotForIndex(int index) const {
    return nullptr;
}
std::vector<SaveSlot*> SaveSlotManager::GetAllLiveSlots() const {
    return {};
}
void SaveSlotManager::SetupNewSlot() {}
// The hero is only taken by reference and not read, so the slot learns nothing of it.
void SaveSlotManager::UpdateSlotWithSuperPet(int slotIndexZI, const SimSuperPet& hero) {}
void SaveSlotManager::DeleteSlotIndex(int indexZI) {}
// Neither this nor the deletion below changes anything or reports back, so a caller can't tell
// from the call that nothing happened.
void SaveSlotManager::ConfirmSwitchToSlotIndex(int indexZI) {}
void SaveSlotManager::ConfirmDeleteSlotIndex(int indexZI) {}
// An empty text, so putting it before a file name adds no folder, and different slots are not kept
// apart by it.
std::string SaveSlotManager::FolderOfSlot(int indexZI) {
    return {};
}

// No names are passed to the visitor, so a grave keeps the values it already had.
void Grave::Fields(FieldVisitor& visit) {}
std::string Grave::AnimalString() const {
    return {};
}
std::string Grave::AgeString() const {
    return {};
}
std::string Grave::AverageValueString() const {
    return {};
}
std::string Grave::CountryCode() const {
    return {};
}
std::string Grave::BadgeString() const {
    return {};
}
// The constructor calls LoadGraves, which has an empty body here, so GraveArray starts out empty.
GraveyardManager& GraveyardManager::SharedGraveyardManager() {
    static GraveyardManager manager;
    return manager;
}
void GraveyardManager::LoadGraves() {}
void GraveyardManager::SaveGraves() {}
// Makes no grave and leaves GraveArray as it was, so the lookups below have nothing new to find.
void GraveyardManager::AddGraveForCurrentLifeAndWillHauntGame(bool hauntGame) {}
// Null is also the regular answer for a hero without a grave, so callers need no special case.
Grave* GraveyardManager::GetLastGraveOfHero(const std::string& metaHeroID) const {
    return nullptr;
}
void GraveyardManager::RemoveLastGraveOfHero(const std::string& metaHeroID) {}
bool GraveyardManager::LastPlayedGraveBulldozed() const {
    return false;
}
// Zero matches the empty list that GravesWithGenerationID returns for the same ID.
int GraveyardManager::NumberOfUniqueHeroGravesWithGenerationID(const std::string& generationID) const {
    return 0;
}
std::vector<Grave*> GraveyardManager::GravesWithGenerationID(const std::string& generationID) const {
    return {};
}
// The empty braces give the type's zero value, which need not be the ORDINARY that a new Grave
// starts with.
BADGE_TYPE GraveyardManager::GetBadgeForLife(Life& life) {
    return {};
}
std::string GraveyardManager::GetStringForBadge(BADGE_TYPE badge) {
    return {};
}
std::string GraveyardManager::GetShortDescriptionForBadge(BADGE_TYPE badge) {
    return {};
}
std::vector<BADGE_TYPE> GraveyardManager::GetAllBadges() {
    return {};
}
std::vector<BADGE_TYPE> GraveyardManager::GetAllBadgesWithEarnedFirst() const {
    return {};
}
// Zero, like the size of GetAllBadges and the number earned. Code that shows a share must not
// divide by it.
int GraveyardManager::NumPossibleBadges() {
    return 0;
}
int GraveyardManager::NumBadgesEarned() const {
    return 0;
}
bool GraveyardManager::HasUserEarnedBadge(BADGE_TYPE badge) const {
    return false;
}
bool GraveyardManager::NewlyEarnedBadge(BADGE_TYPE badge) const {
    return false;
}
// -1 means never earned, which fits the false of HasUserEarnedBadge. A 0 would point to the first
// grave.
int GraveyardManager::GetEarliestGraveIndexForBadge(BADGE_TYPE badge) const {
    return -1;
}

AchievementManager& AchievementManager::SharedAchievementManager() {
    static AchievementManager manager;
    return manager;
}
// The name is dropped, so AchievementEarnedFor still says false right after this call.
void AchievementManager::CompleteAchievement(std::string_view achievement) {}
bool AchievementManager::AchievementEarnedFor(std::string_view achievement) const {
    return false;
}
// Null for every name, so the result must be tested before any of its data is read.
const AchievementData* AchievementManager::GetAchievementDataForAchievement(
    std::string_view achievement) const {
    return nullptr;
}
// Zero possible and zero earned agree, but a percentage made from them would divide by zero.
int AchievementManager::NumberOfPossibleAchievements() const {
    return 0;
}
int AchievementManager::NumberOfEarnedAchievements() const {
    return 0;
}
void AchievementManager::AnnualCheckForAchievements() {}
// An empty vector lets a caller's loop run zero times without a special case.
std::vector<const AchievementManager::Section*> AchievementManager::GetSectionsArrayWithEarnedFirst() const {
    return {};
}
void AchievementManager::LoadAchievements() {}
void AchievementManager::SaveAchievements() {}

void CustomCity::Fields(FieldVisitor& visit) {}
const DataCountry* CustomCity::Country() const {
    return nullptr;
}
CustomCityManager& CustomCityManager::Manager() {
    static CustomCityManager manager;
    return manager;
}
void CustomCityManager::LoadCustomCities() {}
void CustomCityManager::SaveCustomCities() {}
// Null tells the caller that no city was made. Neither name is kept, and GetCustomCitiesForCountry
// stays empty afterwards.
CustomCity* CustomCityManager::Add(const std::string& name, const std::string& countryName) {
    return nullptr;
}
std::vector<CustomCity*> CustomCityManager::GetCustomCitiesForCountry(const DataCountry& country) const {
    return {};
}

void CustomPerson::Fields(FieldVisitor& visit) {}
// False whatever names the person has, so a filter on this lets nobody through.
bool CustomPerson::IsUsable() const {
    return false;
}
CustomPersonManager& CustomPersonManager::Manager() {
    static CustomPersonManager manager;
    return manager;
}
void CustomPersonManager::LoadCustomPersons() {}
void CustomPersonManager::SaveCustomPersons() {}
// No person is created, so the result can't be used without a null check.
CustomPerson* CustomPersonManager::Add(const std::string& firstName, const std::string& lastName,
                                       GENDER gender) {
    return nullptr;
}
// Both questions say no, which keeps a caller who asks first away from the null that
// GetRandomCustomPerson returns.
bool CustomPersonManager::ShouldTryToUsePartialCustomPerson() const {
    return false;
}
bool CustomPersonManager::ShouldTryToUseFullCustomPerson() const {
    return false;
}
const CustomPerson* CustomPersonManager::GetRandomCustomPerson() const {
    return nullptr;
}
// The name is not examined: "Anna" and an empty text both give MALE. The return type has no value
// here for an undecided name.
GENDER CustomPersonManager::ProbableGenderForFirstName(std::string_view firstName) {
    return GENDER::MALE;
}

void CustomPet::Fields(FieldVisitor& visit) {}
CustomPetManager& CustomPetManager::Manager() {
    static CustomPetManager manager;
    return manager;
}
void CustomPetManager::LoadCustomPets() {}
void CustomPetManager::SaveCustomPets() {}
CustomPet* CustomPetManager::Add(const std::string& name, GENDER gender, const std::string& superPetIndex) {
    return nullptr;
}
// Goes with the null of GetRandomCustomPet. If this turned true alone, a caller relying on it
// would receive no pet.
bool CustomPetManager::ShouldTryToUseCustomPet() const {
    return false;
}
const CustomPet* CustomPetManager::GetRandomCustomPet(SUPER_PET_TYPE species) const {
    return nullptr;
}
bool CustomPetManager::ShouldOverrideShareButtonToCustomPet() const {
    return false;
}

CustomTeamManager& CustomTeamManager::Manager() {
    static CustomTeamManager manager;
    return manager;
}
void CustomTeamManager::LoadCustomTeams() {}
void CustomTeamManager::SaveCustomTeams() {}
// Null for any index, with no range check, since no list is consulted.
const CustomTeam* CustomTeamManager::GetCustomTeamForIndex(int teamIndex) const {
    return nullptr;
}

namespace HeirloomManager {
SimHeirloom* GenerateAnHeirloom() {
    return nullptr;
}
void AcquireHeirloom(const SimHeirloom& heirloom) {}
// The braces make an empty optional, meaning no date, and not a date with the value zero.
std::optional<DateTime> DateOfNextHeirloom() {
    return {};
}
int NumHeirloomsFound() {
    return 0;
}
std::string GetBadgeImageForHeirloomData(const DataHeirloom& heirloom) {
    return {};
}
// An empty name for each score, 1 to 5 included, which a caller reads as having no ribbon.
std::string GetBadgeImageForCommonness(int commonnessScore) {
    return {};
}
}  // namespace HeirloomManager

namespace LoginRewardManager {
// An empty optional: no reward is available, as opposed to a reward with empty contents.
std::optional<LoginReward> CheckForAvailableLoginRewardOnNewSession() {
    return {};
}
// Not an optional, so the braces yield a default DateTime and the caller can't tell it from a
// computed one.
DateTime DateOfMidnightTonight() {
    return {};
}
}  // namespace LoginRewardManager

namespace AccessoryManager {
std::vector<const DataAccessoryHeadwear*> GetAllAcquiredHeadwearArray() {
    return {};
}
std::vector<const DataAccessorySunglasses*> GetAllAcquiredSunglassesArray() {
    return {};
}
// Matches the size of the empty list above; the sunglasses keep the same agreement.
int GetNumberOfAcquiredHeadwear() {
    return 0;
}
int GetNumberOfAcquiredSunglasses() {
    return 0;
}
// The index is ignored, so acquiring something leaves both the lists and the counts unchanged.
void AcquireAccessoryHeadwearIndex(int index) {}
void AcquireAccessorySunglassesIndex(int index) {}
std::vector<std::string> GetDefaultAccessoryHeadwearArray() {
    return {};
}
std::vector<std::string> GetDefaultAccessorySunglassesArray() {
    return {};
}
// The pointer is not dereferenced, so null is accepted here and gives the same empty name.
std::string GetBadgeImageForAccessory(const DataAccessory* accessory) {
    return {};
}
}  // namespace AccessoryManager

namespace MainMenuManager {
// A default List, built afresh for each call, so a caller may change its own without affecting the
// next.
List GetMainMenuList() {
    return {};
}
List GetCommunityList() {
    return {};
}
List GetKennelList() {
    return {};
}
List GetSavedLivesList() {
    return {};
}
List GetAchievementList() {
    return {};
}
List GetRibbonsList() {
    return {};
}
// Neither the sort type nor the flag has an effect, as there are no rows to order or leave out.
List GetCemeteryListWithSortType(SORT_TYPE sortType, bool removeBulldozedLegacies) {
    return {};
}
// The graves passed in are not read, so a filled vector gives the same default List as an empty
// one.
List GetGenerationGravesFamilyNameList(const std::vector<Grave*>& graves, const std::string& familyName) {
    return {};
}
List GetCustomCitiesList() {
    return {};
}
List GetCustomPeopleList() {
    return {};
}
List GetCustomPetsList() {
    return {};
}
List GetSettingsList() {
    return {};
}
}  // namespace MainMenuManager

}  // namespace Tavrine
