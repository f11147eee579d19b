#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/Node.h"

namespace Tavrine {

class UIBackButtonManager;
class UIListContainer;
struct List;
struct ListItem;

struct UIListManagerOptions {
    Engine::Node* LowerPanel;           // makes room for the lists of the toolbar
    float Bottom = 0;                   // what they leave free
    std::function<void()> UncoversLog;  // the toolbar's lists are going
    // For rows that open nothing. What it changes in the row is shown.
    std::function<void(ListItem& item, bool isRightHand)> PerformAction;
};

// Shows the menus of the game. The lists of the toolbar lie below the hero bar, the main menu over the whole screen.
class UIListManager : public Engine::Node {
public:
    using Options = UIListManagerOptions;
    explicit UIListManager(Node& parent, Options options);

    UIBackButtonManager* BackButton = nullptr;  // notes the way through the toolbar's lists

    // Opens a list, beside those that are open already.
    void ShowList(std::shared_ptr<List> list, bool isAnimated);
    void ShowMenu(std::shared_ptr<List> list);
    void OpenSubList(const ListItem& row, bool isAnimated);  // a row of the current list; also a takeover

    void RemoveLists(bool isAnimated);

    bool IsShowingList() const { return current != nullptr; }
    bool IsShowingMenu() const { return current && current == menuListContainer; }
    float PanelTop() const;  // of the toolbar's lists, from the top of the screen

    // New rows for the list on screen. When nothing is left to choose in it, the player is back one level.
    void UpdateList(std::shared_ptr<List> list, bool updateParentRow);
    void RenameRows(const std::string& emoji, const std::string& title);
    void RefreshCemetery();
    void ShowHelp();

private:
    void Open(UIListContainer& container, std::shared_ptr<List> list, int parentRow, bool isAnimated);
    void Choose(int row, bool isRightHand);
    void DismissAllLists();
    void TakeOver(std::shared_ptr<List> list, bool isAnimated);
    Engine::Step DismissAllListsAndShowList(std::shared_ptr<List> list);
    Engine::Step Rise(UIListContainer* container, bool isAnimated);
    Engine::Step Sink();
    Engine::Step MoveLowerPanel(bool isShown);

    Options options;
    UIListContainer *normalListContainer, *menuListContainer;
    UIListContainer* current = nullptr;  // null while no list is open
    Engine::StepHandle moving, leaving;
};

}  // namespace Tavrine
