#include "minigames/Riot.h"

#include <stdexcept>

namespace Tavrine {

using Engine::Vec2;

namespace {

constexpr float MarchSeconds = 0.19f;  // for each cell

// How far from others somebody turns up, in parts of the board's width.
constexpr float FromAnimals = 0.4f, FromEmployees = 0.2f;
constexpr size_t FewRecruits = 5;  // until there are so many, nobody turns up at the wall

// The riot, in seconds.
constexpr float BetweenCharges = 0.075f, AnimalsCharge = 0.35f, EmployeesCharge = 0.5f, AfterTheLastClash = 1.5f;

constexpr bool IsATurn(DIRECTION from, DIRECTION to) {
    return to != from && to != Opposite(from);
}

}  // namespace

Riot::Riot(Data& data, Dice dice) : MiniGameRules(std::move(dice)), data(data) {
    if (data.SuperPetArray.empty() || data.EmployeeArray.empty()) throw std::invalid_argument("a riot takes two sides");
    line = {{GridSize() / 2, GridSize() / 2}};
    AddFood();
}

bool Riot::IsOnBoard(Cell cell) const {
    return std::min(cell.Column, cell.Row) >= 0 && std::max(cell.Column, cell.Row) < GridSize();
}

// ---- The march

// Two quick turns are made one after the other, which is how the march turns round in a narrow place.
void Riot::OnSteer(DIRECTION direction) {
    if (heading && IsATurn(*heading, *wish) && IsATurn(*wish, direction)) {
        laterWish = direction;
        return;
    }
    wish = direction;
    laterWish.reset();
    if (!heading) BeginStep(Time());
}

void Riot::OnStep() {
    if (!IsOver() && heading && Time() >= stepStart + MarchSeconds) FinishStep();
}

void Riot::BeginStep(float start) {
    if (Opposite(*wish) == heading) wish = heading;
    heading = wish;
    if (laterWish) wish = std::exchange(laterWish, {});
    const Cell target = Neighbour(line.front(), *heading);
    if (!IsOnBoard(target) || std::ranges::count(line, target) > 0) return End(SNAKE_RESULT::LOSE_CRASH);
    if (std::ranges::count(employees, target, &Figure::Spot) > 0) return End(SNAKE_RESULT::LOSE_CAUGHT);
    line.insert(line.begin(), target);
    stepStart = start;
}

// A recruit falls in behind the hero, and those behind it are back where they were.
void Riot::FinishStep() {
    const bool joins = loose && loose->Spot == line.front();
    if (joins) {
        Play(SOUND::HIGH_FIVE);
        recruits.insert(recruits.begin(), loose->Who);
        loose.reset();
        if (recruits.size() == data.SuperPetArray.size()) return End(SNAKE_RESULT::WIN);
    } else {
        line.pop_back();
    }
    BeginStep(stepStart + MarchSeconds);
    if (!joins || IsOver()) return;
    AddFood();
    if (2 * recruits.size() >= data.SuperPetArray.size() && employees.size() < data.EmployeeArray.size()) AddEmployee();
}

Vec2 Riot::PlaceOfMarcher(size_t number) const {
    if (number < Pairs()) return Charge(number, line[number], AnimalsCharge);
    if (IsOver() || !heading) return PlaceOf(line[number]);
    return Glide{line[number + 1], line[number], stepStart, MarchSeconds}.At(Time());
}

// ---- Who turns up where

void Riot::AddFood() {
    if (const std::optional<Cell> spot = FindRoom(recruits.size() < FewRecruits)) {
        loose = {*spot, DrawAnother(data.SuperPetArray.size(), lastAnimal), Time()};
    }
}

void Riot::AddEmployee() {
    if (const std::optional<Cell> spot = FindRoom(recruits.size() < FewRecruits && !IsOver())) {
        employees.push_back({*spot, DrawAnother(data.EmployeeArray.size(), lastEmployee), Time()});
        data.AtLeastOneEmployeeAppeared = true;
    }
}

// A cell well away from everybody. Where there is none any free one will do, and a full board has nothing.
std::optional<Cell> Riot::FindRoom(bool keepsOffTheEdge) {
    const int size = GridSize();
    std::vector<Cell> free, roomy;
    for (int index = 0; index < size * size; index++) {
        const Cell cell = {index % size, index / size};
        const auto isNear = [&](Cell other, float part) {
            return SquaredDistance(PlaceOf(cell), PlaceOf(other)) < part * size * part * size - 0.001f;
        };
        const bool isTaken = std::ranges::count(line, cell) > 0 || (loose && loose->Spot == cell) ||
                             std::ranges::count(employees, cell, &Figure::Spot) > 0;
        if (isTaken) continue;
        free.push_back(cell);

        const auto isWall = [&](DIRECTION way) { return !IsOnBoard(Neighbour(cell, way)); };
        if (keepsOffTheEdge && std::ranges::any_of(DIRECTIONS, isWall)) continue;
        if (isNear(line.front(), FromAnimals) || (loose && isNear(loose->Spot, FromAnimals))) continue;
        if (std::ranges::any_of(employees, [&](const Figure& one) { return isNear(one.Spot, FromEmployees); }))
            continue;
        roomy.push_back(cell);
    }
    const std::vector<Cell>& choice = roomy.empty() ? free : roomy;
    if (choice.empty()) return {};
    return choice[Roll(static_cast<int>(choice.size()))];
}

// Not the same entry twice in a row, unless there is only one.
int Riot::DrawAnother(size_t count, int& last) {
    const int entries = static_cast<int>(count);
    return last = last < 0 || entries == 1 ? Roll(entries) : (last + 1 + Roll(entries - 1)) % entries;
}

// ---- The end

void Riot::End(SNAKE_RESULT how) {
    result = how;
    GameOver(how == SNAKE_RESULT::WIN);
    data.Outcome = OutcomeOf(IsWon());
    if (IsWon()) return BreakOut();
    if (how == SNAKE_RESULT::LOSE_CRASH) Play(SOUND::RIOT_HIT_WALL);
    ExitWounded();
}

// The card flashes with the first clash only: with each of them it would flicker.
void Riot::BreakOut() {
    Play(SOUND::MINI_GAME_FIGHTING);
    for (size_t count = employees.size(); count < line.size(); count++) AddEmployee();
    After(AnimalsCharge, [this] { Wound(); });
    ExitAfter((static_cast<float>(Pairs()) - 1) * BetweenCharges + AnimalsCharge + AfterTheLastClash);
}

size_t Riot::Pairs() const {
    return IsWon() ? std::min(line.size(), employees.size()) : 0;
}

Vec2 Riot::Charge(size_t number, Cell from, float seconds) const {
    const Vec2 meeting = Between(PlaceOf(line[number]), PlaceOf(employees[number].Spot), 0.5f);
    return Between(PlaceOf(from), meeting, Progress(TimeSinceOver() - number * BetweenCharges, seconds));
}

Vec2 Riot::PlaceOfEmployee(size_t number) const {
    const Cell spot = employees[number].Spot;
    return number < Pairs() ? Charge(number, spot, EmployeesCharge) : PlaceOf(spot);
}

bool Riot::IsFighting(size_t number) const {
    return number < Pairs() && TimeSinceOver() >= number * BetweenCharges + AnimalsCharge;
}

}  // namespace Tavrine
