// Eyes, skin, and the skin's lighting: it carries roundness, nose, mouth, cheeks and wrinkles, and so the mood. All of
// it is soft colour that suits every skin tone.
#include <algorithm>
#include <cmath>

#include "People.h"

namespace Tavrine::Faces {

namespace {

constexpr Colour Warm = Rgb(62, 17, 8);      // shade: black would look like dirt on light skin
constexpr Colour Glow = Rgb(250, 190, 145);  // light: white would look like grease on dark skin
constexpr Colour Ink = Rgb(44, 18, 16);      // lines
constexpr Colour Rose = Rgb(196, 62, 66);    // blush, and the upper lip
constexpr Colour Lip = Rgb(224, 116, 108);   // the lower one: darker than light skin and lighter than dark skin
constexpr Colour MouthRed = Rgb(96, 20, 26), Tongue = Rgb(226, 104, 104), Teeth = Rgb(255, 253, 248),
                 Tear = Rgb(150, 205, 240);
constexpr Colour White = Rgb(255, 255, 255);

// The canvas starts fully transparent, as Layer fills its values with zeros. The pictures made
// here share this one square size and this one coordinate system.
Layer NewLayer() {
    return Layer(PersonSide, PersonSide);
}

// Both lids run from the inner corner to the outer one, so the lower is reversed to make one
// closed loop; without that the outline would cross itself. This is the eye on the right, at Mid +
// Gap, and callers add the other with Both. A positive grow widens the opening on all sides.
Line Opening(const Head& head, double grow = 0) {
    const Lids lids = LidsOf(head, grow);
    return Joined({lids.Upper, Reversed(lids.Lower)});
}

// An ellipse in both eyes; sizes and places are shares of the iris's radius.
std::vector<Line> Disc(const Head& head, double size = 1, double dx = 0, double dy = 0, double flat = 1) {
    // The centre lies midway between the lids: with Up 20 and Low 12 it is 4 above the eye line,
    // then 1 down, so 3 above. The second ellipse mirrors x about the canvas but adds dx with the
    // same sign, so an offset such as a glint's goes the same way in both eyes.
    const double r = head.Iris, x = head.Mid + head.Gap - 1, y = head.Eye - (head.Up - head.Low) * .5 + 1;
    return {Ellipse(x + dx * r, y + dy * r, size * r, size * r * flat),
            Ellipse(PersonSide - x + dx * r, y + dy * r, size * r, size * r * flat)};
}

// Stage indexes the table and must lie from 0 to 5. Before the person's own share, a man at stage
// 3 gets 22, a woman 18.9 and a baby boy 13.6.
double NoseWidth(const Head& head) {  // half of it
    constexpr double sizes[] = {.62, .72, .9, 1, 1.08, 1.16};
    return 22 * sizes[head.Stage] * (head.Female ? .86 : 1) * head.Share(head.Own.Nose.Wide);
}

// ---- Form

// Roundness, with light from the upper left; cheeks and ears.
void Form(Layer& layer, const Head& head, FACE_MOOD mood) {
    const Plane face = Fill(head.Outline());
    // The same outline, moved up and to the left and blurred, stands for the lit part. Subtracting
    // it from the face leaves a soft crescent of shade along the lower right edge.
    const Plane lit = Fill(Moved(head.Outline(), {-18, -16}), 18);
    layer.Paint(face * (1 - lit), Warm, .13);
    layer.Paint(
        Fill(Ellipse(head.Mid - head.Half * .25, head.Top + head.Height * .24, head.Half * .5, head.Height * .14, -.2),
             24),
        Glow, .14);
    if (mood == FACE_MOOD::ANGRY && head.Stage == 0) {  // a furious baby is red all over
        const Plane red = Fill(Ellipse(head.Mid, head.Eye, head.Half * .9, head.Half * .8), 30);
        // The eye openings are cut out so that the red does not tint them, and the face's outline
        // holds back the wide blur, which would otherwise run onto the ears.
        layer.Paint(face * (1 - Fill(Both({Opening(head)}))) * red, Rose, .30);
    }
    // Moods other than happy halve the blush: a child has .28 or .14, a woman .17 or .085, a man
    // .10 or .05.
    const double blush = (head.Stage < 2 ? .28 : head.Female ? .17 : .10) * (mood == FACE_MOOD::HAPPY ? 1 : .5);
    const double x = head.Mid + head.Gap * 1.32, y = head.Eye + (head.Chin - head.Eye) * .42;
    layer.Paint(Fill(Both({Ellipse(x, y, head.Half * .2, head.Half * .14)}), 10), Rose, blush);
    for (const Line& ear : head.Ears()) layer.Paint(Fill(Shrunk(ear, .62), 3), Warm, .30);
}

// Furrows with a lit lower edge: light skin shows the one, dark skin the other.
void Furrows(Layer& layer, const std::vector<Line>& shapes, double blur, double strong) {
    const Plane furrows = Fill(shapes, blur);
    // Light goes down first and shade over it, so only the part of the shifted copy that sticks
    // out below stays bright. The shift grows with the blur, or the soft shade would swallow the
    // light: 4 pixels for a blur of 1, 5 for a blur of 2.
    layer.Paint(Shifted(furrows, 0, 3 + static_cast<int>(blur)), Glow, strong * .42).Paint(furrows, Warm, strong);
}

// From forty-five on there is no mistaking them, and seniors have the whole story; always soft.
void Wrinkles(Layer& layer, const Head& head) {
    // SkinLighting calls this from stage 4 on, so not old means stage 4 here.
    const bool old = head.Stage == 5;
    const double strong = old ? (head.Female ? .46 : .54) : head.Female ? .24 : .38;
    const double x = head.Mid, e = head.Eye, h = head.Chin - head.Eye, g = head.Gap;
    std::vector<Line> forehead, right;
    for (int k = 0; k < (old ? 3 : 2); k++) {
        // Each line sits 14 pixels above the last and is shorter: the first is 70 above the eyes
        // with half a width of .46 of Half, the third 98 above with .28.
        const double y = e - 70 - 14 * k, w = head.Half * (.46 - .09 * k);
        forehead.push_back(
            Ribbon(Bezier({x - w, y + 4}, {x - w * .4, y - 4}, {x + w * .4, y - 4}, {x + w, y + 4}), {.5, 4, 4, .5}));
        // The slopes are -.5, 0 and .5, so the creases fan out upwards, level and downwards. Stage
        // 4 stops after two and lacks the downward one.
        const double slope = -.5 + .5 * k;  // crow's feet
        const Point corner = {x + g + head.Wide / 2 + 8, e - 1 + k * 5};
        right.push_back(Ribbon(Smooth({corner, corner + Point{9, 9 * slope + 1}, corner + Point{18, 18 * slope + 1}}),
                               {3.2, 2.8, .5}));
    }
    const double bag = e + head.Low;
    if (old || !head.Female)
        right.push_back(
            Ribbon(Bezier({x + g - 24, bag + 5}, {x + g - 12, bag + 18}, {x + g + 14, bag + 18}, {x + g + 28, bag + 3}),
                   {.5, 4.5, .5}));
    // The forehead lines already span the middle and are drawn as they are; those in the other
    // list belong to one side and need Both.
    Furrows(layer, forehead, 1, strong);
    Furrows(layer, Both(right), 1, strong);

    const double mouth = MouthOf(head).Y, nose = NoseWidth(head) + 9;
    // The fold starts 9 pixels outside the wing of the nose and ends just beyond the corner of the
    // mouth, so it follows both when their widths change. It stops higher above the mouth for
    // women.
    const Line fold = Bezier({x + nose, e + h * .42}, {x + nose + 14, e + h * .46}, {x + g * .92, mouth - h * .14},
                             {x + g * 1.02, mouth - h * (head.Female ? .07 : .01)});
    Furrows(layer, Both({Ribbon(fold, {.5, 5, 7, .5})}), 2, strong * .8);
    // Whatever is added below this line reaches only men and seniors.
    if (head.Female && !old) return;
    // The chin sets itself off from the cheeks.
    const double low = head.Chin + head.Own.Shape.Long * head.Height;
    Furrows(layer,
            {Ribbon(Bezier({x - 52, low - 30}, {x - 28, low - 10}, {x + 28, low - 10}, {x + 52, low - 30}),
                    {.5, 5, 5, .5})},
            2, strong * .6);
}

// Lashes, the crease of the upper lid and the rim of the lower one.
void EyeLines(Layer& layer, const Head& head) {
    const auto [upper, lower] = LidsOf(head);
    const double heavy = (head.Female ? 7.5 : 5.5) * (head.Stage == 5 ? .8 : 1);
    std::vector<Line> lashes = {Ribbon(Moved(upper, {0, -1}), {2, heavy * .8, heavy, heavy * .9, 2.5})};
    if (head.Female) {
        const Point end = upper.back();
        // The lash leaves the lid a few points before its outer end, so that it grows out of the
        // line instead of starting at a kink. The upper lid needs at least six points, or the
        // unsigned index wraps around.
        lashes.push_back(Ribbon(Bezier(upper[upper.size() - 6], upper[upper.size() - 2] + Point{1, -1},
                                       end + Point{5, -3}, end + Point{11, -10}),
                                {5, 5, 1}));
    }
    layer.Paint(Fill(Both(lashes)), Ink, .88);
    // The crease is the upper lid computed again with 8 pixels of growth, so it keeps the lid's
    // curve and tilt at any build. Its ends are cut off, to keep it clear of the corners.
    layer.Paint(Fill(Both({Ribbon(Moved(Part(LidsOf(head, 8).Upper, .12, .9), {0, -1}), {.5, 3, .5})}), 1), Warm, .45);
    layer.Paint(Fill(Both({Ribbon(Part(lower, .1, .95), {.5, 2.4, 1})}), 1), Warm, .40);
}

// The bridge is shade on one side and light on the other; below the tip runs a line that curls up around the wings.
void Nose(Layer& layer, const Head& head) {
    const double w = NoseWidth(head), x = head.Mid, e = head.Eye;
    // Grown blends from a common place to the person's own: at 0 the nose sits at .40 of the way
    // from eye to chin whatever Down says; with Down .46 and Grown .5 it sits at .43.
    const double y = e + (head.Chin - e) * (.40 + (head.Own.Nose.Down - .40) * head.Grown);
    const double bridge = head.Own.Nose.Bridge * head.Grown * (head.Female ? .7 : 1),
                 tip = head.Own.Nose.Tip * head.Grown;
    const Line side = Smooth({{x + 19, e - 16}, {x + 11, e + 10}, {x + w * .42 + 3, y - 30}, {x + w * .7, y - 13}});
    const Line flank = Ribbon(side, {1, 7, 9, 3});
    // The right flank is darker than its mirror image because the light comes from the upper left,
    // as in Form. At Grown 0 bridge is 0 and the whole bridge vanishes.
    layer.Paint(Fill(flank, 3), Warm, .40 * bridge).Paint(Fill(Mirrored(flank), 4), Warm, .16 * bridge);
    layer.Paint(Fill(Ribbon({{x - 2, e}, {x - 2, y - 12}}, {2, 7, 9}), 3), Glow, .30 * bridge);
    layer.Paint(Fill(Ellipse(x, y + 5 + tip * 2, w * .9, 8), 4), Warm, .28);
    layer.Paint(Fill(Ellipse(x - 2, y - 9 + tip * 3, w * .5, 9), 4), Glow, .26);

    // Heights follow the width, with 22 as scale 1: a half width of 13.6 gives .62. The cap at
    // 1.15 lets a very broad nose grow wider without growing deeper. A negative tip raises the
    // middle of the line: with scale 1 it lies 7 below y at tip 0 and 4.5 below at -.5.
    const double size = std::min(w / 22, 1.15), low = y + (7 + tip * 5) * size;
    const Line under = Smooth({{x - w * .70, y + size},
                               {x - w * .42, y + 3 * size},
                               {x, low},
                               {x + w * .42, y + 3 * size},
                               {x + w * .70, y + size}});
    layer.Paint(Fill(Ribbon(under, {1, 4.5, 4, 4.5, 1}), 1), Warm, tip < -.3 ? .42 : .64);
    // A raised tip shows more of the nostril: at scale 1 its half height is 3.2 for a tip of -.5
    // and 2.0 for .5.
    const Line nostril = Ellipse(x + w * .46, y + 2 * size, w * .2, (2.6 - tip * 1.2) * size, -.25);
    layer.Paint(Fill(Both({nostril}), 1), Ink, .55 * head.Grown);
    const Line wing = Bezier({x + w * .78, y - 15 * size}, {x + w * 1.1, y - 9 * size}, {x + w * 1.1, y + size},
                             {x + w * .8, y + 3 * size});
    // Wings fade in with the width: none up to 14, half strength at 22, full from 30 on.
    const double flare = std::clamp((w - 14) / 16, 0.0, 1.0);
    layer.Paint(Fill(Both({Moved(Ribbon(wing, {.5, 5, .5}), {-5, -1})}), 2), Glow, .24 * flare);
    layer.Paint(Fill(Both({Ribbon(wing, {.5, 3.5, 4, 1.5})}), 1), Warm, .55 * flare);
}

void Marks(Layer& layer, const Head& head) {
    // Babies show none of these marks even when their bits are set. Dimples are not handled here:
    // they belong to the smiles, which test the bit themselves, at any stage.
    const auto has = [&](Build::MARK mark) { return head.Stage > 0 && (head.Own.Marks & mark); };
    const double x = head.Mid, e = head.Eye, h = head.Chin - head.Eye, g = head.Gap, strong = head.Grown;
    if (has(Build::FRECKLES)) {
        std::vector<Line> spots;
        for (int k = 0; k < 34; k++) {
            // Noise gets separate ranges for place, height and size (0 to 33, 50 to 83, 100 to
            // 133), so the three do not move together. More than 50 spots would make the ranges
            // overlap.
            const double u = Noise(k) * 2 - 1, size = 2 + 1.7 * Noise(k + 100);
            spots.push_back(Ellipse(x + u * g * 1.55, e + h * (.17 + .12 * std::abs(u) + .14 * Noise(k + 50)), size,
                                    size * .9, 0, 12));
        }
        layer.Paint(Fill(spots), Rgb(104, 40, 12), .42);
    }
    if (has(Build::MOLE)) layer.Paint(Fill(Ellipse(x - g * 1.12, e + h * .44, 4.5, 4.2), 1), Ink, .7);
    if (has(Build::CLEFT_CHIN) && !head.Female)
        layer.Paint(Fill(Ribbon({{x, head.Chin - 24}, {x, head.Chin - 4}}, {1, 6, 1}), 1), Warm, .42 * strong);
    if (has(Build::CHEEKBONES)) {
        const Line hollow = Ribbon({{x + head.Half * .92, e + h * .40}, {x + g * 1.2, e + h * .64}}, {20, 17, 6});
        layer.Paint(Fill(Both({hollow}), 7), Warm, .20 * strong);
        layer.Paint(Fill(Both({Ellipse(x + g * 1.4, e + h * .27, 24, 11, -.4)}), 6), Glow, .22 * strong);
    }
    if (has(Build::HEAVY_LIDS)) {
        // The lid is the strip between the upper lid line and the same line grown by 9 pixels, one
        // of them reversed to close the shape.
        const Line lid = Joined({LidsOf(head, 9).Upper, Reversed(LidsOf(head).Upper)});
        layer.Paint(Fill(Both({lid}), 1), Warm, .16 * strong);
    }
    if (has(Build::TIRED))
        layer.Paint(Fill(Both({Ribbon(Part(LidsOf(head, 7).Lower, .05, .9), {2, 11, 2})}), 3), Warm, .24 * strong);
}

// ---- Mouths

// A mouth line: its ends lie at y + ends, its handles at y + bend (down is positive).
Line Arc(double x, double y, double w, double ends, double bend, double pull = .5) {
    // The middle of the curve lies at a quarter of ends plus three quarters of bend: with ends
    // -6.6 and bend 12 it is 7.35 below y. Two arcs with equal ends meet at the corners, whatever
    // their bends.
    return Bezier({x - w, y + ends}, {x - w * pull, y + bend}, {x + w * pull, y + bend}, {x + w, y + ends});
}

// Lips around a mouth that is open between two lines, or closed when they are one. The light on them is what shows a
// mouth on dark skin.
void Lips(Layer& layer, const Head& head, const Line& upper, const Line& lower) {
    const double full = head.Share(head.Own.Mouth.Full) * (head.Female ? 1.1 : 1), w = MouthOf(head).Half;
    // The lower lip grows only with the root of the fullness: at 1.44 the upper is 1.44 times as
    // high, the lower 1.2 times as deep.
    const double high = w * .125 * full, deep = w * .25 * std::sqrt(full);
    const auto swollen = [](const Line& line, const std::vector<double>& heights) {
        // The line is cut into as many points as there are heights, and each point is pushed up or
        // down by its own. The first and last heights must be 0, or the lips would not meet at the
        // corners.
        const Line even = Resampled(line, static_cast<int>(heights.size()));
        Line edge;
        for (size_t i = 0; i < even.size(); i++) edge.push_back(even[i] + Point{0, heights[i]});
        return Smooth(edge);
    };
    // The middle height is smaller than its two neighbours, which makes the dip in the upper lip.
    const Line top = swollen(
        upper, {0, -high * .5, -high * .95, -high * 1.35, -high * 1.05, -high * 1.35, -high * .95, -high * .5, 0});
    const Line bottom = swollen(lower, {0, deep * .5, deep * .88, deep, deep * .88, deep * .5, 0});
    const Point middle = Middle(Part(bottom, .45, .55));
    layer.Paint(Fill(Ellipse(middle.X, middle.Y + 6, w * .45, 4), 4), Warm, .34);
    layer.Paint(Fill(Ribbon(Moved(top, {0, -2}), {1, 5, 5, 5, 1}), 2), Glow, .30);
    layer.Paint(Fill(Joined({upper, Reversed(top)}), 1), Rose, head.Female ? .58 : .34);
    layer.Paint(Fill(Joined({lower, Reversed(bottom)}), 1), Lip, head.Female ? .78 : .56);
    layer.Paint(Fill(Ellipse(middle.X, middle.Y - deep * .48, w * .32, deep * .17), 2), Glow, .55);
}

void ClosedMouth(Layer& layer, const Head& head, const Line& line) {
    // One line serves as both edges, so the lips touch. The dark line has to come after them to
    // cover the seam.
    Lips(layer, head, line, line);
    layer.Paint(Fill(Ribbon(line, {3.5, 5.5, 6, 5.5, 3.5})), Ink, .9);
}

void Dimples(Layer& layer, const Head& head, double y, double dip) {
    const double x = head.Mid + MouthOf(head).Half;
    const Line corner =
        Ribbon(Bezier({x + 1, y - dip * .9}, {x + 4, y - dip * .6}, {x + 3, y - dip * .2}, {x, y}), {1, 4, 1});
    layer.Paint(Fill(Both({Moved(corner, {5, -2})}), 2), Glow, .5).Paint(Fill(Both({corner}), 1), Warm, .5);
    // The creases at the corners above come with any smile; only this outer line depends on the
    // mark.
    if (head.Own.Marks & Build::DIMPLES)
        layer.Paint(Fill(Both({Ribbon(Smooth({{x + 17, y - 22}, {x + 21, y - 10}, {x + 18, y + 2}}), {1, 6, 1})}), 2),
                    Warm, .36);
}

void Smile(Layer& layer, const Head& head) {
    const auto [x, y, w] = MouthOf(head);
    const double dip = w * .30;
    if (head.Own.Mouth.ShowsTeeth) {
        // Both arcs end at the same height, so the opening closes at the corners. For w = 50 dip
        // is 15 and the middles lie about .6 above and 14 below y, an opening of some 15 pixels.
        const Line top = Arc(x, y, w, -dip * .6, dip * .15), bottom = Arc(x, y, w, -dip * .6, dip * 1.45, .6);
        const Line opening = Joined({top, Reversed(bottom)});
        Lips(layer, head, top, bottom);
        layer.Paint(Fill(opening), Teeth);
        // The red rims follow the teeth because the teeth fill the whole opening and would cover
        // them.
        layer.Paint(Fill({Ribbon(top, {3.5, 2.5, 2, 2.5, 3.5}), Ribbon(bottom, {3, 4.5, 4, 4.5, 3})}), MouthRed, .9);
    } else
        ClosedMouth(layer, head, Arc(x, y, w, -dip * .55, dip));
    Dimples(layer, head, y, dip);
}

// For sad and angry alike: the brows tell which.
void Frown(Layer& layer, const Head& head) {
    const auto [x, y, w] = MouthOf(head);
    const double dip = w * .28;
    // The signs are the reverse of the smile's: the ends go down and the middle up. For w = 50 dip
    // is 14, with the ends 14 below the line's base and the middle about 4 above it.
    ClosedMouth(layer, head, Arc(x, y + 4, w * .82, dip, -dip * .7));
    const double brow = head.Eye - head.Up;
    const Line worry = Ribbon(Smooth({{x + 9, brow - 14}, {x + 7, brow - 4}, {x + 9, brow + 5}}), {.5, 3.5, .5});
    layer.Paint(Fill(Both({worry}), 1), Warm, .34);
}

void OpenMouth(Layer& layer, const Line& shape, const Line& tongue = {}, const Line& teeth = {}) {
    const Plane cover = Fill(shape);
    // Blurring, doubling and clipping makes the cover full at about the contour and lets it fade
    // outside, which leaves a band of lip around the red. Tongue and teeth are multiplied by the
    // sharp cover so that they cannot stick out, and teeth lie over the tongue.
    layer.Paint(Clip(Fill(shape, 3) * 2), Lip, .55).Paint(Fill(shape, 1), MouthRed).Paint(cover, MouthRed);
    if (!tongue.empty()) layer.Paint(Fill(tongue, 1) * cover, Tongue);
    if (!teeth.empty()) layer.Paint(Fill(teeth) * cover, Teeth);
}

// A child's open smile.
void Grin(Layer& layer, const Head& head) {
    const auto [x, y, w] = MouthOf(head);
    // The teeth are the strip between this arc and the same arc moved down by .21 of w, so they
    // follow the upper edge of the mouth.
    const Line top = Arc(x, y, w, -w * .16, w * .10);
    OpenMouth(layer, Joined({top, Reversed(Arc(x, y, w, -w * .16, w * .66, .72))}),
              Ellipse(x, y + w * .56, w * .5, w * .26), Joined({top, Reversed(Moved(top, {0, w * .21}))}));
    Dimples(layer, head, y - w * .06, w * .2);
}

// With the first tooth.
void BabySmile(Layer& layer, const Head& head) {
    const auto [x, y, w] = MouthOf(head);
    OpenMouth(layer, Joined({Arc(x, y, w, -w * .18, w * .04), Reversed(Arc(x, y, w, -w * .18, w * .72, .66))}),
              Ellipse(x, y + w * .52, w * .5, w * .3), Ellipse(x + w * .13, y + w * .02, w * .13, w * .17));
    Dimples(layer, head, y - w * .06, w * .2);
}

void BabyCry(Layer& layer, const Head& head) {
    auto [x, y, w] = MouthOf(head);
    w *= .72;
    OpenMouth(layer, Joined({Arc(x, y, w, w * .45, -w * .55, .7), Reversed(Arc(x, y, w, w * .45, w * .22, .4))}));
    // From here on x and y are the tear's place, so the mouth has to be drawn before. The tear is
    // not mirrored: there is one, under the right eye.
    x += head.Gap + 8, y = head.Eye + 45;
    const Line tear = Smooth({{x, y - 15}, {x + 9, y + 2}, {x, y + 11}, {x - 9, y + 2}}, true);
    layer.Paint(Fill(tear), Tear, .85).Paint(Fill(Moved(Shrunk(tear, .6), {-2, 2}), 1), White, .6);
}

void BabyRage(Layer& layer, const Head& head) {
    auto [x, y, w] = MouthOf(head);
    w *= .95;
    const Line shape = Smooth({{x - w, y + w * .55},
                               {x - w * .82, y - w * .30},
                               {x, y - w * .42},
                               {x + w * .82, y - w * .30},
                               {x + w, y + w * .55},
                               {x, y + w * .42}},
                              true);
    OpenMouth(layer, shape, Ellipse(x, y + w * .5, w * .55, w * .3));
}

}  // namespace

// ---- Eyes

Lids LidsOf(const Head& head, double grow) {
    const double x = head.Mid + head.Gap, y = head.Eye, w = head.Wide / 2 + grow,
                 tilt = (head.Female ? 2 : .5) + head.Own.Eyes.Tilt * head.Grown;
    // A cubic curve reaches only three quarters of its handles' height, so 1.33 makes the lid's
    // middle rise by Up itself: 20 gives handles at 26.6 and a lid at about 20.
    const double up = (head.Up + grow) * 1.33, low = (head.Low + grow) * 1.33;
    // Tilt lowers the inner corner and raises the outer one by the same amount, so the middle of
    // the lid stays in place.
    const Point inner = {x - w, y + tilt}, outer = {x + w, y - tilt};
    return {Bezier(inner, {x - w * .72, y - up}, {x + w * .66, y - up}, outer),
            Bezier(inner, {x - w * .55, y + low}, {x + w * .72, y + low}, outer)};
}

// The white, larger than the opening of any build, with the upper lid's shade.
Pixels Eye(const Head& head) {
    const Plane white = Fill(Both({Opening(head, 10)}));
    const Plane shade = Fill(Both({Ribbon(LidsOf(head).Upper, {head.Up * .9, head.Up * .9})}), 4);
    return Finished(NewLayer().Paint(white, Rgb(252, 251, 250)).Paint(shade * white, Rgb(120, 110, 130), .38));
}

Pixels Iris(const Head& head) {
    return Mask(Fill(Disc(head)));
}

// Dark rim, shade above, light below, pupil, two glints, which lie on the same side in both eyes.
Pixels IrisLighting(const Head& head) {
    const Plane disc = Fill(Disc(head, .98));
    // What is left is a ring from .84 to .98 of the radius, soft on its inner side: about 16.8 to
    // 19.6 for a radius of 20.
    const Plane rim = disc * (1 - Fill(Disc(head, .84), 2));
    // The order matters: the pupil covers the shade and the light, and the glints come last
    // because they overlap the pupil.
    return Finished(NewLayer()
                        .Paint(rim, Rgb(20, 12, 20), .55)
                        .Paint(Fill(Disc(head, 1, 0, -.75, .65), 4) * disc, Rgb(20, 12, 20), .45)
                        .Paint(Fill(Disc(head, .55, 0, .55, .5), 3) * disc, White, .45)
                        .Paint(Fill(Disc(head, .5)), Rgb(24, 14, 18))
                        .Paint(Fill(Disc(head, .27, -.34, -.36)), White, .96)
                        .Paint(Fill(Disc(head, .12, .36, .38)), White, .7));
}

// ---- Skin

Plane Silhouette(const Head& head) {
    std::vector<Line> shapes = head.Ears();
    shapes.insert(shapes.begin(), head.Outline());
    return Fill(shapes);
}

MouthPlace MouthOf(const Head& head) {
    // Stage indexes both tables and must lie from 0 to 5. With the eyes at 200, the chin at 300
    // and a gap of 50, stage 3 puts the mouth at 266.5 with half a width of 39, before the
    // person's own share.
    constexpr double heights[] = {.66, .66, .67, .665, .665, .68}, widths[] = {.5, .66, .72, .78, .78, .76};
    return {head.Mid, head.Eye + (head.Chin - head.Eye) * heights[head.Stage],
            head.Gap * widths[head.Stage] * head.Share(head.Own.Mouth.Wide)};
}

Pixels Skin(const Head& head) {
    // The eye openings are left out of the mask, so what is drawn behind shows through them.
    return Mask(Silhouette(head) * (1 - Fill(Both({Opening(head)}))));
}

Pixels SkinLighting(const Head& head, FACE_MOOD mood) {
    Layer layer = NewLayer();
    Form(layer, head, mood);
    if (head.Stage >= 4) Wrinkles(layer, head);
    Marks(layer, head);
    EyeLines(layer, head);
    Nose(layer, head);
    // Babies have a mouth for each of the three cases, and any mood but happy and sad gets the
    // rage. From stage 1 on sad and angry share the frown, so there the skin's lighting is the
    // same for both.
    if (head.Stage == 0)
        (mood == FACE_MOOD::HAPPY ? BabySmile : mood == FACE_MOOD::SAD ? BabyCry : BabyRage)(layer, head);
    else
        (mood != FACE_MOOD::HAPPY ? Frown : head.Stage == 1 ? Grin : Smile)(layer, head);
    // Blurred shapes run past the edge of the head; this trims them to the face and ears, the same
    // silhouette that Skin uses.
    return Finished(layer.Keep(Silhouette(head)));
}

}  // namespace Tavrine::Faces
