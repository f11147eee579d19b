#pragma once

#include <cstdint>

namespace Tavrine::GameReference {

// A number for seeding dice of another kind, faces for one. It depends on where the game's dice stand and doesn't move
// them: what is drawn with the others never changes a life.
uint64_t SeedForOtherDice();

}  // namespace Tavrine::GameReference
