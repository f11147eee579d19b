/*
 * Draws table rows so that the texts read longest ago come first, and keeps the record this needs.
 * Draw narrows its candidates, picks one by weight and hands it to Remember, which numbers the
 * reading and tells Watch. InTurn puts the rows in such an order instead, and its caller reports
 * the row it took. Texts and Begin carry the record out and back in.
 */
#include "data/TextMemory.h"

#include <algorithm>
#include <cstdint>
#include <numeric>
#include <unordered_map>

#include "core/Random.h"
#include "data/OutOfPlace.h"

namespace Tavrine::TextMemory {

namespace {

// When each text was last read, counted in readings.
struct Memory {
    std::unordered_map<int, uint32_t> LastRead;
    // Raised before it is stored, so the first reading is 1 and 0 is left to mean never read.
    uint32_t Readings = 0;

    void Read(int text) { LastRead[text] = ++Readings; }
    uint32_t LastReadingOf(int text) const {
        const auto found = LastRead.find(text);
        return found == LastRead.end() ? 0 : found->second;
    }
} memory;

bool doesNobodyRead = false;

// What leaves the game isn't read here either, and no life may notice that it was written.
bool IsInUse() {
    return !doesNobodyRead && !GameReference::WithOtherDice::AreThrown();
}

void KeepLongestUnread(const AnyTable& table, std::vector<Candidate>& candidates) {
    // Readings of 5, 0, 3 and 0 leave both zeros: the first 0 throws out the 5, the 3 is passed
    // over and the second 0 joins.
    uint32_t longest = UINT32_MAX;
    std::vector<Candidate> kept;
    for (const Candidate& candidate : candidates) {
        const uint32_t reading = memory.LastReadingOf(table.TextNumber(candidate.Index));
        if (reading > longest) continue;
        if (reading < longest) kept.clear();
        longest = reading;
        kept.push_back(candidate);
    }
    candidates = std::move(kept);
}

}  // namespace

WhileNobodyReads::WhileNobodyReads() {
    doesNobodyRead = true;
}
WhileNobodyReads::~WhileNobodyReads() {
    doesNobodyRead = false;
}

std::function<void(const Reading&)> Watch;

size_t Draw(const AnyTable& table, std::vector<Candidate> candidates, const std::string& situation) {
    // Counted before the list shrinks, so that Watch hears how many rows fitted.
    const size_t fitting = candidates.size();
    if (const std::vector<bool> outOfPlace = OutOfPlace::RowsOf(table); !outOfPlace.empty())
        GameReference::LeaveOut(candidates, [&](const Candidate& candidate) { return outOfPlace[candidate.Index]; });
    if (IsInUse()) KeepLongestUnread(table, candidates);
    const size_t row = GameReference::PickWeighted(candidates, &Candidate::Weight)->Index;
    Remember({table, row, fitting, situation});
    return row;
}

std::vector<size_t> InTurn(const AnyTable& table) {
    std::vector<size_t> rows(table.Drawable().size());
    std::iota(rows.begin(), rows.end(), 0);
    // Stable sorts keep the earlier order among equals, so the last one counts most: rows out of
    // place go to the end, the longest unread lead within each part, and this shuffle settles
    // ties.
    rows = GameReference::RandomizeOrderOfArray(std::move(rows));
    if (IsInUse())
        std::ranges::stable_sort(rows, {}, [&](size_t row) { return memory.LastReadingOf(table.TextNumber(row)); });
    if (const std::vector<bool> outOfPlace = OutOfPlace::RowsOf(table); !outOfPlace.empty())
        std::ranges::stable_sort(rows, {}, [&](size_t row) { return bool(outOfPlace[row]); });
    return rows;
}

void Remember(const Reading& reading) {
    if (!IsInUse()) return;
    memory.Read(reading.Table.TextNumber(reading.Row));
    if (Watch) Watch(reading);
}

std::vector<int> Texts() {
    std::vector<std::pair<uint32_t, int>> inOrder;
    for (const auto& [text, reading] : memory.LastRead) inOrder.emplace_back(reading, text);
    std::ranges::sort(inOrder);
    std::vector<int> texts;
    for (const auto& [reading, text] : inOrder) texts.push_back(text);
    return texts;
}

void Begin(const std::vector<int>& texts) {
    // Readings are numbered anew from 1, so only the order survives. A text listed twice keeps its
    // later place.
    memory = {};
    for (const int text : texts) memory.Read(text);
}

}  // namespace Tavrine::TextMemory
