/*
 * Records the rows chosen on the way into nested lists and, when the side tag is clicked, walks
 * the same way again from the root. AddBreadcrumb, RemoveLastBreadcrumb and ResetBackButton change
 * Way and then decide anew whether the tag is shown. RestoreList reads Way and drives the list
 * manager. The toolbar is asked just for its state, never changed here.
 */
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
    // The tag is 433 + 36 = 469 wide and pushed 36 past the right edge, so 433 stay in sight and
    // the right-hand corners don't show. A height of two radii makes the left end a half circle.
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

void UIBackButtonManager::AddBreadcrumb(ListItem row, int toolbarButton) {
    // The button and the home belong to the start of a path; for later rows toolbarButton is
    // ignored.
    if (Way.Breadcrumbs.empty()) Way = {.ToolbarButton = toolbarButton, .Home = toolbar.GetT1ButtonState()};
    Way.Breadcrumbs.push_back(std::move(row));
    UpdateBackButtonState();
}

void UIBackButtonManager::RemoveLastBreadcrumb() {
    if (!Way.Breadcrumbs.empty()) Way.Breadcrumbs.pop_back();
    UpdateBackButtonState();
}

void UIBackButtonManager::ResetBackButton() {
    Way = {};
    UpdateBackButtonState();
}

void UIBackButtonManager::RestoreList() {
    // With a list already open there is nothing to bring back.
    if (Way.Breadcrumbs.empty() || lists.IsShowingList()) return;
    const std::vector<ListItem> path = Way.Breadcrumbs;  // showing the first list begins a new one
    lists.ShowList(path.front().SelectionList, false);
    for (size_t level = 1; level < path.size(); level++) {
        const std::vector<ListItem>& rows = lists.Current().ListItemArray;
        // The row is looked up in the list as it is now, since it may have moved, gone or been
        // disabled. The walk then stops, and the lists opened so far stay open.
        const int row = lists.Current().PositionOf(path[level]);
        if (row < 0 || rows[row].WillBeDisabled()) return;
        lists.OpenSubList(rows[row], false);
    }
}

// ---- The button

// One press on the toolbar opens a root list anyway. The first button opens another one where the hero lives now.
bool UIBackButtonManager::ShouldShowBackButton() const {
    // Two rows are the least worth a button. With button 1 a changed home hides it, as the noted
    // path began in a different list.
    return Way.Breadcrumbs.size() >= 2 && toolbar.IsTButtonActiveAndAvailable(Way.ToolbarButton) &&
           (Way.ToolbarButton != 1 || Way.Home == toolbar.GetT1ButtonState());
}

void UIBackButtonManager::UpdateBackButtonState() {
    backButton->SetShown(ShouldShowBackButton());
}

}  // namespace Tavrine
