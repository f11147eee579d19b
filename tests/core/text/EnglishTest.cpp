/*
 * Feeds texts and numbers to the helpers that form English sentences and compares the exact
 * results. The first table pairs a function with a text and its result, so that one loop serves
 * all helpers of that form, and rows with an exception stand near those with the rule. The other
 * tests call functions that take lists, several texts or numbers.
 */
#include <gtest/gtest.h>

#include "core/text/English.h"
#include "core/text/Numbers.h"

using namespace Tavrine;
using namespace Tavrine::GameReference;

namespace {

struct Rewriting {
    // A plain function pointer, so a helper fits into the table only if it takes a single text;
    // default arguments do not count through a pointer.
    std::string (*Rewrite)(std::string_view text);
    const char* Text;
    const char* Result;
};

}  // namespace

TEST(English, RewritesTexts) {
    // The article follows the sound: 8, 11 and 18 begin with a vowel, 110 with "one"; "unicorn"
    // begins like "you", "uninvited" does not. A full stop begins a new sentence if a space
    // follows and it does not belong to an initial: "2.5" and "J. Ames" stay as they are, but "I.
    // we" becomes "I. We". After "Jr." a second stop is needed. An opening quotation mark is
    // skipped to reach the letter. Where punctuation piles up, a comma gives way to the stronger
    // mark, so "no,!" becomes "no!", and three stops shrink to two.
    const Rewriting cases[] = {
        {AddIndefiniteArticleToString, "Umbrella", "an Umbrella"},
        {AddIndefiniteArticleToString, "8-ball", "an 8-ball"},
        {AddIndefiniteArticleToString, "11-year-old sedan", "an 11-year-old sedan"},
        {AddIndefiniteArticleToString, "18-year-old student", "an 18-year-old student"},
        {AddIndefiniteArticleToString, "110-year-old aunt", "a 110-year-old aunt"},
        {AddIndefiniteArticleToString, "mule", "a mule"},
        {AddIndefiniteArticleToString, "unicorn", "a unicorn"},
        {AddIndefiniteArticleToString, "European shorthair", "a European shorthair"},
        {AddIndefiniteArticleToString, "Uruguayan lady", "a Uruguayan lady"},
        {AddIndefiniteArticleToString, "uninvited guest", "an uninvited guest"},
        {AddIndefiniteArticleToString, "", ""},

        {CapitalizeString, " jean-luc  picard ", "Jean-Luc Picard"},
        {CapitalizeString, "éric ölmann", "Éric Ölmann"},
        {CapitalizeAllMajorWordsInString, " a tale of 2 cities", "a Tale of 2 Cities"},
        {CapitalizeAllMajorWordsInString, "3-legged bar-stool", "3-legged Bar-Stool"},
        {ConvertToLowercaseExceptAcronym, "VIP", "VIP"},
        {ConvertToLowercaseExceptAcronym, "Vip Ångström", "vip ångström"},

        {CapitalizeAllSentencesInString, "hello. how are you? fine!", "Hello. How are you? Fine!"},
        {CapitalizeAllSentencesInString, "it weighs 2.5 kg. \"éclairs\" help.", "It weighs 2.5 kg. \"Éclairs\" help."},
        {CapitalizeAllSentencesInString, "yes.'tis true. 'tis late", "Yes.'tis true. 'Tis late"},
        {CapitalizeAllSentencesInString, "Rex Jr., my son, met J. Ames and I. we met Rex Jr.. he left.",
         "Rex Jr., my son, met J. Ames and I. We met Rex Jr.. He left."},
        {CapitalizeAllSentencesInString, "<pronoun> died. nobody came", "<pronoun> died. Nobody came"},

        {CleanUpDuplicatePunctuationInString, "I met your owner, Helen,. really,, no,! why,?",
         "I met your owner, Helen. really, no! why?"},
        {CleanUpDuplicatePunctuationInString, "wait...", "wait.."},
        {RemoveEncasingSingleQuotesFromTitle, "'é'", "é"},
        {RemoveEncasingSingleQuotesFromTitle, "'", ""},
    };
    // All rows share this line, so the message adds the text to tell which one failed.
    for (const Rewriting& test : cases) EXPECT_EQ(test.Rewrite(test.Text), test.Result) << '"' << test.Text << '"';
}

TEST(English, JoinsLists) {
    EXPECT_EQ(GroupedStringForStringArray({}), "");
    EXPECT_EQ(GroupedStringForStringArray({"Tom"}), "Tom");
    // Two names are joined without a comma; from three on, one stands before the "and" as well.
    EXPECT_EQ(GroupedStringForStringArray({"Tom", "Ann"}), "Tom and Ann");
    EXPECT_EQ(GroupedStringForStringArray({"Tom", "Ann", "Lee"}), "Tom, Ann, and Lee");
}

TEST(English, FillsPlaces) {
    // The value for {0} is itself "{1}" and is not filled in again, so the text is gone through
    // once. {2} has no value and {x} is no number, so both are left standing.
    EXPECT_EQ(Fill("{1} met {0}, {1} left {2} {x}", {"{1}", "Ann"}), "Ann met {1}, Ann left {2} {x}");
}

TEST(English, ComparesWithoutCapitals) {
    EXPECT_TRUE(FastCompareStringWithString("Ålesund", "åLESUND"));
    EXPECT_FALSE(FastCompareStringWithString("Rex", "Rexy"));
    // Two empty texts do not count as equal, so this comparison can't serve to find out whether a
    // text is empty.
    EXPECT_FALSE(FastCompareStringWithString("", ""));
}

TEST(Numbers, AreWrittenInEnglish) {
    EXPECT_EQ(NumberGroupingStringForAmount(0), "0");
    // The minus sign does not count as a digit when groups of three are formed, or a comma would
    // follow it here.
    EXPECT_EQ(NumberGroupingStringForAmount(-123), "-123");
    EXPECT_EQ(NumberGroupingStringForAmount(-1234567), "-1,234,567");
    EXPECT_EQ(OrdinalStringForInt(0), "0th");
    EXPECT_EQ(OrdinalStringForInt(21), "21st");
    // The last two digits decide before the last one: 112 ends in 12 and takes "th", while 21
    // takes "st".
    EXPECT_EQ(OrdinalStringForInt(112), "112th");
    EXPECT_EQ(OrdinalStringForInt(1003), "1,003rd");
    EXPECT_EQ(LonghandOrdinalStringForInt(9), "ninth");
    EXPECT_EQ(LonghandStringForAmount(10), "10");
    // 12.25 is exact in binary and so a true tie, which goes to the even digit: 12.2 and not 12.3.
    // A whole number such as 40 drops its fraction altogether.
    EXPECT_EQ(PercentStringForValueWithFractionDigits(12.25f, 1), "12.2%");
    EXPECT_EQ(PercentStringForValueWithFractionDigits(40, 1), "40%");
}
