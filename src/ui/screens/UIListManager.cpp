#include "ui/screens/UIListManager.h"

#include "app/GameManager.h"
#include "core/UIAnalyticsManager.h"
#include "engine/Transitions.h"
#include "lists/MainMenuManager.h"
#include "scenarios/framework/Scenario.h"
#include "ui/kit/Confirm.h"
#include "ui/kit/UITheme.h"
#include "ui/screens/UIBackButtonManager.h"
#include "ui/screens/UIHeroBar.h"
#include "ui/screens/UIList.h"
#include "ui/screens/UIListContainer.h"

namespace Tavrine {

using namespace Engine;

constexpr float HIDE_DURATION = 0.17f;
constexpr float TOOLBAR_BIG_BUTTON_SPACE = 100;

UIListManager::UIListManager(Node& parent, Options givenOptions)
    : Node(parent, {.Rect = Fill()}), options(std::move(givenOptions)) {
    const auto choose = [this](int row, bool isRightHand) { Choose(row, isRightHand); };
    const auto dismiss = [this] { RemoveLists(true); };
    normalListContainer =
        &Add<UIListContainer>({.Top = UIHeroBar::HEIGHT,
                               .Bottom = options.Bottom,
                               .HeaderColour = UITheme::ColorForItem(THEME_COLOR::LIST_HEADER_TOOLBAR_COMBO_BACKGROUND),
                               .Chosen = choose,
                               .WentBack = [this] { BackButton->RemoveLastBreadcrumb(); },
                               .Dismissed = dismiss});
    menuListContainer =
        &Add<UIListContainer>({.Top = 0,
                               .HeaderColour = UITheme::ColorForItem(THEME_COLOR::LIST_HEADER_MENU_TYPE_BACKROUND),
                               .Chosen = choose,
                               .WentBack = [] {},
                               .Dismissed = dismiss});
}

float UIListManager::PanelTop() const {
    return normalListContainer->PanelTop();
}

// ---- Opening and closing

void UIListManager::ShowList(std::shared_ptr<List> list, bool isAnimated) {
    Open(*normalListContainer, std::move(list), -1, isAnimated);
}

void UIListManager::ShowMenu(std::shared_ptr<List> list) {
    Open(*menuListContainer, std::move(list), -1, true);
}

void UIListManager::Open(UIListContainer& container, std::shared_ptr<List> list, int parentRow, bool isAnimated) {
    if (leaving.IsRunning() || (current && current != &container)) RemoveLists(false);
    const bool isFirst = !current;
    current = &container;
    if (&container == normalListContainer) {
        if (isFirst) BackButton->ResetBackButton();
        BackButton->AddBreadcrumb(*list);
    }
    container.SetupList(std::move(list), parentRow, isAnimated);
    if (isFirst) moving = Run(Rise(&container, isAnimated));
}

Step UIListManager::Rise(UIListContainer* container, bool isAnimated) {
    if (!isAnimated) {
        options.LowerPanel->SetActive(container != normalListContainer);
    } else if (container == normalListContainer && options.LowerPanel->IsActive()) {
        co_await MoveLowerPanel(false);
    }
    co_await container->ShowListPanel(isAnimated);
}

void UIListManager::RemoveLists(bool isAnimated) {
    if (!current && !leaving.IsRunning()) return;
    moving.Stop();
    leaving.Stop();
    if (isAnimated && current) {
        leaving = Run(Sink());
    } else {
        const bool wasAway = !options.LowerPanel->IsActive();
        DismissAllLists();
        options.LowerPanel->SetActive(true);
        options.LowerPanel->Rect.Position = {};
        if (wasAway) options.UncoversLog();
    }
}

Step UIListManager::Sink() {
    const bool isNormal = current == normalListContainer;
    if (isNormal) options.UncoversLog();
    co_await current->HideListPanel();
    DismissAllLists();
    if (isNormal) co_await MoveLowerPanel(true);
}

void UIListManager::DismissAllLists() {
    current = nullptr;
    normalListContainer->DismissAllLists();
    menuListContainer->DismissAllLists();
}

Step UIListManager::MoveLowerPanel(bool isShown) {
    Node& panel = *options.LowerPanel;
    const Vec2 up = {}, down = {0, -panel.Height() - TOOLBAR_BIG_BUTTON_SPACE};
    panel.SetActive(true);
    co_await Slide(panel, isShown ? down : up, isShown ? up : down, HIDE_DURATION);
    panel.SetActive(isShown);
}

// ---- What a row does

void UIListManager::Choose(int row, bool isRightHand) {
    const Ref<UIList> list = current->Current();
    ListItem& item = list->Data().ListItemArray.at(row);
    if (item.SelectionScenario) {
        const auto show = [card = item.SelectionScenario] { GameManager::Inst().Chain.ShowScenario(card); };
        item.RequiresConfirmation() ? Confirm(item.ConfirmationString, show) : show();
    } else if (const auto& further = item.FurtherList()) {
        if (!further->VisitEvent.empty()) UIAnalyticsManager::LogEvent(further->VisitEvent);
        OpenSubList(item, true);
    } else {
        options.PerformAction(item, isRightHand);
        if (list) list->RefreshRow(row);
    }
}

void UIListManager::OpenSubList(const ListItem& item, bool isAnimated) {
    const std::shared_ptr<List> list = item.FurtherList();
    list->Breadcrumb = item.Title + item.Subtitle;
    if (item.SelectionList) {
        const List& parent = current->Current()->Data();
        return Open(*current, list, static_cast<int>(&item - parent.ListItemArray.data()), isAnimated);
    }
    std::string way;
    for (const UIList* open : current->Lists()) way += open->Data().Breadcrumb + UIBackButtonManager::TAKEOVER_JOINT;
    list->Breadcrumb.insert(0, way);
    if (!isAnimated) return TakeOver(list, false);
    moving = Run(DismissAllListsAndShowList(list));
}

// The toolbar stays away meanwhile.
Step UIListManager::DismissAllListsAndShowList(std::shared_ptr<List> list) {
    co_await current->HideListPanel();
    TakeOver(std::move(list), true);
}

void UIListManager::TakeOver(std::shared_ptr<List> list, bool isAnimated) {
    UIListContainer& container = *current;
    DismissAllLists();
    Open(container, std::move(list), -1, isAnimated);
}

// ---- Lists that change while they are open

void UIListManager::UpdateList(std::shared_ptr<List> list, bool updateParentRow) {
    if (!current || current->Current()->Data().Title != list->Title) return;  // the player has gone on meanwhile
    UIList& shown = *current->Current();
    const size_t depth = current->Lists().size();
    if (updateParentRow && depth > 1 && shown.ParentRow >= 0) {
        UIList& parent = *current->Lists()[depth - 2];
        ListItem& row = parent.Data().ListItemArray[shown.ParentRow];
        row.SelectionList = list;
        parent.RefreshRow(shown.ParentRow);
        shown.CreateList(std::move(list));
        if (row.WillBeDisabled()) current->GoBack();
    } else {
        shown.CreateList(std::move(list));
    }
}

void UIListManager::RenameRows(const std::string& emoji, const std::string& title) {
    if (!current) return;
    for (UIList* list : current->Lists()) {
        auto& rows = list->Data().ListItemArray;
        for (size_t i = 0; i < rows.size(); i++) {
            if (rows[i].EmojiString != emoji) continue;
            const size_t rank = rows[i].Title.find_first_not_of("0123456789");  // "3. Theo" keeps his
            rows[i].Title = rank > 0 ? rows[i].Title.substr(0, rank) + ". " + title : title;
            list->RefreshRow(static_cast<int>(i));
        }
    }
}

void UIListManager::ShowHelp() {
    if (current) current->ShowHelp();
}

void UIListManager::RefreshCemetery() {
    const std::optional<SORT_TYPE> order = current ? current->Current()->Data().SortedBy : std::nullopt;
    if (order) UpdateList(std::make_shared<List>(MainMenuManager::GetCemeteryListWithSortType(*order)), true);
}

}  // namespace Tavrine
