#include "Repeats.h"

#include <algorithm>
#include <cstdio>
#include <ranges>
#include <set>
#include <string_view>

#include "data/DogsAndCats.h"
#include "data/YearTexts.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"

using namespace Tavrine;

namespace {

constexpr int BABY_UNTIL = 4, OLD_FROM = 40;  // age-ups
constexpr size_t WORST_PLACES = 10;

std::string Describe(const SimSuperPetHero& hero) {
    const std::string age = hero.Age <= BABY_UNTIL ? "baby" : hero.Age < OLD_FROM ? "grown" : "old";
    return age + (hero.PetType()->SuperPetType == SUPER_PET_TYPE::DOG ? " dog" : " cat");
}

// Whether a row's text stands in the log, whatever has become of its tokens and of the commas around them.
bool StandsIn(std::string_view log, std::string_view text) {
    while (!text.empty()) {
        std::string_view words = text.substr(0, text.find('<'));
        const size_t tokenEnd = text.find('>');
        text = tokenEnd == text.npos ? "" : text.substr(tokenEnd + 1);
        words.remove_prefix(std::min(words.find_first_not_of(" ,."), words.size()));
        const size_t found = log.find(words);
        if (found == log.npos) return false;
        log.remove_prefix(found + words.size());
    }
    return true;
}

struct Tally {
    int Read = 0, Again = 0;

    void Count(bool again) { Read++, Again += again; }
    void Print(const std::string& what) const {
        std::printf("  %-52s%6d of%6d  %5.1f %%\n", what.c_str(), Again, Read, Read ? 100.0 * Again / Read : 0);
    }
};

// One figure: as a whole, in its parts, and for each place that a writer can aim a row at.
struct Figure {
    Tally All;
    std::map<std::string, Tally> Parts, Places;

    void Count(const Reading& reading, const std::string& part, bool again) {
        All.Count(again);
        Parts[part].Count(again);
        Places[reading.Table + ", " + reading.Home + ", " + reading.Hero].Count(again);
    }

    void Print(const char* title) const {
        std::printf("\n%s\n", title);
        All.Print("all");
        for (const auto& [part, tally] : Parts) tally.Print(part);
        std::vector<std::pair<std::string, Tally>> worst(Places.begin(), Places.end());
        std::ranges::stable_sort(worst, std::greater(), [](const auto& place) { return place.second.Again; });
        std::printf(" most of them in\n");
        for (const auto& [place, tally] : worst | std::views::take(WORST_PLACES)) tally.Print(place);
    }
};

// Rows come back most when two lives in a row are spent in the same kind of home.
std::string HomeAfter(const std::vector<Reading>& lifeBefore, const std::string& home) {
    const bool sameHome = std::ranges::count(lifeBefore, home, &Reading::Home) * 2 > std::ssize(lifeBefore);
    return home + (sameHome ? ", after a life mostly there" : ", after another life");
}

}  // namespace

std::vector<Reading> ReadingsOfAgeUp(const Life& life, const std::string& home) {
    std::vector<Reading> readings;
    const auto look = [&](bool isScene, const auto& wasRead, const auto& table) {
        const auto row = std::ranges::find_if(table, wasRead);
        if (row == table.end()) return;
        readings.push_back({isScene, table.Name, static_cast<int>(row - table.begin()), home, Describe(*life.Hero)});
    };

    const auto inTheLog = [&](const DataFiller& row) { return StandsIn(life.LifeLog.LogArray.back(), row.TheString); };
    look(false, inTheLog, DataHub::FillerHeroSet);
    look(false, inTheLog, DataHub::FillerHeatSet);
    look(false, inTheLog, DataHub::FillerHumanSet);
    look(false, inTheLog, DataHub::FillerAnimalSet);
    look(false, inTheLog, DataHub::FillerFormerOwnerSet);

    for (const ScenarioTimestamp& card : life.ScenarioLogArray) {
        if (card.HeroAge != life.Hero->Age) continue;
        const auto isTheCard = [&](const DataDumbScenario& row) { return row.FakeClassName() == card.ScenarioName; };
        look(true, isTheCard, DataHub::DumbScenarioUniversalSet);
        look(true, isTheCard, DataHub::DumbScenarioHumanSet);
        look(true, isTheCard, DataHub::DumbScenarioSuperPetSet);
    }
    return readings;
}

void PrintRepeats(const std::map<uint64_t, std::vector<Reading>>& livesBySeed) {
    Figure fillers, scenes;
    std::map<uint64_t, std::set<std::pair<std::string, int>>> rowsBySeed;
    for (const auto& [seed, readings] : livesBySeed) {
        for (const Reading& reading : readings) rowsBySeed[seed].emplace(reading.Table, reading.Row);
        // The seeds take turns between the editions, so one player's lives are two seeds apart.
        const auto lifeBefore = livesBySeed.find(seed - 2);
        if (lifeBefore == livesBySeed.end()) continue;
        for (const Reading& reading : readings) {
            (reading.IsScene ? scenes : fillers)
                .Count(reading, HomeAfter(lifeBefore->second, reading.Home),
                       rowsBySeed[seed - 2].contains({reading.Table, reading.Row}));
        }
    }
    fillers.Print("Fillers read in the life before");
    scenes.Print("Scenes seen in the life before");
}
