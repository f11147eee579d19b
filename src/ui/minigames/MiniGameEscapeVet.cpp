// The run through the vet's practice, between its counters. Who is caught gets the cone.
#include <cmath>
#include <numbers>

#include "minigames/EscapeVet.h"
#include "ui/minigames/BoardPieces.h"
#include "ui/minigames/MiniGameNavigation.h"
#include "ui/minigames/MiniGameView.h"

namespace Tavrine {
namespace {

using namespace Engine;

constexpr Vec2 FieldSize = {1142, 1160};
constexpr int ThingsOnCounters = 8;

class MiniGameEscapeVet final : public MiniGameViewOf<EscapeVet> {
public:
    // The hint needs its own strip below the room: 1160 + 30 + 72 makes the view 1262 high.
    MiniGameEscapeVet(Node& room, Scenario& card)
        : MiniGameViewOf(room, card, FieldSize + Vec2{0, HintGap + HintHeight}) {
        AddSteeringHint(*this, FieldSize.y + HintGap);
        Node& field = AddGround(*this, "kv9_escapeVetRoom", 0, FieldSize);
        for (int index = 0; index < maze.Columns * maze.Rows; index++) {
            const Cell cell = {index % maze.Columns, index / maze.Columns};
            // One unit larger than a cell, so neighbouring tiles overlap and leave no gap.
            AddScenery(field, "kv9_escapeVetFloor", grid.At(cell), grid.Square(1) + Vec2{1, 1});
        }
        rays = &AddBorderAndExit(field, maze, grid);
        AddCounters(field);

        steps = &field.Add<StepMarks>(grid.CellWidth);
        // The handle is kept because ShowSteps has to end the pulse as soon as a way is asked for.
        pulse = Run(steps->Pulse());
        leash = &field.Add<Leash>(grid.CellWidth);
        hero = &field.Add<Token>({HeroTag, {HeroFace()}, grid.CellWidth});
        for (const SimPerson* vet : data.VetArray) {
            // Added in the order of VetArray; Show pairs each token with the catcher of the same
            // index, so both lists must agree in order and length.
            vets.push_back(&field.Add<Token>({SignOf("boardVet"), {FaceOf(*vet)}, grid.CellWidth}));
        }
        // An empty piece that carries three layers. The face is added between the back and the
        // front of the cone, so that it looks out of it.
        cone = &field.Add<Piece>({});
        cone->Add<Piece>({.Pictures = Art("boardConeBack"), .Size = grid.Square(2.4f)});
        cone->Add<Piece>({.Pictures = {HeroFace()}, .Size = grid.Square(1.25f)});
        cone->Add<Piece>({.Pictures = Art("boardConeFront"), .Size = grid.Square(2.4f)});

        Attach<MiniGameSwipeNavigation>(Steering());
    }

private:
    void AddCounters(Node& field) {
        const auto add = [&](const std::string& picture, Vec2 place) {
            AddScenery(field, "kv9_escapeVet" + picture, grid.At(place), grid.Square(CellPicture));
        };
        for (const Cell cell : maze.FullWalls) add("Wall", PlaceOf(cell));
        // Looking only right and down finds every pair of neighbouring walls once. The join is
        // centred on the edge between them, half a cell on.
        for (const auto& [join, way] : {std::pair("JoinRight", DIRECTION::RIGHT), {"JoinDown", DIRECTION::DOWN}}) {
            for (const Cell cell : maze.FullWalls) {
                if (maze.FullWallExists(Neighbour(cell, way))) add(join, PlaceOf(cell) + WayOf(way) * 0.5f);
            }
        }
        // Every fourth wall carries a thing, and the eight pictures take turns: wall 0 has number
        // 0, wall 4 number 1, and wall 32 starts again with 0.
        for (size_t i = 0; i < maze.FullWalls.size(); i += 4) {
            add("Thing" + std::to_string(i / 4 % ThingsOnCounters), PlaceOf(maze.FullWalls[i]));
        }
    }

    // It rocks to one side in one cell and to the other in the next.
    Vec2 Place(Token& token, const Glide& step) const {
        const float now = chase.Time() + game.Ahead() * MiniGameRules::StepSeconds;
        // A step to a neighbouring cell changes column plus row by one, so the side flips with
        // each. The sine brings the lean back to 0 on arrival.
        const float part = step.Part(now), side = (step.To.Column + step.To.Row) % 2 == 0 ? 5 : -5;
        const Vec2 place = grid.At(step.At(now));
        token.MoveTo(place);
        token.Rotation = part < 1 ? side * std::sin(part * std::numbers::pi_v<float>) : 0;
        return place;
    }

    void Show() override {
        const Glide& step = chase.Hero().Step;
        const Vec2 place = Place(*hero, step);
        const bool isCaught = game.IsOver() && !game.IsWon();
        // The cone has a face of its own, so the token and the leash give way to it when the hero
        // is caught.
        hero->SetShown(!isCaught);
        leash->Trail(place, isCaught ? std::nullopt : chase.Hero().Direction);
        rays->Shown = step.To == maze.Exit.Spot || step.To == maze.Outside();
        ShowSteps(place);
        for (size_t i = 0; i < vets.size(); i++) {
            const VetChase::Runner& catcher = chase.Catchers()[i];
            // A vet that calls out is a fifth larger for 0.2 seconds.
            const float size = game.CalledOutAt(i) && game.Time() < *game.CalledOutAt(i) + 0.2f ? 1.2f : 1;
            Place(*vets[i], catcher.Step);
            // A negative width mirrors the token, so the face as loaded is the one for looking
            // left.
            vets[i]->Scale = {catcher.FacesRight ? -size : size, size};
        }
        cone->MoveTo(place);
        cone->Scale.x = cone->Scale.y = isCaught ? 0.5f + Progress(game.TimeSinceOver(), 0.15f) / 2 : 1;
        for (Piece* part : cone->AllBelow<Piece>()) part->Shown = isCaught;
    }

    // Before the start every open way, then the turn that has been asked for.
    void ShowSteps(Vec2 place) {
        // The pulse may be cut off in mid-swell, and the scale is then put back by hand. This runs
        // again on each call while there is a wish.
        if (chase.Wish()) {
            pulse.Stop();
            steps->Scale = {1, 1};
        }
        steps->Mark(place, [this](DIRECTION way) {
            if (!chase.Wish()) return maze.CanStep(maze.PlayerSpot, way);
            // The arrow stays while the turn is wanted but not yet taken, and goes once the hero
            // runs that way.
            return !game.IsOver() && way == chase.Wish() && way != chase.Hero().Direction;
        });
    }

    const Maze& maze = game.Board();
    const VetChase& chase = game.Chase();
    // Members are initialised in the order they are declared, so the grid has to stay below the
    // maze that it measures. All three are ready before the constructor's body lays out the room.
    const BoardGrid grid = BoardGrid::Around({571, 680}, maze, game.CellWidth());
    Piece *rays, *cone;
    StepMarks* steps;
    StepHandle pulse;
    Leash* leash;
    Token* hero;
    std::vector<Token*> vets;
};

// Ties the scenario to this view at start-up.
const MiniGames::Entry entry({SCENARIO_MINI_GAME::ESCAPE_VET}, MiniGames::Make<MiniGameEscapeVet>);

}  // namespace
}  // namespace Tavrine
