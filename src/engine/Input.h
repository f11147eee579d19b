#pragma once

#include <string>
#include <vector>

#include "engine/Geometry.h"

namespace Tavrine::Engine {

// Where the finger or the mouse is. Both count as the same thing.
struct Pointer {
    Vec2 Position;  // on the stage
    Vec2 Start;     // where it was pressed
    Vec2 Step;      // how far it moved since the last call
};

enum class KEY {
    OTHER,
    LEFT,
    RIGHT,
    UP,
    DOWN,
    ENTER,
    SPACE,
    ESCAPE,
    TAB,
    BACKSPACE,
    DELETE,
    HOME,
    END,
    PAGE_UP,
    PAGE_DOWN
};

struct KeyPress {
    KEY Key = KEY::OTHER;
    char Letter = 0;  // 'a' to 'z' and the digits, for shortcuts; typed text comes through OnText
    bool Shift = false;
    bool Control = false;
    bool Repeated = false;  // by being held down
};

// For games that look at the fingers themselves. The first and the last phase last exactly one frame each.
struct Touch {
    enum class PHASE { BEGAN, MOVED, STATIONARY, ENDED, CANCELLED };
    PHASE Phase = PHASE::BEGAN;
    Vec2 Position;
    Vec2 Start;  // where it began: it may have moved on within that frame
};

}  // namespace Tavrine::Engine
