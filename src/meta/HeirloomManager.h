#pragma once

#include <optional>
#include <string>

#include "core/text/Time.h"

namespace Tavrine {

struct DataHeirloom;
class SimHeirloom;

// Things handed down from life to life. None is ever found; what earlier games collected stays listed.
namespace HeirloomManager {

SimHeirloom* GenerateAnHeirloom();                                       // null
std::optional<DateTime> DateOfNextHeirloom();                            // none while offline
int NumHeirloomsFound();                                                 // different ones
std::string GetBadgeImageForHeirloomData(const DataHeirloom& heirloom);  // a picture's name, or empty

// The ribbon on a rare thing's picture, for a row's commonness; empty for a common one.
std::string GetBadgeImageForCommonness(int commonnessScore);

// ---- Nothing in the game asks for this today

void AcquireHeirloom(const SimHeirloom& heirloom);

}  // namespace HeirloomManager
}  // namespace Tavrine
