#pragma once

#include <string>
#include <vector>

namespace Tavrine {

class FieldVisitor;
class SimEmigration;
class SimHabitat;
class SimPerson;
class SimPet;
class SimPlace;
class SimSuperPet;
class SimSuperPetDisease;
struct DataSuperPetDiseaseType;

// One move of the hero from a place to another. The place a life begins in has no record of an arrival.
struct SimHabitatTransition {
    static constexpr const char* SavedName = "SimHabitatTransition";
    void Fields(FieldVisitor& visit);

    SimHabitat* FromHabitat = nullptr;
    SimHabitat* ToHabitat = nullptr;
    int HeroAgeAtTransition = 0;  // in age-ups
};

// What lies behind the hero: where it lived, what it got over, and everybody it left or who left it. Those in the
// archives go on ageing.
class SimSuperPetPast {
public:
    std::vector<std::string> HeroFormerNameArray;
    std::vector<SimSuperPetDisease*> DiseaseHistoryArray;
    std::vector<SimEmigration*> EmigrationHistoryArray;
    std::vector<SimHabitatTransition> HabitatTransitionHistoryArray;
    std::vector<SimPerson*> HumanArchiveArray;
    std::vector<SimSuperPet*> SuperPetArchiveArray;
    std::vector<SimPet*> PetArchiveArray;
    std::vector<std::string> UsedPetNameArray;  // of any animal of this life

    void AddToArchiveSuperPet(SimSuperPet& superPet);
    void AddToArchivePet(SimPet& pet);

    int NumTimesSufferedFromDiseaseType(const DataSuperPetDiseaseType* type) const;
    // The largest int when the hero never had it.
    int AgeUpsSinceLastSufferedFromDiseaseType(const DataSuperPetDiseaseType* type) const;

    // From the place of birth on. A place that the hero left at the same age isn't counted.
    std::vector<SimPlace*> GetAllPlacesLived() const;

    static constexpr const char* SavedName = "SimSuperPetPast";
    void Fields(FieldVisitor& visit);
};

}  // namespace Tavrine
