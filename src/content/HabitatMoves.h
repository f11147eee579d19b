#pragma once

#include "data/HabitatMoves.h"
#include "data/Query.h"

// Sentences for the moments in which somebody comes, goes or is taken away.
namespace Tavrine::DataHub {

extern const TextQuery<DataAnimalCatcherColor, SUPER_PET_TYPE> GetAnimalCatcherColor;
extern const TextQuery<DataStreetHumanShelterDropoffColor, SUPER_PET_TYPE> GetStreetHumanShelterDropoffColor;

// By whom the hero is adopted, and where it leaves.
extern const TextQuery<DataAdoptionColor, SUPER_PET_TYPE, Arg::HasChild, Arg::HasPet, Arg::Kindness, HABITAT>
    GetAdoptionColor;
// Who stays behind, and where the hero is left.
extern const TextQuery<DataHouseholdAbandonsHeroColor, SUPER_PET_TYPE, Arg::HasChild, Arg::HasPet, Arg::IsPunishment,
                       HABITAT>
    GetHouseholdAbandonsHeroColor;
extern const TextQuery<DataPetStoreAbandonsHeroColor, SUPER_PET_TYPE, Arg::IsPunishment> GetPetStoreAbandonsHeroColor;
extern const TextQuery<DataShelterEuthanizesHeroColor, SUPER_PET_TYPE, Arg::IsPunishment, Arg::HasKilled>
    GetShelterEuthanizesHeroColor;

extern const TextQuery<DataShelterNewAnimalColor, Arg::Health, SUPER_PET_TYPE> GetShelterNewAnimalColor;
extern const TextQuery<DataShelterAdoptedColor, SUPER_PET_TYPE> GetShelterAdoptedColor;
extern const TextQuery<DataStreetAnimalDisappearColor, PET_ANIMAL> GetStreetAnimalDisappearColor;

extern const TextQuery<DataStreetEncounterHumanScenario, SUPER_PET_TYPE> GetStreetEncounterHumanScenario;
extern const TextQuery<DataCircumstancesOutdoor, SUPER_PET_TYPE, HABITAT, Arg::HasEncounter, Arg::HasChild>
    GetRandomCircumstanceOutdoor;

}  // namespace Tavrine::DataHub
