#pragma once

#include "engine/Label.h"
#include "ui/kit/TuvoButton.h"

namespace Tavrine {

// The ground of a tile in any size. The one that holds the present value stands out.
Engine::ImageOptions TileLook(const Engine::Rectangle& rect, bool isChosen = false);
Engine::ImageOptions ChoiceLook(const Engine::Rectangle& rect);  // of a button among them

// Writes one line in this size where that fits, else two in the smaller one.
void WriteToFit(Engine::Label& label, const std::string& text, float size, float smallerSize);

// One thing that the player can change, and what it is now: "Breed", a beagle's face, "Beagle".
class UIDarklyTile : public TuvoButton {
public:
    struct Options {
        Engine::Rectangle Rect;
        std::string Caption;
        std::function<void()> OnClickMethod;
    };
    UIDarklyTile(Node& parent, Options options);

    static constexpr float FACE_SIZE = 104;
    void Show(const std::string& value, Engine::PicturePtr picture, float pictureSize = 80,
              const Tavrine::Colour& discColour = UITheme::Paint("plate"));

private:
    Engine::Image *disc, *picture;
    Engine::Label *caption, *value;
};

// Stands among tiles and leads to an editor.
class UIDarklyIconButton : public TuvoButton {
public:
    struct Options {
        Engine::Rectangle Rect;
        std::string Icon;  // a picture of the interface
        std::string Text;
        std::function<void()> OnClickMethod;
    };
    UIDarklyIconButton(Node& parent, Options options);
};

}  // namespace Tavrine
