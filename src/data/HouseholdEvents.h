#pragma once

#include <string>

#include "data/Row.h"
#include "data/Table.h"

// What goes on among the people of the hero's household.
namespace Tavrine {

struct DataOwnerSadScenario : CardAndLog {
    GENDER Gender = GENDER::BOTH;
    int MinAge = 0, MaxAge = 0, CommonnessScore = 0;
    bool ShowsWhy = false;  // then no revelation follows
};
struct DataOwnerHappyScenario : CardAndLog {
    GENDER Gender = GENDER::BOTH;
    int MinAge = 0, MaxAge = 0, CommonnessScore = 0;
    bool ShowsWhy = false;  // then no revelation follows
};

// Why the owner is sad or happy. Each flag that is set must be true of the owner.
struct DataOwnerSadRevelation : FeedbackAndLog {
    GENDER Gender = GENDER::BOTH;
    int MinAge = 0, MaxAge = 0;
    bool HasJob = false, RequiresSpouse = false, HasChild = false, DiseaseRelated = false;
    int MinCraziness = 0, MaxCraziness = 0;
};
struct DataOwnerHappyRevelation : FeedbackAndLog {
    GENDER Gender = GENDER::BOTH;
    int MinAge = 0, MaxAge = 0;
    bool HasJob = false, RequiresSpouse = false, HasChild = false, DiseaseRelated = false;
    int MinRelationship = 0, MaxRelationship = 0, MinCraziness = 0, MaxCraziness = 0;
};

// A person wants to cuddle.
struct DataHumanPushCuddleScenario : ForHabitats, CardAndLog {
    GENDER Gender = GENDER::BOTH;
    int MinAge = 0, MaxAge = 0;
    bool HasChild = false, HasSpouse = false, HasJob = false, DiseaseRelated = false;
};
struct DataAggressiveBabyScenario : ForSpecies, CardAndLog {
    bool CanWalk = false;  // it takes a baby of a year or two
};
struct DataOwnerCheatScenario : CardAndLog {
    GENDER OwnerGender = GENDER::BOTH, LoverGender = GENDER::BOTH;
    std::string LoverDescription;  // "Attack the {piano tuner}"
    bool OwnerHasJob = false;
};
struct DataCarRideFunScenario : ForSpecies, CardAndLog {
    int EnjoymentScore = 0;
};

struct DataOwnerChildBirthCircumstance {
    std::string Circumstance;
    bool Adoption = false;
    std::string Type;  // the kinds of couple it fits
};
struct DataOwnersDivorceColor : ForSpecies {
    std::string ColorString;
    bool GayMale = false, GayFemale = false;  // neither: a man and a woman
};
struct DataChildMovesOutColor : ForSpecies {
    std::string ColorString;
    int MinRelationship = 0, MaxRelationship = 0, MinKindness = 0, MaxKindness = 0;
};
struct DataHouseholdEscapeScenario : ForSpecies, ForAnimals, CardAndLog {};
struct DataHouseholdOffspringLeaveScenario : ForSpecies, CardAndLog {
    int MinKindness = 0, MaxKindness = 0, MinCraziness = 0, MaxCraziness = 0;
};

namespace DataHub {
extern const Table<DataOwnerSadScenario> OwnerSadScenarioSet;
extern const Table<DataOwnerHappyScenario> OwnerHappyScenarioSet;
extern const Table<DataOwnerSadRevelation> OwnerSadRevelationSet;
extern const Table<DataOwnerHappyRevelation> OwnerHappyRevelationSet;
extern const Table<DataHumanPushCuddleScenario> HumanPushCuddleScenarioSet;
extern const Table<DataAggressiveBabyScenario> AggressiveBabyScenarioSet;
extern const Table<DataOwnerCheatScenario> OwnerCheatScenarioSet;
extern const Table<DataCarRideFunScenario> CarRideFunScenarioSet;
extern const Table<DataOwnerChildBirthCircumstance> OwnerChildBirthCircumstanceSet;
extern const Table<DataOwnersDivorceColor> OwnersDivorceColorSet;
extern const Table<DataChildMovesOutColor> ChildMovesOutColorSet;
extern const Table<DataHouseholdEscapeScenario> HouseholdEscapeScenarioSet;
extern const Table<DataHouseholdOffspringLeaveScenario> HouseholdOffspringLeaveScenarioSet;
}  // namespace DataHub

}  // namespace Tavrine
