// Plays whole lives without a window, each in a process of its own: a crash or an endless loop is that life's failure
// and nobody else's.
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <csignal>
#include <cstdio>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <functional>
#include <nlohmann/json.hpp>
#include <random>
#include <set>
#include <sstream>
#include <thread>

#include "Biography.h"
#include "DicePlayer.h"
#include "OneLife.h"
#include "Story.h"
#include "data/Table.h"
#include "scenarios/framework/ScenarioRegistry.h"

namespace fs = std::filesystem;

// A report travels from the life's process to this one as a JSON file, and these lists are both
// its writer and its reader. A field that isn't named here arrives with its default value, and a
// named one that the file lacks makes the reading throw.
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE(Reading, Life, AgeUp, Table, Row, Situation, Fitting)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE(LifeReport, Failures, Player, AgeUps, AgeAtDeath, Cards, AgeUpTimes, MenuTimes,
                                   WasMakers, Earned, SaveTimes, ReadTimes, SavedKilobytes, MemoryKilobytes, Birthplace,
                                   AgeUpsByHabitat, CauseOfDeath, CardsByClass, DrawableRows, Readings)

namespace {

// Computing time, not time on the clock, so a busy machine doesn't fail a slow life. Start
// multiplies it by the lives in a row: a player with twelve has 1440 seconds.
constexpr int SECONDS_FOR_A_LIFE = 120;
constexpr int LIVES_OF_A_PLAYER = 12;

// The signal that ends the program early. No more lives begin then, and the files go before the program does.
volatile std::sig_atomic_t endedBy = 0;

struct Options {
    int Lives = 20;
    bool ArePlayers = false;  // each "life" is a player who lives twelve of them
    uint64_t Seed = 1;
    fs::path Keep, From;
    int Cities = 0;
    // hardware_concurrency() may return 0 when it can't tell, hence the 1.
    size_t Processes = std::max(1u, std::thread::hardware_concurrency());
    std::string Biography;  // seed of a person
    std::string Story;      // seed of a life, or the edition of a new one
};

// Options come in pairs of name and value. A name without a value or an unknown one gives false,
// and main prints the usage. Numbers are forgiving: "--lives x" is read as 0 and raised to 1. The
// later of --lives and --players sets the count, but one --players is enough to make them players.
bool ReadOptions(int argc, char** argv, Options& options) {
    for (int i = 1; i < argc; i += 2) {
        const std::string name = argv[i];
        if (i + 1 == argc) return false;
        if (name == "--lives")
            options.Lives = std::max(1, std::atoi(argv[i + 1]));
        else if (name == "--players")
            options.Lives = std::max(1, std::atoi(argv[i + 1])), options.ArePlayers = true;
        else if (name == "--seed")
            options.Seed = std::strtoull(argv[i + 1], nullptr, 10);
        else if (name == "--keep")
            options.Keep = argv[i + 1];
        else if (name == "--from")
            options.From = argv[i + 1];
        else if (name == "--cities")
            options.Cities = std::max(0, std::atoi(argv[i + 1]));
        else if (name == "--processes")
            options.Processes = std::max(1, std::atoi(argv[i + 1]));
        else if (name == "--biography")
            options.Biography = argv[i + 1];
        else if (name == "--story")
            options.Story = argv[i + 1];
        else
            return false;
    }
    return true;
}

// One life in its process. Its folder holds the saved files, its report and what it complained about.
struct Process : LifeOptions {
    // Set by Start. RunAll recognizes by it which life has ended.
    pid_t Id = 0;
};

// Returns only in the parent, which goes on with the child's id. The child plays, writes its
// report and leaves through _exit, so it never gets back into the loop that started it.
void Start(Process& process) {
    fs::create_directories(process.Folder / "files");
    // Whatever is still buffered would be copied by the fork and printed by both processes.
    std::fflush(nullptr);
    process.Id = fork();
    if (process.Id != 0) return;
    if (!std::freopen((process.Folder / "complaints").c_str(), "w", stderr)) _exit(2);
    if (DicePlayer::TellsStory && !std::freopen((process.Folder / "story").c_str(), "w", stdout)) _exit(2);
    const rlim_t seconds = SECONDS_FOR_A_LIFE * process.LivesInARow;
    // The soft limit sends SIGXCPU and the hard one SIGKILL. Collect takes either for a life
    // without an end.
    const rlimit limit{seconds, seconds};
    setrlimit(RLIMIT_CPU, &limit);
    const LifeReport report = PlayLife(process);
    // The stream is a temporary, so the file is complete and closed at the end of this statement.
    // That matters because _exit closes no C++ streams.
    std::ofstream(process.Folder / "report") << nlohmann::json(report);
    // _exit doesn't write out stdio's buffers either, and the end of the story may still be in
    // them.
    std::fflush(nullptr);
    _exit(0);
}

// Turns the way a process ended into a report. A signal comes first, since a life that was killed
// can't be relied on to have finished its file; then its report is read, and without one that
// itself is the failure. The complaints are searched in each case, so a life that reported
// properly can still fail by a line with "error" in it.
LifeReport Collect(const Process& process, int status) {
    LifeReport report;
    if (WIFSIGNALED(status)) {
        report.Failures.push_back(WTERMSIG(status) == SIGKILL || WTERMSIG(status) == SIGXCPU
                                      ? "the life has no end"
                                      : std::string("crashed: ") + strsignal(WTERMSIG(status)));
    } else if (std::ifstream file(process.Folder / "report"); file) {
        report = nlohmann::json::parse(file).get<LifeReport>();
    } else {
        report.Failures.push_back("ended without a report");
    }
    std::ifstream complaints(process.Folder / "complaints");
    for (std::string line; std::getline(complaints, line);) {
        if (line.find("error") != std::string::npos || line.find("ERROR") != std::string::npos) {
            report.Failures.push_back(line);
        }
    }
    return report;
}

// How often each thing happened to each kind of player.
using Tally = std::map<std::string, std::map<std::string, int>>;

// " 4 to  5", which sorts as it should
std::string SpanOfYears(int age) {
    // Four age-ups make a year and a span covers two years, so 16 to 23 all give 4: 19 / 8 is 2,
    // times 2 is 4. The padding to two places puts " 4" before "10" in the map.
    const int from = age / 8 * 2;
    char text[32];
    std::snprintf(text, sizeof text, "%2d to %2d", from, from + 1);
    return text;
}

// Everything that the lives told, added up.
struct Summary {
    int Lives = 0, AgeUps = 0, Cards = 0, Failures = 0;
    std::vector<double> AgeUpTimes, MenuTimes, SaveTimes, ReadTimes, SavedMegabytes, MemoryMegabytes;
    Tally AgesAtDeath, Birthplaces, AgeUpsByHabitat, CausesOfDeath;
    std::map<std::string, int> CardsByClass, Earned;
    // For each table a text with one character a row, '1' if the row was ever among the candidates
    // of a draw.
    std::map<std::string, std::string> DrawableRows;
    std::vector<Reader> Readers;

