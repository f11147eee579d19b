#pragma once

#include <functional>

#include "engine/Image.h"
#include "engine/Label.h"

namespace Tavrine {

class TuvoButton;

// The strip at the top: the main menu, the game's name, and how many achievements the player has. While a challenge
// runs, its button takes the place of the achievements.
class UINavBar : public Engine::Image {
public:
    static constexpr float HEIGHT = 128;

    struct Options {
        std::function<void()> OpenMainMenu, OpenAchievements;
    };
    explicit UINavBar(Node& parent, Options options);

    void RememberMenu();  // the keyboard goes on there
    void UpdateAchievementNumbers();

    void RevealChallenge();
    void DismissChallenge();
    void UpdateChallengeButton();  // a box for each requirement of the active challenge, the ticked ones first
    bool IsInChallenge() const { return isInChallenge; }

private:
    Engine::Step Reveal();
    Engine::Step Dismiss();

    TuvoButton *menuButton, *achievementButton, *challengeButton;
    bool isInChallenge = false;
    Engine::StepHandle swapping;
    Engine::Image* trophy;
    Engine::Label *achievementCount, *totalNumberOfAchievements;
};

}  // namespace Tavrine
