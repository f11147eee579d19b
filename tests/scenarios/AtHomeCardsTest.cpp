#include "HazardTest.h"
#include "content/Things.h"
#include "core/Deaths.h"
#include "data/Countries.h"
#include "data/Health.h"
#include "data/HouseholdEvents.h"
#include "data/PersonEncounters.h"
#include "data/SmallPets.h"
#include "scenarios/household/Household.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/people/SimCar.h"
#include "world/people/SimEmigration.h"
#include "world/people/SimHouse.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/people/SimVeterinaryClinic.h"

using namespace Tavrine;
using ScenarioRegistry::Make;

namespace {

class AtHome : public HazardTest {
protected:
    // In twenty tries, since most tests of the lottery draw.
    static bool MayCome(const char* card) {
        for (int tries = 0; tries < 20; tries++) {
            if (ScenarioRegistry::Find(card)->IsEligibleForRandomPush()) return true;
        }
        return false;
    }

    SimPerson& ann = Ann();
};

}  // namespace

TEST_F(AtHome, AComfortedOwnerOpensUpAfterTheResultUnlessTheHeroHasSeenWhyAndAColdOneDoesNot) {
    ann.HeroRelationshipStrength = 100;
    for (const bool showsWhy : {false, true}) {
        Plant(DataHub::OwnerSadScenarioSet,
              std::string("card,log,weight,shows why\n<owner> is sad.,<owner> was sad.,1,") + (showsWhy ? "x" : ""));
        Show({Make("ScenarioOwnerSad"), Later()});
        Choose("Cuddle with her");
        Strings expected = {"You cheered up your owner, Ann, by cuddling with her.", "ScenarioOwnerSadRevelation",
                            "Later"};
        if (showsWhy) expected.erase(expected.begin() + 1);
        EXPECT_EQ(Rest(), expected);
    }

    ann.Att_kindness = ann.HeroRelationshipStrength = 5;
    Show(Make("ScenarioOwnerHappy"));
    Choose("Lick her");
    const Strings rest = Rest();
    ASSERT_EQ(rest.size(), 1u);
    EXPECT_TRUE(rest[0].starts_with("You tried to lick your owner, Ann, but she "));
}

TEST_F(AtHome, MoodsWaitBesideADeathButNotBesideOtherNews) {
    ann.Att_happiness = 100;
    ann.Att_kindness = 50;
    Hero().Age = 20;
    Life().HasNews = true;
    EXPECT_TRUE(MayCome("ScenarioOwnerHappy"));
    Life().HasDeath = true;
    EXPECT_FALSE(MayCome("ScenarioOwnerHappy"));
}

TEST_F(AtHome, ATripToBeFixedIsTriedAgainForFourAgeUpsAndNeedsADriver) {
    ann.Att_kindness = 0;  // no ride for fun, no check-up
    Hero().Fixed = false;
    Show(CarRide(CAR_RIDE::VET_FIX));
    Choose("Cooperate with her");
    Hero().Age += 4;
    EXPECT_TRUE(MayCome("ScenarioCarRide"));
    ann.Alive = false;
    EXPECT_FALSE(MayCome("ScenarioCarRide"));
    ann.Alive = true;
    Hero().Age++;
    EXPECT_FALSE(MayCome("ScenarioCarRide"));
}

TEST_F(AtHome, WhoeverRefusedToPayTheVetStaysAwayForEightAgeUps) {
    Hero().Age = 60;  // never been: overdue for anybody
    ann.Att_kindness = 25;
    ann.HeroAgeAtLastRefusedToPayForVetTreatment = 52;
    EXPECT_FALSE(MayCome("ScenarioCarRide"));
    ann.HeroAgeAtLastRefusedToPayForVetTreatment = 51;
    EXPECT_TRUE(MayCome("ScenarioCarRide"));
}

