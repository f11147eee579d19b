/*
 * Draws the random numbers of the rules from one shared generator and keeps a spare beside it.
 * GetRandomNumber knows only the shared one; WithOtherDice swaps the states of the two, so callers
 * needn't know which is in use. Both start from the system's randomness until SeedRandom fixes
 * them.
 */
#include "core/Random.h"

#include <random>

namespace Tavrine::GameReference {

namespace {

// A small generator with a known sequence: the standard's distributions differ from library to library.
class Dice {
public:
    explicit Dice(uint64_t seed) : state(seed) {}

    uint64_t Place() const { return state; }
    // Scales the upper 32 bits to the limit without a division: an upper half of 0x80000000 with a
    // limit of 6 gives 3. The result stays below the limit.
    uint32_t Below(uint32_t limit) { return static_cast<uint32_t>((Next() >> 32) * limit >> 32); }

private:
    uint64_t Next() {
        state += 0x9E3779B97F4A7C15u;
        uint64_t mixed = state;
        mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9u;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EBu;
        return mixed ^ (mixed >> 31);
    }
    uint64_t state;
};

Dice& SharedDice() {
    static Dice dice(std::random_device{}());
    return dice;
}

Dice& SpareDice() {
    static Dice dice(std::random_device{}());
    return dice;
}

}  // namespace

static bool areOtherDiceThrown = false;

// Must not be nested: a second one would swap the game's dice back in, and its end would clear the
// flag too early.
WithOtherDice::WithOtherDice() {
    std::swap(SharedDice(), SpareDice());
    areOtherDiceThrown = true;
}
WithOtherDice::~WithOtherDice() {
    std::swap(SharedDice(), SpareDice());
    areOtherDiceThrown = false;
}
bool WithOtherDice::AreThrown() {
    return areOtherDiceThrown;
}

void SeedRandom(uint64_t seed) {
    SharedDice() = Dice(seed);
    // The inverted seed makes the spare dice repeatable too, but starts them elsewhere.
    SpareDice() = Dice(~seed);
}
uint64_t SeedForOtherDice() {
    return SharedDice().Place();
}

int GetRandomNumber(int min, int max) {
    // (0, 0) counts as (0, 1): it returns 0 but still moves the dice. (5, 5) returns 5 without a
    // draw, which leaves later numbers as they were.
    if (max < 2) max = 1;
    if (min >= max) return min;
    // Widened before the subtraction, as the distance between two ints can exceed an int.
    const uint32_t range = static_cast<uint32_t>(static_cast<int64_t>(max) - min);
    return static_cast<int>(min + static_cast<int64_t>(SharedDice().Below(range)));
}

std::string GetRandomIdentifier() {
    std::string digits;
    // One draw for each digit, so another length would shift all that is drawn afterwards.
    for (int i = 0; i < 20; i++) digits += static_cast<char>('0' + GetRandomNumber(0, 10));
    return digits;
}

}  // namespace Tavrine::GameReference
