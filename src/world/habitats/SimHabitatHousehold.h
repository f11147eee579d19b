#pragma once

#include "world/habitats/SimHabitat.h"

namespace Tavrine {

class SimCar;
class SimHouse;
enum class CAR_TYPE;

// What kind of animal lovers a family is.
enum class HOUSEHOLD_PROFILE { NONE = 0, TRADITIONAL = 1, DOG_LOVER = 2, CAT_LOVER = 3, CAT_LADY = 4, CRAZY = 5 };

// A family with a house, up to two cars and its animals. Only the main owner is a member of HumanArray at
// first; the others are reached through the owner's family links.
class SimHabitatHousehold final : public SimHabitat {
public:
    const char* SavedType() const override { return "SimHabitatHousehold"; }
    void Fields(FieldVisitor& visit) override;
    void Create(SimPlace* place) override;

    SimHouse* House = nullptr;
    std::vector<SimCar*> CarArray;
    HOUSEHOLD_PROFILE HouseholdProfile = HOUSEHOLD_PROFILE::NONE;
    int NumStartingPets = 0;
    int HeroAgeAtLastEscapeAttempt = 0;

    void SetupForHeroType(SUPER_PET_TYPE superPetType) override;
    // The more appealing the hero (1 to 5), the better the family that takes it.
    void SetupForHeroTypeWithAppealScore(SUPER_PET_TYPE superPetType, int appealScore);
    void IncrementAge() override;
    void RefreshHabitatAfterHumanDeath() override;
    std::string DescriptiveString() const override;
    std::string EmojiString() const override;

    void RefreshHabitatName();
    bool HasSeveralOwners() const;  // grown ones: children decide nothing
    float GetHouseholdMaxAttMoney() const;
    // A new house that the family can afford; it isn't moved into.
    SimHouse* GetPossibleHouse();
    void SetupInitialCarArray();
    int NumPassengersAccommodatedByCurrentCars() const;
    // The car to part with this year, or the one to buy; null: none. The family's cars stay as they are.
    SimCar* GetCarToGetRemoveIfApplicable();
    // Never of a model that the family has or trades in.
    SimCar* GetCarToAddIfApplicable(const SimCar* tradedIn = nullptr);

    // Nobody is left to feed them.
    void RehomeAnyAnimalsAfterHabitatRetirement();
    // Now and then an animal that once lived with the hero moves on.
    void CheckToPeriodicallyDisplaceAnimal();

    // Everybody who lives here goes abroad, the hero too, and into a new house.
    void EmigrateWithHero(SimPlace& abroad);

private:
    SimCar* FindCar(CAR_TYPE type, float lowestPrice, float highestPrice, const SimCar* tradedIn);
};

}  // namespace Tavrine
