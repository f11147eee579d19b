#pragma once

#include <functional>

#include "engine/Image.h"
#include "engine/Label.h"
#include "scenarios/framework/ScenarioDescriptors.h"

namespace Tavrine {

class TuvoBarGraph;
class TuvoButton;

struct UIStatsBarOptions {
    float Top = 0;
    std::function<void()> BoostChosen;
};

// One attribute of the hero: its name, a picture that tells how things stand, and the bar. An offer to raise the
// attribute slides over the bar.
class UIStatsBar : public Engine::Node {
public:
    static constexpr float HEIGHT = 60;

    using Options = UIStatsBarOptions;
    explicit UIStatsBar(Node& parent, Options options);

    BOOST_ATTRIBUTE Attribute() const { return attribute; }
    void Update(const ScenarioBarGraph& bar, const std::string& emojiName, bool isAlive);

    void SetBoostShown(bool shown);

protected:
    void OnLateFrame() override;

private:
    BOOST_ATTRIBUTE attribute = BOOST_ATTRIBUTE::NONE;
    Engine::Label* title;
    Engine::Image *warning, *emoji, *cap;
    Engine::Label* percentage;
    TuvoBarGraph* bar;
    TuvoButton* boost;
};

}  // namespace Tavrine
