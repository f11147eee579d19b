/*
 * Plays the mini-games without a screen, by steering their rules and stepping them. Chance comes
 * from dice that a test can load in advance, so a layout, a mirror image or a starting place is
 * chosen by the order of the rolls. Wait passes time at 60 steps a second, while PlayToTheEnd lets
 * a player act until the game has run out. The outcome lands in the Data that the game was given,
 * so the data is kept outside the game and read afterwards.
 */
#include <gtest/gtest.h>

#include <cmath>
#include <deque>

#include "RulesTest.h"
#include "minigames/EscapeVet.h"
#include "minigames/GuardMaze.h"
#include "minigames/MemoryCards.h"
#include "minigames/Riot.h"
#include "minigames/ShellGame.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

using enum DIRECTION;

// These numbers, and then zeros.
MiniGameRules::Dice Loaded(std::deque<int> rolls) {
    // The lambda owns its copy of the rolls and uses them up from the front. A roll must be below
    // the number of sides, which can expose a list whose order doesn't fit what the game asks for.
    return [rolls](int sides) mutable {
        const int roll = rolls.empty() ? 0 : rolls.front();
        if (!rolls.empty()) rolls.pop_front();
        EXPECT_LT(roll, sides);
        return roll;
    };
}

void Wait(MiniGameRules& game, float seconds) {
    Pass(game, static_cast<int>(std::lround(seconds * 60)));
}

// ---- Memory

TEST(MemoryCards, EveryLevelDealsItsPairsAndCanBeCleared) {
    // Level, cards and different types. The copies of a type are cards / types: two on most
    // levels, but 12 / 3 = 4 on level 2 and 16 / 4 = 4 on level 3.
    const std::tuple<int, size_t, size_t> levels[] = {{1, 8, 4}, {2, 12, 3}, {3, 16, 4}, {4, 18, 9}, {5, 20, 10}};
    for (const auto& [level, cards, types] : levels) {
        auto [data, game] = AtLevel<MemoryCards>(level);
        std::map<MEMORY_CARD, size_t> copies;
        for (const MemoryCards::Card& card : game.Cards()) copies[card.Type]++;
        EXPECT_EQ(copies.size(), types);
        for (const auto& [type, count] : copies) EXPECT_EQ(count, cards / types);
        PlayToTheEnd(game, WinnerOf("memory"));
        EXPECT_EQ(data.Outcome, MINI_GAME_OUTCOME::SUCCEED);
    }
}

TEST(MemoryCards, OnlyAMissWithTwoKnownCardsLoses) {
    auto [data, game] = AtLevel<MemoryCards>(1);
    std::map<MEMORY_CARD, int> oneOfEach;
    for (int i = 0; i < 8; i++) oneOfEach[game.Cards()[i].Type] = i;
    std::vector<int> unlike;
    for (const auto& [type, card] : oneOfEach) unlike.push_back(card);

    game.Turn(unlike[0]);
    // 0 and 1 miss while 1 is new, then 0 and 2 miss while 2 is new, and 1 is left open. The miss
    // after the loop, 1 with 2, joins two cards that were both seen before, and that one loses.
    for (const int card : {0, 1, 0, 2, 1}) {  // the first lies open already, and is no second card
        Wait(game, 1);
        game.Turn(unlike[card]);
    }
    Wait(game, 5);
    EXPECT_FALSE(game.IsOver());
    EXPECT_EQ(std::ranges::count(game.Cards(), true, &MemoryCards::Card::Revealed), 1);
    game.Turn(unlike[2]);
    Wait(game, 0.5f);
    EXPECT_TRUE(game.IsOver());
    EXPECT_EQ(data.Outcome, MINI_GAME_OUTCOME::FAIL);
}

