#pragma once

#include <memory>

#include "engine/Inbox.h"

namespace Tavrine {

class SessionBus;

// Taps in the player's hand, on a machine that has feedbackd: a phone or a tablet.
class Haptics {
public:
    void LookFor(Engine::Inbox& inbox);
    bool IsAvailable() const { return bus != nullptr; }
    void LightImpact();

private:
    std::shared_ptr<SessionBus> bus;  // stays open, since a feedback ends when its sender leaves
};

}  // namespace Tavrine
