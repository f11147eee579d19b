/*
 * Checks how habitats rank and calibrate their animals, count the hero's stays, and keep a
 * household's people, cars and name in order. The fixture builds one life with a street and a
 * household and hands it to the GameManager. Each test fills the two habitats by hand, calls one
 * or two of their methods and compares the fields afterwards. The hero lives in the street unless
 * a test moves it, and several results depend on that.
 */
#include <gtest/gtest.h>

#include "core/GameManager.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/habitats/SimHabitatStreet.h"
#include "world/life/Life.h"
#include "world/people/SimCar.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"

using namespace Tavrine;

// A hero of ten years in a street with nobody else, and an empty household.
class HabitatTest : public testing::Test {
protected:
    HabitatTest() {
        GameManager::Inst().Life = life;
        life->Hero = life->Objects.Make<SimSuperPetHero>();
        life->Hero->Alive = true;
        life->Hero->Age = 40;
        life->Habitat = street;
        street->HabitatType = HABITAT::STREET;
        household->HabitatType = HABITAT::HOUSEHOLD;
    }
    // The GameManager outlives the fixture, so its hold on the life has to be dropped here, or the
    // next test would start with this one's.
    ~HabitatTest() override { GameManager::Inst().Life = nullptr; }

    SimSuperPet* AddDog(SimHabitat& habitat, float respect) {
        auto* dog = life->Objects.Make<SimSuperPet>();
        dog->Alive = true;
        dog->Att_respect = respect;
        habitat.SuperPetArray.push_back(dog);
        return dog;
    }
    SimPet* AddPet(SimHabitat& habitat, float respect) {
        auto* pet = life->Objects.Make<SimPet>();
        pet->Alive = true;
        pet->Att_respect = respect;
        habitat.PetArray.push_back(pet);
        return pet;
    }
    // Unlike the animals above, a person isn't marked alive here. The household tests count on a
    // new SimPerson being alive already.
    SimPerson* MakePerson(int age) {
        auto* person = life->Objects.Make<SimPerson>();
        person->Age = age;
        return person;
    }

    // The life must stay declared before the two habitats, because their initializers make them
    // from its Objects.
    std::shared_ptr<Life> life = std::make_shared<Life>();
    SimHabitatStreet* street = life->Objects.Make<SimHabitatStreet>();
    SimHabitatHousehold* household = life->Objects.Make<SimHabitatHousehold>();
};

TEST_F(HabitatTest, AmongEqualsDogsStandBeforeSmallAnimalsAndTheHeroLast) {
    life->Hero->Att_respect = 50;
    SimPet* rabbit = AddPet(*street, 50);
    SimSuperPet* first = AddDog(*street, 50);
    SimSuperPet* second = AddDog(*street, 50);
    // The dead dog has the highest respect of all and would lead the list if it were counted.
    AddDog(*street, 99)->Alive = false;
    const std::vector<AnyAnimal> expected = {first, second, rabbit, life->Hero};
    EXPECT_EQ(street->GetDominanceHierarchyArray(), expected);
    EXPECT_EQ(street->GetDominanceHierarchyRankForSuperPet(life->Hero), 4);

    life->Habitat = household;  // the hero isn't ranked where it doesn't live
    EXPECT_EQ(street->GetDominanceHierarchyArray().size(), 3u);
    // With the hero absent from the list the rank comes out as 1, which looks the same as leading
    // it. The rank alone doesn't tell whether the hero lives there.
    EXPECT_EQ(street->GetDominanceHierarchyRankForSuperPet(life->Hero), 1);
}

TEST_F(HabitatTest, CalibrationSpreadsRespectAndLeavesTheHeroAlone) {
    life->Hero->Att_respect = 60;
    SimSuperPet* top = AddDog(*street, 61);
    SimSuperPet* middle = AddDog(*street, 59);
    SimPet* last = AddPet(*street, 58);
    street->CalibrateAnimalRespectAttributes();
    EXPECT_GE(top->Att_respect, 95);
    EXPECT_EQ(life->Hero->Att_respect, 60);
    // Four animals spread evenly from 100 down to 0 stand at 100, 66.67, 33.33 and 0. The hero
    // holds the second place but keeps its 60, and the dog in third place gets 33.33. The ends are
    // given some room.
    EXPECT_NEAR(middle->Att_respect, 33.33, 0.01);
    EXPECT_LE(last->Att_respect, 4);
}

