#include "ui/screens/UIBackButtonManager.h"

#include "engine/Label.h"
#include "lists/LifeInterface.h"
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

void UIBackButtonManager::AddBreadcrumb(const List& list) {
    Breadcrumbs.push_back(list.Breadcrumb);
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

std::vector<std::string> UIBackButtonManager::Path() const {
    std::vector<std::string> path;
    const std::string_view joint = TAKEOVER_JOINT;
    for (std::string_view crumb : Breadcrumbs) {
        for (size_t end; (end = crumb.find(joint)) != crumb.npos; crumb.remove_prefix(end + joint.size())) {
            path.emplace_back(crumb.substr(0, end));
        }
        path.emplace_back(crumb);
    }
    return path;
}

namespace {

// Which of the toolbar's buttons opens the list of that name.
struct Root {
    const char* Name;
    int Button;
    std::shared_ptr<List> (*Build)();
};
constexpr Root Roots[] = {
    {"Household", 1, LifeInterface::GetT1List},      {"Street", 1, LifeInterface::GetT1List},
    {"Shelter", 1, LifeInterface::GetT1List},        {"Pet Store", 1, LifeInterface::GetT1List},
    {"Scent Database", 2, LifeInterface::GetT2List}, {"Dominance Hierarchy", 3, LifeInterface::GetT3List},
    {"Activities", 4, LifeInterface::GetT4List}};

const Root* FindRoot(const std::string& name) {
    const auto found = std::ranges::find_if(Roots, [&](const Root& root) { return name == root.Name; });
    return found == std::end(Roots) ? nullptr : found;
}

// An animal that has risen or fallen since stands at another rank: "3. Theo" is still Theo.
std::string_view WithoutRank(std::string_view title) {
    const size_t dot = title.find('.');
    return dot == std::string_view::npos ? title : title.substr(dot + 1);
}

const ListItem* FindRow(const List& list, const std::string& breadcrumb) {
    for (const ListItem& row : list.ListItemArray) {
        if (!row.FurtherList()) continue;
        const std::string own = row.Title + row.Subtitle;
        const bool isRanked = list.Breadcrumb == "Dominance Hierarchy";
        if (isRanked ? WithoutRank(own) == WithoutRank(breadcrumb) : own == breadcrumb) return &row;
    }
    return nullptr;
}

}  // namespace

void UIBackButtonManager::RestoreList() {
    if (Breadcrumbs.empty() || lists.IsShowingList()) return;
    const std::vector<std::string> path = Path();  // showing the first list begins a new one
    const Root* root = FindRoot(path.front());
    std::shared_ptr<List> list = root ? root->Build() : nullptr;
    if (!list) return ResetBackButton();
    lists.ShowList(list, false);
    for (size_t level = 1; level < path.size(); level++) {
        const ListItem* row = FindRow(*list, path[level]);
        if (!row || row->WillBeDisabled()) return;
        lists.OpenSubList(*row, false);
        list = row->FurtherList();
    }
}

// ---- The button

// One press on the toolbar opens a root list anyway.
bool UIBackButtonManager::ShouldShowBackButton() const {
    const std::vector<std::string> path = Path();
    if (path.size() < 2) return false;
    const Root* root = FindRoot(path.front());
    if (!root || !toolbar.IsTButtonActiveAndAvailable(root->Button)) return false;
    return root->Button != 1 || root - Roots == static_cast<int>(toolbar.GetT1ButtonState());  // it may have moved
}

void UIBackButtonManager::UpdateBackButtonState() {
    backButton->SetShown(ShouldShowBackButton());
}

}  // namespace Tavrine
