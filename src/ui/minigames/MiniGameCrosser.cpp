// A road and a river. Logs and shells carry; the crocodile knows, and wears a log.
#include <cmath>
#include <numbers>

#include "emoji/EmojiPictures.h"
#include "minigames/Crosser.h"
#include "ui/minigames/Field.h"
#include "ui/minigames/MiniGameNavigation.h"
#include "ui/minigames/MiniGameView.h"

namespace Tavrine {
namespace {

using namespace Engine;

constexpr Vec2 FieldSize = {Crosser::Width, 1060};
constexpr float PadTop = FieldSize.y + 60, PadWidth = 1188;
// The height of each row, counted from the near bank at the bottom, so the numbers fall as the
// hero gets on. Rows and HeroRow both index this table.
constexpr float ROW_LINES[] = {1020, 928, 837, 749, 659, 569, 487, 399, 311, 223, 136, 46};
constexpr float HopSeconds = 0.12f, SplashSeconds = 0.5f;

// An obstacle's Look picks the car by its position here. A list shorter than CarLooks would
// compile and leave null names at its end.
constexpr const char* CARS[Crosser::CarLooks] = {"sedan-red",     "coupe-yellow",     "truck-white", "suv-black",
                                                 "minivan-blue",  "convertible-pink", "wagon-green", "hatchback-silver",
                                                 "sedan-seafoam", "coupe-orange",     "truck-brown", "suv-burgundy",
                                                 "wagon-cream",   "hatchback-purple"};

// By kind. All face left.
struct Look {
    const char* Picture;
    int Frames;
    float Height, Up;
};
// The order has to follow the kinds in Crosser, which index this table. A null picture stands for
// the cars, whose pictures come from CARS, and Up lifts a thing above the line of its row.
constexpr Look LOOKS[] = {
    {nullptr, 0, 130, 5},          {"crosserSnakeAnimation", 7, 72, 0},  {"crosserLogSmall", 0, 80, 0},
    {"crosserLogLarge", 0, 80, 0}, {"crosserTurtleAnimation", 4, 84, 0}, {"crosserCrocodileAnimation", 2, 100, 8}};

std::vector<PicturePtr> PicturesOf(const Look& look) {
    if (look.Picture) return Art(look.Picture, look.Frames);
    std::vector<PicturePtr> cars;
    for (const char* name : CARS) cars.push_back(EmojiHub::ImageForEmojiString(name));
    return cars;
}

// The rules live in the game object; this view builds its nodes once, and Show then copies the
// state into them without changing the rules.
class MiniGameCrosser final : public MiniGameViewOf<Crosser> {
public:
    MiniGameCrosser(Node& room, Scenario& card) : MiniGameViewOf(room, card, {FieldSize.x, PadTop + PadWidth / 3}) {
        Node& field = AddField(*this, 0, FieldSize);
        field.Add<Backdrop>({"crosserBackground", FieldSize});
        // Each kind gets one layer for each way it can travel, with the mirrored pictures made
        // here once and not while drawing. The hero and the splash are added after these layers.
        for (int sort = 0; sort < Crosser::KINDS; sort++) {
            const std::vector<PicturePtr> pictures = PicturesOf(LOOKS[sort]);
            const Vec2 size = {Crosser::WIDTHS[sort], LOOKS[sort].Height};
            goingLeft[sort] = &field.Add<Pieces>({pictures, size});
            goingRight[sort] = &field.Add<Pieces>({Flipped(pictures, FLIP::SIDEWAYS), size});
        }
        hero = &field.Add<Piece>({.Pictures = Art("crosserHero"), .Size = {108, 116}});
        // A child of the hero at the middle of its 108 units, so the face moves, swells and sinks
        // with the body.
        head = &hero->Add<HeroHead>({.Pictures = {HeroFace()}, .Size = {90, 90}, .At = {54, 53}});
        splash = &field.Add<Piece>({.Pictures = Art("crosserSplash"), .Size = {140, 140}, .Shown = false});
        hint = &field.Add<Piece>({.Pictures = Art("crosserHint"), .Size = {430, 70}, .At = {60, 984}, .Hinge = {0, 0}});
        pad = &Add<MiniGameNavigation>(
            {.Top = PadTop, .Width = PadWidth, .ButtonActivated = Steering(), .ReactivationDelay = 0.1f});
    }

private:
    void ArrowPressed(DIRECTION direction) override {
        pad->ShowPressed(direction);
        game.Steer(direction);
    }

