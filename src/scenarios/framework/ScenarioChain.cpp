#include "scenarios/framework/ScenarioChain.h"

#include <exception>
#include <string>

#include "core/Log.h"
#include "core/Random.h"
#include "scenarios/framework/CardPresenter.h"
#include "scenarios/framework/Scenario.h"

namespace Tavrine {

namespace {

// Runs one operation of a card. A card that fails is reported; the game goes on.
template <class Operation>
bool Guarded(const Scenario& card, const char* what, Operation operation) {
    try {
        operation();
        return true;
    } catch (const std::exception& error) {
        Log::Error(std::string(card.ClassName) + " failed to " + what + ": " + error.what());
        return false;
    }
}

}  // namespace

void ScenarioChain::ShowScenario(std::shared_ptr<Scenario> card) {
    if (!card) return;
    if (current)
        current->FollowWith(std::move(card));
    else
        Present(std::move(card));
}

// Shows the first card of the chain that fits and can be filled in.
void ScenarioChain::Present(std::shared_ptr<Scenario> card) {
    while (card) {
        Scenario& next = *card;
        bool ready = false;
        Guarded(next, "refresh", [&] {
            if (!next.StillFits()) return;
            next.RefreshScenario();
            ready = true;
        });
        if (ready) {
            if (next.RandomizeChoices)
                next.ChoiceArray = GameReference::RandomizeOrderOfArray(next.ChoiceArray);
            const ScenarioClass* known = ScenarioRegistry::Find(next.ClassName);
            current = std::move(card);
            Presenter->ShowCard(next, known ? known->Presentation : SCENARIO_PRESENTATION::CARD);
            return;
        }
        card = std::move(next.NextScenario);
    }
    EndChain();
}

void ScenarioChain::Choose(int index, const ScenarioAnswers& answers) {
    if (!current || index < 0 || index >= static_cast<int>(current->ChoiceArray.size())) return;
    Guarded(*current, "take a choice",
            [&] { current->ChoiceSelected(current->ChoiceArray[index].Id, answers); });
    CloseCurrent();
}

void ScenarioChain::Dismiss() {
    if (!current) return;
    Guarded(*current, "close", [&] { current->DismissSelected(); });
    CloseCurrent();
}

void ScenarioChain::CloseCurrent() {
    Presenter->CloseCard();
    std::shared_ptr<Scenario> next = std::move(current->NextScenario);
    current = nullptr;
    Present(std::move(next));
}

void ScenarioChain::EndChain() {}

}  // namespace Tavrine
