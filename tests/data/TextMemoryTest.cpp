/*
 * Tests that texts are drawn without early repeats. A TextQuery prefers what has not been read
 * yet, then what was read longest ago, and lets weights decide among equals. That memory is shared
 * by all habitats, can be saved and begun again, and is left alone while other dice are in use.
 */
#include <gtest/gtest.h>

#include <map>
#include <set>

#include "core/Random.h"
#include "data/Columns.h"
#include "data/Query.h"
#include "data/TextMemory.h"

using namespace Tavrine;

namespace {

struct Joke : ForHabitats {
    std::string Text;
    int Weight = 0;
};

const Table<Joke> jokes("jokes-of-a-test", [](Columns& column, Joke& row) {
    column.Log("log", row.Text);
    column.Weight(row.Weight);
    column.Habitats(row);
});
const TextQuery<Joke, HABITAT> GetJoke{"GetJoke", jokes, {DataHub::Habitat}, {.Weight = &Joke::Weight}};

class TextMemoryTest : public testing::Test {
protected:
    // The joke "a" outweighs the others 9 to 1, and "c" fits the household but not the street.
    TextMemoryTest() { jokes.ReadText(HEADINGS + "a,9,x,x,,\nb,1,x,x,,\nc,1,x,,,\n"); }

    static std::string Read(HABITAT home = HABITAT::HOUSEHOLD) { return GetJoke(home)->Text; }
    static std::string ReadMany(int count) {
        std::string texts;
        for (int i = 0; i < count; i++) texts += Read();
        return texts;
    }

    static inline const std::string HEADINGS = "log,weight,household,street,shelter,pet store\n";
};

}  // namespace

TEST_F(TextMemoryTest, ATextComesAgainAfterAllOthersThatFit) {
    const std::string first = ReadMany(3);
    EXPECT_EQ(std::set(first.begin(), first.end()).size(), 3u);
    EXPECT_EQ(ReadMany(6), first + first);

    // What was read in the one home is known in the other.
    const std::string street = Read(HABITAT::STREET);
    // The street has two jokes, so the other one must follow. Back home "c" has now waited
    // longest, and then the first of the two street reads.
    EXPECT_EQ(Read(HABITAT::STREET), street == "a" ? "b" : "a");
    EXPECT_EQ(Read(), "c");
    EXPECT_EQ(Read(), street);
}

TEST_F(TextMemoryTest, TheWeightDecidesAmongEquals) {
    std::map<std::string, int> first;
    for (int player = 0; player < 3300; player++) {
        // Forgets everything, so each round is a first read. The joke "a" has 9 of 11 shares,
        // which is 2700 of 3300.
        TextMemory::Begin();
        first[Read()]++;
    }
    EXPECT_NEAR(first["a"], 2700, 115);
}

TEST_F(TextMemoryTest, GoesOnWhereItWasSavedAndKnowsWordsNotRows) {
    const std::string order = ReadMany(3);
    const std::vector<int> saved = TextMemory::Texts();
    // Cleared first, so that the order below can come from the saved list alone.
    TextMemory::Begin();
    TextMemory::Begin(saved);
    EXPECT_EQ(ReadMany(3), order);

    // Other places and weights change nothing; other words are a new text.
    jokes.ReadText(HEADINGS + "new,1,x,,,\nc,5,x,,,\nb,5,x,,,\na,1,x,x,x,\n");
    // The unread text goes first despite its low weight; the other three keep their order.
    EXPECT_EQ(ReadMany(4), "new" + order);
}

TEST_F(TextMemoryTest, WhatLeavesTheGameIsNeitherRememberedNorNew) {
    const std::string order = ReadMany(3);
    std::set<std::string> sent;
    {
        // While this lives, reads leave no trace: 200 of them show all three jokes, and afterwards
        // the old order goes on undisturbed.
        const GameReference::WithOtherDice dice;
        for (int i = 0; i < 200; i++) sent.insert(Read());
    }
    EXPECT_EQ(sent.size(), 3u);
    EXPECT_EQ(ReadMany(3), order);
}
