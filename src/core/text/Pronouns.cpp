/*
 * Holds one table of pronouns by gender and reads it in three ways: by type, by template token,
 * and token by token through a whole text. Word picks the gender's column for the two that return
 * words.
 */
#include "core/text/Pronouns.h"

#include "core/EnumTables.h"
#include "core/text/English.h"

namespace Tavrine::GameReference {

namespace {

struct Pronoun {
    PRONOUN_TYPE Id;
    std::string_view Token;  // in templates
    const char *Male, *Female, *Neutral;
};

constexpr Pronoun PRONOUNS[] = {
    {PRONOUN_TYPE::HE_SHE, "<he/she>", "he", "she", "zie"},
    {PRONOUN_TYPE::HIS_HER, "<his/her>", "his", "her", "zir"},
    {PRONOUN_TYPE::HIM_HER, "<him/her>", "him", "her", "zir"},
    {PRONOUN_TYPE::HIS_HERS, "<his/hers>", "his", "hers", "zirs"},
    {PRONOUN_TYPE::HIMSELF_HERSELF, "<himself/herself>", "himself", "herself", "zirself"},
    {PRONOUN_TYPE::HE_SHE_CAPITALIZED, "<He/She>", "He", "She", "Zie"},
    {PRONOUN_TYPE::HIS_HER_CAPITALIZED, "<His/Her>", "His", "Her", "Zir"},
    {PRONOUN_TYPE::HED_SHED, "", "he'd", "she'd", "zie'd"},
    {PRONOUN_TYPE::HES_SHES, "", "he's", "she's", "zie's"},
    {PRONOUN_TYPE::HES_SHES_CAPITALIZED, "", "He's", "She's", "Zie's"},
    {PRONOUN_TYPE::HED_SHED_CAPITALIZED, "", "He'd", "She'd", "Zie'd"},
};

const char* Word(const Pronoun& pronoun, GENDER livedAs) {
    if (livedAs == GENDER::BOTH) return pronoun.Neutral;
    // Every value other than BOTH and MALE gets the female word.
    return livedAs == GENDER::MALE ? pronoun.Male : pronoun.Female;
}

}  // namespace

std::string PronounString(PRONOUN_TYPE type, GENDER livedAs) {
    return Word(RowIn<PRONOUNS>(type), livedAs);
}

std::optional<PRONOUN_TYPE> PronounTypeForToken(std::string_view token) {
    // The contracted forms have empty tokens, so without the check an empty text would be taken
    // for HED_SHED, the first of them.
    for (const Pronoun& pronoun : PRONOUNS)
        if (!token.empty() && pronoun.Token == token) return pronoun.Id;
    return {};
}

std::string ReplacePronouns(std::string text, GENDER livedAs) {
    // The order of the rows is free: the closing bracket keeps "<his/her>" from being found in
    // "<his/hers>".
    for (const Pronoun& pronoun : PRONOUNS) {
        if (!pronoun.Token.empty()) ReplaceAll(text, pronoun.Token, Word(pronoun, livedAs));
    }
    return text;
}

}  // namespace Tavrine::GameReference
