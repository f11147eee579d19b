// The hair styles, and who can wear which. Places are head coordinates, so that every style fits every age. Hair ends
// at the jaw (v up to .93) or clearly below the chin (1.05 and more), never at its height.
#include <algorithm>
#include <cmath>
#include <numbers>

#include "Hair.h"

namespace Tavrine::Faces {

namespace {

using enum HAIRLINE;

// Rope returns several lines for one braid, so this flattens many braids into the single list that
// Heap takes. The second list is taken by value and emptied by moving, so the points aren't copied
// again.
void AddAll(std::vector<Line>& all, std::vector<Line> more) {
    for (Line& line : more) all.push_back(std::move(line));
}

// ---- Short

struct BuzzLook {
    HAIRLINE Line = SQUARE;
    // Above .5 Buzz treats the hair as dense stubble, otherwise as thin fluff. The two are handled
    // in opposite ways at the outline of the head.
    double Depth = .86;
};
// Clipped: skin shines through, and the hairline is soft. Where the head ends, thick stubble is dense and thin fluff is
// gone, for half-clear hair must not touch the outline.
void Buzz(Hair& h, BuzzLook look) {
    // Places are pairs: the first number runs across from 0 in the middle to about 1 at the side
    // of the head, the second runs down, with negative values above the head. This mask reaches
    // from the hairline to 1.2, below the chin, so the whole face stays free.
    const Plane forehead = Fill(Joined({Hairline(h, look.Line), {h.At(.9, 1.2), h.At(-.9, 1.2)}}), 3.5);
    const Plane belowEars = Fill(Line{h.At(-1.3, .575), h.At(1.3, .575), h.At(1.3, 1), h.At(-1.3, 1)}, 5);
    // Multiplying by one minus a mask cuts that mask out. Both masks have soft edges, so the
    // stubble fades into the forehead and above the jaw instead of ending in a line.
    const Plane shape = Fill(Dome(h, .022, .018, .62)) * (1 - forehead) * (1 - belowEars);
    // Turns the blurred skull into a measure of how far inside a point lies: a blurred value of
    // .5, as found at the edge, becomes 0, .75 becomes .5, and 1 stays 1.
    const Plane middle = Clip(Softened(h.Skull, 5) * 2 + -1);
    const double depth = look.Depth;
    // With a depth of .86 the dense branch gives .86 well inside and rises to 1 where middle is 0,
    // at the outline. The thin branch does the reverse: with .35 it gives .35 inside and falls to
    // 0 at the outline.
    h.Lay(depth > .5 ? shape * ((1 - middle) * (1 - depth) + depth) : shape * depth * middle * Inside(h.Skull), 0);
    const Point shine = h.At(-.25, .07);
    h.Gloss(Ellipse(shine.X, shine.Y, h.Wearer.Half * .5, h.Wearer.Half * .12, -.12));
}

struct PartLook {
    // Top lifts the outer curve of the wide side only: at .1 its highest written point moves from
    // -.02 to -.12.
    double P = -.38, Top = .1;
    HAIRLINE Line = SQUARE;
    // Fringe lowers the wide side's inner curve over the forehead: .05 moves its point at .235
    // down to .285. Low is the height at which both sides end.
    double Low = .60, Fringe = 0;
    int Side = 1;
};
void SidePart(Hair& h, PartLook look) {
    // The names bind by position, so they must stay in the order of PartLook's fields. Swapping
    // two of the doubles there would still compile and would draw the wrong shape.
    const auto [p, top, line, low, fringe, side] = look;
    // The cap is a plain base without strands. It ends .01 above the combed hair that follows, so
    // its lower edge stays covered.
    Cap(h, {.Line = line, .Low = low - .01, .Strands = 0});
    // Side is kept in the Hair object and outlasts this call, so it is put back to 1 at the end.
    // Otherwise whatever is drawn next would inherit this style's side.
    h.Side = side;
    // The first curve of this Flow runs along the face and the second along the outer edge of the
    // hair. Both start at the parting and end at the same height, and so do those of the wide side
    // below, which is laid second.
    h.Flow({{p, .0}, {p - .16, .10}, {-.76, .24}, {-.86, .40}, {-.93, low}},
           {{p, -.05}, {p - .26, -.02}, {-.94, .16}, {-1.07, .38}, {-1.01, low}}, {.Strands = 6});
    h.Flow({{p, .02}, {p + .10, .15}, {.35, .235 + fringe}, {.78, .28 + fringe}, {.87, .42}, {.93, low}},
           {{p, -.05}, {.05, -.02 - top}, {.62, .05 - top}, {1.02, .18}, {1.08, .40}, {1.01, low}}, {.Strands = 10});
    h.Side = 1;
}

struct SlickLook {
    HAIRLINE Line = PEAK;
    double Top = .06;
};
// Combed straight back.
void Slick(Hair& h, SlickLook look) {
    Cap(h, {.Line = look.Line,
            .Side = .03,
            .Top = look.Top,
            .Back = true,
            .Strands = 21,
            .Look = {.ShineFrom = 0, .ShineTo = 1, .Band = .32}});
}

struct UpLook {
    // Any negative value counts as unset, so that Quiff and Spiky can share this struct and still
    // have different heights of their own.
    double Up = -1;  // -1: the style's own height
};
// Combed up from the forehead and over to one side.
void Quiff(Hair& h, UpLook look) {
    // Zero is a real height here and is kept; only a negative value is replaced by .12.
    const double up = look.Up < 0 ? .12 : look.Up;
    Cap(h, {.Line = SQUARE, .Side = .02, .Top = .03, .Low = .60, .Strands = 0});
    // The lower edge of the quiff, along the forehead. It has the same end points and the same 60
    // samples as the upper edge, so the two close into one shape and an index means about the same
    // place on both.
    const Line a = Resampled(h.Curve({{-.80, .27}, {-.40, .165}, {.20, .155}, {.80, .25}}), 60);
    // The upper edge rises with up, but less at the sides: at .12 the middle reaches -.11, the
    // left shoulder -.038 and the right one -.066. The higher right shoulder makes the hair lean
    // that way.
    const Line b = Resampled(h.Curve({{-.80, .27},
                                      {-.92, .12},
                                      {-.62, .01 - up * .4},
                                      {.0, .01 - up},
                                      {.56, .03 - up * .8},
                                      {.94, .08},
                                      {.80, .25}}),
                             60);
    // The upper edge is reversed so that the outline goes out along one edge and comes back along
    // the other. Without that it would cross itself.
    h.Lay(Fill(Joined({a, Reversed(b)})));
    std::vector<Line> ways;
    // Fourteen strands, each ending up to seven samples further along the top than it starts,
    // which combs them to one side. The one from 4 ends at 11; those from 52 and 56 both end at
    // 59, since the minimum keeps the index within the 60 samples.
    for (int i = 4; i < 57; i += 4)
        ways.push_back(Bezier(a[i], a[i] * .5 + b[i] * .5 + Point{-9, 0},
                              b[std::min(i + 2, 59)] * .9 + a[i] * .1 + Point{2, 2}, b[std::min(i + 7, 59)]));
    h.Strands(ways, {.ShineFrom = .35, .ShineTo = .8});
}

// Brushed up from the forehead: three rows, the front one last.
void Spiky(Hair& h, UpLook look) {
    const double up = look.Up < 0 ? .06 : look.Up;
    Cap(h, {.Line = SQUARE, .Side = .025, .Top = .03, .Strands = 0});
    std::vector<Line> locks;
    const struct {
        double Root, Tip;
        int Count;
    } rows[] = {{.05, -.055, 9}, {.11, -.01, 10}, {.185, .045, 11}};
    // The rows go into one list from back to front, and Heap gets them in that order, so the roots
    // in front are covered by nothing behind them.
    for (int row = 0; row < 3; row++)
        for (int k = 0; k < rows[row].Count; k++) {
            // Places the roots evenly and symmetrically, each in the middle of its slot. In the
            // first row k = 0 gives (.5 / 9 * 2 - 1) * .62, about -.55, and k = 8 gives +.55.
            // Later rows are a little wider, as the head is lower down.
            const double u = ((k + .5) / rows[row].Count * 2 - 1) * (.62 + .05 * row);
            // The u * u terms lower roots and tips towards the sides, following the round head.
            // The factor 1.14 spreads the tips and the added .06 tilts them all one way. Rows hold
            // at most 11 locks, so steps of 20 give each lock its own Noise argument.
            locks.push_back(Lock(h.At(u, rows[row].Root + .05 * u * u),
                                 h.At(u * 1.14 + .06, rows[row].Tip - up + .13 * u * u + .03 * Noise(k + row * 20)),
                                 h.Wearer.Half * .24, 4));
        }
    h.Heap(locks, {.Dark = .2, .Light = .15});
}

// Short locks that fall from the crown to the hairline, upper rings over lower ones.
struct Ring {
    // Values outside 0 to 1 are allowed: a negative Tip hangs over the forehead, and a Root above
    // 1 starts outside the hair's edge.
    double Root, Tip;  // 0 is the hairline, 1 the outer edge of the hair
    int Count;
};
struct Rings {
    HAIRLINE Line;
    // Rings are painted in list order, so they must be listed from the hairline outwards for the
    // upper ones to cover the roots of the lower ones.
    std::vector<Ring> All;
    // Width is a share of half the head's width, so locks grow with the head. Side and Top shape
    // the outer edge and should match the base drawn underneath.
    double Width, Bend, Side, Top;
    double Reach;  // the share of the hairline, from its middle, that they cover
    double Flick = 0, Dark = .22, Light = .16;
};
void FallInRings(Hair& h, const Rings& look) {
    // Both edges get 201 samples, so index 100 is the middle of each and one index pairs a point
    // on the hairline with its partner on the outer edge.
    const Line inner = Resampled(Hairline(h, look.Line), 201), outer = Resampled(Dome(h, look.Side, look.Top), 201);
    const double half = h.Wearer.Half;
    for (int r = 0; r < static_cast<int>(look.All.size()); r++) {
        const Ring& ring = look.All[r];
        std::vector<std::pair<double, Line>> locks;
        for (int k = 0; k < ring.Count; k++) {
            // Spreads the locks over -Reach to Reach, with some jitter inside each slot. For the
            // first of 19 locks with Reach .56 and a Noise of .5, this is (.5 / 19 * 2 - 1) * .56,
            // about -.53.
            const double away = ((k + .25 + .5 * Noise(k + 7 * r)) / ring.Count * 2 - 1) * look.Reach;
            // The example above gives 46, as the cast cuts off 46.95. Reach must not exceed 1, or
            // the index could leave the 201 samples.
            const int i = static_cast<int>(100 + 100 * away);
            // Mixes the two edges by share. The same formula carries on past them: a Tip of -.12
            // takes 1.12 of the hairline point and -.12 of the outer one, which lands below the
            // hairline.
            const Point start = inner[i] * (1 - ring.Root) + outer[i] * ring.Root;
            // Flick pushes the tips outwards, more so the further a lock is from the middle. The
            // Noise terms scale with the head, so the disorder looks alike at every age.
            const Point end =
                inner[i] * (1 - ring.Tip) + outer[i] * ring.Tip +
                Point{away * look.Flick * half + (Noise(k + 40) - .3) * half * .16, (Noise(k + 60) - .4) * half * .08};
            // The first value is only a sort key. The bend changes sign in the middle, so that the
            // two halves curve in mirrored ways.
            locks.push_back({Noise(k + r), Lock(start, end, half * look.Width * (.85 + .4 * Noise(k + 3)),
                                                look.Bend * (away > 0 ? 1 : -1))});
        }
        // Sorting by noise shuffles which lock overlaps its neighbour; in order of k they would
        // all overlap the same way, like tiles. A stable sort keeps equal keys in a fixed order,
        // so the same head comes out the same each time.
        std::stable_sort(locks.begin(), locks.end(),
                         [](const auto& one, const auto& other) { return one.first < other.first; });
        std::vector<Line> shapes;
        for (auto& [order, lock] : locks) shapes.push_back(std::move(lock));
        h.Heap(shapes, {.Dark = look.Dark, .Light = look.Light});
    }
}

struct CropLook {
    HAIRLINE Line = SQUARE;
    double Top = .055;
};
// Short and textured, combed forward over clipped sides.
void Crop(Hair& h, CropLook look) {
    const double top = look.Top;
    Buzz(h, {look.Line, .85});
    // A solid patch beneath the locks, so that gaps between them show hair and not the clipped
    // base. The points trace only one half, from the top middle to the bottom middle, and Around
    // makes the full outline of them.
    h.Lay(Fill(h.Curve(Around({{0, -top - .02}, {.55, -top}, {.95, .12}, {.84, .24}, {0, .16}}), true)));
    // The lower ring falls .12 past the hairline. The upper one starts just outside the outer edge
    // and stops .22 above the hairline, which leaves the tips of the lower ring visible.
    FallInRings(h, {look.Line, {{.80, -.12, 19}, {1.05, .22, 15}}, .17, 8, .03, top, .56, 0, .13, .10});
}

struct MopLook {
    HAIRLINE Line = ROUND;
    // Fall is the Tip of the lowest ring, and the second ring ends .5 higher: -.42 gives -.42 and
    // .08. A value nearer to zero leaves more of the forehead free.
    double Side = .08, Top = .08, Low = .60, Fall = -.42;
};
// Untidy.
void Mop(Hair& h, MopLook look) {
    Cap(h, {.Line = look.Line, .Side = look.Side, .Top = look.Top, .Low = look.Low, .Strands = 0});
    FallInRings(h, {look.Line,
                    {{.55, look.Fall, 15}, {.9, look.Fall + .5, 12}, {1.0, .55, 9}},
                    .36,
                    10,
                    look.Side,
                    look.Top,
                    .88,
                    .06});
}

// An empty look for styles without options, so that they have the same two parameters as the
// others and S can wrap them.
struct Plain {};

// Cut round a mixing bowl.
void Bowl(Hair& h, Plain) {
    Buzz(h, {SQUARE, .9});
    // Here the two curves mirror each other from one point on the crown, so the hair fans out
    // between them and ends across the forehead at .40. The stubble laid before it shows below
    // that edge.
    h.Flow({{0, -.07}, {-.56, -.01}, {-1.0, .16}, {-1.07, .40}}, {{0, -.07}, {.56, -.01}, {1.0, .16}, {1.07, .40}},
           {.Strands = 14, .Tips = 8, .Depth = 4, .Bow = -12});
}

struct CurtainsLook {
    double Length = .42, P = 0;
};
void Curtains(Hair& h, CurtainsLook look) {
    Cap(h, {.Line = HIGH, .Low = .60, .Strands = 0});
    // The points are written for one side only. Sides runs the lambda for both and hands it the
    // parting as q; only the first points depend on q, so the parting can move while the ends stay
    // in place.
    h.Sides(look.P, [&](double q) {
        h.Flow({{q, .09}, {q + .16, .15}, {.46, .255}, {.72, .33}, {.84, look.Length + .02}},
               {{q, -.07}, {q + .38, -.085}, {.92, .10}, {1.09, .34}, {1.04, look.Length + .1}},
               {.Tips = 2, .Depth = 9});
    });
}

void Pixie(Hair& h, Plain) {
    Cap(h, {.Side = .07, .Top = .06, .Low = .64, .Strands = 0});
    h.Flow({{.30, .0}, {.52, .14}, {.80, .28}, {.88, .44}, {.90, .66}},
           {{.30, -.06}, {.62, -.03}, {1.0, .16}, {1.10, .40}, {1.0, .66}}, {.Strands = 6, .Tips = 2, .Depth = 6});
    // The wide side comes last and starts at .32, slightly beyond the .30 of the narrow side. This
    // overlap keeps a gap from opening at the parting.
    h.Flow({{.32, .0}, {.1, .16}, {-.30, .27}, {-.70, .35}, {-.86, .50}},
           {{.32, -.06}, {-.15, -.10}, {-.80, .02}, {-1.1, .28}, {-1.0, .62}}, {.Strands = 11, .Tips = 4});
}

struct BaldLook {
    // Either 0 for none or at least 2, because the hairs are spaced by Thin - 1.
    int Thin = 0;  // long hairs laid across
};
// Bald on top. The ring lies where others turn grey first: below a few brown hairs, that would be a pair of earmuffs.
void BaldRing(Hair& h, BaldLook look) {
    h.GreysAtTemples = false;
    h.Sides(0, [&](double) {
        h.Flow(
            {{.90, .335}, {.87, .42}, {.91, .52}, {.95, .63}}, {{.95, .30}, {1.09, .38}, {1.15, .50}, {1.06, .635}},
            {.Strands = 4, .Tips = 2, .Depth = 4, .Shadow = .15, .Look = {.ShineFrom = .1, .ShineTo = .6, .Thick = 4}});
    });
    if (!look.Thin) return;
    std::vector<Line> hairs;
    for (int k = 0; k < look.Thin; k++) {
        // Spreads the hairs over .10 of the head's height: five of them lie at 0, .025, .05, .075
        // and .10 in the middle. All share the same end points above the ears, so they fan out
        // only on top.
        const double t = .10 * k / (look.Thin - 1);
        hairs.push_back(Ribbon(h.Curve({{-.90, .36}, {-.66, .09 + t * .7}, {0, t}, {.66, .10 + t * .8}, {.90, .36}}),
                               {4, 6, 7, 6, 1}));
    }
    h.Lay(Fill(hairs), .15);
}

// ---- Curls and braids close to the head

struct CurlTopLook {
    // R sets the size of the curls and Drop how far they hang over the forehead.
    double R = .135, Drop = .23;
};
// Curls over clipped sides.
void CurlTop(Hair& h, CurlTopLook look) {
    Buzz(h, {SQUARE, .75});
    Curly(h,
          Fill(h.Curve(Around({{0, -.085}, {.5, -.06}, {.88, .06}, {.80, .22}, {.4, look.Drop}, {0, look.Drop - .01}}),
                       true)),
          look.R);
}

struct ShortCurlsLook {
    double R = .135, Side = .12, Top = .09, Low = .56;
    HAIRLINE Line = ROUND;
};
void ShortCurls(Hair& h, ShortCurlsLook look) {
    // The hair is the band between the hairline and the outer dome. The dome is reversed so that
    // the outline closes without crossing itself.
    Curly(h, Fill(Joined({Hairline(h, look.Line), Reversed(Dome(h, look.Side, look.Top, look.Low))})), look.R);
}

struct AfroLook {
    double Size = 1;
    HAIRLINE Line = ROUND;
};
// A ball around the head, as large as the canvas allows at size 1.
void Afro(Hair& h, AfroLook look) {
    // A larger ball has its centre lower, at .37 for size 1 and .30 for size .3, which leaves it
    // more room to grow upwards.
    const Point c = h.At(0, .27 + .10 * look.Size);
    // At size 1 the factor is 1, so the top of the ball lies 15 units below the upper edge of the
    // canvas. The width is at least 1.10 times half the head, so small sizes still cover its
    // sides, and at most 232, so large ones stay on the canvas.
    const double high = (c.Y - 15) * (.86 + .14 * look.Size),
                 wide = std::min(std::max(high, h.Wearer.Half) * 1.10, 232.0);
    // The face is cut out from the hairline to below the chin, for the ball is drawn as a full
    // ellipse that would otherwise cover it.
    const Line face = Joined({Hairline(h, look.Line), h.Curve({{.90, .9}, {0, 1.2}, {-.90, .9}})});
    Curly(h, Fill(Ellipse(c.X, c.Y, wide, high)) * (1 - Fill(face)), .105, .8);
}

// Bald on top, curls at the sides.
void RingCurls(Hair& h, Plain) {
    // As with BaldRing, hair this low would otherwise turn grey as a whole.
    h.GreysAtTemples = false;
    h.Sides(0, [&](double) {
        Curly(h, Fill(h.Curve({{.88, .34}, {1.02, .30}, {1.18, .40}, {1.20, .54}, {1.06, .64}, {.92, .60}}, true)),
              .12);
    });
}

struct LocsLook {
    double End = .60;
};
// Ropes that fall from the crown to both sides, short ones over the forehead.
void Locs(Hair& h, LocsLook look) {
    constexpr int count = 17;
    Cap(h, {.Side = .06, .Top = .04, .Strands = 0});
    std::vector<std::pair<double, Line>> ropes;
    const double w = h.Wearer.Half * .20;
    for (int k = 0; k < count; k++) {
        // t runs from -1 to 1 across the head, a is the distance from the middle and s the side.
        // The odd count puts one rope exactly at 0, where s is -1.
        const double t = k / (count - 1.0) * 2 - 1, a = std::abs(t), s = t > 0 ? 1 : -1;
        // Ropes within .42 of the middle end near .25, above the eyes; those beyond .67 reach End,
        // and the ones between blend. For a = .5 and End = .60 the share is .32 to the power .8,
        // about .40, which gives .39 before the noise.
        const double low =
            .25 + (look.End - .25) * std::pow(std::clamp((a - .42) / .25, 0.0, 1.0), .8) + .04 * Noise(k);
        const double u = s * (.10 + 1.08 * std::pow(a, .75));
        const Line way = h.Curve(
            {{t * .55, -.055 + .05 * a}, {u * .80, .03 + .13 * a}, {u, std::max(low * .6, .17)}, {u + .02 * s, low}});
        // The key is the negative distance from the middle, so after sorting the outer ropes come
        // first and the middle ones last, on top. The uneven widths make the ropes look knotted.
        ropes.push_back({-a, Ribbon(way, {w * .2, w * .9, w, w * .94, w, w * .92, w, w * .9, w * .94, w * .5})});
    }
    std::stable_sort(ropes.begin(), ropes.end(),
                     [](const auto& one, const auto& other) { return one.first < other.first; });
    std::vector<Line> shapes;
    for (auto& [order, rope] : ropes) shapes.push_back(std::move(rope));
    h.Heap(shapes, {.Dark = .3, .Light = .22});
}

// Braids tight on the head; skin shows between them.
void Cornrows(Hair& h, Plain) {
    constexpr int count = 10;
    // A depth of .45 takes the thin branch of Buzz, so the skin stays visible between the braids
    // and the stubble fades out at the outline.
    Buzz(h, {ROUND, .45});
    const Line inner = Resampled(Hairline(h, ROUND), 101), outer = Resampled(Dome(h, .015, .015, .56), 101);
    std::vector<Line> rows;
    for (int k = 0; k < count; k++) {
        // Runs from -45 to 45 around index 50, the middle of the 101 samples. The factors below
        // turn -45 into sample 12 on the hairline and 20 on the outer edge, so the rows are spaced
        // closer there.
        const double i = (k + .5) / count * 100 - 50;
        const Point a = inner[static_cast<int>(50 + i * .84)], b = outer[static_cast<int>(50 + i * .66)];
        AddAll(rows, Rope(Smooth({a, a * .5 + b * .5 + Point{i * .10, 0}, b}), h.Wearer.Half * .2, 1, .8));
    }
    h.Heap(rows, {.Dark = .3, .Light = .22, .Lift = 3});
}

// ---- Long

// What hangs behind the neck, seen below the chin.
void BackHair(Hair& h, double end, double wide = .14, int tips = 5) {
    // Callers end this .01 to .05 above their front hair, so that it fills the space behind the
    // neck without showing below the front locks.
    h.Flow(
        {{0, .2}, {-.9, .3}, {-1 - wide, .65}, {-1 - wide * .8, end}},
        {{0, .2}, {.9, .3}, {1 + wide, .65}, {1 + wide * .8, end}},
        {.Strands = 14, .Tips = tips, .Depth = 4, .Back = true, .Look = {.Light = .08, .ShineFrom = 0, .ShineTo = .1}});
}

// The curves mirror each other from one point, as in Bowl, so the hair ends in a line across the
// forehead at .37. Callers draw it last, over the roots of the side hair.
void Fringe(Hair& h) {
    constexpr double low = .37, wide = .86;
    h.Flow({{0, -.05}, {-.4, .04}, {-wide + .12, .18}, {-wide, low}},
           {{0, -.05}, {.4, .04}, {wide - .12, .18}, {wide, low}}, {.Strands = 11, .Tips = 6, .Depth = 6, .Bow = -8});
}

struct LongLook {
    double P = 0, End = 1.10, Wide = .22;
    Wave Waved = {};
    bool Band = false;
};
void LongParted(Hair& h, LongLook look) {
    const auto& [p, end, wide, wave, band] = look;
    BackHair(h, end - .01);
    h.Sides(p, [&](double q) {
        // The outer edge at .60 never comes closer than 1.23. With Wide at .22 the formula would
        // give 1.187, so the minimum applies; it stops mattering above about .27. Narrow styles
        // thus still cover the ears.
        h.Flow({{q, .09}, {q + .19, .155}, {.60, .27}, {.86, .46}, {.89, .68}, {.84, .88}, {.86, look.End}},
               {{q, -.06},
                {q * .6 + .37, -.065},
                {.90, .07},
                {1.12, .30},
                {std::max(1 + look.Wide * .85, 1.23), .60},
                {1 + look.Wide, .85},
                {1 + look.Wide * .9, look.End}},
               {.Tips = 3, .Depth = 6, .Waved = look.Waved});
    });
    // Laid after the hair, as it has to lie on top.
    if (band)
        h.Tie({Ribbon(h.Curve({{-1.14, .40}, {-1.0, .14}, {-.56, .0}, {0, -.035}, {.56, .0}, {1.0, .14}, {1.14, .40}}),
                      {13, 17, 19, 17, 13})});
}

void LongFringe(Hair& h, Plain) {
    LongParted(h, {});
    Fringe(h);
}

struct ShaggyLook {
    double End = .9;
    HAIRLINE Line = ROUND;
};
// Half long, over the ears, with loose ends.
void Shaggy(Hair& h, ShaggyLook look) {
    Cap(h, {.Line = look.Line, .Top = .05, .Strands = 0});
    h.Sides(.12, [&](double q) {
        h.Flow({{q, .09}, {q + .16, .15}, {.54, .255}, {.84, .40}, {.92, .62}, {.90, look.End}},
               {{q, -.07}, {q * .6 + .39, -.085}, {.94, .07}, {1.15, .32}, {1.25, .58}, {1.19, look.End + .02}},
               {.Tips = 3, .Depth = 10, .Waved = {5, 1.3}});
    });
}

struct BobLook {
    double End = .93;
    bool Bangs = true;
    double P = 0, Flick = 0;
    Wave Waved = {};
};
void Bob(Hair& h, BobLook look) {
    BackHair(h, look.End - .01, .08, 0);
    h.Sides(look.P, [&](double q) {
        // Flick moves the outer edge 1.6 times as far as the inner one: .10 shifts the ends from
        // .74 and 1.04 to .84 and 1.20. The inner end lies .02 above End and the outer one .03
        // below it, so the cut slants.
        h.Flow({{q, .09}, {q + .24, .15}, {.74, .28}, {.88, .48}, {.84, .70}, {.74 + look.Flick, look.End - .02}},
               {{q, -.07},
                {q + .36, -.065},
                {.9, .10},
                {1.14, .36},
                {1.22, .70},
                {1.04 + look.Flick * 1.6, look.End + .03}},
               {.Tips = 2, .Depth = 4, .Waved = look.Waved});
    });
    if (look.Bangs) Fringe(h);
}

// Short and set in soft waves.
void Waves(Hair& h, Plain) {
    // In field order: End, Bangs, P, Flick and Waved.
    Bob(h, {.74, false, -.32, .10, {7, 2.0}});
}

// Ringlets to the jaw.
void CurlyBob(Hair& h, Plain) {
    constexpr double end = .84;
    h.Sides(-.22, [&](double q) {
        // Ringlets gets the outer curve first and the inner one second, the reverse of the order
        // used for Flow in the parted styles.
        Ringlets(h,
                 h.Curve({{q, -.07}, {q * .6 + .37, -.11}, {1.02, .04}, {1.28, .32}, {1.36, .60}, {1.22, end + .02}}),
                 h.Curve({{q, .10}, {q + .20, .155}, {.62, .27}, {.88, .44}, {.92, .64}, {.86, end}}), 6, .07, 3);
    });
}

void LongCurls(Hair& h, Plain) {
    constexpr double end = 1.06;
    BackHair(h, end - .03, .14, 0);
    h.Sides(-.25, [&](double q) {
        Ringlets(
            h,
            h.Curve({{q, -.06}, {q * .6 + .37, -.085}, {.98, .06}, {1.22, .32}, {1.33, .62}, {1.36, .86}, {1.26, end}}),
            h.Curve({{q, .10}, {q + .20, .155}, {.62, .28}, {.90, .46}, {.93, .68}, {.90, .88}, {.92, end}}));
    });
}

struct EndLook {
    double End = -1;  // -1: the style's own length
};
// Many thin braids.
void BoxBraids(Hair& h, EndLook look) {
    constexpr int count = 7;
    // As in UpLook, a negative value stands for the style's own length.
    const double end = look.End < 0 ? 1.08 : look.End;
    BackHair(h, end - .05);
    std::vector<Line> ropes;
    h.Sides(0, [&](double q) {
        const Line a = h.Curve({{q, .10}, {q + .20, .155}, {.62, .28}, {.88, .48}, {.91, .70}, {.88, .88}, {.90, end}});
        const Line b = h.Curve(
            {{q, -.06}, {q * .6 + .37, -.07}, {.92, .07}, {1.14, .32}, {1.22, .62}, {1.26, .90}, {1.2, end - .01}});
        // A solid base below the braids, so that gaps between them show hair and not the
        // background.
        h.Lay(Fill(Joined({a, Reversed(b)})));
        // The distance between the two edges, measured a little past half their length and shared
        // among the braids. Each braid is drawn 1.55 times as wide as its lane, so neighbours
        // overlap.
        const double gap = (Part(b, .55, 1, 2)[0] - Part(a, .55, 1, 2)[0]).Length() / count;
        // Each braid follows the middle of its lane: shares 1/14, 3/14 and so on up to 13/14
        // between the two edges. Both sides collect into one list, which is heaped once after the
        // loop.
        for (int k = 0; k < count; k++) AddAll(ropes, Rope(Between(b, a, (k + .5) / count, 80), gap * 1.55, .9, .6));
    });
    h.Heap(ropes, {.Light = .26, .Lift = 2.5});
}

// ---- Tied up

// Parted in the middle, combed to both sides and behind the ears.
void CentreCap(Hair& h) {
    // Callers lay this after their tails, buns or braids, so that the combed hair covers the roots
    // of what is tied behind it. Bows and ties come later still.
    h.Sides(0, [&](double q) {
        h.Flow({{q, .10}, {.20, .155}, {.62, .26}, {.87, .41}, {.96, .585}},
               {{q, -.05}, {.34, -.055}, {.90, .10}, {1.08, .33}, {1.055, .525}});
    });
}

// A ball of wound hair, kept inside the canvas.
void Bun(Hair& h, double u, double v, double r) {
    Point c = h.At(u, v);
    // From here on r is in canvas units instead of a share of half the head's width.
    r *= h.Wearer.Half;
    // Moves the ball down if needed, so that its top stays at least 9 units below the upper edge
    // of the canvas. Large buns on tall heads thus sink into the hair instead of being cut off.
    c.Y = std::max(c.Y, r + 9);
    h.Lay(Fill(Ellipse(c.X, c.Y, r * 1.06, r)));
    std::vector<Line> turns;
    for (const double s : {.25, .5, .75}) {
        const Line circle = Ellipse(c.X, c.Y + r * .1, r * s, r * s * .9);
        // Takes points 2 to 39 of the circle, an open arc that reads as a wound strand where a
        // closed ring would not.
        turns.emplace_back(circle.begin() + 2, circle.begin() + 40);
    }
    h.Strands(turns, {.ShineFrom = .4, .ShineTo = .8, .Thick = 4});
}

struct TopBunLook {
    HAIRLINE Line = ROUND;
    double R = .34;
    bool Tie = false;
};
void TopBun(Hair& h, TopBunLook look) {
    // The bun goes first, so that the cap covers its foot; the tie then lies over the seam. Its
    // width follows R, so it fits any size of bun.
    Bun(h, 0, -.06, look.R);
    Cap(h, {.Line = look.Line, .Side = .03, .Top = .035});
    if (look.Tie) h.Tie({Ribbon(h.Curve({{-look.R * .86, -.018}, {0, -.052}, {look.R * .86, -.018}}), {9, 13, 9})});
}

void ManBun(Hair& h, Plain) {
    TopBun(h, {PEAK, .23});
}

// Wound up low behind one ear.
void SideBun(Hair& h, Plain) {
    const Point c = h.At(1.02, .74);
    const double r = h.Wearer.Half * .36;
    h.LayBehind(Fill(Ellipse(c.X, c.Y, r * .95, r)));
    std::vector<Line> turns;
    for (const double s : {.25, .5, .75}) {
        Line circle = Ellipse(c.X, c.Y + 3, r * s, r * s);
        // Brings the last 20 points to the front, so that the 36 kept below run through the point
        // where the ellipse starts: its last 20 and its first 16.
        std::rotate(circle.begin(), circle.end() - 20, circle.end());
        circle.resize(36);
        turns.push_back(circle);
    }
    h.Strands(turns, {.ShineFrom = .4, .ShineTo = .8});
    CentreCap(h);
}

void SpaceBuns(Hair& h, Plain) {
    for (const double u : {-.66, .66}) Bun(h, u, -.02, .30);
    CentreCap(h);
}

struct PuffsLook {
    double R = .46, V = .03, Curl = .11;
};
// Two balls of curls.
void Puffs(Hair& h, PuffsLook look) {
    const double size = look.R * h.Wearer.Half;
    for (const double u : {-.74, .74}) {
        const Point c = h.At(u, look.V);
        // The centre is lowered if needed, so that even a large puff keeps at least 14 units to
        // the upper edge.
        Curly(h, Fill(Ellipse(c.X, std::max(c.Y, size + 14), size, size * .95)), look.Curl, .8);
    }
    CentreCap(h);
}

struct TailLook {
    int Side = 1;
    bool Bow = false;
};
void Ponytail(Hair& h, TailLook look) {
    // Set before the tail and the cap so that both use the same side, and put back to 1 at the end
    // for the styles drawn later.
    h.Side = look.Side;
    h.Flow({{.40, .01}, {.95, .08}, {.98, .36}, {1.00, .66}, {1.20, .97}},
           {{.40, -.06}, {1.02, -.11}, {1.38, .16}, {1.39, .58}, {1.23, .99}}, {.Back = true});
    // The strands of the cap run towards a point beside the root of the tail, so the hair looks
    // gathered there.
    Cap(h, {.Side = .03, .Top = .04, .Focus = {.45, -.03}});
    if (look.Bow) h.Bow({.52, -.035}, .26, .35 * look.Side);
    h.Side = 1;
}

void Pigtails(Hair& h, TailLook look) {
    constexpr double low = .98;
    h.Sides(0, [&](double) {
        h.Flow({{1.0, .52}, {1.09, .62}, {1.09, .80}, {1.10, low - .04}},
               {{1.0, .46}, {1.26, .45}, {1.40, .68}, {1.28, low}}, {.Strands = 6, .Tips = 2});
    });
    CentreCap(h);
    // Bows come after the cap, as they sit on top of it. The tilt is multiplied by Side, so that
    // the two mirror each other.
    if (look.Bow) h.Sides(0, [&](double) { h.Bow({1.09, .51}, .20, .5 * h.Side); });
}

struct BraidsLook {
    double End = 1.05;
    bool Ties = false;
};
void Braids(Hair& h, BraidsLook look) {
    const double half = h.Wearer.Half;
    const Line way = h.Curve({{1.08, .54}, {1.20, .68}, {1.19, .88}, {1.14, look.End}});
    const Point end = way.back();
    // The loose tuft comes first in the list, so that the end of the braid covers its root. Only
    // the right braid is built; Both adds its mirror image.
    std::vector<Line> right = {Lock(end + Point{0, -6}, end + Point{5, half * .14}, half * .14, 3)};
    AddAll(right, Rope(way, half * .34, .72));
    h.Heap(Both(right), {.Lift = 5});
    CentreCap(h);
    if (look.Ties) h.Tie(Both({Ellipse(end.X, end.Y - 2, half * .11, half * .07)}));
}

// A braid laid round the head like a hair band.
void CrownBraid(Hair& h, Plain) {
    Cap(h, {.Side = .04});
    h.Heap(Rope(h.Curve({{-1.06, .42}, {-.92, .17}, {-.52, .04}, {0, .0}, {.52, .04}, {.92, .17}, {1.06, .42}}),
                h.Wearer.Half * .25, 1, .7));
}

// ---- Babies

// One proud curl.
void BabyCurl(Hair& h, Plain) {
    const Point c = h.At(.02, .015);
    Line spiral = {c + Point{-42, 34}};
    for (int k = 0; k < 60; k++) {
        // Winds inwards over 7.4 radians, a little more than one turn, while the radius shrinks
        // from .26 to .05 of half the head's width. The point put in before the loop is the root
        // from which the curl grows.
        const double share = k / 59.0, angle = 2.4 + 7.4 * share, r = h.Wearer.Half * (.26 - .21 * share);
        spiral.push_back(c + Point{std::cos(angle) * r, std::sin(angle) * r * .9});
    }
    h.Lay(Fill(Ribbon(spiral, {3, 17, 19, 18, 16, 13, 9, 2}, 80)));
    // Skips the root point and trims both ends, so that the strand stays within the curl.
    h.Strands({Part(Line(spiral.begin() + 1, spiral.end()), .05, .9)}, {.Dark = .3, .Thick = 4});
}

void BabyTuft(Hair& h, Plain) {
    std::vector<Line> locks;
    for (const double u : {-.34, -.17, 0.0, .17, .34})
        locks.push_back(Lock(h.At(u * .5, .075), h.At(u + .08, -.075 + .2 * u * u), h.Wearer.Half * .20, 7));
    h.Heap(locks, {.Dark = .2, .Light = .15});
}

// Three hairs, all of them loved.
void BabyWisps(Hair& h, Plain) {
    std::vector<Line> hairs;
    for (const Point& tip : Line{{-.26, -.05}, {.05, -.10}, {.34, -.04}})
        hairs.push_back(Ribbon(h.Curve({{tip.X * .3, .05}, {tip.X * .5, -.03}, tip}), {6, 6, 4, 1}));
    h.Lay(Fill(hairs), .1);
}

void BabyFuzz(Hair& h, Plain) {
    // Just above .5, so Buzz takes the dense branch: .55 inside and solid at the outline.
    Buzz(h, {HIGH, .55});
}

void BabySwoop(Hair& h, Plain) {
    // At .35 this is thin fluff that fades out before the outline; the one combed lock then lies
    // over it.
    Buzz(h, {HIGH, .35});
    h.Flow({{-.46, .10}, {-.1, .155}, {.34, .17}, {.62, .20}}, {{-.46, .10}, {-.40, -.03}, {.25, -.06}, {.80, .14}},
           {.Strands = 7, .Tips = 3, .Depth = 5});
}

// A palm tree on top.
void BabySprout(Hair& h, Plain) {
    Buzz(h, {HIGH, .6});
    const double half = h.Wearer.Half;
    std::vector<Line> locks;
    // From the outside in, so the tall middle leaf is on top. Tips drop with distance: -.17 in the
    // middle, about -.13 at .55 and -.07 at 1.
    for (const double u : {-1.0, 1.0, -.55, .55, 0.0})
        locks.push_back(Lock(h.At(0, .0), h.At(u * .42, -.17 + .10 * std::pow(std::abs(u), 1.5)), half * .15,
                             10 * (u > 0 ? 1 : -1)));
    h.Heap(locks, {.Dark = .2, .Light = .16});
    const Point root = h.At(0, -.01);
    h.Shade(Fill(Ellipse(root.X, root.Y, half * .12, half * .05), 2), .6);
}

void BabyFringe(Hair& h, Plain) {
    Cap(h, {.Line = HIGH, .Side = .02, .Top = .02, .Strands = 0});
    h.Flow({{0, -.02}, {-.36, .04}, {-.70, .16}, {-.80, .27}}, {{0, -.02}, {.36, .04}, {.70, .16}, {.80, .27}},
           {.Strands = 9, .Tips = 7, .Bow = -8});
}

void BabyPigtails(Hair& h, Plain) {
    Cap(h, {.Line = HIGH, .Side = .015, .Top = .015, .Low = .5, .Strands = 0});
    const double half = h.Wearer.Half;
    h.Sides(0, [&](double q) {
        std::vector<Line> locks;
        for (const Point& way : Line{{.10, -.07}, {.34, .06}, {.25, -.02}})
            locks.push_back(Lock(h.At(.74, .07), h.At(.74 + way.X, way.Y), half * .17, 5));
        h.Heap(locks, {.Dark = .2, .Light = .15});
        const Point root = h.At(.76, .06);
        h.Shade(Fill(Ellipse(root.X, root.Y, half * .08, half * .08), 2), .5);
        // The combed hair comes last within each side, so that it covers the roots of the little
        // tail.
        h.Flow({{q, .02}, {.12, .10}, {.50, .18}, {.84, .34}, {.94, .50}},
               {{q, -.02}, {.3, -.02}, {.80, .12}, {1.02, .34}, {1.0, .50}}, {.Strands = 7});
    });
}

// ---- The wardrobe

using Style = std::function<void(Hair&)>;

// Look is deduced from the drawing function alone, so the table entries can give options as a bare
// braced list, or none for the defaults. The lambda keeps its own copy, which lives as long as the
// table entry.
template <class Look>
Style S(void (*draw)(Hair&, Look), std::type_identity_t<Look> look = {}) {
    return [=](Hair& h) { draw(h, look); };
}

// A baby's row leads to the same row of either gender.
const Style Babies[HairStyles] = {
    S(BabyCurl),
    S(BabyTuft),
    S(BabySwoop),
    S(SidePart, {.Top = .05, .Line = HIGH, .Low = .52}),
    S(BabyFringe),
    S(BabyWisps),
    S(BabyFuzz),
    S(BabyPigtails),
    S(BabySprout),
    S(Mop, {HIGH, .03, .03, .5, -.15}),
    S(ShortCurls, {.10, .05, .05, .5}),
    S(Afro, {.08, HIGH}),
    S(Puffs, {.30, .06, .075}),
    S(CurlTop, {.12, .16}),
};

// Each row is one head of hair through life: child, teen, young adult, adult, senior. When a person grows older, the
// style in the same row is the natural successor.
const Style Women[HairStyles][5] = {
    {S(Pigtails, {.Bow = true}), S(Ponytail, {.Bow = true}), S(Ponytail, {-1, true}), S(Ponytail, {.Bow = true}),
     S(SideBun)},
    {S(Braids, {.Ties = true}), S(Braids, {.Ties = true}), S(Braids), S(CrownBraid), S(Braids, {1.02, true})},
    {S(Ponytail), S(LongParted, {.P = -.34, .Waved = {6, 2.4}}), S(LongParted, {.P = -.34, .Waved = {7, 2.2}}),
     S(LongParted, {.P = .3, .End = 1.07, .Waved = {7, 2}}), S(LongParted, {.P = -.3, .End = 1.07, .Waved = {6, 1.8}})},
    {S(Bob), S(Bob, {.Bangs = false, .P = -.25}), S(Bob), S(Bob, {.90, false, -.3, .05}),
     S(Bob, {.84, false, .3, .04})},
    {S(LongFringe), S(LongFringe), S(LongFringe), S(Bob), S(Bob, {.86})},
    {S(LongParted, {.End = 1.08, .Band = true}), S(LongParted, {.Band = true}), S(LongParted, {.Band = true}),
     S(LongParted, {.End = 1.06, .Band = true}), S(LongParted, {.End = 1.06, .Wide = .18, .Band = true})},
    {S(TopBun), S(TopBun), S(TopBun, {.Tie = true}), S(TopBun, {.Tie = true}), S(TopBun, {.Tie = true})},
    {S(Pixie), S(Pixie), S(Pixie), S(Pixie), S(Pixie)},
    {S(SpaceBuns), S(SpaceBuns), S(CrownBraid), S(Waves), S(Waves)},
    {S(Puffs), S(Puffs), S(ShortCurls, {.15}), S(ShortCurls, {.R = .15, .Low = .64}),
     S(ShortCurls, {.16, .15, .11, .68})},
    {S(CurlyBob), S(CurlyBob), S(CurlyBob), S(CurlyBob), S(CurlyBob)},
    {S(Afro, {.6}), S(Afro), S(Afro), S(Afro, {.7}), S(Afro, {.45})},
    {S(BoxBraids), S(BoxBraids), S(BoxBraids), S(BoxBraids, {1.07}), S(CrownBraid)},
    {S(LongCurls), S(LongCurls), S(LongCurls), S(LongCurls), S(LongCurls)},
};
// Values without names fill a look's fields in declared order: {.46, -.1} sets Length and P of
// Curtains. Reordering such a struct would change these entries without an error. Each row needs
// all five entries, as one left out would be an empty function that throws when called.
const Style Men[HairStyles][5] = {
    {S(Spiky, {.03}), S(Spiky), S(Spiky, {.03}), S(SidePart, {.Top = .07, .Line = PEAK, .Side = -1}),
     S(SidePart, {.Top = .05, .Line = PEAK, .Side = -1})},
    {S(Buzz), S(Buzz), S(Buzz), S(Buzz, {RECEDING}), S(Buzz, {RECEDING})},
    {S(Quiff, {.10}), S(Quiff), S(Quiff), S(Quiff, {.09}), S(Quiff, {.08})},
    {S(SidePart, {.Top = .08}), S(SidePart, {.Fringe = .05}), S(SidePart), S(SidePart, {.Top = .08}),
     S(SidePart, {.Top = .06, .Line = HIGH})},
    {S(Bowl), S(Curtains, {.46, -.1}), S(Slick), S(Slick), S(Slick, {RECEDING, .045})},
    {S(Curtains), S(Mop, {.Fall = -.30}), S(Curtains, {.P = -.12}), S(Slick, {RECEDING}), S(BaldRing, {5})},
    {S(Crop), S(Crop), S(Crop), S(Crop, {HIGH}), S(Crop, {HIGH, .035})},
    {S(Shaggy, {.80}), S(Shaggy, {.92}), S(Shaggy, {.96}), S(Shaggy, {.90}), S(Shaggy, {.84, HIGH})},
    {S(Mop), S(LongParted, {.End = 1.07, .Wide = .16}), S(ManBun), S(ManBun), S(ManBun)},
    {S(ShortCurls), S(ShortCurls), S(ShortCurls), S(ShortCurls, {.Line = HIGH}),
     S(ShortCurls, {.Top = .06, .Line = HIGH})},
    {S(Locs), S(Locs, {.70}), S(Locs, {.78}), S(Locs, {.86}), S(RingCurls)},
    {S(Afro, {.45}), S(Afro, {.8}), S(Afro, {.7}), S(Afro, {.4, HIGH}), S(Afro, {.3, HIGH})},
    {S(Cornrows), S(Cornrows), S(Cornrows), S(BaldRing, {4}), S(BaldRing)},
    {S(CurlTop), S(CurlTop), S(CurlTop), S(CurlTop, {.Drop = .18}), S(CurlTop, {.Drop = .17})},
};

}  // namespace

// Stage 0 uses the babies' table for either gender; stages 1 to 5 become columns 0 to 4. A woman
// at stage 3 with row 2 gets Women[2][2], the long waved hair. The numbers go straight into the
// tables, so row must be below HairStyles and stage at most 5.
void DrawStyle(Hair& h, bool female, int stage, int row) {
    (stage == 0 ? Babies[row] : (female ? Women : Men)[row][stage - 1])(h);
}

}  // namespace Tavrine::Faces
