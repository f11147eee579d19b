/*
 * Finds out how often players read a text that they already know, and prints it as two tables.
 * Each reader's readings are walked through in the order they happened, and each is compared with
 * the first and the latest reading of the same table row. The result is counted for everybody, for
 * the kind of player and for the table, and printed once all readers are through.
 */
#include "Repeats.h"

#include <algorithm>
#include <cstdio>
#include <map>
#include <ranges>
#include <set>

namespace {

// Headings and rows both run over this list, which keeps their columns aligned.
constexpr int LIVES_SHOWN[] = {2, 5, 8, 10, 12};
constexpr int A_YEAR = 4;  // age-ups
constexpr size_t SITUATIONS_SHOWN = 5;

struct Share {
    int Part = 0, All = 0;

    void Count(bool isPart) { All++, Part += isPart; }
    // With nothing counted it is 0, as for a life that nobody reached.
    double Percent() const { return All ? 100.0 * Part / All : 0; }
};

// How much of what was read was known.
struct Tally {
    std::map<int, Share> FromEarlierLives;  // by the number of the life
    Share InTheSameLife, WithinAYear;

    void Count(const Reading& reading, const Reading* before, bool isFromEarlierLife) {
        FromEarlierLives[reading.Life].Count(isFromEarlierLife);
        InTheSameLife.Count(before && before->Life == reading.Life);
        // A text read at age-up 10 counts when it returns at 14, but not at 15.
        WithinAYear.Count(before && reading.AgeUp - before->AgeUp <= A_YEAR);
    }

    void Print(const std::string& what, int lives) {
        std::printf("  %-44s%8.1f", what.c_str(), static_cast<double>(InTheSameLife.All) / lives);
        // The brackets add an empty Share for a life without readings, so Print can't be const.
        for (const int life : LIVES_SHOWN) std::printf("%7.1f", FromEarlierLives[life].Percent());
        std::printf("%12.2f%12.2f\n", InTheSameLife.Percent(), WithinAYear.Percent());
    }
};

struct Place {
    Share Known;
    double Fitting = 0;  // added up
};

struct TableTally : Tally {
    int Known = 0;
    std::map<std::string, Place> Places;

    void Note(const Reading& reading, bool isKnown) {
        Known += isKnown;
        Place& place = Places[reading.Situation];
        place.Known.Count(isKnown);
        place.Fitting += reading.Fitting;
    }
};

void PrintHeadings(const char* title) {
    std::printf("\n%-46s%8s", title, "a life");
    for (const int life : LIVES_SHOWN) std::printf("%7d", life);
    std::printf("%12s%12s\n", "same life", "same year");
}

// Those first in which most of the known texts are read.
template <class Key, class Value, class Rank>
std::vector<std::pair<Key, Value>> Sorted(const std::map<Key, Value>& tallies, Rank rank) {
    std::vector<std::pair<Key, Value>> sorted(tallies.begin(), tallies.end());
    // Being stable, it leaves equal ranks in the order of their keys.
    std::ranges::stable_sort(sorted, std::greater(), [&](const auto& entry) { return rank(entry.second); });
    return sorted;
}

}  // namespace

void PrintRepeats(const std::vector<Reader>& readers) {
    Tally everybody;
    std::map<std::string, Tally> players;
    std::map<std::string, int> lives;
    std::map<std::string, TableTally> tables;
    int allLives = 0;
    for (const Reader& reader : readers) {
        // The next lines take the number of lives from the last reading, so there must be one.
        if (reader.Readings.empty()) continue;
        lives[reader.Player] += reader.Readings.back().Life;
        allLives += reader.Readings.back().Life;
        // New for each reader: nobody knows a text because another has read it.
        std::map<std::pair<std::string, int>, const Reading*> first, last;
        for (const Reading& reading : reader.Readings) {
            const std::pair text(reading.Table, reading.Row);
            const Reading* before = last[text];
            // try_emplace keeps the earliest reading. A text read in life 1 and twice in life 3
            // is, the third time, known both from an earlier life and from the same one.
            const bool isFromEarlierLife = first.try_emplace(text, &reading).first->second->Life < reading.Life;
            for (Tally* tally : {&everybody, &players[reader.Player], static_cast<Tally*>(&tables[reading.Table])}) {
                tally->Count(reading, before, isFromEarlierLife);
            }
            tables[reading.Table].Note(reading, before);
            // Only after counting, or each reading would find itself as the one before.
            last[text] = &reading;
        }
    }

    PrintHeadings("Known from earlier lives, in % of life");
    everybody.Print("everybody", allLives);
    for (auto& [player, tally] : players) tally.Print(player, lives[player]);

    PrintHeadings("By table, and where most of it is read");
    for (auto& [table, tally] : Sorted(tables, [](const TableTally& one) { return one.Known; })) {
        tally.Print(table, allLives);
        const auto places = Sorted(tally.Places, [](const Place& place) { return place.Known.Part; });
        for (const auto& [situation, place] : places | std::views::take(SITUATIONS_SHOWN)) {
            // The most known come first, so nothing but zeros follows.
            if (place.Known.Part == 0) break;
            std::printf("      %5d of %5d known where %3.0f rows fit: %s\n", place.Known.Part, place.Known.All,
                        place.Fitting / place.Known.All, situation.c_str());
        }
    }
}
