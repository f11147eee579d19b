#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/Node.h"

namespace Tavrine {

class UIListManager;
class UISideTag;
class UIToolbar;
struct List;

struct UIBackButtonManagerOptions {
    UIListManager* Lists;
    UIToolbar* Toolbar;
};

// The way back to where the player was. It notes the path through the lists of the toolbar; when a card has closed
// them, a button above the toolbar opens the same path again. It ends with the age-up.
class UIBackButtonManager : public Engine::Node {
public:
    using Options = UIBackButtonManagerOptions;
    explicit UIBackButtonManager(Node& parent, Options options);

    void AddBreadcrumb(const List& list);
    void RemoveLastBreadcrumb();
    void ResetBackButton();

    // Shows the button when there is somewhere to go back to.
    void UpdateBackButtonState();

    // Opens the lists of the path again, as far as they still exist.
    void RestoreList();

private:
    bool ShouldShowBackButton() const;

    UIListManager& lists;
    UIToolbar& toolbar;
    std::vector<std::string> masterBreadcrumbs;  // the root list first
    UISideTag* backButton;
};

}  // namespace Tavrine
