#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/Colour.h"
#include "core/Types.h"

namespace Tavrine {

class Scenario;
struct ListItem;
enum class GENDER_TAG;
enum class LIST_ITEM_SELECTION_ACTION : int;

// The orders of the pet cemetery.
enum class SORT_TYPE { DATE_PLAYED = 0, LEGACY = 1, NET_WORTH = 2, RIBBON = 3, AGE = 4, CHILDREN = 5, LOVERS = 6 };

// The badge behind a row's title.
enum class LIST_ITEM_TAG { NONE, HEAT, TICK, LIVE };

// What a list is for. It is told behind the question mark, and unasked while the list is still empty.
struct ListHelp {
    std::string Title, Message;
};

// What a menu shows, as data: the window draws it, a simulated life chooses from it.
struct List {
    std::string Title;
    std::vector<ListItem> ListItemArray;
    std::string Banner;  // a line above the rows: "3 of 40 ribbons earned"
    std::optional<ListHelp> Help;
    int ToolbarButton = 0;              // 1 to 4: the toolbar's button that opens it
    std::optional<SORT_TYPE> SortedBy;  // only the pet cemetery has an order, and the player may choose another

    int PositionOf(const ListItem& row) const;  // of the same row, as it is now; -1: it has gone
};

// Builds a list from what is true now. Rows and open lists keep this, so that none of them tells old news, and a list
// that nobody opens costs nothing.
using ListMaker = std::function<List()>;

// One row of a list. It opens a card, a further list, or runs an action; a row with none of these stays
// visible but can't be chosen.
struct ListItem {
    static constexpr const char* RIGHTS_NOTICE = "CopyrightGhost";  // the title of the row that names the publisher

    std::string Title;
    const void* Subject = nullptr;  // whom or what it is about: it stays the same row under another name
    std::string Subtitle;           // in brackets behind the title
    std::string SecondLine;
    std::string EmojiString;
    bool PrisonBarsOnEmoji = false;
    bool ButtonStyling = false;
    ListMaker SelectionList;
    ListMaker SelectionTakeoverList;  // comes in the place of all that are open
    std::shared_ptr<Scenario> SelectionScenario;
    int SelectionAction = 0;     // a LIST_ITEM_SELECTION_ACTION, or a position within one of its ranges
    std::string RightHandImage;  // a picture's name: a pencil, a trash can, a check box
    std::string ConfirmationString;
    std::string BarGraphTitle;
    float BarGraphValue = 0;
    BAR_GRAPH_COLOR_SCHEME BarGraphColorScheme = BAR_GRAPH_COLOR_SCHEME::LOW_IS_RED;
    bool SeparatorItem = false;
    bool IsDisabled = false;  // also of a row whose list has nothing to choose
    LIST_ITEM_TAG ListItemTag = LIST_ITEM_TAG::NONE;
    GENDER_TAG GenderTag{};  // the sign behind an animal's name
    double SortableVar = 0;  // the price, by which a pet store lists its animals
    bool Highlight = false;
    std::string VisitEvent;  // is reported when the row is chosen

    const ListMaker& FurtherList() const { return SelectionList ? SelectionList : SelectionTakeoverList; }

    void ShowCheckBox(bool isOn) { RightHandImage = isOn ? "kv9_darkCheckboxChecked" : "kv9_darkCheckboxUnchecked"; }

    // Nothing would come of it: no card, no action, and no further list.
    bool WillBeDisabled() const;
    bool RequiresConfirmation() const { return !ConfirmationString.empty(); }

    static ListItem Separator(std::string title);
    static ListItem Opens(std::string title, ListMaker list);
    static ListItem Opens(std::string title, std::string emoji, std::shared_ptr<Scenario> scenario,
                          std::string subtitle = "", std::string secondLine = "", bool useButtonStyling = false);
};

}  // namespace Tavrine
