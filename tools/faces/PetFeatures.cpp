// Eyes, snouts and muzzles of dogs and cats, and where they sit.
#include <algorithm>
#include <array>
#include <cmath>
#include <sstream>

#include "Pets.h"

namespace Tavrine::Faces {

namespace {

constexpr Colour White = {1, 1, 1}, LineInk = {.17, .08, .10}, MouthRed = {.36, .09, .12}, Tooth = {1, .985, .94};
constexpr Colour PinkTongue = {.95, .49, .52}, BlueTongue = {.36, .36, .50};

// Linear from a at t = 0 to b at t = 1, without clamping.
constexpr Colour Mixed(Colour a, Colour b, double t) {
    return {a.Red + (b.Red - a.Red) * t, a.Green + (b.Green - a.Green) * t, a.Blue + (b.Blue - a.Blue) * t};
}

// The furrow between two lines is dark with a light lip below, so it shows on any coat.
Plane Below(const Plane& edge, double blur, int drop) {
    // Taking the edge itself away leaves just the part that has slid out below it; Clip removes
    // the negative rest.
    return Clip(Shifted(Blurred(edge, blur), 0, drop) - edge);
}

// The clamp lets callers pass plain distances: below 0 is outside, above 1 is fully covered, and
// the slope between them is the soft edge. The arguments are pixels of the plane; on a shifted
// easel, RowOf gives the row of the drawing.
Plane ForEach(const Easel& on, const std::function<double(int x, int y)>& value) {
    Plane plane = on.Blank();
    for (int y = 0; y < plane.Height; y++)
        for (int x = 0; x < plane.Width; x++) plane.At(x, y) = static_cast<float>(std::clamp(value(x, y), 0.0, 1.0));
    return plane;
}

// ---- Eyes

// As eyes are: golden is amber, red is copper, yellow is gold. The appearance editor offers the same.
constexpr Colour Irises[] = {{0x3a / 255.0, 0x6c / 255.0, 0x84 / 255.0}, {0x68 / 255.0, 0x40 / 255.0, 0x29 / 255.0},
                             {0x9c / 255.0, 0x66 / 255.0, 0x1c / 255.0}, {0x5c / 255.0, 0x77 / 255.0, 0x81 / 255.0},
                             {0x39 / 255.0, 0x76 / 255.0, 0x2c / 255.0}, {0x9a / 255.0, 0x4e / 255.0, 0x22 / 255.0},
                             {0xb8 / 255.0, 0x88 / 255.0, 0x1c / 255.0}};

// Half width, upper lid, lower lid, height of the outer and of the inner corner, all in eye radii; by LIDS.
constexpr double LidShapes[][5] = {{1.06, .86, .74, -.20, .24}, {1.00, .98, .94, .02, .10}, {1.00, .80, 1.00, .22, .04},
                                   {1.02, .96, .82, -.10, .16}, {.94, .76, .84, .04, .12},  {1.08, .88, .84, -.20, .34},
                                   {1.00, .96, .92, -.06, .22}};

// The opening of a left eye in radii; x grows towards the nose.
Line OpeningOf(LIDS lids, PET_MOOD mood) {
    // The value of the enum picks the row, so the rows must keep the order of LIDS.
    const auto& shape = LidShapes[static_cast<int>(lids)];
    const double w = shape[0];
    // The upper lid is kept as a nose half and an outer half because moods move them apart. With
    // the first shape, sadness drops the outer half from .86 to .43 and the outer corner from -.20
    // to .06; y grows downwards. Anger presses down the nose half instead.
    double upIn = shape[1], upOut = shape[1], low = shape[2], outer = shape[3], inner = shape[4];
    if (mood == PET_MOOD::HAPPY) low *= .84;
    if (mood == PET_MOOD::SAD) upOut *= .50, outer += .26;
    if (mood == PET_MOOD::ANGRY) upIn *= .34, upOut *= .90, low *= .86, inner += .06;
    // Runs from the outer corner over the upper lid to the inner corner and back along the lower
    // lid, so it closes by itself. The mean of the two halves in the middle keeps the lid free of
    // a step.
    return {{-w, outer, .8},
            {-.66 * w, -upOut * .74},
            {-.05, -(upIn + upOut) / 2},
            {.62 * w, -upIn * .78},
            {w, inner, lids == LIDS::CAT ? .35 : .6},
            {.62 * w, low * .76},
            {0, low},
            {-.66 * w, low * .74}};
}

template <class T>
T ByMood(PET_MOOD mood, T normal, T happy, T sad, T angry) {
    // These must stand in the order of PET_MOOD, whose value is the index.
    const T values[] = {normal, happy, sad, angry};
    return values[static_cast<int>(mood)];
}

// White, iris with a dark ring and a glow below, pupil.
Layer Eyeball(const Easel& on, bool cat, int colour, PET_MOOD mood, bool young, double cx, double cy, double r) {
    // Fills the whole canvas, white included; PetEye cuts it to the opening of the lids
    // afterwards.
    Layer ball(on.Width, on.Height);
    // Mood changes the iris together with the pupil: an angry dog's radius of 50 becomes 45.
    const double radius = r * ByMood(mood, 1.04, 1.04, .96, .90) * (cat ? 1.06 : 1);
    Colour base = Irises[colour];
    // Cats get a brighter iris. A channel of .40 goes to .70 and, mixed at .60, ends at .58; the
    // cap at 1 keeps strong channels in range.
    if (cat)
        base = Mixed(
            base, {std::min(1.0, base.Red * 1.75), std::min(1.0, base.Green * 1.75), std::min(1.0, base.Blue * 1.75)},
            .60);
    // Distance from the centre in iris radii, taken at the middle of the pixel: 0 at the centre, 1
    // on the rim.
    const auto away = [=](int x, int y) { return std::hypot(x + .5 - cx, y + .5 - cy) / radius; };
    // Multiplying by the radius turns the distance back into pixels, so the rim fades over one
    // pixel at any size.
    const Plane iris = ForEach(on, [&](int x, int y) { return (1 - away(x, y)) * radius; });
    ball.Paint(ForEach(on, [](int, int) { return 1; }), {.96, .93, .90});
    // The dark colour covers the whole iris first. The plain one starts at .88 of the radius and
    // fades in slowly, over 5 pixels, which leaves the dark ring standing.
    ball.Paint(iris, Mixed(base, {0, 0, 0}, .55));
    ball.Paint(ForEach(on, [&](int x, int y) { return (.88 - away(x, y)) * radius * .2; }), base);
    // An ellipse centred .55 radii below the middle. It reaches past the rim, so it is multiplied
    // by the iris when painted.
    const Plane glow = ForEach(on, [=](int x, int y) {
        return (1 - std::hypot((x + .5 - cx) / (radius * .95), (y + .5 - cy - radius * .55) / (radius * .66))) * 1.7;
    });
    ball.Paint(glow * iris, Mixed(base, {1, .92, .66}, .50), .9);
    constexpr Colour pupil = {.05, .03, .04};
    // Young cats take the round pupil of the other branch.
    if (cat && !young) {
        // Half the width of the slit in radii, against .80 for half its height. An angry cat with
        // a radius of 41 gets about 8 by 33 pixels.
        const double slit = ByMood(mood, .36, .44, .60, .20);
        ball.Paint(ForEach(on,
                           [=](int x, int y) {
                               return (1 - std::hypot((x + .5 - cx) / slit, (y + .5 - cy) / .80) / radius) * radius *
                                      .35;
                           }),
                   pupil);
    } else {
        // The pupil is round here, so the shared distance serves; young animals get a slightly
        // larger one.
        const double size = ByMood(mood, .60, .60, .64, .46) + (young ? .07 : 0);
        ball.Paint(ForEach(on, [&](int x, int y) { return (size - away(x, y)) * radius * .5; }), pupil);
    }
    return ball;
}

// ---- Mouths

// Points down the right side, through the bottom and up the left. Those of the side count from the middle.
Line AroundBottom(double middle, const Line& right, Point bottom) {
    Line line;
    for (const Point& point : right) line.push_back({middle + point.X, point.Y, point.Round});
    line.push_back(bottom);
    // Unlike the people's Around, this repeats the first point as well, since it need not lie on
    // the middle line. Three points on the right give seven in all, and both sides keep their
    // Round.
    for (size_t i = right.size(); i-- > 0;) line.push_back({middle - right[i].X, right[i].Y, right[i].Round});
    return line;
}

// A closed mouth: from the middle down round the flews and up to the corners.
Line LipLine(double x, double y, double half, double corner, double sag) {
    // An open line from the left corner to the right one. The left loop stops before index 0, so
    // the middle point comes once. Widths are shares of half, but sag and corner are pixels; a
    // positive corner hangs down, a negative one smiles.
    Line line;
    const Line right = {{0, 0, .15}, {.16, sag * .55}, {.50, sag}, {.82, sag * .45 + corner * .35}, {1, corner}};
    for (size_t i = right.size() - 1; i > 0; i--)
        line.push_back({x - right[i].X * half, y + right[i].Y, right[i].Round});
    for (const Point& point : right) line.push_back({x + point.X * half, y + point.Y, point.Round});
    return Soft(line, false);
}

// Keeps the order of the points, so front is the left end and back the right end of a lip line.
// The reach must leave some points, because callers use both ends.
Line Within(const Line& line, double middle, double reach) {
    Line part;
    for (const Point& point : line)
        if (std::abs(point.X - middle) < reach) part.push_back(point);
    return part;
}

// The open mouth below the lips, and a tongue that may hang over the chin. Returns the tongue.
Plane Laugh(Layer& layer, const Easel& on, const Line& line, double low, double half, double gap, const Plane& pads,
            Colour colour) {
    const double x = PetMiddle;
    // The outer part of the lips stays closed, so the opening ends short of the corners.
    const Line top = Within(line, x, half * .84);
    // Starts at the right end of the lip and returns to the left end, so that joined to the lip it
    // goes once round the opening.
    const Line jaw = Soft(
        Joined({{top.back()},
                AroundBottom(x, {{half * .62, low + gap * .46}, {half * .28, low + gap * .88}}, {x, low + gap * .96}),
                {top.front()}}),
        false);
    const Plane inside = on.Fill(Joined({top, jaw}));
    layer.Paint(Clip(Blurred(inside, 5) * 2), PetShade, .30).Paint(inside, MouthRed);
    const double w = half * .46, y = low + gap * .05;
    // The tip lies at low + 1.27 * gap, from .05 for the root and 1.22 for its length. DogMuzzle
    // divides by the same 1.27 to fit the tongue to the chin, so change them together.
    Plane tongue = on.Fill(Soft(
        Joined({{{x, y + 4}},
                AroundBottom(x, {{w * .6, y}, {w, y + gap * .45}, {w * .80, y + gap * .98}}, {x, y + gap * 1.22})})));
    // Above the middle of the gap the tongue must stay inside the mouth; below it, it may hang out
    // over the lower lip.
    tongue *= Union(inside, ForEach(on, [&](int, int row) { return on.RowOf(row) > low + gap * .5; }));
    // The shadow is kept off the tongue and falls on what lies around it.
    layer.Paint(Shifted(Blurred(tongue, 4), 0, 3) * (1 - tongue), PetShade, .30);
    layer.Paint(tongue, colour);
    layer.Paint(on.Stroke({{x, y + gap * .25}, {x, y + gap * .85}}, 4) * tongue, colour * .72, .5);
    // The blur stays near 1 inside and drops towards the edge, so this darkens a soft rim. It has
    // to follow the plain colour.
    layer.Paint(tongue * Clip(1 - Blurred(tongue, 6)), colour * .62, .5);
    layer.Paint(Clip(Shifted(Blurred(pads, 5), 0, 5)) * inside, {.15, .02, .05}, .55);  // the lips hang over it
    // The caller needs the shape to let the tongue pass the outline of the head.
    return tongue;
}

// The lips drawn up over the teeth.
void Snarl(Layer& layer, const Easel& on, const Line& line, double half) {
    const double gap = half * .30;
    const Line top = Within(line, PetMiddle, half * .80);
    Line low = top;
    for (size_t i = 0; i < low.size(); i++) {
        // Runs from -1 at the left end to 1 at the right, so the root describes half an ellipse:
        // no opening at the ends, the full gap in the middle. Two points at least are needed for
        // the division; max catches a tiny negative from rounding.
        const double t = 2.0 * i / (low.size() - 1) - 1;
        low[i].Y += gap * std::sqrt(std::max(0.0, 1 - t * t));
    }
    // The lower lip is reversed so that the two lines form one loop instead of crossing.
    const Plane inside = on.Fill(Joined({top, Reversed(low)}));
    layer.Paint(Clip(Blurred(inside, 3) * 2), PetShade, .35).Paint(inside, MouthRed);
    for (int i = 0; i < 9; i++) {
        // The second tooth from either end, at u = -.63 and .63.
        const bool fang = i == 1 || i == 7;
        const double u = -.84 + .21 * i;
        // Picks a point of the lip by its share of the list, not by its x. As u stays between -.84
        // and .84, the index stays inside the list.
        const auto [x, y, round] = top[static_cast<int>((u + 1) / 2 * (top.size() - 1))];
        const double w = half * (fang ? .085 : .075), h = gap * (fang ? 1.05 : .52);
        const Plane tooth = on.Fill(Soft(
            {{x - w, y - 2, .3}, {x + w, y - 2, .3}, {x + w * .8, y + h * .6}, {x, y + h}, {x - w * .8, y + h * .6}}));
        // Fangs are a little longer than the gap and may stick out over the lower lip; the others
        // are cut off at the opening. DogMuzzle draws the lip line later, over the roots.
        layer.Paint(fang ? tooth : tooth * inside, Tooth);
    }
}

// A soft triangle; y is its middle, w and h are half sizes.
void DogNose(Layer& layer, const Easel& on, double y, double w, double h, Colour colour) {
    // The outline and the nostrils are given in half sizes from the centre, so one drawing serves
    // all breeds and ages.
    const double x = PetMiddle;
    Line right;
    for (const Point& place : Line{{.52, -.94}, {.95, -.50}, {.98, -.02}, {.62, .48}, {.26, .86}})
        right.push_back({place.X * w, y + place.Y * h});
    const Plane nose = on.Fill(Soft(Joined({{{x, y - .92 * h}}, AroundBottom(x, right, {x, y + .97 * h})})));
    // The light edge is for black coats, on which a black nose would vanish.
    layer.Paint(Shifted(Blurred(nose, 6), 0, 4), PetShade, .35).Paint(Clip(Blurred(nose, 4) * 3), PetGloss, .3);
    layer.Paint(nose, colour);
    // Starts at 0 in the middle row and reaches full strength at the bottom; the clamp in ForEach
    // leaves the upper half alone.
    layer.Paint(nose * ForEach(on, [&](int, int row) { return (on.RowOf(row) - y) / h; }), colour * .45, .6);
    for (const int side : {-1, 1}) {
        Line nostril;
        for (const Point& place : Line{{.30, .10}, {.58, .02}, {.74, .18}, {.52, .36}})
            nostril.push_back({x + side * place.X * w, y + place.Y * h});
        layer.Paint(on.Fill(Soft(nostril)), colour * .22, .9);
    }
    // The blur grows with the nose but stays at 2 or more, and the product keeps the shine on the
    // nose.
    layer.Paint(Blurred(on.Fill(Oval(x, y - .52 * h, .52 * w, .22 * h)), std::max(2.0, h * .10)) * nose, White, .55);
}

// The two cushions beside the nose; they grow out of the bridge without an edge.
Plane DogPads(Layer& layer, const Easel& on, const Breed& b, double y, double noseHeight, double lip, double k) {
    // The cushions hang on the line of the lips, not on the nose: they sit about a third of their
    // height above it and sink with the sag.
    const double w = b["pad_w"] * k, h = b["pad_h"] * k, light = b["pad_light"],
                 middle = lip - h * .34 + b["sag"] * k * .4;
    const Plane pads[] = {on.Fill(Oval(PetMiddle - w * .44, middle, w * .60, h * .72, 14)),
                          on.Fill(Oval(PetMiddle + w * .44, middle, w * .60, h * .72, -14))};
    const Plane both = Union(pads[0], pads[1]);
    // Is 0 at 1.3 nose heights above the nose's middle and 1 at .9 below, which lets the cushions
    // melt into the bridge.
    const Plane fade =
        ForEach(on, [&](int, int row) { return (on.RowOf(row) - (y - noseHeight * 1.3)) / (noseHeight * 2.2); });
    layer.Paint(Clip(Shifted(Blurred(both, 9), 0, 7) - Blurred(both, 1.5) * .9) * fade, PetShade, .34 * light);
    // Both are lit singly, so each gets its own roundness where they meet. Slopes that face up
    // shine, and the same slopes with the sign turned give the shade.
    for (const Plane& pad : pads) {
        const Plane up = SlopeOf(pad, 13, 9).Up, edge = Blurred(pad, 2.5);
        // Even where fade is 0, .35 of the gloss remains.
        layer.Paint(edge * Clip(up) * (fade * .65 + .35), PetGloss, .40 * light);
        layer.Paint(edge * Clip(up * -1), PetShade, .24 * light);
    }
    // Laugh uses it for the shadow that the lips throw into the mouth.
    return both;
}

// ---- The cat's snout and muzzle

constexpr int SnoutWide = 170, SnoutHigh = 112, MuzzleWide = 330, MuzzleHigh = 156;

// The snout mask and the muzzle both get their width from here through CatPad, so they widen alike
// with the mood.
double WidthOf(PET_MOOD mood) {
    return ByMood(mood, 1.0, 1.06, .94, 1.04);
}

Line CatPad(double x, double y, double k, PET_MOOD mood, int side) {
    // Mood changes width and distance but not height. With k = 1.2 a happy cat has 1.272, which
    // puts the middle of the pad 38 pixels from the middle line.
    const double wide = k * WidthOf(mood);
    return Oval(x + side * 30 * wide, y, 38 * wide, 27 * k, side * -8);
}

void Whiskers(Layer& layer, const Easel& on, double x, double y, int side, double k) {
    // Rises and lengths are plain pixels, while the root scales with k. At k = 1.2 the longest
    // hair ends 48 + 90 = 138 pixels from the middle, within the 165 of half the muzzle sprite.
    const double root = x + side * 40 * k, hairs[][2] = {{-20, 82}, {-2, 90}, {17, 80}};
    for (int i = 0; i < 3; i++) {
        const auto& [rise, length] = hairs[i];
        const double base = y - 2 + i * 8;
        const Plane hair = on.Stroke(
            Soft(
                {{root, base}, {root + side * length * .5, base - 4 + rise * .55}, {root + side * length, base + rise}},
                false),
            3.2, .75);
        // The shade two pixels lower keeps white hairs visible on white fur.
        layer.Paint(Shifted(hair, 0, 2), PetShade, .34).Paint(hair, White, .85);
    }
    for (const Point& dot : Line{{26, -3}, {36, 5}, {24, 9}})
        layer.Paint(on.Fill(Oval(x + side * dot.X * k, y + dot.Y, 2, 2)), LineInk, .45);
}

void CatMouth(Layer& layer, const Easel& on, double x, double y, double k, PET_MOOD mood) {
    const bool sad = mood == PET_MOOD::SAD, angry = mood == PET_MOOD::ANGRY;
    // A sad mouth is narrower and flatter; the positive corner in the next statement pulls its
    // ends down.
    const double half = 31 * k * (sad ? .86 : 1), sag = 11 * k * (sad ? .5 : 1);
    const Line line = LipLine(x, y, half, ByMood(mood, -1, -7, 13, 7) * k, sag);
    if (mood == PET_MOOD::HAPPY || angry) {
        const double low = y + sag, gap = (angry ? 22 : 17) * k;
        // The opening takes the inner part of the lips only, and the jaw starts and ends on its
        // two end points, as in Laugh.
        const Line top = Within(line, x, half * .62);
        const Line jaw = Soft(
            Joined({{top.back()}, AroundBottom(x, {{half * .34, low + gap * .72}}, {x, low + gap}), {top.front()}}),
            false);
        const Plane inside = on.Fill(Joined({top, jaw}));
        layer.Paint(inside, MouthRed)
            .Paint(on.Fill(Oval(x, low + gap * .86, half * .36, gap * .52)) * inside, PinkTongue);
        for (const int side : {-1, 1})
            if (angry)
                layer.Paint(on.Fill(Soft({{x + side * half * .34, y + sag * .72, 0},
                                          {x + side * half * .56, y + sag * .80, 0},
                                          {x + side * half * .44, low + gap * .56, .2}})),
                            Tooth);
    }
    // Comes after the opening and the teeth, so that the lips cover their upper edge.
    const Plane edge = on.Stroke(line, 4.8, .35);
    layer.Paint(Below(edge, 1.2, 3), PetGloss, .28).Paint(edge, LineInk, .95);
}

void CatNose(Layer& layer, const Easel& on, double x, double y, double w, double h) {
    const Plane shape = on.Fill(Soft(
        Joined({{{x, y - .72 * h}},
                AroundBottom(x, {{.62 * w, y - .92 * h}, {w, y - .40 * h}, {.52 * w, y + .44 * h}}, {x, y + h, .6})})));
    // The shade is kept outside the nose, which stands out from pale fur that way.
    layer.Paint(Blurred(shape, 3) * (1 - shape), PetShade, .5).Paint(shape, {.86, .50, .50});
    // Darkens from the middle row down, reaching its full strength at the lower tip.
    layer.Paint(shape * ForEach(on, [=](int, int row) { return (row - y) / h; }), {.50, .20, .24}, .7);
    for (const int side : {-1, 1})
        layer.Paint(on.Fill(Oval(x + side * w * .42, y + h * .10, w * .15, h * .13, side * 24)), {.34, .12, .16}, .85);
    layer.Paint(Blurred(on.Fill(Oval(x, y - h * .48, w * .46, h * .20)), 1.6) * shape, White, .5);
}

}  // namespace

Pixels PetEye(bool cat, int colour, PET_MOOD mood, LIDS lids, bool young, bool right) {
    constexpr double sadCat = 1.20;  // sad cats have larger sprites, which the layout draws smaller
    int side = cat ? (young ? 166 : 134) : (young ? 190 : 156);
    double r = cat ? (young ? 54 : 43) : (young ? 62 : 50);
    // 134 becomes 160 and 43 becomes 51.6. MeasuredPlace uses .78 instead of .94 for this mood,
    // and .78 * 1.2 is again about .94.
    if (cat && mood == PET_MOOD::SAD && !young) side = static_cast<int>(side * sadCat), r *= sadCat;
    const Easel on = {side, side};
    const double c = side / 2.0;
    // Lids are given in eye radii round the centre; this makes pixels of them and keeps their
    // Round.
    const auto placed = [=](Line points) {
        for (Point& point : points) point = {c + point.X * r, c + point.Y * r, point.Round};
        return points;
    };
    const Plane hole = on.Fill(Soft(placed(OpeningOf(lids, mood)), true, 1.5));
    Layer layer(side, side);

    // The furrow above the lid carries the mood to small sizes.
    if (mood == PET_MOOD::SAD || mood == PET_MOOD::ANGRY) {
        // A sad furrow climbs towards the nose, an angry one falls towards it; x still grows
        // towards the nose, as a left eye is drawn.
        const Line furrow = mood == PET_MOOD::SAD ? Line{{-1.02, -.74}, {-.30, -1.12}, {.66, -1.36}}
                                                  : Line{{-.80, -1.26}, {.10, -1.00}, {.98, -.44}};
        const Plane line = on.Stroke(Soft(placed(furrow), false, 1.5), r * .20, .75);
        layer.Paint(Blurred(Shifted(line, 0, static_cast<int>(std::lrint(r * .13))), 1.5), PetGloss, .34)
            .Paint(Blurred(line, 1.5), PetShade, .62);
    }
    const Plane rim =
        Union(Clip(Blurred(hole, r * .07) * 3.4),
              Clip(Blurred(Shifted(hole, 0, static_cast<int>(std::lrint(-r * .10))), 2) * 2));  // thicker above
    // Order matters from here: the rim covers the socket's shadow, and the light on the lower lid
    // leaves the rim out.
    layer.Paint(Shifted(Blurred(hole, r * .16), 0, -3), PetShade, .34);                         // the socket
    layer.Paint(Clip(Blurred(Shifted(hole, 0, 5), 2.4) * 2.4) * (1 - rim), PetGloss, .26);      // the wet lower lid
    layer.Paint(rim, {.10, .055, .06});

    double x = c + .02 * r;
    // Sad eyes look up a little, angry ones slightly down.
    const double y = c + ByMood(mood, .0, .0, -.12, .04) * r;
    Layer ball = Eyeball(on, cat, colour, mood, young, x, y, r);
    ball.Paint(Clip(1 - Blurred(Shifted(hole, 0, static_cast<int>(std::lrint(r * .16))), r * .12)), {.05, .02, .03},
               .70);  // shadow of the upper lid
    // The lids keep what the ball loses. At a soft edge of .3 the shares are .3 and .7, so adding
    // the two layers leaves no seam.
    ball.Keep(hole);
    layer.Keep(1 - hole);
    for (size_t i = 0; i < layer.Values.size(); i++) layer.Values[i] += ball.Values[i];
    if (right) {  // mirrored, but the lamp stays where it is
        for (int row = 0; row < side; row++)
            for (int column = 0; column < side / 2; column++)
                for (int part = 0; part < 4; part++)
                    std::swap(layer.Values[(size_t(row) * side + column) * 4 + part],
                              layer.Values[(size_t(row) * side + side - 1 - column) * 4 + part]);
        // The centre has to follow the swapped pixels. With a side of 156 and a radius of 50 it
        // goes from 79 to 77.
        x = side - x;
    }
    // Anger shrinks the lights. They are painted after the mirroring, so the large one stays at
    // the upper left of both eyes.
    const double shine = r * ByMood(mood, 1.0, 1.0, 1.12, .74) * (young ? 1.1 : 1);
    layer.Paint(on.Fill(Oval(x - .30 * r, y - .36 * r, .27 * shine, .29 * shine, 20)), White, .98);
    layer.Paint(on.Fill(Oval(x + .36 * r, y + .38 * r, .12 * shine, .13 * shine)), White, .80);
    return Finished(layer);
}

// Everything but nose, mouth and tongue is a glaze over the coat, so that any muzzle sits on any head.
Pixels DogMuzzle(const Breed& b, View place, const Plane& head, PET_MOOD mood, bool young) {
    const Easel on = {.Place = place};
    Layer layer(PetSide, PetSide);
    Plane reach = head;  // nothing but the tongue may leave the head
    // Young dogs share the adult numbers: k scales nose, lips and mouth, and the drop moves all of
    // them down together.
    const double k = young ? b["young_k"] : 1, y = b["nose_y"] + (young ? b["young_drop"] : 0),
                 noseWide = b["nose_w"] * k, noseHigh = b["nose_h"] * k;
    const double lip = y + noseHigh + b["philtrum"] * k;  // where the two lips meet
    const bool sad = mood == PET_MOOD::SAD;
    const double sag = b["sag"] * k * (sad ? .55 : 1), half = b["mouth_w"] * k * (sad ? .84 : 1);
    // The mood's lift suits a mouth_w of 72 and grows with it: at 108, a happy -13 becomes -19.5.
    // The jowl is added in any mood.
    const Line line = LipLine(PetMiddle, lip, half, ByMood(mood, -4, -13, 24, 12) * b["mouth_w"] / 72 + b["jowl"], sag);
    // The cushions shrink half as much as the mouth: a k of .8 gives them .9.
    const Plane pads = DogPads(layer, on, b, y, noseHigh, lip, (k + 1) / 2);
    if (mood == PET_MOOD::HAPPY) {
        // The tip lies 1.27 gaps below lip + sag. If 63.5 pixels are left down to chin + 6, the
        // gap is at most 50.
        const double gap =
            std::min(b["open"] * k, (b["chin"] + 6 - lip - sag) / 1.27);  // the tongue ends just below the chin
        reach = Union(head, Laugh(layer, on, line, lip + sag, half, gap, pads,
                                  b.Text("tongue") == "blue" ? BlueTongue : PinkTongue));
    }
    if (mood == PET_MOOD::ANGRY) Snarl(layer, on, line, half);
    // The line goes over the open mouth and the roots of the teeth, so it must follow Laugh and
    // Snarl.
    const Plane edge = on.Stroke(line, 5.5, .35);
    layer.Paint(Below(edge, 1.5, 4), PetGloss, .30);  // keeps the mouth visible on black coats
    layer.Paint(edge, LineInk, .95);
    layer.Paint(on.Stroke({{PetMiddle, y + noseHigh * .8}, {PetMiddle, lip + 1}}, 5), LineInk, .9);
    const std::string& nose = b.Text("nose");
    // The nose comes last and covers the upper end of the line drawn down to the lips. Any name
    // but liver and grey gets the dark colour.
    DogNose(layer, on, y, noseWide, noseHigh,
            nose == "liver"  ? Colour{.46, .27, .21}
            : nose == "grey" ? Colour{.36, .34, .37}
                             : Colour{.15, .12, .14});
    // The cut comes after all painting, so glows and shadows end at the head as well.
    return Finished(layer.Keep(reach));
}

Pixels CatSnout(PET_MOOD mood, bool young) {
    const Easel on = {SnoutWide, SnoutHigh};
    const double x = SnoutWide / 2.0, y = SnoutHigh / 2.0 - 10, k = young ? .94 : 1.10;
    // Two pads and an oval for the chin, joined in one mask. The pads come from CatPad, as those
    // of CatMuzzle do.
    return Mask(Blurred(
        on.Fill({CatPad(x, y, k, mood, -1), CatPad(x, y, k, mood, 1), Oval(x, y + 22 * k, 26 * k, 17 * k)}), 1.2));
}

Pixels CatMuzzle(PET_MOOD mood, bool young) {
    const Easel on = {MuzzleWide, MuzzleHigh};
    Layer layer(MuzzleWide, MuzzleHigh);
    // The lips lie at 45 + 25 * 1.2 = 75 on this sprite.
    constexpr double k = 1.20, x = MuzzleWide / 2.0, y = 45, lip = y + 25 * k;
    // Only the pads get smaller for the young; whiskers, mouth and nose keep k.
    const double size = k * (young ? .92 : 1);
    const Plane pads[] = {on.Fill(CatPad(x, lip + 4, size, mood, -1)), on.Fill(CatPad(x, lip + 4, size, mood, 1))};
    // The shade goes below both pads as one shape, so no shadow falls between them.
    layer.Paint(Below(Union(pads[0], pads[1]), 5, 5), PetShade, .26);
    for (const Plane& pad : pads) {
        const Plane up = SlopeOf(pad, 8, 6).Up, edge = Blurred(pad, 2);
        layer.Paint(edge * Clip(up), PetGloss, .34).Paint(edge * Clip(up * -1), PetShade, .20);
    }
    for (const int side : {-1, 1}) Whiskers(layer, on, x, lip, side, k);
    CatMouth(layer, on, x, lip, k, mood);
    layer.Paint(on.Stroke({{x, y + 8 * k}, {x, lip + 1}}, 4.4), LineInk, .9);
    // Covers the start of the line to the lips: the nose reaches down to 59.4, the line begins at
    // 54.6.
    CatNose(layer, on, x, y, 17 * k, 12 * k);
    return Finished(layer);
}

// ---- Places: fractions of the face's side from the upper left corner; sizes are factors on the sprite's own pixels

namespace {

struct Place {
    double X, Y, Wide, High;
};

// Places that are settled. The drawings were made to fit them: change the drawing, not these.
struct SettledPlace {
    bool Cat;
    // Cats and dogs are counted apart, and 0 occurs for both, so this means something together
    // with Cat only.
    int Breed;
    bool Young;
    const char *Feature, *Mood;  // an empty mood is every mood
    Place Where;
};
// The first match wins, so an entry with an empty mood would hide later ones for the same feature.
constexpr SettledPlace Settled[] = {
    {true, 0, true, "snout", "normal", {.5, .82, 1, 1}},
    {true, 0, true, "snout", "happy", {.5, .82, 1, 1}},
    {true, 0, true, "muzzle", "normal", {.5, .8, .77, .79}},
    {true, 0, true, "muzzle", "happy", {.5, .81, .78, .71}},
    {true, 0, true, "left_eye", "", {.32, .64, .83, .83}},
    {true, 0, true, "right_eye", "", {.69, .64, .83, .83}},
    {true, 0, false, "snout", "normal", {.5, .84, .88, .88}},
    {true, 0, false, "snout", "happy", {.5, .86, .88, .88}},
    {true, 0, false, "snout", "sad", {.5, .84, .84, .84}},
    {true, 0, false, "snout", "angry", {.5, .85, .86, .85}},
    {true, 0, false, "left_eye", "normal", {.32, .63, .94, .94}},
    {true, 0, false, "left_eye", "happy", {.32, .63, .94, .93}},
    {true, 0, false, "left_eye", "sad", {.32, .63, .78, .76}},
    {true, 0, false, "left_eye", "angry", {.32, .63, .95, .96}},
    {true, 12, true, "snout", "normal", {.5, .91, .94, .94}},
    {true, 12, true, "snout", "happy", {.5, .91, .94, .94}},
    {false, 0, true, "left_eye", "", {.325, .39, .68, .68}},
    {false, 0, true, "right_eye", "", {.67, .39, .68, .68}},
    {false, 0, false, "left_eye", "normal", {.32, .3475, .66, .66}},
    {false, 0, false, "left_eye", "happy", {.32, .35, .67, .67}},
    {false, 0, false, "left_eye", "sad", {.318, .348, .69, .69}},
    {false, 0, false, "left_eye", "angry", {.32, .345, .67, .67}},
    {false, 15, false, "right_eye", "normal", {.64, .53, .52, .52}},
    {false, 15, false, "right_eye", "happy", {.64, .53, .53, .53}},
    {false, 15, false, "right_eye", "sad", {.63, .53, .55, .55}},
    {false, 15, false, "right_eye", "angry", {.62, .53, .47, .47}},
    {false, 25, false, "left_eye", "happy", {.37, .24, .55, .56}},
    {false, 59, true, "left_eye", "", {.43, .55, .34, .34}},
    {false, 59, true, "right_eye", "", {.58, .55, .34, .34}},
};

// The result points into the constant table and stays valid; null means that nothing is settled
// for this feature and mood.
const Place* SettledFor(const Breed& b, bool young, const std::string& feature, const std::string& mood) {
    for (const SettledPlace& settled : Settled)
        if (settled.Cat == b.IsCat() && settled.Breed == b.Number() && settled.Young == young &&
            feature == settled.Feature && (!*settled.Mood || mood == settled.Mood))
            return &settled.Where;
    return nullptr;
}

// Measured on the drawing, from the middle line.
Place MeasuredPlace(const Breed& b, bool young, const std::string& feature, const std::string& mood) {
    // Unlike the settled places, x and y returned here are pixels of the drawing, with x counted
    // from the middle line. LayoutOf turns them into fractions.
    if (feature == "snout") {
        // Young snouts are drawn smaller, with .94 against 1.10. Divided by .88 they come to about
        // 1.07, close to the adult size.
        const double size = b["snout_s"] / (young ? .88 : 1);
        return {0, b["snout_y"] - (young ? 8 : 0), size, size};
    }
    if (feature == "muzzle") {
        const double size = b["muzzle_s"] * (young ? .83 : 1);
        return {0, b["snout_y"] - (young ? 16 : 9), size, size};
    }
    double x = b["eye_x"], y = b["eye_y"], size = b["eye_s"];
    if (b.IsCat()) {
        // The lower factor for sad cats makes up for their larger sprite.
        size *= young ? .83 : mood == "sad" ? .78 : mood == "angry" ? .95 : .94;
        y += young ? 4 : 0;
    } else if (young) {
        // Zero in a breed's young numbers means that the adult value is adapted: eyes 3 per cent
        // larger but at most .72, and 17 pixels lower.
        size = b["young_eye_s"] ? b["young_eye_s"] : std::min(size * 1.03, .72);
        x = b["young_eye_x"] ? b["young_eye_x"] : x;
        y = b["young_eye_y"] ? b["young_eye_y"] : y + 17;
    }
    // eye_x is a distance from the middle, so the left eye takes the negative side.
    return {feature == "left_eye" ? -x : x, y, size, size};
}

}  // namespace

// One entry is enough, even if it settles a single feature and the others are still measured.
bool IsSettled(const Breed& breed) {
    return std::any_of(std::begin(Settled), std::end(Settled), [&](const SettledPlace& settled) {
        return settled.Cat == breed.IsCat() && settled.Breed == breed.Number();
    });
}

// Writes one line for each feature and mood: species, number, 1 for adult or 0 for young, feature,
// mood, then x, y, width and height. A cat gives 8 young and 16 adult lines, a dog 4 and 8.
std::string LayoutOf(const Breed& breed, View view) {
    std::ostringstream lines;
    const auto rounded = [](double value, double steps) { return std::round(value * steps) / steps; };
    for (const bool young : {true, false})
        for (const std::string feature : {"snout", "muzzle", "left_eye", "right_eye"}) {
            // Dogs have no separate snout or muzzle place here, just eyes.
            if (!breed.IsCat() && !feature.ends_with("eye")) continue;
            // The young have the first two moods only, so PetMoods must begin with normal and
            // happy.
            for (int m = 0; m < (young ? 2 : 4); m++) {
                const std::string mood = PetMoods[m];
                Place place;
                // A settled place goes first, then the mirrored place of the other eye, then the
                // measured one. A left eye at .32 puts an unsettled right one at .68, with the
                // same height and size.
                if (const Place* settled = SettledFor(breed, young, feature, mood))
                    place = *settled;
                else if (const Place* other =
                             feature.ends_with("eye")
                                 ? SettledFor(breed, young, feature == "left_eye" ? "right_eye" : "left_eye", mood)
                                 : nullptr)
                    place = {rounded(1 - other->X, 10000), other->Y, other->Wide,
                             other->High};  // only the other eye is settled: mirror it
                else {
                    // The view zooms round the middle line, hence the .5; downwards it adds its
                    // shift before dividing. Sizes are capped at 1, so measured sprites are not
                    // enlarged beyond their own pixels.
                    const Place on = MeasuredPlace(breed, young, feature, mood);
                    place = {rounded(.5 + on.X * view.Zoom / PetSide, 10000),
                             rounded((on.Y * view.Zoom + view.Down) / PetSide, 10000),
                             rounded(std::min(on.Wide * view.Zoom, 1.0), 1000),
                             rounded(std::min(on.High * view.Zoom, 1.0), 1000)};
                }
                lines << breed.Text("species") << ',' << breed.Number() << ',' << !young << ',' << feature << ','
                      << mood << ',' << place.X << ',' << place.Y << ',' << place.Wide << ',' << place.High << '\n';
            }
        }
    return lines.str();
}

}  // namespace Tavrine::Faces
