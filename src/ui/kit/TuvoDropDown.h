#pragma once

#include <functional>

#include "engine/Node.h"
#include "ui/kit/TuvoText.h"

namespace Tavrine {

class TuvoButton;

struct TuvoDropDownEntry {
    std::string Text;            // never read as markup: it may be a name that the player typed
    Engine::PicturePtr Picture;  // may stand in front of the text or alone
};

struct TuvoDropDownOptions {
    Engine::Rectangle Rect;  // the height is the drop-down's own
    std::string Title;       // above the box; may be empty
    std::vector<TuvoDropDownEntry> MenuEntries;
    int DefaultSelectedIndex = 0;  // held within the entries
    int RevealedItemCount = 5;     // more than these are scrolled
    std::function<void(int)> OnSelection;
    Engine::LayoutElement Layout;
};

// A box with the chosen entry. A press opens the menu of all entries over whatever lies around it; a press beside the
// menu or Escape closes it again.
class TuvoDropDown : public Engine::Node {
public:
    using Options = TuvoDropDownOptions;
    explicit TuvoDropDown(Node& parent, Options options = {});

    int GetSelectedIndex() const { return selected; }  // -1 without entries
    std::string GetCurrentSelection() const;           // its text
    void OnDropDownSelection(int index);               // as if the player had chosen it
    void ToggleMenu();
    bool OnKey(const Engine::KeyPress& key) override;  // a letter goes on to the next entry that begins with it

protected:
    void OnDisable() override;

private:
    class Menu;

    std::vector<TuvoDropDownEntry> entries;
    int selected, revealedItemCount;
    std::function<void(int)> onSelection;
    TuvoButton* box;
    TuvoText* shown;
    Engine::Ref<Menu> menu;
};

}  // namespace Tavrine
