#pragma once

#include "ui/takeovers/UIDarkly.h"

namespace Tavrine {

class UIDarklyTickRow;

// The line of the hero's life, followed back from the toy: a knot for each quarter, a bead for each birthday. It answers
// the card "ScenarioTimeMachine".
class UIDarklyTimeMachine final : public UIDarkly {
public:
    explicit UIDarklyTimeMachine(Node& parent) : UIDarkly(parent) {}

    void Refresh() override;
    void GoBack() override;

private:
    void AddYearButton(const std::string& title);
    void Tick(int index);
    void DoItButtonPress();

    std::vector<UIDarklyTickRow*> yearButtons;
    int currentlyChosenYearIndex = 0;
};

}  // namespace Tavrine
