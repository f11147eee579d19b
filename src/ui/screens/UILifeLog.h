#pragma once

#include <string>
#include <vector>

#include "engine/ScrollView.h"

namespace Tavrine {

class LifeStory;

// The story of the life, strung on its line: a knot for each quarter, a bead for each birthday. The newest age-up
// stands at the bottom, and the view goes there whenever something is added.
class UILifeLog : public Engine::Node {
public:
    explicit UILifeLog(Node& parent);

    // Shows a whole life: one text for each age-up, the first one of the given age.
    void ConstructLog(const std::vector<std::string>& texts, int startAge);
    void AddYearToLog();
    void AddToCurrentYear(const std::string& text);

    // After "Bigger Text" was switched. It stays at the same place of the story.
    void UpdateLifeLogTextSize();

    void ScrollToBottom(bool isAnimated);
    int NumberOfAgeUps() const;

private:
    void FitContent();

    Engine::ScrollView* scroller;
    LifeStory* story;
    Engine::StepHandle gliding;
};

}  // namespace Tavrine
