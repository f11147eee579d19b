#pragma once

#include "engine/Node.h"
#include "lists/List.h"

namespace Tavrine {

class UIBackButtonManager;
class UIListContainer;

// Shows the menus of the game. The lists of the toolbar lie below the hero bar, the main menu over the whole screen.
class UIListManager : public Engine::Node {
public:
    struct Options {
        Engine::Node* LowerPanel;           // makes room for the lists of the toolbar
        float Bottom = 0;                   // what they leave free
        std::function<void()> UncoversLog;  // the toolbar's lists are going
        std::function<void(const ListItem& item, bool isRightHand)> PerformAction;  // for rows that open nothing
    };
    explicit UIListManager(Node& parent, Options options);

    UIBackButtonManager* BackButton = nullptr;  // notes the way through the toolbar's lists

    // Opens a list, beside those that are open already.
    void ShowList(ListMaker list, bool isAnimated);
    void ShowMenu(ListMaker list);
    void ShowMenuOf(const UIListManager& other);      // as it is open there
    void OpenSubList(ListItem row, bool isAnimated);  // also a takeover
    const List& Current() const;

    void RemoveLists(bool isAnimated);

    bool IsShowingList() const { return current != nullptr; }
    bool IsShowingMenu() const { return current && current == menuListContainer; }
    float PanelTop() const;  // of the toolbar's lists, from the top of the screen

    void RefreshLists();
    void ShowHelp();

private:
    void Open(UIListContainer& container, ListItem opener, bool isAnimated);
    void Choose(int row, bool isRightHand);
    void DismissAllLists();
    void TakeOver(ListItem opener, bool isAnimated);
    Engine::Step DismissAllListsAndShowList(ListItem opener);
    Engine::Step Rise(UIListContainer* container, bool isAnimated);
    Engine::Step Sink();
    Engine::Step MoveLowerPanel(bool isShown);

    Options options;
    UIListContainer *normalListContainer, *menuListContainer;
    UIListContainer* current = nullptr;  // null while no list is open
    Engine::StepHandle moving, leaving;
};

}  // namespace Tavrine
