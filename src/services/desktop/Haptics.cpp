/*
 * Gives a light buzz through the desktop's feedback service on the session bus. LookFor must run
 * first; until its errand has found the service, bus is null and LightImpact does nothing.
 */
#include "services/desktop/Haptics.h"

#include "core/GameManager.h"
#include "core/UserFolders.h"
#include "engine/Log.h"
#include "meta/GameVars.h"
#include "services/desktop/SessionBus.h"

namespace Tavrine {

using nlohmann::json;

constexpr SessionBus::Service FEEDBACK = {"org.sigxcpu.Feedback", "/org/sigxcpu/Feedback", "org.sigxcpu.Feedback"};

static std::shared_ptr<SessionBus> BusWithFeedback() try {
    const auto bus = std::make_shared<SessionBus>();
    // A service that isn't running is enough if the bus can start it on demand.
    return bus->IsRunning(FEEDBACK) || bus->CanBeStarted(FEEDBACK) ? bus : nullptr;
} catch (const std::exception& fault) {
    Log::Note(std::string("No haptics: ") + fault.what());
    return nullptr;
}

void Haptics::LookFor(Engine::Inbox& inbox) {
    inbox.Errand(BusWithFeedback, [this](std::shared_ptr<SessionBus> found) { bus = std::move(found); });
}

// The quiet profile has the motor without the click: the game makes its own sounds.
void Haptics::LightImpact() {
    if (!bus || !GameManager::Vars().HapticEffects) return;
    constexpr int Once = -1;
    // The value carries its D-Bus type, "s" for a string, because the signature's a{sv} lets each
    // hint have its own.
    const json hints = {{"profile", json::array({"s", "quiet"})}};
    bus->Tell(FEEDBACK, "TriggerFeedback", "ssa{sv}i", {UserFolders::EditionName(), "button-pressed", hints, Once});
}

}  // namespace Tavrine