TEST(MemoryCards, QuickTapsWaitInLineAndADoubleClickIsOne) {
    auto [data, game] = AtLevel<MemoryCards>(1);
    std::vector<int> inPairs = {0, 1, 2, 3, 4, 5, 6, 7};
    std::ranges::sort(inPairs, {}, [&](int card) { return game.Cards()[card].Type; });
    for (const int card : inPairs) {
        game.Turn(card);
        game.Turn(card);
    }
    Wait(game, 0.45f);
    EXPECT_EQ(std::ranges::count(game.Cards(), true, &MemoryCards::Card::Revealed), 1);
    Wait(game, 6);
    EXPECT_EQ(data.Outcome, MINI_GAME_OUTCOME::SUCCEED);
}

// ---- The guard's maze

TEST(GuardMaze, EveryMazeCanBeWonHoweverItIsMirrored) {
    const int mazesOfLevel[] = {8, 3, 4, 4, 10};
    for (int level = 1; level <= 5; level++) {
        for (int maze = 0; maze < mazesOfLevel[level - 1]; maze++) {
            for (int mirror = 0; mirror < Maze::MirrorCodes; mirror++) {
                GuardMaze::Data data;
                data.Difficulty = level;
                // The mirror code is rolled first and the maze second.
                GuardMaze game(data, Loaded({mirror, maze}));
                PlayToTheEnd(game, WinnerOf("shelter-maze"));
                EXPECT_EQ(data.EscapeOutcome, ESCAPE_OUTCOME::SUCCESS) << level << ", " << maze << ", " << mirror;
            }
        }
    }
}

// Five by three: the guard in the upper left corner, the hero three cells to his right with a wall below it.
struct GuardMazeTest : testing::Test {
    // Gives the guard's cell as a number in a maze five wide: 7 is row 1, column 2. The wait of
    // 0.7 seconds is long enough for the hero's step and the guard's answer.
    int GuardAfter(DIRECTION move) {
        game.Steer(move);
        Wait(game, 0.7f);
        return game.Guard().To.Row * 5 + game.Guard().To.Column;
    }
    GuardMaze::Data data = [] {
        GuardMaze::Data easy;
        easy.Difficulty = 1;
        return easy;
    }();
    GuardMaze game{data, Loaded({0, 1})};
};

TEST_F(GuardMazeTest, TheGuardIsLuredBehindAWall) {
    // Each pair is the hero's move and the guard's cell after it. The third move draws the guard
    // to cell 3, above the wall, and the fourth leaves him there. He then goes round by 2 to 7,
    // too late to stop the last step out.
    const std::pair<DIRECTION, int> turns[] = {{RIGHT, 2}, {DOWN, 4}, {LEFT, 3}, {DOWN, 3}, {LEFT, 7}, {DOWN, 7}};
    for (const auto& [move, guard] : turns) EXPECT_EQ(GuardAfter(move), guard);
    EXPECT_EQ(data.EscapeOutcome, ESCAPE_OUTCOME::SUCCESS);
    EXPECT_TRUE(game.HasEnded());
}

TEST_F(GuardMazeTest, AKeyPressedTwiceIsOneStep) {
    game.Steer(RIGHT);
    // LEFT is pressed at every step until the hero may move again. None of it is kept, so the hero
    // stays on column 4.
    while (!game.IsHerosTurn()) {
        game.Steer(LEFT);
        game.Step();
    }
    Wait(game, 1);
    EXPECT_EQ(game.Hero().To, (Cell{4, 0}));
}

TEST_F(GuardMazeTest, AWallCostsNoTurnAndTheSecondStepCatches) {
    // The wall below and the edge above use up no turn, so one pet footstep is heard, for LEFT. It
    // puts the hero on column 2, two steps from the guard, whose second step catches.
    game.Steer(DOWN);
    game.Steer(UP);
    game.Steer(LEFT);
    game.GiveUp();  // too late
    Wait(game, 0.5f);
    EXPECT_EQ(data.EscapeOutcome, ESCAPE_OUTCOME::FAIL);
    EXPECT_EQ(game.TakeSounds(),
              (std::vector{SOUND::PET_SINGLE_FOOTSTEP, SOUND::FOOTSTEP1, SOUND::FOOTSTEP2, SOUND::MINI_GAME_GOTCHA}));
    EXPECT_TRUE(game.TakeWound());
}

