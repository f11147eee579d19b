/*
 * Shifts a content node up and down inside a view that clips it. Dragging, the wheel, keys, Reveal
 * and the bar all end in SetOffset, which holds the offset in range and reports a change.
 * OnLateFrame holds it in range again each frame and places the bar to match.
 */
#include "engine/ScrollView.h"

#include "engine/Stage.h"

namespace Tavrine::Engine {

constexpr float BarWidth = 10, GripWidth = 36;  // it is easier to get hold of than it looks
constexpr float LeastBar = 90;

class ScrollView::Bar final : public Node {
public:
    using Options = Engine::Colour;
    Bar(Node& view, Options colour) : Node(view), view(static_cast<ScrollView&>(view)), colour(colour) {
        Solid = TakesDrags = true;
    }

    // Paints 10 of the grip's 36 units, from 22 to 32; the rest only catches the pointer.
    void Draw(Brush& brush) override { brush.Fill({GripWidth - BarWidth - 4, 0, BarWidth, Height()}, colour); }

    void OnBeginDrag(const Pointer&) override { before = view.Offset(); }
    void OnDrag(const Pointer& pointer) override {
        const float track = view.Height() - Height();
        // The y axis points up, so a move down is the start minus the present position. With a
        // view of 500 and a content of 2000, the bar is 125 long and has 375 to travel; 75 down
        // scrolls by 1500 * 75 / 375 = 300. Counting from the offset at the start keeps the bar
        // with the pointer after it has gone past an end.
        const float down = view.FromStage(pointer.Start).y - view.FromStage(pointer.Position).y;
        if (track > 0) view.SetOffset(before + view.LargestOffset() * down / track);
    }

private:
    ScrollView& view;
    const Engine::Colour colour;
    float before = 0;
};

ScrollView::ScrollView(Node& parent, Options options)
    : Image(parent, {.Rect = options.Rect, .Colour = options.Background}), Changed(std::move(options.Changed)) {
    Clips = TakesDrags = true;
    content = &Add<Node>({.Rect = AcrossTop(0, 0)});
    bar = options.Bar.a > 0 ? &Add<Bar>(options.Bar) : nullptr;
    FollowFrames();
}

float ScrollView::LargestOffset() const {
    return std::max(0.0f, content->Height() - Height());
}

// The content hangs at the view's upper edge, so scrolling down moves it up.
void ScrollView::SetOffset(float offset) {
    offset = std::clamp(offset, 0.0f, LargestOffset());
    // The new offset is in place before Changed is called, so the callback can read it.
    if (std::exchange(content->Rect.Position.y, offset) != offset && Changed) Changed();
}

float ScrollView::NormalizedPosition() const {
    const float largest = LargestOffset();
    return largest > 0 ? 1 - Offset() / largest : 1;
}

void ScrollView::SetNormalizedPosition(float position) {
    SetOffset((1 - position) * LargestOffset());
}

void ScrollView::Reveal(const Node& inside) {
    constexpr float RoomForFocusRing = 24;
    const float view = Height();
    const float low = FromStage(inside.ToStage({0, 0})).y - RoomForFocusRing;
    const float high = FromStage(inside.ToStage(inside.ActualSize())).y + RoomForFocusRing;
    float offset = Offset();
    // The upper edge goes first, so of something too tall for the view the top is shown.
    if (high > view) {
        offset -= high - view;
    } else if (low < 0) {
        // Scrolls down no further than the upper edge allows. In a view of 400, low at -100 and
        // high at 380 give 20, not 100.
        offset += std::min(-low, view - high);
    }
    SetOffset(offset);
}

static void FindStops(const Node& node, std::vector<Node*>& found) {
    for (Node* child : node.Children()) {
        if (!child->IsActive()) continue;
        // Nothing below a focusable node is searched, which is why a row with buttons in it is one
        // stop.
        if (child->Focusable)
            found.push_back(child);
        else
            FindStops(*child, found);
    }
}

std::vector<Node*> ScrollView::GetStops() const {
    std::vector<Node*> found;
    FindStops(*content, found);
    return found;
}

// To the last one in sight, or the first. A keyboard that is outside of the list stays there.
void ScrollView::TakeFocusAlong(bool isForward) {
    Stage& stage = GetStage();
    if (stage.Focus() && stage.FocusIn(*content) != stage.Focus()) return;
    std::vector<Node*> inSight = GetStops();
    std::erase_if(inSight, [this](Node* node) { return !Contains(node->ToStage(node->ActualSize() * 0.5f)); });
    if (inSight.empty()) return;
    Node& next = isForward ? *inSight.back() : *inSight.front();
    stage.SetFocus(&next);
    Reveal(next);
}

void ScrollView::OnDrag(const Pointer& pointer) {
    const float scale = TotalScale();
    // Divided by the scale, so that the content keeps pace with the pointer on a scaled stage.
    if (scale) SetOffset(Offset() + pointer.Step.y / scale);
}

bool ScrollView::OnWheel(float units) {
    const float before = Offset();
    SetOffset(before - units);
    // False when the content was already at the end it was pushed towards.
    return Offset() != before;
}

bool ScrollView::OnKey(const KeyPress& key) {
    // A tenth of the view stays in sight from one page to the next.
    const float page = Height() * 0.9f;
    switch (key.Key) {
        case KEY::PAGE_UP:
            SetOffset(Offset() - page);
            break;
        case KEY::PAGE_DOWN:
            SetOffset(Offset() + page);
            break;
        case KEY::HOME:
            SetNormalizedPosition(1);
            break;
        case KEY::END:
            SetNormalizedPosition(0);
            break;
        default:
            return false;
    }
    // Comes after the scrolling, because it chooses among the stops that are in sight now.
    TakeFocusAlong(key.Key == KEY::PAGE_DOWN || key.Key == KEY::END);
    return true;
}

void ScrollView::OnLateFrame() {
    // Not idle: SetOffset clamps to the present heights, which may have changed since the last
    // frame.
    SetOffset(Offset());
    if (!bar) return;
    const float view = Height(), whole = content->Height(), largest = LargestOffset();
    bar->SetActive(largest > 0);
    if (largest <= 0) return;
    // The bar is to the view as the view is to the content, but never shorter than 90. For 500 of
    // 10,000 that would be 25, so it becomes 90.
    const float length = std::max(LeastBar, view * view / whole);
    bar->Rect = TopRight(0, (view - length) * Offset() / largest, GripWidth, length);
}

}  // namespace Tavrine::Engine
