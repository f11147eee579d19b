// Riot, in the shelter: a protest march on one leash, while the cages round it open.
#include <cmath>
#include <numbers>

#include "minigames/Riot.h"
#include "ui/kit/UIImageHub.h"
#include "ui/minigames/BoardPieces.h"
#include "ui/minigames/MiniGameNavigation.h"
#include "ui/minigames/MiniGameView.h"

namespace Tavrine {
namespace {

using namespace Engine;

constexpr Vec2 FieldSize = {1142, 1090}, FloorCorner = {123, 33}, CageSize = {85, 95};
constexpr float FieldTop = 90, FloorWidth = 896, HeroSize = 1.1f;
constexpr int Cages = 16, PlacardEvery = 3;
constexpr TokenKind Follower = {"riotFollower", 0.78f}, Loose = {"riotLoose", 0.84f};

// Swings between -1 and 1.
float Swing(float time, float seconds) {
    // One full swing takes the given number of seconds: with 1.2 it is at 1 after 0.3 and back at
    // 0 after 0.6.
    return std::sin(2 * std::numbers::pi_v<float> * time / seconds);
}

std::vector<PicturePtr> ThreeOf(const std::string& name) {
    return {Art(name + "0")[0], Art(name + "1")[0], Art(name + "2")[0]};
}

class MiniGameSnake final : public MiniGameViewOf<Riot> {
public:
    MiniGameSnake(Node& room, Scenario& card)
        : MiniGameViewOf(room, card, FieldSize + Vec2{0, FieldTop + HintGap + HintHeight}) {
        // Recruits and figures name an animal or employee by number, and that number is used as a
        // frame in these lists. They must keep the order of the data, and they must be filled
        // before AddMarch, which hands them to the tokens and counts the ranks by them.
        for (const SimSuperPet* animal : data.SuperPetArray) animalFaces.push_back(FaceOf(*animal));
        for (const SimPerson* employee : data.EmployeeArray) staffFaces.push_back(FaceOf(*employee));

        AddSteeringHint(*this, FieldTop + FieldSize.y + HintGap);
        Node& field = AddGround(*this, "kv9_riotBackground", FieldTop, FieldSize);
        const Vec2 floor = {FloorWidth, FloorWidth};
        // The picture is chosen by the grid's size, so each size that the game can have needs a
        // floor picture of its own.
        AddScenery(field, "kv9_riotFloor" + std::to_string(game.GridSize()), FloorCorner + floor * 0.5f, floor);
        for (int i = 0; i < Cages; i++) {  // in the order in which they open
            cages.push_back(&field.Add<Piece>({.Pictures = {Art("riotCageShut")[0], Art("riotCageOpen")[0]},
                                               .Size = CageSize,
                                               .At = {i % 2 == 0 ? 6.0f : 1051, 40 + 111.0f * ((Cages - 1 - i) / 2)},
                                               .Hinge = {0, 0}}));
        }
        AddMarch(field);
        status = &AddStatus(0);
        Attach<MiniGameSwipeNavigation>(Steering());
    }

private:
    // One for each place in the march, with the employee whom it will fight. The hero is the first.
    struct Rank {
        Piece *Link, *Placard, *Dust;
        Token *Animal, *Employee;
    };

    // Everybody is there from the start, unseen, layer by layer.
    void AddMarch(Node& field) {
        const float g = grid.CellWidth;
        // Sizes are given in cells, so the pieces fit whatever the size of the grid.
        const auto add = [&](std::vector<PicturePtr> pictures, Vec2 cells, Vec2 hinge = {0.5f, 0.5f}) {
            return &field.Add<Piece>(
                {.Pictures = std::move(pictures), .Size = cells * g, .Hinge = hinge, .Shown = false});
        };
        // One rank more than there are animals, because the hero takes rank 0. Animal number n of
        // the march is therefore Recruits()[n - 1].
        ranks.resize(animalFaces.size() + 1);
        highlight = add({UIImageHub::ImageForString("SnakeHighlight")}, {2, 2});
        highlight->MoveTo(grid.At(game.Line().front()));
        // Each kind of piece has a loop of its own. If a rank were added whole, its link and dust
        // would lie over the animals of the ranks before it.
        for (Rank& rank : ranks) rank.Link = add(Art("riotLink"), {1, 0.2f});
        leash = &field.Add<Leash>(g);
        for (Rank& rank : ranks) rank.Placard = add(ThreeOf("riotPlacard"), {0.8f, 1}, {0.5f, 1});
        for (Rank& rank : ranks) rank.Dust = add(ThreeOf("riotDust"), {2.4f, 2.4f});
        // Rank 0 is left out here. The hero is added further down, in front of his followers and
        // of the step marks.
        for (size_t i = 1; i < ranks.size(); i++) ranks[i].Animal = &field.Add<Token>({Follower, animalFaces, g});
        loose = &field.Add<Token>({Loose, animalFaces, g});
        steps = &field.Add<StepMarks>(HeroSize * g);
        ranks[0].Animal = &field.Add<Token>({HeroTag, {HeroFace()}, HeroSize * g});
        net = &field.Add<Net>(HeroSize * g);
        for (Rank& rank : ranks) rank.Employee = &field.Add<Token>({SignOf("boardGuard"), staffFaces, g});
    }

