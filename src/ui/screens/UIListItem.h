#pragma once

#include <functional>

#include "ui/kit/TuvoButton.h"

namespace Tavrine {

struct List;
struct ListItem;

// One row of a list: a heading, a button, or a picture with up to two lines and what a press will open.
class UIListItem : public TuvoButton {
public:
    struct Options {
        const ListItem* Item;  // belongs to the list that is shown
        float Top = 0;
        std::function<void()> Chosen;
        std::function<void()> RightHandChosen;  // where the picture at the right does something of its own
    };
    explicit UIListItem(Node& parent, Options options);

    // Shows another row in its place. The keyboard stays on it.
    void SetupListItem(const Options& options);

    // A face that nobody has seen yet takes milliseconds, so the list says when there is time for it.
    void LoadPicture();

    void Draw(Engine::Brush& brush) override;

    static float HeightOf(const ListItem& item);

    static bool CanBePressed(const ListItem& item);  // what has been earned has its colours, but is only to be read

private:
    void ShowHeading(const ListItem& item);
    void ShowNotice();
    void ShowButton(const ListItem& item);
    void ShowRow(const Options& options);
    float ShowEnd(const Options& options);
    void ShowPicture(const ListItem& item);
    void ShowTitle(const ListItem& item, const Tavrine::Colour& ink, float room);
    void ShowSecondLine(const ListItem& item, const Tavrine::Colour& ink, float room);

    bool isAvailable = false;
    Engine::Image* picture = nullptr;
    TuvoButton* endButton = nullptr;  // where the picture at the right does something of its own
    std::string missingPicture;       // its name, until it is loaded
};

}  // namespace Tavrine
