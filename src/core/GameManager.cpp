/*
 * Holds the edition and test switches, and builds the shared manager on first use.
 */
#include "core/GameManager.h"

namespace Tavrine {

GAME GameManager::Game = GAME::RUVALEN;
bool GameManager::DevMode = false;

GameManager& GameManager::Inst() {
    static GameManager manager;
    return manager;
}

}  // namespace Tavrine
