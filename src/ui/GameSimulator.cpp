#include "ui/GameSimulator.h"

#include "core/GameManager.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "ui/cards/UIScenarioCard.h"
#include "ui/cards/UIScenarioManager.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIAlertView.h"
#include "ui/minigames/MiniGameView.h"
#include "ui/screens/UIListContainer.h"
#include "ui/screens/UIListItem.h"
#include "ui/screens/UIListManager.h"
#include "ui/screens/UIToolbar.h"
#include "ui/takeovers/UIDarklyManager.h"
#include "ui/takeovers/UIDarklyStats.h"
#include "ui/takeovers/UIDarklyTimeMachine.h"
#include "world/animals/SimSuperPetHero.h"

namespace Tavrine {

using namespace Engine;

namespace {

constexpr int MostSteps = 100'000;
constexpr int MenusBetweenAgeUps = 3, PressesInTakeoversBetweenAgeUps = 12, KeysInAMiniGame = 120;

bool IsHeroAlive() {
    return GameManager::Hero() && GameManager::Hero()->Alive;
}

// It never does, or hardly a hero would see its third birthday.
bool IsAskedToSurrender() {
    const auto& card = GameManager::Inst().Chain.Current();
    return card && card->ClassName == std::string_view("ScenarioSuicide");
}

// While something slides, no finger can press either.
Step Wait(float seconds) {
    co_await Seconds(seconds);
    while (IsInTransit()) co_await NextFrame();
}

template <class Condition>
std::vector<Node*> Only(std::vector<Node*> buttons, Condition wanted) {
    std::erase_if(buttons, [&](const Node* button) { return !std::invoke(wanted, *button); });
    return buttons;
}

bool IsRow(const Node& button) {
    return dynamic_cast<const UIListItem*>(&button);
}

bool OpensMenu(const Node& node) {
    const auto* button = dynamic_cast<const TuvoButton*>(&node);
    return button && button->Sound == SOUND::TOOLBAR_BUTTON;
}

}  // namespace

GameSimulator::GameSimulator(Node& mainScreen) : Component(mainScreen) {
    FollowFrames();
}

void GameSimulator::Simulate() {
    if (IsHeroAlive())
        Run(Play());
    else
        Destroy();
}

void GameSimulator::OnLateFrame() {
    if (GetStage().WentDown('s')) Destroy();
}

// ---- Buttons

template <class Place>
GameSimulator::Buttons GameSimulator::ButtonsOf() const {
    Buttons buttons;
    for (const Place* place : Owner().AllBelow<Place>()) {
        for (Node* node : place->template AllBelow<Node>()) {
            if (node->TakesPresses && node->Focusable && GetStage().IsReachable(*node)) buttons.push_back(node);
        }
    }
    return buttons;
}

// False when there is none.
bool GameSimulator::PressAny(const Buttons& buttons) {
    if (buttons.empty()) return false;
    Node& button = *buttons[GetStage().Roll(static_cast<int>(buttons.size()))];
    GetStage().SendPointerDown(button);
    GetStage().SendPointerUp(button);
    return true;
}

// ---- Playing

Step GameSimulator::Play() {
    for (int step = 0; step < MostSteps; step++) {
        co_await Wait(IsHeroAlive() ? 1 : 3);
        co_await DoSimulation();
    }
    Destroy();
}

Step GameSimulator::DoSimulation() {
    if (const auto games = Owner().AllBelow<MiniGameView>(); !games.empty() && GetStage().IsReachable(*games[0])) {
        co_await TryMiniGame(*games[0]);
        co_return;
    }
    if (AnswerWhatWaits()) co_return;

    const Buttons toolbar = ButtonsOf<UIToolbar>();
    if (IsHeroAlive() && timesEnteredTPanel < MenusBetweenAgeUps && PressAny(Only(toolbar, OpensMenu))) {
        timesEnteredTPanel++;
        co_await SearchInsideOfTPanel();
    } else if (PressAny(Only(toolbar, &Node::FocusedFirst))) {
        timesEnteredTPanel = pressesInTakeovers = 0;
    }
}

// Deals with what lies over the toolbar. False when nothing does.
bool GameSimulator::AnswerWhatWaits() {
    if (const Buttons answers = ButtonsOf<UIAlertView>(); !answers.empty()) return PressAny({answers.front()});
    if (AnswerTakeover()) return true;

    for (const UIScenarioCard* card : Owner().AllBelow<UIScenarioCard>()) {
        // A form that wants a name comes again until it is closed.
        const auto isAnswer = [card](const Node& button) {
            return button.Dismisses || (!IsAskedToSurrender() && std::ranges::count(card->ChoiceButtons(), &button));
        };
        PressAny(Only(ButtonsOf<UIScenarioManager>(), isAnswer));
        return true;
    }
    return PressAny(Only(ButtonsOf<UIListManager>(), &Node::Dismisses));
}

// Hits keys at random. A game that this doesn't end is skipped, and nothing comes of it.
Step GameSimulator::TryMiniGame(Node& view) {
    static constexpr KEY Keys[] = {KEY::LEFT, KEY::RIGHT, KEY::UP, KEY::DOWN, KEY::SPACE};
    const Ref<Node> game = view;
    for (int i = 0; i < KeysInAMiniGame && game; i++) {
        GetStage().Key({.Key = Keys[GetStage().Roll(std::size(Keys))]});
        co_await Seconds(0.25f);
    }
    if (game) GameManager::Inst().Chain.Dismiss();
}

// It tries out what an editor or a custom life has to offer, and then takes the way out; from a grave that is the next
// life. It never travels in time.
bool GameSimulator::AnswerTakeover() {
    const Buttons buttons = ButtonsOf<UIDarklyManager>();
    if (buttons.empty()) return false;
    const bool isCurious = ButtonsOf<UIDarklyStats>().empty() && ButtonsOf<UIDarklyTimeMachine>().empty() &&
                           pressesInTakeovers++ < PressesInTakeoversBetweenAgeUps;
    return (isCurious && PressAny(buttons)) || PressAny(Only(buttons, &Node::Dismisses)) ||
           PressAny(Only(buttons, &Node::FocusedFirst));
}

// Chooses a row, and another one where that has opened a further list.
Step GameSimulator::SearchInsideOfTPanel() {
    co_await Wait(1);
    PressAny(Only(ButtonsOf<UIListManager>(), IsRow));
    co_await Wait(1.25f);
    const auto hasSubList = [](const UIListContainer* lists) { return lists->Lists().size() > 1; };
    if (std::ranges::any_of(Owner().AllBelow<UIListContainer>(), hasSubList))
        PressAny(Only(ButtonsOf<UIListManager>(), IsRow));
}

}  // namespace Tavrine
