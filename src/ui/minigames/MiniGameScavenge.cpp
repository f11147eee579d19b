// ShellGame, with the three cans behind a fish restaurant. The hero watches over the fence.
#include "core/EnumTables.h"
#include "minigames/Glide.h"
#include "minigames/ShellGame.h"
#include "ui/minigames/BoardPieces.h"
#include "ui/minigames/MiniGameView.h"
#include "ui/minigames/Picker.h"

namespace Tavrine {
namespace {

using namespace Engine;
using PHASE = ShellGame::PHASE;

constexpr Vec2 FieldSize = {1061, 900}, CanSize = {300, 400}, FacePlace = {366, 178};
constexpr float FieldTop = 90, CanY = 643, FishY = 668, FishRise = 305, KeyY = 836, KeySize = 96;

// Place 1 is the middle of the field: places 0, 1 and 2 give 202.5, 530.5 and 858.5. The place is
// a float because a can in a swap lies between two of them.
constexpr float CanX(float place) {
    return FieldSize.x / 2 + 328 * (place - 1);
}

class MiniGameScavenge final : public MiniGameViewOf<ShellGame> {
public:
    MiniGameScavenge(Node& room, Scenario& card) : MiniGameViewOf(room, card, FieldSize + Vec2{0, FieldTop}) {
        status = &AddStatus(0);
        Node& field = AddGround(*this, "kv9_scavengeAlley", FieldTop, FieldSize);
        // Added before the fence, so that the fence covers the lower part of the face and the hero
        // can sink behind it.
        face = &field.Add<Piece>({.Pictures = {HeroFace()}, .Size = {200, 200}});
        AddScenery(field, "kv9_scavengeFence", FieldSize * 0.5f, FieldSize);
        const auto add = [&](const std::string& name, Vec2 size) {
            return &field.Add<Piece>({.Pictures = Art("scavenge" + name), .Size = size});
        };
        shine = add("Shine", {400, 400});
        inside = add("CanInside", CanSize);
        lid = add("Lid", {220, 300});
        // Fish and boot are added before the cans and so lie behind them, which makes them seem to
        // rise out of the open one.
        fish = add("Fish", {190, 320});
        boot = add("Boot", {190, 320});
        for (Piece*& whoosh : whooshes) whoosh = add("Whoosh", {140, 200});
        // One picture serves both directions: the first is mirrored for the can that goes left.
        whooshes[0]->Scale.x = -1;
        for (Piece*& can : cans) {
            can = add("CanClosed", CanSize);
            // Closed is frame 0 and open is frame 1, since ShowCans assigns a comparison to Frame.
            can->Pictures.push_back(Art("scavengeCanOpen")[0]);
        }

        std::vector<Rectangle> places;
        for (int place = 0; place < ShellGame::Cans; place++) {
            keys[place] = add("Key" + std::to_string(place + 1), {KeySize, KeySize});
            keys[place]->MoveTo({CanX(place), KeyY});
            // One place takes in the can and most of the number below it, from 443 down to 879. At
            // 292 wide and 328 apart, the places do not overlap.
            places.push_back(TopLeft(CanX(place) - 146, CanY - CanSize.y / 2, 292, 436));
        }
        picker = &field.Add<Picker>({.Places = places,
                                     .Columns = ShellGame::Cans,
                                     .First = 1,
                                     .CanPick = [this](int) { return TakesInput() && game.Phase() == PHASE::CHOICE; },
                                     .Picked = [this](int place) { game.Choose(place); }});
    }

    // The keys 1 to 3 stand for places 0 to 2, and other keys go on to the base class. A number
    // key counts as handled even when it chooses nothing, for example while it repeats.
    bool OnKey(const KeyPress& key) override {
        const int place = key.Letter - '1';
        if (place < 0 || place >= ShellGame::Cans) return MiniGameView::OnKey(key);
        if (TakesInput() && !key.Repeated) game.Choose(place);
        return true;
    }

private:
    void Tapped() override {
        if (game.Phase() == PHASE::CHOICE) picker->Tapped();
    }
    void ArrowPressed(DIRECTION direction) override {
        if (game.Phase() == PHASE::CHOICE) picker->Move(direction);
    }

