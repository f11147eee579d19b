#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/Random.h"
#include "core/text/English.h"
#include "data/Lookup.h"
#include "data/Query.h"

// What the queries of this folder share.
namespace Tavrine::DataHub {

// An argument that says nothing by itself: the query's own rules look at it.
template <class Value>
auto Given(const char* name, Passed<Plain<Value>> situations) {
    return Where<Value>(name, std::move(situations), [](const auto&, const auto&) { return true; });
}
template <class Value>
auto Given(Passed<Plain<Value>> situations) {
    return Given<Value>(Value::Name, std::move(situations));
}

// Nobody jokes about the death of the young, or of the player's custom pets. Other animals may die in any row's words.
inline const auto Plainly =
    Where<Arg::IsPlain>({false, true}, [](const auto& death, bool isPlain) { return death.IsPlain || !isPlain; });

// One text of the row; empty without a row.
template <class Row, class Owner>
std::string TextOf(const Row* row, std::string Owner::*column) {
    return row ? row->*column : std::string();
}
template <class Row, class Owner>
std::vector<std::string> TextsOf(const std::vector<const Row*>& rows, std::string Owner::*column) {
    std::vector<std::string> texts;
    for (const Row* row : rows) texts.push_back(row->*column);
    return texts;
}

// How many tickets a breed has in a draw. A rare one has as many as an ordinary one that nobody has rated.
inline int BreedTickets(int commonnessScore) {
    static constexpr int TICKETS[] = {1, 1, 2, 4, 7, 10};
    return commonnessScore >= 0 && commonnessScore <= 5 ? TICKETS[commonnessScore] : 1;
}

inline bool Contains(const std::vector<std::string>& list, std::string_view text) {
    for (const std::string& entry : list)
        if (entry == text) return true;
    return false;
}

// For a cell that may tie its row to some colours or breeds: an empty list takes any. Capitals make no difference.
inline bool IsAnyOrAmong(std::string_view text, const std::vector<std::string>& list) {
    return list.empty() || std::ranges::any_of(list, [&](const std::string& entry) {
               return GameReference::FastCompareStringWithString(entry, text);
           });
}

// A symptom's row has a ticket for every time the disease names the symptom, three for a primary one.
template <class Symptom, class Disease>
int SymptomTickets(const Symptom& row, const Disease* disease) {
    const auto count = [&](const std::vector<std::string>& symptoms) {
        return static_cast<int>(std::ranges::count_if(symptoms, [&](const std::string& symptom) {
            return GameReference::FastCompareStringWithString(symptom, row.Symptom);
        }));
    };
    return disease ? 3 * count(disease->PrimarySymptomArray) + count(disease->SecondarySymptomArray) : 0;
}

}  // namespace Tavrine::DataHub
