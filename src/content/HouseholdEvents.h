/*
 * Declares the query objects through which other code asks for texts about household events. They
 * are constants that are called like functions, with arguments in the order of the template list
 * after the row type. The definitions include this header, and need to: a const object at
 * namespace scope is private to its source file unless an extern declaration comes first.
 */
#pragma once

#include <string_view>

#include "data/HouseholdEvents.h"
#include "data/Query.h"

// Texts for what goes on among the people of the hero's household.
namespace Tavrine::DataHub {

// The row type comes first in the template list and is no argument; a call passes just the gender
// and the age.
extern const TextQuery<DataOwnerSadScenario, GENDER, Arg::Age> GetOwnerSadScenario;
extern const TextQuery<DataOwnerHappyScenario, GENDER, Arg::Age> GetOwnerHappyScenario;

// The four Has arguments tell what is true of the person, not what the text should be about.
extern const TextQuery<DataOwnerSadRevelation, GENDER, Arg::Age, Arg::HasJob, Arg::HasSpouse, Arg::HasChild,
                       Arg::HasDisease, Arg::Craziness>
    GetOwnerSadRevelation;
extern const TextQuery<DataOwnerHappyRevelation, GENDER, Arg::Age, Arg::HasJob, Arg::HasSpouse, Arg::HasChild,
                       Arg::HasDisease, Arg::Craziness, Arg::Relationship>
    GetOwnerHappyRevelation;
// The only query here that also depends on the habitat.
extern const TextQuery<DataHumanPushCuddleScenario, GENDER, Arg::Age, Arg::HasJob, Arg::HasSpouse, Arg::HasChild,
                       Arg::HasDisease, HABITAT>
    GetHumanPushCuddleScenario;

extern const TextQuery<DataAggressiveBabyScenario, SUPER_PET_TYPE, Arg::CanWalk> GetAggressiveBabyScenario;
extern const TextQuery<DataOwnerCheatScenario, Arg::OwnerGender, Arg::PartnerGender, Arg::HasJob> GetOwnerCheatScenario;
extern const TextQuery<DataCarRideFunScenario, SUPER_PET_TYPE> GetCarRideFunScenario;

// The kind of couple, such as "hetero couple" or "homo female", as one of the words in the row's list.
extern const TextQuery<DataOwnerChildBirthCircumstance, Arg::IsAdopted, std::string_view>
    GetRandomOwnerChildBirthCircumstance;
// Pass the owner's gender before the partner's. The two together decide which rows fit a couple.
extern const TextQuery<DataOwnersDivorceColor, SUPER_PET_TYPE, Arg::OwnerGender, Arg::PartnerGender>
    GetOwnerDivorcesColor;
// Relationship comes before Kindness here, while GetHouseholdOffspringLeaveScenario starts with
// Kindness.
extern const TextQuery<DataChildMovesOutColor, SUPER_PET_TYPE, Arg::Relationship, Arg::Kindness> GetChildMovesOutColor;

extern const TextQuery<DataHouseholdEscapeScenario, SUPER_PET_TYPE, PET_ANIMAL> GetHouseholdEscapeScenario;
extern const TextQuery<DataHouseholdOffspringLeaveScenario, SUPER_PET_TYPE, Arg::Kindness, Arg::Craziness>
    GetHouseholdOffspringLeaveScenario;

}  // namespace Tavrine::DataHub
