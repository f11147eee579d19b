#include "CardTest.h"
#include "scenarios/habitats/Habitats.h"
#include "world/habitats/HabitatSteps.h"

using namespace Tavrine;
using ScenarioRegistry::Make;

using ComingAndGoing = CardTest;

TEST_F(ComingAndGoing, AMoveHappensWhenItsCardIsClosedAndEndsTheNewsOfTheOldHome) {
    SimHabitat& house = Home();
    SimHabitat& first = *Hero().PlaceOfResidence->CreateNewHabitatOfType(HABITAT::STREET);
    SimHabitat& second = *Hero().PlaceOfResidence->CreateNewHabitatOfType(HABITAT::STREET);
    Show({TransitionToNewHabitat(first), Make("ScenarioScriptEventOwnerComesOut", &Ann()),
          TransitionToNewHabitat(second), TransitionToNewHabitat(first), TransitionToNewHabitat(house)});
    EXPECT_EQ(&Home(), &house);
    const std::pair<std::string, const char*> cards[] = {
        {"You have started a new life on " + first.Name + "!", "New Home"},
        {"You have moved to a new street!", "New Home"},
        {"You have moved back to " + first.Name + "!", "Home"},
        {"You have resumed life at the " + house.Name + "!", "Home"},
    };
    for (const auto& [body, home] : cards) {
        EXPECT_EQ(Body(), body);
        EXPECT_EQ(Shown().Table.front().first, home);
        Close();
    }
    EXPECT_EQ(Life().Past.HabitatTransitionHistoryArray.size(), 4u);

    Show(TransitionToNewHabitat(house));
    Close();
    EXPECT_EQ(Life().Past.HabitatTransitionHistoryArray.size(), 4u);
}

TEST_F(ComingAndGoing, AfterTheFuneralsOfBothOwnersAShelterTakesTheHero) {
    SimPerson& ann = Ann();
    ann.ThirdPersonMarries(ann.Age);
    SimPerson& spouse = *ann.Spouse;
    SimSuperPet& companion = Sample::NewNeighbor();
    SimPet& pet = Sample::NewPet();
    ann.Die();
    spouse.Die();
    Home().RefreshHabitatAfterHumanDeath();
    Hero().Att_karma = 0;  // no family takes it

    Show({Make("ScenarioDeathHuman", &ann), Make("ScenarioDeathHuman", &spouse), Later()});
    for (int funeral = 0; funeral < 2; funeral++) Choose("Skip it");
    EXPECT_EQ(Rest(), (Strings{"ScenarioPostDeathShelter", "Later"}));
    EXPECT_EQ(Home().HabitatType, HABITAT::SHELTER);
    EXPECT_EQ(Life().GetHabitatForSuperPet(&companion), &Home());
    EXPECT_EQ(Life().GetHabitatForPet(&pet), nullptr);
    EXPECT_EQ(Life().Check(), Strings{});
}

TEST_F(ComingAndGoing, ANewFamilyTakesTheHeroAndItsFriends) {
    SimPerson& ann = Ann();
    Home().SuperPetArray = {};
    Home().PetArray = {};
    SimSuperPet &dear = Sample::NewNeighbor(), &other = Sample::NewNeighbor();
    dear.HeroRelationshipStrength = 100;
    other.HeroRelationshipStrength = 0;
    Hero().Att_karma = 120;
    ann.ChildArray = {Life().Objects.Make<SimPerson>()};
    ann.ChildArray.front()->Name.FirstName = "Lily";
    ann.Die();
    Show(MoveAfterDeathOfLastOwner(ann));
    const std::string child = "Lily moved in with relatives who have no room for animals.";
    const std::string lost = "Nobody could say where " + other.GetNameTheAnimalString() + " had gone.";
    EXPECT_TRUE(Body().ends_with("\n\n" + child + "\n\n" + lost)) << Body();
    Close();
    EXPECT_TRUE(Log().starts_with(child + "\n" + lost + "\nI was rehomed at the " + Home().Name + " along with " +
                                  dear.Name.Name))
        << Log();
    EXPECT_EQ(Life().GetHabitatForSuperPet(&dear), &Home());
    EXPECT_EQ(other.Script->Habitat, HABITAT::STREET);
}

