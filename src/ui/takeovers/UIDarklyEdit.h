#pragma once

#include "engine/Image.h"
#include "meta/GodModeConfig.h"
#include "ui/takeovers/UIDarkly.h"

namespace Tavrine {

class ScenarioGodModeEdit;
class UIDarklyTile;

// The portrait of a person, dog or cat on the wall, and the ways to its name, face and attributes.
class UIDarklyEdit final : public UIDarkly {
public:
    struct Options {
        std::shared_ptr<ScenarioGodModeEdit> Card;  // is answered at the end
    };
    UIDarklyEdit(Node& parent, Options options);

    void Refresh() override;
    void GoBack() override;

private:
    void ChooseName();
    void ChooseAppearance();
    void ChooseAttributes();
    Engine::Step Swell();

    const std::shared_ptr<ScenarioGodModeEdit> card;
    GodModeConfig& config;
    GodModeValues shown;
    Engine::Image* portrait;
    UIDarklyTile* nameButton;
};

}  // namespace Tavrine
