/*
 * Answers yes/no and naming questions about the running edition from GameManager's state, with the
 * kennel offer built on top of the kennel switch.
 */
#include "core/Switches.h"

#include "core/GameManager.h"

namespace Tavrine::GameReference {

namespace {
constexpr int KENNEL_OFFER_PAUSE_MINUTES = 360;
constexpr int MAX_KENNEL_REJECTIONS = 5;
}  // namespace

std::string BundleIdentifier() {
    return GameManager::Game == GAME::RUVALEN ? "net.didozaruzer.zidadar" : "net.didozaruzer.divurir";
}

bool AreLightningRodsOn() {
    return false;
}

bool IsKennelSystemAvailable() {
    return GameManager::DevMode;
}

// The offer needs all three conditions. The pause is strict: after exactly 360 minutes it still
// stays away, after 361 it may come. Four rejections leave one more chance, the fifth ends the
// offers.
bool ShowKennelPushScenario() {
    GameVars& vars = GameManager::Vars();
    return IsKennelSystemAvailable() && vars.MinutesSinceLastKennelRejection() > KENNEL_OFFER_PAUSE_MINUTES &&
           vars.NumKennelRejections < MAX_KENNEL_REJECTIONS;
}

}  // namespace Tavrine::GameReference
