#include "core/text/Pronouns.h"

#include <iterator>

#include "core/text/English.h"

namespace Tavrine::GameReference {

namespace {

struct Pronoun {
    std::string_view Token;  // in templates
    const char *Male, *Female, *Neutral;
};

// In the order of PRONOUN_TYPE.
constexpr Pronoun PRONOUNS[] = {
    {"<he/she>", "he", "she", "zie"},
    {"<his/her>", "his", "her", "zir"},
    {"<him/her>", "him", "her", "zir"},
    {"<his/hers>", "his", "hers", "zirs"},
    {"<himself/herself>", "himself", "herself", "zirself"},
    {"<He/She>", "He", "She", "Zie"},
    {"<His/Her>", "His", "Her", "Zir"},
    {"", "he'd", "she'd", "zie'd"},
    {"", "he's", "she's", "zie's"},
    {"", "He's", "She's", "Zie's"},
    {"", "He'd", "She'd", "Zie'd"},
};

const char* Word(const Pronoun& pronoun, GENDER livedAs) {
    if (livedAs == GENDER::BOTH) return pronoun.Neutral;
    return livedAs == GENDER::MALE ? pronoun.Male : pronoun.Female;
}

}  // namespace

std::string PronounString(PRONOUN_TYPE type, GENDER livedAs) {
    const size_t index = static_cast<size_t>(type);
    return index < std::size(PRONOUNS) ? Word(PRONOUNS[index], livedAs) : "";
}

std::optional<PRONOUN_TYPE> PronounTypeForToken(std::string_view token) {
    for (const Pronoun& pronoun : PRONOUNS)
        if (!token.empty() && pronoun.Token == token) return static_cast<PRONOUN_TYPE>(&pronoun - PRONOUNS);
    return {};
}

std::string ReplacePronouns(std::string text, GENDER livedAs) {
    for (const Pronoun& pronoun : PRONOUNS) {
        if (!pronoun.Token.empty()) ReplaceAll(text, pronoun.Token, Word(pronoun, livedAs));
    }
    return text;
}

}  // namespace Tavrine::GameReference
