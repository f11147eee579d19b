#include "ui/screens/UIList.h"

#include "engine/Label.h"
#include "engine/Stage.h"
#include "meta/AchievementManager.h"
#include "meta/GraveyardManager.h"
#include "meta/MainMenuManager.h"
#include "scenarios/framework/List.h"
#include "scenarios/framework/ListActions.h"
#include "ui/kit/TextButton.h"
#include "ui/screens/UIListItem.h"

namespace Tavrine {

using namespace Engine;
using UITheme::ColorForItem;

constexpr size_t RowsPerFrame = 20;
constexpr float RoomBelow = 224;  // the last row can be scrolled clear of the edge

UIList::UIList(Node& parent, Options options)
    : Node(parent, {.Rect = TopLeft(options.Left, 0, StageWidth, parent.Height())}),
      ParentRow(options.ParentRow),
      chosen(std::move(options.Chosen)) {
    data = std::move(options.Data);
    scroller = &Add<ScrollView>({.Rect = Fill(0, AddHeader())});
    CreateList(data);
}

// ---- What stands above some lists

static std::string Summary(const std::string& title) {
    const auto outOf = [](int earned, int possible, const char* what) {
        return std::to_string(earned) + " of " + std::to_string(possible) + " " + what + " earned";
    };
    if (title == "ACHIEVEMENTS") {
        const AchievementManager& all = AchievementManager::SharedAchievementManager();
        return outOf(all.NumberOfEarnedAchievements(), all.NumberOfPossibleAchievements(), "achievements");
    }
    if (title == "RIBBONS") {
        return outOf(GraveyardManager::SharedGraveyardManager().NumBadgesEarned(),
                     GraveyardManager::NumPossibleBadges(), "ribbons");
    }
    return "";
}

float UIList::AddHeader() {
    const std::string summary = Summary(data->Title);
    const bool isSorted = data->Title == "PET CEMETERY" && data->ListItemArray.size() > 1;
    if (summary.empty() && !isSorted) return 0;
    const float height = isSorted ? 84 : 58;
    auto& header =
        Add<Image>({.Rect = AcrossTop(0, height), .Colour = ColorForItem(THEME_COLOR::LIST_BANNER_BACKGROUND)});
    if (isSorted) {
        AddSortHeader(header);
    } else {
        header.Add<Label>(
            {.Rect = Fill(),
             .Text = summary,
             .Style = {.Font = FontsEnum::Bold, .Size = 36, .Colour = ColorForItem(THEME_COLOR::LIST_BANNER_TEXT)}});
    }
    return height;
}

void UIList::AddSortHeader(Node& header) {
    const TextStyle style = {
        .Font = FontsEnum::Bold, .Size = 38, .Colour = ColorForItem(THEME_COLOR::LIST_BANNER_TEXT)};
    header.Group = {.Direction = GROUP::HORIZONTAL,
                    .Spacing = 60,
                    .Alignment = MiddleCenter,
                    .ControlWidth = true,
                    .ControlHeight = true};
    header.Add<Label>({.Text = "Sort by:", .Style = style});
    for (const auto& [order, name] : {std::pair(SORT_TYPE::DATE_PLAYED, "Date"),
                                      {SORT_TYPE::RIBBON, "Ribbon"},
                                      {SORT_TYPE::AGE, "Age"},
                                      {SORT_TYPE::LOVERS, "Lovers"}}) {
        auto& button = header.Add<TextButton>({.Text = name,
                                               .Style = style,
                                               .OnClickMethod = [this, order] { SortBy(order); },
                                               .Sound = SOUND::DROP_DOWN_MENU});
        button.SetupText(order == selectedSortState);
        sortButtons.emplace_back(order, &button);
    }
}

void UIList::SortBy(SORT_TYPE order) {
    selectedSortState = order;
    for (const auto& [other, button] : sortButtons) button->SetupText(other == order);
    CreateList(std::make_shared<List>(MainMenuManager::GetCemeteryListWithSortType(order, true)));
    scroller->SetNormalizedPosition(1);
}

// ---- Rows

void UIList::CreateList(std::shared_ptr<List> newData) {
    creating.Stop();
    const Vec2 offset = scroller->Offset();
    scroller->Content().DestroyChildren();
    listItems.clear();
    data = std::move(newData);

    tops.clear();
    float height = 0;
    for (const ListItem& item : data->ListItemArray) {
        tops.push_back(height);
        height += UIListItem::HeightOf(item);
    }
    scroller->Content().Rect.Size.y = height + RoomBelow;
    scroller->SetOffset(offset);
    creating = Run(CreateListItems());
}

Step UIList::CreateListItems() {
    while (listItems.size() < tops.size()) {
        const size_t end = std::min(tops.size(), listItems.size() + RowsPerFrame);
        while (listItems.size() < end) listItems.push_back(&AddRow(static_cast<int>(listItems.size())));
        if (end < tops.size()) co_await NextFrame();
    }
}

UIListItem& UIList::AddRow(int row) {
    ListItem& item = data->ListItemArray[row];
    using Action = LIST_ITEM_SELECTION_ACTION;
    const bool canBeDeleted = item.SelectionAction >= static_cast<int>(Action::EXISTING_LIFE) &&
                              item.SelectionAction < static_cast<int>(Action::DELETE_EXISTING_LIFE) &&
                              !item.RightHandImage.empty();
    UIListItemOptions options = {.Item = &item, .Top = tops[row]};
    options.Chosen = [this, row] { chosen(data->ListItemArray[row], row, false); };
    if (canBeDeleted) options.RightHandChosen = [this, row] { chosen(data->ListItemArray[row], row, true); };
    return scroller->Content().Add<UIListItem>(std::move(options));
}

void UIList::RefreshRow(int row) {
    if (row < 0 || row >= static_cast<int>(listItems.size())) return;
    listItems[row]->Destroy();
    listItems[row] = &AddRow(row);
}

}  // namespace Tavrine
