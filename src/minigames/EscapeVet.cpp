#include "minigames/EscapeVet.h"

#include <cmath>

#include "world/people/SimPerson.h"

namespace Tavrine {

namespace {

constexpr int SmallMazes = 2;       // the first ones
constexpr float Sight = 4;          // cells
constexpr float InLine = 5;         // units by which the hero may be off a vet's row or column and still be seen
constexpr float QuietSeconds = 15;  // after a vet has called out

}  // namespace

EscapeVet::EscapeVet(Data& data, Dice dice)
    : MiniGameRules(std::move(dice)),
      data(data),
      maze(CreateMaze()),
      chase(maze, data.VetArray.size(), DealCorners()),
      calledOutAt(data.VetArray.size()) {}

Maze EscapeVet::CreateMaze() {
    const bool areFew = data.VetArray.size() <= VetChase::FewVets;
    const int layout = areFew ? Roll(SmallMazes) : SmallMazes + Roll(NumberOfVetMazes - SmallMazes);
    Maze practice = VetMazeForIndex(layout, Roll(VetMazeStarts));
    practice.Mirror(Roll(Maze::MirrorCodes));
    return practice;
}

std::array<int, 4> EscapeVet::DealCorners() {
    std::array corners = {0, 1, 2, 3};
    Shuffle(corners);
    return corners;
}

float EscapeVet::CellWidth() const {
    return 1142 * std::min(0.825f / maze.Columns, 0.75f / maze.Rows);
}

void EscapeVet::OnSteer(DIRECTION direction) {
    const Cell goal = chase.Hero().Step.To;
    chase.Steer(direction, roll);
    Listen(goal);
}

void EscapeVet::OnStep() {
    if (IsOver()) return;
    const VetChase before = chase;
    chase.Step(roll);
    Listen(before.Hero().Step.To);
    for (size_t i = 0; i < calledOutAt.size(); i++) {
        if (chase.Catchers()[i].Step.To != before.Catchers()[i].Step.To) LookAhead(i, before.Catchers()[i]);
    }
    if (!chase.Result()) return;

    GameOver(chase.Result() == ESCAPE_VET_RESULT::ESCAPE);
    data.Outcome = OutcomeOf(IsWon());
    if (IsWon()) return ExitAfter(0);
    Play(SOUND::MINI_GAME_GOTCHA);
    ExitWounded();
}

// A footstep, when the hero has set off for another cell.
void EscapeVet::Listen(Cell herosLastGoal) {
    if (chase.Hero().Step.To == herosLastGoal) return;
    Play(footsteps++ % 2 == 0 ? SOUND::MINI_GAME_PET_FOOTSTEP_A : SOUND::MINI_GAME_PET_FOOTSTEP_B);
}

// A vet sees only the way that it has been going, and not through a counter.
void EscapeVet::LookAhead(size_t vet, const VetChase::Runner& arrived) {
    if (calledOutAt[vet] && Time() - *calledOutAt[vet] <= QuietSeconds) return;
    const Engine::Vec2 place = chase.Hero().Step.At(chase.Time()), way = place - PlaceOf(arrived.Step.To);
    const bool isInLine = std::min(std::abs(way.x), std::abs(way.y)) * CellWidth() < InLine;
    if (!isInLine || SquaredDistance(way, {}) > Sight * Sight) return;

    const Cell nearest = {static_cast<int>(std::lround(place.x)), static_cast<int>(std::lround(place.y))};
    for (Cell cell = arrived.Step.To; maze.CanStep(cell, *arrived.Direction);) {
        cell = Neighbour(cell, *arrived.Direction);
        if (cell != nearest) continue;
        calledOutAt[vet] = Time();
        return Play(data.VetArray[vet]->Gender == GENDER::FEMALE ? SOUND::STOP_WOMAN : SOUND::STOP_MAN);
    }
}

}  // namespace Tavrine
