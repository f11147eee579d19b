/*
 * Lays out the rows of the tables about other animals, heat and mating, and makes the tables known
 * to other code. A row is put together from bases: `ForSpecies`, `ForAnimals` and `ForHabitats`
 * bring the tests that a query runs on it, `CardAndLog` or `FeedbackAndLog` the texts, and the
 * struct itself adds what is peculiar to its table. A field added here stays at its default until
 * the table's function in AnimalEncounters.cpp reads a column into it.
 */
#pragma once

#include <string>

#include "data/Row.h"
#include "data/Table.h"

// What happens between the hero and other animals.
namespace Tavrine {

// `IsReaction`: it answers something that the hero has just done to the animal.
struct DataAnimalAggressionInboundScenario : ForSpecies, ForAnimals, CardAndLog {
    bool IsReaction = false;
};
struct DataAnimalAggressionBackDownScenario : ForSpecies, ForAnimals, ForHabitats, CardAndLog {};
struct DataSubmissionInboundScenario : ForSpecies, ForAnimals, ForHabitats, CardAndLog {
    bool IsReaction = false;
};
struct DataSubmissionOutboundScenario : ForSpecies, ForAnimals, ForHabitats, CardAndLog {
    bool IsFaceToFace = false;
};
struct DataSubmissionReactionScenario : ForSpecies, ForAnimals, ForHabitats, CardAndLog {};
struct DataAnimalPlayScenario : ForSpecies, ForAnimals, ForHabitats, CardAndLog {};
// Without `ForHabitats`, so a query can't ask `Habitat` of these rows: its test is a member of
// that base.
struct DataAnimalAffectionInboundScenario : ForSpecies, ForAnimals, CardAndLog {};

struct DataMessWithAnimalScenario : ForSpecies, ForAnimals, ForHabitats, FeedbackAndLog {
    int OffenseScore = 0;
};
struct DataSeekAnimalAttentionScenario : ForSpecies, ForAnimals, ForHabitats, FeedbackAndLog {
    int OffenseScore = 0;  // counts while the affection is below 1
    int AffectionScore = 0;
};
struct DataShowAnimalAffectionMethod : ForSpecies, ForAnimals, ForHabitats, CardAndLog {
    std::string Method;
    bool IsA(AFFECTION_TYPE type) const;  // its own words say so: "Lick the nose"
    std::string RejectScenario, RejectLogVersion;
    bool IsFaceToFace = false;
    int AffectionScore = 0;
};

// ---- Heat and mating

struct DataHeatColor : ForSpecies {
    std::string FeedbackColor;
    bool RequiresHabitatMate = false;
    // `Between` takes a maximum of 0 for no bound: with 0 and 0 it accepts every heat from 0 up,
    // with 40 and 0 every heat from 40 up.
    int MinHeat = 0, MaxHeat = 0;
};
struct DataHeatInanimateReliefColorScenario : ForSpecies, ForHabitats, CardAndLog {
    int MinEnjoyment = 0, MaxEnjoyment = 0;
};
struct DataMaleMateInboundScenario : ForSpecies, CardAndLog {
    bool Interspecies = false;
    int MinDesire = 0, MaxDesire = 0;
};
struct DataMateOutboundScenario : ForSpecies, ForAnimals, CardAndLog {  // nothing reads its table
    GENDER Gender = GENDER::BOTH;
    bool IsSameSex = false;
};

namespace DataHub {
// `extern` matters: a const object at namespace scope is otherwise private to the file that
// defines it, and other files couldn't link to the table.
extern const Table<DataAnimalAggressionInboundScenario> AnimalAggressionInboundScenarioSet;
extern const Table<DataAnimalAggressionBackDownScenario> AnimalAggressionBackDownScenarioSet;
extern const Table<DataSubmissionInboundScenario> SubmissionInboundScenarioSet;
extern const Table<DataSubmissionOutboundScenario> SubmissionOutboundScenarioSet;
extern const Table<DataSubmissionReactionScenario> SubmissionReactionScenarioSet;
extern const Table<DataAnimalPlayScenario> AnimalPlayScenarioSet;
extern const Table<DataAnimalAffectionInboundScenario> AnimalAffectionInboundScenarioSet;
extern const Table<DataMessWithAnimalScenario> MessWithAnimalScenarioSet;
extern const Table<DataSeekAnimalAttentionScenario> SeekAnimalAttentionScenarioSet;
extern const Table<DataShowAnimalAffectionMethod> ShowAnimalAffectionMethodSet;
extern const Table<DataHeatColor> HeatColorSet;
extern const Table<DataHeatInanimateReliefColorScenario> HeatInanimateReliefColorScenarioSet;
extern const Table<DataMaleMateInboundScenario> MaleMateInboundScenarioSet;
extern const Table<DataMateOutboundScenario> MateOutboundScenarioSet;
}  // namespace DataHub

}  // namespace Tavrine
