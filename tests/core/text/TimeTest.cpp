/*
 * Pins down how dates are written and read back, and how elapsed time, countdowns, ages and star
 * signs are put into words. The tests share a fixture that stops the clock, so whatever counts
 * from the present has a fixed answer. Text that cannot be read must come back as that same
 * present, with a callback reporting the failure.
 */
#include <gtest/gtest.h>

#include "core/text/Time.h"

using namespace Tavrine;
using namespace Tavrine::GameReference;
using namespace std::chrono;

namespace {

// The clock stands at the last minute of 2023.
class Time : public testing::Test {
protected:
    // Runs before each test body; the destructor passes an empty value, so that NOW is not left
    // standing for later tests in this process.
    Time() { TimeFormatter::StopClockAt(NOW); }
    ~Time() override { TimeFormatter::StopClockAt({}); }

    static constexpr DateTime NOW = local_days(2023y / December / 31) + 23h + 59min;
};

}  // namespace

TEST_F(Time, DatesSurviveAsTexts) {
    EXPECT_EQ(TimeFormatter::SetDateString(NOW), "12/31/2023 11:59 PM");
    // Hours 0 and 12 are both written as 12 and differ in AM and PM alone.
    for (const int hour : {0, 1, 11, 12, 13, 23}) {
        const DateTime date = local_days(2024y / February / 29) + hours(hour) + 7min;
        EXPECT_EQ(TimeFormatter::SafeConvert(TimeFormatter::SetDateString(date)), date) << hour;
    }
}

TEST_F(Time, ReadsTheUsualFormsOfADate) {
    const DateTime day = local_days(2023y / March / 5);
    const std::pair<const char*, DateTime> cases[] = {
        {"March 5, 2023", day},
        {"Mar 5, 2023 12:10 AM", day + 10min},
        {"03/05/2023", day},
        {"3/5/2023 11:59:30 PM", day + 23h + 59min + 30s},
        {"03/05/2023 17:00", day + 17h},
        {"2023-03-05", day},
        {"2023-03-05T08:01:02Z", day + 8h + 1min + 2s},
    };
    for (const auto& [text, moment] : cases) EXPECT_EQ(TimeFormatter::SafeConvert(text), moment) << text;
}

TEST_F(Time, WhatIsNoDateCountsAsNow) {
    // 13 is no hour beside PM, February has no 30th, and the last year is too big for 32 bits.
    for (const char* text :
         {"", "never", "Smarch 5, 2023", "02/30/2023 11:59 PM", "12/31/2023 13:59 PM", "99999999999/1/1 1:1 AM"}) {
        bool failed = false;
        EXPECT_EQ(TimeFormatter::SafeConvert(text, [&] { failed = true; }), NOW) << text;
        EXPECT_TRUE(failed) << text;
    }
}

TEST_F(Time, CountsWhatHasPassedAndWhatRemains) {
    EXPECT_EQ(MinutesSinceDate(NOW - 119s), 1);
    EXPECT_EQ(HoursSinceDate(NOW + 3h), -3);

    // 90000 seconds are a day and an hour, but from one day on the hours are left out. 270 is 4 *
    // 60 + 30, and a countdown that has run out shows zero.
    struct {
        int Seconds;
        const char *WithSeconds, *Without;
    } countdowns[] = {{90000, "1 day", "1 day"},   {172800, "2 days", "2 days"},
                      {3600, "1h 0m 0s", "1h 0m"}, {270, "4m 30s", "4m"},
                      {59, "59s", "0m"},           {-5, "0s", "0m"}};
    for (const auto& countdown : countdowns) {
        EXPECT_EQ(GetCountdownDisplayStringForSecondsAndIncludeSeconds(countdown.Seconds, true), countdown.WithSeconds);
        EXPECT_EQ(GetCountdownDisplayStringForSecondsAndIncludeSeconds(countdown.Seconds, false), countdown.Without);
    }

    // One age-up is three months: 5 of them make 15 months, a year and three.
    const char* periods[] = {"0 months", "3 months", "6 months", "9 months", "1 year", "1 year, 3 months"};
    for (int ageUps = 0; ageUps < 6; ageUps++) EXPECT_EQ(GetStringForTimePeriodWithAgeUps(ageUps), periods[ageUps]);
    EXPECT_EQ(GetStringForTimePeriodWithAgeUps(8), "2 years");
}

TEST_F(Time, KnowsTheStars) {
    const auto sign = [](year_month_day date) { return GetStarSignForDate(local_days(date)); };
    // The dates stand on both sides of a change of sign. Capricorn runs across New Year, so it
    // covers the end of one year and the start of the next.
    EXPECT_EQ(sign(2023y / December / 21), "Sagittarius");
    EXPECT_EQ(sign(2023y / December / 22), "Capricorn");
    EXPECT_EQ(sign(2023y / January / 19), "Capricorn");
    EXPECT_EQ(sign(2023y / January / 20), "Aquarius");
    EXPECT_EQ(GetBirthdayStringForDate(local_days(2023y / March / 5)), "March 5");
}
