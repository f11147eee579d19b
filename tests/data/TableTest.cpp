/*
 * Tests the path from table text to a found row. A table splits its text into cells and fills its
 * row type through a column function; a query then draws among the rows that fit its arguments,
 * and a lookup finds the row for a key. The tests share one toy table and one query and lookup on
 * it, so each test that needs rows reads its own text first. Bad cells must be logged and read as
 * a default, without losing the row.
 */
#include <gtest/gtest.h>

#include <map>

#include "../LoggedErrors.h"
#include "data/Columns.h"
#include "data/Lookup.h"
#include "data/Query.h"
#include "data/Table.h"

using namespace Tavrine;
using namespace Tavrine::DataHub;

namespace {

// The species and the habitat flags come from the two bases, which is what lets the ready-made
// Species and Habitat conditions work on it.
struct Toy : ForSpecies, ForHabitats {
    std::string Name;
    int Weight = 0;
    std::vector<std::string> Colors;
    int MinAge = 0, MaxAge = 0;
};

// Binds each heading to a field. The ending of the table's name matters: the test that loads all
// tables skips names ending in "-a-test".
const Table<Toy> toys("toys-of-a-test", [](Columns& column, Toy& row) {
    column.Species(row);
    column.Text("name", row.Name);
    column.Number("weight", row.Weight);
    column.List("colors", row.Colors);
    column.Flag("household", row.Household);
    column.Flag("street", row.Street);
    column.Age("min age", row.MinAge);
    column.Age("max age", row.MaxAge);
});

using ToyAge = Named<"age", float>;
const Query<Toy, SUPER_PET_TYPE, HABITAT, ToyAge> GetToy{
    "GetToy", toys, {Species, Habitat, Between<ToyAge>(&Toy::MinAge, &Toy::MaxAge, 0, 20)}, {.Weight = &Toy::Weight}};

// The last argument lists keys that are expected to be in the table; MissingKeys reports those
// that are not.
const Lookup<Toy, SUPER_PET_TYPE, std::string_view> GetToyForName{
    "GetToyForName", toys, {&Toy::SuperPetType, AnyCase(&Toy::Name)}, {{SUPER_PET_TYPE::DOG, "ball"}}};

constexpr const char* HEADINGS = "species,name,weight,colors,household,street,min age,max age\n";

}  // namespace

TEST(Table, ReadsCellsAsAuthorsWriteThem) {
    // Besides quoted cells, the text mixes line endings, has blank lines, a row that is too short
    // and a last row without a line break. None of these may cost a row or add one.
    toys.ReadText(std::string(HEADINGS) +
                  "dog,ball, 7 ,\"red, blue,,green\",x,,,\r\n"
                  "\n"
                  "Cat,\"a \"\"good\"\" stick, chewed\",+3,,,\n"  // too short
                  "  \t\n"
                  "cat,mouse,-3,grey,X,x,2,9");
    ASSERT_EQ(toys.size(), 3u);
    EXPECT_EQ(toys[0].SuperPetType, SUPER_PET_TYPE::DOG);
    EXPECT_EQ(toys[0].Weight, 7);
    // The empty entry between two commas is dropped and the blanks are trimmed.
    EXPECT_EQ(toys[0].Colors, (std::vector<std::string>{"red", "blue", "green"}));
    EXPECT_TRUE(toys[0].Household);
    EXPECT_EQ(toys[0].MaxAge, 0);
    // Words are matched with their case, so "Cat" is unknown and the row falls back to BOTH.
    EXPECT_EQ(toys[1].SuperPetType, SUPER_PET_TYPE::BOTH);
    EXPECT_EQ(toys[1].Name, "a good stick, chewed");
    EXPECT_EQ(toys[1].Weight, 3);
    EXPECT_TRUE(toys[1].Colors.empty());
    // For the same reason a capital X does not set a flag.
    EXPECT_FALSE(toys[2].Household);
    EXPECT_EQ(toys[2].MaxAge, 9);
    EXPECT_EQ(LoggedErrors("'Cat' is none of the words"), 1);
    EXPECT_EQ(LoggedErrors("'X' is neither x nor empty"), 1);
}

// A comma only ends a cell when an even number of quotes follows it.
TEST(Table, AStrayQuoteHoldsTogetherWhatStandsBeforeIt) {
    // In the first row one quote follows the first comma, an odd number, so that comma stays in
    // the cell and "dog,6 bone" becomes the species. No quote follows the next comma, which makes
    // "stick" the name.
    toys.ReadText(std::string(HEADINGS) + "dog,6\" bone,stick,2\n,\" ball \",3\n,\"\",4");
    ASSERT_EQ(toys.size(), 3u);
    EXPECT_EQ(toys[0].Name, "stick");
    EXPECT_EQ(toys[0].Weight, 2);
    EXPECT_EQ(toys[1].Name, "ball");
    EXPECT_EQ(toys[2].Name, "");
    EXPECT_EQ(toys[2].Weight, 4);
    EXPECT_EQ(LoggedErrors("'dog,6 bone' is none of the words"), 1);
}

TEST(Table, ABadCellIsLoggedAndReadsAsNothing) {
    // Number takes whole numbers that fit an int: 2147483648 is one more than the largest 32-bit
    // value, and a thousands comma is refused here, unlike in a price.
    for (const char* number : {"1,000", "3.5", "2147483648", "many"}) {
        toys.ReadText(std::string(HEADINGS) + "dog,ball,\"" + number + "\",,x,x,,");
        ASSERT_EQ(toys.size(), 1u);
        EXPECT_EQ(toys[0].Weight, 0) << number;
        EXPECT_EQ(LoggedErrors(number), 1) << number;
    }
}

