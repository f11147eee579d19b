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

private:
    std::filesystem::path folder;
};

// The line of headings that belongs above a table's rows.
std::string HeadingsOf(const AnyTable& table);

// Writes only what differs, so that nothing is built again in vain.
void WriteFile(const std::filesystem::path& path, const std::string& content);

// Something wrong with a table; line 1, the headings, stands for the table as a whole.
struct Fault {
    std::string File;
    int Line;
    std::string What;
};
using Faults = std::vector<Fault>;

// Cells that the game can't read as they are meant. The build refuses them.
void CheckCells(const Files& files, const AnyTable& table, Faults& faults);

// Texts with unknown tokens, in the wrong person, or of a form that the game mangles.
void CheckTexts(const Files& files, const AnyTable& table, Faults& faults);

// Rows that tell nearly the same.
void CheckRepetition(const Files& files, const AnyTable& table, Faults& faults);

// Situations of the game for which no row fits, and keys that it looks for in vain or finds twice.
void CheckQueries(const Files& files, Faults& faults);

// Situations with fewer than five rows: players notice them soon.
void FindThinPlaces(const Files& files, Faults& faults);

// Prints how long the game takes for five megabytes of tables, beside the time for their Base64 alone.
void MeasureSpeed(const Files& files);

// The authors' page: what stands in which column.
std::string DescribeTables();

}  // namespace Tavrine::Tables