// ---- The vet

struct EscapeVetTest : testing::Test {
    EscapeVet& Start(size_t vets, MiniGameRules::Dice dice) {
        data.VetArray.assign(vets, &vet);
        return game.emplace(data, std::move(dice));
    }
    // Nine by seven. The hero starts on (2, 2), in a corridor that is open up and down.
    EscapeVet& StartInTheFirstPractice(size_t vets) { return Start(vets, Loaded({})); }

    SimPerson vet;
    EscapeVet::Data data;
    std::optional<EscapeVet> game;
};

TEST_F(EscapeVetTest, TurningAndMirroringCarryTheExitAndEveryStart) {
    Maze turned = VetMazeForIndex(0, 0);
    EXPECT_EQ(turned.Exit, (Maze::Side{{8, 6}, DOWN}));
    // Code 2 flips top and bottom: of seven rows, row 6 becomes 6 - 6 = 0, and the way out turns
    // from DOWN to UP.
    turned.Mirror(2);
    EXPECT_EQ(turned.Exit, (Maze::Side{{8, 0}, UP}));

    Maze square = VetMazeForIndex(4, 0);
    square.Mirror(1);
    EXPECT_EQ(square.Exit, (Maze::Side{{10, 3}, RIGHT}));
    EXPECT_EQ(square.PlayerSpot, (Cell{2, 6}));
    EXPECT_EQ(square.ChaserSpots, (std::vector<Cell>{{0, 6}, {10, 1}, {4, 10}, {2, 0}, {10, 8}}));
}

TEST_F(EscapeVetTest, TheHeroRunsOnUntilItCanTurn) {
    EscapeVet& run = StartInTheFirstPractice(0);
    Wait(run, 5);
    run.Steer(DOWN);
    Wait(run, 0.1f);
    run.Steer(UP);  // forgotten for the next
    run.Steer(RIGHT);
    // RIGHT has replaced UP as the turn in store. It can't be made at row 3, so the hero runs on
    // and turns at row 4.
    Wait(run, 0.4f);
    EXPECT_EQ(run.Chase().Hero().Step.From, (Cell{2, 3}));
    EXPECT_EQ(run.Chase().Hero().Direction, DOWN);
    Wait(run, 0.265f);
    EXPECT_EQ(run.Chase().Hero().Step.From, (Cell{2, 4}));
    EXPECT_EQ(run.Chase().Hero().Direction, RIGHT);
}

TEST_F(EscapeVetTest, OnlyOneVetTurnsRoundWhenTheChaseBegins) {
    EscapeVet& run = StartInTheFirstPractice(3);
    run.Steer(RIGHT);  // against a counter
    std::vector<float> turns;
    while (run.Time() < 2.4f && !run.IsOver()) {
        const std::vector<VetChase::Runner> before = run.Chase().Catchers();
        run.Step();
        for (size_t i = 0; i < before.size(); i++) {
            if (run.Chase().Catchers()[i].Direction == Opposite(*before[i].Direction)) turns.push_back(run.Time());
        }
    }
    ASSERT_EQ(turns.size(), 1u);
    // 8 * 0.27825 is about 2.23 seconds, inside the loop's 2.4; the tolerance is a little more
    // than one step of 1/60.
    EXPECT_NEAR(turns[0], 8 * 0.27825f, 0.02f);
}

TEST_F(EscapeVetTest, WhoWaitsIsCalledToOnceAndCaught) {
    vet.Gender = GENDER::FEMALE;
    EscapeVet& run = StartInTheFirstPractice(1);
    Wait(run, 30);
    EXPECT_FALSE(run.IsOver()) << "nobody runs before the hero does";
    PlayToTheEnd(run, [](MiniGameRules& rules) { rules.Steer(RIGHT); });
    EXPECT_EQ(run.TakeSounds(), (std::vector{SOUND::STOP_WOMAN, SOUND::MINI_GAME_GOTCHA}));
    EXPECT_TRUE(run.TakeWound());
    EXPECT_EQ(data.Outcome, MINI_GAME_OUTCOME::FAIL);
}

