#pragma once

#include <string>

#include "core/Types.h"
#include "core/saving/Saved.h"
#include "world/telling/Smellable.h"

namespace Tavrine {

class SimHabitat;
class SimPlace;
enum class PET_ANIMAL;

// What dogs and cats (SimSuperPet) have in common with small pets (SimPet): how an animal is, what there is between it
// and the hero, and how it answers the hero. A card that can be about either needs no more than this.
//
// What begins with Att_ runs from 0 to 100. What begins with HeroAgeAtLast holds the hero's age, in age-ups, when
// something last happened between the two, mostly -1 for never.
class SimAnimal : public Saved, public Smellable {
public:
    void Fields(FieldVisitor& visit) override;

    bool Alive = true;
    GENDER Gender = GENDER::MALE;
    int Age = 0;  // age-ups for a dog or cat, years for a small pet
    std::string ColorString;
    std::string EmojiFileName;
    SimPlace* PlaceOfResidence = nullptr;
    int AgeUpsWithHero = 0;
    int AgeUpsInCurrentHabitat = 0;
    int PetStoreValue = 0;

    float Att_happiness = 0;
    float Att_health = 0;
    float Att_intelligence = 0;
    float Att_craziness = 0;
    float Att_aggression = 0;
    float Att_respect = 0;

    virtual PET_ANIMAL Kind() const = 0;
    virtual bool KnowsRank() const { return true; }  // a fish is never offended and nobody's omega
    virtual bool IsGrownUp() const = 0;              // a year old. Nothing lewd ever involves one that isn't

    // ---- What there is between it and the hero

    virtual bool IsKin() const { return false; }               // the hero's mate or offspring
    virtual bool DiesPlainly() const { return !IsGrownUp(); }  // nobody jokes about its death
    bool IsMissed() const;                                     // once it is dead
    float HeroRelationshipStrength = 0;                        // 0 to 100: how much it likes the hero
    DOMINANCE_STATUS HeroDominanceStatus = DOMINANCE_STATUS::EQUAL;
    bool HeroKnowsAnimal = false;
    bool HeroKnowsAboutDeath = false;
    std::string HeroKnowsHabitatName;  // where the hero last saw it
    std::string HeroKnowsPlaceName;

    int HeroAgeAtLastAttackedByHero = -1;
    int HeroAgeAtLastSubmissionToHero = -1;
    int HeroAgeAtLastAggressionTowardHero = -1;
    int HeroAgeAtLastRejectedMateWithHero = -1;
    int HeroAgeAtLastSeen = 0;
    int HeroAgeAtLastMessedWith = -1;
    int HeroAgeAtLastAffectionInbound = -1;
    int HeroAgeAtLastSubmissionInbound = -1;
    int HeroAgeAtLastAffectionOutboundRejection = -1;
    int HeroAgeAtLastLostOtherAnimalFight = -1;
    int HeroAgeAtLastKickedHeroOut = -1;
    int HeroAgeAtLastKilledFriend = -1;  // somebody whom the hero misses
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

    void UpdateHeroKnowsInHabitat(const SimHabitat& habitat);
    bool IsOldAcquaintance() const;  // kin, or named in the log: of others no player has heard
    void BeginVendetta();
    void EndVendetta();
    bool HasActiveVendetta() const;  // a grudge rests while the animal stands above the hero

    // ---- Time

    virtual void IncrementAge() = 0;
    virtual void Die() = 0;
    virtual bool IsRabid() const = 0;

    // ---- Impacts. A score from -6 to 6 stands for 1 to 100 points (see core/Impacts.h).

    void ImpactHealth(int impactScore);
    void ImpactHappiness(int impactScore);
    void ImpactIntelligence(int impactScore);
    virtual void ImpactRespect(int impactScore);
    void ImpactRelationshipStrength(int impactScore);  // from -4 on it remembers being upset

    // ---- How it answers the hero; asking changes nothing. Offence, challenge and affection run from 1 (mild) to 5,
    // damage scores from 0 to 5.

    virtual float GetFightStrengthAttribute() const = 0;
    virtual int GetHealthImpactForAttackDamageScore(int damageScore) const = 0;  // 0 to -5
    virtual int GetDamageScoreForAttackOnHero() const = 0;
    virtual bool WillRetaliateAgainstHeroAfterBeingAttackedWithDamage(float damage) const = 0;
    bool WillBackDownFromHeroAfterBeingChallengedWithScore(int challengeScore) const;
    virtual int GetAdjustedOffenseScore(int offenseScore) const = 0;
    bool WillAttackInResponseToOffenseScore(int offenseScore) const;
    virtual bool WillReactAggressivelyToOffenseScore(int offenseScore) const = 0;
    virtual bool WillSubmitInResponseToOffenseScore(int offenseScore) const = 0;
    int GetAdjustedAffectionScore(int affectionScore) const;
    virtual bool WillShowAffectionInResponseToScore(int affectionScore) const = 0;
    virtual bool WillAllowInboundAffection() const = 0;
    virtual bool WillAllowHeroToKickOffStreet() const = 0;

    // ---- Texts about it

    virtual std::string PetString() const = 0;               // "beagle", "cat", "goldfish"
    virtual std::string GetNameTheAnimalString() const = 0;  // "Rex the beagle"
    virtual GENDER_TAG GetGenderTag() const = 0;
    std::string AlphaOmegaString() const;  // its standing in the hero's habitat: "Alpha", "Omega Female", mostly ""
    std::string GetRandomAssaultableBodyPartString() const;

    // ---- Nothing in the game asks for this today

    std::string LastSeenString() const;

protected:
    virtual HABITAT SmellsOf() const;  // where the hero lives

    void SetPetStoreValueFor(float petValue);

    // The halves of the answers that are the same for every animal. Each kind reckons its own feeling, 0 to 100.
    float StrengthOverHero() const;
    bool IsTopAnimal() const;  // also true for one that isn't ranked where the hero lives
    bool WasNeverWronged() const;
    int RollBite() const;
    int WithLuck(int damageScore) const;
    bool Retaliates(float anger) const;
    bool Snarls(int offenseScore) const;
    bool Submits(float awe) const;
    bool WarmsToHero(float warmth, float atLeastAbove) const;
    bool PutsUpWithAffection() const;
    bool GivesUpTheStreetAfterAll() const;

private:
    const DataSmell* DrawSmell() const final;
};

}  // namespace Tavrine
