#include <cstdio>

#include "Files.h"
#include "content/SampleTexts.h"
#include "core/EncryptionManager.h"

using namespace Tavrine;
using namespace Tavrine::Tables;

static constexpr const char* USAGE =
    R"(tables COMMAND [FOLDER]: the data tables that people edit, in FOLDER (assets/data)

  check      names every gap and fault: a bad cell, a missing key, a situation without a row
  thin       names the situations with fewer than five rows to draw from
  headings   writes the line of headings above the rows of each table
  docs       prints what stands in which column
  read       prints fifty random card texts with their log lines, as players get them; takes a TABLE before FOLDER
  speed      measures how long the game takes to read them
  compile    takes FOLDER and OUTPUT, and makes the files that the game reads; the build does it
)";

// One line for each fault, as compilers write them. The status is 1 when there is any.
static int Report(const Faults& faults) {
    for (const Fault& fault : faults) std::printf("%s:%d: %s\n", fault.File.c_str(), fault.Line, fault.What.c_str());
    if (!faults.empty()) std::printf("%zu faults\n", faults.size());
    return faults.empty() ? 0 : 1;
}

static int Check(const Files& files) {
    Faults faults;
    for (const AnyTable* table : AnyTable::All()) {
        CheckCells(files, *table, faults);
        CheckTexts(files, *table, faults);
        CheckRepetition(files, *table, faults);
    }
    CheckQueries(files, faults);
    return Report(faults);
}

static int WriteHeadings(const Files& files) {
    for (const AnyTable* table : AnyTable::All()) {
        const std::string text = files.Read(*table);
        const size_t end = text.find('\n');
        WriteFile(files.PathOf(*table),
                  HeadingsOf(*table) + "\n" + (end == std::string::npos ? "" : text.substr(end + 1)));
    }
    return 0;
}

static int Compile(const Files& files, const std::filesystem::path& output) {
    Faults faults;
    for (const AnyTable* table : AnyTable::All()) CheckCells(files, *table, faults);
    if (!faults.empty()) return Report(faults);
    for (const AnyTable* table : AnyTable::All()) {
        WriteFile(output / table->AssetName(),
                  EncryptionManager::EncodeAndEncryptString(files.ReadForTheGame(*table), AnyTable::CipherKey));
    }
    return 0;
}

static int ReadAloud(const char* table) {
    const auto samples = GetSampleTexts(50, table);
    if (samples.empty()) return std::fprintf(stderr, "no texts to read in \"%s\"\n", table), 1;
    for (const SampleText& sample : samples) {
        std::printf("%s\n", sample.Table.c_str());
        if (!sample.Card.empty()) std::printf("  card  %s\n", sample.Card.c_str());
        if (!sample.Log.empty()) std::printf("  log   %s\n", sample.Log.c_str());
        std::printf("\n");
    }
    return 0;
}

int main(int argc, char** argv) {
    const std::string command = argc > 1 ? argv[1] : "";
    const int folder = command == "read" ? 3 : 2;
    const Files files(argc > folder ? argv[folder] : "assets/data");
    AnyTable::TextOf = [&files](const AnyTable& table) { return files.ReadForTheGame(table); };
    if (command == "check") return Check(files);
    if (command == "thin") {
        Faults places;
        FindThinPlaces(files, places);
        return Report(places);
    }
    if (command == "headings") return WriteHeadings(files);
    if (command == "docs") return std::fputs(DescribeTables().c_str(), stdout) < 0;
    if (command == "read") return ReadAloud(argc > 2 ? argv[2] : "");
    if (command == "speed") return MeasureSpeed(files), 0;
    if (command == "compile" && argc > 3) return Compile(files, argv[3]);
    std::fputs(USAGE, stderr);
    return 2;
}
