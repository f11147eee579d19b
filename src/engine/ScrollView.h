#pragma once

#include <functional>

#include "engine/Image.h"

namespace Tavrine::Engine {

constexpr float WheelStep = 160;  // units for one notch of the wheel

struct ScrollViewOptions {
    Rectangle Rect;
    Colour Background = Clear;
    Colour Bar = Clear;  // a thin bar at the right edge shows where one is, and can be dragged
    std::function<void()> Changed;
};

// A window onto something larger, moved by dragging, by the wheel and by keys. What it shows goes into Content(), which
// has the width of the view and the height that its owner, its group or a constraint gives it:
//
//     auto& list = panel.Add<ScrollView>({.Rect = Fill(0, 153)});
//     list.Content().Group = {.Direction = GROUP::VERTICAL};
//     list.Content().Fit.Height = true;
//     for (const auto& row : rows) AddRow(list.Content(), row);
//
// A drag that begins on a button in it scrolls, and the button's OnPressTaken is called.
class ScrollView : public Image {
public:
    using Options = ScrollViewOptions;
    explicit ScrollView(Node& parent, Options options = {});

    Node& Content() const { return *content; }

    // How far one has scrolled down, in units. Held within the content.
    float Offset() const { return content->Rect.Position.y; }
    void SetOffset(float offset);
    float LargestOffset() const;

    // The same from 1, the top, to 0, the bottom.
    float NormalizedPosition() const;
    void SetNormalizedPosition(float position);
    void Reveal(const Node& inside);      // scrolls just as far as needed to see it
    std::vector<Node*> GetStops() const;  // what the keyboard can go to in the content; a row counts as one

    std::function<void()> Changed;  // after every change, also one from code

    void OnDrag(const Pointer& pointer) override;
    bool OnWheel(float units) override;
    bool OnKey(const KeyPress& key) override;

protected:
    void OnLateFrame() override;  // holds the offset within a content that has shrunk

private:
    class Bar;
    void TakeFocusAlong(bool isForward);

    Node* content;
    Node* bar;
};

}  // namespace Tavrine::Engine
