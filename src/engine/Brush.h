#pragma once

#include <string_view>

#include "engine/Colour.h"
#include "engine/Geometry.h"
#include "engine/Picture.h"
#include "engine/Text.h"

namespace Tavrine::Engine {

// The parts of a picture that keep their size while its middle stretches, in the picture's own pixels (times its
// coarseness).
struct Border {
    float Left = 0, Bottom = 0, Right = 0, Top = 0;
    bool operator==(const Border&) const = default;
};

class DrawList;
struct DrawCommand;
struct Placement;

// What a node draws itself with. Boxes lie in the node's own space: (0, 0) is its lower left corner, y grows upward.
class Brush {
public:
    void Fill(const Box& box, const Colour& colour);
    void Draw(const PicturePtr& picture, const Box& box, const Colour& tint = White, const Border& border = {});
    void Write(std::string_view text, const TextStyle& style, const Box& box);

    // For what moves in a game: it covers the same number of pixels wherever it is, so one copy serves all the way.
    void DrawMoving(const PicturePtr& picture, const Box& box, const Colour& tint = White);
    void DrawRepeated(const PicturePtr& picture, const Box& first);  // and again to its right, without a seam
    void Prepare(const PicturePtr& picture, Vec2 size, const Colour& tint = White);  // has that copy ready, unseen

    Box Area() const;  // the whole node

    // The part of the node that can be seen: a long list draws no more than this.
    Box Visible() const;

private:
    friend class Stage;
    Brush(DrawList& list, const Placement& place) : list(list), place(place) {}
    void Add(DrawCommand command, float margin);
    Box OnWholePixels(const Box& box) const;
    Colour Shown(const Colour& colour) const;

    DrawList& list;
    const Placement& place;
};

}  // namespace Tavrine::Engine
