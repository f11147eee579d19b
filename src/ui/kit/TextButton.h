#pragma once

#include "engine/Label.h"
#include "ui/kit/TuvoButton.h"

namespace Tavrine {

// A word that is pressed: a link, or one of the words by which a list is sorted.
class TextButton : public TuvoButton {
public:
    struct Options {
        Engine::Rectangle Rect;
        std::string Text;
        Engine::TextStyle Style = {.Size = 38, .Underlined = true};
        std::function<void()> OnClickMethod;
        SOUND Sound = SOUND::HYPERLINK_BUTTON;
        Engine::LayoutElement Layout;
    };
    explicit TextButton(Node& parent, Options options);

    // As one of several of which one is chosen. The chosen one can't be pressed.
    void SetupText(bool isSelected);

protected:
    float ContentWidth() const override { return label->PreferredWidth(); }
    float ContentHeight() const override { return label->PreferredHeight(); }

private:
    Engine::Label* label;
};

}  // namespace Tavrine
