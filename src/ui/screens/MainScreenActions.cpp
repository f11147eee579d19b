// What the rows of the main menu do that open neither a card nor a further list.
#include "content/DogsAndCats.h"
#include "core/GameManager.h"
#include "core/Life.h"
#include "core/SimSuperPetHero.h"
#include "data/DogsAndCats.h"
#include "meta/GraveyardManager.h"
#include "meta/MainMenuManager.h"
#include "meta/SaveGameManager.h"
#include "meta/SaveSlotManager.h"
#include "scenarios/framework/LifeInterface.h"
#include "scenarios/framework/ListActions.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "ui/kit/UIAlertView.h"
#include "ui/screens/MainScreen.h"
#include "ui/screens/UILifeLog.h"
#include "ui/screens/UIListManager.h"

namespace Tavrine {

using Action = LIST_ITEM_SELECTION_ACTION;

// For those who work on the game: every card and mini-game that can be shown without a person or animal.
List MainScreen::GetCardList() {
    std::vector<ListItem> rows;
    for (const ScenarioClass* card : ScenarioRegistry::All()) {
        if (!card->Make) continue;
        rows.emplace_back().Title = card->Name;
        rows.back().SelectionAction = static_cast<int>(Action::DEV_SHOW_SCENARIO);
    }
    return List("Cards", std::move(rows));
}

// Where an action's range begins, and how far into it this one lies; -1 when it isn't in it.
static int PositionIn(Action range, Action next, int action) {
    const int begin = static_cast<int>(range), end = static_cast<int>(next);
    return action >= begin && action < end ? action - begin : -1;
}

static void Confirm(std::string question, std::function<void()> yes) {
    GameManager::Inst().Screen->ShowAlert({.Title = "Confirm",
                                           .Message = std::move(question),
                                           .Buttons = {"Yes", "Cancel"},
                                           .Answered = [yes = std::move(yes)](int button) {
                                               if (button == 0) yes();
                                           }});
}

// A life in progress keeps its place; the new one gets its own.
void MainScreen::StartNewLife() {
    const SimSuperPetHero* hero = GameManager::Hero();
    if (hero && hero->Alive && hero->Age > 0) SaveSlotManager::Manager().SetupNewSlot();
    DismissAllLists(false);
    GameManager::Inst().CreateNewRandomLife();
}

static void AskForKennelLife(KennelSuperPet& pet) {
    const DataSuperPetType* breed = DataHub::GetSuperPetTypeForIndex(pet.Index);
    const std::string who = pet.Name + (breed ? " the " + breed->Breed : "");
    Confirm((GameManager::Inst().Life ? "Do you want to save your current life and start the life of "
                                      : "Do you want to start the life of ") +
                who + "?",
            [&pet] {
                GameManager::Inst().Screen->DismissAllLists(false);
                GameManager::Inst().CreateNewKennelLife(pet);
            });
}

static void SaveLife() {
    const SimSuperPetHero* hero = GameManager::Hero();
    if (!hero || !hero->Alive || hero->Age < 1) return;
    const bool isSaved = SaveGameManager::SaveCurrentLifeNow();
    GameManager::Inst().Screen->ShowAlert(
        isSaved ? AlertOptions{.Title = "Success", .Message = "Your current life has been saved."}
                : AlertOptions{.Title = "Error", .Message = "Your current life could not be saved."});
}

void MainScreen::PerformListItemAction(ListItem& item, bool isRightHand) {
    GameManager& game = GameManager::Inst();
    GameVars& vars = game.GameVars;
    const int action = item.SelectionAction;

    // A check box shows the new state at once.
    const auto toggle = [&](bool& setting) {
        setting = !setting;
        vars.SaveGameVars();
        UpdateList(std::make_shared<List>(MainMenuManager::GetSettingsList()), true);
    };
    switch (static_cast<Action>(action)) {
        case Action::NEW_LIFE: {
            const SimSuperPetHero* hero = GameManager::Hero();
            if (hero && hero->Alive && hero->Age > 0)
                return Confirm("Do you want to save your current life and start a new life?",
                               [this] { StartNewLife(); });
            return StartNewLife();
        }
        case Action::SAVE:
            return SaveLife();
        case Action::SOUND_EFFECTS:
            return toggle(vars.SoundEffects);
        case Action::HAPTICS:
            return toggle(vars.HapticEffects);
        case Action::NPC_MASKS:
            return toggle(vars.SettingThirdPersonMasks);
        case Action::BIGGER_TEXT:
            toggle(vars.SettingBiggerText);
            return lifeLog->UpdateLifeLogTextSize();
        case Action::BOOSTS:
            toggle(vars.SettingBoosts);
            if (!vars.SettingBoosts) return HideBoosts();
            if (game.Life) LifeInterface::CheckForBoosts();
            return;
        case Action::DARK_MODE:
            vars.SettingDarkMode = !vars.SettingDarkMode;
            vars.SaveGameVars();
            return UpdateTheme();
        case Action::KENNEL_ADD_ANIMAL:
            return listManager->ShowHelp();
        case Action::DEV_SHOW_SCENARIO:
            return game.Chain.ShowScenario(ScenarioRegistry::Make(item.Title));
        default:
            break;
    }

    if (const int slot = PositionIn(Action::EXISTING_LIFE, Action::DELETE_EXISTING_LIFE, action); slot >= 0) {
        SaveSlotManager& slots = SaveSlotManager::Manager();
        if (isRightHand) return slots.ConfirmDeleteSlotIndex(slot);
        if (slot == slots.CurrentSlotIndexZI) return DismissAllLists(true);
        return slots.ConfirmSwitchToSlotIndex(slot);
    }
    if (const int pet = PositionIn(Action::START_NEW_LIFE_FROM_KENNEL, Action::GRAVE, action); pet >= 0) {
        if (pet < static_cast<int>(vars.KennelSuperPetArray.size())) AskForKennelLife(vars.KennelSuperPetArray[pet]);
        return;
    }
    const auto& graves = GraveyardManager::SharedGraveyardManager().GraveArray;
    const int grave = action - static_cast<int>(Action::GRAVE);
    if (grave >= 0 && grave < static_cast<int>(graves.size())) ShowGravestone(*graves[grave], true);
}

}  // namespace Tavrine
