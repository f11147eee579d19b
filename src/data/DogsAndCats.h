#pragma once

#include <string>
#include <vector>

#include "data/Row.h"
#include "data/Table.h"

// Dogs and cats, the hero among them: breeds, names, births, diseases, deaths, tricks and what people call them.
namespace Tavrine {

enum class SUPER_PET_DEATH_TYPE;

// A breed. Saved animals keep its `Index`.
struct DataSuperPetType {
    SUPER_PET_TYPE SuperPetType = SUPER_PET_TYPE::CAT;
    std::string Index, Breed;
    GENDER Gender = GENDER::BOTH;
    std::vector<std::string> ColorStringArray;
    bool PureBred = false;
    int Lifespan = 0;  // years
    int ObedienceScore = 0, IntelligenceScore = 0, CutenessScore = 0, HealthProblemScore = 0, AggressionScore = 0;
    int SizeScore = 0, CostScore = 0, CommonnessScore = 0;  // 1 to 5, like those above
    int FightingScore = 0;                                  // 0 to 100
    bool Available = false;

    std::string MainAttackString() const { return "mauled"; }
    bool ReferToByBreed() const { return SuperPetType != SUPER_PET_TYPE::CAT; }  // "the pug", but "the cat"
    int GetBaseValueIfYoungAndHealthy() const;
};

struct DataSuperPetName : ForSpecies, ForHabitats {
    std::string Name;
    GENDER Gender = GENDER::BOTH;
    std::vector<std::string> ColorStringArray, BreedArray;  // empty: any
};

// What was special about the hero's birth.
struct DataSuperPetBirthCircumstance : ForSpecies, ForHabitats {
    std::string Circumstance;
    std::vector<std::string> ExcludedBreedArray;
    int CommonnessScore = 0;
    bool Kennel = false;  // only for lives adopted from the kennel
};

struct DataSuperPetBodyPart : ForSpecies {
    std::string Name;
    bool IsPlural = false, DiseasePossible = false, InjuryPossible = false, AssaultPossible = false;
    GENDER Gender = GENDER::BOTH;
};

struct DataSuperPetDeathType : ForSpecies, ForHabitats {
    SUPER_PET_DEATH_TYPE DeathType{};
    int CommonnessScore = 0;
    bool IsPlain = false, HumanInvolved = false, CanApplyToHero = false;
    std::string DescriptiveSentence;  // "<pronoun> died after ..."
};

// Saved diseases keep the name.
struct DataSuperPetDiseaseType : ForSpecies {
    std::string Name;
    bool UsesIndefiniteArticle = false, UsesDefiniteArticle = false;
    std::vector<std::string> PrimarySymptomArray, SecondarySymptomArray;
    bool ImpactsBodyPart = false, CanBeFatal = false;
    int MinAge = 0;  // in years
    int ContractsOrganicallyScore = 0, CuresOrganicallyScore = 0, TreatmentEffectivenessScore = 0;
    int HealthImpactScore = 0, HappinessImpactScore = 0, CostScore = 0;
    bool TreatedByChiropractor = false, TreatedByAcupuncture = false, Euthanize = false;

    // How well it heals where the animal lives: nobody treats it on the street, a shelter only when it's cheap.
    int CureScoreForHabitat(HABITAT habitat) const;
    bool IsDepression() const { return Name == "depression"; }
    bool IsAnxiety() const { return Name == "anxiety"; }
    bool IsRabies() const { return Name == "rabies"; }
    bool CanBeTreatedByVet() const { return !IsDepression() && !IsAnxiety(); }
};

struct DataSuperPetDiseaseSymptomScenario : ForSpecies, CardAndLog {
    std::string Symptom, AbbreviatedSymptom;
    bool IsSupplementary = false;  // a further symptom of a disease that has shown already
    int ConcernScore = 0;

    const std::string& GetShortName() const { return AbbreviatedSymptom.empty() ? Symptom : AbbreviatedSymptom; }
};

// Saved skills keep the name.
struct DataTrick : ForSpecies, ForHabitats {
    std::string Name, Snippet;  // "open the fridge", "opening the fridge"
    int DifficultyScore = 0;
    bool IsForGrownUps = false;
};

struct DataTreat : ForSpecies {
    std::string Item;
    int CommonnessScore = 0;
};

struct DataSuperPetInsult : ForSpecies {
    std::string Insult;
    GENDER Gender = GENDER::BOTH;
    bool MustBeNeutered = false;
};

struct DataSuperPetCompliment : ForSpecies {
    std::string Compliment;
    GENDER Gender = GENDER::BOTH;
};

struct DataSmell : ForSpecies {
    bool IndefiniteArticle = false;
    std::string Name;
    int CommonnessScore = 0;
};

struct DataSmellAnimal : DataSmell, ForAnimals, ForHabitats {};

struct DataSmellHuman : DataSmell {
    int HumanMinAge = 0, HumanMaxAge = 0;
    GENDER HumanGender = GENDER::BOTH;
};

namespace DataHub {
extern const Table<DataSuperPetType> SuperPetTypeSet;
extern const Table<DataSuperPetName> SuperPetNameSet;
extern const Table<DataSuperPetBirthCircumstance> SuperPetBirthCircumstanceSet;
extern const Table<DataSuperPetBodyPart> SuperPetBodyPartSet;
extern const Table<DataSuperPetDeathType> SuperPetDeathTypeSet;
extern const Table<DataSuperPetDiseaseType> SuperPetDiseaseTypeSet;
extern const Table<DataSuperPetDiseaseSymptomScenario> SuperPetDiseaseSymptomScenarioSet;
extern const Table<DataTrick> TrickSet;
extern const Table<DataTreat> TreatSet;
extern const Table<DataSuperPetInsult> SuperPetInsultSet;
extern const Table<DataSuperPetCompliment> SuperPetComplimentSet;
extern const Table<DataSuperPetCompliment> ComplimentSet;  // for people; nothing reads it
extern const Table<DataSmellAnimal> SmellAnimalSet;
extern const Table<DataSmellHuman> SmellHumanSet;
}  // namespace DataHub

}  // namespace Tavrine
