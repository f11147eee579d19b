/*
 * Builds a mini-game at a given difficulty and seed, steps it, and borrows the winning player of a
 * named sample.
 */
#pragma once

#include <algorithm>

#include "../../tools/games/GameSample.h"

// What the tests of the mini-games' rules share.
namespace Tavrine {

inline GamePlayer WinnerOf(const std::string& name) {
    return std::ranges::find(GameSamples(), name, &GameSample::Name)->Winner;
}

inline void Pass(MiniGameRules& game, int steps) {
    for (; steps > 0; steps--) game.Step();
}

template <class Game>
struct AtLevel {
    // The comma sets the difficulty before the game receives the data. Members are built in the
    // order of their declaration, so data has to stay above game.
    explicit AtLevel(int difficulty, unsigned seed = 1)
        : game((data.Difficulty = difficulty, data), SeededDice(seed)) {}
    typename Game::Data data;
    Game game;
};

}  // namespace Tavrine
