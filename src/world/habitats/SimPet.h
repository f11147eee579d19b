#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/Types.h"
#include "core/saving/Saved.h"

namespace Tavrine {

struct DataPetDiseaseType;
struct DataPetType;
class SimHabitat;
class SimPlace;
class SimSuperPet;
enum class DOMINANCE_STATUS;
enum class GENDER_TAG;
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

    const DataPetDiseaseType* DiseaseType() const;
    std::string Description() const;  // "rabies", "a broken wing", "the flu"
};

// Every animal of a life that is neither dog nor cat: the budgie of the household, the raccoon behind the
// bins, the tiger that somebody thought a good idea. It ages by the year, on its own quarter.
class SimPet : public Saved {
public:
    const char* SavedType() const override { return "SimPet"; }
    void Fields(FieldVisitor& visit) override;

    // Draws a new animal of that breed.
    void Create(const DataPetType& petType, PET_SOURCE source, SimPlace* place);

    // ---- Who it is

    PET_ANIMAL Animal{};
    std::string Breed;  // with Animal the key of its row
    std::string Name;
    bool Alive = false;
    GENDER Gender = GENDER::MALE;
    int Age = 0;         // in years
    int BirthAgeUp = 0;  // 0 to 3: the quarter on which it ages
    std::string ColorString;
    std::string EmojiFileName;
    PET_SOURCE Source = PET_SOURCE::WILD;
    SimPlace* PlaceOfResidence = nullptr;
    int PetStoreValue = 0;
    std::string Smell;  // what the hero last made of it
    bool SmellUsesIndefiniteArticle = false;

    // 0 to 100. Danger is its strength in a fight.
    float Att_happiness = 0, Att_health = 0, Att_intelligence = 0, Att_craziness = 0;
    float Att_danger = 0, Att_aggression = 0, Att_respect = 0;

    std::vector<SimPetDisease> DiseaseArray;
    std::vector<SimPetDisease> DiseaseHistoryArray;

    int AgeAtDeath = 0;  // in years; when it is due to die
    PET_DEATH_TYPE DeathType{};
    std::string DeathDescriptionStringScenario;   // "He died...", for cards
    std::string DeathDescriptionStringNarrative;  // "Bubbles the goldfish died...", for the log
    int YearsSinceDeath = 0;
    int YearsSinceEscape = 0;

    int AgeUpsWithHero = 0;
    int AgeUpsInCurrentHabitat = 0;
    int NumTimesAttackedHero = 0;
    int NumTimesAttackedOtherPerson = 0;
    int NumTimesAttackedOtherPet = 0;

    // ---- The hero and it

    float HeroRelationshipStrength = 0;  // 0 to 100: how much it likes the hero
    DOMINANCE_STATUS HeroDominanceStatus{};
    bool HeroKnowsAnimal = false;
    bool HeroKnowsAboutDeath = false;
    std::string HeroKnowsHabitatName;  // where the hero last saw it
    std::string HeroKnowsPlaceName;

    // The hero's age, in age-ups, when this last happened; -1: never.
    int HeroAgeAtLastAttackedByHero = -1;
    int HeroAgeAtLastSubmissionToHero = -1;
    int HeroAgeAtLastAggressionTowardHero = -1;
    int HeroAgeAtLastRejectedMateWithHero = -1;
    int HeroAgeAtLastSeen = 0;
    int HeroAgeAtLastDeterminedSmell = 0;
    int HeroAgeAtLastMessedWith = -1;
    int HeroAgeAtLastAffectionInbound = -1;
    int HeroAgeAtLastSubmissionInbound = -1;
    int HeroAgeAtLastAffectionOutboundRejection = -1;
    int HeroAgeAtLastLostOtherAnimalFight = -1;
    int HeroAgeAtLastKickedHeroOut = -1;
    int HeroAgeAtLastMadeUpset = -1;
    int HeroAgeAtLastVendettaBegin = -1;
    int HeroAgeAtLastVendettaEnd = -1;
    int HeroAgeAtLastLove = -1;
    int HeroAgeAtLastCuddle = -1;
    int HeroAgeAtLastLick = -1;
    int HeroAgeAtLastNuzzle = -1;
    int HeroAgeAtLastSniff = -1;
    int HeroAgeAtLastPlay = -1;
    int HeroAgeAtLastDeterredFromBotheringHero = -1;

