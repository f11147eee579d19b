#pragma once

namespace Tavrine {

namespace Engine {
class Stage;
}

// Puts the first picture on the stage: the launch screen. What it doesn't need is loaded in ContinueStart, once the
// player sees it.
void ShowStart(Engine::Stage& stage);
void ContinueStart(Engine::Stage& stage);

// The last of that: what the first age-up and its card would have to wait for.
void LoadAhead();

}  // namespace Tavrine
