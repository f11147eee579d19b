// Beards and glasses.
#include <algorithm>
#include <cmath>
#include <numbers>

#include "Hair.h"

namespace Tavrine::Faces {

namespace {

// ---- Beards have no lighting: strands are faint gaps through which the skin shows. All leave the mouth free.

enum class JAW { NONE, FULL, STRAP, CHOPS };

struct Beard {
    JAW Jaw = JAW::NONE;  // hair from ear to ear
    double Chin = 0;      // width of the hair on the chin
    double Long = 0;      // length below the chin
    bool Ring = false, Stubble = false;
    double LipWide = 0, LipThick = 0, LipDroop = 0;  // moustache: share of the mouth, pixels, pixels
};
constexpr Beard Beards[BeardDesigns] = {
    {.Jaw = JAW::FULL, .Stubble = true},
    {.LipWide = 1.0, .LipThick = 16, .LipDroop = 6},
    {.LipWide = 1.25, .LipThick = 22, .LipDroop = 13},
    {.LipWide = 1.3, .LipThick = 13, .LipDroop = -12},
    {.Chin = .34, .Long = .05},
    {.Chin = .40, .Long = .03, .Ring = true, .LipWide = 1.0, .LipThick = 13, .LipDroop = 8},
    {.Chin = .20, .Long = .02, .LipWide = .95, .LipThick = 13, .LipDroop = 5},
    {.Jaw = JAW::STRAP, .Long = .02},
    {.Jaw = JAW::FULL, .Long = .025, .LipWide = 1.05, .LipThick = 11, .LipDroop = 8},
    {.Jaw = JAW::FULL, .Long = .06, .LipWide = 1.12, .LipThick = 13, .LipDroop = 9},
    {.Jaw = JAW::FULL, .Long = .085, .LipWide = 1.2, .LipThick = 15, .LipDroop = 10},
    {.Jaw = JAW::CHOPS},
    {.Chin = .30, .Long = .075, .LipWide = 1.3, .LipThick = 14, .LipDroop = -11},
};

// The right half's upper and lower edge, in head coordinates.
std::pair<Line, Line> EdgesOf(const Beard& beard) {
    const double c = beard.Chin, l = beard.Long;
    const Line jaw = {{1.01, .545},    {1.045, .70},  {.95 + l * .5, .85 + l * .3}, {.68 + l * .4, .98 + l * .8},
                      {.30, 1.02 + l}, {0, 1.025 + l}};
    switch (beard.Jaw) {
        case JAW::CHOPS:
            return {{{.94, .54}, {.80, .66}, {.58, .74}, {.46, .80}, {.52, .90}},
                    {{1.03, .56}, {1.045, .70}, {.94, .86}, {.72, .965}, {.52, .90}}};
        case JAW::FULL:
            return {{{.97, .535}, {.86, .68}, {.68, .76}, {.48, .77}, {.30, .80}}, jaw};
        case JAW::STRAP:
            return {{{.97, .535}, {.88, .70}, {.70, .85}, {.40, .945}, {0, .96}}, jaw};
        default:
            return {{{c, beard.Ring ? .80 : .86}, {c * .8, .84}, {0, .86}},
                    {{c, .84}, {c * 1.05, .93}, {c * .8, 1.0 + l}, {0, 1.02 + l}}};
    }
}

Line MouthHole(const Head& head) {
    const auto [x, y, w] = MouthOf(head);
    Line hole;
    for (const Point& place : Around({{0, -.06}, {.5, -.13}, {1.05, -.20}, {.86, .18}, {.5, .42}, {0, .50}}))
        hole.push_back({x + place.X * w, y + place.Y * w});
    return Smooth(hole, true);
}

// Locks that fan out from under the nose, over a narrow core.
std::vector<Line> Moustache(const Head& head, double wide, double thick, double droop) {
    auto [x, y, w] = MouthOf(head);
    y -= w * .22 + thick * .40;
    const double reach = w * wide;
    std::vector<Line> half = {
        Ribbon(Bezier({x - 1, y - 1}, {x + reach * .35, y - thick * .35}, {x + reach * .75, y}, {x + reach, y + droop}),
               {thick * .6, thick * .8, thick * .7, thick * .4, 1})};
    for (int k = 0; k < 7; k++) {
        const double t = k / 7.0;
        half.push_back(Lock({x + reach * t * .8 - 1, y - thick * (.42 - .2 * t)},
                            {x + reach * (t * .86 + .22), y + thick * (.46 - .1 * t) + droop * t * t}, thick * .5,
                            -thick * .16));
    }
    return Both(half);
}

// ---- Glasses are frames only, for every visible pixel takes the frame's colour.

struct Frame {
    double Power;       // outline of the lens: 2 is an ellipse, more is squarer
    double Wide, High;  // half its sizes, in shares of the distance from the middle to the eye
    double Line;        // thickness
    double Brow = 0;    // thick upper rim
    double Cat = 0;     // lift of the outer corner
    double Drop = 0;    // how much it narrows towards the bottom
};
constexpr Frame Frames[GlassesDesigns] = {
    {2.0, .70, .66, 4.5},  {2.1, .72, .66, 9},          {4.0, .74, .48, 6.5},
    {3.2, .74, .56, 5, 7}, {2.6, .76, .52, 7.5, 0, 12}, {2.5, .78, .66, 4.5, 0, 0, .16},
    {3.6, .76, .62, 9},    {2.4, .80, .74, 5.5},
};

// The right lens's outline, `grow` pixels larger.
Line Lens(const Head& head, const Frame& d, double grow = 0) {
    Line outline;
    for (int k = 0; k < 80; k++) {
        const double angle = 2 * std::numbers::pi * k / 80, c = std::cos(angle), s = std::sin(angle);
        double x = std::copysign(std::pow(std::abs(c), 2 / d.Power), c) * d.Wide;
        const double y = std::copysign(std::pow(std::abs(s), 2 / d.Power), s) * d.High;
        x *= 1 - d.Drop * y;
        const double lift = y < 0 ? d.Cat * std::clamp(x / d.Wide, -.2, 1.0) : 0;
        const Point way = {x * head.Gap, y * head.Gap - lift};
        outline.push_back(Point{head.Mid + head.Gap, head.Eye + 3} + way * (1 + grow / way.Length()));
    }
    return outline;
}

}  // namespace

Pixels FacialHair(const Head& head, int design) {
    const Beard& d = Beards[design];
    std::vector<Line> shapes, gaps;
    if (d.Jaw != JAW::NONE || d.Chin) {
        const auto edges = EdgesOf(d);
        const Line a = Smooth(head.Path(edges.first));
        Line b = Smooth(head.Path(edges.second));
        for (Point& point : b) point.Y = std::min(point.Y, 491.0);
        if (d.Jaw == JAW::CHOPS)
            shapes = Both({Joined({a, Reversed(b)})});
        else
            shapes.push_back(Joined({a, Reversed(Mirrored(a)), Mirrored(b), Reversed(b)}));
        if (d.Ring) {
            const auto [x, y, w] = MouthOf(head);
            const Line way = Bezier({x + w * 1.12, y - w * .3}, {x + w * 1.2, y + w * .2}, {x + w * .9, y + w * .7},
                                    head.At(d.Chin * .8, .90));
            for (Line& side : Both({Ribbon(way, {9, 12, 13, 13})})) shapes.push_back(std::move(side));
        }
        for (int k = 0; k < 12; k++) {
            const double s = (k + .5) / 12;
            const Point p = Part(a, s, 1, 2)[0], q = Part(b, s, 1, 2)[0];
            gaps.push_back(
                Ribbon(Bezier(p, p * .6 + q * .4 + Point{3, 0}, p * .3 + q * .7 + Point{2, 0}, q), {.5, 3.4, .5}));
        }
    }
    const Plane mouth = Fill(MouthHole(head)), skin = Inside(Silhouette(head.Slimmest()));
    if (d.Stubble) {
        const Plane soft = Union(Softened(Fill(shapes), 5), Softened(Fill(Moustache(head, 1.1, 14, 8)), 4));
        // None in the ears. It thins out well before the edge of the slimmest jaw, or a broad one would have two contours.
        const Plane face = Fill(head.Slimmest().Outline());
        return Mask(soft * (1 - Softened(mouth, 2)) * Clip(Softened(face, 16) * 2 + -1) * .36);
    }
    Plane cover = Fill(shapes) * (1 - mouth);
    if (d.LipWide) cover = Union(cover, Fill(Moustache(head, d.LipWide, d.LipThick, d.LipDroop)));
    return Mask(cover * (1 - Fill(Both(gaps), 1) * skin * .34));
}

Pixels Glasses(const Head& head, int design) {
    const Frame& d = Frames[design];
    const double x = head.Mid, y = head.Eye + 3, gap = head.Gap, thick = d.Line * .9 + 1;
    const double inner = x + gap * (1 - d.Wide), outer = x + gap * (1 + d.Wide),
                 hinge = y - d.High * gap * .35 - d.Cat * .8;
    std::vector<Line> shapes = Both({Ribbon({{outer - 2, hinge}, {x + head.Half * 1.02, hinge + 3}}, {thick, thick})});
    shapes.push_back(Ribbon(Bezier({inner + 1, y - 8}, {x + 5, y - 15}, {x - 5, y - 15}, {2 * x - inner - 1, y - 8}),
                            {thick, thick}));
    if (d.Brow) {
        Line top;
        for (const Point& point : Lens(head, d))
            if (point.Y < y - d.High * gap * .25) top.push_back(point);
        std::sort(top.begin(), top.end(), [](Point one, Point other) { return one.X < other.X; });
        for (Line& brow : Both({Ribbon(top, {d.Brow, d.Brow * 2, d.Brow * 1.6})})) shapes.push_back(std::move(brow));
    }
    const Plane rims = Fill(Both({Lens(head, d, d.Line / 2)})) * (1 - Fill(Both({Lens(head, d, -d.Line / 2)})));
    return Mask(Union(rims, Fill(shapes)));
}

}  // namespace Tavrine::Faces
