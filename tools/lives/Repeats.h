#pragma once

#include <string>
#include <vector>

// A text of the tables that a player has read.
struct Reading {
    int Life = 0;   // the player's first one is 1
    int AgeUp = 0;  // counted over all lives
    std::string Table;
    int Row = 0;
    std::string Situation;  // "dog, household, no baby"
    int Fitting = 0;        // so many rows of the table could have come there
};

// In the order of reading.
struct Reader {
    std::string Player;  // the temperament
    std::vector<Reading> Readings;
};

// Tells the writers how much of what people read is known to them already, from the same life and from earlier ones, and
// in which situations of which tables new rows are wanted most.
void PrintRepeats(const std::vector<Reader>& readers);
