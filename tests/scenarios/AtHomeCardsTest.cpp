#include "CardTest.h"
#include "content/Things.h"
#include "core/Deaths.h"
#include "data/Health.h"
#include "scenarios/household/Household.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/people/SimEmigration.h"
#include "world/people/SimHouse.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/people/SimVeterinaryClinic.h"

using namespace Tavrine;
using ScenarioRegistry::Make;

namespace {

class AtHome : public CardTest {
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

TEST_F(AtHome, AComfortedOwnerOpensUpAfterTheResultAndAColdOneDoesNot) {
    ann.HeroRelationshipStrength = 100;
    Show({Make("ScenarioOwnerSad"), Later()});
    Choose("Cuddle with her");
    EXPECT_EQ(Rest(), (Strings{"You cheered up your owner, Ann, by cuddling with her.", "ScenarioOwnerSadRevelation",
                               "Later"}));

    ann.Att_kindness = ann.HeroRelationshipStrength = 5;
    Show(Make("ScenarioOwnerHappy"));
    Choose("Lick her");
    const Strings rest = Rest();
    ASSERT_EQ(rest.size(), 1u);
    EXPECT_TRUE(rest[0].starts_with("You tried to lick your owner, Ann, but she "));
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

TEST_F(AtHome, AHeroForgottenInTheCarDiesUnlessSomebodyComes) {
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

TEST_F(AtHome, AYoungHeroSeesNoVisitorsAndKeepsOffTheBurglarsLeg) {
    Sample::Married();
    ann.Att_craziness = 99;
    for (const int age : {GROWN_UP_AGE - 1, GROWN_UP_AGE}) {
        Hero().Age = age;
        const bool isGrown = age == GROWN_UP_AGE;
        for (const char* card : {"ScenarioOwnerCheats", "ScenarioOwnerHiresProstitute"}) {
            EXPECT_EQ(MayCome(card), isGrown) << card;
            EXPECT_EQ(Make(card)->StillFits(), isGrown) << card;
        }
        Show(Make("ScenarioHouseholdBurglary"));
        EXPECT_EQ(Choices().contains("Hump the burglar's leg"), isGrown);
    }
}

TEST_F(AtHome, AFailedEscapeEmigratesWithTheWholeHousehold) {
    const SimSuperPet& housemate = Sample::NewNeighbor();
    const SimPlace* const oldCity = Hero().PlaceOfResidence;
    Hero().Att_wiliness = 0;
    Show(Make("ScenarioOwnerEmigration"));
    Choose("Try to escape before she leaves");
    EXPECT_EQ(Shown().Title, "No luck");
    EXPECT_TRUE(Rest().back().starts_with("You have emigrated with your owner, Ann, to "));

    const SimPlace* const city = Hero().PlaceOfResidence;
    EXPECT_NE(city, oldCity);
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
