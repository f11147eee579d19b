// Eyebrows: six versions in three moods. The layer is tinted with the hair colour, so it can also carry freckles, a
// nose, cheeks or heavy lids: it is the only layer that makes one face differ from another of the same age, so each
// version is a character of its own.
#include <algorithm>
#include <cmath>

#include "People.h"

namespace Tavrine::Faces {

namespace {

enum class MARK { NONE, NOSE, FOLD, FRECKLES, CHEEKS, DROOP };

struct BrowVersion {
    double Thick;  // share of the age's usual thickness
    double Long;   // share of the eye's width
    double Arch;   // height of the bow
    double Lift;   // distance above the eye
    double Slope;  // outer end higher (+) or lower
    double Taper;  // thickness of the outer end
    MARK Mark = MARK::NONE;
};
constexpr BrowVersion Versions[BrowVersions] = {
    {1.00, 1.12, 8, 17, 0, .35},
    {.66, 1.18, 13, 21, 0, .20, MARK::NOSE},
    {1.50, 1.16, 4, 15, 0, .40, MARK::FOLD},
    {.85, .98, 9, 20, -5, .45, MARK::FRECKLES},
    {1.15, 1.26, 10, 16, 3, .12, MARK::CHEEKS},
    {1.30, .90, 7, 23, -3, .60, MARK::DROOP},
};
constexpr double Usual[2][6] = {{8, 10, 13, 15, 15.5, 17}, {8, 8.5, 10, 10.5, 10.5, 10}};  // male, female; by age

// How far each mood moves the inner end, the middle and the outer end; down is positive.
constexpr double Moods[3][3] = {{-2, -2, 1}, {-12, -1, 9}, {15, 3, -7}};

// A longer, narrower nose: a line down one side and around the tip.
Plane Nose(const Head& head) {
    const double e = head.Eye, h = head.Chin - head.Eye, x = head.Mid;
    const Line line = Smooth({{x + 13, e - 4},
                              {x + 9, e + h * .16},
                              {x + 13, e + h * .30},
                              {x + 20, e + h * .375},
                              {x + 15, e + h * .425},
                              {x + 4, e + h * .43}});
    return Fill(Ribbon(line, {.5, 2.5, 3.5, 4, 4, 1}), 1) * (head.Stage < 2 ? .18 : .34);
}

// Hollow cheeks, and a cleft in a man's chin.
Plane Cheeks(const Head& head) {
    const double h = head.Chin - head.Eye;
    const Line hollow =
        Ribbon({{head.Mid + head.Half * .90, head.Eye + h * .44}, {head.Mid + head.Gap * 1.02, head.Eye + h * .66}},
               {20, 17, 6});
    Plane cover = Fill(Both({hollow}), 8) * .20;
    if (head.Female || head.Stage < 2) return cover;
    return Union(std::move(cover),
                 Fill(Ribbon({{head.Mid, head.Chin - 27}, {head.Mid, head.Chin - 13}}, {1, 5, 1}), 1) * .45);
}

// A heavy upper lid.
Plane Fold(const Head& head) {
    return Fill(Both({Ribbon(Part(Moved(LidsOf(head, 7).Upper, {0, 1}), .15, 1), {1, 3.5, 4, 3})}), 1) * .55;
}

// Outer corners that point down: a mild look.
Plane Droop(const Head& head) {
    const Line upper = LidsOf(head).Upper;
    const Point end = upper.back();
    return Fill(Both({Ribbon(Bezier(upper[upper.size() - 5], end + Point{0, -2}, end + Point{5, 2}, end + Point{9, 8}),
                             {3, 5, 1})})) *
           .6;
}

Plane Freckles(const Head& head) {
    std::vector<Line> spots;
    for (int k = 0; k < 26; k++) {
        const double u = Noise(k) * 2 - 1, v = Noise(k + 50), size = 1.8 + 1.6 * Noise(k + 100);
        spots.push_back(Ellipse(head.Mid + u * head.Gap * 1.5,
                                head.Eye + (head.Chin - head.Eye) * (.22 + .2 * v) - (1 - std::abs(u)) * 4, size,
                                size * .9, 0, 12));
    }
    return Fill(spots) * .42;
}

}  // namespace

Pixels Eyebrows(const Head& head, FACE_MOOD mood, int version) {
    const BrowVersion& v = Versions[version];
    const double thick = Usual[head.Female][head.Stage] * v.Thick;
    const auto& [inner, middle, outer] = Moods[static_cast<int>(mood)];
    const double x = head.Mid + head.Gap, y = head.Eye - head.Up - v.Lift * (head.Stage ? 1 : .8);
    const double a = x - head.Wide * v.Long * .5 - (mood == FACE_MOOD::ANGRY ? 4 : 0), b = x + head.Wide * v.Long * .56;
    const Line line = Bezier({a, y + inner}, {a + (b - a) * .3, y - v.Arch + middle},
                             {a + (b - a) * .66, y - v.Arch * 1.5 + middle - v.Slope}, {b, y + 4 - v.Slope + outer});
    const double end = thick * v.Taper;
    Plane cover = Fill(Both({Ribbon(line, {thick * .62, thick * .95, thick, thick * .92, end + thick * .2, end}),
                             Ellipse(line[0].X, line[0].Y, thick * .31, thick * .31),
                             Ellipse(line.back().X, line.back().Y, end / 2, end / 2)}));
    if (head.Stage > 0 && head.Stage < 4) {  // grey hair would turn the marks into pale streaks
        switch (v.Mark) {
            case MARK::NONE:
                break;
            case MARK::NOSE:
                cover = Union(cover, Nose(head));
                break;
            case MARK::FOLD:
                cover = Union(cover, Fold(head));
                break;
            case MARK::FRECKLES:
                cover = Union(cover, Freckles(head));
                break;
            case MARK::CHEEKS:
                cover = Union(cover, Cheeks(head));
                break;
            case MARK::DROOP:
                cover = Union(cover, Droop(head));
                break;
        }
    }
    return Mask(cover * Inside(Silhouette(head)));
}

}  // namespace Tavrine::Faces
