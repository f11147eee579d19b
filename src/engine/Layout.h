#pragma once

// How nodes place their children in rows and columns. Both records are fields of every node.
namespace Tavrine::Engine {

// What a node asks for when a group around it hands out room. A size below 0 is not set: the node's content decides
// (a label's text, a group's children), and a node without content asks for nothing.
struct LayoutElement {
    float MinWidth = -1, MinHeight = -1;
    float PreferredWidth = -1, PreferredHeight = -1;
};

struct Padding {
    float Left = 0, Right = 0, Top = 0, Bottom = 0;
};

enum class GROUP { NONE, VERTICAL, HORIZONTAL };

// Where the children stand in the room that they don't fill: 0 left or top, 0.5 middle, 1 right or bottom.
struct ChildAlignment {
    float Across = 0, Down = 0;
};
constexpr ChildAlignment MiddleCenter = {0.5f, 0.5f};

// A node with a group places its active children one after the other, each time the stage is laid out. By itself it
// only moves them, and they keep their sizes.
struct LayoutGroup {
    GROUP Direction = GROUP::NONE;
    float Spacing = 0;
    Engine::Padding Padding;
    ChildAlignment Alignment;

    // Gives the children the sizes they prefer along the group, and across it all the room there is.
    bool ControlWidth = false, ControlHeight = false;
};

// Whether a node takes the size that its content prefers.
struct ContentFit {
    bool Width = false, Height = false;
};

}  // namespace Tavrine::Engine
