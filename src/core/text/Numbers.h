#pragma once

#include <cstdint>
#include <string>

// Numbers as the player reads them, in English whatever the desktop's language is.
namespace Tavrine::GameReference {

std::string NumberGroupingStringForAmount(int64_t amount);  // "1,234"
std::string LonghandStringForAmount(int amount);            // "three", "12"
std::string OrdinalStringForInt(int number);                // "3rd"

// ---- Nothing in the game asks for this today

std::string PercentStringForValueWithFractionDigits(float value, int digits);  // 12.5 is "12.5%"
std::string LonghandOrdinalStringForInt(int number);                           // "third", "12th"

// At most so many decimals, halves to the even neighbour, and no zeros at the end: 2.50 is "2.5".
std::string ShortestStringForValueWithFractionDigits(double value, int digits);

}  // namespace Tavrine::GameReference
