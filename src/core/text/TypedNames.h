#pragma once

#include <string>
#include <string_view>

// Names that the player types: screened while typing, then put into shape.
namespace Tavrine::GameReference {

// ---- While typing

// Whether the field may change to this text. It may hold letters, ".", "-" and "^", so many blanks, and digits where
// numbers are allowed; no brackets, no markup, no emoji. Lengths count characters, not bytes.
bool ShouldAllowChange(std::string_view newString, int characterLimit, int numberOfAllowedSpaces, bool allowNumbers);

// The text without what ShouldAllowChange refuses; empty when it is then still too long. `allowedSpaces` below 0: any.
std::string SanitizeString(std::string_view text, bool allowSpace, int characterLimit, bool allowNumbers,
                           int allowedSpaces);

// Whether one stretch has been taken out of the text, and nothing put in. A name that the game gave may be one that
// nobody could type: it can be shortened all the same.
bool IsShortened(std::string_view text, std::string_view before);

// ---- When the field is left

bool HasLetter(std::string_view text);

// The edited text, or the earlier one when the edited one has no letter at all.
std::string ShouldAllowFinalEdit(std::string_view input, std::string_view beforeEdit);

// Which of the name's rules a field sets aside.
struct NameRules {
    bool OverrideCapitalizationAndPunctuationRules = false;
    bool OverrideSpaceRemoval = false;
    bool OverrideNumberAtBeginning = false;
};

// "o'brien" becomes "O'Brien", "mary  jane" "Mary Jane". At most one kind of separator stays.
std::string ForceNameRulesInString(std::string_view text, NameRules overrides = {});

// "Mcdonald" becomes "McDonald"; for last names, after the name rules.
std::string ForceCapitalizeFirstCharacterAfterMcInString(std::string_view text);

std::string ForceCityRulesInString(std::string_view text);  // "new york city" becomes "New York City"

}  // namespace Tavrine::GameReference
