/*
 * Keeps a table from each kind of mini-game to the function that builds its view. Entry objects
 * fill it as they are constructed, and the card's kind is then looked up in it to build the game.
 */
#include "ui/minigames/MiniGames.h"

#include "scenarios/framework/Scenario.h"

namespace Tavrine::MiniGames {

static std::map<SCENARIO_MINI_GAME, MakeMiniGame>& Makers() {
    // A static inside the function exists from the first call on, so entries in other source files
    // can register in whatever order they are initialised.
    static std::map<SCENARIO_MINI_GAME, MakeMiniGame> makers;
    return makers;
}

Entry::Entry(std::initializer_list<SCENARIO_MINI_GAME> types, MakeMiniGame make) {
    // A kind registered twice keeps the later maker.
    for (const SCENARIO_MINI_GAME type : types) Makers()[type] = make;
}

bool IsMiniGameAvailableForType(SCENARIO_MINI_GAME type) {
    return Makers().contains(type);
}

float GetMiniGameWidth(SCENARIO_MINI_GAME type) {
    switch (type) {
        using enum SCENARIO_MINI_GAME;
        case NONE:
            return 0;
        case ESCAPE_HOUSEHOLD:
            return 900;
        case HEIRLOOM:
            return 990;
        case SCAVENGE:
            return 1061;
        case BURGLARY:
        case MINESWEEPER:
        case SECOND_RIOT:
        case IQ_TEST:
        case PORCH_PIRATE:
        case SEWER:
        case RIOT:
        case ESCAPE_VET:
            return 1142;
        case MEMORY:
            return 1150;
        case STREET_CHASE:
            return 1200;
        default:
            return 942;
    }
}

Engine::Node& InstantiateMiniGame(Engine::Node& room, Scenario& card) {
    // at() throws std::out_of_range for a kind that has no entry.
    return Makers().at(card.MiniGame)(room, card);
}

}  // namespace Tavrine::MiniGames
