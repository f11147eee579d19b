/*
 * Builds what the board games share: still scenery that is laid once into a field, and pieces that
 * a game places anew as it goes. A BoardGrid turns cells into places, while a direction becomes an
 * offset, a turn or part of a picture's name. Apart from the pulse of the step marks nothing here
 * runs by itself: the caller hands in place, direction or elapsed time.
 */
#include "ui/minigames/BoardPieces.h"

#include <cmath>
#include <numbers>

#include "core/EnumTables.h"
#include "engine/Label.h"
#include "engine/Transitions.h"
#include "minigames/Glide.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {

using namespace Engine;

BoardGrid BoardGrid::Around(Vec2 middle, const Maze& maze, float cellWidth) {
    // The exit stretches the board by one cell on its side, so its way is added before halving.
    // With 10 columns and an exit to the right the centre lies (9 + 1) / 2 = 5 cells from First,
    // with one to the left (9 - 1) / 2 = 4.
    const Vec2 centre = (PlaceOf({maze.Columns - 1, maze.Rows - 1}) + WayOf(maze.Exit.Direction)) * 0.5f;
    return {middle - centre * cellWidth, cellWidth};
}

Vec2 BoardGrid::At(Cell cell) const {
    return At(PlaceOf(cell));
}

Vec2 WayOf(DIRECTION direction) {
    return PlaceOf(Neighbour({}, direction));
}

float AngleOf(DIRECTION direction) {
    using enum DIRECTION;
    // Angles count counter-clockwise, though places grow downward. The table is static because a
    // template argument needs an object with a fixed address.
    static constexpr std::pair<DIRECTION, float> Angles[] = {{LEFT, 180}, {RIGHT, 0}, {UP, 90}, {DOWN, -90}};
    return RowIn<Angles>(direction).second;
}

const char* NameOfSide(DIRECTION side) {
    using enum DIRECTION;
    static constexpr std::pair<DIRECTION, const char*> Names[] = {
        {LEFT, "Left"}, {RIGHT, "Right"}, {UP, "Top"}, {DOWN, "Bottom"}};
    return RowIn<Names>(side).second;
}

// ---- What stands still

Image& AddScenery(Node& field, const std::string& picture, Vec2 middle, Vec2 size) {
    // Hung from the field's upper left corner, where the engine's y grows upward: hence the minus.
    return field.Add<Image>({.Rect = {{0, 1}, {0, 1}, {0.5f, 0.5f}, {middle.x, -middle.y}, size},
                             .Picture = UIImageHub::ImageForString(picture),
                             .Solid = false});
}

Node& AddGround(Node& game, const std::string& picture, float top, Vec2 size) {
    return AddScenery(game, picture, {game.Rect.Size.x / 2, top + size.y / 2}, size);
}

Piece& AddBorderAndExit(Node& field, const Maze& maze, const BoardGrid& grid) {
    const auto add = [&](const std::string& picture, Cell cell) {
        AddScenery(field, picture, grid.At(cell), grid.Square(CellPicture));
    };
    for (int index = 0; index < maze.Columns * maze.Rows; index++) {
        const Cell cell = {index % maze.Columns, index / maze.Columns};
        for (const DIRECTION side : DIRECTIONS) {
            // A border goes only where the maze ends, and the exit's side stays open.
            if (maze.Has(Neighbour(cell, side)) || maze.IsExit(cell, side)) continue;
            add(std::string("SpotBorderTheseus") + NameOfSide(side), cell);
        }
    }
    const int right = maze.Columns - 1, bottom = maze.Rows - 1;
    const std::pair<std::string, Cell> corners[] = {
        {"TopLeft", {0, 0}}, {"TopRight", {right, 0}}, {"BottomLeft", {0, bottom}}, {"BottomRight", {right, bottom}}};
    for (const auto& [name, cell] : corners) {
        // A corner cell that holds the exit goes without its cap.
        if (cell != maze.Exit.Spot) add("SpotBorderTheseus" + name + "Cap", cell);
    }

    const Vec2 outside = grid.At(maze.Outside());
    add(std::string("ExitBorderTheseus") + NameOfSide(maze.Exit.Direction), maze.Outside());
    Image& sign = AddScenery(field, "TheseusExitSign", outside, grid.Square(0.75f));
    if (maze.Exit.Direction == DIRECTION::LEFT) sign.Scale.x = -1;
    return field.Add<Piece>({.Pictures = Art("boardRays"), .Size = grid.Square(2.2f), .At = outside, .Shown = false});
}

