#pragma once

#include "ui/takeovers/UIDarkly.h"

namespace Tavrine {

// What the player sees first when the hero has died: its stone. From here it goes on to the next life, or back to a time
// when there was no stone.
class UIDarklyStats final : public UIDarkly {
public:
    explicit UIDarklyStats(Node& parent);

    void Refresh() override;
    bool HasWayBack() const override { return false; }

private:
    Engine::Node* timeMachineButton;
};

}  // namespace Tavrine
