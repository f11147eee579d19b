/*
 * Plays the cards that take the hero from one home to the next: adoption, being given up, the back
 * room, the street, wandering, escapes, the port and lost animals. A test sets a home and a few
 * attributes, shows a card, picks a choice by how its title begins, and then reads the chain that
 * the choice has queued. Waiting looks at that chain without playing it, while Rest plays it, so a
 * test that expects a new Home has to let the move card run first. Much is drawn at random, so
 * tests repeat a draw until both outcomes have shown or measure a share with a tolerance.
 */
#include <functional>
#include <tuple>

#include "../../tools/lives/PretendedServices.h"
#include "CardTest.h"
#include "core/saving/SavedDump.h"
#include "data/Work.h"
#include "lists/LifeInterface.h"
#include "lists/List.h"
#include "meta/GraveyardManager.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/habitats/Homes.h"
#include "world/habitats/HabitatSteps.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/habitats/SimHabitatPetStore.h"
#include "world/people/SimCompany.h"
#include "world/people/SimEmigration.h"
#include "world/telling/BracketParser.h"

namespace Tavrine {
namespace {

using enum HABITAT;
using Sample::City;
using ScenarioRegistry::Make;

const std::string MOVE = "ScenarioTransitionToNewHabitat";

// Adds to CardTest what the moves need: taking a choice that is offered by chance, looking at
// queued cards, measuring odds and building homes the hero does not live in.
class FromHomeToHome : public CardTest {
protected:
    // Shows new cards until one has a choice that begins so, and takes it.
    void Answer(const std::function<Card()>& make, const std::string& choice) {
        // A card draws its choices when it is made, so each try makes a fresh one instead of
        // showing the same card again.
        for (int tries = 0; tries < 300; tries++) {
            // The Later card behind it marks the end of the chain: Waiting stops there, and Rest
            // shows whether play got that far.
            Show({make(), Later()});
            for (const std::string& title : Choices()) {
                if (title.starts_with(choice)) return Choose(title);
            }
        }
        // Throwing ends the test at once; a mere failed expectation would let the following lines
        // judge a card on which nothing was chosen.
        throw std::runtime_error("never offered: " + choice);
    }

    // The cards that wait, without playing them: their classes, and "news" for plain ones.
    Strings Waiting() const {
        Strings cards;
        // The walk starts with the card on screen, not with the one behind it, and ends at Later
        // or at the end of the chain, whichever comes first.
        for (const Scenario* card = &Shown(); card && card->Title != "Later"; card = card->NextScenario.get()) {
            // ClassName is a C string, so one side is made a std::string to compare the text and
            // not the pointers.
            cards.push_back(card->ClassName == std::string("Scenario") ? "news" : card->ClassName);
        }
        return cards;
    }
    bool Waits(const std::string& card) const { return std::ranges::count(Waiting(), card) > 0; }

