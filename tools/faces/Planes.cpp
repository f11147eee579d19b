/*
 * Turns outlines into planes of cover, works on those planes, and builds coloured pictures from
 * them. Cairo draws the shapes, and its bytes become floats from 0 to 1; the arithmetic may leave
 * that range until Clip brings the values back. Layer::Paint lays a colour through a plane, and
 * layers hold colours already multiplied by their opacity, which Paint, Keep and Lay rely on.
 * Finished divides the opacity out again and rounds to bytes. Functions that combine planes or
 * layers match values by index, so both must have the same size.
 */
#include "Planes.h"

#include <cairo.h>

#include <algorithm>
#include <bit>
#include <cmath>
#include <utility>

namespace Tavrine::Faces {

// ---- Arithmetic

bool Plane::IsEmpty() const {
    // Compares with exactly 0, which is why BoxBlurred wipes out the tiny remainders of its sums.
    return std::all_of(Values.begin(), Values.end(), [](float value) { return value == 0; });
}

Plane& Plane::operator*=(const Plane& other) {
    for (size_t i = 0; i < Values.size(); i++) Values[i] *= other.Values[i];
    return *this;
}
Plane& Plane::operator*=(double factor) {
    for (float& value : Values) value *= static_cast<float>(factor);
    return *this;
}
Plane& Plane::operator+=(const Plane& other) {
    for (size_t i = 0; i < Values.size(); i++) Values[i] += other.Values[i];
    return *this;
}
Plane& Plane::operator-=(const Plane& other) {
    for (size_t i = 0; i < Values.size(); i++) Values[i] -= other.Values[i];
    return *this;
}
Plane& Plane::operator+=(double value) {
    for (float& own : Values) own += static_cast<float>(value);
    return *this;
}

Plane operator-(double value, Plane plane) {
    // Used as 1 - mask, this gives what the mask leaves free.
    for (float& own : plane.Values) own = static_cast<float>(value) - own;
    return plane;
}

Plane Union(Plane one, const Plane& other) {
    // The larger value wins instead of the sum, so overlapping soft edges do not thicken: .6 and
    // .5 give .6.
    for (size_t i = 0; i < one.Values.size(); i++) one.Values[i] = std::max(one.Values[i], other.Values[i]);
    return one;
}

Plane Clip(Plane plane) {
    for (float& value : plane.Values) value = std::clamp(value, 0.0f, 1.0f);
    return plane;
}

Plane Flipped(const Plane& plane) {
    Plane flipped = plane;
    for (int y = 0; y < plane.Height; y++) {
        const auto row = flipped.Values.begin() + size_t(y) * plane.Width;
        // On a width of 400, pixel 0 changes places with pixel 399, so the mirror line is x = 200
        // between two pixels.
        std::reverse(row, row + plane.Width);
    }
    return flipped;
}

Plane Shifted(const Plane& plane, int dx, int dy) {
    Plane shifted(plane.Width, plane.Height);
    // Positive steps go right and down. The bounds keep the reading inside as well as the writing:
    // with dy = 6 the first row written is 6, read from row 0. What moves over the edge is lost.
    for (int y = std::max(0, dy); y < plane.Height + std::min(0, dy); y++)
        for (int x = std::max(0, dx); x < plane.Width + std::min(0, dx); x++)
            shifted.At(x, y) = plane.At(x - dx, y - dy);
    return shifted;
}

// ---- Blurring

namespace {

// The part of a plane outside which it covers nothing. Most planes are a small thing on a large canvas.
struct Box {
    int Left, Top, Right, Bottom;  // the last two lie just outside
};

Box BoxOf(const Plane& plane, int margin) {
    // A float of plain 0 has no bits set, so joining the bits of a row or column shows whether
    // anything is there, negative values included.
    std::vector<uint32_t> columns(plane.Width);
    int top = plane.Height, bottom = 0;
    for (int y = 0; y < plane.Height; y++) {
        const float* row = &plane.Values[size_t(y) * plane.Width];
        uint32_t any = 0;
        for (int x = 0; x < plane.Width; x++) {
            const auto bits = std::bit_cast<uint32_t>(row[x]);
            columns[x] |= bits, any |= bits;
        }
        if (any) top = std::min(top, y), bottom = y + 1;
    }
    // An empty plane gives a box of width 0, which callers can test. The searches below also need
    // at least one column with something in it, or they would not stop.
    if (bottom == 0) return {};
    int left = 0, right = plane.Width;
    while (!columns[left]) left++;
    while (!columns[right - 1]) right--;
    return {std::max(left - margin, 0), std::max(top - margin, 0), std::min(right + margin, plane.Width),
            std::min(bottom + margin, plane.Height)};
}

// Three box blurs down the columns, all of which are done side by side.
void BlurColumns(Plane& plane, int radius, OUTSIDE outside) {
    const int width = plane.Width, height = plane.Height;
    // The box counts the row itself and radius rows on either side: radius 6 takes 13 rows.
    const float share = 1.0f / (2 * radius + 1);
    const std::vector<float> nothing(width);
    Plane blurred(width, height);
    for (int pass = 0; pass < 3; pass++) {
        const auto row = [&](int y) {
            // Rows beyond the plane are either zeros or, in the other mode, copies of the nearest
            // edge row.
            if (outside == OUTSIDE::EMPTY && (y < 0 || y >= height)) return nothing.data();
            return &std::as_const(plane).Values[size_t(std::clamp(y, 0, height - 1)) * width];
        };
        // Doubles, because the running sums are added to and taken from all the way down, and
        // rounding errors in floats would pile up.
        std::vector<double> sums(width);
        // Fills the sums with all but the last row of the first box. Each step below adds the row
        // that enters, writes the mean and takes off the row that leaves, so the cost does not
        // grow with the radius.
        for (int y = -radius; y < radius; y++)
            std::transform(sums.begin(), sums.end(), row(y), sums.begin(), std::plus());
        for (int y = 0; y < height; y++) {
            const float *enters = row(y + radius), *leaves = row(y - radius);
            float* result = &blurred.At(0, y);
            for (int x = 0; x < width; x++) {
                const double sum = sums[x] + enters[x];
                result[x] = static_cast<float>(sum) * share;
                sums[x] = sum - leaves[x];
            }
        }
        // The next pass reads what this one wrote. After the third swap the result is in the plane
        // that the caller gave.
        std::swap(plane, blurred);
    }
}

}  // namespace

Plane BoxBlurred(Plane plane, int radius, OUTSIDE outside) {
    // Three passes carry a value at most 3 * radius pixels, 18 for radius 6, so the rest of the
    // plane stays 0 and can be left alone. Where the canvas does not cut the margin, the rim of
    // the box is still empty when the last pass starts, so repeating it adds nothing.
    const auto [left, top, right, bottom] = BoxOf(plane, 3 * radius + 1);
    const int width = right - left, height = bottom - top;
    if (width == 0) return plane;
    // Rows are blurred by turning the box on its side, so that one routine serves both directions.
    Plane turned(height, width), upright(width, height);
    for (int x = 0; x < width; x++)
        for (int y = 0; y < height; y++) turned.At(y, x) = plane.At(left + x, top + y);
    BlurColumns(turned, radius, outside);
    for (int y = 0; y < height; y++)
        for (int x = 0; x < width; x++) upright.At(x, y) = turned.At(y, x);
    BlurColumns(upright, radius, outside);
    for (int y = 0; y < height; y++)
        for (int x = 0; x < width; x++)  // sums that should be nothing leave a trace
            plane.At(left + x, top + y) = std::abs(upright.At(x, y)) < 1e-7f ? 0 : upright.At(x, y);
    return plane;
}

// ---- Shapes

Plane Drawn(int width, int height, View view, const std::function<void(cairo_t*)>& draw) {
    cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_A8, width, height);
    cairo_t* pen = cairo_create(surface);
    // Zooms about the middle of the width and the top edge: at width 400 and zoom 1.5 the shift is
    // -100, and x = 200 stays at 200 * 1.5 - 100 = 200. The shift must come before the scale, or
    // it would be enlarged too.
    cairo_translate(pen, width / 2.0 * (1 - view.Zoom), view.Down);
    cairo_scale(pen, view.Zoom, view.Zoom);
    draw(pen);
    // Cairo may hold back drawing until it is flushed, and the bytes are read directly below.
    cairo_surface_flush(surface);
    Plane plane(width, height);
    const uint8_t* row = cairo_image_surface_get_data(surface);
    // Cairo pads its rows, so the step from row to row is the stride and not the width.
    for (int y = 0; y < height; y++, row += cairo_image_surface_get_stride(surface))
        for (int x = 0; x < width; x++) plane.At(x, y) = row[x] / 255.0f;
    cairo_destroy(pen);
    cairo_surface_destroy(surface);
    return plane;
}

