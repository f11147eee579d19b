#pragma once

// How rules say "a little better" or "much worse": with a score from -6 to 6 that stands for points of an attribute.
namespace Tavrine::GameReference {

// 4, 8, 16, 30, 50 or 100 points for 1 to 6, the same negated for -1 to -6, and one point either way for 0. Any
// other score is an error and moves nothing.
int AttributeAdjustmentPointsForImpactScore(int impactScore);

// Adds the points of the score to an attribute, which stays between 0 and 100.
void Impact(float& attribute, int impactScore);

// The drift of an attribute over time, as a score: one time in five a step up or down, else 0.
int AttributeImpactSkewPositive();
int AttributeImpactSkewNegative();
int AttributeImpactSkewNeutral();

}  // namespace Tavrine::GameReference
