#pragma once

#include <cmath>
#include <memory>
#include <vector>

#include "engine/Brush.h"

// What the nodes ask to be drawn, on its way to the pixels. Internal to the stage.
namespace Tavrine::Engine {

// A box of whole pixels; y grows downward here.
struct PixelBox {
    int Left = 0, Top = 0, Right = 0, Bottom = 0;

    bool operator==(const PixelBox&) const = default;
    bool IsEmpty() const { return Right <= Left || Bottom <= Top; }
    int Width() const { return Right - Left; }
    int Height() const { return Bottom - Top; }
    PixelBox And(const PixelBox& o) const {
        return {std::max(Left, o.Left), std::max(Top, o.Top), std::min(Right, o.Right), std::min(Bottom, o.Bottom)};
    }
    PixelBox With(const PixelBox& o) const {
        return {std::min(Left, o.Left), std::min(Top, o.Top), std::max(Right, o.Right), std::max(Bottom, o.Bottom)};
    }
    bool Contains(const PixelBox& o) const {
        return o.Left >= Left && o.Top >= Top && o.Right <= Right && o.Bottom <= Bottom;
    }
};

// From one flat space to another: scaled, turned and moved.
struct Transform {
    float xx = 1, xy = 0, yx = 0, yy = 1;
    Vec2 Origin;

    bool operator==(const Transform&) const = default;
    Vec2 operator()(Vec2 p) const { return Vec2{xx * p.x + xy * p.y, yx * p.x + yy * p.y} + Origin; }
    Transform operator*(const Transform& o) const {  // first the other one, then this one
        return {xx * o.xx + xy * o.yx, xx * o.xy + xy * o.yy, yx * o.xx + yy * o.yx, yx * o.xy + yy * o.yy,
                (*this)(o.Origin)};
    }
    Transform Inverse() const {
        const float d = xx * yy - xy * yx;
        if (d == 0) return {0, 0, 0, 0, {}};
        const Transform turned = {yy / d, -xy / d, -yx / d, xx / d, {}};
        return {turned.xx, turned.xy, turned.yx, turned.yy, turned(Origin) * -1};
    }
    bool IsUpright() const { return xy == 0 && yx == 0 && xx > 0 && yy < 0; }  // not turned, not mirrored
    bool IsEven() const { return IsUpright() && xx == -yy; }
    float Scale() const { return IsEven() ? xx : std::sqrt(std::abs(xx * yy - xy * yx)); }

    PixelBox Around(const Box& box, float margin = 0) const;  // every pixel that the box touches
    PixelBox Rounded(const Box& box) const;                   // an upright box in whole pixels, at least one each way
};

// Round corners that cut off what is drawn.
struct RoundClip {
    PixelBox Box;
    int Radius = 0;  // 0: none
    bool operator==(const RoundClip&) const = default;
};

// Where a node has come to lie.
struct Placement {
    Transform ToPixels;  // from its lower left corner
    Vec2 Size;
    PixelBox Clip;
    RoundClip Corners;  // of the nearest node that has any
    float Opacity = 1, Brightness = 1;
    // The scale for which pictures and letters are made. While a node grows or shrinks it stays behind, and
    // they are stretched; once the node has come to rest they are made anew.
    float SharpScale = 1;
};

struct DrawCommand {
    enum KIND { FILL, PICTURE, TEXT } Kind;
    PixelBox Bounds;  // all that it can touch; nothing is drawn outside
    RoundClip Corners;
    Transform ToPixels;
    float SharpScale;
    Engine::Box Box;
    Engine::Colour Colour;

    PicturePtr Picture;
    Engine::Border Border;

    std::shared_ptr<const TextBlock> Block;  // keeps the run
    const TextRun* Run = nullptr;
    Vec2 Pen;  // where the run begins, on its baseline
    float LetterSpacing = 0;

    bool operator==(const DrawCommand&) const = default;
};

// A picture that will be drawn soon, in so many pixels.
struct PreparedPicture {
    PicturePtr Picture;
    int Width, Height;
    Colour Tint;
};

class DrawList {
public:
    std::vector<PreparedPicture> Prepared;
    std::vector<DrawCommand> Commands;  // from back to front
    bool Restless = false;              // something is stretched and needs another frame to become sharp
};

}  // namespace Tavrine::Engine
