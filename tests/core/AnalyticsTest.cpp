/*
 * Collects what the logging calls hand to Receiver and compares the cleaned texts and the order of
 * the services.
 */
#include <gtest/gtest.h>

#include "core/UIAnalyticsManager.h"

using namespace Tavrine::UIAnalyticsManager;

TEST(Analytics, EventsLeaveInOneSafeForm) {
    std::vector<std::string> sent;
    Receiver = [&](SDKInteraction service, const std::string& name, const Parameters& parameters) {
        sent.push_back(std::to_string(static_cast<int>(service)) + " " + name);
        for (const auto& [key, value] : parameters) sent.back() += " " + key + "=" + value;
    };
    LogEvent("Game Over!", {{std::string(45, 'K'), "Crème\tbrûlée 2"}, {"long", "!" + std::string(120, 'v')}});
    LogAttributionEvent("Left As Is");
    // The lambda refers to the local sent, so it must be gone before the test returns.
    Receiver = nullptr;

    // Stripping comes before cutting: the "!" goes first, leaving 100 v's, not 99.
    const std::string event = " game_over " + std::string(40, 'k') + "=crmebrle_2 long=" + std::string(100, 'v');
    EXPECT_EQ(sent, (std::vector<std::string>{"1" + event, "0" + event, "2 Left As Is", "0 Left As Is"}));
}
