/*
 * Draws the stage into a block of 32-bit pixels and touches only what changed since the last
 * frame. Renderer::Draw collects a list of commands, compares it with the list drawn before and
 * gathers the differences in a Region. It then finds the topmost command that hides all below it,
 * and hands that one and those above it to a Canvas, with the target clipped to the changed part.
 * Canvas draws through pixman, except for packed pictures, whose runs it writes to memory itself.
 * SetSize or DrawInto must come before the first Draw, since they make the target.
 */
#include "engine/Renderer.h"

#include <SDL_surface.h>
#include <pixman.h>

#include <algorithm>
#include <array>
#include <optional>
#include <utility>

#include "engine/Fonts.h"
#include "engine/Stage.h"

namespace Tavrine::Engine {

namespace {

// A set of pixels, as a few boxes.
class Region {
public:
    Region() { pixman_region32_init(&region); }
    ~Region() { pixman_region32_fini(&region); }
    Region(const Region&) = delete;
    Region& operator=(const Region&) = delete;

    void Add(const PixelBox& box) {
        if (!box.IsEmpty()) pixman_region32_union_rect(&region, &region, box.Left, box.Top, box.Width(), box.Height());
    }
    void SetToPartIn(Region& other, const PixelBox& box) {
        pixman_region32_intersect_rect(&region, &other.region, box.Left, box.Top, box.Width(), box.Height());
    }
    void CutOff(const RoundClip& corners) {
        const auto& [box, radius] = corners;
        // The straight middle; the loop adds one box for each row of the rounded ends. Regions
        // hold whole pixels, so the corners have steps and no soft edge.
        std::vector<pixman_box32_t> rows = {{box.Left, box.Top + radius, box.Right, box.Bottom - radius}};
        for (int y = 0; y < radius; y++) {
            // `up` is the height of the row's middle above the centre of the circle. For a radius
            // of 4 the insets are 2.06, 0.88, 0.29 and 0.03, so the rows lose 2, 1, 0 and 0 pixels
            // at each end.
            const double up = radius - y - 0.5, inset = radius - std::sqrt(radius * radius - up * up);
            const int cut = static_cast<int>(std::lround(inset));
            rows.push_back({box.Left + cut, box.Top + y, box.Right - cut, box.Top + y + 1});
            rows.push_back({box.Left + cut, box.Bottom - y - 1, box.Right - cut, box.Bottom - y});
        }
        pixman_region32_t inside;
        pixman_region32_init_rects(&inside, rows.data(), static_cast<int>(rows.size()));
        pixman_region32_intersect(&region, &region, &inside);
        pixman_region32_fini(&inside);
    }
    bool IsEmpty() { return !pixman_region32_not_empty(&region); }
    PixelBox Extents() { return From(*pixman_region32_extents(&region)); }
    std::vector<PixelBox> Boxes() {
        int count = 0;
        const pixman_box32_t* boxes = pixman_region32_rectangles(&region, &count);
        std::vector<PixelBox> all;
        for (int i = 0; i < count; i++) all.push_back(From(boxes[i]));
        return all;
    }
    pixman_region32_t* Get() { return &region; }

private:
    static PixelBox From(const pixman_box32_t& box) { return {box.x1, box.y1, box.x2, box.y2}; }
    pixman_region32_t region;
};

void AddDifferences(Region& region, const std::vector<DrawCommand>& before, const std::vector<DrawCommand>& now) {
    // Cuts off what both lists share at the start and at the end. From A B C to A X B C only X is
    // left, although B and C moved up by one place.
    size_t same = 0;
    while (same < before.size() && same < now.size() && before[same] == now[same]) same++;
    size_t beforeEnd = before.size(), nowEnd = now.size();
    while (beforeEnd > same && nowEnd > same && before[beforeEnd - 1] == now[nowEnd - 1]) beforeEnd--, nowEnd--;
    // With equally many left, commands are compared place by place and equal ones skipped.
    // Otherwise places mean nothing, and all that is left counts as changed.
    const bool paired = beforeEnd == nowEnd;
    for (size_t i = same; i < std::max(beforeEnd, nowEnd); i++) {
        if (paired && before[i] == now[i]) continue;
        // Both places are marked: the old one must show again what lies behind it, the new one
        // gets painted.
        if (i < beforeEnd) region.Add(before[i].Bounds);
        if (i < nowEnd) region.Add(now[i].Bounds);
    }
}

bool IsOpaque(const DrawCommand& command) {
    // Renderer::Draw skips what lies below such a command, so a yes must mean that it covers its
    // whole Bounds. Turned edges, round corners and text let something through.
    return command.Colour.a >= 1 && command.ToPixels.IsUpright() && command.Corners.Radius == 0 &&
           (command.Kind == DrawCommand::FILL || (command.Kind == DrawCommand::PICTURE && command.Picture->IsOpaque()));
}

pixman_color_t ToPixman(const Colour& colour) {
    const auto part = [&](float value) {
        return static_cast<uint16_t>(std::lround(std::clamp(value, 0.0f, 1.0f) * 65535));
    };
    const float a = std::clamp(colour.a, 0.0f, 1.0f);
    return {part(colour.r * a), part(colour.g * a), part(colour.b * a), part(a)};
}

PixmanImage Solid(const Colour& colour) {
    const pixman_color_t parts = ToPixman(colour);
    return {pixman_image_create_solid_fill(&parts), pixman_image_unref};
}

// Tells an image, for as long as this lives, that it is to be drawn transformed: which of its places each
// pixel shows.
class Transformed {
public:
    Transformed(pixman_image_t* image, const Transform& toImage, pixman_filter_t filter) : image(image) {
        const auto fixed = [](float value) { return static_cast<pixman_fixed_t>(std::lround(value * 65536.0)); };
        const pixman_transform_t matrix = {{{fixed(toImage.xx), fixed(toImage.xy), fixed(toImage.Origin.x)},
                                            {fixed(toImage.yx), fixed(toImage.yy), fixed(toImage.Origin.y)},
                                            {0, 0, fixed(1)}}};
        pixman_image_set_transform(image, &matrix);
        pixman_image_set_filter(image, filter, nullptr, 0);
    }
    // The image is used again afterwards: DrawSliced takes up to nine pieces from one, and an
    // unscaled piece after a stretched one would come out stretched as well.
    ~Transformed() {
        pixman_image_set_transform(image, nullptr);
        pixman_image_set_filter(image, PIXMAN_FILTER_NEAREST, nullptr, 0);
    }
    Transformed(const Transformed&) = delete;
    Transformed& operator=(const Transformed&) = delete;

private:
    pixman_image_t* image;
};

// All four parts of a pixel times `factor` / 255.
uint32_t Times(uint32_t pixel, uint32_t factor) {
    const auto two = [factor](uint32_t parts) {
        // Two parts share a number, each with a free byte above it. 255 * 255 + 128 = 65153 still
        // fits into 16 bits, so nothing runs over into the other part.
        const uint32_t product = (parts & 0xFF00FF) * factor + 0x800080;
        // Divides by 255 with rounding, but without a division: 200 times 128 gives 25728 with the
        // half added, and (25728 + 100) >> 8 is 100.
        return (product + (product >> 8 & 0xFF00FF)) >> 8 & 0xFF00FF;
    };
    return two(pixel >> 8) << 8 | two(pixel);
}

// Lays one colour over a piece of a row. What lies there is mostly flat as well.
void Cover(uint32_t* from, uint32_t* to, uint32_t pixel) {
    const uint32_t through = 255 - (pixel >> 24);
    if (through == 255) return;
    if (through == 0) return std::fill(from, to, pixel);
    while (from < to) {
        // The mix is worked out once for each stretch of equal pixels. Since colours are
        // multiplied by opacity, a part of `pixel` and what shines through add up to 255 at most,
        // so no part spills into the next.
        const uint32_t below = *from, mixed = pixel + Times(below, through);
        while (from < to && *from == below) *from++ = mixed;
    }
}

class Canvas {
public:
    Canvas(pixman_image_t* target, ScaledPictures& scaled) : target(target), scaled(scaled) {}

