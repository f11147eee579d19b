/*
 * Turns what a node draws into commands on a shared list, with the node's placement worked into
 * each one. Fills, pictures and text runs all pass through one gate, which sets colour and pixel
 * bounds and drops what can't be seen. Pictures that move are first snapped to whole pixels, and a
 * copy of the same size can be asked for ahead of its first drawing. The brush holds only
 * references to list and placement, so both must outlive it.
 */
#include "engine/Brush.h"

#include <algorithm>

#include "engine/DrawList.h"
#include "engine/Fonts.h"

namespace Tavrine::Engine {

Colour Brush::Shown(const Colour& colour) const {
    return {colour.r * place.Brightness, colour.g * place.Brightness, colour.b * place.Brightness,
            colour.a * place.Opacity};
}

// The margin widens the bounds for ink that leaves the box. Bounds are cut to the clip, and a
// command that ends up fully transparent or without bounds is never listed.
void Brush::Add(DrawCommand command, float margin) {
    command.ToPixels = place.ToPixels;
    command.SharpScale = place.SharpScale;
    command.Corners = place.Corners;
    command.Colour = Shown(command.Colour);
    // A hairline's pixel may lie beside it.
    command.Bounds =
        command.ToPixels.Around(command.Box, margin).With(command.ToPixels.Rounded(command.Box)).And(place.Clip);
    if (command.Colour.a > 0 && !command.Bounds.IsEmpty()) list.Commands.push_back(std::move(command));
}

void Brush::Fill(const Box& box, const Colour& colour) {
    Add({.Kind = DrawCommand::FILL, .Box = box, .Colour = colour}, 0);
}

void Brush::Draw(const PicturePtr& picture, const Box& box, const Colour& tint, const Border& border) {
    if (!picture) return;
    Add({.Kind = DrawCommand::PICTURE, .Box = box, .Colour = tint, .Picture = picture, .Border = border}, 0);
}

// Corner and size are rounded separately. If both edges were rounded instead, the width could
// change by a pixel as the picture moves. At scale 1.5 a width of 33 is 49.5 pixels, becomes 50,
// and comes back as 33.33 units wherever the box lies.
Box Brush::OnWholePixels(const Box& box) const {
    if (!place.ToPixels.IsEven()) return box;
    const float scale = place.ToPixels.Scale();
    const Vec2 corner = place.ToPixels({box.x, box.y});
    const Vec2 moved = place.ToPixels.Inverse()({std::round(corner.x), std::round(corner.y)});
    return {moved.x, moved.y, std::round(box.width * scale) / scale, std::round(box.height * scale) / scale};
}

void Brush::DrawMoving(const PicturePtr& picture, const Box& box, const Colour& tint) {
    Draw(picture, OnWholePixels(box), tint);
}

void Brush::DrawRepeated(const PicturePtr& picture, const Box& first) {
    // Stepping by the rounded width makes each copy start where the last one ended. A width that
    // rounds to zero would never advance, so the loop then draws nothing.
    for (Box box = OnWholePixels(first); box.width > 0 && box.x < place.Size.x; box.x += box.width) Draw(picture, box);
}

void Brush::Prepare(const PicturePtr& picture, Vec2 size, const Colour& tint) {
    if (!picture || place.SharpScale != place.ToPixels.Scale()) return;  // it has no size to rest at yet
    const auto pixels = [&](float units) {
        return std::max(1, static_cast<int>(std::round(units * place.SharpScale)));
    };
    // The size is at least one pixel each way, and the tint goes through the same dimming as in a
    // real drawing, so that the two agree.
    list.Prepared.push_back({picture, pixels(size.x), pixels(size.y), Shown(tint)});
}

void Brush::Write(std::string_view text, const TextStyle& style, const Box& box) {
    // A text may be higher than its box, but not by more than the whole stage.
    constexpr float Far = 2208;
    // Only the height decides whether the text is skipped before the costly layout. Sideways the
    // clip is left wide open here, and each run is tested on its own in Add.
    if (text.empty() || place.ToPixels.Around({box.x, box.y - Far, box.width, box.height + 2 * Far}, 0)
                            .And({-100000, place.Clip.Top, 100000, place.Clip.Bottom})
                            .IsEmpty()) {
        return;
    }
    const auto block = LayOutText(text, style, box.width);
    // This is negative when the text is higher than its box. With a box of 100 and a block of 140,
    // middle alignment starts the text 20 above the box and ends it 20 below, while top alignment
    // lets all 40 hang out below.
    const float spare = box.height - block->Height;
    const float top = box.Top() - (style.Vertical == VERTICAL_ALIGNMENT::TOP      ? 0
                                   : style.Vertical == VERTICAL_ALIGNMENT::MIDDLE ? spare / 2
                                                                                  : spare);
    for (const TextLine& line : block->Lines) {
        const float room = box.width - line.Width * block->Scale;
        const float left = box.x + (style.Alignment == TextAlignmentEnum::left     ? 0
                                    : style.Alignment == TextAlignmentEnum::center ? room / 2
                                                                                   : room);
        for (const TextRun& run : line.Runs) {
            // The pen stands on the baseline. Layout measures are multiplied by the block's scale
            // to become units of the node.
            const Vec2 pen = {left + run.x * block->Scale, top - line.Baseline * block->Scale};
            const float size = run.Size * block->Scale, width = run.Width * block->Scale;
            const Box around = {pen.x, pen.y - Fonts::Descent * size, width, (Fonts::Ascent + Fonts::Descent) * size};
            // Slanted letters lean out of their width, accents of their height.
            Add({.Kind = DrawCommand::TEXT,
                 .Box = around,
                 .Colour = run.Colour,
                 .Block = block,
                 .Run = &run,
                 .Pen = pen,
                 .LetterSpacing = style.LetterSpacing * block->Scale},
                size * place.ToPixels.Scale() / 4 + 1);
            if (run.Underlined) Fill({pen.x, pen.y - 0.14f * size, width, 0.06f * size}, run.Colour);
        }
    }
}

Box Brush::Area() const {
    return {0, 0, place.Size.x, place.Size.y};
}

// Brings two opposite corners of the clip back from pixels into the node's space. They are sorted
// because a mirrored node swaps them, then held inside the node: a clip from -50 to 120 on a node
// 200 wide gives 0 to 120, and one wholly outside gives no size.
Box Brush::Visible() const {
    const Transform back = place.ToPixels.Inverse();
    const auto at = [](int x, int y) { return Vec2{static_cast<float>(x), static_cast<float>(y)}; };
    const Vec2 corners[] = {back(at(place.Clip.Left, place.Clip.Bottom)), back(at(place.Clip.Right, place.Clip.Top))};
    const Vec2 low = {std::clamp(std::min(corners[0].x, corners[1].x), 0.0f, place.Size.x),
                      std::clamp(std::min(corners[0].y, corners[1].y), 0.0f, place.Size.y)};
    const Vec2 high = {std::clamp(std::max(corners[0].x, corners[1].x), 0.0f, place.Size.x),
                       std::clamp(std::max(corners[0].y, corners[1].y), 0.0f, place.Size.y)};
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

}  // namespace Tavrine::Engine