    void Show() override {
        const size_t count = game.Recruits().size(), needed = data.SuperPetArray.size();
        status->Text = "Animals recruited: " + std::to_string(count) + "/" + std::to_string(needed);
        // Spreads the 16 cages over the animals needed, without rounding. With 5 needed, the first
        // recruit opens 3 cages, as 3 * 5 <= 16, and the fifth opens the last one.
        for (size_t i = 0; i < cages.size(); i++) cages[i]->Frame = (i + 1) * needed <= count * Cages;
        highlight->Shown = !game.Heading();

        loose->SetShown(game.LooseAnimal().has_value());
        if (const std::optional<Riot::Figure>& animal = game.LooseAnimal()) {
            loose->MoveTo(grid.At(animal->Spot));
            loose->Face.Frame = animal->Who;
            // Only the ground turns, once in 6 seconds, so the face stays upright.
            loose->Ground.Rotation = -360 * game.Time() / 6;
        }
        // The order matters: ShowClash moves tokens that the two calls before it have just placed,
        // and ShowEnds then moves the hero if he has crashed.
        for (size_t i = 0; i < ranks.size(); i++) {
            ShowMarcher(i);
            ShowEmployee(i);
            if (game.IsFighting(i)) ShowClash(i);
        }
        ShowEnds();
    }

    void ShowMarcher(size_t number) {
        const Rank& rank = ranks[number];
        // Rank 0 is there from the start. After a win the animals remain, but their links and
        // placards go.
        const bool isThere = number <= game.Recruits().size(), follows = isThere && number > 0 && !game.IsWon();
        rank.Animal->SetShown(isThere);
        rank.Link->Shown = follows;
        // Every third follower carries a placard, beginning with number 2. Numbers 2, 5 and 8 get
        // frames 0, 1 and 2 below, and 11 starts again with 0.
        rank.Placard->Shown = follows && number % PlacardEvery == 2;
        if (!isThere) return;
        const Vec2 place = game.PlaceOfMarcher(number);
        rank.Animal->MoveTo(grid.At(place));
        if (number > 0) rank.Animal->Face.Frame = game.Recruits()[number - 1];
        if (!follows) return;

        const Vec2 ahead = game.PlaceOfMarcher(number - 1), way = ahead - place;
        rank.Link->MoveTo(grid.At(Between(place, ahead, 0.5f)));
        // On the grid y grows downwards, so it is negated for the angle. A marcher with the next
        // one straight above has way {0, -1}, and the link turns by 90 degrees.
        rank.Link->Rotation = std::atan2(-way.y, way.x) * 180 / std::numbers::pi_v<float>;
        rank.Placard->Frame = number / PlacardEvery % 3;
        rank.Placard->MoveTo(grid.At(place + Vec2{0.25f, -0.1f}));
        // Leans between -26 and -14 degrees. The number shifts the swing, so that neighbouring
        // placards do not move together.
        rank.Placard->Rotation = -20 + 6 * Swing(game.Time() + 0.3f * number, 1.2f);
    }

