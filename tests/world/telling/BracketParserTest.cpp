/*
 * Feeds templates to a BracketParser and compares the card, told to "you", with the log, told by
 * "I". The plain tests fill the parser by hand, while the last ones run on the SmallWorld fixture,
 * with its hero, city and data tables. Often one parser expands the same template twice, body
 * first, because the narrative has to repeat what the body drew. DevMode and the tables are shared
 * by the whole program, so a test that changes them puts them back.
 */
#include <gtest/gtest.h>

#include <set>

#include "../../LoggedErrors.h"
#include "../people/SmallWorld.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "data/DataHub.h"
#include "world/people/SimPerson.h"
#include "world/telling/BracketParser.h"

using namespace Tavrine;

TEST(BracketParser, ExpandsTemplates) {
    struct {
        // Ranges with equal ends leave one possible draw, so the result can be written down:
        // <num1000-1000> is "1,000" in both voices.
        const char *Template, *Card, *Log;
    } cases[] = {
        {"", "", ""},
        {"<you/I> bit <her/her>. <your/my> <me/you>", "You bit her. Your you", "I bit her. My me"},
        {"<he/she> hid <his/her> hat from <himself/herself>.", "She hid her hat from herself.",
         "She hid her hat from herself."},
        {"<human> left.", "Your owner, Ann, left.", "My owner, Ann, left."},
        {"i left <human>.", "I left your owner, Ann.", "I left my owner, Ann."},
        {"<num3-3> of <num1000-1000>, <num5-2>, <decnum2-2>", "3 of 1,000, 5, 2.0", "3 of 1,000, 5, 2.0"},
        {"<gap> a <gap> b<gap> c <gap>.", "A b c.", "A b c."},
        {"<chain>", "Mouse", "Mouse"},
        {"<loop>", "Loop", "Loop"},
        {"i <3 tuna <he/she", "I <3 tuna <he/she", "I <3 tuna <he/she"},
        {"<pronoun> died. <pronoun> was <num9-9>.", "<pronoun> died. <pronoun> was 9.",
         "<pronoun> died. <pronoun> was 9."},
        {"the <number> <numb/numb> <num2-x>", "The number numb num2-x", "The number numb num2-x"},
        {"<<he/she> hit <you/me>/<he/she> hit <you/me>>.", "She hit you.", "She hit me."},
        {"<<num2-2> of <a/a>/<num2-2> of <a/a>>, <rb2>", "2 of a, 2 of a", "2 of a, 2 of a"},
        {"i <3 <you/me>", "I <3 you", "I <3 me"},
        {"<unknown>", "Unknown", "Unknown"},
    };
    for (const auto& test : cases) {
        BracketParser parser;
        parser.Gender = GENDER::FEMALE;
        parser.BodyBracketDictionary = {{"<human>", "your owner, Ann,"}};
        parser.NarrativeBracketDictionary = {{"<human>", "my owner, Ann,"}};
        // Both voices get these rows. <chain> shows that a replacement is itself expanded, by way
        // of <animal> to "mouse", and <loop> that a token leading back to itself still comes to an
        // end.
        for (BracketDictionary* dictionary : {&parser.BodyBracketDictionary, &parser.NarrativeBracketDictionary})
            dictionary->insert(dictionary->end(),
                               {{"<gap>", ""}, {"<chain>", "<animal>"}, {"<animal>", "mouse"}, {"<loop>", "<loop>"}});
        EXPECT_EQ(parser.GetParsedBodyString(test.Template), test.Card);
        EXPECT_EQ(parser.GetParsedNarrativeString(test.Template), test.Log);
    }
    // Each of these tokens stands in one template above, which is parsed once for the card and
    // once for the log, hence 2. Another case with the same token would raise the count.
    for (const char* unknown : {"<loop>", "<number>", "<num2-x>", "<unknown>"}) EXPECT_EQ(LoggedErrors(unknown), 2);
}

// Whatever is drawn for the card is true in the log as well.
TEST(BracketParser, CardAndLogTellTheSameEvent) {
    const char* text =
        "<num1-90> <decnum1-90> <currency1-90> <a/b/c/d/e/f> "
        "<x/y/z> <rb> <rb2> <A/B/C/D/E/F> <<num1-9> g/h/i> <he/she> <him/her>";
    std::set<std::string> events;
    for (int i = 0; i < 50; i++) {
        // A parser keeps its draws for the log, so each round needs a new one to get a different
        // event.
        BracketParser parser;
        parser.Gender = GENDER::BOTH;
        const std::string card = parser.GetParsedBodyString(text);
        EXPECT_EQ(parser.GetParsedNarrativeString(text), card);
        EXPECT_EQ(card.ends_with("he him"), !card.ends_with("she her")) << card;
        events.insert(card);
    }
    EXPECT_GT(events.size(), 45u);
}

