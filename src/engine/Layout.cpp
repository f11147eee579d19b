/*
 * Finds the sizes and places of nodes that have a group or fit their content. LayOut runs
 * LayOutAxis over everything active below a node, once for widths and once for heights. Each run
 * settles the children, fits the node to what they prefer, then lets PlaceAlong or PlaceAcross
 * arrange them. Results go straight into Rect, so a group overwrites the anchors and position of
 * each child it places.
 */
#include "engine/Layout.h"

#include "engine/Node.h"

// Sizes are found along one axis after the other, since a text's height depends on the width it has been given.
namespace Tavrine::Engine {

namespace {

using Axis = float Vec2::*;

bool Controls(const LayoutGroup& group, Axis axis) {
    return axis == &Vec2::x ? group.ControlWidth : group.ControlHeight;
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

float WantedBy(const Node& child, const LayoutGroup& group, Axis axis) {
    if (!Controls(group, axis)) return child.Rect.Size.*axis;
    return axis == &Vec2::x ? child.PreferredWidth() : child.PreferredHeight();
}

// Along the group the wanted sizes add up, across it the largest one counts. Children of 30 and 50
// with a spacing of 10 and a padding of 5 on each side need 30 + 50 + 10 + 10 = 100 along and 50 +
// 10 = 60 across. Without active children only the padding is left.
float ContentOf(const Node& node, Axis axis) {
    const LayoutGroup& group = node.Group;
    if (group.Direction == GROUP::NONE) return 0;
    float sum = 0, largest = 0;
    int count = 0;
    for (const Node* child : node.Children()) {
        if (!child->IsActive()) continue;
        const float wanted = WantedBy(*child, group, axis);
        sum += wanted;
        largest = std::max(largest, wanted);
        count++;
    }
    const float content = RunsAlong(group, axis) ? sum + group.Spacing * std::max(0, count - 1) : largest;
    return content + PaddingBefore(group, axis) + PaddingAfter(group, axis);
}

// Puts a child at this distance from the parent's left or upper edge.
void PlaceChild(Node& child, Axis axis, float start) {
    const bool down = axis == &Vec2::y;
    // Both anchors go to the same edge, so that Rect.Size is the child's actual size. Upward is
    // positive, hence the minus below: with start 20, size 40 and pivot 0.5 the position is 40
    // from the left edge, or -40 from the upper one.
    child.Rect.AnchorMin.*axis = child.Rect.AnchorMax.*axis = down ? 1 : 0;
    const float size = child.Rect.Size.*axis, pivot = child.Rect.Pivot.*axis;
    child.Rect.Position.*axis = down ? -start - size * (1 - pivot) : start + size * pivot;
}

void PlaceAlong(Node& node, Axis axis, float size, float alignment) {
    const LayoutGroup& group = node.Group;
    // Content that is larger than the node begins at the padding and sticks out at the far end,
    // whatever the alignment.
    float start = PaddingBefore(group, axis) + std::max(0.0f, size - ContentOf(node, axis)) * alignment;
    for (Node* child : node.Children()) {
        if (!child->IsActive()) continue;
        child->Rect.Size.*axis = WantedBy(*child, group, axis);
        PlaceChild(*child, axis, start);
        start += child->Rect.Size.*axis + group.Spacing;
    }
}

void PlaceAcross(Node& node, Axis axis, float size, float alignment) {
    const LayoutGroup& group = node.Group;
    const float room = size - PaddingBefore(group, axis) - PaddingAfter(group, axis);
    for (Node* child : node.Children()) {
        if (!child->IsActive()) continue;
        if (Controls(group, axis)) {
            child->Rect.Size.*axis = room;
        } else if (Stretches(*child, axis)) {
            continue;  // follows the parent by itself
        }
        // Nothing is clamped here: in a room of 100 with alignment 0.5, a child of 40 is moved in
        // by 30, and one of 140 sticks out by 20 on both sides.
        PlaceChild(*child, axis, PaddingBefore(group, axis) + (room - child->Rect.Size.*axis) * alignment);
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
        // Adds the difference, since for a stretched node Size is only what is added to the
        // anchors' share. At Size -20 in a parent of 300 it measures 280; to prefer 200 makes Size
        // -100.
        node.Rect.Size.*axis += preferred - before;
    }
    const float now = actual();
    std::vector<float> sizes;
    for (const Node* child : node.Children()) sizes.push_back(child->Rect.Size.*axis);
    if (node.Group.Direction != GROUP::NONE) {
        const float alignment = axis == &Vec2::x ? node.Group.Alignment.Across : node.Group.Alignment.Down;
        (RunsAlong(node.Group, axis) ? PlaceAlong : PlaceAcross)(node, axis, now, alignment);
    }
    for (size_t i = 0; i < sizes.size(); i++) {
        Node& child = *node.Children()[i];
        // The first visit used the node's old size. A child needs another one if the group resized
        // it, or if it stretches with a node that has changed.
        const bool changed = child.Rect.Size.*axis != sizes[i] || (now != before && Stretches(child, axis));
        if (changed && child.IsActive()) LayOutAxis(child, axis, now);
    }
}

}  // namespace

float Node::PreferredWidth() const {
    // An unset minimum of -1 loses against any content, while a preferred size of 0 counts as set.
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
