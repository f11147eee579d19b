#include <gtest/gtest.h>

#include "../../tools/tables/Files.h"
#include "../data/PlantedRows.h"
#include "core/saving/SavedFiles.h"
#include "data/Columns.h"
#include "data/DataHub.h"

using namespace Tavrine;
using namespace Tavrine::Tables;

namespace {

// The game's own tables may get another column any day.
struct Treat : ForSpecies {
    std::string Name;
    int Weight = 0;
};
const Table<Treat> treats("treats-of-a-test", [](Columns& column, Treat& row) {
    column.Species(row);
    column.Text("treat", row.Name);
    column.Weight(row.Weight);
});

}  // namespace

class TablesTest : public testing::Test {
protected:
    void SetUp() override { std::filesystem::remove_all(SavedFiles::Folder() / "tables"); }

    void Write(const AnyTable& table, const std::string& rows) {
        WriteFile(files.PathOf(table), TableTextOf(table, rows));
    }

    // As "line: what".
    template <class Check>
    std::string FaultsOf(const AnyTable& table, Check check) {
        Faults faults;
        check(files, table, faults);
        std::string text;
        for (const Fault& fault : faults) text += std::to_string(fault.Line) + ": " + fault.What + "\n";
        return text;
    }

    template <class Check>
    std::string FaultsOf(const AnyTable& table, const std::string& rows, Check check) {
        Write(table, rows);
        return FaultsOf(table, check);
    }

    // For the checks that ask the game: it has these rows meanwhile, and its own in all other tables.
    template <class Check>
    std::string FaultsInGameOf(const AnyTable& table, const std::string& rows, Check check) {
        Write(table, rows);
        table.ReadText(files.Read(table));
        const std::string faults = FaultsOf(table, check);
        table.ReadText(AnyTable::TextOf(table));
        return faults;
    }

    const Files files{SavedFiles::Folder() / "tables"};
};

TEST_F(TablesTest, FilesThatAreMissingStrayOrOutOfOrder) {
    EXPECT_EQ(FaultsOf(treats, CheckCells), "1: is missing: `tables headings` makes it\n");
    WriteFile(files.PathOf(treats), "species,weight,treat\ndog,2,ham\n");
    EXPECT_EQ(FaultsOf(treats, CheckCells),
              "1: should have the headings species,treat,weight: `tables headings` moves them\n");
    const std::filesystem::path stray = files.PathOf(treats).replace_filename("tretas.csv");
    WriteFile(stray, "\n");
    EXPECT_EQ(files.Strays(), std::vector{stray});
}

TEST_F(TablesTest, CellsMoveAlongWithTheirHeadings) {
    const struct {
        const char *Before, *After;
    } files[] = {
        {"", ""},
        {"species,treat,weight\ndog,ham,2\n\n,\"ham, sliced\",3\n", "dog,ham,2\n\n,\"ham, sliced\",3\n"},
        {"species,weight\ndog,2\n,3", "dog,,2\n,,3\n"},                                // a new column
        {"weight,species,treat\n2,dog,\"ham, sliced\"\n", "dog,\"ham, sliced\",2\n"},  // another order
        {"species,snack,color,weight\ndog,ham,pink,2\n", "dog,ham,2\n"},               // a new name, and one less
        {"species,weight\ndog,ham,2\ndog,2\n", "dog,ham,2\ndog,,2\n"},                 // a row that was wrong before
    };
    for (const auto& [before, after] : files) {
        EXPECT_EQ(WithHeadingsOf(treats, before), std::string("species,treat,weight\n") + after);
    }
}

TEST_F(TablesTest, ASharedNameBecomesARowForEachCountry) {
    const std::string headings = "countries,type,name,skin\n";
    Write(DataHub::CountrySet, "code,skin 1\nes,3\ngh,6\n");
    Write(DataHub::NameSet, headings + "es;gh,female,Gloria,\nes;gh,surname,Costa,2\n");
    EXPECT_EQ(
        files.ReadForTheGame(DataHub::NameSet),
        TableTextOf(DataHub::NameSet,
                    headings + "es,female,Gloria,3\ngh,female,Gloria,6\nes,surname,Costa,2\ngh,surname,Costa,2\n"));
}

