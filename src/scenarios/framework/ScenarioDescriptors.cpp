/*
 * Works out colours for a card's bars and amounts for its sliders. RoundAmount is the common step:
 * the text beside a slider passes through it, and so does the answer that the chain hands to the
 * card, which keeps the two in agreement.
 */
#include "scenarios/framework/ScenarioDescriptors.h"

#include <algorithm>
#include <cmath>

#include "core/text/Numbers.h"
#include "world/telling/Money.h"

namespace Tavrine {

Colour ScenarioBarGraph::GraphColor() const {
    return GameReference::GetUIBarGraphColorForValueAndColorScheme(value, colorScheme);
}

// The step follows the width of the range, not the amount: 0 to 2500 moves in steps of 50.
int ScenarioSlider::IntToRoundTo() const {
    const double range = MaxAmount - MinAmount;
    if (range >= 100000) return 1000;
    if (range >= 10000) return 100;
    if (range >= 1000) return 50;
    if (range >= 500) return 10;
    if (range >= 100) return 5;
    return 1;
}

// The ends stay exact even when they are no multiples of the step.
double ScenarioSlider::RoundAmount(double amount) const {
    if (std::abs(amount - MaxAmount) < 0.01 || std::abs(amount - MinAmount) < 0.01) return amount;
    const double step = IntToRoundTo();
    // From 0 to 1234 the step is 50: 1220 becomes 1200, while 1225 rounds up to 1250 and is
    // clamped to 1234.
    return std::clamp(std::floor(amount / step + 0.5) * step, MinAmount, MaxAmount);
}

double ScenarioSlider::StartingAmount() const {
    // Zero or less means that no amount was given. The percentage is a fraction: 0.25 between 100
    // and 500 starts at 200.
    if (DefaultSelectedAmount > 0) return DefaultSelectedAmount;
    return MinAmount + (MaxAmount - MinAmount) * std::clamp(DefaultSelectedPercentage, 0.0f, 1.0f);
}

std::string ScenarioSlider::GetFormattedStringForAmount(double amount) const {
    amount = RoundAmount(amount);
    return UseCurrency ? GameReference::CurrencyStringForAmount(amount)
                       : GameReference::NumberGroupingStringForAmount(static_cast<int64_t>(amount));
}

}  // namespace Tavrine
