// MemoryCards. Each pair that is found becomes a landmark on the hero's way home, above the cards.
#include <cmath>
#include <numbers>

#include "core/EnumTables.h"
#include "minigames/Glide.h"
#include "minigames/MemoryCards.h"
#include "ui/minigames/BoardPieces.h"
#include "ui/minigames/MiniGameView.h"
#include "ui/minigames/Picker.h"

namespace Tavrine {
namespace {

using namespace Engine;

using enum MEMORY_CARD;
// PictureOf builds a picture name from the second column, so TYPE_TREE gives memoryTree. A card
// type that the game can deal needs a row here.
constexpr std::pair<MEMORY_CARD, const char*> Things[] = {{TYPE_BURNING_BARREL, "BurningBarrel"},
                                                          {TYPE_GARBAGE_BAG, "GarbageBag"},
                                                          {TYPE_GARBAGE_CAN, "GarbageCan"},
                                                          {TYPE_GAS_PUMP, "GasPump"},
                                                          {TYPE_HYDRANT, "Hydrant"},
                                                          {TYPE_MAILBOX, "Mailbox"},
                                                          {TYPE_STOPLIGHT, "Stoplight"},
                                                          {TYPE_STREET_LIGHT, "StreetLight"},
                                                          {TYPE_TELEPHONE, "Telephone"},
                                                          {TYPE_TRAFFIC_CONE, "TrafficCone"},
                                                          {TYPE_TREE, "Tree"}};

constexpr float GameWidth = 1150, CardsTop = 274, Gap = 50, WidestCard = 200, CardShape = 1.16f;
constexpr float WayStart = 90, WayEnd = 970, HeroY = 156, HeroWidth = 130;
constexpr float LiftUnderPointer = 6, LiftInLine = 22;
constexpr float ShrinkSeconds = 0.2f, HopSeconds = 0.3f;

class MiniGameMemory final : public MiniGameViewOf<MemoryCards> {
public:
    MiniGameMemory(Node& room, Scenario& card) : MiniGameViewOf(room, card, {GameWidth, 0}) {
        // A row of n cards has n - 1 gaps, so one extra Gap is added before dividing and one is
        // taken off each share. Six columns give 1200 / 6 - 50 = 150; four would give 250 and are
        // held at WidestCard.
        const float width = std::min(WidestCard, (GameWidth + Gap) / game.Columns() - Gap);
        const Vec2 size = {width, width * CardShape}, pitch = size + Vec2{Gap, Gap};
        // The last row has no gap below it, so one Gap comes off before the hint's own distance is
        // added.
        const float hintTop = CardsTop + game.Rows() * pitch.y - Gap + HintGap;
        // The base was given a height of 0 because the number of rows is known only once it has
        // made the game. The real height is set here.
        Rect.Size.y = hintTop + HintHeight;

        AddWay();
        std::vector<Rectangle> places;
        // Centres the grid. Four cards of 200 have a pitch of 250, so left is (1200 - 1000) / 2 =
        // 100, and 100 is left over on the right as well.
        const float left = (GameWidth + Gap - game.Columns() * pitch.x) / 2;
        for (int i = 0; i < game.Columns() * game.Rows(); i++) {
            // Cards are laid out row by row. The index i means the same card in game.Cards(),
            // places and cards, and the picker's callbacks hand it straight to the game, so these
            // lists must keep one order.
            const Vec2 corner = Vec2{left, CardsTop} + PlaceOf({i % game.Columns(), i / game.Columns()}) * pitch;
            places.push_back(TopLeft(corner.x, corner.y, size.x, size.y));
            AddCard(game.Cards()[i].Type, corner + size * 0.5f, size);
        }
        AddHint(*this, hintTop, "Miss with two cards that you have seen before and you are lost.");
        picker = &Add<Picker>({.Places = places,
                               .Columns = game.Columns(),
                               .CanPick = [this](int i) { return TakesInput() && game.CanTurn(i); },
                               .Picked = [this](int i) { game.Turn(i); }});
    }

private:
    // Place and Trace stay on the board where the card lay. Thing is a child of Card, so it is
    // lifted, squeezed and tilted along with it.
    struct CardView {
        Vec2 Middle;
        Piece *Place, *Trace, *Card, *Thing;
    };

    static std::vector<PicturePtr> PictureOf(MEMORY_CARD type) {
        return Art(std::string("memory") + RowIn<Things>(type).second);
    }

    // Takes a fraction of a pair too, which lets the hero glide between stops. With 12 cards, 3
    // pairs give 90 + 880 * 6 / 12 = 530, and all 6 give WayEnd.
    float HeroX(float pairs) const { return WayStart + (WayEnd - WayStart) * 2 * pairs / game.Cards().size(); }

    void AddWay() {
        Node& way = AddGround(*this, "kv9_memoryWay", 0, {GameWidth, 230});
        std::vector<PicturePtr> things;  // by card
        // Each landmark gets the pictures of all the cards, in card order, so ShowWay can use the
        // index of a found card as its Frame. Which pair comes first is not known yet.
        for (const MemoryCards::Card& card : game.Cards()) things.push_back(PictureOf(card.Type).front());
        for (size_t pair = 0; pair < things.size() / 2; pair++) {
            // The hinge is the middle of the lower edge, so a landmark grows up out of the ground
            // when ShowWay scales it.
            landmarks.push_back(&way.Add<Piece>({.Pictures = things,
                                                 .Size = {124, 124},
                                                 .At = {HeroX(pair) - 24, 184},
                                                 .Hinge = {0.5f, 1},
                                                 .Shown = false}));
        }
        // A window of no width over a line drawn at full length. ShowWay widens it up to the hero,
        // which uncovers the line without stretching it.
        line = &way.Add<Node>({.Rect = TopLeft(0, 180, 0, 20), .Clips = true});
        AddScenery(*line, "kv9_memoryLine", {500, 10}, {1000, 20});
        rays = &way.Add<Piece>(
            {.Pictures = Art("boardRays"), .Size = Vec2{2.2f, 2.2f} * HeroWidth, .At = {WayEnd, HeroY}});
        hero = &way.Add<Token>({HeroTag, {HeroFace()}, HeroWidth});
    }

