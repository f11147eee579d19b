#pragma once

#include <string>

namespace Tavrine {

class SimGhost;
class SimPerson;
class SimSuperPet;

// The names of pictures that are faces. Whoever has none yet gets one when it is first shown.
namespace EmojiHub {

std::string EmojiForPersonAndShowSkullAfterDeath(const SimPerson& person, bool showSkull);
std::string EmojiForSuperPetAndShowSkullAfterDeathAndIsLocationUnknown(const SimSuperPet& animal, bool showSkull,
                                                                       bool unknownLocation);
std::string EmojiForGhost(const SimGhost& ghost);

}  // namespace EmojiHub
}  // namespace Tavrine
