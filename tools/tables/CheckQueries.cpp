#include <algorithm>
#include <cstdlib>
#include <map>

#include "Files.h"
#include "content/Letters.h"
#include "data/Cells.h"
#include "data/Lookup.h"
#include "data/Query.h"
#include "data/WordInUse.h"
#include "data/YearTexts.h"

namespace Tavrine::Tables {

namespace {

using Situation = std::vector<std::vector<size_t>>;  // for each argument some of its values

// Values of an argument for which the same rows fit are one: a range of 101 ages becomes three or four.
std::vector<std::vector<size_t>> Groups(const AnyQuery& query, size_t argument, size_t count) {
    std::vector<std::vector<size_t>> groups;
    std::map<std::vector<bool>, size_t> known;
    for (size_t value = 0; value < count; value++) {
        const std::vector<bool> rows = query.RowsFor(argument, value);
        const auto [group, isNew] = known.emplace(rows, groups.size());
        if (isNew || rows.empty()) groups.emplace_back();
        groups[rows.empty() ? groups.size() - 1 : group->second].push_back(value);
    }
    return groups;
}

// Two gaps that differ in one argument only are one gap.
void Merge(std::vector<Situation>& gaps, size_t argument) {
    std::map<Situation, std::vector<size_t>> merged;
    for (Situation& gap : gaps) {
        const std::vector<size_t> values = std::exchange(gap[argument], {});
        auto& all = merged[gap];
        all.insert(all.end(), values.begin(), values.end());
    }
    gaps.clear();
    for (auto& [others, values] : merged) {
        gaps.push_back(others);
        std::sort(values.begin(), values.end());
        gaps.back()[argument] = values;
    }
}

std::string Describe(const Situation& gap, const std::vector<AnyQuery::ArgumentWords>& arguments) {
    std::string words;
    for (size_t argument = 0; argument < arguments.size(); argument++) {
        const auto& names = arguments[argument].Situations;
        const auto& values = gap[argument];
        if (values.size() == names.size()) continue;  // whatever it is
        words += (words.empty() ? " for " : ", ") + arguments[argument].Name + " ";
        // "kindness 41 to 59"
        const std::string &first = names[values.front()], &last = names[values.back()];
        const int span = std::atoi(last.c_str()) - std::atoi(first.c_str()) + 1;
        if (values.size() > 2 && span == static_cast<int>(values.size())) {
            words += first + " to " + last;
            continue;
        }
        for (size_t index = 0; index < values.size(); index++) words += (index ? " or " : "") + names[values[index]];
    }
    return words;
}

// Names the situations for which a query finds fewer rows than are wanted.
void CheckQuery(const AnyQuery& query, int wanted, const std::string& path, Faults& faults) {
    query.Source.Version();
    if (query.Source.Drawable().empty()) {
        faults.push_back({path, 1, std::string(query.Name) + " finds no row: the table has none"});
        return;
    }
    const auto arguments = query.Arguments();
    std::vector<std::vector<std::vector<size_t>>> groups;
    for (size_t argument = 0; argument < arguments.size(); argument++)
        groups.push_back(Groups(query, argument, arguments[argument].Situations.size()));

    std::map<int, std::vector<Situation>> gaps;  // by the number of rows that are there
    std::vector<size_t> turn(arguments.size());  // counts through all combinations
    while (true) {
        std::vector<size_t> sample;
        Situation situation;
        for (size_t argument = 0; argument < arguments.size(); argument++) {
            if (groups[argument].empty()) return;
            situation.push_back(groups[argument][turn[argument]]);
            sample.push_back(situation.back().front());
        }
        const int rows = query.NeedsRow(sample) ? query.CountRows(sample) : wanted;
        if (rows < wanted) gaps[rows].push_back(situation);
        size_t argument = 0;
        while (argument < turn.size() && ++turn[argument] == groups[argument].size()) turn[argument++] = 0;
        if (argument == turn.size()) break;
    }
    for (auto& [rows, situations] : gaps) {
        for (size_t argument = 0; argument < arguments.size(); argument++) Merge(situations, argument);
        const std::string finds = rows == 0   ? " finds no row"
                                  : rows == 1 ? " finds one row"
                                              : " finds " + std::to_string(rows) + " rows";
        for (const Situation& situation : situations)
            faults.push_back({path, 1, query.Name + finds + Describe(situation, arguments)});
    }
}

// Is there a row with all these parts of a key?
bool HasRowWith(const std::string& text, const std::string& key) {
    struct PlainCells final : Cells {
        using Cells::AtEnd;
        using Cells::Next;
    } cells;
    bool found = false;
    EachRow(text, [&](std::string_view line, int) {
        size_t parts = 0, matches = 0;
        for (size_t start = 0; start <= key.size(); start = std::min(key.find('|', start), key.size()) + 1, parts++) {
            const std::string part = key.substr(start, key.find('|', start) - start);
            for (cells.Begin(line); !cells.AtEnd();) {
                if (cells.Next() != part) continue;
                matches++;
                break;
            }
        }
        found = found || matches == parts;
    });
    return found;
}

// A row that is gone names one that is there.
void CheckRenamed(const Files& files, Faults& faults) {
    struct PlainCells final : Cells {
        using Cells::Next;
    } cells;
    const auto& tables = AnyTable::All();
    const auto named = [&](std::string_view name) {
        return std::find_if(tables.begin(), tables.end(), [&](const AnyTable* table) { return table->Name == name; });
    };
    const std::string path = files.PathOf(**named("renamed")).string();
    EachRow(files.Read(**named("renamed")), [&](std::string_view line, int number) {
        cells.Begin(line);
        const std::string name(cells.Next()), was(cells.Next()), is(cells.Next());
        const auto table = named(name);
        if (table == tables.end()) {
            faults.push_back({path, number, "there is no table '" + name + "'"});
            return;
        }
        const std::string rows = files.Read(**table);
        if (HasRowWith(rows, was)) faults.push_back({path, number, "'" + was + "' is still there"});
        if (!HasRowWith(rows, is)) faults.push_back({path, number, "there is no '" + is + "' to take its place"});
    });
}

void CheckWords(const Files& files, Faults& faults) {
    for (const WordInUse* use : WordInUse::All()) {
        bool found = false;
        EachRow(files.Read(use->Source), [&](std::string_view line, int) { found = found || use->IsIn(line); });
        std::string words;
        for (const std::string_view word : use->Words) words += (words.empty() ? "" : " and ") + std::string(word);
        if (!found)
            faults.push_back({files.PathOf(use->Source).string(), 1,
                              "no row has the words " + words + ", which the game looks for"});
    }
}

// Cards are remembered by the letters of their titles, in all three tables, and sorted by their indexes.
template <class Row>
void CheckTitles(const Files& files, const Table<Row>& table, std::map<std::string, std::string>& known,
                 Faults& faults) {
    const std::string path = files.PathOf(table).string();
    for (size_t row = 0; row < table.size(); row++) {
        const std::string line = table.Name + (":" + std::to_string(row + 2));
        const std::string name = Letters::ToLower(table[row].FakeClassName());
        for (const std::string& key : {name, table.Name + std::to_string(table[row].Index)}) {
            const auto [other, isNew] = known.emplace(key, line);
            if (!isNew)
                faults.push_back({path, static_cast<int>(row) + 2,
                                  (key == name ? "has the title of " : "has the index of ") + other->second});
        }
    }
}

}  // namespace

void CheckQueries(const Files& files, Faults& faults) {
    CheckRenamed(files, faults);
    CheckWords(files, faults);
    std::map<std::string, std::string> titles;
    CheckTitles(files, DataHub::DumbScenarioUniversalSet, titles, faults);
    CheckTitles(files, DataHub::DumbScenarioHumanSet, titles, faults);
    CheckTitles(files, DataHub::DumbScenarioSuperPetSet, titles, faults);
    for (const AnyQuery* query : AnyQuery::All()) {
        if (!query->Source.IsUnread) CheckQuery(*query, 1, files.PathOf(query->Source).string(), faults);
    }
    for (const AnyLookup* lookup : AnyLookup::All()) {
        const std::string path = files.PathOf(lookup->Source).string();
        for (const std::string& key : lookup->MissingKeys())
            faults.push_back({path, 1, std::string(lookup->Name) + " finds no '" + key + "', which the game asks for"});
        std::vector<int> lines;
        EachRow(files.Read(lookup->Source), [&](std::string_view, int line) { lines.push_back(line); });
        for (const auto& [first, second] : lookup->Duplicates()) {
            if (second < lines.size())
                faults.push_back({path, lines[second], "has the same key as line " + std::to_string(lines[first])});
        }
    }
}

void FindThinPlaces(const Files& files, Faults& faults) {
    for (const AnyQuery* query : AnyQuery::All()) {
        if (!query->Source.IsUnread) CheckQuery(*query, 5, files.PathOf(query->Source).string(), faults);
    }
}

}  // namespace Tavrine::Tables
