#pragma once

#include <filesystem>
#include <string>
#include <vector>

#include "data/Table.h"

namespace Tavrine::Tables {

// Where the tables lie that people edit.
class Files {
public:
    explicit Files(std::filesystem::path folder) : folder(std::move(folder)) {}

    std::filesystem::path PathOf(const AnyTable& table) const { return folder / (std::string(table.Name) + ".csv"); }

    // The file as it was written; empty when there is none.
    std::string Read(const AnyTable& table) const;

    // The table as the game reads it: a name that several countries share has become a row for each of them.
    std::string ReadForTheGame(const AnyTable& table) const;

    // The files in the folder that belong to no table.
    std::vector<std::filesystem::path> Strays() const;

    // For each row the number of its line.
    std::vector<int> LinesOf(const AnyTable& table) const;

private:
    std::filesystem::path folder;
};

// The cells of one line, as the game reads them.
std::vector<std::string> CellsOf(std::string_view line);

// The pieces between the separators, without outer blanks.
std::vector<std::string> Split(std::string_view text, char separator);

// Null when there is no such table.
const AnyTable* TableNamed(std::string_view name);

// The line of headings that belongs above a table's rows.
std::string HeadingsOf(const AnyTable& table);

// A table's file with the headings that it should have. The cells move along with theirs: a new column is empty, and
// what stood under a heading that has gone goes too, unless a new one has taken its place.
std::string WithHeadingsOf(const AnyTable& table, const std::string& text);

// Writes only what differs, so that nothing is built again in vain. Throws when it can't.
void WriteFile(const std::filesystem::path& path, const std::string& content);

// Something wrong with a table; line 1, the headings, stands for the table as a whole.
struct Fault {
    std::string File;
    int Line;
    std::string What;
};
using Faults = std::vector<Fault>;

// A missing file, headings out of order, cells that the game can't read as they are meant. The build refuses them.
void CheckCells(const Files& files, const AnyTable& table, Faults& faults);

// Texts with unknown tokens, in the wrong person, or of a form that the game mangles; and whom the next text would take
// for somebody else.
void CheckTexts(const Files& files, const AnyTable& table, Faults& faults);

// Names that another table should know and doesn't; bounds and habitats that nothing can meet.
void CheckGates(const Files& files, const AnyTable& table, Faults& faults);

// Rows that tell nearly the same.
void CheckRepetition(const Files& files, const AnyTable& table, Faults& faults);

// Keys and words that the game looks for in vain or finds twice. This check and the next look at the table's rows.
void CheckKeys(const Files& files, const AnyTable& table, Faults& faults);

// Situations of the game for which no row fits, and rows that fit no situation.
void CheckQueries(const Files& files, const AnyTable& table, Faults& faults);

// Situations with fewer than five rows: players notice them soon.
void FindThinPlaces(const Files& files, const AnyTable& table, Faults& faults);

// The authors' page: what stands in which column.
std::string DescribeTables();

}  // namespace Tavrine::Tables
