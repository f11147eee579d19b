// A gallop past a sign that forbids it, with the hero's line flying behind and a net behind that.
#include <cmath>

#include "emoji/EmojiHub.h"
#include "emoji/EmojiPictures.h"
#include "minigames/StreetChase.h"
#include "ui/minigames/Field.h"
#include "ui/minigames/MiniGameView.h"

namespace Tavrine {
namespace {

using namespace Engine;

constexpr Vec2 FieldSize = {StreetChase::Width, 1200};
constexpr float Ground = 1144, ObstacleHeight = 170;
constexpr Vec2 HeroHeadAt = {226, 60}, ChaserHeadAt = {166, 330};
constexpr float HeroFrameSeconds = 0.0625f, ChaserFrameSeconds = 0.1f, Bob = 5;
constexpr float DustSeconds = 0.3f, CatchSeconds = 0.35f, ArmsLength = 130;

// The first subject that is present wins, in the order person, super pet, pet. With none of them
// the result is nullptr, and the chaser's head then holds that one empty picture.
PicturePtr ChaserFace(const MiniGameDataStreetChase& data) {
    using namespace EmojiHub;
    if (data.ChasePerson) return FaceOf(*data.ChasePerson);
    if (data.ChaseSuperPet) return FaceOf(*data.ChaseSuperPet);
    if (!data.ChasePet) return nullptr;
    return ImageForEmojiString(EmojiForPetAndShowSkullAfterDeathAndIsLocationUnknown(*data.ChasePet, false, false));
}

// The constructor adds the pieces once and keeps pointers to them; Show() then only moves, hides
// or refills them. It uses the pointers without a check, so a piece dropped from the constructor
// has to go from there too.
class MiniGameStreetChase final : public MiniGameViewOf<StreetChase> {
public:
    MiniGameStreetChase(Node& room, Scenario& card) : MiniGameViewOf(room, card, FieldSize) {
        Node& field = AddField(*this, 0, FieldSize);
        field.Add<Backdrop>({"chaseSky", FieldSize});
        houses = &field.Add<Backdrop>({"chaseHouses", {3000, 900}, 180});
        pavement = &field.Add<Backdrop>({"chasePavement", {2000, 130}, 1070});
        shadows = &field.Add<Pieces>({.Pictures = Art("chaseShadow"), .Size = {200, 24}});
        flag = &field.Add<Piece>(
            {.Pictures = Art("chaseFlag"), .Size = {StreetChase::FlagWidth, 520}, .Hinge = {0.5f, 1}});
        // The order of these names must match the numbering of the kinds: obstacles.size() is 0
        // for the hydrant and 1 for the trash, which picks the width from SHAPES, and ShowStreet()
        // indexes the same vector by obstacle.Kind.
        for (const char* name : {"chaseHydrant", "chaseTrash"}) {
            const float width = StreetChase::SHAPES[obstacles.size()].Width;
            obstacles.push_back(&field.Add<Pieces>({.Pictures = Art(name), .Size = {width, ObstacleHeight}}));
        }
        // The hinge is 110 units from the left of a picture 480 wide, on its lower edge, so
        // MoveTo() puts that point on the ground at the chaser's x.
        chaser = &field.Add<Piece>({.Pictures = Art("chaseEnemy", 3), .Size = {480, 680}, .Hinge = {110 / 480.0f, 1}});
        chaserHead = &chaser->Add<Piece>({.Pictures = {ChaserFace(data)}, .Size = {200, 200}});
        dust = &field.Add<Pieces>({.Pictures = Art("chaseDust"), .Size = {70, 50}});
        hero = &field.Add<Piece>(
            {.Pictures = Art("chaseHero", 4), .Size = {300, 200}, .Hinge = {160 / 300.0f, 1}, .Tint = HeroCoat()});
        line = &hero->Add<Piece>(
            {.Pictures = Art("chaseLine", 2), .Size = {340, 180}, .At = {-110, -10}, .Hinge = {0, 0}});
        head = &hero->Add<HeroHead>({.Pictures = {HeroFace()}, .Size = {184, 184}});
        startScreen = &field.Add<Piece>({.Pictures = Art("chaseStartScreen"), .Size = FieldSize, .Hinge = {0, 0}});
    }

private:
    void Show() override {
        startScreen->SetActive(!game.HasStarted);
        // Street, hero and chaser all add to the shadows, so these are emptied once, before the
        // three calls.
        shadows->Places.clear();
        ShowStreet();
        ShowHero();
        ShowChaser();
    }

