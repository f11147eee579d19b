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
    explicit UIStats(Node& parent);

    void UpdateStats();

    struct Boost {
        BOOST_ATTRIBUTE Attribute = BOOST_ATTRIBUTE::NONE;
        std::shared_ptr<Scenario> Card;
    };
    // It takes the place of an earlier one. Nothing is seen of it when no bar stands for the attribute.
    void ShowBoost(Boost boost);
    void RemoveBoosts() { ShowBoost({}); }
    const Boost& OfferedBoost() const { return offered; }

private:
    void TakeBoost();

    std::vector<UIStatsBar*> bars;
    Boost offered;
};

}  // namespace Tavrine