    // Prints at once, while other lives are still running. The count decides the exit code of the
    // program.
    void Fail(uint64_t seed, const std::string& what) {
        Failures++;
        std::printf("seed %llu: %s\n", static_cast<unsigned long long>(seed), what.c_str());
    }

    // Of a pair only the straight life counts, but the other one knows how long reading takes.
    void Add(const LifeReport& report, bool wasReloaded) {
        // Stands before the return because the reloaded life has the times of interest. All else
        // of it would count the same seed twice.
        ReadTimes.insert(ReadTimes.end(), report.ReadTimes.begin(), report.ReadTimes.end());
        if (wasReloaded) return;
        SavedMegabytes.push_back(report.SavedKilobytes / 1024.0);
        MemoryMegabytes.push_back(report.MemoryKilobytes / 1024.0);
        Lives++;
        AgeUps += report.AgeUps;
        Cards += report.Cards;
        AgeUpTimes.insert(AgeUpTimes.end(), report.AgeUpTimes.begin(), report.AgeUpTimes.end());
        SaveTimes.insert(SaveTimes.end(), report.SaveTimes.begin(), report.SaveTimes.end());
        // A life that crashed or was stopped has no cause, and stays out of both tables of deaths.
        if (!report.CauseOfDeath.empty()) {
            AgesAtDeath[SpanOfYears(report.AgeAtDeath)][report.Player]++;
            CausesOfDeath[report.CauseOfDeath][report.Player]++;
        }
        if (!report.Birthplace.empty()) Birthplaces[report.Birthplace][report.Player]++;
        for (const auto& [habitat, count] : report.AgeUpsByHabitat) AgeUpsByHabitat[habitat][report.Player] += count;
        for (const auto& [card, count] : report.CardsByClass) {
            // A maker can call up cards through the developer menu, so their coming proves nothing
            // about play. Only the menu's own cards count from such a life.
            if (!report.WasMakers || card.starts_with("ScenarioDev")) CardsByClass[card] += count;
        }
        if (!report.WasMakers) AddWhatPlayBrought(report);
    }

