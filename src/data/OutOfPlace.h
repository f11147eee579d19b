#pragma once

#include <array>
#include <bitset>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "data/Table.h"

namespace Tavrine {

// Words that are out of place in some countries or with some breeds: wine in Riyadh, a frozen lake in Havana, a siren in
// Kyiv, the hair of a sphynx cat. Or with an owner who has emigrated: a class reunion. Or beside a grave: champagne.
// And names, while somebody around the hero has them: "My owner would have liked somebody called Frank."
struct DataOutOfPlace {
    std::vector<std::string> Words, Religions, Breeds;
    bool InCountriesWithoutWinter = false, InCountriesAtWar = false, WithOwnersFromElsewhere = false;
    bool AfterFuneral = false, AreNames = false;
};

namespace DataHub {
extern const Table<DataOutOfPlace> OutOfPlaceSet;
}

// What is out of place for the hero comes last: a draw takes it only when nothing else fits. For all others the draws go
// as if there were no such words.
namespace OutOfPlace {

// Which rows of the table are out of place now; empty while no word is.
std::vector<bool> RowsOf(const AnyTable& table);
// For texts that stand in no table.
bool IsText(std::string_view text);

// Rows of out-of-place: those whose words a text has, or those that count for the hero now.
using Reasons = std::bitset<64>;

// Words to look for, kept by their first two letters: a table is looked through while the player waits.
class Words {
public:
    void Add(std::string_view word, size_t reason) { byBeginning[Beginning(word)].emplace_back(word, reason); }
    // The reasons whose words are in the text. Only whole words count, whatever the letters' case.
    Reasons FindIn(std::string_view text) const;

private:
    static size_t Beginning(std::string_view text) {
        return (text[0] & 31) * 32 + (text.size() > 1 ? text[1] & 31 : 0);
    }
    std::array<std::vector<std::pair<std::string_view, size_t>>, 32 * 32> byBeginning;
};

}  // namespace OutOfPlace
}  // namespace Tavrine
