#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "data/Table.h"

namespace Tavrine {

struct DataCountry;
struct DataSuperPetType;

// Words that are out of place in some countries or with some breeds: wine in Riyadh, a frozen lake in Havana, a siren in
// Kyiv, the hair of a sphynx cat.
struct DataOutOfPlace {
    std::vector<std::string> Words, Religions, Breeds;
    bool InCountriesWithoutWinter = false, InCountriesAtWar = false;
};

namespace DataHub {
extern const Table<DataOutOfPlace> OutOfPlaceSet;
}

// What is out of place for the hero comes last: a draw takes it only when nothing else fits. For all others the draws go
// as if there were no such words.
namespace OutOfPlace {

// Where the hero lives now, and what it is; null while there is none. Only world/ knows (people/Surroundings.cpp).
struct HeroNow {
    const DataCountry* Country = nullptr;
    const DataSuperPetType* Breed = nullptr;
};
HeroNow WhoIsHero();

// Which rows of the table are out of place now; null while no word is.
const std::vector<bool>* RowsOf(const AnyTable& table);
// For texts that stand in no table.
bool IsText(std::string_view text);

// Is one of these in the text? Only whole words count, whatever the letters' case.
bool HasAnyOf(const std::vector<std::string_view>& words, std::string_view text);

// Takes out of a draw what is out of place, unless nothing would be left.
template <class Candidate, class Test>
void LeaveOut(std::vector<Candidate>& candidates, Test isOutOfPlace) {
    std::vector<Candidate> others = candidates;
    std::erase_if(others, isOutOfPlace);
    if (!others.empty()) candidates = std::move(others);
}
// The same for rows of a table: each candidate has an Index.
template <class Candidate>
void LeaveOutRows(const AnyTable& table, std::vector<Candidate>& candidates) {
    if (const std::vector<bool>* rows = RowsOf(table))
        LeaveOut(candidates, [rows](const Candidate& candidate) { return (*rows)[candidate.Index]; });
}

}  // namespace OutOfPlace
}  // namespace Tavrine
