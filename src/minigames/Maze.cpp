/*
 * Answers where a piece may step, and turns or mirrors whole boards. A step must stay on the board
 * and meet neither a closed cell nor a wall. Turning and mirroring each supply a rule for one
 * cell, which Carry applies to everything stored.
 */
#include "minigames/Maze.h"

#include <algorithm>

namespace Tavrine {

bool Maze::Has(Cell cell) const {
    return cell.Column >= 0 && cell.Column < Columns && cell.Row >= 0 && cell.Row < Rows;
}

bool Maze::FullWallExists(Cell cell) const {
    return std::ranges::count(FullWalls, cell) > 0;
}

bool Maze::CanStep(Cell from, DIRECTION direction) const {
    const Cell to = Neighbour(from, direction);
    if (!Has(from) || !Has(to) || FullWallExists(to)) return false;
    return std::ranges::none_of(Walls, [&](const Side& wall) {
        // A wall is stored for just one of its two cells, so it is looked for from both.
        return wall == Side{from, direction} || wall == Side{to, Opposite(direction)};
    });
}

// Takes everything on the board to another place. A side still faces the same neighbour afterwards.
template <class Move>
static void Carry(Maze& maze, Move move) {
    const auto carry = [&](Maze::Side& side) {
        // The cell beyond may lie off the board, as it does for the exit.
        const Cell spot = move(side.Spot), beyond = move(Neighbour(side.Spot, side.Direction));
        side = {spot, *std::ranges::find(DIRECTIONS, beyond, [&](DIRECTION way) { return Neighbour(spot, way); })};
    };
    carry(maze.Exit);
    for (Maze::Side& wall : maze.Walls) carry(wall);
    maze.PlayerSpot = move(maze.PlayerSpot);
    for (Cell& cell : maze.ChaserSpots) cell = move(cell);
    for (Cell& cell : maze.FullWalls) cell = move(cell);
}

void Maze::RotateMaze() {
    Carry(*this, [this](Cell cell) { return Cell{Rows - 1 - cell.Row, cell.Column}; });
    // Only now, because the rule above needs the old Rows: with 9 of them, (2, 6) goes to (2, 2).
    std::swap(Columns, Rows);
}

void Maze::Mirror(int code) {
    Carry(*this, [&](Cell cell) {
        return Cell{code & 1 ? Columns - 1 - cell.Column : cell.Column, code & 2 ? Rows - 1 - cell.Row : cell.Row};
    });
}

}  // namespace Tavrine
