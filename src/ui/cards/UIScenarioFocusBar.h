#pragma once

#include "engine/Image.h"
#include "ui/cards/CardStyles.h"

namespace Tavrine {

struct UIScenarioFocusBarOptions {
    const Scenario* Card;
    UIScenarioColorScheme Scheme;
};

// The collar of a card, with whom or what it is about: a face on the tag, what they are to the hero, and their name.
// It lies across the card's top. A card about nobody wears it plain.
class UIScenarioFocusBar : public Engine::Node {
public:
    using Options = UIScenarioFocusBarOptions;
    explicit UIScenarioFocusBar(Node& parent, Options options);

    // Whether there is anything on it that needs room below the strap.
    static bool HasFocus(const Scenario& card);
    static Engine::ImageOptions TagShadow();
};

}  // namespace Tavrine