static TextStyle HintStyle() {
    return {.Size = 40, .Colour = UITheme::Paint("soft"), .SingleLine = true};
}

void AddHint(Node& game, float top, const std::string& text) {
    game.Add<Label>({.Rect = AcrossTop(top, HintHeight), .Text = text, .Style = HintStyle()});
}

void AddSteeringHint(Node& game, float top) {
    // The row is 690 wide and centred by its half, 345. Its parts are placed by hand: the second
    // picture is about 110 wide round 405, so it ends near 460, and the last words run from 468 to
    // 690.
    Node& row = game.Add<Node>({.Rect = TopLeft(game.Rect.Size.x / 2 - 345, top, 690, HintHeight)});
    const Vec2 size = {HintHeight * 140 / 92, HintHeight};
    const auto write = [&](const char* text, float left, float width) {
        row.Add<Label>({.Rect = TopLeft(left, 0, width, HintHeight), .Text = text, .Style = HintStyle()});
    };
    AddScenery(row, "kv9_boardHintDrag", size * 0.5f, size);
    write("Drag", 115, 110);
    write("or", 245, 80);
    AddScenery(row, "kv9_boardHintKeys", {405, size.y / 2}, size);
    write("Arrow keys", 468, 222);
}

// ---- What moves

Token::Token(Node& parent, Options options)
    : Piece(parent, {}),
      Ground(
          Add<Piece>({.Pictures = Art(options.Kind.Ground), .Size = Vec2{1, 1} * (CellPicture * options.CellWidth)})),
      Face(Add<Piece>({.Pictures = std::move(options.Faces),
                       .Size = Vec2{1, 1} * (options.Kind.Face * options.CellWidth),
                       .At = {0, -options.Kind.FaceUp * options.CellWidth}})) {}

// The hinge sits 7/8 along the picture, so 1.4 of its 1.6 cells reach back from the hero and turn
// with its last step.
Leash::Leash(Node& parent, float cellWidth)
    : Piece(parent, {.Pictures = Art("boardLeash"), .Size = Vec2{1.6f, 0.8f} * cellWidth, .Hinge = {7 / 8.0f, 0.5f}}) {}

void Leash::Trail(Vec2 from, std::optional<DIRECTION> lastStep) {
    MoveTo(from);
    Shown = lastStep.has_value();
    if (lastStep) Rotation = AngleOf(*lastStep);
}

StepMarks::StepMarks(Node& parent, float cellWidth) : Piece(parent, {}) {
    for (const DIRECTION way : DIRECTIONS) {
        Piece& mark = Add<Piece>({.Pictures = Art("boardStep"),
                                  .Size = Vec2{0.4f, 0.4f} * cellWidth,
                                  .At = WayOf(way) * (0.8f * cellWidth)});
        mark.Rotation = AngleOf(way);
        // The direction's value is the index here and in Mark, so the four values have to be 0 to
        // 3.
        marks[static_cast<int>(way)] = &mark;
    }
}

void StepMarks::Mark(Vec2 round, const std::function<bool(DIRECTION)>& isMarked) {
    MoveTo(round);
    for (const DIRECTION way : DIRECTIONS) marks[static_cast<int>(way)]->Shown = isMarked(way);
}

// Half a sine wave takes the size from 1 to 1.2 and back, five times in 3.5 seconds. Whoever stops
// this midway must reset the scale, since the last line is not reached then.
Step StepMarks::Pulse() {
    const std::function<void(float)> swell = [this](float part) {
        Scale.x = Scale.y = 1 + 0.2f * std::sin(part * std::numbers::pi_v<float>);
    };
    for (int pulse = 0; pulse < 5; pulse++) co_await Tween(*this, 0.7f, swell);
    Scale = {1, 1};
}

Net::Net(Node& parent, float cellWidth)
    : Piece(parent, {.Pictures = Art("boardNet"), .Size = Vec2{1, 1} * (CellPicture * cellWidth), .Shown = false}) {}

void Net::Drop(Vec2 on, float secondsAgo) {
    MoveTo(on);
    Shown = true;
    // Falls from double size to its own in 0.15 seconds: halfway, at 0.075, the scale is 1.5.
    Scale.x = Scale.y = 2 - Progress(secondsAgo, 0.15f);
}

}  // namespace Tavrine
