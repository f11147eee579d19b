/*
 * Enciphers text in two layers: Combine mixes it with a scrambled key by exclusive or, and Base64
 * turns the result into plain characters. Reading takes the layers off in reverse order, and one
 * of the two readers then resolves backslash escapes. Both directions need the same key, since
 * Combine is its own inverse.
 */
#include "core/EncryptionManager.h"

#include <algorithm>
#include <array>
#include <cctype>
#include <charconv>
#include <cstdint>
#include <cstring>
#include <stdexcept>

#include "core/text/Letters.h"

namespace Tavrine::EncryptionManager {

// ---- Base64

static constexpr char DIGITS[] = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

std::string EncodeBase64String(std::string_view bytes) {
    std::string text;
    text.reserve((bytes.size() + 2) / 3 * 4);
    for (size_t start = 0; start < bytes.size(); start += 3) {
        // A group of one, two or three bytes gives one digit more than it has bytes, and "=" fills
        // the rest. The single byte 0x41 becomes the bits 0x410000, then the digits 16 and 16,
        // hence "QQ==".
        const size_t count = std::min<size_t>(3, bytes.size() - start);
        uint32_t bits = 0;
        for (size_t index = 0; index < 3; index++)
            bits = bits << 8 | (index < count ? static_cast<unsigned char>(bytes[start + index]) : 0);
        for (size_t index = 0; index < 4; index++) text += index <= count ? DIGITS[bits >> (18 - 6 * index) & 63] : '=';
    }
    return text;
}

// What each character adds to a group of four, by its place there. Other characters set the highest bit.
static constexpr auto GROUP_BITS = [] {
    std::array<std::array<uint32_t, 256>, 4> bits{};
    for (auto& place : bits) place.fill(0x80000000);
    for (uint32_t digit = 0; digit < 64; digit++) {
        for (uint32_t place = 0; place < 4; place++)
            bits[place][static_cast<unsigned char>(DIGITS[digit])] = digit << (18 - 6 * place);
    }
    return bits;
}();

// Faults are gathered in the highest bit, which no digit reaches because four digits fill only 24
// bits. One test at the end thus covers the whole text, and the loop needs no check for each
// character.
std::string DecodeBase64String(std::string_view text) {
    const auto fail = [] { throw std::invalid_argument("This is no Base64 text."); };
    if (text.size() % 4 != 0) fail();
    // Without this return, the pointer to the last group would lie before the start of the text.
    if (text.empty()) return "";
    const size_t padding = text.ends_with("==") ? 2 : text.ends_with('=') ? 1 : 0;
    std::string bytes(text.size() / 4 * 3, '\0');
    const auto* from = reinterpret_cast<const unsigned char*>(text.data());
    char* to = bytes.data();
    const auto group = [&](const unsigned char* digits) {
        const uint32_t bits =
            GROUP_BITS[0][digits[0]] | GROUP_BITS[1][digits[1]] | GROUP_BITS[2][digits[2]] | GROUP_BITS[3][digits[3]];
        *to++ = static_cast<char>(bits >> 16);
        *to++ = static_cast<char>(bits >> 8);
        *to++ = static_cast<char>(bits);
        return bits;
    };
    uint32_t faults = 0;
    const unsigned char* last = from + text.size() - 4;
    for (; from < last; from += 4) faults |= group(from);
    unsigned char end[4];
    std::memcpy(end, last, 4);
    // "A" has the value 0, so the padded group decodes like a full one and the surplus bytes are
    // cut off below. An "=" anywhere else stays in place and counts as a fault.
    for (size_t index = 4 - padding; index < 4; index++) end[index] = 'A';
    faults |= group(end);
    if (faults & 0x80000000) fail();
    bytes.resize(bytes.size() - padding);
    return bytes;
}

// ---- The scrambler

std::string ObfuscateString(std::string_view key) {
    static constexpr char substitutes[] = "fygxstwihmdulpbrkceqzaonjv";
    std::string working;
    for (char letter : key) {
        // Folding to lower case first is what makes a key's case irrelevant. Characters that are
        // no ASCII letters stay as they are.
        if (letter >= 'A' && letter <= 'Z') letter = static_cast<char>(letter + 32);
        working += letter >= 'a' && letter <= 'z' ? substitutes[letter - 'a'] : letter;
    }
    return working;
}

// Combines each UTF-16 unit of the text with the key's letter at its place. Only a unit's lowest seven bits change,
// so no character needs more or fewer bytes afterwards, and doing it twice gives the text back.
static std::string Combine(std::string_view text, std::string_view keyText) {
    // Falling back to the default key also keeps the remainders below from dividing by zero.
    const std::string key = ObfuscateString(keyText.empty() ? DefaultCipherKey : keyText);
    // The key goes round; eight letters can be read from any place in it.
    std::string wheel = key;
    while (wheel.size() < key.size() + 8) wheel += key;
    size_t place = 0;

    std::string result;
    result.reserve(text.size());
    const auto next = [&] {
        const char letter = wheel[place];
        place = (place + 1) % key.size();
        return static_cast<char32_t>(letter);
    };
    for (size_t position = 0; position < text.size();) {
        // This start value fails the ASCII test, so the last characters, when fewer than eight
        // bytes remain, take the slow path.
        uint64_t eight = 0x80;
        if (position + 8 <= text.size()) std::memcpy(&eight, &text[position], 8);
        if ((eight & 0x8080808080808080u) == 0) {  // all ASCII
            uint64_t letters;
            std::memcpy(&letters, &wheel[place], 8);
            // Treats eight characters at once, just as eight rounds of the slow path would. Both
            // numbers are copied from memory and back, so the machine's byte order doesn't matter.
            eight ^= letters;
            result.append(reinterpret_cast<const char*>(&eight), 8);
            position += 8;
            // With a key of five letters, place 3 moves on to (3 + 8) % 5 = 1, as eight single
            // steps would.
            place = (place + 8) % key.size();
            continue;
        }
        char32_t character = Letters::Next(text, position);
        if (character > 0xFFFF) {  // two units, ten bits in each
            // The upper unit takes the first key letter and the lower unit the next one. Separate
            // statements fix that order, on which deciphering depends.
            character = (character - 0x10000) ^ next() << 10;
            character = (character ^ next()) + 0x10000;
        } else {
            character ^= next();
        }
        Letters::Append(result, character);
    }
    return result;
}

// ---- Backslashes

static std::string Unescape(std::string text) {
    size_t position = text.find('\\');
    if (position == std::string::npos) return text;
    std::string result = text.substr(0, position);
    const auto fail = [] { throw std::invalid_argument("A backslash starts no known escape."); };
    // Hexadecimal numbers have all their digits, octal ones may be shorter.
    const auto number = [&](size_t digits, int base) {
        const char* start = text.data() + position;
        uint32_t value = 0;
        // Stops at the first character that is no digit of the base, so the count read may fall
        // short of the limit.
        const size_t read =
            std::from_chars(start, start + std::min(digits, text.size() - position), value, base).ptr - start;
        if (base == 16 && read != digits) fail();
        position += read;
        return static_cast<char32_t>(value);
    };
    // A character beyond U+FFFF is written as two units; one without its other half is no character.
    const auto unit = [&]() -> char32_t {
        const char32_t first = number(4, 16);
        if (first < 0xD800 || first > 0xDFFF) return first;
        if (first > 0xDBFF || text.compare(position, 2, "\\u") != 0) return 0xFFFD;
        position += 2;
        const char32_t second = number(4, 16);
        // D83D and DE00 give 0x10000 + 0xF400 + 0x200 = 0x1F600.
        if (second >= 0xDC00 && second <= 0xDFFF) return 0x10000 + ((first - 0xD800) << 10) + (second - 0xDC00);
        position -= 6;
        return 0xFFFD;
    };
    while (position < text.size()) {
        if (text[position] != '\\') {
            result += text[position++];
            continue;
        }
        // A lone backslash at the end of the text is dropped.
        if (++position == text.size()) break;
        const char letter = text[position];
        // The two lists run in parallel, so a new name needs its character at the same index.
        static constexpr std::string_view names = "ntrfvaeb", characters = "\n\t\r\f\v\a\x1b\b";
        if (const size_t index = names.find(letter); index != std::string_view::npos) {
            result += characters[index];
            position++;
        } else if (letter == 'x' || letter == 'u') {
            position++;
            Letters::Append(result, letter == 'x' ? number(2, 16) : unit());
        } else if (letter >= '0' && letter <= '7') {
            // The position still stands on the first digit, so number() reads that one too. The
            // mask keeps one byte: \777 is 511 and becomes 255.
            Letters::Append(result, number(3, 8) & 0xFF);
        } else if (letter == 'c') {
            if (++position == text.size() || !std::isalpha(static_cast<unsigned char>(text[position]))) fail();
            // Keeping five bits makes the letter's case irrelevant: \cA and \ca both give 1.
            result += static_cast<char>(text[position++] & 0x1F);
        } else if (std::isalnum(static_cast<unsigned char>(letter)) || letter == '_') {
            fail();
        } else {
            // Punctuation stands for itself, which is how a doubled backslash becomes a single
            // one.
            result += letter;
            position++;
        }
    }
    return result;
}

std::string EncodeAndEncryptString(std::string_view text, std::string_view key) {
    return EncodeBase64String(Combine(text, key));
}

std::string DecodeAndDecryptString(std::string_view text, std::string_view key) {
    // Escapes come last, because the backslashes only reappear once the text is deciphered.
    return Unescape(DecodeAndDecryptVerbatim(text, key));
}

std::string DecodeAndDecryptVerbatim(std::string_view text, std::string_view key) {
    return Combine(DecodeBase64String(text), key);
}

}  // namespace Tavrine::EncryptionManager
