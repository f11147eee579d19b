#pragma once

#include <string>

namespace Tavrine {

class SimPerson;
class SimSuperPet;

// The names of pictures that are faces. Whoever has none yet gets one when it is first shown.
namespace EmojiHub {

std::string EmojiForPersonAndShowSkullAfterDeath(const SimPerson& person, bool showSkull);
std::string EmojiForSuperPetAndShowSkullAfterDeathAndIsLocationUnknown(const SimSuperPet& animal, bool showSkull,
                                                                       bool unknownLocation);

}  // namespace EmojiHub
}  // namespace Tavrine
