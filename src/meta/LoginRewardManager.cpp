/*
 * Grants the daily reward when a session starts on another calendar day than the last one, and
 * records the session and the offline flag in GameVars.
 */
#include "meta/LoginRewardManager.h"

#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "meta/GameVars.h"

namespace Tavrine::LoginRewardManager {

static std::chrono::month_day DayOfYear(DateTime moment) {
    const std::chrono::year_month_day day(std::chrono::floor<std::chrono::days>(moment));
    return day.month() / day.day();
}

// After a reward that was earned offline the next one needs the internet.
std::optional<LoginReward> CheckForAvailableLoginRewardOnNewSession() {
    GameVars& vars = GameManager::Vars();
    const DateTime now = TimeFormatter::Now();
    const bool online = GameManager::Inst().Services->IsOnline();
    std::optional<LoginReward> reward;
    if (DayOfYear(TimeFormatter::SafeConvert(vars.LoginRewardDateOfLastSession)) != DayOfYear(now) &&
        (online || !vars.LoginRewardLastEarnedOffline)) {
        // The flag changes only with a reward, so after an offline one further offline days bring
        // nothing until an online session on a new day.
        vars.LoginRewardLastEarnedOffline = !online;
        reward = LoginReward{DateOfMidnightTonight()};
    }
    // Moves on even without a reward: a day refused offline can't be claimed online later that
    // day.
    vars.LoginRewardDateOfLastSession = TimeFormatter::SetDateString(now);
    vars.SaveGameVars();
    return reward;
}

DateTime DateOfMidnightTonight() {
    return std::chrono::floor<std::chrono::days>(TimeFormatter::Now()) + std::chrono::days(1);
}

}  // namespace Tavrine::LoginRewardManager
