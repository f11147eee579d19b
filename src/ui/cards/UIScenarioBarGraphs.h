#pragma once

#include "engine/Node.h"
#include "scenarios/framework/ScenarioDescriptors.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {

struct UIScenarioBarGraphsOptions {
    std::vector<ScenarioBarGraph> Bars;
    Colour TitleColor, Background;
};

// Bars below each other, each behind its title. The titles end where the longest of them does.
class UIScenarioBarGraphs : public Engine::Node {
public:
    using Options = UIScenarioBarGraphsOptions;
    explicit UIScenarioBarGraphs(Node& parent, Options options);
};

}  // namespace Tavrine
