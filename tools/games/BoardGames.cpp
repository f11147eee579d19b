// Players for the five games on boards.
#include <deque>
#include <map>
#include <set>

#include "GameSample.h"
#include "core/GameManager.h"
#include "minigames/EscapeVet.h"
#include "minigames/GuardMaze.h"
#include "minigames/MemoryCards.h"
#include "minigames/Riot.h"
#include "minigames/ShellGame.h"
#include "world/habitats/HabitatSteps.h"
#include "world/life/Life.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimPlace.h"

namespace Tavrine {
namespace {

using namespace PersonAndPetGenerator;

constexpr float BetweenFlashes = 0.9f;  // of the card, after the hero is caught

Pool& Objects() {
    return GameManager::Inst().Life->Objects;
}
// Needs a current life with at least one place.
SimPlace& Town() {
    return *GameManager::Inst().Life->AllPlacesArray.front();
}
SimPerson* Employee() {
    return GenerateEmployeeForHabitatInPlace(Objects(), HABITAT::SHELTER, Town());
}

// ---- Walking

struct Reached {
    Cell Spot;
    int Steps;
    // The way taken from the start to get here. For the start itself it has no meaning.
    DIRECTION First;
};

// The cells that can be walked to, the nearest first.
std::vector<Reached> Walk(Cell start, const std::function<bool(Cell from, DIRECTION way)>& canStep) {
    // A breadth-first search in which one list is both the queue and the record of cells seen. New
    // cells go to the end, so Steps never falls along it. The start is in it even if it isn't
    // free. canStep has to refuse ways off the board, or the search would never end.
    std::vector<Reached> reached = {{start, 0, {}}};
    for (size_t i = 0; i < reached.size(); i++) {
        // Copies, not references, because push_back below may move the whole list.
        const auto [from, steps, first] = reached[i];
        for (const DIRECTION way : DIRECTIONS) {
            const Cell to = Neighbour(from, way);
            if (!canStep(from, way) || std::ranges::count(reached, to, &Reached::Spot) > 0) continue;
            // A neighbour of the start notes its own way and every later cell inherits it, so a
            // caller can steer by First without tracing the path back.
            reached.push_back({to, steps + 1, steps == 0 ? way : first});
        }
    }
    return reached;
}

// Distinct as long as columns stay within 0 to 15: row 2, column 5 gives 37, but a column 16 would
// pass for column 0 of the next row.
int KeyOf(Cell cell) {
    return cell.Row * 16 + cell.Column;
}

// ---- Memory

// Turns the first card that is left, and then one that is like it, or one that is not.
GamePlayer Rememberer(bool remembers) {
    return PlayerOf<MemoryCards>([remembers](MemoryCards& game) {
        const std::vector<MemoryCards::Card>& cards = game.Cards();
        const auto first = std::ranges::find_if(cards, [](const auto& card) { return !card.ClearedAt; });
        if (!game.TakesATurn()) return;
        // A pair takes two looks: the first turns the card, the next finds it revealed and
        // searches behind it. With A B A, one who remembers turns the third card, and one who
        // doesn't turns the second. Nothing before `first` needs a look, as those cards are
        // cleared.
        const auto next = !first->Revealed ? first : std::find_if(first + 1, cards.end(), [&](const auto& card) {
            return !card.ClearedAt && (card.Type == first->Type) == remembers;
        });
        game.Turn(static_cast<int>(next - cards.begin()));
    });
}

// Constructing an Entry before main puts the sample on the list of GameSample.cpp. There is no
// life yet at that time, so persons and animals are made only when Data is called.
const GameSample::Entry memory(
    {.Name = "memory",
     .Kind = SCENARIO_MINI_GAME::MEMORY,
     .Title = "Concentration",
     .Body = "Tap two like cards to clear them.\n\nClear all of the cards to remember the way!",
     .Data = Level<MemoryCards::Data, 5>,
     .Winner = Rememberer(true),
     .Loser = Rememberer(false),
     .PlayPictureAfter = 8,
     .EndPictureAfter = 0.5f});

// ---- The guard's maze

// Searches all that can happen for the shortest way out, or for the shortest way into the guard's arms.
GamePlayer MazeWalker(bool escapes) {
    return PlayerOf<GuardMaze>([escapes](GuardMaze& game) {
        if (!game.IsHerosTurn()) return;
        struct Position {
            Cell Hero, Guard;
            // Empty only for the position the search starts from; later ones hand on the step that
            // began their path.
            std::optional<DIRECTION> First;
        };
        const Maze& maze = game.Board();
        // Pairs of hero and guard that were queued before. Without them the hero could pace to and
        // fro in the search for ever.
        std::set<std::pair<int, int>> seen;
        for (std::deque<Position> open = {{game.Hero().To, game.Guard().To}}; !open.empty(); open.pop_front()) {
            for (const DIRECTION way : DIRECTIONS) {
                // Stays valid through the push_back below, since a deque doesn't move its elements
                // when it grows at an end.
                const Position& now = open.front();
                Position next = {Neighbour(now.Hero, way), now.Guard, now.First.value_or(way)};
                // Tested before the guard's answer, because leaving the maze ends the game at once
                // in this search, and before CanStep, so that the exit needn't count as a step
                // within the maze.
                if (escapes && maze.IsExit(now.Hero, way)) return game.Steer(*next.First);
                if (!maze.CanStep(now.Hero, way)) continue;
                // The guard answers each move with up to two steps, the second from where the
                // first took him. No answer means that he stays.
                for (int step = 0; step < 2; step++) {
                    const std::optional<DIRECTION> answer = GuardMaze::GuardsStep(maze, next.Guard, next.Hero);
                    if (answer) next.Guard = Neighbour(next.Guard, *answer);
                }
                // Being caught is the goal of the loser; for the winner, the next test drops such
                // a position. If the search runs dry, nothing is steered.
                if (next.Hero == next.Guard && !escapes) return game.Steer(*next.First);
                if (next.Hero != next.Guard && seen.insert({KeyOf(next.Hero), KeyOf(next.Guard)}).second) {
                    open.push_back(next);
                }
            }
        }
    });
}

// The difficulty is a template argument because Data is a plain function pointer, which a lambda
// with captures can't become.
template <int Difficulty>
GameSample GuardedBy(const char* name, SCENARIO_MINI_GAME kind) {
    return {.Name = name,
            .Kind = kind,
            .Title = "Escape",
            .Body =
                "Gus moves twice for every move you make! He will only make moves toward you and will try to walk "
                "horizontally first.",
            .Data = []() -> std::shared_ptr<MiniGameRecord> {
                const auto data = std::make_shared<GuardMaze::Data>();
                data->Difficulty = Difficulty;
                data->GuardPerson = Employee();
                return data;
            },
            .Winner = MazeWalker(true),
            .Loser = MazeWalker(false),
            .PlayPictureAfter = 0.6f,
            .EndPictureAfter = BetweenFlashes};
}

const GameSample::Entry shelter(GuardedBy<2>("shelter-maze", SCENARIO_MINI_GAME::ESCAPE_SHELTER));
const GameSample::Entry store(GuardedBy<5>("store-maze", SCENARIO_MINI_GAME::ESCAPE_PET_STORE));

// ---- The vet

// What comes of taking that way at the next cell, up to the moment after the hero has set off or has got out.
VetChase After(VetChase chase, DIRECTION way, const Maze& maze, const VetChase::Dice& dice) {
    // Works on a copy of the chase, so the caller can try several ways from the same moment.
    const Cell goal = chase.Hero().Step.To;
    // The way must be open, as WayOut makes sure: the loop below waits for the hero to head for
    // another cell. A target outside the maze doesn't count, so on the way out it runs on until
    // there is a result.
    chase.Steer(way, dice);
    while (!chase.Result() && (chase.Hero().Step.To == goal || !maze.Has(chase.Hero().Step.To))) chase.Step(dice);
    for (int step = 0; step < 2; step++) chase.Step(dice);
    return chase;
}

// Tries out the ways that look shortest until one leads through the door, and returns how that one begins.
std::optional<DIRECTION> WayOut(const VetChase& now, const Maze& maze) {
    std::map<int, int> toDoor;
    const auto isOpen = [&](Cell from, DIRECTION way) { return maze.CanStep(from, way); };
    // Walking from the door gives the distance of every cell in a single search.
    for (const Reached& cell : Walk(maze.Exit.Spot, isOpen)) toDoor[KeyOf(cell.Spot)] = cell.Steps;

    // The tries still open, the most promising first, by cells left to the door plus the time of
    // the chase: 3 cells at time 6.5 come before 5 cells at time 5. Equal sums can occur, hence a
    // multimap.
    std::multimap<float, std::pair<VetChase, std::optional<DIRECTION>>> open = {{0, {now, {}}}};
    // The start of the latest try that didn't end in a capture. It is the answer when 400 tries
    // find no way out, and stays empty if every way ends badly at once.
    std::optional<DIRECTION> lasting;
    // Begun anew for each call, so the search draws nothing from the game's own dice.
    const VetChase::Dice dice = SeededDice(1);
    for (int tries = 0; tries < 400 && !open.empty(); tries++) {
        const auto [chase, first] = open.extract(open.begin()).mapped();
        const Cell spot = chase.Hero().Step.To;
        for (const DIRECTION way : DIRECTIONS) {
            if (!maze.CanStep(spot, way) && !maze.IsExit(spot, way)) continue;
            const VetChase next = After(chase, way, maze, dice);
            if (next.Result() == ESCAPE_VET_RESULT::ESCAPE) return first.value_or(way);
            if (next.Result()) continue;
            lasting = first.value_or(way);
            open.insert({toDoor[KeyOf(next.Hero().Step.To)] + next.Time(), {next, lasting}});
        }
    }
    return lasting;
}

// Thinks once on the way to each cell.
GamePlayer VetDodger() {
    return PlayerOf<EscapeVet>([thoughtFor = Cell{-1, -1}](EscapeVet& game) mutable {
        const Glide& step = game.Chase().Hero().Step;
        // The exchange has to come last: it marks the cell as thought about, which must not happen
        // before the hero has covered 0.6 of the way there. No cell equals the initial -1, -1, so
        // the first one gets its thought too.
        if (game.IsOver() || step.Part(game.Chase().Time()) < 0.6f || std::exchange(thoughtFor, step.To) == step.To)
            return;
        if (const std::optional<DIRECTION> way = WayOut(game.Chase(), game.Board())) game.Steer(*way);
    });
}

// Not five: nobody can foresee the fifth, and the winner has to win.
std::shared_ptr<MiniGameRecord> FourVets() {
    const auto data = std::make_shared<EscapeVet::Data>();
    for (int i = 0; i < 4; i++)
        data->VetArray.push_back(GenerateVeterinarianAtCompanyAndPlace(Objects(), nullptr, Town()));
    return data;
}

const GameSample::Entry vet(
    {.Name = "vet",
     .Kind = SCENARIO_MINI_GAME::ESCAPE_VET,
     .Title = "Escape",
     .Body = "Escape from Dr. Osei's office without being caught!\n\nSwipe to change directions!",
     .Data = FourVets,
     .Winner = VetDodger(),
     .Loser = [](MiniGameRules& game) { game.Steer(DIRECTION::UP); },
     .PlayPictureAfter = 1.5f,
     .EndPictureAfter = BetweenFlashes});

// ---- The riot

// Takes the shortest way to the loose animal that leaves the march room to go on.
void Recruit(Riot& game) {
    const auto isFree = [&](Cell from, DIRECTION way) {
        const Cell to = Neighbour(from, way);
        return game.IsOnBoard(to) && std::ranges::count(game.Line(), to) == 0 &&
               std::ranges::count(game.Employees(), to, &Riot::Figure::Spot) == 0;
    };
    std::optional<std::pair<int, DIRECTION>> best;
    for (const DIRECTION way : DIRECTIONS) {
        if (game.IsOver() || !isFree(game.Line().front(), way)) continue;
        const std::vector<Reached> room = Walk(Neighbour(game.Line().front(), way), isFree);
        const auto animal = std::ranges::find(room, game.LooseAnimal()->Spot, &Reached::Spot);
        // Room counts first and distance second: 70 free cells with the animal 12 steps off give
        // 5988, 40 cells with it 2 steps off give 3998. Beyond 60 cells more room adds nothing,
        // and an animal out of reach counts as 99 steps.
        const int worth = 100 * std::min<int>(room.size(), 60) - (animal == room.end() ? 99 : animal->Steps);
        if (!best || worth > best->first) best = {worth, way};
    }
    // When every neighbour is blocked there is nothing to choose, and the march keeps its
    // direction.
    if (best) game.Steer(best->second);
}

// Thinks once for each cell. One that is careless marches into the first employee.
GamePlayer Ringleader(bool isCareless) {
    return PlayerOf<Riot>([isCareless, thoughtAt = Cell{-1, -1}](Riot& game) mutable {
        const Cell head = game.Line().front();
        if (std::exchange(thoughtAt, head) == head) return;
        // Until there is an employee to run into, the careless one plays like the winner.
        if (!isCareless || game.Employees().empty()) return Recruit(game);
        const Cell target = game.Employees().front().Spot;
        // Unlike isFree in Recruit this lets employees through, or the target could never be
        // reached.
        const auto isClear = [&](Cell from, DIRECTION way) {
            return game.IsOnBoard(Neighbour(from, way)) && std::ranges::count(game.Line(), Neighbour(from, way)) == 0;
        };
        for (const Reached& cell : Walk(head, isClear)) {
            if (cell.Spot == target) game.Steer(cell.First);
        }
    });
}

std::shared_ptr<MiniGameRecord> FullShelter() {
    const auto data = std::make_shared<Riot::Data>();
    data->GridSize = 12;
    data->AnimalsNeeded = 25;
    // Four persons fill ten places: the fifth entry is the first person again, and so on.
    for (int i = 0; i < 10; i++) data->EmployeeArray.push_back(i < 4 ? Employee() : data->EmployeeArray[i % 4]);
    const SimHabitat& shelter = *Town().GetAHabitatForType(HABITAT::SHELTER);
    for (int i = 0; i < data->AnimalsNeeded; i++) {
        // Eight animals are generated and then repeated, so entry 24 is the same as entry 0.
        data->SuperPetArray.push_back(i >= 8 ? data->SuperPetArray[i % 8]
                                             : GenerateRandomSuperPetOfTypeForHabitatInPlaceAndIsBaby(
                                                   HabitatSteps::MostlyHeroSpecies(), shelter, false, false));
    }
    return data;
}

const GameSample::Entry riot(
    {.Name = "riot",
     .Kind = SCENARIO_MINI_GAME::RIOT,
     .Title = "Riot",
     .Body = "Recruit as many animals as you can to join the riot! Don't run into the walls, the "
             "employees, or your chain of animals.\n\nSwipe to change directions!",
     .Data = FullShelter,
     .Winner = Ringleader(false),
     .Loser = Ringleader(true),
     .PlayPictureAfter = 33,
     .EndPictureAfter = BetweenFlashes,
     .FramesToMeasure = 4200});

// ---- The cans

GamePlayer Scavenger(int placesOff) {
    // An offset of 0 picks the can with the food and 1 the one after it; the remainder leads from
    // the last can back to the first.
    return PlayerOf<ShellGame>(
        [placesOff](ShellGame& game) { game.Choose((game.FishPlace() + placesOff) % ShellGame::Cans); });
}

const GameSample::Entry cans({.Name = "cans",
                              .Kind = SCENARIO_MINI_GAME::SCAVENGE,
                              .Title = "Scavenge",
                              .Body = "Tap the trash can that has the food!",
                              .Data = Level<ShellGame::Data, 5>,
                              .Winner = Scavenger(0),
                              .Loser = Scavenger(1),
                              .PlayPictureAfter = 5.2f,
                              .EndPictureAfter = 0.6f});

}  // namespace
}  // namespace Tavrine
