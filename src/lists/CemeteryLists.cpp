// The pet cemetery in all its orders, and the family plots.
#include "core/text/Time.h"
#include "emoji/MenuEmoji.h"
#include "lists/ListActions.h"
#include "lists/MainMenuManager.h"
#include "meta/GraveyardManager.h"

namespace Tavrine::MainMenuManager {

namespace {

// Graves are known by their place in the graveyard. A bulldozed one can't be visited.
ListItem Row(const Grave& grave, std::string title, std::string secondLine, std::string subtitle = "") {
    // The search compares addresses, so `grave` must be the very object the graveyard holds. A
    // copy wouldn't be found, and its index would lie one past the last grave.
    const auto& all = GraveyardManager::SharedGraveyardManager().GraveArray;
    const int index = static_cast<int>(std::find(all.begin(), all.end(), &grave) - all.begin());
    ListItem row;
    row.Title = std::move(title);
    row.Subtitle = std::move(subtitle);
    row.SecondLine = std::move(secondLine);
    row.EmojiString = EmojiHub::EmojiForBadge(grave.Badge, grave.SuperPetType);
    // The action carries the place: the grave at index 3 gets GRAVE + 3. The number fits only as
    // long as the order of GraveArray stays as it was when the row was made.
    row.SelectionAction = grave.Bulldozed ? 0 : static_cast<int>(LIST_ITEM_SELECTION_ACTION::GRAVE) + index;
    row.RightHandImage = "kv9_tableTombstone";
    return row;
}

std::string DayOfDeath(const Grave& grave) {
    return GameReference::GetBirthdayStringForDate(TimeFormatter::SafeConvert(grave.DieDateString));
}

// The last word of the name: "Rex Miller" gives "Miller". Without a space rfind returns npos,
// adding 1 wraps that to 0, and the whole name is returned.
std::string FamilyName(const Grave& grave) {
    return grave.Name.substr(grave.Name.rfind(' ') + 1);
}

// Rows with places: who has as much as the one before shares its rank.
template <class Value, class Text>
void AddRanking(List& list, std::vector<Grave*> graves, Value value, Text text) {
    // The vector is the function's own copy, so the caller's graves stay complete. Bulldozed ones
    // must go before the ranks are counted, or they would leave gaps in them.
    std::erase_if(graves, [](const Grave* grave) { return grave->Bulldozed; });
    std::stable_sort(graves.begin(), graves.end(),
                     [&](const Grave* one, const Grave* other) { return value(*one) > value(*other); });
    size_t rank = 0;
    for (size_t i = 0; i < graves.size(); i++) {
        // Ages 12, 9, 9 and 7 get the ranks 1, 2, 2 and 4: after a tie the count goes on from the
        // position in the list. The test for the first grave comes first because it has none
        // before it.
        if (i == 0 || value(*graves[i]) != value(*graves[i - 1])) rank = i + 1;
        list.ListItemArray.push_back(Row(*graves[i], std::to_string(rank) + ". " + graves[i]->Name, text(*graves[i])));
    }
}

// Lives that descend from each other, unless all their graves have been bulldozed.
void AddLegacies(List& list) {
    const GraveyardManager& graveyard = GraveyardManager::SharedGraveyardManager();
    std::vector<std::vector<Grave*>> families;
    std::vector<std::string> seen;
    for (const Grave* grave : graveyard.GraveArray) {
        const std::string& id = grave->MetaGenerationID;
        // Each family is gathered once, at its first grave; graves without an ID belong to none.
        if (id.empty() || std::find(seen.begin(), seen.end(), id) != seen.end()) continue;
        seen.push_back(id);
        std::vector<Grave*> family = graveyard.GravesWithGenerationID(id);
        // One grave left standing is enough to keep the family, and its bulldozed members still
        // count toward its size. A single grave makes no legacy.
        const bool isGone =
            std::all_of(family.begin(), family.end(), [](const Grave* member) { return member->Bulldozed; });
        if (family.size() >= 2 && !isGone) families.push_back(std::move(family));
    }
    // Largest family first; those of equal size stay in the order in which their first graves
    // stand in the graveyard.
    std::stable_sort(families.begin(), families.end(),
                     [](const auto& one, const auto& other) { return one.size() > other.size(); });
    for (const std::vector<Grave*>& family : families) {
        const std::string name = FamilyName(*family.front());
        // Family and name are captured by value because the local vectors are gone by the time the
        // row is chosen. The graves themselves are only pointed to and must still exist then.
        ListItem row = ListItem::Opens(name + " Legacy",
                                       [family, name] { return GetGenerationGravesFamilyNameList(family, name); });
        row.SecondLine = std::to_string(family.size()) + " Generations";
        row.EmojiString = EmojiHub::EmojiForLegacy();
        list.ListItemArray.push_back(std::move(row));
    }
}

}  // namespace

List GetCemeteryListWithSortType(SORT_TYPE sortType) {
    const GraveyardManager& graveyard = GraveyardManager::SharedGraveyardManager();
    // Copied back to front, so the grave added last comes first. DATE_PLAYED shows this order as
    // it is, without looking at any date, and the stable sorts keep it among equals.
    std::vector<Grave*> graves(graveyard.GraveArray.rbegin(), graveyard.GraveArray.rend());
    List list{"PET CEMETERY"};
    list.SortedBy = sortType;
    switch (sortType) {
        case SORT_TYPE::RIBBON: {
            const std::vector<BADGE_TYPE> order = graveyard.GetAllBadgesWithEarnedFirst();
            // A badge missing from the order gets the position after the last one, so its graves
            // end up at the bottom.
            const auto place = [&](const Grave* grave) {
                return std::find(order.begin(), order.end(), grave->Badge) - order.begin();
            };
            std::stable_sort(graves.begin(), graves.end(),
                             [&](const Grave* one, const Grave* other) { return place(one) < place(other); });
            // The graves are now grouped by ribbon, and their rows are the same as for
            // DATE_PLAYED.
            [[fallthrough]];
        }
        case SORT_TYPE::DATE_PLAYED:
            for (const Grave* grave : graves) {
                if (!grave->Bulldozed)
                    list.ListItemArray.push_back(Row(*grave, grave->Name, grave->BadgeString(), DayOfDeath(*grave)));
            }
            break;
        case SORT_TYPE::LEGACY:
            AddLegacies(list);
            break;
        case SORT_TYPE::AGE:
            AddRanking(
                list, graves, [](const Grave& grave) { return grave.Age; },
                [](const Grave& grave) { return "Age " + grave.AgeString(); });
            break;
        case SORT_TYPE::LOVERS:
            AddRanking(
                list, graves, [](const Grave& grave) { return grave.Lovers; },
                [](const Grave& grave) {
                    if (grave.Lovers == 0) return std::string("No Lovers");
                    return std::to_string(grave.Lovers) + (grave.Lovers == 1 ? " Lover" : " Lovers");
                });
            break;
        case SORT_TYPE::NET_WORTH:
        case SORT_TYPE::CHILDREN:
            break;
    }
    return list;
}

List GetGenerationGravesFamilyNameList(const std::vector<Grave*>& graves, const std::string& familyName) {
    List list{familyName + " Family Plot"};
    // The numbers follow the order of the vector and aren't ranks, so nobody shares one. Bulldozed
    // graves are listed here too, but their rows have no grave to visit.
    for (size_t i = 0; i < graves.size(); i++)
        list.ListItemArray.push_back(
            Row(*graves[i], std::to_string(i + 1) + ". " + graves[i]->Name, "Age " + graves[i]->AgeString()));
    return list;
}

}  // namespace Tavrine::MainMenuManager
