#include "meta/SaveGameManager.h"

#include <charconv>
#include <set>

#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "core/saving/SavedFiles.h"
#include "core/saving/SavedStream.h"
#include "core/text/English.h"
#include "data/TextMemory.h"
#include "engine/Log.h"
#include "meta/SaveSlotManager.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"

namespace Tavrine::SaveGameManager {

namespace {

// What the player has read, in whichever life.
constexpr const char* ReadTexts = "read-texts.data";

// How many age-ups the time machine reaches back.
constexpr int KeptAgeUps = 20;

// A save is asked for in the middle of things, when the hero may not even have a face yet. It waits for the end of the
// frame, but goes to the slot that was current.
struct Request {
    std::shared_ptr<Tavrine::Life> Life;
    int Slot;
    bool StartingLifeState;
};
std::vector<Request> requests;

// The player has been told what quitting costs, and nothing could be written since.
bool isWarned = false;

std::string LifeFile(int slot) {
    return SaveSlotManager::FolderOfSlot(slot) + "/savedLife.data";
}
std::string StartFile(int slot) {
    return SaveSlotManager::FolderOfSlot(slot) + "/savedLife-start.data";
}
std::string AgeFile(int slot, int age) {
    return SaveSlotManager::FolderOfSlot(slot) + "/savedLife-age" + std::to_string(age) + ".data";
}

// The ages of which a slot has a snapshot, the highest first.
std::set<int, std::greater<>> AgesInSlot(int slot) {
    std::set<int, std::greater<>> ages;
    const std::string folder = SaveSlotManager::FolderOfSlot(slot);
    for (const std::string& name : SavedFiles::List(folder)) {
        int age = 0;
        constexpr std::string_view start = "savedLife-age";
        if (name.starts_with(start)) std::from_chars(name.data() + start.size(), name.data() + name.size(), age);
        if (folder + "/" + name == AgeFile(slot, age)) ages.insert(age);
    }
    return ages;
}

// Forgets the snapshots of a slot whose age doesn't please.
template <class IsKept>
void RemoveAges(int slot, IsKept isKept) {
    for (const int age : AgesInSlot(slot)) {
        if (!isKept(age)) SavedFiles::Remove(AgeFile(slot, age));
    }
}

// "Brenda's life", as far as her name is known.
std::string LifeInSlot(int slot) {
    const SaveSlot* record = SaveSlotManager::Manager().GetSlotForIndex(slot);
    return record && !record->HeroName.empty() ? GameReference::AddPossessionToNameString(record->HeroName) + " life"
                                               : "one of your lives";
}

void Save(const Request& request) {
    const auto& [life, slot, startingLifeState] = request;
    if (!life->Hero) return;
    const int age = life->Hero->Age;
    if (startingLifeState) RemoveAges(slot, [&](int kept) { return kept == life->LifeLog.AgeAtLogStart; });
    std::vector<std::string> copies;
    if (life->Hero->Alive) copies.push_back(AgeFile(slot, age));
    if (startingLifeState) copies.push_back(StartFile(slot));
    SavedFiles::Write(LifeFile(slot), SavedStream::WriteGraph(*life), copies);
    RemoveAges(slot, [&](int kept) { return kept >= age - KeptAgeUps; });
    SaveSlotManager::Manager().UpdateSlotWithSuperPet(slot, *life->Hero);
}

void SaveRequested() {
    if (requests.empty()) return;
    SavedFiles::Write(ReadTexts, SavedStream::Write(TextMemory::Texts()));
    for (const Request& request : std::exchange(requests, {})) {
        try {
            Save(request);
        } catch (const std::exception& error) {
            Log::Error(std::string("The life can't be saved: ") + error.what());
            GameManager::Inst().Services->SendEmail(error.what(), "Save Game Exception");
        }
    }
}

// The makers hear of a damaged file under the name of the `cause`. `title` and `copies` are as in SavedFiles::Read.
std::shared_ptr<Life> Read(const std::string& name, const char* cause, const std::string& title,
                           const std::vector<std::string>& copies = {}) {
    SaveRequested();
    std::shared_ptr<Life> life;
    const auto decode = [&life](std::string_view bytes) {
        auto read = std::make_shared<Life>();
        SavedStream::ReadGraph(bytes, *read, read->Objects);
        life = std::move(read);
    };
    const SavedFiles::Outcome outcome = SavedFiles::Read(name, title, decode, copies);
    if (outcome == SavedFiles::Outcome::PREVIOUS || outcome == SavedFiles::Outcome::LOST) {
        GameManager::Inst().Services->SendEmail("The file " + name + " can't be read.", cause);
    }
    return life;
}

int CurrentSlot() {
    return SaveSlotManager::Manager().CurrentSlotIndexZI;
}

}  // namespace

void SaveCurrentLifeAndIsStartingLifeState(bool startingLifeState) {
    const auto& life = GameManager::Inst().Life;
    if (!life) return;
    const int slot = CurrentSlot();
    for (Request& request : requests) {
        if (request.Life == life && request.Slot == slot) {
            request.StartingLifeState |= startingLifeState;
            return;
        }
    }
    requests.push_back({life, slot, startingLifeState});
}

bool SaveCurrentLifeNow() {
    if (!GameManager::Inst().Life) return false;
    SaveCurrentLifeAndIsStartingLifeState(false);
    SaveRequested();
    return SavedFiles::Finish();
}

void RecallReadTexts() {
    TextMemory::Begin();
    SavedFiles::Read(ReadTexts, "",
                     [](std::string_view bytes) { TextMemory::Begin(SavedStream::Read<std::vector<int>>(bytes)); });
}

void FinishFrame() {
    SaveRequested();
    SavedFiles::Commit();
    if (SavedFiles::Problem().empty()) isWarned = false;
    if (GameManager::Inst().Screen->IsShowingAlert()) return;
    std::string message;  // in one alert: a second one would take its place
    for (const std::string& notice : SavedFiles::TakeNotices()) message += (message.empty() ? "" : "\n\n") + notice;
    if (message.empty()) return;
    GameManager::Inst().Screen->ShowAlert({.Title = "Saved Lives", .Message = message});
    if (!SavedFiles::Problem().empty()) GameManager::Inst().Services->SendEmail(message, "Save Game Exception");
}

bool MayQuit() {
    FinishFrame();
    if (SavedFiles::Finish() || std::exchange(isWarned, true)) return true;
    SavedFiles::TakeNotices();  // the same, if it is news
    GameManager::Inst().Screen->ShowAlert(
        {.Title = "Saved Lives",
         .Message = SavedFiles::Problem() + "\n\nTo quit all the same, close the window again."});
    return false;
}

std::shared_ptr<Life> GetSavedLife() {
    return GetSavedLifeInSlot(CurrentSlot());
}
// The snapshots of the time machine are copies as good as any.
std::shared_ptr<Life> GetSavedLifeInSlot(int slotIndexZI) {
    std::vector<std::string> snapshots;
    for (const int age : AgesInSlot(slotIndexZI)) snapshots.push_back(AgeFile(slotIndexZI, age));
    return Read(LifeFile(slotIndexZI), "Get Saved Life Exception", LifeInSlot(slotIndexZI), snapshots);
}
std::shared_ptr<Life> GetTimeMachineSavedLifeForHeroAge(int heroAge) {
    return Read(AgeFile(CurrentSlot(), heroAge), "Orphaned Files Exception",
                "an earlier time of " + LifeInSlot(CurrentSlot()));
}
std::shared_ptr<Life> GetRepeatLife() {
    return Read(StartFile(CurrentSlot()), "Repeat Life Exception", "the beginning of " + LifeInSlot(CurrentSlot()));
}

std::vector<std::string> LatestFilesOfCurrentLife() {
    const SimSuperPetHero* hero = GameManager::Hero();
    if (!hero) return {};
    std::vector<std::string> names = {LifeFile(CurrentSlot()), StartFile(CurrentSlot())};
    for (int age = hero->Age - 2; age <= hero->Age; age++) names.push_back(AgeFile(CurrentSlot(), age));
    return names;
}

bool HasTimeMachineSavedLifeForHeroAge(int heroAge) {
    return SavedFiles::Exists(AgeFile(CurrentSlot(), heroAge));
}

}  // namespace Tavrine::SaveGameManager
