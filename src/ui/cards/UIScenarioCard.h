#pragma once

#include "engine/Stage.h"
#include "ui/cards/CardStyles.h"

namespace Tavrine {

class TuvoButton;
class TuvoDropDown;
class TuvoInputField;
class TuvoSlider;
class TuvoTable;

struct UIScenarioCardOptions {
    Scenario* Card;
    std::function<void(int index)> Choose;
    std::function<void()> Dismiss;
    std::function<void()> SurpriseMe;
    // No button lies further down the screen: one press too many on the toy must not answer the card.
    float ButtonsEnd = Engine::StageHeight;
};

// A card on the screen. It is as high as its content; one that is too high for the screen is shown smaller, as a whole.
class UIScenarioCard : public Engine::Node {
public:
    using Options = UIScenarioCardOptions;
    explicit UIScenarioCard(Node& parent, Options options);

    static void LoadPictures();  // those of every card, so that the first one comes as fast as the others

    ScenarioAnswers Answers() const;  // what stands in its fields now
    const std::vector<TuvoButton*>& ChoiceButtons() const { return choiceButtons; }

    Engine::Step Reveal();  // drops in from above; a result pops up where it is. No press counts meanwhile
    Engine::Step Shake();   // two jerks

private:
    void FitTheScreen();
    Engine::Node& AddBlock(float height);  // room for something of its own width
    void AddSpace(float height);           // between two pieces
    void AddHead();
    void AddTable();
    void AddInputFields();
    void AddMiniGame();
    void AddDropDowns();
    void AddSliders();
    void AddChoices();
    void AddSurpriseMe();
    void AddButton(std::string title, const ScenarioChoice& choice, bool isOnlyOne, std::function<void()> clicked);
    void AddDismissButton();

    Options options;
    Scenario& card;
    const UIScenarioCardStyle style;
    const UIScenarioColorScheme scheme;
    bool hasMiniGame;
    Engine::Node* column;
    std::vector<std::pair<Engine::Node*, float>> spaces;  // with the heights they have when there is enough room
    std::vector<Engine::Node*> buttonRows;
    TuvoTable* table = nullptr;
    std::vector<TuvoInputField*> inputFields;
    std::vector<TuvoDropDown*> dropDowns;
    std::vector<TuvoSlider*> sliders;
    std::vector<TuvoButton*> choiceButtons;
    Engine::Vec2 rest;      // where it comes to lie
    float fittedScale = 1;  // at which it fits the screen
};

}  // namespace Tavrine