    // The target is clipped to that part already.
    void Draw(const DrawCommand& command, Region& part) {
        switch (command.Kind) {
            case DrawCommand::FILL:
                DrawFill(command);
                break;
            case DrawCommand::PICTURE:
                DrawPicture(command, part);
                break;
            case DrawCommand::TEXT:
                DrawText(command);
                break;
        }
    }

private:
    void Fill(const PixelBox& box, const Colour& colour) {
        const pixman_color_t parts = ToPixman(colour);
        const pixman_box32_t area = {box.Left, box.Top, box.Right, box.Bottom};
        pixman_image_fill_boxes(colour.a >= 1 ? PIXMAN_OP_SRC : PIXMAN_OP_OVER, target, &parts, 1, &area);
    }

    void Put(pixman_image_t* image, int fromX, int fromY, const PixelBox& to, float opacity, bool opaque = false) {
        // Only the mask's opacity counts. With a mask the picture must be blended even if it is
        // opaque itself: replacing would lose what should shine through.
        const PixmanImage mask = opacity < 1 ? Solid({0, 0, 0, opacity}) : nullptr;
        pixman_image_composite32(opaque && !mask ? PIXMAN_OP_SRC : PIXMAN_OP_OVER, image, mask.get(), target, fromX,
                                 fromY, 0, 0, to.Left, to.Top, to.Width(), to.Height());
    }

