#pragma once

#include <vector>

#include "minigames/Direction.h"

namespace Tavrine {

// A board with walls, one way out, and the cells on which the hero and its pursuers start.
struct Maze {
    // One side of one cell. A wall there stops steps both ways.
    struct Side {
        Cell Spot;
        DIRECTION Direction = DIRECTION::LEFT;
        bool operator==(const Side&) const = default;
    };

    int Columns = 0, Rows = 0;
    Side Exit;  // on the border, which is closed everywhere else
    Cell PlayerSpot;
    std::vector<Cell> ChaserSpots;
    std::vector<Side> Walls;
    std::vector<Cell> FullWalls;  // cells that nobody enters

    bool Has(Cell cell) const;
    bool FullWallExists(Cell cell) const;
    bool CanStep(Cell from, DIRECTION direction) const;  // onto another cell; the exit is none
    bool IsExit(Cell from, DIRECTION direction) const { return Exit == Side{from, direction}; }
    Cell Outside() const { return Neighbour(Exit.Spot, Exit.Direction); }

    void RotateMaze();      // a quarter turn clockwise
    void Mirror(int code);  // 0: not at all, 1: left to right, 2: top to bottom, 3: both
    static constexpr int MirrorCodes = 4;
};

// The guard's mazes, from the easiest to the hardest.
constexpr int NumberOfGuardMazes = 29;
Maze GuardMazeForIndex(int index);

// The vets' practices, with five places for vets. Where the hero has several places to start, `start` chooses one.
constexpr int NumberOfVetMazes = 6, VetMazeStarts = 2;
Maze VetMazeForIndex(int index, int start);

}  // namespace Tavrine
