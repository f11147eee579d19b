/*
 * Plays four mini-games step by step from fixed seeds and checks their rules and how each attempt
 * ends. A test builds a game together with its data object, drives it with Tap, Steer and Step or
 * hands it to a sample's winning player, and then reads the outcome from the data and the rest
 * from the game itself. Several tests also write straight into a game's fields to set up a
 * situation that play would reach rarely or late. Because the dice are seeded, a failing case
 * fails again in the same way.
 */
#include <gtest/gtest.h>

#include <cmath>
#include <set>

#include "RulesTest.h"
#include "minigames/Crosser.h"
#include "minigames/EscapeHousehold.h"
#include "minigames/Sewer.h"
#include "minigames/StreetChase.h"

namespace Tavrine {
namespace {

// ---- Sewer

TEST(Sewer, TheLongestSwimCanBeWonWhereverTheGapsLie) {
    // Difficulty 15 ends at a score of 15. Thirty seeds lay the gaps differently, and a failure
    // prints its seed.
    for (unsigned seed = 0; seed < 30; seed++) {
        auto [data, game] = AtLevel<Sewer>(15, seed);
        PlayToTheEnd(game, WinnerOf("sewer"));
        EXPECT_EQ(data.Outcome, MINI_GAME_OUTCOME::SUCCEED) << seed;
        EXPECT_EQ(game.Score, 15);
    }
}

TEST(Sewer, NeitherTheFloorNorTheCeilingIsAWayRound) {
    for (const bool keepsTapping : {false, true}) {
        auto [data, game] = AtLevel<Sewer>(3);
        Pass(game, 600);
        EXPECT_FALSE(game.IsOver());  // it waits for the first tap
        game.Tap();
        // Both arms of the conditional have to be void, so void() stands for leaving the hero
        // alone.
        PlayToTheEnd(game, [&](MiniGameRules& rules) { keepsTapping ? rules.Tap() : void(); });
        EXPECT_EQ(data.Outcome, MINI_GAME_OUTCOME::FAIL);
        EXPECT_EQ(game.Score, 0);
        // Tapping without a break ends the swim near height 920, no tap after the first near 105.
        // Both fail before a single point is scored.
        EXPECT_NEAR(game.Hero.Height, keepsTapping ? 920 : 105, 20);
    }
}

TEST(Sewer, AHitAfterTheLastPairStillWinsAndEndsItSooner) {
    auto [data, game] = AtLevel<Sewer>(1);
    // The loop is written out because it has to stop at the very first point, which at difficulty
    // 1 is the last one needed. The check of IsOver ends it should the player fail.
    for (GamePlayer player = WinnerOf("sewer"); game.Score == 0 && !game.IsOver(); game.Step()) player(game);
    // Height 0 is below the 105 at which a sinking hero fails above, so this forces a hit. The win
    // already earned must survive it, and 31 steps must be enough to end the game.
    game.Hero.Height = 0;
    Pass(game, 31);
    EXPECT_TRUE(game.IsHit);
    EXPECT_TRUE(game.HasEnded());
    EXPECT_EQ(data.Outcome, MINI_GAME_OUTCOME::SUCCEED);
}

// ---- Street chase

TEST(StreetChase, EveryStreetCanBeRunAndHasAsManyObstaclesAsWereDrawn) {
    // The set is sorted, so its first and last elements are the shortest and longest street. Sixty
    // seeds have to reach both limits, 7 and 19.
    std::set<int> lengths;
    for (unsigned seed = 0; seed < 60; seed++) {
        StreetChase::Data data;
        StreetChase game(data, SeededDice(seed));
        PlayToTheEnd(game, WinnerOf("chase"));
        EXPECT_EQ(data.Outcome, MINI_GAME_OUTCOME::SUCCEED) << seed;
        EXPECT_EQ(std::ranges::count(game.TakeSounds(), SOUND::MINI_GAME_WATER_BUBBLE), game.RequiredScore);  // jumps
        // The pace begins at 21 and grows by one percent for every 121 steps done. With
        // whole-number division step 121 still gives 21, and step 122 gives 21.21.
        EXPECT_FLOAT_EQ(game.Pace, 21 * std::pow(1.01f, (game.Steps() - 1) / 121));
        lengths.insert(game.RequiredScore);
    }
    EXPECT_EQ(*lengths.begin(), 7);
    EXPECT_EQ(*lengths.rbegin(), 19);
}

TEST(StreetChase, TheFirstTapOnlyStartsItAndOneInTheAirIsLostUnlessTheHeroIsAboutToLand) {
    StreetChase::Data data;
    StreetChase game(data, SeededDice(1));
    game.Steer(DIRECTION::DOWN);
    EXPECT_FALSE(game.HasStarted);
    game.Steer(DIRECTION::UP);  // as good as a tap
    game.Step();
    EXPECT_TRUE(game.HasStarted);
    EXPECT_EQ(game.Hero.Height, 0);
    game.Tap();
    // The chaser repeats the hero's jump later: 13 steps after the tap it is still on the ground.
    // The tap made here, in mid-air, is lost, as the hero stands on the ground 19 steps on while
    // the chaser is high up.
    Pass(game, 13);
    EXPECT_EQ(game.Chaser.Height, 0);
    game.Tap();
    Pass(game, 19);
    EXPECT_EQ(game.Hero.Height, 0);
    EXPECT_GT(game.Chaser.Height, 200);

    // The jump above was over within 32 steps. A tap 26 steps into this one is close enough to the
    // landing to be kept, so at step 36 the hero is rising again.
    game.Tap();
    Pass(game, 26);
    game.Tap();
    Pass(game, 10);
    EXPECT_GT(game.Hero.Speed, 0);
}

// ---- Crossing

TEST(Crosser, WhatTheHeroHopsOntoDecidesHowItEnds) {
    using enum CROSSER_OUTCOME;
    using C = Crosser;
    struct Case {
        const char* Name;
        int Row;
        C::Obstacle There;  // its X counts from the hero
        CROSSER_OUTCOME Outcome;
    };
    // The first entry names its type and the others follow it. An X of 5000 puts the car out of
    // reach, so the far bank alone decides that case; 125 is just beside the small log, and -115
    // still on it.
    for (const Case& c : {Case{"far bank", 11, {C::CAR, 5000}, SUCCESS},
                          {"car", 2, {C::CAR, 70}, FAIL_CAR},
                          {"snake", 5, {C::SNAKE, -90}, FAIL_SNAKE},
                          {"beside a log", 6, {C::SMALL_LOG, 125}, FAIL_WATER},
                          {"on a log, to the end", 6, {C::SMALL_LOG, -115}, FAIL_OFFSCREEN},
                          {"turtle under water", 7, {C::TURTLE, 0, 3, false, true}, FAIL_WATER},
                          {"turtle that dives", 7, {C::TURTLE, 0, 0, true}, FAIL_WATER},
                          {"turtle that stays", 9, {C::TURTLE, 0}, FAIL_OFFSCREEN},
                          {"jaws", 10, {C::CROCODILE, -120}, FAIL_CROCODILE},
                          {"back of a crocodile", 10, {C::CROCODILE, 50}, FAIL_OFFSCREEN}}) {
        auto [data, game] = AtLevel<Crosser>(3);
        C::Obstacle there = c.There;
        there.X += game.HeroX;
        // The row gets three copies of one obstacle, so nothing else in it can decide the outcome.
        // The hero starts one row below and hops up into it.
        game.Rows[c.Row].Obstacles.assign(3, there);
        game.HeroRow = c.Row - 1;
        game.Steer(DIRECTION::UP);
        Pass(game, 600);
        EXPECT_TRUE(game.HasEnded()) << c.Name;
        EXPECT_EQ(data.Outcome, c.Outcome) << c.Name;
    }
}

TEST(Crosser, NoHopLeavesTheFieldAndOnlyOneFitsIntoAStep) {
    auto [data, game] = AtLevel<Crosser>(1);
    game.Steer(DIRECTION::DOWN);
    game.Step();
    EXPECT_FALSE(game.HoppedAt);
    // Each pass asks for two hops before a single step. Ending in row 0 shows that UP gave way to
    // LEFT, and ending in the middle of the first column shows that hops beyond the edge change
    // nothing.
    for (int hop = 0; hop < 9; hop++, game.Step()) {
        game.Steer(DIRECTION::UP);
        game.Steer(DIRECTION::LEFT);
    }
    EXPECT_EQ(game.HeroRow, 0);
    EXPECT_FLOAT_EQ(game.HeroX, Crosser::ColumnWidth / 2);
}

TEST(Crosser, EachLevelHasItsDangersAndNothingAppearsInPlainSight) {
    for (int level = 1; level <= 5; level++) {
        SCOPED_TRACE(level);
        auto [data, game] = AtLevel<Crosser>(level, level);
        std::set<Crosser::KIND> kinds;
        int stepsUnderWater = 0;
        for (int step = 0; step < 12'000; step++) {
            // The copy from before the step shows how far an obstacle moved during it.
            const auto before = game.Rows;
            game.Step();
            for (size_t row = 1; row < Crosser::FarBank; row++) {
                const auto& now = game.Rows[row].Obstacles;
                ASSERT_EQ(now.size(), before[row].Obstacles.size());
                if (now.empty()) continue;
                kinds.insert(now.back().Kind);
                stepsUnderWater += now.back().IsUnderWater;
                // A move of less than 10 is ordinary drift. Anything more is a jump to a new
                // place, which must lie wholly outside the field from 0 to 1058: an obstacle 100
                // wide may reappear at -50 or below, or at 1108 or above.
                if (std::abs(now.back().X - before[row].Obstacles.back().X) < 10) continue;
                ASSERT_GE(std::abs(now.back().X - 529), 529 + Crosser::WIDTHS[now.back().Kind] / 2) << row;
            }
            ASSERT_LE(std::ranges::count(game.Rows[10].Obstacles, Crosser::CROCODILE, &Crosser::Obstacle::Kind), 3);
        }
        // These checks work both ways: a danger has to turn up from its level on, and must be
        // absent below it.
        EXPECT_EQ(stepsUnderWater > 0, level >= 2);
        EXPECT_EQ(kinds.contains(Crosser::SNAKE), level >= 3);
        EXPECT_EQ(kinds.contains(Crosser::CROCODILE), level >= 3);
    }
}

// ---- Three rows

TEST(EscapeHousehold, ATapTakesWhatTheRingIsOnAndOnlyThreePadlocksOpen) {
    for (int level = 1; level <= 5; level++) {
        for (int wait = 31; wait < 300; wait += 7) {
            auto [data, game] = AtLevel<EscapeHousehold>(level, wait);
            EXPECT_NE(game.ThingA, game.ThingB);
            game.Tap();
            int padlocks = 0;
            for (int row = 0; row < 3; row++) {
                Pass(game, wait);
                const EscapeHousehold::Slice& aim = game.Aim();
                // The product is the distance still to go to the middle at 0, whichever way the
                // row runs: Forward 1 and X -300 give 300, and so do -1 and 300.
                EXPECT_GT(-game.Rows[row].Forward * aim.X, 140);  // not the one that crosses the middle
                EXPECT_LE(-game.Rows[row].Forward * aim.X, 671);
                // The tapping goes on while the row comes to rest, and these extra taps must not
                // change the aim. The limit of 200 steps ends the loop if the row doesn't stop.
                for (int step = 0; game.Turn == row && step < 200; step++, game.Step()) game.Tap();
                ASSERT_EQ(game.Turn, row + 1);
                // aim is a reference, so this reads the slice's place after the stop, not the one
                // from before the tap.
                EXPECT_EQ(aim.X, 0);
                padlocks += aim.Kind == EscapeHousehold::PADLOCK;
            }
            EXPECT_EQ(data.Outcome, OutcomeOf(padlocks == 3));
        }
        auto [data, game] = AtLevel<EscapeHousehold>(level);
        PlayToTheEnd(game, WinnerOf("three-rows"));
        EXPECT_EQ(data.Outcome, MINI_GAME_OUTCOME::SUCCEED);
    }
}

}  // namespace
}  // namespace Tavrine
