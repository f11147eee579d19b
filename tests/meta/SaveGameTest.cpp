/*
 * Drives saving and loading through real files and checks what comes back after a restart. A save
 * is a request for the current life and slot, FinishFrame takes the state at the end of the frame,
 * and SavedFiles::Finish must run before a test rereads or damages the files. Restart then drops
 * the life in memory and loads the slot list again, so that the checks see what was stored. A slot
 * has its own folder, such as sg0, with the life and its snapshots by age, while the slot list and
 * the read texts lie above and serve all slots.
 */
#include <gtest/gtest.h>

#include <fstream>

#include "core/GameManager.h"
#include "core/saving/SavedFiles.h"
#include "data/TextMemory.h"
#include "meta/GraveyardManager.h"
#include "meta/SaveGameManager.h"
#include "meta/SaveSlotManager.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "scenarios/menus/Menus.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/life/Life.h"

using namespace Tavrine;

namespace {

// Lives that are nothing but a hero, in a folder that is yet to be made.
class SaveGameTest : public testing::Test {
protected:
    void SetUp() override { SavedFiles::UseFolder(SavedFiles::Folder() / "lives"); }
    void TearDown() override { GameManager::Inst().Life = nullptr; }

    // Finish has to come first, or the list could be read before the last save is in it. A
    // reference from Begin may be dead afterwards, since GameManager's pointer is cleared.
    static void Restart() {
        SavedFiles::Finish();
        GameManager::Inst().Life = nullptr;
        SaveSlotManager::Manager().LoadData();
    }
    static Life& Begin(const std::string& name, int age = 0) {
        auto life = std::make_shared<Life>();
        life->Hero = life->Objects.Make<SimSuperPetHero>();
        life->Hero->Name.Name = name;
        life->Hero->Age = age;
        GameManager::Inst().Life = life;
        return *life;
    }
    static void Save(bool startingLifeState = false) {
        SaveGameManager::SaveCurrentLifeAndIsStartingLifeState(startingLifeState);
        SaveGameManager::FinishFrame();
    }
    // A null life becomes a name that no test hero has, so a missing life fails the comparison
    // instead of crashing.
    static std::string HeroOf(const std::shared_ptr<Life>& life) { return life ? life->Hero->Name.Name : "nobody"; }
};

}  // namespace

TEST_F(SaveGameTest, TheStateAtTheEndOfTheFrameIsSaved) {
    Life& life = Begin("Rex");
    SaveGameManager::SaveCurrentLifeAndIsStartingLifeState(true);
    // The script is added after the request, so it reaches the file only if the life is written as
    // it stands when the frame ends.
    life.Hero->EmojiScript = life.Objects.Make<SuperPetEmojiScript>(SUPER_PET_TYPE::DOG, "beagle");
    const std::string face = life.Hero->EmojiScript->GetData();
    SaveGameManager::FinishFrame();
    Restart();
    const auto read = SaveGameManager::GetSavedLife();
    ASSERT_EQ(HeroOf(read), "Rex");
    EXPECT_EQ(read->Hero->EmojiScript->GetData(), face);
    EXPECT_EQ(HeroOf(SaveGameManager::GetRepeatLife()), "Rex");
}

TEST_F(SaveGameTest, WhoeverQuitsKeepsWhatThisFrameWantedToSave) {
    Begin("Rex");
    SaveGameManager::SaveCurrentLifeAndIsStartingLifeState(false);
    // FinishFrame has not run, so MayQuit itself has to write the waiting request, and the file
    // must exist as soon as it returns.
    EXPECT_TRUE(SaveGameManager::MayQuit());
    EXPECT_TRUE(std::filesystem::exists(SavedFiles::Folder() / "sg0/savedLife.data"));
}

