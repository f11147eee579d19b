/*
 * Draws round shapes once in white and leaves the colour to the moment of drawing, so one picture
 * serves any tint. DrawRound computes the pixels, RoundShape keeps the results by radius and
 * thickness, and the boxes, frames and focus rings are built on it. SoftShadow has a store of its
 * own, because its pictures are blurred and drawn at a coarser scale.
 */
#include "ui/kit/Shapes.h"

#include <map>

#include "core/EnumTables.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {

using namespace Engine;

namespace {

constexpr float Flat = 16;  // what stretches in the middle; something of it must be left in the smallest window

// A white box with round corners in the middle of a picture. A thickness of 0 fills it. Its rows are a few runs of one
// colour, so even a large disc takes next to no memory.
Picture DrawRound(float size, float margin, float radius, float thickness) {
    const int pixels = static_cast<int>(size);
    // Half the length of a side's straight part. A filled box of radius 48 is 112 wide, so middle
    // is 56 and straight is 8, half of Flat.
    const float middle = size / 2, straight = middle - margin - radius;
    std::vector<PixelRun> runs;
    for (int y = 0; y < pixels; y++) {
        for (int x = 0; x < pixels; x++) {
            // Zero along the straight part, so that one distance formula serves sides and corners
            // alike.
            const float dx = std::max(std::abs(x + 0.5f - middle) - straight, 0.0f);
            const float dy = std::max(std::abs(y + 0.5f - middle) - straight, 0.0f);
            const float distance = std::sqrt(dx * dx + dy * dy);
            // How much of the pixel is covered: 1 from half a pixel inside the edge, 0 from half a
            // pixel outside it, and a ramp between, which smooths the curve.
            float inside = std::clamp(radius - distance + 0.5f, 0.0f, 1.0f);
            if (thickness > 0) inside -= std::clamp(radius - thickness - distance + 0.5f, 0.0f, 1.0f);
            // The factor copies the value into all four bytes: 128 becomes 0x80808080. Colour and
            // opacity thus fade together.
            const uint32_t white = static_cast<uint32_t>(std::lround(inside * 255)) * 0x01010101u;
            // Each row starts a run of its own. Testing x first also keeps back() from being
            // called while runs is still empty.
            if (x == 0 || runs.back().Pixel != white) runs.push_back({.Pixel = white});
            runs.back().End = x + 1;
        }
    }
    return {pixels, std::move(runs)};
}

}  // namespace

const Shape& RoundShape(float radius, float thickness) {
    // Callers get references into this map. They stay valid as more shapes are added, because a
    // std::map doesn't move its elements.
    static std::map<std::pair<float, float>, Shape> drawn;
    Shape& shape = drawn[{radius, thickness}];
    if (!shape.Picture) {
        // Rounded up so that the whole curve lies within the unstretched border, also for a
        // fractional radius.
        const float border = std::ceil(radius);
        shape = {std::make_shared<Picture>(DrawRound(2 * border + Flat, 0, radius, thickness)),
                 {border, border, border, border}};
    }
    return shape;
}

constexpr float RingWidth = 18, RingEdge = 4;

// A light line in a dark one: one of them shows on any ground.
static void DrawRing(Brush& brush, const Box& box, float radius, float outside) {
    // The dark pass comes first and the narrower light one over it. With outside at 18 the dark
    // line covers 0 to 18 beyond the box and the light one 4 to 14, which leaves 4 of dark on both
    // sides.
    for (const auto& [edge, colour] : {std::pair(0.0f, "deeper"), {RingEdge, "toy"}}) {
        const float reach = outside - edge;
        const Shape& shape = RoundShape(radius + reach, RingWidth - 2 * edge);
        brush.Draw(shape.Picture, {box.x - reach, box.y - reach, box.width + 2 * reach, box.height + 2 * reach},
                   UITheme::Paint(colour), shape.Border);
    }
}

void DrawFocusRing(Brush& brush, const Box& around, float radius) {
    DrawRing(brush, around, radius, RingWidth);
}

void DrawFocusRingInRow(Brush& brush, float radius) {
    DrawRing(brush, brush.Area(), radius, -RingEdge);
}

ImageOptions RoundBox(const Rectangle& rect, const Tavrine::Colour& colour, float radius) {
    return RoundFrame(rect, colour, radius, 0);
}

ImageOptions RoundFrame(const Rectangle& rect, const Tavrine::Colour& colour, float radius, float thickness) {
    const Shape& shape = RoundShape(radius, thickness);
    return {.Rect = rect, .Picture = shape.Picture, .Colour = colour, .Border = shape.Border};
}

ImageOptions SoftShadow(SHADOW shadow, float radius) {
    static constexpr struct {
        SHADOW Id;
        float Down, Blur, Strength;
    } Kinds[] = {{SHADOW::REST, 10, 30, 0.14f}, {SHADOW::LIFT, 20, 40, 0.2f}, {SHADOW::FLOAT, 40, 80, 0.35f}};
    const auto& [id, down, blur, strength] = RowIn<Kinds>(shadow);
    const Tavrine::Colour colour = shadow == SHADOW::REST ? UITheme::ColorForItem(THEME_COLOR::STATS_SHADOW) : Black;
    // For REST this is 45, for LIFT 60 and for FLOAT 120.
    const float reach = 1.5f * blur;  // to either side of the edge

    constexpr int Coarse = 5;
    static std::map<std::pair<float, float>, Shape> drawn;
    // Colour, strength and offset are applied when the shadow is drawn, so they needn't be part of
    // the key.
    Shape& shape = drawn[{radius, blur}];
    if (!shape.Picture) {
        // Room for the blur on both sides of the edge plus the corner, rounded up to whole coarse
        // pixels. REST with radius 48 gives 90 + 50 = 140, which is 28 coarse pixels.
        const float border = 2 * reach + std::ceil(radius / Coarse) * Coarse;
        const Picture sharp = DrawRound(2 * border / Coarse + Flat, reach / Coarse, radius / Coarse, 0);
        const PicturePtr soft = Blurred(sharp, blur / Coarse);
        shape = {std::make_shared<Picture>(soft->Width(), soft->Height(), soft->Pixels(), Coarse),
                 {border, border, border, border}};
    }
    // Negative insets let the shadow outgrow its parent, and down shifts it without changing its
    // size: REST sticks out 35 above and 55 below.
    return {.Rect = Fill(-reach, down - reach, -reach, -down - reach),
            .Picture = shape.Picture,
            .Colour = colour.WithAlpha(strength),
            .Border = shape.Border,
            .Solid = false};
}

}  // namespace Tavrine
