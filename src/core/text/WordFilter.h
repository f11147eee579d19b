#pragma once

#include <string_view>

namespace Tavrine::GameReference {

// Whether a text does without the words that nobody wants to read in a name. Nothing asks: what a player calls
// the animal stays on the player's own desk, until names travel.
bool IsStringFreeOfProfanity(std::string_view text);

}  // namespace Tavrine::GameReference
