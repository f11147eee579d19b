/*
 * Checks the planning of an animal's death by repeating random plans many times. One test holds
 * the planned ages against fixed bounds, the other gives a dog a disease, cures it and expects
 * another end.
 */
#include <gtest/gtest.h>

#include "../StreetLife.h"
#include "world/animals/SimSuperPetDisease.h"

using namespace Tavrine;

TEST(SuperPetDeath, IsPlannedBetweenNowAndOldAge) {
    // With an expectancy of 40, a dog of 10 dies naturally at 40, or by a fluke from 11 to 44.
    // Once the expectancy is reached, the bounds follow the present age: at 50 a natural death
    // lies 1 to 10 age-ups ahead, a fluke 1 to 5.
    struct {
        int MinAge, LifeExpectancy;
        int NaturalFirst, NaturalLast, FlukeFirst, FlukeLast;
    } cases[] = {{10, 40, 40, 40, 11, 44}, {40, 40, 41, 50, 41, 45}, {50, 40, 51, 60, 51, 55}};
    for (const auto& plan : cases) {
        int flukes = 0;
        for (int i = 0; i < 6000; i++) {
            SimSuperPetDeath death;
            death.SetupOrganicDeathForSuperPetTypeInHabitatWithMinAgeAndLifeExpectancy(
                SUPER_PET_TYPE::DOG, HABITAT::STREET, plan.MinAge, plan.LifeExpectancy);
            const bool fluke = death.DeathType == SUPER_PET_DEATH_TYPE::FLUKE;
            flukes += fluke;
            ASSERT_GE(death.AgeAtDeath, fluke ? plan.FlukeFirst : plan.NaturalFirst) << plan.MinAge;
            ASSERT_LE(death.AgeAtDeath, fluke ? plan.FlukeLast : plan.NaturalLast) << plan.MinAge;
        }
        // A third of 6000 is 2000 with a standard deviation of about 37, so 190 leaves chance five
        // of them.
        EXPECT_NEAR(flukes, 2000, 190);  // one in three on the street
    }
}

TEST(SuperPetScript, ACureThatCameInTimePlansADifferentEnd) {
    StreetLife world;
    DataSuperPetDiseaseType cough;
    cough.Name = "shop cough";
    cough.CanBeFatal = true;
    cough.HealthImpactScore = 5;
    cough.CuresOrganicallyScore = 1;
    int planned = 0;
    for (int i = 0; i < 200; i++) {
        SimSuperPet& animal = *world.AddNeighbor("Tyke");
        SimSuperPetScript& script = *animal.Script;
        animal.Age = 10;
        animal.Att_health = 80;
        script.ContractDiseaseTypeAtAge(cough, 10);
        EXPECT_EQ(animal.Att_health, 30);
        // DiseaseArray holds pointers, so this reference still names the same disease after the
        // cure has emptied the array.
        SimSuperPetDisease& disease = *script.DiseaseArray.back();
        if (script.Death.DeathType == SUPER_PET_DEATH_TYPE::DISEASE) {
            planned++;
            EXPECT_GT(script.Death.AgeAtDeath, 11);
        }
        script.CureDisease(disease);
        EXPECT_EQ(animal.Att_health, 80);
        EXPECT_NE(script.Death.DeathType, SUPER_PET_DEATH_TYPE::DISEASE);
        EXPECT_EQ(script.LastCuredDisease, &disease);
        EXPECT_TRUE(script.DiseaseArray.empty());
    }
    EXPECT_GT(planned, 20);
    EXPECT_LT(planned, 180);
}
