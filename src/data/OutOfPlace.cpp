/*
 * Finds the rows of any table whose text has words that don't suit the hero at the moment. Two
 * sets of bits meet here, and in both the bit n stands for row n of OutOfPlaceSet. ReasonsNow
 * works out from the hero's surroundings which rows count, afresh on each call. ReasonsAgainst
 * searches a table's text for the words and keeps the findings until a version changes. RowsOf
 * joins the two with a bitwise and; IsText does the same for a single text.
 */
#include "data/OutOfPlace.h"

#include <algorithm>
#include <map>

#include "data/Cells.h"
#include "data/Countries.h"
#include "data/DogsAndCats.h"
#include "world/people/Surroundings.h"

namespace Tavrine {

const Table<DataOutOfPlace> DataHub::OutOfPlaceSet("out-of-place", [](Columns& column, DataOutOfPlace& row) {
    column.List("words", row.Words, ';', "whole ones; a text that has one of them comes last");
    column.List("religions", row.Religions, ';', "in countries that have one of these");
    column.RefersEach(row.Religions, CountrySet, "religion");
    column.Flag("no winter", row.InCountriesWithoutWinter, "in countries that have none");
    column.Flag("war", row.InCountriesAtWar, "in countries that have one");
    column.List("breeds", row.Breeds, ';', "when the hero is one of these");
    column.RefersEach(row.Breeds, SuperPetTypeSet, "breed");
    column.Flag("newcomer", row.WithOwnersFromElsewhere, "when the hero's owner was born in another city");
    column.Flag("funeral", row.AfterFuneral, "for half a year after a person's funeral in the hero's household");
    // The words are then names as well. CountsNow takes the whole row as soon as one of them fits,
    // so names that should count separately need separate rows.
    column.Flag("names", row.AreNames, "while somebody around the hero is called so");
});

namespace OutOfPlace {

namespace {

// One reason is enough. A row without any flag, religion or breed never counts, and breeds are
// passed over while the hero has none.
bool CountsNow(const DataOutOfPlace& row) {
    const DataCountry& country = *Surroundings::HeroCountry();
    const DataSuperPetType* hero = Surroundings::HeroBreed();
    return std::ranges::count(row.Religions, country.Religion) > 0 ||
           (row.InCountriesWithoutWinter && country.HasNoWinter) ||
           (row.InCountriesAtWar && DataHub::IsAtWar(country)) ||
           (hero && std::ranges::count(row.Breeds, hero->Breed) > 0) ||
           (row.WithOwnersFromElsewhere && Surroundings::IsOwnerFromElsewhere()) ||
           (row.AfterFuneral && Surroundings::IsFuneralRecent()) ||
           (row.AreNames && std::ranges::any_of(row.Words, Surroundings::IsSomebodyCalled));
}

Reasons ReasonsNow() {
    Reasons now;
    // Reasons has 64 bits, and set throws for a position beyond them, so the table may have 64
    // rows at most.
    for (size_t row = 0; row < DataHub::OutOfPlaceSet.size(); row++)
        now.set(row, CountsNow(DataHub::OutOfPlaceSet[row]));
    return now;
}

const Words& AllWords() {
    static Words all;
    static int version = 0;
    if (version != DataHub::OutOfPlaceSet.Version()) {
        version = DataHub::OutOfPlaceSet.Version();
        // Words holds views of the strings in the table's rows, not copies. After a reload the old
        // views must go before new ones are added.
        all = {};
        for (size_t row = 0; row < DataHub::OutOfPlaceSet.size(); row++) {
            for (const std::string& word : DataHub::OutOfPlaceSet[row].Words) all.Add(word, row);
        }
    }
    return all;
}

// What speaks against each row of the table, somewhere. It is looked through once.
const std::vector<Reasons>& ReasonsAgainst(const AnyTable& table) {
    // Findings depend on two tables, the one searched and the list of words, so a new version of
    // either makes them stale.
    struct Findings {
        int Version = 0, WordsVersion = 0;
        std::vector<Reasons> Rows;
    };
    static std::map<const AnyTable*, Findings> tables;
    Findings& found = tables[&table];
    if (found.Version != table.Version() || found.WordsVersion != DataHub::OutOfPlaceSet.Version()) {
        found = {table.Version(), DataHub::OutOfPlaceSet.Version(), {}};
        // Countries have codes and cities, not words: nobody means a saint by "Santa Fe".
        if (&table != &DataHub::CountrySet) {
            EachRow(AnyTable::TextOf(table), [&](std::string_view row, int) {
                found.Rows.push_back(AllWords().FindIn(row));
            });
        }
        // Gives the countries, which were not searched, empty reasons, so that RowsOf still has an
        // entry for them.
        found.Rows.resize(table.Drawable().size());
    }
    return found.Rows;
}

// Bytes above 127 count as letters, so a word doesn't end before an accented letter in UTF-8:
// "caf" is not found in "café".
bool IsLetter(char letter) {
    return (letter >= 'a' && letter <= 'z') || (letter >= 'A' && letter <= 'Z') || (letter & 0x80);
}

// Byte by byte, for the whole table is looked through at once. The bit 32 is all that capitals lack.
bool BeginsWith(std::string_view text, std::string_view words) {
    // What follows must not be a letter: "wine" is found in "Wine, please" but not in "wineglass".
    return text.size() >= words.size() && (text.size() == words.size() || !IsLetter(text[words.size()])) &&
           std::ranges::equal(
               words, text.substr(0, words.size()), [](char one, char other) { return (one | 32) == (other | 32); });
}

}  // namespace

Reasons Words::FindIn(std::string_view text) const {
    Reasons found;
    for (size_t at = 0; at < text.size(); at++) {
        // Words are tried only where a word of the text begins, so "wine" is not found in "swine".
        // An entry of several words still fits, because rest runs to the end of the text.
        if (!IsLetter(text[at])) continue;
        const std::string_view rest = text.substr(at);
        // Capitals share a list with small letters: "Wine" and "wine" both give 23 * 32 + 9 = 745.
        for (const auto& [word, reason] : byBeginning[Beginning(rest)]) {
            if (BeginsWith(rest, word)) found.set(reason);
        }
        while (at < text.size() && IsLetter(text[at])) at++;
    }
    return found;
}

std::vector<bool> RowsOf(const AnyTable& table) {
    const Reasons now = ReasonsNow();
    // Spares the search while nothing counts. Callers must take the empty result as no row being
    // out of place.
    if (now.none()) return {};
    std::vector<bool> rows;
    // If a row has words of the reasons 2 and 5, and 0 and 5 count now, 5 remains and the row is
    // out of place.
    for (const Reasons& reasons : ReasonsAgainst(table)) rows.push_back((reasons & now).any());
    return rows;
}

bool IsText(std::string_view text) {
    return (AllWords().FindIn(text) & ReasonsNow()).any();
}

}  // namespace OutOfPlace
}  // namespace Tavrine
