/*
 * Runs one command of the table tool on a folder of CSV files. Called with three words, Run picks
 * the folder, hooks the files up to the tables and hands over to the command's function. The
 * checks collect faults in one list that Report prints. The exit status is 0 for success, 1 for
 * faults or a command without a result, and 2 for wrong usage or an exception.
 */
#include <cstdio>
#include <stdexcept>

#include "Files.h"
#include "SampleTexts.h"
#include "core/EncryptionManager.h"

using namespace Tavrine;
using namespace Tavrine::Tables;

static constexpr const char* USAGE =
    R"(tables COMMAND [FOLDER]: the data tables that people edit, in FOLDER (assets/data)

  check      names every gap and fault: a bad cell, a missing key, a situation without a row, a dead row
  thin       names the situations with fewer than five rows to draw from
  headings   gives each table the columns that it should have, and moves the cells along
  docs       prints what stands in which column
  read       prints fifty random card texts with their log lines, as players get them; takes a TABLE before FOLDER
  compile    takes FOLDER and OUTPUT, and makes the files that the game reads; the build does it
)";

// One line for each fault, as compilers write them. The status is 1 when there is any.
static int Report(const Faults& faults) {
    for (const Fault& fault : faults) std::printf("%s:%d: %s\n", fault.File.c_str(), fault.Line, fault.What.c_str());
    if (!faults.empty()) std::printf("%zu faults\n", faults.size());
    return faults.empty() ? 0 : 1;
}

using TableCheck = void (*)(const Files&, const AnyTable&, Faults&);

static Faults CheckAll(const Files& files, std::initializer_list<TableCheck> checks) {
    Faults faults;
    // Goes table by table, so that the faults of one table stand together. No check stops the
    // others, and one run names everything.
    for (const AnyTable* table : AnyTable::All()) {
        for (const TableCheck check : checks) check(files, *table, faults);
    }
    return faults;
}

static int Check(const Files& files) {
    Faults faults = CheckAll(files, {CheckCells, CheckTexts, CheckGates, CheckRepetition, CheckKeys, CheckQueries});
    for (const auto& stray : files.Strays()) faults.push_back({stray.string(), 1, "is no table of the game"});
    return Report(faults);
}

static int WriteHeadings(const Files& files) {
    for (const AnyTable* table : AnyTable::All()) {
        // The whole text is read before the same path is written. A missing file reads as empty
        // and is created with its headings alone.
        WriteFile(files.PathOf(*table), WithHeadingsOf(*table, files.Read(*table)));
    }
    return 0;
}

static int Compile(const Files& files, const std::filesystem::path& output) {
    // Comes before the first write, so that a bad cell in one table leaves all the output as it
    // was.
    if (const Faults faults = CheckAll(files, {CheckCells}); !faults.empty()) return Report(faults);
    for (const AnyTable* table : AnyTable::All()) {
        WriteFile(output / table->AssetName(),
                  EncryptionManager::EncodeAndEncryptString(files.ReadForTheGame(*table), AnyTable::CipherKey));
    }
    return 0;
}

static int ReadAloud(const char* table) {
    const auto samples = GetSampleTexts(50, table);
    // The comma operator prints the message and then returns 1. An empty table name draws from all
    // the tables.
    if (samples.empty()) return std::fprintf(stderr, "no texts to read in \"%s\"\n", table), 1;
    for (const SampleText& sample : samples) {
        std::printf("%s\n", sample.Table.c_str());
        if (!sample.Card.empty()) std::printf("  card  %s\n", sample.Card.c_str());
        if (!sample.Log.empty()) std::printf("  log   %s\n", sample.Log.c_str());
        std::printf("\n");
    }
    return 0;
}

static int Run(const std::vector<std::string>& words) {
    const std::string& command = words[0];
    // Needs no folder, so it is answered before one is looked for.
    if (command == "docs") return std::fputs(DescribeTables().c_str(), stdout) < 0;
    // After "read" the second word is the table, and the folder moves to the third. An empty word
    // means the default folder.
    const std::string& named = words[command == "read" ? 2 : 1];
    const std::string folder = named.empty() ? "assets/data" : named;
    if (!std::filesystem::is_directory(folder)) throw std::runtime_error("there is no folder " + folder);
    const Files files(folder);
    // Has to be set before a command uses the tables' rows. It holds a reference to the local
    // files, so it must not be called after Run returns.
    AnyTable::TextOf = [&files](const AnyTable& table) { return files.ReadForTheGame(table); };
    if (command == "check") return Check(files);
    if (command == "thin") return Report(CheckAll(files, {FindThinPlaces}));
    if (command == "headings") return WriteHeadings(files);
    if (command == "read") return ReadAloud(words[1].c_str());
    if (command == "compile" && !words[2].empty()) return Compile(files, words[2]);
    // Reached by an unknown command, and by "compile" without an output.
    std::fputs(USAGE, stderr);
    return 2;
}

int main(int argc, char** argv) {
    std::vector<std::string> words(argv + 1, argv + argc);
    // Fills up with empty words and drops extra ones, so that Run can use indices 0 to 2 without a
    // test.
    words.resize(3);
    try {
        return Run(words);
    } catch (const std::exception& failure) {
        std::fprintf(stderr, "tables: %s\n", failure.what());
        return 2;
    }
}
