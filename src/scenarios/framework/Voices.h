#pragma once

#include <string>

#include "world/animals/AnyAnimal.h"

namespace Tavrine {
class SimPerson;
}

// How others sound: clips for a card's CustomSoundFileName. Empty for those who have no voice for it.
namespace Tavrine::Voices {

std::string Angry(AnyAnimal animal);
std::string Attacking(AnyAnimal animal);
std::string Hurt(AnyAnimal animal);
std::string Friendly(AnyAnimal animal);
std::string Angry(const SimPerson& person);  // "Stop!"

}  // namespace Tavrine::Voices
