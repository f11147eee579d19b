#pragma once

#include <string>
#include <vector>

#include "world/animals/SimSuperPet.h"

namespace Tavrine {

class SimPerson;
class SimPet;
struct CustomHero;
struct DataSuperPetDiseaseType;
struct KennelSuperPet;

// The dog or cat that the player lives as. It is in no habitat's list of animals and has no script: its
// planned death, its diseases and its past belong to the life.
class SimSuperPetHero final : public SimSuperPet {
public:
    // ---- A new life. The life must already be the game manager's.

    void CreateRandom();
    void CreateCustom(const CustomHero& choice);
    // Marks the record as used.
    void CreateFromKennel(KennelSuperPet& record);

    // ---- Time

    void IncrementAge() override;
    void Die() override;

    // ---- Diseases

    // The new disease; null for no type.
    SimSuperPetDisease* ContractDiseaseTypeAndShouldBeDiagnosedImmediately(const DataSuperPetDiseaseType* type,
                                                                           bool diagnosed);
    bool CurrentlySufferingFromDiseaseType(const DataSuperPetDiseaseType* type) const;
    // Moves it to the past. The lost health comes back through the operation below, some time later.
    void CureDisease(SimSuperPetDisease& disease);
    void RestoreAttributesAfterCureFromDisease(const SimSuperPetDisease& disease);

    // ---- Its place among the animals

    void SwitchToHabitat(SimHabitat& nextHabitat);
    // Clears the marks of rank that no longer agree with the respect of both.
    void RecalibrateHeroDominanceInHabitat();
    void ImpactRespect(int impactScore) override;
    void HandleSubmissionFromSuperPet(SimSuperPet& superPet);
    void HandleHeroSubmissionToSuperPet(SimSuperPet& superPet);
    void HandleSubmissionFromPet(SimPet& pet);
    void HandleHeroSubmissionToPet(SimPet& pet);
    float GetStreetAppealAttribute() const;  // how it looks to people on the street, at most 100

    const char* SavedType() const override { return "SimSuperPetHero"; }

private:
    void SetPlaceOfBirth(const std::string& countryCode, const std::string& city);
    void SetupEverythingElseForNewHero(const std::string& name);
    void ReevaluateAgeOfDeath();
    void CountRank();
    void QueueHouseholdEvents();
    void QueueHouseholdDiseases(const std::vector<SimPerson*>& birthday);
    void GiveBirth();
    void SufferAndRecover();
    void MaybeFallIll();
    bool Catches(const DataSuperPetDiseaseType& type) const;
    void MaybeNoticeSymptom();
    void AcceptSubmission(SimAnimal& animal);
    void SubmitTo(SimAnimal& animal, bool losesFace);
};

// For what a life remembers by the hero's age at the time, with -1 for never: it happened less than so many age-ups ago.
bool HappenedWithin(int ageUps, int heroAgeAtLast);

}  // namespace Tavrine
