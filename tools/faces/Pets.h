#pragma once

#include <map>
#include <string>

#include "Planes.h"

// The sprites of dogs and cats. Heads are measured on a canvas of 400 by 400, with x = 200 as the middle line.
namespace Tavrine::Faces {

constexpr int PetSide = 400;
constexpr double PetMiddle = PetSide / 2.0;

constexpr Colour PetShade = {.13, .06, .10};  // warm near-black; pure black makes white coats look dirty
constexpr Colour PetGloss = {1.00, .97, .92};

// ---- Breeds

// A row of breeds.csv; what it leaves out comes from its family in families.csv. Numbers that neither table fills are
// 0.
class Breed {
public:
    double operator[](const std::string& column) const;
    const std::string& Text(const std::string& column) const;
    bool IsCat() const { return Text("species") == "cat"; }
    int Number() const { return static_cast<int>((*this)["number"]); }

    std::map<std::string, std::string> Cells;
};
std::vector<Breed> ReadBreeds(const std::string& folder);

// ---- The drawing kit

// A canvas with the place of the drawing on it: every head is enlarged or shrunk to fill its canvas.
struct Easel {
    int Width = PetSide, Height = PetSide;
    View Place = {};

    Plane Blank() const { return Plane(Width, Height); }
    Plane Fill(const std::vector<Line>& shapes) const { return Filled(Width, Height, shapes, Place); }
    Plane Fill(const Line& shape) const { return Fill(std::vector<Line>{shape}); }
    // A line with round ends, or one that thins out towards both ends; taper 1 is to nothing.
    Plane Stroke(const Line& line, double width, double taper = 0) const;
    Plane Strokes(const std::vector<Line>& lines, double width) const {
        return Stroked(Width, Height, lines, width, Place);
    }
    // For each pixel its y in the drawing's own measure.
    double RowOf(int y) const { return (y - Place.Down) / Place.Zoom; }
};

Line Oval(double x, double y, double rx, double ry, double degrees = 0);
Line FromMiddle(Line points);        // x counts from the middle line
Line RightSide(const Line& points);  // the right half of a symmetrical outline, from the crown to the chin
Line Whole(const Line& side);        // a right half closed with its mirror image
inline Line MirroredPet(const Line& line) {
    return Mirrored(line, PetMiddle);
}
Plane Blurred(const Plane& mask, double radius);
Plane Melted(const Plane& mask, double radius = 2.2);  // tips and notches rounded; the edge stays crisp
Plane Grown(const Plane& mask);                        // about one pixel wider
// The mask as a cushion with soft edges: above 0 where it turns up to the lamp, below 0 where it turns away.
struct Slope {
    Plane Up, Soft;
};
Slope SlopeOf(const Plane& mask, double radius, double reach);

struct Light {
    double Shade = .30, Gloss = .22, Cast = 0, Spread = 10, Drop = 6;
};
// Lights one body part as a soft cushion under a lamp from above. It covers what was drawn before and throws a soft
// shadow.
void Cushion(Layer& layer, const Plane& mask, double radius, const Light& light);

// ---- Coats

using Along = std::function<double(double place)>;
Along Stops(std::vector<double> places, std::vector<double> values);
// A line broken up into tufts that point the way the hair falls, which is the way the line runs.
Line FringeOf(const Line& line, const Along& length, double width, double lean = .45);
std::vector<Line> CurlsOn(const Line& shape, double radius);
struct LockShape {
    double Root = .5, Tip = .05, Belly = .45;
};
Line LockAlong(const Line& spine, double width, LockShape shape = {});

// ---- Heads

// Body parts laid one over the other, each lit as a cushion. Young and grown animals share the head.
class PetHead {
public:
    PetHead(const Breed& breed, View place);

    const Breed& Of;
    Easel On;
    Layer Lit;
    Plane All;
    std::map<std::string, Plane> Parts;  // what is to be seen of each

    void Add(const std::string& name, const Plane& mask, double radius, const Light& light = {});
    void Pair(const std::string& name, const Plane& mask, double radius,
              const Light& light = {});  // and its mirror image
    // A furrow on both sides: a dark line with a light lip below.
    void Crease(const Line& line, double width = 7, double dark = .34, double light = .26,
                const std::string& part = "face");

    struct Pictures {
        Pixels Head, HeadLighting, Pattern, PatternLighting;
        Plane Mask;
    };
    Pictures Draw();

private:
    void Face();
    void Folds(const std::string& name);
    void StandingEars();
    void HangingEars();
};
// Long hair, drawn as parts of a head.
void AddRuff(PetHead& head);
void AddFall(PetHead& head);
void AddKnot(PetHead& head);
void AddBrows(PetHead& head);
void AddBeard(PetHead& head);
void AddStrands(PetHead& head, const Line& ear);
void AddCurlMarks(PetHead& head, const std::string& part);

// Markings, as breeds list them: "blaze 8 14 60; muzzle; -brows". A minus takes a shape away.
Plane MarkingsOf(const PetHead& head, const std::string& text);
// Markings with colours of their own: "black .6 merle | tan .9 points".
Layer InkedMarkings(const PetHead& head, const std::string& text);

// The view in which the head of a breed fills its canvas.
View Fitted(const Breed& breed);

// ---- Eyes, snouts and muzzles

enum class PET_MOOD { NORMAL, HAPPY, SAD, ANGRY };
constexpr const char* PetMoods[] = {"normal", "happy", "sad", "angry"};

enum class LIDS { ALMOND, ROUND, DROOP, ALERT, DEEP, CAT, KITTEN };
constexpr const char* EyeColours[] = {"blue", "brown", "golden", "grey", "green", "red", "yellow"};

Pixels PetEye(bool cat, int colour, PET_MOOD mood, LIDS lids, bool young, bool right);
Pixels DogMuzzle(const Breed& breed, View place, const Plane& head, PET_MOOD mood, bool young);
Pixels CatSnout(PET_MOOD mood, bool young);
Pixels CatMuzzle(PET_MOOD mood, bool young);

// ---- Where they sit

// A breed with settled places is drawn at its own size.
bool IsSettled(const Breed& breed);
// The lines of layout.csv for one breed.
std::string LayoutOf(const Breed& breed, View place);

}  // namespace Tavrine::Faces
