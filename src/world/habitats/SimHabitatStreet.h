#pragma once

#include "world/habitats/SimHabitat.h"

namespace Tavrine {

// A street: no persons, a handful of strays, and one wild animal at a time.
class SimHabitatStreet final : public SimHabitat {
public:
    const char* SavedType() const override { return "SimHabitatStreet"; }
    void Fields(FieldVisitor& visit) override;
    void Create(SimPlace* place) override;

    int HeroAgeAtLastScavengeOnStreet = 0;

    void SetupForHeroType(SUPER_PET_TYPE superPetType) override;
    void IncrementAge() override;
    float GetLoveAttribute() const override;
    std::string DescriptiveString() const override { return "on " + Name; }

private:
    void CheckForStrayLeaving();
    void CheckForStrayArriving();
    void CheckForWildAnimalLeaving();
    // `deserted`: no animal at all was left at the start of this age-up.
    void CheckForWildAnimalArriving(bool deserted);
    SimPet* TakeWildAnimalFromArchive();
};

}  // namespace Tavrine
