#include "ui/takeovers/UISnapRow.h"

#include <cmath>

#include "engine/ScrollView.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoButton.h"

namespace Tavrine {

using namespace Engine;

constexpr float SCROLL_SLIDE_DURATION = 0.25f;

UISnapRow::UISnapRow(Node& parent, Options given) : Node(parent, {.Rect = given.Rect}), options(std::move(given)) {
    Solid = TakesDrags = true;
}

void UISnapRow::Clear() {
    sliding.Stop();
    DestroyChildren();
    items.clear();
    Focusable = false;
}

TuvoButton& UISnapRow::AddItem(Vec2 size, float gap) {
    const int index = static_cast<int>(items.size());
    auto& button = Add<TuvoButton>(
        {.Look = {.Rect = Centred(size.x, size.y), .Colour = Engine::Clear}, .OnClickMethod = [this, index] {
             selected = -1;  // a press counts: the marked colour may only be like the coat's
             Select(index);
         }});
    button.Focusable = false;  // the keyboard takes the row as a whole
    Focusable = true;
    const float step = size.x + gap;
    items.push_back({&button, items.empty() ? 0 : items.back().Middle + (items.back().Step + step) / 2, step});
    return button;
}

// ---- Choosing

void UISnapRow::JumpTo(int index) {
    if (items.empty()) return;
    sliding.Stop();
    selected = std::clamp<int>(index, 0, items.size() - 1);
    Arrange(items[selected].Middle, selected);
}

void UISnapRow::Select(int index) {
    if (items.empty()) return;
    const int before = std::exchange(selected, std::clamp<int>(index, 0, items.size() - 1));
    const auto slide = [this, from = position, to = items[selected].Middle](float t) {
        Arrange(std::lerp(from, to, t), selected);
    };
    sliding.Stop();
    sliding = Run(Tween(*this, SCROLL_SLIDE_DURATION, slide, CurveType::Default));
    if (selected != before) options.Selected(selected);
}

int UISnapRow::Nearest() const {
    const auto distance = [this](const Item& item) { return std::abs(item.Middle - position); };
    return static_cast<int>(std::ranges::min_element(items, {}, distance) - items.begin());
}

void UISnapRow::OnDrag(const Pointer& pointer) {
    if (items.empty()) return;
    sliding.Stop();
    position = std::clamp(position - pointer.Step.x, 0.0f, items.back().Middle);
    Arrange(position, Nearest());
}

void UISnapRow::OnEndDrag(const Pointer&) {
    Select(Nearest());
}

bool UISnapRow::OnWheel(float units) {
    wheel -= units / WheelStep;
    const int notches = static_cast<int>(wheel);
    wheel -= notches;
    if (notches) Select(selected + notches);
    return true;
}

bool UISnapRow::OnKey(const KeyPress& key) {
    switch (key.Key) {
        case KEY::LEFT:
        case KEY::RIGHT:
            Select(selected + (key.Key == KEY::RIGHT ? 1 : -1));
            return true;
        case KEY::HOME:
        case KEY::END:
            Select(key.Key == KEY::HOME ? 0 : static_cast<int>(items.size()));
            return true;
        default:
            return false;
    }
}

// ---- Showing

void UISnapRow::Arrange(float middle, int highlight) {
    position = middle;
    highlighted = highlight;
    for (int i = 0; i < std::ssize(items); i++) {
        const float way = items[i].Middle - position, side = std::clamp(way / items[i].Step, -1.0f, 1.0f);
        items[i].Button->Rect.Position.x = way + options.Room * side;
        options.Dress(*items[i].Button, i == highlighted, 1 - std::abs(side));
    }
}

void UISnapRow::Draw(Brush& brush) {
    if (items.empty() || GetStage().Focus() != this) return;
    const Box box = items[highlighted].Button->Rect.In(ActualSize());
    const bool isRound = box.width == box.height;
    DrawFocusRing(brush, box, isRound ? box.width / 2 : 40);
}

}  // namespace Tavrine
