/*
 * Keeps the list of lives in one dictionary file, with the current slot's number as the key and
 * the encoded records as the value; the lives themselves lie in a folder for each slot. The first
 * call of Manager loads the list and then searches the folders for lives it lacks. A record's
 * place in SlotArray is meant to equal its number, and the next new number is the size of the
 * array, so deleting a life only clears IsLive. New slots, updates and deletions are written at
 * once.
 */
#include "meta/SaveSlotManager.h"

#include <charconv>
#include <ctime>

#include "core/DictionaryFiles.h"
#include "core/GameManager.h"
#include "core/saving/SavedStream.h"
#include "core/text/Time.h"
#include "emoji/MenuEmoji.h"
#include "meta/SaveGameManager.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/life/Life.h"

namespace Tavrine {

static const SavedClass<SaveSlot> saved;

void SaveSlot::Fields(FieldVisitor& visit) {
    visit("IndexZI", IndexZI);
    visit("HeroName", HeroName);
    visit("LastPlayed", LastPlayed);
    visit("IsLive", IsLive);
    visit("Age", Age);
    visit("EmojiScript", EmojiScript);
}

bool SaveSlot::IsCurrentSlot() const {
    return IndexZI == SaveSlotManager::Manager().CurrentSlotIndexZI;
}

std::string SaveSlot::EmojiString() const {
    return EmojiScript ? EmojiScript->EmojiForCurrentState() : EmojiHub::EmojiForSaveSlotMissingEmojiScript();
}

DateTime SaveSlot::LastPlayedHere() const {
    // Breaks the universal time down into local clock fields, which timegm then packs unchanged.
    // Two hours east of Greenwich 18:00 becomes a DateTime that reads 20:00.
    std::time_t moment = TimeFormatter::SafeConvert(LastPlayed).time_since_epoch().count();
    std::tm clock{};
    localtime_r(&moment, &clock);
    return DateTime(std::chrono::seconds(timegm(&clock)));
}

// The clock on the wall in Greenwich.
static DateTime UniversalTime() {
    // The reverse of LastPlayedHere: gmtime_r unpacks the fields of Now() as they are, and mktime
    // reads them as local time. Two hours east, 20:00 becomes 18:00.
    const std::time_t now = TimeFormatter::Now().time_since_epoch().count();
    std::tm clock{};
    gmtime_r(&now, &clock);
    // Lets mktime find out whether summer time applies; gmtime_r has set 0, which would shift
    // summer dates.
    clock.tm_isdst = -1;
    return DateTime(std::chrono::seconds(std::mktime(&clock)));
}

// ---- SaveSlotManager

constexpr const char* FileName = "saveslotarray";

SaveSlotManager& SaveSlotManager::Manager() {
    static SaveSlotManager manager;
    static bool isLoaded = false;
    // The flag is set before loading because FindLostSlots reads lives through SaveGameManager,
    // which looks up the hero's name here. Without that order the loading would start itself again
    // without end.
    if (!std::exchange(isLoaded, true)) manager.LoadData();  // which may ask for the manager
    return manager;
}

std::string SaveSlotManager::FolderOfSlot(int indexZI) {
    return "sg" + std::to_string(indexZI);
}

void SaveSlotManager::LoadData() {
    SlotArray.clear();
    CurrentSlotIndexZI = 0;
    DictionaryFiles::LoadDictionary(FileName, "the list of your lives", [this](const Dictionary& entries) {
        for (const auto& [key, value] : entries) {
            const auto slots = SavedStream::Read<std::vector<SaveSlot*>>(value, &objects);
            const int current = std::atoi(key.c_str());
            // The next life's slot has no record before its first save.
            if (slots.empty() || current < 0 || current > static_cast<int>(slots.size()))
                throw SavedStream::Damaged("no such slot");
            // Taken over only after the check, so a refused entry leaves the list as it was.
            SlotArray = slots;
            CurrentSlotIndexZI = current;
        }
    });
    FindLostSlots();
}

// A life that the list doesn't know, because the list was damaged, is still there. Its slot may not be taken for an
// empty one and written over.
void SaveSlotManager::FindLostSlots() {
    // Fixed before the loop, as the array grows in it. With 2 known records and a folder sg4,
    // records 2, 3 and 4 are made; if sg3 turns up afterwards, it is still examined and fills its
    // record.
    const int known = static_cast<int>(SlotArray.size());
    for (const std::string& folder : SavedFiles::Folders()) {
        int index = -1;
        if (folder.substr(0, 2) == "sg") std::from_chars(folder.data() + 2, folder.data() + folder.size(), index);
        // A name without a number leaves -1 and is skipped here. The upper bound limits how many
        // records one odd folder can add.
        if (index < known || index > 9999 || SavedFiles::List(folder).empty()) continue;
        while (static_cast<int>(SlotArray.size()) <= index) {
            SlotArray.push_back(objects.Make<SaveSlot>());
            SlotArray.back()->IndexZI = static_cast<int>(SlotArray.size()) - 1;
        }
        const auto life = SaveGameManager::GetSavedLifeInSlot(index);
        // The record stays, not live, so that the number of an unreadable life isn't given to a
        // new one.
        if (!life || !life->Hero) continue;
        SlotArray[index]->IsLive = true;
        Describe(*SlotArray[index], *life->Hero);
        if (!known) CurrentSlotIndexZI = index;
    }
    if (static_cast<int>(SlotArray.size()) > known) SaveData();
}

void SaveSlotManager::SaveData() {
    // LoadData refuses an empty list, so none is written.
    if (SlotArray.empty()) return;
    DictionaryFiles::SaveDictionary({{std::to_string(CurrentSlotIndexZI), SavedStream::Write(SlotArray)}}, FileName);
}

SaveSlot* SaveSlotManager::GetSlotForIndex(int index) const {
    for (SaveSlot* slot : SlotArray) {
        if (slot->IndexZI == index) return slot;
    }
    return nullptr;
}

std::vector<SaveSlot*> SaveSlotManager::GetAllLiveSlots() const {
    std::vector<SaveSlot*> live;
    for (SaveSlot* slot : SlotArray) {
        if (slot->IsLive) live.push_back(slot);
    }
    std::stable_sort(live.begin(), live.end(), [](const SaveSlot* one, const SaveSlot* other) {
        return one->LastPlayedHere() > other->LastPlayedHere();
    });
    return live;
}

void SaveSlotManager::SetupNewSlot() {
    // One past the last record, which LoadData accepts as current. Until a save makes the record,
    // a second call gives the same number.
    CurrentSlotIndexZI = static_cast<int>(SlotArray.size());
    SaveData();
}

void SaveSlotManager::Describe(SaveSlot& slot, const SimSuperPet& hero) {
    slot.HeroName = hero.Name.Name;
    slot.LastPlayed = TimeFormatter::SetDateString(UniversalTime());
    // A new script is made only when the look has changed, so repeated saves with the same face
    // reuse the object.
    const std::string look = hero.EmojiScript ? hero.EmojiScript->GetData() : "";
    if (look.empty())
        slot.EmojiScript = nullptr;
    else if (!slot.EmojiScript || slot.EmojiScript->GetData() != look)
        slot.EmojiScript = objects.Make<SuperPetEmojiScript>(look);
}

void SaveSlotManager::UpdateSlotWithSuperPet(int slotIndexZI, const SimSuperPet& hero) {
    SaveSlot* slot = GetSlotForIndex(slotIndexZI);
    if (!slot) {
        slot = objects.Make<SaveSlot>();
        slot->IndexZI = slotIndexZI;
        SlotArray.push_back(slot);
    }
    slot->IsLive = true;  // the life of which the record was found may have been lost
    Describe(*slot, hero);
    SaveData();
}

void SaveSlotManager::DeleteSlotIndex(int indexZI) {
    // The files are removed even if the slot has no record.
    if (SaveSlot* slot = GetSlotForIndex(indexZI)) slot->IsLive = false;
    const std::string folder = FolderOfSlot(indexZI);
    for (const std::string& name : SavedFiles::List(folder)) SavedFiles::Remove(folder + "/" + name);
    SaveData();
}

void SaveSlotManager::ConfirmSwitchToSlotIndex(int indexZI) {
    const SaveSlot* slot = GetSlotForIndex(indexZI);
    if (!slot) return;
    GameManager::Inst().Screen->ShowAlert(
        {.Title = "Confirm",
         .Message = "Are you sure you want to load your saved life as " + slot->HeroName + "?",
         .Buttons = {"Load " + slot->HeroName, "Cancel"},
         .Answered = [indexZI](int button) {
             if (button == 0) GameManager::Inst().SwitchToSaveSlot(indexZI);
         }});
}

void SaveSlotManager::ConfirmDeleteSlotIndex(int indexZI) {
    const SaveSlot* slot = GetSlotForIndex(indexZI);
    if (!slot) return;
    GameManager::Inst().Screen->ShowAlert(
        {.Title = "Confirm",
         .Message = "Are you sure you want to delete your saved life of " + slot->HeroName + "?",
         .Buttons = {"Delete " + slot->HeroName, "Cancel"},
         .Answered = [this, indexZI](int button) {
             // Button 0 is the first of Buttons; any other answer leaves the life alone.
             if (button != 0) return;
             DeleteSlotIndex(indexZI);
             GameManager::Inst().Screen->RefreshLists();
         }});
}

}  // namespace Tavrine
