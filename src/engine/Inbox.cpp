/*
 * Passes posted calls to the stage through a locked list, in their order.
 */
#include "engine/Inbox.h"

#include "engine/Window.h"

namespace Tavrine::Engine {

void Inbox::Box::Post(std::function<void()> call) {
    const std::lock_guard lock(Mutex);
    Calls.push_back(std::move(call));
    WakeWindow();
}

void Inbox::OnFrame() {
    std::unique_lock lock(box->Mutex);
    const auto calls = std::exchange(box->Calls, {});
    // Unlocked before the calls run, so they may post again, for a later frame.
    lock.unlock();
    for (const auto& call : calls) Guarded(call);
}

}  // namespace Tavrine::Engine