TEST_F(EscapeVetTest, EveryPracticeCanBeLeftAndTheDoorIsNoPlaceToTurn) {
    for (int layout = 0; layout < NumberOfVetMazes; layout++) {
        for (int mirror = 0; mirror < Maze::MirrorCodes; mirror++) {
            // Set to FAIL before each run, so that an earlier success can't pass for this one's.
            data.Outcome = MINI_GAME_OUTCOME::FAIL;
            // Three vets go with the first two layouts and four with the others, whose first roll
            // counts from 0 again: layout 4 with mirror 3 is loaded as 2, 1, 3.
            EscapeVet& run =
                layout < 2 ? Start(3, Loaded({layout, 0, mirror})) : Start(4, Loaded({layout - 2, mirror % 2, mirror}));
            PlayToTheEnd(run, [&run, winner = WinnerOf("vet")](MiniGameRules&) {
                winner(run);
                // Once the hero's step leads outside, the player tries to turn back; the escape
                // must count all the same.
                if (run.Chase().Hero().Step.To == run.Board().Outside())
                    run.Steer(Opposite(run.Board().Exit.Direction));
            });
            EXPECT_EQ(data.Outcome, MINI_GAME_OUTCOME::SUCCEED) << layout << ", " << mirror;
        }
    }
}

// ---- The riot

struct RiotTest : testing::Test {
    Riot& Start(int size, int animals, int employees, unsigned seed = 1) {
        data = {};
        data.GridSize = size;
        data.SuperPetArray.resize(animals);
        data.EmployeeArray.resize(employees);
        return game.emplace(data, SeededDice(seed));
    }
    void RecruitUpTo(size_t count) {
        for (GamePlayer player = WinnerOf("riot"); game->Recruits().size() < count && !game->IsOver(); game->Step()) {
            player(*game);
        }
    }

    Riot::Data data;
    std::optional<Riot> game;
};

TEST_F(RiotTest, StaffComeFromHalfwayOnAndKeepTheirDistance) {
    for (unsigned seed = 0; seed < 5; seed++) {
        Riot& riot = Start(10, 10, 3, seed);
        for (size_t count = 1; count < 10; count++) {
            RecruitUpTo(count);
            // Four recruits of ten bring no staff, five bring one, six two, and seven or more all
            // three.
            EXPECT_EQ(riot.Employees().size(), std::clamp<size_t>(count, 4, 7) - 4);
            EXPECT_EQ(data.AtLeastOneEmployeeAppeared, count >= 5);
            const Cell loose = riot.LooseAnimal()->Spot;
            EXPECT_GE(SquaredDistance(PlaceOf(loose), PlaceOf(riot.Line().front())), 16);
            EXPECT_TRUE(count >= 5 || (loose.Column % 9 != 0 && loose.Row % 9 != 0));
        }
        RecruitUpTo(10);
        EXPECT_EQ(data.Outcome, MINI_GAME_OUTCOME::SUCCEED);
        EXPECT_EQ(riot.Employees().size(), 11u);
        PlayToTheEnd(riot, [](MiniGameRules&) {});
        EXPECT_NEAR(riot.TimeSinceOver(), 10 * 0.075f + 0.35f + 1.5f, 0.02f);
    }
}

TEST_F(RiotTest, ItNeverTurnsBackAndTheWallStopsIt) {
    Riot& riot = Start(10, 10, 3);
    riot.Steer(LEFT);
    riot.Steer(RIGHT);
    // The line starts at column 5 and moves at once, then every 0.19 seconds. It reaches column 0
    // after 0.76 seconds, and the move at 0.95 hits the wall.
    Wait(riot, 5 * 0.19f + 0.02f);
    EXPECT_EQ(riot.Line().front(), (Cell{0, 5}));
    EXPECT_EQ(riot.Result(), SNAKE_RESULT::LOSE_CRASH);
}

