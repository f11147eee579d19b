#pragma once

#include <memory>
#include <vector>

#include "scenarios/framework/ScenarioDescriptors.h"

namespace Tavrine {

class CardPresenter;
class Scenario;

// Runs every card, for the window and for simulated lives alike: does it still fit, refresh, record, shuffle
// of choices, answer, follow-ups, and at the end of a chain the save. Whatever fails inside a card is logged
// and the chain goes on to its end.
class ScenarioChain {
public:
    // Must be set before the first card.
    CardPresenter* Presenter = nullptr;

    // The cards that this age-up has gathered, in order. They are chained and shown when it is over.
    std::vector<std::shared_ptr<Scenario>> IncrementAgeScenarioQueueArray;

    // Shows a card and then the cards linked behind it. While another is on screen, it comes right after
    // that.
    void ShowScenario(std::shared_ptr<Scenario> card);

    // The player's answer to the card on screen: a choice by its position, or none.
    void Choose(int index, const ScenarioAnswers& answers = {});
    void Dismiss();

    // The mini-game on the card has written its outcome: the card acts on it and closes, and what it has put behind
    // itself comes next.
    void ExitMiniGame();

    // The card on screen, or null.
    const std::shared_ptr<Scenario>& Current() const { return current; }

    // The life is over: what it still had to show is forgotten. A card on screen stays until it is answered.
    void ForgetLife();

private:
    void Present(std::shared_ptr<Scenario> card);
    bool FillIn(Scenario& card);
    void CloseCurrent();
    void EndChain();

    std::shared_ptr<Scenario> current;
};

}  // namespace Tavrine
