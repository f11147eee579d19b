#pragma once

namespace Tavrine {

// What a row of a menu does when it opens neither a card nor a further list. Some values begin a range: the position
// of a life, a grave and so on is added to them.
enum class LIST_ITEM_SELECTION_ACTION : int {
    DONE = -1,  // nothing; the row is marked as earned
    NONE = 0,
    NEW_LIFE = 1,
    FEEDBACK = 4,
    IMPORT_CONTACTS = 6,
    TWITTER = 7,
    REDDIT = 8,
    SHARE = 10,
    INSTAGRAM = 11,
    YOUTUBE = 12,
    SOUND_EFFECTS = 13,
    HAPTICS = 14,
    BIGGER_TEXT = 15,
    BOOSTS = 18,
    DARK_MODE = 22,
    MERCH = 23,
    SAVE = 24,
    HELP = 25,
    ANNOUNCE_CHALLENGES = 27,
    TIKTOK = 28,
    AGE_DOWN_BUTTON = 29,
    INTRA_YEAR_AGING = 30,
    NPC_ACCESSORIES = 31,
    EDIT_SPORTS_LEAGUE_RESTORE_DEFAULTS = 32,
    DIRECT_EDIT_SPORTS_TEAMS = 33,
    NPC_MASKS = 34,
    SNAPCHAT = 36,
    TAVRINE_COMMUNITY_TAVRINE = 37,
    KENNEL_ADD_ANIMAL = 38,
    DEV_CHALLENGE = 100,      // the challenge that the row's title names is to run
    DEV_PUSH_SCENARIO = 200,  // the year's lottery is to prefer the card that the row's title names
    DEV_QA_ROBOT = 201,
    DEV_SEND_GAME_FILES = 202,
    DEV_COMPLETE_CHALLENGE = 203,
    DEV_BUTTON_TEST = 210,
    FAVORITE_ACTIVITY = 500,            // + its position among GameVars::PossibleFavoriteActivities
    EXISTING_LIFE = 1000,               // + the save slot
    DELETE_EXISTING_LIFE = 2000,        // only ends that range: the trash can is the same row, pressed at its right
    CHALLENGE = 3000,                   // + its number
    START_NEW_LIFE_FROM_KENNEL = 4000,  // + the position in GameVars::KennelSuperPetArray
    GRAVE = 10000                       // + the position in GraveyardManager::GraveArray
};

// How far an action lies into a range that ends before `next`; -1 when it isn't in it.
inline int PositionIn(LIST_ITEM_SELECTION_ACTION range, LIST_ITEM_SELECTION_ACTION next, int action) {
    const int begin = static_cast<int>(range), end = static_cast<int>(next);
    return action >= begin && action < end ? action - begin : -1;
}

}  // namespace Tavrine
