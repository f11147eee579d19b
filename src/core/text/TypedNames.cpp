/*
 * Screens names while they are typed and shapes them afterwards, working on decoded characters so
 * that limits count characters. ShouldAllowChange checks that SanitizeString would change nothing.
 * The name and city rules go through the same stages: drop the beginning, thin out repeated
 * separators, let one kind win, set the capitals, trim. The order matters, since the capitals
 * depend on which separators are left.
 */
#include "core/text/TypedNames.h"

#include <algorithm>

#include "core/text/Letters.h"

namespace Tavrine::GameReference {

namespace {

using Letters::IsDigit;
using Letters::IsLetter;

constexpr char32_t RIGHT_QUOTE = U'\u2019', LEFT_QUOTE = U'\u2018';

void Remove(std::u32string& text, std::u32string_view unwanted) {
    std::erase_if(text, [&](char32_t character) { return unwanted.find(character) != unwanted.npos; });
}

void KeepFirst(std::u32string& text, char32_t separator, int count = 1) {
    // count drops only at a match, thanks to the &&, so the first `count` separators stay; 0
    // removes them all.
    std::erase_if(text, [&](char32_t character) { return character == separator && count-- <= 0; });
}

bool Has(const std::u32string& text, char32_t character) {
    return text.find(character) != text.npos;
}

// The part of a name before its first letter, or before its first digit where one may begin it.
void DropBeginning(std::u32string& text, bool digitMayBegin) {
    // The last character is never dropped, so "123" leaves "3" where a digit may not begin, and an
    // empty text stays empty.
    size_t first = 0;
    while (first + 1 < text.size() && !IsLetter(text[first]) && !(digitMayBegin && IsDigit(text[first]))) first++;
    text.erase(0, first);
}

void CapitalizeFirstOnly(std::u32string& text) {
    for (size_t i = 0; i < text.size(); i++) text[i] = i == 0 ? Letters::ToUpper(text[i]) : Letters::ToLower(text[i]);
}

// All but the s of "Ann's".
void CapitalizeAfterSeparators(std::u32string& text) {
    static const std::u32string separators = {U' ', U'-', U'.', RIGHT_QUOTE, U'\''};
    const bool isPossessive = text.ends_with(U"'s") || text.ends_with(U"\u2019s");
    // Stops one earlier for a possessive: in "ann's" the apostrophe is at 3 and the loop ends at
    // 2, while "o'brien" gets its B.
    for (size_t i = 0; i + 1 + isPossessive < text.size(); i++)
        if (Has(separators, text[i])) text[i + 1] = Letters::ToUpper(text[i + 1]);
}

std::string Trimmed(const std::u32string& text) {
    const auto isBlank = [](char32_t character) { return character <= ' ' || character == 0xA0; };
    size_t first = 0, end = text.size();
    while (first < end && isBlank(text[first])) first++;
    while (end > first && isBlank(text[end - 1])) end--;
    return Letters::Encode(std::u32string_view(text).substr(first, end - first));
}

}  // namespace

std::string SanitizeString(std::string_view text, bool allowSpace, int characterLimit, bool allowNumbers,
                           int allowedSpaces) {
    std::u32string result = Letters::Decode(text);
    // True removes the character. With numbers allowed, letters of any script and "_" pass;
    // without them, the letters that pass are ASCII ones and those from U+00C0 to U+017F.
    std::erase_if(result, [&](char32_t character) {
        if (character == ' ') return !allowSpace;
        if (character == '^' || character == '.' || character == '-') return false;
        if (character >= 0xC0 && character <= 0x17F) return false;
        if (allowNumbers) return !IsLetter(character) && !IsDigit(character) && character != '_';
        return character >= 0x80 || !IsLetter(character);
    });
    if (allowedSpaces >= 0) KeepFirst(result, ' ', allowedSpaces);
    return static_cast<int64_t>(result.size()) > characterLimit ? std::string() : Letters::Encode(result);
}

bool ShouldAllowChange(std::string_view newString, int characterLimit, int numberOfAllowedSpaces, bool allowNumbers) {
    return SanitizeString(newString, numberOfAllowedSpaces > 0, characterLimit, allowNumbers, numberOfAllowedSpaces) ==
           newString;
}

bool IsShortened(std::string_view text, std::string_view before) {
    const std::u32string now = Letters::Decode(text), earlier = Letters::Decode(before);
    const size_t same = std::ranges::mismatch(now, earlier).in1 - now.begin();
    // The text must be a beginning and an end of the earlier one: "Mann" from "Maryann" is "Ma"
    // and "nn". The size check keeps the two from overlapping, as "aaa" against "aa" would.
    return now.size() <= earlier.size() && earlier.ends_with(now.substr(same));
}

bool HasLetter(std::string_view text) {
    return std::ranges::any_of(Letters::Decode(text), IsLetter);
}

std::string ShouldAllowFinalEdit(std::string_view input, std::string_view beforeEdit) {
    return std::string(HasLetter(input) ? input : beforeEdit);
}

std::string ForceNameRulesInString(std::string_view text, NameRules overrides) {
    const bool shape = !overrides.OverrideCapitalizationAndPunctuationRules;
    std::u32string name = Letters::Decode(text);
    DropBeginning(name, overrides.OverrideNumberAtBeginning);
    if (!overrides.OverrideSpaceRemoval) KeepFirst(name, ' ');
    if (shape)
        for (const char32_t separator : {U'-', U'.', U'\'', RIGHT_QUOTE, LEFT_QUOTE}) KeepFirst(name, separator);

    // One kind of separator stays: the hyphen before the blank, the blank before the apostrophes.
    if (Has(name, '-')) {
        Remove(name, U" ");
        if (shape) Remove(name, U"'\u2019\u2018");
    }
    // The dot is in none of these lists, so "St. John" keeps both its dot and its blank.
    if (Has(name, ' ') && shape) Remove(name, U"-'\u2019\u2018");
    for (const char32_t quote : {U'\'', RIGHT_QUOTE, LEFT_QUOTE}) {
        if (!Has(name, quote)) continue;
        // With shape on, the step above has already taken the quotes out of any name with a blank,
        // so this matters only when shape is off.
        if (!overrides.OverrideSpaceRemoval) Remove(name, U" ");
        if (!shape) continue;
        std::u32string others = U"-'\u2019\u2018";
        std::erase(others, quote);
        Remove(name, others);
    }

    if (shape) {
        if (!name.empty() && !IsDigit(name[0])) CapitalizeFirstOnly(name);
        CapitalizeAfterSeparators(name);
    }
    return Trimmed(name);
}

std::string ForceCapitalizeFirstCharacterAfterMcInString(std::string_view text) {
    // Looks for this exact case, which the name rules produce from "MCDONALD"; only the first "Mc"
    // counts.
    const size_t mc = text.find("Mc");
    if (mc == text.npos || mc + 2 >= text.size()) return std::string(text);
    return std::string(text.substr(0, mc + 2)) + Letters::WithFirstUpper(text.substr(mc + 2));
}

std::string ForceCityRulesInString(std::string_view text) {
    std::u32string city = Letters::Decode(text);
    DropBeginning(city, false);
    KeepFirst(city, ' ', 2);
    for (const char32_t separator : {U'-', U'.', U'\'', RIGHT_QUOTE, LEFT_QUOTE}) KeepFirst(city, separator);
    for (const char32_t separator : {U'-', U' ', U'\'', RIGHT_QUOTE, LEFT_QUOTE}) {
        // The first separator in this order that the name holds removes the others: "st. john's
        // town" keeps its blanks and becomes "St. Johns Town".
        if (!Has(city, separator)) continue;
        std::u32string others = U"- '\u2019\u2018";
        std::erase(others, separator);
        Remove(city, others);
    }
    CapitalizeFirstOnly(city);
    CapitalizeAfterSeparators(city);
    return Trimmed(city);
}

}  // namespace Tavrine::GameReference
