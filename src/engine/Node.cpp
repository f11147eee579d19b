/*
 * Keeps the tree of nodes and converts points between a node and the stage. A new node enters its
 * parent's list at once but is switched on only by HasBeenBuilt, when its whole constructor has
 * run. Being on follows from a node's own flag and its parent's state, so SetActive, SetParent and
 * Destroy all go through SwitchTreeOn or SwitchTreeOff. Destroy deletes nothing itself: it
 * switches the tree off, detaches it and hands it to the stage.
 */
#include "engine/Node.h"

#include <cmath>
#include <numbers>

#include "engine/Stage.h"

namespace Tavrine::Engine {

Node::Node(Stage& stage)
    : Component(*this), Name("Stage"), Rect(BottomLeft(0, 0, StageWidth, StageHeight)), stage(&stage), built(true) {
    SwitchOn();
}

Node::Node(Node& parent, Options options)
    : Component(*this),
      Name(std::move(options.Name)),
      Rect(options.Rect),
      Clips(options.Clips),
      Layout(options.Layout),
      Group(options.Group),
      Fit(options.Fit),
      stage(parent.stage),
      parent(&parent) {
    // From here on the parent can reach a node whose derived part doesn't exist yet; built, still
    // false, keeps SwitchTreeOn away from it.
    parent.children.push_back(this);
}

// Each deleted child takes itself out of the list with Detach, which is what ends the loop.
Node::~Node() {
    // Everything has been switched off by now, except when a constructor failed.
    Detach();
    while (!children.empty()) delete children.back();
}

void Node::HasBeenBuilt() {
    built = true;
    if (active && parent && parent->IsOn()) SwitchTreeOn();
}

void Node::TakeRule(std::unique_ptr<Component> rule) {
    rules.push_back(std::move(rule));
    if (IsOn()) rules.back()->SwitchOn();
}

// ---- Switching on and off. The hooks may do anything to the tree, so both loops begin anew whenever the list has
// changed under them; what has been dealt with already is passed over.

template <class List, class Action>
static void ForEachWhileChanging(const List& list, Action action) {
    for (size_t i = 0; i < list.size(); i++) {
        const size_t count = list.size();
        const auto* item = &*list[i];
        // The size is compared first, so that list[i] is read only where it still exists. The -1
        // becomes 0 with the loop's i++. Beginning anew comes to an end because an action returns
        // false for what it finds already switched.
        if (action(*list[i]) && (list.size() != count || &*list[i] != item)) i = static_cast<size_t>(-1);
    }
}

// The node comes first, then its rules, then its children. Each step asks IsOn again, since a hook
// may have switched the node off in the meantime.
void Node::SwitchTreeOn() {
    SwitchOn();
    ForEachWhileChanging(rules, [this](Component& rule) {
        if (!IsOn() || rule.IsOn()) return false;
        rule.SwitchOn();
        return true;
    });
    ForEachWhileChanging(children, [this](Node& child) {
        if (!IsOn() || child.IsOn() || !child.active || !child.built) return false;
        child.SwitchTreeOn();
        return true;
    });
}

void Node::SwitchTreeOff() {
    SwitchOff();
    ForEachWhileChanging(children, [this](Node& child) {
        if (IsOn() || !child.IsOn()) return false;
        child.SwitchTreeOff();
        return true;
    });
    ForEachWhileChanging(rules, [this](Component& rule) {
        if (IsOn() || !rule.IsOn()) return false;
        rule.SwitchOff();
        return true;
    });
}

void Node::SetActive(bool nowActive) {
    if (active == nowActive) return;
    // Set before the hooks run, so that they see the new state and a repeated call from one of
    // them returns at once.
    active = nowActive;
    if (!active) {
        SwitchTreeOff();
    } else if (built && parent && parent->IsOn()) {
        SwitchTreeOn();
    }
}

// ---- The tree

int Node::SiblingIndex() const {
    if (!parent) return 0;
    return static_cast<int>(std::find(parent->children.begin(), parent->children.end(), this) -
                            parent->children.begin());
}

void Node::SetSiblingIndex(int index) {
    if (!parent) return;
    auto& siblings = parent->children;
    siblings.erase(siblings.begin() + SiblingIndex());
    // The node is already out of the list, so the size is that of the others: among four siblings
    // an index of 9 becomes 3, the top.
    siblings.insert(siblings.begin() + std::clamp<int>(index, 0, static_cast<int>(siblings.size())), this);
}

void Node::SetParent(Node& newParent, bool keepPlaceOnStage) {
    if (!parent) return;
    const Vec2 pivot = ActualSize() * Rect.Pivot;
    const Vec2 place = ToStage(pivot);
    Detach();
    parent = &newParent;
    newParent.children.push_back(this);
    // ToStage now goes through the new parent. If the pivot lay at 120 in that parent's units and
    // would now lie at 70, the position grows by 50. Scale and rotation are not adjusted.
    if (keepPlaceOnStage) Rect.Position += newParent.FromStage(place) - newParent.FromStage(ToStage(pivot));
    if (!newParent.IsOn()) {
        SwitchTreeOff();
    } else if (active && built) {
        SwitchTreeOn();
    }
}

void Node::Detach() {
    if (parent) std::erase(parent->children, this);
    parent = nullptr;
}

void Node::ForgetTree() {
    StopSteps();  // before the rules are walked: a step that ends may take one away
    for (size_t i = 0; i < rules.size(); i++) rules[i]->Forget();
    for (size_t i = 0; i < children.size(); i++) children[i]->ForgetTree();
    Forget();
}

void Node::Destroy() {
    if (!parent) return;  // the root, or gone already
    SwitchTreeOff();
    // Going on would hand the node to the stage a second time.
    if (!parent) return;  // a hook was faster
    ForgetTree();
    Detach();
    stage->gone.emplace_back(this);
}

void Node::DestroyChildren() {
    // A hook may take siblings along: if destroying the last of five leaves only two, left becomes
    // 2 instead of 4 and the index stays valid. It falls in each round, so children added by hooks
    // can't keep the loop going.
    for (size_t left = children.size(); left > 0; left = std::min(left - 1, children.size())) {
        children[left - 1]->Destroy();
    }
}

// ---- Measures

Vec2 Node::ActualSize() const {
    // Worked out from the root down on each call and stored nowhere, so it can't be out of date.
    const Box box = Rect.In(parent ? parent->ActualSize() : Vec2());
    return {box.width, box.height};
}

static Vec2 Turned(Vec2 v, float degrees) {
    if (degrees == 0) return v;
    const float angle = degrees * std::numbers::pi_v<float> / 180;
    const float c = std::cos(angle), s = std::sin(angle);
    return {v.x * c - v.y * s, v.x * s + v.y * c};
}

// Scales and turns round the pivot, adds the corner of the box, and repeats that in each parent up
// to the root, whose units are the stage's.
Vec2 Node::ToStage(Vec2 local) const {
    if (!parent) return local;
    const Box box = Rect.In(parent->ActualSize());
    const Vec2 pivot = Rect.Pivot * Vec2{box.width, box.height};
    return parent->ToStage(Vec2{box.x, box.y} + pivot + Turned((local - pivot) * Scale, Rotation));
}

Vec2 Node::FromStage(Vec2 onStage) const {
    return parent ? FromParent(parent->FromStage(onStage), parent->ActualSize()) : onStage;
}

// Undoes one such step in reverse order, turning back before dividing by the scale. A scale of 0
// can't be undone; the point then falls on the pivot along that axis.
Vec2 Node::FromParent(Vec2 inParent, Vec2 parentSize) const {
    const Box box = Rect.In(parentSize);
    const Vec2 pivot = Rect.Pivot * Vec2{box.width, box.height};
    const Vec2 turned = Turned(inParent - Vec2{box.x, box.y} - pivot, -Rotation);
    return pivot + Vec2{Scale.x ? turned.x / Scale.x : 0, Scale.y ? turned.y / Scale.y : 0};
}

bool Node::Contains(Vec2 onStage) const {
    const Vec2 size = ActualSize();
    return Box{0, 0, size.x, size.y}.Contains(FromStage(onStage));
}

float Node::TotalScale() const {
    return parent ? Scale.x * parent->TotalScale() : Scale.x;
}

}  // namespace Tavrine::Engine
