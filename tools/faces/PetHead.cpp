// The head of a dog or cat. It yields the four pictures that young and grown animals share.
#include <algorithm>
#include <cmath>
#include <sstream>

#include "Pets.h"

namespace Tavrine::Faces {

namespace {

constexpr Colour Pink = {.93, .62, .60};

// Ears as points (u, v): u runs across the base (-1 towards the crown, 1 outside), v from the base (0) to the tip (1).
// All are right ears.
struct EarShape {
    // StandingEars fills Hollow without a check, so a standing ear needs one; HangingEars skips an
    // empty one. Flap is read for standing ears alone.
    Line Outline, Hollow, Flap;  // the flap is what a tipped ear folds over
};

// The optional third number of a point is its Round. Negative v lies below the base, where the
// face, added later, can cover the ear's lower end. The keys are the values of the breed's "ear";
// a name in neither table gives a head without ears.
const std::map<std::string, EarShape> Standing = {
    {"prick",
     {{{-1.0, -.35}, {-.93, .25}, {-.58, .72}, {-.10, 1.0, .45}, {.38, .78}, {.92, .30}, {1.08, -.35}},
      {{-.55, .02}, {-.52, .35}, {-.30, .66}, {-.07, .84, .4}, {.24, .64}, {.52, .28}, {.58, .0}},
      {}}},
    {"bat",
     {{{-.95, -.35}, {-1.02, .30}, {-.74, .78}, {-.08, 1.0}, {.56, .82}, {1.0, .34}, {1.0, -.35}},
      {{-.56, .02}, {-.62, .38}, {-.42, .70}, {-.06, .84}, {.30, .68}, {.56, .30}, {.55, .0}},
      {}}},
    {"cropped",
     {{{-1.0, -.30}, {-.74, .30}, {-.40, .74}, {-.06, 1.0, .25}, {.30, .74}, {.86, .26}, {1.05, -.30}},
      {{-.52, .02}, {-.42, .34}, {-.22, .66}, {-.05, .86, .3}, {.14, .62}, {.46, .24}, {.5, .0}},
      {}}},
    {"cat",
     {{{-1.06, -.24}, {-.72, .34}, {-.34, .80}, {-.02, 1.0, .5}, {.30, .80}, {.72, .34}, {.98, -.06}, {.86, -.28}},
      {{-.60, .02}, {-.46, .36}, {-.22, .68}, {-.02, .84, .4}, {.18, .66}, {.46, .30}, {.60, .02}},
      {}}},
    {"tipped",
     {{{-1.0, -.30}, {-.95, .26}, {-.76, .74}, {-.34, 1.0, .6}, {.48, .78}, {.90, .30}, {.88, -.12}, {.60, -.34}},
      {{-.56, .02}, {-.58, .36}, {-.40, .66}, {.10, .46}, {.46, .22}, {.5, .0}},
      {{-.46, .97, .5}, {.30, .99}, {1.04, .70}, {1.36, .30, .35}, {.86, .36}, {.18, .54}, {-.22, .74}}}},
};

// Here v runs downwards, so a negative v lies above the base.
const std::map<std::string, EarShape> Hanging = {
    {"drop",
     {{{-.70, .06},
       {-.20, -.07},
       {.44, -.03},
       {.92, .20},
       {1.05, .52},
       {.80, .86},
       {.34, 1.0},
       {-.02, .86},
       {-.34, .54},
       {-.62, .28}},
      {},
      {}}},
    {"long",
     {{{-.52, .02},
       {-.08, -.05},
       {.42, .03},
       {.82, .28},
       {1.02, .62},
       {.90, .90},
       {.44, 1.0},
       {-.10, .94},
       {-.42, .70},
       {-.50, .34}},
      {},
      {}}},
    {"button",
     {{{-1.0, .16},
       {-.36, -.14},
       {.44, -.12},
       {1.0, .18},
       {.92, .52},
       {.46, .86},
       {.02, 1.0, .6},
       {-.30, .80},
       {-.72, .46}},
      {},
      {}}},
    {"rose",
     {{{-1.0, .34}, {-.80, -.24}, {-.16, -.60}, {.56, -.50}, {1.30, -.02, .35}, {.66, .18}, {.22, .46}, {-.44, .70}},
      {{-.30, -.08}, {.16, -.30}, {.98, -.04, .5}, {.30, .10}, {-.06, .22}},
      {}}},
};

// A table of points on the breed's head: ear_w wide to each side of ear_x, ear_l long, turned outwards.
Line PlacedEar(const Line& points, const Breed& b, bool closed = true) {
    const bool hangs = Hanging.contains(b.Text("ear"));
    // The sign flips with the direction of v, so that a positive ear_turn moves the tip outwards
    // for both kinds. A standing ear 100 long, turned by 30 degrees, has its tip 50 further out
    // and about 87 above the base.
    const double angle = b["ear_turn"] * M_PI / 180 * (hangs ? -1 : 1), c = std::cos(angle), s = std::sin(angle);
    Line placed;
    for (const Point& point : points) {
        const double x = point.X * b["ear_w"], y = point.Y * b["ear_l"] * (hangs ? 1 : -1);
        placed.push_back({PetMiddle + b["ear_x"] + x * c - y * s, b["ear_y"] + x * s + y * c, point.Round});
    }
    return Soft(placed, closed);
}

// Y grows downwards, so the highest point has the smallest Y. The result is an index into the
// shape, the first one if several are level.
int HighestOf(const Line& shape) {
    return static_cast<int>(
        std::min_element(shape.begin(), shape.end(), [](Point one, Point other) { return one.Y < other.Y; }) -
        shape.begin());
}
int LowestOf(const Line& shape) {
    return static_cast<int>(
        std::max_element(shape.begin(), shape.end(), [](Point one, Point other) { return one.Y < other.Y; }) -
        shape.begin());
}

std::vector<Line> With(Line shape, std::vector<Line> more) {
    more.insert(more.begin(), std::move(shape));
    return more;
}

// The right side of the face. skull, cheek and jaw are half widths at 35, 60 and 81 % of the height.
Line FaceSide(const Breed& b) {
    // A larger dome lowers the points beside the crown: with h 200 the second point lies 4.4 below
    // the top at dome 0 and 13.4 at dome 1. Flews push the corner of the jaw down, below the chin
    // if they exceed 3.5 % of h.
    const double top = b["top"], h = b["chin"] - top, s = b["skull"], c = b["cheek"], j = b["jaw"], dome = b["dome"];
    return RightSide({{0, top},
                      {s * .50, top + h * (.022 + .045 * dome)},
                      {s * (.87 - .03 * dome), top + h * (.13 + .06 * dome)},
                      {s, top + h * .35},
                      {c, top + h * .60},
                      {j, top + h * .81},
                      {j * .60, b["chin"] - h * .035 + b["flews"]},
                      {0, b["chin"]}});
}

// Carries the light a little over the edge of the mask, for the pixel by which patterns are wider.
Layer Bled(const Layer& layer, const Plane& mask) {
    // Dividing the blurred, masked light by the blurred mask gives an average of the inside pixels
    // alone. If half of the blur's weight falls inside and the light there is .8, then .4 / .5
    // gives .8 again, where a plain blur would darken the edge.
    const Plane weight = Blurred(mask, 2);
    Layer bled = layer;
    for (int part = 0; part < 4; part++) {
        Plane plane(layer.Width, layer.Height);
        for (size_t i = 0; i < plane.Values.size(); i++) plane.Values[i] = layer.Values[i * 4 + part] * mask.Values[i];
        plane = Blurred(plane, 2);
        // Pixels well inside the mask keep their exact light. The lower bound avoids a division by
        // zero far from the head.
        for (size_t i = 0; i < plane.Values.size(); i++)
            if (mask.Values[i] <= .98f) bled.Values[i * 4 + part] = plane.Values[i] / std::max(weight.Values[i], 1e-3f);
    }
    return bled;
}

}  // namespace

PetHead::PetHead(const Breed& breed, View place)
    : Of(breed), On{.Place = place}, Lit(PetSide, PetSide), All(PetSide, PetSide) {
    // The order is from back to front, because each part covers the earlier ones: standing ears
    // come before the face, which hides their base, and hanging ears after it, so that they lie on
    // the cheeks and over the beard.
    if (Of["ruff"]) AddRuff(*this);
    if (Of["fall"]) AddFall(*this);
    if (Standing.contains(Of.Text("ear"))) StandingEars();
    Face();
    // Names are separated by spaces, and an empty text gives no folds. They are pressed in before
    // the beard, which may cover them.
    std::istringstream folds(Of.Text("folds"));
    for (std::string name; folds >> name;) Folds(name);
    if (Of["beard"]) AddBeard(*this);
    if (Hanging.contains(Of.Text("ear"))) HangingEars();
    if (Of["knot"]) AddKnot(*this);
    if (Of["brows"]) AddBrows(*this);
    if (!Of["curl"]) return;
    // Curl marks come last, when Parts holds the final visible shapes. The face gets them only if
    // curl_face is set too.
    for (const char* part : {"ear", "knot", "face"})
        if (Parts.contains(part) && (part != std::string("face") || Of["curl_face"])) AddCurlMarks(*this, part);
}

void PetHead::Add(const std::string& name, const Plane& mask, double radius, const Light& light) {
    Cushion(Lit, mask, radius, light);
    // Cuts the new shape out of the older parts before it is stored itself, so Parts keeps what is
    // visible of each: where a soft edge of the mask is .4, a part that was 1 keeps .6. A part of
    // the same name is cut as well and then joined with the mask.
    for (auto& [other, part] : Parts) part *= 1 - mask;
    const auto known = Parts.find(name);
    if (known == Parts.end())
        Parts.emplace(name, mask);
    else
        known->second = Union(std::move(known->second), mask);
    All = Union(std::move(All), mask);
}

void PetHead::Pair(const std::string& name, const Plane& mask, double radius, const Light& light) {
    // The mask is the right half. Its mirror image goes first, so the right one lies on top where
    // both cross the middle.
    Add(name, Flipped(mask), radius, light);
    Add(name, mask, radius, light);
}

void PetHead::Crease(const Line& line, double width, double dark, double light, const std::string& part) {
    for (const Line& one : {line, MirroredPet(line)}) {
        const Plane furrow = Blurred(On.Stroke(one, width, .9), 1.6);
        // The light goes below the furrow and is painted first, so the dark line stays on top
        // where they overlap. Multiplying by the part keeps both within its visible area; at()
        // throws if that part has not been added yet.
        Lit.Paint(Shifted(furrow, 0, static_cast<int>(std::lrint(width * .75))) * Parts.at(part), PetGloss, light);
        Lit.Paint(furrow * Parts.at(part), PetShade, dark);
    }
}

void PetHead::Face() {
    const Line side = FaceSide(Of), shape = Whole(side);
    Plane mask = On.Blank();
    // Curls win over hair lengths: with both set, crown_hair, cheek_hair and chin_hair are not
    // read.
    if (Of["curl"] && Of["curl_face"])
        mask = Melted(On.Fill(With(shape, CurlsOn(shape, Of["curl"]))), 1.6);
    else if (Of["crown_hair"] || Of["cheek_hair"] || Of["chin_hair"]) {
        const double crown = Of["crown_hair"], cheek = Of["cheek_hair"], chin = Of["chin_hair"];
        const Along length = Stops({0, .22, .42, .74, 1}, {crown, crown, cheek, cheek, chin});
        mask = Melted(On.Fill({shape, Whole(FringeOf(side, length, Of["lock"]))}));
    } else
        mask = On.Fill(shape);
    // Parts is empty here when the breed has no ruff, fall or standing ears; then there is nothing
    // behind the face to cast on.
    Add("face", mask, 38, {.Cast = Parts.empty() ? 0 : .30});
}

// Wrinkles. Points are measured from the middle line and from eyes, nose and cheek.
void PetHead::Folds(const std::string& name) {
    const double x = Of["eye_x"], e = Of["eye_y"], n = Of["nose_y"], c = Of["cheek"], top = n - Of["nose_h"];
    // The table is built on each call, since its points depend on the breed. These are right
    // halves, which Crease mirrors; "roll" starts at -1, so its two halves meet across the middle.
    const std::map<std::string, std::vector<Line>> kinds = {
        {"worry", {{{12, e - 22}, {17, e - 44}, {34, e - 62}}}},
        {"brow",
         {{{10, e - 34}, {x * .6, e - 52}, {x * 1.25, e - 46}}, {{6, e - 54}, {x * .6, e - 72}, {x * 1.2, e - 68}}}},
        {"heavy",
         {{{8, e - 26}, {x * .5, e - 44}, {x * 1.1, e - 40}, {c * .92, e - 10}},
          {{5, e - 50}, {x * .6, e - 68}, {x * 1.2, e - 62}, {c * .9, e - 38}},
          {{8, e - 74}, {x * .6, e - 90}, {x * 1.15, e - 84}}}},
        {"roll", {{{-1, top - 13}, {26, top - 9}, {50, n - Of["nose_h"] * .2}, {64, n + 24}}}},
        {"cheek",
         {{{x * .72, e + 44}, {x * 1.06, e + 66}, {x * 1.18, e + 100}},
          {{x * 1.28, e + 36}, {x * 1.55, e + 64}, {x * 1.56, e + 104}}}},
    };
    // A name that is not in the table makes at() throw.
    for (const Line& line : kinds.at(name)) Crease(Soft(FromMiddle(line), false), Of["fold_w"], .40, .28);
}

void PetHead::StandingEars() {
    const EarShape& ear = Standing.at(Of.Text("ear"));
    const Line shape = PlacedEar(ear.Outline, Of);
    Plane mask = On.Fill(shape);
    const int tip = HighestOf(shape);
    // A lynx tuft takes precedence over ear_hair. Its lock starts 26 below the tip, inside the
    // ear, and ends lynx above it.
    if (Of["lynx"]) {
        const Point end = shape[tip];
        mask = Melted(
            On.Fill({shape, LockAlong({end + Point{-6, 26}, end + Point{0, 4}, end + Point{5, -Of["lynx"]}}, 9)}), 1.6);
    } else if (Of["ear_hair"]) {
        const double hair = Of["ear_hair"];
        // The outline climbs the crown side and comes down the outside, so the points after the
        // tip are the outer edge. The cut at 86 % leaves the base without fringe: with 100 points
        // and the tip at 45, it takes 45 to 85.
        const Line back(shape.begin() + tip, shape.begin() + static_cast<int>(shape.size() * .86));
        // The first outline point, at the base on the crown side, closes the fringe into an area
        // that can be filled.
        mask = Melted(On.Fill(
            {shape, Joined({FringeOf(back, Stops({0, .5, 1}, {hair * .4, hair, hair}), Of["lock"]), {shape[0]}})}));
    }
    Pair("ear", mask, 14, {.Cast = .2});
    const Plane inside = On.Fill(PlacedEar(ear.Hollow, Of));
    for (const Plane& hollow : {inside, Flipped(inside)}) {
        const Plane soft = Blurred(hollow, 3);
        Lit.Paint(soft, Pink, Of["ear_pink"]);
        // Darkens the rim of the hollow: where the blurred value is .5 the weight is .7, and deep
        // inside, where it nears 1, it drops to nothing.
        Lit.Paint(hollow * (1 - Blurred(hollow, 10)) * 1.4, PetShade, .45);
        Lit.Paint(soft, PetShade, .16);
    }
    if (Of["ear_tuft"])
        for (const double k : {-.5, -.1, .3}) {
            const Line line = PlacedEar(
                {{-.62 + .1 * k, -.06 + k * .1}, {-.34 + .3 * k, .26 + .1 * k}, {.02 + .5 * k, .46 + .04 * k}}, Of,
                false);
            for (const Line& one : {line, MirroredPet(line)}) {
                Line spine;
                // Takes every sixth point of the softened line as the spine of the lock.
                for (size_t i = 0; i < one.size(); i += 6) spine.push_back(one[i]);
                Lit.Paint(Blurred(On.Fill(LockAlong(spine, Of["ear_w"] * .13)), 1.2), PetGloss, Of["ear_tuft"]);
            }
        }
    if (!ear.Flap.empty()) Pair("ear", On.Fill(PlacedEar(ear.Flap, Of)), 9, {.Cast = .40, .Spread = 6});
}

void PetHead::HangingEars() {
    const EarShape& ear = Hanging.at(Of.Text("ear"));
    Line shape = PlacedEar(ear.Outline, Of);
    // The split into outer and inner edge below relies on this start.
    std::rotate(shape.begin(), shape.begin() + HighestOf(shape), shape.end());  // from the top, down the outside
    Plane mask = On.Blank();
    if (Of["curl"])
        mask = Melted(On.Fill(With(shape, CurlsOn(shape, Of["curl"]))), 1.6);
    else if (Of["ear_hair"]) {
        const double hair = Of["ear_hair"];
        const int tip = LowestOf(shape);
        const Along length = Stops({0, .25, .6, 1}, {0, hair * .5, hair, hair});
        const Line outer = FringeOf(Line(shape.begin(), shape.begin() + tip + 1), length, Of["lock"] * 1.3, 1);
        // The inner edge runs from the tip up, on the other side of the ear. Reversed and
        // mirrored, it becomes a right side from top to tip like the outer one, so the same
        // lengths fit: bare at the root, full towards the tip. The next line turns it back, so
        // that it carries on from the end of the outer edge.
        const Line inner =
            FringeOf(MirroredPet(Reversed(Line(shape.begin() + tip, shape.end()))), length, Of["lock"] * 1.3, 1);
        mask = Melted(On.Fill({shape, Joined({outer, Reversed(MirroredPet(inner))})}));
    } else
        mask = On.Fill(shape);
    Pair("ear", mask, 17, {.Cast = .34});
    // Of the hanging shapes, "rose" alone has a hollow.
    if (!ear.Hollow.empty()) {
        const Plane inside = Blurred(On.Fill(PlacedEar(ear.Hollow, Of)), 2);
        for (const Plane& lining : {inside, Flipped(inside)}) {
            Lit.Paint(lining, Pink, Of["ear_pink"]);
            Lit.Paint(lining, PetShade, .34);
        }
    }
    // Needs the "ear" part from Pair above, and the outline in its softened form, as AddStrands
    // looks for points near each level. An ear_l of exactly 180 gets no strands.
    if (Of["ear_hair"] && Of["ear_l"] > 180 && !Of["curl"]) AddStrands(*this, shape);
}

PetHead::Pictures PetHead::Draw() {
    // Grown, or the head's colour shows as a seam.
    const Plane pattern = MarkingsOf(*this, Of.Text("pattern")) * Grown(All);
    // A light rim keeps black coats apart from dark screens, a dark one white coats from light screens.
    const double rim = Of["rim"];
    // One minus the blur leaves a band along the inside of the edge. The sign of rim picks light
    // or dark, its size the strength. This paints into Lit itself, so Draw is meant to be called
    // once per head.
    Lit.Paint(All * Clip(1 - Blurred(All, 4.5)), rim > 0 ? PetGloss : PetShade, std::abs(rim));
    // The pattern reaches past the head's edge, where Lit has no proper light of its own; Bled
    // supplies it.
    const Layer light = Bled(Lit, All), over = InkedMarkings(*this, Of.Text("over"));
    Layer head = InkedMarkings(*this, Of.Text("under")), marks(PetSide, PetSide);
    head.Lay(over).Lay(light).Keep(All);
    // Built from the same light and the same over layer as the head, so the two pictures match
    // where the pattern lies on it. It is cut to the pattern, not to All.
    marks.Paint(pattern, {.10, .08, .09}, Of["dark"]).Lay(over).Lay(light).Keep(pattern);
    return {Mask(All), Finished(head), Mask(pattern), Finished(marks), All};
}

View Fitted(const Breed& breed) {
    if (IsSettled(breed)) return {};
    // Draws the head small, measures it, and fills the canvas with it.
    constexpr double small = .75, down = 50, margin = 8, largest = 1.18;  // cats share sprites and are never enlarged
    // Building the head is enough to get All, so Draw is not called. The smaller size and the
    // shift down leave room for ears and hair that would stick out of the canvas.
    const Plane all = PetHead(breed, {small, down}).All;
    int left = PetSide, right = 0, top = PetSide, bottom = 0;
    for (int y = 0; y < PetSide; y++)
        for (int x = 0; x < PetSide; x++)
            if (all.At(x, y) > .1f)
                left = std::min(left, x), right = std::max(right, x + 1), top = std::min(top, y),
                bottom = std::max(bottom, y + 1);
    // The longer side decides. If 480 fits between the margins and the small head measures 300,
    // the zoom would be .75 * 480 / 300 = 1.2, which is held to 1.18, or to 1 for a cat.
    const double zoom =
        std::min(small * (PetSide - 2 * margin) / std::max(right - left, bottom - top), breed.IsCat() ? 1 : largest);
    // Undoes the trial view and centres the head in height: a measured middle of 230 is (230 - 50)
    // / .75 = 240 unscaled, or 283.2 at zoom 1.18, and the shift brings that to half of PetSide.
    return {zoom, PetSide / 2.0 - ((top + bottom) / 2.0 - down) / small * zoom};
}

}  // namespace Tavrine::Faces
