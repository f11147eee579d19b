#include "engine/Layout.h"

#include "engine/Node.h"

// Sizes are found along one axis after the other, since a text's height depends on the width it has been given.
namespace Tavrine::Engine {

namespace {

using Axis = float Vec2::*;

struct Wish {
    float least = 0, preferred = 0, flexible = 0;
};

bool Controls(const LayoutGroup& group, Axis axis) {
    return axis == &Vec2::x ? group.ControlWidth : group.ControlHeight;
}

bool ForcesExpansion(const LayoutGroup& group, Axis axis) {
    return axis == &Vec2::x ? group.ForceExpandWidth : group.ForceExpandHeight;
}

float ScaleOf(const LayoutGroup& group, const Node& child, Axis axis) {
    return (axis == &Vec2::x ? group.ScaleWidth : group.ScaleHeight) ? child.Scale.*axis : 1;
}

bool RunsAlong(const LayoutGroup& group, Axis axis) {
    return (group.Direction == GROUP::HORIZONTAL) == (axis == &Vec2::x);
}

float PaddingBefore(const LayoutGroup& group, Axis axis) {
    return axis == &Vec2::x ? group.Padding.Left : group.Padding.Top;
}

float PaddingAfter(const LayoutGroup& group, Axis axis) {
    return axis == &Vec2::x ? group.Padding.Right : group.Padding.Bottom;
}

bool Stretches(const Node& node, Axis axis) {
    return node.Rect.AnchorMin.*axis != node.Rect.AnchorMax.*axis;
}

bool TakesPart(const Node& child) {
    return child.IsActive() && !child.Layout.Ignored;
}

Wish WishOf(const LayoutGroup& group, const Node& child, Axis axis) {
    Wish wish;
    if (Controls(group, axis)) {
        const bool width = axis == &Vec2::x;
        wish.least = std::max(0.0f, width ? child.Layout.MinWidth : child.Layout.MinHeight);
        wish.preferred = std::max(wish.least, width ? child.PreferredWidth() : child.PreferredHeight());
        wish.flexible = std::max(0.0f, width ? child.Layout.FlexibleWidth : child.Layout.FlexibleHeight);
    } else if (!Stretches(child, axis)) {
        wish.least = wish.preferred = child.Rect.Size.*axis;
    }
    if (ForcesExpansion(group, axis)) wish.flexible = std::max(wish.flexible, 1.0f);
    const float scale = ScaleOf(group, child, axis);
    return {wish.least * scale, wish.preferred * scale, wish.flexible};
}

float ContentOf(const Node& node, Axis axis) {
    const LayoutGroup& group = node.Group;
    if (group.Direction == GROUP::NONE) return 0;
    float sum = 0, largest = 0;
    int count = 0;
    for (const Node* child : node.Children()) {
        if (!TakesPart(*child)) continue;
        const float wanted = WishOf(group, *child, axis).preferred;
        sum += wanted;
        largest = std::max(largest, wanted);
        count++;
    }
    const float content = RunsAlong(group, axis) ? sum + group.Spacing * std::max(0, count - 1) : largest;
    return content + PaddingBefore(group, axis) + PaddingAfter(group, axis);
}

// Puts a child at this distance from the parent's left or upper edge.
void PlaceChild(Node& child, Axis axis, float start, float scale) {
    const bool down = axis == &Vec2::y;
    child.Rect.AnchorMin.*axis = child.Rect.AnchorMax.*axis = down ? 1 : 0;
    const float size = child.Rect.Size.*axis * scale;
    const float pivot = child.Rect.Pivot.*axis;
    child.Rect.Position.*axis = down ? -start - size * (1 - pivot) : start + size * pivot;
}

void PlaceAlong(Node& node, Axis axis, float room, float alignment) {
    const LayoutGroup& group = node.Group;
    Wish total;
    int count = 0;
    for (const Node* child : node.Children()) {
        if (!TakesPart(*child)) continue;
        const Wish wish = WishOf(group, *child, axis);
        total = {total.least + wish.least, total.preferred + wish.preferred, total.flexible + wish.flexible};
        count++;
    }
    const float inner = room - group.Spacing * std::max(0, count - 1);
    const float leftOver = std::max(0.0f, inner - total.preferred);
    // With too little room everybody gives way between the preferred and the least size.
    const float slack = total.preferred - total.least;
    const float share = slack > 0 ? std::clamp((inner - total.least) / slack, 0.0f, 1.0f) : 1;

    float start = PaddingBefore(group, axis) + (total.flexible == 0 ? leftOver * alignment : 0);
    for (Node* child : node.Children()) {
        if (!TakesPart(*child)) continue;
        const Wish wish = WishOf(group, *child, axis);
        const float scale = ScaleOf(group, *child, axis);
        float slot = wish.least + (wish.preferred - wish.least) * share;
        if (total.flexible > 0) slot += leftOver * wish.flexible / total.flexible;
        if (Controls(group, axis) && scale != 0) child->Rect.Size.*axis = slot / scale;
        PlaceChild(*child, axis, start + (slot - child->Rect.Size.*axis * scale) * alignment, scale);
        start += slot + group.Spacing;
    }
}

void PlaceAcross(Node& node, Axis axis, float room, float alignment) {
    const LayoutGroup& group = node.Group;
    for (Node* child : node.Children()) {
        if (!TakesPart(*child)) continue;
        if (!Controls(group, axis) && Stretches(*child, axis)) continue;  // follows the parent by itself
        const Wish wish = WishOf(group, *child, axis);
        const float scale = ScaleOf(group, *child, axis);
        if (Controls(group, axis) && scale != 0) {
            const float most = wish.flexible > 0 ? room : wish.preferred;
            child->Rect.Size.*axis = std::clamp(room, wish.least, std::max(wish.least, most)) / scale;
        }
        const float size = child->Rect.Size.*axis * scale;
        PlaceChild(*child, axis, PaddingBefore(group, axis) + (room - size) * alignment, scale);
    }
}

// Sizes children before the node, so that it can follow them; those whose size it then changes come a second time.
void LayOutAxis(Node& node, Axis axis, float parentSize) {
    const auto actual = [&] {
        return (node.Rect.AnchorMax.*axis - node.Rect.AnchorMin.*axis) * parentSize + node.Rect.Size.*axis;
    };
    for (Node* child : node.Children()) {
        if (child->IsActive()) LayOutAxis(*child, axis, actual());
    }
    const bool fits = axis == &Vec2::x ? node.Fit.Width : node.Fit.Height;
    if (!fits && node.Group.Direction == GROUP::NONE) return;

    const float before = actual();
    if (fits) {
        const float preferred = axis == &Vec2::x ? node.PreferredWidth() : node.PreferredHeight();
        node.Rect.Size.*axis += preferred - before;
    }
    const float now = actual();
    std::vector<float> sizes;
    for (const Node* child : node.Children()) sizes.push_back(child->Rect.Size.*axis);
    if (node.Group.Direction != GROUP::NONE) {
        const float room = now - PaddingBefore(node.Group, axis) - PaddingAfter(node.Group, axis);
        const float alignment = axis == &Vec2::x ? node.Group.Alignment.Across : node.Group.Alignment.Down;
        (RunsAlong(node.Group, axis) ? PlaceAlong : PlaceAcross)(node, axis, room, alignment);
    }
    for (size_t i = 0; i < sizes.size(); i++) {
        Node& child = *node.Children()[i];
        const bool changed = child.Rect.Size.*axis != sizes[i] || (now != before && Stretches(child, axis));
        if (changed && child.IsActive()) LayOutAxis(child, axis, now);
    }
}

}  // namespace

float Node::PreferredWidth() const {
    return std::max(Layout.MinWidth, Layout.PreferredWidth >= 0 ? Layout.PreferredWidth : ContentWidth());
}

float Node::PreferredHeight() const {
    return std::max(Layout.MinHeight, Layout.PreferredHeight >= 0 ? Layout.PreferredHeight : ContentHeight());
}

float Node::ContentWidth() const {
    return ContentOf(*this, &Vec2::x);
}
float Node::ContentHeight() const {
    return ContentOf(*this, &Vec2::y);
}

void Node::LayOut() {
    const Vec2 room = parent ? parent->ActualSize() : Vec2();
    LayOutAxis(*this, &Vec2::x, room.x);
    LayOutAxis(*this, &Vec2::y, room.y);
}

}  // namespace Tavrine::Engine