TEST_F(AtHome, AnUnknownIllnessBringsTheVetSoonerInAStoreThanInAShelter) {
    for (const auto& [home, ageUps] :
         {std::pair(HABITAT::HOUSEHOLD, 4), {HABITAT::SHELTER, 4}, {HABITAT::PET_STORE, 2}}) {
        Begin(home);
        SimPerson& person = Ann();
        person.HeroAgeAtLastActSick = Hero().Age;
        Life().ScenarioLogArray = {{"ScenarioCarRide", Hero().Age - 3}};  // too soon for a ride for fun
        Catch("rabies", false);
        Life().AgeAtLastSymptomlessDiseaseContraction = -1;
        int& lastVisit = Hero().PlaceOfResidence->VetClinic->AgeAtLastVetVisit;
        lastVisit = Hero().Age - ageUps;
        EXPECT_TRUE(MayCome("ScenarioCarRide"));
        lastVisit++;
        EXPECT_FALSE(MayCome("ScenarioCarRide"));
    }
}

TEST_F(AtHome, OnlyAHeroThatStaysInTheCarIsFixedAndHasRiddenInIt) {
    SimCar& car = Sample::SomeCar();
    car.Make = "Aldermoor";
    static_cast<SimHabitatHousehold&>(Home()).CarArray = {&car};
    for (const bool escapes : {true, false}) {
        Hero().Att_wiliness = escapes ? 150 : 0;
        Show(CarRide(CAR_RIDE::VET_FIX));
        Choose("Try to escape onto the street");
        EXPECT_EQ(AfterResult(), Strings{escapes ? "ScenarioTransitionToNewHabitat" : "ScenarioVetClinic"});
        EXPECT_EQ(Home().HeroAgeAtLastDisciplineTripToVetForFixing, escapes ? -1 : Hero().Age);
        EXPECT_EQ(HasEarned("acRollsRoyce"), !escapes);
    }
}

TEST_F(AtHome, NobodyTakesTheHeroAwayFromTheCityThatThePlayerChose) {
    for (const auto& [type, mayCome] : {std::pair(META_LIFE_TYPE::RANDOM, true), {META_LIFE_TYPE::CUSTOM, false}}) {
        Life().MetaLifeType = type;
        EXPECT_EQ(MayCome("ScenarioOwnerEmigration"), mayCome);
    }
}

TEST_F(AtHome, OnlyAGrownHeroIsForgottenAndOnlyInTheFamilysOwnCar) {
    ann.Att_kindness = 10;
    ann.Att_craziness = 100;
    auto& cars = static_cast<SimHabitatHousehold&>(Home()).CarArray;
    cars = {};
    EXPECT_FALSE(MayCome("ScenarioOwnerLeftInCar"));
    Show(CarRide(CAR_RIDE::VET_FIX));
    EXPECT_TRUE(Body().starts_with("Your owner, Ann, is trying to take you somewhere in a taxi.")) << Body();

    cars = {&Sample::SomeCar()};
    EXPECT_TRUE(MayCome("ScenarioOwnerLeftInCar"));
    Hero().PlaceOfResidence->SetCountry(*DataHub::GetCountryForCountryCode("fj"));
    for (int i = 0; i < 10; i++) {
        Show(Make("ScenarioOwnerLeftInCar"));
        EXPECT_EQ(Shown().Title, "Hot Car");
    }
    Hero().Age = GROWN_UP_AGE - 1;
    EXPECT_FALSE(MayCome("ScenarioOwnerLeftInCar"));
}

TEST_F(AtHome, GoodCompanyDoesNotTurnAFlatTireIntoAFastRide) {
    Plant(DataHub::CarRideFunScenarioSet, "species,card,log,enjoyment\n,You had a flat tire.,We had a flat tire.,1\n");
    ann.HeroRelationshipStrength = 100;
    const std::set<std::string> slow = {"Are we there yet?", "We could have walked", "Next time I drive",
                                        "No hurry",          "Along for the ride",   "Out and about"};
    for (int i = 0; i < 30; i++) {
        Show(Make("ScenarioCarRideFun", &ann));
        EXPECT_TRUE(slow.contains(Shown().Title)) << Shown().Title;
    }
}

