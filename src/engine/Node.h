#pragma once

#include <string>
#include <vector>

#include "engine/Component.h"
#include "engine/Geometry.h"
#include "engine/Input.h"
#include "engine/Layout.h"

namespace Tavrine::Engine {

class Brush;

struct NodeOptions {
    Rectangle Rect;
    std::string Name;  // for people who look for a fault; nobody finds a node by its name
    LayoutGroup Group;
    LayoutElement Layout;
    ContentFit Fit;
    bool Clips = false;
};

// A place on the stage: a rectangle with children that are drawn over it, the last one on top. Images, labels and all
// controls are nodes. A node belongs to its parent; others hold a Ref<T>.
//
// Fields are set at any time and need no "update": the stage compares what it has to draw with what it drew before.
class Node : public Component {
public:
    using Options = NodeOptions;

    explicit Node(Node& parent, Options options = {});
    ~Node() override;

    // Builds a child on top of the others: auto& title = card.Add<Label>({.Rect = AcrossTop(40, 70), .Text = "Bath"});
    template <class T>
    T& Add(typename T::Options options) {
        return Built(new T(*this, std::move(options)));
    }
    template <class T>
    T& Add() {
        return Built(new T(*this));
    }

    // Attaches a rule: list.Attach<ConstraintSize>().AddDriver(content);
    template <class T, class... Arguments>
    T& Attach(Arguments&&... arguments) {
        auto rule = std::make_unique<T>(*this, std::forward<Arguments>(arguments)...);
        T& attached = *rule;
        TakeRule(std::move(rule));
        return attached;
    }

    std::string Name;
    Rectangle Rect;
    Vec2 Scale = {1, 1};   // round the pivot; a negative one mirrors
    float Rotation = 0;    // degrees, counter-clockwise, round the pivot
    float Opacity = 1;     // for the node and all below it
    float Brightness = 1;  // the same for its colours: a pressed button is a darker one
    bool Clips = false;    // cuts off what lies outside the rectangle
    float ClipRadius = 0;  // and outside its round corners, with a hard edge that a frame or a ground should hide
    LayoutElement Layout;
    LayoutGroup Group;
    ContentFit Fit;

    // ---- The tree
    Node* Parent() const { return parent; }  // null for the stage's root
    const std::vector<Node*>& Children() const { return children; }
    int SiblingIndex() const;
    void SetSiblingIndex(int index);
    void MoveToTop() { SetSiblingIndex(static_cast<int>(parent->children.size()) - 1); }
    void SetParent(Node& newParent, bool keepPlaceOnStage = false);  // comes to lie on top of its new siblings
    void Destroy() override;                                         // with all below it
    void DestroyChildren();                                          // the last one first

    // A node that is not active takes no part in anything, nor does anything below it.
    void SetActive(bool active);
    bool IsActive() const { return active; }  // its own flag; IsOn() asks for those above it too

    // Every T below this node that is switched on.
    template <class T>
    std::vector<T*> AllBelow() const {
        std::vector<T*> found;
        for (Node* child : children) {
            if (!child->active) continue;
            if (T* match = dynamic_cast<T*>(child)) found.push_back(match);
            for (T* match : child->AllBelow<T>()) found.push_back(match);
        }
        return found;
    }

    // ---- Measures. Rect.Size is what was set; these are what came out of it, in the node's own units.
    float Width() const { return ActualSize().x; }
    float Height() const { return ActualSize().y; }
    Vec2 ActualSize() const;
    Vec2 ToStage(Vec2 local) const;  // from the node's lower left corner to the stage
    Vec2 FromStage(Vec2 onStage) const;
    Vec2 FromParent(Vec2 inParent, Vec2 parentSize) const;
    bool Contains(Vec2 onStage) const;  // whether that point lies in the rectangle
    float TotalScale() const;           // the horizontal scales from the root down to this node

    // What the node would like to be: its Layout where that is set, else what its content needs.
    float PreferredWidth() const;
    float PreferredHeight() const;

    // Lays out the node and all below it now, for whoever reads a size in the next statement. It happens anyway once
    // in each frame.
    void LayOut();

    // ---- Pointer and keys
    bool Solid = false;         // stops presses, which go to the nearest node from here upwards that takes them
    bool TakesPresses = false;  // gets OnPointerDown, and OnPointerUp wherever the finger is by then
    bool TakesDrags = false;    // gets drags that begin on it or on anything below it
    bool Focusable = false;     // can be reached by keyboard; Enter then presses it like a finger
    bool FocusedFirst = false;  // the one obvious button, where the keyboard begins. The topmost one wins
    bool TakesText = false;     // wants to be typed into while it has the focus
    bool Dismisses = false;     // Escape presses it: a back or close button. The topmost one wins

    virtual void OnPointerDown(const Pointer& pointer) {}
    virtual void OnPointerUp(const Pointer& pointer) {}
    virtual void OnPointerEnter(const Pointer& pointer) {}
    virtual void OnPointerExit(const Pointer& pointer) {}
    virtual void OnPressTaken(const Pointer& pointer) {}  // the press has become a drag of something around it
    virtual void OnBeginDrag(const Pointer& pointer) {}
    virtual void OnDrag(const Pointer& pointer) {}
    virtual void OnEndDrag(const Pointer& pointer) {}
    virtual bool OnWheel(float units) { return false; }  // true: used. Else the node above it is asked
    virtual void OnFocus(bool focused) {}
    virtual bool OnKey(const KeyPress& key) { return false; }
    virtual void OnText(const std::string& typed) {}

    // Draws the node itself, below its children.
    virtual void Draw(Brush& brush) {}

protected:
    // What the content needs, without Layout. The width comes first; the height may depend on the width it then has.
    virtual float ContentWidth() const;
    virtual float ContentHeight() const;

    // Whether a point of the rectangle counts as part of the node; an image may have holes.
    virtual bool IsHit(Vec2 local) const { return true; }

private:
    friend class Component;
    friend class Stage;
    explicit Node(Stage& stage);  // the root
    template <class T>
    static T& Built(T* child) {
        child->HasBeenBuilt();
        return *child;
    }
    void HasBeenBuilt();
    void TakeRule(std::unique_ptr<Component> rule);
    void SwitchTreeOn();
    void SwitchTreeOff();
    void ForgetTree();
    void Detach();

    Stage* stage;
    Node* parent = nullptr;
    bool active = true;
    bool built = false;
    float drawnScale = 0;  // when it was last drawn
    std::vector<Node*> children;
    std::vector<std::unique_ptr<Component>> rules;
};

}  // namespace Tavrine::Engine
