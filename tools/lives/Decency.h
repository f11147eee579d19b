#pragma once

#include <string>
#include <string_view>

namespace Tavrine {
class Scenario;
}

// Nothing lewd is offered or told with a person under 18 or a young animal. This goes by the words that a player reads
// and by the ages in the world, and asks no card what it meant. Both give the fault in words, or nothing.

// A text that is lewd while the hero is young, that names somebody young of its home, or that belongs to a card about one.
std::string IndecencyOf(std::string_view text, const Tavrine::Scenario* card);

// A card that is lewd whatever its words are.
std::string IndecencyOf(const Tavrine::Scenario& card);