TEST(BracketParser, DrawsNothingThatNoTextNeeds) {
    GameReference::SeedRandom(7);
    const int expected = GameReference::GetRandomNumber(0, 1'000'000);
    // Seeding again takes the sequence back to its start, so the next draw matches expected when
    // neither building the parser nor expanding the template has used one up.
    GameReference::SeedRandom(7);
    BracketParser parser;
    parser.GetParsedBodyString("<he/she> ate <your/my> lunch.");
    EXPECT_EQ(GameReference::GetRandomNumber(0, 1'000'000), expected);

    int draws = 0;
    parser.Set("meal", "<dish>");
    // The function runs when a text first needs <dish>, here by way of <meal>, and its answer is
    // kept: a second run would make the log say "soup 2".
    parser.SetWhenAsked("dish", [&] { return "soup " + std::to_string(++draws); });
    parser.GetParsedBodyString("You are hungry.");
    EXPECT_EQ(draws, 0);
    EXPECT_EQ(parser.GetParsedBodyString("You ate <meal>."), "You ate soup 1.");
    EXPECT_EQ(parser.GetParsedNarrativeString("I ate <dish>."), "I ate soup 1.");
    parser.SetWhenAsked("dish", [] { return std::string("pie"); });
    // A later Set wins over both the kept "soup 1" and the function that would answer "pie".
    parser.Set("dish", "cake");
    EXPECT_EQ(parser.GetParsedBodyString("You ate <dish>."), "You ate cake.");
}

TEST(BracketParser, WhatIsUnknownIsAnErrorAndTheMakersSeeIt) {
    BracketParser parser;
    EXPECT_EQ(parser.GetParsedBodyString("<owner-name> is <angry/angry>"), "Owner-name is angry");
    GameManager::DevMode = true;
    EXPECT_EQ(parser.GetParsedBodyString("<owner-name> is <angry/angry>"), "<owner-name> is angry");
    // DevMode is static and would stay on for tests that run later, some of which expect unknown
    // tokens without their brackets.
    GameManager::DevMode = false;
    EXPECT_EQ(LoggedErrors("owner-name"), 2);
}

TEST(BracketParser, NamesWhoDied) {
    EXPECT_EQ(FillPronoun("<pronoun> died after <pronoun> sang.", "Rex the pug"),
              "Rex the pug died after Rex the pug sang.");
}

// ---- In a life

class BracketParserInALife : public SmallWorld {};

TEST_F(BracketParserInALife, KnowsTheWorld) {
    hero->Name.Name = "Rex";
    const char* text =
        "<hero-name> of <city>, <country> (<country-adjectival>, <country-possessive>) met <random-full-name>, "
        "<random-first-name>, <random-first-name-male>, <random-first-name-female> <random-surname>, <celebrity>, "
        "<celebrity-male>, <celebrity-female>, <random-person-indefinite>, <random-person>, <musician-indefinite>, "
        "<musician>. They had <alcohol>, <drug>, <drug-illegal>, a <car-type>, <body-part> trouble and "
        "<country-other> with <country-other-possessive> <insult>.";
    for (int i = 0; i < 20; i++) {
        BracketParser parser;
        const std::string card = parser.GetParsedBodyString(text);
        EXPECT_EQ(parser.GetParsedNarrativeString(text), card);
        EXPECT_TRUE(card.starts_with("Rex of " + city->City)) << card;
        EXPECT_EQ(card.find_first_of("<>"), std::string::npos) << card;
        EXPECT_EQ(card.find("  "), std::string::npos) << card;
    }
}

TEST_F(BracketParserInALife, ATokenWithoutRowsLeavesNoGap) {
    const std::initializer_list<const AnyTable*> tables = {&DataHub::MusicianSet, &DataHub::StreetPersonSet,
                                                           &DataHub::DrugSet, &DataHub::SuperPetInsultSet};
    for (const AnyTable* table : tables) table->ReadText("");
    // Each missing word takes its spacing and punctuation along: "sang" gets the capital, one of
    // the two commas around <insult> goes, and no space is left before the full stop.
    EXPECT_EQ(
        BracketParser().GetParsedBodyString("<musician> sang, <insult>, for <random-person-indefinite> us <drug>."),
        "Sang, for us.");
    // Later tests read the same static tables, so the rows must come back. EXPECT_EQ, unlike
    // ASSERT_EQ, lets the test reach this line after a mismatch.
    for (const AnyTable* table : tables) table->ReadText(AnyTable::TextOf(*table));
}

TEST_F(BracketParserInALife, IntroducesPersonsAndAnimals) {
    SimPerson* vet = pool.Make<SimPerson>();
    vet->Name.LastName = "Park";
    vet->HumanType = HUMAN_TYPE::VET;
    vet->Age = 40;
    vet->Gender = GENDER::FEMALE;
    SimSuperPet* mate = pool.Make<SimSuperPet>();
    mate->Name.Name = "Olive";
    mate->SetPetType(hero->PetType());
    SimSuperPet* stranger = pool.Make<SimSuperPet>();
    stranger->Name.Name = "Rex";
    stranger->SetPetType(hero->PetType());

    BracketParser parser;
    parser.Person = vet;
    parser.Introduce("human", *vet);
    parser.Introduce("animal", mate);
    // Set after "animal" is introduced and before "all" is: the expected texts call the same pet
    // "Olive the ..." in the first and "your mate Olive" in the second.
    mate->HeroAgeAtLastProducedOffspringWithHero = 8;
    parser.Introduce("all", {hero, mate, stranger});
    EXPECT_EQ(parser.GetParsedBodyString("<all> left."),
              "You, your mate Olive, and Rex the " + mate->PetString() + " left.");
    EXPECT_EQ(
        parser.GetParsedBodyString("<human> lost <his/her> keys. <animal-possessive> collar rattled at <human>."),
        "The vet, Dr. Park, lost her keys. Olive the " + mate->PetString() + "'s collar rattled at the vet, Dr. Park.");
}
