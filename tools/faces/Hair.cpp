/*
 * Composes a head's hair or headscarf from pieces and returns masks with separate lighting, for
 * the hair and for its ties. Places are given in head coordinates, and At turns them into pixels.
 * Lay and LayBehind add a shape to `cover` and remember it as `piece`; Strands, Shade and Light
 * then paint on that piece alone, so lighting must follow its piece before the next one is laid.
 * Flow, Heap, Cap, Curly and Ringlets combine both steps. DrawHair and DrawHijab end with Sprites,
 * which trims the lighting once the cover is complete.
 */
#include "Hair.h"

#include <cairo.h>

#include <algorithm>
#include <cmath>
#include <numbers>

namespace Tavrine::Faces {

static constexpr Colour Dark = Rgb(38, 14, 10), Bright = Rgb(255, 250, 240);

// Wearer is a reference, so the head must outlive this object.
Hair::Hair(const Head& head) : Wearer(head), Skull(Silhouette(head)) {}

Point Hair::At(double u, double v) const {
    const Point place = Wearer.At(u * Side, v);
    return {std::clamp(place.X, 10.0, PersonSide - 12.0), std::clamp(place.Y, 10.0, PersonSide - 12.0)};
}

Line Hair::Curve(const Line& places, bool closed) const {
    Line line;
    for (const Point& place : places) line.push_back(At(place.X, place.Y));
    return Smooth(line, closed);
}

void Hair::Sides(double parting, const std::function<void(double)>& draw) {
    for (const int side : {1, -1}) {
        Side = side;
        // With a parting at .3 the right half starts at .28 and the left half, given -.32 and
        // mirrored, at .32: they overlap by .04.
        draw(parting * side - .02);
    }
    Side = 1;
}

// ---- Pieces

void Hair::Lay(const Plane& shape, double shadow) {
    constexpr int reach = 7;
    // The shadow falls outside the shape, on what lies there already. Then the old lighting under
    // the shape goes, or the strands of covered pieces would show through. Setting `piece` directs
    // the lighting calls that follow to this shape.
    light.Paint(Softened(Shifted(shape, 0, reach), reach * .7) * (1 - shape), Dark, shadow);
    light.Keep(1 - shape);
    cover = Union(std::move(cover), shape);
    piece = shape;
}

void Hair::LayBehind(const Plane& shape) {
    // The cut follows the slimmest head and slightly shrunken ears, so hair runs on beneath their
    // edges. Unlike Lay, this leaves earlier lighting in place and shades over it, so pieces
    // behind belong before those in front.
    std::vector<Line> front = {Wearer.Slimmest().Outline(-2)};
    for (const Line& ear : Wearer.Ears()) front.push_back(Shrunk(ear, .94));
    piece = shape * (1 - Fill(front));
    cover = Union(std::move(cover), piece);
    light.Paint(Softened(Fill(Wearer.Outline(6)), 9) * piece, Dark, .62);
}

Line WavedLine(const Line& curve, double swing, double waves, double phase) {
    Line line = Resampled(curve, 80);
    const std::vector<Point> normals = Normals(line);
    // The swing stays zero for the first 14 percent and is full from 59 percent on, which leaves
    // the roots in place.
    for (int i = 0; i < 80; i++) {
        const double share = i / 79.0;
        line[i] = line[i] + normals[i] * (std::sin(share * waves * 2 * std::numbers::pi + phase) * swing *
                                          std::clamp(share * 2.2 - .3, 0.0, 1.0));
    }
    return line;
}

// The edge from the end of a to the end of b: swept points, with a bow in pixels.
static Line Ending(const Line& a, const Line& b, const Panel& panel) {
    if (!panel.Tips) return {a.back(), b.back()};
    // The mean direction of both edges over their last five steps; each needs six points, which
    // Flow's 80 provide.
    Point way = (a.back() - a[a.size() - 6]) + (b.back() - b[b.size() - 6]);
    way = way * (1 / way.Length());
    // `t` runs across from a to b and `out` along the hair; the bow is zero at both edges and full
    // halfway.
    const auto place = [&](double t, double out) {
        return a.back() * (1 - t) + b.back() * t + way * (out + 4 * t * (1 - t) * panel.Bow);
    };
    const int tips = panel.Tips;
    std::vector<double> cuts = {0};
    // Each cut strays by up to .35 of a tip, so they stay in order: with four tips the first lies
    // between .16 and .34.
    for (int k = 1; k < tips; k++) cuts.push_back((k + Noise(k * 11 + tips) * .7 - .35) / tips);
    cuts.push_back(1);
    Line edge;
    for (int k = 0; k < tips; k++) {
        const double d = panel.Depth * (.35 + .65 * Noise(k * 3 + tips)), low = cuts[k], end = cuts[k + 1];
        const double tip = low + (end - low) * .66, before = k ? -d : 0, after = k < tips - 1 ? -d : 0;
        edge = Joined(
            {edge,
             Bezier(place(low, before), place(low + .1 / tips, d * .2), place(low + .4 / tips, d * .9), place(tip, d),
                    8),
             Bezier(place(tip, d), place(tip + .16 / tips, d * .5), place(end - .06 / tips, 0), place(end, after), 8)});
    }
    return edge;
}

void Hair::Flow(const Line& from, const Line& to, Panel panel) {
    Line a = Curve(from), b = Curve(to);
    if (panel.Waved.Waves) {
        a = WavedLine(a, panel.Waved.Swing, panel.Waved.Waves);
        b = WavedLine(b, panel.Waved.Swing, panel.Waved.Waves);
    }
    a = Resampled(a, 80), b = Resampled(b, 80);
    const Plane shape = Fill(Joined({a, Ending(a, b, panel), Reversed(b)}));
    if (panel.Back)
        LayBehind(shape);
    else
        Lay(shape, panel.Shadow);
    std::vector<Line> strands;
    for (int k = 0; k < panel.Strands; k++) strands.push_back(Between(a, b, (k + .5) / panel.Strands));
    Strands(strands, panel.Look);
}

// The edges of a heap: each piece wipes what lies below it, throws a shadow on it, and is lit or shaded at one edge.
static Plane HeapEdges(const std::vector<Line>& shapes, const Pile& pile, bool dark) {
    // In the lit pass, clearing a copy moved right and down leaves a rim at the upper left; the
    // dark pass moves it the other way and leaves the lower right.
    const double lift = pile.Lift, edge = dark ? -lift : lift;
    return Drawn(PersonSide, PersonSide, {}, [&](cairo_t* pen) {
        const auto trace = [&](const Line& shape, double dx, double dy) {
            for (const Point& point : shape) cairo_line_to(pen, point.X + dx, point.Y + dy);
            cairo_close_path(pen);
        };
        const auto fill = [&](const Line& shape, double dx, double dy, cairo_operator_t how, double alpha) {
            trace(shape, dx, dy);
            cairo_set_operator(pen, how);
            cairo_set_source_rgba(pen, 0, 0, 0, alpha);
            cairo_fill(pen);
        };
        for (const Line& shape : shapes) {
            // Drawn before the piece clears its own area, so the shadow remains on the
            // surroundings alone.
            if (dark && pile.Shadow) fill(shape, lift * .3, lift * .8, CAIRO_OPERATOR_OVER, pile.Shadow);
            fill(shape, 0, 0, CAIRO_OPERATOR_CLEAR, 1);
            cairo_save(pen);
            trace(shape, 0, 0);
            cairo_clip(pen);
            fill(shape, 0, 0, CAIRO_OPERATOR_OVER, dark ? pile.Dark : pile.Light);
            fill(shape, edge * .7, edge, CAIRO_OPERATOR_CLEAR, 1);
            cairo_restore(pen);
        }
    });
}

void Hair::Heap(const std::vector<Line>& shapes, Pile pile) {
    Lay(Fill(shapes));
    light.Paint(Softened(HeapEdges(shapes, pile, true), 1) * piece, Dark);
    light.Paint(Softened(HeapEdges(shapes, pile, false), 1) * piece, Bright);
}

void Hair::Tie(const std::vector<Line>& shapes, const std::vector<Line>& folds) {
    const Plane band = Fill(shapes);
    // The band stays out of `cover` and `piece`: its colour is separate, and later strands still
    // light the last hair piece. Its shadow goes into the hair's lighting, its own edges into
    // tieLight.
    light.Paint(Softened(Shifted(band, 1, 4), 3) * (1 - band), Dark, .3);
    ties = Union(std::move(ties), band);
    tieLight.Paint(Clip(band - Shifted(band, -2, -4)) * band, Dark, .22);
    tieLight.Paint(Softened(Clip(band - Shifted(band, 3, 5)), 1) * band, Bright, .35);
    if (!folds.empty()) tieLight.Paint(Fill(folds, 1) * band, Dark, .4);
}

void Hair::Bow(Point place, double size, double turn) {
    const double s = Wearer.Half * size;
    const Point c = At(place.X, place.Y);
    std::vector<Line> loops, folds;
    for (const double way : {1.0, -1.0}) {
        Line loop;
        for (const Point& point : Line{{0, 0}, {.45, -.50}, {1.0, -.52}, {1.06, 0}, {1.0, .50}, {.45, .44}})
            loop.push_back(c + Point{point.X * s * way, point.Y * s});
        loops.push_back(Smooth(Turned(loop, c, turn), true));
        for (const double y : {-.14, .16})
            folds.push_back(Turned(
                Ribbon({c + Point{way * .1 * s, 0}, c + Point{way * .66 * s, y * s}}, {1, s * .12, 1}), c, turn));
    }
    // The knot is tied separately, after the loops, so that its edges show across them instead of
    // merging into one band.
    Tie(loops, folds);
    Tie({Ellipse(c.X, c.Y, s * .24, s * .28, turn)});
}

// ---- Lighting

void Hair::Strands(const std::vector<Line>& curves, Comb look) {
    std::vector<Line> grooves, ridges, glints;
    const double shine = look.ShineTo - look.ShineFrom;
    for (int k = 0; k < static_cast<int>(curves.size()); k++) {
        const double r = Noise(k * 7 + static_cast<int>(curves.size()));
        // Noise varies start, end and width, yet depends on index and count alone, so the drawing
        // repeats exactly. Grooves begin between .05 and .30 and end between .73 and .98.
        grooves.push_back(
            Ribbon(Part(curves[k], .05 + .25 * r, .98 - .25 * Noise(k + 31)), {.3, look.Thick * (.5 + .5 * r), .3}));
        // Ridges and glints lie between neighbours, so curves must come in order across the piece.
        if (k == 0) continue;
        const Line half = Between(curves[k], curves[k - 1], .5);
        ridges.push_back(Ribbon(Part(half, .1 + .3 * r, .9), {.3, look.Thick * .7, .3}));
        const double mid = look.ShineFrom + shine * (.42 + .16 * r), reach = shine * (.35 + .3 * Noise(k + 77));
        // The distance between neighbours where the gloss sits. With a Band of .8 and 10 pixels
        // between them the glint is 8 wide, and the rest breaks the band up.
        const double gap = (Part(curves[k], mid, 1, 2)[0] - Part(curves[k - 1], mid, 1, 2)[0]).Length();
        glints.push_back(
            Ribbon(Part(half, std::max(mid - reach, 0.0), std::min(mid + reach, 1.0)), {.5, gap * look.Band, .5}));
    }
    light.Paint(Fill(grooves, 1) * piece, Dark, look.Dark);
    light.Paint(Fill(ridges, 1) * piece, Bright, look.Light * .5);
    light.Paint(Fill(glints, 2) * piece, Bright, look.Light);
}

void Hair::Shade(const Plane& where, double opacity) {
    light.Paint(where * piece, Dark, opacity);
}
void Hair::Light(const Plane& where, double opacity) {
    light.Paint(where * piece, Bright, opacity);
}
void Hair::Gloss(const Line& shape) {
    Light(Fill(shape, 9), .2);
}

void Hair::GreyTemples() {
    const Point temple = At(.98, .45);
    const Plane where = Fill(Both({Ellipse(temple.X, temple.Y, Wearer.Half * .2, Wearer.Height * .14)}), 12);
    // Uses `cover`, not `piece`, so it must run after all pieces are laid.
    light.Paint(where * cover, Rgb(226, 226, 230), .55);
}

// Call once, at the end: the grey edge is painted into `light` itself. Joining Skull to the cover
// keeps that edge off the border between hair and head.
HairSprites Hair::Sprites() {
    HairSprites sprites;
    sprites.Hair = Mask(cover);
    // A grey edge keeps black hair apart from a dark screen, and fair hair from a light one.
    light.Paint(Clip((1 - Softened(Union(cover, Skull), 4)) * 2.5) * cover, Rgb(150, 134, 124), .38);
    // Beyond the hair, lighting stays within the slimmest head, so no shadow hangs in the air
    // beside a narrower face.
    sprites.Lighting = Finished(light.Keep(Union(cover, Inside(Silhouette(Wearer.Slimmest())))));
    if (!ties.IsEmpty()) {
        sprites.Tie = Mask(ties);
        sprites.TieLighting = Finished(tieLight.Keep(ties));
    }
    return sprites;
}

// ---- Parts that many styles share

Line Dome(const Hair& h, double side, double top, double low) {
    // `side` widens the dome fully at the ear and not at the crown, `top` the reverse. The
    // mirrored loop below stops before index 0, so the crown point occurs once.
    const Line half = {{0, -top},
                       {.46 + .5 * side, .045 - top * .95},
                       {.80 + .9 * side, .165 - top * .7},
                       {.97 + side, .34 - top * .35},
                       {1 + side, .48},
                       {1 + side * .5, low}};
    Line all;
    for (size_t i = half.size() - 1; i > 0; i--) all.push_back({-half[i].X, half[i].Y});
    return h.Curve(Joined({all, half}));
}

Line Hairline(const Hair& h, HAIRLINE kind) {
    // The right half, from the middle of the forehead to the sideburn's end.
    static const Line kinds[] = {{{0, .185}, {.38, .195}, {.68, .26}, {.84, .38}, {.90, .50}, {.95, .60}},
                                 {{0, .125}, {.36, .14}, {.66, .22}, {.84, .36}, {.90, .50}, {.95, .58}},
                                 {{0, .215}, {.30, .165}, {.62, .19}, {.76, .28}, {.86, .42}, {.90, .52}, {.94, .62}},
                                 {{0, .19}, {.45, .19}, {.70, .22}, {.78, .34}, {.88, .42}, {.90, .54}, {.95, .62}},
                                 {{0, .16}, {.20, .15}, {.44, .09}, {.64, .135}, {.79, .28}, {.88, .46}, {.94, .62}}};
    // Rows follow the order of HAIRLINE, so a new kind needs its row at the same position.
    const Line& right = kinds[static_cast<int>(kind)];
    Line all;
    for (size_t i = right.size() - 1; i > 0; i--) all.push_back({-right[i].X, right[i].Y});
    return h.Curve(Joined({all, right}));
}

void Cap(Hair& h, const CapLook& look) {
    const Line inner = Hairline(h, look.Line), outer = Dome(h, look.Side, look.Top, look.Low);
    // Both lines run the same way; reversing the outer one turns the two into a ring.
    h.Lay(Fill(Joined({inner, Reversed(outer)})));
    if (!look.Strands) return;
    const Line roots = Resampled(inner, 101), edge = Resampled(outer, 101);
    std::vector<Line> ways;
    for (int k = 0; k < look.Strands; k++) {
        const int i = static_cast<int>((k + .5) / look.Strands * 100);
        // Combed back, the strand from root 3 ends at point 16 of the outer edge, drawn in towards
        // the crown; otherwise all strands meet in the focus.
        const Point end = look.Back ? edge[static_cast<int>(50 + (i - 50) * .72)] : h.At(look.Focus.X, look.Focus.Y);
        ways.push_back(Bezier(roots[i], roots[i] * .45 + edge[i] * .55, edge[i] * .7 + end * .3, end));
    }
    h.Strands(ways, look.Look);
}

Line Lock(Point root, Point tip, double width, double bend) {
    const Point way = tip - root;
    // A lock straight down with a bend of 10 gets (10, 0). Both inner handles move by that, and
    // their weights halfway sum to .75, so the middle shifts 7.5 pixels.
    const Point side = Point{way.Y, -way.X} * (bend / std::max(way.Length(), 1e-6));
    return Ribbon(Bezier(root, root + way * .35 + side, root + way * .75 + side, tip),
                  {width, width * 1.08, width * .85, width * .45, .5}, 20);
}

// Places for curls of radius r all over a plane, in an irregular order.
static Line Scattered(const Plane& cover, double r) {
    // The bounds start inside out, so a plane with nothing above .5 gives no places. `r` must be
    // above zero, or the loops below don't advance.
    int left = PersonSide, right = 0, top = PersonSide, bottom = 0;
    for (int y = 0; y < PersonSide; y++)
        for (int x = 0; x < PersonSide; x++)
            if (cover.At(x, y) > .5f)
                left = std::min(left, x), right = std::max(right, x), top = std::min(top, y),
                bottom = std::max(bottom, y);
    std::vector<std::pair<double, Point>> places;
    int k = 0, row = 0;
    for (double y = top + r * .4; y < bottom + r * .4; y += r * 1.05, row++)
        for (double x = left + (row % 2) * r * .7; x < right; x += r * 1.4) {
            const double px = x + (Noise(k) - .5) * r * .6, py = y + (Noise(k + 999) - .5) * r * .6;
            k++;
            if (px >= 0 && px < PersonSide && py >= 0 && py < PersonSide && cover.At(int(px), int(py)) > .5f)
                places.push_back({Noise(k * 5 + 3), {px, py}});
        }
    // Sorting by noise mixes the rows, so that curls overlap irregularly when Heap stacks them in
    // this order.
    std::sort(places.begin(), places.end(), [](const auto& one, const auto& other) { return one.first < other.first; });
    Line scattered;
    for (const auto& [order, place] : places) scattered.push_back(place);
    return scattered;
}

void Curly(Hair& h, const Plane& shape, double r, double strong) {
    r *= h.Wearer.Half;
    // Corners and spikes rounded off.
    const double radius = std::max(r * .5, 5.0);
    // Blurring and then steepening around .5 rounds the outline: with a radius of 10 the slope is
    // 25, so .48 becomes 0 and .52 becomes 1.
    const Plane body = Clip((Softened(shape, radius) + -.5) * (radius * 2.5) + .5);
    h.Lay(body);
    Plane middle = Softened(body, r * .45);
    // A threshold above one half keeps curl centres away from the edge, since each curl reaches
    // beyond its centre.
    for (float& value : middle.Values) value = value > .58f;
    std::vector<Line> curls, dark;
    int i = 0;
    for (Point place : Scattered(middle, r)) {
        const double size = r * (.9 + .3 * Noise(i)), margin = size * 1.2 + 7;
        place = {std::clamp(place.X, margin, PersonSide - margin), std::clamp(place.Y, margin, PersonSide - margin)};
        Line way;
        for (int k = 0; k < 22; k++) {
            // An arc of 4.4 radians, about 250 degrees, from an irregular start, closing in from
            // .66 to .50 of the size.
            const double angle = Noise(i + 77) * 6.28 + 4.4 * k / 21, reach = size * (.66 - .16 * k / 21);
            way.push_back(place + Point{std::cos(angle), std::sin(angle)} * reach);
        }
        curls.push_back(Ribbon(way, {size * .5, size * .85, size * .95, size * .8, size * .1}, 22));
        dark.push_back(Ribbon(Part(way, .1, .9), {.4, size * .12, .4}, 16));
        i++;
    }
    // The body laid above fills the gaps between curls. Heap makes the curls the current piece, so
    // the dark lines fall on them.
    h.Heap(curls,
           {.Dark = .19 * strong, .Light = .17 * strong, .Shadow = .17 * strong, .Lift = std::max(r * .16, 2.0)});
    h.Shade(Fill(dark, 1), .25 * strong);
}

void Ringlets(Hair& h, const Line& a, const Line& b, int count, double swing, double waves) {
    // This ground stops at 93 percent, so the locks' ends hang free below it; the even shade sets
    // it back behind them.
    h.Lay(Fill(Joined({Part(a, 0, .93), Reversed(Part(b, 0, .93))})));
    Plane all = Blank();
    all += 1;
    h.Shade(all, .16);
    const Line one = Resampled(a, 30), other = Resampled(b, 30);
    std::vector<double> gaps;
    // Nearly twice a lock's share of the distance, so neighbours overlap: 120 pixels and six locks
    // give 38.
    for (int i = 0; i < 30; i++)
        gaps.push_back(std::max((other[i] - one[i]).Length() / count * 1.9, h.Wearer.Half * .12));
    std::vector<double> widths(gaps.begin(), gaps.begin() + 26);
    for (const double share : {.85, .55}) widths.push_back(gaps.back() * share);
    widths.push_back(1);
    std::vector<Line> locks, light;
    for (int k = 0; k < count; k++) {
        Line way = WavedLine(Between(a, b, (k + .5) / count, 80), h.Wearer.Half * swing, waves, k * 2.1);
        for (Point& point : way)
            point = {std::clamp(point.X, 24.0, PersonSide - 24.0), std::clamp(point.Y, 24.0, PersonSide - 24.0)};
        locks.push_back(Ribbon(way, widths, 70));
        light.push_back(Ribbon(Moved(Part(way, .1, .9), {-gaps[15] * .10, 0}), {.5, gaps[15] * .22, .5}, 60));
    }
    h.Heap(locks, {.Dark = .26, .Light = .12, .Shadow = .25});
    h.Light(Fill(light, 2), .22);
}

std::vector<Line> Rope(const Line& curve, double width, double taper, double turn) {
    const int count = std::max(static_cast<int>(LengthOf(curve) / (width * .34)), 4);
    const Line line = Resampled(curve, count);
    const std::vector<Point> normals = Normals(line);
    std::vector<Line> rope = {Ribbon(line, {width * .6, width * .6 * taper}, count)};
    for (int k = 0; k < count; k++) {
        const double w = width * (1 - (1 - taper) * k / count), side = k % 2 ? 1 : -1;
        const Point place = line[k] + normals[k] * (w * .17 * side);
        // atan2 recovers the curve's direction from the normal; the turn then slants the segments
        // to either side in alternation.
        rope.push_back(
            Ellipse(place.X, place.Y, w * .50, w * .33, std::atan2(normals[k].X, -normals[k].Y) + turn * side, 20));
    }
    return rope;
}

HairSprites DrawHair(const Head& head, int style) {
    Hair h(head);
    // Grey needs the finished cover, and the style gets the chance to clear GreysAtTemples first.
    DrawStyle(h, head.Female, head.Stage, style);
    if (!head.Female && head.Stage >= 4 && h.GreysAtTemples) h.GreyTemples();
    return h.Sprites();
}

// A piece like hair, with an opening for the face and a second turn below the chin.
HairSprites DrawHijab(const Head& head) {
    Hair h(head);
    const Plane cloth = Fill(h.Curve(Around({{0, -.075},
                                             {.56, -.03},
                                             {.98, .14},
                                             {1.16, .40},
                                             {1.20, .66},
                                             {1.10, .90},
                                             {1.16, 1.06},
                                             {1.05, 1.135},
                                             {0, 1.14}}),
                                     true));
    const Plane aroundFace =
        cloth *
        (1 - Fill(h.Curve(Around({{0, .165}, {.46, .20}, {.78, .36}, {.85, .56}, {.74, .78}, {.44, .92}, {0, .965}}),
                          true)));
    h.Lay(aroundFace, .34);
    // The creases light the cloth laid above; Curve mirrors them for the left side, and the
    // parting is not needed.
    h.Sides(0, [&](double) {
        const Line a = h.Curve({{0, .13}, {.50, .17}, {.83, .36}, {.90, .56}, {.82, .80}, {.50, .98}, {-.1, 1.04}});
        const Line b =
            h.Curve({{0, -.06}, {.60, -.01}, {1.02, .18}, {1.17, .42}, {1.16, .70}, {.98, .94}, {.40, 1.12}});
        std::vector<Line> creases;
        for (const double share : {.12, .38, .66, .88}) creases.push_back(Between(a, b, share));
        h.Strands(creases, {.Dark = .30, .Light = .16, .ShineFrom = .12, .ShineTo = .4, .Thick = 7});
    });
    const Line turn = h.Curve({{-.98, .74},
                               {-.62, .95},
                               {-.1, 1.035},
                               {.5, 1.02},
                               {1.02, .86},
                               {1.12, 1.02},
                               {.9, 1.125},
                               {0, 1.13},
                               {-.9, 1.08},
                               {-1.06, .92}},
                              true);
    // Multiplying by aroundFace keeps the turn out of the face opening and within the cloth. From
    // here on it is the current piece, so the creases below stay on it.
    h.Lay(Fill(turn) * aroundFace, .3);
    std::vector<Line> creases;
    for (const double t : {.04, .09, .15})
        creases.push_back(h.Curve({{-1.0, .80 + t}, {-.5, 1.0 + t * .8}, {.2, 1.05 + t * .55}, {1.1, .92 + t}}));
    h.Strands(creases, {.Dark = .3, .Light = .14, .Thick = 7});
    return h.Sprites();
}

}  // namespace Tavrine::Faces
