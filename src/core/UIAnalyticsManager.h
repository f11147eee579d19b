#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

// The one door through which the game tells what players do with it. Events leave in one safe form, and only when
// somebody listens: by itself the game keeps nothing and sends nothing.
namespace Tavrine::UIAnalyticsManager {

using Parameters = std::vector<std::pair<std::string, std::string>>;

// Operators count by these names.
enum class SDKInteraction { CloudAnalytics = 0, EventAnalytics = 1, Attribution = 2, AdMediation = 3, GameMetrics = 4 };

// Takes an event to one service. Empty while there is none.
extern std::function<void(SDKInteraction service, const std::string& name, const Parameters& parameters)> Receiver;

// Lower case, underscores for blanks, nothing but ASCII letters and digits besides, and no longer than that.
std::string ScrubString(std::string_view text, size_t maxCharacters);

void LogEvent(std::string_view name, const Parameters& parameters = {});
void LogAttributionEvent(const std::string& name);  // goes out as it is

}  // namespace Tavrine::UIAnalyticsManager
