#pragma once

#include "engine/Node.h"
#include "scenarios/framework/CardPresenter.h"
#include "scenarios/framework/ScenarioDescriptors.h"

namespace Tavrine {

class TuvoDropDown;
class TuvoInputField;
class TuvoSlider;

// Shows every card in one plain form, until cards have their own view.
class PlainCards final : public Engine::Node, public CardPresenter {
public:
    struct Options {};
    explicit PlainCards(Node& parent, Options = {});

    void ShowCard(Scenario& card, SCENARIO_PRESENTATION presentation) override;
    void CloseCard() override;

private:
    float AddFields(Node& content, const Scenario& card, float top);
    void Choose(int index);

    std::vector<TuvoInputField*> inputFields;
    std::vector<TuvoDropDown*> dropDowns;
    std::vector<TuvoSlider*> sliders;
};

}  // namespace Tavrine
