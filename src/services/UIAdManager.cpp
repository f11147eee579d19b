/*
 * Decides when an advertisement may run and what follows it. Interstitials come with a new life or
 * after a scenario and lead to nothing further; a rewarded clip holds the waiting scenarios back
 * and returns them to the chain when it ends. Both kinds leave their dates in GameVars, from which
 * the periodic check works out the pauses. Whether the game is online is noted before a clip
 * starts, so a connection that changes meanwhile doesn't alter how it is counted.
 */
#include "services/UIAdManager.h"

#include "content/Switches.h"
#include "core/BusinessManager.h"
#include "core/EnumTables.h"
#include "core/GameManager.h"
#include "core/text/Time.h"
#include "meta/GameVars.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "services/RatingPrompt.h"

namespace Tavrine::UIAdManager {

namespace {

constexpr int USUAL_MINUTES_BETWEEN_ADS = 3;

GameManager& Game() {
    return GameManager::Inst();
}

// `date` has to be a field of GameVars, since that is what gets saved.
void Stamp(std::string& date) {
    date = TimeFormatter::SetDateString(TimeFormatter::Now());
    Game().GameVars.SaveGameVars();
}

void ReportWatched(const char* attributionEvent, const char* event, REWARDED_VIDEO_ORIGIN origin) {
    UIAnalyticsManager::LogAttributionEvent(attributionEvent);
    UIAnalyticsManager::LogEvent(event, {{"origin", NameOf(origin)}});
}

bool IsAdAvailable() {
    return Game().GameVars.Ads && Game().Services->IsAdAvailable();
}

// Online it counts from its end and is reported. Offline it counts from its start, and as a rewarded clip too when it
// is watched to the end.
void ShowInterstitial(REWARDED_VIDEO_ORIGIN origin) {
    if (!GameReference::ExperiencedEnoughForInterstitialAndVideoAds() || !IsAdAvailable()) return;
    const bool online = Game().Services->IsOnline();
    if (!online) Stamp(Game().GameVars.DateOfLastInterstitial);
    Game().Services->ShowInterstitial([online, origin](CLIP_END end) {
        // Online, a clip that was broken off counts too. The other branch is reached with WATCHED
        // only offline, since online this one has already taken it.
        if (online && end != CLIP_END::NOT_SHOWN) {
            Stamp(Game().GameVars.DateOfLastInterstitial);
            ReportWatched("af_int_watched", "ad_interstitial", origin);
        } else if (end == CLIP_END::WATCHED) {
            Stamp(Game().GameVars.DateOfLastRewardedVideo);
        }
    });
}

}  // namespace

bool IsRewardedVideoAvailable() {
    return IsAdAvailable();
}

void StartRewardedVideo(Scenario& offer, std::shared_ptr<Scenario> reward, REWARDED_VIDEO_ORIGIN origin,
                        std::shared_ptr<Scenario> consolation) {
    Stamp(Game().GameVars.DateOfLastRewardedVideo);
    // The move leaves the offer without a successor, so the waiting cards are held by the function
    // below until the clip ends.
    const std::shared_ptr<Scenario> rest = std::move(offer.NextScenario);
    const bool online = Game().Services->IsOnline();
    Game().Services->ShowRewardedAD([=, life = offer.Life](CLIP_END end) {
        // If another life has begun during the clip, the reward and the waiting cards belong to
        // the old one and are dropped.
        if (life != Game().Life) return;
        const bool isEarned = end == CLIP_END::WATCHED && reward;
        const std::shared_ptr<Scenario> first = isEarned ? reward : consolation;
        if (!first) return Game().Chain.ShowScenario(rest);
        if (isEarned) {
            online ? ReportWatched("af_rv_watched", "ad_rv", origin) : Stamp(Game().GameVars.DateOfLastRewardedVideo);
        }
        // Hung behind the last card, not the first: a reward of A and B with C waiting plays A, B,
        // C, where hanging C on A would lose B.
        first->LastOfChain().NextScenario = rest;
        Game().Chain.ShowScenario(first);
    });
}

void StartNewLifeAdIfApplicable() {
    // The rating question takes the place of this advertisement. Offline it isn't even considered,
    // so its date isn't stamped.
    if (Game().Services->IsOnline() && RatingPrompt::OpportunityForRatingPrompt()) return;
    ShowInterstitial(REWARDED_VIDEO_ORIGIN::NEW_LIFE);
}

// Never in the first minute after the player came back. A clip that the player asked for buys half the usual rest.
void CheckForPeriodicPostScenarioAd() {
    GameVars& vars = Game().GameVars;
    if (!vars.Ads || GameReference::MinutesSinceDate(Game().Session.SessionStartDate) <= 0) return;
    // A missing flag becomes -1 and, like any negative number, gives the usual 3 minutes. 0 is a
    // valid wish and means no pause.
    const int wanted = GameReference::NumberFlag("misc1").value_or(-1);
    const int minutes = wanted >= 0 ? wanted : USUAL_MINUTES_BETWEEN_ADS;
    // The half is rounded down: with 3 minutes, an interstitial needs 3 since the last one but
    // only 1 since a rewarded clip.
    if (vars.MinutesSinceLastInterstitial() < minutes || vars.MinutesSinceLastRewardedVideo() < minutes / 2) return;
    ShowInterstitial(REWARDED_VIDEO_ORIGIN::PERIODIC_POST_SCENARIO);
}

}  // namespace Tavrine::UIAdManager
