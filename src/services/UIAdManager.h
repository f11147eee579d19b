#pragma once

#include <memory>

namespace Tavrine {

class Scenario;

// Operators count by these names.
enum class REWARDED_VIDEO_ORIGIN {
    NEW_LIFE = 1,
    PERIODIC_POST_SCENARIO = 2,
    BOOST = 3,
    SPEND_TIME_ALL = 4,
    PRACTICE_TRICK_PULL = 5,
    PRACTICE_TRICK_PUSH = 6
};

// When an advertisement is due, and what comes of it. Nothing ever is unless GameVars::Ads is on.
namespace UIAdManager {

bool IsRewardedVideoAvailable();

// For the choice of a card that is paid for with a clip. The cards that wait behind `offer` come when the clip is
// over, and before them `reward` if it was watched, or else `consolation` if there is one.
void StartRewardedVideo(Scenario& offer, std::shared_ptr<Scenario> reward, REWARDED_VIDEO_ORIGIN origin,
                        std::shared_ptr<Scenario> consolation = nullptr);

void StartNewLifeAdIfApplicable();  // or the question how the player likes the game
void CheckForPeriodicPostScenarioAd();

}  // namespace UIAdManager
}  // namespace Tavrine
