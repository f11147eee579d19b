#pragma once

#include "minigames/MiniGameRules.h"

namespace Tavrine {

// Somebody who is pushed up and falls back. Both numbers count upward.
struct Jumper {
    float Height = 0;
    float Speed = 0;  // in a second

    float HeightAfter(float steps) const { return Height + Speed * steps * MiniGameRules::StepSeconds; }

    void Fall(float gravity) {  // for one step
        const float lost = gravity * MiniGameRules::StepSeconds;
        Height += (Speed - lost / 2) * MiniGameRules::StepSeconds;
        Speed -= lost;
    }
};

}  // namespace Tavrine
