#pragma once

namespace Tavrine::Speed {

// Plays the real screens for that many minutes of the stage's time, as fast as it can, mostly ageing and answering and
// now and then pressing anywhere. Prints how long the frames took and how much memory the program needed.
void PlayAnEvening(int minutes, int pixelsWide);

void RegisterMiniGames();  // once all of them are known

}  // namespace Tavrine::Speed
