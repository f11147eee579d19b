#pragma once

#include <string>

// Numbers as the player reads them, in English whatever the desktop's language is.
namespace Tavrine::GameReference {

std::string NumberGroupingStringForAmount(int amount);  // "1,234"
std::string PercentStringForValueWithFractionDigits(float value, int digits);  // 12.5 is "12.5%"
std::string LonghandStringForAmount(int amount);         // "three", "12"
std::string OrdinalStringForInt(int number);             // "3rd"
std::string LonghandOrdinalStringForInt(int number);     // "third", "12th"

}  // namespace Tavrine::GameReference
