#pragma once

#include <string>
#include <vector>

#include "core/SimSuperPetName.h"
#include "core/Types.h"
#include "core/saving/Saved.h"

namespace Tavrine {

class SimHabitat;
class SimPlace;
class SimSuperPetDisease;
class SimSuperPetScript;
class SuperPetEmojiScript;
struct DataSuperPetType;

// What an animal is to the hero.
enum class SUPER_PET_RELATIONSHIP_TYPE { NORMAL = 0, MATE = 1, OFFSPRING = 2 };

enum class MATING_RESULT { SUCCESS = 0, NO_ERECTION = 1, NO_EJACULATION = 2 };

// A dog or cat: the hero, its mates and pups, and every other one in the homes, streets, shelters and stores.
// Ages count age-ups, four to a year. What begins with Att_ runs from 0 to 100. What begins with
// HeroAgeAtLast holds the hero's age when something last happened between the two, mostly -1 for never.
class SimSuperPet : public Saved {
public:
    // Makes a newborn with everything drawn that doesn't depend on its breed. A caller then sets where it
    // lives and its PetType, its colour and name, and last SetHabitatAndBreedSpecificAttributesForHabitat.
    void Create();

    // ---- Who it is

    std::string Index;  // the breed's key; set it through SetPetType
    bool IsPurebredMix = false;
    std::string ColorString;
    std::string EmojiFileName;
    SimSuperPetName Name;
    bool Alive = true;
    GENDER Gender = GENDER::MALE;
    int Age = 0;
    SEXUALITY Sexuality = SEXUALITY::UNDECIDED;
    SimPlace* PlaceOfResidence = nullptr;
    int AgeUpsSinceDeath = 0;
    LGBTQ_GENDER_IDENTITY LgbtqGenderIdentity = LGBTQ_GENDER_IDENTITY::CISGENDER;
    bool Fixed = false;                                  // neutered or spayed
    bool InHeat = false;                                 // in this age-up
    std::vector<SimSuperPet*> ActiveSuperPetSpermArray;  // the fathers of the litter that she carries
    int AgeUpsAtShelter = 0;
    int AgeUpsWithHero = 0;
    int AgeUpsInCurrentHabitat = 0;
    std::string Smell;  // as the hero last noticed it
    bool SmellUsesIndefiniteArticle = false;
    int PetStoreValue = 0;
    int PetValueConstantNaturalDeathAge = 0;
    std::string KennelCode;
    SimSuperPetScript* Script = nullptr;         // the hero has none
    SuperPetEmojiScript* EmojiScript = nullptr;  // null until the animal is first shown

    float Att_happiness = 0;
    float Att_health = 0;
    float Att_intelligence = 0;
    float Att_appearance = 0;
    float Att_respect = 0;
    float Att_attention = 0;
    float Att_karma = 0;
    float Att_discipline = 0;
    float ShortTermHappinessPoints = 0;  // taken back by the next age-up
    float ShortTermAttentionPoints = 0;
    float Att_homo = 0;
    float Att_fertility = 0;
    float Att_willpower = 0;
    float Att_wiliness = 0;
    float Att_craziness = 0;
    float Att_aggression = 0;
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

    float HeroRelationshipStrength = 0;
    DOMINANCE_STATUS HeroDominanceStatus = DOMINANCE_STATUS::EQUAL;
    bool HeroKnowsAnimal = false;
    bool HeroKnowsAboutDeath = false;
    std::string HeroKnowsHabitatName;  // where the hero last saw it
    std::string HeroKnowsPlaceName;

    int HeroAgeAtLastMourn = -1;
    int HeroAgeAtLastAttackedByHero = -1;
    int HeroAgeAtLastSubmissionToHero = -1;
    int HeroAgeAtLastAggressionTowardHero = -1;
    int HeroAgeAtLastHeat = 0;  // 0 is never here
    int HeroAgeAtLastMate = -1;
    int HeroAgeAtLastRejectedMateWithHero = -1;
    int HeroAgeAtLastProducedOffspringWithHero = -1;
    int HeroAgeAtLastSeen = 0;
    int HeroAgeAtLastDeterminedSmell = 0;
    int HeroAgeAtLastMessedWith = -1;
    int HeroAgeAtLastAffectionInbound = -1;
    int HeroAgeAtLastSubmissionInbound = -1;
    int HeroAgeAtLastAffectionOutboundRejection = -1;
    int HeroAgeAtLastLostOtherAnimalFight = -1;
    int HeroAgeAtLastKickedHeroOut = -1;
    int HeroAgeAtLastDepressionContract = -1;
    int HeroAgeAtLastMadeUpset = -1;
    int HeroAgeAtLastVendettaBegin = -1;
    int HeroAgeAtLastVendettaEnd = 0;
    int HeroAgeAtLastLove = -1;
    int HeroAgeAtLastCuddle = -1;
    int HeroAgeAtLastLick = -1;
    int HeroAgeAtLastNuzzle = -1;
    int HeroAgeAtLastSniff = -1;
    int HeroAgeAtLastPlay = -1;
    int HeroAgeAtLastDeterredFromBotheringHero = -1;

    // ---- Making one

    // The breed's row. Null only when the table no longer knows the breed.
    const DataSuperPetType* PetType() const;
    void SetPetType(const DataSuperPetType* breed);

