#pragma once

namespace Tavrine {

// Daily life: now and then it adds a line about the hero, the people and the animals around it to the log.
class SimWorld {
public:
    void IncrementAgeAndSuppressLog(bool suppress);
};

}  // namespace Tavrine
