#pragma once

#include <vector>

#include "meta/AchievementManager.h"

namespace Tavrine {

// The table of all achievements, none of them earned.
std::vector<AchievementManager::Section> AllAchievements();

}  // namespace Tavrine
