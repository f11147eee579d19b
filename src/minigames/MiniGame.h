#pragma once

namespace Tavrine {

// The small games that a card can hold. The card says which one in MiniGame and gives it a record in MiniGameData, into
// which the game writes how it went.
enum class SCENARIO_MINI_GAME : int {
    NONE = 0,
    BLACKJACK = 1,
    THESEUS = 2,
    LICENSE_CAR = 3,
    HORSE_RACE = 4,
    BURGLARY = 6,
    MINESWEEPER = 7,
    SECOND_RIOT = 8,
    IQ_TEST = 9,
    PORCH_PIRATE = 10,
    LICENSE_PLANE = 11,
    LICENSE_BOAT = 12,
    BOOK = 13,
    HAIRSTYLE = 14,
    HAIR_COLOR = 15,
    HAIR_FACIAL = 16,
    EYE_EXAM = 17,
    EYEGLASSES = 18,
    POLITICAL_AGENDA = 19,
    POLITICAL_HEADLINES = 20,
    ACCESSORY_HEADWEAR = 21,
    ACCESSORY_SUNGLASSES = 22,
    ACCESSORY_MASK = 23,
    HEIRLOOM = 24,
    SEWER = 25,
    ESCAPE_SHELTER = 26,
    RIOT = 27,
    STREET_CHASE = 28,
    SCAVENGE = 29,
    ESCAPE_HOUSEHOLD = 30,
    ESCAPE_PET_STORE = 31,
    ESCAPE_VET = 32,
    CROSSER = 33,
    MEMORY = 34
};

}  // namespace Tavrine
