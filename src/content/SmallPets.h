#pragma once

#include <string>

#include "data/Lookup.h"
#include "data/Query.h"
#include "data/SmallPets.h"

// All animals but dogs and cats: what they are, are called, catch and die of.
namespace Tavrine::DataHub {

// ---- Wild animals

extern const Query<DataAnimal, std::string_view> GetRandomAnimalForContinent;
extern const Lookup<DataAnimal, std::string_view> GetAnimalForName;

// ---- Small pets

extern const Query<DataPetType, PET_ANIMAL> GetRandomPetTypeForAnimal;
extern const Lookup<DataPetType, PET_ANIMAL, std::string_view> GetPetTypeForAnimalAndBreed;
// Names that fit a colour come three times as often, when the animal has it.
extern const Query<DataPetName, PET_ANIMAL, GENDER, Arg::Color> GetRandomPetNameForPetTypeAndGenderAndColorString;

extern const Query<DataPetDiseaseType, PET_ANIMAL> GetRandomDiseaseForAnimal;
extern const Lookup<DataPetDiseaseType, PET_ANIMAL, std::string_view> GetPetDiseaseTypeForAnimalAndString;

// Nobody keeps small pets in a shelter, so no row fits one.
extern const TextQuery<DataPetDeathType, PET_ANIMAL, HABITAT, PET_DEATH_TYPE, Arg::IsPlain, Arg::InvolvesHuman>
    GetRandomPetDeathForAnimalInHabitatWithDeathType;

// ---- Nothing in the game asks for this today

extern const Query<DataPetDeathType, PET_ANIMAL, PET_DEATH_TYPE> GetRandomPetDeathForAnimalAndDeathType;

extern const Query<DataPetTreat, PET_ANIMAL, Arg::MinEnjoyment> GetRandomPetTreatForAnimalWithMinimumEnjoymentScore;
std::string GetRandomPetPastimeForAnimal(PET_ANIMAL animal);
std::string GetRandomPetReleaseForAnimal(PET_ANIMAL animal);
std::string GetRandomPetYellAction();

}  // namespace Tavrine::DataHub
