#pragma once

#include <deque>
#include <string>

#include "engine/Image.h"
#include "engine/Label.h"

namespace Tavrine {

// Comes down from above the screen and tells what the player has achieved. Several come one after the other.
class UIAchievementBanner : public Engine::Node {
public:
    explicit UIAchievementBanner(Node& parent);

    void ShowBanner(std::string title, std::string description);

private:
    Engine::Step Announce();

    struct Achievement {
        std::string Title, Description;
    };
    std::deque<Achievement> waiting;
    Engine::StepHandle announcing;
    Engine::Node* banner;
    Engine::Image* trophy;
    Engine::Label *title, *description;
};

}  // namespace Tavrine
