#pragma once

#include "core/saving/Saved.h"

namespace Tavrine {

class SimPlace;

enum class EMIGRATION_TYPE {
    LEGAL = 0,
    ILLEGAL = 1,
    DEPORTATION = 2,
    EXILE = 3,
    WITNESS_PROTECTION_PROGRAM = 4,
    SHIP_STOWAWAY = 5,
    OWNER = 6  // the hero's owners took it along
};

// One move of the hero from one place to another.
class SimEmigration : public Saved {
public:
    const char* SavedType() const override { return "SimEmigration"; }
    void Fields(FieldVisitor& visit) override;

    // The hero lives in that city from now on, and its past remembers the move. Its habitat is the caller's business.
    static void TakeHeroTo(SimPlace& abroad, EMIGRATION_TYPE type);

    EMIGRATION_TYPE Type = EMIGRATION_TYPE::LEGAL;
    SimPlace* FromPlace = nullptr;
    SimPlace* ToPlace = nullptr;
    int HeroAgeAtEmigration = 0;  // age-ups
};

}  // namespace Tavrine
