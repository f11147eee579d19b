// Markings. Each turns a head and a few numbers into a mask. They measure themselves by eyes, nose and cheeks, so they
// move along when a head is tuned; only the sets of spots sit where they sit.
#include <algorithm>
#include <cmath>
#include <sstream>

#include "Pets.h"

namespace Tavrine::Faces {

namespace {

// The numbers behind a mark's name, or the usual ones.
struct Numbers {
    std::vector<double> Given;
    double operator()(size_t place, double usual) const { return place < Given.size() ? Given[place] : usual; }
};
using Mark = std::function<Plane(const PetHead&, const Numbers&)>;

// A shape across the middle line, given by its right half from the top to the bottom; x counts from the middle.
Plane Even(const PetHead& h, const Line& points) {
    Line all = FromMiddle(points);
    for (size_t i = points.size(); i-- > 0;)
        if (std::abs(points[i].X) > .5) all.push_back({PetMiddle - points[i].X, points[i].Y, points[i].Round});
    return h.On.Fill(Soft(all));
}

// A shape on the right and its mirror image.
Plane Twice(const PetHead& h, const Line& points) {
    const Line side = Soft(FromMiddle(points));
    return h.On.Fill({side, MirroredPet(side)});
}

Plane WholePart(const PetHead& h, const std::string& name) {
    return Grown(h.Parts.at(name));
}

// ---- Dogs

// A stripe from the crown to the muzzle: half widths at the crown, between the eyes, at the nose.
Plane Blaze(const PetHead& h, const Numbers& n) {
    const double top = n(0, 10), mid = n(1, 14), low = n(2, 60), e = h.Of["eye_y"], nose = h.Of["nose_y"],
                 crown = h.Of["top"];
    return Even(h, {{0, crown - 40},
                    {top, crown - 20},
                    {mid, e},
                    {(mid + low) / 2, (e + nose) / 2},
                    {low, nose + 10},
                    {0, nose + 40}});
}

// A blaze that ends in a point on the forehead.
Plane Flame(const PetHead& h, const Numbers& n) {
    const double top = n(0, 8), mid = n(1, 14), low = n(2, 60), rise = n(3, 70), e = h.Of["eye_y"],
                 nose = h.Of["nose_y"];
    return Even(h, {{0, e - rise, .2},
                    {top, e - rise * .6},
                    {mid, e + 6},
                    {(mid + low) / 2, (e + nose) / 2 + 4},
                    {low, nose + 10},
                    {0, nose + 40}});
}

// A stripe between the eyes that ends above the nose.
Plane Stripe(const PetHead& h, const Numbers& n) {
    const double top = n(0, 6), mid = n(1, 8), rise = n(2, 80), e = h.Of["eye_y"],
                 low = h.Of["nose_y"] - h.Of["nose_h"] * .6;
    return Even(h, {{0, e - rise, .2}, {top, e - rise * .55}, {mid, e + 4}, {mid * 1.2, low - 6}, {0, low + 4}});
}

// The muzzle with the chin; rise lifts its upper edge (1 is the eye line).
Plane Muzzle(const PetHead& h, const Numbers& n) {
    const double width = n(0, 1), rise = n(1, 0), soft = n(2, 2), chin = h.Of["chin"], w = h.Of["pad_w"] * width;
    double y = h.Of["nose_y"] - h.Of["nose_h"] * 1.4;
    y += (h.Of["eye_y"] - y) * rise;
    const Plane mask = Blurred(
        Even(h, {{0, y}, {w * .5, y + 8}, {w * 1.04, (y + chin) / 2}, {w * .95, chin + 10}, {0, chin + 30}}), soft);
    return h.Of["fall"] ? mask * (1 - h.Parts.at("fall")) : mask;
}

// A dark muzzle that stays inside the face and fades out towards the eyes.
Plane DarkMask(const PetHead& h, const Numbers& n) {
    const double top = n(1, .5), nose = h.Of["nose_y"], high = h.Of["nose_h"], w = h.Of["pad_w"] * n(0, 1);
    const double y = nose - high - (nose - high - h.Of["eye_y"]) * top,
                 low = std::min(h.Of["chin"] + 4, nose + h.Of["pad_h"] * 1.9);
    return Blurred(Even(h, {{0, y},
                            {w * .55, y + 10},
                            {w * .98, nose + 14},
                            {w * .82, (nose + low) / 2 + 12},
                            {w * .44, low - 6},
                            {0, low}}),
                   n(2, 9));
}

// The tan of black dogs: sides of the muzzle, cheeks and chin round a dark bridge.
Plane Points(const PetHead& h, const Numbers& n) {
    const double cheek = n(0, 1), y = h.Of["nose_y"], w = h.Of["pad_w"], nose = h.Of["nose_w"] * n(1, 1),
                 high = h.Of["nose_h"], chin = h.Of["chin"];
    return Blurred(Twice(h, {{nose * .5, y + high * .9},
                             {nose * 1.22, y + 2},
                             {w * .74, y - 12},
                             {w * 1.02 * cheek, y - 14},
                             {w * 1.18 * cheek, y + 14},
                             {w * 1.15, chin + 10},
                             {-2, chin + 20},
                             {-2, y + high}}),
                   2);
}

Plane Brows(const PetHead& h, const Numbers& n) {
    const double size = n(0, 12), rise = n(1, 32), x = h.Of["eye_x"] * n(2, .72), y = h.Of["eye_y"] - rise;
    return h.On.Fill({Oval(PetMiddle - x, y, size * 1.35, size, -16), Oval(PetMiddle + x, y, size * 1.35, size, 16)});
}

// A patch over one eye; side is 1 (right) or -1.
Plane Patch(const PetHead& h, const Numbers& n) {
    const double side = n(0, 1);
    return h.On.Fill(Oval(PetMiddle + side * (h.Of["eye_x"] + n(4, 8)), h.Of["eye_y"] + n(3, -4), n(1, 46), n(2, 52),
                          side * 14)) *
           h.Parts.at("face");
}

Plane OneEar(const PetHead& h, const Numbers& n) {
    Plane ear = WholePart(h, "ear");
    const bool right = n(0, 1) > 0;
    for (int y = 0; y < PetSide; y++)
        for (int x = 0; x < PetSide / 2; x++) ear.At(right ? x : x + PetSide / 2, y) = 0;
    return ear;
}

// White cheeks and muzzle with a coloured bridge down to the nose.
Plane Cheeks(const PetHead& h, const Numbers& n) {
    const double dip = n(0, 34), bridge = n(1, 16), e = h.Of["eye_y"], c = h.Of["cheek"], nose = h.Of["nose_y"],
                 chin = h.Of["chin"];
    return Blurred(Twice(h, {{bridge * .5, nose - h.Of["nose_h"]},
                             {bridge, nose - 40},
                             {bridge + 16, e + dip},
                             {h.Of["eye_x"] + 10, e + dip + 8},
                             {c, e + dip - 8},
                             {c * 1.5, e + dip + 10},
                             {c * 1.4, chin + 40},
                             {-4, chin + 50},
                             {-4, nose}}),
                   2);
}

// The white face of northern dogs: a lobe over each eye, a dark point between them.
Plane Wolf(const PetHead& h, const Numbers& n) {
    const double peak = n(0, 6), lobe = n(1, 46), x = h.Of["eye_x"], e = h.Of["eye_y"], c = h.Of["cheek"],
                 chin = h.Of["chin"];
    return Blurred(Even(h, {{0, e - peak, .2},
                            {x * .30, e - lobe * .82},
                            {x * .78, e - lobe},
                            {x * 1.26, e - lobe * .52},
                            {x * 1.44, e + 8},
                            {x * 1.60, e + 30},
                            {c * 1.06, e + 34},
                            {c * 1.5, e + 60},
                            {c * 1.3, chin + 50},
                            {0, chin + 60}}),
                   1.6);
}

// The crown down to the brows.
Plane Crown(const PetHead& h, const Numbers& n) {
    const double x = h.Of["eye_x"], e = h.Of["eye_y"] + n(0, 0);
    return Blurred(
        Even(h, {{0, -40}, {300, -40}, {300, e + 10}, {x * 1.5, e + 6}, {x, e - 26}, {x * .5, e - 20}, {0, e + 24}}),
        3);
}

// ---- Cats

struct Streak {
    double Width;
    Line Points;  // x from the middle
};

// Tapered strokes on both sides of the face.
Plane Streaks(const PetHead& h, const std::vector<Streak>& streaks, double width) {
    Plane all = h.On.Blank();
    for (const Streak& streak : streaks) {
        const Line line = Soft(FromMiddle(streak.Points), false);
        all = Union(Union(all, h.On.Stroke(line, streak.Width * width, .7)),
                    h.On.Stroke(MirroredPet(line), streak.Width * width, .7));
    }
    return all * h.Parts.at("face");
}

// The M on the forehead and three stripes on each cheek.
Plane Tabby(const PetHead& h, const Numbers& n) {
    const double t = h.Of["top"], x = h.Of["eye_x"], e = h.Of["eye_y"], c = h.Of["cheek"];
    return Streaks(h,
                   {{10, {{0, t - 10}, {0, t + 26}, {0, e - 70}}},
                    {11, {{26, t - 10}, {25, t + 26}, {17, e - 74}, {10, e - 50}}},
                    {12, {{56, t - 8}, {56, t + 26}, {46, e - 76}, {30, e - 66}, {14, e - 52}}},
                    {12, {{x + 42, e + 2}, {c * .86, e - 2}, {c * 1.12, e - 18}}},
                    {12, {{x + 32, e + 36}, {c * .84, e + 40}, {c * 1.12, e + 28}}},
                    {10, {{x + 10, e + 66}, {c * .66, e + 80}, {c * .92, e + 76}}}},
                   n(0, 1));
}

// The few soft lines of a ticked coat.
Plane Ticked(const PetHead& h, const Numbers& n) {
    const double t = h.Of["top"], x = h.Of["eye_x"], e = h.Of["eye_y"], c = h.Of["cheek"];
    return Blurred(Streaks(h,
                           {{10, {{0, t + 6}, {0, e - 80}}},
                            {10, {{22, t + 6}, {18, e - 78}, {12, e - 56}}},
                            {10, {{46, t + 10}, {44, e - 78}, {x * .60, e - 58}}},
                            {9, {{x + 40, e - 2}, {c * .86, e - 16}, {c * 1.0, e - 34}}},
                            {8, {{x - 34, e + 24}, {x - 40, e + 44}, {x - 42, e + 58}}}},
                           n(0, 1)),
                   1.5);
}

struct Spot {
    double X, Y, Wide, High, Turn;
};

// Rows of spots over brow and cheeks, and a line from each eye down to the nose.
Plane Rosettes(const PetHead& h, const Numbers& n) {
    const double size = n(0, 1), t = h.Of["top"], x = h.Of["eye_x"], e = h.Of["eye_y"];
    const Spot spots[] = {{0, t + 18, 5, 11, 0},     {22, t + 16, 5, 12, 6},    {46, t + 22, 6, 12, 14},
                          {70, t + 36, 7, 11, 26},   {12, e - 66, 5, 8, 0},     {36, e - 66, 7, 7, 0},
                          {62, e - 62, 7, 7, 20},    {92, e - 50, 8, 8, 0},     {x + 52, e - 18, 8, 7, 0},
                          {x + 60, e + 8, 9, 7, 0},  {x + 44, e + 34, 9, 7, 0}, {x + 68, e + 36, 8, 7, 0},
                          {x + 26, e + 56, 8, 6, 0}, {x + 50, e + 62, 8, 7, 0}, {x + 26, e + 82, 7, 6, 0}};
    std::vector<Line> dots;
    for (const Spot& spot : spots)
        for (const int side : {-1, 1})
            dots.push_back(
                Oval(PetMiddle + side * spot.X, spot.Y, spot.Wide * size, spot.High * size, side * spot.Turn));
    return Union(h.On.Fill(dots) * h.Parts.at("face"),
                 Streaks(h, {{8, {{x - 34, e + 22}, {x - 42, e + 46}, {x - 40, e + 66}}}}, size));
}

// The dark mask and ears of pointed cats.
Plane Colourpoint(const PetHead& h, const Numbers& n) {
    const double reach = n(0, 1), x = h.Of["eye_x"], e = h.Of["eye_y"];
    const Plane face = Even(h, {{0, e - 52 * reach},
                                {x * .7, e - 40 * reach},
                                {x * 1.16 * reach, e - 8},
                                {x * 1.14 * reach, e + 40},
                                {x * .86, e + 92},
                                {0, h.Of["chin"] + 6}});
    return Union(Blurred(face, n(1, 16)), WholePart(h, "ear"));
}

// The white wedge on the face of two-coloured cats.
Plane Wedge(const PetHead& h, const Numbers& n) {
    const double top = n(0, 4), low = n(1, 66), rise = n(2, 60), e = h.Of["eye_y"], chin = h.Of["chin"];
    return Even(h, {{0, e - rise, .2},
                    {top + 4, e - rise * .3},
                    {top + 16, e + 22},
                    {low, e + 66},
                    {low * 1.30, chin + 8},
                    {0, chin + 40}});
}

// ---- Spots that sit where they sit: look at them again when a head has changed

const std::vector<Spot> Dalmatian = {
    {128, 44, 15, 12, 20}, {176, 66, 10, 12, 0},   {232, 40, 13, 10, 10}, {262, 78, 9, 11, 30}, {206, 104, 8, 7, 0},
    {118, 92, 8, 9, 0},    {110, 190, 10, 12, 20}, {288, 192, 11, 9, 0},  {150, 196, 6, 7, 0},  {256, 214, 7, 6, 0},
    {136, 238, 6, 6, 0},   {282, 240, 8, 9, 0},    {120, 292, 9, 8, 0},   {270, 300, 7, 8, 0},  {154, 330, 8, 7, 0},
    {236, 338, 7, 6, 0},   {72, 104, 16, 19, 0},   {62, 160, 12, 14, 20}, {84, 200, 9, 10, 0},  {328, 96, 13, 15, 0},
    {342, 146, 15, 17, 0}, {322, 196, 12, 12, 0},  {60, 214, 8, 8, 0},    {350, 208, 7, 8, 0}};
const std::vector<Spot> Merle = {
    {112, 50, 26, 16, 25}, {134, 66, 16, 14, 0},    {166, 36, 15, 9, 0},   {256, 48, 25, 13, -20},
    {276, 70, 14, 18, 0},  {120, 132, 14, 26, 10},  {110, 156, 12, 12, 0}, {294, 150, 13, 22, -10},
    {98, 204, 17, 13, 20}, {300, 216, 18, 13, -15}, {284, 236, 12, 10, 0}, {60, 104, 13, 24, 10},
    {76, 124, 10, 14, 0},  {48, 176, 18, 14, 30},   {62, 200, 11, 16, 0},  {344, 96, 15, 16, 0},
    {332, 120, 12, 18, 0}, {350, 182, 15, 20, 0},   {336, 200, 12, 12, 0}, {226, 84, 9, 12, 0}};

const std::vector<Spot>& Ticks() {
    static const std::vector<Spot> ticks = [] {
        constexpr int places[][2] = {{130, 70},  {152, 52},  {176, 84},  {210, 60},  {236, 78},  {262, 58},  {276, 92},
                                     {118, 104}, {196, 110}, {222, 118}, {112, 214}, {134, 232}, {126, 262}, {150, 250},
                                     {146, 286}, {128, 300}, {160, 318}, {180, 340}, {212, 346}, {238, 324}, {254, 300},
                                     {272, 284}, {250, 258}, {268, 238}, {286, 220}, {288, 256}, {178, 190}, {224, 192},
                                     {164, 206}, {240, 212}, {202, 176}, {104, 160}, {296, 160}};
        std::vector<Spot> all;
        for (const auto& [x, y] : places)
            all.push_back({double(x), double(y), 3.6 + (x * 7 + y * 3) % 4, 3.2 + (x * 5 + y) % 4, 0});
        return all;
    }();
    return ticks;
}

// Softness lets neighbours flow into each other.
Mark Spots(const std::vector<Spot>& spots) {
    return [&spots](const PetHead& h, const Numbers& n) {
        std::vector<Line> shapes;
        for (const Spot& spot : spots) shapes.push_back(Oval(spot.X, spot.Y, spot.Wide, spot.High, spot.Turn));
        const Plane mask = h.On.Fill(shapes);
        return n(0, 0) ? Melted(mask, n(0, 0)) : mask;
    };
}

// A spot on both sides; x counts from the middle.
Plane Twin(const PetHead& h, const Numbers& n) {
    return h.On.Fill({Oval(PetMiddle + n(0, 0), n(1, 0), n(2, 0), n(3, 0), n(4, 0)),
                      Oval(PetMiddle - n(0, 0), n(1, 0), n(2, 0), n(3, 0), -n(4, 0))});
}

const std::map<std::string, Mark> Marks = {
    {"blaze", Blaze},
    {"flame", Flame},
    {"stripe", Stripe},
    {"muzzle", Muzzle},
    {"mask", DarkMask},
    {"points", Points},
    {"brows", Brows},
    {"patch", Patch},
    {"one_ear", OneEar},
    {"cheeks", Cheeks},
    {"wolf", Wolf},
    {"cap", Crown},
    {"tabby", Tabby},
    {"ticked", Ticked},
    {"rosettes", Rosettes},
    {"colourpoint", Colourpoint},
    {"vee", Wedge},
    {"twin", Twin},
    {"dalmatian", Spots(Dalmatian)},
    {"merle", Spots(Merle)},
    {"ticks", Spots(Ticks())},
};

std::vector<std::string> Split(const std::string& text, char separator) {
    std::vector<std::string> pieces;
    std::istringstream stream(text);
    for (std::string piece; std::getline(stream, piece, separator);)
        if (piece.find_first_not_of(' ') != std::string::npos) pieces.push_back(piece);
    return pieces;
}

}  // namespace

Plane MarkingsOf(const PetHead& head, const std::string& text) {
    Plane mask = head.On.Blank();
    for (const std::string& mark : Split(text, ';')) {
        std::istringstream words(mark);
        std::string name;
        words >> name;
        const bool takesAway = name[0] == '-';
        if (takesAway) name.erase(0, 1);
        Numbers numbers;
        for (double number; words >> number;) numbers.Given.push_back(number);
        const auto known = Marks.find(name);
        const Plane shape = known != Marks.end() ? known->second(head, numbers) : WholePart(head, name);
        mask = takesAway ? mask * (1 - shape) : Union(mask, shape);
    }
    return mask;
}

Layer InkedMarkings(const PetHead& head, const std::string& text) {
    static const std::map<std::string, Colour> inks = {{"tan", {.73, .44, .22}},
                                                       {"rust", {.60, .32, .16}},
                                                       {"cream", {.90, .78, .60}},
                                                       {"black", {.10, .08, .09}},
                                                       {"white", {1, .99, .97}}};
    Layer layer(PetSide, PetSide);
    for (const std::string& part : Split(text, '|')) {
        std::istringstream words(part);
        std::string ink, marks;
        double strength = 0;
        words >> ink >> strength;
        std::getline(words, marks);
        layer.Paint(MarkingsOf(head, marks), inks.at(ink), strength);
    }
    return layer;
}

}  // namespace Tavrine::Faces
