/*
 * Tests how a minigame's view drives its rules: which presses count, how time becomes steps, and
 * what follows a pause, a stall, the end or a failed set-up. Most tests use Tapping, a tiny game
 * registered for EYE_EXAM, which the Launcher card opens through the global chain. Input goes in
 * at the stage, and the counters in the game, its view and its card tell what arrived. Two tests
 * play the games of the samples instead, to show that the rate of frames changes neither movement
 * nor result.
 */
#include <gtest/gtest.h>

#include <cmath>
#include <set>

#include "../../../tools/games/GameSample.h"
#include "../../LoggedErrors.h"
#include "core/GameManager.h"
#include "engine/Engine.h"
#include "minigames/EscapeHousehold.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "ui/GameSimulator.h"
#include "ui/cards/UIScenarioCard.h"
#include "ui/kit/TuvoButton.h"
#include "ui/minigames/Field.h"
#include "ui/minigames/MiniGameView.h"
#include "ui/screens/MainScreen.h"

namespace Tavrine {
namespace {

using namespace Engine;

// Runs from the first tap on, and is won with the third.
struct Tapping final : MiniGameRules {
    using Data = MiniGameDataUniversal;
    Tapping(Data&, Dice dice) : MiniGameRules(std::move(dice)) {}
    void OnTap() override {
        if (++taps < 3) return;
        GameOver(true);
        // Asked for twice, so that ItEndsOnceAndTheChainGoesOnEvenWhenTheCardFails also shows that
        // two requests complete the card once.
        ExitAfter(0.2f);
        ExitAfter(0.2f);
    }
    void OnSteer(DIRECTION direction) override { ways.push_back(direction); }
    // False until the first tap, and as long as a test keeps taps at 0 or below. The stage may
    // rest meanwhile.
    bool IsRunning() const override { return taps > 0; }

    int taps = 0;
    std::vector<DIRECTION> ways;
};

struct TappingView final : MiniGameViewOf<Tapping> {
    TappingView(Node& room, Scenario& card) : MiniGameViewOf(room, card, {900, 900}) {
        Add<TuvoButton>({.Look = {.Rect = BottomRight(0, 0, 200, 80)}, .OnClickMethod = [this] { givenUp++; }});
    }
    void Show() override {}
    int givenUp = 0;
};
// Made during static initialisation, so the game is known before a test opens its card.
const MiniGames::Entry entry({SCENARIO_MINI_GAME::EYE_EXAM}, MiniGames::Make<TappingView>);

struct Launcher final : Scenario {
    Launcher() : Scenario("Launcher") {
        MiniGame = SCENARIO_MINI_GAME::EYE_EXAM;
        MiniGameData = std::make_shared<MiniGameDataUniversal>();
    }
    // Throws only after it has counted and named its follower, so that the chain has a card to go
    // on with even then.
    void MiniGameCompleted() override {
        completed++;
        FollowWith(result);
        if (fails) throw std::runtime_error("the card can't deal with it");
    }
    int completed = 0;
    bool fails = false;
    const std::shared_ptr<Scenario> result = std::make_shared<Scenario>("Done", "That was that.");
};

struct MiniGamesTest : testing::Test {
    ~MiniGamesTest() override {
        chain = {};
        GameManager::Inst().Life = nullptr;
    }
    MiniGameView& View() { return *screen.AllBelow<MiniGameView>().at(0); }
    // The cast is unchecked, so the card has to be one that opens Tapping. After the default
    // second, presses count; a test that wants to be too early passes less.
    Tapping& Open(float seconds = 1) {
        chain.ShowScenario(card);
        stage.Pass(seconds);
        return static_cast<Tapping&>(View().Rules());
    }
    void Press(KEY key) {
        stage.Key({.Key = key});
        stage.Frame(1 / 60.0f);
    }
    void Click() {
        stage.PointerDown({20, 20});
        stage.PointerUp();
        stage.Pass(2 / 60.0f);
    }

