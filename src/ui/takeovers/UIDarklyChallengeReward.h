#pragma once

#include <array>

#include "engine/Label.h"
#include "ui/takeovers/UIDarkly.h"

namespace Tavrine {

class UIChest;
struct DataAccessory;

// After a completed challenge: four chests are shuffled, and the one that is picked holds something for people to wear.
class UIDarklyChallengeReward final : public UIDarkly {
public:
    struct Options {
        int ChallengeID = 0;
    };
    UIDarklyChallengeReward(Node& parent, Options options);

    void AfterTransitionOntoScreen() override;
    bool HasWayBack() const override { return false; }

private:
    Engine::Step StartRewardGameAnimation();
    Engine::Step SelectionAnimation(UIChest* picked);
    Engine::Step RevealPrize(UIChest* chest, const DataAccessory* accessory);
    void ShowResult(const DataAccessory* accessory);

    const int challengeID;
    Engine::Label* details;
    std::array<UIChest*, 4> chests;
    Engine::Node* buttons;  // over the chests, once they stand still
};

}  // namespace Tavrine
