#pragma once

#include <type_traits>

#include "People.h"

// What hair is made of: pieces that are laid on one another. Each brings its shape, its strands and the shadow it
// casts.
namespace Tavrine::Faces {

struct Comb {
    double Dark = .22, Light = .22;
    double ShineFrom = .14, ShineTo = .46;  // where the gloss lies, in shares of the strands
    double Thick = 5, Band = .8;
};

struct Wave {
    double Swing = 0, Waves = 0;
};

struct Panel {
    int Strands = 8;
    int Tips = 0;      // soft points at the end
    double Depth = 8;  // of the points
    double Bow = 0;
    Wave Waved = {};
    double Shadow = .28;
    bool Back = false;  // behind head and ears
    Comb Look = {};
};

struct Pile {
    double Dark = .34, Light = .24, Shadow = .28, Lift = 4;
};

class Hair {
public:
    explicit Hair(const Head& head);

    const Head& Wearer;
    int Side = 1;  // -1 mirrors all places
    Plane Skull;
    bool GreysAtTemples = true;  // men past 45, before the rest does

    // Head coordinates to pixels, kept inside the canvas.
    Point At(double u, double v) const;
    Line Curve(const Line& places, bool closed = false) const;
    // Draws the right and then the left half. `draw` gets the place of the parting, seen from that half; each half
    // starts a little beyond it, or the scalp would show as a thin line.
    void Sides(double parting, const std::function<void(double parting)>& draw);

    // A piece on top of everything so far, with the shadow it casts.
    void Lay(const Plane& shape, double shadow = .28);
    // A piece behind head and ears. Only near the head is it in shade: its outer edge must do without lighting.
    void LayBehind(const Plane& shape);
    // Hair that flows from the start of the edges a and b to their ends. Places are head coordinates.
    void Flow(const Line& a, const Line& b, Panel panel = {});
    // Many small pieces, each on top of the ones before: curls, braid segments, locks.
    void Heap(const std::vector<Line>& shapes, Pile pile = {});
    // A band, bow or elastic: a feature of its own, above the hair, with its own colour.
    void Tie(const std::vector<Line>& shapes, const std::vector<Line>& folds = {});
    void Bow(Point place, double size, double turn);  // size in shares of half the head's width

    // Lighting of the last piece: grooves along the curves and a broken band of gloss across them.
    void Strands(const std::vector<Line>& curves, Comb look = {});
    void Shade(const Plane& cover, double opacity);
    void Gloss(const Line& shape);
    void Light(const Plane& cover, double opacity);

    void GreyTemples();  // on all pieces

    HairSprites Sprites();

private:
    Plane cover = Blank(), piece = Blank(), ties = Blank();
    Layer light = Layer(PersonSide, PersonSide), tieLight = Layer(PersonSide, PersonSide);
};

// The curve with waves across it that grow towards its end.
Line WavedLine(const Line& curve, double swing, double waves, double phase = 0);

// The outer edge of a full head of hair, from the left ear to the right one.
Line Dome(const Hair& h, double side, double top, double low = .58);

enum class HAIRLINE { ROUND, HIGH, PEAK, SQUARE, RECEDING };
Line Hairline(const Hair& h, HAIRLINE kind);

struct CapLook {
    HAIRLINE Line = HAIRLINE::ROUND;
    double Side = .05, Top = .045, Low = .58;
    bool Back = false;        // combed straight back, not to the crown
    Point Focus = {0, -.04};  // of the combing
    int Strands = 15;
    Comb Look = {.ShineFrom = 0, .ShineTo = .62, .Band = .36};
};
void Cap(Hair& h, const CapLook& look = {});

// A single pointed lock. `bend` pushes its middle sideways, in pixels.
Line Lock(Point root, Point tip, double width, double bend = 0);
// Fills a plane with curls: short thick commas of radius r, in shares of half the head's width.
void Curly(Hair& h, const Plane& body, double r, double strong = 1);
// Long curls: wavy locks between two edges, each over the one before.
void Ringlets(Hair& h, const Line& a, const Line& b, int count = 6, double swing = .05, double waves = 3.5);
// A braid: slanted segments on both sides of a curve, over a core that fills the gaps.
std::vector<Line> Rope(const Line& curve, double width, double taper = .6, double turn = .75);

// One head of hair through life stands in a row of the wardrobe; `row` counts from 0.
void DrawStyle(Hair& h, bool female, int stage, int row);

}  // namespace Tavrine::Faces
