#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/Colour.h"
#include "core/Types.h"

namespace Tavrine {

class Scenario;
struct ListItem;
enum class GENDER_TAG;
enum class LIST_ITEM_SELECTION_ACTION : int;

// What a menu shows, as data: the window draws it, a simulated life chooses from it.
struct List {
    std::string Title;
    std::vector<ListItem> ListItemArray;
    std::string Breadcrumb;  // the title, unless set otherwise

    List() = default;
    List(std::string title, std::vector<ListItem> items);
};

// One row of a list. It opens a card, a further list, or runs an action; a row with none of these stays
// visible but can't be chosen.
struct ListItem {
    std::string Title;
    std::string Subtitle;  // in brackets behind the title
    std::string SecondLine;
    std::string EmojiString;
    bool PrisonBarsOnEmoji = false;
    bool ButtonStyling = false;
    std::shared_ptr<List> SelectionList;
    std::shared_ptr<Scenario> SelectionScenario;
    int SelectionAction = 0;     // a LIST_ITEM_SELECTION_ACTION, or a position within one of its ranges
    std::string RightHandImage;  // a picture's name: a pencil, a trash can, a check box
    std::string ConfirmationString;
    std::string BarGraphTitle;
    float BarGraphValue = 0;
    BAR_GRAPH_COLOR_SCHEME BarGraphColorScheme = BAR_GRAPH_COLOR_SCHEME::LOW_IS_RED;
    bool SeparatorItem = false;
    bool IsDisabled = false;
    int ListItemTag = 0;
    GENDER_TAG GenderTag{};  // the sign behind an animal's name
    double SortableVar = 0;
    bool Highlight = false;

    // Nothing would open: no card, and no row of its sub-lists that could be chosen.
    bool WillBeDisabled() const;
    bool RequiresConfirmation() const { return !ConfirmationString.empty(); }

    static ListItem Separator(std::string title);
    static ListItem Opens(std::string title, List list);
    static ListItem Opens(std::string title, std::string emoji, std::shared_ptr<Scenario> scenario,
                          std::string subtitle = "", std::string secondLine = "", bool useButtonStyling = false);
};

}  // namespace Tavrine
