#pragma once

#include <functional>

#include "core/UIManager.h"
#include "engine/Image.h"

namespace Tavrine {

class TuvoButton;

// The foot of the main screen. The toy in its middle is the button that drives the game: one press is one age-up, and
// after the hero's death a new life. Around it lie the menus of the life, and perhaps the way back in time.
class UIToolbar : public Engine::Node {
public:
    static constexpr float HEIGHT = 352;  // with the toy

    struct Options {
        std::function<void()> BigButton, AgeDown;
        std::function<void()> SmallButtons[4];
    };
    explicit UIToolbar(Node& parent, Options options);

    // Shows what fits the current life; without a life only the toy is there.
    void UpdateToolBar(T1_BUTTON_STATE state);
    T1_BUTTON_STATE GetT1ButtonState() const { return state; }

    // Whether the player can press the small button, 1 to 4.
    bool IsTButtonActiveAndAvailable(int button) const;

    void FocusToy();  // if the game is played by keyboard
    void Hop();       // the toy is happy about another quarter

private:
    void SetAgeDownButton();

    T1_BUTTON_STATE state = T1_BUTTON_STATE::HOUSEHOLD;
    Engine::Image* line;
    TuvoButton *bigButton, *ageDownButton;
    TuvoButton* smallButtons[4];
    Engine::Image* smallPictures[4];
    Engine::StepHandle hopping;
};

}  // namespace Tavrine
