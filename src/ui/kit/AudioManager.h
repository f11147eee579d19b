#pragma once

#include <string>

#include "core/Sounds.h"

// The game's sounds, as far as the player wants to hear any. They never wait and never fail aloud.
namespace Tavrine::AudioManager {

void PlaySoundWithIndex(SOUND sound);

// By the name of the clip, as tables and cards keep it: "kv9_sndPetSnakeAngry" or "kv9_sndPetSnakeAngry.aiff".
void PlaySoundWithFileName(const std::string& fileName);

}  // namespace Tavrine::AudioManager
