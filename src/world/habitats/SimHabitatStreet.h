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
    std::string TypeString() const override { return "Street"; }
    std::string DescriptiveString() const override { return "on " + Name; }
};

}  // namespace Tavrine
