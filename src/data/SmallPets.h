#pragma once

#include <string>
#include <vector>

#include "data/Row.h"
#include "data/Table.h"

// Birds, rabbits, snakes, big cats and the rest: all animals but dogs and cats, and the wild ones outside.
namespace Tavrine {

enum class PET_DEATH_TYPE {
    NATURAL = 0,
    FLUKE = 1,
    DISEASE = 2,
    DESTROYED = 3,
    RUN_OVER = 4,
    EUTHANIZED = 5,
    MURDERED = 6,
    STARVATION = 7,
    ESCAPE = 8,
    GANGED_UP_ON = 9,
    EATEN = 10,
};

// One breed of a kind. Saved pets keep the kind and the breed.
struct DataPetType {
    PET_ANIMAL Animal{};
    std::string EmojiFileName, Breed;
    std::vector<std::string> ColorStringArray;  // in the order of the breed's pictures
    bool PureBred = false, Wild = false, Exotic = false;
    int Lifespan = 0;  // years
    int ObedienceScore = 0, IntelligenceScore = 0, DangerScore = 0, CostScore = 0, CommonnessScore = 0;
    int FightingScore = 0;

    // The word for the kind ("Big Cat"), for a young one ("Cub") and to flatter it ("kitty"); empty where there is none.
    std::string AnimalString() const;
    std::string AnimalStringIfBaby() const;

    int AnimalEscapePropensityScore() const;
    int GetBaseValueIfYoungAndHealthy() const;

    bool CanBeApproachedToPlay() const { return Animal != PET_ANIMAL::FISH; }
    bool ParticipatesInDominanceHierarchy() const { return Animal != PET_ANIMAL::FISH && Animal != PET_ANIMAL::TURTLE; }
    bool CanBeApproachedToMate() const { return ParticipatesInDominanceHierarchy(); }
    bool ReferToByBreed() const { return Animal != PET_ANIMAL::RABBIT; }

    std::string MainAttackString() const;  // "mauled" or "attacked"

    // A verb of its own, drawn; empty for kinds that don't attack.
    std::string GetRandomAttackVerbAndIsPastTense(bool pastTense) const;
    std::vector<std::string> PastAttackVerbs() const;  // all of them

    // ---- Nothing in the game asks for this today

    std::string AnimalEndearmentString() const;
    int AnimalFoundAfterEscapeProbability() const;  // percent
    int GetBaseEuthanasiaCost() const;
    std::string SoundFileNameForDiscipline(bool discipline) const;

    bool HasCrazinessAttribute() const { return Animal != PET_ANIMAL::FISH; }
    bool CanBeDisciplined() const { return Animal != PET_ANIMAL::FISH; }
    bool CanBeWalked() const { return Animal == PET_ANIMAL::BIG_CAT || Animal == PET_ANIMAL::PRIMATE; }
    bool ReferToByBreedOnAgeString() const { return Animal == PET_ANIMAL::RODENT; }
    int GetBaseMonthlyExpense() const;

    // What it did to another animal that it killed.
    std::string GetAttackVerbOnOtherAnimal(PET_ANIMAL otherAnimal) const;
};

struct DataPetName {
    PET_ANIMAL Animal{};
    std::string Name;
    std::vector<std::string> ColorStringArray;  // empty: any colour
    GENDER Gender = GENDER::MALE;
};

struct DataPetDiseaseType {
    PET_ANIMAL Animal{};
    std::string Name;
    bool UsesIndefiniteArticle = false, UsesDefiniteArticle = false, CanBeFatal = false;
    int CommonnessScore = 0, CuresOrganicallyScore = 0, HealthImpactScore = 0, TreatmentEffectivenessScore = 0;
    int CostScore = 0;
    bool Euthanize = false;
};

struct DataPetDeathType : ForHabitats {
    PET_ANIMAL Animal{};
    PET_DEATH_TYPE DeathType = PET_DEATH_TYPE::FLUKE;
    int CommonnessScore = 0;
    bool IsPlain = false;
    bool OtherPersonInvolved = false;  // the sentence names one as <person>
    std::string DescriptiveSentence;
};

// A wild animal that may cross the hero's way.
struct DataAnimal {
    std::string Animal;  // the key
    int DangerScore = 0, AggressionScore = 0, SkittishnessScore = 0;
    std::string AttackString;  // "The {0} {bit} your {2}!"
    int RabidScore = 0;        // chances in 15
    std::vector<std::string> ContinentArray;
};

// ---- Nothing in the game reads the tables of these rows.

struct DataPetPastime {
    PET_ANIMAL Animal{};
    std::string Pastime;
};
struct DataPetRelease {
    PET_ANIMAL Animal{};
    std::string Scenario;
};
struct DataPetTreat {
    PET_ANIMAL Animal{};
    std::string TreatString;
    int EnjoymentScore = 0;
};

namespace DataHub {
extern const Table<DataPetType> PetTypeSet;
extern const Table<DataPetName> PetNameSet;
extern const Table<DataPetDiseaseType> PetDiseaseTypeSet;
extern const Table<DataPetDeathType> PetDeathTypeSet;
extern const Table<DataAnimal> AnimalSet;
extern const Table<DataPetPastime> PetPastimeSet;
extern const Table<DataPetRelease> PetReleaseSet;
extern const Table<DataPetTreat> PetTreatSet;
}  // namespace DataHub

}  // namespace Tavrine
