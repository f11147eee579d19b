#pragma once

#include <memory>
#include <string>
#include <vector>

namespace Tavrine {

class Life;

// Keeps the life being lived on the disk: as it is now, as it was after each of the last twenty age-ups (for
// the time machine), and as it began (to live it again). The files lie in the folder of the life's save slot.
namespace SaveGameManager {

// Saves the current life at the end of this frame, into the slot that is current now. With
// `startingLifeState` also as the beginning of the life.
void SaveCurrentLifeAndIsStartingLifeState(bool startingLifeState);

// The player pressed "Save Life": saves at once and tells whether it is on the disk.
bool SaveCurrentLifeNow();

// Goes on with what this player had read when a life was last saved; without a good file, as somebody who has read
// nothing. Every save keeps it together with the life.
void RecallReadTexts();

// Called at the end of every frame, and by simulated lives after every step: encodes the saves that were
// asked for. Tells the player when one of their files was damaged or could not be written.
void FinishFrame();

// The player wants to leave. False when something can't be written: then the player is told what leaving costs, and
// the next time it is true.
bool MayQuit();

// Each is null when there is no such file or it can't be read. The caller runs Life::SetupFromSavedState.
std::shared_ptr<Life> GetSavedLife();
std::shared_ptr<Life> GetSavedLifeInSlot(int slotIndexZI);
std::shared_ptr<Life> GetTimeMachineSavedLifeForHeroAge(int heroAge);
std::shared_ptr<Life> GetRepeatLife();

// The names of its save, its beginning and its last three quarters, whether they exist or not.
std::vector<std::string> LatestFilesOfCurrentLife();

// Quick enough for every refresh of the main screen: looks at the folder only.
bool HasTimeMachineSavedLifeForHeroAge(int heroAge);

}  // namespace SaveGameManager
}  // namespace Tavrine
