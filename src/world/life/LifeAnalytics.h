#pragma once

#include <string>

namespace Tavrine {

class Life;

// What the makers learn of a life, should anybody listen (see UIAnalyticsManager).
namespace LifeAnalytics {

void ReportStart(const std::string& type);  // "random", "custom", "repeat", "kennel"
void ReportEnd(const Life& life);

}  // namespace LifeAnalytics
}  // namespace Tavrine
