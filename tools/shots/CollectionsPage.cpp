// What the main menu shows of a player who has lived for a while: graves, ribbons, achievements, lives in progress.
#include "Gallery.h"
#include "content/Edition.h"
#include "core/GameManager.h"
#include "lists/ListActions.h"
#include "lists/MainMenuManager.h"
#include "meta/AchievementManager.h"
#include "meta/GraveyardManager.h"
#include "meta/HeirloomManager.h"
#include "meta/SaveSlotManager.h"
#include "ui/screens/MainScreen.h"
#include "world/animals/SimSuperPetHero.h"

namespace Tavrine {
namespace {

using Engine::Stage;

// Replaces the whole graveyard by these four, so both pages that call it show the same graves,
// however often it runs.
void BurySome() {
    static constexpr struct {
        const char *Name, *Died;
        BADGE_TYPE Ribbon;
    } DEAD[] = {{"Dumpling", "Mar 5, 2026", BADGE_TYPE::HAPPY},
                {"Sergeant", "Mar 9, 2026", BADGE_TYPE::STREET},
                {"Mrs. Abernathy", "Apr 21, 2026", BADGE_TYPE::RICH},
                {"Sprocket", "Sep 30, 2026", BADGE_TYPE::UNLUCKY}};
    // Static because the graveyard keeps pointers to these graves, which must stay valid after
    // this function returns. A second call fills the same four again.
    static Grave graves[std::size(DEAD)];
    auto& graveyard = GraveyardManager::SharedGraveyardManager().GraveArray;
    // Must come before the loop, which uses the size of the graveyard as its index: 0 for Dumpling
    // up to 3 for Sprocket. With old graves left in, it would run past the array.
    graveyard.clear();
    for (const auto& dead : DEAD) {
        Grave& grave = graves[graveyard.size()];
        grave.Name = dead.Name;
        grave.DieDateString = dead.Died;
        grave.Badge = dead.Ribbon;
        grave.SuperPetType = GameReference::EditionSpecies();
        graveyard.push_back(&grave);
    }
}

void ShowCemetery(Stage& stage) {
    BurySome();
    // The lambda is there to supply the sort type; the ribbons list below takes no argument and is
    // passed as it is.
    ShowMainScreen(stage).ShowMenu([] { return MainMenuManager::GetCemeteryListWithSortType(SORT_TYPE::DATE_PLAYED); });
}
const GalleryPage cemetery("collection-cemetery", ShowCemetery, GalleryPage::ALL);

void ShowRibbons(Stage& stage) {
    BurySome();
    ShowMainScreen(stage).ShowMenu(MainMenuManager::GetRibbonsList);
}
const GalleryPage ribbons("collection-ribbons", ShowRibbons, GalleryPage::ALL);

void ShowAchievements(Stage& stage) {
    // These have to be ids that the achievement manager knows. They are completed before the list
    // is asked for, so it can show them as earned.
    for (const char* earned : {"acCompleteLife", "acLiveTo15", "acLightning"}) {
        AchievementManager::SharedAchievementManager().CompleteAchievement(earned);
    }
    ShowMainScreen(stage).ShowMenu(MainMenuManager::GetAchievementList);
}
const GalleryPage achievements("collection-achievements", ShowAchievements, GalleryPage::ALL);

// The game knows no heirloom, so this one is made up.
void ShowHeirlooms(Stage& stage) {
    // Taken from the real menu and then lengthened, so the title and whatever else the list holds
    // stay as in the game.
    List list = MainMenuManager::GetHeirloomsList();
    list.ListItemArray.push_back({.Title = "Amphora",
                                  .Subtitle = "2x",
                                  .EmojiString = "amphora",
                                  .SelectionAction = static_cast<int>(LIST_ITEM_SELECTION_ACTION::DONE),
                                  .RightHandImage = HeirloomManager::GetBadgeImageForCommonness(1)});
    // The list is captured by value, because the menu may call the function again after this one
    // has returned.
    ShowMainScreen(stage).ShowMenu([list] { return list; });
}
const GalleryPage heirlooms("collection-heirlooms", ShowHeirlooms, GalleryPage::ALL);

void ShowLives(Stage& stage) {
    MainScreen& screen = ShowMainScreen(stage);
    SaveSlotManager& slots = SaveSlotManager::Manager();
    // The main screen comes first because the hero is dereferenced here. Both slots get the same
    // hero, so the list shows two entries of one animal.
    for (const int slot : {0, 1}) slots.UpdateSlotWithSuperPet(slot, *GameManager::Hero());
    screen.ShowMenu(MainMenuManager::GetSavedLivesList);
}
const GalleryPage lives("collection-lives", ShowLives, GalleryPage::ALL);

}  // namespace
}  // namespace Tavrine
