// The sewer, the street chase, the crossing and the three rows, each with players who see everything.
#include <algorithm>

#include "GameSample.h"
#include "core/GameManager.h"
#include "minigames/Crosser.h"
#include "minigames/EscapeHousehold.h"
#include "minigames/Sewer.h"
#include "minigames/StreetChase.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/people/SimPlace.h"

namespace Tavrine {
namespace {

// ---- Sewer

// Keeps so high above the lower pipe of the next pair.
GamePlayer Swimmer(float clearance) {
    return PlayerOf<Sewer>([clearance](Sewer& game) {
        // Pairs more than 120 behind the hero no longer matter. The search takes the first that is
        // left, so the pairs have to be in order of X.
        const auto next = std::ranges::find_if(game.Pairs, [](auto& pair) { return pair.X > Sewer::HeroX - 120; });
        const float wanted = next == game.Pairs.end() ? 400 : next->GapBottom + clearance;
        // Looks a thirtieth of a second ahead, but only when falling: at height 410 and speed -300
        // it reckons with 400, and taps if 405 is wanted. The first tap comes at any height.
        if (game.Strokes == 0 || game.Hero.Height + std::min(0.0f, game.Hero.Speed) / 30 < wanted) game.Tap();
    });
}

const GameSample::Entry sewer({.Name = "sewer",
                               .Kind = SCENARIO_MINI_GAME::SEWER,
                               .Title = "Sewer",
                               .Body = "Tap to swim and avoid the obstacles!",
                               .Data = Level<Sewer::Data, 5>,
                               .Winner = Swimmer(85),
                               .Loser = Swimmer(400),
                               .PlayPictureAfter = 5.6f,
                               .EndPictureAfter = 0.25f});

// ---- Street chase

void RunAndJump(StreetChase& game) {
    const auto isNear = [&](const StreetChase::Obstacle& obstacle) {
        // The distance for a jump grows with the pace: at a pace of 10, obstacles less than 160
        // ahead are near. Those already passed are not.
        return obstacle.X > StreetChase::HeroX && obstacle.X < StreetChase::HeroX + 16 * game.Pace;
    };
    if (!game.HasStarted || std::ranges::any_of(game.Obstacles, isNear)) game.Tap();
}

void OnlyRun(StreetChase& game) {
    if (!game.HasStarted) game.Tap();
}

std::shared_ptr<MiniGameRecord> ByTheAnimalCatcher() {
    auto data = std::make_shared<StreetChase::Data>();
    // Taken from the hero's place, so a life must have been created before.
    data->ChasePerson = GameManager::Hero()->PlaceOfResidence->GetCurrentAnimalCatcher();
    return data;
}

const GameSample::Entry chase({.Name = "chase",
                               .Kind = SCENARIO_MINI_GAME::STREET_CHASE,
                               .Title = "Animal Catcher",
                               .Body = "Tap to jump over obstacles and evade him!",
                               .Data = ByTheAnimalCatcher,
                               .Winner = PlayerOf<StreetChase>(RunAndJump),
                               .Loser = PlayerOf<StreetChase>(OnlyRun),
                               .PlayPictureAfter = 1.2f,
                               .EndPictureAfter = 0.55f});

// ---- Crossing

constexpr int HopSteps = 12;

// Whether the hero could stand there for as long as from one hop to the next, so many steps from now.
bool IsSafe(const Crosser& game, int index, float x, int steps = 0) {
    const Crosser::Row& row = game.Rows[index];
    const auto away = [&](const Crosser::Obstacle& obstacle, int later) {
        // The gap between x and the nearer edge of the obstacle at that later step, negative when
        // x lies within it. An obstacle at 500 that moves 3 a step and is 200 wide is at 554 after
        // 12 + 6 steps, which leaves 154 to an x of 300.
        return std::abs(obstacle.X + row.Step * (steps + later) - x) - Crosser::WIDTHS[obstacle.Kind] / 2;
    };
    if (index < Crosser::FirstRiverRow || index == Crosser::FarBank) {
        // On land every obstacle must keep more than 75 away halfway through the stay; a row
        // without obstacles is free. In the river it is the reverse: something must carry the
        // hero, at least 10 inside its edge, and crocodiles and things that dive don't count.
        return std::ranges::all_of(row.Obstacles, [&](auto& it) { return away(it, HopSteps / 2) > 75; });
    }
    return std::ranges::any_of(
        row.Obstacles, [&](auto& it) { return it.Kind != Crosser::CROCODILE && !it.Dives && away(it, 0) < -10; });
}

// Waits on the bank until all lanes will be free, and in the river keeps away from the sides.
void CrossWithCare(Crosser& game) {
    if (game.IsOver()) return;
    // Holds still until 10.5 steps after the last hop.
    if (game.HoppedAt && game.Time() - *game.HoppedAt < (HopSteps - 1.5f) * Crosser::StepSeconds) return;
    const int row = game.HeroRow;
    bool isFree = IsSafe(game, row + 1, game.HeroX);
    for (int lane = row + 2; lane < Crosser::FirstRiverRow; lane++)
        isFree = isFree && IsSafe(game, lane, game.HeroX, (lane - row - 1) * HopSteps);
    // Once among the lanes the hero goes on even if they no longer look free, for they were all
    // checked before the start. Only on the row next to the river does it wait again.
    if (isFree || (row > 0 && row < Crosser::FirstRiverRow - 1)) return game.Steer(DIRECTION::UP);
    if (row == 0) return;

    // Against the drift of the row, which would carry the hero off at the side.
    const float back = game.Rows[row].Step > 0 ? -1 : 1;
    // Of the rows on land only the one next to the river gets this far.
    if (row < Crosser::FirstRiverRow) {
        if (!IsSafe(game, row, game.HeroX)) game.Steer(DIRECTION::LEFT);
    } else if (IsSafe(game, row, game.HeroX + back * Crosser::ColumnWidth) && back * (game.HeroX - 529) < 0) {
        game.Steer(back < 0 ? DIRECTION::LEFT : DIRECTION::RIGHT);
    } else if (std::abs(game.HeroX - 529) > 400 && IsSafe(game, row - 1, game.HeroX)) {
        game.Steer(DIRECTION::DOWN);
    }
}

void CrossIntoTheWater(Crosser& game) {
    if (game.HeroRow < Crosser::FirstRiverRow - 1) return CrossWithCare(game);
    // Crosses the road like the winner, then waits until nothing would carry it 60 to the left or
    // to the right, and hops. In the river it makes no further move.
    if (game.HeroRow < Crosser::FirstRiverRow && !IsSafe(game, Crosser::FirstRiverRow, game.HeroX - 60) &&
        !IsSafe(game, Crosser::FirstRiverRow, game.HeroX + 60)) {
        game.Steer(DIRECTION::UP);
    }
}

const GameSample::Entry crossing({.Name = "crossing",
                                  .Kind = SCENARIO_MINI_GAME::CROSSER,
                                  .Title = "Danger",
                                  .Body = "Cross the road and the river to continue your journey!",
                                  .Data = Level<Crosser::Data, 3>,
                                  .Winner = PlayerOf<Crosser>(CrossWithCare),
                                  .Loser = PlayerOf<Crosser>(CrossIntoTheWater),
                                  .PlayPictureAfter = 4,
                                  .EndPictureAfter = 0.2f});

// ---- Three rows

// Stops the first two rows on the padlock, and the last one on that.
GamePlayer LockPicker(EscapeHousehold::KIND last) {
    return PlayerOf<EscapeHousehold>([last](EscapeHousehold& game) {
        if (game.IsOver()) return;
        // The same tap starts the game and stops a row. Turn counts from 0, so turns 0 and 1 wait
        // for the padlock and the next for `last`, which for the loser is another thing and spoils
        // the line.
        if (!game.HasStarted || game.Aim().Kind == (game.Turn < 2 ? EscapeHousehold::PADLOCK : last)) game.Tap();
    });
}

const GameSample::Entry rows({.Name = "three-rows",
                              .Kind = SCENARIO_MINI_GAME::ESCAPE_HOUSEHOLD,
                              .Title = "Escape",
                              .Body = "Escape by lining up the padlock in the center!\n\nTap to stop each row!",
                              .Data = Level<EscapeHousehold::Data, 2>,
                              .Winner = LockPicker(EscapeHousehold::PADLOCK),
                              .Loser = LockPicker(EscapeHousehold::THING_B),
                              .PlayPictureAfter = 3});

}  // namespace
}  // namespace Tavrine
