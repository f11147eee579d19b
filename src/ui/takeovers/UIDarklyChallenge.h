#pragma once

#include "engine/Image.h"
#include "engine/Label.h"
#include "services/challenges/ChallengeManager.h"
#include "ui/takeovers/UIDarkly.h"

namespace Tavrine {

// One challenge: what it asks, and how long it still runs or how the player has done.
class UIDarklyChallenge final : public UIDarkly {
public:
    struct Options {
        int ChallengeID;  // one of the catalogue
    };
    explicit UIDarklyChallenge(Node& parent, Options options);

    bool HasWayBack() const override { return !standing.ShouldOfferReward; }

private:
    void AddDetails(const ChallengeMetadata& challenge);
    std::string StatusLine() const;
    void AddCountdown();
    void AddRewardOffer();
    Engine::Step UpdateCountdownTimer(Engine::Label* countdownLabel);
    Engine::Step StampAnimation();

    const int challengeID;
    const ChallengeStanding standing;
    Engine::Node* content;  // all that the stamp shakes
};

}  // namespace Tavrine
