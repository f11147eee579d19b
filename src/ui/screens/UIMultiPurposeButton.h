#pragma once

#include <functional>

#include "engine/Image.h"

namespace Tavrine {

class TuvoButton;

struct UIMultiPurposeButtonOptions {
    std::function<void()> OpenCommunity, OpenCustomPets;
};

// A tag strung on the line of the life, once that is long enough. Mostly it leads to the community; sometimes it
// reminds a player that their own pet could live in the game.
class UIMultiPurposeButton : public Engine::Node {
public:
    using Options = UIMultiPurposeButtonOptions;
    explicit UIMultiPurposeButton(Node& parent, Options options);

    void Show();
    void Hide();

private:
    enum CONTENT { NONE, COMMUNITY, CUSTOM_PET };
    void SlideTo(TuvoButton& tag, bool shown);

    TuvoButton *community, *customPet;
    CONTENT shown = NONE;
};

}  // namespace Tavrine
