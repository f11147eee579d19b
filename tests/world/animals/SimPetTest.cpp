/*
 * Runs small pets through their lives and checks how they answer the hero. The fixture is a gtest
 * fixture and a StreetLife in one, so each test gets a fresh street and hero. MakePet creates a
 * pet for that street and also enters it in PetArray.
 */
#include <gtest/gtest.h>

#include "../StreetLife.h"
#include "data/SmallPets.h"
#include "world/animals/SimPet.h"

using namespace Tavrine;

struct SimPetTest : testing::Test, StreetLife {
    SimPet* MakePet(const DataPetType& type, PET_SOURCE source) {
        SimPet* pet = Life->Objects.Make<SimPet>();
        pet->Create(type, source, *Street);
        Street->PetArray.push_back(pet);
        return pet;
    }
};

TEST_F(SimPetTest, EveryBreedIsBornAgesWithinBoundsAndDiesOfSomething) {
    // The type has to be taken by reference, because the pet's type is compared by address below
    // and a copy would have another one.
    for (const DataPetType& type : DataHub::PetTypeSet) {
        for (const PET_SOURCE source : {PET_SOURCE::WILD, PET_SOURCE::SHELTER, PET_SOURCE::PET_STORE}) {
            SimPet* pet = MakePet(type, source);
            const std::string what = type.Breed + " " + std::to_string(static_cast<int>(source));
            ASSERT_EQ(pet->PetType(), &type) << what;
            EXPECT_LT(pet->Age, type.Lifespan) << what;
            EXPECT_GT(pet->AgeAtDeath, pet->Age) << what;
            EXPECT_FALSE(pet->Name.empty()) << what;
            // The planned death lies ahead of the starting age, so this runs at least once and
            // stops at that very age.
            while (pet->Age < pet->AgeAtDeath) {
                pet->IncrementAge();
                for (const float attribute :
                     {pet->Att_happiness, pet->Att_health, pet->Att_danger, pet->Att_aggression, pet->Att_respect}) {
                    // An assertion ends the whole test here, so one attribute off the scale isn't
                    // reported again for each later age-up.
                    ASSERT_TRUE(attribute >= 0 && attribute <= 100) << what;
                }
                // A disease may come back later, but not in the age-up in which it was cured.
                for (const SimPetDisease& cured : pet->DiseaseHistoryArray) {
                    const bool isBack =
                        std::ranges::count(pet->DiseaseArray, cured.DiseaseString, &SimPetDisease::DiseaseString) > 0;
                    EXPECT_FALSE(isBack && cured.PetAgeAtCure == pet->Age) << what << " " << cured.DiseaseString;
                }
            }
            pet->Die();
            EXPECT_TRUE(pet->DeathDescriptionStringScenario.starts_with(pet->Gender == GENDER::MALE ? "He " : "She "))
                << what << ": " << pet->DeathDescriptionStringScenario;
            EXPECT_TRUE(pet->DeathDescriptionStringNarrative.starts_with(pet->Name + " the "))
                << what << ": " << pet->DeathDescriptionStringNarrative;
        }
    }
}

TEST_F(SimPetTest, AnAnimalWithAGrudgeAcceptsNoAffection) {
    SimPet* pet = MakePet(DataHub::PetTypeSet[0], PET_SOURCE::WILD);
    // With the respect so far apart the pet accepts affection, which leaves the grudge as the one
    // thing that changes the answer.
    Hero->Att_respect = 100;
    pet->Att_respect = 0;
    EXPECT_TRUE(pet->WillAllowInboundAffection());
    pet->BeginVendetta();
    EXPECT_FALSE(pet->WillAllowInboundAffection());
    EXPECT_FALSE(pet->WillAllowHeroToKickOffStreet());
}

TEST_F(SimPetTest, StandsBelowTheHeroOnceItHasSubmitted) {
    SimPet* pet = MakePet(DataHub::PetTypeSet[0], PET_SOURCE::WILD);
    Hero->HandleSubmissionFromPet(*pet);
    EXPECT_EQ(pet->HeroDominanceStatus, DOMINANCE_STATUS::UNDER_HERO);
}
