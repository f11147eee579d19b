#include "data/OutOfPlace.h"

#include <algorithm>
#include <map>
#include <tuple>
#include <utility>

#include "data/Cells.h"
#include "data/Countries.h"
#include "data/DogsAndCats.h"
#include "data/Lookup.h"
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
    column.Flag("funeral", row.AfterFuneral, "for half a year after a funeral in the hero's household");
    column.Flag("names", row.AreNames, "while somebody around the hero is called so");
});

namespace OutOfPlace {

namespace {

// What is out of place for one kind of hero, owner and country, and beside those names. A table's rows are looked through
// when it is first drawn from.
struct Findings {
    // Country, breed, whether the owner is a newcomer and a funeral recent, the names that are taken, and the version of the
    // table of words.
    using Key = std::tuple<std::string, std::string, bool, bool, std::vector<std::string>, int>;
    Key Situation;
    Words Unfitting;
    bool HasWords = false;
    struct Rows {
        int Version = 0;
        std::vector<bool> AreOutOfPlace;
    };
    std::map<const AnyTable*, Rows> Tables;
};

Findings& Now() {
    static Findings now, before;
    const DataCountry& country = *Surroundings::HeroCountry();
    const DataSuperPetType* hero = Surroundings::HeroBreed();
    const std::string_view breed = hero ? hero->Breed : std::string_view();
    const bool isNewcomer = Surroundings::IsOwnerFromElsewhere();
    const bool isFuneralRecent = Surroundings::IsFuneralRecent();
    std::vector<std::string> taken;
    for (const DataOutOfPlace& row : DataHub::OutOfPlaceSet) {
        for (const std::string& name : row.Words) {
            if (row.AreNames && Surroundings::IsSomebodyCalled(name)) taken.push_back(name);
        }
    }
    const int version = DataHub::OutOfPlaceSet.Version();
    const auto situation = std::tie(country.Code, breed, isNewcomer, isFuneralRecent, taken, version);
    if (situation == now.Situation) return now;
    std::swap(now, before);  // half a year after a funeral everything is as it was
    if (situation == now.Situation) return now;
    now = {Findings::Key(situation), {}, {}};
    const bool isAtWar = DataHub::IsAtWar(country);
    for (const DataOutOfPlace& row : DataHub::OutOfPlaceSet) {
        if (std::ranges::count(row.Religions, country.Religion) > 0 ||
            (row.InCountriesWithoutWinter && country.HasNoWinter) || (row.InCountriesAtWar && isAtWar) ||
            (row.WithOwnersFromElsewhere && isNewcomer) || (row.AfterFuneral && isFuneralRecent) ||
            std::ranges::count(row.Breeds, breed) > 0) {
            for (const std::string& word : row.Words) now.Unfitting.Add(word);
            now.HasWords = true;
        }
    }
    for (const std::string& name : std::get<std::vector<std::string>>(now.Situation)) now.Unfitting.Add(name);
    now.HasWords |= !taken.empty();
    return now;
}

bool IsLetter(char letter) {
    return (letter >= 'a' && letter <= 'z') || (letter >= 'A' && letter <= 'Z') || (letter & 0x80);
}

bool BeginsWith(std::string_view text, std::string_view words) {
    return text.size() >= words.size() && (text.size() == words.size() || !IsLetter(text[words.size()])) &&
           AnyLookup::Same(text.substr(0, words.size()), words, true);
}

}  // namespace

bool Words::AreIn(std::string_view text) const {
    for (size_t at = 0; at < text.size(); at++) {
        if (!IsLetter(text[at])) continue;
        const std::string_view rest = text.substr(at);
        for (const std::string_view word : byBeginning[Beginning(rest)]) {
            if (BeginsWith(rest, word)) return true;
        }
        while (at < text.size() && IsLetter(text[at])) at++;
    }
    return false;
}

const std::vector<bool>* RowsOf(const AnyTable& table) {
    Findings& now = Now();
    if (!now.HasWords) return nullptr;
    auto& [version, rows] = now.Tables[&table];
    if (version != table.Version()) {
        version = table.Version();
        rows.clear();
        EachRow(AnyTable::TextOf(table), [&](std::string_view row, int) { rows.push_back(now.Unfitting.AreIn(row)); });
        rows.resize(table.Drawable().size());
    }
    return &rows;
}

bool IsText(std::string_view text) {
    const Findings& now = Now();
    return now.HasWords && now.Unfitting.AreIn(text);
}

}  // namespace OutOfPlace
}  // namespace Tavrine