    void DrawFill(const DrawCommand& command) {
        if (command.ToPixels.IsUpright()) return Fill(command.ToPixels.Rounded(command.Box), command.Colour);
        const auto corner = [&](float x, float y) {
            const Vec2 place = command.ToPixels({x, y});
            return pixman_point_fixed_t{pixman_double_to_fixed(place.x), pixman_double_to_fixed(place.y)};
        };
        const Box& box = command.Box;
        // A turned box as two triangles that share a diagonal. The mask of 8 bits gives them soft
        // edges, where an upright box is rounded to whole pixels.
        const pixman_triangle_t halves[] = {
            {corner(box.x, box.y), corner(box.Right(), box.y), corner(box.Right(), box.Top())},
            {corner(box.x, box.y), corner(box.Right(), box.Top()), corner(box.x, box.Top())}};
        pixman_composite_triangles(PIXMAN_OP_OVER, Solid(command.Colour).get(), target, PIXMAN_a8, 0, 0, 0, 0, 2,
                                   halves);
    }

    void DrawPicture(const DrawCommand& command, Region& part) {
        const Box& box = command.Box;
        if (command.ToPixels.IsUpright()) {
            const PixelBox to = command.ToPixels.Rounded(box);
            if (command.Border != Border()) return DrawSliced(command, to, command.ToPixels.Scale());
            if (ScaledPictures::StaysPacked(*command.Picture, to.Width(), to.Height())) {
                const PicturePtr runs = scaled.GetPacked(command.Picture, to.Width(), to.Height(), command.Colour);
                // DrawRuns writes to memory past pixman's clip, so it gets the boxes of the
                // clipped part one by one, each cut to the picture's own place.
                for (const PixelBox& piece : part.Boxes()) DrawRuns(*runs, to, piece.And(to), command.Colour.a);
                return;
            }
            if (command.SharpScale == command.ToPixels.Scale()) {
                const PixmanImage image = scaled.Get(command.Picture, to.Width(), to.Height(), command.Colour);
                return Put(image.get(), 0, 0, to, command.Colour.a, command.Picture->IsOpaque());
            }
        }

        // Turned, mirrored or on its way to another size: drawn upright first, then bent into its place.
        const int width = std::max(1, Whole(std::abs(box.width) * command.SharpScale));
        const int height = std::max(1, Whole(std::abs(box.height) * command.SharpScale));
        PixmanImage image;
        if (command.Border == Border()) {
            image = scaled.Get(command.Picture, width, height, command.Colour);
        } else {
            image = {pixman_image_create_bits(PIXMAN_a8r8g8b8, width, height, nullptr, 0), pixman_image_unref};
            DrawCommand upright = command;
            // The opacity is applied once, when the finished image is put on the target.
            upright.Colour.a = 1;
            Canvas(image.get(), scaled).DrawSliced(upright, {0, 0, width, height}, command.SharpScale);
        }
        // From image pixels to the command's box, whose y axis points up while image rows run
        // down. A box 100 wide drawn 200 pixels wide gives 0.5 for each pixel.
        const Transform toBox = {box.width / width, 0, 0, -box.height / height, {box.x, box.Top()}};
        // pixman goes through the pixels of the target and asks where each lies in the image,
        // hence the inverse.
        const Transform toImage = (command.ToPixels * toBox).Inverse();
        const Transformed bent(image.get(), toImage, PIXMAN_FILTER_BILINEAR);
        // The transform starts from target coordinates, so the source corner is given in them too
        // and equals the target corner.
        Put(image.get(), command.Bounds.Left, command.Bounds.Top, command.Bounds, command.Colour.a);
    }

