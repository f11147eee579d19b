// The hero dives through the sewer in a goldfish bowl. The goldfish follows.
#include <cmath>
#include <deque>

#include "core/GameManager.h"
#include "minigames/Sewer.h"
#include "ui/minigames/Field.h"
#include "ui/minigames/MiniGameView.h"

namespace Tavrine {
namespace {

using namespace Engine;

// One unit of the game is one unit of the field, so its x values need no scaling. Heights in the
// game count from the bottom, so they are taken from Sewer::Height when drawn.
constexpr Vec2 FieldSize = {Sewer::Width, Sewer::Height};
constexpr float FieldTop = 135;
// Bowl is a point within the hero's picture. As a fraction of the size it becomes the hinge, so
// the hero is placed by his bowl and tilts round it, and the head sits there too.
constexpr Vec2 HeroSize = {330, 210}, Bowl = {245, 85};
constexpr float KickSeconds = 0.18f, BubbleSeconds = 0.6f;
constexpr float GoldfishBehind = 290, GoldfishLate = 0.25f;

// From back to front, with how far each moves in a step.
struct Layer {
    Backdrop::Options Look;
    float Step;
    bool Bobs = false;
};
// Show reaches into this table with the index of the layers list, which the constructor fills in
// the same order.
const Layer LAYERS[] = {{{"sewerBack", {1440, 1000}}, 1},
                        {{"sewerMiddle", {1920, 520}, 480}, 2},
                        {{"sewerSurface", {960, 100}, -4}, 4, true},
                        {{"sewerFloor", {960, 100}, 904}, 4, true}};

class MiniGameSewer final : public MiniGameViewOf<Sewer> {
public:
    MiniGameSewer(Node& room, Scenario& card) : MiniGameViewOf(room, card, FieldSize + Vec2{0, FieldTop}) {
        status = &AddStatus(-10);
        Node& field = AddField(*this, FieldTop, FieldSize);
        for (const Layer& layer : LAYERS) layers.push_back(&field.Add<Backdrop>(layer.Look));
        flag = &field.Add<Piece>({.Pictures = Art("sewerFlag"), .Size = {200, 200}, .Hinge = {0.09f, 0}});
        const PicturePtr pipe = Art("sewerPipe")[0];
        // Frame 0 is the pipe as drawn, for the lower one of a pair, and frame 1 is upside down,
        // for the upper one.
        pipes = &field.Add<Pieces>(
            {.Pictures = {pipe, Flipped({pipe}, FLIP::UPSIDE_DOWN)[0]}, .Size = {Sewer::PipeWidth, Sewer::PipeLength}});
        bubbles = &field.Add<Pieces>({.Pictures = Art("sewerBubble"), .Size = {28, 28}});
        goldfish = &field.Add<Piece>({.Pictures = Art("sewerGoldfish"), .Size = {64, 40}});
        hero = &field.Add<Piece>(
            {.Pictures = Art("sewerHero", 2), .Size = HeroSize, .Hinge = {Bowl.x / HeroSize.x, Bowl.y / HeroSize.y}});
        // A child of the hero, so it tilts with him.
        head = &hero->Add<HeroHead>({.Pictures = {HeroFace()}, .Size = {124, 124}, .At = Bowl});
        const bool isCat = GameManager::Game == GAME::MIVESSA;
        startScreen = &field.Add<Piece>({.Pictures = Art(isCat ? "sewerStartScreenCat" : "sewerStartScreenDog"),
                                         .Size = FieldSize,
                                         .Hinge = {0, 0}});
    }

private:
    struct Moment {
        float Time;
        float Y;
    };

    void Show() override {
        // The part of a step that has passed since the last whole one, which keeps motion smooth
        // between steps. It must be set before the methods below, as water, pipes and hero all use
        // it. When nobody swims it is 0 and the picture rests on the last step.
        ahead = game.IsSwimming() ? game.Ahead() : 0;
        status->Text = "Obstacles cleared: " + std::to_string(game.Score) + "/" + std::to_string(data.Difficulty);
        startScreen->SetActive(game.Strokes == 0);
        ShowWater();
        ShowPipes();
        ShowHero();
        ShowWake();
    }

