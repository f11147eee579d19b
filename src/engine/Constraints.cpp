/*
 * Works out the sizes of nodes from those of their drivers. One rule takes the largest driver,
 * while the fitters add drivers up along one axis and take the largest across it, leaving to each
 * kind how a driver is measured and how the height is capped. The results go straight into the
 * node's set size, so a rule that reads another's result depends on which ran first.
 */
#include "engine/Constraints.h"

namespace Tavrine::Engine {

void ConstraintSize::UpdateConstraint() {
    if (Drivers.empty() || (!ControlHeight && !ControlWidth)) return;
    Vec2 size;
    for (const Ref<Node>& driver : Drivers) {
        if (!driver || !driver->IsOn()) continue;
        const Vec2 actual = driver->ActualSize();
        size.x = std::max(size.x, actual.x);
        size.y = std::max(size.y, actual.y * (UseScaleForHeightControl ? driver->Scale.y : 1));
    }
    // Happens before the margins come off: a driver 40 wide with a side margin of 10 gives 110.
    if (DoubleSize) size = size * 3;
    Node& node = Owner();
    if (ControlWidth) node.Rect.Size.x = size.x - SideMargin;
    if (ControlHeight) node.Rect.Size.y = size.y - HeightMargin;
    if (SetsLayout) node.Layout.MinHeight = node.Layout.PreferredHeight = ControlHeight ? size.y : node.Rect.Size.y;
}

void ConstraintFitter::UpdateConstraint() {
    if (Drivers.empty() || (!ControlHeight && !ControlWidth)) return;
    Vec2 content;
    for (size_t i = 0; i < Drivers.size(); i++) {
        const std::optional<Vec2> size = Drivers[i] ? SizeOfDriver(i) : std::nullopt;
        if (!size) continue;
        // Spacing goes by place in the list, not by what is shown. Heights 40 and 20 with spacing
        // 5 make 65, and if the last one is skipped, 45 remains.
        const float spacing = i + 1 < Drivers.size() ? Spacing : 0;
        content = StackedVertically ? Vec2{std::max(content.x, size->x), content.y + size->y + spacing}
                                    : Vec2{content.x + size->x, std::max(content.y, size->y)};
    }
    Vec2& size = Owner().Rect.Size;
    const float least = std::max(MinHeight, MinHeightDriver ? MinHeightDriver->Height() : 0);
    const float margin = ControlHeight ? TopAndBottomMargin : 0;
    size.x = ControlWidth ? std::max(content.x, MinWidth) + SideMargin : std::max(size.x, MinWidth);
    // The margin added here comes on top of whatever Capped returns. With content of 100 and a
    // margin of 10, the content size fitter reaches 120, the one by layout element 110. A cap of
    // 90 in the former gives 100.
    size.y = Capped(std::max(ControlHeight ? content.y : size.y, least), margin) + margin;
}

std::optional<Vec2> ConstraintContentSizeFitter::SizeOfDriver(size_t index) const {
    if (!Drivers[index]->IsActive()) return {};
    Vec2 size = Drivers[index]->Rect.Size;
    if (StackedVertically && index < MaxHeightPerDriver.size() && MaxHeightPerDriver[index]) {
        size.y = std::min(size.y, MaxHeightPerDriver[index]->Rect.Size.y);
    }
    return size;
}

// One margin counts before the cap and one after it.
float ConstraintContentSizeFitter::Capped(float height, float margin) const {
    if (!MaxHeightDriver) return height + margin;
    float cap = MaxHeightDriver->Height() - MaxHeightRecantSpacing - MaxHeightRecantBottomOffset;
    for (const Ref<Node>& taken : MaxHeightRecantedDrivers) cap -= taken ? taken->Height() : 0;
    return std::min(height + margin, cap);
}

std::optional<Vec2> ConstraintContentSizeFitterByLayoutElement::SizeOfDriver(size_t index) const {
    const Node& driver = *Drivers[index];
    // A stacked driver that is off loses its height, but its width and its spacing still count.
    return Vec2{driver.PreferredWidth(), StackedVertically && !driver.IsOn() ? 0 : driver.PreferredHeight()};
}

float ScaleToFit(Node& node, float height, float room, float maxScale) {
    // A height of 400 in a room of 300 gives 0.75 at a greatest scale of 1. As long as the room
    // isn't negative, a height of zero never reaches the division.
    const float scale = height * maxScale > room ? room / height : maxScale;
    node.Scale = {scale, scale};
    return scale;
}

// ---- Nothing in the game asks for this today

void ConstraintLayoutElementByRichText(Node& node, const Label& text) {
    node.Layout.MinWidth = node.Layout.PreferredWidth = text.PreferredWidth();
}

void ConstraintToRectEdge(Node& node, const Label& parentText, float margin) {
    // A text that prefers 300 in a label 200 wide puts the node at 200 plus the margin.
    node.Rect.Position.x = std::min(parentText.Width(), parentText.PreferredWidth()) + margin;
}

void ConstraintHorizontalLeftOver(Node& node, const Node& parent, const Node& takenSpace) {
    node.Rect.Size.x = parent.Rect.Size.x - takenSpace.Rect.Size.x;
}

void ConstraintPercentageWidth(Node& node, const Node& parent, float sideMarginPercentage) {
    const Vec2 size = parent.ActualSize();
    node.Rect.Size = {size.x * (1 - sideMarginPercentage), size.y};
}

}  // namespace Tavrine::Engine