TEST_F(SaveGameTest, TheTimeMachineReachesTwentyAgeUpsBack) {
    Life& life = Begin("Rex");
    Save(true);
    // With age 0 that makes 33 snapshots. At age 32 the ones from 32 - 20 = 12 on remain: the
    // present one and twenty before it.
    for (int age = 1; age <= 32; age++) {
        life.Hero->Age = age;
        Save();
    }
    Restart();
    EXPECT_FALSE(SaveGameManager::HasTimeMachineSavedLifeForHeroAge(11));
    for (int age = 12; age <= 32; age++) EXPECT_TRUE(SaveGameManager::HasTimeMachineSavedLifeForHeroAge(age)) << age;
    EXPECT_EQ(SaveGameManager::GetTimeMachineSavedLifeForHeroAge(12)->Hero->Age, 12);
    EXPECT_EQ(SaveGameManager::GetTimeMachineSavedLifeForHeroAge(11), nullptr);

    // The dead leave no snapshot; the next life in the slot clears them all away.
    Life& other = Begin("Mia", 33);
    other.Hero->Alive = false;
    Save();
    EXPECT_FALSE(SaveGameManager::HasTimeMachineSavedLifeForHeroAge(33));
    Begin("Tom");
    Save(true);
    // The starting save has cleared the slot and left its own snapshot, so age 0 is there again
    // although Rex's had long been dropped.
    EXPECT_TRUE(SaveGameManager::HasTimeMachineSavedLifeForHeroAge(0));
    EXPECT_FALSE(SaveGameManager::HasTimeMachineSavedLifeForHeroAge(32));
}

// Neither the time machine nor another slot makes a player forget a joke.
TEST_F(SaveGameTest, WhatThePlayerHasReadIsKeptOnceForAllLives) {
    Begin("Rex");
    TextMemory::Begin({1, 2});
    Save(true);
    TextMemory::Begin({2, 1, 3});
    SaveSlotManager::Manager().SetupNewSlot();
    Begin("Mia");
    Save();
    SavedFiles::Finish();
    // Loading the older life must not bring {1, 2} back. The empty Begin then makes sure that what
    // is recalled comes from the file.
    SaveGameManager::GetSavedLifeInSlot(0);
    TextMemory::Begin();
    SaveGameManager::RecallReadTexts();
    EXPECT_EQ(TextMemory::Texts(), (std::vector{2, 1, 3}));

    for (const char* name : {"read-texts.data", "read-texts.data.previous"})
        std::ofstream(SavedFiles::Folder() / name) << "chewed";
    SaveGameManager::RecallReadTexts();
    EXPECT_EQ(TextMemory::Texts(), std::vector<int>());
    EXPECT_EQ(SavedFiles::TakeNotices(), std::vector<std::string>()) << "no player misses it";
}

TEST_F(SaveGameTest, ASaveGoesToTheSlotThatWasCurrent) {
    SaveSlotManager& slots = SaveSlotManager::Manager();
    Begin("Rex", 5);
    // The request keeps both Rex and slot 0, though life and slot have changed by the time
    // FinishFrame writes. One FinishFrame serves both requests.
    SaveGameManager::SaveCurrentLifeAndIsStartingLifeState(false);
    slots.CurrentSlotIndexZI = 1;
    Begin("Mia");
    SaveGameManager::SaveCurrentLifeAndIsStartingLifeState(false);
    SaveGameManager::FinishFrame();
    Restart();
    EXPECT_EQ(slots.CurrentSlotIndexZI, 1);
    EXPECT_EQ(HeroOf(SaveGameManager::GetSavedLife()), "Mia");
    EXPECT_EQ(HeroOf(SaveGameManager::GetSavedLifeInSlot(0)), "Rex");
    EXPECT_EQ(slots.GetSlotForIndex(0)->HeroName, "Rex");
}

TEST_F(SaveGameTest, ADeletedSlotIsNeverGivenOutAgain) {
    SaveSlotManager& slots = SaveSlotManager::Manager();
    for (const char* name : {"Rex", "Mia", "Tom"}) {
        if (std::string(name) != "Rex") slots.SetupNewSlot();
        Begin(name);
        Save(true);
    }
    slots.DeleteSlotIndex(1);
    SaveGameManager::FinishFrame();
    Restart();
    EXPECT_EQ(slots.GetAllLiveSlots().size(), 2u);
    EXPECT_EQ(SaveGameManager::GetSavedLifeInSlot(1), nullptr);
    slots.SetupNewSlot();
    // Slot 1 is free but not reused: the next index is the highest so far, 2, plus one.
    EXPECT_EQ(slots.CurrentSlotIndexZI, 3);
}

