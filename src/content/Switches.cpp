/*
 * Opens or closes optional features by text flags from the remote service, and paces the kennel
 * offer by counters in GameVars, which NoteKennelRejection raises and saves and
 * ShowKennelPushScenario reads.
 */
#include "content/Switches.h"

#include <charconv>

#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "core/text/Time.h"
#include "meta/GameVars.h"

namespace Tavrine::GameReference {

namespace {
constexpr int KENNEL_OFFER_PAUSE_MINUTES = 360;
constexpr int MAX_KENNEL_REJECTIONS = 5;

// Only the exact text "1" counts as on; an empty answer is off.
bool IsOn(std::string_view flag) {
    return GameManager::Inst().Services->RemoteFlag(flag) == "1";
}
}  // namespace

std::string BundleIdentifier() {
    return GameManager::Game == GAME::RUVALEN ? "net.didozaruzer.zidadar" : "net.didozaruzer.divurir";
}

// The number must fill the whole text: "12" gives 12, while "12a" and "" give none.
std::optional<int> NumberFlag(std::string_view flag) {
    const std::string text = GameManager::Inst().Services->RemoteFlag(flag);
    int number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && *end == '\0' ? std::optional(number) : std::nullopt;
}

bool AreLightningRodsOn() {
    return IsOn("misc6");
}

// DevMode replaces the flag but not the address.
bool IsKennelSystemAvailable() {
    return !GameManager::Inst().Services->Settings.KennelAddress.empty() && (GameManager::DevMode || IsOn("misc5"));
}

// Both limits are strict: at exactly 360 minutes the offer still waits, and a count of five closes
// it however long ago the last refusal was.
bool ShowKennelPushScenario() {
    GameVars& vars = GameManager::Vars();
    return IsKennelSystemAvailable() && vars.MinutesSinceLastKennelRejection() > KENNEL_OFFER_PAUSE_MINUTES &&
           vars.NumKennelRejections < MAX_KENNEL_REJECTIONS;
}

void NoteKennelRejection() {
    GameVars& vars = GameManager::Vars();
    vars.NumKennelRejections++;
    vars.DateOfLastKennelRejection = TimeFormatter::SetDateString(TimeFormatter::Now());
    vars.SaveGameVars();
}

// Any one of the three is enough.
bool ExperiencedEnoughForInterstitialAndVideoAds() {
    GameVars& vars = GameManager::Vars();
    return vars.LivesStarted > 1 || vars.MinutesSinceInstall() > 9 || GameManager::DevMode;
}

}  // namespace Tavrine::GameReference