    void SetRandomColor();
    void SetHabitatAndBreedSpecificAttributesForHabitat(HABITAT habitat);
    void CalibrateAttentionAttribute();
    int GetPossibleNaturalDeathAge() const;                        // drawn anew at every call
    std::string GetPossibleNameForHabitat(HABITAT habitat) const;  // drawn anew, and not yet set

    // ---- Time

    virtual void IncrementAge();
    void IncrementAgeUpsSinceDeath() { AgeUpsSinceDeath++; }
    virtual void Die();
    bool IsRabid() const;
    void SufferFrom(SimSuperPetDisease& disease);  // one more age-up of it
    void SuperPetContractDisease(const SimSuperPetDisease& disease);
    void SuperPetCureDisease(const SimSuperPetDisease& disease);

    float PetValue();  // in the money of where it lives
    void UpdatePetStoreValue();

    // ---- Impacts. A score from -6 to 6 stands for 1 to 100 points (see core/Impacts.h).

    void ImpactHealth(int impactScore);
    void ImpactHappiness(int impactScore);
    void ImpactIntelligence(int impactScore);
    void ImpactAppearance(int impactScore);
    virtual void ImpactRespect(int impactScore);
    void ImpactKarma(int impactScore);
    void ImpactDiscipline(int impactScore);
    void ImpactRelationshipStrength(int impactScore);
    void ShortTermImpactHappiness(int impactScore);  // until the next age-up
    void ShortTermImpactAttention(int impactScore);  // replaces the one before

    // ---- The hero and it

    SUPER_PET_RELATIONSHIP_TYPE GetRelationshipType() const;
    void UpdateHeroKnowsInHabitat(const SimHabitat& habitat);
    bool IsEligibleToTransition() const { return ActiveSuperPetSpermArray.empty(); }
    void BeginVendetta();
    void EndVendetta();
    bool HasActiveVendetta() const;

    // ---- How it answers the hero. Offence, challenge and affection run from 1 (mild) to 5, damage from 0
    // to 5.

    float GetMaxFightingAttribute() const;
    float GetFightStrengthAttribute() const;
    int GetHealthImpactForAttackDamageScore(int damageScore) const;
    int GetDamageScoreForAttackOnHero() const;
    bool WillRetaliateAgainstHeroAfterBeingAttackedWithDamage(float damage) const;
    bool WillBackDownFromHeroAfterBeingChallengedWithScore(int challengeScore) const;
    int GetAdjustedOffenseScore(int offenseScore) const;
    bool WillAttackInResponseToOffenseScore(int offenseScore) const;
    bool WillReactAggressivelyToOffenseScore(int offenseScore) const;
    bool WillSubmitInResponseToOffenseScore(int offenseScore) const;
    int GetAdjustedAffectionScore(int affectionScore) const;
    bool WillShowAffectionInResponseToScore(int affectionScore) const;
    bool WillAllowInboundAffection() const;
    bool WillAllowHeroToKickOffStreet() const;
    bool WillMateWithHero() const;
    MATING_RESULT GetMatingResult() const;

    // ---- Texts about it

    std::string AnimalString() const;            // "dog", "cat"
    std::string BreedString() const;             // "beagle", "beagle mix"
    std::string PetString() const;               // dogs by their breed, cats as "cat"
    std::string GetNameTheAnimalString() const;  // "Rex the beagle"
    // From the hero's side: "my mate, Rex,". Point of view 1 says "my", any other "your".
    std::string RelationshipStatusStringForPointOfViewAndIsPossessive(int pointOfView, bool possessive) const;

    std::string GenderString() const;
    std::string SexualityString() const;
    bool IsGay() const { return Sexuality == SEXUALITY::HOMO || Sexuality == SEXUALITY::BI; }
    bool HasIdentifiedAsDifferentGender() const {
        return LgbtqGenderIdentity != LGBTQ_GENDER_IDENTITY::CISGENDER;
    }
    bool HasIdentifiedAsNonBinary() const;
    GENDER EffectiveGender() const;
    GENDER_TAG GetGenderTag() const;
    std::string PronounStringForType(PRONOUN_TYPE type) const;
    std::string ReplacePronounsInString(std::string text) const;  // "<he/she>" and its like

    std::string AgeStringAndCanSayKittenOrPuppyAndIncludeYearsOnly(bool sayKittenOrPuppy,
                                                                   bool yearsOnly) const;
    std::string AlphaOmegaString() const;  // its standing in the hero's habitat: "Alpha", "Omega Female", ""
    std::string LastSeenString() const;
    std::string GetSmellStringInResponseToSniffAndIncludeArticleIfApplicable(bool afterSniff,
                                                                             bool includeArticle);
    std::string GetRandomAssaultableBodyPartString() const;
    bool IsForeign() const;

    const char* SavedType() const override { return "SimSuperPet"; }
    void Fields(FieldVisitor& visit) override;

private:
    void SetHappinessAndHealthForHabitat(HABITAT habitat);
    void AgeUpAttributeAdjustment();
    void ComeIntoHeat(int heroAge);
    void PlanDepression(int heroAge);
    bool Mourn();
    void FeelAtHome();

    mutable const DataSuperPetType* petType = nullptr;  // found once by Index
};

}  // namespace Tavrine
