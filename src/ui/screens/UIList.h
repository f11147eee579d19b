#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/ScrollView.h"

namespace Tavrine {

class TextButton;
class UIListItem;
enum class SORT_TYPE;
struct List;
struct ListItem;

struct UIListOptions {
    float Left = 0;
    std::shared_ptr<List> Data;
    int ParentRow = -1;  // in the list that opened this one
    std::function<void(ListItem& item, int row, bool isRightHand)> Chosen;
};

// One open list, scrolled by itself. Its rows come a few in each frame, so that a list of any length opens at once.
class UIList : public Engine::Node {
public:
    using Options = UIListOptions;
    explicit UIList(Node& parent, Options options);

    List& Data() const { return *data; }
    const int ParentRow;

    // Shows other rows in the place of these, and stays where it is scrolled to.
    void CreateList(std::shared_ptr<List> newData);
    void RefreshRow(int row);

    SORT_TYPE SortState() const { return selectedSortState; }  // of the pet cemetery

private:
    float AddHeader();
    void AddSortHeader(Node& header);
    void SortBy(SORT_TYPE order);
    UIListItem& AddRow(int row);
    Engine::Step CreateListItems();

    std::shared_ptr<List> data;
    std::function<void(ListItem&, int, bool)> chosen;
    Engine::ScrollView* scroller;
    std::vector<float> tops;
    std::vector<UIListItem*> listItems;  // those that have been created
    Engine::StepHandle creating;
    SORT_TYPE selectedSortState{};
    std::vector<std::pair<SORT_TYPE, TextButton*>> sortButtons;
};

}  // namespace Tavrine
