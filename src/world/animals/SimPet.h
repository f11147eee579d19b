#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "world/animals/SimAnimal.h"

namespace Tavrine {

struct DataPetDiseaseType;
struct DataPetType;
class SimPlace;
class SimSuperPet;
enum class PET_ANIMAL;
enum class PET_DEATH_TYPE;

enum class PET_SOURCE {
    WILD = 0,
    SHELTER = 1,
    PET_STORE = 2,
    CAT_BREEDER = 3,
    DOG_BREEDER = 4,
    HORSE_RANCH = 5,
    EXOTIC_DEALER = 6,
    LLAMA_FARM = 7
};

// An illness of a small pet, present or past.
struct SimPetDisease {
    static constexpr const char* SavedName = "SimPetDisease";
    void Fields(FieldVisitor& visit);

    int YearsSuffered = 0;
    int PetAgeAtCure = 0;
    PET_ANIMAL Animal{};
    std::string DiseaseString;
    bool HeroKnows = false;  // has heard that it began

    const DataPetDiseaseType* DiseaseType() const;
    std::string Description() const;  // "rabies", "a broken wing", "the flu"
};

// Every animal of a life that is neither dog nor cat: the budgie of the household, the raccoon behind the
// bins, the tiger that somebody thought a good idea. It ages by the year, on its own quarter.
class SimPet : public SimAnimal {
public:
    const char* SavedType() const override { return "SimPet"; }
    void Fields(FieldVisitor& visit) override;

    // Draws a new animal of that breed.
    void Create(const DataPetType& petType, PET_SOURCE source, const SimHabitat& home);

    // ---- Who it is

    PET_ANIMAL Animal{};
    std::string Breed;  // with Animal the key of its row
    std::string Name;
    int BirthAgeUp = 0;  // 0 to 3: the quarter on which it ages
    PET_SOURCE Source = PET_SOURCE::WILD;

    float Att_danger = 0;  // its strength in a fight

    std::vector<SimPetDisease> DiseaseArray;
    std::vector<SimPetDisease> DiseaseHistoryArray;

    int AgeAtDeath = 0;  // in years; when it is due to die
    PET_DEATH_TYPE DeathType{};
    std::string DeathDescriptionStringScenario;   // "He died...", for cards
    std::string DeathDescriptionStringNarrative;  // "Bubbles the goldfish died...", for the log
    int YearsSinceDeath = 0;
    int YearsSinceEscape = 0;

    int NumTimesAttackedHero = 0;
    int NumTimesAttackedOtherPerson = 0;
    int NumTimesAttackedOtherPet = 0;

    // The row of its breed.
    const DataPetType* PetType() const;
    PET_ANIMAL Kind() const override { return Animal; }
    bool KnowsRank() const override;
    bool IsGrownUp() const override { return Age >= 1; }

    // ---- Its years (SimPet.cpp)

    void IncrementAge() override;
    void IncrementYearsSinceDeath() { YearsSinceDeath++; }

    float PetValue() const;  // in the local currency of the hero's city
    void UpdatePetStoreValue() { SetPetStoreValueFor(PetValue()); }

    // ---- Its end (SimPetDeath.cpp)

    // Marks it dead; a sentence about it is found when none was set before.
    void Die() override;
    void DetermineDeathIfApplicable();
    void UpdateDeathType(PET_DEATH_TYPE deathType);
    void UpdateDeathWithFatalDisease(const SimPetDisease& disease);
    void UpdateDeathWithMurderByPetTypeAndAttackVerb(const DataPetType& killer, const std::string& attackVerb);
    void UpdateDeathAfterBeingKilledByHero();
    void UpdateDeathAfterBeingKilledBySuperPet(const SimSuperPet& killer);

    // ---- What it does about the hero (SimPetBehaviour.cpp)

    float GetFightStrengthAttribute() const override { return Att_danger; }
    float EscapePropensityScore() const;

    int GetHealthImpactForAttackDamageScore(int damageScore) const override;  // 0 to -5
    int GetDamageScoreForAttackOnHero() const override;                       // 0 to 5
    bool WillRetaliateAgainstHeroAfterBeingAttackedWithDamage(float damage) const override;

    int GetAdjustedOffenseScore(int offenseScore) const override;  // 1 to 5
    bool WillReactAggressivelyToOffenseScore(int offenseScore) const override;
    bool WillSubmitInResponseToOffenseScore(int offenseScore) const override;

    bool WillShowAffectionInResponseToScore(int affectionScore) const override;
    bool WillAllowInboundAffection() const override;
    bool WillAllowHeroToKickOffStreet() const override;

    bool IsRabid() const override;
    bool CanHeroEat() const;

    // ---- How texts call it (SimPetTexts.cpp)

    std::string PetString() const override;               // "goldfish", "rabbit"
    std::string GetNameTheAnimalString() const override;  // "Bubbles the goldfish"
    std::string RelationshipStatusStringAndIsPossessive(bool possessive) const;
    GENDER_TAG GetGenderTag() const override;

    // ---- Nothing in the game asks for this today

    void IncrementYearsSinceEscape() { YearsSinceEscape++; }

    void ImpactCraziness(int impactScore);
    void UpdateDeathAfterBeingEatenByHero();
    float AttackPropensityScore() const;
    float DisciplinePropensityScore() const;
    float DesirabilityScore() const;
    float ResponsivenessToTrainingScore() const;
    float PredatorScore() const;
    float PreyScore() const;
    int ImpactOnHeroHappinessWhenDead() const { return 0; }
    float MonthlyExpense() const;
    std::string AgeString() const;  // "3-Year Old Bird"
    std::string Description() const;

private:
    void DrawTemperament(const DataPetType& type);
    bool IsBreed(std::string_view breed) const;
    void AnnualAttributeAdjustment();
    void RecoverFromDiseases();
    void CheckForContractingDisease();
    void SufferFromDiseases();
    void SetDeath(PET_DEATH_TYPE type, const std::string& whatHappened);

    mutable const DataPetType* petType = nullptr;  // found once by Animal and Breed; not saved
};

}  // namespace Tavrine
