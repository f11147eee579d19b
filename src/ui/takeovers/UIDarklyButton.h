#pragma once

#include "engine/Label.h"
#include "ui/kit/TuvoButton.h"

namespace Tavrine {

enum class UIDARKLY_BUTTON_TYPE { Small, Large };

enum class UIDARKLY_BUTTON_COLOR_TYPE {
    Green,
    Yellow,
    Orange,
    Red,
    Purple,
    Blue,
    LightGray,
    Gray,
    LightGreen,
    LightBlue,
    Pink,
    White,
    Black
};

// What the screens of a takeover are answered with, as wide as the screen.
class UIDarklyButton : public TuvoButton {
public:
    struct Options {
        float Top = 0;  // below the upper edge of what it stands in
        UIDARKLY_BUTTON_TYPE Type = UIDARKLY_BUTTON_TYPE::Small;
        UIDARKLY_BUTTON_COLOR_TYPE Colour = UIDARKLY_BUTTON_COLOR_TYPE::Green;
        std::string Text;
        std::string Bracket;       // behind the text
        std::string SecondLine;    // of a large one
        Engine::PicturePtr Emoji;  // before the text
        bool Disabled = false;
        std::function<void()> OnClickMethod;
    };
    explicit UIDarklyButton(Node& parent, Options options);

    static constexpr float SMALL_HEIGHT = 186, LARGE_HEIGHT = 230;

    Engine::Label* FirstLine;
};

}  // namespace Tavrine
