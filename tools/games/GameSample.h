#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "minigames/MiniGameRules.h"

namespace Tavrine {

class Scenario;

// Looks at a game and makes its move, if any. It is asked before every second step at least, and also while the game
// waits. What it remembers it keeps in its captures: each game gets a fresh copy.
using GamePlayer = std::function<void(MiniGameRules&)>;

template <class Game, class Move>
GamePlayer PlayerOf(Move move) {
    return [move](MiniGameRules& rules) mutable { move(dynamic_cast<Game&>(rules)); };
}

// A mini-game at its busiest, with one player who wins it and one who loses. One of these in a .cpp file of this folder
// puts the game into the gallery (game-NAME-start, -play, -won, -lost), into `speed` (MiniGame/NAME) and into the tests
// of every game.
struct GameSample {
    std::string Name;
    SCENARIO_MINI_GAME Kind;
    std::string Title, Body;                    // of its card
    std::shared_ptr<MiniGameRecord> (*Data)();  // there is a current life to take persons and animals from
    GamePlayer Winner, Loser;
    float PlayPictureAfter = 3;    // seconds of the winner's game
    float EndPictureAfter = 0.3f;  // seconds after it is over
    int FramesToMeasure = 1200;    // enough for the whole of a game

    struct Entry {
        explicit Entry(GameSample sample);
    };
};
const std::vector<GameSample>& GameSamples();

template <class Data, int Difficulty>
std::shared_ptr<MiniGameRecord> Level() {
    auto data = std::make_shared<Data>();
    data->Difficulty = Difficulty;
    return data;
}

// Shows the game on a plain card, from which nothing follows, in a new life that is always the same.
std::shared_ptr<Scenario> ShowGameSample(const GameSample& sample);

// Plays without a screen until the game has ended, for ten minutes at most.
void PlayToTheEnd(MiniGameRules& game, GamePlayer player);

// Dice for a game without a stage.
MiniGameRules::Dice SeededDice(unsigned seed);

}  // namespace Tavrine
