#pragma once

#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "meta/GameVars.h"

namespace Tavrine {

// A world outside for tests, simulated lives and the gallery, in which all that is asked for happens at once. While it
// exists it is GameManager's Services.
//
//     PretendedServices outside;
//     outside.Settings.Flags["misc6"] = "1";
//     outside.TurnAdsOn();
class PretendedServices : public BusinessManager {
public:
    PretendedServices() { GameManager::Inst().Services = this; }
    ~PretendedServices() override {
        GameManager::Inst().Services = before;
        GameManager::Vars().Ads = false;
    }

    bool Online = true;
    CLIP_END ClipsEnd = CLIP_END::WATCHED;
    int RewardedClips = 0, Interstitials = 0;  // asked for so far
    bool CanShare = false, SharesAreSent = true;

    void TurnAdsOn() { GameManager::Vars().Ads = Settings.Ads = true; }

    bool IsOnline() const override { return Online; }
    bool IsAdAvailable() const override { return true; }
    void ShowRewardedAD(std::function<void(CLIP_END)> ended) override {
        RewardedClips++;
        ended(ClipsEnd);
    }
    void ShowInterstitial(std::function<void(CLIP_END)> ended) override {
        Interstitials++;
        ended(ClipsEnd);
    }
    bool IsIncentivizedShareAvailable() const override { return CanShare; }
    void StartIncentivizedShare(SHARE_ORIGIN, std::function<void(bool sent)> ended) override { ended(SharesAreSent); }

private:
    BusinessManager* const before = GameManager::Inst().Services;
};

}  // namespace Tavrine