    // A piece of the packed picture that lies at `place`.
    void DrawRuns(const Picture& picture, const PixelBox& place, const PixelBox& piece, float opacity) {
        if (piece.IsEmpty()) return;
        const auto alpha = static_cast<uint32_t>(Whole(std::min(opacity, 1.0f) * 255));
        for (int y = piece.Top; y < piece.Bottom; y++) {
            uint32_t* row = pixman_image_get_data(target) + y * (pixman_image_get_stride(target) / 4);
            int x = piece.Left;
            // Starts at the row's first run and passes those that end left of the piece. The last
            // run ends at the picture's width, which the piece must not exceed, or the loop would
            // leave the row. With the picture at 10, a piece from 15 to 30 and runs ending at 3, 8
            // and 20, it covers 15 to 18 and 18 to 30.
            for (const PixelRun* run = picture.RunsOfRow(y - place.Top); x < piece.Right; run++) {
                const int end = std::min(place.Left + run->End, piece.Right);
                if (end > x)
                    Cover(row + std::exchange(x, end), row + end, alpha == 255 ? run->Pixel : Times(run->Pixel, alpha));
            }
        }
    }

    // The corners keep their size, the edges grow along, and the middle fills the rest. On the way to another scale
    // the corners are stretched too.
    void DrawSliced(const DrawCommand& command, const PixelBox& to, float scale) {
        const Picture& picture = *command.Picture;
        const Border& border = command.Border;
        // One copy of a soft one serves cards of all sizes.
        const int coarseness = picture.Coarseness();
        // Rounded up to a power of two, 1.3 to 2 for example, so that many scales share one copy.
        const float sharp = coarseness > 1 ? std::exp2(std::ceil(std::log2(command.SharpScale))) : command.SharpScale;
        const int width = std::max(1, Whole(picture.Width() * coarseness * sharp)),
                  height = std::max(1, Whole(picture.Height() * coarseness * sharp));
        const PixmanImage image = scaled.Get(command.Picture, width, height, command.Colour);

        // Where the picture is cut, and where the cuts lie in the box. One that is too small squeezes the
        // corners. Rounding must not put the second cut before the first, or one column would be painted twice.
        const auto cuts = [scale, sharp](int size, int room, float before, float after) {
            const int first = Whole(before * scale), last = Whole(after * scale);
            const float squeeze = first + last > room ? static_cast<float>(room) / (first + last) : 1;
            const auto cut = [](int whole, int begin, int end) {
                // Two borders of 12 in a room of 15 are squeezed by 0.625 to 7.5, and both round
                // to 8. The second cut would then be at 7, so it is moved to 8 and the middle is
                // empty.
                return std::array{0, begin, std::max(begin, whole - end), whole};
            };
            return std::pair(cut(size, Whole(before * sharp), Whole(after * sharp)),
                             cut(room, Whole(first * squeeze), Whole(last * squeeze)));
        };
        const auto [fromX, toX] = cuts(width, to.Width(), border.Left, border.Right);
        const auto [fromY, toY] = cuts(height, to.Height(), border.Top, border.Bottom);
        for (int row = 0; row < 3; row++) {
            for (int column = 0; column < 3; column++) {
                const PixelBox from = {fromX[column], fromY[row], fromX[column + 1], fromY[row + 1]};
                const PixelBox part = {to.Left + toX[column], to.Top + toY[row], to.Left + toX[column + 1],
                                       to.Top + toY[row + 1]};
                DrawSlice(image.get(), from, part, command.Colour.a);
            }
        }
    }