TEST_F(TablesTest, CellsThatCannotBeRead) {
    const std::string headings = "species,reward,weight,max kindness\n";
    EXPECT_EQ(FaultsOf(DataHub::BegRewardSet, headings + ",cheese,2,\n,\"ham, sliced\",2,50\n", CheckCells), "");
    EXPECT_EQ(FaultsOf(DataHub::BegRewardSet,
                       headings + "cow,cheese,2,\n"
                                  ",ham,lots,\n"
                                  "\n"
                                  ",a \"good\" bone,2,\n"
                                  ",a\\nb,2,\n"
                                  ",stew,2,130\n",
                       CheckCells),
              "2: species: 'cow' is none of the words for this column\n"
              "3: weight: 'lots' is no whole number\n"
              "5: reward: has a double quote in its text; speech stands in 'single quotes'\n"
              "6: reward: has a backslash\n"
              "7: max kindness: 130 is not between 0 and 100\n");
    EXPECT_EQ(FaultsOf(treats, "species,treat,weight\n,ham, sliced,2\ndog\n", CheckCells),
              "2: weight: 'sliced' is no whole number\n"
              "2: has more cells than the table has columns: a comma outside double quotes?\n"
              "3: has 2 cells too few\n");
    EXPECT_EQ(FaultsOf(DataHub::SongSet, "title\nMoonlight\n", CheckCells),
              "2: nothing in the game reads this table\n");
}

TEST_F(TablesTest, TextsThatThePlayerWouldTripOver) {
    const struct {
        const char *Card, *Log, *Faults;
    } rows[] = {
        {"<human> waits <num2-5> hours at <his/her> desk.", "<human> said 'your turn' and left. I'm at <city> now.",
         ""},
        {"You see <animal>.", "I left.", "2: card: <animal> means nothing here: `tables docs` has the tokens\n"},
        {"You wait <num1-5> hours for <num-9> buses.", "I left.",
         "2: card: <num1-5> may come out as 0 or 1, with a plural behind it\n"
         "2: card: <num-9> is no range, like <num2-5>\n"},
        {"<His/Her> hat is gone.", "I left.",
         "2: card: <His/Her> would be drawn like <tea/gin>; the pronouns are "
         "<he/she><him/her><his/her><his/hers><himself/herself><He/She>\n"},
        {"You see <human.", "I left.", "2: card: has a lonely < or >\n"},
        {"I see a man.", "The man saw you.",
         "2: card: says 'I', but only the log is told by the hero\n"
         "2: log: says 'you', but only a card speaks to the player\n"},
        {"You wait...", "I left", "2: card: has '..'\n2: log: has no period at its end\n"},
    };
    for (const auto& row : rows) {
        const std::string line = std::string("card,log,household\n\"") + row.Card + "\",\"" + row.Log + "\",x\n";
        EXPECT_EQ(FaultsOf(DataHub::MessWithHumanScenarioSet, line, CheckTexts), row.Faults);
    }
    EXPECT_EQ(FaultsOf(DataHub::VetActUpScenarioSet, "card,log\nYou bite <him/her>.,I bit <human>.\n", CheckTexts),
              "2: log: <human> means nothing here: `tables docs` has the tokens\n");
    EXPECT_EQ(FaultsOf(DataHub::CrueltyScenarioSet,
                       "card,log,household\n"
                       "<human> waves.,A man laughed at me with <human>. I sat on a neighbor's hat.,x\n"
                       "<human> waves.,<human> waved to a man.,x\n",
                       CheckTexts),
              "3: log: names 'a man' last, and then the hero licks or bites <him/her>, whoever was named last\n");
    EXPECT_EQ(FaultsOf(DataHub::CircumstancesOutdoorSet, "opening,street\nUnder your tree,x\n", CheckTexts),
              "2: opening: says 'your', but only a card speaks to the player\n");
    EXPECT_EQ(FaultsOf(DataHub::PlayScenarioSet, "card,log,street\nYou chase <him/her>.,I ran.,x\n", CheckTexts),
              "2: card: <him/her>: nobody is there to be called so\n");
    EXPECT_EQ(FaultsOf(DataHub::SmellHumanSet, "smell,weight\na tin spoon,3\n", CheckTexts),
              "2: smell: begins with its article, which has a column\n");
}

TEST_F(TablesTest, RowsThatTellNearlyTheSame) {
    EXPECT_EQ(FaultsOf(DataHub::FillerHeroSet,
                       "log,household\n"
                       "I barked at the trash bags all night and nobody thanked me.,x\n"
                       "I sat on the warm roof of the bakery until somebody opened.,x\n"
                       "\"I barked at the mail bags all night, and nobody thanked me.\",x\n"
                       "I sat on the warm roof of the bakery until somebody opened.,x\n",
                       CheckRepetition),
              "4: tells nearly the same as line 2\n5: is the same row as line 3\n");
}

TEST_F(TablesTest, GatesThatNothingCanPass) {
    EXPECT_EQ(FaultsOf(DataHub::FillerHeroSet,
                       "log,household,min health,max health\n"
                       "I sat.,x,40,\n"
                       "I stood.,,,\n"
                       "I lay.,x,60,30\n",
                       CheckGates),
              "3: has no x under any habitat\n4: max health: 30 is below the minimum\n");
    Write(DataHub::SuperPetTypeSet, "species,breed,colors\ndog,Great Dane,\"tan,gray\"\n");
    EXPECT_EQ(FaultsOf(DataHub::SuperPetNameSet,
                       "species,name,colors,breeds,household\n"
                       "dog,Inch,gray,great dane,x\n"
                       "dog,Ash,\"tan,grey\",,x\n",
                       CheckGates),
              "3: colors: there is no 'grey' in super-pets, under colors\n");
}

