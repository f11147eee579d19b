/*
 * Tells whether a text is free of coarse words by searching it, in lower case and without spaces,
 * first for words that count anywhere and then for words that count only when no letter touches
 * them.
 */
#include "content/WordFilter.h"

#include "content/Letters.h"

namespace Tavrine::GameReference {

namespace {

// clang-format off
// These count wherever they stand, also within a longer word.
constexpr std::string_view ANYWHERE[] = {
    "asshole", "bastard", "bitch", "blowjob", "bollocks", "bondage", "bullshit", "butthole", "clitoris", "creampie",
    "cumshot", "cunnilingus", "deepthroat", "dickhead", "dildo", "dipshit", "douchebag", "dumbass", "ejaculat", "fellatio",
    "fingering", "foreskin", "fuck", "gangbang", "genital", "goddamn", "handjob", "hardcore", "hentai", "incest",
    "jackass", "jackoff", "jerkoff", "masturbat", "milf", "nipple", "nutsack", "orgasm", "orgies", "paedophil",
    "pedophil", "penetrat", "pornograph", "prostitut", "rapist", "rimjob", "schlong", "scrotum", "shemale", "shit",
    "slutty", "sodomy", "strapon", "testicle", "threesome", "vagina", "vibrator", "wanker", "whore",
};
// These would stand in too many harmless ones.
constexpr std::string_view ALONE[] = {
    "anal", "anus", "arse", "ass", "balls", "boner", "boob", "boobs", "booty", "butt", "clit", "cock", "crap", "cum",
    "cunt", "damn", "dick", "dyke", "erect", "fag", "fanny", "gook", "horny", "hump", "jizz", "kike", "kinky", "knob",
    "nude", "orgy", "penis", "piss", "porn", "prick", "pube", "pubic", "pussy", "queef", "rape", "raped", "semen", "sex",
    "sexy", "skank", "slut", "smut", "snuff", "spic", "spunk", "tit", "tits", "titty", "turd", "twat", "vulva", "wank",
    "xxx",
};
// clang-format on

}  // namespace

bool IsStringFreeOfProfanity(std::string_view text) {
    std::u32string letters = Letters::Decode(Letters::ToLower(text));
    // With the spaces gone, a word spelled out with gaps between its letters is still found.
    std::erase(letters, U' ');
    const auto find = [&](std::string_view word) { return letters.find(Letters::Decode(word)); };
    for (const std::string_view word : ANYWHERE)
        if (find(word) != letters.npos) return false;
    for (const std::string_view word : ALONE) {
        // The listed words are plain ASCII, so their size in bytes equals their number of decoded
        // letters. A word with an accent would put the end too far along.
        const size_t at = find(word), end = at + word.size();
        if (at == letters.npos) continue;
        // A letter on either side means a longer word: in "class" the listed "ass" follows an l
        // and passes, while in "ass!" both sides are free and the text is refused.
        const bool begins = at == 0 || !Letters::IsLetter(letters[at - 1]);
        if (begins && (end == letters.size() || !Letters::IsLetter(letters[end]))) return false;
    }
    return true;
}

}  // namespace Tavrine::GameReference
