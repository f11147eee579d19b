/*
 * Builds and tidies English phrases: articles, possessives, lists, filled-in templates, capitals
 * and punctuation, and compares names without regard to case. The functions keep no state and
 * mostly return a new string; ReplaceAll changes its argument. The capitalizing functions for
 * words share Split and CapitalizePieces, while the one for sentences goes through the characters
 * with two flags.
 */
#include "core/text/English.h"

#include "core/Random.h"
#include "core/text/Letters.h"

namespace Tavrine::GameReference {

namespace {

// Calls `each` with every piece between the separators, empty ones included.
template <class Each>
void Split(std::string_view text, char separator, Each each) {
    for (;;) {
        // Without a separator `end` is npos and the piece is all that is left, so an empty text
        // still gives one empty piece.
        const size_t end = text.find(separator);
        each(text.substr(0, end));
        if (end == std::string_view::npos) return;
        text.remove_prefix(end + 1);
    }
}

// Empty pieces are dropped, so separators at either end vanish and runs shrink to one: "  old
// oak" becomes "Old Oak".
std::string CapitalizePieces(std::string_view text, char separator) {
    std::string result;
    Split(text, separator, [&](std::string_view piece) {
        if (piece.empty()) return;
        if (!result.empty()) result += separator;
        result += Letters::WithFirstUpper(piece);
    });
    return result;
}

// Words that begin with a vowel and sound as if they didn't.
bool SoundsLikeConsonant(std::string_view text) {
    static constexpr std::string_view BEGINNINGS[] = {"eu",   "one-", "ugan", "uk",  "unic", "unif", "unio", "uniq",
                                                      "unit", "univ", "urin", "uru", "use",  "usu",  "ute",  "uti"};
    // Four bytes are enough as long as no beginning in the list is longer. "Unicorn" gives "unic"
    // and matches, "uninvited" gives "unin" and doesn't.
    const std::string beginning = Letters::ToLower(text.substr(0, 4));
    return std::ranges::any_of(BEGINNINGS, [&](std::string_view letters) { return beginning.starts_with(letters); });
}

// Eight, eighty, eleven, eighteen; but a hundred and ten.
bool IsNumberWithVowel(std::string_view text) {
    // Takes the whole leading number, so "18th" counts as 18 while "110" is neither 11 nor 18.
    // Without digits this is empty and the answer is no.
    const std::string_view digits = text.substr(0, text.find_first_not_of("0123456789"));
    return digits.starts_with('8') || digits == "11" || digits == "18";
}

// "Rex Jr." and "J. Ames" go on.
bool EndsInShortName(std::string_view text) {
    // If there is no space, rfind gives npos, and adding 1 wraps to 0, which takes the whole text.
    // The caller asks before it appends the point. "I" is left out below because it often ends a
    // sentence.
    const std::string_view word = text.substr(text.rfind(' ') + 1);
    return word == "Jr" || word == "Sr" || (word.size() == 1 && word[0] >= 'A' && word[0] <= 'Z' && word != "I");
}

}  // namespace

std::string AddIndefiniteArticleToString(std::string_view text) {
    if (text.empty()) return {};
    const bool vowel = std::string_view("aeiouAEIOU").find(text[0]) != std::string_view::npos;
    return std::string((vowel && !SoundsLikeConsonant(text)) || IsNumberWithVowel(text) ? "an " : "a ").append(text);
}

std::string AddPossessionToNameString(std::string_view name) {
    return name.empty() ? "" : std::string(name) + "'s";
}

std::string GroupedStringForStringArray(const std::vector<std::string>& list) {
    // Two entries are joined without a comma; from three on it is "a, b, and c". One entry comes
    // back as it is, and none gives an empty text.
    if (list.size() == 2) return list[0] + " and " + list[1];
    std::string result;
    for (size_t i = 0; i < list.size(); i++) {
        if (i > 0) result += i + 1 == list.size() ? ", and " : ", ";
        result += list[i];
    }
    return result;
}

std::string PickRandomFromStringArray(const std::vector<std::string>& list) {
    return PickRandom(list);
}

std::string Fill(std::string_view text, const std::vector<std::string>& values) {
    std::string result;
    while (!text.empty()) {
        const bool isPlace = text.size() >= 3 && text[0] == '{' && text[2] == '}' && text[1] >= '0' && text[1] <= '9';
        // The size of the list stands for "no place here". A number without a value is copied as
        // it is: with the single value "Rex", "{0} has {5}" becomes "Rex has {5}". Inserted values
        // are not searched for places again.
        const size_t index = isPlace ? text[1] - '0' : values.size();
        if (index < values.size())
            result += values[index];
        else
            result += text[0];
        text.remove_prefix(index < values.size() ? 3 : 1);
    }
    return result;
}

void ReplaceAll(std::string& text, std::string_view old, std::string_view with) {
    // The search goes on behind the inserted text, so a replacement that contains `old` can't
    // loop. `old` must not be empty, or it would be found without end.
    for (size_t at = text.find(old); at != std::string::npos; at = text.find(old, at + with.size()))
        text.replace(at, old.size(), with);
}

std::string CapitalizeString(std::string_view text) {
    // Spaces come first, then hyphens: "well-known oak" becomes "Well-known Oak" and then
    // "Well-Known Oak".
    return CapitalizePieces(CapitalizePieces(text, ' '), '-');
}

std::string CapitalizeAllMajorWordsInString(std::string_view text) {
    static constexpr std::string_view MINOR_WORDS[] = {"a",  "an",  "the", "to",  "and", "of",
                                                       "on", "per", "at",  "for", "in"};
    std::string result;
    Split(text, ' ', [&](std::string_view word) {
        if (!result.empty()) result += ' ';
        // Minor words are recognized in lowercase only and stay small even at the beginning. Words
        // that start with a digit, such as "2nd", are left alone too.
        const bool minor = std::find(std::begin(MINOR_WORDS), std::end(MINOR_WORDS), word) != std::end(MINOR_WORDS);
        const bool number = !word.empty() && Letters::IsDigit(word[0]);
        result += minor || number ? std::string(word) : CapitalizeString(word);
    });
    return result;
}

std::string CapitalizeFirstLetterOfSentenceString(std::string_view text) {
    return Letters::WithFirstUpper(text);
}

std::string ConvertToLowercaseExceptAcronym(std::string_view text) {
    const std::u32string characters = Letters::Decode(text);
    // Characters without an uppercase form don't count against it, so "UFO 51" stays and "Ufo 51"
    // is lowered.
    const bool acronym = std::all_of(characters.begin(), characters.end(),
                                     [](char32_t character) { return Letters::ToUpper(character) == character; });
    return acronym ? std::string(text) : Letters::ToLower(text);
}

std::string CapitalizeAllSentencesInString(std::string_view text) {
    std::string result;
    result.reserve(text.size() + 1);
    bool atStart = true;    // no letter or digit of the sentence has come yet
    bool justBegun = true;  // no character at all
    for (size_t position = 0; position < text.size();) {
        char32_t character = Letters::Next(text, position);
        if (character == '.' || character == '?' || character == '!') {
            // The point isn't in `result` yet, as EndsInShortName expects. After "Rex Jr" it
            // starts no sentence.
            atStart = justBegun = character != '.' || !EndsInShortName(result);
        } else if (atStart) {
            // Spaces leave the start open, but a digit uses it up, so "3.5 miles" keeps its small
            // m. So does an apostrophe right after the mark: in "'Stop!' he said" the "he" stays
            // small.
            if (Letters::IsLetter(character) || Letters::IsDigit(character)) {
                character = Letters::ToUpper(character);
                atStart = false;
            } else if (character == '<' || (character == '\'' && justBegun)) {
                atStart = false;
            }
            justBegun = false;
        }
        Letters::Append(result, character);
    }
    return result;
}

std::string CleanUpDuplicatePunctuationInString(std::string_view text) {
    std::string result(text);
    ReplaceAll(result, ",!", "!");
    ReplaceAll(result, ",.", ".");
    ReplaceAll(result, ",,", ",");
    ReplaceAll(result, ",?", "?");
    // Comes after the commas, because they can leave two points: "end,.." becomes "end.." and then
    // "end.".
    ReplaceAll(result, "..", ".");
    return result;
}

bool FastCompareStringWithString(std::string_view one, std::string_view other) {
    // An empty text equals nothing, not even another empty one.
    if (one.empty() || other.empty()) return false;
    // Setting bit 32 makes 'R' and 'r' the same. A few signs fall together as well, but they
    // merely go on to the full comparison. Other alphabets skip this shortcut.
    const bool areAscii = !((one[0] | other[0]) & 0x80);
    if (areAscii && (one[0] | 32) != (other[0] | 32)) return false;  // nearly always, and names are drawn out of many
    size_t position = 0, otherPosition = 0;
    while (position < one.size() && otherPosition < other.size()) {
        const char32_t character = Letters::Next(one, position);
        const char32_t otherCharacter = Letters::Next(other, otherPosition);
        if (character != otherCharacter && Letters::ToLower(character) != Letters::ToLower(otherCharacter))
            return false;
    }
    // Both must be used up, or "Rex" would equal "Rexy".
    return position == one.size() && otherPosition == other.size();
}

// The game speaks American English.
std::string GetMailCarrierString() {
    return "mailman";
}

// ---- Nothing in the game asks for this today

std::string AncestorStringForGenerationsBackAndGender(int generationsBack, GENDER gender) {
    const std::string parent = gender == GENDER::MALE ? "father" : "mother";
    if (generationsBack == 1) return Letters::WithFirstUpper(parent);
    if (generationsBack == 2) return "Grand" + parent;
    if (generationsBack == 3) return "Great-Grand" + parent;
    // Counts from 1 for a parent, so 4 gives "2x Great-Grandfather".
    return std::to_string(generationsBack - 2) + "x Great-Grand" + parent;
}

std::string UncapitalizeFirstLetterOfSentenceString(std::string_view text) {
    return Letters::WithFirstLower(text);
}

std::string RemoveEncasingSingleQuotesFromTitle(std::string_view text) {
    const std::u32string characters = Letters::Decode(text);
    // Drops the first and last character without looking whether they are quotes. Decoding first
    // makes sure that whole characters go, not single bytes.
    return characters.size() < 3 ? std::string() : Letters::Encode(characters.substr(1, characters.size() - 2));
}

}  // namespace Tavrine::GameReference