TEST_F(TablesTest, SituationsWithoutARowAndRowsWithoutASituation) {
    const struct {
        const AnyTable& Table;
        const char *Rows, *Faults;
    } cases[] = {
        {DataHub::ActUpScenarioSet,
         "species,card,log,weight,household,shelter,pet store\n"
         "dog,You bark.,I barked.,1,x,x,x\n"
         "cat,You meow.,I meowed.,1,x,,\n",
         "1: GetActUpScenario finds no row for species cat, habitat shelter or pet store\n"},
        {DataHub::BegRewardSet, "reward,weight,min kindness,max kindness\ncheese,2,,40\nspaghetti,2,60,\n",
         "1: GetRandomBegReward finds no row for kindness 40.5 to 59.5\n"},
        // Attributes aren't whole numbers.
        {DataHub::BegRewardSet, "reward,weight,min kindness,max kindness\ncheese,2,10,40\nspaghetti,2,41,\n",
         "1: GetRandomBegReward finds no row for kindness 0 to 9.5 or 40.5\n"},
        {DataHub::CustomAttackActionSet, "move,weight,a cat's damage,a dog's damage\nbite,5,3,3\nscratch,5,3,3\n",
         "1: GetRandomCustomAttackAction finds 2 rows, but a card lists 12\n"
         "1: GetRandomDeadlyAttackAction finds 2 rows, but a card lists 4\n"},
        {DataHub::SubmissionReactionScenarioSet,
         "card,cat,dog,bird,rabbit,big cat,primate,rodent,household,street,shelter,pet store\n"
         "It nods.,x,x,x,x,x,x,x,x,x,x,x\n",
         "1: GetSubmissionReactionScenario finds no row for animal snake\n"},
        {DataHub::SuperPetComplimentSet, "compliment,gender\na queen,female\n",
         "1: GetRandomSuperPetCompliment finds no row for gender male\n"},
        {DataHub::VetRefusesHeroFeedbackSet, "card,not the first time\nNot again.,x\n",
         "1: GetVetRefusesHeroFeedback finds no row for again no\n"},
        // The continents are those of the countries.
        {DataHub::AnimalSet, "animal,continents\nant,\"Africa,Asia,Europe,North America,South America,Oceania\"\n",
         "1: GetRandomAnimalForContinent finds no row for continent Middle East\n"},
        {DataHub::TreatSet, "treat,weight\nham,2\n\ncheese,\n", "4: is drawn in no situation of the game\n"},
        // He is spared the first life, which needs somebody else, but he isn't dead.
        {DataHub::StreetPersonSet,
         "person,percent men,confrontation,money,in need,clean,age\n"
         "bookmaker,80,3,4,x,,57\n"
         "poet,50,1,1,,x,30\n",
         "1: GetRandomStreetPersonAndMustBeInNeed finds no row for in need yes\n"},
    };
    for (const auto& planted : cases)
        EXPECT_EQ(FaultsInGameOf(planted.Table, planted.Rows, CheckQueries), planted.Faults);
}

TEST_F(TablesTest, KeysThatAreMissingOrThereTwice) {
    Write(DataHub::TrickSet, "trick\nbow\n");
    const struct {
        const AnyTable& Table;
        std::string Rows, Faults;
    } cases[] = {
        {DataHub::DrugSet, "name\nalcohol\ncigarettes\n\nalcohol\n",
         "1: GetDrugForName finds no 'sleeping pills', which the game asks for\n5: has the same key as line 2\n"},
        {DataHub::CustomAttackActionSet, "move,weight\nclaw,4\n",
         "1: no row has the words bite, which the game looks for\n"},
        {DataHub::DumbScenarioUniversalSet,
         "index,title,card,choice 1,log 1\n"
         "1,Lost & Found,It rains.,Sit,I sat.\n"
         "2,lost found,It rains.,Sit,I sat.\n"
         "2,Rain,It rains.,Sit,I sat.\n",
         "3: has the title of dumb-scenarios-universal:2\n4: has the index of dumb-scenarios-universal:3\n"},
        {*TableNamed("renamed"), "table,was,is\ntricks,nod,curtsy\ntricks,curtsy,bow\ntricks,bow,kneel\ntrix,nod,bow\n",
         "4: 'bow' is still there\n4: there is no 'kneel' to take its place\n5: there is no table 'trix'\n"},
    };
    for (const auto& planted : cases) EXPECT_EQ(FaultsInGameOf(planted.Table, planted.Rows, CheckKeys), planted.Faults);
}
