#include "ui/GameSimulator.h"

#include "core/GameManager.h"
#include "core/SimSuperPetHero.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "ui/cards/UIScenarioCard.h"
#include "ui/cards/UIScenarioManager.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIAlertView.h"
#include "ui/screens/UIListContainer.h"
#include "ui/screens/UIListItem.h"
#include "ui/screens/UIListManager.h"
#include "ui/screens/UIToolbar.h"
#include "ui/takeovers/UIDarklyManager.h"

namespace Tavrine {

using namespace Engine;

namespace {

constexpr int MostSteps = 100'000;
constexpr int MenusBetweenAgeUps = 3;

bool IsHeroAlive() {
    return GameManager::Hero() && GameManager::Hero()->Alive;
}

// While something slides, no finger can press either.
Step Wait(float seconds) {
    co_await Seconds(seconds);
    while (IsInTransit()) co_await NextFrame();
}

template <class Condition>
std::vector<TuvoButton*> Only(std::vector<TuvoButton*> buttons, Condition wanted) {
    std::erase_if(buttons, [&](const TuvoButton* button) { return !std::invoke(wanted, *button); });
    return buttons;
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
        for (TuvoButton* button : place->template AllBelow<TuvoButton>()) {
            if (!button->IsDisabled() && GetStage().IsReachable(*button)) buttons.push_back(button);
        }
    }
    return buttons;
}

GameSimulator::Buttons GameSimulator::Rows() const {
    return Only(ButtonsOf<UIListManager>(),
                [](const TuvoButton& button) { return dynamic_cast<const UIListItem*>(&button); });
}

// False when there is none.
bool GameSimulator::PressAny(const Buttons& buttons) {
    if (buttons.empty()) return false;
    TuvoButton* button = buttons[GetStage().Roll(static_cast<int>(buttons.size()))];
    button->CallAfter(0, [button] { button->OnClick(); });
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
    if (AnswerWhatWaits()) co_return;

    const Buttons toolbar = ButtonsOf<UIToolbar>();
    const auto opensMenu = [](const TuvoButton& button) { return button.Sound == SOUND::TOOLBAR_BUTTON; };
    if (IsHeroAlive() && timesEnteredTPanel < MenusBetweenAgeUps && PressAny(Only(toolbar, opensMenu))) {
        timesEnteredTPanel++;
        co_await SearchInsideOfTPanel();
    } else if (PressAny(Only(toolbar, &Node::FocusedFirst))) {
        timesEnteredTPanel = 0;
    }
}

// Deals with what lies over the toolbar. False when nothing does.
bool GameSimulator::AnswerWhatWaits() {
    if (const Buttons answers = ButtonsOf<UIAlertView>(); !answers.empty()) return PressAny({answers.front()});
    if (PressAny(Only(ButtonsOf<UIDarklyManager>(), &Node::FocusedFirst))) return true;

    for (const UIScenarioCard* card : Owner().AllBelow<UIScenarioCard>()) {
        const auto isReachable = [this](const TuvoButton& button) { return GetStage().IsReachable(button); };
        if (PressAny(Only(card->ChoiceButtons(), isReachable))) return true;
        if (PressAny(Only(ButtonsOf<UIScenarioManager>(), &Node::Dismisses))) return true;
        // What has no button at all is a mini-game, and is skipped.
        if (card->AllBelow<TuvoButton>().empty()) GameManager::Inst().Chain.Dismiss();
        return true;
    }
    return PressAny(Only(ButtonsOf<UIListManager>(), &Node::Dismisses));
}

// Chooses a row, and another one where that has opened a further list.
Step GameSimulator::SearchInsideOfTPanel() {
    co_await Wait(1);
    PressAny(Rows());
    co_await Wait(1.25f);
    const auto hasSubList = [](const UIListContainer* lists) { return lists->Lists().size() > 1; };
    if (std::ranges::any_of(Owner().AllBelow<UIListContainer>(), hasSubList)) PressAny(Rows());
}

}  // namespace Tavrine
