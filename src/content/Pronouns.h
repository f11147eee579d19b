#pragma once

#include <string>

#include "core/Types.h"

// The words that stand for a person or an animal. `livedAs` is the gender it lives as; BOTH says "zie".
namespace Tavrine::GameReference {

std::string PronounString(PRONOUN_TYPE type, GENDER livedAs);

// Fills in "<he/she>", "<He/She>", "<his/her>", "<him/her>", "<his/hers>" and "<himself/herself>".
std::string ReplacePronouns(std::string text, GENDER livedAs);

}  // namespace Tavrine::GameReference
