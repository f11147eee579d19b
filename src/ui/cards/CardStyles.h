#pragma once

#include "scenarios/framework/Scenario.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {

// The colours of a card's texts: an ordinary card, or a result.
struct UIScenarioCardStyle {
    Colour TitleColor, BodyColor, TableColor, BarGraphsTitleColor;
};
UIScenarioCardStyle GetCardStyle(bool isFeedback);

// What a card is dressed in: ordinary, death, paranormal, disease, shelter. A result only takes the table's colours.
struct UIScenarioColorScheme {
    Engine::PicturePtr ScenarioBackground, FocusBarBackground;
    Colour Sheet;  // of that background, for what is cut out of it
    Colour FocusExteriorTitleColor, FocusNameColor;
    Colour TablePrimaryColor, TableSecondaryColor;
    Colour BarGraphsBackgroundColor;
};
UIScenarioColorScheme GetColorScheme(SCENARIO_COLOR_SCHEME scheme);

// The scheme in which a card is shown: an ordinary one looks like the shelter while the hero lives there.
SCENARIO_COLOR_SCHEME SchemeOf(const Scenario& card);

}  // namespace Tavrine
