#pragma once

#include "world/habitats/SimHabitat.h"

namespace Tavrine {

// A city's pet store: staff, dogs and cats for sale, and a few other animals.
class SimHabitatPetStore final : public SimHabitat {
public:
    const char* SavedType() const override { return "SimHabitatPetStore"; }
    void Fields(FieldVisitor& visit) override;
    void Create(SimPlace* place) override;

    std::string NearbyStreetHabitatName;
    int NumDiscounts = 0;
    int HeroAgeAtLastDiscount = 0;

    void SetupForHeroType(SUPER_PET_TYPE superPetType) override;
    void IncrementAge() override;
    SimPerson* GetMainHuman() const override;
    float GetLoveAttribute() const override;
    std::string DescriptiveString() const override { return "at " + Name; }

private:
    SimPet* AddNewPet();
    void RenewDogsAndCats();
    void RenewOtherAnimals();
};

}  // namespace Tavrine
