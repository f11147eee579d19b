/*
 * Draws from the shared generator to check the range of its numbers and that a seed repeats what
 * follows it.
 */
#include <gtest/gtest.h>

#include "core/Random.h"

using namespace Tavrine::GameReference;

TEST(Random, StaysWithinItsBounds) {
    // From a minimum of 0 the maximum is left out: {0, 2} gives 0 and 1. From -3 it is included,
    // so {-3, 0} reaches 0. A maximum below the minimum gives the minimum, as {9, 4} gives 9.
    struct {
        int Min, Max, Lowest, Highest;
    } cases[] = {{0, 2, 0, 1}, {0, 1, 0, 0}, {0, -5, 0, 0}, {7, 7, 7, 7}, {-3, 0, -3, 0}, {9, 4, 9, 9}};
    for (const auto& bounds : cases) {
        int lowest = 1000, highest = -1000;
        for (int i = 0; i < 500; i++) {
            const int drawn = GetRandomNumber(bounds.Min, bounds.Max);
            lowest = std::min(lowest, drawn);
            highest = std::max(highest, drawn);
        }
        EXPECT_EQ(lowest, bounds.Lowest) << bounds.Min << ", " << bounds.Max;
        EXPECT_EQ(highest, bounds.Highest) << bounds.Min << ", " << bounds.Max;
    }
}

TEST(Random, ASeedRepeatsEverything) {
    SeedRandom(7);
    const std::string first = GetRandomIdentifier();
    SeedRandom(7);
    EXPECT_EQ(GetRandomIdentifier(), first);
    EXPECT_EQ(first.size(), 20u);
}
