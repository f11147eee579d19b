#pragma once

#include <functional>
#include <memory>
#include <stdexcept>

#include "engine/Label.h"
#include "engine/Picture.h"
#include "minigames/MiniGameRules.h"
#include "ui/minigames/MiniGames.h"

namespace Tavrine {

// A mini-game on its card. It decides nothing: it hands taps and keys to the rules, lets their time pass, shows what
// they say, and closes the card when they have ended.
//
// The game stands still and takes no input while the window has no focus or something covers it, and for a moment after
// that and after the card has come: the click that brought it there is no move.
class MiniGameView : public Engine::Node {
public:
    using Options = std::reference_wrapper<Scenario>;

    virtual MiniGameRules& Rules() = 0;

    bool OnKey(const Engine::KeyPress& key) override;  // it holds the focus: arrows steer, Space and Enter tap

protected:
    // The size is in the game's own units; it is scaled to the width that the card has for its kind.
    MiniGameView(Node& room, Scenario& card, Engine::Vec2 size);

    // Brings the picture up to date with the rules. Called in every frame that there is, the first one too. The display
    // may have more or fewer frames than the game has steps: Time() and all that is reckoned with it know that, and what
    // moves so far in each step is shown Ahead() steps further on.
    virtual void Show() = 0;

    virtual void Tapped() { Rules().Tap(); }  // a press anywhere on the screen, or Space
    virtual void ArrowPressed(DIRECTION direction) { Rules().Steer(direction); }
    bool TakesInput() const { return held <= 0; }  // for a game's own buttons
    std::function<void(DIRECTION)> Steering();     // for its arrow pad or its swipes

    Engine::Label& AddStatus(float top);  // the line of text over a field
    MiniGameRules::Dice StageDice() const;
    static Engine::PicturePtr HeroFace();

    void OnEnable() override;
    void OnFrame() override;

    const SCENARIO_MINI_GAME kind;
    const std::shared_ptr<MiniGameRecord> record;

private:
    void ShowAsOfNow();
    bool IsBusy();
    Engine::Step KeepFramesComing();
    void HoldFocus();
    void ShowPause(bool isShown);

    float held;  // seconds until it goes on
    Engine::StepHandle frames;
    Engine::Ref<Node> pausePlate;
};

// The view of one game, with its rules.
template <class Game>
class MiniGameViewOf : public MiniGameView {
public:
    MiniGameRules& Rules() final { return game; }

protected:
    MiniGameViewOf(Node& room, Scenario& card, Engine::Vec2 size)
        : MiniGameView(room, card, size), data(Data()), game(data, StageDice()) {}

    typename Game::Data& data;
    Game game;

private:
    typename Game::Data& Data() const {
        if (auto* fitting = dynamic_cast<typename Game::Data*>(record.get())) return *fitting;
        throw std::invalid_argument("the card has no record for this game");
    }
};

}  // namespace Tavrine
