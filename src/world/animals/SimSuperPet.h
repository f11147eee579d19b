#pragma once

#include <string>
#include <vector>

#include "world/animals/SimAnimal.h"
#include "world/animals/SimSuperPetName.h"

namespace Tavrine {

class SimPlace;
class SimSuperPetDeath;
class SimSuperPetDisease;
class SimSuperPetScript;
class SuperPetEmojiScript;
struct DataSuperPetType;

// What an animal is to the hero.
enum class SUPER_PET_RELATIONSHIP_TYPE { NORMAL = 0, MATE = 1, OFFSPRING = 2 };

enum class MATING_RESULT { SUCCESS = 0, NO_ERECTION = 1, NO_EJACULATION = 2 };

// A dog or cat: the hero, its mates and pups, and every other one in the homes, streets, shelters and stores.
// Its ages count age-ups, four to a year.
class SimSuperPet : public SimAnimal {
public:
    // Makes a newborn with everything drawn that doesn't depend on its breed. A caller then sets where it
    // lives and its PetType, its colour and name, and last SetHabitatAndBreedSpecificAttributesForHabitat.
    void Create();

    // ---- Who it is

    std::string Index;  // the breed's key; set it through SetPetType
    bool IsPurebredMix = false;
    SimSuperPetName Name;
    SEXUALITY Sexuality = SEXUALITY::UNDECIDED;
    int AgeUpsSinceDeath = 0;
    LGBTQ_GENDER_IDENTITY LgbtqGenderIdentity = LGBTQ_GENDER_IDENTITY::CISGENDER;
    bool Fixed = false;                                  // neutered or spayed
    bool InHeat = false;                                 // in this age-up
    std::vector<SimSuperPet*> ActiveSuperPetSpermArray;  // the fathers of the litter that she carries
    int AgeUpsAtShelter = 0;                             // in its present stay
    int PetValueConstantNaturalDeathAge = 0;
    std::string KennelCode;
    SimSuperPetScript* Script = nullptr;                 // the hero has none
    mutable SuperPetEmojiScript* EmojiScript = nullptr;  // null until the animal is first shown

    float Att_appearance = 0;
    float Att_attention = 0;
    float Att_karma = 0;
    float Att_discipline = 0;
    float ShortTermHappinessPoints = 0;  // taken back by the next age-up
    float ShortTermAttentionPoints = 0;
    float Att_homo = 0;
    float Att_fertility = 0;
    float Att_willpower = 0;
    float Att_wiliness = 0;
    float Att_connection = 0;
    float MaxFightingAttribute = 0;
    bool MaxFightingAttributeWasSet = false;

    std::string SuperPetID;
    std::string MotherSuperPetID;
    std::string FatherSuperPetID;
    SimPlace* PlaceOfBirth = nullptr;
    GENDER GenderAtBirth = GENDER::MALE;
    SimSuperPetName NameAtBirth;
    HABITAT HabitatTypeAtBirth = HABITAT::UNKNOWN;

    // ---- What there is between it and the hero

    int HeroAgeAtLastMourn = -1;
    int HeroAgeAtLastHeat = 0;  // 0 is never here
    int HeroAgeAtLastMate = -1;
    int HeroAgeAtLastProducedOffspringWithHero = -1;
    int HeroAgeAtLastDepressionContract = -1;

    // ---- Making one

    // The breed's row. Null only when the table no longer knows the breed.
    const DataSuperPetType* PetType() const;
    void SetPetType(const DataSuperPetType* breed);
    PET_ANIMAL Kind() const override;
    bool IsGrownUp() const override { return Age >= GROWN_UP_AGE; }
    bool DiesPlainly() const override;
    bool IsTeasedForBeingFixed() const { return Fixed && IsGrownUp(); }

    void SetRandomColor();
    void SetHabitatAndBreedSpecificAttributesForHabitat(HABITAT habitat);
    void CalibrateAttentionAttribute();
    int GetPossibleNaturalDeathAge() const;                                      // drawn anew at every call
    std::string GetPossibleNameForHabitat(HABITAT habitat) const;                // drawn anew, and not yet set
    std::vector<std::string> GetPossibleNamesForHabitat(HABITAT habitat) const;  // many, as they were drawn

