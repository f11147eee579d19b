/*
 * Turns a sound or a file name into the name of a clip and plays it, unless there is a reason to
 * leave it out. PlaySoundWithIndex goes through ClipOf and the table, while PlaySoundWithFileName
 * only cuts off the ending; both end in PlayClip. There the player's setting is checked and the
 * last clip is remembered, so a repeat is noticed whichever way it was asked for. The light tap
 * that goes with some sounds is given apart from all this.
 */
#include "ui/kit/AudioManager.h"

#include <algorithm>

#include "core/BusinessManager.h"
#include "core/EnumTables.h"
#include "core/GameManager.h"
#include "data/DogsAndCats.h"
#include "engine/Sound.h"
#include "meta/GameVars.h"
#include "world/animals/SimSuperPetHero.h"

namespace Tavrine {

namespace {

using enum SOUND;

// The clips are called so behind "kv9_snd".
// clang-format off
constexpr std::pair<SOUND, const char*> Clips[] = {
    {NONE, ""}, {AGE_BUTTON, "AgeButton"}, {CHOICE_BUTTON, "ChoiceButton"}, {DISMISS_BUTTON, "DismissButton"},
    {DROP_DOWN_MENU, "DropDownMenu"}, {FEEDBACK_SCENARIO_APPEARS, "FeedbackScenarioAppears"},
    {FEEDBACK_SCENARIO_DISMISSED, "FeedbackScenarioDismissed"}, {HYPERLINK_BUTTON, "HyperlinkButton"},
    {MAIN_SCREEN_TO_LIST, "MainScreenToList"}, {MENU_BUTTON, "MenuButton"}, {SCENARIO_APPEARS, "ScenarioAppears"},
    {SHARE_BUTTON, "ShareButton"}, {SUBLIST, "Sublist"}, {TABLE_CELL_BUTTON, "TableCellButton"},
    {TOOLBAR_BUTTON, "ToolbarButton"}, {DAMAGE, ""}, {BABY, "Baby"}, {FOOTSTEP1, "Footstep1"}, {FOOTSTEP2, "Footstep2"},
    {BUGLE, "Bugle"}, {RACE, "Race"}, {ACHIEVEMENT, "Achievement"}, {CHA_CHING, "ChaChing"}, {STOP_MAN, "StopMan"},
    {STOP_WOMAN, "StopWoman"}, {BARK, "Bark"}, {COPS, "Cops"}, {DEATH, "Death"}, {STARBURST, "Starburst"},
    {BULLDOZE, "Bulldoze"}, {THUNDER, "Thunder"}, {MINE_EXPLOSION, "MineExplosion"}, {DEATH_BUGLE, "BugleDeath"},
    {RIOT, "Riot"}, {FLASHLIGHT, "FlashlightOn"}, {HIGH_FIVE, "HighFive"}, {SIMON_BUTTON_1, "SimonButton1"},
    {SIMON_BUTTON_2, "SimonButton2"}, {SIMON_BUTTON_3, "SimonButton3"}, {SIMON_BUTTON_4, "SimonButton4"},
    {SIMON_INCORRECT_BUTTON, "SimonIncorrect"}, {SIMON_CORRECT_BUTTON, "SimonCorrect"}, {DICE, "Dice"},
    {BOOK, "BookPageFlip"}, {CHALLENGE_ACTIVE, "ChallengeActive"}, {CHALLENGE_COMPLETED, "ChallengeCompleted"},
    {CHALLENGE_STAMP, "Stamp"}, {CHEST_OPEN, "ChestOpen"}, {REWARD_REVEAL, "RewardReveal"},
    {ROYAL_TRUMPET, "RoyalTrumpet"}, {MEMORY_CARD_FLIP, "MemoryCardFlip"}, {MEMORY_MATCH, "MemoryMatch"},
    {MEMORY_INCORRECT_MATCH, "MemoryIncorrectMatch"}, {MINI_GAME_GOTCHA, "MiniGameGotcha"},
    {RIOT_HIT_WALL, "RiotHitWall"}, {MINI_GAME_FIGHTING, "MiniGameFighting"},
    {SCAVENGE_LIFTING_LID, "ScavengeLiftingLid"}, {SCAVENGE_SWAP_POSITIONS, "ScavengeSwapPositions"},
    {CROSSER_TURTLES_RISE_FALL, "CrosserTurtlesRiseFall"}, {CROSSER_ALLIGATOR_MOUTH, "CrosserAlligatorMouth"},
    {STREET_CHASE_HIT_OBSTACLE, "StreetChaseHitObstacle"}, {MINI_GAME_WATER_BUBBLE, "MiniGameWaterBubble"},
    {ESCAPE_HOUSEHOLD_START, "EscapeHouseholdStart"}, {ESCAPE_HOUSEHOLD_FINGER_TAP, "EscapeHouseholdFingerTap"},
    {ESCAPE_HOUSEHOLD_ROW_LOCKED, "EscapeHouseholdRowLocked"}, {SEWER_PIPE_CLEARED_A, "SewerPipeClearedA"},
    {SEWER_PIPE_CLEARED_B, "SewerPipeClearedB"}, {SEWER_PIPE_CLEARED_C, "SewerPipeClearedC"},
    {SEWER_PIPE_CLEARED_D, "SewerPipeClearedD"}, {MINI_GAME_PET_FOOTSTEP_A, "PetFootstepA"},
    {MINI_GAME_PET_FOOTSTEP_B, "PetFootstepB"}, {WHISTLE, "Whistle"}, {CAR_START, "CarStart"},
    {PET_BIG_CAT_ANGRY, "PetBigCatAngry"}, {PET_BIRD_ANGRY, "PetBirdAngry"},
    {PET_PRIMATE_BIG_ANGRY, "PetPrimateBigAngry"}, {PET_PRIMATE_SMALL_ANGRY, "PetPrimateSmallAngry"},
    {CAT_ANGRY_1, "CatAngry1"}, {CAT_ANGRY_2, "CatAngry2"}, {CAT_DAMAGE, "CatDamage"}, {CAT_FRIENDLY, "CatFriendly"},
    {CAT_MEOW, "CatMeow"}, {DOG_ANGRY_1, "DogAngry1"}, {DOG_ANGRY_2, "DogAngry2"}, {DOG_BARK, "DogBark"},
    {DOG_DAMAGE, "DogDamage"}, {DOG_FRIENDLY, "DogFriendly"}, {DOORBELL, "Doorbell"},
    {PET_SNAKE_ANGRY, "PetSnakeAngry"}, {CLOCK, "Clock"}, {PET_SINGLE_FOOTSTEP, "PetSingleFootstep"},
    {WHISTLE_CAT, "CatWhistle"},
};
// clang-format on

// These are felt too, also with the sound off.
constexpr SOUND Taps[] = {SOUND::AGE_BUTTON,     SOUND::CHOICE_BUTTON,    SOUND::DISMISS_BUTTON,
                          SOUND::DROP_DOWN_MENU, SOUND::HYPERLINK_BUTTON, SOUND::MAIN_SCREEN_TO_LIST,
                          SOUND::MENU_BUTTON,    SOUND::SHARE_BUTTON,     SOUND::TABLE_CELL_BUTTON,
                          SOUND::TOOLBAR_BUTTON, SOUND::CHALLENGE_STAMP};

// The one place where a clip is started. True means that it was handed to the engine, not that it
// has been heard to the end.
bool PlayClip(const std::string& clip) {
    static std::string currentClip;
    // Comes before the name is stored, so a sound that was left out here doesn't count as the last
    // one.
    if (clip.empty() || !GameManager::Vars().SoundEffects) return false;
    // Only the last clip is compared, while IsSounding asks about any sound. After a bark and then
    // a doorbell, a second bark starts even if the first still sounds, but a second doorbell has
    // to wait until all is quiet.
    if (clip == currentClip && Engine::Sound::IsSounding()) return false;
    currentClip = clip;
    Engine::Sound::Play(clip);
    return true;
}

}  // namespace

// Joins the prefix and the name in the table: DEATH_BUGLE gives "kv9_sndBugleDeath". The names
// don't always follow the enumerators, so a clip can't be worked out from these. A row with an
// empty name gives an empty string, which PlayClip leaves out.
std::string AudioManager::ClipOf(SOUND sound) {
    // A wound is exchanged for the hero's own sound before the table is read, so the empty name in
    // its row is never used. Without a hero or a pet type there is nothing to go by, and it stays
    // silent.
    if (sound == SOUND::DAMAGE) {
        const SimSuperPetHero* hero = GameManager::Hero();
        if (!hero || !hero->PetType()) return "";
        // Every type other than DOG gets the cat's sound.
        sound = hero->PetType()->SuperPetType == SUPER_PET_TYPE::DOG ? SOUND::DOG_DAMAGE : SOUND::CAT_DAMAGE;
    }
    const std::string clip = RowIn<Clips>(sound).second;
    return clip.empty() ? "" : "kv9_snd" + clip;
}

bool AudioManager::PlaySoundWithIndex(SOUND sound) {
    // Done before PlayClip and whatever its answer, so a tap is felt even when the result is
    // false.
    if (std::ranges::count(Taps, sound) > 0) GameManager::Inst().Services->LightImpact();
    return PlayClip(ClipOf(sound));
}

bool AudioManager::PlaySoundWithFileName(const std::string& fileName) {
    // Without ".aiff" find gives npos, and substr then keeps the whole name. With it,
    // "kv9_sndBark.aiff" becomes "kv9_sndBark", the same name that ClipOf gives for BARK. No tap
    // is felt on this way.
    return PlayClip(fileName.substr(0, fileName.find(".aiff")));
}

}  // namespace Tavrine
