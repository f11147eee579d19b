/*
 * Has the ObituaryGenerator write about a hero whose habitats, moves, owner and mate are arranged
 * by hand. The words are drawn at random, so the tests write the text many times and look for
 * phrases that must stand in all of the results, in some or in none. The generator keeps a
 * finished text, which is why the loops clear ObituaryString before each round; without that they
 * would read the same words again.
 */
#include <set>

#include "../people/SmallWorld.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/habitats/SimHabitatStreet.h"
#include "world/people/SimEmigration.h"
#include "world/people/SimPerson.h"
#include "world/telling/ObituaryGenerator.h"

using namespace Tavrine;

namespace {

class Obituary : public SmallWorld {
protected:
    Obituary() {
        hero->Name.Name = "Rex";
        hero->Gender = GENDER::FEMALE;
        hero->Age = 40;
        life->Death.DescriptiveSentence = "<pronoun> died after eating a wedding cake.";
        household = pool.Make<SimHabitatHousehold>();
        household->HabitatType = HABITAT::HOUSEHOLD;
        household->Name = "Park Household";
        street = pool.Make<SimHabitatStreet>();
        street->HabitatType = HABITAT::STREET;
        household->Place = street->Place = city;
        life->Habitat = household;
    }

    // Writes it a few times, since the words are drawn; each must hold the part.
    void ExpectAlways(const std::string& part) {
        for (int i = 0; i < 30; i++) {
            life->ObituaryGenerator.ObituaryString.clear();
            const std::string text = life->ObituaryGenerator.GetObituaryString();
            EXPECT_NE(text.find(part), std::string::npos) << text << "\nhas no: " << part;
            EXPECT_EQ(text.find_first_of("<>{}"), std::string::npos) << text;
        }
    }
    void Move(SimHabitat* from, SimHabitat* to, int age) {
        // The history and the current habitat have to change together, since the text tells both
        // where the life ended and where most of it was spent. Call this in order of age.
        life->Past.HabitatTransitionHistoryArray.push_back({from, to, age});
        life->Habitat = to;
    }

    SimHabitat* household;
    SimHabitat* street;
};

}  // namespace

TEST_F(Obituary, TellsTheDeathAndWhereTheLifeWasSpent) {
    const std::string name = "Rex the " + hero->PetString();
    ExpectAlways(name + " died after eating a wedding cake.");
    ExpectAlways("\n\n" + name + " spent her entire life ");

    // Thirty years in the household and ten on the street, so she ends on the street but spent
    // most of her life at home.
    Move(household, street, 30);
    ExpectAlways("\n\nAlthough " + name + " ended up on the ");
    ExpectAlways(", she spent most of her life ");

    life->Past.HabitatTransitionHistoryArray.clear();
    Move(household, street, 10);
    ExpectAlways("\n\n" + name + " started her life ");

    life->Past.HabitatTransitionHistoryArray.clear();
    Move(household, street, 4);
    // The household gets the ages 0 to 4 and 36 to 40, eight years in all, and the street the 32
    // between.
    Move(street, household, 36);
    ExpectAlways("\n\nAlthough " + name + " began and ended her life ");
    ExpectAlways(", she spent most of it on the ");

    life->Past.HabitatTransitionHistoryArray.clear();
    hero->Age = 0;
    Move(household, street, 0);
    ExpectAlways(name + " died after eating a wedding cake.\n\n" + name + " started her short life ");
    // The journeys below are told of a full life again, but the move at age 0 stays in the history
    // and the street remains the last habitat.
    hero->Age = 40;

    SimEmigration* there = pool.Make<SimEmigration>();
    SimEmigration* back = pool.Make<SimEmigration>();
    there->FromPlace = back->ToPlace = city;
    there->ToPlace = back->FromPlace = life->AllPlacesArray.front();
    life->Past.EmigrationHistoryArray = {there};
    ExpectAlways(" journey began in the United States and ended ");
    street->Place = there->ToPlace;
    ExpectAlways(" streets of " + street->Place->City + " in " + street->Place->Country()->FullName() + ".");
    // City and country share a name here, so the text must end at "streets of Singapore." and not
    // add the country as it did just before.
    for (SimPlace* place : life->AllPlacesArray) {
        if (place->City == "Singapore") there->ToPlace = street->Place = place;
    }
    ExpectAlways(" streets of Singapore.");
    // Back to the place where the second journey starts, so that the two join into a round trip
    // from city and home again.
    there->ToPlace = life->AllPlacesArray.front();
    life->Past.EmigrationHistoryArray = {there, back};
    ExpectAlways("\n\nA globetrotting dog, " + name + " both started and finished her life in " + city->Description());
}

