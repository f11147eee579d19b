#pragma once

#include <string>
#include <vector>

#include "core/Types.h"
#include "core/saving/Saved.h"
#include "world/animals/SimSuperPetDeath.h"

namespace Tavrine {

class SimSuperPet;
class SimSuperPetDisease;
struct DataSuperPetDiseaseType;

enum class SUPER_PET_DESTINY_YEAR_TYPE { NOTHING = 0, DISEASE_CONTRACT = 4001, DISEASE_CURE = 4002 };

// Something that is to happen to an animal at a certain age, and afterwards the record that it did.
struct SimSuperPetDestinyEvent {
    static constexpr const char* SavedName = "SimSuperPetDestinyEvent";
    void Fields(FieldVisitor& visit);

    SUPER_PET_DESTINY_YEAR_TYPE Type = SUPER_PET_DESTINY_YEAR_TYPE::NOTHING;
    int Age = 0;

    // The log's sentence, with its gaps still open; empty for other types.
    std::string GetEventString() const;
};

// The life of a dog or cat as it was planned when the animal was made: its death, its diseases and their
// cures. The hero has none.
class SimSuperPetScript final : public Saved {
public:
    SimSuperPet* Delegate = nullptr;  // whose life this is
    SimSuperPetDeath Death;
    std::vector<SimSuperPetDestinyEvent> DestinyEventArray;
    HABITAT Habitat = HABITAT::UNKNOWN;  // where it lives now
    std::vector<SimSuperPetDisease*> DiseaseArray;
    SimSuperPetDisease* LastCuredDisease = nullptr;
    int AgeAtLastInsertContractDepression = 0;
    int AgeAtLastInsertCureDepression = 0;

    // Plans the whole life and lives through the years that the animal already has behind it.
    void SetupForSuperPetInHabitat(SimSuperPet& animal, HABITAT habitat);
    void SetupDeathWithMinimumAge(int minAge);
    // The animal lives elsewhere now. Its death is planned anew.
    void ChangeHabitat(HABITAT newHabitat);

    // Lets happen what was planned for that age. Whatever can't happen is struck from the plan.
    void UpdateStatesForAge(int age);
    bool CheckForContractingDiseaseAtAge(int age);
    bool CheckToCureDisease();

    void ContractDiseaseTypeAtAge(const DataSuperPetDiseaseType& type, int age);
    void CureDisease(SimSuperPetDisease& disease);
    bool IsCurrentlySufferingFromDiseaseType(const DataSuperPetDiseaseType* type) const;

    // Lets the events of the animal's new age happen and tells them in one line, or nothing.
    std::string LogStringAfterAgeIncrement();

    void InsertDestinyEventThisAgeUp(SUPER_PET_DESTINY_YEAR_TYPE type);
    bool IsEventTypeHappeningThisAgeUp(SUPER_PET_DESTINY_YEAR_TYPE type) const;
    bool IsSomethingSupposedToHappenAtAge(int age) const;

    const char* SavedType() const override { return "SimSuperPetScript"; }
    void Fields(FieldVisitor& visit) override;

private:
    void PlanDiseases();
};

}  // namespace Tavrine
