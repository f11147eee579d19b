#pragma once

#include "engine/Image.h"
#include "engine/Stage.h"
#include "scenarios/framework/CardPresenter.h"

namespace Tavrine {

class FadeCanvasGroup;
class UIScenarioCard;

// Shows the cards at the window, over all the rest of the screen, and what happens around them: the paw that picks for
// the player, the red pulses of a wound, the curtain at the end of a life.
class UIScenarioManager final : public Engine::Node, public CardPresenter {
public:
    struct Options {
        // Opens the full-screen takeover that takes the place of a card: the time machine, an editor, the statistics of
        // a life. False when there is none, and the card is shown like any other.
        //
        // The card is Chain.Current(); the takeover answers it through the chain when it is over. Only after the hero's
        // death the chain has ended before it opens.
        std::function<bool(SCENARIO_PRESENTATION presentation)> OpenTakeover;

        float ToyTop = Engine::StageHeight;  // from the top of the screen
    };
    explicit UIScenarioManager(Node& parent, Options options);

    void ShowCard(Scenario& card, SCENARIO_PRESENTATION presentation) override;
    void CloseCard() override;

    void DoDamage(int pulses);
    void SurpriseMeOnClick();

    UIScenarioCard* Card() const;  // the one on the screen, or null

private:
    void XChoiceButtonPress(int index);
    void XDismissButtonPress();
    void AddFullScreenButton(Engine::Node& parent);

    Engine::Step RevealCard(bool fadeInFromBlack, int damage);
    Engine::Step FadeInFromBlack();
    Engine::Step RedAlert(int pulses);
    Engine::Step SurpriseMeAnimation();
    Engine::Step PressButton(Engine::Ref<Engine::Node> button);
    Engine::Step Die();

    Options options;
    Engine::Image* shade;
    Engine::Node* banner;  // the game's name and version, above the card
    FadeCanvasGroup* shadeFade;
    Engine::Node* cardParent;
    Engine::Ref<UIScenarioCard> card;
    Engine::Image *damageLayer, *hand, *inputBlocker, *blackCurtain;
    Engine::Node* curtain;
    Engine::StepHandle redAlert;
};

}  // namespace Tavrine
