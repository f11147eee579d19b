#pragma once

#include "Basics.h"

namespace Tavrine {

// From raw layers to a clip: a small room, a clean start and end, and this loudness in LUFS.
Samples Finish(const Samples& sound, double room, double loudness);

// The loudest 400 ms after ITU-R BS.1770, in LUFS. A shorter sound counts as followed by silence.
double Loudness(const Samples& sound);

}  // namespace Tavrine
