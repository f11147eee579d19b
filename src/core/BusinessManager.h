#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "core/ServiceSettings.h"
#include "core/UIAnalyticsManager.h"
#include "core/UIManager.h"
#include "engine/WebRequest.h"

namespace Tavrine {

enum class SHARE_ORIGIN { UNINCENTIVIZED_COMMUNITY = 1, INCENTIVIZED_ESCAPE_PULL = 2, INCENTIVIZED_ESCAPE_PUSH = 3 };

struct ServerReply {
    // In bytes, where only some flags or a challenge are expected: making sense of more would hold a frame.
    static constexpr size_t LongestList = 1 << 15;

    std::string Text;   // without the blanks and line breaks around it
    std::string Error;  // empty when all went well
};

// The door from the game to the services of the world outside. By itself it is a machine that is offline and has no
// service, which is a normal way to play; DesktopServices is the real one. Whatever takes an `ended` calls it exactly
// once, also when it fails: at once, or in a later frame.
class BusinessManager {
public:
    using SDKInteraction = UIAnalyticsManager::SDKInteraction;

    virtual ~BusinessManager() = default;

    ServiceSettings Settings;

    // Whether there is a network. Each service also needs its own address.
    virtual bool IsOnline() const { return false; }

    // Asks a server, trusting whom the settings trust.
    virtual void Request(Engine::WebRequestOptions request, std::function<void(const ServerReply&)> ended) {
        ended({.Error = "There is no network"});
    }

    // ---- Switches that the makers set from afar

    virtual void RunSemaphore(std::function<void()> ended) { ended(); }  // asks for them

    // Empty when nobody has set it.
    virtual std::string RemoteFlag(std::string_view key) const {
        const auto flag = Settings.Flags.find(key);
        return flag == Settings.Flags.end() ? "" : flag->second;
    }

    // ---- Services. GameManager starts them once the flags are known and the player has agreed.

    virtual void StartSDK(SDKInteraction service) {}

    // Mails a failure to the makers, if they ask for that. With a `customError` it has cost the player saved files, and
    // is mailed from every installation.
    virtual void SendEmail(const std::string& failure, const std::string& customError = "") {}
    virtual void SendGameFiles() {}  // the same mail on request

    // ---- Advertisements. Cards and rules go through UIAdManager, which knows when one is due and what it earns.

    virtual bool IsAdAvailable() const { return false; }
    virtual void ShowRewardedAD(std::function<void(CLIP_END)> ended) { ended(CLIP_END::NOT_SHOWN); }
    virtual void ShowInterstitial(std::function<void(CLIP_END)> ended) { ended(CLIP_END::NOT_SHOWN); }
    virtual void StartNewLifeAdIfApplicable(float afterSeconds) {}

    // ---- Sharing

    // A share that earns something. The chain of cards doesn't wait: `ended` shows the card that follows from it.
    virtual bool IsIncentivizedShareAvailable() const { return false; }
    virtual void StartIncentivizedShare(SHARE_ORIGIN origin, std::function<void(bool sent)> ended) { ended(false); }

    virtual void StartUnincentivizedShare() {}  // "Tell a Friend"

    // The invitation to adopt an animal from the kennel.
    virtual void ShareLink(const std::string& descriptionText, const std::string& kennelCode) {}

    // ---- The player's machine

    virtual bool UserHasEmailCapability() const { return false; }
    virtual void OpenAddress(const std::string& address) {}  // a page in the browser, or the draft of a mail
    virtual void ReadContacts() {}                           // asks for an address book, and offers its names
    virtual bool HasHaptics() const { return false; }
    virtual void LightImpact() {}  // a tap in the player's hand, if that wants one

    // ---- While the player is away

    virtual void SetLocalNotificationsOnClose() {}
    virtual void CancelLocalNotificationsOnNewSession() {}
    virtual void CheckForFollowInProgress() {}
};

}  // namespace Tavrine
