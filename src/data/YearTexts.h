#pragma once

#include <string>
#include <vector>

#include "data/Row.h"
#include "data/Table.h"

// What a quarter of a year brings: lines for the log, cards that are nothing but a row, and boosts.
namespace Tavrine {

enum class FILLER_TYPE { HERO = 1, HEAT = 2, HUMAN = 3, ANIMAL = 4, FORMER_OWNER = 5 };

// A line for the log of a quiet quarter.
struct DataFiller : ForSpecies, ForHabitats {
    FILLER_TYPE FillerType{};
    std::string TheString;
    GENDER HeroGender = GENDER::BOTH;
};
struct DataFillerHero : DataFiller {
    bool MustBeBaby = false, MustBeNeutered = false;
    int MinHealth = 0, MaxHealth = 0;
};
struct DataFillerHeat : DataFiller {
    bool RequiresMate = false;
};
struct DataFillerHuman : DataFiller {
    int HumanMinAge = 0, HumanMaxAge = 0, MinRelationship = 0, MaxRelationship = 0;
};
struct DataFillerAnimal : DataFiller, ForAnimals {
    int MinRelationship = 0, MaxRelationship = 0;
};
struct DataFillerFormerOwner : DataFiller {
    int MinRelationship = 0, MaxRelationship = 0;
};

enum class DUMB_SCENARIO_TYPE { UNIVERSAL = 1, HUMAN = 2, SUPER_PET = 3 };

struct DataDumbScenarioChoice {
    std::string Choice, Narrative;  // the button; the line for the log
    int HappinessImpact = 0, HealthImpact = 0;
    int LoveImpact = 0;  // on every person of the habitat
    int RespectImpact = 0, KarmaImpact = 0, DisciplineImpact = 0;
    int RelationshipImpact = 0;  // between the hero and the card's person or animal
};

// A card that comes entirely from its row.
struct DataDumbScenario : ForSpecies, ForHabitats {
    DUMB_SCENARIO_TYPE DumbScenarioType = DUMB_SCENARIO_TYPE::UNIVERSAL;
    int Index = 0;
    std::string ExteriorTitle, Title, Body, Cta;
    bool RandomizeChoices = false;
    std::string GenderBracket;  // whose <he/she> it is: "human", "animal", else the hero's
    std::vector<DataDumbScenarioChoice> ChoiceArray;
    GENDER HeroGender = GENDER::BOTH;
    std::string Emoji;  // the card's picture

    // The name under which a life remembers that it has seen the card: "DumbScenario" and the title's letters.
    std::string FakeClassName() const;
};
struct DataDumbScenarioHuman : DataDumbScenario {
    GENDER HumanGender = GENDER::BOTH;
    int HumanMinAge = 0, HumanMaxAge = 0;
    bool HumanMustHaveJob = false;
    int HumanMinRelationship = 0, HumanMaxRelationship = 0, HumanMinKindness = 0, HumanMaxKindness = 0;
    int HumanMinCraziness = 0, HumanMaxCraziness = 0;
};
struct DataDumbScenarioSuperPet : DataDumbScenario {
    SUPER_PET_TYPE SubjectSuperPetType = SUPER_PET_TYPE::BOTH;
    GENDER SubjectGender = GENDER::BOTH;
    DOMINANCE_STATUS SubjectDominanceStatusRequirement = DOMINANCE_STATUS::EQUAL;  // EQUAL: any
    int SubjectMinRelationship = 0, SubjectMaxRelationship = 0, SubjectMinAggression = 0, SubjectMaxAggression = 0;
    int SubjectMinCraziness = 0, SubjectMaxCraziness = 0;
};

enum class BOOST_ATTRIBUTE;

// The offer to do something for an attribute that runs low.
struct DataBoost : ForSpecies, ForHabitats {
    BOOST_ATTRIBUTE Attribute{};
    std::string Scenario, Conclusion, YesChoice, NoChoice, YesFeedbackString, YesLogVersion;
    bool MustBeBaby = false;
};

namespace DataHub {
extern const Table<DataFillerHero> FillerHeroSet;
extern const Table<DataFillerHeat> FillerHeatSet;
extern const Table<DataFillerHuman> FillerHumanSet;
extern const Table<DataFillerAnimal> FillerAnimalSet;
extern const Table<DataFillerFormerOwner> FillerFormerOwnerSet;
extern const Table<DataDumbScenario> DumbScenarioUniversalSet;
extern const Table<DataDumbScenarioHuman> DumbScenarioHumanSet;
extern const Table<DataDumbScenarioSuperPet> DumbScenarioSuperPetSet;
extern const Table<DataBoost> BoostSet;
}  // namespace DataHub

}  // namespace Tavrine
