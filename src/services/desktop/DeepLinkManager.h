#pragma once

#include <string>
#include <thread>

#include "engine/Inbox.h"

namespace Tavrine {

// Takes the links with which the desktop opens the game, and leads those of the kennel to an adoption. A desktop starts
// the program anew for each link, so the second start hands it to the running game, through a pipe in the game's folder.
class DeepLinkManager final : public Engine::Inbox {
public:
    explicit DeepLinkManager(Engine::Node& owner);  // for the game that has claimed the folder
    ~DeepLinkManager() override;

    // For the second start. The running game comes forward, also for an empty link. False when it doesn't listen.
    static bool HandOver(const std::string& link);

    void OnDeepLinkActivated(const std::string& link);

private:
    void Listen(std::stop_token stop);
    Engine::Step Offer();

    std::string offered, next;  // codes; of all that come during an offer only the latest waits
    int pipe = -1;
    std::jthread listener;
};

}  // namespace Tavrine
