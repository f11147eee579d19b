/*
 * Hands the fields of GameVars one after another to a FieldVisitor, each under a text key. What
 * becomes of a field is up to the visitor: nothing is tested or computed here. Fields is not
 * const, so a visitor may fill the members as well as read them. There is no condition and no
 * early return, so a call goes through the whole list in the order written.
 */
#include "core/GameVars.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

// A new member needs a line of its own here, or this method passes it by without a word from the
// compiler. The key is a literal and not derived from the member, so a member can be renamed while
// its key stays. A changed key is another name to the visitor, and data kept under the old one
// would no longer match it.
void GameVars::Fields(FieldVisitor& visit) {
    visit("InstallToken", InstallToken);
    visit("DateOfInstall", DateOfInstall);
    visit("GameLaunchedBefore", GameLaunchedBefore);
    visit("GDPRAccept", GDPRAccept);
    visit("DateOfLastInterstitial", DateOfLastInterstitial);
    visit("DateOfLastRewardedVideo", DateOfLastRewardedVideo);
    visit("OfflineVideosWatched", OfflineVideosWatched);
    visit("SettingAgeDownButton", SettingAgeDownButton);
    visit("ChallengeAnnouncements", ChallengeAnnouncements);
    visit("SettingBiggerText", SettingBiggerText);
    visit("SettingBoosts", SettingBoosts);
    visit("SettingDarkMode", SettingDarkMode);
    visit("SettingIntraYearAging", SettingIntraYearAging);
    visit("HapticEffects", HapticEffects);
    visit("SettingThirdPersonAccessories", SettingThirdPersonAccessories);
    visit("SettingThirdPersonMasks", SettingThirdPersonMasks);
    visit("ShowShareBanner", ShowShareBanner);
    visit("SoundEffects", SoundEffects);
    visit("FavoriteActivitiesArray", FavoriteActivitiesArray);
    // Six separate fields with a key each. There is no shared list to extend, so one more network
    // takes a new member and a new line.
    visit("HasLinkedOutToTwitter", HasLinkedOutToTwitter);
    visit("HasLinkedOutToReddit", HasLinkedOutToReddit);
    visit("HasLinkedOutToInstagram", HasLinkedOutToInstagram);
    visit("HasLinkedOutToYouTube", HasLinkedOutToYouTube);
    visit("HasLinkedOutToTikTok", HasLinkedOutToTikTok);
    visit("HasLinkedOutToSnapchat", HasLinkedOutToSnapchat);
    visit("NotificationPermissionRequested", NotificationPermissionRequested);
    visit("NotificationPermissionScenariosViewed", NotificationPermissionScenariosViewed);
    visit("DateOfLastNotificationPermissionScenario", DateOfLastNotificationPermissionScenario);
    visit("NotificationFireDateShallow", NotificationFireDateShallow);
    visit("NotificationFireDateDeep", NotificationFireDateDeep);
    visit("DateOfLastChallengeScrollerActive", DateOfLastChallengeScrollerActive);
    visit("DateOfLastChallengeScrollerUpcoming", DateOfLastChallengeScrollerUpcoming);
    // The lines for custom people and those for custom pets run in parallel and differ by a few
    // letters. Key and member have to change together: a key paired with its twin's member still
    // compiles when both are of one type, and hands over the wrong value.
    visit("HasInteractedWithCustomPeople", HasInteractedWithCustomPeople);
    visit("CustomPeopleOnboardingScenariosViewed", CustomPeopleOnboardingScenariosViewed);
    visit("HasAddedCustomPerson", HasAddedCustomPerson);
    visit("HasInteractedWithCustomPets", HasInteractedWithCustomPets);
    visit("CustomPetsOnboardingScenariosViewed", CustomPetsOnboardingScenariosViewed);
    visit("HasAddedCustomPet", HasAddedCustomPet);
    visit("CollectedHeirloomsArray", CollectedHeirloomsArray);
    visit("LoginRewardDateOfLastSession", LoginRewardDateOfLastSession);
    visit("LoginRewardLastEarnedOffline", LoginRewardLastEarnedOffline);
    visit("AcquiredHeadwearArray", AcquiredHeadwearArray);
    visit("AcquiredSunglassesArray", AcquiredSunglassesArray);
    visit("DateOfLastRatingPrompt", DateOfLastRatingPrompt);
    visit("HasCompletedRatingPrompt", HasCompletedRatingPrompt);
    visit("NumRatingPrompts", NumRatingPrompts);
    visit("LivesStarted", LivesStarted);
    visit("LivesCompleted", LivesCompleted);
    visit("AppShares", AppShares);
    visit("DateOfLastShare", DateOfLastShare);
    visit("VersionLaunchedArray", VersionLaunchedArray);
    visit("HasInteractedWithToolbar", HasInteractedWithToolbar);
    visit("DateOfLastKennelAdoptOut", DateOfLastKennelAdoptOut);
    visit("DateOfLastKennelRejection", DateOfLastKennelRejection);
    visit("NumKennelRejections", NumKennelRejections);
    visit("ShelterEscapes", ShelterEscapes);
    visit("HasRobbedABank", HasRobbedABank);
    visit("DateOfLastTrainRobbery", DateOfLastTrainRobbery);
    visit("HasUsedTimeMachine", HasUsedTimeMachine);
    visit("DateOfLastCalendarDumbScenario", DateOfLastCalendarDumbScenario);
    visit("RecordedTrackingConsentAnalytic", RecordedTrackingConsentAnalytic);
    visit("HasStartedLifeHousehold", HasStartedLifeHousehold);
    visit("HasStartedLifeStreet", HasStartedLifeStreet);
    visit("HasStartedLifeShelter", HasStartedLifeShelter);
    visit("HasStartedLifePetStore", HasStartedLifePetStore);
    visit("TheseusEscapes", TheseusEscapes);
    visit("LongestSewerSwim", LongestSewerSwim);
    visit("SuccessfulMemoryTests", SuccessfulMemoryTests);
    visit("SuccessfulCrosserGames", SuccessfulCrosserGames);
    visit("KennelID", KennelID);
    visit("KennelSuperPetArray", KennelSuperPetArray);
    // The one entry whose key and member differ in name: the key ends in Array, the member in
    // Dict. The visitor is given the key, so making it match the member would change the name
    // under which the field is known.
    visit("CachedKennelSuperPetArray", CachedKennelSuperPetDict);
}

}  // namespace Tavrine
