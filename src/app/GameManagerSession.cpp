// When the game asks the world outside. A session lasts from the start, or the player's return, until the window is
// minimised; in each the remote switches are asked for once. The services start once in a run, after the first answer.

#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "core/text/Time.h"
#include "meta/GameVars.h"
#include "meta/HeirloomManager.h"
#include "meta/LoginRewardManager.h"
#include "services/challenges/ChallengeManager.h"

namespace Tavrine {

BusinessManager& GameManager::NoServices() {
    static BusinessManager offline;
    return offline;
}

void GameManager::BeginSession() {
    Session.SessionStartDate = TimeFormatter::Now();
    Services->CancelLocalNotificationsOnNewSession();
    AskForRemoteFlags();
    if (!Challenges::MetadataArray.empty()) ChallengeManager::SharedChallengeManager().RequestChallenge();
}

void GameManager::AskForRemoteFlags() {
    if (Session.SemaphoreRan || !Services->IsOnline()) return;
    Session.SemaphoreRan = true;
    Services->RunSemaphore([this] { SDKInitialization(); });
}

void GameManager::SetFocused(bool hasFocus) {
    const bool online = Services->IsOnline();
    if (!online) Session.SemaphoreRan = false;
    BannerAdsCheck();
    if (!hasFocus) return;
    Session.SessionStartDate = TimeFormatter::Now();
    AskForRemoteFlags();
    if (online) CheckForHeirloom();
    Services->CheckForFollowInProgress();
}

void GameManager::SetPaused(bool paused) {
    if (!paused) return BeginSession();
    Session.SemaphoreRan = false;
    Services->SetLocalNotificationsOnClose();
}

bool GameManager::LacksConsent(CONSENT matter) const {
    if (Services->RemoteFlag("gdpr") != "1") return false;
    const ServiceSettings& settings = Services->Settings;
    return matter == CONSENT::EVENTS ? !settings.EventsAddress.empty() && !GameVars.GDPRAccept
                                     : settings.HasMailbox() && !GameVars.GDPRAcceptReports;
}

void GameManager::SDKInitialization() {
    const bool mayStart = !LacksConsent(CONSENT::EVENTS);
    if (mayStart) StartSDKs();
    if ((mayStart && !LacksConsent(CONSENT::REPORTS)) || Session.GDPROnScreen) return;
    Screen->ShowGDPRPolicy([this] { GDPRAccept(); });
    Session.GDPROnScreen = true;
}

// The player has read of what has an address, and of nothing else.
void GameManager::GDPRAccept() {
    const ServiceSettings& settings = Services->Settings;
    GameVars.GDPRAccept |= !settings.EventsAddress.empty();
    GameVars.GDPRAcceptReports |= settings.HasMailbox();
    GameVars.SaveGameVars();
    StartSDKs();
}

void GameManager::StartSDKs() {
    if (std::exchange(Session.SDKsInitialized, true)) return;
    using enum BusinessManager::SDKInteraction;
    for (const auto service : {Attribution, AdMediation, EventAnalytics, CloudAnalytics, GameMetrics}) {
        Services->StartSDK(service);
    }
    BannerAdsCheck();
}

void GameManager::BannerAdsCheck() {
    Screen->ToggleBannerVisibility(GameVars.Ads && Session.PostStartSequence && Session.SDKsInitialized &&
                                   Services->IsOnline());
}

// Without an heirloom to give, the day's reward isn't used up.
void GameManager::CheckForHeirloom() {
    SimHeirloom* heirloom = HeirloomManager::GenerateAnHeirloom();
    if (heirloom && (LoginRewardManager::CheckForAvailableLoginRewardOnNewSession() || DevMode)) {
        TodaysHeirloom = heirloom;
    }
}

}  // namespace Tavrine