TEST_F(AtHome, AHeroForgottenInTheCarDiesUnlessSomebodyComes) {
    static_cast<SimHabitatHousehold&>(Home()).CarArray = {&Sample::SomeCar()};
    ann.Att_kindness = 10;
    ann.Att_craziness = 100;  // never comes back
    Hero().Att_karma = 100;   // is always heard
    Show({Make("ScenarioOwnerLeftInCar"), Later()});
    Choose("Make as much noise as possible");
    const Strings rescued = Rest();
    ASSERT_EQ(rescued.size(), 3u);
    EXPECT_TRUE(rescued[1].ends_with("saw you and found help immediately!"));

    Hero().Att_karma = -25;  // is never heard
    Show({Make("ScenarioOwnerLeftInCar"), Later()});
    Choose("Make as much noise as possible");
    EXPECT_EQ(Rest(), (Strings{"You made as much noise as you could but nobody heard you!", "ScenarioDeathHero"}));
    EXPECT_FALSE(Hero().Alive);
}

TEST_F(AtHome, AnOverdoseTakesTheOwnerAndTheDeathCardFollows) {
    const auto& drugs = DataHub::DrugSet;
    ann.SetDrugOfChoice(&*std::ranges::max_element(drugs, {}, &DataDrug::OverdoseLikelinessScore));
    for (int tries = 0; tries < 200 && ann.Alive; tries++) {
        Show(Make("ScenarioOwnerDrug"));
        Choose("Watch her do it");
    }
    EXPECT_EQ(Shown().ClassName, std::string("ScenarioDeathHuman"));
    EXPECT_EQ(ann.Script->Death.DeathType, DEATH_TYPE::OVERDOSE);
    EXPECT_EQ(ann.Script->Death.AgeAtDeath, 40);
}

TEST_F(AtHome, APartyDrugEnlightensOrKillsOrHooksAsOftenAsItsScoresSay) {
    Plant(DataHub::DrugSet,
          "name,addictiveness,overdose,weight,damage,enlightenment\n"
          "glue,5,5,1,1,5\n");
    int enlightened = 0, killed = 0, hooked = 0;
    for (int tries = 0; tries < 1500; tries++) {
        if (!Hero().Alive) Begin(HABITAT::HOUSEHOLD);
        Ann().Age = 20;
        Hero().Att_willpower = -1;
        Show({Make("ScenarioPartyDrug"), Later()});
        Choose("Try it");
        if (Shown().Title == "Clarity") {
            enlightened++;
            EXPECT_EQ(AfterResult(), Strings{"Later"});
        } else if (Hero().Alive) {
            hooked++;
            EXPECT_EQ(AfterResult(), (Strings{"ScenarioAddictionContract", "Later"}));
        } else {
            killed++;
            EXPECT_EQ(AfterResult(), (Strings{"You have overdosed on glue, putting a damper on an otherwise lit party.",
                                              "ScenarioDeathHero"}));
        }
    }
    EXPECT_NEAR(enlightened, 500, 95);
    EXPECT_NEAR(killed, 250, 75);
    EXPECT_NEAR(hooked, 750, 100);

    if (!Hero().Alive) Begin(HABITAT::HOUSEHOLD);
    Ann().Age = 20;
    Show({Make("ScenarioPartyDrug"), Later()});
    Choose("Stay away from that");
    EXPECT_EQ(Rest(), Strings{"Later"});
}

