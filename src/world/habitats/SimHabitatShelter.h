#pragma once

#include "world/habitats/SimHabitat.h"

namespace Tavrine {

// A city's animal shelter: two or three employees and a changing crowd of the hero's own species.
class SimHabitatShelter final : public SimHabitat {
public:
    const char* SavedType() const override { return "SimHabitatShelter"; }
    void Fields(FieldVisitor& visit) override;
    void Create(SimPlace* place) override;

    std::string NearbyStreetHabitatName;
    int NumRiotsStarted = 0;
    int HeroAgeAtLastEuthanization = 0;

    void SetupForHeroType(SUPER_PET_TYPE superPetType) override;
    void IncrementAge() override;
    SimPerson* GetMainHuman() const override;
    std::string DescriptiveString() const override { return "at " + Name; }

private:
    void CheckForAdoption();
    void CheckForArrival();
    void CheckForEuthanasia();
};

}  // namespace Tavrine
