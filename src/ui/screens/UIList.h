#pragma once

#include <functional>
#include <map>
#include <memory>
#include <vector>

#include "engine/ScrollView.h"
#include "lists/List.h"
#include "ui/screens/UIListItem.h"

namespace Tavrine {

class TextButton;

// One open list, scrolled by itself. Only the rows in sight exist, so a list of any length opens and scrolls alike.
class UIList : public Engine::Node {
public:
    struct Options {
        float Left = 0;
        ListItem Opener;
        std::function<void(int row, bool isRightHand)> Chosen;
    };
    explicit UIList(Node& parent, Options options);

    const List& Data() const { return data; }
    const ListItem Opener;  // the row that opened it; of a first list only what it shows is known

    // Builds the list afresh and stays where it is scrolled to. The keyboard stays on its row, which may have moved, or
    // is on what now stands in its place.
    void Refresh();
    void GoOnFrom(const UIList& other);  // scrolled as far as that one, and with the keyboard on the same row

    bool HasButtons() const;  // whether any row can be pressed

    // The keyboard goes to the next row that can be pressed, up (-1) or down (1). Beyond the last of them the list
    // scrolls on, for what is only there to be read. False at its end.
    bool MoveFocus(int direction);
    bool FocusNext(char letter);  // to the next one that begins with it; false: there is none
    void FocusRow(int row);       // if it can be pressed; -1: none

private:
    float AddHeader();
    void AddSortHeader(Node& header);
    void SortBy(SORT_TYPE order);
    void MeasureRows();

    int Count() const { return static_cast<int>(tops.size()); }
    int RowAt(float down) const;  // from the top of the first one
    int FirstInSight() const;
    int LastInSight() const;
    int RowAround(const Engine::Node* focus) const;  // -1: the keyboard is elsewhere
    int FocusedRow() const;
    int NextButton(int from, int direction) const;  // that one or a further one; -1: none
    int NearestButton(int row) const;               // that one or the next one, else the last one before it
    UIListItem::Options RowOptions(int row);
    UIListItem& Row(int row);
    void ShowRowsInSight();
    Engine::Step LoadPictures();

    ListMaker make;
    List data;
    std::function<void(int, bool)> chosen;
    Engine::ScrollView* scroller;
    std::vector<float> tops;
    std::map<int, UIListItem*> listItems;  // by their position in the list
    Engine::StepHandle loading;
    std::vector<std::pair<SORT_TYPE, TextButton*>> sortButtons;
};

}  // namespace Tavrine
