#pragma once

#include <string>
#include <string_view>
#include <vector>

// The characters of UTF-8 texts. Capitals follow Unicode and never the desktop's language.
namespace Tavrine::Letters {

bool IsLetter(char32_t character);
bool IsDigit(char32_t character);  // 0 to 9
char32_t ToUpper(char32_t character);
char32_t ToLower(char32_t character);

// The character at `position`, which moves on to the next one. A damaged byte reads as U+FFFD.
char32_t Next(std::string_view text, size_t& position);
void Append(std::string& text, char32_t character);

std::u32string Decode(std::string_view text);
std::string Encode(std::u32string_view text);

std::string ToLower(std::string_view text);
std::string ToUpper(std::string_view text);

// The order of an English index: accents and capitals make no difference.
bool ComesBefore(std::string_view one, std::string_view other);

// The next text after that one which begins with the letter, round and round; -1: none does.
int FindNext(char letter, const std::vector<std::string>& texts, int after);

std::string WithFirstUpper(std::string_view text);

// ---- Nothing in the game asks for this today

std::string WithFirstLower(std::string_view text);

}  // namespace Tavrine::Letters
