#pragma once

#include <string>

// What differs between the two editions of the game, and what a first life is spared.
namespace Tavrine {

class SimSuperPet;

namespace GameReference {

std::string AppName();  // "Ruvalen" or "Mivessa"

// The player's first life goes without the crudest words.
bool KeepItClean();

// What goes along when an animal is sent to a friend's kennel.
std::string GetKennelPrepopulatedStringWithSuperPet(const SimSuperPet& animal);

}  // namespace GameReference
}  // namespace Tavrine