TEST_F(Obituary, CallsOnlyAHomeLovingWhoseOwnerWasFondOfTheHero) {
    SimPerson* owner = pool.Make<SimPerson>();
    household->HumanArray = {owner};
    for (const bool isAlive : {true, false}) {
        owner->Alive = isAlive;
        household->HabitatRetired = !isAlive;
        for (const float fondness : {0.0f, 100.0f}) {
            owner->HeroRelationshipStrength = fondness;
            for (int i = 0; i < 30; i++) {
                life->ObituaryGenerator.ObituaryString.clear();
                const std::string text = life->ObituaryGenerator.GetObituaryString();
                // The leading space ties the match to the start of a word, so "loving" counts and
                // "glove" does not. Every round must agree: fondness 100 always brings such a word
                // and 0 never does, whether the owner is alive or dead.
                EXPECT_EQ(text.find(" lov") != std::string::npos, fondness == 100) << text;
            }
        }
    }
}

TEST_F(Obituary, SpeaksOfTheHeroAndNotToIt) {
    SimSuperPet* mate = pool.Make<SimSuperPet>();
    mate->Name.Name = "Max";
    mate->HeroAgeAtLastProducedOffspringWithHero = 20;
    mate->HeroDominanceStatus = DOMINANCE_STATUS::EQUAL;
    mate->Att_aggression = 90;
    mate->HeroRelationshipStrength = 0;
    household->SuperPetArray.push_back(mate);
    std::set<std::string> texts;
    for (int i = 0; i < 200; i++) {
        life->ObituaryGenerator.ObituaryString.clear();
        texts.insert(life->ObituaryGenerator.GetObituaryString());
    }
    // The mate is not mentioned in every text, so one hit in 200 rounds is enough. Without this
    // check the next one could pass merely because no text spoke of a mate.
    EXPECT_TRUE(std::ranges::any_of(texts, [](auto& text) { return text.find("Her mate, Max, ") != text.npos; }));
    EXPECT_TRUE(std::ranges::none_of(texts, [](auto& text) { return text.find("your mate") != text.npos; }));
}

TEST_F(Obituary, OfThoseWhoNeverTried) {
    hero->Age = 0;
    life->Death.DeathType = SUPER_PET_DEATH_TYPE::SUICIDE;
    std::set<std::string> texts;
    for (int i = 0; i < 100; i++) {
        life->ObituaryGenerator.ObituaryString.clear();
        const std::string text = life->ObituaryGenerator.GetObituaryString();
        EXPECT_NE(text.find("Rex the " + hero->PetString()), std::string::npos) << text;
        EXPECT_EQ(text.find('\n'), std::string::npos) << "there is no life to tell of: " << text;
        EXPECT_EQ(life->ObituaryGenerator.GetObituaryString(), text) << "it is written once";
        texts.insert(text);
    }
    // The set drops repeats, so this counts the different sentences for such a death. If all six
    // are equally likely, 100 rounds miss one about once in 14 million runs. Adding or removing a
    // sentence means changing the number.
    EXPECT_EQ(texts.size(), 6u);
    EXPECT_TRUE(texts.contains("Rex the " + hero->PetString() + " didn't even try."));
}
