#pragma once

#include <string>

#include "core/Sounds.h"

// The game's sounds, as far as the player wants to hear any. They never wait and never fail aloud. Different
// clips sound together, but the one that was played last is not started again while there is something to hear.
namespace Tavrine::AudioManager {

std::string ClipOf(SOUND sound);  // empty for none; a wound sounds like the hero

// False when the sound was left out.
bool PlaySoundWithIndex(SOUND sound);

// By the name of the clip, as tables and cards keep it: "kv9_sndPetSnakeAngry" or "kv9_sndPetSnakeAngry.aiff".
bool PlaySoundWithFileName(const std::string& fileName);

}  // namespace Tavrine::AudioManager
