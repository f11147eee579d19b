/*
 * Drives cards one at a time from showing to answer to the next card, and saves the life when a
 * chain runs out. ShowScenario starts a chain or splices into the running one, Present walks it
 * until a card is on screen, and the player's answers end in CloseCurrent, which presents the
 * rest. `current` is the shared state: while it is set a chain is running, even if its card is
 * still being filled in. Operations of a card run through Guarded, so an exception costs that step
 * and not the chain.
 */
#include "scenarios/framework/ScenarioChain.h"

#include <algorithm>
#include <exception>
#include <string>

#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/Sounds.h"
#include "core/text/English.h"
#include "core/text/TypedNames.h"
#include "engine/Log.h"
#include "lists/LifeInterface.h"
#include "meta/SaveGameManager.h"
#include "scenarios/framework/CardPresenter.h"
#include "scenarios/framework/Scenario.h"
#include "services/UIAdManager.h"
#include "services/challenges/ChallengeManager.h"
#include "world/life/Life.h"

namespace Tavrine {

namespace {

// Runs one operation of a card. A card that fails is reported; the game goes on.
template <class Operation>
bool Guarded(const Scenario& card, const char* what, Operation operation) {
    // The returned flag matters to FillIn and Present, which pass over a card that failed. Choose
    // and Dismiss ignore it and close the card in either case.
    try {
        operation();
        return true;
    } catch (const std::exception& error) {
        const std::string failure = std::string(card.ClassName) + " failed to " + what + ": " + error.what();
        Log::Error(failure);
        GameManager::Inst().Services->SendEmail(failure);
        return false;
    }
}

SCENARIO_PRESENTATION PresentationOf(const Scenario& card) {
    const ScenarioClass* known = ScenarioRegistry::Find(card.ClassName);
    // A class name without a registry entry is presented as an ordinary card.
    return known ? known->Presentation : SCENARIO_PRESENTATION::CARD;
}

// What the player typed and dragged, put into the shape that the card's fields and sliders ask for. One
// without an answer keeps what it began with.
ScenarioAnswers Shape(const Scenario& card, ScenarioAnswers answers) {
    for (size_t i = 0; i < card.InputFieldArray.size(); i++) {
        const ScenarioInputField& field = card.InputFieldArray[i];
        // Testing for equality is enough: every round leaves the list longer than i, so it is at
        // most one short in the next.
        if (i == answers.InputFields.size()) answers.InputFields.push_back(field.StartingContents);
        std::string& text = answers.InputFields[i];
        text = GameReference::ForceNameRulesInString(
            text, {.OverrideCapitalizationAndPunctuationRules = field.OverrideCapitalizationRules,
                   .OverrideSpaceRemoval = field.OverrideMaxSpaces > 0,
                   .OverrideNumberAtBeginning = field.OverrideNumberAtBeginning});
        text = GameReference::ForceCapitalizeFirstCharacterAfterMcInString(text);
    }
    answers.DropDowns.resize(card.DropDownArray.size(), -1);
    for (size_t i = 0; i < card.DropDownArray.size(); i++) {
        const ScenarioDropDown& list = card.DropDownArray[i];
        const int last = static_cast<int>(list.ContentsArray.size()) - 1;
        int& chosen = answers.DropDowns[i];
        // An empty list has last = -1, so the result is -1 for "none". With three entries and a
        // default of 5, a missing answer becomes 2.
        if (chosen < 0 || chosen > last) chosen = std::min(list.DefaultSelectedIndexZI, last);
    }
    for (size_t i = 0; i < card.SliderArray.size(); i++) {
        if (i == answers.Sliders.size())
            answers.Sliders.push_back(static_cast<float>(card.SliderArray[i].StartingAmount()));
        // Starting amounts are rounded here as well, so a card gets the same steps whether or not
        // the slider was moved.
        answers.Sliders[i] = static_cast<float>(card.SliderArray[i].RoundAmount(answers.Sliders[i]));
    }
    return answers;
}

}  // namespace

void ScenarioChain::ShowScenario(std::shared_ptr<Scenario> card) {
    if (!card) return;
    for (const Scenario* waiting = current.get(); waiting; waiting = waiting->NextScenario.get()) {
        if (waiting == card.get()) return;  // a menu's row hands in the same card at every press
    }
    // FollowWith inserts directly behind the current card, so of two cards shown while it is open
    // the later one comes first.
    if (current)
        current->FollowWith(std::move(card));
    else
        Present(std::move(card));
}

// Shows the first card of the chain that fits and can be filled in and shown.
void ScenarioChain::Present(std::shared_ptr<Scenario> card) {
    while (card) {
        current = std::move(card);  // what a card shows while it is filled in comes right after it
        if (FillIn(*current)) {
            const auto presentation = PresentationOf(*current);
            if (Guarded(*current, "be shown", [&] { Presenter->ShowCard(*current, presentation); })) return;
            // The failed showing is closed before the next card is tried, as CloseCurrent does for
            // a card that was answered.
            Presenter->CloseCard();
        }
        // The link is read only after the filling in, so it includes what the card has put behind
        // itself. A card that is passed over still hands on its followers.
        card = std::move(current->NextScenario);
    }
    // Cleared before EndChain, so that a card shown from in there starts a new chain instead of
    // being linked behind a finished card.
    current = nullptr;
    EndChain();
}

bool ScenarioChain::FillIn(Scenario& card) {
    bool fits = false;
    const bool filled = Guarded(card, "refresh", [&] {
        fits = card.StillFits();
        if (fits) card.RefreshScenario();
    });
    // Both are needed: `fits` is already true when the refresh throws halfway.
    if (!fits || !filled) return false;
    if (card.Body) card.Body = GameReference::CleanUpDuplicatePunctuationInString(*card.Body);
    // Shuffling is harmless to the answer because Choose passes on the choice's Id and not its
    // position. With Ids 0, 1, 2 shuffled to 2, 0, 1, a press on position 0 reports 2.
    if (card.RandomizeChoices) card.ChoiceArray = GameReference::RandomizeOrderOfArray(card.ChoiceArray);
    // Cards that no longer fit or fail to fill in are not recorded, as they have returned above.
    if (const auto& life = GameManager::Inst().Life) life->LogScenarioPresentation(card);
    if (!card.CustomSoundFileName.empty()) GameManager::Inst().Screen->PlaySound(card.CustomSoundFileName);
    return true;
}

void ScenarioChain::Choose(int index, const ScenarioAnswers& answers) {
    if (!current || index < 0 || index >= static_cast<int>(current->ChoiceArray.size())) return;
    // A copy, because ChoiceSelected may change ChoiceArray while the choice is still in use.
    const ScenarioChoice choice = current->ChoiceArray[index];
    if (choice.CollapseAnyOpenListsWhenSelected) GameManager::Inst().Screen->DismissAllLists(false);
    Guarded(*current, "take a choice", [&] { current->ChoiceSelected(choice.Id, Shape(*current, answers)); });
    CloseCurrent();
}

void ScenarioChain::Dismiss() {
    if (!current) return;
    if (current->CollapseAnyOpenListsOnDismiss) GameManager::Inst().Screen->DismissAllLists(false);
    Guarded(*current, "close", [&] { current->DismissSelected(); });
    CloseCurrent();
}

// The card gets two calls, MiniGameCompleted and then, through Dismiss, DismissSelected. The
// second comes even if the first has failed.
void ScenarioChain::ExitMiniGame() {
    if (!current) return;
    Guarded(*current, "end its game", [&] {
        current->MiniGameCompleted();
        LifeInterface::RefreshUI();
    });
    GameManager::Inst().Screen->PlaySound(SOUND::DISMISS_BUTTON);
    Dismiss();
}

// Neither a completed challenge nor an advertisement follows a death, the time machine or an editor.
void ScenarioChain::CloseCurrent() {
    // Must be read first, as Present replaces `current`.
    const bool wasCard = PresentationOf(*current) == SCENARIO_PRESENTATION::CARD;
    Presenter->CloseCard();
    Present(std::move(current->NextScenario));
    GameManager::Inst().Screen->RefreshLists();
    // Another card is up, so the chain goes on. Otherwise Present has already run EndChain and the
    // life is saved.
    if (current) return LifeInterface::RefreshUI();
    if (wasCard && !ChallengeManager::SharedChallengeManager().CheckForChallengeCompletionIfApplicable())
        UIAdManager::CheckForPeriodicPostScenarioAd();
}

void ScenarioChain::EndChain() {
    const std::shared_ptr<Life> life = GameManager::Inst().Life;
    if (!life) return;
    if (GameManager::DevMode) {
        for (const std::string& broken : life->Check()) Log::Error(broken);
    }
    SaveGameManager::SaveCurrentLifeAndIsStartingLifeState(false);
    if (life->IncrementAgeScenariosInProgress) {
        // Lowered before the boosts are checked, so a chain that ends during the check doesn't
        // start it again.
        life->IncrementAgeScenariosInProgress = false;
        LifeInterface::CheckForBoosts();
    }
    LifeInterface::RefreshUI();
}

void ScenarioChain::ForgetLife() {
    IncrementAgeScenarioQueueArray.clear();
    // Dropping this one link releases the whole tail. Cards that the answer itself adds later are
    // still shown.
    if (current) current->NextScenario = nullptr;
}

}  // namespace Tavrine
