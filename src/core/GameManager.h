#pragma once

#include <memory>

#include "core/Types.h"
#include "core/UIManager.h"
#include "scenarios/framework/ScenarioChain.h"

namespace Tavrine {

class Life;

// The one long-lived owner: the edition, the life being lived, the cards on their way and the door to the screen.
class GameManager {
public:
    static GameManager& Inst();

    static GAME Game;     // which edition this is
    static bool DevMode;  // the makers' own tests; never in a player's game

    std::shared_ptr<Tavrine::Life> Life;
    ScenarioChain Chain;

    // Never null: a screen that shows nothing stands here until there is a window.
    UIManager* Screen = &noScreen;

private:
    UIManager noScreen;
};

}  // namespace Tavrine
