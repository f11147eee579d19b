/*
 * Cleans event names and parameters and hands them to the installed Receiver, once for each
 * service addressed. Without a Receiver both log functions return before doing any work.
 */
#include "core/UIAnalyticsManager.h"

#include "core/text/Letters.h"

namespace Tavrine::UIAnalyticsManager {

constexpr size_t LongestName = 40, LongestValue = 100;

// Taking the type from the header's declaration keeps the two from drifting apart.
decltype(Receiver) Receiver;

// The order matters: capitals and blanks are converted before the filter would drop them, and the
// cut comes last so that dropped characters don't use up the limit. "New Life!" becomes
// "new_life".
std::string ScrubString(std::string_view text, size_t maxCharacters) {
    std::string scrubbed = Letters::ToLower(text);
    std::ranges::replace(scrubbed, ' ', '_');
    std::erase_if(scrubbed, [](char c) { return !(c >= 'a' && c <= 'z') && !(c >= '0' && c <= '9') && c != '_'; });
    return scrubbed.substr(0, maxCharacters);
}

// Keys that become equal by scrubbing both stay, since Parameters is a list and not a map.
void LogEvent(std::string_view name, const Parameters& parameters) {
    if (!Receiver) return;
    Parameters scrubbed;
    for (const auto& [key, value] : parameters) {
        scrubbed.emplace_back(ScrubString(key, LongestName), ScrubString(value, LongestValue));
    }
    for (const auto service : {SDKInteraction::EventAnalytics, SDKInteraction::CloudAnalytics}) {
        Receiver(service, ScrubString(name, LongestName), scrubbed);
    }
}

void LogAttributionEvent(const std::string& name) {
    if (!Receiver) return;
    for (const auto service : {SDKInteraction::Attribution, SDKInteraction::CloudAnalytics}) {
        Receiver(service, name, {});
    }
}

}  // namespace Tavrine::UIAnalyticsManager
