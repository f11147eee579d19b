#pragma once

#include <string>
#include <vector>

#include "data/DogsAndCats.h"
#include "data/Lookup.h"
#include "data/Query.h"

// Breeds, names, births, diseases, deaths, smells and tricks of dogs and cats, and what people call them.
namespace Tavrine::DataHub {

std::string GetStringForGenderIdentityAndGender(LGBTQ_GENDER_IDENTITY identity, GENDER gender);
std::string GetStringForSexuality(SEXUALITY sexuality);

// ---- Breeds

extern const Query<DataSuperPetType, SUPER_PET_TYPE, GENDER, Arg::IsPureBred>
    GetRandomSuperPetTypeForSuperPetAndIsPureBred;
extern const Lookup<DataSuperPetType, std::string_view> GetSuperPetTypeForIndex;
std::vector<const DataSuperPetType*> GetAllAvailableSuperPetTypesAndCanIncludeCats(bool canIncludeCats);

// ---- Birth and name

extern const TextQuery<DataSuperPetBirthCircumstance, SUPER_PET_TYPE, Arg::Breed, HABITAT, Arg::IsFromKennel>
    GetRandomBirthCircumstanceForSuperPetAndBreedStringAndHabitat;
// Names that fit a colour or a breed come more often, when the animal has it.
std::string GetRandomSuperPetNameForTypeAndGenderAndColorStringAndBreedStringAndHabitat(SUPER_PET_TYPE species,
                                                                                        GENDER gender, Arg::Color color,
                                                                                        Arg::Breed breed,
                                                                                        HABITAT habitat);
// A hundred of those that fit, or all, in the order in which they were drawn.
std::vector<std::string> GetSuperPetNamesInRandomOrder(SUPER_PET_TYPE species, GENDER gender, Arg::Color color,
                                                       Arg::Breed breed, HABITAT habitat);

// ---- Diseases and deaths

extern const Query<DataSuperPetDiseaseType, SUPER_PET_TYPE, Arg::Age> GetRandomOrganicDiseaseForSuperPetType;
extern const Lookup<DataSuperPetDiseaseType, SUPER_PET_TYPE, std::string_view>
    GetSuperPetDiseaseTypeForSuperPetTypeAndDiseaseName;
// One of the disease's symptoms, three times as often a primary one...
extern const Query<DataSuperPetDiseaseSymptomScenario, SUPER_PET_TYPE, const DataSuperPetDiseaseType*,
                   Arg::IsSupplementary>
    GetSuperPetSymptomForSuperPetTypeAndDiseaseAndIsSupplementary;
// ... and words for it, by its name.
extern const TextQuery<DataSuperPetDiseaseSymptomScenario, SUPER_PET_TYPE, std::string_view> GetSymptomScenario;
std::string GetRandomDiseasedSuperPetBodyPartForSuperPetTypeAndGender(SUPER_PET_TYPE species, GENDER gender);
extern const TextQuery<DataSuperPetDeathType, SUPER_PET_DEATH_TYPE, SUPER_PET_TYPE, Arg::IsHero, Arg::IsPlain, HABITAT>
    GetRandomSuperPetDeathTypeForSuperPetTypeAndIsHeroInHabitat;

// ---- What the hero smells on somebody

extern const TextQuery<DataSmellAnimal, SUPER_PET_TYPE, PET_ANIMAL, HABITAT>
    GetRandomSmellDetectedBySuperPetForAnimalInHabitat;
extern const TextQuery<DataSmellHuman, SUPER_PET_TYPE, Arg::Age, GENDER>
    GetRandomSmellDetectedBySuperPetForHumanOfAgeAndGender;

// ---- Tricks and treats

extern const Query<DataTrick, Arg::MaxDifficulty, SUPER_PET_TYPE, HABITAT> GetRandomTrick;
extern const Lookup<DataTrick, std::string_view> GetTrickForName;
extern const TextQuery<DataTreat, SUPER_PET_TYPE> GetRandomTreat;

// ---- What people call the hero

extern const TextQuery<DataSuperPetInsult, SUPER_PET_TYPE, GENDER, Arg::IsFixed> GetRandomSuperPetInsult;
extern const TextQuery<DataSuperPetCompliment, SUPER_PET_TYPE, GENDER> GetRandomSuperPetCompliment;

// ---- Nothing in the game asks for this today

std::string GetRandomAssaultableSuperPetBodyPartForSuperPetTypeAndGender(SUPER_PET_TYPE species, GENDER gender);

}  // namespace Tavrine::DataHub
