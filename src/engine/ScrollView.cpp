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

    void Draw(Brush& brush) override { brush.Fill({GripWidth - BarWidth - 4, 0, BarWidth, Height()}, colour); }

    void OnBeginDrag(const Pointer&) override { before = view.Offset(); }
    void OnDrag(const Pointer& pointer) override {
        const float track = view.Height() - Height();
        const float down = view.FromStage(pointer.Start).y - view.FromStage(pointer.Position).y;
        if (track > 0) view.SetOffset(before + Vec2{0, view.LargestOffset().y * down / track});
    }

private:
    ScrollView& view;
    const Engine::Colour colour;
    Vec2 before;
};

ScrollView::ScrollView(Node& parent, Options options)
    : Image(parent, {.Rect = options.Rect, .Colour = options.Background}),
      Vertical(options.Vertical),
      Horizontal(options.Horizontal),
      Changed(std::move(options.Changed)) {
    Clips = TakesDrags = true;
    const bool wide = Vertical && !Horizontal;  // else the content's owner says how wide it is
    content = &Add<Node>({.Rect = wide ? AcrossTop(0, 0) : TopLeft(0, 0, 0, 0)});
    bar = options.Bar.a > 0 ? &Add<Bar>(options.Bar) : nullptr;
    FollowFrames();
}

// The content hangs at the view's upper left corner, so scrolling down moves it up.
Vec2 ScrollView::Offset() const {
    return {-content->Rect.Position.x, content->Rect.Position.y};
}

Vec2 ScrollView::LargestOffset() const {
    const Vec2 inside = content->ActualSize() * content->Scale, view = ActualSize();
    return {Horizontal ? std::max(0.0f, inside.x - view.x) : 0, Vertical ? std::max(0.0f, inside.y - view.y) : 0};
}

void ScrollView::SetOffset(Vec2 offset) {
    const Vec2 largest = LargestOffset();
    offset = {std::clamp(offset.x, 0.0f, largest.x), std::clamp(offset.y, 0.0f, largest.y)};
    content->Rect.Position = {-offset.x, offset.y};
    Report();
}

void ScrollView::Report() {
    const Vec2 offset = Offset();
    if (offset == reported) return;
    reported = offset;
    if (Changed) Changed();
}

float ScrollView::NormalizedPosition() const {
    const float largest = LargestOffset().y;
    return largest > 0 ? 1 - Offset().y / largest : 1;
}

void ScrollView::SetNormalizedPosition(float position) {
    SetOffset({Offset().x, (1 - position) * LargestOffset().y});
}

void ScrollView::Reveal(const Node& inside) {
    constexpr Vec2 RoomForFocusRing = {0, 24};
    const Vec2 view = ActualSize(), size = inside.ActualSize();
    const Vec2 low = FromStage(inside.ToStage({0, 0})) - RoomForFocusRing;
    const Vec2 high = FromStage(inside.ToStage(size)) + RoomForFocusRing;
    Vec2 offset = Offset();
    if (high.y > view.y) {
        offset.y -= high.y - view.y;
    } else if (low.y < 0) {
        offset.y += std::min(-low.y, view.y - high.y);
    }
    if (low.x < 0) {
        offset.x += low.x;
    } else if (high.x > view.x) {
        offset.x += std::min(high.x - view.x, low.x);
    }
    SetOffset(offset);
}

static void FindStops(const Node& node, std::vector<Node*>& found) {
    for (Node* child : node.Children()) {
        if (!child->IsActive()) continue;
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

void ScrollView::OnBeginDrag(const Pointer&) {
    scrolling = true;
}

void ScrollView::OnDrag(const Pointer& pointer) {
    const float scale = TotalScale();
    SetOffset(Offset() + Vec2{-pointer.Step.x, pointer.Step.y} * (scale ? 1 / scale : 0));
    if (Released) Released();
}

void ScrollView::OnEndDrag(const Pointer&) {
    scrolling = false;
    if (Released) Released();
}

bool ScrollView::OnWheel(float units) {
    const Vec2 before = Offset();
    SetOffset(Vertical ? before - Vec2{0, units} : before - Vec2{units, 0});
    return Offset() != before;
}

bool ScrollView::OnKey(const KeyPress& key) {
    const float page = Height() * 0.9f;
    switch (key.Key) {
        case KEY::PAGE_UP:
            SetOffset(Offset() - Vec2{0, page});
            break;
        case KEY::PAGE_DOWN:
            SetOffset(Offset() + Vec2{0, page});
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
    TakeFocusAlong(key.Key == KEY::PAGE_DOWN || key.Key == KEY::END);
    return true;
}

void ScrollView::OnLateFrame() {
    SetOffset(Offset());
    if (!bar) return;
    const float view = Height(), whole = content->Height(), largest = LargestOffset().y;
    bar->SetActive(largest > 0);
    if (largest <= 0) return;
    const float length = std::max(LeastBar, view * view / whole);
    bar->Rect = TopRight(0, (view - length) * Offset().y / largest, GripWidth, length);
}

}  // namespace Tavrine::Engine
