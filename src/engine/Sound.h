#pragma once

#include <string>

// One output for all sounds. It opens with the first sound; without a sound device the game is silent and goes on, and
// looks for one again later, and ever less often.
namespace Tavrine::Engine::Sound {

// Plays the clip of that name from the resources, over whatever sounds already: Play("bark2") is sounds/bark2.wav.
void Play(const std::string& clip);
bool IsSounding();  // anything at all
void LoseDevice();  // it has gone, or its server has: the next sound looks for another one
void Close();       // waits a second at most, whatever the server does

}  // namespace Tavrine::Engine::Sound
