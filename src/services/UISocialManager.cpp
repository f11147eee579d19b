/*
 * Gates rewarded shares, records how shares end, opens named links and holds the reward for a
 * visited page. A share passes through IsIncentivizedShareAvailable, ShareStarted and
 * ShareCompleted, and the date saved by the last of these starts the wait that the first one
 * measures. Launch looks a name up in the settings, opens its address and then searches VISITS for
 * what to log and remember. FollowManager keeps one scenario until CheckForFollowInProgress shows
 * it.
 */
#include "services/UISocialManager.h"

#include "content/Edition.h"
#include "core/BusinessManager.h"
#include "core/EnumTables.h"
#include "core/GameManager.h"
#include "core/text/Time.h"
#include "engine/WebRequest.h"
#include "meta/GameVars.h"
#include "scenarios/framework/ScenarioChain.h"

namespace Tavrine {

using UIAnalyticsManager::LogEvent;

namespace {

constexpr int MINUTES_BETWEEN_SHARES = 360, MINUTES_BETWEEN_SHARES_FOR_MAKERS = 1;

// The links whose visits are told, and of some also remembered.
constexpr struct {
    std::string_view Name;
    const char* Event;
    // Null for a link whose visit is logged but not remembered in GameVars.
    bool GameVars::*HasLinkedOut = nullptr;
} VISITS[] = {{"tavrine", "cp_tavrine_link_out"},
              {"support", "social_launch_quendle"},
              {"forum", "social_launch_forum", &GameVars::HasLinkedOutToReddit},
              {"snoutshot", "social_launch_snoutshot", &GameVars::HasLinkedOutToInstagram},
              {"poof", "social_launch_poof", &GameVars::HasLinkedOutToSnapchat},
              {"loopsy", "social_launch_loopsy", &GameVars::HasLinkedOutToTikTok},
              {"tattle", "social_launch_tattle", &GameVars::HasLinkedOutToTwitter},
              {"screenful", "social_launch_screenful", &GameVars::HasLinkedOutToYouTube}};

BusinessManager& Services() {
    return *GameManager::Inst().Services;
}

// A single origin counts as unrewarded; every other value falls into the incentivized event.
const char* EventOf(SHARE_ORIGIN origin) {
    return origin == SHARE_ORIGIN::UNINCENTIVIZED_COMMUNITY ? "social_share_unincentivized"
                                                            : "social_share_incentivized";
}

std::string ShareOriginString(SHARE_ORIGIN origin) {
    return NameOf(origin);
}

}  // namespace

// ---- Shares

bool UISocialManager::IsIncentivizedShareAvailable() {
    const int wait = GameManager::DevMode ? MINUTES_BETWEEN_SHARES_FOR_MAKERS : MINUTES_BETWEEN_SHARES;
    // All three conditions must hold. For a player 359 minutes since the last share are too few
    // and 360 are enough; in DevMode one minute will do.
    return Services().RemoteFlag("misc3") == "1" && Services().UserHasEmailCapability() &&
           GameManager::Vars().MinutesSinceLastShare() >= wait;
}

void UISocialManager::ShareStarted(SHARE_ORIGIN origin) {
    LogEvent(EventOf(origin), {{"action", "initiated"}});
}

void UISocialManager::ShareCompleted(SHARE_ORIGIN origin, bool shared) {
    // Without a share neither the count nor the date changes, so backing out doesn't start the
    // wait anew.
    if (!shared) return LogEvent(EventOf(origin), {{"action", "did_not_share"}});
    GameVars& vars = GameManager::Vars();
    vars.AppShares++;
    // Set for every origin, so an unrewarded share also delays the next rewarded one.
    vars.DateOfLastShare = TimeFormatter::SetDateString(TimeFormatter::Now());
    vars.SaveGameVars();
    LogEvent(EventOf(origin), {{"action", "shared"}, {"origin", ShareOriginString(origin)}});
    UIAnalyticsManager::LogAttributionEvent("af_shared");
}

// ---- Links

bool UISocialManager::HasLink(std::string_view name) {
    return Services().Settings.Links.contains(name);
}

void UISocialManager::Launch(std::string_view name) {
    // Guards the lookup below, which dereferences what find returns without testing it.
    if (!HasLink(name)) return;
    Services().OpenAddress(Services().Settings.Links.find(name)->second);
    for (const auto& visit : VISITS) {
        if (visit.Name != name) continue;
        LogEvent(visit.Event);
        // Names in VISITS are unique, so nothing is left to find once a row without a flag has
        // been logged.
        if (!visit.HasLinkedOut) return;
        GameManager::Vars().*visit.HasLinkedOut = true;
        GameManager::Vars().SaveGameVars();
    }
}

bool UISocialManager::CanEmailFeedback() {
    return !Services().Settings.FeedbackMail.empty() && Services().UserHasEmailCapability();
}

void UISocialManager::LaunchEmailFeedback() {
    if (!CanEmailFeedback()) return;
    const std::string subject = "Feedback for " + GameReference::AppName() + " v" + GameManager::Version + " (Linux)";
    Services().OpenAddress("mailto:" + Services().Settings.FeedbackMail + "?" +
                           Engine::UrlEncoded({{"subject", subject}}));
}

// ---- Follows

void FollowManager::CheckForFollowInProgress() {
    // The exchange empties the field before ShowScenario runs, so one follow shows its scenario
    // once, even if showing it leads back here.
    if (cachedSuccessScenario) GameManager::Inst().Chain.ShowScenario(std::exchange(cachedSuccessScenario, nullptr));
}

// ---- Nothing in the game asks for this today

void FollowManager::StartIncentivizedFollowWithChannel(std::string_view link,
                                                       std::shared_ptr<Scenario> successScenario) {
    cachedSuccessScenario = std::move(successScenario);
    if (link != "snoutshot" && link != "loopsy" && link != "tattle") return;
    LogEvent("social_follow_incentivized", {{"platform", std::string(link)}});
    UISocialManager::Launch(link);
}

}  // namespace Tavrine
