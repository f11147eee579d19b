#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/Types.h"

// The grammar of what the game writes by itself.
namespace Tavrine {

namespace GameReference {

// ---- Articles, possessives, lists

std::string AddIndefiniteArticleToString(std::string_view text);                // "an apple", "a mule", "an 8-ball"
std::string AddPossessionToNameString(std::string_view name);                   // "James's"
std::string GroupedStringForStringArray(const std::vector<std::string>& list);  // "Tom, Ann, and Lee"
std::string PickRandomFromStringArray(const std::vector<std::string>& list);    // empty for an empty list

// Puts values into the places of a text: "{0} met {1}."
std::string Fill(std::string_view text, const std::vector<std::string>& values);
void ReplaceAll(std::string& text, std::string_view old, std::string_view with);

// Every occurrence of the token becomes the same words; nothing is drawn for a token that isn't there.
template <class Draw>
void FillToken(std::string& text, std::string_view token, Draw draw) {
    if (text.find(token) != std::string::npos) ReplaceAll(text, token, draw());
}

// ---- Capitals

std::string CapitalizeString(std::string_view text);                 // every word and every part between hyphens
std::string CapitalizeAllMajorWordsInString(std::string_view text);  // a heading: "a Tale of 2 Cities"
std::string CapitalizeFirstLetterOfSentenceString(std::string_view text);
std::string ConvertToLowercaseExceptAcronym(std::string_view text);
// The first letter after each ".", "?" and "!", though not after "Jr." and "J.". A sentence that starts with an apostrophe
// or a bracket keeps its case.
std::string CapitalizeAllSentencesInString(std::string_view text);

// ---- Punctuation and comparison

std::string CleanUpDuplicatePunctuationInString(std::string_view text);
// Equal apart from capitals. An empty text equals nothing, not even another one.
bool FastCompareStringWithString(std::string_view one, std::string_view other);

// What people call whoever brings the mail.
std::string GetMailCarrierString();

// ---- Nothing in the game asks for this today

std::string AncestorStringForGenerationsBackAndGender(int generationsBack, GENDER gender);
std::string UncapitalizeFirstLetterOfSentenceString(std::string_view text);
std::string RemoveEncasingSingleQuotesFromTitle(std::string_view text);

}  // namespace GameReference
}  // namespace Tavrine
