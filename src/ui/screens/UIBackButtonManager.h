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
    // A list that has taken the place of others has their breadcrumbs in front of its own, joined by this.
    static constexpr const char* TAKEOVER_JOINT = "**";

    using Options = UIBackButtonManagerOptions;
    explicit UIBackButtonManager(Node& parent, Options options);

    void AddBreadcrumb(const List& list);
    void RemoveLastBreadcrumb();
    void ResetBackButton();

    std::vector<std::string> Breadcrumbs;  // the root list first

    // Shows the button when there is somewhere to go back to.
    void UpdateBackButtonState();

    // Opens the lists of the path again, as far as they still exist.
    void RestoreList();

private:
    std::vector<std::string> Path() const;  // every list on the way, also those that a takeover has closed
    bool ShouldShowBackButton() const;

    UIListManager& lists;
    UIToolbar& toolbar;
    UISideTag* backButton;
};

}  // namespace Tavrine
