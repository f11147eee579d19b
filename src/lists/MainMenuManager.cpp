/*
 * Builds the main menu and the lists behind it from saved lives, graves, collections, settings and
 * what the player has added. The Get functions return plain data, and their rows lead on through
 * another Get function, a finished card or an action number. Where many rows share one action, a
 * position, slot or id is added to the start of a range, and the handler has to subtract it again,
 * so both sides must count alike. The helpers at the top give rows of one kind the same form.
 */
#include "lists/MainMenuManager.h"

#include "content/DogsAndCats.h"
#include "content/Switches.h"
#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "core/text/English.h"
#include "core/text/Numbers.h"
#include "core/text/Time.h"
#include "data/Countries.h"
#include "emoji/EmojiPictures.h"
#include "emoji/MenuEmoji.h"
#include "lists/CommunityList.h"
#include "lists/ListActions.h"
#include "meta/AchievementManager.h"
#include "meta/CustomCityManager.h"
#include "meta/CustomPersonManager.h"
#include "meta/CustomPetManager.h"
#include "meta/GameVars.h"
#include "meta/GraveyardManager.h"
#include "meta/SaveSlotManager.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "scenarios/menus/Menus.h"
#include "services/challenges/ChallengeManager.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SuperPetEmojiScript.h"

namespace Tavrine::MainMenuManager {

namespace {

using Action = LIST_ITEM_SELECTION_ACTION;

constexpr const char* Pencil = "kv9_tablePencil";
constexpr const char* Trash = "kv9_tableTrash";

// A row that runs an action. Without an emoji it has the picture that belongs to its title.
ListItem Row(const std::string& title, int action, std::string secondLine = "", std::string emoji = "") {
    // The scenario stays null, so the action alone decides whether the row can be chosen. This
    // version takes an int for numbers inside a range, which have no name in the enum.
    ListItem row = ListItem::Opens(title, std::move(emoji), nullptr, "", std::move(secondLine));
    row.SelectionAction = action;
    return row;
}
ListItem Row(const std::string& title, Action action, std::string secondLine = "", std::string emoji = "") {
    return Row(title, static_cast<int>(action), std::move(secondLine), std::move(emoji));
}

ListItem Button(const std::string& title, Action action) {
    // The last argument asks for button styling, which also adds "..." to the title: "Add Animal"
    // is shown as "Add Animal...".
    ListItem row = ListItem::Opens(title, "", nullptr, "", "", true);
    row.SelectionAction = static_cast<int>(action);
    return row;
}

ListItem SubList(const std::string& title, ListMaker list, std::string secondLine = "", std::string subtitle = "") {
    // The version of Opens that takes a list has no place for further texts, so they are filled in
    // afterwards.
    ListItem row = ListItem::Opens(title, std::move(list));
    row.SecondLine = std::move(secondLine);
    row.Subtitle = std::move(subtitle);
    return row;
}

// Something to be collected: grey until it has been earned, then ticked.
ListItem Collectible(const std::string& title, bool isEarned, std::string description, std::string emoji) {
    // The action decides the look: NONE is 0 and leaves the row with nothing to do, so it is
    // disabled, while DONE is -1 and keeps it enabled.
    ListItem row = Row(title, isEarned ? Action::DONE : Action::NONE, std::move(description), std::move(emoji));
    if (isEarned) row.ListItemTag = LIST_ITEM_TAG::TICK;
    return row;
}

List Collection(const char* title, int earned, int possible, const char* what) {
    List list{title};
    list.Banner = std::to_string(earned) + " of " + std::to_string(possible) + " " + what + " earned";
    return list;
}

std::string OutOf(int earned, int possible) {
    return std::to_string(earned) + "/" + std::to_string(possible);
}

}  // namespace

List GetMainMenuList() {
    const SimSuperPetHero* hero = GameManager::Hero();
    // A hero of age 0 doesn't count as being played yet: "Save Life" is disabled and "New Life"
    // doesn't speak of saving.
    const bool isPlaying = hero && hero->Alive && hero->Age > 0;
    const AchievementManager& achievements = AchievementManager::SharedAchievementManager();

    List menu{"MAIN MENU"};
    auto& rows = menu.ListItemArray;
    rows.push_back(
        Row("New Life", Action::NEW_LIFE, isPlaying ? "Save this life and start a new one" : "Start a new life"));
    rows.push_back(Row("Save Life", Action::SAVE, "Save this life"));
    // rows.back() is the row added just above. Here and further down, such a line has to stay
    // directly behind its push_back, or it changes another row.
    rows.back().IsDisabled = !isPlaying;
    // Animals that are already waiting keep the kennel in the menu even when the system itself is
    // not available.
    if (GameReference::IsKennelSystemAvailable() ||
        std::ranges::any_of(GameManager::Vars().KennelSuperPetArray, &KennelSuperPet::IsAvailable))
        rows.push_back(SubList("Kennel", GetKennelList, "Start a life from your kennel"));
    rows.push_back(SubList("Lives in Progress", GetSavedLivesList, "Load a previously saved life"));
    // With fewer than two live slots there is no other life to change to.
    rows.back().IsDisabled = SaveSlotManager::Manager().GetAllLiveSlots().size() < 2;  // this one
    rows.push_back(ListItem::Separator("Collectibles"));
    rows.push_back(
        SubList("Achievements", GetAchievementList, "Earn them all",
                OutOf(achievements.NumberOfEarnedAchievements(), achievements.NumberOfPossibleAchievements())));
    rows.push_back(SubList(
        "Ribbons", GetRibbonsList, "Earn them all",
        OutOf(GraveyardManager::SharedGraveyardManager().NumBadgesEarned(), GraveyardManager::NumPossibleBadges())));
    rows.push_back(ListItem::Separator("Community"));
    rows.push_back(GetCommunityRow());
    if (LeadsSomewhere(Action::HELP)) rows.push_back(Row("Help", Action::HELP, "Seek help and/or contact us"));
    rows.push_back(ListItem::Separator("Stats"));
    // The lambda fixes the first order, because a ListMaker takes no arguments.
    rows.push_back(SubList(
        "Pet Cemetery", [] { return GetCemeteryListWithSortType(SORT_TYPE::DATE_PLAYED); }, "Compare your past lives"));
    // all_of is also true for an empty array, so the row is disabled both without graves and when
    // each of them has been bulldozed.
    rows.back().IsDisabled =
        std::ranges::all_of(GraveyardManager::SharedGraveyardManager().GraveArray, &Grave::Bulldozed);
    rows.back().VisitEvent = "menu_cemetery";
    rows.push_back(ListItem::Separator("Configure"));
    rows.push_back(SubList("Custom Cities", GetCustomCitiesList, "Add your hometown to the game!"));
    rows.push_back(SubList("Custom People", GetCustomPeopleList, "Make your friends appear in the game!"));
    rows.back().VisitEvent = "menu_custom_people";
    rows.push_back(SubList("Custom Pets", GetCustomPetsList, "Make your pets appear in the game!"));
    rows.push_back(SubList("Settings", GetSettingsList));
    // DONE keeps the row from being greyed out, though choosing it does nothing; with NONE it
    // would be disabled.
    rows.push_back(Row(ListItem::RIGHTS_NOTICE, Action::DONE));
    return menu;
}

List GetKennelList() {
    List list{"Kennel"};
    list.Help = {"Kennel", "Add animals to your kennel by asking your friends to adopt out their puppies and kittens!"};
    int position = static_cast<int>(Action::START_NEW_LIFE_FROM_KENNEL);
    for (const KennelSuperPet& pet : GameManager::Vars().KennelSuperPetArray) {
        // Counts the skipped animals too, because the number stands for a place in
        // KennelSuperPetArray. With three animals of which the second is not available, the rows
        // get 4000 and 4002. Moving this below the check would make later rows start the wrong
        // life.
        const int action = position++;
        const DataSuperPetType* breed = DataHub::GetSuperPetTypeForIndex(pet.Index);
        // An animal whose breed is not found is left out, since the picture and the texts below
        // need the breed.
        if (!pet.IsAvailable || !breed) continue;
        const DataCountry* country = DataHub::GetCountryForCountryCode(pet.CountryCode);
        const bool isCat = breed->SuperPetType == SUPER_PET_TYPE::CAT;
        // The second line reads like "Puppy in Oslo, Norway"; when the country code is not found,
        // it ends after the city.
        ListItem row =
            Row(pet.Name, action,
                std::string(isCat ? "Kitten" : "Puppy") + " in " + pet.City + (country ? ", " + country->Name : ""),
                SuperPetEmojiScript(pet.VodozoString, breed->SuperPetType, breed->Breed).EmojiForCurrentState());
        row.Subtitle = GameReference::CapitalizeString(breed->Breed);
        list.ListItemArray.push_back(std::move(row));
    }
    list.ListItemArray.push_back(Button("Add Animal", Action::KENNEL_ADD_ANIMAL));
    return list;
}

List GetSavedLivesList() {
    List list{"Lives in Progress"};
    for (const SaveSlot* slot : SaveSlotManager::Manager().GetAllLiveSlots()) {
        // Adds the slot's own index and not the position in this list, so the number stays right
        // when other slots are empty: slot 2 gives 1002.
        ListItem row =
            Row(slot->HeroName, static_cast<int>(Action::EXISTING_LIFE) + slot->IndexZI,
                "Last played " + GameReference::GetBirthdayStringForDate(slot->LastPlayedHere()), slot->EmojiString());
        // The current life gets a label in place of the trash can, so the list offers deletion
        // only for the others.
        if (slot->IsCurrentSlot())
            row.Subtitle = "Current";
        else
            row.RightHandImage = Trash;
        list.ListItemArray.push_back(std::move(row));
    }
    list.ListItemArray.push_back(Button("Start New Life", Action::NEW_LIFE));
    return list;
}

List GetAchievementList() {
    const AchievementManager& all = AchievementManager::SharedAchievementManager();
    List list = Collection("ACHIEVEMENTS", all.NumberOfEarnedAchievements(), all.NumberOfPossibleAchievements(),
                           "achievements");
    // The manager sets the order of the sections. A heading is a row in the same array, so it has
    // to be added before its achievements.
    for (const auto* section : all.GetSectionsArrayWithEarnedFirst()) {
        list.ListItemArray.push_back(ListItem::Separator(section->Title));
        for (const AchievementData* achievement : section->GetSorted())
            list.ListItemArray.push_back(Collectible(achievement->Name, achievement->Earned, achievement->Description,
                                                     EmojiHub::EmojiForAchievementKey(achievement->Achievement)));
    }
    return list;
}

List GetRibbonsList() {
    const GraveyardManager& graveyard = GraveyardManager::SharedGraveyardManager();
    List list = Collection("RIBBONS", graveyard.NumBadgesEarned(), GraveyardManager::NumPossibleBadges(), "ribbons");
    // One flat list without headings. The order comes from the graveyard, and each badge is asked
    // again whether it has been earned, which decides its tick.
    for (const BADGE_TYPE badge : graveyard.GetAllBadgesWithEarnedFirst())
        list.ListItemArray.push_back(
            Collectible(GraveyardManager::GetStringForBadge(badge), graveyard.HasUserEarnedBadge(badge),
                        GraveyardManager::GetShortDescriptionForBadge(badge), EmojiHub::EmojiForBadge(badge)));
    return list;
}

// ---- What the player added

namespace {

template <class Record>
ListItem CustomRow(Record& record, std::string name, std::string emoji) {
    // The record's address serves as Subject, so PositionOf finds the row again after the player
    // has renamed the record. That needs records that keep their address; the arrays hold
    // pointers, so their growth doesn't move a record. EditCustom is chosen by the type of Record,
    // which is why this is a template.
    return {.Title = std::move(name),
            .Subject = &record,
            .EmojiString = std::move(emoji),
            .SelectionScenario = EditCustom(record),
            .RightHandImage = Pencil};
}

ListItem AddButton(const char* title, const char* card) {
    // The card for a new entry is made together with the list. The row has no Subject, so it is
    // recognized by its title and action.
    return ListItem::Opens(title, "", ScenarioRegistry::Make(card), "", "", true);
}

}  // namespace

List GetCustomCitiesList() {
    List list{"CUSTOM CITIES"};
    for (CustomCity* city : CustomCityManager::Manager().CustomCityArray) {
        const DataCountry* country = city->Country();
        // CustomRow doesn't go through Opens, so an empty emoji is not replaced by a picture for
        // the title: a city without a known country has none.
        list.ListItemArray.push_back(
            CustomRow(*city, city->Name, country ? EmojiHub::EmojiForCountryCode(country->Code) : ""));
    }
    list.ListItemArray.push_back(AddButton("Add Custom City", "ScenarioCustomCity"));
    return list;
}

List GetCustomPeopleList() {
    List list{"CUSTOM PEOPLE"};
    list.Help = {"Custom People",
                 "Import the names of your contacts or add your friends manually.\n\nCustom people you add here will "
                 "appear as characters randomly in the game!"};
    for (CustomPerson* person : CustomPersonManager::Manager().CustomPersonArray) {
        list.ListItemArray.push_back(
            CustomRow(*person, person->Name.FullName(), EmojiHub::EmojiForCustomPersonGender(person->Gender)));
    }
    list.ListItemArray.push_back(AddButton("Add Custom Person", "ScenarioCustomPerson"));
    // Importing runs an action instead of opening a card, hence Button and not AddButton.
    list.ListItemArray.push_back(Button("Import Contacts", Action::IMPORT_CONTACTS));
    return list;
}

List GetCustomPetsList() {
    List list{"CUSTOM PETS"};
    list.Help = {"Custom Pets",
                 "Add your pets from real life to the game!\n\nCustom pets you add here will appear as characters "
                 "randomly throughout the game!"};
    for (CustomPet* pet : CustomPetManager::Manager().CustomPetArray) {
        list.ListItemArray.push_back(
            CustomRow(*pet, pet->SuperPetName.Name, EmojiHub::EmojiForCustomPersonGender(pet->Gender)));
    }
    list.ListItemArray.push_back(AddButton("Add Custom Pet", "ScenarioCustomPet"));
    return list;
}

// ---- Settings

List GetSettingsList() {
    const GameVars& vars = GameManager::Vars();
    List list{"SETTINGS"};
    // isOn is what the box shows, not necessarily the stored flag. "Light Mode" passes the
    // opposite of SettingDarkMode, so it is ticked while that flag is false, and yet it carries
    // the DARK_MODE action: both titles stand for the same setting.
    const auto add = [&](const char* title, Action action, bool isOn, const char* secondLine) {
        ListItem row = Row(title, action, secondLine, EmojiHub::EmojiForSettingsListItemTitle(title));
        row.ShowCheckBox(isOn);
        list.ListItemArray.push_back(std::move(row));
    };
    add("Bigger Text", Action::BIGGER_TEXT, vars.SettingBiggerText, "Increase log text size");
    add("Boosts", Action::BOOSTS, vars.SettingBoosts, "Show boost opportunities");
    // Cats are at home in the dark.
    if (GameManager::Game == GAME::RUVALEN)
        add("Dark Mode", Action::DARK_MODE, vars.SettingDarkMode, "Change the theme");
    else
        add("Light Mode", Action::DARK_MODE, !vars.SettingDarkMode, "Change the theme");
    // This row and "NPC Masks" come and go with the device and the season, so a row's position in
    // this list says nothing about which setting it is.
    if (GameManager::Inst().Services->HasHaptics())
        add("Haptics", Action::HAPTICS, vars.HapticEffects, "Good vibrations");
    if (HolidayInterface::IsHalloweenSeason())
        add("NPC Masks", Action::NPC_MASKS, vars.SettingThirdPersonMasks, "NPC's can wear masks");
    add("Sound Effects", Action::SOUND_EFFECTS, vars.SoundEffects, "");
    return list;
}

// ---- No row leads to these

List GetChallengesList() {
    ChallengeManager& manager = ChallengeManager::SharedChallengeManager();
    List list{"CHALLENGES"};
    const size_t count = manager.CompletedChallengeArray.size();
    // Only exactly one takes the singular: "0 challenges completed", "1 challenge completed".
    list.Banner = std::to_string(count) + (count == 1 ? " challenge completed" : " challenges completed");
    const auto add = [&list](int id, LIST_ITEM_TAG tag, std::string secondLine) {
        const ChallengeMetadata* challenge = Challenges::GetMetadataForChallenge(id);
        // A challenge without metadata has no name to show and gets no row, though a completed one
        // is still counted in the banner.
        if (!challenge) return;
        const std::string medal = EmojiHub::EmojiMedalForChallenge(id);
        // The challenge's own medal is used only if there is an image for it; otherwise the row
        // gets the general picture for "Challenges".
        list.ListItemArray.push_back(
            Row(challenge->Name, static_cast<int>(Action::CHALLENGE) + id, std::move(secondLine),
                EmojiHub::ImageForEmojiString(medal) ? medal : EmojiHub::EmojiForMenuListItemTitle("Challenges")));
        list.ListItemArray.back().ListItemTag = tag;
    };
    for (const CompletedChallenge& completion : manager.CompletedChallengeArray) {
        // 0 stands for no rank, either because the result was not submitted or because it has no
        // position. Rank 3 gives "Finished 3rd in the world", rank 0 an empty second line.
        const int rank = completion.Submitted ? completion.GlobalPosition : 0;
        add(completion.ChallengeID, LIST_ITEM_TAG::TICK,
            rank ? "Finished " + GameReference::OrdinalStringForInt(rank) + " in the world" : "");
    }
    const Challenge* running = manager.UnfinishedChallenge();
    // Added after the completed ones, and only while there is time left; a challenge that has run
    // out gets no row even if it is unfinished.
    if (running && running->SecondsUntilEnd() > 0) add(running->ChallengeID, LIST_ITEM_TAG::LIVE, "Unfinished");
    return list;
}

List GetLeaderboardsList() {
    // Has a title but no rows.
    return List{"TODAY'S LEADERBOARDS"};
}

}  // namespace Tavrine::MainMenuManager
