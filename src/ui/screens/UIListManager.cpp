/*
 * Decides which of two panels is up, the one for normal lists or the one for menus, and carries
 * out what a chosen row asks for. Each way of opening a list ends in Open, and current is the
 * panel in use, or null when there is none. Opening and closing take time and run as steps, kept
 * in moving and leaving so that a new request can stop them. The lower panel makes way for normal
 * lists and returns when they close.
 */
#include "ui/screens/UIListManager.h"

#include "core/GameManager.h"
#include "core/UIAnalyticsManager.h"
#include "engine/Transitions.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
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

const List& UIListManager::Current() const {
    // Only for when a list is open: current is not checked.
    return current->Current()->Data();
}

void UIListManager::ShowList(ListMaker list, bool isAnimated) {
    Open(*normalListContainer, {.SelectionList = std::move(list)}, isAnimated);
}

void UIListManager::ShowMenu(ListMaker list) {
    Open(*menuListContainer, {.SelectionList = std::move(list)}, true);
}

void UIListManager::ShowMenuOf(const UIListManager& other) {
    // From the root on, and without animation, so that each level is in place before the next one
    // is put beside it.
    for (const UIList* list : other.menuListContainer->Lists()) {
        Open(*menuListContainer, list->Opener, false);
        menuListContainer->Current()->GoOnFrom(*list);
    }
}

void UIListManager::Open(UIListContainer& container, ListItem opener, bool isAnimated) {
    // A panel on its way out or the other panel is cleared at once. Current is null after that, so
    // the list below counts as a first one.
    if (leaving.IsRunning() || (current && current != &container)) RemoveLists(false);
    const bool isFirst = !current;
    current = &container;
    container.SetupList(opener, isAnimated);
    if (&container == normalListContainer) {
        // A takeover list starts an empty panel too, but continues the trail that led to it, so
        // the breadcrumbs are kept.
        if (isFirst && !opener.SelectionTakeoverList) BackButton->ResetBackButton();
        // Comes after SetupList, so Current() is the new list already. The opener is given away
        // only here, after its last use.
        BackButton->AddBreadcrumb(std::move(opener), Current().ToolbarButton);
    }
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
    // Both are asked because Sink clears current before the lower panel has come back up.
    if (!current && !leaving.IsRunning()) return;
    moving.Stop();
    leaving.Stop();
    if (isAnimated && current) {
        leaving = Run(Sink());
    } else {
        const bool wasAway = !options.LowerPanel->IsActive();
        DismissAllLists();
        options.LowerPanel->SetActive(true);
        // A stopped slide may have left it halfway.
        options.LowerPanel->Rect.Position = {};
        if (wasAway) options.UncoversLog();
    }
}

Step UIListManager::Sink() {
    // Noted now, since DismissAllLists sets current to null before the last line needs it.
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
    // Lower than its own height by 100: a panel 300 high goes down to -400.
    const Vec2 up = {}, down = {0, -panel.Height() - TOOLBAR_BIG_BUTTON_SPACE};
    // It has to be active to be seen sliding, also when it comes back from being away.
    panel.SetActive(true);
    co_await Slide(panel, isShown ? down : up, isShown ? up : down, HIDE_DURATION);
    panel.SetActive(isShown);
}

// ---- What a row does

void UIListManager::Choose(int row, bool isRightHand) {
    const ListItem item = Current().ListItemArray.at(row);  // its list may be built afresh meanwhile
    if (!item.VisitEvent.empty()) UIAnalyticsManager::LogEvent(item.VisitEvent);
    if (item.SelectionScenario) {
        // Holds its own copy of the scenario, so it does not depend on the item here if the answer
        // comes later.
        const auto show = [card = item.SelectionScenario] { GameManager::Inst().Chain.ShowScenario(card); };
        item.RequiresConfirmation() ? Confirm(item.ConfirmationString, show) : show();
    } else if (item.FurtherList()) {
        OpenSubList(item, true);
    } else {
        options.PerformAction(item, isRightHand);
        GameManager::Inst().Screen->RefreshLists();  // another look has another list manager
    }
}

void UIListManager::OpenSubList(ListItem row, bool isAnimated) {
    // A list of this kind opens beside the current one; otherwise it is a takeover list, which
    // replaces all that are open.
    if (row.SelectionList) return Open(*current, std::move(row), isAnimated);
    if (!isAnimated) return TakeOver(std::move(row), false);
    moving = Run(DismissAllListsAndShowList(std::move(row)));
}

// The toolbar stays away meanwhile.
Step UIListManager::DismissAllListsAndShowList(ListItem opener) {
    co_await current->HideListPanel();
    TakeOver(std::move(opener), true);
}

void UIListManager::TakeOver(ListItem opener, bool isAnimated) {
    // Remembered first, as DismissAllLists forgets which panel was in use. Unlike RemoveLists it
    // leaves the lower panel alone, so that does not pop up in between.
    UIListContainer& container = *current;
    DismissAllLists();
    Open(container, std::move(opener), isAnimated);
}

void UIListManager::RefreshLists() {
    if (!current) return;
    current->RefreshLists();
    // The root list survives any refresh, so there is a current one to ask. If it has no rows
    // left, the whole panel closes.
    if (Current().ListItemArray.empty()) RemoveLists(true);
}

void UIListManager::ShowHelp() {
    if (current) current->ShowHelp();
}

}  // namespace Tavrine
