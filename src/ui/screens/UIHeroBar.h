#pragma once

#include <functional>

#include "engine/Image.h"
#include "engine/Label.h"

namespace Tavrine {

class TuvoButton;
struct MainScreenState;

// Who the hero is: its face, name, home and worth, before the place where it lives.
class UIHeroBar : public Engine::Image {
public:
    static constexpr float HEIGHT = 216;  // the place behind it reaches further down, for round corners to lie on

    struct Options {
        std::function<void()> OpenProfile;
    };
    explicit UIHeroBar(Node& parent, Options options);

    void UpdateContent(const MainScreenState& state);

private:
    Engine::Image *home, *face, *cage, *gender, *inHeat, *occupationPicture, *flag;
    Engine::Label *heroName, *occupation, *value;
    TuvoButton* profileButton;
};

}  // namespace Tavrine