    void Show() override {
        hint->Shown = !game.HoppedAt;
        // Places are built from nothing each time, so whatever has left the road or gone under
        // water simply is not added again.
        for (int sort = 0; sort < Crosser::KINDS; sort++) goingLeft[sort]->Places = goingRight[sort]->Places = {};
        for (size_t index = 0; index < game.Rows.size(); index++) {
            const Crosser::Row& row = game.Rows[index];
            // The rules move in steps; Ahead gives the part of the next one that has already
            // passed, which keeps the motion smooth between them. The sign of Step also chooses
            // the layer, and zero counts as going left.
            const float onward = row.Step * game.Ahead();
            for (const Crosser::Obstacle& obstacle : row.Obstacles) {
                if (obstacle.IsUnderWater) continue;
                (row.Step > 0 ? goingRight : goingLeft)[obstacle.Kind]->Places.push_back(
                    {{obstacle.X + onward, ROW_LINES[index] - LOOKS[obstacle.Kind].Up}, FrameOf(obstacle)});
            }
        }
        ShowHero();
    }

    // The result indexes the pictures of the kind: the jaws give 0 for shut and 1 for open, and
    // for the other kinds, snakes apart, Look must stay within the pictures loaded.
    int FrameOf(const Crosser::Obstacle& obstacle) const {
        if (obstacle.Kind == Crosser::SNAKE) return game.SnakeFrame();
        return obstacle.Kind == Crosser::CROCODILE ? game.AreJawsOpen() : obstacle.Look;
    }

    // It swells with each hop, goes on hopping when it has arrived, and shrinks away under a splash.
    void ShowHero() {
        // A part of 1 means at rest. After a win the remainder starts a new hop every 0.24
        // seconds, half as fast as a hop in play.
        const float hop = game.IsWon()    ? std::fmod(game.TimeSinceOver() / (2 * HopSeconds), 1.0f)
                          : game.HoppedAt ? Progress(game.Time() - *game.HoppedAt, HopSeconds)
                                          : 1;
        float size = hop < 1 ? 1 + 0.2f * std::sin(hop * std::numbers::pi_v<float>) : 1;
        const Vec2 at = {game.HeroX + game.HeroStep() * game.Ahead(), ROW_LINES[game.HeroRow]};
        if (game.IsOver() && !game.IsWon()) head->ShowHurt(game.TimeSinceOver());
        // Replaces the size from the hop. Halfway, at 0.25 seconds, the hero is at 0.55, the
        // splash at 1 and its opacity at 0.75.
        if (data.Outcome == CROSSER_OUTCOME::FAIL_WATER || data.Outcome == CROSSER_OUTCOME::FAIL_OFFSCREEN) {
            const float sunk = Progress(game.TimeSinceOver(), SplashSeconds);
            size = 1 - 0.9f * sunk;
            splash->Shown = true;
            splash->MoveTo(at);
            splash->Scale.x = splash->Scale.y = 0.6f + 0.8f * sunk;
            splash->Opacity = 1 - sunk * sunk;
        }
        // Only the last row is held back: its line at 46 would give 36, while the one before gives
        // 126.
        hero->MoveTo({at.x, std::max(at.y - 10, 64.0f)});  // whole on the far bank too
        hero->Scale = {size, size};
    }

    std::array<Pieces*, Crosser::KINDS> goingLeft, goingRight;
    Piece *hero, *splash, *hint;
    HeroHead* head;
    MiniGameNavigation* pad;
};

// Constructed when the program starts, which ties the scenario to this view without a call from
// elsewhere.
const MiniGames::Entry entry({SCENARIO_MINI_GAME::CROSSER}, MiniGames::Make<MiniGameCrosser>);

}  // namespace
}  // namespace Tavrine
