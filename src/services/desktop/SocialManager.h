#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/Inbox.h"

namespace Tavrine {

// Hands texts, pictures and addresses to the player's other programs, through xdg-utils. When none takes them, an alert
// says so.
class SocialManager {
public:
    explicit SocialManager(Engine::Inbox& inbox) : inbox(inbox) {}

    void LookForMailProgram();
    bool UserHasEmailCapability() const { return hasMailProgram; }  // false until one is found

    void OpenAddress(const std::string& address);

    // Opens the share sheet. `ended` comes when the player is done with it, and tells whether the text or the picture
    // has left the game in any way.
    void Share(const std::string& text, bool withPicture, std::function<void(bool used)> ended);

private:
    void Start(std::vector<std::string> command, std::function<void()> failed);

    Engine::Inbox& inbox;
    bool hasMailProgram = false;
};

}  // namespace Tavrine
