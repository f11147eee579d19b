#pragma once

#include <string>
#include <vector>

#include "core/Colour.h"
#include "core/Types.h"

// What a card shows besides its text, and what the player answers.
namespace Tavrine {

enum class CHOICE_BUTTON_ICON { NONE = 0, VIDEO = 1 };

struct ScenarioChoice {
    // What the card is told when this choice is taken. Titles are for reading only.
    int Id = 0;
    std::string Title;
    bool IsDefaultStyle = false;     // drawn as the recommended one; "Surprise me!" lands on it
    std::string ConfirmationString;  // asked before the choice counts; empty: not asked
    bool CollapseAnyOpenListsWhenSelected = true;
    CHOICE_BUTTON_ICON Icon = CHOICE_BUTTON_ICON::NONE;

    bool RequiresConfirmation() const { return !ConfirmationString.empty(); }
};

struct ScenarioBarGraph {
    std::string title;
    float value = 0;  // 0 to 100
    BAR_GRAPH_COLOR_SCHEME colorScheme = BAR_GRAPH_COLOR_SCHEME::LOW_IS_RED;
    BOOST_ATTRIBUTE boostAttribute = BOOST_ATTRIBUTE::NONE;

    Colour GraphColor() const;
};

struct ScenarioDropDown {
    std::string Title;
    std::vector<std::string> ContentsArray;
    int DefaultSelectedIndexZI = 0;
};

struct ScenarioInputField {
    std::string Title;
    std::string StartingContents;
    std::vector<std::string> RandomContentsArray;  // "Pick Random" takes one of these
    std::string TitleEmoji;
    std::string Placeholder;
    int OverrideMaxSpaces = 0;
    int OverrideMaxCharacters = 0;
    bool OverrideCapitalizationRules = false;
    bool OverrideNumberRules = false;
    bool OverrideNumberAtBeginning = false;
};

struct ScenarioSlider {
    std::string Title;
    double MinAmount = 0;
    double MaxAmount = 100;
    bool UseCurrency = false;
    bool HideValue = false;
    float DefaultSelectedPercentage = 0;  // counts when there is no default amount
    double DefaultSelectedAmount = 0;

    int IntToRoundTo() const;
    double RoundAmount(double amount) const;
    double StartingAmount() const;
    std::string GetFormattedStringForAmount(double amount) const;
};

// What the player entered besides the choice itself, each list in the card's order.
struct ScenarioAnswers {
    std::vector<std::string> InputFields;
    std::vector<int> DropDowns;  // index of the selected entry, -1 when there is none
    std::vector<float> Sliders;
};

}  // namespace Tavrine
