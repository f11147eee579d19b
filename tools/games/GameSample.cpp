/*
 * Keeps the list of sample games and brings one to life, either on a card or without a screen.
 * Entries add themselves before main, and GameSamples hands the list out. ShowGameSample seeds the
 * dice before it creates the life, clears the waiting cards and only then builds the game's data,
 * which draws on that life.
 */
#include "GameSample.h"

#include <random>

#include "core/GameManager.h"
#include "core/Random.h"
#include "meta/GameVars.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"

namespace Tavrine {

namespace {

struct PlainCard final : Scenario {
    PlainCard() : Scenario("GameSample") { ExteriorTitle = "Mini-Game"; }
    std::string EmojiString() const override { return ""; }
};

}  // namespace

static std::vector<GameSample>& AllSamples() {
    // Being local to the function, the list exists before the first Entry, whichever .cpp file is
    // initialised first.
    static std::vector<GameSample> samples;
    return samples;
}

GameSample::Entry::Entry(GameSample sample) {
    AllSamples().push_back(std::move(sample));
}

const std::vector<GameSample>& GameSamples() {
    return AllSamples();
}

std::shared_ptr<Scenario> ShowGameSample(const GameSample& sample) {
    GameManager& game = GameManager::Inst();
    const GameVars before = game.GameVars;  // they count the lives
    GameReference::SeedRandom(7);
    game.CreateNewRandomLife();
    while (game.Chain.Current()) game.Chain.Dismiss();
    game.GameVars = before;

    auto card = std::make_shared<PlainCard>();
    card->Title = sample.Title;
    card->Body = sample.Body;
    card->MiniGame = sample.Kind;
    card->MiniGameData = sample.Data();
    game.Chain.ShowScenario(card);
    return card;
}

void PlayToTheEnd(MiniGameRules& game, GamePlayer player) {
    // Ten minutes of 30 steps a second, 18000 in all.
    for (int turn = 0; turn < 10 * 60 * 30 && !game.HasEnded(); turn++) {
        player(game);
        game.Advance(1 / 30.0f);
    }
}

MiniGameRules::Dice SeededDice(unsigned seed) {
    return [dice = std::mt19937(seed)](int sides) mutable { return static_cast<int>(dice() % sides); };
}

}  // namespace Tavrine
