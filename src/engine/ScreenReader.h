#pragma once

#include <string>

#include "engine/Component.h"

namespace Tavrine::Engine {

// Tells the standard output what is on the stage, for whoever plays without eyes. It speaks after each key and each
// change, as soon as buttons take presses again:
//
//     keys 12                        so many have been pressed since the start, of those that KEY names
//     text Are you sure?             a label that nothing covers, on no button
//     button No                      within reach of the keyboard: its words, or else the node's Name
//     focus Yes                      the button that has the keyboard
//     (an empty line)
class ScreenReader final : public Component {
public:
    explicit ScreenReader(Node& root);

private:
    void OnLateFrame() override;

    int keys = 0;
    std::string said;
};

}  // namespace Tavrine::Engine
