#include "Planes.h"

#include <cairo.h>
#include <png.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace Tavrine::Faces {

// ---- Arithmetic

bool Plane::IsEmpty() const {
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
    for (float& own : plane.Values) own = static_cast<float>(value) - own;
    return plane;
}

Plane Union(Plane one, const Plane& other) {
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
        std::reverse(row, row + plane.Width);
    }
    return flipped;
}

Plane Shifted(const Plane& plane, int dx, int dy) {
    Plane shifted(plane.Width, plane.Height);
    for (int y = std::max(0, dy); y < plane.Height + std::min(0, dy); y++)
        for (int x = std::max(0, dx); x < plane.Width + std::min(0, dx); x++)
            shifted.At(x, y) = plane.At(x - dx, y - dy);
    return shifted;
}

// ---- Blurring

// One box blur along lines of `length` values that lie `step` apart; `lines` neighbouring ones are done together.
static void BlurLines(const float* from, float* to, int length, int step, int lines, int radius, OUTSIDE outside) {
    std::vector<double> sum(lines);
    const bool empty = outside == OUTSIDE::EMPTY;
    const auto add = [&](int place, double sign) {
        if (empty && (place < 0 || place >= length)) return;
        const float* row = from + static_cast<ptrdiff_t>(std::clamp(place, 0, length - 1)) * step;
        for (int i = 0; i < lines; i++) sum[i] += sign * row[i];
    };
    for (int place = -radius; place < radius; place++) add(place, 1);
    const double share = 1.0 / (2 * radius + 1);
    for (int place = 0; place < length; place++) {
        add(place + radius, 1);
        float* row = to + static_cast<ptrdiff_t>(place) * step;
        for (int i = 0; i < lines; i++) row[i] = static_cast<float>(sum[i] * share);
        add(place - radius, -1);
    }
}

Plane BoxBlurred(Plane plane, int radius, OUTSIDE outside) {
    Plane other(plane.Width, plane.Height);
    for (int pass = 0; pass < 3; pass++) {
        BlurLines(plane.Values.data(), other.Values.data(), plane.Height, plane.Width, plane.Width, radius, outside);
        for (int y = 0; y < plane.Height; y++) {
            const size_t row = size_t(y) * plane.Width;
            BlurLines(&other.Values[row], &plane.Values[row], plane.Width, 1, 1, radius, outside);
        }
    }
    // Sums that should be nothing leave a trace.
    for (float& value : plane.Values)
        if (std::abs(value) < 1e-7f) value = 0;
    return plane;
}

// ---- Shapes

Plane Drawn(int width, int height, View view, const std::function<void(cairo_t*)>& draw) {
    cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_A8, width, height);
    cairo_t* pen = cairo_create(surface);
    cairo_translate(pen, width / 2.0 * (1 - view.Zoom), view.Down);
    cairo_scale(pen, view.Zoom, view.Zoom);
    draw(pen);
    cairo_surface_flush(surface);
    Plane plane(width, height);
    const uint8_t* row = cairo_image_surface_get_data(surface);
    for (int y = 0; y < height; y++, row += cairo_image_surface_get_stride(surface))
        for (int x = 0; x < width; x++) plane.At(x, y) = row[x] / 255.0f;
    cairo_destroy(pen);
    cairo_surface_destroy(surface);
    return plane;
}

Plane Filled(int width, int height, const std::vector<Line>& shapes, View view) {
    return Drawn(width, height, view, [&](cairo_t* pen) {
        for (const Line& shape : shapes) {
            for (const Point& point : shape) cairo_line_to(pen, point.X, point.Y);
            cairo_close_path(pen);
            cairo_fill(pen);
        }
    });
}

