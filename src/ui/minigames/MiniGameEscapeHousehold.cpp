// The front door, with the household sliding through its lock. The mat says STAY.
#include <cmath>

#include "engine/Image.h"
#include "minigames/EscapeHousehold.h"
#include "ui/minigames/Field.h"
#include "ui/minigames/MiniGameView.h"

namespace Tavrine {
namespace {

using namespace Engine;

// Slices and ring are placed from the middle of the door, so an x of 0 is where the lock is
// centred.
constexpr Vec2 FieldSize = {EscapeHousehold::Width, 1260}, Middle = FieldSize * 0.5f;
constexpr float RowHeight = 228, MarkSeconds = 0.15f, HeadTilt = 8;
constexpr const char* THINGS[EscapeHousehold::Things] = {"Houseplant",  "HairDryer", "Pen",
                                                         "SprayBottle", "Sock",      "Underwear"};
constexpr const char* SLICES[] = {"Top", "Middle", "Bottom"};
// Holds only while the pictures are added in the order of the kinds: the two things, the lock,
// then the open lock.
constexpr int OpenPadlock = EscapeHousehold::PADLOCK + 1;  // the picture after those of the kinds

// Row 1 is the middle one: the three rows lie at 402, 630 and 858.
Vec2 PlaceOf(int row, float x) {
    return Middle + Vec2{x, (row - 1) * RowHeight};
}

PicturePtr SlicePicture(const std::string& thing, const std::string& slice) {
    return Art("escapeHouseholdItem" + thing + slice)[0];
}

class MiniGameEscapeHousehold final : public MiniGameViewOf<EscapeHousehold> {
public:
    MiniGameEscapeHousehold(Node& room, Scenario& card) : MiniGameViewOf(room, card, FieldSize) {
        Node& field = AddField(*this, 0, FieldSize);
        field.Add<Backdrop>({"rowsDoor", FieldSize});
        for (int row = 0; row < 3; row++) {
            std::vector<PicturePtr> pictures;
            // A slice's Kind is used as the index into this list, so the order matters. Only the
            // top row gets a further picture, as only there the lock is shown open.
            for (const char* thing : {THINGS[game.ThingA], THINGS[game.ThingB], "Lock"})
                pictures.push_back(SlicePicture(thing, SLICES[row]));
            if (row == 0) pictures.push_back(SlicePicture("Lock", "TopOpen"));
            rows[row] = &field.Add<Pieces>({std::move(pictures), {400, RowHeight + 3}});  // so that no seam shows
        }
        ring = &field.Add<Piece>({.Pictures = Art("rowsRing"), .Size = {440, RowHeight}});
        // A piece keeps its size in pixels, and may end one before the edge.
        field.Add<Image>({.Rect = TopLeft(0, 0, 60, 1100), .Picture = Art("rowsPost")[0], .Solid = false});
        field.Add<Image>(
            {.Rect = TopRight(0, 0, 60, 1100), .Picture = Flipped(Art("rowsPost"), FLIP::SIDEWAYS)[0], .Solid = false});
        for (int row = 0; row < 3; row++) {
            // Wrong comes first and right second, since ShowRow uses the outcome of a comparison
            // as the frame. PlaceOf adds the middle again, so every mark lands at 790 from the
            // left.
            marks[row] = &field.Add<Piece>({.Pictures = {Art("rowsWrong")[0], Art("rowsRight")[0]},
                                            .Size = {84, 84},
                                            .At = PlaceOf(row, 790 - Middle.x)});
        }
        field.Add<Piece>(
            {.Pictures = Art("rowsHero"), .Size = {280, 170}, .At = {70, 1076}, .Hinge = {0, 0}, .Tint = HeroCoat()});
        head = &field.Add<Piece>({.Pictures = {HeroFace()}, .Size = {190, 190}, .At = {230, 1060}});
        startScreen = &field.Add<Piece>({.Pictures = Art("rowsStartScreen"), .Size = {891, 244}, .At = {530, 140}});
    }

private:
    void Show() override {
        startScreen->SetActive(!game.HasStarted);
        for (int row = 0; row < 3; row++) ShowRow(row);

        // The ring rides on what a tap would take; before the start it shows what is wanted. The hero follows it.
        ring->Shown = !game.IsOver();
        // Once the game is over an x of 0 also brings the head upright. Before the start the ring
        // waits on the first slice of the top row.
        const float x = game.IsOver()     ? 0
                        : game.HasStarted ? XOf(game.Aim(), game.Rows[game.Turn])
                                          : game.Rows[0].Slices[0].X;
        ring->MoveTo(PlaceOf(game.Turn, x));
        // Leans toward the ring by at most 8 degrees; halfway to the right edge it is -4, which is
        // clockwise. The clamp matters for slices that slide beyond the field.
        head->Rotation = game.HasStarted ? -HeadTilt * std::clamp(x / Middle.x, -1.0f, 1.0f) : 0;
    }

    // Ring and slices both get their x here, so they stay together between two steps of the rules.
    float XOf(const EscapeHousehold::Slice& slice, const EscapeHousehold::Row& row) const {
        return slice.X + row.Step * game.Ahead();
    }

    void ShowRow(int index) {
        const EscapeHousehold::Row& row = game.Rows[index];
        rows[index]->Places.clear();
        for (const EscapeHousehold::Slice& slice : row.Slices) {
            // Target is compared by address, so row and slice have to remain references: a copy
            // would never match and the lock would stay shut.
            const bool isOpen = game.IsWon() && index == 0 && &slice == row.Target;
            rows[index]->Places.push_back({PlaceOf(index, XOf(slice, row)), isOpen ? OpenPadlock : int{slice.Kind}});
        }

        Piece& mark = *marks[index];
        mark.Shown = row.StoppedAt.has_value();
        // A row that still slides has no StoppedAt, which the lines below read.
        if (!mark.Shown) return;
        mark.Frame = row.Target->Kind == EscapeHousehold::PADLOCK;
        const float popped = Progress(game.Time() - *row.StoppedAt, MarkSeconds);
        // Grows from 0.3 to 1.25 in the first 70 percent, about 0.1 seconds, then settles to 1.
        // Both halves give 1.25 where they meet, so nothing jumps.
        mark.Scale.x = mark.Scale.y =
            popped < 0.7f ? std::lerp(0.3f, 1.25f, popped / 0.7f) : std::lerp(1.0f, 1.25f, (1 - popped) / 0.3f);
    }

    std::array<Pieces*, 3> rows;
    std::array<Piece*, 3> marks;
    Piece *ring, *head, *startScreen;
};

// Registers the view under its scenario during start-up.
const MiniGames::Entry entry({SCENARIO_MINI_GAME::ESCAPE_HOUSEHOLD}, MiniGames::Make<MiniGameEscapeHousehold>);

}  // namespace
}  // namespace Tavrine
