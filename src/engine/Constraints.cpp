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
    Rectangle& rect = Owner().Rect;
    if (!ControlWidth) size.x = rect.Size.x;
    if (!ControlHeight) size.y = rect.Size.y;
    if (DoubleSize) size = size * 3;
    rect.Size = size - Vec2{SideMargin, HeightMargin};
    if (SetsLayout) Owner().Layout.MinHeight = Owner().Layout.PreferredHeight = size.y;
}

void ConstraintContentSizeFitter::UpdateConstraint() {
    if (Drivers.empty() || (!ControlHeight && !ControlWidth)) return;
    float width = 0, height = 0;
    for (size_t i = 0; i < Drivers.size(); i++) {
        const Ref<Node>& driver = Drivers[i];
        if (!driver || !driver->IsActive()) continue;
        const Vec2 size = driver->Rect.Size;
        if (StackedVertically) {
            const bool capped = i < MaxHeightPerDriver.size() && MaxHeightPerDriver[i];
            height += capped ? std::min(size.y, MaxHeightPerDriver[i]->Rect.Size.y) : size.y;
            if (i + 1 < Drivers.size()) height += Spacing;
            width = std::max(width, size.x);
        } else {
            height = std::max(height, size.y);
            width += size.x;
        }
    }
    Rectangle& rect = Owner().Rect;
    if (!ControlHeight) height = rect.Size.y;
    if (!ControlWidth) width = rect.Size.x;
    height = std::max(height, MinHeight);
    if (MinHeightDriver) height = std::max(height, MinHeightDriver->Height());

    // One margin counts before the cap and one after it.
    height += TopAndBottomMargin;
    if (MaxHeightDriver) {
        float cap = MaxHeightDriver->Height() - MaxHeightRecantSpacing - MaxHeightRecantBottomOffset;
        for (const Ref<Node>& taken : MaxHeightRecantedDrivers) cap -= taken ? taken->Height() : 0;
        height = std::min(height, cap);
    }
    rect.Size = {std::max(width, MinWidth) + SideMargin, height + TopAndBottomMargin};
}

void ConstraintContentSizeFitterByLayoutElement::UpdateConstraint() {
    if (Drivers.empty() || (!ControlHeight && !ControlWidth)) return;
    float width = 0, height = 0;
    for (size_t i = 0; i < Drivers.size(); i++) {
        if (!Drivers[i]) continue;
        const Node& driver = *Drivers[i];
        if (StackedVertically) {
            if (driver.IsOn()) height += driver.PreferredHeight();
            if (i + 1 < Drivers.size()) height += Spacing;
            width = std::max(width, driver.PreferredWidth());
        } else {
            height = std::max(height, driver.PreferredHeight());
            width += driver.PreferredWidth();
        }
    }
    Rectangle& rect = Owner().Rect;
    if (!ControlHeight) height = rect.Size.y;
    if (!ControlWidth) width = rect.Size.x;
    height = std::max(height, MinHeight);
    if (MinHeightDriver) height = std::max(height, MinHeightDriver->Height());
    rect.Size = {std::max(width, MinWidth) + SideMargin, height + TopAndBottomMargin};
}

void ConstraintLayoutElementByRichText(Node& node, const Label& text) {
    node.Layout.MinWidth = node.Layout.PreferredWidth = text.PreferredWidth();
}

void ConstraintToRectEdge(Node& node, const Label& parentText, float margin) {
    node.Rect.Position.x = std::min(parentText.Width(), parentText.PreferredWidth()) + margin;
}

void ConstraintHorizontalLeftOver(Node& node, const Node& parent, const Node& takenSpace) {
    node.Rect.Size.x = parent.Rect.Size.x - takenSpace.Rect.Size.x;
}

void ConstraintPercentageWidth(Node& node, const Node& parent, float sideMarginPercentage) {
    const Vec2 size = parent.ActualSize();
    node.Rect.Size = {size.x * (1 - sideMarginPercentage), size.y};
}

float ScaleToFit(Node& node, float height, float room, float maxScale) {
    const float scale = height * maxScale > room ? room / height : maxScale;
    node.Scale = {scale, scale};
    return scale;
}

}  // namespace Tavrine::Engine