TEST_F(AtHome, ATemptationIsItsRowsAndSparesASmallChild) {
    Plant(DataHub::TemptationScenarioSet,
          "person,tempted to,did,offense,household,shelter,pet store\n"
          ",drink out of the toilet,drank out of the toilet,2,x,x,x\n"
          "x,hide <human-possessive> keys,hid <human-possessive> keys,3,x,x,x\n");
    for (const int age : {40, 2}) {
        ann.Age = age;
        ann.HeroRelationshipStrength = -100;
        Show(Make("ScenarioTemptation"));
        Choose("Do it");
        EXPECT_EQ(Body(), age == 40 ? "You hid your owner Ann's keys!" : "You drank out of the toilet!");
        EXPECT_EQ(HasEarned("acToiletDrink"), age == 2);
    }
}

TEST_F(AtHome, ANewAnimalComesLessOftenTheFullerTheHouse) {
    Home().SuperPetArray = {};
    Home().PetArray = {};
    static_cast<SimHabitatHousehold&>(Home()).NumStartingPets = 1;
    for (const int percent : {100, 50, 15, 0}) {
        EXPECT_NEAR(Percent(ScenarioRegistry::Find("ScenarioHouseholdAnimalNew")->IsEligibleForRandomPush), percent, 5);
        Show(Make("ScenarioHouseholdAnimalNew"));
    }
}

TEST_F(AtHome, WithoutSmallPetsTheNewAnimalIsADogOrACat) {
    Plant(DataHub::PetTypeSet, "");
    Home().SuperPetArray = {};
    static_cast<SimHabitatHousehold&>(Home()).HouseholdProfile = HOUSEHOLD_PROFILE::CRAZY;
    for (int i = 0; i < 10; i++) Show(Make("ScenarioHouseholdAnimalNew"));
    EXPECT_EQ(Home().SuperPetArray.size(), 10u);
}

TEST_F(AtHome, NobodyYoungSeesVicesOrGetsAtTheBurglarsLeg) {
    SimPerson& child = *ann.ChildArray.emplace_back(Sample::Married()->Spouse);
    Sample::Married();
    ann.Att_craziness = 99;
    Hero().PlaceOfResidence->SetCountry(*DataHub::GetCountryForCountryCode("sa"));
    EXPECT_FALSE(MayCome("ScenarioOwnerHiresProstitute"));
    Sample::LiveWhereAnythingGoes();
    for (const auto& [heroAge, childAge] : {std::pair(4, 18), {3, 18}, {4, 17}}) {
        Hero().Age = heroAge;
        child.Age = childAge;
        const bool areGrown = heroAge == 4 && childAge == 18;
        for (const auto& [card, fits] : {std::pair("ScenarioOwnerCheats", areGrown),
                                         {"ScenarioOwnerHiresProstitute", areGrown},
                                         {"ScenarioOwnerDrug", areGrown},
                                         {"ScenarioPartyDrug", heroAge == 4}}) {  // that is elsewhere
            EXPECT_EQ(MayCome(card), fits) << card;
            EXPECT_EQ(Make(card)->StillFits(), fits) << card;
        }
        Show(Make("ScenarioHouseholdBurglary"));
        EXPECT_EQ(Choices().contains("Hump the burglar's leg"), heroAge == 4);
    }
}

TEST_F(AtHome, AChildOfTheHouseHasNoVicesBefore21) {
    SimPerson& child = *ann.ChildArray.emplace_back(Sample::Married()->Spouse);
    ann.Spouse = nullptr;
    ann.Att_craziness = 0;
    child.Att_craziness = 99;
    for (const int age : {20, 21}) {
        child.Age = age;
        for (const char* card : {"ScenarioOwnerHiresProstitute", "ScenarioOwnerDrug", "ScenarioPartyDrug"})
            EXPECT_EQ(Make(card)->StillFits(), age == 21) << card;
    }
}

