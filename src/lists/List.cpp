/*
 * Makes the rows of menus and judges them afterwards: whether two rows are the same one, and
 * whether choosing a row would lead to anything. The makers fill in a picture, a title and mostly
 * one destination. WillBeDisabled works from those same fields, so a row given an action later on
 * needs no further flag.
 */
#include "lists/List.h"

#include <algorithm>

#include "emoji/EmojiHub.h"
#include "scenarios/framework/Scenario.h"

namespace Tavrine {

int List::PositionOf(const ListItem& row) const {
    const auto isSame = [&row](const ListItem& other) {
        // Once either row has a subject, only the subjects count: a renamed animal is still found,
        // and a row without a subject can't match it by title. Without subjects, title and action
        // must both agree, and the first match wins.
        if (row.Subject || other.Subject) return row.Subject == other.Subject;
        return row.Title == other.Title && row.SelectionAction == other.SelectionAction;
    };
    const auto found = std::ranges::find_if(ListItemArray, isSame);
    return found == ListItemArray.end() ? -1 : static_cast<int>(found - ListItemArray.begin());
}

bool ListItem::WillBeDisabled() const {
    if (IsDisabled || SeparatorItem) return true;
    // DONE is -1 and not 0, so a row with it counts as one that can be chosen, although it does
    // nothing.
    return !SelectionScenario && SelectionAction == 0 && !FurtherList();
}

ListItem ListItem::Separator(std::string title) {
    ListItem item;
    item.Title = std::move(title);
    item.SeparatorItem = true;
    return item;
}

// Most rows have the picture that belongs to their title.
static std::string PictureFor(const std::string& title) {
    // The menu titles are asked only when the list items have no picture; the result may still be
    // empty.
    std::string picture = EmojiHub::EmojiForListItemTitle(title);
    return picture.empty() ? EmojiHub::EmojiForMenuListItemTitle(title) : picture;
}

ListItem ListItem::Opens(std::string title, ListMaker list) {
    ListItem item;
    item.EmojiString = PictureFor(title);
    item.Title = std::move(title);
    item.SelectionList = std::move(list);
    return item;
}

ListItem ListItem::Opens(std::string title, std::string emoji, std::shared_ptr<Scenario> scenario, std::string subtitle,
                         std::string secondLine, bool useButtonStyling) {
    ListItem item;
    // Has to come before the title is moved or gets its dots, because the picture is looked up by
    // the bare title.
    item.EmojiString = emoji.empty() ? PictureFor(title) : std::move(emoji);
    item.Title = useButtonStyling ? title + "..." : std::move(title);
    item.SelectionScenario = std::move(scenario);
    item.Subtitle = std::move(subtitle);
    item.SecondLine = std::move(secondLine);
    item.ButtonStyling = useButtonStyling;
    return item;
}

}  // namespace Tavrine
