// When the game asks the world outside. A session lasts from the start, or the player's return, until the player is
// away; in each the remote switches are asked for once. The services start once in a run, after the first answer.

#include "app/GameManager.h"
#include "content/Switches.h"
#include "core/BusinessManager.h"
#include "meta/HeirloomManager.h"
#include "meta/LoginRewardManager.h"

namespace Tavrine {

BusinessManager& GameManager::NoServices() {
    static BusinessManager offline;
    return offline;
}

void GameManager::AskForRemoteFlags() {
    if (Session.SemaphoreRan || !Services->IsOnline()) return;
    Session.SemaphoreRan = true;
    Services->RunSemaphore(GameReference::BundleIdentifier(), [this] { SDKInitialization(); });
}

void GameManager::SetPaused(bool paused) {
    if (!Services->IsOnline() && Session.SDKsInitialized) Services->ShowBanner(false);
    if (paused) {
        Session.SemaphoreRan = false;
        Services->SetLocalNotificationsOnClose();
        return;
    }
    Services->CancelLocalNotificationsOnNewSession();
    AskForRemoteFlags();
    if (Services->IsOnline()) CheckForHeirloom();
    Services->CheckForFollowInProgress();
}

void GameManager::SDKInitialization() {
    if (Services->RemoteFlag("gdpr") != "1" || GameVars.GDPRAccept)
        StartSDKs();
    else if (!std::exchange(Session.GDPROnScreen, true))
        Services->ShowGDPRPolicy([this] { GDPRAccept(); });
    BannerAdsCheck();
}

void GameManager::GDPRAccept() {
    GameVars.GDPRAccept = true;
    GameVars.SaveGameVars();
    StartSDKs();
}

void GameManager::StartSDKs() {
    if (std::exchange(Session.SDKsInitialized, true)) return;
    using enum BusinessManager::SDKInteraction;
    for (const auto service : {Attribution, AdMediation, EventAnalytics, CloudAnalytics, GameMetrics}) {
        Services->StartSDK(service);
    }
}

void GameManager::BannerAdsCheck() {
    if (!Session.PostStartSequence || !Session.SDKsInitialized) return;
    Services->ShowBanner(!Screen->IsShowingDarkly() && !Screen->IsListOnScreenAndIsThatListOfMenuType());
}

// Without an heirloom to give, the day's reward isn't used up.
void GameManager::CheckForHeirloom() {
    SimHeirloom* heirloom = HeirloomManager::GenerateAnHeirloom();
    if (heirloom && (LoginRewardManager::CheckForAvailableLoginRewardOnNewSession() || DevMode)) {
        TodaysHeirloom = heirloom;
    }
}

}  // namespace Tavrine
