// What the rows of the main menu do that open neither a card nor a further list.
#include "content/DogsAndCats.h"
#include "core/BusinessManager.h"
#include "core/Darklies.h"
#include "core/GameManager.h"
#include "core/Sounds.h"
#include "data/DogsAndCats.h"
#include "lists/CommunityList.h"
#include "lists/LifeInterface.h"
#include "lists/ListActions.h"
#include "meta/GameVars.h"
#include "meta/GraveyardManager.h"
#include "meta/SaveGameManager.h"
#include "meta/SaveSlotManager.h"
#include "services/challenges/ChallengeManager.h"
#include "ui/GameSimulator.h"
#include "ui/kit/Confirm.h"
#include "ui/screens/MainScreen.h"
#include "ui/screens/UIDevModeDisplayManager.h"
#include "ui/screens/UILifeLog.h"
#include "ui/screens/UIListManager.h"
#include "ui/screens/UITicker.h"
#include "ui/takeovers/UIDarklyManager.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"

namespace Tavrine {

using Action = LIST_ITEM_SELECTION_ACTION;

// The rows that are check boxes.
static constexpr struct {
    Action Row;
    bool GameVars::*IsOn;
} Settings[] = {{Action::SOUND_EFFECTS, &GameVars::SoundEffects},
                {Action::HAPTICS, &GameVars::HapticEffects},
                {Action::BIGGER_TEXT, &GameVars::SettingBiggerText},
                {Action::BOOSTS, &GameVars::SettingBoosts},
                {Action::DARK_MODE, &GameVars::SettingDarkMode},
                {Action::ANNOUNCE_CHALLENGES, &GameVars::ChallengeAnnouncements},
                {Action::AGE_DOWN_BUTTON, &GameVars::SettingAgeDownButton},
                {Action::INTRA_YEAR_AGING, &GameVars::SettingIntraYearAging},
                {Action::NPC_ACCESSORIES, &GameVars::SettingThirdPersonAccessories},
                {Action::NPC_MASKS, &GameVars::SettingThirdPersonMasks}};

static void ToggleFavorite(const std::string& activity) {
    auto& favorites = GameManager::Vars().FavoriteActivitiesArray;
    if (std::erase(favorites, activity) == 0) favorites.push_back(activity);
    std::ranges::sort(favorites);
    GameManager::Vars().SaveGameVars();
}

static bool IsLifeUnderWay() {
    const SimSuperPetHero* hero = GameManager::Hero();
    return hero && hero->Alive && hero->Age > 0;
}

static void StartNewLife() {
    GameManager::Inst().Screen->PlaySound(SOUND::CHOICE_BUTTON);
    const Life* life = GameManager::Inst().Life.get();
    SaveSlotManager::Manager().WillSetUpNewSlotForNextNewLife = life && life->KeepsItsSlot();
    GameManager::Inst().Screen->DismissAllLists(false);
    GameManager::Inst().Screen->ShowDarkly(DARKLY_TYPE::CUSTOM_LIFE);
}

// Another animal may arrive in the kennel while the question is open.
static void AskForKennelLife(int position) {
    const KennelSuperPet& pet = GameManager::Vars().KennelSuperPetArray[position];
    const DataSuperPetType* breed = DataHub::GetSuperPetTypeForIndex(pet.Index);
    const std::string who = pet.Name + (breed ? " the " + breed->Breed : "");
    const Life* life = GameManager::Inst().Life.get();
    Confirm((life && life->KeepsItsSlot() ? "Do you want to save your current life and start the life of "
                                          : "Do you want to start the life of ") +
                who + "?",
            [position] { GameManager::Inst().CreateNewKennelLife(GameManager::Vars().KennelSuperPetArray[position]); });
}

static void CompleteDevChallenge() {
    ChallengeManager& challenges = ChallengeManager::SharedChallengeManager();
    if (!challenges.ActiveChallenge) {
        return GameManager::Inst().Screen->ShowAlert(
            {.Title = "Error", .Message = "There are currently no active challenges, please set one up first."});
    }
    challenges.DevOverrideForcedPathState = ChallengeManager::TestState::Completed_Ranked_HasRewards;
    challenges.CompleteActiveChallenge();
}

// It takes a moment only to be seen.
Engine::Step MainScreen::SaveLife() {
    PlaySound(SOUND::CHOICE_BUTTON);
    StartLoading("saving...");
    const bool isSaved = SaveGameManager::SaveCurrentLifeNow();
    co_await Engine::Seconds(0.5f);
    StopLoading(0);
    ShowAlert(isSaved ? AlertOptions{.Title = "Success", .Message = "Your current life has been saved."}
                      : AlertOptions{.Title = "Error", .Message = "Your current life could not be saved."});
}

// What a setting changes at once.
void MainScreen::ApplySetting(Action action) {
    if (action == Action::BIGGER_TEXT) lifeLog->UpdateLifeLogTextSize();
    if (action == Action::DARK_MODE) UpdateTheme();
    if (action == Action::AGE_DOWN_BUTTON) LifeInterface::RefreshUI();
    if (action == Action::ANNOUNCE_CHALLENGES && !GameManager::Vars().ChallengeAnnouncements) {
        ticker->Remove();
        HideChallengeNavBarButton();
    }
    if (action == Action::BOOSTS) {
        HideBoosts();
        if (GameManager::Inst().Life) LifeInterface::CheckForBoosts();
    }
}

void MainScreen::PerformListItemAction(const ListItem& item, bool isRightHand) {
    GameVars& vars = GameManager::Vars();
    const int action = item.SelectionAction;
    for (const auto& [row, isOn] : Settings) {
        if (action != static_cast<int>(row)) continue;
        vars.*isOn = !(vars.*isOn);
        vars.SaveGameVars();
        return ApplySetting(row);
    }
    if (MainMenuManager::PerformCommunityAction(static_cast<Action>(action))) return;
    switch (static_cast<Action>(action)) {
        case Action::NEW_LIFE:
            if (!IsLifeUnderWay()) return StartNewLife();
            PlaySound(SOUND::CHOICE_BUTTON);
            return Confirm("Do you want to save your current life and start a new life?", StartNewLife);
        case Action::SAVE:
            if (IsLifeUnderWay()) Run(SaveLife());
            return;
        case Action::IMPORT_CONTACTS:
            return GameManager::Inst().Services->ReadContacts();
        case Action::KENNEL_ADD_ANIMAL:
            return listManager->ShowHelp();
        case Action::EDIT_SPORTS_LEAGUE_RESTORE_DEFAULTS:  // no team can be edited, so there is nothing to restore
            return Confirm("Are you sure you want to restore all teams to their defaults?", [] {});
        case Action::DIRECT_EDIT_SPORTS_TEAMS:
            return DismissAllLists(false);
        case Action::DEV_QA_ROBOT:
            DismissAllLists(true);
            return Attach<GameSimulator>().Simulate();
        case Action::DEV_SEND_GAME_FILES:
            return GameManager::Inst().Services->SendGameFiles();
        case Action::DEV_CHALLENGE:
            ChallengeManager::SharedChallengeManager().DevOverrideActiveChallengeID =
                Challenges::GetChallengeIDForChallengeName(item.Title);
            CallAfter(0.5f, [] { ChallengeManager::SharedChallengeManager().RequestChallenge(); });
            return DismissAllLists(true);
        case Action::DEV_COMPLETE_CHALLENGE:
            return CompleteDevChallenge();
        case Action::DEV_BUTTON_TEST:
            return Add<UIDevDebugLog>().SetSiblingIndex(darklyManager->SiblingIndex());
        case Action::DEV_PUSH_SCENARIO:
            GameManager::Inst().DevPushScenario = item.Title == "None" ? "" : item.Title;
            return DismissAllLists(true);
        default:
            break;
    }

    if (PositionIn(Action::FAVORITE_ACTIVITY, Action::EXISTING_LIFE, action) >= 0) return ToggleFavorite(item.Title);
    if (const int slot = PositionIn(Action::EXISTING_LIFE, Action::DELETE_EXISTING_LIFE, action); slot >= 0) {
        SaveSlotManager& slots = SaveSlotManager::Manager();
        if (isRightHand) return slots.ConfirmDeleteSlotIndex(slot);
        if (slot == slots.CurrentSlotIndexZI) return DismissAllLists(true);
        return slots.ConfirmSwitchToSlotIndex(slot);
    }
    if (const int id = PositionIn(Action::CHALLENGE, Action::START_NEW_LIFE_FROM_KENNEL, action); id >= 0)
        return ShowDarkly(DARKLY_TYPE::CHALLENGE, id);
    if (const int pet = PositionIn(Action::START_NEW_LIFE_FROM_KENNEL, Action::GRAVE, action); pet >= 0) {
        if (pet < static_cast<int>(vars.KennelSuperPetArray.size())) AskForKennelLife(pet);
        return;
    }
    const auto& graves = GraveyardManager::SharedGraveyardManager().GraveArray;
    const int grave = action - static_cast<int>(Action::GRAVE);
    if (grave >= 0 && grave < static_cast<int>(graves.size())) ShowGravestone(*graves[grave], true);
}

}  // namespace Tavrine
