#pragma once

#include <array>
#include <optional>

#include "engine/Image.h"
#include "minigames/Maze.h"
#include "ui/minigames/Piece.h"

// What the board games are put together from. Places are read as in a drawing, and most sizes are given in cells.
namespace Tavrine {

// Where a board lies on its field.
struct BoardGrid {
    Engine::Vec2 First;  // the middle of the upper left cell
    float CellWidth;

    static BoardGrid Around(Engine::Vec2 middle, const Maze& maze, float cellWidth);  // the exit counts as part of it
    Engine::Vec2 At(Engine::Vec2 place) const { return First + place * CellWidth; }
    Engine::Vec2 At(Cell cell) const;
    Engine::Vec2 Square(float cells) const { return {cells * CellWidth, cells * CellWidth}; }
};

constexpr float CellPicture = 1.6f;  // cells: pictures reach over their own

Engine::Vec2 WayOf(DIRECTION direction);  // one cell long
float AngleOf(DIRECTION direction);       // of a picture that points to the right

// A picture that never moves, by its whole name. Neighbours meet without a seam.
Engine::Image& AddScenery(Engine::Node& field, const std::string& picture, Engine::Vec2 middle, Engine::Vec2 size);
Engine::Node& AddGround(Engine::Node& game, const std::string& picture, float top, Engine::Vec2 size);

void AddHint(Engine::Node& game, float top, const std::string& text);
void AddSteeringHint(Engine::Node& game, float top);  // drag, or arrow keys
constexpr float HintGap = 30, HintHeight = 72;

// Animals lie on round, light tags, those who catch them on dark signs.
struct TokenKind {
    const char* Ground;
    float Face, FaceUp = 0;
};
constexpr TokenKind HeroTag = {"boardHero", 0.86f};
constexpr TokenKind SignOf(const char* ground) {
    return {ground, 0.8f, 0.07f};
}

// Somebody on a board. It is placed, turned and scaled round its middle, and so are its children.
class Token : public Piece {
public:
    struct Options {
        TokenKind Kind;
        std::vector<Engine::PicturePtr> Faces;  // all that it may come to show
        float CellWidth;
    };
    explicit Token(Node& parent, Options options);

    void SetShown(bool shown) { Ground.Shown = Face.Shown = shown; }

    Piece &Ground, &Face;
};

// The end of the hero's leash, which trails behind its last step.
class Leash : public Piece {
public:
    using Options = float;  // the width of a cell
    Leash(Node& parent, float cellWidth);
    void Trail(Engine::Vec2 from, std::optional<DIRECTION> lastStep);
};

// The four small arrows round a piece.
class StepMarks : public Piece {
public:
    using Options = float;  // the width of a cell
    StepMarks(Node& parent, float cellWidth);
    void Mark(Engine::Vec2 round, const std::function<bool(DIRECTION)>& isMarked);
    Engine::Step Pulse();  // a few times, then they rest

private:
    std::array<Piece*, 4> marks;
};

// The net that drops on whoever is caught.
class Net : public Piece {
public:
    using Options = float;  // the width of the cell that it covers
    Net(Node& parent, float cellWidth);
    void Drop(Engine::Vec2 on, float secondsAgo);
};

// The wall round a maze and the arrow that leads out of it. Returns the rays round that arrow, which are not shown yet.
Piece& AddBorderAndExit(Engine::Node& field, const Maze& maze, const BoardGrid& grid);
const char* NameOfSide(DIRECTION side);  // as the pictures have it

}  // namespace Tavrine
