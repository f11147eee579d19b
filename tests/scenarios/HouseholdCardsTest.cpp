#include "CardTest.h"
#include "content/Things.h"
#include "data/Health.h"
#include "data/HouseholdEvents.h"
#include "scenarios/household/Household.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/people/SimCar.h"
#include "world/people/SimDisease.h"

using namespace Tavrine;
using ScenarioRegistry::Make;

namespace {

class Household : public CardTest {
protected:
    SimPerson& ann = Ann();

    SimPerson& MarryTom() {
        ann.ThirdPersonMarries(ann.Age);
        SimPerson& tom = *ann.Spouse;
        tom.Name = {.FirstName = "Tom", .LastName = "Holm"};
        tom.Gender = GENDER::MALE;
        tom.LgbtqGenderIdentity = LGBTQ_GENDER_IDENTITY::CISGENDER;
        tom.Att_money = tom.Att_kindness = tom.HeroRelationshipStrength = 50;
        return tom;
    }
};

}  // namespace

TEST_F(Household, AWeddingBringsTheSpouseInAndThenAsksForAnAttitude) {
    SimPerson& tom = MarryTom();
    ann.Att_money = tom.Att_money = 19;
    Show({Make("ScenarioScriptEventOwnerMarries", &ann), Later()});
    EXPECT_TRUE(Body().starts_with("Your owner, Ann, has married Tom Holm, a")) << Body();
    EXPECT_TRUE(Body().ends_with("They couldn't afford to go on a honeymoon."));
    Close();
    EXPECT_EQ(Body(), "Tom Holm moved in with you.");
    Close();
    EXPECT_EQ(Shown().Title, "Owner's New Husband");
    Choose("Show him hate");
    EXPECT_EQ(Rest(), Strings{"Later"});
    EXPECT_EQ(Log(), "Tom Holm moved in with us.\nI began hating my owner Ann's new husband, Tom.");
    EXPECT_EQ(tom.HeroRelationshipStrength, 0);
    EXPECT_EQ(ann.HeroRelationshipStrength, 42);
    EXPECT_EQ(Hero().Att_karma, 34);
}

TEST_F(Household, ADivorceSaddensBothAndTheExMovesOut) {
    SimPerson& tom = MarryTom();
    ann.ThirdPersonDivorces();
    Show({Make("ScenarioScriptEventOwnerDivorces", &ann), Later()});
    EXPECT_TRUE(Body().ends_with("You will remain with your owner, Ann."));
    EXPECT_EQ(ann.Att_happiness + tom.Att_happiness, 0);
    EXPECT_EQ(Rest(), (Strings{"ScenarioScriptEventOwnerDivorces", "Tom Holm moved out.", "Later"}));
}

TEST_F(Household, ADivorceIsToldOfTheWomanAndTheManThatTheyAre) {
    SimPerson& tom = MarryTom();
    tom.Gender = GENDER::FEMALE;
    tom.LgbtqGenderIdentity = LGBTQ_GENDER_IDENTITY::TRANSGENDER;
    ann.ThirdPersonDivorces();
    for (int i = 0; i < 60; i++) {
        Show(Make("ScenarioScriptEventOwnerDivorces", &ann));
        for (const DataOwnersDivorceColor& row : DataHub::OwnersDivorceColorSet) {
            EXPECT_FALSE(row.GayFemale && Body().find(row.ColorString) != std::string::npos) << Body();
        }
    }
}

TEST_F(Household, NewsWithoutItsPersonIsSkippedButWhoeverMovesOutIsSeenOff) {
    Show({Make("ScenarioScriptEventOwnerMarries", &ann), Make("ScenarioScriptEventOwnerDivorces", &ann),
          Make("ScenarioScriptEventOwnerHasChild", &ann), Later()});
    EXPECT_EQ(Rest(), Strings{"Later"});

    MarryTom().Die();
    ann.ThirdPersonTriesForBaby(ann.Age);
    ann.ChildArray.back()->MovedOut = true;
    Show({Make("ScenarioScriptEventOwnerMarries", &ann), Make("ScenarioScriptEventOwnerComesOut", ann.Spouse),
          Make("ScenarioScriptEventOwnerChildMovesOut", ann.ChildArray.back())});
    EXPECT_EQ(Rest(), Strings{"ScenarioScriptEventOwnerChildMovesOut"});
}

