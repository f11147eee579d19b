/*
 * Runs the shell game on timers: the constructor rolls the place of the fish and books the
 * opening, the closing and the shuffle. The shuffle then books its swaps in one go, and behind
 * them the moment from which a pick counts. Choose takes the first pick of that phase, opens the
 * can and ends the game.
 */
#include "minigames/ShellGame.h"

#include <string_view>

#include "minigames/Glide.h"

namespace Tavrine {

namespace {

// In seconds from the start.
constexpr float OpensAt = 2, SinksAt = 3.5f, ClosesAt = 3.8f, ShufflesAt = 5.5f;
constexpr float RiseSeconds = 0.5f, LastLook = 1.5f;

// Each swap is followed by a rest that is as long.
struct Level {
    // At most 20, the number of pairs in each pattern.
    int Swaps;
    float Seconds;
};
constexpr Level Levels[] = {{10, 0.18f}, {15, 0.18f}, {15, 0.15f}, {20, 0.15f}, {20, 0.12f}};

// The two places of each swap.
constexpr std::string_view Patterns[] = {"01 12 12 02 01 12 12 02 12 02 01 12 12 02 01 12 12 02 12 02",
                                         "12 12 02 12 02 01 12 12 02 01 12 12 02 12 02 01 12 12 02 01",
                                         "12 01 12 12 01 02 01 02 12 01 12 01 12 12 01 02 01 02 12 01",
                                         "01 12 02 12 01 12 12 02 12 01 12 02 12 01 12 12 02 12 12 01",
                                         "02 01 02 12 01 01 12 02 12 01 02 01 02 12 01 01 12 02 12 01"};

}  // namespace

ShellGame::ShellGame(Data& data, Dice dice) : MiniGameRules(std::move(dice)), data(data), fish(Roll(Cans)) {
    After(OpensAt, [this] { OpenCan(fish); });
    After(ClosesAt, [this] { open.reset(); });
    After(ShufflesAt, [this] { ShuffleCans(); });
}

void ShellGame::OpenCan(int place) {
    Play(SOUND::SCAVENGE_LIFTING_LID);
    open = place;
    openedAt = Time();
}

float ShellGame::Risen() const {
    const auto eased = [this](float since) {
        // Fast at first: halfway through the rise, 1 - 0.5 * 0.5 gives 0.75.
        const float left = 1 - Progress(Time() - since, RiseSeconds);
        return 1 - left * left;
    };
    // The sinking counts only during the show; after a pick it would cancel the new rise.
    return open ? eased(openedAt) - (phase == PHASE::SHOW ? eased(SinksAt) : 0) : 0;
}

void ShellGame::ShuffleCans() {
    phase = PHASE::SHUFFLE;
    // A difficulty outside 1 to 5 plays as 1.
    const Level level = Levels[data.Difficulty >= 1 && data.Difficulty <= 5 ? data.Difficulty - 1 : 0];
    const std::string_view pattern = Patterns[Roll(std::size(Patterns))];
    for (int i = 0; i < level.Swaps; i++) {
        // Three characters make one entry, so swap 2 reads characters 6 and 7.
        After(2 * level.Seconds * i, [this, level, left = pattern[3 * i] - '0', right = pattern[3 * i + 1] - '0'] {
            Play(SOUND::SCAVENGE_SWAP_POSITIONS);
            swap = {left, right, Time(), level.Seconds};
            // The fish counts as moved when the swap starts: in a swap of 1 and 2 it goes from 1
            // to 1 + 2 - 1 = 2.
            if (fish == left || fish == right) fish = left + right - fish;
        });
    }
    After(2 * level.Seconds * level.Swaps, [this] { phase = PHASE::CHOICE; });
}

void ShellGame::Choose(int place) {
    if (phase != PHASE::CHOICE) return;
    phase = PHASE::OVER;
    OpenCan(place);
    GameOver(place == fish);
    data.Outcome = OutcomeOf(IsWon());
    ExitAfter(LastLook);
}

}  // namespace Tavrine
