/*
 * Checks what can't be seen in a single cell: keys and words the game looks for, rows that were
 * renamed, titles, countries, and words that are out of place. CheckKeys picks the checks by the
 * table's address or name, and one table may fall under several. They all report through one
 * Findings, which turns the number of a row into its line in the file. Some checks read the text
 * of the file and others the rows in DataHub, so both must have the same rows in the same order,
 * or faults land on the wrong line.
 */
#include <algorithm>
#include <map>

#include "Files.h"
#include "core/text/Letters.h"
#include "data/Cells.h"
#include "data/DataCountry.h"
#include "data/Lookup.h"
#include "data/OutOfPlace.h"
#include "data/WordInUse.h"
#include "data/YearTexts.h"

namespace Tavrine::Tables {

namespace {

// The faults of one table.
struct Findings {
    const std::string Path;
    // Indexed by row, from 0.
    const std::vector<int> Lines;
    Faults& Found;

    void OfTable(const std::string& what) { Found.push_back({Path, 1, what}); }
    void OfRow(size_t row, const std::string& what) { Found.push_back({Path, LineOf(row), what}); }
    // Rows that the program adds itself have no line.
    int LineOf(size_t row) const { return row < Lines.size() ? Lines[row] : 1; }
};

void CheckLookup(const AnyLookup& lookup, Findings& findings) {
    for (const std::string& key : lookup.MissingKeys())
        findings.OfTable(std::string(lookup.Name) + " finds no '" + key + "', which the game asks for");
    // Of two rows with the same key the second gets the fault, and the first is named in it.
    for (const auto& [first, second] : lookup.Duplicates())
        findings.OfRow(second, "has the same key as line " + std::to_string(findings.LineOf(first)));
}

void CheckWords(const std::string& text, const WordInUse& use, Findings& findings) {
    bool found = false;
    EachRow(text, [&](std::string_view line, int) { found = found || use.IsIn(line); });
    std::string words;
    for (const std::string_view word : use.Words) words += (words.empty() ? "" : " and ") + std::string(word);
    // One row for which IsIn holds is enough. If there is none, no row can be blamed, so the fault
    // goes to the table.
    if (!found) findings.OfTable("no row has the words " + words + ", which the game looks for");
}

// Is there a row with all the parts of this key?
bool HasRowWith(const std::string& text, const std::string& key) {
    bool found = false;
    EachRow(text, [&](std::string_view line, int) {
        const std::vector<std::string> cells = CellsOf(line);
        // Each part must equal a whole cell, in whatever column. The key cat|3 is found in a row
        // with the cells 3, x, cat, but not in one with 30, x, cat.
        found = found || std::ranges::all_of(Split(key, '|'), [&](const std::string& part) {
                    return std::ranges::count(cells, part) > 0;
                });
    });
    return found;
}

// A row that is gone names one that is there, or one that has gone later.
void CheckRenamed(const Files& files, const std::string& text, Findings& findings) {
    std::vector<std::vector<std::string>> rows;
    // Each row is brought to three cells, so the reads below stay inside a short one; what it
    // lacks counts as empty.
    EachRow(text, [&](std::string_view line, int) { rows.emplace_back(CellsOf(line)).resize(3); });
    for (size_t row = 0; row < rows.size(); row++) {
        const std::string &name = rows[row][0], &was = rows[row][1], &is = rows[row][2];
        const AnyTable* table = TableNamed(name);
        if (!table) {
            findings.OfRow(row, "there is no table '" + name + "'");
            continue;
        }
        // Only rows further down count, so renames must stand in the order in which they happened.
        // If A became B and a later row turns B into C, the first row passes although B is gone.
        const bool goneLater = std::any_of(rows.begin() + row + 1, rows.end(),
                                           [&](const auto& later) { return later[0] == name && later[1] == is; });
        if (HasRowWith(files.Read(*table), was)) findings.OfRow(row, "'" + was + "' is still there");
        if (!goneLater && !HasRowWith(files.Read(*table), is))
            findings.OfRow(row, "there is no '" + is + "' to take its place");
    }
}

// Cards are remembered by the letters of their titles, in all three tables, and sorted by their indexes.
void CheckTitles(const Files& files, const AnyTable& checked, Findings& findings) {
    std::map<std::string, std::string> known;
    // All three tables are gone through in the same order whichever one is checked, but only the
    // checked one gets faults. A title that is in both the universal and the human table is thus
    // reported at the human one only.
    const auto check = [&](const auto& table) {
        const Findings places{"", files.LinesOf(table), findings.Found};
        for (size_t row = 0; row < table.size(); row++) {
            const std::string title = Letters::ToLower(table[row].FakeClassName());
            // The index is joined to the table's name, so the same index in two tables is no
            // clash.
            for (const std::string& key : {title, table.Name + std::to_string(table[row].Index)}) {
                // emplace leaves an older entry alone, so other is the first place where the key
                // was seen.
                const auto [other, isNew] = known.emplace(key, table.Name + (":" + std::to_string(places.LineOf(row))));
                if (!isNew && &table == &checked)
                    findings.OfRow(row, (key == title ? "has the title of " : "has the index of ") + other->second);
            }
        }
    };
    check(DataHub::DumbScenarioUniversalSet);
    check(DataHub::DumbScenarioHumanSet);
    check(DataHub::DumbScenarioSuperPetSet);
}

// With fewer names, one street would hold two people who are called alike.
void CheckCountries(Findings& findings) {
    for (size_t row = 0; row < DataHub::CountrySet.size(); row++) {
        const DataCountry& country = DataHub::CountrySet[row];
        if (country.Cities.empty()) findings.OfRow(row, "has no city");
        if (country.PriceOfCoke <= 0 || country.RentIndex <= 0) findings.OfRow(row, "has no price level");
        // Exactly 30, 30 and 40 are enough. The fault stands at the country's row, though the
        // names are to be added in names-all.
        if (country.MaleNames.size() < 30 || country.FemaleNames.size() < 30 || country.LastNames.size() < 40)
            findings.OfRow(row, "needs 30 male names, 30 female names and 40 surnames in names-all");
    }
}

// A word that no text has any more keeps nothing out.
void CheckOutOfPlace(const Files& files, const AnyTable& checked, Findings& findings) {
    std::string texts;
    for (const AnyTable* table : AnyTable::All()) {
        // The checked table is left out, or its words would be found in their own rows.
        if (table != &checked) texts += files.Read(*table);
    }
    for (size_t row = 0; row < DataHub::OutOfPlaceSet.size(); row++) {
        for (const std::string& word : DataHub::OutOfPlaceSet[row].Words) {
            // Made anew for each word, so the answer is about this word alone and not about others
            // in the row.
            OutOfPlace::Words wanted;
            wanted.Add(word, row);
            if (wanted.FindIn(texts).none()) findings.OfRow(row, "no text has the words '" + word + "'");
        }
    }
}

}  // namespace

void CheckKeys(const Files& files, const AnyTable& table, Faults& faults) {
    Findings findings{files.PathOf(table).string(), files.LinesOf(table), faults};
    const std::string_view name = table.Name;
    for (const AnyLookup* lookup : AnyLookup::All()) {
        // Compared by address, so a lookup is checked only with the very table object it points
        // to.
        if (&lookup->Source == &table) CheckLookup(*lookup, findings);
    }
    for (const WordInUse* use : WordInUse::All()) {
        if (&use->Source == &table) CheckWords(files.Read(table), *use, findings);
    }
    if (name == "renamed") CheckRenamed(files, files.Read(table), findings);
    if (name.starts_with("dumb-scenarios")) CheckTitles(files, table, findings);
    if (&table == &DataHub::CountrySet) CheckCountries(findings);
    if (&table == &DataHub::OutOfPlaceSet) CheckOutOfPlace(files, table, findings);
}

}  // namespace Tavrine::Tables
