#pragma once

#include <optional>

#include "core/text/Time.h"

namespace Tavrine {

struct LoginReward {
    DateTime NextRewardDate;
};

// Whether starting the game today earns the daily reward.
namespace LoginRewardManager {

std::optional<LoginReward> CheckForAvailableLoginRewardOnNewSession();
DateTime DateOfMidnightTonight();

}  // namespace LoginRewardManager
}  // namespace Tavrine
