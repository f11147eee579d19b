/*
 * Turns a gender, a stage of age and a build into one measured head, and supplies small drawing
 * tools for the canvas of people. The constructor copies a row of Numbers, then bends widths, ears
 * and eyes by a row of AllBuilds, weakened by Grown; Path, Outline and Ears read the finished
 * members. Shapes are listed for the right half, Head::At turns shares of the head into pixels,
 * and Around or a mirror image adds the left half.
 */
#include <algorithm>
#include <array>
#include <cmath>

#include "People.h"

namespace Tavrine::Faces {

Plane Blank() {
    return Plane(PersonSide, PersonSide);
}

// A blur of 0 has to skip Softened, which would still blur by one pixel.
Plane Fill(const std::vector<Line>& shapes, double blur) {
    Plane plane = Filled(PersonSide, PersonSide, shapes);
    return blur ? Softened(plane, blur) : plane;
}

// Rounds to whole pixels but stays at 1 or more: .3 becomes 1, 2.6 becomes 3.
Plane Softened(const Plane& plane, double blur) {
    return BoxBlurred(plane, std::max(1, static_cast<int>(std::lrint(blur))), OUTSIDE::LIKE_THE_EDGE);
}

// After the blur, .9 and less turn into 0, .95 into .5, and 1 stays 1, so the edge moves inwards.
Plane Inside(const Plane& plane) {
    return Clip((Softened(plane, 2) + -0.9) * 10);
}

Line Mirrored(const Line& line) {
    return Mirrored(line, PersonSide / 2.0);
}

// The count is taken before the loop because the list grows in it. {a, b} becomes {a, b, mirrored
// a, mirrored b}.
std::vector<Line> Both(std::vector<Line> right) {
    const size_t count = right.size();
    for (size_t i = 0; i < count; i++) right.push_back(Mirrored(right[i]));
    return right;
}

// The way back skips the last and the first point, which lie on the middle line and would be
// doubled: 9 points become 16. It needs at least two points, as the size is unsigned.
Line Around(const Line& right) {
    Line all = right;
    for (size_t i = right.size() - 2; i > 0; i--) all.push_back({-right[i].X, right[i].Y});
    return all;
}

// By gender and stage: baby, child, teen, young adult, adult, senior.
static constexpr HeadNumbers Baby = {299, 98, 448, 172, 1.03, .87, .56, 29, 79, 68, 34, 28, 29};
static constexpr HeadNumbers Numbers[2][6] = {{Baby,
                                               {295, 88, 449, 170, 1.00, .84, .54, 32, 78, 70, 33, 24, 28},
                                               {275, 66, 451, 159, .98, .81, .51, 34, 72, 64, 29, 18, 24},
                                               {271.3, 58, 456, 164, .99, .85, .56, 36, 74, 64, 27, 16, 23},
                                               {272.5, 58, 456, 164, 1.00, .88, .60, 37, 74, 62, 25, 16, 22},
                                               {272.5, 56, 456, 162, 1.00, .88, .59, 43, 72, 60, 21, 15, 21}},
                                              {Baby,
                                               {292.5, 88, 449, 169, .99, .83, .52, 31, 78, 71, 34, 24, 28.5},
                                               {287.5, 78, 451, 156, .96, .78, .47, 31, 72, 67, 31, 19, 25},
                                               {275, 66, 452, 155, .96, .77, .46, 32, 72, 68, 30, 18, 24.5},
                                               {275, 66, 453, 156, .98, .80, .49, 33, 72, 66, 28, 17, 23.5},
                                               {280, 70, 456, 165, .99, .84, .54, 37, 74, 64, 24, 16, 22}}};

// Shape; eyes; nose; mouth; marks. Long hair leaves room for the slimmest jaw only, and beards cover the widest.
using enum Build::MARK;
// An index into AllBuilds: this row has the smallest cheek, jaw and chin, which Slimmest relies
// on.
static constexpr int SlimBuild = 1;
static constexpr Build AllBuilds[Builds] = {
    {{0, 0, 0, 0, 1}, {1, 1, 1, 0}, {1.05, .40, .3, 0}, {1, 1, false}},
    {{-.03, -.07, -.11, .012, 1}, {1.04, .96, .95, 3}, {.92, .42, .9, .6}, {.86, .85, false}, CHEEKBONES},
    {{.045, .07, .06, 0, 1}, {.94, 1.04, 1.1, 0}, {1.2, .37, 0, -.5}, {.92, 1.1, true}, DIMPLES},
    {{.01, .07, .12, .008, 1.05}, {1, .84, .85, -1}, {1.3, .41, .7, .1}, {1.08, .75, false}, CLEFT_CHIN},
    {{.01, -.02, -.06, 0, 1.2}, {.96, 1.08, 1.1, -1}, {.9, .36, .1, -1}, {1.02, .9, true}, FRECKLES},
    {{.025, .03, .01, .006, 1}, {1.06, 1, 1, 2}, {1.65, .40, .15, -.2}, {1.06, 1.55, false}},
    {{-.02, -.02, -.01, .03, 1.12}, {1, .86, 1.1, -4}, {1.15, .43, 1, 1}, {.92, .8, false}, HEAVY_LIDS | TIRED},
    {{.04, .03, -.03, 0, 1}, {1.08, .76, .72, 4.5}, {1.15, .38, 0, -.1}, {.88, 1.2, false}, DIMPLES},
    {{0, .01, .04, .022, 1.05}, {1.02, .95, .85, 1}, {1.45, .41, .5, .2}, {1.08, 1.3, true}, CHEEKBONES},
    {{.03, .06, .08, .02, 1.16}, {.9, .95, 1, -2}, {1.55, .42, .7, .5}, {.84, 1.05, false}, MOLE | HEAVY_LIDS},
};

// Stage must be 0 to 5 and build 0 to 9, as they index the tables directly. Height can use Chin
// and Top because the base is filled first.
Head::Head(bool female, int stage, int build)
    : HeadNumbers(Numbers[female][stage]),
      Stage(stage),
      Female(female && stage > 0),
      Own(AllBuilds[build]),
      Grown(std::array{.35, .55, .85, 1.0, 1.0, 1.0}[stage]),
      Height(Chin - Top) {
    // For a grown woman a jaw of -.07 counts as -.021, for a man in full.
    const auto added = [&](double width) { return width * Grown * (Female && width < 0 ? .3 : 1); };  // slim already
    Cheek += added(Own.Shape.Cheek), Jaw += added(Own.Shape.Jaw), ChinWidth += added(Own.Shape.Chin);
    Ear *= Share(Own.Shape.Ear);
    Wide *= Share(Own.Eyes.Wide), Up *= Share(Own.Eyes.Up), Low *= Share(Own.Eyes.Low);
}

// The added length is cleared too, so the chin of the outline ends exactly at v = 1.
Head Head::Slimmest() const {
    Head slim(Female, Stage, SlimBuild);
    slim.Own.Shape.Long = 0;
    return slim;
}

Line Head::Path(const Line& places) const {
    Line path;
    for (const Point& place : places) path.push_back(At(place.X, place.Y));
    return path;
}

Line Head::Outline(double grow) const {
    // The chin takes the whole extra length and the jaw half: .03 on an adult moves them to 1.03
    // and .835.
    const double longer = Own.Shape.Long * Grown;
    Line curve = Smooth(Path(Around({{0, 0},
                                     {.46, .045},
                                     {.80, .165},
                                     {.97, .34},
                                     {1, .50},
                                     {Cheek, .66},
                                     {Jaw, .82 + longer * .5},
                                     {ChinWidth, .94 + longer},
                                     {0, 1 + longer}})),
                        true);
    // Points move straight away from this centre by grow pixels; a negative grow shrinks the
    // outline.
    const Point middle = {Mid, (Top + Chin) / 2};
    for (Point& point : curve) {
        const Point way = point - middle;
        point = point + way * (grow / way.Length());
    }
    return curve;
}

std::vector<Line> Head::Ears() const {
    const Line right = Ellipse(Mid + Half + 3, Eye + Ear * .55, Ear * .62, Ear, .16);
    return {Mirrored(right), right};
}

}  // namespace Tavrine::Faces