    // ---- Time

    void IncrementAge() override;
    void IncrementAgeUpsSinceDeath() { AgeUpsSinceDeath++; }
    void Die() override;
    bool IsRabid() const override;
    void SufferFrom(SimSuperPetDisease& disease);  // one more age-up of it
    void SuperPetContractDisease(const SimSuperPetDisease& disease);
    void SuperPetCureDisease(const SimSuperPetDisease& disease);

    float PetValue();  // in the money of where it lives
    void UpdatePetStoreValue() { SetPetStoreValueFor(PetValue()); }

    // ---- Impacts

    void ImpactAppearance(int impactScore);
    void ImpactKarma(int impactScore);
    void ImpactDiscipline(int impactScore);
    void ShortTermImpactHappiness(int impactScore);  // until the next age-up
    void ShortTermImpactAttention(int impactScore);  // replaces the one before

    // ---- The hero and it

    SUPER_PET_RELATIONSHIP_TYPE GetRelationshipType() const;
    bool IsKin() const override;
    bool IsEligibleToTransition() const { return ActiveSuperPetSpermArray.empty(); }

    // ---- How it answers the hero

    float GetMaxFightingAttribute() const;
    float GetFightStrengthAttribute() const override;
    int GetHealthImpactForAttackDamageScore(int damageScore) const override;
    int GetDamageScoreForAttackOnHero() const override;
    bool WillRetaliateAgainstHeroAfterBeingAttackedWithDamage(float damage) const override;
    int GetAdjustedOffenseScore(int offenseScore) const override;
    bool WillReactAggressivelyToOffenseScore(int offenseScore) const override;
    bool WillSubmitInResponseToOffenseScore(int offenseScore) const override;
    bool WillShowAffectionInResponseToScore(int affectionScore) const override;
    bool WillAllowInboundAffection() const override;
    bool WillAllowHeroToKickOffStreet() const override;
    bool WillMateWithHero() const;
    MATING_RESULT GetMatingResult() const;

    // ---- Texts about it

    std::string AnimalString() const;                     // "dog", "cat"
    std::string BreedString() const;                      // "beagle", "beagle mix"
    std::string PetString() const override;               // dogs by their breed, cats as "cat"
    std::string GetNameTheAnimalString() const override;  // "Rex the beagle"
    // From the hero's side: "my mate, Rex,". Point of view 1 says "my", any other "your".
    std::string RelationshipStatusStringForPointOfViewAndIsPossessive(int pointOfView, bool possessive) const;

    std::string GenderString() const;
    std::string SexualityString() const;
    bool IsGay() const { return Sexuality == SEXUALITY::HOMO || Sexuality == SEXUALITY::BI; }
    bool HasIdentifiedAsDifferentGender() const { return LgbtqGenderIdentity != LGBTQ_GENDER_IDENTITY::CISGENDER; }
    bool HasIdentifiedAsNonBinary() const;
    GENDER EffectiveGender() const;
    GENDER_TAG GetGenderTag() const override;
    std::string PronounStringForType(PRONOUN_TYPE type) const;

    std::string AgeStringAndCanSayKittenOrPuppyAndIncludeYearsOnly(bool sayKittenOrPuppy, bool yearsOnly) const;

    const char* SavedType() const override { return "SimSuperPet"; }
    void Fields(FieldVisitor& visit) override;

    // ---- Nothing in the game asks for this today

    bool IsForeign() const;
    std::string ReplacePronounsInString(std::string text) const;  // "<he/she>" and its like

protected:
    void DieInWarIfApplicable(HABITAT home, SimSuperPetDeath& death) const;

private:
    HABITAT SmellsOf() const override;

    void SetHappinessAndHealthForHabitat(HABITAT habitat);
    void AgeUpAttributeAdjustment();
    void ComeIntoHeat(int heroAge);
    void PlanDepression(int heroAge);
    bool Mourn();
    void FeelAtHome();

    mutable const DataSuperPetType* petType = nullptr;  // found once by Index; not saved
};

namespace GameReference {
// What goes along when an animal is sent to a friend's kennel.
std::string GetKennelPrepopulatedStringWithSuperPet(const SimSuperPet& animal);
}  // namespace GameReference

}  // namespace Tavrine
