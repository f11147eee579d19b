#include <algorithm>
#include <map>

#include "Files.h"
#include "core/GameManager.h"
#include "data/Lookup.h"
#include "data/Query.h"
#include "meta/GameVars.h"

namespace Tavrine::Tables {

namespace {

using Arguments = std::vector<AnyQuery::Survey::ArgumentWords>;
using Gap = std::vector<std::vector<size_t>>;  // for each argument some of its values

// Numbers of a range for which the same rows fit are one: 101 ages become three or four groups.
std::vector<std::vector<size_t>> Groups(const AnyQuery::Survey::ArgumentWords& argument) {
    std::vector<std::vector<size_t>> groups;
    std::map<std::vector<bool>, size_t> known;
    for (size_t value = 0; value < argument.Situations.size(); value++) {
        size_t group = groups.size();
        if (!argument.RowsByValue.empty()) group = known.emplace(argument.RowsByValue[value], group).first->second;
        if (group == groups.size()) groups.emplace_back();
        groups[group].push_back(value);
    }
    return groups;
}

// Two gaps that differ in one argument only are one gap.
void Merge(std::vector<Gap>& gaps, size_t argument) {
    std::map<Gap, std::vector<size_t>> merged;
    for (Gap& gap : gaps) {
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

// "cat or dog"; of a range, "0 to 12 or 40.5".
std::string ListValues(const std::vector<size_t>& values, const AnyQuery::Survey::ArgumentWords& argument) {
    const bool isRange = !argument.RowsByValue.empty();
    std::string words;
    for (size_t first = 0, last = 0; first < values.size(); first = ++last) {
        while (isRange && last + 1 < values.size() && values[last + 1] == values[last] + 1) last++;
        words += (first ? " or " : "") + argument.Situations[values[first]];
        if (last > first) words += " to " + argument.Situations[values[last]];
    }
    return words;
}

std::string Describe(const Gap& gap, const Arguments& arguments) {
    std::string words;
    for (size_t argument = 0; argument < arguments.size(); argument++) {
        const auto& values = gap[argument];
        if (values.size() == arguments[argument].Situations.size()) continue;  // whatever it is
        words +=
            (words.empty() ? " for " : ", ") + arguments[argument].Name + " " + ListValues(values, arguments[argument]);
    }
    return words;
}

// Walks through all situations of a query and names those for which it finds fewer rows than it needs or are wanted.
void CheckQuery(const AnyQuery& query, size_t wanted, const std::string& path, Faults& faults) {
    const AnyQuery::Survey survey = query.TakeSurvey();
    const Arguments& arguments = survey.Arguments;
    std::vector<std::vector<std::vector<size_t>>> groups;
    for (const auto& argument : arguments) {
        groups.push_back(Groups(argument));
        if (groups.back().empty()) return;  // nobody asks
    }

    const size_t fewest = wanted && survey.RowsNeeded ? std::max(wanted, survey.RowsNeeded) : 0;
    std::map<size_t, std::vector<Gap>> gaps;     // by the number of rows that are there
    std::vector<size_t> turn(arguments.size());  // counts through all combinations
    while (true) {
        AnyQuery::Situation situation;
        Gap alike;
        for (size_t argument = 0; argument < arguments.size(); argument++) {
            alike.push_back(groups[argument][turn[argument]]);
            situation.push_back(alike.back().front());
        }
        const std::optional<size_t> rows = survey.CountRows(situation);
        if (rows && *rows < fewest) gaps[*rows].push_back(alike);
        size_t argument = 0;
        while (argument < turn.size() && ++turn[argument] == groups[argument].size()) turn[argument++] = 0;
        if (argument == turn.size()) break;
    }
    for (auto& [rows, found] : gaps) {
        for (size_t argument = 0; argument < arguments.size(); argument++) Merge(found, argument);
        const std::string finds = rows == 0   ? " finds no row"
                                  : rows == 1 ? " finds one row"
                                              : " finds " + std::to_string(rows) + " rows";
        const std::string needs = survey.RowsNeeded > 1 ? ", but a card lists " + std::to_string(fewest) : "";
        for (const Gap& gap : found) faults.push_back({path, 1, query.Name + finds + Describe(gap, arguments) + needs});
    }
}

// Returns whether any query draws from the table.
bool CheckEachQuery(const Files& files, const AnyTable& table, size_t wanted, Faults& faults) {
    // A player's first life is spared some rows, so it is the one with the gaps; later ones have the rest.
    int& livesStarted = GameManager::Vars().LivesStarted;
    const int before = livesStarted;
    bool isAsked = false;
    for (const AnyQuery* query : AnyQuery::All()) {
        if (&query->Source != &table || table.IsUnread) continue;
        livesStarted = 1;
        CheckQuery(*query, wanted, files.PathOf(table).string(), faults);
        livesStarted = 2;
        if (std::ranges::count(table.Drawable(), false) > 0) CheckQuery(*query, 0, "", faults);
        isAsked = true;
    }
    livesStarted = before;
    return isAsked;
}

}  // namespace

void CheckQueries(const Files& files, const AnyTable& table, Faults& faults) {
    if (!CheckEachQuery(files, table, 1, faults)) return;
    for (const AnyLookup* lookup : AnyLookup::All()) {
        if (&lookup->Source == &table) lookup->MissingKeys();  // marks the rows that the code names
    }
    const std::vector<int> lines = files.LinesOf(table);
    for (size_t row = 0; row < lines.size(); row++) {
        if (!table.Drawable().at(row))
            faults.push_back({files.PathOf(table).string(), lines[row], "is drawn in no situation of the game"});
    }
}

void FindThinPlaces(const Files& files, const AnyTable& table, Faults& faults) {
    CheckEachQuery(files, table, 5, faults);
}

}  // namespace Tavrine::Tables
