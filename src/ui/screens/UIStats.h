#pragma once

#include <memory>
#include <vector>

#include "engine/Image.h"
#include "scenarios/framework/ScenarioDescriptors.h"

namespace Tavrine {

class Scenario;
class UIStatsBar;

// The panel with the hero's attributes. The last one depends on where the hero lives: families love, others respect.
class UIStats : public Engine::Node {
public:
    struct Options {};
    explicit UIStats(Node& parent, Options = {});

    void UpdateStats();

    // Nothing happens when no bar stands for the attribute.
    void ShowBoost(BOOST_ATTRIBUTE attribute, std::shared_ptr<Scenario> offer);
    void RemoveBoosts();

private:
    std::vector<UIStatsBar*> bars;
};

}  // namespace Tavrine
