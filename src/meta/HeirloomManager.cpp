/*
 * Answers questions about collected heirlooms from the saved game variables and picks ribbon
 * pictures by rarity, while finding and acquiring heirlooms do nothing.
 */
#include "meta/HeirloomManager.h"

#include <set>

#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "data/Things.h"
#include "meta/GameVars.h"
#include "meta/LoginRewardManager.h"

namespace Tavrine::HeirloomManager {

SimHeirloom* GenerateAnHeirloom() {
    return nullptr;
}

std::optional<DateTime> DateOfNextHeirloom() {
    // Offline there is no date at all; online it is the same midnight that the login rewards use.
    if (!GameManager::Inst().Services->IsOnline()) return std::nullopt;
    return LoginRewardManager::DateOfMidnightTonight();
}

int NumHeirloomsFound() {
    const auto& found = GameManager::Vars().CollectedHeirloomsArray;
    // The set removes repeats, so a list with one heirloom twice and another once counts as 2.
    return static_cast<int>(std::set(found.begin(), found.end()).size());
}

std::string GetBadgeImageForHeirloomData(const DataHeirloom& heirloom) {
    return GetBadgeImageForCommonness(heirloom.CommonnessScore);
}

std::string GetBadgeImageForCommonness(int commonnessScore) {
    // Lower scores are rarer. Anything outside 1 to 5, including 0 and negative scores, gets no
    // ribbon.
    switch (commonnessScore) {
        case 1:
            return "kv9_tableHeirloomSuperRare";
        case 2:
        case 3:
            return "kv9_tableHeirloomVeryRare";
        case 4:
        case 5:
            return "kv9_tableHeirloomRare";
        default:
            return "";
    }
}

// ---- Nothing in the game asks for this today

void AcquireHeirloom(const SimHeirloom&) {}

}  // namespace Tavrine::HeirloomManager
