#pragma once

#include <optional>
#include <string>

#include "core/Types.h"

namespace Tavrine {

// The hero that a player has put together for a life of its own making.
struct CustomHero {
    std::string Name;
    std::string SuperPetIndex;  // the breed's key
    GENDER Gender = GENDER::MALE;
    HABITAT Habitat = HABITAT::HOUSEHOLD;
    std::string CountryCode;
    std::string City;
    std::string LookText;  // its face; empty: any of its breed

    bool RandomCreation = false;  // the player changed nothing of what the dice proposed

    struct Attributes {
        int Happiness = 0, Health = 0, Intelligence = 0, Appearance = 0, Karma = 0, Discipline = 0, Willpower = 0;
        int Strength = 0;
    };
    std::optional<Attributes> EditedAttributes;  // nothing: as the dice fall
};

}  // namespace Tavrine
