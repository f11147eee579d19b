/*
 * Plays a chase in turns, driven by delayed calls. A hero's step takes the turn away, and from
 * then on each action books the next: a look whether the two share a cell, up to two steps of the
 * guard, a pause, and the turn back. For both pieces the To of the glide is the cell that the
 * rules go by, even while the glide lasts. Escape, capture and surrender all finish in End, which
 * writes the outcome.
 */
#include "minigames/GuardMaze.h"

namespace Tavrine {

namespace {

constexpr float MOVE_SPEED = 0.075f;  // seconds for a step, and the measure of every wait in a turn

// The first maze of each difficulty.
constexpr int Tiers[] = {0, 8, 11, 15, 19, NumberOfGuardMazes};

}  // namespace

GuardMaze::GuardMaze(Data& data, Dice dice) : MiniGameRules(std::move(dice)), data(data) {
    const int mirror = Roll(Maze::MirrorCodes), level = data.Difficulty;
    // For level 3 this is 11 + Roll(4), one of the mazes 11 to 14. A level outside 1 to 5 gets
    // maze 0.
    maze = GuardMazeForIndex(level >= 1 && level <= 5 ? Tiers[level - 1] + Roll(Tiers[level] - Tiers[level - 1]) : 0);
    maze.Mirror(mirror);
    hero = Glide::StandingOn(maze.PlayerSpot);
    guard = Glide::StandingOn(maze.ChaserSpots.front());
}

std::optional<DIRECTION> GuardMaze::GuardsStep(const Maze& maze, Cell guard, Cell hero) {
    const auto distance = [hero](Cell cell) { return SquaredDistance(PlaceOf(cell), PlaceOf(hero)); };
    for (const DIRECTION way : DIRECTIONS) {
        // With the guard on (4, 1) and the hero on (2, 3), LEFT is tried first and lowers the
        // squared distance from 8 to 5. If a wall stops it, DOWN gives 5 as well.
        if (maze.CanStep(guard, way) && distance(Neighbour(guard, way)) < distance(guard)) return way;
    }
    return {};
}

void GuardMaze::GiveUp() {
    if (IsHerosTurn()) End(ESCAPE_OUTCOME::SURRENDER);
}

// A key in the guard's turn counts no more than the dimmed pad: pressed twice by accident, it would cost the escape.
void GuardMaze::OnSteer(DIRECTION direction) {
    if (isHerosTurn) MoveHero(direction);
}

void GuardMaze::MoveHero(DIRECTION direction) {
    // The exit needs a question of its own, since CanStep refuses every step off the board.
    const bool leaves = maze.IsExit(hero.To, direction);
    if (!leaves && !maze.CanStep(hero.To, direction)) {
        refusal = {direction, Time()};
        return;
    }

    isHerosTurn = false;
    herosLastStep = direction;
    footprints.clear();
    Move(hero, direction);
    if (leaves) {
        PlayFootstepSound();
        After(MOVE_SPEED, [this] { End(ESCAPE_OUTCOME::SUCCESS); });
    } else {
        Play(SOUND::PET_SINGLE_FOOTSTEP);
        UnlessCaught(2 * MOVE_SPEED, [this] { GuardAnswers(); });
    }
}

void GuardMaze::GuardAnswers() {
    const auto endTurn = [this] { isHerosTurn = true; };
    // These lambdas run after this function has returned, so they hold copies of each other, not
    // references.
    const auto secondStep = [this, endTurn] {
        const auto breathe = [this, endTurn] { After(3 * MOVE_SPEED, endTurn); };
        MoveGuardOneSpot() ? UnlessCaught(1.5f * MOVE_SPEED, breathe) : breathe();
    };
    // Nothing has moved, so a second try would fail too: the turn goes back at once, without the
    // pause.
    if (!MoveGuardOneSpot()) return endTurn();
    UnlessCaught(1.5f * MOVE_SPEED, [this, secondStep] { After(MOVE_SPEED, secondStep); });
}

bool GuardMaze::MoveGuardOneSpot() {
    const std::optional<DIRECTION> step = GuardsStep(maze, guard.To, hero.To);
    if (!step) return false;
    footprints.push_back({guard.To, *step});
    Move(guard, *step);
    PlayFootstepSound();
    return true;
}

void GuardMaze::Move(Glide& piece, DIRECTION direction) {
    piece = {piece.To, Neighbour(piece.To, direction), Time(), MOVE_SPEED};
}

// Waits for a step to be seen, and looks whether it has brought the two together.
void GuardMaze::UnlessCaught(float seconds, std::function<void()> goOn) {
    After(seconds, [this, goOn = std::move(goOn)] { hero.To == guard.To ? End(ESCAPE_OUTCOME::FAIL) : goOn(); });
}

void GuardMaze::PlayFootstepSound() {
    Play(footsteps++ % 2 == 0 ? SOUND::FOOTSTEP1 : SOUND::FOOTSTEP2);
}

void GuardMaze::End(ESCAPE_OUTCOME outcome) {
    GameOver(outcome == ESCAPE_OUTCOME::SUCCESS);
    data.EscapeOutcome = outcome;
    if (outcome != ESCAPE_OUTCOME::FAIL) return ExitAfter(0);
    Play(SOUND::MINI_GAME_GOTCHA);
    ExitWounded();
}

}  // namespace Tavrine
