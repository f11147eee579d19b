#pragma once

#include "Recipe.h"

namespace Tavrine {

// One turn of a layer, by its block: a throat ("voice"), a thing that is hit ("struck"), moving "air" or a "whistle".
// Levels are free: the whole sound is brought to its class's loudness at the end.
Samples Play(const Layer& layer, size_t count, uint32_t seed);

}  // namespace Tavrine
