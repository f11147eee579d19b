#pragma once

#include <string>
#include <vector>

#include "core/Badges.h"
#include "core/Types.h"
#include "core/saving/Saved.h"

namespace Tavrine {

class SuperPetEmojiScript;

// What remains of a finished life.
class Grave : public Saved {
public:
    const char* SavedType() const override { return "Grave"; }
    void Fields(FieldVisitor& visit) override;

    std::string Name;
    SUPER_PET_TYPE SuperPetType = SUPER_PET_TYPE::CAT;
    std::string Breed;
    std::string ColorString;
    int Age = 0;  // in age-ups
    GENDER Gender = GENDER::MALE;
    std::string PlaceOfResidenceString;  // "Lima, Peru"
    bool TheFixed = false;
    int Offspring = 0;
    int Mates = 0;
    int Lovers = 0;
    float AvgValue = 0;
    float AvgLove = 0;
    float AvgHappiness = 0;
    bool Suicide = false;
    std::string ObituaryString;
    std::vector<std::string> LogArray;  // the whole life log, one text for each age-up
    BADGE_TYPE Badge = BADGE_TYPE::ORDINARY;
    bool Bulldozed = false;
    std::string DieDateString;      // "Mar 5, 2026", the player's own day
    std::string GameVersionString;  // of the game that wrote it
    int MetaLifeType = 0;
    std::string MetaGenerationID;  // the family line
    std::string MetaHeroID;        // the hero: a life lived again has the same one
    SuperPetEmojiScript* EmojiScript = nullptr;

    std::string AnimalString() const;  // "Female pug"
    std::string AgeString() const;     // "9 months", "12 years"
    std::string AverageValueString() const;
    std::string CountryCode() const;  // empty when the place names no country of the game
    std::string BadgeString() const;
};

}  // namespace Tavrine
