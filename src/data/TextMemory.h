#pragma once

#include <algorithm>
#include <functional>
#include <string>
#include <vector>

#include "core/Random.h"
#include "data/Table.h"

// What this player has read. A joke is best when it is new, so a draw of texts takes the fitting one that was read
// longest ago. The memory belongs to the player, not to a life: it goes on after a death, in other save slots and behind
// the time machine. A reworded row is a new text.
namespace Tavrine::TextMemory {

// A row that may be drawn: its place in the table and its tickets.
struct Candidate {
    size_t Index;
    int Weight = 1;
};

// Draws one of these rows, of which there is at least one, and remembers it as read. Never read comes first, then what
// was read longest ago; among equals the tickets decide. Returns the row's place in the table. `situation` is for Watch.
size_t Draw(const AnyTable& table, std::vector<Candidate> candidates, const std::string& situation = "");

// While it lives, what is drawn counts as unread: every text stays as new as it was.
struct WhileNobodyReads {
    WhileNobodyReads();
    ~WhileNobodyReads();
    WhileNobodyReads(const WhileNobodyReads&) = delete;
};

// ---- For whoever keeps it

// A number for each text, in the order in which they were last read.
std::vector<int> Texts();
// Begins with these, or as somebody who has read nothing.
void Begin(const std::vector<int>& texts = {});

// ---- For whoever measures

struct Reading {
    const AnyTable& Table;
    size_t Row;
    size_t Fitting;  // so many rows were to be had
    std::string Situation;
};
// Hears of every text that is drawn. The game has nobody here.
extern std::function<void(const Reading&)> Watch;

// ---- Where no query can tell which rows fit

// All rows of the table in the order in which their turn comes.
std::vector<size_t> InTurn(const AnyTable& table);
void Remember(const Reading& reading);

// Draws the first row that fits, and asks no others: such tests take time. Null when none does.
template <class Row, class Fits>
const Row* DrawFitting(const Table<Row>& table, Fits fits) {
    for (const size_t row : InTurn(table)) {
        if (!fits(table[row])) continue;
        size_t fitting = 0;
        if (Watch) {
            const GameReference::WithOtherDice dice;  // a test may throw them
            fitting = std::ranges::count_if(table, fits);
        }
        Remember({table, row, fitting});
        return &table[row];
    }
    return nullptr;
}

}  // namespace Tavrine::TextMemory
