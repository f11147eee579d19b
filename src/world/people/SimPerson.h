#pragma once

#include <string>
#include <vector>

#include "core/Types.h"
#include "core/saving/Saved.h"
#include "data/SimPersonName.h"
#include "world/telling/Smellable.h"

namespace Tavrine {

struct DataDrug;
class PersonEmojiScript;
class SimDisease;
class SimPlace;
class SimThirdPersonAssets;
class SimThirdPersonScript;

// What a person is to the hero.
enum class HUMAN_TYPE {
    UNKNOWN = 0,
    OWNER = 1,
    SHELTER_EMPLOYEE = 2,
    SHELTER_VOLUNTEER = 3,
    PET_STORE_EMPLOYEE = 4,
    VET = 5,
    MAIL_CARRIER = 6
};

enum class LGBTQ_GENDER_INCLINATION { NONE = 0, OPPOSITE = 1, OTHER = 2 };

// Any human of a life: the owners and their families, staff, vets, mail carriers. A person is never removed
// from the lists of its relatives; the dead stay reachable, with Alive false.
//
// Persons count their age in years. Fields that begin with HeroAgeAt hold the hero's age in age-ups (four a
// year) when the thing last happened between the two; -1, in some fields 0, means never.
//
// PersonAndPetGenerator makes persons that have lived; Create alone gives a stranger without a past.
class SimPerson : public Saved, public Smellable {
public:
    const char* SavedType() const override { return "SimPerson"; }
    void Fields(FieldVisitor& visit) override;

    // Draws the attributes and the birthday of a person that nobody knows yet.
    void Create();

    // ---- Who it is

    SimPersonName Name;         // changes with marriage, divorce and gender
    SimPersonName NameAtBirth;  // never changes
    bool Alive = true;
    int Age = 0;              // years
    int BirthAgeUp = 0;       // the quarter of the year, 0 to 3, in which it ages
    int YearsSinceDeath = 0;  // 0 in the year of the death
    GENDER Gender = GENDER::MALE;
    GENDER GenderAtBirth = GENDER::MALE;
    SEXUALITY Sexuality = SEXUALITY::UNDECIDED;
    LGBTQ_GENDER_IDENTITY LgbtqGenderIdentity = LGBTQ_GENDER_IDENTITY::CISGENDER;
    LGBTQ_GENDER_INCLINATION LgbtqGenderInclination = LGBTQ_GENDER_INCLINATION::NONE;
    HUMAN_TYPE HumanType = HUMAN_TYPE::UNKNOWN;
    SimPlace* PlaceOfBirth = nullptr;
    SimPlace* PlaceOfResidence = nullptr;

    // ---- How it looks and smells

    int SkinColor = 0;
    mutable PersonEmojiScript* EmojiScript = nullptr;  // may be null until the person is first shown
    int AccessoryHeadwearIndex = 0;                    // row of the table of headwear; 0 for none, as the next two
    int AccessorySunglassesIndex = 0;
    int AccessoryMaskIndex = 0;

    // ---- Its life

    SimThirdPersonScript* Script = nullptr;  // what has happened and what will
    SimThirdPersonAssets* Assets = nullptr;  // null for staff, vets and mail carriers
    SimPerson* Spouse = nullptr;             // one way only: the partner's own Spouse stays empty
    std::vector<SimPerson*> ExSpouseArray;   // oldest first, as the next
    std::vector<SimPerson*> ChildArray;
    bool WasAdopted = false;
    bool MovedOut = false;  // no longer lives with its parents
    bool OnBirthControl = false;
    std::string DrugName;  // row of the drug of its choice

    // ---- Attributes, 0 to 100