TEST_F(Household, AChildIsToldOfTheParentsThatItHas) {
    SimPerson& spouse = MarryTom();
    ann.Sexuality = SEXUALITY::HETERO;
    ann.ThirdPersonTriesForBaby(ann.Age);
    SimPerson& child = *ann.ChildArray.back();
    child.Name = {.FirstName = "Bo", .LastName = "Park"};
    child.Gender = GENDER::MALE;
    const struct {
        GENDER Spouse;
        bool SpouseLives, Adopted;
        int Age;
        const char* Opening;
    } cases[] = {{GENDER::MALE, true, false, 0, "Your owners, Ann and Tom, had a baby boy named Bo Park."},
                 {GENDER::FEMALE, true, true, 5, "Your owners, Ann and Tom, have adopted a boy named Bo Park."},
                 {GENDER::MALE, false, false, 0, "Your owner, Ann, gave birth to a baby boy named Bo Park."}};
    for (const auto& test : cases) {
        spouse.Gender = test.Spouse;
        spouse.Alive = test.SpouseLives;
        child.WasAdopted = test.Adopted;
        child.Age = test.Age;
        for (int i = 0; i < 60; i++) {
            Show(Make("ScenarioScriptEventOwnerHasChild", &ann));
            EXPECT_TRUE(Body().starts_with(test.Opening)) << Body();
            EXPECT_EQ(Body().find("wner-"), std::string::npos) << Body();  // a row for a parent that isn't there
        }
        EXPECT_EQ(Shown().BarGraphArray.empty(), test.Age == 0);
        Choose("Be jealous of him");
        EXPECT_TRUE(Log().ends_with(test.Age ? "I became jealous of Bo." : "I became jealous of Bo the baby."));
    }
}

TEST_F(Household, OnlySomebodyColdRefusesACuddle) {
    ann.Sexuality = SEXUALITY::HOMO;
    for (const auto& [kindness, relationship, refused] :
         {std::tuple(19.9f, 9.9f, true), {20.0f, 9.9f, false}, {19.9f, 10.0f, false}}) {
        ann.Att_kindness = kindness;
        ann.HeroRelationshipStrength = relationship;
        Hero().Att_happiness = 50;
        Show(Make("ScenarioScriptEventOwnerComesOut", &ann));
        Choose("Cuddle with her");
        EXPECT_EQ(Hero().Att_happiness, refused ? 42 : 66);
        EXPECT_EQ(Body().starts_with("You tried to cuddle with your owner, Ann, but she "), refused);
        EXPECT_EQ(Log().ends_with("I cuddled with my owner, Ann, after she came out of the closet as gay."), !refused);
    }
}

TEST_F(Household, AHumpIsRatedAndIndifferenceLeavesNoTrace) {
    Show(Make("ScenarioScriptEventOwnerComesOut", &ann));
    Choose("It doesn't bother me");
    EXPECT_FALSE(IsShowing());
    EXPECT_EQ(Log(), "");

    Hero().Fixed = true;
    Hero().Att_fertility = 100;
    for (int i = 0; i < 20; i++) {
        Hero().InHeat = i % 2;
        Show(Make("ScenarioScriptEventOwnerComesOut", &ann));
        Choose("Hump her");
        const float satisfaction = Shown().BarGraphArray.at(0).value;
        EXPECT_TRUE(Hero().InHeat ? satisfaction >= 90 : satisfaction < 50) << satisfaction;
    }
}

