#include "ui/screens/UIBackButtonManager.h"

#include "engine/Label.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/UIImageHub.h"
#include "ui/screens/UIListManager.h"
#include "ui/screens/UISideTag.h"
#include "ui/screens/UIToolbar.h"

namespace Tavrine {

using namespace Engine;

UIBackButtonManager::UIBackButtonManager(Node& parent, Options options)
    : Node(parent, {.Rect = Fill()}), lists(*options.Lists), toolbar(*options.Toolbar) {
    constexpr float Width = 433, Radius = 36;
    const Colour deep = UITheme::ColorForItem(THEME_COLOR::LIST_HEADER_TOOLBAR_COMBO_BACKGROUND);
    const Rectangle place =
        TopRight(-Radius, UISideTag::TOP, Width + Radius, 2 * Radius);  // its right end lies outside
    backButton = &Add<UISideTag>({.Button = {.Look = RoundBox(place, deep, Radius),
                                             .OnClickMethod = [this] { RestoreList(); },
                                             .Radius = Radius},
                                  .Away = Width});
    backButton->Add<Image>(
        {.Rect = TopLeft(144, 14, 44, 44), .Picture = UIImageHub::ImageForString("kv9_iconBack"), .Solid = false});
    backButton->Add<Label>(
        {.Rect = TopLeft(198, 15, 200, 42),
         .Text = "Back",
         .Style = {.Font = FontsEnum::Bold, .Size = 34, .Colour = White, .Alignment = TextAlignmentEnum::left}});
}

// ---- The path

void UIBackButtonManager::AddBreadcrumb(ListItem row, const std::string& listTitle) {
    if (Breadcrumbs.empty()) row.Title = listTitle;
    Breadcrumbs.push_back(std::move(row));
    UpdateBackButtonState();
}

void UIBackButtonManager::RemoveLastBreadcrumb() {
    if (!Breadcrumbs.empty()) Breadcrumbs.pop_back();
    UpdateBackButtonState();
}

void UIBackButtonManager::ResetBackButton() {
    Breadcrumbs.clear();
    UpdateBackButtonState();
}

void UIBackButtonManager::RestoreList() {
    if (Breadcrumbs.empty() || lists.IsShowingList()) return;
    const std::vector<ListItem> path = Breadcrumbs;  // showing the first list begins a new one
    lists.ShowList(path.front().SelectionList, false);
    for (size_t level = 1; level < path.size(); level++) {
        const std::vector<ListItem>& rows = lists.Current().ListItemArray;
        const int row = lists.Current().PositionOf(path[level]);
        if (row < 0 || rows[row].WillBeDisabled()) return;
        lists.OpenSubList(rows[row], false);
    }
}

// ---- The button

// Which of the toolbar's buttons opens the list of that name; 0: none, or that of a home where the hero no longer lives.
static int ButtonFor(const std::string& list, T1_BUTTON_STATE home) {
    constexpr const char* Homes[] = {"Household", "Street", "Shelter", "Pet Store", ""};
    if (list == Homes[static_cast<int>(home)]) return 1;
    constexpr const char* Others[] = {"Scent Database", "Dominance Hierarchy", "Activities"};
    const auto found = std::ranges::find(Others, list);
    return found == std::end(Others) ? 0 : static_cast<int>(found - Others) + 2;
}

// One press on the toolbar opens a root list anyway.
bool UIBackButtonManager::ShouldShowBackButton() const {
    if (Breadcrumbs.size() < 2) return false;
    const int button = ButtonFor(Breadcrumbs.front().Title, toolbar.GetT1ButtonState());
    return button > 0 && toolbar.IsTButtonActiveAndAvailable(button);
}

void UIBackButtonManager::UpdateBackButtonState() {
    backButton->SetShown(ShouldShowBackButton());
}

}  // namespace Tavrine
