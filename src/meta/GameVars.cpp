/*
 * Reads and writes the player's lasting settings and counters as named texts, and tells how long
 * ago things happened. EachField is the one list of keys, walked by both loading and saving, so a
 * variable left out of it isn't kept. Loading lays the file's entries over prepared defaults,
 * decides whether this is a new installation, fills what must not be empty and saves at once. The
 * questions about elapsed time share one helper, which may itself save when it has to repair a
 * date.
 */
#include "meta/GameVars.h"

#include <algorithm>
#include <limits>

#include "core/DictionaryFiles.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/SavedStream.h"
#include "core/text/Time.h"
#include "engine/Log.h"
#include "meta/AccessoryManager.h"
#include "meta/CustomPersonManager.h"
#include "meta/CustomPetManager.h"

namespace Tavrine {

namespace {

constexpr const char* FILE_NAME = "MissionVars";

// Every variable with its key in the file, in the order of the file.
template <class Visit>
void EachField(GameVars& vars, Visit&& visit) {
    // Entries are found by the text of the key, so renaming one here leaves the value in existing
    // files unread, and the variable falls back to its default.
    visit("InstallToken", vars.InstallToken);
    visit("DateOfInstall", vars.DateOfInstall);
    visit("GameLaunchedBefore", vars.GameLaunchedBefore);
    visit("GDPRAccept", vars.GDPRAccept);
    visit("GDPRAcceptReports", vars.GDPRAcceptReports);
    visit("DateOfLastInterstitial", vars.DateOfLastInterstitial);
    visit("DateOfLastRewardedVideo", vars.DateOfLastRewardedVideo);
    visit("OfflineVideosWatched", vars.OfflineVideosWatched);
    visit("SettingAgeDownButton", vars.SettingAgeDownButton);
    visit("ChallengeAnnouncements", vars.ChallengeAnnouncements);
    visit("SettingBiggerText", vars.SettingBiggerText);
    visit("SettingBoosts", vars.SettingBoosts);
    visit("SettingDarkMode", vars.SettingDarkMode);
    visit("SettingIntraYearAging", vars.SettingIntraYearAging);
    visit("HapticEffects", vars.HapticEffects);
    visit("SettingThirdPersonAccessories", vars.SettingThirdPersonAccessories);
    visit("SettingThirdPersonMasks", vars.SettingThirdPersonMasks);
    visit("ShowShareBanner", vars.ShowShareBanner);
    visit("SoundEffects", vars.SoundEffects);
    visit("FavoriteActivitiesArray", vars.FavoriteActivitiesArray);
    visit("HasLinkedOutToTwitter", vars.HasLinkedOutToTwitter);
    visit("HasLinkedOutToReddit", vars.HasLinkedOutToReddit);
    visit("HasLinkedOutToInstagram", vars.HasLinkedOutToInstagram);
    visit("HasLinkedOutToYouTube", vars.HasLinkedOutToYouTube);
    visit("HasLinkedOutToTikTok", vars.HasLinkedOutToTikTok);
    visit("HasLinkedOutToSnapchat", vars.HasLinkedOutToSnapchat);
    visit("NotificationPermissionRequested", vars.NotificationPermissionRequested);
    visit("NotificationPermissionScenariosViewed", vars.NotificationPermissionScenariosViewed);
    visit("DateOfLastNotificationPermissionScenario", vars.DateOfLastNotificationPermissionScenario);
    visit("NotificationFireDateShallow", vars.NotificationFireDateShallow);
    visit("NotificationFireDateDeep", vars.NotificationFireDateDeep);
    visit("DateOfLastChallengeScrollerActive", vars.DateOfLastChallengeScrollerActive);
    visit("DateOfLastChallengeScrollerUpcoming", vars.DateOfLastChallengeScrollerUpcoming);
    visit("HasInteractedWithCustomPeople", vars.HasInteractedWithCustomPeople);
    visit("CustomPeopleOnboardingScenariosViewed", vars.CustomPeopleOnboardingScenariosViewed);
    visit("HasAddedCustomPerson", vars.HasAddedCustomPerson);
    visit("HasInteractedWithCustomPets", vars.HasInteractedWithCustomPets);
    visit("CustomPetsOnboardingScenariosViewed", vars.CustomPetsOnboardingScenariosViewed);
    visit("HasAddedCustomPet", vars.HasAddedCustomPet);
    visit("CollectedHeirloomsArray", vars.CollectedHeirloomsArray);
    visit("LoginRewardDateOfLastSession", vars.LoginRewardDateOfLastSession);
    visit("LoginRewardLastEarnedOffline", vars.LoginRewardLastEarnedOffline);
    visit("AcquiredHeadwearArray", vars.AcquiredHeadwearArray);
    visit("AcquiredSunglassesArray", vars.AcquiredSunglassesArray);
    visit("DateOfLastRatingPrompt", vars.DateOfLastRatingPrompt);
    visit("HasCompletedRatingPrompt", vars.HasCompletedRatingPrompt);
    visit("NumRatingPrompts", vars.NumRatingPrompts);
    visit("LivesStarted", vars.LivesStarted);
    visit("LivesCompleted", vars.LivesCompleted);
    visit("AppShares", vars.AppShares);
    visit("DateOfLastShare", vars.DateOfLastShare);
    visit("VersionLaunchedArray", vars.VersionLaunchedArray);
    visit("HasInteractedWithToolbar", vars.HasInteractedWithToolbar);
    visit("DateOfLastKennelAdoptOut", vars.DateOfLastKennelAdoptOut);
    visit("DateOfLastKennelRejection", vars.DateOfLastKennelRejection);
    visit("NumKennelRejections", vars.NumKennelRejections);
    visit("ShelterEscapes", vars.ShelterEscapes);
    visit("HasRobbedABank", vars.HasRobbedABank);
    visit("DateOfLastTrainRobbery", vars.DateOfLastTrainRobbery);
    visit("HasUsedTimeMachine", vars.HasUsedTimeMachine);
    visit("DateOfLastCalendarDumbScenario", vars.DateOfLastCalendarDumbScenario);
    visit("RecordedTrackingConsentAnalytic", vars.RecordedTrackingConsentAnalytic);
    visit("HasStartedLifeHousehold", vars.HasStartedLifeHousehold);
    visit("HasStartedLifeStreet", vars.HasStartedLifeStreet);
    visit("HasStartedLifeShelter", vars.HasStartedLifeShelter);
    visit("HasStartedLifePetStore", vars.HasStartedLifePetStore);
    visit("TheseusEscapes", vars.TheseusEscapes);
    visit("LongestSewerSwim", vars.LongestSewerSwim);
    visit("SuccessfulMemoryTests", vars.SuccessfulMemoryTests);
    visit("SuccessfulCrosserGames", vars.SuccessfulCrosserGames);
    visit("KennelID", vars.KennelID);
    visit("KennelSuperPetArray", vars.KennelSuperPetArray);
    // The key says Array though the member is a map. It has to stay as it is for files that
    // already hold it.
    visit("CachedKennelSuperPetArray", vars.CachedKennelSuperPetDict);
}

std::string Now() {
    return TimeFormatter::SetDateString(TimeFormatter::Now());
}

// What is missing in an older installation's file isn't always what a new player gets.
GameVars ValuesOfOlderInstallation() {
    GameVars vars;
    // Only the last default changes, so "Salon & Spa" gives way to "Social Media" and the other
    // three stay. This needs the default list not to be empty.
    vars.FavoriteActivitiesArray.back() = "Social Media";
    // A new player has this and the next one the other way round: haptics on, toolbar not yet
    // touched.
    vars.HapticEffects = false;
    vars.HasInteractedWithToolbar = true;
    return vars;
}

}  // namespace

// The one setting whose default depends on the edition, so it is set here and not beside its
// declaration.
GameVars::GameVars() : SettingDarkMode(GameManager::Game == GAME::MIVESSA) {}

// Works on a separate object and replaces all of this one at the end. Ads isn't among the saved
// fields, so a load also turns it back to false.
void GameVars::LoadGameVars() {
    GameVars stored = ValuesOfOlderInstallation();
    // Serves as the mark of a usable file. The default is true and gets saved as true, so it can
    // only still be false afterwards if the file or this entry is missing or unreadable, or if
    // false was stored. In that case everything read is dropped for a new player's values.
    stored.GameLaunchedBefore = false;
    // Only a guess for files without the entry: whoever has custom people must have met them. An
    // entry in the file overrides it, and the same goes for pets below. Asking the managers here
    // makes them load their own lists first.
    stored.HasInteractedWithCustomPeople = !CustomPersonManager::Manager().CustomPersonArray.empty();
    stored.HasInteractedWithCustomPets = !CustomPetManager::Manager().CustomPetArray.empty();
    DictionaryFiles::LoadDictionary(FILE_NAME, "your settings", [&stored](const Dictionary& entries) {
        EachField(stored, [&entries](const char* name, auto& variable) {
            const auto entry = std::ranges::find(entries, name, &Dictionary::value_type::first);
            // A key the file lacks leaves the prepared default in place.
            if (entry == entries.end()) return;
            try {
                // The variable's own type decides how the text is read. When reading throws, the
                // assignment never happens, so one damaged entry costs only its own value and the
                // loop goes on with the next key.
                variable = SavedStream::Read<std::remove_reference_t<decltype(variable)>>(entry->second);
            } catch (const SavedStream::Damaged&) {
                Log::Warning(std::string("The setting ") + name + " holds something else and starts anew.");
            }
        });
    });
    *this = stored.GameLaunchedBefore ? stored : GameVars();
    // Comes after the choice between old and new, as both may have gaps, and before saving, so
    // that the drawn token and the dates stay the same at the next start.
    FillGaps();
    SaveGameVars();
}

// What every installation has, and what is different in each.
void GameVars::FillGaps() {
    // Zero stands for not drawn yet. The upper bound is left out, so the token is 1 to 100 and
    // never looks undrawn.
    if (InstallToken == 0) InstallToken = GameReference::GetRandomNumber(1, 101);
    if (DateOfInstall.empty()) DateOfInstall = Now();
    if (LoginRewardDateOfLastSession.empty()) LoginRewardDateOfLastSession = Now();
    // An empty list counts as a gap, so each installation owns at least whatever the default lists
    // contain, even if the file held an empty one.
    if (AcquiredHeadwearArray.empty()) AcquiredHeadwearArray = AccessoryManager::GetDefaultAccessoryHeadwearArray();
    if (AcquiredSunglassesArray.empty()) {
        AcquiredSunglassesArray = AccessoryManager::GetDefaultAccessorySunglassesArray();
    }
}

void GameVars::SaveGameVars() {
    Dictionary entries;
    // Writes each field, defaults included. Once saved, a file has all of today's keys, and the
    // values of an older installation only matter again for keys added later.
    EachField(*this, [&entries](const char* name, const auto& variable) {
        entries.emplace_back(name, SavedStream::Write(variable));
    });
    DictionaryFiles::SaveDictionary(entries, FILE_NAME);
}

// ---- How long ago

int GameVars::MinutesSince(std::string& date) {
    // With the largest int, a check for "at least so many minutes ago" passes for something that
    // never happened, without a special case.
    if (date.empty()) return std::numeric_limits<int>::max();
    // Takes the date by reference so that the repair lands in the member itself. The callback puts
    // the present time there and saves all variables, so a mere question can write the file.
    return GameReference::MinutesSinceDate(TimeFormatter::SafeConvert(date, [&] {
        date = Now();
        SaveGameVars();
    }));
}

int GameVars::MinutesSinceInstall() {
    return MinutesSince(DateOfInstall);
}
int GameVars::MinutesSinceLastInterstitial() {
    return MinutesSince(DateOfLastInterstitial);
}
int GameVars::MinutesSinceLastRewardedVideo() {
    return MinutesSince(DateOfLastRewardedVideo);
}
// Something that never happened is the largest int and so loses to a real time: no interstitial
// and a video 12 minutes ago give 12. Only if neither was shown does the largest int come out.
int GameVars::MinutesSinceLastAd() {
    const int interstitial = MinutesSinceLastInterstitial();
    return std::min(interstitial, MinutesSinceLastRewardedVideo());
}
int GameVars::MinutesSinceLastActiveChallengeScroller() {
    return MinutesSince(DateOfLastChallengeScrollerActive);
}
int GameVars::MinutesSinceLastUpcomingChallengeScroller() {
    return MinutesSince(DateOfLastChallengeScrollerUpcoming);
}
int GameVars::MinutesSinceLastRatingPrompt() {
    return MinutesSince(DateOfLastRatingPrompt);
}
int GameVars::MinutesSinceLastShare() {
    return MinutesSince(DateOfLastShare);
}
int GameVars::MinutesSinceLastKennelRejection() {
    return MinutesSince(DateOfLastKennelRejection);
}

// Favourites are stored as these very texts. A changed spelling here would no longer match the
// defaults in GameVars, the "Social Media" of older installations or what players have already
// saved.
std::vector<std::string> GameVars::PossibleFavoriteActivities() {
    return {"Adoption",    "Casino",        "Crime",        "Doctor",       "Emigrate",        "Fertility",
            "Horse Races", "Identity",      "Lawsuit",      "Licenses",     "Lottery",         "Love",
            "Mind & Body", "Movie Theater", "Nightlife",    "Pets",         "Plastic Surgery", "Rehab",
            "Salon & Spa", "Shopping",      "Social Media", "Time Machine", "Vacation",        "Will & Testament"};
}

}  // namespace Tavrine
