#pragma once

namespace Tavrine::Speed {

// Plays the real screens for that many minutes of the stage's time, as fast as it can: mostly ageing and answering, now
// and then pressing anywhere, and every ten minutes a mini-game and the editors. Prints how long the frames took, where
// the longest were, and how much memory the program needed.
void PlayAnEvening(int minutes, int pixelsWide);

void RegisterMiniGames();  // once all of them are known

}  // namespace Tavrine::Speed
