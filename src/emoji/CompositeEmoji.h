#pragma once

#include <cstdint>
#include <string>

#include "data/Things.h"
#include "engine/Picture.h"

// Emoji that are put together from others. Their names say what of, so a name can be passed on and saved like any other.
namespace Tavrine::EmojiHub {

enum class SPORT { FOOTBALL = 1, BASKETBALL = 2, BASEBALL = 3, HOCKEY = 4, SOCCER = 5, RUGBY = 6, VOLLEYBALL = 7 };

std::string EmojiForMissingPet(const std::string& petEmoji);  // the animal, faint, with a question mark

// Null when the name is not one of these, or makes no sense.
Engine::PicturePtr CompositeImageForEmojiString(const std::string& name);

// ---- Nothing in the game asks for this today

std::string EmojiForAccessoryCompositeWithTypeIndex(ACCESSORY type, int index);  // on a face without features

// The colours are 0xRRGGBB. The metal of a championship's ring is "gold", "silver" or "bronze".
std::string EmojiForSportsTeam(SPORT sport, uint32_t primary, uint32_t secondary);
std::string EmojiForSportsTeamRing(SPORT sport, uint32_t primary, uint32_t secondary, const std::string& metal);

}  // namespace Tavrine::EmojiHub
