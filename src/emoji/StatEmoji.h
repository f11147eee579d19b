#pragma once

#include <string>

// The names of the pictures beside the hero's stats. Each value, from 0 to 100, has its own face or weather.
namespace Tavrine::EmojiHub {

std::string EmojiForHappiness(float value);
std::string EmojiForHealth(float value);
std::string EmojiForAppearance(float value);
std::string EmojiForLove(float value);

}  // namespace Tavrine::EmojiHub
