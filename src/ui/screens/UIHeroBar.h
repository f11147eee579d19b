#pragma once

#include <functional>

#include "engine/Image.h"
#include "engine/Label.h"

namespace Tavrine {

class TuvoButton;
struct MainScreenState;

struct UIHeroBarOptions {
    std::function<void()> OpenProfile;
};

// Who the hero is: its face, name, home and worth, before the place where it lives.
class UIHeroBar : public Engine::Image {
public:
    static constexpr float HEIGHT = 216;  // the place behind it reaches further down, for round corners to lie on

    using Options = UIHeroBarOptions;
    explicit UIHeroBar(Node& parent, Options options);

    void UpdateContent(const MainScreenState& state);

private:
    Engine::Image *home, *face, *cage, *gender, *inHeat, *occupationPicture, *flag;
    Engine::Label *heroName, *occupation, *value;
    TuvoButton* profileButton;
};

}  // namespace Tavrine
