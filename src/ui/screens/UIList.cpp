/*
 * Shows a list that may be long by keeping nodes for little more than the rows in sight. make
 * produces the data, MeasureRows turns it into tops, and ShowRowsInSight creates and destroys rows
 * whenever the scroller moves. Refresh calls make again and carries existing nodes over to their
 * new places. tops has one entry for each data row and listItems is keyed by row number, so both
 * must be brought up to date when data changes. The keyboard methods search the data, not the
 * nodes, and so reach rows that have none yet.
 */
#include "ui/screens/UIList.h"

#include <chrono>

#include "core/text/Letters.h"
#include "engine/Label.h"
#include "engine/Stage.h"
#include "lists/List.h"
#include "lists/ListActions.h"
#include "lists/MainMenuManager.h"
#include "ui/kit/TextButton.h"
#include "ui/screens/UIListItem.h"

namespace Tavrine {

using namespace Engine;
using UITheme::ColorForItem;

constexpr float RowHeight = 224;
constexpr float RoomBelow = RowHeight;  // the last row can be scrolled clear of the edge

// make comes from Opener and data from calling make, so the class has to declare them in that
// order.
UIList::UIList(Node& parent, Options options)
    : Node(parent, {.Rect = TopLeft(options.Left, 0, StageWidth, parent.Height())}),
      Opener(std::move(options.Opener)),
      make(Opener.FurtherList()),
      data(make()),
      chosen(std::move(options.Chosen)) {
    // AddHeader runs while the scroller is being set up, and the height it returns moves the
    // scroller down below the header.
    scroller = &Add<ScrollView>(
        {.Rect = Fill(0, AddHeader()), .Bar = UITheme::ScrollBar(), .Changed = [this] { ShowRowsInSight(); }});
    // The tops must be known before rows can be placed.
    MeasureRows();
    ShowRowsInSight();
}

// ---- What stands above some lists

float UIList::AddHeader() {
    // One row alone needs no sorting. Where both could be shown, the sort buttons take the place
    // of the banner.
    const bool isSorted = data.SortedBy && data.ListItemArray.size() > 1;
    if (data.Banner.empty() && !isSorted) return 0;
    const float height = isSorted ? 84 : 58;
    auto& header =
        Add<Image>({.Rect = AcrossTop(0, height), .Colour = ColorForItem(THEME_COLOR::LIST_BANNER_BACKGROUND)});
    if (isSorted) {
        AddSortHeader(header);
    } else {
        header.Add<Label>(
            {.Rect = Fill(),
             .Text = Escaped(data.Banner),
             .Style = {.Font = FontsEnum::Bold, .Size = 36, .Colour = ColorForItem(THEME_COLOR::LIST_BANNER_TEXT)}});
    }
    return height;
}

void UIList::AddSortHeader(Node& header) {
    const TextStyle style = {
        .Font = FontsEnum::Bold, .Size = 38, .Colour = ColorForItem(THEME_COLOR::LIST_BANNER_TEXT)};
    header.Group = {.Direction = GROUP::HORIZONTAL,
                    .Spacing = 60,
                    .Padding = {0, 0, 19, 19},
                    .Alignment = MiddleCenter,
                    .ControlWidth = true,
                    .ControlHeight = true};
    header.Add<Label>({.Text = "Sort by:", .Style = style});
    for (const auto& [order, name] : {std::pair(SORT_TYPE::DATE_PLAYED, "Date"),
                                      {SORT_TYPE::RIBBON, "Ribbon"},
                                      {SORT_TYPE::AGE, "Age"},
                                      {SORT_TYPE::LOVERS, "Lovers"}}) {
        // The order is captured by value, so each button keeps its own after the loop has gone on.
        auto& button = header.Add<TextButton>({.Text = name,
                                               .Style = style,
                                               .OnClickMethod = [this, order] { SortBy(order); },
                                               .Sound = SOUND::DROP_DOWN_MENU});
        button.SetupText(order == data.SortedBy);
        sortButtons.emplace_back(order, &button);
    }
}

void UIList::SortBy(SORT_TYPE order) {
    for (const auto& [other, button] : sortButtons) button->SetupText(other == order);
    // Replacing make, and not just the data, keeps the chosen order for every later Refresh.
    make = [order] { return MainMenuManager::GetCemeteryListWithSortType(order); };
    Refresh();
    // 1 is the top: a new order is read from its beginning.
    scroller->SetNormalizedPosition(1);
}

// ---- Rows

void UIList::MeasureRows() {
    tops.clear();
    float height = 0;
    for (const ListItem& item : data.ListItemArray) {
        // A row's top is the sum of the heights before it. Three rows of 224 give 0, 224 and 448,
        // and a content height of 672 + 224 = 896.
        tops.push_back(height);
        height += UIListItem::HeightOf(item);
    }
    scroller->Content().Rect.Size.y = height + RoomBelow;
}

void UIList::Refresh() {
    // The focused row is found before the data changes, while the numbers in listItems still fit
    // the old list.
    const int focused = RowAround(GetStage().FocusIn(*scroller));
    const List before = std::exchange(data, make());
    MeasureRows();
    std::map<int, UIListItem*> shown = std::exchange(listItems, {});
    // Leads from an old row number to the new one, or to a negative one if the item is gone.
    const auto placeOf = [&](int row) { return data.PositionOf(before.ListItemArray[row]); };
    // If the focused item has gone, its old number is the starting point: with row 3 removed, the
    // row now at 3 is tried, then those below, then those above.
    const int place = focused < 0 ? -1 : NearestButton(placeOf(focused) < 0 ? focused : placeOf(focused));
    // The focused node is placed first and taken out of shown, so the focus stays on a living node
    // and no other can claim its place.
    if (place >= 0) listItems[place] = shown.extract(focused).mapped();
    for (const auto& [row, item] : shown) {
        // A node is destroyed if its item has gone or its new place is taken already.
        if (placeOf(row) < 0 || !listItems.emplace(placeOf(row), item).second) item->Destroy();
    }
    for (const auto& [row, item] : listItems) {
        // Each row holds a pointer into the old array and callbacks with its old number, so even
        // one that hasn't moved must be set up again.
        item->SetupListItem(RowOptions(row));
        item->LoadPicture();
    }
    if (place >= 0 && GetStage().IsPlayedByKeyboard())
        scroller->Reveal(*listItems[place]);
    else
        scroller->SetOffset(scroller->Offset());
    ShowRowsInSight();
}

// Takes over the scroll offset and the focused row of another list by number, so the rows of both
// have to correspond.
void UIList::GoOnFrom(const UIList& other) {
    scroller->SetOffset(other.scroller->Offset());
    const int row = other.RowAround(GetStage().FocusIn(*other.scroller));
    if (row >= 0) GetStage().RememberPlace(Row(row));
}

UIListItem::Options UIList::RowOptions(int row) {
    using Action = LIST_ITEM_SELECTION_ACTION;
    const ListItem& item = data.ListItemArray[row];
    const bool isLife = PositionIn(Action::EXISTING_LIFE, Action::DELETE_EXISTING_LIFE, item.SelectionAction) >= 0;
    // The callbacks carry the row number; the second argument tells a press on the right-hand
    // picture from one on the row itself.
    UIListItem::Options options = {.Item = &item, .Top = tops[row], .Chosen = [this, row] { chosen(row, false); }};
    if (isLife && !item.RightHandImage.empty()) options.RightHandChosen = [this, row] { chosen(row, true); };
    return options;
}

UIListItem& UIList::Row(int row) {
    // The lookup adds an empty entry for a new row, and the reference fills it in place. The
    // number must be a valid row.
    UIListItem*& item = listItems[row];
    if (!item) item = &scroller->Content().Add<UIListItem>(RowOptions(row));
    return *item;
}

int UIList::RowAt(float down) const {
    // Finds the first top beyond the point and goes one back. With tops 0, 224 and 448, a point at
    // 300 gives row 1, and so does 224 exactly. Points above the list and an empty list give 0.
    return std::max(0, static_cast<int>(std::ranges::upper_bound(tops, down) - tops.begin()) - 1);
}

int UIList::FirstInSight() const {
    return RowAt(scroller->Offset());
}

int UIList::LastInSight() const {
    // For an empty list this is -1, so loops from first to last do nothing.
    return std::min(RowAt(scroller->Offset() + scroller->Height()), Count() - 1);
}

// One more at each end, for the keyboard to go to.
void UIList::ShowRowsInSight() {
    const int first = std::max(0, FirstInSight() - 1), last = std::min(Count() - 1, LastInSight() + 1);
    const int focused = FocusedRow();
    std::erase_if(listItems, [&](const auto& entry) {
        const auto& [row, item] = entry;
        // The focused row is kept even when far out of sight, or scrolling would take the focus
        // away with its node.
        const bool isNeeded = row < Count() && (row == focused || (row >= first && row <= last));
        if (!isNeeded) item->Destroy();
        return !isNeeded;
    });
    for (int row = first; row <= last; row++) Row(row);

    // The first row that begins at or below the upper edge: at an offset of 300 with rows of 224
    // that is row 2, as row 1 is cut off. From there the nearest one that can be pressed is
    // marked.
    const int obvious = NearestButton(std::ranges::lower_bound(tops, scroller->Offset()) - tops.begin());
    for (const auto& [row, item] : listItems) {
        item->MoveToTop();  // the tab key goes by this order
        item->FocusedFirst = row == obvious;
    }
    // The earlier step walks through listItems, which has just changed, so it must not go on.
    loading.Stop();
    loading = Run(LoadPictures());
}

// As many in each frame as there is time for. The rows stay as they are meanwhile: new ones begin this step anew.
Step UIList::LoadPictures() {
    using Clock = std::chrono::steady_clock;
    constexpr auto TimeInAFrame = std::chrono::milliseconds(3);
    auto end = Clock::now() + TimeInAFrame;
    for (const auto& [row, item] : listItems) {
        // The time is checked before a picture, not during it. After each wait at least one is
        // loaded, however long it takes, so the step gets to its end.
        if (Clock::now() > end) {
            co_await NextFrame();
            end = Clock::now() + TimeInAFrame;
        }
        item->LoadPicture();
    }
}

// ---- The keyboard

int UIList::NextButton(int from, int direction) const {
    // The starting row itself counts. A start outside the list gives -1 at once, which lets
    // callers pass a neighbour without checking it. The direction must be 1 or -1.
    for (int row = from; row >= 0 && row < Count(); row += direction) {
        if (UIListItem::CanBePressed(data.ListItemArray[row])) return row;
    }
    return -1;
}

int UIList::NearestButton(int row) const {
    const int next = NextButton(row, 1);
    // Downward first, then upward from the row before. If rows 0 and 2 of four can be pressed, row
    // 3 finds nothing below and gives 2. The min brings a number past the end back to the last
    // row.
    return next >= 0 ? next : NextButton(std::min(row, Count()) - 1, -1);
}

bool UIList::HasButtons() const {
    return NextButton(0, 1) >= 0;
}

int UIList::FocusedRow() const {
    return RowAround(GetStage().Focus());
}

int UIList::RowAround(const Node* focus) const {
    for (const auto& [row, item] : listItems) {
        // The focus may be on the row or on a direct child of it, such as a button inside.
        if (focus && (focus == item || focus->Parent() == item)) return row;
    }
    return -1;
}

bool UIList::MoveFocus(int direction) {
    // From the header it only goes down. From a row that has been scrolled away it comes back into sight.
    const int focused = FocusedRow(), first = FirstInSight(), last = LastInSight();
    // A focused row in sight passes the search on to its neighbour. Otherwise it begins at the
    // edge the movement comes from: the first row in sight going down, the last going up.
    const int from = focused >= first && focused <= last ? focused + direction : direction > 0 ? first : last;
    const int next = focused >= 0 || direction > 0 ? NextButton(from, direction) : -1;
    // With no other row to go to, the key scrolls by one row height, so text that can't be pressed
    // can still be read. Down is negative for the wheel.
    if (next < 0 || next == focused) return scroller->OnWheel(-direction * RowHeight);
    FocusRow(next);
    return true;
}

bool UIList::FocusNext(char letter) {
    std::vector<std::string> titles;  // those that can't be pressed read as empty
    // Rows that can't be pressed still get an entry, so that a place in titles is also a row
    // number.
    for (const ListItem& item : data.ListItemArray) titles.push_back(UIListItem::CanBePressed(item) ? item.Title : "");
    const int next = Letters::FindNext(letter, titles, FocusedRow());
    FocusRow(next);
    return next >= 0;
}

void UIList::FocusRow(int row) {
    // The search returns the row itself only if it exists and can be pressed, so this one test
    // turns away both other cases.
    if (row < 0 || NextButton(row, 1) != row) return;
    // The focus is set before scrolling, because ShowRowsInSight spares the focused row when the
    // scroller reports its move.
    GetStage().SetFocus(&Row(row));
    scroller->Reveal(Row(row));
}

}  // namespace Tavrine