TEST(Table, AMissingAssetIsAnEmptyTableAndOneLineInTheLog) {
    // Static, so that it outlives this test: AnyTable::All() hands out pointers to tables.
    static const Table<Toy> lost("lost-in-a-test", [](Columns& column, Toy& row) { column.Text("name", row.Name); });
    EXPECT_EQ(lost.size(), 0u);
    // Asked twice on purpose, as the second call must not log the missing asset again.
    EXPECT_EQ(lost.size(), 0u);
    EXPECT_EQ(LoggedErrors("lost-in-a-test"), 1);
}

// What the build makes of assets/data, read as the game does it.
TEST(Table, AllTablesOfTheGameLoadWithoutAWord) {
    size_t tables = 0;
    for (const AnyTable* table : AnyTable::All()) {
        if (std::string_view(table->Name).ends_with("-a-test")) continue;
        table->Version();
        tables++;
    }
    // An empty list of tables would pass the loop without checking anything.
    EXPECT_GT(tables, 100u);
}

TEST(Query, DrawsAmongTheRowsThatFit) {
    toys.ReadText(std::string(HEADINGS) +
                  "dog,ball,3,,x,,,\n"
                  ",stick,1,,x,x,,\n"
                  "dog,bone,0,,x,x,,\n"
                  "cat,mouse,5,,x,x,,\n"
                  "dog,pension,9,,x,,12,14\n");
    // A dog of 11.9 at home can get the ball or the stick, whose empty species fits both kinds.
    // The bone has weight 0, the mouse is for cats and the pension starts at 12. The ball
    // therefore comes in 3 of 4 draws, 6000 of 8000, and the margin of 200 is about five standard
    // deviations.
    std::map<std::string, int> drawn;
    for (int i = 0; i < 8000; i++) drawn[GetToy(SUPER_PET_TYPE::DOG, HABITAT::HOUSEHOLD, ToyAge{11.9f})->Name]++;
    EXPECT_EQ(drawn.size(), 2u);
    EXPECT_NEAR(drawn["ball"], 6000, 200);  // weight 3 of 4
    EXPECT_EQ(GetToy(SUPER_PET_TYPE::DOG, HABITAT::STREET, ToyAge{12})->Name, "stick");
    EXPECT_EQ(GetToy(SUPER_PET_TYPE::CAT, HABITAT::PET_STORE, ToyAge{12}), nullptr);
    // An unknown habitat rules nothing out and the upper age counts as fitting, so this finds the
    // ball, the stick and the pension.
    EXPECT_EQ(GetToy.All(SUPER_PET_TYPE::DOG, HABITAT::UNKNOWN, ToyAge{14}).size(), 3u);
    // Marks the rows that the queries so far could have drawn. The mouse is missing since the one
    // question for a cat asked about a pet store.
    EXPECT_EQ(toys.Drawable(), (std::vector<bool>{true, true, false, false, true}));
}

TEST(Lookup, FindsTheFirstRowWithAKey) {
    toys.ReadText(std::string(HEADINGS) + "cat,Ball,1,,,,,\ndog,ball,2,,,,,\ndog,BALL,3,,,,,\ndog,,4,,,,,\n");
    // Row 0 has the name but the wrong species, and of the two that fit the earlier one wins. The
    // key ignores case, but BOTH is no wildcard and an empty name finds nothing, although row 3
    // has one.
    EXPECT_EQ(GetToyForName(SUPER_PET_TYPE::DOG, "bALL"), &toys[1]);
    EXPECT_EQ(GetToyForName(SUPER_PET_TYPE::BOTH, "ball"), nullptr);
    EXPECT_EQ(GetToyForName(SUPER_PET_TYPE::DOG, ""), nullptr);
    EXPECT_EQ(GetToyForName.Duplicates(), (std::vector<std::pair<size_t, size_t>>{{1, 2}}));
    EXPECT_TRUE(GetToyForName.MissingKeys().empty());
    // Reading new text must also renew what the lookup knows, or it would still point at a row
    // that is gone.
    toys.ReadText(HEADINGS);
    EXPECT_EQ(GetToyForName(SUPER_PET_TYPE::DOG, "ball"), nullptr);
    EXPECT_EQ(GetToyForName.MissingKeys().size(), 1u);
}

TEST(Lookup, ARowThatIsGoneHasASuccessor) {
    const auto& tables = AnyTable::All();
    const AnyTable& renamed = **std::find_if(
        tables.begin(), tables.end(), [](const AnyTable* table) { return std::string_view(table->Name) == "renamed"; });
    // The rock leads to the boulder and on to the ball. The row for "pets" points back to the rock
    // and would close a circle if the table name were ignored.
    renamed.ReadText("table,was,is\ntoys-of-a-test,rock,boulder\ntoys-of-a-test,boulder,ball\npets,ball,rock\n");
    toys.ReadText(std::string(HEADINGS) + "dog,ball,2,,,,,\n");
    EXPECT_EQ(GetToyForName(SUPER_PET_TYPE::DOG, "rock"), &toys[0]);
    EXPECT_EQ(GetToyForName(SUPER_PET_TYPE::DOG, "pebble"), nullptr);
    // Emptied so that these successors do not reach into later tests.
    renamed.ReadText("");
}
