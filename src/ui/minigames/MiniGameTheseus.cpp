// GuardMaze, with barbed wire in the shelter and shelves in the pet store.
#include <cmath>
#include <numbers>

#include "emoji/EmojiPictures.h"
#include "minigames/GuardMaze.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoButton.h"
#include "ui/minigames/BoardPieces.h"
#include "ui/minigames/MiniGameNavigation.h"
#include "ui/minigames/MiniGameView.h"

namespace Tavrine {
namespace {

using namespace Engine;

// Picture names for one place. Wall is only the start of a name: AddBoard() appends the name of
// the side that the wall is on.
struct Setting {
    const char *Field, *LightTile, *DarkTile, *Wall, *Guard;
};
constexpr Setting Shelter = {"kv9_mazeShelter", "TheseusLightTile", "TheseusDarkTile", "SpotBarbedWire", "boardGuard"};
constexpr Setting Store = {"kv9_mazeStore", "kv9_mazeStoreLightTile", "kv9_mazeStoreDarkTile", "kv9_mazeShelf",
                           "boardClerk"};

constexpr float RowWidth = 942, PadTop = 990;
constexpr Vec2 FieldSize = {1142, 960};  // it is wider than its row
constexpr float PieceSize = 0.8f;        // so that the walls show

// Finds the largest cell, up to 150, with which the maze, the cell beyond its exit and half a cell
// to spare fit into 860 by 720. Multiplying the exit's direction by itself drops its sign, so an
// exit to the left takes as much room as one to the right. With 5 columns, 4 rows and an exit at
// the side that is 6.5 by 4.5 cells: 860 / 6.5 is about 132 and 720 / 4.5 is 160, so the width
// decides.
BoardGrid GridFor(const Maze& maze) {
    const Vec2 exit = WayOf(maze.Exit.Direction);
    const Vec2 cells = PlaceOf({maze.Columns, maze.Rows}) + exit * exit + Vec2{0.5f, 0.5f};
    return BoardGrid::Around({571, 574}, maze, std::min({150.0f, 860 / cells.x, 720 / cells.y}));
}

class MiniGameTheseus final : public MiniGameViewOf<GuardMaze> {
public:
    MiniGameTheseus(Node& room, Scenario& card) : MiniGameViewOf(room, card, {RowWidth, PadTop + RowWidth / 3}) {
        // Both other kinds registered below, THESEUS and ESCAPE_SHELTER, get the shelter.
        const Setting& setting = kind == SCENARIO_MINI_GAME::ESCAPE_PET_STORE ? Store : Shelter;
        Node& field = AddGround(*this, setting.Field, 0, FieldSize);
        AddBoard(field, setting);

        const float width = PieceSize * grid.CellWidth;
        const PicturePtr guardsFace =
            data.GuardPerson ? FaceOf(*data.GuardPerson) : EmojiHub::ImageForEmojiString(data.GuardEmojiString);
        steps = &field.Add<StepMarks>(grid.CellWidth);
        leash = &field.Add<Leash>(width);
        hero = &field.Add<Token>({HeroTag, {HeroFace()}, width});
        net = &field.Add<Net>(width);
        guard = &field.Add<Token>({SignOf(setting.Guard), {guardsFace}, width});

        // The pad steers the rules through Steering(), not through ArrowPressed(), which is the
        // way of the keyboard.
        pad = &Add<MiniGameNavigation>({.Top = PadTop, .Width = RowWidth, .ButtonActivated = Steering()});
        giveUp = &Add<TuvoButton>(
            {.Look = RoundBox(BottomRight((RowWidth - FieldSize.x) / 2, 0, 210, 84), UITheme::Paint("line"), 42),
             .OnClickMethod = [this] { game.GiveUp(); },
             .Radius = 42});
        giveUp->Solid = true;
        giveUp->Add<Label>(
            {.Rect = Fill(),
             .Text = "Give up",
             .Style = {
                 .Font = FontsEnum::Bold, .Size = 40, .Colour = UITheme::ColorForItem(THEME_COLOR::ALERT_TITLE_TEXT)}});
    }

private:
    void AddBoard(Node& field, const Setting& setting) {
        for (int index = 0; index < maze.Columns * maze.Rows; index++) {
            // Cells are counted row by row: with 5 columns, index 7 is column 2, row 1. Their sum,
            // 3, is odd, so that tile is dark.
            const Cell cell = {index % maze.Columns, index / maze.Columns};
            const char* tile = (cell.Column + cell.Row) % 2 == 0 ? setting.LightTile : setting.DarkTile;
            // One unit more than the cell each way makes neighbouring tiles overlap, so that no
            // seam shows between them.
            AddScenery(field, tile, grid.At(cell), grid.Square(1) + Vec2{1, 1});
        }
        for (Piece*& print : prints) {
            print = &field.Add<Piece>({.Pictures = Art("boardBoots"), .Size = grid.Square(CellPicture)});
        }
        rays = &AddBorderAndExit(field, maze, grid);
        for (const auto& [cell, side] : maze.Walls) {
            AddScenery(field, setting.Wall + std::string(NameOfSide(side)), grid.At(cell), grid.Square(CellPicture));
        }
    }

