#pragma once

#include "data/HabitatMoves.h"
#include "data/Query.h"

// Sentences for the moments in which somebody comes, goes or is taken away.
namespace Tavrine::DataHub {

extern const Query<DataAnimalCatcherColor, SUPER_PET_TYPE> GetAnimalCatcherColor;
extern const Query<DataStreetHumanShelterDropoffColor, SUPER_PET_TYPE> GetStreetHumanShelterDropoffColor;

// By whom the hero is adopted: a child and a pet in the home, the person's kindness; and where it leaves.
extern const Query<DataAdoptionColor, SUPER_PET_TYPE, bool, bool, float, HABITAT> GetAdoptionColor;
// Who stays behind (a child, a pet), whether it is a punishment, and where the hero is left.
extern const Query<DataHouseholdAbandonsHeroColor, SUPER_PET_TYPE, bool, bool, bool, HABITAT>
    GetHouseholdAbandonsHeroColor;
extern const Query<DataPetStoreAbandonsHeroColor, SUPER_PET_TYPE, bool> GetPetStoreAbandonsHeroColor;
// Whether it is a punishment, and whether somebody was killed.
extern const Query<DataShelterEuthanizesHeroColor, SUPER_PET_TYPE, bool, bool> GetShelterEuthanizesHeroColor;

extern const Query<DataShelterNewAnimalColor, float, SUPER_PET_TYPE> GetShelterNewAnimalColor;  // its health
extern const Query<DataShelterAdoptedColor, SUPER_PET_TYPE> GetShelterAdoptedColor;
extern const Query<DataStreetAnimalDisappearColor, PET_ANIMAL> GetStreetAnimalDisappearColor;

extern const Query<DataStreetEncounterHumanScenario, SUPER_PET_TYPE> GetStreetEncounterHumanScenario;
// `canHaveEncounter`: an encounter follows.
extern const Query<DataCircumstancesOutdoor, SUPER_PET_TYPE, HABITAT, bool> GetRandomCircumstanceOutdoor;

}  // namespace Tavrine::DataHub
