#include "core/GameManager.h"

#include "content/Fate.h"
#include "core/BusinessManager.h"
#include "core/saving/SavedFiles.h"
#include "data/DogsAndCats.h"
#include "lists/LifeInterface.h"
#include "meta/AchievementManager.h"
#include "meta/GameVars.h"
#include "meta/GraveyardManager.h"
#include "meta/SaveGameManager.h"
#include "meta/SaveSlotManager.h"
#include "scenarios/framework/ScenarioChain.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/CustomHero.h"
#include "world/life/Life.h"
#include "world/life/LifeAnalytics.h"

namespace Tavrine {

const char* const GameManager::Version = GAME_VERSION;
GAME GameManager::Game = GAME::RUVALEN;
bool GameManager::DevMode = false;

GameManager& GameManager::Inst() {
    static GameManager manager;
    return manager;
}

GameVars& GameManager::Vars() {
    static Tavrine::GameVars vars;
    return vars;
}

ScenarioChain& GameManager::Cards() {
    static ScenarioChain chain;
    return chain;
}

SimSuperPetHero* GameManager::Hero() {
    const auto& life = Inst().Life;
    return life ? life->Hero : nullptr;
}

SimSuperPetPast* GameManager::Past() {
    const auto& life = Inst().Life;
    return life ? &life->Past : nullptr;
}

namespace {

bool CanBeLived(const std::shared_ptr<Life>& life) {
    return life && life->Hero && life->Hero->PetType() && life->Hero->EmojiScript && life->Habitat;
}

}  // namespace

void GameManager::Start() {
    GameVars.LoadGameVars();
    SaveGameManager::RecallReadTexts();
    GameVars.Ads = Services->Settings.Ads;
}

// The cards of the old life go with it.
void GameManager::MakeCurrent(std::shared_ptr<Tavrine::Life> life) {
    Screen->DismissAllLists(false);
    Chain.ForgetLife();
    Life = std::move(life);
}

// Counts a new life and makes it current; its hero comes next.
void GameManager::BeginNewLife() {
    MakeCurrent(std::make_shared<Tavrine::Life>());
    Life->Create();
}

// A player's first life begins without any wait.
void GameManager::ShowNewLife(const std::string& type) {
    constexpr float SECONDS_OF_BIRTH = 1;
    Screen->StartLife();
    LifeAnalytics::ReportStart(type);
    if (GameVars.LivesStarted <= 1) return;
    Screen->StartLoading("giving birth...");
    Screen->StopLoading(SECONDS_OF_BIRTH);
    Services->StartNewLifeAdIfApplicable(SECONDS_OF_BIRTH);
}

// A saved life takes the place of the current one.
void GameManager::GoOnWith(std::shared_ptr<Tavrine::Life> life) {
    MakeCurrent(std::move(life));
    Life->SetupFromSavedState();
    LifeInterface::RefreshUI();
}

bool GameManager::CreateSavedLifeIfApplicable() {
    std::shared_ptr<Tavrine::Life> life = SaveGameManager::GetSavedLife();
    if (CanBeLived(life)) {
        GoOnWith(std::move(life));
        return true;
    }
    // What is left of a life that can't be lived keeps its files: the next life begins beside it.
    SaveSlotManager& slots = SaveSlotManager::Manager();
    const SaveSlot* slot = slots.GetSlotForIndex(slots.CurrentSlotIndexZI);
    if (!slot || !slot->IsLive) return false;
    SavedFiles::Notice("The life of " + slot->HeroName + " can't go on: its files are missing or incomplete.");
    slots.SetupNewSlot();
    return false;
}

// ---- New lives

void GameManager::CreateNewRandomLife() {
    BeginNewLife();
    Life->SetupNewRandomHero();
    ShowNewLife("random");
}

void GameManager::CreateNewCustomLife(const CustomHero& choice) {
    BeginNewLife();
    Life->SetupNewCustomHero(choice);
    ShowNewLife(choice.RandomCreation ? "random" : "custom");
}

void GameManager::CreateNewKennelLife(KennelSuperPet& record) {
    if (Life && Life->KeepsItsSlot()) SaveSlotManager::Manager().SetupNewSlot();
    BeginNewLife();
    Life->SetupNewKennelLife(record);
    ShowNewLife("kennel");
}

void GameManager::CreateNewRepeatLife() {
    std::shared_ptr<Tavrine::Life> life = SaveGameManager::GetRepeatLife();
    if (!CanBeLived(life)) {
        CreateNewRandomLife();
        return;
    }
    life->MetaLifeType = META_LIFE_TYPE::REPEAT;
    MakeCurrent(std::move(life));
    ShowNewLife("repeat");
    SaveGameManager::SaveCurrentLifeAndIsStartingLifeState(false);
}

// ---- Other lives

void GameManager::RequestTimeMachineWithGoBackYears(int ageUps) {
    Screen->DismissAllLists(false);
    std::shared_ptr<Tavrine::Life> past = SaveGameManager::GetTimeMachineSavedLifeForHeroAge(Life->Hero->Age - ageUps);
    if (!CanBeLived(past)) {
        Screen->ShowAlert({.Title = "Time Machine", .Message = "That time can't be reached any more."});
        return;
    }

    // Whoever was raised from the dead once stays so, also when it now goes back to a time before that.
    past->WasResurrected = past->WasResurrected || Life->WasResurrected || !Life->Hero->Alive;
    if (!Life->Hero->Alive) GraveyardManager::SharedGraveyardManager().RemoveLastGraveOfHero(Life->MetaHeroID);
    Screen->LightningStrike();
    GoOnWith(std::move(past));

    Life->LifeLog.QueueBlankLine();
    Life->LifeLog.Log(DataHub::GetRandomTimeMachineScenarioForSuperPetInHabitatAndWasDead(
        Life->Hero->PetType()->SuperPetType, Life->Habitat->HabitatType, Arg::WasDead{false}));
    AchievementManager::SharedAchievementManager().CompleteAchievement("acTimeMachine");
    SaveGameManager::SaveCurrentLifeAndIsStartingLifeState(false);
}

void GameManager::SwitchToSaveSlot(int index) {
    std::shared_ptr<Tavrine::Life> life = SaveGameManager::GetSavedLifeInSlot(index);
    if (!CanBeLived(life)) {
        Screen->ShowAlert({.Title = "Save Slot", .Message = "This life can't be loaded. Your current life goes on."});
        return;
    }
    Screen->StartLoading("loading...");
    Screen->StopLoading(0.5f);
    SaveGameManager::SaveCurrentLifeAndIsStartingLifeState(false);
    SaveSlotManager::Manager().CurrentSlotIndexZI = index;
    SaveSlotManager::Manager().SaveData();
    GoOnWith(std::move(life));
}

void GameManager::OfflineAlert() {
    Inst().Screen->ShowAlert({.Title = "Offline",
                              .Message = "Your device is currently offline.\n\n"
                                         "Please check your internet connection and try again."});
}

}  // namespace Tavrine
