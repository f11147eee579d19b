#pragma once

#include <functional>

#include "engine/Image.h"
#include "engine/Label.h"

namespace Tavrine {

struct UINavBarOptions {
    std::function<void()> OpenMainMenu, OpenAchievements;
};

// The strip at the top: the main menu, the game's name, and how many achievements the player has.
class UINavBar : public Engine::Image {
public:
    static constexpr float HEIGHT = 128;

    using Options = UINavBarOptions;
    explicit UINavBar(Node& parent, Options options);

    void UpdateAchievementNumbers();

private:
    Engine::Image* trophy;
    Engine::Label *achievementCount, *totalNumberOfAchievements;
};

}  // namespace Tavrine