    void DrawSlice(pixman_image_t* image, const PixelBox& from, const PixelBox& to, float opacity) {
        if (from.IsEmpty() || to.IsEmpty()) return;
        if (from.Width() == to.Width() && from.Height() == to.Height()) {
            return Put(image, from.Left, from.Top, to, opacity);
        }
        if (const auto colour = OnlyColour(image, from)) return Fill(to, colour->WithAlpha(colour->a * opacity));
        const float x = static_cast<float>(from.Width()) / to.Width(),
                    y = static_cast<float>(from.Height()) / to.Height();
        // Chosen so that to.Left falls on from.Left: 10 columns from 6 on, stretched to 40 at 100,
        // give a step of 0.25 and an origin of -19. Pixel 139 has its middle at 15.875, still
        // inside the piece. A smooth filter would mix in neighbours of the piece at its edges.
        const Vec2 origin = {from.Left - to.Left * x, from.Top - to.Top * y};
        const Transformed stretched(image, {x, 0, 0, y, origin}, PIXMAN_FILTER_NEAREST);
        Put(image, to.Left, to.Top, to, opacity);
    }

    // Most surfaces are flat in the middle, and a flat one is filled much faster than it is stretched.
    static std::optional<Colour> OnlyColour(pixman_image_t* image, const PixelBox& part) {
        const uint32_t* pixels = pixman_image_get_data(image);
        const int stride = pixman_image_get_stride(image) / 4;
        const uint32_t first = pixels[part.Top * stride + part.Left];
        for (int y = part.Top; y < part.Bottom; y++) {
            const uint32_t* row = pixels + y * stride;
            if (!std::all_of(row + part.Left, row + part.Right, [first](uint32_t p) { return p == first; })) return {};
        }
        const float a = (first >> 24) / 255.0f;
        // Pixels are multiplied by opacity, but a Colour is not, and ToPixman will multiply again.
        // Dividing takes it out, which can't be done for an opacity of 0.
        if (a == 0) return Clear;
        return Colour{(first >> 16 & 255) / 255.0f / a, (first >> 8 & 255) / 255.0f / a, (first & 255) / 255.0f / a, a};
    }

    void DrawText(const DrawCommand& command) {
        const TextRun& run = *command.Run;
        if (command.LetterSpacing == 0) return DrawLetters(command, run.Text, command.Pen);
        Vec2 pen = command.Pen;
        const float size = run.Size * command.Block->Scale;
        // Letters are placed one by one. A letter is a lead byte and the bytes of the form
        // 10xxxxxx behind it, as UTF-8 has it, so é with its two bytes stays whole.
        for (size_t i = 0; i < run.Text.size();) {
            size_t end = i + 1;
            while (end < run.Text.size() && (run.Text[end] & 0xC0) == 0x80) end++;
            const std::string letter = run.Text.substr(i, end - i);
            DrawLetters(command, letter, pen);
            pen.x += Fonts::WordWidth(run.Font, letter) * size + command.LetterSpacing;
            i = end;
        }
    }

    void DrawLetters(const DrawCommand& command, const std::string& text, Vec2 pen) {
        const float scale = command.SharpScale;
        const Fonts::Mask* mask =
            Fonts::DrawText(command.Run->Font, command.Run->Size * command.Block->Scale * scale, text);
        if (!mask) return;
        const SDL_Surface& surface = *mask->Surface;
        // Wraps the surface's memory without copying it, so this image may only be used while the
        // mask lives.
        const PixmanImage letters(
            pixman_image_create_bits_no_clear(PIXMAN_a8, surface.w, surface.h, static_cast<uint32_t*>(surface.pixels),
                                              surface.pitch),
            pixman_image_unref);
        const PixmanImage ink = Solid(command.Colour);
        const auto put = [&](int fromX, int fromY, const PixelBox& to) {
            pixman_image_composite32(PIXMAN_OP_OVER, ink.get(), letters.get(), target, 0, 0, fromX, fromY, to.Left,
                                     to.Top, to.Width(), to.Height());
        };
        if (command.ToPixels.IsEven() && command.ToPixels.Scale() == scale) {
            const Vec2 at = command.ToPixels(pen);
            const int left = Whole(at.x) - mask->Left, top = Whole(at.y) - mask->Baseline;
            return put(0, 0, {left, top, left + surface.w, top + surface.h});
        }
        // Puts the upper left corner of the mask beside the pen: at scale 2, with Left 1 and
        // Baseline 20, it lies 0.5 to the left and 10 above. The rest goes as for bent pictures.
        const Transform toPen = {1 / scale, 0, 0, -1 / scale, pen + Vec2{-mask->Left / scale, mask->Baseline / scale}};
        const Transformed bent(letters.get(), (command.ToPixels * toPen).Inverse(), PIXMAN_FILTER_BILINEAR);
        put(command.Bounds.Left, command.Bounds.Top, command.Bounds);
    }

