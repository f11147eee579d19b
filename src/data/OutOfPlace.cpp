#include "data/OutOfPlace.h"

#include <algorithm>
#include <map>
#include <tuple>
#include <utility>

#include "data/Cells.h"
#include "data/DataCountry.h"
#include "data/DogsAndCats.h"
#include "data/Lookup.h"

namespace Tavrine {

const Table<DataOutOfPlace> DataHub::OutOfPlaceSet("out-of-place", [](Columns& column, DataOutOfPlace& row) {
    column.List("words", row.Words, ';', "whole ones; a text that has one of them comes last");
    column.List("religions", row.Religions, ';', "in countries that have one of these");
    column.RefersEach(row.Religions, CountrySet, "religion");
    column.Flag("no winter", row.InCountriesWithoutWinter, "in countries that have none");
    column.Flag("war", row.InCountriesAtWar, "in countries that have one");
    column.List("breeds", row.Breeds, ';', "when the hero is one of these");
    column.RefersEach(row.Breeds, SuperPetTypeSet, "breed");
});

namespace OutOfPlace {

namespace {

// For each row its words, without numbers and flags.
std::vector<std::string> TextsOf(const AnyTable& table) {
    struct WordsOnly final : Cells {
        std::string_view Cell(const Column& column) override {
            const std::string_view cell = Next();
            if (column.Kind >= Column::NAME || column.Kind == Column::LIST) Words.append(cell) += '\n';
            return cell;
        }
        std::string Words;
    } cells;
    std::vector<std::string> texts;
    EachRow(AnyTable::TextOf(table), [&](std::string_view line, int) {
        cells.Begin(line);
        table.Visit(cells);
        texts.push_back(std::exchange(cells.Words, {}));
    });
    return texts;
}

// What is out of place for one kind of hero and country. A table's rows are looked through when it is first drawn from.
struct Findings {
    // Religion, no winter, war, breed, and the version of the table of words.
    using Key = std::tuple<std::string, bool, bool, std::string, int>;
    Key Situation;
    std::vector<std::string_view> Words;
    struct Rows {
        int Version = 0;
        std::vector<bool> AreOutOfPlace;
    };
    std::map<const AnyTable*, Rows> Tables;
};

Findings& Now() {
    static Findings now;
    const auto [country, breed] = WhoIsHero();
    if (!country || !breed) return now = {};
    const bool isAtWar = country->WarZoneDanger > 0;
    const int version = DataHub::OutOfPlaceSet.Version();
    const auto situation = std::tie(country->Religion, country->HasNoWinter, isAtWar, breed->Breed, version);
    if (situation == now.Situation) return now;
    now = {situation, {}, {}};
    for (const DataOutOfPlace& row : DataHub::OutOfPlaceSet) {
        if (std::ranges::count(row.Religions, country->Religion) > 0 ||
            (row.InCountriesWithoutWinter && country->HasNoWinter) || (row.InCountriesAtWar && isAtWar) ||
            std::ranges::count(row.Breeds, breed->Breed) > 0)
            now.Words.insert(now.Words.end(), row.Words.begin(), row.Words.end());
    }
    return now;
}

bool IsLetter(char letter) {
    return (letter >= 'a' && letter <= 'z') || (letter >= 'A' && letter <= 'Z') || (letter & 0x80);
}

bool BeginsWith(std::string_view text, std::string_view words) {
    return (text[0] | 0x20) == (words[0] | 0x20) && text.size() >= words.size() &&
           (text.size() == words.size() || !IsLetter(text[words.size()])) &&
           AnyLookup::Same(text.substr(0, words.size()), words, true);
}

}  // namespace

bool HasAnyOf(const std::vector<std::string_view>& words, std::string_view text) {
    for (size_t at = 0; at < text.size(); at++) {
        if (!IsLetter(text[at]) || (at > 0 && IsLetter(text[at - 1]))) continue;
        if (std::ranges::any_of(words, [&](std::string_view word) { return BeginsWith(text.substr(at), word); }))
            return true;
    }
    return false;
}

const std::vector<bool>* RowsOf(const AnyTable& table) {
    Findings& now = Now();
    if (now.Words.empty()) return nullptr;
    auto& [version, rows] = now.Tables[&table];
    if (version != table.Version()) {
        version = table.Version();
        rows.clear();
        for (const std::string& text : TextsOf(table)) rows.push_back(HasAnyOf(now.Words, text));
        rows.resize(table.Drawable().size());
    }
    return &rows;
}

bool IsText(std::string_view text) {
    const std::vector<std::string_view>& words = Now().Words;
    return !words.empty() && HasAnyOf(words, text);
}

}  // namespace OutOfPlace
}  // namespace Tavrine