TEST_F(SaveGameTest, LivesAreFoundWithoutTheirList) {
    SaveSlotManager& slots = SaveSlotManager::Manager();
    Begin("Rex");
    Save();
    slots.SetupNewSlot();
    Begin("Mia");
    Save();
    SavedFiles::Finish();
    // With the list and its earlier copy unreadable, the slots and their hero names have to come
    // from the life files in the slot folders.
    for (const char* name : {"saveslotarray", "saveslotarray.previous"})
        std::ofstream(SavedFiles::Folder() / name) << "nonsense";
    Restart();
    ASSERT_EQ(slots.GetAllLiveSlots().size(), 2u);
    EXPECT_EQ(slots.GetSlotForIndex(1)->HeroName, "Mia");
    slots.SetupNewSlot();
    EXPECT_EQ(slots.CurrentSlotIndexZI, 2);
}

TEST_F(SaveGameTest, ALifeThatBeginsAfterAllWasLostIsInTheList) {
    SaveSlotManager& slots = SaveSlotManager::Manager();
    Begin("Rex");
    Save();
    SavedFiles::Finish();
    // A single save has been made, so spoiling these three leaves neither an earlier copy nor
    // another snapshot to find.
    for (const char* name : {"saveslotarray", "sg0/savedLife.data", "sg0/savedLife-age0.data"})
        std::ofstream(SavedFiles::Folder() / name) << "nonsense";
    Restart();
    EXPECT_FALSE(GameManager::Inst().CreateSavedLifeIfApplicable());
    EXPECT_TRUE(slots.GetAllLiveSlots().empty());
    for (const char* name : {"Mia", "Tom"}) {
        Begin(name);
        Save(true);
        if (std::string(name) == "Mia") slots.SetupNewSlot();
    }
    Restart();
    ASSERT_EQ(slots.GetAllLiveSlots().size(), 2u);
    EXPECT_EQ(HeroOf(SaveGameManager::GetSavedLifeInSlot(slots.GetAllLiveSlots()[0]->IndexZI)), "Mia");
}

TEST_F(SaveGameTest, ADamagedLifeGivesWayToTheOneBefore) {
    Life& life = Begin("Rex", 1);
    Save();
    SavedFiles::Finish();
    life.Hero->Age = 2;
    Save();
    SavedFiles::Finish();
    std::filesystem::resize_file(SavedFiles::Folder() / "sg0/savedLife.data", 1000);
    Restart();
    EXPECT_EQ(SaveGameManager::GetSavedLife()->Hero->Age, 1);
    EXPECT_EQ(SavedFiles::TakeNotices().size(), 1u);
}

// The highest age may belong to a time that the hero has left.
TEST_F(SaveGameTest, ALifeWithoutItsFilesGoesOnFromTheNewestSnapshot) {
    Life& life = Begin("James");
    // The hero goes back from 3 to 2, so the save before the last holds age 3, and the highest
    // snapshot is out of date. Age 2 is right in both rounds below.
    for (const int age : {0, 1, 2, 3, 2}) {
        life.Hero->Age = age;
        Save();
        SavedFiles::Finish();
    }
    const std::filesystem::path folder = SavedFiles::Folder() / "sg0";
    const auto old = folder / "savedLife-age3.data";
    // Saves this close together could have nearly equal times; an hour's difference leaves no
    // doubt which snapshot is newer.
    std::filesystem::last_write_time(old, std::filesystem::last_write_time(old) - std::chrono::hours(1));
    for (const char* name : {"savedLife.data", "savedLife.data.previous"}) {
        std::filesystem::remove(folder / name);
        std::filesystem::remove(folder / "savedLife.data");
        for (const size_t notices : {1, 0}) {
            Restart();
            const auto read = SaveGameManager::GetSavedLife();
            ASSERT_EQ(HeroOf(read), "James");
            EXPECT_EQ(read->Hero->Age, 2) << name;
            const std::vector<std::string> told = SavedFiles::TakeNotices();
            ASSERT_EQ(told.size(), notices);
            // told[0] is read only if there is an entry: the left side settles the empty case, and
            // the message is built on failure alone.
            EXPECT_TRUE(told.empty() || told[0].starts_with("The file with James's life was gone.")) << told[0];
        }
    }
}

