#include "services/DesktopServices.h"

#include <ifaddrs.h>
#include <net/if.h>

#include "content/KennelLinks.h"
#include "content/Switches.h"
#include "core/EncryptionManager.h"
#include "core/GameManager.h"
#include "engine/Log.h"
#include "engine/Node.h"
#include "services/DiagnosticsEmail.h"
#include "services/EventSender.h"
#include "services/UIAdManager.h"
#include "services/UISocialManager.h"
#include "services/desktop/DeepLinkManager.h"

namespace Tavrine {

using namespace Engine;

namespace {

constexpr int MINUTES_BETWEEN_FLAGS = 10;
constexpr std::chrono::seconds TOO_QUICK_FOR_A_SHARE(6);

GameManager& Game() {
    return GameManager::Inst();
}

bool HasNetwork() {
    ifaddrs* first = nullptr;
    if (getifaddrs(&first) != 0) return false;
    bool found = false;
    for (const ifaddrs* entry = first; entry && !found; entry = entry->ifa_next) {
        const int family = entry->ifa_addr ? entry->ifa_addr->sa_family : AF_UNSPEC;
        found = (family == AF_INET || family == AF_INET6) &&
                (entry->ifa_flags & (IFF_RUNNING | IFF_LOOPBACK)) == IFF_RUNNING;
    }
    freeifaddrs(first);
    return found;
}

std::string Trimmed(const std::string& text) {
    constexpr const char* Blanks = " \t\r\n";
    const size_t first = text.find_first_not_of(Blanks);
    return first == std::string::npos ? "" : text.substr(first, text.find_last_not_of(Blanks) + 1 - first);
}

Step Ask(WebRequestOptions options, std::function<void(const ServerReply&)> ended) {
    WebRequest request(options);
    co_await Until([&request] { return request.IsDone(); });
    ended({Trimmed(request.Text()), request.Error()});
}

}  // namespace

DesktopServices::DesktopServices(Node& owner, ServiceSettings settings)
    : Component(owner), Diagnostics(owner.Attach<DiagnosticsEmail>()), before(Game().Services) {
    Settings = std::move(settings);
    Game().Services = this;
    if (!Settings.FlagsAddress.empty()) semaphore.InitializeDictionary();
    if (!Settings.EventsAddress.empty()) events = &owner.Attach<EventSender>(Settings);
}

DesktopServices::~DesktopServices() {
    Game().Services = before;
}

void DesktopServices::JoinDesktop(const std::string& link) {
    social.LookForMailProgram();
    haptics.LookFor(Inbox);
    Owner().Attach<DeepLinkManager>().OnDeepLinkActivated(link);
}

// Servers on this machine need no network.
bool DesktopServices::IsOnline() const {
    const std::string_view servers[] = {Settings.FlagsAddress, Settings.EventsAddress, Settings.KennelAddress,
                                        Settings.ChallengesAddress, Settings.MailServer};
    return std::ranges::any_of(servers, IsOnThisMachine) || HasNetwork();
}

void DesktopServices::Request(WebRequestOptions request, std::function<void(const ServerReply&)> ended) {
    request.CaFile = Settings.CaFile;
    Run(Ask(std::move(request), std::move(ended)));
}

// ---- Flags

void DesktopServices::RunSemaphore(std::function<void()> ended) {
    const bool fresh = flagsAskedAt && std::abs(GameReference::MinutesSinceDate(*flagsAskedAt)) < MINUTES_BETWEEN_FLAGS;
    if (Settings.FlagsAddress.empty() || fresh) return ended();
    flagsAskedAt = TimeFormatter::Now();
    const std::string path = "/sec/" + GameReference::BundleIdentifier() + "/" + GameManager::Version;
    Request({.Address = Settings.FlagsAddress + path}, [this, ended](const ServerReply& reply) {
        TakeFlags(reply);
        ended();
    });
}

void DesktopServices::TakeFlags(const ServerReply& reply) {
    if (!reply.Error.empty()) return Log::Warning("Semaphore request was unsuccessful! " + reply.Error);
    try {
        if (reply.Text.size() > ServerReply::LongestList) throw std::length_error("It is too long.");
        const std::string key = Settings.FlagsKey.empty() ? GameReference::BundleIdentifier() : Settings.FlagsKey;
        semaphore.ParseLiveDictionary(EncryptionManager::DecodeAndDecryptString(reply.Text, key),
                                      std::chrono::system_clock::now());
        Log::Note("Semaphore request was successful!");
    } catch (const std::exception& fault) {
        Log::Warning(std::string("The flags server's reply makes no sense: ") + fault.what());
    }
}

// A server that has never answered may be one that asks for consent.
std::string DesktopServices::RemoteFlag(std::string_view key) const {
    if (const auto& flags = semaphore.LiveDictionary) {
        if (const auto flag = flags->find(key); flag != flags->end()) return flag->second;
    } else if (key == "gdpr" && !Settings.FlagsAddress.empty()) {
        return "1";
    }
    return BusinessManager::RemoteFlag(key);
}

// ---- Events and reports

void DesktopServices::StartSDK(SDKInteraction service) {
    if (service == SDKInteraction::AdMediation)
        hasAdsStarted = true;
    else if (events)
        events->StartSDK(service);
}

void DesktopServices::SendEmail(const std::string& failure, const std::string& customError) {
    Diagnostics.SendEmail(failure, customError);
}

void DesktopServices::SendGameFiles() {
    Diagnostics.SendGameFiles();
}

// ---- Advertisements: the same clips online and offline, but online they are one of the services and wait for those

bool DesktopServices::IsAdAvailable() const {
    return hasAdsStarted || !IsOnline();
}

void DesktopServices::ShowRewardedAD(std::function<void(CLIP_END)> ended) {
    Game().Screen->ShowClip(false, std::move(ended));
}

// Online, one that can't be shown gets a second try with a clip drawn anew.
void DesktopServices::ShowInterstitial(std::function<void(CLIP_END)> ended) {
    Game().Screen->ShowClip(true, [this, ended](CLIP_END end) {
        if (end != CLIP_END::NOT_SHOWN || !IsOnline()) return ended(end);
        Game().Screen->ShowClip(true, ended);
    });
}

void DesktopServices::StartNewLifeAdIfApplicable(float afterSeconds) {
    CallAfter(afterSeconds, UIAdManager::StartNewLifeAdIfApplicable);
}

// ---- Sharing

// Nobody can tell whether a mail has left. Whoever took a way out and some time over it is believed.
void DesktopServices::StartIncentivizedShare(SHARE_ORIGIN origin, std::function<void(bool sent)> ended) {
    UISocialManager::ShareStarted(origin);
    const auto done = [origin, ended, start = TimeFormatter::Now()](bool used) {
        const bool sent = used && TimeFormatter::Now() - start > TOO_QUICK_FOR_A_SHARE;
        ended(sent);
        UISocialManager::ShareCompleted(origin, sent);
    };
    social.Share(UISocialManager::OrganicSoundingShareStringForHeroNameAndAge(), true, done);
}

void DesktopServices::StartUnincentivizedShare() {
    constexpr SHARE_ORIGIN Origin = SHARE_ORIGIN::UNINCENTIVIZED_COMMUNITY;
    UISocialManager::ShareStarted(Origin);
    social.Share(UISocialManager::UnincentivizedShareString(), true,
                 [](bool used) { UISocialManager::ShareCompleted(Origin, used); });
}

void DesktopServices::ShareLink(const std::string& descriptionText, const std::string& kennelCode) {
    Log::Note("Kennel Code: " + kennelCode + " \n " + GameReference::KennelLink(kennelCode));
    social.Share(descriptionText, false, [](bool) {});
}

}  // namespace Tavrine
