#pragma once

#include <string>

#include "engine/Log.h"

namespace Tavrine {

// For names and whatever else is put together from several tables: draws again while the result doesn't fit,
// at most a hundred times. Then the last one has to do, and the log says so. Where the choices are known
// beforehand, leave out those that don't fit and draw once.
template <class Draw, class Fits>
auto DrawFitting(const char* what, Draw draw, Fits fits) {
    auto drawn = draw();
    for (int tries = 1; !fits(drawn); tries++) {
        if (tries == 100) {
            Log::Warning(std::string("the tables have too few ") + what);
            break;
        }
        drawn = draw();
    }
    return drawn;
}

}  // namespace Tavrine