    // The row of its breed.
    const DataPetType* PetType() const;

    // ---- Its years (SimPet.cpp)

    void IncrementAge();
    void IncrementYearsSinceDeath() { YearsSinceDeath++; }
    void IncrementYearsSinceEscape() { YearsSinceEscape++; }

    // Scores from -6 to 6, as everywhere in the game.
    void ImpactHealth(int impactScore);
    void ImpactHappiness(int impactScore);
    void ImpactIntelligence(int impactScore);
    void ImpactCraziness(int impactScore);
    void ImpactRespect(int impactScore);
    void ImpactRelationshipStrength(int impactScore);

    float PetValue() const;  // in the local currency of the hero's city
    void UpdatePetStoreValue();
    float MonthlyExpense() const;

    // ---- Its end (SimPetDeath.cpp)

    // Marks it dead; a sentence about it is found when none was set before.
    void Die();
    void DetermineDeathIfApplicable();
    void UpdateDeathType(PET_DEATH_TYPE deathType);
    void UpdateDeathWithFatalDisease(const SimPetDisease& disease);
    void UpdateDeathWithMurderByPetTypeAndAttackVerb(const DataPetType& killer, const std::string& attackVerb);
    void UpdateDeathAfterBeingKilledByHero();
    void UpdateDeathAfterBeingEatenByHero();
    void UpdateDeathAfterBeingKilledBySuperPet(const SimSuperPet& killer);

    // ---- What it does about the hero (SimPetBehaviour.cpp)

    bool HasActiveVendetta() const;
    void BeginVendetta();
    void EndVendetta();
    void UpdateHeroKnowsInHabitat(const SimHabitat& habitat);

    float GetFightStrengthAttribute() const { return Att_danger; }
    float AttackPropensityScore() const;
    float EscapePropensityScore() const;
    float DisciplinePropensityScore() const;
    float DesirabilityScore() const;
    float ResponsivenessToTrainingScore() const;
    float PredatorScore() const;
    float PreyScore() const;

    int GetHealthImpactForAttackDamageScore(int damageScore) const;  // 0 to -5
    int GetDamageScoreForAttackOnHero() const;                       // 0 to 5
    bool WillRetaliateAgainstHeroAfterBeingAttackedWithDamage(float damage) const;
    bool WillBackDownFromHeroAfterBeingChallengedWithScore(int challengeScore) const;

    int GetAdjustedOffenseScore(int offenseScore) const;  // 1 to 5
    bool WillAttackInResponseToOffenseScore(int offenseScore) const;
    bool WillReactAggressivelyToOffenseScore(int offenseScore) const;
    bool WillSubmitInResponseToOffenseScore(int offenseScore) const;

    int GetAdjustedAffectionScore(int affectionScore) const;  // 1 to 5
    bool WillShowAffectionInResponseToScore(int affectionScore) const;
    bool WillAllowInboundAffection() const;
    bool WillAllowHeroToKickOffStreet() const;

    bool IsRabid() const;
    bool CanHeroEat() const;
    int ImpactOnHeroHappinessWhenDead() const { return 0; }

    // ---- How texts call it (SimPetTexts.cpp)

    std::string PetString() const;               // "goldfish", "rabbit"
    std::string GetNameTheAnimalString() const;  // "Bubbles the goldfish"
    std::string RelationshipStatusStringAndIsPossessive(bool possessive) const;
    std::string AgeString() const;         // "3-Year Old Bird"
    std::string AlphaOmegaString() const;  // "Alpha Female", mostly nothing
    std::string LastSeenString() const;
    std::string GetSmellStringInResponseToSniffAndIncludeArticleIfApplicable(bool afterSniff, bool includeArticle);
    std::string GetRandomAssaultableBodyPartString() const;
    GENDER_TAG GetGenderTag() const;
    std::string Description() const;

private:
    std::string GetPossibleNameForPlace(const SimPlace* place) const;
    void DrawTemperament(const DataPetType& type);
    bool IsBreed(std::string_view breed) const;
    void AnnualAttributeAdjustment();
    void RecoverFromDiseases();
    void CheckForContractingDisease();
    void SufferFromDiseases();
    void SetDeath(PET_DEATH_TYPE type, const std::string& whatHappened);

    mutable const DataPetType* petType = nullptr;
};

}  // namespace Tavrine
