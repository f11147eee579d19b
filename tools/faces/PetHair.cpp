// Long hair, drawn as parts of a head: ruff, fall, topknot, brows, beard, and strands on feathered ears.
#include <algorithm>
#include <cmath>

#include "Pets.h"

namespace Tavrine::Faces {

// The mane behind the face, in two rings.
void AddRuff(PetHead& head) {
    const Breed& b = head.Of;
    // The outer ring goes first, because Add lays each new shape over what is already there. Both
    // rings share the centre ruff_y: a ruff of 100 with hair 20 gets a second ring of 84 with hair
    // 17.
    for (const auto& [ring, share] : {std::pair(1.0, 1.0), {.84, .85}}) {
        const double r = b["ruff"] * ring, h = b["ruff_h"] * ring, y = b["ruff_y"], hair = b["ruff_hair"] * share;
        const Line side = RightSide({{0, y - h},
                                     {r * .60, y - h * .84},
                                     {r, y - h * .10},
                                     {r * .86, y + h * .52},
                                     {r * .45, y + h * .90},
                                     {0, y + h}});
        const Line edge = FringeOf(side, Stops({0, .3, 1}, {hair * .5, hair, hair}), b["lock"] * 1.5);
        // The constructor adds the ruff before any other part, so the outer ring has nothing
        // behind it to cast on.
        head.Add("ruff", Melted(head.On.Fill({Whole(side), Whole(edge)})), 20, {.Cast = ring < 1 ? .25 : 0});
    }
}

// Hair that hangs from a parting on the crown down to the hem; sway makes it wavy.
void AddFall(PetHead& head) {
    const Breed& b = head.Of;
    const double w = b["fall"], hem = b["hem"], top = b["top"] - 6, e = b["eye_y"], wave = b["sway"],
                 mid = (e + hem) / 2, hair = b["fall_hair"];
    // Sway pushes the side out at mid and draws it in above the hem: with w 100 the half widths
    // are 100 and 97 at sway 0, but 105 and 93 at sway 1. The middle ends 22 above the hem and the
    // side 4 above it, so the lower edge arches.
    const Line side = RightSide({{0, top},
                                 {w * .46, top + 8},
                                 {w * .86, e - (e - top) * .46},
                                 {w, e + 20},
                                 {w * (1 + .05 * wave), mid + 10},
                                 {w * (.97 - .04 * wave), hem - 26},
                                 {w * .66, hem - 4},
                                 {0, hem - 22}});
    // The first 52 % of the way down from the crown stays smooth; locks stick out below that.
    const Along length = Stops({0, .52, .60, .70, 1}, {0, 0, hair * .5, hair, hair * .7});
    head.Add("fall", Melted(head.On.Fill({Whole(side), Whole(FringeOf(side, length, b["lock"] * 1.15, .8))})), 24);
    // Crease looks up the part "fall", so this must follow the Add above. It also mirrors the
    // line, hence points for the right side alone.
    for (const double k : {.86, .70, .54}) {
        const Line line = {{10 * k, top + 14},
                           {w * .50 * k, top + 22 + 10 * (1 - k)},
                           {w * .90 * k, e - (e - top) * .36},
                           {w * 1.02 * k, e + 26},
                           {w * (1.03 + .08 * wave) * k, mid},
                           {w * (1.0 - .06 * wave) * k, mid + (hem - mid) * .5},
                           {w * (.98 + .04 * wave) * k, hem - 16}};
        head.Crease(Soft(FromMiddle(line), false), 6, .20, .18, "fall");
    }
}

// Hair on the crown: a puff of curls, or locks that part in the middle and fall to both sides.
void AddKnot(PetHead& head) {
    const Breed& b = head.Of;
    const double size = b["knot"], y = b["top"] + 16;
    if (b["curl"]) {
        const Line puff = Oval(PetMiddle, b["top"] + size * .34, size, size * .74);
        std::vector<Line> shapes = CurlsOn(puff, b["curl"]);
        shapes.insert(shapes.begin(), puff);
        head.Add("knot", Melted(head.On.Fill(shapes), 1.6), 24, {.Cast = .22});
        return;
    }
    // The longest lock comes first and the shorter ones lie over it. With size 100 the outer lock
    // ends 116 from the middle and 80 below y, the inner one about 30 out and 27 down.
    for (const double k : {1.0, .62, .26}) {
        const Line spine = {{2, y},
                            {size * .48 * k, y - size * (.42 - .14 * k)},
                            {size * 1.02 * k, y + size * (.30 * k - .02)},
                            {size * 1.16 * k, y + size * (.72 * k + .08)}};
        head.Pair("knot", Melted(head.On.Fill(LockAlong(FromMiddle(spine), size * .26, {.6, .08}))), 8,
                  {.Cast = .24, .Spread = 5, .Drop = 2});
    }
}

// Bushy eyebrows: three locks that sweep outwards.
void AddBrows(PetHead& head) {
    const Breed& b = head.Of;
    const double x = b["eye_x"], y = b["eye_y"] - b["brow_rise"], s = b["brows"];
    // From the upper lock to the lower one, so that the lower overlaps. They fan out: with s 40
    // the roots are 2.5 apart in height, the outer ends 9.
    for (const double k : {-.5, 0.0, .5}) {
        const Line spine = {{x * .34 + k * 6, y - s * .10 + k * 5},
                            {x * .86, y - s * .24 + k * s * .34},
                            {x * 1.10 + s * .55, y + s * (.10 + k * .45)}};
        head.Pair("brow", Melted(head.On.Fill(LockAlong(FromMiddle(spine), s * .30, {.7, .08}))), 7,
                  {.Cast = .24, .Spread = 5});
    }
}

// Moustache and beard: four locks from each side of the nose, the outer ones first.
void AddBeard(PetHead& head) {
    const Breed& b = head.Of;
    const double y = b["nose_y"] + b["nose_h"] * .1, w = b["beard"], l = b["beard_l"];
    // The inner locks hang lower, which brings the beard to a point: with l 100 the outermost ends
    // 84 below y, the innermost about 102.
    for (const double k : {1.0, .74, .46, .16}) {
        const Line spine = {{8 + 8 * k, y},
                            {w * (.30 + .50 * k), y + l * (.32 - .10 * k)},
                            {w * (.22 + .80 * k), y + l * (.70 - .04 * k)},
                            {w * (.10 + .74 * k), y + l * (1.06 - .22 * k)}};
        head.Pair("beard", Melted(head.On.Fill(LockAlong(FromMiddle(spine), w * .27, {.6, .10, .5}))), 9,
                  {.Cast = .22, .Spread = 6, .Drop = 2});
    }
    // Added last and across the middle, so it covers the place where the left and right locks
    // meet.
    head.Add("beard", head.On.Fill(Oval(PetMiddle, y + l * .36, w * .62, l * .40)), 14, {.Shade = .1, .Gloss = .1});
}

// Three long waves on a feathered ear.
void AddStrands(PetHead& head, const Line& ear) {
    double top = PetSide, tip = 0;
    for (const Point& point : ear) top = std::min(top, point.Y), tip = std::max(tip, point.Y);
    for (const double k : {-.34, .04, .42}) {
        Line line;
        for (int i = 0; i < 7; i++) {
            // Seven levels from 22 % to 93 % of the ear's height, which keeps the waves off the
            // root and the tip.
            const double t = .22 + .71 * i / 6, y = top + (tip - top) * t;
            double left = PetSide, right = 0, sum = 0;
            int count = 0;
            // Finds the ear's middle and width at this level from outline points less than 5 above
            // or below. At least one must be there, as the sum is divided by their count, so the
            // outline has to be dense. Points at x 300 and 360 give middle 330 and width 60, and k
            // .42 then moves the strand to 345.6 before the sine.
            for (const Point& point : ear)
                if (std::abs(point.Y - y) < 5)
                    left = std::min(left, point.X), right = std::max(right, point.X), sum += point.X, count++;
            line.push_back({sum / count + k * (right - left) * .62 + 3 * std::sin(t * 8 + k * 4), y});
        }
        head.Crease(Soft(line, false), 5, .16, .14, "ear");
    }
}

// Small crescents in rows all over a curly part.
void AddCurlMarks(PetHead& head, const std::string& part) {
    const double r = head.Of["curl"];
    std::vector<Line> arcs;
    constexpr int starts[] = {20, -35, 70, -10, 45};
    constexpr double sizes[] = {.50, .40, .46};
    int row = 0;
    // The step is a multiple of r, so curl must be above zero or the loop would not end; the
    // constructor returns earlier when it is zero.
    for (double y = 0; y < PetSide; y += r * 1.25, row++)
        for (int column = 0; - 12 * r * 1.7 + column * r * 1.7 < PetSide / 2.0; column++) {
            const double x = -12 * r * 1.7 + column * r * 1.7 + (row % 2 ? r * .85 : 0);
            const int i = static_cast<int>(arcs.size());
            // The running number picks angle and size from fixed tables, so the marks look
            // irregular yet come out the same on each run. Number 3 starts at -10 + 180 = 170
            // degrees with size .50 r; the mix repeats after 15 marks.
            const double start = starts[i % 5] + (i % 3 == 0 ? 180 : 0), size = r * sizes[i % 3];
            Line arc;
            for (int k = 0; k < 14; k++) {
                const double angle = (start + 190.0 * k / 13) * M_PI / 180;
                arc.push_back({PetMiddle + x + std::cos(angle) * size, y + std::sin(angle) * size});
            }
            arcs.push_back(arc);
        }
    // Doubling and subtracting 1 turns a blurred value of .5 into 0 and .75 into .5, so the marks
    // fade out before the part's edge. Parts holds what is still visible, so this belongs after
    // the last Add.
    const Plane inside = Clip(Blurred(head.Parts.at(part), r * .45) * 2 + -1),
                marks = Blurred(head.On.Strokes(arcs, r * .20), 1.3);
    head.Lit.Paint(Shifted(marks, 0, 2) * inside, PetGloss, .12);
    head.Lit.Paint(marks * inside, PetShade, .11);
}

}  // namespace Tavrine::Faces