    void ShowStreet() {
        const float onward = game.Pace * game.Ahead();
        // The houses scroll a third as far as the pavement, which makes them look distant: 300
        // units of road shift them by 100.
        houses->Scrolled = (game.Distance + onward) / 3;
        pavement->Scrolled = game.Distance + onward;
        for (Pieces* ofAKind : obstacles) ofAKind->Places.clear();
        for (const StreetChase::Obstacle& obstacle : game.Obstacles) {
            const float x = obstacle.X - onward;
            obstacles[obstacle.Kind]->Places.push_back({{x, Ground - ObstacleHeight / 2}});
            if (game.HasStarted) shadows->Places.push_back({{x, Ground}});
        }
        flag->Shown = game.FlagX.has_value();
        flag->MoveTo({game.FlagX.value_or(0) - onward, Ground});
    }

    void ShowHero() {
        Put(*hero, StreetChase::HeroX, game.Hero, HeroFrameSeconds);
        // This needs the frame that Put() has just set. The division is between whole numbers, so
        // frames 0 and 1 leave the head in place and frames 2 and 3 move it by 5.
        head->MoveTo(HeroHeadAt + Vec2{0, hero->Frame / 2 * Bob});
        line->Frame = IsAfoot() ? static_cast<int>(game.Time() / ChaserFrameSeconds) % 2 : 0;
        if (IsCaught()) head->ShowHurt(game.TimeSinceOver());

        dust->Places.clear();
        if (!game.LandedAt) return;
        // The puff drifts back and up as it ages: at age 0.5 it is at HeroX - 190 and 1144 - 25 -
        // 10 = 1109.
        const float age = Progress(game.Time() - *game.LandedAt, DustSeconds);
        dust->Places.push_back({{StreetChase::HeroX - 130 - 120 * age, Ground - 25 - 20 * age}, 0, 1 - age});
    }

    // It pounces, and slows down as it arrives.
    void ShowChaser() {
        // Squaring what is left gives the slowing down: with half of it left, only a quarter of
        // the way remains. Until the hero is caught it stays 1, which keeps the chaser at ChaserX.
        const float left = 1 - (IsCaught() ? Progress(game.TimeSinceOver(), CatchSeconds) : 0);
        Put(*chaser, std::lerp(StreetChase::HeroX - ArmsLength, StreetChase::ChaserX, left * left), game.Chaser,
            ChaserFrameSeconds);
        chaserHead->MoveTo(ChaserHeadAt + Vec2{0, chaser->Frame % 2 * Bob});
    }

    // The first picture of a runner is also its jump, the second its standing.
    void Put(Piece& runner, float x, const Jumper& body, float frameSeconds) {
        const int running = static_cast<int>(game.Time() / frameSeconds) % std::ssize(runner.Pictures);
        // Looking ahead can carry a falling body below the street, so the height stops at 0.
        const float height = std::max(0.0f, body.HeightAfter(game.Ahead()));
        // The picture follows the height at the last step, not the one looked ahead to. Standing
        // uses index 1, so a runner needs at least two pictures.
        runner.Frame = body.Height > 0 ? 0 : IsAfoot() ? running : 1;
        runner.MoveTo({x, Ground - height});
        shadows->Places.push_back({{x, Ground}, 0, 1 - height / 500});
    }

    bool IsCaught() const { return game.IsOver() && !game.IsWon(); }
    // A won game still counts as afoot, so the runners keep their running pictures after it.
    bool IsAfoot() const { return game.HasStarted && !IsCaught(); }

    Backdrop *houses, *pavement;
    Pieces *shadows, *dust;
    std::vector<Pieces*> obstacles;  // by kind
    Piece *flag, *chaser, *chaserHead, *hero, *line, *startScreen;
    HeroHead* head;
};

const MiniGames::Entry entry({SCENARIO_MINI_GAME::STREET_CHASE}, MiniGames::Make<MiniGameStreetChase>);

}  // namespace
}  // namespace Tavrine
