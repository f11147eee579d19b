#pragma once

#include <functional>

#include "ui/kit/TuvoButton.h"

namespace Tavrine {

struct List;
struct ListItem;

struct UIListItemOptions {
    const ListItem* Item;  // belongs to the list that is shown
    float Top = 0;
    std::function<void()> Chosen;
    std::function<void()> RightHandChosen;  // where the picture at the right does something of its own
};

// One row of a list: a heading, a button, or a picture with up to two lines and what a press will open.
class UIListItem : public TuvoButton {
public:
    using Options = UIListItemOptions;
    explicit UIListItem(Node& parent, Options options);

    static float HeightOf(const ListItem& item);

    // Whether a press would do anything. A list without such a row is not worth opening.
    static bool CanBeChosen(const ListItem& item);

private:
    void ShowHeading(const ListItem& item);
    void ShowNotice();
    void ShowButton(const ListItem& item);
    void ShowRow(const Options& options);
    float ShowEnd(const Options& options);
    void ShowPicture(const ListItem& item);
    void ShowTitle(const ListItem& item, const Tavrine::Colour& ink, float room);
    void ShowSecondLine(const ListItem& item, const Tavrine::Colour& ink, float room);
};

}  // namespace Tavrine