    void Show() override {
        static constexpr std::pair<PHASE, const char*> Texts[] = {{PHASE::SHOW, "Watch the fish"},
                                                                  {PHASE::SHUFFLE, "Follow it"},
                                                                  {PHASE::CHOICE, "Which can?"},
                                                                  {PHASE::OVER, "Not dinner"}};
        // The phase is OVER after a win and after a loss, so a win has to be asked for first and
        // the row for OVER speaks of the loss.
        status->Text = game.IsWon() ? "Dinner" : RowIn<Texts>(game.Phase()).second;
        picker->ShowsRing = game.Phase() == PHASE::CHOICE;
        for (Piece* key : keys) key->Shown = picker->ShowsRing;
        ShowCans();
        ShowOpenCan();

        // Here y grows downwards: after a win the face rises by 20, after a loss it sinks by 44.
        // Risen spreads the move over the time in which the fish or boot comes up.
        const float mood = !game.IsOver() ? 0 : game.IsWon() ? -20 : 44;
        face->MoveTo(FacePlace + Vec2{0, mood * game.Risen()});
    }

    // The last of the pieces lies in front: in a swap it is the can that goes to the right.
    void ShowCans() {
        const std::optional<ShellGame::Swap>& swap = game.LastSwap();
        const float part = swap ? Progress(game.Time() - swap->Start, swap->Seconds) : 1;
        const bool isSwapping = part < 1;
        std::array<float, ShellGame::Cans> places = {0, 1, 2};
        if (isSwapping) {
            // The places add up to 3, so 3 - left - right is the can that stays. Swapping 0 and 2
            // at part 0.25 gives the places 1, 1.5 and 0.5: piece 1 comes from the right and piece
            // 2 from the left.
            const float left = swap->Left, right = swap->Right, way = (right - left) * part;
            places = {3 - left - right, right - way, left + way};
        }
        // A piece is not tied to one can. When a swap is over the pieces go back to 0, 1 and 2,
        // which nobody sees because closed cans look alike.
        for (int i = 0; i < ShellGame::Cans; i++) {
            const bool isLifted = game.Phase() == PHASE::CHOICE && picker->IsUnderPointer(i);
            cans[i]->MoveTo({CanX(places[i]), CanY - (isLifted ? 10 : 0)});
            cans[i]->Frame = game.OpenPlace() == i;
        }
        // Each whoosh trails its can: to the right of the one that goes left, and to the left of
        // the one that goes right.
        whooshes[0]->MoveTo({CanX(places[1]) + 215, CanY + 20});
        whooshes[1]->MoveTo({CanX(places[2]) - 215, CanY + 20});
        for (Piece* whoosh : whooshes) whoosh->Shown = isSwapping;

        // The hero's eyes follow the swap, which tells nothing about the fish.
        const float since = swap ? Progress(game.Time() - swap->Start, 2 * swap->Seconds) : 1;
        // A swap of places 0 and 1 turns the face one way, and a swap that reaches place 2 turns
        // it the other.
        const float side = swap && swap->Right == 1 ? 1 : -1;
        // The turn lasts twice as long as the swap. It grows to 10 degrees in the first quarter,
        // holds until the third is over, and is back at 0 at the end.
        face->Rotation = 10 * side * std::min(1.0f, 2 * (1 - std::abs(1 - 2 * since)));
    }

    void ShowOpenCan() {
        const std::optional<int> open = game.OpenPlace();
        // With no can open, 0 only stands in to give the hidden pieces some place.
        const float x = CanX(open.value_or(0));
        inside->Shown = lid->Shown = open.has_value();
        fish->Shown = open == game.FishPlace();
        // An open can holds either the fish or the boot, so this depends on fish->Shown having
        // been set just before.
        boot->Shown = open && !fish->Shown;
        shine->Shown = fish->Shown && game.Risen() > 0.7f;
        shine->MoveTo({x, 372});
        inside->MoveTo({x, CanY});
        lid->MoveTo({x + 116, 409});
        // Moves from 668 when nothing has risen to 363 when Risen is 1, near the middle of the
        // shine, which appears once 0.7 is passed.
        for (Piece* thing : {fish, boot}) thing->MoveTo({x, FishY - FishRise * game.Risen()});
    }

    Label* status;
    Piece *face, *shine, *inside, *lid, *fish, *boot;
    std::array<Piece*, 2> whooshes;
    std::array<Piece*, ShellGame::Cans> cans, keys;
    Picker* picker;
};

const MiniGames::Entry entry({SCENARIO_MINI_GAME::SCAVENGE}, MiniGames::Make<MiniGameScavenge>);

}  // namespace
}  // namespace Tavrine
