/*
 * Plays the cards that start a mini game, without running the games themselves. A test shows the
 * card, writes the result into the record that the card carries, and leaves the game through
 * ExitMiniGame, after which the chain tells what the result led to. The card has to be on screen
 * first, because Record reads the one that is shown. Difficulty, crowds and the number of attempts
 * come from counters kept in the game, the life and the habitats, so many tests set such a counter
 * before each round and check it afterwards.
 */
#include "CardTest.h"
#include "core/Deaths.h"
#include "core/UIAnalyticsManager.h"
#include "meta/GameVars.h"
#include "minigames/Crosser.h"
#include "minigames/EscapeVet.h"
#include "minigames/GuardMaze.h"
#include "minigames/Riot.h"
#include "minigames/StreetChase.h"
#include "scenarios/games/Games.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/habitats/SimHabitatShelter.h"
#include "world/people/SimVeterinaryClinic.h"

namespace Tavrine {
namespace {

using enum HABITAT;
using ScenarioRegistry::Make;
// Results for the games that use the common outcome type; the crossing and the mazes have results
// of their own.
constexpr auto WON = MINI_GAME_OUTCOME::SUCCEED, LOST = MINI_GAME_OUTCOME::FAIL;
constexpr const char* MOVE = "ScenarioTransitionToNewHabitat";

class GameCards : public CardTest {
protected:
    // Gives the record of the card on screen as the type that the test expects. The cast is to a
    // reference, so a card with another kind of game throws here instead of being written to
    // wrongly.
    template <class Data = MiniGameDataUniversal>
    Data& Record() const {
        return dynamic_cast<Data&>(*Shown().MiniGameData);
    }
    // The outcome's type follows from Data, which the compiler cannot deduce from it, so a test
    // names its record type unless the common one will do.
    template <class Data = MiniGameDataUniversal>
    void Play(const Card& card, decltype(Data::Outcome) outcome) {
        Show(card);
        Record<Data>().Outcome = outcome;
        game.Chain.ExitMiniGame();
    }
    // The mazes keep their result in a field of its own, so Play would not set the one that
    // counts.
    void PlayMaze(const Card& card, ESCAPE_OUTCOME outcome) {
        Show(card);
        Record<MiniGameDataTheseus>().EscapeOutcome = outcome;
        game.Chain.ExitMiniGame();
    }
    // What waits behind the card on screen, without playing it.
    Strings Waiting() const {
        // Starts behind the card on screen, so the result card itself is not in the list.
        Strings names;
        for (Card card = Shown().NextScenario; card; card = card->NextScenario) names.push_back(card->ClassName);
        return names;
    }
    SimHabitat& New(HABITAT type) const {
        SimHabitat& habitat = *Sample::City().CreateNewHabitatOfType(type);
        habitat.SetupForHeroType(Sample::Species());
        return habitat;
    }
    // The people stay in the home's arrays and are merely dead, so code that looks at the arrays
    // alone would still find somebody.
    void LoseEverybody() const {
        for (SimPerson* person : Home().GetAllAliveHumans()) person->Alive = false;
    }
};

TEST_F(GameCards, ThereIsOneAttemptInEachAgeUpAndOnlyInTheRightHome) {
    for (const auto& [home, name] : {std::pair(STREET, "ScenarioGameScavenge"),
                                     {STREET, "ScenarioGameSewer"},
                                     {SHELTER, "ScenarioGameRiot"},
                                     {HOUSEHOLD, "ScenarioGameEscapeHousehold"},
                                     {PET_STORE, "ScenarioGameEscapePetStore"}}) {
        SCOPED_TRACE(name);
        Begin(home);
        const Card card = Make(name);
        // The same card is shown three times: with a fresh age-up, again in the same one, and
        // after another. The second showing has no game and tells the player so, and the third
        // proves that the attempt comes back.
        for (const bool isNewAgeUp : {true, false, true}) {
            Hero().Age += isNewAgeUp;
            Show(card);
            EXPECT_EQ(Shown().MiniGameData != nullptr, isNewAgeUp);
            EXPECT_EQ(Shown().FeedbackStyleScenario, !isNewAgeUp);
            EXPECT_EQ(Body().starts_with("You were unable to find an opportunity to "), !isNewAgeUp);
        }
        // A shelter card is tried on the street and the others in a shelter, so the new home is
        // the wrong one in each case.
        Hero().SwitchToHabitat(New(home == SHELTER ? STREET : SHELTER));
        EXPECT_FALSE(card->StillFits());
    }
}

TEST_F(GameCards, TheMazesShareTheirAttemptButWhoIsAboutToBePutDownGetsAnotherAndDiesIfItFails) {
    for (const ESCAPE_OUTCOME outcome : {ESCAPE_OUTCOME::FAIL, ESCAPE_OUTCOME::SURRENDER}) {
        Begin(PET_STORE);
        // Showing the card is enough to use up the attempt, so the shelter's maze has no luck in
        // the same age-up.
        Show(Make("ScenarioGameEscapePetStore"));
        Hero().SwitchToHabitat(New(SHELTER));
        Show(GameEscapeShelter(false));
        EXPECT_EQ(Shown().Title, "No luck");
        // The flag marks a hero about to be put down, who gets a game although the attempt is
        // gone. Later is queued behind it so that its absence afterwards shows that death cleared
        // the chain.
        const Card card = GameEscapeShelter(true);
        card->NextScenario = Later();
        PlayMaze(card, outcome);
        EXPECT_EQ(Waiting(), Strings{"ScenarioDeathHero"});
        EXPECT_EQ(Life().Death.DeathType, SUPER_PET_DEATH_TYPE::EUTHANIZE);
    }
}

TEST_F(GameCards, EscapesFromOneShelterLeadToOneStreetAndGetHarder) {
    Begin(SHELTER);
    game.GameVars.TheseusEscapes = 0;
    SimHabitat& shelter = Home();
    std::set<SimHabitat*> streets;
    // The age goes up with each round because an age-up allows one attempt. Each success makes the
    // next maze one level harder, from 1 to 3.
    for (int level = 1; level <= 3; level++, Hero().Age++) {
        const Card card = GameEscapeShelter(false);
        PlayMaze(card, ESCAPE_OUTCOME::SUCCESS);
        // Read from the card that was kept, as leaving the game has put another one on screen.
        EXPECT_EQ(dynamic_cast<MiniGameDataTheseus&>(*card->MiniGameData).Difficulty, level);
        EXPECT_EQ(Rest(), (Strings{"You have successfully escaped from " + shelter.Name + "!", MOVE}));
        streets.insert(&Home());
        Hero().SwitchToHabitat(shelter);
    }
    // An ASSERT, since the next line takes the first element and must not run on an empty set.
    ASSERT_EQ(streets.size(), 1u);
    EXPECT_EQ((*streets.begin())->HabitatType, STREET);
    EXPECT_EQ(Life().NumTheseusEscapes, 3);
}

TEST_F(GameCards, WithNobodyLeftAWorkerStandsInOrNobodyCatches) {
    Begin(PET_STORE);
    LoseEverybody();
    PlayMaze(Make("ScenarioGameEscapePetStore"), ESCAPE_OUTCOME::FAIL);
    EXPECT_TRUE(Body().starts_with("You were caught trying to escape from " + Home().Name + " by "));
    // The text names somebody as the catcher, yet nobody may have been added to the empty store.
    EXPECT_TRUE(Home().GetAllAliveHumans().empty());

    Begin(HOUSEHOLD);
    LoseEverybody();
    Play(Make("ScenarioGameEscapeHousehold"), LOST);
    EXPECT_EQ(Body(), "You were caught trying to escape from the " + Home().Name + "!");
    EXPECT_EQ(Waiting(), Strings{});

    Begin(HOUSEHOLD);
    // A two-year-old is alive but cannot catch the hero, so the text is the same as for an empty
    // house.
    Ann().Age = 2;
    Play(Make("ScenarioGameEscapeHousehold"), LOST);
    EXPECT_EQ(Body(), "You were caught trying to escape from the " + Home().Name + "!");
}

TEST_F(GameCards, WhoRunsAwayFromHomeGoesBackToItsStreetAndIsGladIfItWasDisliked) {
    // The owner's liking is paired with the direction in which happiness moves. The subtraction
    // below turns it into a sign: 1 above 50, 0 at 50 and -1 under it.
    for (const auto& [liking, sign] : {std::pair(10, 1), {45, 0}, {90, -1}}) {
        Begin(STREET);
        SimHabitat& street = Home();
        Hero().SwitchToHabitat(New(HOUSEHOLD));
        Ann().HeroRelationshipStrength = liking;
        Hero().Att_happiness = 50;
        Play(Make("ScenarioGameEscapeHousehold"), WON);
        EXPECT_EQ((Hero().Att_happiness > 50) - (Hero().Att_happiness < 50), sign) << liking;
        Rest();
        EXPECT_EQ(&Home(), &street);
    }
}

TEST_F(GameCards, EachEscapeFromTheVetBringsMoreHands) {
    SimVeterinaryClinic& clinic = *Sample::City().VetClinic;
    // Pairs the earlier escapes with the crowd sizes that may come up: always three the first
    // time, up to four after one, up to five after five.
    for (const auto& [before, sizes] : {std::pair<int, std::set<size_t>>(0, {3}), {1, {3, 4}}, {5, {3, 4, 5}}}) {
        std::set<size_t> seen;
        // With a chance of one in ten, 150 rounds miss the rarest size about once in seven million
        // runs.
        for (int i = 0; i < 150; i++) {  // the rarest number comes once in ten times
            clinic.NumTimesHeroActedCrazy = before;
            const Card card = GameEscapeVet(Ann(), VET_ESCAPE::BEFORE_FIXING);
            // Odd rounds are won and even ones lost, so the remainder is also the number of moves
            // expected. The clinic counts the attempt either way.
            Play<MiniGameDataEscapeVet>(card, i % 2 ? WON : LOST);
            seen.insert(dynamic_cast<MiniGameDataEscapeVet&>(*card->MiniGameData).VetArray.size());
            EXPECT_EQ(clinic.NumTimesHeroActedCrazy, before + 1);
            EXPECT_EQ(std::ranges::count(Waiting(), MOVE), i % 2);
        }
        EXPECT_EQ(seen, sizes);
    }
}

TEST_F(GameCards, OnlyALaterRiotIsLargeEnoughToEscapeIn) {
    for (const int before : {0, 1}) {
        Begin(SHELTER);
        auto& shelter = static_cast<SimHabitatShelter&>(Home());
        Hero().Att_wiliness = 100;
        int escapes = 0;
        for (int i = 0; i < 20; i++, Hero().Age++) {
            // Each round raises the count, so it is set back to keep all twenty on the same riot.
            shelter.NumRiotsStarted = before;
            Play<MiniGameDataRiot>(Make("ScenarioGameRiot"), WON);
            // Adds 1 when a move is all that waits. The first riot must not give one in twenty
            // wins, and a later one has to give at least one.
            escapes += Waiting() == Strings{MOVE};
            EXPECT_EQ(shelter.NumRiotsStarted, before + 1);
        }
        EXPECT_EQ(escapes > 0, before == 1);
    }
}

TEST_F(GameCards, AnEmptyShelterStillHasAFullRiot) {
    Begin(SHELTER);
    LoseEverybody();
    Home().SuperPetArray.clear();
    // Nine earlier riots call for a crowd far larger than an empty shelter has, so the card has to
    // fill up the numbers itself.
    static_cast<SimHabitatShelter&>(Home()).NumRiotsStarted = 9;
    Show(Make("ScenarioGameRiot"));
    auto& riot = Record<MiniGameDataRiot>();
    EXPECT_EQ(riot.EmployeeArray.size(), 10u);
    EXPECT_EQ(riot.SuperPetArray.size(), 25u);
    // No outcome is set; that an employee appeared is enough for the hero to be caught.
    riot.AtLeastOneEmployeeAppeared = true;
    game.Chain.ExitMiniGame();
    EXPECT_EQ(Body(), "You have been caught trying to incite a riot!");
}

TEST_F(GameCards, TheSewerGrowsWithTheRecordAndSparesBeginners) {
    // Each record is paired with the exact set of lengths that 500 swims must show. A record of 2
    // gives 3 alone, while a record of 9 adds longer ones, among them 10, which would beat it.
    for (const auto& [record, lengths] :
         {std::pair<int, std::set<int>>(2, {3}), {9, {3, 4, 5, 6, 10}}, {12, {3, 4, 5, 6, 10, 11, 12, 13, 14, 15}}}) {
        Begin(STREET);
        game.GameVars.LongestSewerSwim = record;
        Hero().Att_wiliness = 0;
        std::set<int> seen;
        int worst = 0;
        for (int i = 0; i < 500; i++) {
            // Clearing the age of the last swim allows another one at once, so the hero need not
            // grow older between rounds.
            Life().AgeAtLastSewerSwim = 0;
            Hero().Att_health = 100;
            Show(Make("ScenarioGameSewer"));
            seen.insert(Record().Difficulty);
            game.Chain.ExitMiniGame();
            worst = std::max(worst, Shown().Damage);
            // The text grows by a line for each point of damage up to four, so a damage of 2 has
            // three line breaks and a damage of 6 has five.
            EXPECT_EQ(std::ranges::count(Body(), '\n'), 1 + std::min(Shown().Damage, 4)) << Body();
        }
        EXPECT_EQ(seen, lengths);
        EXPECT_EQ(worst, record == 2 ? 2 : 6);
        EXPECT_EQ(Life().Death.DeathType == SUPER_PET_DEATH_TYPE::SEWER, record != 2);
    }
    EXPECT_NE(Log().find("I went for a swim in the sewer.\nI swam into the sewer pipe!\nMy "), std::string::npos);
}

TEST_F(GameCards, TheCrossingKillsTheSpentNowAndThenAndTheCrocodileAnybody) {
    using enum CROSSER_OUTCOME;
    using DEATH = SUPER_PET_DEATH_TYPE;
    for (const auto& [outcome, death] : {std::pair(FAIL_CAR, DEATH::CAR),
                                         {FAIL_SNAKE, DEATH::SNAKE},
                                         {FAIL_WATER, DEATH::DROWN},
                                         {FAIL_OFFSCREEN, DEATH::DROWN},
                                         {FAIL_CROCODILE, DEATH::CROCODILE}}) {
        Begin(STREET);
        // With two lives completed and full health, a failed crossing costs at most 2, except for
        // the crocodile, which kills regardless.
        game.GameVars.LivesCompleted = 2;
        Hero().Att_health = 100;
        Play<MiniGameDataCrosser>(Make("ScenarioGameCrosser", &Home()), outcome);
        EXPECT_EQ(Hero().Alive, outcome != FAIL_CROCODILE);
        if (Hero().Alive) {
            EXPECT_LE(Shown().Damage, 2);
            EXPECT_EQ(Rest().at(1), "You were unable to complete your journey to " + Home().Name + ".");
        }
        game.GameVars.LivesCompleted = 3;
        Hero().Att_wiliness = -1;  // as clumsy as can be
        // Now health is 0 and a third life is completed, so one of up to a hundred failures has to
        // be fatal. After the crocodile the loop does not run, and the checks below read the first
        // crossing.
        for (int i = 0; i < 100 && Hero().Alive; i++) {
            Hero().Att_health = 0;
            Play<MiniGameDataCrosser>(Make("ScenarioGameCrosser", &Home()), outcome);
        }
        EXPECT_EQ(Waiting(), Strings{"ScenarioDeathHero"});
        EXPECT_EQ(Life().Death.DeathType, death);
    }
}

TEST_F(GameCards, ACrossingCountsAlsoWhenNobodyAnswersTheDoor) {
    Begin(STREET);
    SimHabitat& household = New(HOUSEHOLD);
    // The only person who could answer has turned the hero away in this very age-up, so the door
    // stays shut.
    household.GetMainHuman()->HeroAgeAtLastRejectedHero = Hero().Age;
    Strings events;
    UIAnalyticsManager::Receiver = [&](auto, const std::string& name, const auto& parameters) {
        if (name.starts_with("mg_")) events.push_back(name + " " + parameters.at(0).second);
    };
    Play<MiniGameDataCrosser>(Make("ScenarioGameCrosser", &household), CROSSER_OUTCOME::SUCCESS);
    // The receiver is shared by the whole program and refers to a local list, so it must be gone
    // before the test ends.
    UIAnalyticsManager::Receiver = nullptr;
    EXPECT_EQ(events.at(0), "mg_crosser 0");
    EXPECT_EQ(Rest(), Strings{"When you got to the " + household.Name + ", nobody answered the door."});
    EXPECT_EQ(Life().NumSuccessfulWanders, 1);
}

TEST_F(GameCards, ScavengingIsHardestRightAfterAFind) {
    Begin(STREET);
    // The level is 5 minus the age-ups since the last find, but not under 1: none gives 5, one
    // gives 4, and both four and nine give 1.
    for (const auto& [ago, level] : {std::pair(0, 5), {1, 4}, {4, 1}, {9, 1}}) {
        Hero().Age++;
        Life().AgeAtLastScavenge = Hero().Age - ago;
        Show(Make("ScenarioGameScavenge"));
        EXPECT_EQ(Record().Difficulty, level);
        Record().Outcome = WON;
        game.Chain.ExitMiniGame();
        // The bar shows the same slump: under 10 right after a find, under 60 otherwise.
        EXPECT_LT(Shown().BarGraphArray.at(0).value, ago == 0 ? 10 : 60);
        EXPECT_EQ(Life().AgeAtLastScavenge, Hero().Age);
    }
}

TEST_F(GameCards, AChaseThatIsLostEndsInTheShelterOrInTheChasersHome) {
    for (const bool adopts : {false, true}) {
        Begin(STREET);
        auto& home = static_cast<SimHabitatHousehold&>(New(HOUSEHOLD));
        // Takes the home out of the city's list but keeps the object in use, so that the final
        // count shows whether the chaser's adoption put it back.
        std::erase(Sample::City().HabitatArray, &home);
        const auto chase = [&] { return GameChaseHuman(*home.GetMainHuman(), "plumber", adopts ? &home : nullptr); };
        Play<MiniGameDataStreetChase>(chase(), WON);
        EXPECT_EQ(Rest(), Strings{"You successfully escaped from the plumber!"});

        Play<MiniGameDataStreetChase>(chase(), LOST);
        EXPECT_TRUE(Body().starts_with("The plumber caught you and took you "));
        ASSERT_EQ(Waiting().at(0), MOVE);
        Rest();
        EXPECT_EQ(Home().HabitatType, adopts ? HOUSEHOLD : SHELTER);
        EXPECT_EQ(std::ranges::count(Sample::City().HabitatArray, &home), adopts);
    }
}

TEST_F(GameCards, TheAnimalCatcherComesFourTimesAtMostAndNeverSoonAgain) {
    Begin(STREET);
    const ScenarioClass& catcher = *ScenarioRegistry::Find("ScenarioGameChaseAnimalCatcher");
    std::vector<int> ages;
    for (Hero().Age = 12; Hero().Age < 60; Hero().Age++) {
        // Two hundred draws per age-up make it all but certain that the catcher comes as soon as
        // it may. Each visit is won, so the hero stays on the street.
        for (int draw = 0; draw < 200; draw++) {
            if (!catcher.IsEligibleForRandomPush()) continue;
            Play<MiniGameDataStreetChase>(catcher.Make(), WON);
            ages.push_back(Hero().Age);
        }
    }
    // Visits lie five age-ups apart, and none follows the fourth at 27 although the loop runs on
    // to 59. A second visit in one age-up would show as a repeated number.
    EXPECT_EQ(ages, (std::vector{12, 17, 22, 27}));
}

}  // namespace
}  // namespace Tavrine
