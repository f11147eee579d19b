#pragma once

#include <vector>

#include "engine/Component.h"

namespace Tavrine {

// For the makers: plays the game by itself, life after life, until S is pressed. It answers cards and questions,
// looks into three menus between two age-ups, has a go at mini-games and finds the way from a grave to the next life.
// It does so only by keys and by buttons that a finger could press just then, and leaves the dice of the rules alone.
//
//     mainScreen.Attach<GameSimulator>().Simulate();
class GameSimulator final : public Engine::Component {
public:
    explicit GameSimulator(Engine::Node& mainScreen);

    // Begins in a second. Without a living hero it goes away at once.
    void Simulate();

private:
    using Buttons = std::vector<Engine::Node*>;

    void OnLateFrame() override;

    Engine::Step Play();
    Engine::Step DoSimulation();
    Engine::Step SearchInsideOfTPanel();
    Engine::Step TryMiniGame(Engine::Node& view);
    bool AnswerWhatWaits();
    bool AnswerTakeover();

    // Those within any `Place` of the screen that a finger can reach, from top to bottom.
    template <class Place>
    Buttons ButtonsOf() const;
    bool PressAny(const Buttons& buttons);

    int timesEnteredTPanel = 0, pressesInTakeovers = 0;  // since the last age-up
};

}  // namespace Tavrine
