/*
 * Keeps track of the headwear and sunglasses the player owns and draws new ones by commonness.
 * Ownership is stored in the game variables as two arrays of table indexes written as text, one
 * for each kind. Drawing a piece doesn't make it owned: the caller has to pass its index to the
 * matching Acquire function, which also saves.
 */
#include "meta/AccessoryManager.h"

#include "content/Things.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "meta/GameVars.h"
#include "meta/HeirloomManager.h"

namespace Tavrine::AccessoryManager {

namespace {

void Acquire(std::vector<std::string>& owned, int index) {
    const std::string text = std::to_string(index);
    // A piece that is owned already changes nothing, so the arrays hold no duplicates from here
    // and nothing is saved.
    if (std::find(owned.begin(), owned.end(), text) != owned.end()) return;
    owned.push_back(text);
    GameManager::Vars().SaveGameVars();
}

// One of the common pieces, the commonest most often. Where all are rare, one of those.
template <class Row>
std::vector<std::string> Common(const Table<Row>& table) {
    // The first pass gives weight only to scores of 4 and up: scores 1, 4 and 8 weigh 0, 4 and 8.
    // If that finds nothing, the second admits 1 and up. A score of 0 is never drawn, and if no
    // row qualifies the result is empty.
    for (const int leastCommonness : {4, 1}) {
        const auto drawn = GameReference::PickWeighted(table, [leastCommonness](const Row& row) {
            return row.CommonnessScore >= leastCommonness ? row.CommonnessScore : 0;
        });
        if (drawn != std::end(table)) return {std::to_string(drawn->Index)};
    }
    return {};
}

std::vector<const DataAccessory*> Unowned() {
    std::vector<const DataAccessory*> rows;
    const auto add = [&rows](const auto& table, const std::vector<std::string>& owned) {
        // Taken by reference, because the pointers collected here must point into the tables and
        // outlast this loop.
        for (const DataAccessory& row : table) {
            if (row.CommonnessScore > 0 && !std::ranges::count(owned, std::to_string(row.Index))) rows.push_back(&row);
        }
    };
    add(DataHub::AccessoryHeadwearSet, GameManager::Vars().AcquiredHeadwearArray);
    add(DataHub::AccessorySunglassesSet, GameManager::Vars().AcquiredSunglassesArray);
    return rows;
}

}  // namespace

void AcquireAccessoryHeadwearIndex(int index) {
    Acquire(GameManager::Vars().AcquiredHeadwearArray, index);
}

void AcquireAccessorySunglassesIndex(int index) {
    Acquire(GameManager::Vars().AcquiredSunglassesArray, index);
}

std::vector<std::string> GetDefaultAccessoryHeadwearArray() {
    return Common(DataHub::AccessoryHeadwearSet);
}

std::vector<std::string> GetDefaultAccessorySunglassesArray() {
    return Common(DataHub::AccessorySunglassesSet);
}

bool IsAChallengeRewardAccessoryAvailable() {
    return !Unowned().empty();
}

const DataAccessory* GetChallengeRewardAccessory() {
    const std::vector<const DataAccessory*> rows = Unowned();
    const auto drawn = GameReference::PickWeighted(rows, &DataAccessory::CommonnessScore);
    // The end means that nothing is left to win. Otherwise the pointer is read out of the local
    // array before that goes away, and it still points to a lasting table row.
    return drawn == rows.end() ? nullptr : *drawn;
}

std::string GetBadgeImageForAccessory(const DataAccessory* accessory) {
    return accessory ? HeirloomManager::GetBadgeImageForCommonness(accessory->CommonnessScore) : "";
}

// ---- Nothing in the game asks for this today

namespace {

// Row appears only in the result, so callers have to name it. An index that find doesn't know is
// skipped, which can make the counts below smaller than the stored arrays.
template <class Row, class Find>
std::vector<const Row*> Owned(const std::vector<std::string>& indexes, const Find& find) {
    std::vector<const Row*> rows;
    for (const std::string& index : indexes) {
        if (const Row* row = find(std::atoi(index.c_str()))) rows.push_back(row);
    }
    return rows;
}

}  // namespace

std::vector<const DataAccessoryHeadwear*> GetAllAcquiredHeadwearArray() {
    return Owned<DataAccessoryHeadwear>(GameManager::Vars().AcquiredHeadwearArray,
                                        DataHub::GetAccessoryHeadwearForIndex);
}

std::vector<const DataAccessorySunglasses*> GetAllAcquiredSunglassesArray() {
    return Owned<DataAccessorySunglasses>(GameManager::Vars().AcquiredSunglassesArray,
                                          DataHub::GetAccessorySunglassesForIndex);
}

int GetNumberOfAcquiredHeadwear() {
    return static_cast<int>(GetAllAcquiredHeadwearArray().size());
}

int GetNumberOfAcquiredSunglasses() {
    return static_cast<int>(GetAllAcquiredSunglassesArray().size());
}

}  // namespace Tavrine::AccessoryManager
