#pragma once

#include <string>
#include <string_view>

namespace Tavrine {

struct DataAnimal;

// The pictures of cards and of the rows that open them.
namespace EmojiHub {

std::string EmojiForScenarioClassName(std::string_view className);
std::string EmojiForListItemTitle(std::string_view title);

// For cards that know better than their class name what they are about.
std::string EmojiForAnimal(const DataAnimal& animal);
std::string EmojiForHeroDisciplineWithScore(int score);  // 1 is a frown, 5 a curse
std::string EmojiForLeftInCarHot();
std::string EmojiForLeftInCarCold();
std::string EmojiForAggressiveDog();
std::string EmojiForAggressiveCat();
std::string EmojiForAttackDog();
std::string EmojiForAttackCat();

// ---- Nothing in the game asks for this today

std::string EmojiForLostAnimal();

}  // namespace EmojiHub
}  // namespace Tavrine