Plane Filled(int width, int height, const std::vector<Line>& shapes, View view) {
    return Drawn(width, height, view, [&](cairo_t* pen) {
        for (const Line& shape : shapes) {
            // Without a current point cairo_line_to only moves there, so the first point needs no
            // call of its own.
            for (const Point& point : shape) cairo_line_to(pen, point.X, point.Y);
            cairo_close_path(pen);
            // Filling also clears the path. Each shape is filled alone, so overlapping shapes that
            // run in opposite directions do not cut holes in each other.
            cairo_fill(pen);
        }
    });
}

Plane Stroked(int width, int height, const std::vector<Line>& lines, double lineWidth, View view) {
    return Drawn(width, height, view, [&](cairo_t* pen) {
        // The width is in the drawing's measure and grows with the zoom: 7 at zoom 1.5 covers 10.5
        // pixels.
        cairo_set_line_width(pen, lineWidth);
        cairo_set_line_cap(pen, CAIRO_LINE_CAP_ROUND);
        for (const Line& line : lines) {
            for (const Point& point : line) cairo_line_to(pen, point.X, point.Y);
            cairo_stroke(pen);
        }
    });
}

// ---- Layers

Layer& Layer::Paint(const Plane& cover, Colour colour, double opacity) {
    const float parts[] = {float(colour.Red), float(colour.Green), float(colour.Blue), 1};
    const Box box = BoxOf(cover, 0);
    for (int y = box.Top; y < box.Bottom; y++)
        for (int x = box.Left; x < box.Right; x++) {
            // The product can exceed 1, as strengths are multiplied up by callers such as Cushion.
            const float alpha = std::clamp(cover.At(x, y) * static_cast<float>(opacity), 0.0f, 1.0f);
            float* pixel = &Values[(size_t(y) * Width + x) * 4];
            // The fourth part is 1, so opacity builds up by the same formula as colour. A red of
            // .8 at alpha .5 on an empty pixel is stored as .4 with opacity .5.
            for (int part = 0; part < 4; part++) pixel[part] = pixel[part] * (1 - alpha) + alpha * parts[part];
        }
    return *this;
}

