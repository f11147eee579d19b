/*
 * Tests which texts do not fit the life being played, and what that does to random draws. A small
 * planted word table ties words to circumstances such as religion, climate, war, breed,
 * emigration, a funeral or a name; each test changes the country, the animal or the people and
 * asks again. The last test shows the effect: rows with unfit words are drawn after the fitting
 * ones, but are still drawn when nothing else is left.
 */
#include <gtest/gtest.h>

#include "../world/StreetLife.h"
#include "PlantedRows.h"
#include "content/DogsAndCats.h"
#include "content/People.h"
#include "core/Random.h"
#include "data/Countries.h"
#include "data/OutOfPlace.h"
#include "data/TextMemory.h"
#include "world/people/SimPerson.h"

using namespace Tavrine;

namespace {

struct OutOfPlaceTest : testing::Test, StreetLife {
    // An x or a value under a heading names the circumstance in which the words of that row are
    // unfit; semicolons part alternatives. The frozen lake, for example, is out of place where
    // there is no winter. As a member, the table lasts for one test and then gets its former text
    // back.
    const PlantedRows words{
        DataHub::OutOfPlaceSet,
        "words,religions,no winter,war,breeds,newcomer,funeral,names\nham;two drinks;pigs' ears,Islam;Judaism,,,,,,\n"
        "frozen lake,,x,,,,,\nsiren,,,x,,,,\nmy hair,,,,beagle;pug,,,\nclass reunion,,,,,x,,\nparty,,,,,,x,\n"
        "Frank;Ida,,,,,,,x\nsanta,Islam,,,,,,\n"};

    // The lookup result is dereferenced unchecked, so the code must be one from the country table.
    void LiveIn(const char* code) { Street->Place->SetCountry(*DataHub::GetCountryForCountryCode(code)); }
};

}  // namespace

TEST_F(OutOfPlaceTest, KnowsWholeWordsWhereTheyDoNotFit) {
    // A hit needs the whole phrase as words of its own: "hamster" and "Abraham" contain ham, and
    // "two long drinks" breaks up the planted pair, so these pass. Capitals, quotes and a full
    // stop do not prevent a hit. The last case holds words that are unfit elsewhere but fit this
    // country and breed.
    const struct {
        const char *Country, *Breed, *Text;
        bool IsOutOfPlace;
    } cases[] = {
        {"dz", "", "a slice of ham", true},
        {"il", "", "'Ham!'", true},
        {"dz", "", "It is two drinks a week.", true},
        {"dz", "", "dried pigs' ears", true},
        {"dz", "", "a hamster from Hamburg, and Abraham", false},
        {"dz", "", "two long drinks on a frozen lake, in my hair, with a siren", false},
        {"in", "", "a slice of ham", false},
        {"cu", "", "a frozen lake", true},
        {"ua", "", "a siren", true},
        {"il", "", "a siren", true},
        {"us", "beagle", "She combed my hair.", true},
        {"us", "beagle", "She combed her hair, ate ham on a frozen lake and heard a siren.", false},
    };
    for (const auto& test : cases) {
        LiveIn(test.Country);
        Beagle.Breed = test.Breed;
        EXPECT_EQ(OutOfPlace::IsText(test.Text), test.IsOutOfPlace) << test.Country << ": " << test.Text;
    }
}

TEST_F(OutOfPlaceTest, KnowsWhoHasEmigrated) {
    SimPerson& owner = *Life->Objects.Make<SimPerson>();
    owner.PlaceOfBirth = owner.PlaceOfResidence = Street->Place;
    Street->HabitatType = HABITAT::HOUSEHOLD;
    Street->HumanArray = {&owner};
    EXPECT_FALSE(OutOfPlace::IsText("She went to a class reunion."));
    // Another place object than the residence is enough to make the owner a newcomer.
    owner.PlaceOfBirth = Life->Objects.Make<SimPlace>();
    EXPECT_TRUE(OutOfPlace::IsText("She went to a class reunion."));
}

TEST_F(OutOfPlaceTest, KnowsWhoHasBeenBuried) {
    Hero->Age = 0;
    EXPECT_FALSE(OutOfPlace::IsText("There was a party."));
    Life->AgeAtLastFuneral = Hero->Age = 9;
    EXPECT_TRUE(OutOfPlace::IsText("There was a party."));
    // Two years after the funeral at 9 the party fits again.
    Hero->Age = 11;
    EXPECT_FALSE(OutOfPlace::IsText("There was a party."));
}

TEST_F(OutOfPlaceTest, KnowsWhoseNameItIs) {
    EXPECT_FALSE(OutOfPlace::IsText("I would have liked somebody called Frank."));
    Hero->Name.Name = "Frank";
    EXPECT_TRUE(OutOfPlace::IsText("I would have liked somebody called Frank."));
}

TEST_F(OutOfPlaceTest, ComesLastInEveryDrawAndOnlyThere) {
    // Dogs can get the first three rows, and the weight of 100 would put Ham far ahead if weights
    // decided. The capital H tells it from the "ham rolls" of the cat. The table planted further
    // down lies on top of this one and is destroyed first, so each puts back the text it found.
    const PlantedRows treats{DataHub::TreatSet, "species,treat,weight\n,Ham,100\n,bread,1\n,rice,1\ncat,ham rolls,1\n"};
    const PlantedRows persons{DataHub::CelebritySet, "name,gender\nTwo Drinks,male\nBo,male\nAl,male\n"};
    const auto readFour = [] {
        std::string texts;
        for (int i = 0; i < 4; i++) texts += DataHub::GetRandomTreat(SUPER_PET_TYPE::DOG)->Item[0];
        return texts;
    };
    const auto lastOfThree = [] { return DataHub::GetRandomCelebrity.Some(3).back()->Name; };

    // A fixed seed makes the draws below the same in each run.
    GameReference::SeedRandom(1);
    EXPECT_NE(readFour().find('H'), std::string::npos);
    LiveIn("dz");
    for (int i = 0; i < 20; i++) {
        EXPECT_EQ(readFour().find('H'), std::string::npos);
        // All three names are asked for, so the unfit one cannot be left out and has to stand at
        // the end.
        EXPECT_EQ(lastOfThree(), "Two Drinks");
        // Rows 1 and 2 are bread and rice; Ham is row 0 and must not be next in turn.
        EXPECT_GE(TextMemory::InTurn(DataHub::TreatSet)[0], 1u);
        EXPECT_LE(TextMemory::InTurn(DataHub::TreatSet)[0], 2u);
    }
    bool isSomebodyFromSantaFe = false;
    // "santa" is planted as unfit here, yet that must not shut a country out of the draw.
    for (int i = 0; i < 1000; i++) isSomebodyFromSantaFe |= DataHub::GetRandomCountry()->Code == "ar";
    EXPECT_TRUE(isSomebodyFromSantaFe);
    // Better a text that is out of place than none.
    const PlantedRows onlyHam{DataHub::TreatSet, "species,treat,weight\n,ham,1\n"};
    EXPECT_EQ(DataHub::GetRandomTreat(SUPER_PET_TYPE::DOG)->Item, "ham");
}
