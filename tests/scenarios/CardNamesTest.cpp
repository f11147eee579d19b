#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <regex>
#include <set>

#include "../LoggedErrors.h"
#include "scenarios/framework/ScenarioRegistry.h"

using namespace Tavrine;

// The lottery, the menus and the cards ask for each other by name, some of them once in a thousand lives.
TEST(CardNames, EveryOneInTheSourcesIsRegistered) {
    const std::regex quoted("\"(Scenario[A-Z]\\w+)\"");
    const std::set<std::string> noCards = {"ScenarioAppears", "ScenarioLogArray", "ScenarioName", "ScenarioTimestamp"};
    std::set<std::string> seen;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(SOURCES)) {
        std::ifstream file(entry.path());
        for (std::string line; entry.is_regular_file() && std::getline(file, line);) {
            if (line.find("\"Scenario") == line.npos) continue;
            for (std::sregex_iterator match(line.begin(), line.end(), quoted), end; match != end; ++match) {
                const std::string name = (*match)[1];
                EXPECT_TRUE(noCards.contains(name) || ScenarioRegistry::Find(name))
                    << name << " in " << entry.path()
                    << " is not registered; what is meant to be no card is in noCards";
                seen.insert(name);
            }
        }
    }
    EXPECT_TRUE(seen.contains("ScenarioLightningStrike"));
}

TEST(CardNames, AnUnknownOneIsAnError) {
    EXPECT_FALSE(ScenarioRegistry::Make("ScenarioNobodyWrote"));
    EXPECT_FALSE(ScenarioRegistry::Make("ScenarioNobodyWrote", {}));
    EXPECT_EQ(LoggedErrors("ScenarioNobodyWrote"), 2);
}
