#pragma once

#include <initializer_list>
#include <vector>

// Curves and shapes as dense lists of points.
namespace Tavrine::Faces {

struct Point {
    double X = 0, Y = 0;
    double Round = 1;  // how softly a curve passes; 0 makes a corner. Only Soft looks at it

    Point operator+(Point other) const { return {X + other.X, Y + other.Y}; }
    Point operator-(Point other) const { return {X - other.X, Y - other.Y}; }
    Point operator*(double factor) const { return {X * factor, Y * factor}; }
    double Length() const;
};

using Line = std::vector<Point>;

Line Moved(Line line, Point way);
Line Reversed(Line line);
Line Joined(std::initializer_list<Line> lines);
Line Mirrored(Line line, double axis);
Line Turned(Line line, Point middle, double angle, double grow = 1);
Line Shrunk(Line line, double share);  // towards its middle
Point Middle(const Line& line);

// A curve through all points; in each it runs parallel to the line between the neighbours. Smooth bends its open ends
// like a circle; Soft draws them straighter and obeys the points' roundness.
Line Smooth(const Line& points, bool closed = false);
Line Soft(const Line& points, bool closed = true, double step = 2.5);
Line Bezier(Point a, Point b, Point c, Point d, int steps = 24);
Line Ellipse(double x, double y, double rx, double ry, double turn = 0, int count = 48);

double LengthOf(const Line& line);
Line Resampled(const Line& line, int count);                          // at equal distances
Line Part(const Line& line, double from, double to, int count = 24);  // in shares of its length
Line Between(const Line& a, const Line& b, double share, int count = 40);
std::vector<Point> Normals(const Line& line);

// A brush stroke around the curve; the widths stand at equal distances along it.
Line Ribbon(const Line& line, const std::vector<double>& widths, int count = 40);

// The value at `place` of a list of values, between them in proportion.
double Interpolated(double place, const std::vector<double>& places, const std::vector<double>& values);

// A fixed irregular number from 0 to 1 for each whole number: drawings must come out the same everywhere.
double Noise(int number);

}  // namespace Tavrine::Faces
