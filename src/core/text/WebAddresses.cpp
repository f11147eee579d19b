#include "core/text/WebAddresses.h"

#include <charconv>

namespace Tavrine {

std::string PercentEncoded(std::string_view text) {
    constexpr std::string_view Plain = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-._~";
    constexpr const char* Digits = "0123456789ABCDEF";
    std::string encoded;
    for (const char letter : text) {
        const auto byte = static_cast<unsigned char>(letter);
        if (Plain.find(letter) != Plain.npos)
            encoded += letter;
        else
            encoded += {'%', Digits[byte / 16], Digits[byte % 16]};
    }
    return encoded;
}

std::string PercentDecoded(std::string_view text, char mark) {
    std::string decoded;
    for (size_t i = 0; i < text.size(); i++) {
        unsigned char byte = 0;
        const bool isByte = text[i] == mark && i + 2 < text.size() &&
                            std::from_chars(&text[i + 1], &text[i + 1] + 2, byte, 16).ptr == &text[i + 1] + 2;
        decoded += isByte ? static_cast<char>(byte) : text[i];
        if (isByte) i += 2;
    }
    return decoded;
}

}  // namespace Tavrine
