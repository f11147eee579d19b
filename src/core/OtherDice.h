#pragma once

#include <cstdint>

namespace Tavrine::GameReference {

// A number for seeding dice of another kind, faces for one. It depends on where the game's dice stand and doesn't move
// them: what is drawn with the others never changes a life.
uint64_t SeedForOtherDice();

// While it lives, GetRandomNumber throws a spare pair of dice. For texts that leave the game: they ask the same tables
// and animals as the rules do, and a life must come out the same whether or not somebody minimises the window.
struct WithOtherDice {
    WithOtherDice();
    ~WithOtherDice();
    WithOtherDice(const WithOtherDice&) = delete;
    static bool AreThrown();  // now
};

}  // namespace Tavrine::GameReference
