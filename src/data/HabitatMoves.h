#pragma once

#include <string>

#include "data/Row.h"
#include "data/Table.h"

// One sentence that colours the moment in which somebody comes, goes or is taken away.
namespace Tavrine {

struct DataAnimalCatcherColor : ForSpecies {
    std::string FeedbackColor;
};
struct DataStreetHumanShelterDropoffColor : ForSpecies {
    std::string FeedbackColor;
};
struct DataAdoptionColor : ForSpecies, ForHabitats {  // the habitat that the hero leaves
    std::string FeedbackColor;
    bool OwnerHasChild = false, OwnerHasPet = false;
    int MinKindness = 0, MaxKindness = 0;
};
struct DataHouseholdAbandonsHeroColor : ForSpecies, ForHabitats {  // the habitat where the hero is left
    std::string FeedbackColor;
    int CommonnessScore = 0;
    bool OwnerHasChild = false, OwnerHasPet = false;
    bool PostDiscipline = false;  // must be true of the moment if set, false if not
};
struct DataPetStoreAbandonsHeroColor : ForSpecies {
    std::string FeedbackColor;
    bool PostDiscipline = false;
};
struct DataShelterEuthanizesHeroColor : ForSpecies {
    std::string FeedbackColor;
    bool PostDiscipline = false, PostKillingSomeone = false;
};
struct DataShelterAdoptedColor : ForAnimals {
    std::string ColorString;
};
struct DataShelterNewAnimalColor : ForAnimals {
    std::string ColorString;
    int MinHealth = 0, MaxHealth = 0;
};
struct DataStreetAnimalDisappearColor : ForAnimals {
    std::string ColorString;
};

// The hero meets a person on the street.
struct DataStreetEncounterHumanScenario : ForSpecies, CardAndLog {};
// "{Halfway into a bag of chips}, you encounter a bear."
struct DataCircumstancesOutdoor : ForSpecies, ForHabitats {
    std::string Snippet;
    bool CanHaveEncounters = false;
    bool HasChild = false;
};

namespace DataHub {
extern const Table<DataAnimalCatcherColor> AnimalCatcherColorSet;
extern const Table<DataStreetHumanShelterDropoffColor> StreetHumanShelterDropoffColorSet;
extern const Table<DataAdoptionColor> AdoptionColorSet;
extern const Table<DataHouseholdAbandonsHeroColor> HouseholdAbandonsHeroColorSet;
extern const Table<DataPetStoreAbandonsHeroColor> PetStoreAbandonsHeroColorSet;
extern const Table<DataShelterEuthanizesHeroColor> ShelterEuthanizesHeroColorSet;
extern const Table<DataShelterAdoptedColor> ShelterAdoptedColorSet;
extern const Table<DataShelterNewAnimalColor> ShelterNewAnimalColorSet;
extern const Table<DataStreetAnimalDisappearColor> StreetAnimalDisappearColorSet;
extern const Table<DataStreetEncounterHumanScenario> StreetEncounterHumanScenarioSet;
extern const Table<DataCircumstancesOutdoor> CircumstancesOutdoorSet;
}  // namespace DataHub

}  // namespace Tavrine
