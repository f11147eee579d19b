/*
 * Decodes UTF-8 into code points and encodes it again, and builds case changes, index order and a
 * search by initial on top of that. Decode and WithEach walk a string with Next from position 0,
 * and new text is written through Append. Damaged input doesn't stop anything; it turns into
 * U+FFFD. ASCII is answered without the locale, which serves only the characters beyond it.
 */
#include "core/text/Letters.h"

#include <locale.h>
#include <wctype.h>

namespace Tavrine::Letters {

namespace {

// The C library's Unicode tables, under a locale of our own that is always installed.
locale_t Unicode() {
    static const locale_t locale = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
    return locale;
}

// Only the first character is decoded; the rest is copied byte for byte, so damaged bytes further
// on stay as they are, unlike in WithEach.
std::string WithFirst(std::string_view text, char32_t (*change)(char32_t)) {
    if (text.empty()) return {};
    size_t rest = 0;
    const char32_t first = Next(text, rest);
    std::string result;
    result.reserve(text.size() + 1);
    Append(result, change(first));
    return result.append(text.substr(rest));
}

// The plain letter that an accented one is filed under.
char32_t IndexLetter(char32_t character) {
    static constexpr std::string_view plain =  // for U+00C0 to U+017F
        "aaaaaaaceeeeiiiidnoooooxouuuuytsaaaaaaaceeeeiiiidnooooo-ouuuuyty"
        "aaaaaaccccccccddddeeeeeeeeeegggggggghhhhiiiiiiiiiiiijjkkkllllllllll"
        "nnnnnnnnnoooooooorrrrrrssssssssttttttuuuuuuuuuuuuwwyyyzzzzzzs";
    // The table's index is the distance from U+00C0: é, U+00E9, is place 41 and gives 'e'. A
    // character outside the table is only lowercased.
    const bool accented = character >= 0xC0 && character < 0xC0 + plain.size();
    return accented ? plain[character - 0xC0] : ToLower(character);
}

}  // namespace

bool IsLetter(char32_t character) {
    if (character < 0x80) return (character | 0x20) >= 'a' && (character | 0x20) <= 'z';
    return Unicode() && iswalpha_l(static_cast<wint_t>(character), Unicode());
}

bool IsDigit(char32_t character) {
    return character >= '0' && character <= '9';
}

char32_t ToUpper(char32_t character) {
    if (character < 0x80) return character >= 'a' && character <= 'z' ? character - 0x20 : character;
    return Unicode() ? static_cast<char32_t>(towupper_l(static_cast<wint_t>(character), Unicode())) : character;
}

char32_t ToLower(char32_t character) {
    if (character < 0x80) return character >= 'A' && character <= 'Z' ? character + 0x20 : character;
    return Unicode() ? static_cast<char32_t>(towlower_l(static_cast<wint_t>(character), Unicode())) : character;
}

char32_t Next(std::string_view text, size_t& position) {
    // Past the end this reads 0, which is no continuation byte, so a sequence cut short by the end
    // of the text comes out as U+FFFD.
    const auto byte = [&](size_t at) { return at < text.size() ? static_cast<unsigned char>(text[at]) : 0u; };
    const unsigned first = byte(position++);
    if (first < 0x80) return first;
    // Bytes 0x80 to 0xC1 begin no character and get length 0. Those from 0xF5 on would get 2 here,
    // hence the second test below.
    const int length = first >= 0xF0 && first < 0xF5 ? 3 : first >= 0xE0 ? 2 : first >= 0xC2 ? 1 : 0;
    if (length == 0 || first >= 0xF5) return 0xFFFD;
    // Keeps the lead byte's own bits: é is C3 A9, so 0xC3 & 0x1F is 3, and 3 << 6 | 0x29 is 0xE9.
    char32_t character = first & (0x3F >> length);
    for (int i = 0; i < length; i++) {
        const unsigned next = byte(position + i);
        // Only the lead byte has been passed at this point, so the bytes behind it are read again
        // as beginnings of their own.
        if ((next & 0xC0) != 0x80) return 0xFFFD;
        character = character << 6 | (next & 0x3F);
    }
    position += length;

    // A character has one spelling only: a longer one could smuggle in a bracket.
    static constexpr char32_t SMALLEST[] = {0, 0x80, 0x800, 0x10000};
    const bool exists = character <= 0x10FFFF && (character < 0xD800 || character > 0xDFFF);
    return exists && character >= SMALLEST[length] ? character : 0xFFFD;
}

void Append(std::string& text, char32_t character) {
    const auto add = [&](char32_t byte) { text += static_cast<char>(byte); };
    if (character < 0x80) {
        add(character);
    } else if (character < 0x800) {
        add(0xC0 | character >> 6);
        add(0x80 | (character & 0x3F));
    } else if (character < 0x10000) {
        add(0xE0 | character >> 12);
        add(0x80 | (character >> 6 & 0x3F));
        add(0x80 | (character & 0x3F));
    } else {
        add(0xF0 | character >> 18);
        add(0x80 | (character >> 12 & 0x3F));
        add(0x80 | (character >> 6 & 0x3F));
        add(0x80 | (character & 0x3F));
    }
}

std::u32string Decode(std::string_view text) {
    std::u32string result;
    result.reserve(text.size());
    for (size_t position = 0; position < text.size();) result += Next(text, position);
    return result;
}

std::string Encode(std::u32string_view text) {
    std::string result;
    result.reserve(text.size());
    for (const char32_t character : text) Append(result, character);
    return result;
}

static std::string WithEach(std::string_view text, char32_t (*change)(char32_t)) {
    std::string result;
    result.reserve(text.size());
    for (size_t position = 0; position < text.size();) Append(result, change(Next(text, position)));
    return result;
}

std::string ToLower(std::string_view text) {
    return WithEach(text, ToLower);
}

std::string ToUpper(std::string_view text) {
    return WithEach(text, ToUpper);
}

bool ComesBefore(std::string_view one, std::string_view other) {
    size_t here = 0, there = 0;
    while (here < one.size() && there < other.size()) {
        const char32_t mine = IndexLetter(Next(one, here));
        const char32_t theirs = IndexLetter(Next(other, there));
        if (mine != theirs) return mine < theirs;
    }
    // All compared letters were equal, so the shorter text goes first. Texts that differ only in
    // accents or capitals come before each other in neither direction, as a sort requires.
    return here == one.size() && there < other.size();
}

int FindNext(char letter, const std::vector<std::string>& texts, int after) {
    const int count = static_cast<int>(texts.size());
    for (int step = 1; step <= count; step++) {
        // `after` itself comes last, at step == count, so a sole match is found again. With three
        // texts and after = 2 the order is 0, 1, 2; -1 starts at the front too.
        const int index = (after + step) % count;
        size_t position = 0;
        if (!texts[index].empty() && IndexLetter(Next(texts[index], position)) == IndexLetter(letter)) return index;
    }
    return -1;
}

std::string WithFirstUpper(std::string_view text) {
    return WithFirst(text, ToUpper);
}

// ---- Nothing in the game asks for this today

std::string WithFirstLower(std::string_view text) {
    return WithFirst(text, ToLower);
}

}  // namespace Tavrine::Letters
