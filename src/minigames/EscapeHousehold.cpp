#include "minigames/EscapeHousehold.h"

#include <algorithm>

namespace Tavrine {

namespace {

using enum EscapeHousehold::KIND;

constexpr float Spacing = EscapeHousehold::Width / 2, HalfASlice = 140;

// Steps are multiplied by the difficulty. The slices are listed from the front, so three whole things stand side by side
// at the start.
struct RowPlan {
    float Step;
    EscapeHousehold::KIND Kinds[4];
};
constexpr RowPlan PLANS[] = {{-7.75f, {PADLOCK, THING_A, THING_B, THING_A}},
                             {8, {THING_B, THING_A, PADLOCK, THING_A}},
                             {-8.25f, {PADLOCK, THING_A, THING_B, THING_A}}};

// A tapped row slows down and swings: when its slice is so far beyond the middle, it goes on with that step, which
// turns it round when it is negative.
constexpr float SlowStep = 7;
struct {
    float Beyond, Step;
} constexpr SWINGS[] = {{10, -6}, {10, 4}, {5, -4}, {5, 4}, {2, -4}, {2, 4}};

}  // namespace

EscapeHousehold::EscapeHousehold(Data& data, Dice dice)
    : MiniGameRules(std::move(dice)),
      ThingA(Roll(Things)),
      ThingB((ThingA + 1 + Roll(Things - 1)) % Things),
      data(data),
      speed(data.Difficulty >= 1 && data.Difficulty <= 5 ? data.Difficulty : 1) {
    for (size_t index = 0; index < Rows.size(); index++) {
        Row& row = Rows[index];
        row.Step = PLANS[index].Step * speed;
        row.Forward = row.Step > 0 ? 1 : -1;
        for (int i = 0; i < 4; i++) row.Slices[i] = {PLANS[index].Kinds[i], row.Forward * Spacing * (1 - i)};
    }
}

// The nearest slice that has not begun to cross the middle.
const EscapeHousehold::Slice& EscapeHousehold::Aim() const {
    const Row& row = Rows.at(Turn);
    if (row.Target) return *row.Target;
    return *std::ranges::min_element(row.Slices, {}, [&](const Slice& slice) {
        const float wayToGo = -row.Forward * slice.X;
        return wayToGo > HalfASlice ? wayToGo : wayToGo + 4 * Spacing;
    });
}

void EscapeHousehold::OnTap() {
    if (!std::exchange(HasStarted, true)) return Play(SOUND::ESCAPE_HOUSEHOLD_START);
    Row& row = Rows[Turn];
    if (row.Target || std::exchange(isJustPressed, true)) return;
    After(0.5f, [this] { isJustPressed = false; });
    Play(SOUND::ESCAPE_HOUSEHOLD_FINGER_TAP);
    row.Target = &Aim();
    row.Step = row.Forward * SlowStep * speed;
    swings = 0;
}

void EscapeHousehold::OnStep() {
    if (!HasStarted || IsOver()) return;
    for (Row& row : Rows) {
        for (Slice& slice : row.Slices) {
            slice.X += row.Step;
            if (row.Forward * slice.X > Width / 2 + HalfASlice) slice.X -= row.Forward * 4 * Spacing;
        }
    }
    if (Rows[Turn].Target) Swing(Rows[Turn]);
}

void EscapeHousehold::Swing(Row& row) {
    if (swings == std::ssize(SWINGS)) return Lock(row);
    const float way = row.Step > 0 ? 1 : -1;
    if (way * row.Target->X >= SWINGS[swings].Beyond) row.Step = way * SWINGS[swings++].Step * speed;
}

void EscapeHousehold::Lock(Row& row) {
    const float off = row.Target->X;
    for (Slice& slice : row.Slices) slice.X -= off;
    row.Step = 0;
    row.StoppedAt = Time();
    Play(SOUND::ESCAPE_HOUSEHOLD_ROW_LOCKED);
    if (++Turn < std::ssize(Rows)) return;
    GameOver(std::ranges::all_of(Rows, [](const Row& stopped) { return stopped.Target->Kind == PADLOCK; }));
    data.Outcome = OutcomeOf(IsWon());
    ExitAfter(0.5f);
}

}  // namespace Tavrine
