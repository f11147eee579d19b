// Eyes, skin, and the skin's lighting: it carries roundness, nose, mouth, cheeks and wrinkles, and so the mood. All of
// it is soft colour that suits every skin tone.
#include "People.h"

namespace Tavrine::Faces {

namespace {

constexpr Colour Warm = Rgb(62, 17, 8);      // shade: black would look like dirt on light skin
constexpr Colour Glow = Rgb(250, 190, 145);  // light: white would look like grease on dark skin
constexpr Colour Ink = Rgb(44, 18, 16);      // lines
constexpr Colour Rose = Rgb(196, 62, 66);    // lips and blush
constexpr Colour MouthRed = Rgb(96, 20, 26), Tongue = Rgb(226, 104, 104), Teeth = Rgb(255, 253, 248),
                 Tear = Rgb(150, 205, 240);
constexpr Colour White = Rgb(255, 255, 255);

Layer NewLayer() {
    return Layer(PersonSide, PersonSide);
}

Line Opening(const Head& head, double grow = 0) {
    const Lids lids = LidsOf(head, grow);
    return Joined({lids.Upper, Reversed(lids.Lower)});
}

// An ellipse in both eyes; sizes and places are shares of the iris's radius.
std::vector<Line> Disc(const Head& head, double size = 1, double dx = 0, double dy = 0, double flat = 1) {
    const double r = head.Iris, x = head.Mid + head.Gap - 1, y = head.Eye - (head.Up - head.Low) * .5 + 1;
    return {Ellipse(x + dx * r, y + dy * r, size * r, size * r * flat),
            Ellipse(PersonSide - x + dx * r, y + dy * r, size * r, size * r * flat)};
}

// ---- Form

// Roundness, with light from the upper left; cheeks and ears.
void Form(Layer& layer, const Head& head, FACE_MOOD mood) {
    const Plane face = Fill(head.Outline());
    const Plane lit = Fill(Moved(head.Outline(), {-18, -16}), 18);
    const Plane edge = Clip(Softened(face, 3) * 2 + -1);  // the very edge stays flat
    layer.Paint(edge * (1 - lit), Warm, .13);
    layer.Paint(
        Fill(Ellipse(head.Mid - head.Half * .25, head.Top + head.Height * .24, head.Half * .5, head.Height * .14, -.2),
             24),
        Glow, .14);
    if (mood == FACE_MOOD::ANGRY && head.Stage == 0) {  // a furious baby is red all over
        const Plane red = Fill(Ellipse(head.Mid, head.Eye, head.Half * .9, head.Half * .8), 30);
        layer.Paint(edge * (1 - Fill(Both({Opening(head)}))) * red, Rose, .30);
    }
    const double blush = (head.Stage < 2 ? .28 : head.Female ? .17 : .10) * (mood == FACE_MOOD::HAPPY ? 1 : .5);
    const double x = head.Mid + head.Gap * 1.32, y = head.Eye + (head.Chin - head.Eye) * .42;
    layer.Paint(Fill(Both({Ellipse(x, y, head.Half * .2, head.Half * .14)}), 10), Rose, blush);
    for (const Line& ear : head.Ears()) layer.Paint(Fill(Shrunk(ear, .62), 3), Warm, .30);
}

// Adults get a hint of them, seniors the whole story; always soft.
void Wrinkles(Layer& layer, const Head& head) {
    const bool old = head.Stage == 5;
    const double strong = (old ? .46 : .20) * (head.Female ? .85 : 1);
    const double x = head.Mid, e = head.Eye, h = head.Chin - head.Eye, g = head.Gap;
    std::vector<Line> lines;
    const auto addBoth = [&](const Line& line) {
        for (Line& one : Both({line})) lines.push_back(std::move(one));
    };
    for (int k = 0; k < (old ? 3 : 2); k++) {
        const double y = e - head.Up - 44 - 13 * k, w = head.Half * (.46 - .09 * k);
        lines.push_back(
            Ribbon(Bezier({x - w, y + 4}, {x - w * .4, y - 4}, {x + w * .4, y - 4}, {x + w, y + 4}), {.5, 3, 3, .5}));
        const double slope = -.5 + .5 * k;  // crow's feet
        const Point corner = {x + g + head.Wide / 2 + 8, e - 1 + k * 5};
        addBoth(Ribbon(Smooth({corner, corner + Point{8, 8 * slope + 1}, corner + Point{15, 15 * slope + 1}}),
                       {2.6, 2.2, .5}));
    }
    if (old)  // bags under the eyes
        addBoth(Ribbon(Bezier({x + g - 24, e + 20}, {x + g - 12, e + 32}, {x + g + 14, e + 32}, {x + g + 27, e + 18}),
                       {.5, 4, .5}));
    const double mouth = MouthOf(head).Y;
    const Line fold = Bezier({x + 30, e + h * .43}, {x + 40, e + h * .47}, {x + g * .86, mouth - h * .14},
                             {x + g * .98, mouth - h * .07});
    layer.Paint(Fill(Both({Ribbon(fold, {.5, 4, 6, .5})}), 3), Warm, strong * .7);
    layer.Paint(Fill(lines, 1), Warm, strong);
}

// Lashes, the crease of the upper lid and the rim of the lower one.
void EyeLines(Layer& layer, const Head& head) {
    const auto [upper, lower] = LidsOf(head);
    const double heavy = (head.Female ? 7.5 : 5.5) * (head.Stage == 5 ? .8 : 1);
    std::vector<Line> lashes = {Ribbon(Moved(upper, {0, -1}), {2, heavy * .8, heavy, heavy * .9, 2.5})};
    if (head.Female && head.Stage > 0) {
        const Point end = upper.back();
        lashes.push_back(Ribbon(Bezier(upper[upper.size() - 6], upper[upper.size() - 2] + Point{1, -1},
                                       end + Point{5, -3}, end + Point{11, -10}),
                                {5, 5, 1}));
    }
    layer.Paint(Fill(Both(lashes)), Ink, .88);
    layer.Paint(Fill(Both({Ribbon(Moved(Part(LidsOf(head, 8).Upper, .12, .9), {0, -1}), {.5, 3, .5})}), 1), Warm, .45);
    layer.Paint(Fill(Both({Ribbon(Part(lower, .1, .95), {.5, 2.4, 1})}), 1), Warm, .40);
}

void Nose(Layer& layer, const Head& head) {
    constexpr double sizes[] = {.62, .72, .9, 1, 1.06, 1.14};
    const double w = 22 * sizes[head.Stage] * (head.Female ? .88 : 1);
    const double x = head.Mid, y = head.Eye + (head.Chin - head.Eye) * .40;
    layer.Paint(Fill(Ellipse(x, y + 3, w * .95, w * .42), 4), Warm, .30);
    layer.Paint(Fill(Ellipse(x - 2, y - w * .42, w * .7, w * .55), 7), Glow, .15);
    Line under;
    for (const auto& [u, v] : {std::pair(-.72, -.05), {-.4, .22}, {0, .34}, {.4, .22}, {.72, -.05}})
        under.push_back({x + u * w, y + v * w});
    layer.Paint(Fill(Ribbon(Smooth(under), {1, 4, 4.5, 4, 1}), 1), Warm, .62);
}

// ---- Mouths

// A mouth line: its ends lie at y + ends, its handles at y + bend (down is positive).
Line Arc(double x, double y, double w, double ends, double bend, double pull = .5) {
    return Bezier({x - w, y + ends}, {x - w * pull, y + bend}, {x + w * pull, y + bend}, {x + w, y + ends});
}

// The lower lip below a line, its shine, and the shade below it.
void ClosedLips(Layer& layer, const Head& head, const Line& line, const Line& lip, double shine, double chin) {
    const auto [x, y, w] = MouthOf(head);
    layer.Paint(Fill(lip, 1), Rose, head.Female ? .55 : .34);
    layer.Paint(Fill(Ellipse(x, shine, w * .34, 3.2), 2), Glow, .45);
    layer.Paint(Fill(Ribbon(line, {3, 6, 7, 6, 3})), Ink, .85);
    layer.Paint(Fill(Ellipse(x, chin, w * .5, 4), 4), Warm, .34);
}

void Dimples(Layer& layer, double x, double y, double w, double dip) {
    const Line right = Ribbon(
        Bezier({x + w + 1, y - dip * .9}, {x + w + 4, y - dip * .6}, {x + w + 3, y - dip * .2}, {x + w, y}), {1, 4, 1});
    layer.Paint(Fill(Both({right}), 1), Warm, .5);
}

void Smile(Layer& layer, const Head& head) {
    const auto [x, y, w] = MouthOf(head);
    const double dip = w * .30;
    const Line line = Arc(x, y, w, -dip * .55, dip);
    ClosedLips(layer, head, line, Joined({Part(line, .12, .88), Reversed(Arc(x, y, w * .76, dip * .2, dip * 2.1, .6))}),
               y + dip * 1.25, y + dip * 2.2);
    Dimples(layer, x, y, w, dip);
}

// For sad and angry alike: the brows tell which.
void Frown(Layer& layer, const Head& head) {
    auto [x, y, w] = MouthOf(head);
    w *= .80, y += 3;
    const double dip = w * .34;
    const Line line = Arc(x, y, w, dip, -dip * .7);
    ClosedLips(layer, head, line, Joined({Part(line, .2, .8), Reversed(Arc(x, y, w * .62, dip * .2, dip * 1.5, .65))}),
               y + dip * .45, y + dip * 1.9);
    const double brow = head.Eye - head.Up;
    const Line worry = Ribbon(Smooth({{x + 9, brow - 14}, {x + 7, brow - 4}, {x + 9, brow + 5}}), {.5, 3.5, .5});
    layer.Paint(Fill(Both({worry}), 1), Warm, .34);
}

void OpenMouth(Layer& layer, const Line& shape, const Line& tongue = {}, const Line& teeth = {}) {
    const Plane cover = Fill(shape);
    layer.Paint(Fill(shape, 1), MouthRed).Paint(cover, MouthRed);
    if (!tongue.empty()) layer.Paint(Fill(tongue, 1) * cover, Tongue);
    if (!teeth.empty()) layer.Paint(Fill(teeth) * cover, Teeth);
}

// A child's open smile.
void Grin(Layer& layer, const Head& head) {
    const auto [x, y, w] = MouthOf(head);
    const Line top = Arc(x, y, w, -w * .16, w * .10);
    OpenMouth(layer, Joined({top, Reversed(Arc(x, y, w, -w * .16, w * .66, .72))}),
              Ellipse(x, y + w * .56, w * .5, w * .26), Joined({top, Reversed(Moved(top, {0, w * .21}))}));
    Dimples(layer, x, y - w * .06, w, w * .2);
}

// With the first tooth.
void BabySmile(Layer& layer, const Head& head) {
    const auto [x, y, w] = MouthOf(head);
    OpenMouth(layer, Joined({Arc(x, y, w, -w * .18, w * .04), Reversed(Arc(x, y, w, -w * .18, w * .72, .66))}),
              Ellipse(x, y + w * .52, w * .5, w * .3), Ellipse(x + w * .13, y + w * .02, w * .13, w * .17));
    Dimples(layer, x, y - w * .06, w, w * .2);
}

void BabyCry(Layer& layer, const Head& head) {
    auto [x, y, w] = MouthOf(head);
    w *= .72;
    OpenMouth(layer, Joined({Arc(x, y, w, w * .45, -w * .55, .7), Reversed(Arc(x, y, w, w * .45, w * .22, .4))}));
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
    const double x = head.Mid + head.Gap, y = head.Eye, w = head.Wide / 2 + grow, tilt = head.Female ? 2 : .5;
    const double up = (head.Up + grow) * 1.33, low = (head.Low + grow) * 1.33;
    const Point inner = {x - w, y + tilt}, outer = {x + w, y - tilt};
    return {Bezier(inner, {x - w * .72, y - up}, {x + w * .66, y - up}, outer),
            Bezier(inner, {x - w * .55, y + low}, {x + w * .72, y + low}, outer)};
}

// The white, larger than the opening, with the upper lid's shade.
Pixels Eye(const Head& head) {
    const Plane white = Fill(Both({Opening(head, 7)}));
    const Plane shade = Fill(Both({Ribbon(LidsOf(head).Upper, {head.Up * .9, head.Up * .9})}), 4);
    return Finished(NewLayer().Paint(white, Rgb(252, 251, 250)).Paint(shade * white, Rgb(120, 110, 130), .38));
}

Pixels Iris(const Head& head) {
    return Mask(Fill(Disc(head)));
}

// Dark rim, shade above, light below, pupil, two glints, which lie on the same side in both eyes.
Pixels IrisLighting(const Head& head) {
    const Plane disc = Fill(Disc(head, .98));
    const Plane rim = disc * (1 - Fill(Disc(head, .84), 2));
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
    constexpr double heights[] = {.66, .66, .67, .665, .665, .68}, widths[] = {.5, .66, .72, .78, .78, .76};
    return {head.Mid, head.Eye + (head.Chin - head.Eye) * heights[head.Stage], head.Gap * widths[head.Stage]};
}

Pixels Skin(const Head& head) {
    return Mask(Silhouette(head) * (1 - Fill(Both({Opening(head)}))));
}

Pixels SkinLighting(const Head& head, FACE_MOOD mood) {
    Layer layer = NewLayer();
    Form(layer, head, mood);
    if (head.Stage >= 4) Wrinkles(layer, head);
    EyeLines(layer, head);
    Nose(layer, head);
    if (head.Stage == 0)
        (mood == FACE_MOOD::HAPPY ? BabySmile : mood == FACE_MOOD::SAD ? BabyCry : BabyRage)(layer, head);
    else
        (mood != FACE_MOOD::HAPPY ? Frown : head.Stage == 1 ? Grin : Smile)(layer, head);
    return Finished(layer.Keep(Inside(Silhouette(head))));
}

}  // namespace Tavrine::Faces