    float Att_happiness = 0;
    float Att_health = 0;
    float Att_intelligence = 0;
    float Att_appearance = 0;
    float Att_discipline = 0;  // how strict it is with the hero
    float Att_karma = 0;
    float Att_homo = 0;
    float Att_fertility = 0;
    float Att_willpower = 0;
    float Att_wiliness = 0;
    float Att_kindness = 0;
    float Att_money = 0;
    float Att_craziness = 0;
    float Att_loyalty = 0;
    float Att_connection = 0;
    float ShortTermHappinessPoints = 0;  // grief and joy of this year, taken back in the next

    // ---- The hero and this person

    float HeroRelationshipStrength = 0;  // 0 to 100
    int AgeUpsWithHero = 0;              // lived around the hero's home
    int HeroAgeAtLastSpendTime = -1;
    int HeroAgeAtLastSpendTimeRejection = -1;
    int HeroAgeAtLastMourn = -1;
    int HeroAgeAtLastChild = 0;
    int HeroAgeAtLastRefusedToPayForVetTreatment = 0;
    int HeroAgeAtLastActSick = 0;
    int HeroAgeAtLastDiscipline = -1;
    int HeroAgeAtLastRejectedHero = -1;
    int HeroAgeAtLastBeg = -1;
    int HeroAgeAtLastBegRejection = -1;
    int HeroAgeAtLastSoughtAttention = 0;
    int HeroAgeAtLastPraised = 0;
    int HeroAgeAtLastAffectionRejection = -1;
    int HeroAgeAtLastInsultInbound = -1;
    int HeroAgeAtLastDepressionContract = 0;
    int HeroAgeAtLastDepressionCure = 0;
    int HeroAgeAtLastHumped = -1;
    int HeroAgeAtLastMadeUpset = -1;
    int HeroAgeAtLastCuddle = -1;
    int HeroAgeAtLastLick = -1;
    int HeroAgeAtLastNuzzle = -1;

    const DataDrug* DrugOfChoice() const;
    void SetDrugOfChoice(const DataDrug* drug);  // null: none

    bool IsGay() const { return Sexuality == SEXUALITY::HOMO || Sexuality == SEXUALITY::BI; }
    bool LivesWithParents() const { return Alive && !MovedOut; }  // of somebody's child
    bool HasIdentifiedAsDifferentGender() const;
    bool HasIdentifiedAsNonBinary() const;
    GENDER EffectiveGender() const;  // the gender it lives as
    GENDER PronounGender() const;    // BOTH for somebody who is neither "he" nor "she"

    // ---- Changes. A score runs from -6 to 6; attributes stay within 0 and 100.

    void ImpactHappiness(int score);  // losses don't reach children under 4
    void ImpactHealth(int score);
    void ImpactIntelligence(int score);
    void ImpactAppearance(int score);
    void ShortTermImpactHappiness(int score);  // given back at the next birthday
    void Die();
    void IncrementYearsSinceDeath() { YearsSinceDeath++; }

    // ---- Time (SimPersonYear.cpp)

    void IncrementAge();                 // a birthday
    void QuarterlyCheckForDepression();  // the other three quarters, in the hero's household
    float CurrentStress() const;
    float AnnualCostOfLiving() const;

    // ---- What it thinks of the hero and does about it (SimPersonAndHero.cpp). An offence runs from 1 to 5.

    void ImpactRelationshipStrength(int score);  // its happiness follows
    bool WasRecentlyUpset() const;               // by the hero, within three age-ups
    float CompassionScore() const;
    float GetFightStrengthAttribute() const;
    bool WillAgreeToSpendTime() const;
    bool WillAcceptAffectionFromHero() const;
    bool WillCuddleWithHero() const;
    int GetAdjustedOffenseScore(int offenseScore) const;  // 0 to 5, as this person weighs it
    bool WillDisciplineHeroForOffenseScore(int offenseScore) const;
    bool WillKickHeroOutOfHabitatForOffenseScore(int offenseScore) const;

    // ---- Texts (SimPersonTexts.cpp)

