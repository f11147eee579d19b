/*
 * Turns a few given points into dense curves and reshapes such curves, as plain values with no
 * state kept between calls. Smooth, Soft, Bezier and Ellipse make the dense lists by stepping
 * along cubic pieces or an angle. Resampled spaces a list evenly, and Part, Between and Ribbon
 * rest on that, so an index stands for a share of the length. Where a share is divided by count -
 * 1, callers must ask for at least two points.
 */
#include "Curves.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <numbers>

namespace Tavrine::Faces {

constexpr double Pull = 0.36;  // of a curve's handles, in shares of the way to the next point

double Point::Length() const {
    return std::hypot(X, Y);
}

Line Moved(Line line, Point way) {
    // The sum is a new Point whose Round is back at 1, so roundness meant for Soft is lost here,
    // while Mirrored and Reversed keep it.
    for (Point& point : line) point = point + way;
    return line;
}

Line Reversed(Line line) {
    std::reverse(line.begin(), line.end());
    return line;
}

Line Joined(std::initializer_list<Line> lines) {
    Line all;
    for (const Line& line : lines) all.insert(all.end(), line.begin(), line.end());
    return all;
}

Line Mirrored(Line line, double axis) {
    for (Point& point : line) point.X = 2 * axis - point.X;
    return line;
}

Line Turned(Line line, Point middle, double angle, double grow) {
    const double c = std::cos(angle) * grow, s = std::sin(angle) * grow;
    for (Point& point : line) {
        const Point way = point - middle;
        point = middle + Point{way.X * c - way.Y * s, way.X * s + way.Y * c};
    }
    return line;
}

Point Middle(const Line& line) {
    Point sum;
    for (const Point& point : line) sum = sum + point;
    return sum * (1.0 / line.size());
}

Line Shrunk(Line line, double share) {
    const Point middle = Middle(line);
    for (Point& point : line) point = point * share + middle * (1 - share);
    return line;
}

static Point Cubic(Point a, Point b, Point c, Point d, double t) {
    const double u = 1 - t;
    return a * (u * u * u) + b * (3 * u * u * t) + c * (3 * u * t * t) + d * (t * t * t);
}

Line Smooth(const Line& points, bool closed) {
    constexpr int Steps = 10;
    const int count = static_cast<int>(points.size());
    // Further down, bend takes the tangent next to an end from an inner point, which two points
    // don't have; they stay a straight line.
    if (count < 3 && !closed) return points;
    std::vector<Point> tangents(count);
    for (int i = 0; i < count; i++) {
        const Point before = i > 0 ? points[i - 1] : closed ? points[count - 1] : points[0];
        const Point after = i + 1 < count ? points[i + 1] : closed ? points[0] : points[count - 1];
        const Point way = after - before;
        tangents[i] = way * (1 / std::max(way.Length(), 1e-6));
    }
    if (!closed) {
        // Mirrors the inner neighbour's tangent at the chord, so the last piece leaves and arrives
        // at equal angles, as an arc does. With chord (1, 0) and tangent (.6, .8), `along` is .6
        // and the end gets (.6, -.8). The sign keeps the chord running in the curve's direction at
        // both ends.
        const auto bend = [&](int end, int near, double sign) {
            Point chord = (points[near] - points[end]) * sign;
            chord = chord * (1 / std::max(chord.Length(), 1e-6));
            const double along = chord.X * tangents[near].X + chord.Y * tangents[near].Y;
            tangents[end] = chord * (2 * along) - tangents[near];
        };
        bend(0, 1, 1);
        bend(count - 1, count - 2, -1);
    }
    Line line;
    for (int i = 0; i < (closed ? count : count - 1); i++) {
        const int j = (i + 1) % count;
        const double pull = (points[j] - points[i]).Length() * Pull;
        // Stops short of t = 1, because the next piece starts with that point; an open curve adds
        // its last one below. Four points give 31 open and 40 closed.
        for (int step = 0; step < Steps; step++)
            line.push_back(Cubic(points[i], points[i] + tangents[i] * pull, points[j] - tangents[j] * pull, points[j],
                                 static_cast<double>(step) / Steps));
    }
    if (!closed) line.push_back(points.back());
    return line;
}

// The handle beside a point: along the tangent, or straight to the other end in a corner.
static Point Handle(Point at, Point otherEnd, Point tangent, double reach, double roundness) {
    const auto unit = [](Point way) {
        const double length = way.Length();
        return way * (1 / (length ? length : 1));
    };
    // At roundness 1 the handle follows the tangent; at 0 it points at the other end, so the curve
    // reaches the point without turning towards the next one.
    const Point way = unit(unit(tangent) * roundness + unit(otherEnd - at) * (1 - roundness));
    return at + way * reach;
}

Line Soft(const Line& points, bool closed, double step) {
    const int count = static_cast<int>(points.size());
    Line line;
    for (int i = 0; i < (closed ? count : count - 1); i++) {
        const Point a = points[i], b = points[(i + 1) % count];
        const Point before = i > 0 ? points[i - 1] : closed ? points[count - 1] : a;
        // Past an open end the point itself stands in for the missing neighbour, which makes the
        // tangent there the chord.
        const Point after = closed || i + 2 < count ? points[(i + 2) % count] : b;
        const double length = (b - a).Length(), reach = length * Pull;
        const Point leave = Handle(a, b, b - before, reach, a.Round), arrive = Handle(b, a, a - after, reach, b.Round);
        const int steps = std::max(2, static_cast<int>(length / step));
        for (int k = 0; k < steps; k++) line.push_back(Cubic(a, leave, arrive, b, static_cast<double>(k) / steps));
    }
    if (!closed) line.push_back(points.back());
    return line;
}

Line Bezier(Point a, Point b, Point c, Point d, int steps) {
    Line line;
    for (int k = 0; k < steps; k++) line.push_back(Cubic(a, b, c, d, static_cast<double>(k) / (steps - 1)));
    return line;
}

Line Ellipse(double x, double y, double rx, double ry, double turn, int count) {
    Line line;
    const double c = std::cos(turn), s = std::sin(turn);
    for (int k = 0; k < count; k++) {
        const double angle = 2 * std::numbers::pi * k / count, ex = rx * std::cos(angle), ey = ry * std::sin(angle);
        line.push_back({x + ex * c - ey * s, y + ex * s + ey * c});
    }
    return line;
}

double LengthOf(const Line& line) {
    double length = 0;
    for (size_t i = 1; i < line.size(); i++) length += (line[i] - line[i - 1]).Length();
    return length;
}

Line Resampled(const Line& line, int count) {
    const double step = LengthOf(line) / std::max(count - 1, 1);
    Line even;
    size_t next = 1;
    double passed = 0;
    for (int k = 0; k < count; k++) {
        const double place = k * step;
        double way = 0;
        // The loop leaves in `way` the length of the stretch that holds `place`, and in `passed`
        // the length before it. For points at 0, 3 and 10 and a count of 3, the step is 5: the
        // second place skips the first stretch and lies 2/7 into the next.
        while (next < line.size() && passed + (way = (line[next] - line[next - 1]).Length()) < place) {
            passed += way;
            next++;
        }
        if (next >= line.size())
            even.push_back(line.back());
        else
            even.push_back(way > 0 ? line[next - 1] + (line[next] - line[next - 1]) * ((place - passed) / way)
                                   : line[next - 1]);
    }
    return even;
}

Line Part(const Line& line, double from, double to, int count) {
    const Line even = Resampled(line, 100);
    Line part;
    for (int k = 0; k < count; k++) {
        const double place = std::clamp((from + (to - from) * k / (count - 1)) * 99, 0.0, 99.0);
        // The cap leaves a next point to blend with: share 1 gives place 99, which is point 98
        // plus the whole way to 99.
        const int before = std::min(static_cast<int>(place), 98);
        part.push_back(even[before] + (even[before + 1] - even[before]) * (place - before));
    }
    return part;
}

Line Between(const Line& a, const Line& b, double share, int count) {
    Line one = Resampled(a, count);
    const Line other = Resampled(b, count);
    for (int i = 0; i < count; i++) one[i] = one[i] * (1 - share) + other[i] * share;
    return one;
}

std::vector<Point> Normals(const Line& line) {
    std::vector<Point> normals;
    for (size_t i = 0; i < line.size(); i++) {
        const Point way = line[std::min(i + 1, line.size() - 1)] - line[i > 0 ? i - 1 : 0];
        const double length = std::max(way.Length(), 1e-6);
        normals.push_back({way.Y / length, -way.X / length});
    }
    return normals;
}

Line Ribbon(const Line& line, const std::vector<double>& widths, int count) {
    const Line middle = Resampled(line, count);
    const std::vector<Point> normals = Normals(middle);
    // One side fills from the front and the other from the back, so the list runs around the
    // ribbon as a closed outline.
    Line edge(2 * count);
    for (int i = 0; i < count; i++) {
        const double place = static_cast<double>(i) / (count - 1) * (widths.size() - 1);
        // Needs two widths or more. With three, the last point has place 2, and the cap makes that
        // 1 plus a full step.
        const size_t before = std::min(static_cast<size_t>(place), widths.size() - 2);
        const double width = widths[before] + (widths[before + 1] - widths[before]) * (place - before);
        edge[i] = middle[i] + normals[i] * (width / 2);
        edge[2 * count - 1 - i] = middle[i] - normals[i] * (width / 2);
    }
    return edge;
}

double Interpolated(double place, const std::vector<double>& places, const std::vector<double>& values) {
    if (place <= places.front()) return values.front();
    // Places must rise. Two equal ones make a jump without a division by zero, since the first of
    // them already catches any place up to it.
    for (size_t i = 1; i < places.size(); i++)
        if (place <= places[i])
            return values[i - 1] + (values[i] - values[i - 1]) * (place - places[i - 1]) / (places[i] - places[i - 1]);
    return values.back();
}

double Noise(int number) {
    // Unsigned arithmetic wraps in a defined way, which keeps the result the same on each
    // platform. The low 16 bits over 65536 give 0 up to just below 1.
    uint32_t k = static_cast<uint32_t>(number) * 2654435761u + 12345u;
    k = (k ^ (k >> 15)) * 2246822519u;
    return ((k ^ (k >> 13)) & 0xFFFF) / 65536.0;
}

}  // namespace Tavrine::Faces
