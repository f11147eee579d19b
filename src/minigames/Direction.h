#pragma once

namespace Tavrine {

// The way of a step, and the side of a cell that it leaves through.
enum class DIRECTION { LEFT, RIGHT, UP, DOWN };

constexpr DIRECTION DIRECTIONS[] = {DIRECTION::LEFT, DIRECTION::RIGHT, DIRECTION::UP, DIRECTION::DOWN};

constexpr DIRECTION Opposite(DIRECTION direction) {
    return static_cast<DIRECTION>(static_cast<int>(direction) ^ 1);
}

// A square of a board, counted from the upper left corner.
struct Cell {
    int Column = 0, Row = 0;
    bool operator==(const Cell&) const = default;
};

// The cell so many steps away, whether the board has it or not.
constexpr Cell Neighbour(Cell cell, DIRECTION direction, int steps = 1) {
    switch (direction) {
        case DIRECTION::LEFT:
            return {cell.Column - steps, cell.Row};
        case DIRECTION::RIGHT:
            return {cell.Column + steps, cell.Row};
        case DIRECTION::UP:
            return {cell.Column, cell.Row - steps};
        default:
            return {cell.Column, cell.Row + steps};
    }
}

}  // namespace Tavrine
