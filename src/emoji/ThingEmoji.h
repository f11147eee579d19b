#pragma once

#include <string>

#include "core/Types.h"

namespace Tavrine {

class SimCar;
class SimHouse;
class SimPet;
struct DataAlcohol;
struct DataHeirloom;
struct DataTrick;

// The pictures of places, possessions, small pets and tricks.
namespace EmojiHub {

std::string EmojiForDeath();
std::string EmojiForPetAndShowSkullAfterDeathAndIsLocationUnknown(const SimPet& pet, bool showSkull,
                                                                  bool unknownLocation);
std::string EmojiForHabitat(HABITAT habitat);
std::string EmojiForHouse(const SimHouse* house);
std::string EmojiForCar(const SimCar& car);
std::string EmojiForHeirloom(const DataHeirloom& heirloom);
std::string EmojiForTrick(const DataTrick& trick);

// ---- Nothing in the game asks for this today

std::string EmojiForAlcohol(const DataAlcohol& drink);

}  // namespace EmojiHub
}  // namespace Tavrine