    void AddCard(MEMORY_CARD type, Vec2 middle, Vec2 size) {
        const Vec2 square = {size.x, size.x};
        // The reference holds only until cards grows again, so it must not be kept beyond this
        // call.
        CardView& view = cards.emplace_back(CardView{middle});
        view.Place = &Add<Piece>({.Pictures = Art("memoryCardPlace"), .Size = size, .At = middle});
        view.Trace = &Add<Piece>({.Pictures = PictureOf(type), .Size = square * 0.6f, .At = middle});
        view.Trace->Opacity = 0.22f;
        // The back is frame 0 and the front frame 1, because ShowCard assigns a bool to Frame. The
        // card gets its place from ShowCard too.
        view.Card = &Add<Piece>({.Pictures = {Art("memoryCardBack")[0], Art("memoryCardFront")[0]}, .Size = size});
        view.Thing = &view.Card->Add<Piece>(
            {.Pictures = PictureOf(type), .Size = square * 0.94f, .At = size * Vec2{0.5f, 0.475f}});
    }

    void Tapped() override { picker->Tapped(); }
    void ArrowPressed(DIRECTION direction) override { picker->Move(direction); }

    void Show() override {
        ShowWay();
        // After a loss the tilt grows to 5 degrees within 0.12 seconds. Otherwise it is 0, which
        // also keeps the open cards straight during play.
        float tilt = game.IsOver() && !game.IsWon() ? -5 * Progress(game.TimeSinceOver(), 0.12f) : 0;
        for (size_t i = 0; i < cards.size(); i++) {
            const MemoryCards::Card& card = game.Cards()[i];
            ShowCard(card, cards[i],
                     game.IsInLine(i)                              ? LiftInLine
                     : picker->IsUnderPointer(i) && !card.Revealed ? LiftUnderPointer
                                                                   : 0);
            // Each open card that is not cleared takes the tilt and leaves its opposite for the
            // next: the first turns by -5, the second by 5, so the two that missed lean different
            // ways.
            if (card.Revealed && !card.ClearedAt) cards[i].Card->Rotation = std::exchange(tilt, -tilt);
        }
        picker->ShowsRing = !game.IsOver();
    }

    // A turn is faked by squeezing the card's width to nothing and widening it again, with the
    // picture changed at the narrowest point. A cleared card shrinks in both directions on top of
    // that.
    void ShowCard(const MemoryCards::Card& card, CardView& view, float lift) {
        const float turned = Progress(game.Time() - card.TurnedAt, MemoryCards::FlipSeconds);
        const float left = card.ClearedAt ? 1 - Progress(game.Time() - *card.ClearedAt, ShrinkSeconds) : 1;
        // In the first half of a turn the old side still shows. A card being revealed at turned =
        // 0.3 compares true with false and shows its back; one being hidden compares false with
        // false and shows its front.
        const bool showsFront = card.Revealed == (turned >= 0.5f);
        view.Place->Shown = view.Trace->Shown = card.ClearedAt.has_value();
        view.Card->MoveTo(view.Middle - Vec2{0, lift});
        // At turned = 0.25 the width is half, at 0.5 it is 0, and at 1 it is whole again.
        view.Card->Scale = {left * std::abs(1 - 2 * turned), left};
        view.Card->Opacity = view.Card->Scale.x > 0.02f ? 1 : 0;
        view.Card->Frame = view.Thing->Shown = showsFront;
    }

    void ShowWay() {
        const std::vector<int>& found = game.Found();
        // Starting hop at 1 lets the hero stand on the ground before the first pair, as the sine
        // of a half turn is 0.
        float pairs = 0, hop = 1;
        for (size_t i = 0; i < found.size(); i++) {
            // Found lists one card of each pair in the order of finding, and each of them must
            // have its ClearedAt set. After the loop, hop belongs to the latest pair.
            hop = Progress(game.Time() - *game.Cards()[found[i]].ClearedAt, HopSeconds);
            // Finished hops add 1 each and a running one its part. With one pair done and the
            // second halfway, pairs is 1.5 and the hero is at the top of his jump, 40 up.
            pairs += hop;
            landmarks[i]->Frame = found[i];
            landmarks[i]->Shown = hop > 0;
            landmarks[i]->Scale = {hop, hop};
        }
        hero->MoveTo({HeroX(pairs), HeroY - 40 * std::sin(hop * std::numbers::pi_v<float>)});
        line->Rect.Size.x = HeroX(pairs);
        // The rays wait until the hero has landed from the last hop, not just until the game is
        // won.
        rays->Shown = game.IsWon() && hop == 1;
    }

    // In the order of game.Cards(), whereas landmarks below follows the order in which pairs are
    // found.
    std::vector<CardView> cards;
    std::vector<Piece*> landmarks;
    Node* line;
    Piece* rays;
    Token* hero;
    Picker* picker;
};

const MiniGames::Entry entry({SCENARIO_MINI_GAME::MEMORY}, MiniGames::Make<MiniGameMemory>);

}  // namespace
}  // namespace Tavrine
