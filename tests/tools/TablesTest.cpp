#include <gtest/gtest.h>

#include <fstream>

#include "../../tools/tables/Files.h"
#include "core/saving/SavedFiles.h"
#include "data/DataHub.h"

using namespace Tavrine;
using namespace Tavrine::Tables;

class TablesTest : public testing::Test {
protected:
    // The faults of a table with these rows, as "line: what".
    template <class Check>
    std::string FaultsOf(const AnyTable& table, const std::string& rows, Check check) {
        const Files files(SavedFiles::Folder() / "tables");
        WriteFile(files.PathOf(table), HeadingsOf(table) + "\n" + rows);
        Faults faults;
        check(files, table, faults);
        std::string text;
        for (const Fault& fault : faults) text += std::to_string(fault.Line) + ": " + fault.What + "\n";
        return text;
    }
};

TEST_F(TablesTest, CellsThatCannotBeRead) {
    EXPECT_EQ(FaultsOf(DataHub::BegRewardSet, ",cheese,2,,\n,\"ham, sliced\",2,10,50\n", CheckCells), "");
    EXPECT_EQ(FaultsOf(DataHub::BegRewardSet,
                       "cow,cheese,2,,\n"
                       ",ham,lots,,\n"
                       "\n"
                       ",ham, sliced,2,,\n"
                       ",a \"good\" bone,2,,\n"
                       ",a\\nb,2,,\n"
                       ",soup,2\n"
                       ",stew,2,,130\n",
                       CheckCells),
              "2: species: 'cow' is none of the words for this column\n"
              "3: weight: 'lots' is no whole number\n"
              "5: weight: 'sliced' is no whole number\n"
              "5: has more cells than the table has columns: a comma outside double quotes?\n"
              "6: reward: has a double quote in its text; speech stands in 'single quotes'\n"
              "7: reward: has a backslash\n"
              "8: has 2 cells too few\n"
              "9: max kindness: 130 is not between 0 and 100\n");
    EXPECT_EQ(FaultsOf(DataHub::SongSet, ",Moonlight\n", CheckCells), "2: nothing in the game reads this table\n");
}

TEST_F(TablesTest, TextsThatThePlayerWouldTripOver) {
    const struct {
        const char *Card, *Log, *Faults;
    } rows[] = {
        {"<human> waits <num2-5> hours at <his/her> desk.", "<human> said 'your turn' and left. I'm at <city> now.",
         ""},
        {"You see <animal>.", "I left.", "2: card: <animal> means nothing here\n"},
        {"You wait <num1-5> hours for <num-9> buses.", "I left.",
         "2: card: <num1-5> may come out as 0 or 1, with a plural behind it\n"
         "2: card: <num-9> is no range, like <num2-5>\n"},
        {"You see <human.", "I left.", "2: card: has a lonely < or >\n"},
        {"I see a man.", "The man saw you.",
         "2: card: says 'I', but only the log is told by the hero\n"
         "2: log: says 'you', but only a card speaks to the player\n"},
        {"You wait...", "I left", "2: card: has '..'\n2: log: has no period at its end\n"},
    };
    for (const auto& row : rows) {
        const std::string line = std::string(",\"") + row.Card + "\",\"" + row.Log + "\",,,,,x,x,x\n";
        EXPECT_EQ(FaultsOf(DataHub::MessWithHumanScenarioSet, line, CheckTexts), row.Faults);
    }
    EXPECT_EQ(FaultsOf(DataHub::VetActUpScenarioSet, ",You bite <him/her>.,I bit <human>.,3\n", CheckTexts),
              "2: log: <human> means nothing here\n");
    EXPECT_EQ(FaultsOf(DataHub::CircumstancesOutdoorSet, ",Under your tree,,x,x,x,x\n", CheckTexts),
              "2: opening: says 'your', but only a card speaks to the player\n");
    EXPECT_EQ(FaultsOf(DataHub::PlayScenarioSet, ",You chase <him/her>.,I ran.,,1,1,,x,x,x,x\n", CheckTexts),
              "2: card: <him/her>: nobody is there to be called so\n");
}

TEST_F(TablesTest, RowsThatTellNearlyTheSame) {
    EXPECT_EQ(FaultsOf(DataHub::FillerHeroSet,
                       "I barked at the trash bags all night and nobody thanked me.,,,x,,,,,,,\n"
                       "I sat on the warm roof of the bakery until somebody opened.,,,x,,,,,,,\n"
                       "\"I barked at the mail bags all night, and nobody thanked me.\",,,x,,,,,,,\n"
                       "I sat on the warm roof of the bakery until somebody opened.,,,x,,,,,,,\n",
                       CheckRepetition),
              "4: tells nearly the same as line 2\n5: is the same row as line 3\n");
}

TEST_F(TablesTest, SituationsWithoutARow) {
    const auto check = [](const Files& files, const AnyTable& table, Faults& faults) {
        table.ReadText(files.Read(table));
        CheckQueries(files, faults);
        std::erase_if(faults, [&](const Fault& fault) { return fault.File != files.PathOf(table).string(); });
    };
    EXPECT_EQ(FaultsOf(DataHub::ActUpScenarioSet,
                       "dog,You bark.,I barked.,barking,2,1,x,x,x\n"
                       "cat,You meow.,I meowed.,meowing,2,1,x,,\n",
                       check),
              "1: GetActUpScenario finds no row for species cat, habitat shelter or pet store\n");
    EXPECT_EQ(FaultsOf(DataHub::BegRewardSet, ",cheese,2,,40\n,spaghetti,2,60,\n", check),
              "1: GetRandomBegReward finds no row for kindness 41 to 59\n");
}
