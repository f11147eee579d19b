#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "core/Types.h"

// The words that stand for a person or an animal. `livedAs` is the gender it lives as; BOTH says "zie".
namespace Tavrine::GameReference {

std::string PronounString(PRONOUN_TYPE type, GENDER livedAs);

// What a template's token stands for: "<he/she>" for HE_SHE. Nothing for any other text.
std::optional<PRONOUN_TYPE> PronounTypeForToken(std::string_view token);

// Fills in "<he/she>", "<He/She>", "<his/her>", "<His/Her>", "<him/her>", "<his/hers>" and "<himself/herself>".
std::string ReplacePronouns(std::string text, GENDER livedAs);

}  // namespace Tavrine::GameReference
