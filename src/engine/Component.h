#pragma once

#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "engine/Step.h"

namespace Tavrine::Engine {

class Node;
class Stage;

// Something that lives on the stage: it is switched on and off together with its place in the tree, takes part in the
// frames and runs timed steps. Every node is one. A component that is no node is a rule attached to a node, such as a
// layout constraint: node.Attach<ConstraintSize>().
class Component {
public:
    explicit Component(Node& owner) : owner(&owner) {}
    virtual ~Component();
    Component(const Component&) = delete;
    Component& operator=(const Component&) = delete;

    Node& Owner() const { return *owner; }  // a node's owner is itself
    Stage& GetStage() const;

    // Switched on: its node and all nodes above it are active.
    bool IsOn() const { return on; }

    // Starts a timed step. While the component has not been switched on yet, the step holds at its first wait.
    StepHandle Run(Step step);

    // Calls back after that time, in the next frame at the earliest. Unlike a step, the call also comes when the
    // component has been switched off in the meantime; it is dropped only when the component is gone.
    StepHandle CallAfter(float seconds, std::function<void()> call);

    // Takes it off the stage. It counts as gone from now on, and its memory lasts until the end of the frame, so a
    // component may destroy itself in the middle of anything.
    virtual void Destroy();

protected:
    // For the constructor of a component that has OnFrame or OnLateFrame. While nothing happens on the stage there are
    // no frames. What moves by itself asks for every one, and keeps the machine busy as long as it is switched on;
    // what only follows others is content with those that there are.
    void CallEachFrame() { wantsFrames = keepsFramesComing = true; }
    void FollowFrames() { wantsFrames = true; }

    virtual void OnEnable() {}     // each time it is switched on, and first when it has been built
    virtual void OnDisable() {}    // each time it is switched off, also before it is destroyed
    virtual void OnFrame() {}      // before the frame's steps
    virtual void OnLateFrame() {}  // after them, before the layout

private:
    friend class Node;
    friend class Stage;
    template <class>
    friend class Ref;
    void SwitchOn();
    void SwitchOff();
    void StopSteps();
    void Forget();  // ends its steps and makes every Ref read as null

    Node* owner;
    bool on = false;
    bool wantsFrames = false, keepsFramesComing = false;
    std::vector<StepHandle> steps;
    mutable std::shared_ptr<Component*> self;  // shared with every Ref
};

// Refers to a component without owning it, and reads as null once that is gone.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(T* component) {
        if (!component) return;
        const Component& base = *component;
        if (!base.self) base.self = std::make_shared<Component*>(component);
        link = base.self;
    }
    Ref(T& component) : Ref(&component) {}

    T* Get() const { return link && *link ? static_cast<T*>(*link) : nullptr; }
    T* operator->() const { return Get(); }
    T& operator*() const { return *Get(); }
    explicit operator bool() const { return Get() != nullptr; }

private:
    std::shared_ptr<Component*> link;
};

}  // namespace Tavrine::Engine
