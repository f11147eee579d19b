/*
 * Follows a typed name through its stages: screening at each change, shaping once it is accepted,
 * and a check against the word filter. The cases are tables of input and expected result, so a new
 * rule is best pinned down by a new row.
 */
#include <gtest/gtest.h>

#include "content/TypedNames.h"
#include "content/WordFilter.h"

using namespace Tavrine::GameReference;

TEST(TypedNames, AreScreenedWhileTyping) {
    // Blanks is how many spaces may occur. Numbers admits more than digits: the Cyrillic name
    // passes only with it, while angle brackets, an emoji, a newline and a lone UTF-8 lead byte
    // are refused even then.
    struct {
        const char* Text;
        int Blanks;
        bool Numbers, Allowed;
    } cases[] = {
        {"", 0, false, true},
        {"Mary Ann", 1, false, true},
        {"Mary Ann", 0, false, false},
        {"Mary Ann Lee", 1, false, false},
        {"Mary2", 1, false, false},
        {"Mary2", 1, true, true},
        {"José", 1, false, true},
        {"Fourteen chars", 1, false, true},
        {"Fifteen  chars", 1, false, false},
        {"Ääääääääääääää", 1, false, true},  // 14 characters, 28 bytes
        {"<b>Rex", 1, true, false},
        {"<insult>", 1, true, false},
        {"Rex\U0001F436", 1, true, false},
        {"Рекс", 1, true, true},
        {"Рекс", 1, false, false},
        {"Rex\n", 1, true, false},
        {"\xC3", 1, true, false},
    };
    for (const auto& test : cases)
        EXPECT_EQ(ShouldAllowChange(test.Text, 14, test.Blanks, test.Numbers), test.Allowed) << test.Text;
    EXPECT_FALSE(ShouldAllowChange(std::string(10000, 'a'), 14, 1, true));

    // The first two blanks stay and the third is dropped. Text over the length limit, as two lines
    // below, comes back empty instead of cut short.
    EXPECT_EQ(SanitizeString("a b c d", true, 20, false, 2), "a b cd");
    EXPECT_EQ(SanitizeString("a b c d", false, 20, false, -1), "abcd");
    EXPECT_EQ(SanitizeString("a b c d", true, 3, false, -1), "");
    EXPECT_EQ(ShouldAllowFinalEdit("123", "Rex"), "Rex");
    EXPECT_EQ(ShouldAllowFinalEdit("Bo", "Rex"), "Bo");
}

TEST(TypedNames, AreShapedWhenAccepted) {
    const std::pair<const char*, const char*> names[] = {
        {"", ""},
        {"a", "A"},
        {"o'brien", "O'Brien"},
        {"o’brien", "O’Brien"},
        {"mary  jane", "Mary Jane"},
        {"mary j", "Mary j"},
        {"anne-marie smith", "Anne-Mariesmith"},
        {"jean.paul", "Jean.Paul"},
        {"123abc", "Abc"},
        {"ÉMILE zola", "Émile Zola"},
        {"  rex ", "Rex"},
        {"---", "-"},
    };
    // By default one separator survives: the hyphen in "anne-marie smith" uses it up, so the blank
    // goes and "smith" stays small.
    for (const auto& [typed, shaped] : names) EXPECT_EQ(ForceNameRulesInString(typed), shaped);

    EXPECT_EQ(ForceNameRulesInString("anne MARIE lee", {.OverrideSpaceRemoval = true}), "Anne Marie Lee");
    EXPECT_EQ(ForceNameRulesInString("4 bad DOGS!", {true, true, true}), "4 bad DOGS!");
    // The name rules alone give "Mcdonald", so this step must come after them. A bare "Mc" has no
    // following letter to raise.
    EXPECT_EQ(ForceCapitalizeFirstCharacterAfterMcInString(ForceNameRulesInString("mcdonald")), "McDonald");
    EXPECT_EQ(ForceCapitalizeFirstCharacterAfterMcInString("Mc"), "Mc");

    const std::pair<const char*, const char*> cities[] = {
        {"new york city", "New York City"}, {"rio de la plata", "Rio De Laplata"}, {"st. louis", "St. Louis"}};
    for (const auto& [typed, shaped] : cities) EXPECT_EQ(ForceCityRulesInString(typed), shaped);
}

TEST(TypedNames, CanBeHeldAgainstTheWordFilter) {
    // Harmless names may contain a crude word inside, as Cassandra does, but spacing the letters
    // out does not hide one.
    for (const char* fine : {"", "Rex", "Cassandra", "Dr. Hancock", "Peacock", "ÄSS"})
        EXPECT_TRUE(IsStringFreeOfProfanity(fine)) << fine;
    for (const char* crude : {"ass", "Ass-1", "a s s", "BULLSHITTER"})
        EXPECT_FALSE(IsStringFreeOfProfanity(crude)) << crude;
}