TEST_F(RiotTest, TwoTurnsWithinOneStepAreBothMadeAndAChangeOfMindIsOne) {
    // Each case gives the head after three moves. LEFT leads to (4, 5); UP and RIGHT then go by
    // (4, 4) to (5, 4), while a DOWN after UP takes its place and leads to (4, 7).
    const std::pair<std::vector<DIRECTION>, Cell> cases[] = {
        {{UP, RIGHT}, {5, 4}}, {{UP, LEFT}, {3, 4}}, {{UP, DOWN}, {4, 7}}, {{UP, RIGHT, DOWN}, {4, 7}}};
    for (const auto& [turns, third] : cases) {
        Riot& riot = Start(10, 10, 3);
        riot.Steer(LEFT);
        for (const DIRECTION turn : turns) riot.Steer(turn);
        Wait(riot, 2.5f * 0.19f);
        EXPECT_EQ(riot.Line().front(), third);
    }
}

TEST_F(RiotTest, TheCellThatTheTailIsLeavingIsStillTaken) {
    Riot& riot = Start(12, 25, 3);
    RecruitUpTo(3);
    const std::map<DIRECTION, DIRECTION> clockwise = {{UP, RIGHT}, {RIGHT, DOWN}, {DOWN, LEFT}, {LEFT, UP}};
    // Four in a line that turn right at every move circle on two by two cells, so the cell ahead
    // is the one the tail is about to leave. It counts as taken.
    PlayToTheEnd(riot, [&](MiniGameRules&) { riot.Steer(clockwise.at(*riot.Heading())); });
    EXPECT_EQ(riot.Result(), SNAKE_RESULT::LOSE_CRASH);
    EXPECT_EQ(Neighbour(riot.Line().front(), *riot.Heading()), riot.Line().back());
}

TEST_F(RiotTest, ItEndsEvenWithOneFaceAndNoRoomForTheStaff) {
    Riot& riot = Start(3, 4, 1);
    PlayToTheEnd(riot, WinnerOf("riot"));
    EXPECT_TRUE(riot.IsWon() && riot.HasEnded());
    EXPECT_LT(riot.Employees().size(), riot.Line().size());
}

// ---- The cans

TEST(ShellGame, TheFishGoesWithItsCan) {
    struct Case {
        int Level, Pattern, From, To, Swaps;
        float Seconds;
    };
    const Case cases[] = {{1, 0, 0, 1, 10, 3.6f}, {1, 0, 2, 0, 10, 3.6f}, {4, 0, 0, 2, 20, 6}, {5, 4, 1, 1, 20, 4.8f}};
    for (const Case& with : cases) {
        ShellGame::Data data;
        data.Difficulty = with.Level;
        // The first roll is the can with the fish, the second the pattern of the swaps.
        ShellGame game(data, Loaded({with.From, with.Pattern}));
        Wait(game, 3);
        EXPECT_EQ(game.OpenPlace(), with.From);
        // This stops three steps before the swapping ends, when a choice is not yet taken.
        Wait(game, 2.5f + with.Seconds - 0.05f);
        game.Choose(with.To);
        EXPECT_FALSE(game.IsOver());
        Wait(game, 0.05f);
        EXPECT_EQ(std::ranges::count(game.TakeSounds(), SOUND::SCAVENGE_SWAP_POSITIONS), with.Swaps);
        game.Choose(with.To);
        // The first choice that counts decides; another can afterwards changes nothing.
        game.Choose((with.To + 1) % 3);
        EXPECT_EQ(data.Outcome, MINI_GAME_OUTCOME::SUCCEED);
    }
}

}  // namespace
}  // namespace Tavrine
