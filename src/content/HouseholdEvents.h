#pragma once

#include <string_view>

#include "data/HouseholdEvents.h"
#include "data/Query.h"

// Texts for what goes on among the people of the hero's household.
namespace Tavrine::DataHub {

extern const Query<DataOwnerSadScenario, GENDER, Arg::Age> GetOwnerSadScenario;
extern const Query<DataOwnerHappyScenario, GENDER, Arg::Age> GetOwnerHappyScenario;

extern const Query<DataOwnerSadRevelation, GENDER, Arg::Age, Arg::HasJob, Arg::HasSpouse, Arg::HasChild,
                   Arg::HasDisease, Arg::Craziness>
    GetOwnerSadRevelation;
extern const Query<DataOwnerHappyRevelation, GENDER, Arg::Age, Arg::HasJob, Arg::HasSpouse, Arg::HasChild,
                   Arg::HasDisease, Arg::Craziness, Arg::Relationship>
    GetOwnerHappyRevelation;
extern const Query<DataHumanPushCuddleScenario, GENDER, Arg::Age, Arg::HasJob, Arg::HasSpouse, Arg::HasChild,
                   Arg::HasDisease, HABITAT>
    GetHumanPushCuddleScenario;

extern const Query<DataAggressiveBabyScenario, SUPER_PET_TYPE, Arg::CanWalk> GetAggressiveBabyScenario;
extern const Query<DataOwnerCheatScenario, Arg::OwnerGender, Arg::PartnerGender, Arg::HasJob> GetOwnerCheatScenario;
extern const Query<DataCarRideFunScenario, SUPER_PET_TYPE> GetCarRideFunScenario;

// The kind of couple, such as "hetero couple" or "homo female", as one of the words in the row's list.
extern const Query<DataOwnerChildBirthCircumstance, Arg::IsAdopted, std::string_view>
    GetRandomOwnerChildBirthCircumstance;
extern const Query<DataOwnersDivorceColor, SUPER_PET_TYPE, Arg::OwnerGender, Arg::PartnerGender> GetOwnerDivorcesColor;
extern const Query<DataChildMovesOutColor, SUPER_PET_TYPE, Arg::Relationship, Arg::Kindness> GetChildMovesOutColor;

extern const Query<DataHouseholdEscapeScenario, SUPER_PET_TYPE, PET_ANIMAL> GetHouseholdEscapeScenario;
extern const Query<DataHouseholdOffspringLeaveScenario, SUPER_PET_TYPE, Arg::Kindness, Arg::Craziness>
    GetHouseholdOffspringLeaveScenario;

}  // namespace Tavrine::DataHub
