#include <gtest/gtest.h>

#include "core/GameManager.h"
#include "core/saving/SavedFiles.h"
#include "meta/AchievementManager.h"
#include "meta/GameVars.h"
#include "meta/GraveyardManager.h"
#include "meta/SaveGameManager.h"
#include "meta/SaveSlotManager.h"
#include "scenarios/framework/CardPresenter.h"
#include "scenarios/framework/ScenarioChain.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/KennelSuperPet.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimThirdPersonScript.h"

using namespace Tavrine;

namespace {

class Nobody final : public CardPresenter {
    void ShowCard(Scenario&, SCENARIO_PRESENTATION) override {}
    void CloseCard() override {}
};

class Lives : public testing::Test {
protected:
    void SetUp() override {
        game.Chain.Presenter = &nobody;
        game.Life = nullptr;
        game.Start();
    }
    void TearDown() override { game.Life = nullptr; }

    void BeginLife() {
        game.CreateNewRandomLife();
        // Some die young, and some are struck by lightning.
        game.Life->Death.AgeAtDeath = 60;
        GameManager::Hero()->Att_wiliness = 100;
    }

    // Cards would stand in the way; these tests look at the life behind them.
    void AgeUp(int times) {
        for (int i = 0; i < times; i++) {
            game.Life->IncrementAge();
            while (game.Chain.Current()) game.Chain.Dismiss();
            SaveGameManager::FinishFrame();
        }
    }

    GameManager& game = GameManager::Inst();
    Nobody nobody;
};

}  // namespace

TEST_F(Lives, GoOnAfterARestart) {
    BeginLife();
    EXPECT_GT(GameManager::Hero()->Att_health, 0);
    // No card finds the hero a new home here.
    for (SimPerson* person : game.Life->Habitat->GetAllAliveHumans()) person->Script->Death.AgeAtDeath = 200;
    AgeUp(3);
    const std::string hero = game.Life->MetaHeroID;
    SavedFiles::Finish();
    game.Life = nullptr;
    ASSERT_TRUE(game.CreateSavedLifeIfApplicable());
    EXPECT_EQ(game.Life->MetaHeroID, hero);
    EXPECT_EQ(GameManager::Hero()->Age, 3);
    EXPECT_EQ(game.Life->Check(), std::vector<std::string>());

    const std::string name = GameManager::Hero()->Name.Name;
    SaveSlotManager& slots = SaveSlotManager::Manager();
    std::filesystem::remove_all(SavedFiles::Folder() / SaveSlotManager::FolderOfSlot(slots.CurrentSlotIndexZI));
    EXPECT_FALSE(game.CreateSavedLifeIfApplicable());
    const auto notices = SavedFiles::TakeNotices();
    ASSERT_EQ(notices.size(), 1u);
    EXPECT_TRUE(notices[0].starts_with("The life of " + name + " can't go on"));
}

TEST_F(Lives, ComeBackFromTheGraveOnceAndForAll) {
    GraveyardManager& graveyard = GraveyardManager::SharedGraveyardManager();
    const auto die = [&] {
        game.Life->Death.AgeAtDeath = 0;
        // The happy would put it off.
        GameManager::Hero()->Att_health = GameManager::Hero()->Att_happiness = 40;
        AgeUp(1);
        ASSERT_FALSE(GameManager::Hero()->Alive);
    };
    BeginLife();
    AgeUp(4);
    const int completed = game.GameVars.LivesCompleted;
    const std::string hero = game.Life->MetaHeroID;
    die();
    EXPECT_TRUE(graveyard.GetLastGraveOfHero(hero));
    EXPECT_EQ(game.GameVars.LivesCompleted, completed + 1);

    game.RequestTimeMachineWithGoBackYears(2);
    EXPECT_TRUE(AchievementManager::SharedAchievementManager().AchievementEarnedFor("acTimeMachine"));
    EXPECT_TRUE(GameManager::Hero()->Alive);
    EXPECT_EQ(GameManager::Hero()->Age, 3);
    EXPECT_FALSE(graveyard.GetLastGraveOfHero(hero));

    // Further back, to a time before the death was ever undone: it still isn't counted twice.
    game.RequestTimeMachineWithGoBackYears(1);
    EXPECT_EQ(GameManager::Hero()->Age, 2);
    die();
    EXPECT_EQ(game.GameVars.LivesCompleted, completed + 1);
    game.RequestTimeMachineWithGoBackYears(20);
    EXPECT_FALSE(GameManager::Hero()->Alive);
}

TEST_F(Lives, AreLivedAgainFromBirthWithoutBeingCountedAgain) {
    BeginLife();
    SaveGameManager::FinishFrame();
    const std::string hero = game.Life->MetaHeroID, birth = game.Life->LifeLog.LogArray[0];
    const int started = game.GameVars.LivesStarted;
    AgeUp(3);

    game.CreateNewRepeatLife();
    EXPECT_EQ(game.Life->MetaHeroID, hero);
    EXPECT_EQ(game.Life->MetaLifeType, META_LIFE_TYPE::REPEAT);
    EXPECT_EQ(game.Life->LifeLog.LogArray, std::vector{birth});
    EXPECT_EQ(game.GameVars.LivesStarted, started);
    SaveGameManager::FinishFrame();

    // When its birth is lost, somebody else is born.
    const int slot = SaveSlotManager::Manager().CurrentSlotIndexZI;
    SavedFiles::Remove(SaveSlotManager::FolderOfSlot(slot) + "/savedLife-start.data");
    game.CreateNewRepeatLife();
    EXPECT_NE(game.Life->MetaHeroID, hero);
    EXPECT_EQ(GameManager::Hero()->Age, 0);
}

TEST_F(Lives, OfTheKennelBeginOnceAndBesideTheOthers) {
    BeginLife();
    AgeUp(1);
    const SimSuperPetHero& sender = *GameManager::Hero();
    KennelSuperPet record;
    record.Name = "Zorro";
    record.Index = sender.Index;
    record.HabitatType = HABITAT::SHELTER;
    record.CountryCode = "fr";
    record.City = "Lyon";
    record.Att_respect = 77;
    record.IsAvailable = true;
    const int slot = SaveSlotManager::Manager().CurrentSlotIndexZI;
    game.CreateNewKennelLife(record);
    EXPECT_FALSE(record.IsAvailable);
    EXPECT_NE(SaveSlotManager::Manager().CurrentSlotIndexZI, slot);
    EXPECT_EQ(GameManager::Hero()->Name.Name, "Zorro");
    EXPECT_EQ(GameManager::Hero()->Att_respect, 77);
    EXPECT_EQ(game.Life->Check(), std::vector<std::string>());
    SaveGameManager::FinishFrame();
    const int gift = SaveSlotManager::Manager().CurrentSlotIndexZI;
    KennelSuperPet second = record;
    second.IsAvailable = true;
    game.CreateNewKennelLife(second);
    EXPECT_NE(SaveSlotManager::Manager().CurrentSlotIndexZI, gift);
    SaveGameManager::FinishFrame();

    // A slot that holds no life leaves everything as it is.
    const std::string hero = game.Life->MetaHeroID;
    const int current = SaveSlotManager::Manager().CurrentSlotIndexZI;
    game.SwitchToSaveSlot(99);
    EXPECT_EQ(game.Life->MetaHeroID, hero);
    EXPECT_EQ(SaveSlotManager::Manager().CurrentSlotIndexZI, current);
    game.SwitchToSaveSlot(slot);
    EXPECT_EQ(GameManager::Hero()->Age, 1);
}