TEST_F(HabitatTest, GrudgesEndWithTimeFriendshipOrRespect) {
    // The first row is a grudge at its limits, and each later row changes one value to end it. The
    // hero is 40, so a grudge begun at 24 is 16 age-ups old and lasts, while one begun at 23 is 17
    // old and is over. A relationship of 30 still allows it, 30.5 doesn't.
    const struct {
        int Begin;
        float Relationship, HeroRespect;
        bool Lasts;
    } cases[] = {{24, 30, 0, true}, {23, 30, 0, false}, {24, 30.5f, 0, false}, {24, 30, 51, false}};
    for (const auto& grudge : cases) {
        street->PetArray.clear();
        SimPet* pet = AddPet(*street, 50);
        pet->HeroAgeAtLastVendettaBegin = grudge.Begin;
        pet->HeroRelationshipStrength = grudge.Relationship;
        life->Hero->Att_respect = grudge.HeroRespect;
        street->CalibrateAnimalRespectAttributes();
        EXPECT_EQ(pet->HasActiveVendetta(), grudge.Lasts) << grudge.Begin << ", " << grudge.Relationship;
    }
}

TEST_F(HabitatTest, CountsTheAgeUpsOfEveryStay) {
    SimHabitat* shelter = life->Objects.Make<SimHabitatStreet>();
    auto& moves = life->Past.HabitatTransitionHistoryArray;
    // Each entry holds where the hero left, where it went and at what age. The time before the
    // first move belongs to the place it left, so the street has 0 to 10 and 20 to 30. The last
    // stay runs on to the hero's present age of 40. It is taken from this list, since
    // life->Habitat still says street.
    moves = {{street, household, 10}, {household, street, 20}, {street, household, 30}};
    EXPECT_EQ(street->HeroAgeUpsAtThisHabitat(), 20);
    EXPECT_EQ(household->HeroAgeUpsAtThisHabitat(), 20);  // ten then, ten since 30
    EXPECT_EQ(shelter->HeroAgeUpsAtThisHabitat(), 0);
    EXPECT_FALSE(shelter->HeroHasBeenHereBefore());
}

TEST_F(HabitatTest, HouseholdListsSpousesAndTheChildrenAtHome) {
    SimPerson* owner = MakePerson(40);
    // Just the owner's side of the marriage is set, and just the owner goes into HumanArray. The
    // household has to find the others through the owner, even after the owner has died.
    SimPerson* spouse = owner->Spouse = MakePerson(41);
    SimPerson* child = MakePerson(8);
    SimPerson* student = MakePerson(19);
    student->MovedOut = true;
    owner->ChildArray = {child, student};
    household->HumanArray = {owner};
    EXPECT_EQ(household->GetAllAliveHumans(), (std::vector{owner, spouse, child}));
    owner->Alive = false;
    EXPECT_EQ(household->GetAllAliveHumans(), (std::vector{spouse, child}));
    EXPECT_EQ(household->GetMainHuman(), nullptr);
}

TEST_F(HabitatTest, AFamilyBuysNoModelThatItHasOrTradesIn) {
    SimPerson* owner = MakePerson(40);
    owner->Att_money = 60;
    owner->Spouse = MakePerson(40);
    household->HumanArray = {owner};
    household->Place = life->Objects.Make<SimPlace>();
    household->CarArray = {household->GetCarToAddIfApplicable()};
    const SimCar* car = nullptr;
    // The choice is random, so it is repeated 200 times. Each new car is passed in as the one
    // traded in next time, while CarArray keeps its single car. In the first round there is
    // nothing to trade in, so just the owned model is ruled out.
    for (int i = 0; i < 200; i++) {
        const SimCar* next = household->GetCarToAddIfApplicable(car);
        ASSERT_TRUE(next);
        EXPECT_FALSE(car && car->Model() == next->Model());
        EXPECT_NE(next->Model(), household->CarArray.front()->Model());
        car = next;
    }
}

