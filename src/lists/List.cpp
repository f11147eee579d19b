#include "lists/List.h"

#include <algorithm>

#include "emoji/EmojiHub.h"
#include "scenarios/framework/Scenario.h"

namespace Tavrine {

List::List(std::string title, std::vector<ListItem> items)
    : Title(std::move(title)), ListItemArray(std::move(items)), Breadcrumb(Title) {}

bool ListItem::WillBeDisabled() const {
    if (IsDisabled || SeparatorItem) return true;
    if (SelectionScenario || SelectionAction != 0) return false;
    const List* list = FurtherList().get();
    if (!list) return true;
    if (list->IsWorthOpening.has_value()) return !*list->IsWorthOpening;
    return std::ranges::all_of(list->ListItemArray, &ListItem::WillBeDisabled);
}

ListItem ListItem::Separator(std::string title) {
    ListItem item;
    item.Title = std::move(title);
    item.SeparatorItem = true;
    return item;
}

// Most rows have the picture that belongs to their title.
static std::string PictureFor(const std::string& title) {
    std::string picture = EmojiHub::EmojiForListItemTitle(title);
    return picture.empty() ? EmojiHub::EmojiForMenuListItemTitle(title) : picture;
}

ListItem ListItem::Opens(std::string title, List list) {
    ListItem item;
    item.EmojiString = PictureFor(title);
    item.Title = std::move(title);
    item.SelectionList = std::make_shared<List>(std::move(list));
    return item;
}

ListItem ListItem::Opens(std::string title, std::string emoji, std::shared_ptr<Scenario> scenario, std::string subtitle,
                         std::string secondLine, bool useButtonStyling) {
    ListItem item;
    item.EmojiString = emoji.empty() ? PictureFor(title) : std::move(emoji);
    item.Title = useButtonStyling ? title + "..." : std::move(title);
    item.SelectionScenario = std::move(scenario);
    item.Subtitle = std::move(subtitle);
    item.SecondLine = std::move(secondLine);
    item.ButtonStyling = useButtonStyling;
    return item;
}

}  // namespace Tavrine
