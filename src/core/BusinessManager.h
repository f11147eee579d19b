#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "core/UIAnalyticsManager.h"

namespace Tavrine {

// The door from the game to the services of the world outside. By itself it is a machine that is offline and has no
// service, which is a normal way to play. GameManager decides when each of these is due.
class BusinessManager {
public:
    using SDKInteraction = UIAnalyticsManager::SDKInteraction;

    virtual ~BusinessManager() = default;

    virtual bool IsOnline() const { return false; }

    // ---- Switches that the makers set from afar

    // Asks for them, and calls `ended` some frames later, also when no answer came.
    virtual void RunSemaphore(const std::string& bundleIdentifier, std::function<void()> ended) {}
    virtual std::string RemoteFlag(std::string_view key) const { return ""; }  // as last heard; empty: never

    // ---- Services

    virtual void ShowGDPRPolicy(std::function<void()> accepted) {}
    virtual void StartSDK(SDKInteraction service) {}
    virtual void ShowBanner(bool isShown) {}
    virtual void StartNewLifeAdIfApplicable(float afterSeconds) {}

    // ---- While the player is away

    virtual void SetLocalNotificationsOnClose() {}
    virtual void CancelLocalNotificationsOnNewSession() {}
    virtual void CheckForFollowInProgress() {}
};

}  // namespace Tavrine
