/*
 * Replaces each mark followed by two hex digits with the byte they name, in one pass from left to
 * right.
 */
#include "core/text/WebAddresses.h"

#include <charconv>

namespace Tavrine {

std::string PercentDecoded(std::string_view text, char mark) {
    std::string decoded;
    for (size_t i = 0; i < text.size(); i++) {
        unsigned char byte = 0;
        const bool isByte = text[i] == mark && i + 2 < text.size() &&
                            std::from_chars(&text[i + 1], &text[i + 1] + 2, byte, 16).ptr == &text[i + 1] + 2;
        decoded += isByte ? static_cast<char>(byte) : text[i];
        // Passes the digits, and the new byte isn't read again: "%2541" gives "%41".
        if (isByte) i += 2;
    }
    return decoded;
}

}  // namespace Tavrine
