/*
 * Checks the text cipher in both directions and its two layers one by one: the combining of UTF-16
 * units with letters of the key, and the Base64 around the result. Deciphering also resolves
 * backslash escapes, so the plain round trips use texts without backslashes. Damaged escapes and
 * damaged Base64 both end in std::invalid_argument.
 */
#include <gtest/gtest.h>

#include <stdexcept>

#include "core/EncryptionManager.h"

using namespace Tavrine::EncryptionManager;

TEST(EncryptionManager, WhatWasEncipheredComesBack) {
    for (const std::string text : {"", "a", "LivesStarted", "Naïve Ängste in Łódź, 猫と犬 😀🐕 and nine more letters",
                                   "0123456789 0123456789 0123456789 0123456789"}) {
        for (const char* key : {"", "k", "saa.amqtkyliwkm.buogixw"}) {
            const std::string enciphered = EncodeAndEncryptString(text, key);
            EXPECT_EQ(DecodeAndDecryptString(enciphered, key), text);
        }
    }
    EXPECT_EQ(EncodeAndEncryptString("cat", ""), EncodeAndEncryptString("cat", "NET.Quarrel.bedwin42"));
}

// The format is shared with the kennel's service: each UTF-16 unit is combined with one letter of the key.
TEST(EncryptionManager, CharactersOutsideAsciiTakeOneOrTwoLettersOfTheKey) {
    const std::string plain = "é😀z";
    const std::string combined = DecodeBase64String(EncodeAndEncryptString(plain, "1234"));
    // U+00E9 ^ '1', U+D83D ^ '2' with U+DE00 ^ '3', 'z' ^ '4'
    EXPECT_EQ(combined, "\u00D8\U00013E33N");
}

TEST(EncryptionManager, BackslashesInEncipheredTextsAreEscapes) {
    // A backslash before a full stop yields the stop, and a single one at the end vanishes. In the
    // last row D83D followed by 0041 makes no pair, so it turns into U+FFFD while the A stays.
    const struct {
        const char *Text, *Read;
    } cases[] = {{R"(a\nb)", "a\nb"},
                 {R"(\\)", "\\"},
                 {R"(\x41\u00e9\101\cA)", "A\u00e9A\x01"},
                 {R"(5\.5\)", "5.5"},
                 {R"(\uD83D\uDC15 \uD83D\u0041)", "🐕 \uFFFDA"}};
    for (const auto& escape : cases)
        EXPECT_EQ(DecodeAndDecryptString(EncodeAndEncryptString(escape.Text, ""), ""), escape.Read);
    for (const char* damaged : {R"(\q)", R"(\9)", R"(\_)", R"(\x4)", R"(\u0x41)", R"(\c1)"})
        EXPECT_THROW(DecodeAndDecryptString(EncodeAndEncryptString(damaged, ""), ""), std::invalid_argument) << damaged;
}

TEST(EncryptionManager, Base64IsStrict) {
    const struct {
        const char *Bytes, *Text;
    } cases[] = {{"", ""}, {"M", "TQ=="}, {"Ma", "TWE="}, {"Man", "TWFu"}, {"\xff\xfe\xfd", "//79"}};
    for (const auto& known : cases) {
        EXPECT_EQ(EncodeBase64String(known.Bytes), known.Text);
        EXPECT_EQ(DecodeBase64String(known.Text), known.Bytes);
    }
    // All but the first are a multiple of four bytes long, so a check of the length alone would
    // let them through.
    for (const char* damaged : {"TQ=", "T===", "TQ==TQ==", "TW u", "T\xc3\xa9u"})
        EXPECT_THROW(DecodeBase64String(damaged), std::invalid_argument) << damaged;
}