    // Names the person in a sentence: "my owner, Ann,". Point of view 1 is the hero's own (the life log), 2
    // speaks to the hero (cards).
    std::string RelationshipStatusStringForPointOfViewAndIsPossessive(int pointOfView, bool possessive) const;
    std::string HonorificString() const;     // "Mrs. Park", "Dr. Chen"
    std::string ShortName() const;           // "Helen" for an owner, "Mrs. Park" for anybody else
    std::string RelationshipString() const;  // "owner"
    std::string HumanString() const;         // "baby girl", "man"
    std::string SpouseString() const;        // "wife"
    std::string GenderString() const;
    std::string SexualityString() const;
    std::string EducationString() const;  // the highest school finished; may be empty
    std::string OccupationString() const;
    std::string DescriptiveOccupationString() const;  // "retired plumber"

    std::string PronounStringForType(PRONOUN_TYPE type) const;
    std::string ReplacePronounsInString(std::string text) const;  // "<he/she>", "<his/her>" and the like

    // ---- What its planned life does to it (SimPersonPlannedLife.cpp)

    float ThirdPersonSuccessPropensityScore() const;  // 0 to 100
    std::string ThirdPersonGenderIdentityString() const;
    void ThirdPersonComesOutOfTheCloset();
    void ThirdPersonIdentifiesGenderTrans();
    void ThirdPersonChangesNameAfterIdentifiesGenderTrans();
    void ThirdPersonIdentifiesGenderOther();
    bool MayWearAccessoryHeadwear() const;  // none goes over a headscarf
    void ThirdPersonStartsWearingAccessoryHeadwear();
    void ThirdPersonStopsWearingAccessoryHeadwear() { AccessoryHeadwearIndex = 0; }
    void ThirdPersonStartsWearingAccessorySunglasses();
    void ThirdPersonStopsWearingAccessorySunglasses() { AccessorySunglassesIndex = 0; }
    void ThirdPersonStartsWearingAccessoryMask();
    void ThirdPersonStopsWearingAccessoryMask() { AccessoryMaskIndex = 0; }
    void ThirdPersonEarnsIncome(float income);  // before tax; books the year's living expenses too
    void ThirdPersonContractDisease(const SimDisease& disease);
    void ThirdPersonCureDisease(const SimDisease& disease);
    void ThirdPersonMovesOut() { MovedOut = true; }
    void ThirdPersonMarries(int age);
    void ThirdPersonChangesNameAfterMarriage();
    void ThirdPersonDivorces();
    void ThirdPersonChangesNameAfterDivorce() { Name.LastName = NameAtBirth.LastName; }
    void ThirdPersonTriesForBaby(int age);  // a child is born or adopted
    // Tells of the youngest child. A parent without a living spouse is called `parent`.
    std::string ThirdPersonBabyBirthString(const std::string& parent) const;
    std::string ThirdPersonSpouseIdentityStringWithDescription(bool includeDescription) const;

    // ---- Nothing in the game asks for this today

    void ImpactCraziness(int score);
    bool LivesInSamePlaceAsHero() const;  // only countries are compared, here and in the next two
    bool LivesInSamePlaceAsPerson(const SimPerson& other) const;
    bool IsForeign() const;
    bool IsProbablyTheSameAsPerson(const SimPerson& other) const;
    std::string ShortOccupationString() const;
    std::string ThirdPersonSexualityString() const { return SexualityString(); }
    void ImpactKarma(int score);
    void ImpactDiscipline(int score);

private:
    const DataSmell* DrawSmell() const override;
    void DecideIllnessOfTheYear();
    void DieInWarIfApplicable();
    void AnnualAttributeAdjustment();
    void QuarterlyHappinessAdjustment();
};

// ---- Nothing in the game asks for this today

namespace GameReference {
std::string StringForPersonArray(const std::vector<SimPerson*>& list);  // "Tom, Ann, and Lee", by first names
}  // namespace GameReference

namespace DataHub {
std::string GetGenericTermForPersonInPlace(const SimPerson& person, const SimPlace& place);
}  // namespace DataHub

}  // namespace Tavrine
