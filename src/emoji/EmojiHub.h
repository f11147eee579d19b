#pragma once

#include <string>
#include <string_view>

#include "core/Types.h"

namespace Tavrine {

class SimCar;
class SimGhost;
class SimHouse;
class SimPerson;
class SimPet;
class SimSuperPet;
struct DataTrick;

// The names of the small pictures that stand beside everything in the game. An empty name: no picture.
namespace EmojiHub {

// ---- Persons and animals: their faces

std::string EmojiForPersonAndShowSkullAfterDeath(const SimPerson& person, bool showSkull);
std::string EmojiForSuperPetAndShowSkullAfterDeathAndIsLocationUnknown(const SimSuperPet& animal, bool showSkull,
                                                                       bool unknownLocation);
std::string EmojiForPetAndShowSkullAfterDeathAndIsLocationUnknown(const SimPet& pet, bool showSkull,
                                                                  bool unknownLocation);
std::string EmojiForGhost(const SimGhost& ghost);
std::string EmojiForDeath();

// ---- Places and things

std::string EmojiForHabitat(HABITAT habitat);
std::string EmojiForHouse(const SimHouse* house);
std::string EmojiForCar(const SimCar& car);
std::string EmojiForTrick(const DataTrick& trick);

// ---- Cards and rows, by their names

std::string EmojiForScenarioClassName(std::string_view className);
std::string EmojiForListItemTitle(std::string_view title);
std::string EmojiForMenuListItemTitle(std::string_view title);

}  // namespace EmojiHub
}  // namespace Tavrine