    // OnKey() calls this only while the game takes input, so the pad doesn't light up for a key
    // that is ignored.
    void ArrowPressed(DIRECTION direction) override {
        pad->ShowPressed(direction);
        game.Steer(direction);
    }

    void Show() override {
        const Cell spot = game.Hero().To;
        const GuardMaze::Refusal& refusal = game.LastRefusal();
        const float nudged = Progress(game.Time() - refusal.At, GuardMaze::NudgeSeconds);
        // A refused step pushes the hero a tenth of a cell towards the obstacle and back: the sine
        // is 0 at the start, 1 halfway and 0 again at the end. The push is in cells, so it is
        // added before grid.At() turns the place into units.
        const float nudge = nudged < 1 ? 0.1f * std::sin(nudged * std::numbers::pi_v<float>) : 0;
        const Vec2 place = grid.At(game.Hero().At(game.Time()) + WayOf(refusal.Direction) * nudge);
        hero->MoveTo(place);
        leash->Trail(place, game.HerosLastStep());
        steps->Mark(grid.At(spot), [&](DIRECTION way) {
            return game.IsHerosTurn() && (maze.CanStep(spot, way) || maze.IsExit(spot, way));
        });
        rays->Shown = spot == maze.Exit.Spot || spot == maze.Outside();
        ShowGuard();
        pad->DisableAllButtons(!game.IsHerosTurn());
        giveUp->SetDisabled(!game.IsHerosTurn());
    }

    void ShowGuard() {
        const Glide& step = game.Guard();
        Vec2 place = step.At(game.Time());
        // A step within one column leaves the scale alone, so the guard keeps facing the way he
        // last went.
        if (step.From.Column != step.To.Column) guard->Scale.x = step.To.Column > step.From.Column ? -1 : 1;
        if (data.EscapeOutcome == ESCAPE_OUTCOME::FAIL) {  // he steps back from his net
            // The net has to drop before place is changed, or it would move along with the guard.
            // Scale.x is -1 after a step to the right, so he then backs off to the left, by up to
            // 0.7 of a cell.
            net->Drop(grid.At(place), game.TimeSinceOver());
            place.x += 0.7f * guard->Scale.x * Progress(game.TimeSinceOver(), 0.15f);
        }
        guard->MoveTo(grid.At(place));

        for (size_t i = 0; i < prints.size(); i++) {
            prints[i]->Shown = i < game.Footprints().size();
            // There may be fewer footprints than pieces; going on here keeps the index below
            // within the list.
            if (!prints[i]->Shown) continue;
            prints[i]->MoveTo(grid.At(game.Footprints()[i].Spot));
            prints[i]->Rotation = AngleOf(game.Footprints()[i].Direction);
        }
    }

    // Members are set up in the order of their declaration, after the base has built the game:
    // maze needs game, and grid needs maze, so these two lines can't change places.
    const Maze& maze = game.Board();
    const BoardGrid grid = GridFor(maze);
    std::array<Piece*, 2> prints;
    Piece* rays;
    StepMarks* steps;
    Leash* leash;
    Token *hero, *guard;
    Net* net;
    MiniGameNavigation* pad;
    TuvoButton* giveUp;
};

const MiniGames::Entry entry({SCENARIO_MINI_GAME::THESEUS, SCENARIO_MINI_GAME::ESCAPE_SHELTER,
                              SCENARIO_MINI_GAME::ESCAPE_PET_STORE},
                             MiniGames::Make<MiniGameTheseus>);

}  // namespace
}  // namespace Tavrine
