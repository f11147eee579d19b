/*
 * Turns whole numbers into grouped digits, words or ordinals, and decimals into their shortest
 * text. The word forms cover 1 to 9 and hand other numbers to the digit forms, which go through
 * NumberGroupingStringForAmount.
 */
#include "core/text/Numbers.h"

#include <charconv>

namespace Tavrine::GameReference {

std::string NumberGroupingStringForAmount(int64_t amount) {
    std::string text = std::to_string(amount);
    const int digitsFrom = amount < 0 ? 1 : 0;
    // Works from the right so that the places still to come stay valid, and stops short of the
    // sign: -123456 gets its comma at 4, and 1 is no longer above digitsFrom.
    for (int at = static_cast<int>(text.size()) - 3; at > digitsFrom; at -= 3) text.insert(at, ",");
    return text;
}

std::string LonghandStringForAmount(int amount) {
    static constexpr const char* WORDS[] = {"one", "two", "three", "four", "five", "six", "seven", "eight", "nine"};
    return amount >= 1 && amount <= 9 ? WORDS[amount - 1] : NumberGroupingStringForAmount(amount);
}

std::string OrdinalStringForInt(int number) {
    static constexpr const char* ENDINGS[] = {"th", "st", "nd", "rd"};
    // 11 to 13 take "th" in every hundred: 112 / 10 % 10 is 1, while 22 gives "22nd".
    const bool teen = number / 10 % 10 == 1;
    const int last = number % 10;
    return NumberGroupingStringForAmount(number) + ENDINGS[!teen && last >= 1 && last <= 3 ? last : 0];
}

// ---- Nothing in the game asks for this today

std::string ShortestStringForValueWithFractionDigits(double value, int digits) {
    const double scale = std::pow(10.0, std::clamp(digits, 0, 9));
    const double rounded = std::nearbyint(value * scale) / scale;
    char text[400];
    // A rounded -0.0 is replaced so that no "-0" appears.
    const auto end = std::to_chars(text, text + sizeof text, rounded == 0 ? 0.0 : rounded, std::chars_format::fixed);
    return std::string(text, end.ptr);
}

std::string PercentStringForValueWithFractionDigits(float value, int digits) {
    return ShortestStringForValueWithFractionDigits(value, digits) + "%";
}

std::string LonghandOrdinalStringForInt(int number) {
    static constexpr const char* WORDS[] = {"first", "second",  "third",  "fourth", "fifth",
                                            "sixth", "seventh", "eighth", "ninth"};
    return number >= 1 && number <= 9 ? WORDS[number - 1] : OrdinalStringForInt(number);
}

}  // namespace Tavrine::GameReference