Layer& Layer::Keep(const Plane& cover) {
    // Scales the colours along with the opacity; fading the opacity alone would make them too
    // bright when Finished divides by it.
    for (size_t i = 0; i < cover.Values.size(); i++)
        for (int part = 0; part < 4; part++) Values[i * 4 + part] *= std::clamp(cover.Values[i], 0.0f, 1.0f);
    return *this;
}

Layer& Layer::Lay(const Layer& above) {
    // i | 3 is the place of the opacity in the same pixel: 4 to 7 all give 7. The upper colours
    // already contain their opacity and are simply added.
    for (size_t i = 0; i < Values.size(); i++) Values[i] = Values[i] * (1 - above.Values[i | 3]) + above.Values[i];
    return *this;
}

// ---- Pixels

Pixels Finished(const Layer& layer) {
    Pixels pixels{layer.Width, layer.Height, std::vector<uint8_t>(layer.Values.size())};
    for (size_t i = 0; i < layer.Values.size(); i += 4) {
        const float alpha = layer.Values[i + 3];
        // Such an opacity would round to 0 anyway. Skipping it leaves the pixel all zeros and
        // avoids a division by 0.
        if (alpha < 0.5f / 255) continue;
        for (int part = 0; part < 3; part++)
            pixels.Bytes[i + part] =
                static_cast<uint8_t>(std::clamp(layer.Values[i + part] / alpha * 255 + 0.5f, 0.0f, 255.0f));
        pixels.Bytes[i + 3] = static_cast<uint8_t>(std::clamp(alpha * 255 + 0.5f, 0.0f, 255.0f));
    }
    return pixels;
}

Pixels Mask(const Plane& cover) {
    // White throughout; only the opacity carries the cover.
    Pixels pixels{cover.Width, cover.Height, std::vector<uint8_t>(cover.Values.size() * 4, 255)};
    for (size_t i = 0; i < cover.Values.size(); i++)
        pixels.Bytes[i * 4 + 3] = static_cast<uint8_t>(std::clamp(cover.Values[i] * 255 + 0.5f, 0.0f, 255.0f));
    return pixels;
}

// Every new pixel is the mean of exactly what it covers, parts of pixels included; colours count by their opacity.
Pixels Shrunk(const Pixels& pixels, int side) {
    Layer small(side, side);
    // One step serves both directions, so the picture should be square, and no smaller than the
    // new side, since split spreads a pixel over two places at most.
    const float step = static_cast<float>(pixels.Width) / side;
    // An old pixel lies in one new row or column, or with the rest of it in the next.
    const auto split = [&](int place) {
        const int first = static_cast<int>(place / step);
        // With a step of 2.667, from 400 to 150, pixel 2 starts in new pixel 0, which gets .667 of
        // it; the other .333 goes to the next.
        return std::pair(first, std::min(1.0f, (first + 1) * step - place));
    };
    for (int y = 0; y < pixels.Height; y++)
        for (int x = 0; x < pixels.Width; x++) {
            const uint8_t* pixel = &pixels.Bytes[(size_t(y) * pixels.Width + x) * 4];
            if (pixel[3] == 0) continue;
            // Brings bytes to 0 to 1, multiplies by the opacity and divides by the old pixels that
            // one new pixel covers. At step 2 an opaque pixel adds .25 of opacity, and four of
            // them make 1.
            const float weight = pixel[3] / (255 * 255 * step * step);
            const float parts[] = {pixel[0] * weight, pixel[1] * weight, pixel[2] * weight, 255 * weight};
            const auto [row, inRow] = split(y);
            const auto [column, inColumn] = split(x);
            // The second round runs only if part of the pixel is left over for the next row.
            for (int down = 0; down <= (inRow < 1); down++)
                for (int right = 0; right <= (inColumn < 1); right++) {
                    const float share = (down ? 1 - inRow : inRow) * (right ? 1 - inColumn : inColumn);
                    float* sum = &small.Values[(size_t(row + down) * side + column + right) * 4];
                    for (int part = 0; part < 4; part++) sum[part] += parts[part] * share;
                }
        }
    return Finished(small);
}

}  // namespace Tavrine::Faces
