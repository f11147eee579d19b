#include "ui/kit/AudioManager.h"

#include <algorithm>

#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "data/DogsAndCats.h"
#include "engine/Sound.h"
#include "meta/GameVars.h"
#include "world/animals/SimSuperPetHero.h"

namespace Tavrine {

namespace {

// The clips are called so behind "kv9_snd", from the first sound on.
constexpr const char* Clips[] = {"AgeButton",
                                 "ChoiceButton",
                                 "DismissButton",
                                 "DropDownMenu",
                                 "FeedbackScenarioAppears",
                                 "FeedbackScenarioDismissed",
                                 "HyperlinkButton",
                                 "MainScreenToList",
                                 "MenuButton",
                                 "ScenarioAppears",
                                 "ShareButton",
                                 "Sublist",
                                 "TableCellButton",
                                 "ToolbarButton",
                                 "",
                                 "Baby",
                                 "Footstep1",
                                 "Footstep2",
                                 "Bugle",
                                 "Race",
                                 "Achievement",
                                 "ChaChing",
                                 "StopMan",
                                 "StopWoman",
                                 "Bark",
                                 "Cops",
                                 "Death",
                                 "Starburst",
                                 "Bulldoze",
                                 "Thunder",
                                 "MineExplosion",
                                 "BugleDeath",
                                 "Riot",
                                 "FlashlightOn",
                                 "HighFive",
                                 "SimonButton1",
                                 "SimonButton2",
                                 "SimonButton3",
                                 "SimonButton4",
                                 "SimonIncorrect",
                                 "SimonCorrect",
                                 "Dice",
                                 "BookPageFlip",
                                 "ChallengeActive",
                                 "ChallengeCompleted",
                                 "Stamp",
                                 "ChestOpen",
                                 "RewardReveal",
                                 "RoyalTrumpet",
                                 "MemoryCardFlip",
                                 "MemoryMatch",
                                 "MemoryIncorrectMatch",
                                 "MiniGameGotcha",
                                 "RiotHitWall",
                                 "MiniGameFighting",
                                 "ScavengeLiftingLid",
                                 "ScavengeSwapPositions",
                                 "CrosserTurtlesRiseFall",
                                 "CrosserAlligatorMouth",
                                 "StreetChaseHitObstacle",
                                 "MiniGameWaterBubble",
                                 "EscapeHouseholdStart",
                                 "EscapeHouseholdFingerTap",
                                 "EscapeHouseholdRowLocked",
                                 "SewerPipeClearedA",
                                 "SewerPipeClearedB",
                                 "SewerPipeClearedC",
                                 "SewerPipeClearedD",
                                 "PetFootstepA",
                                 "PetFootstepB",
                                 "Whistle",
                                 "CarStart",
                                 "PetBigCatAngry",
                                 "PetBirdAngry",
                                 "PetPrimateBigAngry",
                                 "PetPrimateSmallAngry",
                                 "CatAngry1",
                                 "CatAngry2",
                                 "CatDamage",
                                 "CatFriendly",
                                 "CatMeow",
                                 "DogAngry1",
                                 "DogAngry2",
                                 "DogBark",
                                 "DogDamage",
                                 "DogFriendly",
                                 "Doorbell",
                                 "PetSnakeAngry",
                                 "Clock",
                                 "PetSingleFootstep",
                                 "CatWhistle"};
static_assert(std::size(Clips) == static_cast<size_t>(SOUND::WHISTLE_CAT));

// These are felt too, also with the sound off.
constexpr SOUND Taps[] = {SOUND::AGE_BUTTON,     SOUND::CHOICE_BUTTON,    SOUND::DISMISS_BUTTON,
                          SOUND::DROP_DOWN_MENU, SOUND::HYPERLINK_BUTTON, SOUND::MAIN_SCREEN_TO_LIST,
                          SOUND::MENU_BUTTON,    SOUND::SHARE_BUTTON,     SOUND::TABLE_CELL_BUTTON,
                          SOUND::TOOLBAR_BUTTON, SOUND::CHALLENGE_STAMP};

bool PlayClip(const std::string& clip) {
    static std::string currentClip;
    if (clip.empty() || !GameManager::Vars().SoundEffects) return false;
    if (clip == currentClip && Engine::Sound::IsSounding()) return false;
    currentClip = clip;
    Engine::Sound::Play(clip);
    return true;
}

}  // namespace

std::string AudioManager::ClipOf(SOUND sound) {
    if (sound == SOUND::DAMAGE) {
        const SimSuperPetHero* hero = GameManager::Hero();
        if (!hero || !hero->PetType()) return "";
        sound = hero->PetType()->SuperPetType == SUPER_PET_TYPE::DOG ? SOUND::DOG_DAMAGE : SOUND::CAT_DAMAGE;
    }
    const int index = static_cast<int>(sound) - 1;
    return index < 0 || index >= std::ssize(Clips) ? "" : std::string("kv9_snd") + Clips[index];
}

bool AudioManager::PlaySoundWithIndex(SOUND sound) {
    if (std::ranges::count(Taps, sound) > 0) GameManager::Inst().Services->LightImpact();
    return PlayClip(ClipOf(sound));
}

bool AudioManager::PlaySoundWithFileName(const std::string& fileName) {
    return PlayClip(fileName.substr(0, fileName.find(".aiff")));
}

}  // namespace Tavrine
