#pragma once

#include "Planes.h"

// The sprites of people, on a canvas of 500 by 500. All of them share one geometry, so that any hair fits any head of
// its age.
namespace Tavrine::Faces {

constexpr int PersonSide = 500;

// ---- The drawing kit at this size

Plane Blank();
Plane Fill(const std::vector<Line>& shapes, double blur = 0);
inline Plane Fill(const Line& shape, double blur = 0) {
    return Fill(std::vector<Line>{shape}, blur);
}
Plane Softened(const Plane& plane, double blur);
// The plane without its outermost 2.5 pixels, for what must not show beside an outline.
Plane Inside(const Plane& plane);
Line Mirrored(const Line& line);
// Shapes of the right half, and their mirror images.
std::vector<Line> Both(std::vector<Line> right);
// A symmetrical closed list of places from its right half, which starts and ends in the middle.
Line Around(const Line& right);
constexpr Colour Rgb(int red, int green, int blue) {
    return {red / 255.0, green / 255.0, blue / 255.0};
}

// ---- Heads

// All numbers that make an age or a gender.
struct HeadNumbers {
    double Eye;                    // height of the eye line: hats and glasses depend on it
    double Top, Chin;              // ends of the bald head
    double Half;                   // half the width at the temples
    double Cheek, Jaw, ChinWidth;  // half widths at 0.66, 0.82 and 0.94 of the height, in shares of Half
    double Ear;                    // half its height
    double Gap;                    // eye centre from the middle
    double Wide, Up, Low;          // width of the eye's opening, its height above and below the corners
    double Iris;                   // radius
};

// What runs in a family. Babies show little of it, adults all; shares are of what is usual at that age.
struct Build {
    enum MARK { FRECKLES = 1, MOLE = 2, CLEFT_CHIN = 4, CHEEKBONES = 8, HEAVY_LIDS = 16, DIMPLES = 32, TIRED = 64 };

    struct {
        double Cheek, Jaw, Chin;  // added to the half widths
        double Long;              // added to the height
        double Ear;               // share, at least 1
    } Shape;
    struct {
        double Wide, Up, Low;  // shares
        double Tilt;           // pixels by which the outer corner lies higher
    } Eyes;
    struct {
        double Wide;    // share
        double Down;    // where it ends, from the eye line to the chin; moustaches begin at .5
        double Bridge;  // 0 flat, 1 high
        double Tip;     // -1 turned up, 1 hanging
    } Nose;
    struct {
        double Wide, Full;  // shares
        bool ShowsTeeth;
    } Mouth;
    int Marks = 0;
};
constexpr int Builds = 10;

// `At` turns head coordinates into pixels: u is -1 and 1 at the temples, v is 0 at the bald crown and 1 at the chin. So
// shapes fit every age.
struct Head : HeadNumbers {
    // Hair, beards, brows and glasses are drawn for the first build and fit all.
    Head(bool female, int stage, int build = 0);
    Head Slimmest() const;  // of this age and gender

    int Stage;
    bool Female;  // babies are drawn once for both
    Build Own;
    double Grown;  // how much of the build shows
    double Mid = PersonSide / 2.0, Height;

    double Share(double ofAnAdult) const { return 1 + (ofAnAdult - 1) * Grown; }
    Point At(double u, double v) const { return {Mid + u * Half, Top + v * Height}; }
    Line Path(const Line& places) const;
    Line Outline(double grow = 0) const;  // skull and jaw without ears
    std::vector<Line> Ears() const;
};

struct MouthPlace {
    double X, Y, Half;
};
MouthPlace MouthOf(const Head& head);

// ---- Eyes and skin

enum class FACE_MOOD { HAPPY, SAD, ANGRY };

struct Lids {
    Line Upper, Lower;  // of the right eye, from the inner to the outer corner
};
Lids LidsOf(const Head& head, double grow = 0);
Plane Silhouette(const Head& head);

Pixels Eye(const Head& head);
Pixels Iris(const Head& head);
Pixels IrisLighting(const Head& head);
Pixels Skin(const Head& head);
// Roundness, nose, mouth, cheeks and wrinkles: the layer that shows the mood. From the child on, one serves both bad
// moods.
Pixels SkinLighting(const Head& head, FACE_MOOD mood);

// ---- What tells people apart

constexpr int BrowVersions = 12, BeardDesigns = 13, GlassesDesigns = 8, HairStyles = 14;

Pixels Eyebrows(const Head& head, FACE_MOOD mood, int version);
Pixels FacialHair(const Head& head, int design);
Pixels Glasses(const Head& head, int design);

struct HairSprites {
    Pixels Hair, Lighting;
    Pixels Tie, TieLighting;  // without pixels for a style without band or bow
};
HairSprites DrawHair(const Head& head, int style);
HairSprites DrawHijab(const Head& head);

}  // namespace Tavrine::Faces
