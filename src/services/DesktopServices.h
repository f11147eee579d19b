#pragma once

#include <optional>

#include "core/BusinessManager.h"
#include "core/text/Time.h"
#include "engine/Node.h"
#include "services/SemaphoreManager.h"
#include "services/UISocialManager.h"
#include "services/desktop/ContactsListManager.h"
#include "services/desktop/Haptics.h"
#include "services/desktop/NotificationManager.h"
#include "services/desktop/SocialManager.h"

namespace Tavrine {

class DiagnosticsEmail;
class EventSender;

// The world outside as a desktop has it, with the services that the settings name. While it exists it is GameManager's
// Services. It lives on the stage, so that every answer arrives within a frame and no frame waits for one.
class DesktopServices final : public Engine::Component, public BusinessManager {
public:
    DesktopServices(Engine::Node& owner, ServiceSettings settings);
    ~DesktopServices() override;

    // Finds out what this desktop has, and listens for links, of which the game may have been started with one. The first
    // picture needs none of that.
    void JoinDesktop(const std::string& link = "");

    bool IsOnline() const override;
    void Request(Engine::WebRequestOptions request, std::function<void(const ServerReply&)> ended) override;

    void RunSemaphore(std::function<void()> ended) override;
    std::string RemoteFlag(std::string_view key) const override;

    void StartSDK(SDKInteraction service) override;
    void SendEmail(const std::string& failure, const std::string& customError) override;
    void SendGameFiles() override;

    bool IsAdAvailable() const override;
    void ShowRewardedAD(std::function<void(CLIP_END)> ended) override;
    void ShowInterstitial(std::function<void(CLIP_END)> ended) override;
    void StartNewLifeAdIfApplicable(float afterSeconds) override;

    bool IsIncentivizedShareAvailable() const override { return UISocialManager::IsIncentivizedShareAvailable(); }
    void StartIncentivizedShare(SHARE_ORIGIN origin, std::function<void(bool sent)> ended) override;
    void StartUnincentivizedShare() override;
    void ShareLink(const std::string& descriptionText, const std::string& kennelCode) override;

    bool UserHasEmailCapability() const override { return social.UserHasEmailCapability(); }
    void OpenAddress(const std::string& address) override { social.OpenAddress(address); }
    void ReadContacts() override { Contacts.ReadContacts(); }
    bool HasHaptics() const override { return haptics.IsAvailable(); }
    void LightImpact() override { haptics.LightImpact(); }

    void SetLocalNotificationsOnClose() override { NotificationManager::SetLocalNotificationsOnClose(); }
    void CancelLocalNotificationsOnNewSession() override {
        NotificationManager::CancelLocalNotificationsOnNewSession();
    }
    void CheckForFollowInProgress() override { Follows.CheckForFollowInProgress(); }

    DiagnosticsEmail& Diagnostics;
    Engine::Inbox& Inbox = Owner().Attach<Engine::Inbox>();
    ContactsListManager Contacts{Inbox};
    FollowManager Follows;

private:
    void TakeFlags(const ServerReply& reply);

    BusinessManager* const before;  // the machine that is offline

    SemaphoreManager semaphore;
    std::optional<DateTime> flagsAskedAt;
    EventSender* events = nullptr;  // none without their address
    bool hasAdsStarted = false;

    SocialManager social{Inbox};
    Haptics haptics;
};

}  // namespace Tavrine
