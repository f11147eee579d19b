#pragma once

#include <string>
#include <vector>

#include "core/saving/Pool.h"
#include "core/saving/Saved.h"
#include "core/text/Time.h"

namespace Tavrine {

class SimSuperPet;
class SuperPetEmojiScript;

// One life in progress, as the list of lives shows it. A deleted one keeps its record, so that its number is
// never given out again.
class SaveSlot : public Saved {
public:
    const char* SavedType() const override { return "SaveSlot"; }
    void Fields(FieldVisitor& visit) override;

    int IndexZI = 0;  // its files lie in the folder "sg" + this number
    std::string HeroName;
    std::string LastPlayed;  // in universal time
    bool IsLive = false;
    int Age = 0;
    SuperPetEmojiScript* EmojiScript = nullptr;  // may be missing

    bool IsCurrentSlot() const;
    std::string EmojiString() const;
    DateTime LastPlayedHere() const;  // on the player's own clock
};

// Knows which lives are in progress and which of them is being played.
class SaveSlotManager {
public:
    static SaveSlotManager& Manager();

    std::vector<SaveSlot*> SlotArray;  // deleted ones included, in order of creation
    int CurrentSlotIndexZI = 0;

    // The next custom life gets a slot of its own. Whoever uses it, or gives up making a life, clears it.
    bool WillSetUpNewSlotForNextNewLife = false;

    void LoadData();
    void SaveData();

    SaveSlot* GetSlotForIndex(int index) const;      // may be null
    std::vector<SaveSlot*> GetAllLiveSlots() const;  // the last played one first

    // Makes a number current that no life has had. Its first save makes the record.
    void SetupNewSlot();

    // Notes the hero's name and face and the time. The slot is the one that the save went to.
    void UpdateSlotWithSuperPet(int slotIndexZI, const SimSuperPet& hero);

    void DeleteSlotIndex(int indexZI);

    // Both ask the player first.
    void ConfirmSwitchToSlotIndex(int indexZI);
    void ConfirmDeleteSlotIndex(int indexZI);

    static std::string FolderOfSlot(int indexZI);

private:
    SaveSlotManager() = default;
    void FindLostSlots();
    void Describe(SaveSlot& slot, const SimSuperPet& hero);

    Pool objects;
};

}  // namespace Tavrine
