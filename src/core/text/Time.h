#pragma once

#include <chrono>
#include <functional>
#include <optional>
#include <string>
#include <string_view>

namespace Tavrine {

// A moment on the player's own clock.
using DateTime = std::chrono::local_seconds;

// Dates that are kept as texts.
namespace TimeFormatter {

// The game's only clock. Tests and simulated lives stop it at a moment of their choice.
DateTime Now();
void StopClockAt(std::optional<DateTime> moment);

std::string SetDateString(DateTime date);  // "12/31/2023 11:59 PM"

// Reads such a text back, and the other usual forms of a date, with or without the time of day. What is no date
// counts as now, and `failed` is called.
DateTime SafeConvert(std::string_view text, const std::function<void()>& failed = nullptr);

}  // namespace TimeFormatter

namespace GameReference {

// ---- Elapsed and remaining time

int MinutesSinceDate(DateTime date);
std::string GetCountdownDisplayStringForSecondsAndIncludeSeconds(int seconds, bool includeSeconds);  // "2h 5m"
std::string GetStringForTimePeriodWithAgeUps(int ageUps);  // "2 years, 6 months"

// ---- The calendar

std::string GetStringForMonth(int month);             // 1 is "January"
std::string GetBirthdayStringForDate(DateTime date);  // "March 5"

}  // namespace GameReference

// The game keeps no seasons; what belongs to one asks here.
namespace HolidayInterface {

constexpr bool IsHalloweenSeason() {
    return false;
}

}  // namespace HolidayInterface

// ---- Nothing in the game asks for this today

namespace GameReference {

int HoursSinceDate(DateTime date);
DateTime GetRandomCalendarDate();  // within the coming year
std::string GetStarSignForDate(DateTime date);

}  // namespace GameReference

enum class HOLIDAY_TYPE { NONE = 0, CHRISTMAS = 1, HALLOWEEN = 2, NEW_YEARS = 3 };

namespace HolidayInterface {

constexpr bool IsSomeHolidaySeason() {
    return false;
}
constexpr bool IsChristmasSeason() {
    return false;
}
constexpr bool IsNewYearsSeason() {
    return false;
}
std::string GetHolidayStringForType(HOLIDAY_TYPE type);

}  // namespace HolidayInterface
}  // namespace Tavrine
