#pragma once

#include <functional>
#include <optional>

#include "engine/Node.h"
#include "minigames/Direction.h"

namespace Tavrine {

// Lets the player pick one of a game's things, which lie under it in rows: with a click, or with the arrows and Space.
// The ring of the keyboard is there from the start or comes with the first key, and goes with the next click.
class Picker : public Engine::Node {
public:
    struct Options {
        std::vector<Engine::Rectangle> Places;  // row by row
        int Columns;
        int First = 0;                     // where the keyboard begins
        std::function<bool(int)> CanPick;  // now
        std::function<void(int)> Picked;
    };
    explicit Picker(Node& parent, Options options);

    void Move(DIRECTION direction);
    void Tapped();  // as the game hears it: only a key's tap counts here
    bool IsUnderPointer(int place) const;
    bool ShowsRing = true;

    void Draw(Engine::Brush& brush) override;

private:
    class Place;
    void Pick(int place);

    Options options;
    int ring;
    bool byKeyboard;
    std::optional<int> underPointer;
};

}  // namespace Tavrine
