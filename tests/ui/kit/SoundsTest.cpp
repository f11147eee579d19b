/*
 * Checks that sound numbers lead to clip files of their own, when a clip may start again, and that
 * a missing clip or device only means silence. The fixture's constructor picks the dummy driver
 * and turns sound effects on, and its destructor does so again for the tests that follow in the
 * same process. The tests play through AudioManager and judge by its answer or by whether
 * Engine::Sound is still sounding.
 */
#include <SDL.h>
#include <gtest/gtest.h>

#include <set>
#include <thread>

#include "core/GameManager.h"
#include "engine/Resources.h"
#include "engine/Sound.h"
#include "meta/GameVars.h"
#include "ui/kit/AudioManager.h"

namespace Tavrine {
namespace {

using namespace std::chrono_literals;

struct SoundsTest : testing::Test {
    SoundsTest() { UseDevice("dummy"); }
    ~SoundsTest() override { UseDevice("dummy"); }

    // SDL looks for this variable when its audio starts, so the sound is closed before it is set.
    // The 1 overwrites a value that is already there.
    static void UseDevice(const char* driver) {
        Engine::Sound::Close();
        SDL_setenv("SDL_AUDIODRIVER", driver, 1);
        GameManager::Vars().SoundEffects = true;
    }
    // Waits for at most 2000 times 5 ms, about ten seconds, and stops early once it is quiet.
    static bool FallsSilent() {
        for (int i = 0; i < 2000 && Engine::Sound::IsSounding(); i++) std::this_thread::sleep_for(5ms);
        return !Engine::Sound::IsSounding();
    }
};

TEST_F(SoundsTest, EverySoundHasAClipOfItsOwn) {
    std::set<std::string> clips;
    for (int number = 1; number <= static_cast<int>(SOUND::WHISTLE_CAT); number++) {
        if (static_cast<SOUND>(number) == SOUND::DAMAGE) continue;  // the hero's own
        const std::string clip = AudioManager::ClipOf(static_cast<SOUND>(number));
        EXPECT_TRUE(std::filesystem::exists(Engine::Resources::Path("sounds/" + clip + ".wav"))) << number << clip;
        EXPECT_TRUE(clips.insert(clip).second) << clip;
    }
    for (const int number : {-1, 0, 92}) EXPECT_EQ(AudioManager::ClipOf(static_cast<SOUND>(number)), "");
}

TEST_F(SoundsTest, AClipIsNotStartedAgainWhileItSoundsUnlessAnotherCameBetween) {
    EXPECT_TRUE(AudioManager::PlaySoundWithIndex(SOUND::THUNDER));
    // Thunder again, this time by file name: what counts is the clip, not the way it was asked
    // for.
    EXPECT_FALSE(AudioManager::PlaySoundWithFileName("kv9_sndThunder.aiff"));
    EXPECT_TRUE(AudioManager::PlaySoundWithIndex(SOUND::CHOICE_BUTTON));
    EXPECT_TRUE(AudioManager::PlaySoundWithIndex(SOUND::THUNDER));
    ASSERT_TRUE(FallsSilent());
    EXPECT_TRUE(AudioManager::PlaySoundWithIndex(SOUND::THUNDER));

    GameManager::Vars().SoundEffects = false;
    EXPECT_FALSE(AudioManager::PlaySoundWithIndex(SOUND::BARK));
    EXPECT_FALSE(AudioManager::PlaySoundWithFileName("kv9_sndBark"));
}

TEST_F(SoundsTest, WithoutAClipOrADeviceThereIsSilence) {
    AudioManager::PlaySoundWithFileName("kv9_sndOneHandClapping");
    EXPECT_TRUE(FallsSilent());

    // Holds SDL's events for this test, so that the check after the loop shows whether a failed
    // start of the audio has shut them down too.
    SDL_InitSubSystem(SDL_INIT_EVENTS);
    for (int attempt = 0; attempt < 2; attempt++) {
        UseDevice("none at all");
        AudioManager::PlaySoundWithIndex(SOUND::BARK);
        EXPECT_TRUE(FallsSilent());
        AudioManager::PlaySoundWithIndex(SOUND::THUNDER);
        EXPECT_FALSE(Engine::Sound::IsSounding());
    }
    EXPECT_TRUE(SDL_WasInit(SDL_INIT_EVENTS)) << "the window no longer answers";
    SDL_QuitSubSystem(SDL_INIT_EVENTS);
}

}  // namespace
}  // namespace Tavrine
