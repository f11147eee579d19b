/*
 * Plays a chase through a maze, cell by cell. Steer records where the hero should go, and its
 * first call starts everything; Step then advances the clock, looks for a capture, switches
 * between scattering and chasing, and gives a new step to each runner whose old one has ended. A
 * new step starts at the end of the one before it rather than at the current time, so that no
 * runner loses time to the length of a tick. Nothing moves any more once there is a result.
 */
#include "minigames/VetChase.h"

namespace Tavrine {

using Engine::Vec2;

namespace {

// In seconds.
constexpr float ESCAPE_VET_SINGLE_MOVE_DURATION = 0.265f, CatcherMoveDuration = 1.05f * ESCAPE_VET_SINGLE_MOVE_DURATION;
constexpr float ShortScatter = 2, LongScatter = 4, Chase = 10;

// In cells.
constexpr int AmbushLead = 3;
constexpr float HeroSize = 0.7f, CatcherSize = 0.75f, Leeway = HeroSize / 8;

}  // namespace

// Going up or down keeps the side that the runner faced before.
void VetChase::Runner::SetOff(Cell from, DIRECTION way, float start, float seconds) {
    Step = {from, Neighbour(from, way), start, seconds};
    Direction = way;
    if (way == DIRECTION::LEFT || way == DIRECTION::RIGHT) FacesRight = way == DIRECTION::RIGHT;
}

// Only a pointer to the maze is kept, so the maze has to outlive this chase and its copies.
VetChase::VetChase(const Maze& maze, size_t vets, std::array<int, 4> scatterTargets)
    : maze(&maze), hero{Glide::StandingOn(maze.PlayerSpot)}, scatterTargets(scatterTargets) {
    for (size_t i = 0; i < vets; i++) catchers.push_back({Glide::StandingOn(maze.ChaserSpots.at(i))});
}

void VetChase::Step(const Dice& dice) {
    if (result || !primary) return;
    steps++;
    // This comes before the moves, so a capture wins over an escape that would fall in the same
    // step.
    if (std::ranges::any_of(catchers, [this](const Runner& catcher) { return Touches(catcher); })) {
        result = ESCAPE_VET_RESULT::CAPTURE;
        return;
    }
    if (Time() >= phaseStart + PhaseSeconds()) {
        // The length is that of the phase now ending, so it has to be added before the mode flips.
        // With three vets they scatter until 2, chase until 12 and scatter until 14.
        phaseStart += PhaseSeconds();
        chaseMode = !chaseMode;
        forceAReverse = true;
    }
    if (hero.Step.Seconds > 0 && Time() >= hero.Step.End()) {
        // The hero is left standing on the cell it reached, and stays there if MovePlayer finds no
        // open way.
        const Glide done = std::exchange(hero.Step, Glide::StandingOn(hero.Step.To));
        if (done.To == maze->Outside()) result = ESCAPE_VET_RESULT::ESCAPE;
        MovePlayer(done.To, done.End());
    }
    for (size_t i = 0; i < catchers.size(); i++) {
        if (Time() >= catchers[i].Step.End()) MoveCatcher(i, dice);
    }
}

float VetChase::PhaseSeconds() const {
    return chaseMode ? Chase : catchers.size() <= FewVets ? ShortScatter : LongScatter;
}

// Both boxes have their lower left corner at the piece, so the vet's larger one reaches further up and to the right.
bool VetChase::Touches(const Runner& catcher) const {
    // The leeway of 0.0875 comes off every side, which leaves the hero a box of 0.525 and a vet
    // one of 0.575. In the same row they touch within 0.525 if the vet is on the right, and within
    // 0.575 if it is on the left.
    const auto box = [this](const Runner& runner, float size) {
        const Vec2 place = runner.Step.At(Time());
        return Engine::Box{place.x + Leeway, -place.y + Leeway, size - 2 * Leeway, size - 2 * Leeway};
    };
    return box(hero, HeroSize).Overlaps(box(catcher, CatcherSize));
}

// ---- The hero

void VetChase::Steer(DIRECTION direction, const Dice& dice) {
    if (hero.Step.To == maze->Outside()) return;
    // This has to run before the wish is stored, for an empty one is what marks the first call.
    if (!primary) {
        for (size_t i = 0; i < catchers.size(); i++) MoveCatcher(i, dice);
    }
    // An older fallback stays: whoever runs left and is told up and then right, before up was
    // possible, still falls back on left.
    if (!secondary && direction != primary) secondary = primary;
    primary = direction;

    // A step that began less than a tick ago can still be swapped for another from the same cell,
    // with the same start. Later the wish waits for the next cell.
    const bool stands = hero.Step.Seconds == 0, hasJustSetOff = Time() - hero.Step.Start < MiniGameRules::StepSeconds;
    if (direction == hero.Direction || !(stands || hasJustSetOff)) return;
    MovePlayer(hero.Step.From, stands ? Time() : hero.Step.Start);
}

void VetChase::MovePlayer(Cell from, float start) {
    for (const std::optional<DIRECTION> wish : {primary, secondary}) {
        if (!wish || !(maze->CanStep(from, *wish) || maze->IsExit(from, *wish))) continue;
        // Once the last wish is granted the fallback has served its purpose. If neither way is
        // open, the hero's step stays as it is.
        if (wish == primary) secondary.reset();
        return hero.SetOff(from, *wish, start, ESCAPE_VET_SINGLE_MOVE_DURATION);
    }
}

// ---- The vets

// It takes the open way that ends nearest to its target, and goes back only when it must.
void VetChase::MoveCatcher(size_t number, const Dice& dice) {
    Runner& catcher = catchers[number];
    const Cell spot = catcher.Step.To;
    const Vec2 target = TargetOf(number, dice);
    std::optional<DIRECTION> best;
    float least = 0;
    for (const DIRECTION way : {DIRECTION::UP, DIRECTION::LEFT, DIRECTION::DOWN, DIRECTION::RIGHT}) {
        if (Opposite(way) == catcher.Direction || !maze->CanStep(spot, way)) continue;
        const float distance = SquaredDistance(PlaceOf(Neighbour(spot, way)), target);
        // A later way has to be clearly nearer, so ties go to the first in the order above: up,
        // left, down, right.
        if (best && distance > least - 0.001f) continue;
        best = way;
        least = distance;
    }
    // Taking the flag clears it, so one vet turns back for each change of phase. A vet that has
    // not moved yet has no direction to reverse, and value() would throw; its starting spot needs
    // an open way.
    if (std::exchange(forceAReverse, false) || !best) best = Opposite(catcher.Direction.value());
    catcher.SetOff(spot, *best, catcher.Step.End(), CatcherMoveDuration);
}

// In the chase every second vet heads for where the hero will be. Two of the four corners lie far above the board.
Vec2 VetChase::TargetOf(size_t number, const Dice& dice) const {
    if (!chaseMode) {
        const int right = maze->Columns - 2, above = -(maze->Rows + 2);
        const Cell corners[] = {{2, 2}, {right, 2}, {right, above}, {2, above}};
        // From the fifth vet on, a corner is drawn anew for each step.
        return PlaceOf(corners[scatterTargets[number < 4 ? number : dice(4)]]);
    }
    if (number % 2 == 0) return hero.Step.At(Time());
    if (!hero.Direction) return PlaceOf({maze->Columns - 1, maze->Rows - 1}) * 0.5f;
    // The neighbour of cell zero serves as an offset, three cells in the hero's direction.
    return hero.Step.At(Time()) + PlaceOf(Neighbour({}, *hero.Direction, AmbushLead));
}

}  // namespace Tavrine
