#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "../png/Png.h"
#include "Curves.h"

typedef struct _cairo cairo_t;

namespace Tavrine::Faces {

// How much of each pixel something covers, from 0 to 1.
class Plane {
public:
    Plane(int width, int height, float value = 0)
        : Width(width), Height(height), Values(size_t(width) * height, value) {}

    int Width, Height;
    std::vector<float> Values;  // row by row from the top

    float& At(int x, int y) { return Values[size_t(y) * Width + x]; }
    float At(int x, int y) const { return Values[size_t(y) * Width + x]; }
    bool IsEmpty() const;

    Plane& operator*=(const Plane& other);
    Plane& operator*=(double factor);
    Plane& operator+=(const Plane& other);
    Plane& operator-=(const Plane& other);
    Plane& operator+=(double value);
};

inline Plane operator*(Plane one, const Plane& other) {
    return std::move(one *= other);
}
inline Plane operator*(Plane one, double factor) {
    return std::move(one *= factor);
}
inline Plane operator+(Plane one, const Plane& other) {
    return std::move(one += other);
}
inline Plane operator+(Plane one, double value) {
    return std::move(one += value);
}
inline Plane operator-(Plane one, const Plane& other) {
    return std::move(one -= other);
}
Plane operator-(double value, Plane plane);

Plane Union(Plane one, const Plane& other);
Plane Clip(Plane plane);            // into 0 to 1
Plane Flipped(const Plane& plane);  // left and right
// Moved by whole pixels; what leaves the canvas is gone.
Plane Shifted(const Plane& plane, int dx, int dy);

// Three box blurs, nearly a Gaussian. What lies outside the canvas is like its edge, or empty.
enum class OUTSIDE { LIKE_THE_EDGE, EMPTY };
Plane BoxBlurred(Plane plane, int radius, OUTSIDE outside);

// Where a drawing lies on its canvas: enlarged about the vertical middle line, then moved down.
struct View {
    double Zoom = 1, Down = 0;
};

// What the pen leaves on an empty canvas.
Plane Drawn(int width, int height, View view, const std::function<void(cairo_t*)>& draw);

// The union of closed shapes, or of lines with round ends.
Plane Filled(int width, int height, const std::vector<Line>& shapes, View view = {});
Plane Stroked(int width, int height, const std::vector<Line>& lines, double lineWidth, View view = {});

struct Colour {
    double Red, Green, Blue;  // 0 to 1
    Colour operator*(double factor) const { return {Red * factor, Green * factor, Blue * factor}; }
};

// A picture with colours of its own, kept multiplied by their opacity.
class Layer {
public:
    Layer(int width, int height) : Width(width), Height(height), Values(size_t(width) * height * 4) {}

    int Width, Height;
    std::vector<float> Values;  // red, green, blue, opacity

    Layer& Paint(const Plane& cover, Colour colour, double opacity = 1);
    Layer& Keep(const Plane& cover);
    Layer& Lay(const Layer& above);
};

Pixels Finished(const Layer& layer);
Pixels Mask(const Plane& cover);  // white; the game tints it
Pixels Shrunk(const Pixels& pixels, int side);

}  // namespace Tavrine::Faces
