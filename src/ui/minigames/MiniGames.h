#pragma once

#include <initializer_list>

#include "engine/Node.h"
#include "minigames/MiniGame.h"

namespace Tavrine {

class Scenario;

// The mini-games that can be played on a card. The card of any other kind offers an "OK" in its place.
namespace MiniGames {

// Builds the card's game into the room that the card has for it. Its height and its scale say how much room it takes.
using MakeMiniGame = Engine::Node& (*)(Engine::Node& room, Scenario& card);

bool IsMiniGameAvailableForType(SCENARIO_MINI_GAME type);
float GetMiniGameWidth(SCENARIO_MINI_GAME type);  // 0 for NONE

Engine::Node& InstantiateMiniGame(Engine::Node& room, Scenario& card);  // throws when it can't be set up

// The line below each mini-game:
//     const MiniGames::Entry entry({SCENARIO_MINI_GAME::SEWER}, MiniGames::Make<MiniGameSewer>);
struct Entry {
    Entry(std::initializer_list<SCENARIO_MINI_GAME> types, MakeMiniGame make);
};

template <class View>
Engine::Node& Make(Engine::Node& room, Scenario& card) {
    return room.Add<View>(card);
}

}  // namespace MiniGames
}  // namespace Tavrine
