/*
 * Checks how the log joins the lines of one age up into a single entry and begins another after
 * IncrementAge.
 */
#include <gtest/gtest.h>

#include "world/life/LifeLog.h"

using namespace Tavrine;

TEST(LifeLog, PutsLinesOfOneAgeUpTogether) {
    LifeLog log;
    log.QueueBlankLine();  // nothing to be separated from yet
    log.Log("Hello.");
    log.Log("");
    log.Log("Bye.");
    log.QueueBlankLine();
    log.QueueBlankLine();
    // The comma before the full stop is dropped, and two queued blank lines make one.
    log.Log("Hi,.");
    EXPECT_EQ(log.LogArray, std::vector<std::string>{"Hello.\nBye.\n\nHi."});

    // A blank line still queued must not open the next entry.
    log.QueueBlankLine();
    log.IncrementAge();
    EXPECT_FALSE(log.HasContentBeenAddedToCurrentYear());
    log.Log("A new quarter.");
    EXPECT_EQ(log.LogArray.back(), "A new quarter.");
}
