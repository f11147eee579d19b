// Every card of the game in a real life (cards/), twice: as it mostly is, and with the most text found.
#include <algorithm>
#include <map>

#include "Gallery.h"
#include "cards/Samples.h"
#include "core/GameManager.h"
#include "lists/LifeInterface.h"
#include "meta/GameVars.h"
#include "scenarios/framework/CardPresenter.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "ui/screens/MainScreen.h"
#include "world/life/Life.h"

namespace Tavrine {
namespace {

using Card = std::shared_ptr<Scenario>;

// Together 240 cards for one sample: more lives vary the circumstances, more cards in each vary
// the wording.
constexpr int LIVES = 30, CARDS_IN_EACH = 8;

// In characters; a line of a card holds about forty.
size_t Length(const Card& card) {
    // An input field counts as 80, two lines of text, and a table row as 20 on top of its value. A
    // card with a title of 20, a body of 200 and one field thus has a length of 300.
    size_t length = card->Title.size() + card->Body.value_or("").size() + 80 * card->InputFieldArray.size();
    for (const auto& [key, value] : card->Table) length += 20 + value.size();
    for (const ScenarioChoice& choice : card->ChoiceArray) length += choice.Title.size();
    return length;
}

struct TypicalAndLongest {
    Card Typical, Longest;
};

TypicalAndLongest Search(const CardSample& sample) {
    const GameVars before = GameManager::Vars();  // they count the lives, and no other page may notice
    std::vector<Card> cards;
    for (int life = 0; life < LIVES; life++) {
        Sample::BeginLife(sample.Home);
        for (int i = 0; i < CARDS_IN_EACH; i++) cards.emplace_back(sample.Make())->RefreshScenario();
    }
    GameManager::Vars() = before;
    // The texts exist since RefreshScenario, so lengths can be compared. Of 240 sorted cards,
    // index 120 is the typical one and index 239 the longest.
    std::ranges::stable_sort(cards, {}, Length);
    return {cards[cards.size() / 2], cards.back()};
}

void Show(Engine::Stage& stage, const CardSample& sample, Card TypicalAndLongest::*which) {
    // The typical and the longest page of a sample share one search, whichever is shown first. The
    // game is part of the key because the same sample gives other cards there, and the sample
    // counts by its address.
    static std::map<std::pair<const CardSample*, GAME>, TypicalAndLongest> found;
    GameManager& game = GameManager::Inst();
    TypicalAndLongest& cards = found[{&sample, GameManager::Game}];
    if (!cards.Typical) cards = Search(sample);
    Scenario& card = *(cards.*which);

    // The search leaves its last life behind, so the card's own life must be in place before the
    // screen is built and refreshed.
    game.Life = card.Life;
    stage.Root().Add<MainScreen>();
    game.Life->LifeLog.RefreshUI();
    LifeInterface::RefreshUI();
    game.Chain.Presenter->ShowCard(card, SCENARIO_PRESENTATION::CARD);
    // Lets the fade run, or the picture would be taken in the dark.
    if (card.FadeInFromBlack) stage.Pass(1);
}

}  // namespace

void AddStoryCardPages() {
    for (const CardSample& sample : CardSamples()) {
        for (const auto& [kind, which] : {std::pair("story-typical-", &TypicalAndLongest::Typical),
                                          std::pair("story-longest-", &TypicalAndLongest::Longest)}) {
            // The sample is held by reference and used when the page is shown, so the list behind
            // CardSamples must outlive the pages.
            const auto show = [&sample, which = which](Engine::Stage& stage) { Show(stage, sample, which); };
            // The object is dropped at once; what counts is what its constructor does with the
            // name and the function.
            GalleryPage(kind + std::string(sample.Name), show, GalleryPage::ALL);
        }
    }
}

}  // namespace Tavrine
