#pragma once

#include <optional>
#include <vector>

#include "engine/Label.h"
#include "engine/Node.h"

// Rules that size or place a node by other nodes, its drivers, and follow them in every frame:
//
//     auto& follow = row.Attach<ConstraintSize>();
//     follow.ControlHeight = true;
//     follow.AddDriver(text);
//
// Whoever reads the result in the next statement calls UpdateConstraint() first. A node's "size" here is the one that
// was set (Rect.Size), its "actual size" what came out of it; they differ between spread anchors. An axis
// that a rule doesn't control keeps its size, within the rule's least and greatest one.
namespace Tavrine::Engine {

class Constraint : public Component {
public:
    explicit Constraint(Node& node) : Component(node) { FollowFrames(); }
    bool ControlHeight = false, ControlWidth = false;
    std::vector<Ref<Node>> Drivers;

    void AddDriver(Node& driver) { Drivers.push_back(driver); }
    virtual void UpdateConstraint() = 0;

protected:
    void OnFrame() override { UpdateConstraint(); }
};

// As large as the largest of its drivers: how a row follows a text that wraps.
class ConstraintSize : public Constraint {
public:
    using Constraint::Constraint;
    bool UseScaleForHeightControl = false;   // drivers count as high as they look
    bool SetsLayout = false;                 // the height also becomes the least and the preferred one in a group
    float SideMargin = 0, HeightMargin = 0;  // taken off
    bool DoubleSize = false;                 // three times the size, whatever the name says

    void UpdateConstraint() override;
};

// As large as all its drivers together.
class ConstraintFitter : public Constraint {
public:
    using Constraint::Constraint;
    bool StackedVertically = true;  // false: side by side
    float SideMargin = 0, TopAndBottomMargin = 0;
    float Spacing = 0;  // between stacked drivers
    float MinWidth = 0, MinHeight = 0;
    Ref<Node> MinHeightDriver;  // at least as high as this one

    void UpdateConstraint() override;

private:
    virtual std::optional<Vec2> SizeOfDriver(size_t index) const = 0;  // none: it takes its spacing with it
    virtual float Capped(float height, float margin) const { return height; }
};

// By the sizes that the active drivers have, with the margin both above and below.
class ConstraintContentSizeFitter : public ConstraintFitter {
public:
    using ConstraintFitter::ConstraintFitter;
    std::vector<Ref<Node>> MaxHeightPerDriver;  // entry i caps driver i at its own height; may be shorter, with gaps
    Ref<Node> MaxHeightDriver;                  // at most as high as this one, less the room below
    std::vector<Ref<Node>> MaxHeightRecantedDrivers;
    float MaxHeightRecantSpacing = 0, MaxHeightRecantBottomOffset = 0;

private:
    std::optional<Vec2> SizeOfDriver(size_t index) const override;
    float Capped(float height, float margin) const override;
};

// By the sizes that the drivers prefer, with the margin once.
class ConstraintContentSizeFitterByLayoutElement : public ConstraintFitter {
public:
    using ConstraintFitter::ConstraintFitter;

private:
    std::optional<Vec2> SizeOfDriver(size_t index) const override;
};

// Scales what is too high for the room it has, and leaves the rest at `maxScale`. Returns the scale.
float ScaleToFit(Node& node, float height, float room, float maxScale = 1);

// ---- Nothing in the game asks for this today: one formula each, for the moment when a screen is put together

// The room that a group gives the node is as wide as this text.
void ConstraintLayoutElementByRichText(Node& node, const Label& text);
// Right behind the text of a label: a sign after a name. Never beyond the label's own edge.
void ConstraintToRectEdge(Node& node, const Label& parentText, float margin);
// As wide as what another node leaves over of the parent.
void ConstraintHorizontalLeftOver(Node& node, const Node& parent, const Node& takenSpace);
// As large as the parent, less a fraction of its width.
void ConstraintPercentageWidth(Node& node, const Node& parent, float sideMarginPercentage);

}  // namespace Tavrine::Engine
