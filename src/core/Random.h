#pragma once

#include <algorithm>
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "engine/Log.h"

// The dice of the game's rules: all that a life remembers is drawn here, so that a seed repeats a whole life.
// What only moves on the screen, and faces, have dice of their own.
namespace Tavrine::GameReference {

void SeedRandom(uint64_t seed);

// A whole number from min up to, but not including, max. A maximum below 2 counts as 1; a minimum that is not
// below the maximum comes back itself. Never two draws in one expression: their order is open in C++.
int GetRandomNumber(int min, int max);

// Twenty random digits.
std::string GetRandomIdentifier();

template <class T>
std::vector<T> RandomizeOrderOfArray(std::vector<T> list) {
    const int count = static_cast<int>(list.size());
    for (int index = 0; index < count; index++) {
        const int other = GetRandomNumber(index, count);
        std::swap(list[index], list[other]);
    }
    return list;
}

// One entry, each as likely as the others; T() when there is none.
template <class T>
T PickRandom(const std::vector<T>& list) {
    return list.empty() ? T() : list[GetRandomNumber(0, static_cast<int>(list.size()))];
}

// Takes the unfit out of a draw, unless nothing would be left.
template <class Candidate, class Test>
void LeaveOut(std::vector<Candidate>& candidates, Test isUnfit) {
    if (!std::ranges::all_of(candidates, isUnfit)) std::erase_if(candidates, isUnfit);
}

// The place of one entry, each as likely as its weight says; the list's end, and no draw, when nothing has any weight.
template <class List, class Weight>
auto PickWeighted(List& list, Weight weightOf) {
    int total = 0;
    for (const auto& entry : list) {
        const int weight = std::invoke(weightOf, entry);
        if (weight < 0) Log::Error("Something is drawn with a weight below 0.");
        total += weight;
    }
    if (total <= 0) return std::end(list);
    auto drawn = std::begin(list);
    for (int ticket = GetRandomNumber(0, total); (ticket -= std::invoke(weightOf, *drawn)) >= 0;) ++drawn;
    return drawn;
}

// ---- Other dice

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
