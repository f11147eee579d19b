#pragma once

#include "engine/Brush.h"
#include "engine/Node.h"

namespace Tavrine {

class SimPerson;
class SimSuperPet;

// Something on the field of a mini-game. All its pictures are made ready when the card comes, shown or not, and moving
// it makes none anew. Places are read as in a drawing: y grows downward.
class Piece : public Engine::Node {
public:
    struct Options {
        std::vector<Engine::PicturePtr> Pictures;  // all that it may come to show
        Engine::Vec2 Size;
        Engine::Vec2 At;                    // of its hinge: to the right and down from the parent's upper left corner
        Engine::Vec2 Hinge = {0.5f, 0.5f};  // the point that it is placed and turned by, in parts of its size, downward
        Engine::Colour Tint = Engine::White;
        bool Shown = true;
    };
    explicit Piece(Node& parent, Options options);

    void MoveTo(Engine::Vec2 at) { Rect.Position = {at.x, -at.y}; }
    void Draw(Engine::Brush& brush) override;

    std::vector<Engine::PicturePtr> Pictures;
    int Frame = 0;  // which of them
    Engine::Colour Tint;
    bool Shown;  // the picture alone: children stay
};

// The pictures of the interface that are named so, without the "kv9_": Art("sewerPipe") is one, Art("sewerHero", 2) are
// sewerHero1 and sewerHero2.
std::vector<Engine::PicturePtr> Art(const std::string& name, int frames = 0);

Engine::PicturePtr FaceOf(const SimPerson& person);
Engine::PicturePtr FaceOf(const SimSuperPet& animal);

}  // namespace Tavrine
