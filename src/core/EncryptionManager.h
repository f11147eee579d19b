#pragma once

#include <string>
#include <string_view>

// The game's own text scrambler. It keeps curious eyes off the tables and the settings, and is no protection against
// anybody who wants to read them. Tables, settings, the kennel's messages and the makers' switches share it, each with
// a key of its own; the letters' case of a key makes no difference, and an empty key is the default one.
namespace Tavrine::EncryptionManager {

inline constexpr std::string_view DefaultCipherKey = "net.quarrel.bedwin42";

std::string EncodeAndEncryptString(std::string_view text, std::string_view key);

// Backslash escapes in the text become the characters they stand for; enciphering adds none, so whoever enciphers a
// text with backslashes doubles them first. Throws std::invalid_argument when the text was never enciphered.
std::string DecodeAndDecryptString(std::string_view text, std::string_view key);

// The same with all backslashes as they were enciphered: for what the game writes for itself.
std::string DecodeAndDecryptVerbatim(std::string_view text, std::string_view key);

// Any bytes as letters, digits, + and /, and back. Throws std::invalid_argument for anything else.
std::string EncodeBase64String(std::string_view bytes);
std::string DecodeBase64String(std::string_view text);

// The letters of a key, replaced by others.
std::string ObfuscateString(std::string_view key);

}  // namespace Tavrine::EncryptionManager