Plane Stroked(int width, int height, const std::vector<Line>& lines, double lineWidth, View view) {
    return Drawn(width, height, view, [&](cairo_t* pen) {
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
    for (size_t i = 0; i < cover.Values.size(); i++) {
        const float alpha = std::clamp(cover.Values[i] * static_cast<float>(opacity), 0.0f, 1.0f);
        if (alpha == 0) continue;
        for (int part = 0; part < 4; part++) {
            float& value = Values[i * 4 + part];
            value = value * (1 - alpha) + alpha * parts[part];
        }
    }
    return *this;
}

Layer& Layer::Keep(const Plane& cover) {
    for (size_t i = 0; i < cover.Values.size(); i++)
        for (int part = 0; part < 4; part++) Values[i * 4 + part] *= std::clamp(cover.Values[i], 0.0f, 1.0f);
    return *this;
}

Layer& Layer::Lay(const Layer& above) {
    for (size_t i = 0; i < Values.size(); i++) Values[i] = Values[i] * (1 - above.Values[i | 3]) + above.Values[i];
    return *this;
}

// ---- Pixels

Pixels Finished(const Layer& layer) {
    Pixels pixels{layer.Width, layer.Height, std::vector<uint8_t>(layer.Values.size())};
    for (size_t i = 0; i < layer.Values.size(); i += 4) {
        const float alpha = layer.Values[i + 3];
        for (int part = 0; part < 3; part++)
            pixels.Bytes[i + part] = static_cast<uint8_t>(
                std::clamp(layer.Values[i + part] / std::max(alpha, 1e-5f) * 255 + 0.5f, 0.0f, 255.0f));
        pixels.Bytes[i + 3] = static_cast<uint8_t>(std::clamp(alpha * 255 + 0.5f, 0.0f, 255.0f));
    }
    return pixels;
}

Pixels Mask(const Plane& cover) {
    return Finished(Layer(cover.Width, cover.Height).Paint(cover, {1, 1, 1}));
}

Pixels Shrunk(const Pixels& pixels, int side) {
    Pixels small{side, side, std::vector<uint8_t>(size_t(side) * side * 4)};
    const double step = static_cast<double>(pixels.Width) / side;
    for (int y = 0; y < side; y++)
        for (int x = 0; x < side; x++) {
            // The mean of exactly what the new pixel covers, parts of pixels included; colours count by their opacity.
            double sum[4] = {};
            for (int j = static_cast<int>(y * step); j < std::ceil((y + 1) * step); j++)
                for (int i = static_cast<int>(x * step); i < std::ceil((x + 1) * step); i++) {
                    const double share = (std::min<double>(i + 1, (x + 1) * step) - std::max<double>(i, x * step)) *
                                         (std::min<double>(j + 1, (y + 1) * step) - std::max<double>(j, y * step));
                    const uint8_t* pixel = &pixels.Bytes[(size_t(j) * pixels.Width + i) * 4];
                    for (int part = 0; part < 3; part++) sum[part] += share * pixel[part] * pixel[3];
                    sum[3] += share * pixel[3];
                }
            uint8_t* pixel = &small.Bytes[(size_t(y) * side + x) * 4];
            for (int part = 0; part < 3 && sum[3] > 0; part++)
                pixel[part] = static_cast<uint8_t>(std::min(255.0, sum[part] / sum[3] + 0.5));
            pixel[3] = static_cast<uint8_t>(sum[3] / (step * step) + 0.5);
        }
    return small;
}

// Colours are rounded to steps of four, which nobody sees in a translucent layer and which makes the files a third
// smaller.
void WritePng(const Pixels& pixels, const std::string& path) {
    std::vector<uint8_t> bytes = pixels.Bytes;
    for (size_t i = 0; i < bytes.size(); i += 4)
        for (int part = 0; part < 3; part++)
            bytes[i + part] = bytes[i + 3] ? static_cast<uint8_t>(std::min(255, (bytes[i + part] + 2) / 4 * 4)) : 0;
    png_image png = {};
    png.version = PNG_IMAGE_VERSION;
    png.width = pixels.Width;
    png.height = pixels.Height;
    png.format = PNG_FORMAT_RGBA;
    if (!png_image_write_to_file(&png, path.c_str(), 0, bytes.data(), 0, nullptr))
        throw std::runtime_error("cannot write " + path + ": " + png.message);
}

}  // namespace Tavrine::Faces