    static int Whole(float value) { return static_cast<int>(std::lround(value)); }

    pixman_image_t* target;
    ScaledPictures& scaled;
};

}  // namespace

void Renderer::SetSize(int newWidth, int newHeight) {
    pixels.assign(static_cast<size_t>(newWidth) * newHeight, 0xFF000000);
    DrawInto(pixels.data(), newWidth, newHeight, newWidth * 4);
}

void Renderer::DrawInto(uint32_t* first, int newWidth, int newHeight, int bytesPerRow) {
    // Beside the packed ones, the fullest screens show pictures of less than one and a half times their own area.
    if (newWidth != width) scaled = ScaledPictures(std::max<size_t>(4 << 20, size_t{6} * newWidth * newHeight));
    width = newWidth;
    height = newHeight;
    target = {pixman_image_create_bits_no_clear(PIXMAN_x8r8g8b8, width, height, first, bytesPerRow),
              pixman_image_unref};
    // Nothing is known about what the new memory shows, so the next Draw paints all of it.
    valid = false;
}

std::vector<PixelBox> Renderer::Draw(Stage& stage, bool atRest) {
    DrawList now;
    now.Commands.reserve(drawn.Commands.size());
    stage.Collect(now, width / StageWidth, atRest);
    for (const PreparedPicture& soon : now.Prepared) scaled.Prepare(soon.Picture, soon.Width, soon.Height, soon.Tint);

    const PixelBox everything = {0, 0, width, height};
    Region changed;
    if (valid) {
        AddDifferences(changed, drawn.Commands, now.Commands);
        changed.SetToPartIn(changed,
                            everything);  // the stage may be a row higher, and pixman fills whatever it is told
    } else {
        changed.Add(everything);
    }
    valid = true;
    // The old list goes last: the new one was compared with what it holds.
    std::swap(drawn, now);
    if (changed.IsEmpty()) return {};

    // What lies below something opaque needn't be drawn.
    const PixelBox all = changed.Extents();
    // Looks from the top down for a command that hides the whole changed area. Of commands 0 to 5,
    // with number 3 such a one, this stops at 4, and the step back below starts drawing at 3. At 0
    // there is none, and the changed area is painted black first.
    size_t first = drawn.Commands.size();
    while (first > 0 && !(IsOpaque(drawn.Commands[first - 1]) && drawn.Commands[first - 1].Bounds.Contains(all)))
        first--;

    if (first == 0) {
        pixman_image_set_clip_region32(target.get(), changed.Get());
        const pixman_color_t black = {0, 0, 0, 0xFFFF};
        const pixman_box32_t area = {0, 0, width, height};
        pixman_image_fill_boxes(PIXMAN_OP_SRC, target.get(), &black, 1, &area);
    } else {
        first--;
    }
    Canvas canvas(target.get(), scaled);
    Region part;
    for (size_t i = first; i < drawn.Commands.size(); i++) {
        const DrawCommand& command = drawn.Commands[i];
        // Each command is clipped to where it meets the changes. Without this, half-transparent
        // ones would be laid a second time over pixels that were not repainted.
        part.SetToPartIn(changed, command.Bounds);
        if (command.Corners.Radius > 0) part.CutOff(command.Corners);
        if (part.IsEmpty()) continue;
        pixman_image_set_clip_region32(target.get(), part.Get());
        canvas.Draw(command, part);
    }
    return changed.Boxes();
}

}  // namespace Tavrine::Engine
