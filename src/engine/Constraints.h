#pragma once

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
// was set (Rect.Size), its "actual size" what came out of it; they differ between spread anchors.
namespace Tavrine::Engine {

class Constraint : public Component {
public:
    explicit Constraint(Node& node) : Component(node) { FollowFrames(); }
    virtual void UpdateConstraint() = 0;

protected:
    void OnFrame() override { UpdateConstraint(); }
};

// As large as the largest of its drivers: how a row follows a text that wraps.
class ConstraintSize : public Constraint {
public:
    using Constraint::Constraint;
    bool ControlHeight = false, ControlWidth = false;
    bool UseScaleForHeightControl = false;  // drivers count as high as they look
    std::vector<Ref<Node>> Drivers;
    bool SetsLayout = false;                 // the height also becomes the least and the preferred one in a group
    float SideMargin = 0, HeightMargin = 0;  // taken off
    bool DoubleSize = false;                 // three times the size, whatever the name says

    void AddDriver(Node& driver) { Drivers.push_back(driver); }
    void UpdateConstraint() override;
};

// As large as all its drivers together.
class ConstraintContentSizeFitter : public Constraint {
public:
    using Constraint::Constraint;
    bool ControlHeight = false, ControlWidth = false;
    bool StackedVertically = true;  // false: side by side
    std::vector<Ref<Node>> Drivers;
    std::vector<Ref<Node>> MaxHeightPerDriver;  // entry i caps driver i at its own height; may be shorter, with gaps
    float SideMargin = 0;
    float TopAndBottomMargin = 0;  // above and below
    float Spacing = 0;             // between stacked drivers
    float MinWidth = 0, MinHeight = 0;
    Ref<Node> MinHeightDriver;  // at least as high as this one
    Ref<Node> MaxHeightDriver;  // at most as high as this one, less the room below
    std::vector<Ref<Node>> MaxHeightRecantedDrivers;
    float MaxHeightRecantSpacing = 0, MaxHeightRecantBottomOffset = 0;

    void AddDriver(Node& driver) { Drivers.push_back(driver); }
    void UpdateConstraint() override;
};

// The same by what the drivers prefer in place of what they have.
class ConstraintContentSizeFitterByLayoutElement : public Constraint {
public:
    using Constraint::Constraint;
    bool ControlHeight = false, ControlWidth = false;
    bool StackedVertically = true;
    std::vector<Ref<Node>> Drivers;
    float SideMargin = 0, TopAndBottomMargin = 0, Spacing = 0;
    float MinWidth = 0, MinHeight = 0;
    Ref<Node> MinHeightDriver;

    void AddDriver(Node& driver) { Drivers.push_back(driver); }
    void UpdateConstraint() override;
};

// ---- One formula each, for the moment when a screen is put together

// The room that a group gives the node is as wide as this text.
void ConstraintLayoutElementByRichText(Node& node, const Label& text);
// Right behind the text of a label: a sign after a name. Never beyond the label's own edge.
void ConstraintToRectEdge(Node& node, const Label& parentText, float margin);
// As wide as what another node leaves over of the parent.
void ConstraintHorizontalLeftOver(Node& node, const Node& parent, const Node& takenSpace);
// As large as the parent, less a fraction of its width.
void ConstraintPercentageWidth(Node& node, const Node& parent, float sideMarginPercentage);

// Scales what is too high for the room it has, and leaves the rest at `maxScale`. Returns the scale.
float ScaleToFit(Node& node, float height, float room, float maxScale = 1);

}  // namespace Tavrine::Engine