    // Runs the callback the given number of times and returns the fraction that came out true.
    // With 1200 runs the standard deviation is at most about .014, which is what the tolerances
    // below have to cover.
    static double Share(const std::function<bool()>& happens, int times = 1200) {
        int count = 0;
        for (int i = 0; i < times; i++) count += happens();
        return double(count) / times;
    }
    // Asks the card's own eligibility check 10,000 times, which brings the standard deviation down
    // to .005 or less. The name has to be a registered one, since the result of Find is used
    // directly.
    static double ShareEligible(const char* card) {
        return Share(ScenarioRegistry::Find(card)->IsEligibleForRandomPush, 10'000);
    }

    // Builds a furnished home of the wanted type in the sample city without moving the hero into
    // it; a test that wants the hero there calls SwitchToHabitat itself.
    SimHabitat& Elsewhere(HABITAT type) {
        SimHabitat& habitat = *City().CreateNewHabitatOfType(type);
        habitat.SetupForHeroType(Sample::Species());
        return habitat;
    }
};

// ---- Adoption

TEST_F(FromHomeToHome, AnAdoptionIsToldThenMovesAndThenRenames) {
    Begin(PET_STORE);
    // Shows a new visitor and returns the lick choice that fits him or her, or an empty text when
    // this card does not offer it.
    const auto visit = [this] {
        Show({Make("ScenarioAdoptionOpportunity"), Later()});
        // The visitor comes into being with the card, so the attribute can be set only now,
        // between showing and choosing.
        Shown().FocusPerson->Att_willpower = 150;
        return Choices().contains("Lick him") ? "Lick him" : Choices().contains("Lick her") ? "Lick her" : "";
    };
    // Visits go on until a lick has queued a move. A visit without the lick choice is skipped, and
    // a lick that sold nothing is dropped when the next visit is shown.
    for (bool isSold = false; !isSold;) {
        const std::string lick = visit();
        if (lick.empty()) continue;
        Choose(lick);
        isSold = Waits(MOVE);
    }
    // The order matters: two plain cards tell of the adoption, then the hero moves, and the
    // renaming comes last, when it already lives with its new owners.
    EXPECT_EQ(Waiting(), (Strings{"news", "news", MOVE, "ScenarioAdoptionNameChange"}));
    EXPECT_TRUE(Body().starts_with("You licked the "));
    Rest();
    EXPECT_EQ(Home().HabitatType, HOUSEHOLD);
    EXPECT_NE(Hero().Name.Name, "Dumpling");
    EXPECT_EQ(Life().Past.HeroFormerNameArray, Strings{"Dumpling"});
    EXPECT_TRUE(Log().ends_with("My name was changed to " + Hero().Name.Name + "."));
    EXPECT_EQ(Life().Check(), Strings{});
    // Each animal of the new home must have its number in the life's list exactly once: 0 would
    // mean it was not registered, 2 that it was registered twice. The list holds ints and the
    // animal a string, hence the conversion.
    for (const SimSuperPet* animal : Home().SuperPetArray) {
        EXPECT_EQ(std::ranges::count(Life().UsedSuperPetIDArray, std::stoi(animal->SuperPetID)), 1);
    }
}

TEST_F(FromHomeToHome, AHouseholdThatTakesNobodyLeavesNothingInTheLife) {
    Begin(STREET);
    // Invents households of the arguments 1 to 5 in turn, drops them and returns the whole life as
    // saved text, so that a trace left anywhere in the saved data shows up.
    const auto savedAfter = [this](int households) {
        for (int i = 0; i < households; i++) Homes::InventHousehold(1 + i % 5);
        City().AvailableEmigrationPlaceArray = {};  // drawn anew for everybody who was born abroad
        return SavedDump::Write(Life());
    };
    const std::string before = savedAfter(1);  // the city names its streets for the first house
    // Comparing inside EXPECT_TRUE keeps a failure short; EXPECT_EQ would print both dumps in
    // full.
    EXPECT_TRUE(savedAfter(20) == before);
}

TEST_F(FromHomeToHome, NoAnimalIsCalledLikeSomebodyOfItsOwnHousehold) {
    Begin(STREET);
    // The 300 rounds give sixty households for each argument from 1 to 5. Both kinds of animal are
    // checked, as they keep their names in different places.
    for (int i = 0; i < 300; i++) {
        const SimHabitatHousehold& household = Homes::InventHousehold(1 + i % 5);
        for (const SimSuperPet* animal : household.SuperPetArray)
            EXPECT_FALSE(household.HasPersonCalled(animal->Name.Name));
        for (const SimPet* pet : household.PetArray) EXPECT_FALSE(household.HasPersonCalled(pet->Name));
    }
}

TEST_F(FromHomeToHome, AVisitorWhoRejectsTheHeroNeverTakesADeadAnimal) {
    Begin(SHELTER);
    // The dead animal is the first in the shelter and has full attention, so it is easy to find
    // again and would be easy to pick by mistake.
    SimSuperPet& dead = *Home().SuperPetArray.front();
    dead.Alive = false;
    dead.Att_attention = 100;
    const size_t habitats = City().HabitatArray.size(), animals = Home().SuperPetArray.size();
    size_t adoptions = 0;
    for (int i = 0; i < 30; i++) {
        Answer([] { return Make("ScenarioAdoptionOpportunity"); }, "Ignore");
        // A queued move means that this visitor took the hero after all. The move is not played,
        // so the hero is still in the shelter for the next round.
        adoptions += Waits(MOVE);
    }
    EXPECT_EQ(Home().SuperPetArray.front(), &dead);
    EXPECT_LT(Home().SuperPetArray.size(), animals);
    // Whoever takes an animal founds a home in the city, be it for the hero or for another animal.
    // If the hero was adopted twice and five animals went, the city must have seven more habitats.
    // The adopters' homes are there as soon as the choice is made, before any move is played.
    EXPECT_EQ(City().HabitatArray.size(), habitats + adoptions + animals - Home().SuperPetArray.size());
    EXPECT_EQ(Life().NumTimesRejected, 30 - int(adoptions));
    EXPECT_EQ(Life().Check(), Strings{});
}

TEST_F(FromHomeToHome, TheWelcomeTellsOfTheAdoptersAnimalsAndNotOfThoseLeftBehind) {
    Begin(SHELTER);
    SimHabitatHousehold& household = Homes::InventHousehold(3);
    // The household starts without animals, so the share has to be exactly 0; a single mention
    // would have to come from the animals in the hero's shelter.
    household.SuperPetArray = {};
    household.PetArray = {};
    BracketParser texts;
    const auto tellsOfAnimal = [&] { return Homes::Welcome(texts, household, *household.GetMainHuman())->OwnerHasPet; };
    EXPECT_EQ(Share(tellsOfAnimal), 0);
    // Now the adopter owns one of the shelter's animals while the others stay behind, and a
    // mention becomes possible.
    household.SuperPetArray = {Home().SuperPetArray.back()};
    EXPECT_GT(Share(tellsOfAnimal), 0);
    // The same parser went through every call of Welcome, so its bracket must still hold the name
    // of the adopter's own animal.
    EXPECT_EQ(texts.GetParsedBodyString("<animal>"), household.SuperPetArray[0]->GetNameTheAnimalString());
}

TEST_F(FromHomeToHome, APasserBysKindnessDecidesWhatFollows) {
    const std::string picksUp = "ScenarioStreetEncounterHumanPicksUp", attack = "ScenarioCustomAttackOnPerson";
    // Follows lists every chain that a row may lead to, and the test wants exactly that set: an
    // unlisted chain fails, and so does a listed one that did not come up in 20 rounds. Kindness
    // 100 with attention 100 has one outcome, while kindness 20 leaves it to chance.
    const struct {
        float Kindness, Attention;
        const char* Choice;
        std::set<Strings> Follows;
    } cases[] = {{100, 0, "Run away from ", {{"news"}}},
                 {100, 100, "Run away from ", {{"ScenarioGameChaseHuman"}}},
                 {20, 100, "Run away from ", {{"news"}, {"ScenarioGameChaseHuman"}}},
                 {0, 100, "Attack ", {{attack, "news"}, {attack, picksUp}}}};
    Begin(STREET);
    for (const auto& row : cases) {
        std::set<Strings> seen;
        for (int i = 0; i < 20; i++) {
            Show(Make("ScenarioStreetEncounterHuman"));
            EXPECT_EQ(Choices().size(), 4u);
            // Both values are set after the card is on screen, so the outcome has to be worked out
            // when the choice is made and not when the card is.
            Shown().FocusPerson->Att_kindness = row.Kindness;
            Hero().Att_attention = row.Attention;
            Choose(row.Choice + Shown().FocusPerson->PronounStringForType(PRONOUN_TYPE::HIM_HER));
            seen.insert(Waiting());
        }
        EXPECT_EQ(seen, row.Follows) << row.Kindness << " " << row.Attention;
    }
}

TEST_F(FromHomeToHome, WhoeverPicksTheHeroUpTakesItHomeOrToTheShelter) {
    for (const bool adopts : {false, true}) {
        Begin(STREET, GAME::MIVESSA);
        // An invented household is not yet part of the city. It joins when it adopts the hero,
        // which is why the count below must be 1 in the second round and 0 in the first.
        SimHabitatHousehold& household = Homes::InventHousehold(3);
        Answer(
            [&] {
                // The last argument decides where the hero ends up: the household that adopts it,
                // or null for the shelter.
                return StreetEncounterHumanPicksUp(*household.GetMainHuman(), "baker", adopts ? &household : nullptr);
            },
            "Let ");
        Rest();
        EXPECT_EQ(Home().HabitatType, adopts ? HOUSEHOLD : SHELTER);
        EXPECT_EQ(std::ranges::count(City().HabitatArray, &household), adopts);
        EXPECT_EQ(Hero().Att_happiness, adopts ? 80 : 0);
    }
}

// ---- Given up

TEST_F(FromHomeToHome, OwnersGiveUpAHeroOnlyWhenLittleIsLeftBetweenThem) {
    // Read the rows against the first one. A recent upset adds .10 to both shares, from .25 to .35
    // and from .15 to .25. A liking of 6 rules out the street but leaves .23 for the shelter, and
    // a liking of 10 rules out both even after an upset.
    const struct {
        float Kindness, Craziness, Liking;
        bool WasUpset;
        double Shelter, Street;
    } cases[] = {{0, 100, 0, false, .25, .15}, {0, 100, 0, true, .35, .25}, {0, 100, 6, false, .23, 0},
                 {0, 100, 10, true, 0, 0},     {6, 94, 0, false, .21, 0},   {50, 50, 0, false, 0, 0}};
    SimPerson& ann = Ann();
    Home().SuperPetArray = {};
    Home().PetArray = {};
    for (const auto& row : cases) {
        ann.Att_kindness = row.Kindness;
        ann.Att_craziness = row.Craziness;
        ann.HeroRelationshipStrength = row.Liking;
        // An upset one age-up ago still counts as recent and one from two age-ups ago does not, so
        // the two values sit on either side of the limit.
        ann.HeroAgeAtLastMadeUpset = Hero().Age - (row.WasUpset ? 1 : 2);
        EXPECT_NEAR(ShareEligible("ScenarioShelterDropOffFromHousehold"), row.Shelter, .025);
        EXPECT_NEAR(ShareEligible("ScenarioStreetAbandon"), row.Street, .025);
    }
}

TEST_F(FromHomeToHome, ABabyHasNoPartingWords) {
    SimPerson& child = *Elsewhere(HOUSEHOLD).GetMainHuman();
    // The name is one that can be searched for in the card's text, which is how the test notices
    // that the child speaks.
    child.Name.FirstName = "Pim";
    Ann().ChildArray = {&child};
    // Four and five are the last silent age and the first speaking one. Who speaks is drawn, so a
    // hundred cards are read at each age: one mention is enough at five, and none may come at
    // four.
    for (const int age : {4, 5}) {
        child.Age = age;
        bool speaks = false;
        for (int i = 0; i < 100; i++) {
            Show(ShelterDropOffFromHousehold(false));
            speaks |= Body().find("Pim") != std::string::npos;
        }
        EXPECT_EQ(speaks, age == 5);
    }
}

TEST_F(FromHomeToHome, AHeroThatIsReturnedToItsShelterAlwaysFleesToTheSameStreet) {
    Begin(SHELTER);
    SimHabitat& household = Elsewhere(HOUSEHOLD);
    // The hero has to come from the shelter into the household, because it is that earlier home to
    // which it is returned.
    Hero().SwitchToHabitat(household);
    Ann().HeroRelationshipStrength = 100;
    Hero().Att_wiliness = 0;
    Show(ShelterDropOffFromHousehold(true));
    EXPECT_TRUE(Body().starts_with("Your owner, Ann, is returning you to the local animal shelter!\n\n"));
    // Showing the card has already cut the owner's 100 down to 44, before the hero has chosen
    // anything.
    EXPECT_EQ(household.GetMainHuman()->HeroRelationshipStrength, 44) << "no longer a loving owner";
    Choose("Try to escape onto the street");
    // With a wiliness of 0 the escape fails, so the queued move leads back to the shelter. Rest
    // reports plain cards by their text and the others by their class.
    EXPECT_EQ(Rest(),
              (Strings{"You were unable to escape from your owner, Ann, as she returned you to the local animal "
                       "shelter.",
                       MOVE}));
    EXPECT_EQ(Home().HabitatType, SHELTER);
    EXPECT_TRUE(HasEarned("acRejectionReturnShelter"));

    // Holds addresses and not names: three escapes may leave one entry only if they reached the
    // very same street object.
    std::set<SimHabitat*> streets;
    for (int i = 0; i < 3; i++) {
        // The last Rest put the hero on the street, so it is brought back to the household before
        // it can be given up again.
        Hero().SwitchToHabitat(household);
        Hero().Att_wiliness = 150;
        Hero().Att_happiness = 50;
        Show(ShelterDropOffFromHousehold(false));
        Choose("Try to escape onto the street");
        // The gain of 8 comes with the choice itself, before the move is played.
        EXPECT_EQ(Hero().Att_happiness, 58);
        Rest();
        streets.insert(&Home());
    }
    EXPECT_EQ(streets.size(), 1u);
    EXPECT_EQ(Home().HabitatType, STREET);
}

TEST_F(FromHomeToHome, AStoreGivesUpTwoAgeUpsAfterTheSecondDiscount) {
    Begin(PET_STORE);
    auto& store = static_cast<SimHabitatPetStore&>(Home());
    // The values are the number of discounts, the age-ups since the last one and the expected
    // share. One discount is not enough even after nine age-ups, two are not enough after one, and
    // two discounts with two age-ups make the card eligible in every single draw.
    for (const auto& [discounts, ago, givesUp] : {std::tuple(1, 9, 0), {2, 1, 0}, {2, 2, 1}}) {
        store.NumDiscounts = discounts;
        store.HeroAgeAtLastDiscount = Hero().Age - ago;
        EXPECT_EQ(ShareEligible("ScenarioShelterDropOffFromPetStore"), givesUp);
    }
}

TEST_F(FromHomeToHome, KillingsMakeTheBackRoomLikelierAfterAnimalControl) {
    // The back room keeps a weight of 25 while the total changes: 25 of 200 is .125 with no
    // killings, 25 of 100 is .25 after one person and two animals, and 25 of 50 is .5 after nine
    // persons. Without a victim at hand the same nine give 25 of 150, about .17.
    const struct {
        int Persons, Animals;
        bool HasVictim;
        double BackRoom;
    } cases[] = {{0, 0, true, 25. / 200}, {1, 2, true, 25. / 100}, {9, 0, true, 25. / 50}, {9, 0, false, 25. / 150}};
    Hero().Att_wiliness = 100;
    for (const auto& row : cases) {
        Life().NumKilledPersons = row.Persons;
        Life().NumKilledAnimals = row.Animals;
        const auto endsThere = [&] {
            Show(ShelterDropOffByAnimalControl(row.HasVictim ? &Ann() : nullptr));
            Choose("Cooperate with them");
            return Waits("ScenarioShelterEuthanize");
        };
        const double share = Share(endsThere, 4000);
        EXPECT_NEAR(share, row.BackRoom, .05);
    }
    // The last row's nine killings still stand. A failed escape is tried once and not measured, so
    // it has to lead to the back room with certainty.
    Hero().Att_wiliness = 0;
    Show(ShelterDropOffByAnimalControl(&Ann()));
    Choose("Try to escape onto the street");
    Close();
    Close();
    EXPECT_EQ(Shown().Title, "Euthanasia");
    EXPECT_EQ(Shown().FocusPerson, Home().GetMainDisciplinarianHuman());
}

TEST_F(FromHomeToHome, EveryWayOutOfTheHouseEndsOnANewStreet) {
    const auto abandon = [] { return StreetAbandon(false); };
    // Called for its effect alone: it sets up the owner whose name the texts below mention.
    Ann();
    Answer(abandon, "Leave peacefully");
    EXPECT_EQ(Waiting(), Strings{MOVE});
    EXPECT_EQ(Hero().Att_discipline, 66);
    Answer(abandon, "Attack");
    EXPECT_EQ(Waiting(), Strings{"ScenarioCustomAttackOnPerson"});  // it takes the move along
    Answer(abandon, "Bark");
    // Answer has put Later behind the card. Waiting leaves it out, but Rest plays through to it
    // and so proves that the move did not cut the chain short.
    EXPECT_EQ(Rest(), (Strings{"You barked at your owner, Ann, on the way out.", MOVE, "Later"}));
    // New habitats are added at the end, so living in the last one shows that the street was made
    // for this move.
    EXPECT_EQ(&Home(), City().HabitatArray.back());
}

// ---- The back room

TEST_F(FromHomeToHome, LoveKeepsTheHeroOutOfTheBackRoom) {
    Begin(SHELTER);
    Home().SuperPetArray = {};
    Home().PetArray = {};
    // The shares follow (score - love) / 6 for the offense score of 5 asked below: love 0 gives 5
    // of 6, love 3 gives 2 of 6, and love 5 leaves nothing.
    for (const auto& [love, share] : {std::pair(0, 5. / 6), {3, 2. / 6}, {5, 0.}}) {
        for (SimPerson* worker : Home().HumanArray) worker->HeroRelationshipStrength = love;
        const auto isTaken = [this] { return Home().HumanArray[0]->WillKickHeroOutOfHabitatForOffenseScore(5); };
        EXPECT_NEAR(Share(isTaken), share, .07) << love;
    }
}

TEST_F(FromHomeToHome, OnlyPitySparesTheHeroInTheBackRoom) {
    // Spared is a product of two chances, so a whimper gives .4 * .8 = .32 and a lick .8 * .8 =
    // .64. For a hero that has killed, one point of wiliness makes the difference: at 94 the
    // second factor is .094 and the lick saves about .08, at 95 it is .76 and the lick saves about
    // .61.
    const struct {
        const char* Choice;
        bool HasKilled;
        float Wiliness;
        double Spared;
    } cases[] = {{"Snarl", false, 100, 0},      {"Avoid eye", false, 100, 0},  {"Whimper", false, 100, .4 * .8},
                 {"Lick", false, 100, .8 * .8}, {"Lick", true, 94, .8 * .094}, {"Lick", true, 95, .8 * .76}};
    Begin(SHELTER);
    for (const auto& row : cases) {
        const double share = Share(
            [&] {
                // The round before may have ended in death, so the hero is revived first.
                Hero().Alive = true;
                GraveyardManager::SharedGraveyardManager().GraveArray.clear();  // each death writes them all
                Hero().Att_wiliness = row.Wiliness;
                Card card;
                // The card is driven directly, without Show. It is made anew until the wanted
                // choice is among those drawn, and each one gets a Later behind it before it is
                // refreshed.
                for (bool isOffered = false; !isOffered;) {
                    card = ShelterEuthanize(false, row.HasKilled);
                    card->NextScenario = Later();
                    card->RefreshScenario();
                    for (const ScenarioChoice& choice : card->ChoiceArray) {
                        if (!choice.Title.starts_with(row.Choice)) continue;
                        card->ChoiceSelected(choice.Id, {});
                        isOffered = true;
                    }
                }
                while (card->NextScenario) card = card->NextScenario;
                // The end of the chain has to agree with the hero's state: the plain Later if it
                // lives, the death card if it does not, which means that dying drops whatever was
                // queued.
                EXPECT_STREQ(card->ClassName, Hero().Alive ? "Scenario" : "ScenarioDeathHero");
                return Hero().Alive;
            },
            row.Spared > 0 ? 750 : 20);
        // Rows with a real chance get 750 rounds and some leeway. Those that must not spare the
        // hero need only 20, with no tolerance, so one survival fails them.
        EXPECT_NEAR(share, row.Spared, row.Spared > 0 ? .09 : 0) << row.Choice;
    }
}

TEST_F(FromHomeToHome, TheBackRoomNeedsTwoYearsAndAWorker) {
    Begin(SHELTER);
    for (SimPerson* worker : Home().HumanArray) worker->HeroRelationshipStrength = 39;
    Hero().Att_attention = 20;
    EXPECT_NEAR(ShareEligible("ScenarioShelterEuthanize"), (80 + 120) / 1000., .025);
    // Adds an arrival in this shelter seven age-ups ago, still short of the two years, so not one
    // of the 10,000 draws may offer the card any more.
    Life().Past.HabitatTransitionHistoryArray.push_back({&Elsewhere(STREET), &Home(), Hero().Age - 7});
    EXPECT_EQ(ShareEligible("ScenarioShelterEuthanize"), 0);

    // The workers stay in the array but are dead. The card then has nobody to act and has to step
    // aside, leaving just the one behind it.
    for (SimPerson* worker : Home().HumanArray) worker->Alive = false;
    Show({ShelterEuthanize(false, true), Later()});
    EXPECT_EQ(Rest(), Strings{"Later"});
    EXPECT_EQ(Life().Check(), Strings{});
}

// ---- The street

TEST_F(FromHomeToHome, AHeroThatStaysIsAttackedOrLeftAlone) {
    Begin(STREET);
    SimPet& rival = Sample::NewPet();
    std::set<std::string> answers;
    for (int i = 0; i < 60; i++) {
        // Values that an earlier round may have changed are set back, so that the hero lasts for
        // sixty rounds and each one starts alike.
        rival.Att_aggression = rival.Att_danger = 50;
        Hero().Att_health = 100;
        Show(Make("ScenarioStreetAnimalKicksOutHero", &rival));
        Choose("Refuse to leave");
        // With no card on screen there is nothing to read a class from; the word entered instead
        // would fail the comparison below.
        answers.insert(IsShowing() ? Shown().ClassName : "nothing");
    }
    EXPECT_EQ(answers, (std::set<std::string>{"ScenarioAnimalAggressionBackDown", "ScenarioAnimalAttackInbound"}));
}

TEST_F(FromHomeToHome, OnlyACloseRivalAtTheTopClaimsTheStreet) {
    Begin(STREET);
    Home().SuperPetArray = {};
    Home().PetArray = {};
    SimPet& rival = Sample::NewPet();
    Sample::NewNeighbor().Att_respect = 30;
    rival.Att_respect = 90;
    // The rival has a respect of 90 and the neighbor 30. A hero at 95 stands above the rival, one
    // at 10 below the neighbor, and at 50 it is the rival's closest follower. The other rows probe
    // the limits: a liking of 15 is too much and 14 is not, a gap in strength of 21 either way is
    // too much and 19 is not.
    const struct {
        float HeroRespect, Liking, Stronger;
        bool Claims;
    } cases[] = {{95, 0, 0, false},  {10, 0, 0, false},   {50, 15, 0, false},
                 {50, 0, 21, false}, {50, 0, -21, false}, {50, 14, 19, true}};
    for (const auto& row : cases) {
        Hero().Att_respect = row.HeroRespect;
        rival.HeroRelationshipStrength = row.Liking;
        rival.Att_danger = Hero().GetFightStrengthAttribute() + row.Stronger;
        EXPECT_EQ(ShareEligible("ScenarioStreetAnimalKicksOutHero"), row.Claims);
    }
    // The last row's values still hold, and no animal is passed in, so the card has to find the
    // rival on its own.
    Show(Make("ScenarioStreetAnimalKicksOutHero"));
    EXPECT_EQ(Shown().FocusPet, &rival);
    // Taken before the hero leaves, as Home will mean another place by the time the test returns
    // here.
    SimHabitat& oldStreet = Home();
    Choose("Leave peacefully");
    EXPECT_EQ(Waiting(), (Strings{"news", MOVE}));
    EXPECT_EQ(Log().find("tried to kick"), std::string::npos);

    // That was this age-up's new street.
    Rest();
    Show(Make("ScenarioWander"));
    Choose("Do it", {.DropDowns = {1}});
    EXPECT_EQ(Rest(), Strings{"You were unable to find a new street to wander to."});

    // The winner is waiting when the hero comes back.
    rival.Att_respect = 100;
    Show(TransitionToNewHabitat(oldStreet));
    Close();
    EXPECT_TRUE(Body().starts_with(rival.GetNameTheAnimalString() + " attacked you!")) << Body();
}

TEST_F(FromHomeToHome, AnAnimalThatIsKickedOutGoesIntoTheArchiveOrRefuses) {
    Begin(STREET);
    std::set<bool> outcomes;
    for (int i = 0; i < 200; i++) {
        // Each round needs a new animal, since one that has left belongs to the archive and cannot
        // be thrown out again.
        SimSuperPet& stray = Sample::NewNeighbor();
        Hero().Att_respect = 90;
        Hero().MaxFightingAttribute = 50;
        Show({Make("ScenarioStreetKickOutAnimal", &stray), Later()});
        Close();
        // An animal that no habitat holds has left. It must then be in the archive exactly once,
        // and one that refused must not be there at all.
        const bool left = !Life().GetHabitatForSuperPet(&stray);
        outcomes.insert(left);
        EXPECT_EQ(std::ranges::count(Life().Past.SuperPetArchiveArray, &stray), left);
        EXPECT_EQ(Shown().Title, left ? "Later" : "Ouch");
    }
    EXPECT_EQ(outcomes.size(), 2u);
}

// ---- Wandering

TEST_F(FromHomeToHome, TheHeroWandersToThePlaceThatWasPickedWhateverItIsCalled) {
    Begin(PET_STORE);
    SimHabitat &one = Elsewhere(STREET), &other = Elsewhere(STREET), &empty = Elsewhere(HOUSEHOLD);
    // The hero lives in each place in turn and ends on a fourth street, so the others are places
    // it has been to.
    for (SimHabitat* home : {&one, &other, &empty, &Elsewhere(STREET)}) Hero().SwitchToHabitat(*home);
    empty.HabitatRetired = true;
    // Two streets share one name, and it resembles the entry for finding a new street, so the card
    // has to go by the position in the list and not by the text.
    one.Name = other.Name = "Not a new street";
    Hero().Att_intelligence = Hero().Att_karma = Hero().Att_wiliness = 100;
    Show({Make("ScenarioWander")});
    // The list offers the two streets and the search. The pet store, the retired house and the
    // street where the hero lives now are missing.
    EXPECT_EQ(Shown().DropDownArray[0].ContentsArray, (Strings{one.Name, one.Name, "Find a new street..."}));
    for (int i = 0; i < 20; i++) {
        Show(Make("ScenarioWander"));
        Choose("Do it", {.DropDowns = {1}});
        EXPECT_EQ(Waiting(), (Strings{"ScenarioWanderRememberWay", MOVE}));
    }
    EXPECT_TRUE(one.HeroKnowsWayHere && other.HeroKnowsWayHere);
    // No move was played in those twenty rounds, so a wander is counted when it is set out on.
    EXPECT_EQ(Life().NumSuccessfulWanders, 20);
}

TEST_F(FromHomeToHome, AForgottenWayStaysForgottenForTheAgeUp) {
    Begin(STREET);
    // The hero has not lived in this shelter; having found a lost animal there is enough to make
    // it a place to wander to.
    Elsewhere(SHELTER).HeroLocatedLostAnimalHere = true;
    const auto setOut = [this](float intelligence) {
        Hero().Att_intelligence = intelligence;
        Show(Make("ScenarioWander"));
        Choose("Do it");
        return Waiting();
    };
    EXPECT_EQ(setOut(0), Strings{"ScenarioWanderMemory"});
    Choose("Never mind");
    // Giving up on the memory card settles it for this age-up: even an intelligence of 100 does
    // not bring the way back.
    EXPECT_EQ(setOut(100), Strings{"ScenarioWanderForgotWay"});
    Hero().Age++;
    // In a new age-up the way can be worked out, but without karma and wiliness the crossing game
    // takes the place of the move.
    Hero().Att_karma = Hero().Att_wiliness = 0;
    EXPECT_EQ(setOut(100), (Strings{"ScenarioWanderRememberWay", "ScenarioGameCrosser"}));
    EXPECT_TRUE(Body().starts_with("You figured out the way"));
    // Once worked out, the way is known for good, so an intelligence of 0 is now enough.
    EXPECT_EQ(setOut(0).front(), "ScenarioWanderRememberWay");
    EXPECT_TRUE(Body().starts_with("You remembered the way"));
    EXPECT_EQ(Life().NumSuccessfulWanders, 0);
}

TEST_F(FromHomeToHome, ADoorRemembersWhatTheHeroDidThere) {
    const std::string control = "ScenarioShelterDropOffByAnimalControl";
    // Neighboring rows differ at a limit. A killing 15 age-ups ago shuts the door and one 16 ago
    // does not. An owner with kindness 49 calls animal control and one with 50 leaves it at that.
    // A person of 17 neither calls it nor keeps the door shut.
    const struct {
        int Age;
        float Kindness;
        int KilledAgo;
        Strings Follows;
        bool Refuses;
    } cases[] = {{40, 49, 15, {"news", "news", control}, true},
                 {40, 50, 15, {"news", "news"}, true},
                 {17, 0, 15, {"news", "news"}, false},
                 {40, 0, 16, {"news", "news", MOVE}, false}};
    SimPerson& ann = Ann();
    SimHabitat& household = Home();
    // The hero has to live somewhere else for Ann's house to be a place it can visit.
    Hero().SwitchToHabitat(Elsewhere(STREET));
    Hero().Age = 30;
    for (const auto& row : cases) {
        ann.Age = row.Age;
        ann.Att_kindness = row.Kindness;
        ann.HeroRelationshipStrength = 100;
        // Clears a rejection from the row before, which could keep the door shut for a reason this
        // row is not about.
        ann.HeroAgeAtLastRejectedHero = -1;
        household.HeroAgeAtLastKilledPerson = Hero().Age - row.KilledAgo;
        Hero().Att_attention = 100;
        Answer([&] { return Make("ScenarioWanderHousehold", &household); }, "Avoid eye");
        EXPECT_EQ(Body(), "You avoided Ann Park's gaze.");
        EXPECT_EQ(Waiting(), row.Follows);
        // An empty card for Arrive to work on; the test reads just the text that it returns.
        Scenario arrival("", "");
        EXPECT_EQ(Homes::Arrive(arrival, household).starts_with("Nobody answered"), row.Refuses);
    }
}

TEST_F(FromHomeToHome, NeitherABabyNorAnEmptyHouseOpensTheDoor) {
    SimPerson& ann = Ann();
    SimHabitat& household = Home();
    SimPerson& baby = *Elsewhere(HOUSEHOLD).GetMainHuman();
    baby.Age = 4;
    ann.ChildArray = {&baby};
    // A share of exactly 1 means that the four-year-old did not open the door in any of the 1200
    // draws.
    EXPECT_EQ(Share([&] { return Homes::PersonAtTheDoor(household) == &ann; }), 1);

    ann.Alive = false;
    Hero().SwitchToHabitat(Elsewhere(STREET));
    Hero().Att_karma = Hero().Att_wiliness = 100;
    Show(Make("ScenarioWanderRememberWay", &household));
    EXPECT_EQ(Rest().back(), "When you got to the " + household.Name + ", nobody answered the door.");

    SimHabitat& shelter = Elsewhere(SHELTER);
    // Unlike the household, a shelter without people still takes the hero in.
    shelter.HumanArray = {};
    Show(Make("ScenarioWanderShelter", &shelter));
    Rest();
    EXPECT_EQ(&Home(), &shelter);
}

// ---- The open door

TEST_F(FromHomeToHome, OnlyTheLastCardOfAChainAsksACagedHeroForAShare) {
    // It is not handed to anything, so declaring it is what puts the pretended services in place,
    // and it has to live as long as the loop.
    PretendedServices outside;
    outside.CanShare = true;
    // The second value says whether the card ends its chain. Sharing is offered when nothing
    // follows and the hero is in a cage, so a household does not ask for it. A wiliness of 0 makes
    // sure that the hero gets out by the share and not by skill.
    for (const auto& [home, isLast, getsOut] :
         {std::tuple(SHELTER, true, true), {SHELTER, false, false}, {HOUSEHOLD, true, false}}) {
        Begin(home);
        Hero().Att_wiliness = 0;
        Show({Make("ScenarioEscapeOpportunityPush"), isLast ? nullptr : Later()});
        EXPECT_EQ(Shown().ChoiceArray[0].RequiresConfirmation(), getsOut);
        EXPECT_EQ(Shown().ChoiceArray[0].IsDefaultStyle, getsOut);
        Choose("Make a run for it");
        EXPECT_EQ(Waiting().front(), getsOut ? "ScenarioEscapeOpportunitySuccess" : "ScenarioEscapeOpportunityFail");
    }
    EXPECT_TRUE(HasEarned("acEscapeShelter"));
}

TEST_F(FromHomeToHome, ALateShareWaitsForTheCardsOnScreenAndLapsesWithTheHero) {
    // Keeps the callback instead of answering it, so the test decides when the share ends and what
    // has happened in the meantime.
    struct SlowShare : PretendedServices {
        void StartIncentivizedShare(SHARE_ORIGIN, std::function<void(bool)> ended) override { Ended = ended; }
        std::function<void(bool)> Ended;
    } outside;
    outside.CanShare = true;
    for (const bool isAlive : {true, false}) {
        Begin(PET_STORE);
        const auto activities = LifeInterface::GetT4List();
        Show(std::ranges::find(activities.ListItemArray, "Escape", &ListItem::Title)->SelectionScenario);
        Choose("Make a run for it");
        // Two other cards come on screen while the share is still open.
        Show({Later(), Later()});
        Hero().Alive = isAlive;
        outside.Ended(true);
        // The late success joins the end of what is showing instead of replacing it. If the hero
        // has died by then, the share has no effect.
        const Strings escape = {"Later", "Later", "ScenarioEscapeOpportunitySuccess", MOVE};
        EXPECT_EQ(Rest(), isAlive ? escape : (Strings{"Later", "Later"}));
    }
}

// ---- The port

TEST_F(FromHomeToHome, AStowawaySailsOnUntilItLandsOrIsCaught) {
    Begin(STREET);
    SimPlace& home = City();
    Hero().Att_wiliness = 150;
    Answer([] { return Make("ScenarioPort"); }, "Stow away");
    for (int leg = 0; leg < 30; leg++) {
        // A copy, because Body will give the next port's text after the choice. Two ports in a row
        // must differ.
        const std::string lastPort = Body();
        Choose("Stay onboard");
        EXPECT_NE(Body(), lastPort);
        // Sailing on does not change the hero's city. Only getting off does, so thirty legs leave
        // a single emigration, from the first home to the last port.
        EXPECT_EQ(&City(), &home);
    }
    Choose("Get off here");
    EXPECT_EQ(Rest(), (Strings{MOVE, "Later"}));
    ASSERT_EQ(Life().Past.EmigrationHistoryArray.size(), 1u);
    EXPECT_EQ(Life().Past.EmigrationHistoryArray[0]->FromPlace, &home);
    EXPECT_EQ(Home().HabitatType, STREET);

    SimCompany& ship = *City().GetRandomCompanyForCompanyType(COMPANY_TYPE::SHIP);
    ship.CompanyName = "Io";
    // A name that can be searched for, so the test can tell that the city the hero came from is
    // not announced as a port.
    home.City = "Inland";
    for (int i = 0; i < 30; i++) {
        Show(PortArrival(ship, City()));
        EXPECT_EQ(Body().find("Inland"), std::string::npos);
    }
    Hero().Att_wiliness = -150;
    Show(PortArrival(ship, City()));
    Choose("Stay onboard");
    EXPECT_TRUE(Body().starts_with("You have been caught by crew members of the Io!"));
    EXPECT_EQ(Rest(), (Strings{"ScenarioPortCaught", MOVE}));
    EXPECT_EQ(Home().HabitatType, SHELTER);
    EXPECT_EQ(Life().Check(), Strings{});

    // With one place left in the world, the history and the place of birth must not point to those
    // taken out, so both are reset before the card looks for a destination.
    Life().AllPlacesArray = {&City()};
    Life().Past.EmigrationHistoryArray = {};
    Hero().PlaceOfBirth = &City();
    Show(PortArrival(ship, City()));
    EXPECT_TRUE(Body().starts_with("No ship leaves"));
}

// ---- A lost animal

TEST_F(FromHomeToHome, ALostAnimalIsGivenAHomeOnceAndOnlyOneAnAgeUpIsInTheShelter) {
    // The order of the rounds is part of the test: the first lost animal of the age-up goes to the
    // shelter, so the second one has to be found in a household.
    for (const HABITAT expected : {SHELTER, HOUSEHOLD}) {
        SimSuperPet& lost = Sample::NewNeighbor();
        HabitatSteps::SendAway(Home(), &lost, STREET);
        lost.Att_craziness = lost.Att_aggression = lost.Att_attention = 100;
        Show(Make("ScenarioLocateAnimal", &lost));
        const SimHabitat& found = *Life().GetHabitatForSuperPet(&lost);
        EXPECT_EQ(found.HabitatType, expected);
        EXPECT_TRUE(found.HeroLocatedLostAnimalHere);
        const std::string news = Body();
        // Looking for the same animal again must repeat the same news and not give it another
        // home.
        Show(Make("ScenarioLocateAnimal", &lost));
        EXPECT_EQ(Body(), news);
        EXPECT_EQ(Life().Check(), Strings{});
    }

    SimSuperPet& dead = Sample::NewAdult(GENDER::FEMALE);
    // The stored age of 13 has to be told as 3, so the text must convert it and not print it as it
    // is.
    dead.Age = 13;
    dead.Die();
    Show(Make("ScenarioLocateAnimal", &dead));
    EXPECT_NE(Body().find(" died at the age of 3.\n\nShe "), std::string::npos) << Body();
    EXPECT_TRUE(dead.HeroKnowsAboutDeath);
}

}  // namespace
}  // namespace Tavrine
