#pragma once

#include <vector>

#include "core/UIManager.h"
#include "engine/Node.h"
#include "lists/List.h"

namespace Tavrine {

class UIListManager;
class UISideTag;
class UIToolbar;

// The way back to where the player was. It notes the path through the lists of the toolbar; when a card has closed
// them, a button above the toolbar opens the same path again. It ends with the age-up.
class UIBackButtonManager : public Engine::Node {
public:
    struct Options {
        UIListManager* Lists;
        UIToolbar* Toolbar;
    };
    explicit UIBackButtonManager(Node& parent, Options options);

    void AddBreadcrumb(ListItem row, int toolbarButton);
    void RemoveLastBreadcrumb();
    void ResetBackButton();

    struct {
        std::vector<ListItem> Breadcrumbs;  // the rows that led to each list
        int ToolbarButton = 0;              // leads to the first one
        T1_BUTTON_STATE Home{};             // where the hero lived then
    } Way;

    // Shows the button when there is somewhere to go back to.
    void UpdateBackButtonState();

    // Opens the lists of the path again, as far as they still exist.
    void RestoreList();

private:
    bool ShouldShowBackButton() const;

    UIListManager& lists;
    UIToolbar& toolbar;
    UISideTag* backButton;
};

}  // namespace Tavrine
