#pragma once

#include <initializer_list>

#include "engine/Node.h"
#include "minigames/MiniGame.h"

namespace Tavrine {

class Scenario;

// The mini-games that can be played on a card. A game that isn't there yet is not available, and its card offers an
// "OK" in its place.
//
// A game that is over writes its outcome into the card's MiniGameData, calls the card's MiniGameCompleted and then
// dismisses the card through the chain.
namespace MiniGames {

// Builds the game into the room that the card has for it, as wide as GetMiniGameWidth says, and returns it. Its
// Rect.Size says how high it is.
using MakeMiniGame = Engine::Node& (*)(Engine::Node& room, Scenario& card);

bool IsMiniGameAvailableForType(SCENARIO_MINI_GAME type);
float GetMiniGameWidth(SCENARIO_MINI_GAME type);  // 0 for NONE

// Null when it is not available.
Engine::Node* InstantiateMiniGame(SCENARIO_MINI_GAME type, Engine::Node& room, Scenario& card);

// The line below each mini-game:
//     static const MiniGames::Entry entry({SCENARIO_MINI_GAME::THESEUS, SCENARIO_MINI_GAME::ESCAPE_SHELTER}, MakeMaze);
struct Entry {
    Entry(std::initializer_list<SCENARIO_MINI_GAME> types, MakeMiniGame make);
};

}  // namespace MiniGames
}  // namespace Tavrine