    void ShowEmployee(size_t number) {
        Token& token = *ranks[number].Employee;
        token.SetShown(number < game.Employees().size());
        // SetShown has just set this, so an employee who is not in the game yet is never looked up
        // in the list.
        if (!token.Face.Shown) return;
        const Riot::Figure& employee = game.Employees()[number];
        token.Face.Frame = employee.Who;
        token.MoveTo(grid.At(game.PlaceOfEmployee(number)));
        // Pops up from 0.3 of the full size within 0.15 seconds of appearing.
        token.Scale.x = token.Scale.y = 0.3f + 0.7f * Progress(game.Time() - employee.Since, 0.15f);
    }

    // A cloud of dust with the two bare faces on its upper edge.
    void ShowClash(size_t number) {
        const Rank& rank = ranks[number];
        const Vec2 place = game.PlaceOfMarcher(number);
        // The number shifts the time, so that several fights do not run in step.
        const float time = game.TimeSinceOver() + 0.13f * number;
        rank.Dust->Shown = true;
        rank.Dust->MoveTo(grid.At(place));
        rank.Dust->Frame = static_cast<int>(time / 0.1f) % 3;
        // The employee goes to the left and the animal to the right. The side also turns their
        // swings round, so they rock against each other.
        for (const auto& [token, side] : {std::pair(rank.Employee, -1.0f), {rank.Animal, 1.0f}}) {
            token->Ground.Shown = false;
            token->MoveTo(grid.At(place + Vec2{0.45f * side, -0.45f}));
            token->Rotation = 20 * side * Swing(time, 0.3f);
        }
    }

    // The step ahead of the hero, the leash behind the last, and what stopped them.
    void ShowEnds() {
        const size_t last = game.Recruits().size();
        const Cell tail = game.Line().back();
        std::optional<DIRECTION> trail = game.Heading();
        for (const DIRECTION way : DIRECTIONS) {
            // Finds which way the last cell of the line has its neighbour in the march. With only
            // one cell there is no such neighbour, the size check keeps the look back within the
            // line, and the hero's heading is used.
            if (game.Line().size() > 1 && Neighbour(tail, way) == game.Line().end()[-2]) trail = way;
        }
        leash->Trail(grid.At(game.PlaceOfMarcher(last)), game.IsWon() ? std::nullopt : trail);

        const Vec2 head = game.PlaceOfMarcher(0);
        // A wish to go straight back is not marked. The mark stays on the present heading instead.
        const bool turnsBack = game.Wish() && Opposite(*game.Wish()) == game.Heading();
        const std::optional<DIRECTION> next = turnsBack ? game.Heading() : game.Wish();
        steps->Mark(grid.At(head), [&](DIRECTION way) { return !game.IsOver() && way == next; });
        if (game.Result() == SNAKE_RESULT::LOSE_CAUGHT) net->Drop(grid.At(head), game.TimeSinceOver());
        if (game.Result() == SNAKE_RESULT::LOSE_CRASH) {
            const float bump = Progress(game.TimeSinceOver(), 0.06f);
            // Crashing needs a heading, which is read here without a check. The hero is pushed a
            // quarter of a cell forward within 0.06 seconds, each time from the place in the game,
            // so the push does not add up over frames.
            ranks[0].Animal->MoveTo(grid.At(head + WayOf(*game.Heading()) * (0.25f * bump)));
            ranks[0].Animal->Rotation = 20 * bump;
        }
    }

    // Must stay above grid, since members are set up in the order of their declaration and grid
    // uses it. Both are ready before the constructor's body calls AddMarch.
    const float cellWidth = FloorWidth / game.GridSize();
    // The corner is moved by half a cell, so At gives the middle of a cell. On a grid of 8 a cell
    // is 112 wide, and the first middle lies at 179, 89.
    const BoardGrid grid = {FloorCorner + Vec2{cellWidth, cellWidth} * 0.5f, cellWidth};
    std::vector<PicturePtr> animalFaces, staffFaces;
    std::vector<Piece*> cages;
    std::vector<Rank> ranks;
    Piece* highlight;
    Leash* leash;
    Token* loose;
    StepMarks* steps;
    Net* net;
    Label* status;
};

// Both riots are played with this one view, and what differs comes from the scenario and its game.
const MiniGames::Entry entry({SCENARIO_MINI_GAME::RIOT, SCENARIO_MINI_GAME::SECOND_RIOT},
                             MiniGames::Make<MiniGameSnake>);

}  // namespace
}  // namespace Tavrine
