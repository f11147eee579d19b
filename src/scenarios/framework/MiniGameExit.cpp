/*
 * Ends the game on the current card, lets the chain dismiss that card, and does nothing when there
 * is none.
 */
#include "scenarios/framework/MiniGameExit.h"

#include "app/GameManager.h"
#include "core/Log.h"
#include "core/Sounds.h"
#include "lists/LifeInterface.h"
#include "scenarios/framework/Scenario.h"

namespace Tavrine {

void ExitMiniGame() {
    GameManager& game = GameManager::Inst();
    // This shared pointer keeps the card alive while it acts, whatever becomes of the chain.
    const std::shared_ptr<Scenario> card = game.Chain.Current();
    if (!card) return;
    try {
        card->MiniGameCompleted();
        LifeInterface::RefreshUI();
    } catch (const std::exception& error) {
        Log::Error(std::string(card->ClassName) + " failed to end its game: " + error.what());
    }
    game.Screen->PlaySound(SOUND::DISMISS_BUTTON);
    game.Chain.Dismiss();
}

}  // namespace Tavrine
