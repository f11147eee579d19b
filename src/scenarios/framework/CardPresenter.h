#pragma once

#include "scenarios/framework/ScenarioRegistry.h"

namespace Tavrine {

// Puts a card before whoever plays: a person at the window, or dice. The answer goes to the chain
// (ScenarioChain::Choose or Dismiss) in a later frame, never inside these calls.
class CardPresenter {
public:
    virtual ~CardPresenter() = default;
    virtual void ShowCard(Scenario& card, SCENARIO_PRESENTATION presentation) = 0;
    virtual void CloseCard() = 0;
};

}  // namespace Tavrine
