#pragma once

#include <string>

#include "core/Deaths.h"

namespace Tavrine {

struct DataDrug;
class FieldVisitor;
class SimDisease;
class SimPet;
class SimSuperPet;

// The planned and, in the end, actual death of a person. The Update operations say how it dies; whoever lets
// it die earlier than planned also sets AgeAtDeath.
struct SimDeath {
    static constexpr const char* SavedName = "SimDeath";
    void Fields(FieldVisitor& visit);

    DEATH_TYPE DeathType = DEATH_TYPE::NATURAL;
    std::string DescriptiveSentence;  // begins with "<pronoun>", which whoever shows it replaces
    int AgeAtDeath = 0;               // the person's, in years
    SimDisease* FatalDisease = nullptr;

    void UpdateDeathType(DEATH_TYPE type);
    void UpdateWithOverdoseDrug(const DataDrug& drug);
    void UpdateWithFatalDisease(SimDisease& disease);
    void UpdateWithKillerSuperPet(const SimSuperPet& animal);
    void UpdateWithChokeOnFood(const std::string& food);

    // The person dies now. Old age and bad luck find their words; every other cause has had them since its update.
    void HappenAtAge(int age);

    // ---- Nothing in the game asks for this today

    void UpdateWithEatenBySuperPet(const SimSuperPet& animal);
    void UpdateWithKillerPet(const SimPet& pet);

private:
    void Update(DEATH_TYPE type, std::string sentence);
};

}  // namespace Tavrine
