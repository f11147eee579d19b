#pragma once

namespace Tavrine {

// The full-screen takeovers: what has the whole screen to itself between lives and outside of time.
enum class DARKLY_TYPE : int {
    STATS = 1,         // after a death: the stone, and what the life came to
    CHOOSE_LIFE = 2,   // the next one
    TIME_MACHINE = 3,  // or the same one, some time ago
};

}  // namespace Tavrine