TEST_F(HabitatTest, TheWidowedTakeOverAndAnEmptyHouseRetires) {
    SimPerson* owner = MakePerson(70);
    SimPerson* spouse = owner->Spouse = MakePerson(68);
    SimPerson* child = MakePerson(12);
    owner->ChildArray = {child};
    household->HumanArray = {owner};

    // The spouse moves up into HumanArray with the child, and the dead owner becomes an ex-spouse.
    // Once the spouse dies too, the child of 12 alone doesn't keep the house going.
    owner->Alive = false;
    household->RefreshHabitatAfterHumanDeath();
    EXPECT_EQ(household->HumanArray, std::vector{spouse});
    EXPECT_EQ(spouse->ChildArray, std::vector{child});
    EXPECT_EQ(spouse->ExSpouseArray, std::vector{owner});
    EXPECT_FALSE(household->HabitatRetired);

    spouse->Alive = false;
    household->RefreshHabitatAfterHumanDeath();
    EXPECT_TRUE(household->HabitatRetired);
}

TEST_F(HabitatTest, TheRestlessLeaveAFamilyUnlessTheHeroHasFoundThemThere) {
    SimPet* pet = AddPet(*household, 0);
    pet->AgeUpsWithHero = 1;
    pet->Att_craziness = 1000;
    // The order matters: the pet has to stay in the first round to be there for the second. One
    // call decides each round, so the craziness is set very high.
    for (const bool isFound : {true, false}) {
        household->HeroLocatedLostAnimalHere = isFound;
        household->CheckToPeriodicallyDisplaceAnimal();
        EXPECT_EQ(household->PetArray.size(), isFound ? 1u : 0u);
    }
}

TEST_F(HabitatTest, HouseholdIsNamedAfterItsOwners) {
    // A null spouse means that the owner lives alone. A shared name is written once, and two
    // different ones are joined by a hyphen. Of a double name such as Lind-Osei the first part is
    // used, but a name that begins with Al- stays whole.
    const struct {
        const char *Owner, *Spouse, *Name;
    } cases[] = {{"Park", nullptr, "Park Residence"},
                 {"Park", "Park", "Park Residence"},
                 {"Al-Otaibi", "Al-Harbi", "Al-Otaibi-Al-Harbi Residence"},
                 {"Park", "Lind-Osei", "Park-Lind Residence"}};
    for (const auto& couple : cases) {
        SimPerson* owner = MakePerson(40);
        owner->Name.LastName = couple.Owner;
        if (couple.Spouse) {
            owner->Spouse = MakePerson(40);
            owner->Spouse->Name.LastName = couple.Spouse;
        }
        household->HumanArray = {owner};
        household->RefreshHabitatName();
        EXPECT_EQ(household->Name, couple.Name);
    }
}

TEST_F(HabitatTest, AHomeKeepsTheNameThatTheHeroKnewWhenItLeft) {
    SimPerson* owner = MakePerson(40);
    owner->Name.LastName = "Cooper";
    household->HumanArray = {owner};
    household->Place = life->Objects.Make<SimPlace>();
    household->Name = "Allen Residence";
    life->Past.HabitatTransitionHistoryArray = {{household, street, 10}};
    life->Habitat = street;
    // The hero left at age 10 and lives in the street, so ageing the household mustn't rename it
    // after Cooper. Once the hero lives there again, the same call does.
    household->IncrementAge();
    EXPECT_EQ(household->Name, "Allen Residence");
    life->Habitat = household;
    household->IncrementAge();
    EXPECT_EQ(household->Name, "Cooper Residence");
}

// Nobody is asked to scold, but the misbehaviour still counts.
TEST_F(HabitatTest, DisciplineWithoutAPersonIsStillCounted) {
    EXPECT_EQ(street->GetAnyDisciplineScenarioAfterHeroMisbehavesInFrontOfPersonWithOffenseScoreAndForString(nullptr, 3,
                                                                                                             "barking"),
              nullptr);
    // A check and a scenario are counted apart: the check is noted at the hero's age of 40, while
    // the scenario count stays at 0.
    EXPECT_EQ(life->NumDisciplineChecks, 1);
    EXPECT_EQ(life->AgeAtLastDisciplineCheck, 40);
    EXPECT_EQ(street->NumTimesMisbehavedAtLastMisbehaveAge, 1);
    EXPECT_EQ(life->NumDisciplineScenarios, 0);
}
