#pragma once

#include <functional>
#include <string>

#include "engine/Label.h"

namespace Tavrine {

class UIDarklyButton;
class UIDarklyManager;

// One screen of a takeover. It goes on to another one, or ends the takeover, through its manager. While the player is
// on a further screen it stays as it was left.
class UIDarkly : public Engine::Node {
public:
    virtual void Refresh() {}                    // each time before the player sees it
    virtual void AfterTransitionOntoScreen() {}  // a moment after it has slid in beside another one
    virtual void UpdateDarklyButtons() {}        // a card in front of it has changed what it offers

    // The button in the upper left corner leads to the screen before this one, or out of the takeover.
    virtual bool HasWayBack() const { return true; }
    virtual void GoBack();

    // The dice in the upper right corner.
    virtual bool CanRandomize() const { return false; }
    virtual void Randomize() {}

protected:
    explicit UIDarkly(Node& parent);

    static constexpr float HEADING_HEIGHT = 230, MAIN_BUTTON_TOP = 1900;

    // The title between the two round buttons, with that emoji, and a line of details below it. These may hold names
    // that the player typed, and commas round them that are one too many.
    void AddHeading(const std::string& emoji, const std::string& title, const std::string& details);
    void ShowDetails(const std::string& details);
    // The line that runs through every life, straight down at this x.
    void AddLine(float x, float top, float bottom);
    // The large green one at the foot.
    UIDarklyButton& AddMainButton(const std::string& text, std::function<void()> pressed);
    UIDarklyButton& AddSaveButton(std::function<void()> pressed);

    UIDarklyManager& darklyManager;

private:
    Engine::Label* detailsLabel = nullptr;
};

}  // namespace Tavrine
