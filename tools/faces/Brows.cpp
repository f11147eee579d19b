// Eyebrows, each version in three moods.
#include <algorithm>

#include "Hair.h"

namespace Tavrine::Faces {

namespace {

struct BrowVersion {
    double Thick;      // share of the age's usual thickness
    double Long;       // share of the eye's width
    double Arch;       // height of the bow
    double Lift;       // distance above the eye
    double Slope;      // outer end higher (+) or lower
    double Taper;      // thickness of the outer end
    double Peak;       // where the bow is highest, from the inner end
    double Close = 0;  // pixels by which the inner ends come together
    bool Bushy = false;
};
constexpr BrowVersion Versions[BrowVersions] = {
    {1.00, 1.12, 8, 17, 0, .35, .66},  {.66, 1.18, 13, 21, 0, .20, .66},
    {1.50, 1.16, 4, 15, 0, .40, .66},  {.85, .98, 9, 20, -5, .45, .66},
    {1.15, 1.26, 10, 16, 3, .12, .66}, {1.30, .90, 7, 23, -3, .60, .66},
    {.50, 1.10, 19, 20, -2, .50, .55}, {1.10, 1.20, 0, 15, 0, .75, .60},
    {1.00, 1.16, 15, 15, 1, .15, .92}, {1.55, 1.20, 8, 17, -2, .60, .66, 3, true},
    {.95, .72, 6, 24, -4, .70, .50},   {1.25, 1.18, 7, 14, -1, .30, .75, 20, true},
};
constexpr double Usual[2][6] = {{8, 10, 13, 15, 15.5, 17}, {8, 8.5, 10, 10.5, 10.5, 10}};  // male, female; by age

// How far each mood moves the inner end, the middle and the outer end; down is positive.
constexpr double Moods[3][3] = {{-2, -2, 1}, {-12, -1, 9}, {15, 3, -7}};

// Hairs that stand out of the brow, upwards and outwards.
std::vector<Line> Tufts(const Line& brow, double thick) {
    std::vector<Line> tufts;
    const Line roots = Part(brow, 0, .9, 11);
    for (int k = 0; k < 11; k++)
        tufts.push_back(Lock(roots[k],
                             roots[k] + Point{thick * (.2 + .09 * k), -thick * (.6 + .25 * Noise(k) - .02 * k)},
                             thick * .5, 1));
    return tufts;
}

}  // namespace

Pixels Eyebrows(const Head& head, FACE_MOOD mood, int version) {
    const BrowVersion& v = Versions[version];
    const double thick = Usual[head.Female][head.Stage] * v.Thick;
    const auto& [inner, middle, outer] = Moods[static_cast<int>(mood)];
    const double x = head.Mid + head.Gap, y = head.Eye - head.Up - v.Lift * (head.Stage ? 1 : .8);
    const double a = x - head.Wide * v.Long * .5 - (mood == FACE_MOOD::ANGRY ? 4 : 0) -
                     v.Close * (head.Female ? .4 : 1) * head.Grown,
                 b = x + head.Wide * v.Long * .56;
    const double arch = mood == FACE_MOOD::HAPPY ? v.Arch : std::min(v.Arch, 7.0);  // a high bow would hide the slant
    const Line line = Bezier({a, y + inner}, {a + (b - a) * .3, y - arch + middle},
                             {a + (b - a) * v.Peak, y - arch * 1.5 + middle - v.Slope}, {b, y + 4 - v.Slope + outer});
    const double end = thick * v.Taper;
    std::vector<Line> shapes = v.Bushy && head.Stage >= 2 ? Tufts(line, thick) : std::vector<Line>();
    shapes.push_back(Ribbon(line, {thick * .62, thick * .95, thick, thick * .92, end + thick * .2, end}));
    shapes.push_back(Ellipse(line[0].X, line[0].Y, thick * .31, thick * .31));
    shapes.push_back(Ellipse(line.back().X, line.back().Y, end / 2, end / 2));
    return Mask(Fill(Both(shapes)));
}

}  // namespace Tavrine::Faces
