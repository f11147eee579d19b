#pragma once

#include <functional>
#include <vector>

#include "engine/Node.h"

namespace Tavrine {

class TuvoButton;

// A row of things of which the chosen one stands in the middle. It is turned by a press on one of them, by dragging, by
// the wheel and by the arrow keys.
class UISnapRow final : public Engine::Node {
public:
    struct Options {
        Engine::Rectangle Rect;
        float Room = 0;  // that the others leave on both sides of the one in the middle

        // Gives an item its look. `nearness` is 1 in the middle and 0 where its neighbours stand then.
        std::function<void(TuvoButton& item, bool isHighlighted, float nearness)> Dress;
        std::function<void(int index)> Selected;  // the player has chosen one, perhaps the same again
    };
    UISnapRow(Node& parent, Options options);

    void Clear();
    TuvoButton& AddItem(Engine::Vec2 size, float gap);
    void JumpTo(int index);  // without telling anybody
    int SelectedIndex() const { return selected; }

    void Draw(Engine::Brush& brush) override;
    void OnDrag(const Engine::Pointer& pointer) override;
    void OnEndDrag(const Engine::Pointer& pointer) override;
    bool OnWheel(float units) override;
    bool OnKey(const Engine::KeyPress& key) override;

private:
    struct Item {
        TuvoButton* Button;
        float Middle, Step;  // along the row; the room that it takes
    };
    void Select(int index);
    void Arrange(float middle, int highlight);
    int Nearest() const;

    Options options;
    std::vector<Item> items;
    int selected = 0, highlighted = 0;
    float position = 0;  // the place along the row that stands in the middle
    float wheel = 0;     // turned, but not yet by a whole notch
    Engine::StepHandle sliding;
};

}  // namespace Tavrine
