#pragma once

#include <string>

namespace Tavrine {

enum class BOOST_ATTRIBUTE;

// The names of the pictures beside the hero's stats. Each value, from 0 to 100, has its own face or weather.
namespace EmojiHub {

std::string EmojiForHappiness(float value);
std::string EmojiForHealth(float value);
std::string EmojiForAppearance(float value);
std::string EmojiForLove(float value);

std::string EmojiForAttribute(BOOST_ATTRIBUTE attribute);  // on the card that offers to lift it

// ---- Nothing in the game asks for this today

std::string EmojiForIntelligence(float value);
std::string EmojiForRespect(float value);
std::string EmojiForAttention(float value);

}  // namespace EmojiHub
}  // namespace Tavrine