    void AddWhatPlayBrought(const LifeReport& report) {
        Readers.push_back({report.Player, report.Readings});
        MenuTimes.insert(MenuTimes.end(), report.MenuTimes.begin(), report.MenuTimes.end());
        for (const std::string& honor : report.Earned) Earned[honor]++;
        for (const auto& [table, rows] : report.DrawableRows) {
            std::string& all = DrawableRows[table];
            // Joins the lives so that one '1' is enough: "010" is first filled up to "0100" and
            // gives "1101" together with "1001".
            all.resize(std::max(all.size(), rows.size()), '0');
            for (size_t i = 0; i < rows.size(); i++) {
                if (rows[i] == '1') all[i] = '1';
            }
        }
    }
};

void PrintShares(const char* title, const Tally& tally) {
    // Totals are taken by kind of player, so each column adds up to 100 % by itself and kinds with
    // few lives can be compared with the others.
    std::map<std::string, int> totals;
    for (const auto& [what, byPlayer] : tally) {
        for (const auto& [player, count] : byPlayer) totals[player] += count;
    }
    std::printf("\n%-28s", title);
    for (const Temperament& player : TEMPERAMENTS) std::printf("%16s", player.Name);
    // A copy, not a reference: looking up a kind of player that has no entry adds one with 0,
    // which the constant tally doesn't allow.
    for (auto [what, byPlayer] : tally) {
        std::printf("\n  %-26s", what.c_str());
        for (const Temperament& player : TEMPERAMENTS) {
            const int count = byPlayer[player.Name];
            // The 1 keeps a kind that had no lives from dividing by zero; it shows 0.0 %.
            std::printf("%8d%6.1f %%", count, 100.0 * count / std::max(1, totals[player.Name]));
        }
    }
    std::printf("\n");
}

void PrintDeadContent(const Summary& summary) {
    std::printf("\nCards that never came\n");
    for (const Tavrine::ScenarioClass* card : Tavrine::ScenarioRegistry::All()) {
        if (!summary.CardsByClass.contains(card->Name)) std::printf("  %s\n", card->Name);
    }
    std::printf("\nAchievements and ribbons that never came\n");
    for (const std::string& honor : AllThatCanBeEarned()) {
        if (!summary.Earned.contains(honor)) std::printf("  %s\n", honor.c_str());
    }
    std::string untouched;
    std::printf("\nRows that were never among a draw's candidates\n");
    for (const auto& [table, rows] : summary.DrawableRows) {
        const auto never = std::count(rows.begin(), rows.end(), '0');
        if (never == 0) continue;
        // A table without a single '1' would fill the list with all its rows, so only its name is
        // kept for the last paragraph.
        if (rows.find('1') == std::string::npos) {
            untouched += " " + table;
            continue;
        }
        std::printf("  %s, %d of %zu:", table.c_str(), static_cast<int>(never), rows.size());
        int named = 0;
        for (size_t i = 0; i < rows.size() && named < 10; i++) {
            if (rows[i] == '0') std::printf(" %zu", i + 2), named++;  // as line of the table's file
        }
        std::printf(never > 10 ? " ...\n" : "\n");
    }
    std::printf("\nTables from which nothing was drawn (some are only looked up)\n %s\n", untouched.c_str());
}

// Sorts its own copy, so the caller's order stays. The index is rounded down: with 200 values a
// share of 0.99 gives 197.01 and so index 197, and a share of 1 gives the greatest. The share must
// lie between 0 and 1; no values at all give 0.
double Percentile(std::vector<double> values, double share) {
    if (values.empty()) return 0;
    std::sort(values.begin(), values.end());
    return values[static_cast<size_t>(share * static_cast<double>(values.size() - 1))];
}

void PrintCosts(const Summary& summary) {
    std::printf("\n%-28s%8s%8s%8s\n", "Costs", "p50", "p99", "most");
    for (const auto& [what, values] : {std::pair{"age-up, ms", &summary.AgeUpTimes},
                                       {"making a menu, ms", &summary.MenuTimes},
                                       {"save, ms", &summary.SaveTimes},
                                       {"reading it, ms", &summary.ReadTimes},
                                       {"a whole life on disk, MB", &summary.SavedMegabytes},
                                       {"memory with all tables, MB", &summary.MemoryMegabytes}}) {
        std::printf("  %-26s%8.1f%8.1f%8.1f\n", what, Percentile(*values, 0.5), Percentile(*values, 0.99),
                    Percentile(*values, 1));
    }
}

// Several at a time, the last one first.
void RunAll(std::vector<Process> waiting, size_t atOnce,
            const std::function<void(const Process&, int status)>& finish) {
    // Read once, for all.
    for (const Tavrine::AnyTable* table : Tavrine::AnyTable::All()) table->Version();

    // Keeps this list filled up to atOnce and sleeps in wait() until one of them ends. finish runs
    // here in the parent, one life after the other, so what it adds up needs no lock.
    std::vector<Process> running;
    while (!waiting.empty() || !running.empty()) {
        // Lives that have begun are still waited for and finished, and only then does the loop
        // end.
        if (endedBy) waiting.clear();
        while (!waiting.empty() && running.size() < atOnce) {
            running.push_back(std::move(waiting.back()));
            waiting.pop_back();
            // Start gets the element in its new place, because it writes the id into it.
            Start(running.back());
        }
        int status = 0;
        // An id that belongs to none of them leads to another round.
        const auto ended = std::ranges::find(running, wait(&status), &Process::Id);
        if (ended == running.end()) continue;
        // Comes before the erase, which would leave the reference pointing at another life.
        finish(*ended, status);
        running.erase(ended);
    }
}

// Every tenth life is played twice: once straight through, once read back from its file after every age-up.
Summary PlayAll(const Options& options, const fs::path& folder) {
    const auto folderOf = [&](uint64_t seed, bool reloads) {
        return folder / (std::to_string(seed) + (reloads ? "-reloaded" : ""));
    };
    // Counted from the first seed, not from zero: with --seed 5 the pairs are 5, 15, 25 and so on.
    const auto isPaired = [&](uint64_t seed) { return (seed - options.Seed) % 10 == 0; };
    const int inARow = options.ArePlayers ? LIVES_OF_A_PLAYER : 1;

    // Filled backwards because RunAll takes from the end, so the first seed begins first. Of a
    // pair the straight life is pushed last and therefore starts before the reloaded one.
    std::vector<Process> waiting;  // the last one first
    for (int i = options.Lives - 1; i >= 0; i--) {
        const uint64_t seed = options.Seed + i;
        // With --keep only the last life is played to the grave and has its files copied out.
        const bool isKept = !options.Keep.empty() && i == options.Lives - 1;
        if (isPaired(seed))
            waiting.push_back({{seed, folderOf(seed, true), true, false, options.From, options.Cities, inARow}});
        waiting.push_back({{seed, folderOf(seed, false), false, isKept, options.From, options.Cities, inARow}});
    }

    Summary summary;
    std::set<uint64_t> halfDone;  // of the pairs
    // Called once for each process that ended. It books the failures and numbers first, then
    // copies what is to be kept, and deletes the folders only when nobody needs them any more.
    const auto finish = [&](const Process& process, int status) {
        const uint64_t seed = process.Seed;
        const LifeReport report = Collect(process, status);
        // A life that repeats a complaint a hundred times is one failure.
        std::set<std::string> told;
        for (const std::string& failure : report.Failures) {
            if (told.insert(failure).second) summary.Fail(seed, failure + (process.Reloads ? " (reloaded)" : ""));
        }
        summary.Add(report, process.Reloads);
        // Has to happen before the folder is removed below.
        if (process.EndsAtTheGrave) {
            fs::create_directories(options.Keep);
            fs::copy(process.Folder / "files", options.Keep,
                     fs::copy_options::recursive | fs::copy_options::overwrite_existing);
        }

        // Either half of a pair may end first. The insert succeeds for that one, whose folder then
        // stays for the comparison; for the second it fails, and the work goes on. A life without
        // a partner passes straight through.
        if (isPaired(seed) && halfDone.insert(seed).second) return;
        const fs::path one = folderOf(seed, false), other = folderOf(seed, true);
        // Both states are needed. A half that broke off before writing one has been booked as a
        // failure by itself.
        if (fs::exists(one / "last-state") && fs::exists(other / "last-state")) {
            const std::string difference = CompareLastStates(one / "last-state", other / "last-state");
            if (!difference.empty()) summary.Fail(seed, "differs after reading back: " + difference);
        }
        // Removing a folder that doesn't exist does nothing, so single lives need no case of their
        // own.
        fs::remove_all(one);
        fs::remove_all(other);
    };

    RunAll(std::move(waiting), options.Processes, finish);
    return summary;
}

// Prints the life of that seed, with every card.
void TellStory(uint64_t seed, const fs::path& folder) {
    // Otherwise the signal would end the program here, before main could remove the folder.
    std::signal(SIGPIPE, SIG_IGN);  // a reader who has had enough closes the pipe
    // Plays in this very process, without a fork, so the cards go straight to standard output and
    // no limit of time applies.
    PlayLife({.Seed = seed, .Folder = folder, .EndsAtTheGrave = true});
}

// Prints a new life of that edition for somebody who wants to read: of many that take four to ten minutes, the one with
// the most years in households.
void TellLifeWorthReading(bool isCat, const fs::path& folder) {
    // The minutes are whole ones, rounded down: a story of 6000 letters has 4 and is taken, one of
    // 14999 has 9 and is taken, one of 15000 has 10 and is not.
    constexpr size_t LIVES = 80, LETTERS_IN_A_MINUTE = 1500;
    constexpr size_t AT_ONCE = 8;  // the files of many more don't fit into a container's shared memory
    // Must be set before the first fork, for the children get their copy of it then.
    Story::IsForReaders = true;
    std::random_device chance;
    std::vector<Process> lives;
    while (lives.size() < LIVES) {
        // Halving and doubling drops the last bit: 17 becomes 16, which is a dog's seed, and
        // adding 1 makes it a cat's.
        const uint64_t seed = chance() / 2 * 2 + isCat;  // odd seeds are the cat edition's
        // The player is made only to see its nature. A maker is passed over and another seed is
        // drawn, so there are still 80 lives.
        if (DicePlayer(seed).Nature->IsMaker) continue;
        lives.push_back({{.Seed = seed, .Folder = folder / std::to_string(seed), .EndsAtTheGrave = true}});
    }
    std::string best;
    // Below zero, so that a life without any time in a household can win if no other fits.
    int most = -1;
    RunAll(std::move(lives), AT_ONCE, [&](const Process& life, int status) {
        LifeReport report = Collect(life, status);
        std::ostringstream story;
        story << std::ifstream(life.Folder / "story").rdbuf();
        fs::remove_all(life.Folder);
        // Adds a 0 if the life never had a household, which is why the report isn't constant.
        const int years = report.AgeUpsByHabitat["Household"];
        const size_t minutes = story.view().size() / LETTERS_IN_A_MINUTE;
        // Of two with equally many, the one that ended first stays. If no life fits, best remains
        // empty and nothing is printed.
        if (!report.Failures.empty() || minutes < 4 || minutes >= 10 || years <= most) return;
        most = years;
        best = story.str();
    });
    if (!endedBy) std::fputs(best.c_str(), stdout);
}

}  // namespace

