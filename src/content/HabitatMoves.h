#pragma once

#include "data/HabitatMoves.h"
#include "data/Query.h"

// Sentences for the moments in which somebody comes, goes or is taken away.
namespace Tavrine::DataHub {

extern const Query<DataAnimalCatcherColor, SUPER_PET_TYPE> GetAnimalCatcherColor;
extern const Query<DataStreetHumanShelterDropoffColor, SUPER_PET_TYPE> GetStreetHumanShelterDropoffColor;

// By whom the hero is adopted, and where it leaves.
extern const Query<DataAdoptionColor, SUPER_PET_TYPE, Arg::HasChild, Arg::HasPet, Arg::Kindness, HABITAT>
    GetAdoptionColor;
// Who stays behind, and where the hero is left.
extern const Query<DataHouseholdAbandonsHeroColor, SUPER_PET_TYPE, Arg::HasChild, Arg::HasPet, Arg::IsPunishment,
                   HABITAT>
    GetHouseholdAbandonsHeroColor;
extern const Query<DataPetStoreAbandonsHeroColor, SUPER_PET_TYPE, Arg::IsPunishment> GetPetStoreAbandonsHeroColor;
extern const Query<DataShelterEuthanizesHeroColor, SUPER_PET_TYPE, Arg::IsPunishment, Arg::HasKilled>
    GetShelterEuthanizesHeroColor;

extern const Query<DataShelterNewAnimalColor, Arg::Health, SUPER_PET_TYPE> GetShelterNewAnimalColor;
extern const Query<DataShelterAdoptedColor, SUPER_PET_TYPE> GetShelterAdoptedColor;
extern const Query<DataStreetAnimalDisappearColor, PET_ANIMAL> GetStreetAnimalDisappearColor;

extern const Query<DataStreetEncounterHumanScenario, SUPER_PET_TYPE> GetStreetEncounterHumanScenario;
extern const Query<DataCircumstancesOutdoor, SUPER_PET_TYPE, HABITAT, Arg::HasEncounter> GetRandomCircumstanceOutdoor;

}  // namespace Tavrine::DataHub
