/*
 * Follows a typed name through its stages: screening while it is typed, a last check with a
 * fallback, and the shaping of capitals, blanks and points. Fixed examples pin down each stage,
 * then 2000 random mixtures of awkward pieces run through the whole chain, where only letters,
 * digits and a few separators may come out. The word filter is tested apart from that chain, on
 * finished texts.
 */
#include <gtest/gtest.h>

#include "core/Random.h"
#include "core/text/Letters.h"
#include "core/text/TypedNames.h"
#include "core/text/WordFilter.h"

using namespace Tavrine;
using namespace Tavrine::GameReference;

TEST(TypedNames, AreScreenedWhileTyping) {
    // Blanks is the number of blanks allowed. "Fourteen chars" and "Fifteen  chars" are both
    // exactly 14 characters long, so it is the second blank that gets the latter refused. Numbers
    // lets in more than digits: the Cyrillic name passes with it and is refused without it.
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

    // The third blank goes and the letters around it close up. A text over the length limit, like
    // the 7 characters against 3 below, comes back empty instead of cut short.
    EXPECT_EQ(SanitizeString("a b c d", true, 20, false, 2), "a b cd");
    EXPECT_EQ(SanitizeString("a b c d", false, 20, false, -1), "abcd");
    EXPECT_EQ(SanitizeString("a b c d", true, 3, false, -1), "");
    // A text with nothing usable as a name gives way to the second argument, while two letters are
    // enough to be kept.
    EXPECT_EQ(ShouldAllowFinalEdit("123", "Rex"), "Rex");
    EXPECT_EQ(ShouldAllowFinalEdit("Bo", "Rex"), "Bo");
}

TEST(TypedNames, AreShapedWhenAccepted) {
    // A separator that is dropped joins its neighbours, and the letter after it no longer starts a
    // word: "anne-marie smith" keeps its hyphen, loses its blank and ends in a small "smith".
    // Digits in front and a point at the end go too, and a run of hyphens shrinks to one.
    const std::pair<const char*, const char*> names[] = {
        {"", ""},
        {"a", "A"},
        {"o'brien", "O'Brien"},
        {"o’brien", "O’Brien"},
        {"mary  jane", "Mary Jane"},
        {"mary j", "Mary J"},
        {"mr. T", "Mr. T"},
        {"t.j.", "T.J"},
        {"ann's", "Ann's"},
        {"anne-marie smith", "Anne-Mariesmith"},
        {"jean.paul", "Jean.Paul"},
        {"123abc", "Abc"},
        {"ÉMILE zola", "Émile Zola"},
        {"  rex ", "Rex"},
        {"---", "-"},
    };
    for (const auto& [typed, shaped] : names) EXPECT_EQ(ForceNameRulesInString(typed), shaped);

    EXPECT_EQ(ForceNameRulesInString("anne MARIE lee", {.OverrideSpaceRemoval = true}), "Anne Marie Lee");
    // With all three switches on, the text passes untouched: the digit in front, the small
    // letters, the capitals and the exclamation mark stay.
    EXPECT_EQ(ForceNameRulesInString("4 bad DOGS!", {true, true, true}), "4 bad DOGS!");
    // The order matters: the name rules lower the letters inside a word, so they would undo the
    // capital D if they ran second.
    EXPECT_EQ(ForceCapitalizeFirstCharacterAfterMcInString(ForceNameRulesInString("mcdonald")), "McDonald");
    // Nothing follows the prefix here, so there is no letter to raise.
    EXPECT_EQ(ForceCapitalizeFirstCharacterAfterMcInString("Mc"), "Mc");

    // A city keeps two blanks, as New York City shows. In the second one the third blank goes, and
    // "plata" joins on with a small p.
    const std::pair<const char*, const char*> cities[] = {
        {"new york city", "New York City"}, {"rio de la plata", "Rio De Laplata"}, {"st. louis", "St. Louis"}};
    for (const auto& [typed, shaped] : cities) EXPECT_EQ(ForceCityRulesInString(typed), shaped);
}

// Pasted together from pieces that mean something to templates, markup or a decoder.
TEST(TypedNames, NothingThatGetsThroughMeansAnythingToTheGame) {
    // The null character is built as a std::string because a literal would end at it and give an
    // empty piece. The three pieces of bare bytes are invalid UTF-8: a lead byte without its
    // follower, an overlong form of "<" and an encoded surrogate.
    const std::vector<std::string> pieces = {"<",
                                             ">",
                                             "<b>",
                                             "<insult>",
                                             "<num1-9>",
                                             "{0}",
                                             "%s",
                                             "\\",
                                             "/",
                                             "&",
                                             "\"",
                                             ",",
                                             "\n",
                                             "\t",
                                             std::string(1, '\0'),
                                             "\xC3",
                                             "\xE0\x80\xBC",
                                             "\xED\xA0\x80",
                                             "\u202E",
                                             "\u200D",
                                             "\U0001F436",
                                             " ",
                                             "-",
                                             ".",
                                             "^",
                                             "'",
                                             "7",
                                             "ß",
                                             "ÿ",
                                             "İ",
                                             "Рекс",
                                             "犬",
                                             "Mc",
                                             "rex"};
    // Counts the rounds that end in something other than the fallback. Without the check after the
    // loop, a chain that turned everything into "Bo" would pass.
    int named = 0;
    for (int i = 0; i < 2000; i++) {
        std::string pasted;
        for (int count = GetRandomNumber(1, 8); count > 0; count--) pasted += PickRandom(pieces);
        const bool numbers = i % 2 == 0;
        const std::string typed = SanitizeString(pasted, true, 14, numbers, 1);
        // The two functions must agree in both directions: a change is allowed exactly when
        // sanitizing would leave the text as it is.
        EXPECT_EQ(ShouldAllowChange(pasted, 14, 1, numbers), typed == pasted) << pasted;

        const std::string name =
            ForceCapitalizeFirstCharacterAfterMcInString(ForceNameRulesInString(ShouldAllowFinalEdit(typed, "Bo")));
        const std::u32string letters = Letters::Decode(name);
        named += name != "Bo";
        // Has to stop the test here, since the next line reads the first letter.
        ASSERT_FALSE(letters.empty()) << pasted;
        EXPECT_TRUE(Letters::IsLetter(letters[0])) << name;
        // Counts decoded letters and not bytes, and counts them after the shaping, so the capitals
        // must not make a name longer than its limit.
        EXPECT_LE(letters.size(), 14u) << name;
        for (const char32_t letter : letters) {
            const bool separator = std::u32string_view(U" -.^").find(letter) != std::u32string_view::npos;
            EXPECT_TRUE(Letters::IsLetter(letter) || Letters::IsDigit(letter) || separator) << name;
        }
    }
    EXPECT_GT(named, 500);
    EXPECT_EQ(Letters::Decode("\xE0\x80\xBC"), U"\uFFFD") << "a bracket in three bytes";
}

TEST(TypedNames, CanBeHeldAgainstTheWordFilter) {
    // Crude letters inside a longer harmless word are no hit, and Ä is not taken for A. Blanks
    // between the letters, capitals or an added ending do not hide a crude word.
    for (const char* fine : {"", "Rex", "Cassandra", "Dr. Hancock", "Peacock", "ÄSS"})
        EXPECT_TRUE(IsStringFreeOfProfanity(fine)) << fine;
    for (const char* crude : {"ass", "Ass-1", "a s s", "BULLSHITTER"})
        EXPECT_FALSE(IsStringFreeOfProfanity(crude)) << crude;
}
