#include "minigames/Crosser.h"

#include <algorithm>
#include <cmath>

namespace Tavrine {

namespace {

enum LANE { ROAD, GRASS, RIVER, BANK };

// By difficulty.
constexpr float SPEEDS[][5] = {{1, 1.5f, 2, 3, 4},           // road
                               {1, 1.25f, 1.5f, 2, 2.5f},    // grass
                               {1, 1, 1.15f, 1.25f, 1.4f}};  // river
constexpr int DivesFrom = 2, BeastsFrom = 3;

struct RowPlan {
    LANE Lane = BANK;
    float Step = 0;
    int Count = 0;        // of obstacles, or of groups of turtles
    float Gap = 0;        // in widths of the one that comes
    int Turtles = 0;      // in a group
    float DiveDelay = 0;  // seconds between their dives
    int FirstDivers = 0;  // the first group that dives; from there on every second one does
};
constexpr RowPlan PLANS[] = {{},
                             {ROAD, 0.9f, 3, 6},
                             {ROAD, -1.11f, 4, 5},
                             {ROAD, 1.35f, 4, 4},
                             {ROAD, -1.89f, 4, 3},
                             {GRASS, -1.35f, 2, Crosser::Width / Crosser::WIDTHS[Crosser::SNAKE]},
                             {RIVER, 1.89f, 4, 1},
                             {RIVER, 1.26f, 3, 1, 3, 1.75f, 1},
                             {RIVER, 2.1f, 4, 1},
                             {RIVER, -2.69f, 3, 2, 2, 2.95f, 2},
                             {RIVER, 1.56f, 4, 1},
                             {}};
constexpr int CrocodileRow = 10, MostCrocodiles = 3, CrocodileOdds = 5;

// What counts when things touch. A crocodile's back and jaws are measured from its tail.
constexpr float HeroBox = 44, BOXES[] = {112, 170, 200, 320, 118};
constexpr float BackEnds = 212, JawsBegin = 236;

// In steps.
constexpr int Grace = 6, JawSteps = 180, SnakeSteps = 6, DivePhaseSteps = 12;

// How deep a turtle is in each phase of a dive. In one of them it is gone.
constexpr int DEPTHS[] = {0, 1, 2, 3, 3, 2, 1}, UnderWater = 4;
constexpr float StaysUnderWater = 1;  // seconds longer, for each turtle that dives in the row

}  // namespace

Crosser::Crosser(Data& data, Dice dice) : MiniGameRules(std::move(dice)), data(data) {
    const int level = data.Difficulty >= 2 && data.Difficulty <= 5 ? data.Difficulty - 1 : 0;
    for (int row = 1; row < FarBank; row++) {
        const RowPlan& plan = PLANS[row];
        Rows[row].Step = plan.Step * SPEEDS[plan.Lane][level];
        if (plan.Lane == GRASS && data.Difficulty < BeastsFrom) continue;
        for (int i = 0; i < plan.Count; i++) AddObstacleForRow(row);
    }
}

bool Crosser::AreJawsOpen() const {
    return stepsPlayed / JawSteps % 2 == 1;
}

int Crosser::SnakeFrame() const {
    return stepsPlayed / SnakeSteps % 7;
}

// ---- What comes

Crosser::KIND Crosser::PickKindForRow(int row) {
    const RowPlan& plan = PLANS[row];
    if (plan.Lane != RIVER) return plan.Lane == ROAD ? CAR : SNAKE;
    if (plan.Turtles > 0) return TURTLE;
    if (row == CrocodileRow && data.Difficulty >= BeastsFrom && Roll(CrocodileOdds) == 0 &&
        std::ranges::count(Rows[row].Obstacles, CROCODILE, &Obstacle::Kind) < MostCrocodiles) {
        return CROCODILE;
    }
    return Roll(2) == 1 ? LARGE_LOG : SMALL_LOG;
}

// Any but the last one.
int Crosser::PickCarLook() {
    return lastCarLook = (lastCarLook + 1 + Roll(CarLooks - 1)) % CarLooks;
}

// One obstacle or one group of turtles, behind the last. The first of a row has come most of the way already.
void Crosser::AddObstacleForRow(int index) {
    const RowPlan& plan = PLANS[index];
    Row& row = Rows[index];
    Obstacle next = {PickKindForRow(index)};
    const float width = WIDTHS[next.Kind], forward = row.Step > 0 ? 1 : -1;
    float toTheNextTurtle = -forward * width;
    if (row.Obstacles.empty()) {
        const float come = Width * (75 + Roll(25)) / 100 - width / 2;
        next.X = forward > 0 ? come : Width - come;
        toTheNextTurtle = -width;
    } else {
        const Obstacle& last = row.Obstacles.back();
        next.X = last.X - forward * (WIDTHS[last.Kind] / 2 + plan.Gap * width + width / 2);
    }
    if (next.Kind == CAR) next.Look = PickCarLook();
    if (next.Kind == TURTLE) {
        const int group = row.GroupsOfTurtles++;
        next.Dives = group >= plan.FirstDivers && (group - plan.FirstDivers) % 2 == 0;
    }
    for (int i = 0; i < std::max(1, plan.Turtles); i++, next.X += toTheNextTurtle) row.Obstacles.push_back(next);
}

// ---- A step

// Of two keys in one step the first of left, right, up and down counts.
void Crosser::OnSteer(DIRECTION direction) {
    wish = std::min(direction, wish.value_or(direction));
}

void Crosser::OnStep() {
    if (IsOver()) return;
    if (const auto direction = std::exchange(wish, {})) MovePlayerInDirection(*direction);
    stepsPlayed++;
    if (HeroRow == FarBank) return End(CROSSER_OUTCOME::SUCCESS);

    HeroX += HeroStep();
    for (int row = 1; row < FarBank; row++) {
        if (PLANS[row].Turtles > 0 && data.Difficulty >= DivesFrom) Dive(row);
        MoveRow(row);
    }
    if (AreJawsOpen() && stepsPlayed % JawSteps == 0 &&
        std::ranges::count(Rows[CrocodileRow].Obstacles, CROCODILE, &Obstacle::Kind) > 0) {
        Play(SOUND::CROSSER_ALLIGATOR_MOUTH);
    }

    Touch();
    if (HeroX < 0 || HeroX > Width) End(CROSSER_OUTCOME::FAIL_OFFSCREEN);
    if (--stepsOfGrace <= 0 && HeroRow >= FirstRiverRow && !isRiding) End(CROSSER_OUTCOME::FAIL_WATER);
}

// What has left the field, a group as a whole, makes room for the next.
void Crosser::MoveRow(int index) {
    Row& row = Rows[index];
    if (row.Obstacles.empty()) return;
    for (Obstacle& obstacle : row.Obstacles) obstacle.X += row.Step;
    const auto groupEnd = row.Obstacles.begin() + std::max(1, PLANS[index].Turtles);
    const auto hasLeft = [&](const Obstacle& obstacle) {
        const float half = WIDTHS[obstacle.Kind] / 2;
        return row.Step > 0 ? obstacle.X - half > Width : obstacle.X + half < 0;
    };
    if (!std::all_of(row.Obstacles.begin(), groupEnd, hasLeft)) return;
    row.Obstacles.erase(row.Obstacles.begin(), groupEnd);
    AddObstacleForRow(index);
}

void Crosser::Dive(int index) {
    Row& row = Rows[index];
    row.DiveDelay += StepSeconds;
    if (row.DiveDelay < PLANS[index].DiveDelay) return;
    if (++row.DiveSteps % DivePhaseSteps != 0) return;
    Play(SOUND::CROSSER_TURTLES_RISE_FALL);
    row.DivePhase = (row.DivePhase + 1) % std::ssize(DEPTHS);
    for (Obstacle& turtle : row.Obstacles) {
        if (!turtle.Dives) continue;
        turtle.Look = DEPTHS[row.DivePhase];
        turtle.IsUnderWater = row.DivePhase == UnderWater;
        if (row.DivePhase == 0) row.DiveDelay = 0;
        if (!turtle.IsUnderWater) continue;
        row.DiveDelay -= StaysUnderWater;
        stepsOfGrace = Grace;
    }
}

// ---- The hero

// A hop over the side ends in the outermost column.
void Crosser::MovePlayerInDirection(DIRECTION direction) {
    const Cell way = Neighbour({}, direction);
    if (HeroRow - way.Row < 0) return;
    HeroRow -= way.Row;
    HeroX += way.Column * ColumnWidth;
    if (HeroX <= 0) HeroX = ColumnWidth / 2;
    if (HeroX >= Width) HeroX = Width - ColumnWidth / 2;
    isRiding = false;
    stepsOfGrace = Grace;
    HoppedAt = Time();
    Play(SOUND::MINI_GAME_PET_FOOTSTEP_A);
    After(0.25f, [this] { Play(SOUND::MINI_GAME_PET_FOOTSTEP_B); });
}

void Crosser::Touch() {
    isRiding = false;
    for (const Obstacle& obstacle : Rows[HeroRow].Obstacles) {
        const auto touches = [&](float from, float to) {
            return HeroX + HeroBox / 2 > obstacle.X + from && HeroX - HeroBox / 2 < obstacle.X + to;
        };
        if (obstacle.Kind == CROCODILE) {
            const float tail = -WIDTHS[CROCODILE] / 2;
            if (touches(tail + JawsBegin, -tail)) End(CROSSER_OUTCOME::FAIL_CROCODILE);
            if (touches(tail, tail + BackEnds)) isRiding = true;
        } else if (!obstacle.IsUnderWater && touches(-BOXES[obstacle.Kind] / 2, BOXES[obstacle.Kind] / 2)) {
            if (obstacle.Kind == CAR) return End(CROSSER_OUTCOME::FAIL_CAR);
            if (obstacle.Kind == SNAKE) return End(CROSSER_OUTCOME::FAIL_SNAKE);
            isRiding = true;
        }
    }
}

void Crosser::End(CROSSER_OUTCOME outcome) {
    if (!GameOver(outcome == CROSSER_OUTCOME::SUCCESS)) return;
    data.Outcome = outcome;
    if (!IsWon()) Play(SOUND::DAMAGE);
    ExitAfter(0.5f);
}

}  // namespace Tavrine