TEST_F(ComingAndGoing, ANewcomerRemembersHowItWasReceived) {
    Begin(HABITAT::SHELTER);
    SimPerson& worker = Ann();
    SimSuperPet& animal = Sample::NewNeighbor();
    animal.Gender = GENDER::MALE;
    animal.HeroRelationshipStrength = 50;
    Show(Make("ScenarioShelterSuperPetNew", &animal));
    EXPECT_EQ(Shown().Table.back().first, "Color");
    Choose("Welcome him");
    EXPECT_TRUE(Log().ends_with(" arrived at the shelter!\nI welcomed him to " + Home().Name + ".")) << Log();
    EXPECT_EQ(animal.HeroRelationshipStrength, 58);
    EXPECT_EQ(worker.HeroRelationshipStrength, 58);
    EXPECT_EQ(Hero().Att_respect, 42);
}

TEST_F(ComingAndGoing, OnlyAnAnimalThatTheLogHasNamedTurnsUpAgain) {
    Begin(HABITAT::SHELTER);
    SimSuperPet& animal = Sample::NewNeighbor();
    animal.Name.Name = "Marmalade";
    const std::string another = "They have one other pet: a cat named Marmaladette.";
    for (const std::string& text : {another, std::string("They have one other pet: a cat named Marmalade."),
                                    animal.GetNameTheAnimalString() + " snores."}) {
        Life().LifeLog.LogArray = {text};
        Show(Make("ScenarioShelterSuperPetNew", &animal));
        EXPECT_EQ(Body().find("has turned up again!") != std::string::npos, text != another) << Body();
    }
    SimHabitat& street = *Hero().PlaceOfResidence->CreateNewHabitatOfType(HABITAT::STREET);
    street.HabitatSetUp = true;
    street.SuperPetArray = {&Sample::NewNeighbor(), &animal};
    Hero().SwitchToHabitat(street);
    EXPECT_TRUE(Log().ends_with("I met " + animal.GetNameTheAnimalString() + " there again.")) << Log();
}

TEST_F(ComingAndGoing, AFierceStrayChallengesOnlyTheFirstOfTheStreet) {
    Begin(HABITAT::STREET);
    Home().SuperPetArray = {};
    Home().PetArray = {};
    SimSuperPet& stray = Sample::NewNeighbor();
    stray.Gender = GENDER::MALE;
    stray.Att_intelligence = 0;
    const auto challenger = [&](float aggression, float respect) -> Card {
        stray.Att_aggression = aggression;
        stray.Att_respect = respect;
        for (int i = 0; i < 100; i++) {
            const Card card = Make("ScenarioStreetSuperPetNew", &stray);
            if (card->PreventRandomPushAfterScenario()) return card;
        }
        return nullptr;
    };
    EXPECT_FALSE(challenger(80, 10));
    EXPECT_FALSE(challenger(99, 10));
    EXPECT_FALSE(challenger(85, 90));
    const Card card = challenger(85, 10);
    ASSERT_TRUE(card);

    stray.HeroRelationshipStrength = 50;
    Show(card);
    Choose("Welcome him");
    EXPECT_EQ(std::abs(stray.HeroRelationshipStrength - 50), 1);
}

TEST_F(ComingAndGoing, AnAdoptedAnimalGetsOneFamily) {
    Begin(HABITAT::SHELTER);
    SimSuperPet& animal = Sample::NewNeighbor();
    HabitatSteps::SendAway(Home(), &animal, HABITAT::HOUSEHOLD);
    const Card card = Make("ScenarioShelterSuperPetAdopted", &animal);
    Show(card);
    Close();
    ASSERT_TRUE(Life().GetHabitatForSuperPet(&animal));
    EXPECT_EQ(std::ranges::count(Life().GetAllSuperPetsArray(), &animal), 1);
    EXPECT_FALSE(card->StillFits());
    EXPECT_EQ(Life().Check(), Strings{});
}