int main(int argc, char** argv) {
    Options options;
    if (!ReadOptions(argc, argv, options)) {
        std::fprintf(stderr,
                     "lives [--lives N] [--seed N] [--keep DIR] [--from SAVED-LIFE] [--cities N] [--processes N]\n"
                     "lives --players N [--seed N] [--processes N]\n"
                     "lives --biography SEED\nlives --story SEED|dog|cat\n");
        return 2;
    }
    for (const int ending : {SIGINT, SIGTERM, SIGHUP}) {
        // The handler only sets a flag and restores the default, which a handler may do at any
        // moment. RunAll looks at the flag between two lives.
        const auto before = std::signal(ending, [](int signal) {
            endedBy = signal;
            std::signal(signal, SIG_DFL);  // a second one ends even a life that hangs
        });
        // A signal that was ignored when the program started has to stay so, or a run begun with
        // nohup would end with its terminal.
        if (before == SIG_IGN) std::signal(ending, SIG_IGN);  // nohup
    }
    // In memory where that is possible: thousands of saves needn't reach a disk.
    const fs::path place = fs::exists("/dev/shm") ? fs::path("/dev/shm") : fs::temp_directory_path();
    // mkdtemp writes the name it found over the six X, so it needs a text of its own that can be
    // changed.
    std::string pattern = (place / "lives-XXXXXX").string();
    if (!mkdtemp(pattern.data())) return 2;
    const fs::path folder = pattern;
    // Deletes first and raises the signal after that. The handler has put the default back, so the
    // program really ends by it and the shell learns the reason.
    const auto cleanUp = [&folder] {
        fs::remove_all(folder);
        if (endedBy) std::raise(endedBy);
    };

    if (!options.Biography.empty()) {
        PrintBiography(std::strtoull(options.Biography.c_str(), nullptr, 10), folder);
        cleanUp();
        return 0;
    }
    if (!options.Story.empty()) {
        // Set before lives are forked, since Start asks for it in the child to send the story into
        // a file.
        DicePlayer::TellsStory = true;
        if (options.Story == "dog" || options.Story == "cat")
            TellLifeWorthReading(options.Story == "cat", folder);
        else
            TellStory(std::strtoull(options.Story.c_str(), nullptr, 10), folder);
        cleanUp();
        return 0;
    }

    const Summary summary = PlayAll(options, folder);
    // A run that was interrupted ends here, before a summary of only some of its lives is printed.
    cleanUp();

    if (options.ArePlayers) {
        PrintRepeats(summary.Readers);
    } else {
        PrintShares("Age at death, in years", summary.AgesAtDeath);
        PrintShares("Born in", summary.Birthplaces);
        PrintShares("Age-ups lived in", summary.AgeUpsByHabitat);
        PrintShares("Causes of death", summary.CausesOfDeath);
        PrintDeadContent(summary);
    }
    PrintCosts(summary);
    std::printf("\nlives %d, age-ups %d, cards %d, failures %d, age-up p50 %.1f ms, p99 %.1f ms, save p50 %.1f ms\n",
                summary.Lives, summary.AgeUps, summary.Cards, summary.Failures, Percentile(summary.AgeUpTimes, 0.5),
                Percentile(summary.AgeUpTimes, 0.99), Percentile(summary.SaveTimes, 0.5));
    // 1 tells a script that some life failed; 2 is kept for wrong options and a folder that
    // couldn't be made.
    return summary.Failures ? 1 : 0;
}
