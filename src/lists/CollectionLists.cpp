// Lists of what the player has collected and likes. No row leads to them.
#include "content/Things.h"
#include "core/GameManager.h"
#include "core/text/English.h"
#include "emoji/EmojiHub.h"
#include "lists/ListActions.h"
#include "lists/MainMenuManager.h"
#include "meta/GameVars.h"
#include "meta/HeirloomManager.h"

namespace Tavrine::MainMenuManager {

static std::string HeirloomsBanner() {
    const std::optional<DateTime> next = HeirloomManager::DateOfNextHeirloom();
    if (!next) return std::to_string(HeirloomManager::NumHeirloomsFound()) + " found";
    // Cut to whole minutes, so 135 becomes "2 hr 15 min". Anything under one minute, including a
    // date already past, counts as available.
    const auto minutes = std::chrono::duration_cast<std::chrono::minutes>(*next - TimeFormatter::Now()).count();
    if (minutes < 1) return "Next heirloom available on next app launch!";
    return "Next heirloom available in " + std::to_string(minutes / 60) + " hr " + std::to_string(minutes % 60) +
           " min!";
}

List GetHeirloomsList() {
    std::map<std::string, std::pair<const DataHeirloom*, int>> found;  // by name, with how often
    for (const std::string& index : GameManager::Vars().CollectedHeirloomsArray) {
        // atoi turns text that isn't a number into 0, which is then looked up like any other
        // index. Indexes without an heirloom are skipped.
        const DataHeirloom* heirloom = DataHub::GetHeirloomForIndex(std::atoi(index.c_str()));
        if (!heirloom) continue;
        // A new name starts with a count of 0, so the first find makes it 1 and a second one 2. Of
        // several finds under one name the last supplies the data. The map also puts the rows in
        // order of name.
        auto& entry = found[heirloom->GetShortHandNameAndCapitalize(true)];
        entry = {heirloom, entry.second + 1};
    }
    List list{"HEIRLOOMS"};
    list.Banner = HeirloomsBanner();
    for (const auto& [name, entry] : found) {
        const auto& [heirloom, count] = entry;
        ListItem row;
        row.Title = name;
        row.EmojiString = EmojiHub::EmojiForHeirloom(*heirloom);
        if (count > 1) row.Subtitle = std::to_string(count) + "x";
        if (!heirloom->ShortName.empty())
            row.SecondLine =
                GameReference::CapitalizeFirstLetterOfSentenceString(heirloom->GetLongHandNameAndCapitalize(false));
        row.RightHandImage = HeirloomManager::GetBadgeImageForHeirloomData(*heirloom);
        row.SelectionAction = static_cast<int>(LIST_ITEM_SELECTION_ACTION::DONE);
        list.ListItemArray.push_back(std::move(row));
    }
    ListItem unknown;
    unknown.Title = "???";
    unknown.EmojiString = EmojiHub::EmojiForObfuscatedBadge();
    // Fills the list up with unknown rows: 3 names found in a set of 10 leave 7 of them. Taking
    // the larger size keeps resize from ever cutting off found heirlooms.
    list.ListItemArray.resize(std::max(list.ListItemArray.size(), DataHub::HeirloomSet.size()), unknown);
    return list;
}

List GetFavoriteActivitiesList() {
    const auto& favorites = GameManager::Vars().FavoriteActivitiesArray;
    List list{"FAVORITE ACTIVITIES"};
    // Actions are numbered by position, so the third activity gets FAVORITE_ACTIVITY + 2. The
    // counter moves on for every activity, favourite or not, which ties the numbers to the order
    // of PossibleFavoriteActivities.
    int action = static_cast<int>(LIST_ITEM_SELECTION_ACTION::FAVORITE_ACTIVITY);
    for (const std::string& activity : GameVars::PossibleFavoriteActivities()) {
        const bool isFavorite = std::find(favorites.begin(), favorites.end(), activity) != favorites.end();
        ListItem row;
        row.Title = activity;
        row.EmojiString = EmojiHub::EmojiForMenuListItemTitle(activity);
        row.ShowCheckBox(isFavorite);
        row.SelectionAction = action++;
        list.ListItemArray.push_back(std::move(row));
    }
    return list;
}

}  // namespace Tavrine::MainMenuManager
