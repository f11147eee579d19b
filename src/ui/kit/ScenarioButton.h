#pragma once

#include "scenarios/framework/ScenarioDescriptors.h"
#include "ui/kit/TuvoButton.h"

namespace Tavrine {

// A choice of a card: "Hide under the bed".
class ScenarioButton : public TuvoButton {
public:
    struct Options {
        Engine::Rectangle Rect = Engine::Centred(942, 161);
        std::string Title;
        bool IsDefaultStyle = false;  // the recommended choice
        bool ForceGreen = false;      // the only one
        CHOICE_BUTTON_ICON Icon = CHOICE_BUTTON_ICON::NONE;
        bool Disabled = false;
        std::function<void()> OnClickMethod;
        Engine::LayoutElement Layout = {.PreferredWidth = 942, .PreferredHeight = 161};
    };
    explicit ScenarioButton(Node& parent, Options options);
};

}  // namespace Tavrine
