#pragma once

#include <map>
#include <string>
#include <vector>

#include "world/life/KennelSuperPet.h"

namespace Tavrine {

// What outlives a single life and a single evening: the player's settings, counters over all lives, and when
// things last happened. Dates are texts like "12/31/2025 11:59 PM"; an empty one means never. Whoever changes
// something here calls SaveGameVars when it must survive.
class GameVars {
public:
    GameVars();  // the settings of a new player

    int InstallToken = 0;  // 1 to 100, drawn once for an installation
    std::string DateOfInstall;
    bool GameLaunchedBefore = true;
    bool GDPRAccept = false;         // the player agrees to events
    bool GDPRAcceptReports = false;  // and to reports, which older versions never asked about by themselves
    std::string DateOfLastInterstitial;
    std::string DateOfLastRewardedVideo;
    int OfflineVideosWatched = 0;

    // ---- Settings
    bool SettingAgeDownButton = true;
    bool ChallengeAnnouncements = true;
    bool SettingBiggerText = false;
    bool SettingBoosts = true;
    bool SettingDarkMode;  // on in the cat edition
    bool SettingIntraYearAging = false;
    bool HapticEffects = true;
    bool SettingThirdPersonAccessories = true;
    bool SettingThirdPersonMasks = true;
    bool ShowShareBanner = true;
    bool SoundEffects = true;
    std::vector<std::string> FavoriteActivitiesArray = {"Love", "Mind & Body", "Pets", "Salon & Spa"};

    // ---- Done once, and when
    bool HasLinkedOutToTwitter = false;
    bool HasLinkedOutToReddit = false;
    bool HasLinkedOutToInstagram = false;
    bool HasLinkedOutToYouTube = false;
    bool HasLinkedOutToTikTok = false;
    bool HasLinkedOutToSnapchat = false;
    bool NotificationPermissionRequested = false;
    int NotificationPermissionScenariosViewed = 0;
    std::string DateOfLastNotificationPermissionScenario;
    std::string NotificationFireDateShallow;
    std::string NotificationFireDateDeep;
    std::string DateOfLastChallengeScrollerActive;
    std::string DateOfLastChallengeScrollerUpcoming;
    bool HasInteractedWithCustomPeople = false;
    int CustomPeopleOnboardingScenariosViewed = 0;
    bool HasAddedCustomPerson = false;
    bool HasInteractedWithCustomPets = false;
    int CustomPetsOnboardingScenariosViewed = 0;
    bool HasAddedCustomPet = false;

    // ---- Collected
    std::vector<std::string> CollectedHeirloomsArray;
    std::string LoginRewardDateOfLastSession;
    bool LoginRewardLastEarnedOffline = false;
    std::vector<std::string> AcquiredHeadwearArray;    // row numbers as texts
    std::vector<std::string> AcquiredSunglassesArray;  // likewise

    // ---- Counted
    std::string DateOfLastRatingPrompt;
    bool HasCompletedRatingPrompt = false;
    int NumRatingPrompts = 0;
    int LivesStarted = 0;
    int LivesCompleted = 0;
    int AppShares = 0;
    std::string DateOfLastShare;
    std::vector<std::string> VersionLaunchedArray;
    bool HasInteractedWithToolbar = false;
    std::string DateOfLastKennelAdoptOut;
    std::string DateOfLastKennelRejection;  // both written by GameReference::NoteKennelRejection
    int NumKennelRejections = 0;
    int ShelterEscapes = 0;
    bool HasRobbedABank = false;
    std::string DateOfLastTrainRobbery;
    bool HasUsedTimeMachine = false;
    std::string DateOfLastCalendarDumbScenario;
    bool RecordedTrackingConsentAnalytic = false;

    // In which habitats a life was ever started: new lives begin where none has yet.
    bool HasStartedLifeHousehold = false;
    bool HasStartedLifeStreet = false;
    bool HasStartedLifeShelter = false;
    bool HasStartedLifePetStore = false;

    int TheseusEscapes = 0;
    int LongestSewerSwim = 0;
    int SuccessfulMemoryTests = 0;
    int SuccessfulCrosserGames = 0;

    std::string KennelID;
    std::vector<KennelSuperPet> KennelSuperPetArray;
    // By kennel code: animals of a breed that this version doesn't know yet.
    std::map<std::string, KennelSuperPet> CachedKennelSuperPetDict;

    bool Ads = false;  // advertisements are shown; not saved

    // Reads the file, or begins as a new installation. Writes it back either way.
    void LoadGameVars();
    void SaveGameVars();

    // Whole minutes since the date, the largest int for never. A damaged date counts as now and is repaired.
    int MinutesSinceInstall();
    int MinutesSinceLastAd();
    int MinutesSinceLastInterstitial();
    int MinutesSinceLastRewardedVideo();
    int MinutesSinceLastActiveChallengeScroller();
    int MinutesSinceLastUpcomingChallengeScroller();
    int MinutesSinceLastRatingPrompt();
    int MinutesSinceLastShare();
    int MinutesSinceLastKennelRejection();

    // What a player may choose as a favourite.
    static std::vector<std::string> PossibleFavoriteActivities();

private:
    void FillGaps();
    int MinutesSince(std::string& date);
};

}  // namespace Tavrine
