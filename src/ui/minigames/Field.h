#pragma once

#include "minigames/Glide.h"
#include "ui/minigames/Piece.h"

// What the games with a moving scene are made of. Places are read as in a drawing: y grows downward.
namespace Tavrine {

// The scene's window in its game: it cuts off what lies outside, and has round corners.
Engine::Node& AddField(Engine::Node& game, float top, Engine::Vec2 size);

// A layer of the scene that repeats one picture from side to side.
class Backdrop : public Engine::Node {
public:
    struct Options {
        std::string Picture;  // as for Art
        Engine::Vec2 Size;
        float Top = 0;
    };
    explicit Backdrop(Node& field, Options options);

    double Scrolled = 0;  // to the left

    void Draw(Engine::Brush& brush) override;

private:
    const Engine::PicturePtr picture;
    const Engine::Vec2 size;
};

// Any number of things of one kind, which come and go.
class Pieces : public Engine::Node {
public:
    struct Options {
        std::vector<Engine::PicturePtr> Pictures;
        Engine::Vec2 Size;
    };
    explicit Pieces(Node& field, Options options)
        : Node(field, {.Rect = Engine::Fill()}), options(std::move(options)) {}

    struct Place {
        Engine::Vec2 Middle;
        int Frame = 0;
        float Opacity = 1;
    };
    std::vector<Place> Places;

    void Draw(Engine::Brush& brush) override;

private:
    const Options options;
};

// The hero's face, which flashes red when it is hurt.
class HeroHead : public Piece {
public:
    explicit HeroHead(Node& parent, Options options);
    void ShowHurt(float secondsSince);

private:
    Piece* red;
};

Engine::Colour HeroCoat();  // the colour of its head, for a body that is drawn in white

// Copies that are turned round: drawn as they are, they are sharper and faster than a mirrored node.
enum class FLIP { SIDEWAYS, UPSIDE_DOWN };
std::vector<Engine::PicturePtr> Flipped(std::vector<Engine::PicturePtr> pictures, FLIP flip);

}  // namespace Tavrine
