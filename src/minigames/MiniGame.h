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

// What a card and its game tell each other. The card fills it in, the game writes the outcome.
struct MiniGameRecord {
    virtual ~MiniGameRecord() = default;
};

enum class MINI_GAME_OUTCOME { FAIL = 0, SUCCEED = 1 };

// For a game that has a level, and is won or lost.
struct MiniGameDataUniversal : MiniGameRecord {
    int Difficulty = 0;  // 1 to 5; in the sewer the pairs of pipes to pass
    MINI_GAME_OUTCOME Outcome = MINI_GAME_OUTCOME::FAIL;
};

constexpr MINI_GAME_OUTCOME OutcomeOf(bool won) {
    return won ? MINI_GAME_OUTCOME::SUCCEED : MINI_GAME_OUTCOME::FAIL;
}

}  // namespace Tavrine