TEST_F(AtHome, AFailedEscapeEmigratesWithTheWholeHousehold) {
    const SimSuperPet& housemate = Sample::NewNeighbor();
    const SimPlace* const oldCity = Hero().PlaceOfResidence;
    Hero().Att_wiliness = 0;
    ann.Sexuality = SEXUALITY::HOMO;
    Show(Make("ScenarioOwnerEmigration"));
    Choose("Try to escape before she leaves");
    EXPECT_EQ(Shown().Title, "No luck");
    EXPECT_TRUE(Rest().back().starts_with("You have emigrated with your owner, Ann, to "));

    const SimPlace* const city = Hero().PlaceOfResidence;
    EXPECT_NE(city, oldCity);
    const auto mayMarryIn = [](const SimPlace* place) { return place->Country()->GayMarriage; };
    EXPECT_TRUE(mayMarryIn(city) || std::ranges::none_of(oldCity->AvailableEmigrationPlaceArray, mayMarryIn));
    const SimPlace* const houseCity = static_cast<SimHabitatHousehold&>(Home()).House->Place;
    for (const SimPlace* place : {ann.PlaceOfResidence, housemate.PlaceOfResidence, Home().Place})
        EXPECT_EQ(place, city);
    EXPECT_EQ(houseCity, city);
    EXPECT_EQ(Life().Past.EmigrationHistoryArray.back()->FromPlace, oldCity);
    EXPECT_EQ(Life().Check(), Strings{});
}

TEST_F(AtHome, ARunawayIsGoneOrBackWhenItsCardCloses) {
    for (const bool isFond : {true, false}) {
        Home().SuperPetArray = {};
        Home().PetArray = {};
        SimSuperPet& runaway = Sample::NewNeighbor();
        runaway.Att_wiliness = 100;
        runaway.HeroRelationshipStrength = isFond ? 100 : 0;
        Show(Make("ScenarioHouseholdAnimalEscape"));
        EXPECT_EQ(Rest().size(), isFond ? 2u : 1u);
        EXPECT_EQ(Life().GetHabitatForSuperPet(&runaway), isFond ? &Home() : nullptr);
    }
}

TEST_F(AtHome, OnlyAGrownRunawayIsFoundDeadAndStaysOnTheHouseholdsList) {
    Home().SuperPetArray = {};
    Home().PetArray = {};
    SimSuperPet& runaway = Sample::NewNeighbor();
    runaway.Att_wiliness = -1;
    runaway.HeroRelationshipStrength = 100;
    runaway.Age = GROWN_UP_AGE - 1;
    Show(Make("ScenarioHouseholdAnimalEscape"));
    Close();
    EXPECT_TRUE(runaway.Alive);

    runaway.Age = GROWN_UP_AGE;
    Show(Make("ScenarioHouseholdAnimalEscape"));
    EXPECT_NE(Body().find(" got out of the house and was found "), std::string::npos) << Body();
    EXPECT_TRUE(runaway.Alive);
    Close();
    EXPECT_FALSE(runaway.Alive);
    EXPECT_EQ(runaway.Script->Death.DeathType, SUPER_PET_DEATH_TYPE::ESCAPE);
    EXPECT_EQ(Home().SuperPetArray, std::vector{&runaway});
}

TEST_F(AtHome, AWoundedHeroSeesTheHaulOrItsEnd) {
    DataWeapon weapon = *DataHub::GetRandomAssaultWeapon();
    weapon.DangerScore = 1;
    Hero().Att_health = 100;
    Show({BurglarAttackInbound(weapon), Later()});
    EXPECT_EQ(Rest(), (Strings{"ScenarioHouseholdBurglarAttackInbound", "ScenarioHouseholdBurglarHaul", "Later"}));

    weapon.DangerScore = 10;
    Hero().Att_health = 1;
    Show({BurglarAttackInbound(weapon), Later()});
    EXPECT_EQ(Rest(), (Strings{"ScenarioHouseholdBurglarAttackInbound", "ScenarioDeathHero"}));
    EXPECT_EQ(Life().Death.DeathType, SUPER_PET_DEATH_TYPE::ASSAULT_WITH_WEAPON);
}
