/*
 * Turns impact scores into points, adds them to attributes and draws the scores for slow drift.
 * The skew functions return scores and not points, so a result of 1 is worth 4 points once Impact
 * has looked it up.
 */
#include "core/Impacts.h"

#include <algorithm>

#include "core/Random.h"
#include "engine/Log.h"

namespace Tavrine::GameReference {

int AttributeAdjustmentPointsForImpactScore(int impactScore) {
    constexpr int POINTS[] = {0, 4, 8, 16, 30, 50, 100};
    // 0 is settled before the table is read, so POINTS[0] only keeps the index equal to the score.
    // The draw gives 0 or 1, hence 1 or -1 point with equal chance.
    if (impactScore == 0) return GetRandomNumber(0, 2) == 0 ? 1 : -1;
    if (impactScore < -6 || impactScore > 6) {
        Log::Error("There is no impact score " + std::to_string(impactScore) + ": they go from -6 to 6");
        return 0;
    }
    // The table holds positive scores only: -3 reads POINTS[3] and gives -16.
    return impactScore > 0 ? POINTS[impactScore] : -POINTS[-impactScore];
}

void Impact(float& attribute, int impactScore) {
    const int points = AttributeAdjustmentPointsForImpactScore(impactScore);
    // The sum is cut off at the ends: 95 with a score of 2 would be 103 and becomes 100.
    attribute = std::clamp(attribute + static_cast<float>(points), 0.0f, 100.0f);
}

int AttributeImpactSkewPositive() {
    return GetRandomNumber(0, 5) == 0 ? 1 : 0;
}

int AttributeImpactSkewNegative() {
    return GetRandomNumber(0, 5) == 0 ? -1 : 0;
}

// As a score, 0 is not a standstill: Impact still moves the attribute by one point up or down.
int AttributeImpactSkewNeutral() {
    return 0;
}

}  // namespace Tavrine::GameReference
