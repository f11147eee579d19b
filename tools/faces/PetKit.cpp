// The drawing kit of dogs and cats: curves, soft light, and coats.
#include <algorithm>
#include <cmath>
#include <numbers>

#include "../Assets.h"
#include "Pets.h"

namespace Tavrine::Faces {

// ---- Breeds

double Breed::operator[](const std::string& column) const {
    const std::string& text = Text(column);
    // A word gives 0 as well, and a number with something behind it counts up to there: "12 wide"
    // gives 12.
    return text.empty() ? 0 : std::strtod(text.c_str(), nullptr);
}

const std::string& Breed::Text(const std::string& column) const {
    // Text returns a reference, so the empty answer has to outlive the call.
    static const std::string none;
    const auto found = Cells.find(column);
    return found == Cells.end() ? none : found->second;
}

std::vector<Breed> ReadBreeds(const std::string& folder) {
    std::map<std::string, AssetRow> families;
    for (AssetRow& row : ReadTable(folder + "/families.csv")) {
        // A parent must stand above the rows that are like it: the square brackets make an empty
        // row for a name not read so far, and nothing would be inherited. A parent is complete by
        // then, so what it took from its own parent is passed on too.
        const AssetRow parent = row.contains("like") ? families[row["like"]] : AssetRow();
        row.insert(parent.begin(), parent.end());  // keeps what the row has itself
        families[row["family"]] = row;
    }
    std::vector<Breed> breeds;
    for (AssetRow& row : ReadTable(folder + "/breeds.csv")) {
        // A family that families.csv does not list makes at() throw, whereas a breed's own cells
        // win over those of its family.
        const AssetRow& family = families.at(row["family"]);
        row.insert(family.begin(), family.end());
        breeds.push_back({std::move(row)});
    }
    return breeds;
}

// ---- Curves

Line Oval(double x, double y, double rx, double ry, double degrees) {
    return Ellipse(x, y, rx, ry, degrees * std::numbers::pi / 180, 72);
}

Line FromMiddle(Line points) {
    for (Point& point : points) point.X += PetMiddle;
    return points;
}

// Mirrors the points before smoothing, so that the curve is shaped with both halves in place, and
// then cuts the left half off. The points run from crown to chin with x counted from the middle,
// and there must be at least two.
Line RightSide(const Line& points) {
    Line right = FromMiddle(points);
    const Point last = right.back();
    // The way back up leaves out both ends, which the halves share: five points become eight.
    for (size_t i = points.size() - 2; i > 0; i--) {
        right.push_back(right[i]);
        right.back().X = 2 * PetMiddle - right[i].X;
    }
    Line line = Soft(right);
    const auto end = std::min_element(line.begin(), line.end(), [&](Point one, Point other) {
        return (one - last).Length() < (other - last).Length();
    });
    // What follows the point nearest to the chin belongs to the left half. The nearest point
    // itself stays as the end of the line.
    line.erase(end + 1, line.end());
    return line;
}

Line Whole(const Line& side) {
    // Reversed, the mirror image runs from the chin back to the crown. Its first point is left out
    // below, because the side already ends there.
    const Line left = Reversed(MirroredPet(side));
    return Joined({side, Line(left.begin() + 1, left.end())});
}

// ---- Masks

// Shapes around a line, half as wide as `half` says at each point.
static Line Outlined(const Line& line, const std::vector<double>& half) {
    const std::vector<Point> normals = Normals(line);
    Line shape(2 * line.size());
    for (size_t i = 0; i < line.size(); i++) {
        shape[i] = line[i] + normals[i] * half[i];
        // One edge is filled from the front and the other from the back, so the points go round
        // the shape without crossing: with three points the edges take places 0, 1, 2 and 5, 4, 3.
        shape[shape.size() - 1 - i] = line[i] - normals[i] * half[i];
    }
    return shape;
}

Plane Easel::Stroke(const Line& line, double width, double taper) const {
    if (!taper) return Strokes({line}, width);
    // A tapered line is filled as a shape. Width 10 and taper 1 give a half width of 5 in the
    // middle, about 3.9 a quarter of the way along and 0 at the ends. The place is counted in
    // points, not in distance, and the line needs at least two of them.
    std::vector<double> half;
    for (size_t i = 0; i < line.size(); i++)
        half.push_back(width / 2 * (1 - taper * std::pow(std::abs(2.0 * i / (line.size() - 1) - 1), 2.2)));
    return Fill(Outlined(line, half));
}

Plane Blurred(const Plane& mask, double radius) {
    // Radius 10 becomes a box radius of 6. The minimum of 1 keeps small radii from blurring
    // nothing at all.
    return BoxBlurred(mask, std::max(1, static_cast<int>(std::lrint(radius * .6))), OUTSIDE::EMPTY);
}

Plane Melted(const Plane& mask, double radius) {
    // Steepens the blurred edge around one half. At radius 2.2 the factor is 2.86, so what is
    // below about .33 vanishes, what is above about .67 is full, and a straight edge stays where
    // it was.
    return Clip((Blurred(mask, radius) + -.5) * (radius * 1.3) + .5);
}

Plane Grown(const Plane& mask) {
    // Beside a hard straight edge the blur leaves .37, .15 and .04 on the first three pixels
    // outside; four times that is full, .59 and .15.
    return Clip(Blurred(mask, 1.5) * 4);
}

Slope SlopeOf(const Plane& mask, double radius, double reach) {
    // The margin keeps the canvas edge out of the light.
    const int d = static_cast<int>(reach);
    Plane wide(mask.Width + 2 * d, mask.Height + 2 * d);
    for (int y = 0; y < mask.Height; y++)
        for (int x = 0; x < mask.Width; x++) wide.At(x + d, y + d) = mask.At(x, y);
    // The margin also gives the readings d rows above and below a pixel a place to come from.
    wide = Blurred(wide, radius);
    Slope slope{Plane(mask.Width, mask.Height), Plane(mask.Width, mask.Height)};
    for (int y = 0; y < mask.Height; y++)
        for (int x = 0; x < mask.Width; x++) {
            // Compares the cover d rows below with that d rows above. At a top edge there is mask
            // below and none above, so the result is positive; at a bottom edge it is negative.
            slope.Up.At(x, y) = wide.At(x + d, y + 2 * d) - wide.At(x + d, y);
            slope.Soft.At(x, y) = wide.At(x + d, y + d);
        }
    return slope;
}

void Cushion(Layer& layer, const Plane& mask, double radius, const Light& light) {
    if (light.Cast)
        layer.Paint(Shifted(Blurred(mask, light.Spread), 0, static_cast<int>(std::lrint(light.Drop))), PetShade,
                    light.Cast);
    // Clears the place of the part after the shadow is painted, so the shadow stays only around
    // it. The shade and gloss that follow then lie on an empty ground.
    layer.Keep(1 - mask);
    const auto [up, soft] = SlopeOf(mask, radius, radius * .55 + 1);
    // With Soft at .5 and the default Shade, a bottom edge with Up at -.6 gets .63 * .48, about
    // .30; a top edge with Up at .6 falls below 0 and gets none.
    layer.Paint(mask * Clip((1 - soft) * .6 - up * .55), PetShade, light.Shade * 1.6);
    layer.Paint(mask * Clip(up), PetGloss, light.Gloss * 1.6);
}

// ---- Coats

Along Stops(std::vector<double> places, std::vector<double> values) {
    // The function owns both lists, so it can be kept after this call.
    return [places = std::move(places), values = std::move(values)](double place) {
        return Interpolated(place, places, values);
    };
}

namespace {

// Neighbouring tufts differ; equal teeth look like a saw.
constexpr double Lengths[] = {.80, 1.0, .66, .92, .58, 1.0, .74}, Widths[] = {1.0, 1.2, .80, 1.1, .85};

// Goes along a line by distance.
class Walker {
public:
    // The list starts with a single 0, so at[i] is the distance from the start to point i.
    explicit Walker(const Line& line) : line(line), at(1) {
        for (size_t i = 1; i < line.size(); i++) at.push_back(at.back() + (line[i] - line[i - 1]).Length());
    }
    double Total() const { return at.back(); }
    Point At(double distance) const {
        if (distance >= Total()) return line.back();
        // Finds the first point beyond the distance. The return above and the maximum with 0 keep
        // it between the second point and the last.
        const size_t next = std::upper_bound(at.begin(), at.end(), std::max(distance, 0.0)) - at.begin();
        const double step = at[next] - at[next - 1];
        return line[next - 1] +
               (line[next] - line[next - 1]) * (step > 0 ? (std::max(distance, 0.0) - at[next - 1]) / step : 0);
    }
    // Measures across 12 units, or fewer near the ends, so that a small kink does not turn a tuft
    // aside. Where both places coincide the result is a zero vector.
    Point Heading(double distance) const {
        const Point way = At(std::min(distance + 6, Total())) - At(std::max(distance - 6, 0.0));
        return way * (1 / (way.Length() ? way.Length() : 1));
    }

private:
    // Only a reference: the line must outlive the walker.
    const Line& line;
    std::vector<double> at;
};

Point Outward(Point heading) {
    // With y counted downwards, a line running right has its outside above it, so outlines must
    // run clockwise as seen on the canvas.
    return {heading.Y, -heading.X};
}

void AddBow(Line& line, Point a, Point control, Point b, int count) {
    for (int k = 0; k < count; k++) {
        const double t = static_cast<double>(k) / count, u = 1 - t;
        // A quadratic curve without its end point b, which the next piece adds as its own start.
        line.push_back(a * (u * u) + control * (2 * u * t) + b * (t * t));
    }
}

}  // namespace

Line FringeOf(const Line& line, const Along& length, double width, double lean) {
    const Walker walker(line);
    const double total = walker.Total();
    const int count = std::max(1, static_cast<int>(std::lrint(total / width)));
    std::vector<double> cuts = {0};
    for (int i = 0; i < count; i++) cuts.push_back(cuts.back() + Widths[i % std::size(Widths)]);
    // Stretches the uneven widths to fill the line exactly: 100 units at width 20 make five tufts,
    // whose widths add up to 4.95, so the first two cuts fall at 20.2 and 44.4.
    const double grow = total / cuts.back();
    for (double& cut : cuts) cut *= grow;
    Line fringe;
    for (int i = 0; i < count; i++) {
        // Seven lengths against five widths: the same pair returns only after 35 tufts.
        const double a = cuts[i], b = cuts[i + 1], size = length(b / total) * Lengths[i % std::size(Lengths)];
        // Where the hair is this short, the fringe follows the line itself.
        if (size < 1.5) {
            for (int k = 0; k < 4; k++) fringe.push_back(walker.At(a + (b - a) * k / 4));
            continue;
        }
        // A full back and a hollow belly.
        const Point way = walker.Heading(b), side = Outward(way), end = walker.At(b);
        // A size of 10 with a lean of .45 puts the tip 10 outwards and 4.5 further along.
        const Point tip = end + side * size + way * (size * lean);
        AddBow(fringe, walker.At(a), walker.At((a + b) / 2) + Outward(walker.Heading((a + b) / 2)) * (size * .72), tip,
               8);
        AddBow(fringe, tip, end + side * (size * .40), end, 6);
    }
    fringe.push_back(walker.At(total));
    return fringe;
}

std::vector<Line> CurlsOn(const Line& shape, double radius) {
    Line closed = shape;
    closed.push_back(shape.front());
    const Walker walker(closed);
    // Radius 10 on an outline of 270 gives 20 curls, 13.5 apart. The smallest neighbours have
    // radii of 8 and 10, so they still overlap.
    const int count = std::max(5, static_cast<int>(std::lrint(walker.Total() / (radius * 1.35))));
    std::vector<Line> curls;
    constexpr double sizes[] = {1.08, .86, 1.0, .80};
    for (int i = 0; i < count; i++) {
        const Point place = walker.At(walker.Total() * i / count);
        curls.push_back(Oval(place.X, place.Y, radius * sizes[i % 4], radius * sizes[i % 4]));
    }
    return curls;
}

Line LockAlong(const Line& spine, double width, LockShape shape) {
    const auto [root, tip, belly] = shape;
    const Line line = Soft(spine, false, 3);
    const double total = LengthOf(line);
    std::vector<double> half;
    double passed = 0;
    for (size_t i = 0; i < line.size(); i++) {
        if (i) passed += (line[i] - line[i - 1]).Length();
        const double t = passed / total;
        // Width is the half width at the belly. Width 10 with the default shape starts at 5,
        // swells to 10 at .45 of the length and ends at .5. Both curves reach 1 at the belly, so
        // they meet without a step.
        half.push_back(width * (t < belly
                                    ? root + (1 - root) * std::sin(t / belly * std::numbers::pi / 2)
                                    : tip + (1 - tip) * std::cos((t - belly) / (1 - belly) * std::numbers::pi / 2)));
    }
    return Outlined(line, half);
}

}  // namespace Tavrine::Faces