TEST_F(SaveGameTest, WhoQuitsWithAFullDiskIsToldOnceMoreAndThenLetGo) {
    struct : UIManager {
        void ShowAlert(AlertOptions alert) override { Alerts.push_back(alert.Message); }
        bool IsShowingAlert() const override { return IsAsking; }
        std::vector<std::string> Alerts;
        bool IsAsking = false;
    } screen;
    UIManager* const noScreen = std::exchange(GameManager::Inst().Screen, &screen);
    const std::filesystem::path folder = SavedFiles::Folder();
    // A file under the folder's name makes the writes fail, as a full disk would.
    std::ofstream(folder) << "a file where the folder should be";
    Begin("Rex");
    // Frames 0 and 1 have a question open and show nothing; frame 2 gives the news, and frame 3
    // doesn't repeat it.
    for (int frame = 0; frame < 4; frame++) {
        screen.IsAsking = frame < 2;  // the news takes no question's place
        Save();
        SavedFiles::Finish();
        EXPECT_EQ(screen.Alerts.size(), screen.IsAsking ? 0u : 1u);
    }
    EXPECT_FALSE(SaveGameManager::MayQuit());
    ASSERT_EQ(screen.Alerts.size(), 2u);
    EXPECT_TRUE(screen.Alerts[1].starts_with(screen.Alerts[0])) << "it says again what quitting costs";

    // Whoever stays, makes room and plays on until the disk is full again is told again.
    std::filesystem::remove(folder);
    // Saves that succeed make the next failure news again, so quitting is held back once more
    // before it is allowed.
    for (int frame = 0; frame < 2; frame++) {
        Save();
        SavedFiles::Finish();
    }
    std::filesystem::remove_all(folder);
    std::ofstream(folder) << "a file where the folder should be";
    Save();
    EXPECT_FALSE(SaveGameManager::MayQuit());
    EXPECT_TRUE(SaveGameManager::MayQuit());
    // Nothing is saved anew after this. Rex is found because the life that couldn't be written
    // still reaches the disk once the way is free.
    std::filesystem::remove(folder);
    GameManager::Inst().Screen = noScreen;
    Restart();
    EXPECT_EQ(HeroOf(SaveGameManager::GetSavedLife()), "Rex");
}

// ---- With a whole world around the hero

TEST_F(SaveGameTest, ADeathCanBeUndone) {
    GameManager& game = GameManager::Inst();
    GraveyardManager& graveyard = GraveyardManager::SharedGraveyardManager();
    const size_t graves = graveyard.GraveArray.size();
    game.CreateNewRandomLife();
    for (int age = 0; age <= 3; age++) {
        game.Life->Hero->Age = age;
        Save();
    }
    EXPECT_EQ(GetTimeMachineDestinations().size(), 2u);
    game.Life->Hero->Die();
    SaveGameManager::FinishFrame();
    EXPECT_EQ(graveyard.GraveArray.size(), graves + 1);

    auto card = ScenarioRegistry::Make("ScenarioTimeMachine");
    ASSERT_TRUE(card->StillFits());
    card->RefreshScenario();
    EXPECT_EQ(card->Body, "Undo death by traveling back in time!");
    // From age 3 back to 1 are two quarters, or 6 months, and a single quarter of a year still
    // reads as Age 0.
    EXPECT_EQ(card->DropDownArray[0].ContentsArray[1], "6 months ago (Age 0)");
    // Entry 1 of the drop-down leads to age 1. The jump also takes back the grave that this death
    // added.
    card->ChoiceSelected(0, {.DropDowns = {1}});
    SaveGameManager::FinishFrame();
    EXPECT_EQ(graveyard.GraveArray.size(), graves);

    Restart();
    ASSERT_TRUE(game.CreateSavedLifeIfApplicable());
    EXPECT_TRUE(game.Life->Hero->Alive);
    EXPECT_TRUE(game.Life->WasResurrected);
    EXPECT_EQ(game.Life->Hero->Age, 1);
}
