#pragma once

namespace Tavrine {

// The game on the current card has written its outcome: the card acts on it and closes, and what it has put behind
// itself comes next. A card that fails at this is logged and closes all the same.
void ExitMiniGame();

}  // namespace Tavrine
