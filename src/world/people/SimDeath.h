#pragma once

#include <string>

namespace Tavrine {

struct DataDrug;
class FieldVisitor;
class SimDisease;
class SimPet;
class SimSuperPet;

// How a person dies. The numbers stand in saved files and in the table of deaths.
enum class DEATH_TYPE {
    NATURAL = 0,
    DISEASE = 1,
    FLUKE = 2,
    KILLED = 3,
    OVERDOSE = 4,
    ANIMAL = 5,
    POISON = 6,
    SUICIDE = 7,
    PLASTIC_SURGERY = 8,
    KILLED_SELF_DEFENSE = 9,
    DEADLY_ASSAULT = 10,
    PET = 11,
    DISAPPEARED = 12,
    DEADLY_ASSAULT_WITH_WEAPON = 13,
    HEART_ATTACK = 14,
    STROKE = 15,
    WAR_ZONE = 16,
    MILITARY_DEPLOYMENT = 17,
    DEATH_PENALTY = 18,
    BEATEN_BY_PRISON_GUARDS = 19,
    BEATEN_BY_PRISON_GANG = 20,
    BEATEN_BY_SCHOOL_CLIQUE = 21,
    LIGHTNING = 22,
    CHOKE = 23,
    TRAIN = 24,
    CAR_ACCIDENT = 25,
    AIRCRAFT_ACCIDENT = 26,
    WATERCRAFT_ACCIDENT = 27,
    ASSASSINATION = 28,
    BEATEN_BY_POLICE = 29,
    ROYAL_EXECUTION = 30,
    SURGERY = 31,
    MAFIA_EXECUTION = 32,
    BEATEN_BY_MAFIA_FAMILY = 33,
    FAILED_RESCUE_DROWNING = 101,
    FAILED_RESCUE_TRAIN_TRACKS = 102,
    FAILED_RESCUE_FIRE = 103,
    FAILED_RESCUE_SUICIDE = 104,
    FAILED_RESCUE_STABBING = 105,
    FAILED_RESCUE_CHILD_TREE = 106,
    FAILED_RESCUE_MUGGING = 107,
    FAILED_RESCUE_CAR_WRECK = 108,
    FAILED_RESCUE_UNCONSCIOUS_PERSON = 109,
    FAILED_RESCUE_BANK_ROBBERY = 110,
    FAILED_RESCUE_OVERDOSE = 111,
    FAILED_RESCUE_HEART_ATTACK = 112,
    FAILED_RESCUE_SNAKE = 113,
    FAILED_RESCUE_DOG_MAULING = 114,
    FAILED_RESCUE_GORILLA = 115,
    SEWER = 116,
    SUPER_PET = 117,
    EATEN = 118
};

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
    void UpdateWithFlukeAtAge(int age);
    void UpdateWithOverdoseDrug(const DataDrug& drug);
    void UpdateWithFatalDisease(SimDisease& disease);
    void UpdateWithKillerPet(const SimPet& pet);
    void UpdateWithKillerSuperPet(const SimSuperPet& animal);
    void UpdateWithEatenBySuperPet(const SimSuperPet& animal);
    void UpdateWithChokeOnFood(const std::string& food);

private:
    void Update(DEATH_TYPE type, std::string sentence);
};

}  // namespace Tavrine
