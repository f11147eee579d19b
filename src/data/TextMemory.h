#pragma once

#include <functional>
#include <string>
#include <vector>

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

// The same for whoever finds out alone which rows of a table fit. Null when none does.
template <class Row>
const Row* OneOf(const Table<Row>& table, const std::vector<const Row*>& fitting) {
    std::vector<Candidate> candidates;
    for (const Row* row : fitting) candidates.push_back({static_cast<size_t>(row - &table[0])});
    return candidates.empty() ? nullptr : &table[Draw(table, std::move(candidates))];
}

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

}  // namespace Tavrine::TextMemory
