/*
 * Keeps the player's wall clock as plain seconds and turns such moments, durations and calendar
 * days into text, and dates back from it. SafeConvert runs Parse, where ReadDay moves the text on
 * and ReadClock takes what is left; SetDateString writes a form that this pair can read. Now is
 * the base of the elapsed times and the fallback for unreadable dates, and stoppedAt overrides it
 * while it holds a value.
 */
#include "core/text/Time.h"

#include <ctime>

#include "core/Random.h"
#include "core/text/English.h"

namespace Tavrine {

using namespace std::chrono;

namespace {

std::optional<DateTime> stoppedAt;

// 1 for "January" or "Jan"; 0 for anything else.
int MonthNamed(std::string_view word) {
    for (int month = 1; month <= 12; month++) {
        const std::string name = GameReference::GetStringForMonth(month);
        // Any beginning of three letters or more will do, so "Sept" is 9. Two would not tell June
        // from July.
        if (word.size() >= 3 && GameReference::FastCompareStringWithString(word, name.substr(0, word.size())))
            return month;
    }
    return 0;
}

// "12/31/2023", "2023-12-31", "December 31, 2023" or "Dec 31, 2023". The text moves on behind it.
std::optional<local_days> ReadDay(const char*& text) {
    int years = 0, months = 0, days = 0, length = 0;
    char name[10] = "";
    // Each form must yield all three fields; %n fills length but isn't counted. A failed try may
    // leave values behind: "2023-12-31" puts 20 into months on the second try, and the third
    // overwrites it.
    if (sscanf(text, " %9[A-Za-z] %2d, %4d%n", name, &days, &years, &length) == 3)
        months = MonthNamed(name);
    else if (sscanf(text, "%2d/%2d/%4d%n", &months, &days, &years, &length) != 3 &&
             sscanf(text, "%4d-%2d-%2d%n", &years, &months, &days, &length) != 3)
        return {};
    text += length;
    // ok() turns down days such as February 30, and month 0, which MonthNamed gives for an unknown
    // word.
    const year_month_day date = year(years) / months / days;
    if (!date.ok()) return {};
    return local_days(date);
}

// What follows a day: " 11:59 PM", " 11:59:00 PM", " 23:59", "T23:59:00", or nothing for midnight.
std::optional<seconds> ReadClock(const char* text) {
    if (*text == 0) return 0s;
    int hour = 0, minute = 0, second = 0, length = 0;
    // The skipped "T" or blank isn't counted, so 2 means hour and minute. length is set behind the
    // minutes and again behind the seconds if there are any; for " 11:59 PM" it is 6, which leaves
    // " PM".
    if (sscanf(text, "%*1[T ]%2d:%2d%n:%2d%n", &hour, &minute, &length, &second, &length) < 2) return {};
    const std::string_view half = text + length;
    if (half == " AM" || half == " PM") {
        if (hour < 1 || hour > 12) return {};
        // 12 AM becomes 0, 12 PM stays 12 and 11 PM becomes 23.
        hour = hour % 12 + (half == " PM" ? 12 : 0);
    }
    if (hour < 0 || hour > 23 || minute < 0 || minute > 59 || second < 0 || second > 59) return {};
    return hours(hour) + minutes(minute) + seconds(second);
}

std::optional<DateTime> Parse(const char* text) {
    const std::optional<local_days> midnight = ReadDay(text);
    const std::optional<seconds> clock = midnight ? ReadClock(text) : std::nullopt;
    if (!clock) return {};
    return *midnight + *clock;
}

int Saturated(int64_t count) {
    return static_cast<int>(
        std::clamp<int64_t>(count, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}

std::string Counted(int count, const char* unit) {
    return std::to_string(count) + " " + unit + (count == 1 ? "" : "s");
}

}  // namespace

DateTime TimeFormatter::Now() {
    if (stoppedAt) return *stoppedAt;
    const std::time_t now = std::time(nullptr);
    std::tm clock{};
    localtime_r(&now, &clock);
    // timegm takes the local fields as if they were UTC. The result counts the seconds that the
    // wall clock shows, not the moment in UTC, which is what DateTime stands for.
    return DateTime(seconds(timegm(&clock)));
}

void TimeFormatter::StopClockAt(std::optional<DateTime> moment) {
    stoppedAt = moment;
}

std::string TimeFormatter::SetDateString(DateTime date) {
    const auto midnight = floor<days>(date);
    const year_month_day calendar(midnight);
    const hh_mm_ss clock(date - midnight);
    const int hour = static_cast<int>(clock.hours().count());
    char text[64];
    // Seconds are dropped here, so a text read back can lie up to 59 seconds earlier.
    snprintf(text, sizeof text, "%02u/%02u/%04d %02d:%02d %s", unsigned(calendar.month()), unsigned(calendar.day()),
             int(calendar.year()), hour % 12 == 0 ? 12 : hour % 12, static_cast<int>(clock.minutes().count()),
             hour < 12 ? "AM" : "PM");
    return text;
}

DateTime TimeFormatter::SafeConvert(std::string_view text, const std::function<void()>& failed) {
    if (const auto moment = Parse(std::string(text).c_str())) return *moment;
    if (failed) failed();
    return Now();
}

namespace GameReference {

int MinutesSinceDate(DateTime date) {
    return Saturated(duration_cast<minutes>(TimeFormatter::Now() - date).count());
}

std::string GetCountdownDisplayStringForSecondsAndIncludeSeconds(int seconds, bool includeSeconds) {
    seconds = std::max(seconds, 0);
    if (seconds >= 86400) return Counted(seconds / 86400, "day");
    const int hours = seconds / 3600, minutes = seconds / 60 % 60;
    std::string text;
    if (hours > 0) text = std::to_string(hours) + "h ";
    // Minutes are shown even as 0 behind hours, or where no seconds follow: 3605 gives "1h 0m 5s"
    // with seconds, and 0 without them gives "0m".
    if (hours > 0 || minutes > 0 || !includeSeconds) text += std::to_string(minutes) + "m";
    if (includeSeconds) text += (text.empty() ? "" : " ") + std::to_string(seconds % 60) + "s";
    return text;
}

std::string GetStringForTimePeriodWithAgeUps(int ageUps) {
    // Each age-up is three months: 10 gives 10 / 4 = 2 years and 10 % 4 * 3 = 6 months.
    const std::string months = Counted(ageUps % 4 * 3, "month");
    if (ageUps <= 3) return months;
    const std::string years = Counted(ageUps / 4, "year");
    return ageUps % 4 == 0 ? years : years + ", " + months;
}

std::string GetStringForMonth(int month) {
    static constexpr const char* NAMES[] = {"January", "February", "March",     "April",   "May",      "June",
                                            "July",    "August",   "September", "October", "November", "December"};
    return month >= 1 && month <= 12 ? NAMES[month - 1] : "";
}

std::string GetBirthdayStringForDate(DateTime date) {
    const year_month_day calendar(floor<days>(date));
    return GetStringForMonth(unsigned(calendar.month())) + " " + std::to_string(unsigned(calendar.day()));
}

// ---- Nothing in the game asks for this today

int HoursSinceDate(DateTime date) {
    return Saturated(duration_cast<hours>(TimeFormatter::Now() - date).count());
}

DateTime GetRandomCalendarDate() {
    return TimeFormatter::Now() + seconds(GetRandomNumber(0, 365 * 86400));
}

std::string GetStarSignForDate(DateTime date) {
    // The sign that a month begins with, and its last day there.
    static constexpr struct {
        const char* Sign;
        unsigned LastDay;
    } MONTHS[] = {{"Capricorn", 19}, {"Aquarius", 18}, {"Pisces", 20},  {"Aries", 19},
                  {"Taurus", 20},    {"Gemini", 20},   {"Cancer", 22},  {"Leo", 22},
                  {"Virgo", 22},     {"Libra", 22},    {"Scorpio", 21}, {"Sagittarius", 21}};
    const year_month_day calendar(floor<days>(date));
    const unsigned month = unsigned(calendar.month()) - 1;
    // Past the last day the next month's sign holds: March 21 is Aries, and December 25 wraps from
    // 11 to 0, Capricorn.
    return unsigned(calendar.day()) <= MONTHS[month].LastDay ? MONTHS[month].Sign : MONTHS[(month + 1) % 12].Sign;
}

}  // namespace GameReference

std::string HolidayInterface::GetHolidayStringForType(HOLIDAY_TYPE type) {
    switch (type) {
        case HOLIDAY_TYPE::CHRISTMAS:
            return "Christmas";
        case HOLIDAY_TYPE::HALLOWEEN:
            return "Halloween";
        case HOLIDAY_TYPE::NEW_YEARS:
            return "New Years";
        default:
            return "";
    }
}

}  // namespace Tavrine
