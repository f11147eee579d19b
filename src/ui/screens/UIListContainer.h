#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/Image.h"
#include "engine/Label.h"

namespace Tavrine {

class TuvoButton;
class UIList;
struct ListItem;

// A panel that rises from below with a list, and every further list that is opened from it beside that. One of them is
// seen; the header has its title, the way back and a crumb for each open level.
class UIListContainer : public Engine::Node {
public:
    static constexpr float HEADER_HEIGHT = 153;

    struct Options {
        float Top;         // where the panel ends when it is up
        float Bottom = 0;  // what stays free below it
        Engine::Colour HeaderColour;
        std::function<void(int row, bool isRightHand)> Chosen;  // in the current list
        std::function<void()> WentBack;                         // from a list to the one that opened it
        std::function<void()> Dismissed;                        // the cross was pressed
    };
    explicit UIListContainer(Node& parent, Options options);

    const std::vector<UIList*>& Lists() const { return lists; }
    UIList* Current() const { return lists.empty() ? nullptr : lists.back(); }

    void SetupList(ListItem opener, bool isAnimated);
    // Builds all open lists afresh. One to which no row leads any more closes.
    void RefreshLists();
    void GoBack();
    void DismissAllLists();
    void ShowHelp();  // what the current list is for, if that needs telling

    Engine::Step ShowListPanel(bool isAnimated);
    Engine::Step HideListPanel();
    float PanelTop() const { return -Rect.Position.y; }  // now, from the top of the screen

    bool OnKey(const Engine::KeyPress& key) override;

private:
    Engine::Step ShuffleLists(int direction);
    Engine::Step ShowNext();
    Engine::Step RemoveLeaving(Engine::Ref<UIList> leaving);
    void UpdateHeader();

    Options options;
    Node* columns;
    Engine::Label *title, *shuffleTitle;
    Node* crumbs;
    TuvoButton *navigationButton, *questionButton;
    Engine::Image* navigationPicture;
    std::vector<UIList*> lists;  // the root list first, the one on screen last
};

}  // namespace Tavrine
