#pragma once

#include <string>

#include "scenarios/framework/ScenarioDescriptors.h"

namespace Tavrine {

struct DataBoost;

// When the hero's weakest attribute sinks low, the main screen now and then offers to raise it.
namespace BoostInterface {

// The offer to make now; null: none.
const DataBoost* GetAvailableBoost();
// Whether a yes must be paid for by watching an advertisement.
bool RequireRewardedVideo();
std::string StringForAttribute(BOOST_ATTRIBUTE attribute);
// The impact score of an accepted offer.
int BoostImpactForAttributeAfterWatchingAd(BOOST_ATTRIBUTE attribute, bool afterAd);

}  // namespace BoostInterface
}  // namespace Tavrine