TEST_F(Household, OnlyAGraveIllnessMovesTheHero) {
    ann.BirthAgeUp = Hero().Age % 4;
    const struct {
        int Seriousness;
        bool Cured;
        const char* Verb;
        float Happiness;
    } cases[] = {{3, false, "is suffering from", 50},
                 {4, false, "has been diagnosed with", 50},
                 {5, false, "has been diagnosed with", 34},
                 {3, true, "is no longer suffering from", 50},
                 {5, true, "has been cured of", 100}};
    for (const auto& test : cases) {
        SimDisease disease;
        disease.DiseaseTypeName =
            std::ranges::find(DataHub::DiseaseTypeSet, test.Seriousness, &DataDiseaseType::SeriousnessScore)->Name;
        Hero().Att_happiness = 50;
        Show((test.Cured ? HumanDiseaseCure : HumanDiseaseContract)(ann, disease));
        EXPECT_EQ(Body(), "Your owner, Ann, " + std::string(test.Verb) + " " + disease.Description() + ".");
        EXPECT_EQ(Hero().Att_happiness, test.Happiness);
        Close();
        EXPECT_EQ(Log(), "");
    }

    // The log tells a birthday by itself, and no other day.
    ann.BirthAgeUp = (Hero().Age + 1) % 4;
    SimDisease depression;
    depression.DiseaseTypeName = "depression";
    Show(HumanDiseaseContract(ann, depression));
    Close();
    EXPECT_EQ(Log(), "My owner, Ann, has been diagnosed with depression.");

    SimPet& pet = Sample::NewPet();
    for (const auto& [relationship, happiness] : {std::pair(74.9f, 50), {75.0f, 34}}) {
        pet.HeroRelationshipStrength = relationship;
        Hero().Att_happiness = 50;
        Show(PetDiseaseContract(pet, {.Animal = PET_ANIMAL::RODENT, .DiseaseString = "rabies"}));
        EXPECT_EQ(Hero().Att_happiness, happiness);
    }
}

TEST_F(Household, TheCarIsBoughtByTheGrownUpsAndTheHeroRidesInIt) {
    SimCar car, cheaper;
    car.Create(*DataHub::GetRandomCarModel(), true);
    auto& cars = static_cast<SimHabitatHousehold&>(Home()).CarArray;
    cars = {&car};
    SimPerson& second = MarryTom();
    second.Age = 17;
    Show(HouseholdNewCar(car, &car));
    EXPECT_EQ(Body(), "Your owner, Ann, has traded in her " + Shown().Title + " for a new car!");
    second.Age = 18;
    car.Age = 8;
    Show(HouseholdNewCar(car, nullptr));
    EXPECT_EQ(Body(), "Your owners have bought a new car!");
    Close();
    EXPECT_TRUE(Log().starts_with("My owners bought an 8-year-old ")) << Log();

    cars = {&cheaper, &car};
    Show(HouseholdNewCar(car, &car));
    EXPECT_EQ(Body(), "Your owners have traded in one of their cars for a new one!");
    Show(CarRide(CAR_RIDE::VET_FIX));
    EXPECT_NE(Body().find(car.MakeAndModel()), std::string::npos) << Body();
    cars = {};
}

TEST_F(Household, AFullOrColdHouseGivesAYoungOneAway) {
    const auto comes = ScenarioRegistry::Find("ScenarioHouseholdOffspringLeave")->IsEligibleForRandomPush;
    auto& home = static_cast<SimHabitatHousehold&>(Home());
    home.PetArray = {};
    home.SuperPetArray = {};
    home.NumStartingPets = 0;
    SimSuperPet& young = Sample::NewNeighbor();
    young.MotherSuperPetID = Hero().SuperPetID;
    young.Age = 3;
    Sample::NewPet();
    EXPECT_FALSE(comes());
    ann.HeroRelationshipStrength = 24;
    EXPECT_TRUE(comes());
    ann.HeroRelationshipStrength = 25;
    Sample::NewPet();
    EXPECT_TRUE(comes());
    young.Age = 4;
    EXPECT_FALSE(comes());

    young.Age = 3;
    Show(Make("ScenarioHouseholdOffspringLeave"));
    Close();
    EXPECT_TRUE(home.SuperPetArray.empty());
    EXPECT_EQ(Life().Past.SuperPetArchiveArray.back(), &young);

    // However wild it is: that is what the card said.
    young.Att_craziness = young.Att_aggression = 100;
    Show(Make("ScenarioLocateAnimal", &young));
    EXPECT_EQ(Life().GetHabitatForSuperPet(&young)->HabitatType, HABITAT::HOUSEHOLD);
}