    ScenarioChain& chain = GameManager::Inst().Chain;
    // Has to be declared before the screen, which is added to its root.
    Stage stage;
    MainScreen& screen = stage.Root().Add<MainScreen>();
    const std::shared_ptr<Launcher> card = std::make_shared<Launcher>();
};

TEST_F(MiniGamesTest, TheClickThatOpenedTheCardIsNoMoveAndWaitingCostsNothing) {
    // Only 0.1 s after opening, a click or SPACE may still belong to what opened the card, so
    // neither counts as a tap.
    Tapping& game = Open(0.1f);
    Click();
    Press(KEY::SPACE);
    stage.Pass(1);
    EXPECT_EQ(game.taps, 0);
    EXPECT_GT(stage.SecondsToNextFrame(), 1);
    Click();
    EXPECT_EQ(game.taps, 1);
    // From the first tap on the game runs, and the next frame is wanted at once.
    EXPECT_EQ(stage.SecondsToNextFrame(), 0);
}

TEST_F(MiniGamesTest, ArrowsAndSpaceGoToTheGameAndOnlyTabToItsButton) {
    Tapping& game = Open();
    for (const KEY key : {KEY::DOWN, KEY::RIGHT, KEY::SPACE}) Press(key);
    // A key held down is no second tap. The one tap counted below comes from the SPACE in the
    // loop, and the SPACE after TAB goes to the button alone.
    stage.Key({.Key = KEY::SPACE, .Repeated = true});
    stage.Pass(0.5f);
    EXPECT_EQ(game.ways, (std::vector{DIRECTION::DOWN, DIRECTION::RIGHT}));
    EXPECT_EQ(static_cast<TappingView&>(View()).givenUp, 0);
    for (const KEY key : {KEY::TAB, KEY::SPACE}) Press(key);
    stage.Pass(0.5f);
    EXPECT_EQ(static_cast<TappingView&>(View()).givenUp, 1);
    EXPECT_EQ(game.taps, 1);
}

TEST_F(MiniGamesTest, ItStandsStillWithoutFocusAndSkipsAStall) {
    Tapping& game = Open();
    Click();
    const int steps = game.Steps();
    const auto isPausePlateShown = [&] {
        return std::ranges::any_of(View().AllBelow<Label>(),
                                   [](const Label* label) { return label->Text == "Paused"; });
    };
    stage.SetFocused(false);
    stage.Pass(2);
    EXPECT_GT(stage.SecondsToNextFrame(), 1);
    EXPECT_TRUE(isPausePlateShown());
    stage.SetFocused(true);
    stage.Pass(0.1f);
    EXPECT_FALSE(isPausePlateShown());  // a moment to look before it goes on
    Click();                            // the one that brings the window back
    // Neither the two seconds without focus nor the moment after it have moved the game, and the
    // click was no tap.
    EXPECT_EQ(game.Steps(), steps);
    EXPECT_EQ(game.taps, 1);

    stage.Pass(1);
    const int before = game.Steps();
    EXPECT_GT(before, steps);
    // Two seconds would be 120 steps at 60 a second. Only three are made and the rest is dropped,
    // so the player doesn't lose to a stall.
    stage.Frame(2);
    EXPECT_EQ(game.Steps(), before + 3);
}

TEST_F(MiniGamesTest, ItEndsOnceAndTheChainGoesOnEvenWhenTheCardFails) {
    for (const bool fails : {false, true}) {
        card->fails = fails;
        card->completed = 0;
        Open();
        // The third click wins, and the other two arrive before the view has left. They must not
        // complete the card again.
        for (int tap = 0; tap < 5; tap++) Click();
        stage.Pass(2);
        EXPECT_EQ(card->completed, 1);
        // The flag serves as a number here: one logged error if the card throws, none if it
        // doesn't.
        EXPECT_EQ(LoggedErrors("failed to end its game"), fails);
        EXPECT_EQ(chain.Current(), card->result);
        Click();
        stage.Pass(1);
        EXPECT_EQ(chain.Current(), nullptr);
    }
}

// Whoever goes on tapping has to stop before a press counts again, or to go on for three seconds.
TEST_F(MiniGamesTest, ItsLastTapsAnswerNoCard) {
    struct Case {
        float Tapping, Pause;  // seconds; the game ends after half of one
        bool Counts;
    };
    // The third tap falls at 0.3 s and the game leaves 0.2 s later. Tapping for 2.5 s thus goes on
    // for two seconds over the next card, where a pause of 0.4 s is too short and one of 0.55 s is
    // enough. With 3.5 s the three seconds are over, and even 0.25 s will do.
    for (const auto& [tapping, pause, counts] :
         {Case{0.5f, 0.55f, true}, {2.5f, 0.4f, false}, {2.5f, 0.55f, true}, {3.5f, 0.25f, true}}) {
        for (const bool byKey : {false, true}) {
            const auto tapAndWait = [&](float seconds) {
                byKey ? stage.Key({.Key = KEY::SPACE}) : Click();
                // Click has already let two frames pass and a key none, so both ways take equally
                // long.
                stage.Pass(seconds - (byKey ? 0 : 2 / 60.0f));
            };
            Open();
            for (float passed = 0; passed < tapping; passed += 0.15f) tapAndWait(0.15f);
            EXPECT_EQ(chain.Current(), card->result) << tapping << byKey;
            // The loop has waited 0.15 s since its last tap, which is part of the pause: for 0.55
            // s, another 0.4 s are left.
            stage.Pass(pause - 0.15f);
            tapAndWait(1);
            EXPECT_EQ(chain.Current() == nullptr, counts) << tapping << " " << pause << byKey;
            // A press that didn't count leaves the card there, and the next round needs an empty
            // chain.
            if (!counts) chain.Dismiss();
        }
    }
}

TEST_F(MiniGamesTest, AGameThatCannotBeSetUpLeavesAnOK) {
    // Not the kind of data that Tapping takes, so its view can't be made. The card then has to
    // offer an ordinary button, which closes it without completing a game.
    card->MiniGameData = std::make_shared<MiniGameRecord>();
    chain.ShowScenario(card);
    EXPECT_EQ(LoggedErrors("failed to set up its game"), 1);
    stage.Pass(1);
    stage.Tap(*screen.AllBelow<UIScenarioCard>().at(0)->ChoiceButtons().at(0));
    stage.Pass(1);
    EXPECT_EQ(chain.Current(), nullptr);
    EXPECT_EQ(card->completed, 0);
}

TEST_F(MiniGamesTest, TheRobotPlaysAGameAndSkipsOneThatItCannotEnd) {
    GameManager::Inst().CreateNewRandomLife();
    for (const bool canBeWon : {true, false}) {
        while (chain.Current()) chain.Dismiss();
        // From -1000 it would take 1003 taps to win. The robot has to leave such a card, and
        // completed stays 0.
        Open().taps = canBeWon ? 0 : -1000;
        card->completed = 0;
        auto& robot = screen.Attach<GameSimulator>();
        robot.Simulate();
        for (int second = 0; second < 60 && chain.Current() == card; second++) stage.Pass(1);
        EXPECT_NE(chain.Current(), card);
        EXPECT_EQ(card->completed, canBeWon);
        robot.Destroy();
    }
}

// Three rows slide past, and what leaves one side comes back at the other.
TEST_F(MiniGamesTest, WhatSlidesIsFurtherOnInEachFrameAndWhatJumpsIsNotSeenInBetween) {
    for (const int rate : {60, 75, 144}) {
        ShowGameSample(*std::ranges::find(GameSamples(), "three-rows", &GameSample::Name));
        stage.Pass(2);
        auto& game = dynamic_cast<EscapeHousehold&>(View().Rules());
        game.Tap();
        const std::vector<Pieces*> rows = View().AllBelow<Pieces>();
        for (int frame = 0; frame < 3 * rate; frame++) {
            std::vector<std::vector<Pieces::Place>> before;
            for (const Pieces* row : rows) before.push_back(row->Places);
            stage.Frame(1.0f / rate);
            // The first frame after the tap is not compared.
            for (size_t row = 0; frame > 0 && row < rows.size(); row++) {
                for (size_t i = 0; i < before[row].size(); i++) {
                    const float way = rows[row]->Places[i].Middle.x - before[row][i].Middle.x;
                    // Step is the way in a sixtieth of a second, so a frame at 75 a second makes
                    // four fifths of it. What is left over is about 0 for a piece that slid, and
                    // about twice the Width for one that came back at the other side.
                    const float left = game.Rows[row].Step * 60 / rate - way;
                    EXPECT_TRUE(std::abs(left) < 0.1f || std::abs(std::abs(left) - 2 * EscapeHousehold::Width) < 0.1f)
                        << way << " at " << rate;
                }
            }
        }
        chain.Dismiss();
    }
}

// At every rate the player is asked in every second step.
TEST_F(MiniGamesTest, EveryGameIsWonAndLostAlikeAtAnyRateOfFrames) {
    for (const GameSample& sample : GameSamples()) {
        for (const bool wins : {true, false}) {
            std::set<int> lengths;
            for (const int rate : {30, 60, 144}) {
                SCOPED_TRACE(sample.Name + (wins ? " won at " : " lost at ") + std::to_string(rate));
                // The same dice for each rate, so that only the frames differ.
                stage.SeedDice(3);
                ShowGameSample(sample);
                // Turns false once the view is gone, which ends the waiting further down.
                const Ref<MiniGameView> view = View();
                MiniGameRules& game = view->Rules();
                GamePlayer player = wins ? sample.Winner : sample.Loser;
                // The rules are advanced directly, without the stage. A frame is two steps at 30 a
                // second and less than one at 144, so the player's turns go by steps, not frames.
                // Starting at -2 lets it act at step 0, and a game that isn't moving is asked in
                // each frame. After 600 seconds the attempt is given up.
                for (int frame = 0, askedAt = -2; !game.IsOver() && frame < 600 * rate; frame++) {
                    if (game.Steps() >= askedAt + 2 || !game.IsMoving()) {
                        askedAt = game.Steps();
                        player(game);
                    }
                    game.Advance(1.0f / rate);
                }
                ASSERT_TRUE(game.IsOver());
                EXPECT_EQ(game.IsWon(), wins);
                // Steps made after the end are taken off, as their number depends on the rate: 301
                // steps with a sixtieth of a second since the end make a length of 300.
                lengths.insert(game.Steps() - std::lround(game.TimeSinceOver() * 60));
                // Gives the view up to a minute, in frames of 0.05 s, to leave and empty the
                // chain.
                for (int frame = 0; view && frame < 1200; frame++) stage.Frame(0.05f);
                ASSERT_EQ(chain.Current(), nullptr);
            }
            EXPECT_EQ(lengths.size(), 1u) << sample.Name;
        }
    }
}

}  // namespace
}  // namespace Tavrine
