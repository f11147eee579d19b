#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

namespace Tavrine {
class Life;
}

// A row that a player has read: a daily line of the log (a filler), or a card that is nothing but a row (a scene).
struct Reading {
    bool IsScene = false;
    std::string Table;
    int Row = 0;
    std::string Home;  // kind of habitat
    std::string Hero;  // "old dog"
};

// The filler and the scene of the age-up that has just been played. It began in `home`, which its cards may have changed.
std::vector<Reading> ReadingsOfAgeUp(const Tavrine::Life& life, const std::string& home);

// Tells the writers how often a player meets a row again, and where new ones are wanted most.
void PrintRepeats(const std::map<uint64_t, std::vector<Reading>>& livesBySeed);
