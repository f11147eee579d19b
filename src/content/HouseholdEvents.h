#pragma once

#include <string_view>

#include "data/HouseholdEvents.h"
#include "data/Query.h"

// Texts for what goes on among the people of the hero's household.
namespace Tavrine::DataHub {

extern const Query<DataOwnerSadScenario, GENDER, int> GetOwnerSadScenario;  // gender and age
extern const Query<DataOwnerHappyScenario, GENDER, int> GetOwnerHappyScenario;

// Gender, age; has it a job, a spouse, a living child, a disease? Then the craziness, and how fond it is of the hero.
extern const Query<DataOwnerSadRevelation, GENDER, int, bool, bool, bool, bool, float> GetOwnerSadRevelation;
extern const Query<DataOwnerHappyRevelation, GENDER, int, bool, bool, bool, bool, float, float> GetOwnerHappyRevelation;
extern const Query<DataHumanPushCuddleScenario, GENDER, int, bool, bool, bool, bool> GetHumanPushCuddleScenario;

extern const Query<DataAggressiveBabyScenario, SUPER_PET_TYPE> GetAggressiveBabyScenario;
extern const Query<DataOwnerCheatScenario, GENDER, GENDER, bool> GetOwnerCheatScenario;  // owner, lover; a job?
extern const Query<DataCarRideFunScenario, SUPER_PET_TYPE> GetCarRideFunScenario;

// The kind of couple, such as "hetero couple" or "homo female", as one of the words in the row's list.
extern const Query<DataOwnerChildBirthCircumstance, bool, std::string_view> GetRandomOwnerChildBirthCircumstance;
extern const Query<DataOwnersDivorceColor, SUPER_PET_TYPE, GENDER, GENDER> GetOwnerDivorcesColor;
extern const Query<DataChildMovesOutColor, SUPER_PET_TYPE, float, float> GetChildMovesOutColor;  // fondness, kindness

extern const Query<DataHouseholdEscapeScenario, SUPER_PET_TYPE, PET_ANIMAL> GetHouseholdEscapeScenario;
extern const Query<DataHouseholdOffspringLeaveScenario, SUPER_PET_TYPE, float, float>
    GetHouseholdOffspringLeaveScenario;  // the owner's kindness and craziness

}  // namespace Tavrine::DataHub
