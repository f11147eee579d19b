#pragma once

#include "engine/Node.h"

namespace Tavrine {

class UIDarklyManager;

// One screen of a takeover. It goes on to another one, or ends the takeover, through its manager. Until the takeover
// ends it stays as it was left: the player may come back to it.
class UIDarkly : public Engine::Node {
public:
    using Options = UIDarklyManager*;
    UIDarkly(Node& parent, Options manager) : Node(parent, {.Rect = Engine::Fill()}), darklyManager(*manager) {}

    virtual void Refresh() {}  // each time before the player sees it

    // The button in the upper left corner leads to the screen before this one, or out of the takeover.
    virtual bool HasWayBack() const { return true; }
    virtual void GoBack();

protected:
    UIDarklyManager& darklyManager;
};

}  // namespace Tavrine
