// The boards of the guard's maze and of the vet's practice. After a change, the tests say whether each of the guard's
// can still be won.
#include <string_view>

#include "minigames/Maze.h"

namespace Tavrine {

namespace {

using enum DIRECTION;

// A board as it is drawn. The same form serves both sets of plans; how many letters make a cell is
// not stored here but passed to ReadPlan, 3 for the guard's and 1 for the vets'.
struct Plan {
    // Column first, then row, both from 0, and the side that is open. {{2, 1}, RIGHT} on a board
    // of three columns leads out of the last column, in the second row from the top.
    Maze::Side Exit;
    // From the top down, as views of string literals, which last as long as the program. Each row
    // must be as long as the first, so the blanks that fill up the last cell of a guard's row have
    // to stay.
    std::vector<std::string_view> Rows;
};

// Three letters make a cell: who starts there (Hero or Guard), "_" for a wall below it, "|" for one at its right.
const Plan GuardPlans[NumberOfGuardMazes] = {
    // clang-format off
    // Difficulty 1
    {{{2, 1}, RIGHT},
     {".  G_ .  ",
      ".  ._ .  ",
      ".  ._|.  ",
      ".  H  .  "}},
    {{{2, 2}, DOWN},
     {"G  .  .  H_ .  ",
      ".  .  .  .  .  ",
      ".  .  .  .  .  "}},
    {{{3, 0}, UP},
     {". |.  .  .  ",
      ". |._|._ G  ",
      ".  .  .  .  ",
      ".  .  .  H  "}},
    {{{3, 0}, RIGHT},
     {".  .  .  G  ",
      "._|H |._|.  ",
      ".  .  . |.  ",
      ".  .  .  .  "}},
    {{{3, 2}, RIGHT},
     {"._ . |H  .  ",
      ".  .  ._|.  ",
      ".  ._|. |G  ",
      ". |.  .  .  "}},
    {{{1, 3}, DOWN},
     {".  .  ._ .  ",
      ".  .  ._|G  ",
      ". |._ H |.  ",
      ". |.  .  .  "}},
    {{{3, 3}, DOWN},
     {".  ._ ._ .  ",
      ".  ._ . |G  ",
      "._|.  H  .  ",
      ".  .  . |.  "}},
    {{{0, 0}, LEFT},
     {".  H  ._ .  ",
      ". |. |.  .  ",
      "G |._ . |._ ",
      ".  . |.  .  "}},
    // Difficulty 2
    {{{1, 3}, DOWN},
     {".  .  .  .  .  .  .  ",
      "G |._|H  .  .  .  .  ",
      ".  .  .  .  . |._|.  ",
      ".  .  .  .  .  .  .  "}},
    {{{3, 0}, UP},
     {". |H  .  ._ .  ",
      ".  ._|.  . |G  ",
      ".  ._ ._|.  .  ",
      ".  .  . |._|.  ",
      ".  .  .  .  .  "}},
    {{{5, 0}, UP},
     {".  .  H  . |.  ._|.  ",
      ". |._ .  . |.  ._ .  ",
      ".  .  ._|.  .  ._|.  ",
      ".  . |G_ ._|._|.  .  ",
      ".  .  .  .  .  .  .  "}},
    // Difficulty 3
    {{{4, 0}, UP},
     {"H_ .  .  .  . |.  ",
      ".  ._|.  . |._|.  ",
      ". |. |._|.  G_ .  ",
      ". |.  ._ . |.  .  ",
      ". |. |.  .  .  .  ",
      ".  .  .  .  .  .  "}},
    {{{1, 3}, DOWN},
     {".  .  .  H_|G  ",
      ".  ._ .  .  .  ",
      ".  .  .  .  .  ",
      ".  . |.  .  .  "}},
    {{{0, 2}, LEFT},
     {".  .  . |.  .  ",
      "._|. |.  ._|H_ ",
      "G |. |._|._ .  ",
      ". |._ ._ .  .  ",
      ".  .  .  .  .  "}},
    {{{5, 0}, RIGHT},
     {".  ._ .  .  H |G  ",
      ".  . |.  .  .  .  ",
      ".  .  .  .  .  ._ ",
      ".  ._|.  . |._ .  ",
      ".  .  .  .  .  .  "}},
    // Difficulty 4
    {{{5, 0}, UP},
     {".  .  H  . |.  ._|.  ",
      ". |._ .  . |.  .  .  ",
      ".  .  ._|.  .  ._|.  ",
      ".  . |G_ ._|._|.  .  ",
      ".  .  .  .  .  .  .  "}},
    {{{0, 5}, DOWN},
     {". |.  ._ ._ .  ._ ",
      ". |.  ._|G |._ .  ",
      ".  ._ . |. |.  .  ",
      "._|.  ._ .  ._ .  ",
      ".  ._|.  H  . |.  ",
      ".  .  . |. |.  .  "}},
    {{{5, 0}, RIGHT},
     {".  .  ._ . |.  .  ",
      ".  .  . |.  .  .  ",
      ".  .  .  .  . |G  ",
      ".  .  . |. |. |.  ",
      "._|.  .  H  .  .  ",
      ".  . |. |.  .  .  "}},
    {{{3, 0}, UP},
     {"._ .  . |G_ ._ .  .  ",
      ". |. |. |._ ._ . |.  ",
      ".  . |._ .  . |._|H  ",
      ". |._ ._ . |.  . |.  ",
      ".  . |.  .  . |.  .  "}},
    // Difficulty 5
    {{{0, 0}, LEFT},
     {"._ .  ._|H  ._ ._|. |.  ",
      "._ .  ._|._ ._ ._ .  .  ",
      "._ .  ._ .  ._ ._|. |.  ",
      ". |.  ._|._ .  ._ . |.  ",
      "._ .  .  ._ ._|._ . |.  ",
      ".  . |._ ._|.  .  ._|._ ",
      "._|.  .  .  . |._ ._ G  ",
      ".  .  . |.  .  .  .  .  "}},
    {{{0, 7}, LEFT},
     {".  .  .  ._ ._ .  .  ",
      ". |. |.  .  .  . |.  ",
      ". |. |.  .  .  ._|.  ",
      ". |. |.  ._ ._ . |.  ",
      ". |. |.  ._ ._|.  .  ",
      ".  ._|.  .  .  .  .  ",
      ". |.  H  .  .  .  .  ",
      ".  .  .  .  .  .  G  "}},
    {{{4, 7}, DOWN},
     {"._ .  .  .  .  . |.  .  ",
      ".  . |.  .  ._ ._ .  .  ",
      ".  .  ._ ._|.  . |.  ._ ",
      ".  ._|G |. |.  .  .  ._ ",
      ".  .  .  .  . |. |._ .  ",
      ".  ._|._ ._|.  H |._ .  ",
      "._ . |.  ._ ._|.  ._|.  ",
      ".  . |.  .  . |.  .  .  "}},
    {{{0, 0}, UP},
     {".  ._ ._ . |.  .  G  .  ",
      ".  ._ ._ .  . |. |. |.  ",
      ". |H_ .  . |.  ._ ._ ._ ",
      ". |.  . |. |.  .  . |.  ",
      "._|.  ._|. |. |._ ._ .  ",
      "._ . |.  . |.  ._ .  ._ ",
      ".  ._|.  . |.  . |._ .  ",
      ".  . |. |.  .  .  .  .  "}},
    {{{1, 7}, DOWN},
     {".  .  .  . |.  ._ ._ ._ ",
      ".  ._|. |._ .  ._ .  .  ",
      ".  ._ . |._ .  . |._ .  ",
      ".  . |H  . |._|.  .  .  ",
      ".  .  .  .  ._ .  ._ .  ",
      ". |. |.  .  .  ._ ._|.  ",
      ". |.  .  ._ .  .  .  G  ",
      ".  .  .  .  .  . |.  .  "}},
    {{{5, 0}, UP},
     {".  G_ ._ .  .  .  .  .  ",
      ".  H  .  .  .  .  .  ._ ",
      ".  . |.  .  . |._|.  .  ",
      ".  ._|._ .  .  .  . |.  ",
      ".  .  .  . |.  .  . |.  ",
      "._ .  .  . |.  .  . |.  ",
      ".  .  .  . |.  ._ . |.  ",
      ".  .  .  .  .  .  .  .  "}},
    {{{0, 7}, DOWN},
     {"._ ._ . |.  .  .  ._ .  ",
      "._ . |._ ._|.  . |.  .  ",
      "._ .  ._ .  .  ._ .  .  ",
      "H_ ._ ._ ._|.  ._ .  .  ",
      ". |._ .  ._ ._ ._ . |.  ",
      ".  . |.  .  .  ._ . |.  ",
      ".  .  .  . |._ . |. |.  ",
      ". |G  .  .  .  .  .  .  "}},
    {{{0, 0}, UP},
     {".  ._|G  ._ . |. |. |.  ",
      "._ ._ .  .  .  .  ._ ._ ",
      ". |.  .  ._|. |.  .  ._ ",
      ". |. |._ . |.  ._|.  .  ",
      ". |._|. |H  .  . |.  .  ",
      "._ ._ .  .  ._ . |. |.  ",
      ".  ._ ._|.  . |.  .  .  ",
      ".  .  .  . |.  .  . |.  "}},
    {{{0, 7}, DOWN},
     {"._ ._ . |._ .  .  .  .  ",
      ".  . |.  ._ ._|.  .  .  ",
      "._ ._ .  .  ._|.  ._|.  ",
      ".  .  .  ._|. |. |.  .  ",
      ".  .  .  .  .  ._|.  .  ",
      ".  G |.  .  .  H |. |.  ",
      "._ . |._ .  ._|._|. |.  ",
      ".  .  . |.  .  .  . |.  "}},
    {{{0, 0}, UP},
     {".  . |.  ._ .  .  ._ .  ",
      ". |.  .  ._ . |. |.  .  ",
      "._ . |._ .  G  . |. |.  ",
      "._ .  ._|.  ._|. |. |.  ",
      ".  ._ . |._ ._ . |.  ._ ",
      ". |.  .  .  ._ . |._ .  ",
      ".  .  . |. |.  .  . |.  ",
      ". |.  .  .  H |.  .  .  "}},
    // clang-format on
};

// "#" is a counter, "H" a place where the hero may start, and the vets start on the digits. One that is higher than
// wide is played on its side.
const Plan VetPlans[NumberOfVetMazes] = {
    // clang-format off
    {{{6, 0}, RIGHT},
     {"3.....1",
      ".#####.",
      ".......",
      ".#.#.#.",
      "5#...#.",
      ".###.#.",
      ".#H..#.",
      ".#.#.#.",
      "2.....4"}},
    {{{0, 4}, LEFT},
     {"...#..2",
      "3#.#.#.",
      ".....#.",
      "##.###.",
      "5......",
      "##.#.#.",
      ".#.#.#.",
      ".#.###.",
      ".#..4..",
      ".#.###.",
      "1...H.."}},
    {{{0, 0}, LEFT},
     {"1.......3",
      ".#######.",
      ".#..5....",
      "...###.#.",
      ".#.....#.",
      ".##.##.#.",
      ".#.....#.",
      "...###.#.",
      ".#..#H...",
      ".##.#.##.",
      "4.......2"}},
    {{{8, 4}, RIGHT},
     {"1.......3",
      ".###.###.",
      ".#.....#.",
      ".#.###.#.",
      "....H#5..",
      ".#.###.#.",
      ".#.#...#.",
      ".#.###.#.",
      "....H#...",
      ".#.###.#.",
      ".#.....#.",
      ".###.###.",
      "4.......2"}},
    {{{0, 3}, LEFT},
     {"........4..",
      "2####.##.#.",
      ".......#.#.",
      ".##.##...#.",
      ".#.....#.#.",
      "...#.#.#...",
      ".#.#....H#1",
      ".#...##.##.",
      "5#.#.......",
      ".#.##.####.",
      "......3...."}},
    {{{10, 10}, RIGHT},
     {"...........",
      "3####.####.",
      ".#H......#.",
      ".#.#####4#.",
      ".#.#.#.#.#.",
      ".....1.....",
      ".#.#.#.#.#.",
      "5#.#####.#.",
      ".#.......#.",
      ".####.####.",
      ".........2."}},
    // clang-format on
};

// Calls `read` with each cell and its letters, and gives the maze its size and its exit.
template <class Read>
void ReadPlan(const Plan& plan, int letters, Maze& maze, Read read) {
    // The first row alone decides the width: nine letters at three to a cell make 3 columns. A
    // plan without rows must not get here, because front() needs one.
    maze.Columns = static_cast<int>(plan.Rows.front().size()) / letters;
    maze.Rows = static_cast<int>(plan.Rows.size());
    // Still in the directions of the drawing. If the board is turned later, the exit is carried
    // along with the rest.
    maze.Exit = plan.Exit;
    // Cells come row by row from the top, and from left to right within a row. The vets' practice
    // relies on this order to number the hero's places.
    for (int row = 0; row < maze.Rows; row++) {
        for (int column = 0; column < maze.Columns; column++) {
            // Column 1 of a guard's row begins at letter 3, so ".  G_ .  " yields "G_ " there: the
            // guard's start, with a wall below it.
            read(Cell{column, row}, plan.Rows[row].substr(column * letters, letters));
        }
    }
}

}  // namespace

// The index is not checked and must be from 0 to 28. The order of the plans matters to the caller:
// GuardMaze picks a difficulty by position, so a plan that is added, removed or moved between
// difficulties also needs new values in Tiers, and a new count needs NumberOfGuardMazes to follow.
Maze GuardMazeForIndex(int index) {
    Maze maze;
    ReadPlan(GuardPlans[index], 3, maze, [&](Cell cell, std::string_view letters) {
        if (letters[0] == 'H') maze.PlayerSpot = cell;
        // Replaces the whole list, so it never holds more than one guard. Every plan needs a G,
        // because GuardMaze takes the front of this list without asking whether it is empty.
        if (letters[0] == 'G') maze.ChaserSpots = {cell};
        // Both marks are tested on their own, so "._|" gives two walls. In the first plan it
        // stands at (1, 2), and the hero below, on (1, 3), cannot step up: CanStep also finds the
        // wall from the other side, so one entry is enough.
        if (letters[1] == '_') maze.Walls.push_back({cell, DOWN});
        if (letters[2] == '|') maze.Walls.push_back({cell, RIGHT});
    });
    // The board stays upright even when it is higher than wide, unlike the vets': maze 20 has 7
    // columns and 8 rows. GuardMaze mirrors it afterwards.
    return maze;
}

// Neither the index nor the start may be negative, and the index must stay below NumberOfVetMazes.
// Here too the order of the plans counts: EscapeVet draws one of the first two when the vets are
// few, and one of the others when they are more.
Maze VetMazeForIndex(int index, int start) {
    // All five places exist from the start, because the digits turn up in any order while the plan
    // is read. The first plan shows 3, 1, 5, 2, 4.
    Maze maze = {.ChaserSpots = std::vector<Cell>(5)};
    std::vector<Cell> starts;
    ReadPlan(VetPlans[index], 1, maze, [&](Cell cell, std::string_view letters) {
        // Counters fill whole cells, so these boards have no entries in Walls, and CanStep stops
        // at them through FullWalls.
        if (letters[0] == '#') maze.FullWalls.push_back(cell);
        if (letters[0] == 'H') starts.push_back(cell);
        // Digit 1 goes to place 0 and digit 5 to place 4, so the order of the vets does not depend
        // on where they stand in the drawing.
        if (letters[0] >= '1' && letters[0] <= '5') maze.ChaserSpots[letters[0] - '1'] = cell;
    });
    // The remainder lets any start fit any plan: with a single H, 0 and 1 both choose it, while
    // the fourth plan has (4, 4) for 0 and (4, 8) for 1. A plan must have at least one H, or this
    // would divide by zero.
    maze.PlayerSpot = starts[start % starts.size()];
    // Comes last, because the turn carries only what the maze already holds, and the list of
    // starts is not part of it. The first plan, 7 wide and 9 high, becomes 9 wide and 7 high, and
    // its exit at the right of (6, 0) becomes one below (8, 6). Square plans stay as drawn.
    if (maze.Rows > maze.Columns) maze.RotateMaze();
    return maze;
}

}  // namespace Tavrine