    void ShowWater() {
        // A zigzag between -3 and 3 that repeats every 2 seconds. At time 0 it is |9 - 6| - 3 = 0,
        // and half a second later it is at 3.
        const float bob = std::abs(std::fmod(6 * game.Time() + 9, 12.0f) - 6) - 3;
        for (size_t i = 0; i < layers.size(); i++) {
            // Layers further back have a smaller Step and seem more distant. After 10.5 steps the
            // back has moved by 10.5 and the floor by 42.
            layers[i]->Scrolled = LAYERS[i].Step * (game.StepsSwum + ahead);
            // Once the game is over, surface and floor stay at the height they had last.
            if (LAYERS[i].Bobs && !game.IsOver()) layers[i]->Rect.Position.y = bob - LAYERS[i].Look.Top;
        }
    }

    void ShowPipes() {
        pipes->Places.clear();
        for (const Sewer::Pair& pair : game.Pairs) {
            // GapBottom is a height above the bottom edge: 200 puts the mouth of the lower pipe
            // 200 above it. The upper mouth lies Gap higher, and each pipe's middle is half its
            // length beyond its mouth.
            const float lower = Sewer::Height - pair.GapBottom, upper = lower - Sewer::Gap;
            const float x = pair.X - Sewer::PipeStep * ahead;
            pipes->Places.push_back({{x, lower + Sewer::PipeLength / 2}, 0});
            pipes->Places.push_back({{x, upper - Sewer::PipeLength / 2}, 1});
            // Each pair moves the one flag, so it ends up hanging from the upper pipe of the last
            // pair in the list.
            flag->MoveTo({x, upper});
        }
        flag->Shown = !game.Pairs.empty();
    }

    // Who has made it levels out and paddles on the spot.
    void ShowHero() {
        // A speed of 450 tilts him by 10 degrees. From 540 the tilt stays at 12, and from -900 it
        // stays at -20.
        const float tilt = std::clamp(game.Hero.Speed / 45, -20.0f, 12.0f);
        hero->MoveTo({Sewer::HeroX, HeroY()});
        if (game.IsWon() && !game.IsHit) {
            hero->Rotation = tilt * (1 - Progress(game.TimeSinceOver(), 0.2f));
            hero->Frame = static_cast<int>(game.TimeSinceOver() / KickSeconds) % 2;
            return;
        }
        hero->Rotation = tilt;
        // Without the check for strokes, the kick would depend on LastStrokeAt before there has
        // been a stroke. The result is used as a frame number, 0 or 1.
        hero->Frame = game.Strokes > 0 && game.Time() - game.LastStrokeAt < KickSeconds;
        if (game.IsHit) head->ShowHurt(game.TimeSinceOver());
    }

    // The goldfish swims where the hero was, and each stroke leaves three bubbles.
    void ShowWake() {
        const float now = game.Time();
        // Added before old moments are dropped, so way is never empty when front() is read. The
        // front is then the latest moment at least GoldfishLate old, or the oldest one while the
        // game is younger than that.
        way.push_back({now, HeroY()});
        while (way.size() > 1 && way[1].Time <= now - GoldfishLate) way.pop_front();
        goldfish->MoveTo({Sewer::HeroX - GoldfishBehind, way.front().Y + 20});

        // Compares the count with the one shown last and stores the new one in the same step. A
        // change adds one moment, even if several strokes fell between two calls.
        if (std::exchange(strokesShown, game.Strokes) != game.Strokes) strokes.push_back({now, HeroY()});
        while (!strokes.empty() && strokes.front().Time <= now - BubbleSeconds) strokes.pop_front();
        bubbles->Places.clear();
        for (const Moment& stroke : strokes) {
            // Age runs from 0 to 1 in 0.6 seconds. The bubbles drift from the height the hero had
            // at the stroke, not from where he is now, and their last value falls slowly at first:
            // after 0.3 seconds it is 0.75.
            const float age = Progress(now - stroke.Time, BubbleSeconds);
            for (const Vec2 drift : {Vec2{-110, -130}, Vec2{-170, -175}, Vec2{-235, -195}})
                bubbles->Places.push_back({Vec2{Sewer::HeroX - 50, stroke.Y - 50} + drift * age, 0, 1 - age * age});
        }
    }

    // Turns the height above the bottom into a place below the top, with the hero carried on by
    // the current part of a step.
    float HeroY() const { return Sewer::Height - game.Hero.HeightAfter(ahead); }

    Label* status;
    std::vector<Backdrop*> layers;
    Pieces *pipes, *bubbles;
    Piece *flag, *goldfish, *hero, *startScreen;
    HeroHead* head;
    std::deque<Moment> way, strokes;
    int strokesShown = 0;
    float ahead = 0;  // steps
};

const MiniGames::Entry entry({SCENARIO_MINI_GAME::SEWER}, MiniGames::Make<MiniGameSewer>);

}  // namespace
}  // namespace Tavrine
