#pragma once

#include <string>

#include "core/Deaths.h"
#include "core/Types.h"

namespace Tavrine {

class FieldVisitor;
class SimPet;
class SimSuperPet;
class SimSuperPetDisease;
struct DataAnimal;
struct DataDrug;
struct DataWeapon;
struct DataWitchDoctorRemedy;

// How and when one dog or cat dies: first a plan, in the end the record of what happened. The hero's is
// Life::Death, every other animal's stands in its script. The age-up lets the animal die once it is AgeAtDeath old.
class SimSuperPetDeath {
public:
    SUPER_PET_TYPE SuperPetType = SUPER_PET_TYPE::CAT;
    int LifeExpectancy = 0;  // drawn once; a new plan keeps it
    SUPER_PET_DEATH_TYPE DeathType = SUPER_PET_DEATH_TYPE::NATURAL;
    int AgeAtDeath = 0;  // in age-ups
    // The death in one sentence. Whoever shows it replaces "<pronoun>" by its subject: "I", "You", a name.
    std::string DescriptiveSentence;

    // Who or what did it, where the cause is one of these.
    std::string DrugName;
    SimSuperPetDisease* FatalDisease = nullptr;
    std::string KillerAnimalName;
    std::string WitchRemedyName;
    SimPet* KillerPet = nullptr;
    SimSuperPet* KillerSuperPet = nullptr;

    // ---- The plan

    void SetupOrganicNaturalDeathForHeroOfSuperPetTypeInHabitatWithLifeExpectancy(SUPER_PET_TYPE superPetType,
                                                                                  int lifeExpectancy);
    // Natural death at the life expectancy or, now and then, an earlier fluke; never before minAge is over.
    void SetupOrganicDeathForSuperPetTypeInHabitatWithMinAgeAndLifeExpectancy(SUPER_PET_TYPE superPetType,
                                                                              HABITAT habitat, int minAge,
                                                                              int lifeExpectancy);
    // A new plan for an animal that has moved. It replaces whatever was planned, a fatal disease too.
    void ReevaluateOrganicDeathForHabitatWithMinAge(HABITAT habitat, int minAge);
    // The animal dies now. Old age and bad luck find their words; every other cause has had them since its update.
    void SetDescriptiveSentenceForHabitatAndIsForHero(HABITAT habitat, bool isHero, const SimSuperPet& dead);

    // ---- Another cause. None of these changes AgeAtDeath.

    void UpdateDeathType(SUPER_PET_DEATH_TYPE type);
    void UpdateWithOverdoseDrug(const DataDrug& drug);
    void UpdateWithFatalDisease(SimSuperPetDisease& disease);
    void UpdateWithKillerAnimal(const DataAnimal& animal);
    void UpdateWithFatalWitchDoctorRemedy(const DataWitchDoctorRemedy& remedy);
    void UpdateWithKillerPet(SimPet& pet);
    void UpdateWithKillerSuperPet(SimSuperPet& superPet);
    void UpdateWithDeadlyAssaultWithWeapon(const DataWeapon& weapon);
    void UpdateAfterBeingKilledByHero();

    static constexpr const char* SavedName = "SimSuperPetDeath";
    void Fields(FieldVisitor& visit);

    // ---- Nothing in the game asks for this today

    const DataDrug* OverdoseDrug() const;
    const DataAnimal* KillerAnimal() const;
    const DataWitchDoctorRemedy* FatalWitchRemedy() const;
    void UpdateAfterBeingEatenByHero();
    void UpdateWithEatenBySuperPet(SimSuperPet& superPet);
    void UpdateWithChokeOnFood(const std::string& food);
};

}  // namespace Tavrine
