/*
 * Tests a text against a fixed word list after lowercasing it and taking out the blanks. Longer
 * words and a few short ones count wherever they stand; the others need a non-letter or the text's
 * edge on both sides. The first word that counts ends the search with false.
 */
#include "core/text/WordFilter.h"

#include "core/text/Letters.h"

namespace Tavrine::GameReference {

namespace {

// clang-format off
constexpr std::string_view WORDS[] = {
    "anal", "anus", "arse", "ass", "asshole", "balls", "bastard", "bitch", "blowjob", "bollocks", "bondage", "boner",
    "boob", "boobs", "booty", "bullshit", "butt", "butthole", "clit", "clitoris", "cock", "crap", "creampie", "cum",
    "cumshot", "cunnilingus", "cunt", "damn", "deepthroat", "dick", "dickhead", "dildo", "dipshit", "douchebag",
    "dumbass", "dyke", "ejaculat", "erect", "fag", "fanny", "fellatio", "fingering", "foreskin", "fuck", "gangbang",
    "genital", "goddamn", "gook", "handjob", "hardcore", "hentai", "horny", "hump", "incest", "jackass", "jackoff",
    "jerkoff", "jizz", "kike", "kinky", "knob", "masturbat", "milf", "nipple", "nude", "nutsack", "orgasm", "orgies",
    "orgy", "paedophil", "pedophil", "penetrat", "penis", "piss", "porn", "pornograph", "prick", "prostitut", "pube",
    "pubic", "pussy", "queef", "rape", "raped", "rapist", "rimjob", "schlong", "scrotum", "semen", "sex", "sexy",
    "shemale", "shit", "skank", "slut", "slutty", "smut", "snuff", "sodomy", "spic", "spunk", "strapon", "testicle",
    "threesome", "tit", "tits", "titty", "turd", "twat", "vagina", "vibrator", "vulva", "wank", "wanker", "whore",
    "xxx",
};
// clang-format on

// The short ones would stand in too many harmless words, so most of them count only on their own.
bool CountsAnywhere(std::string_view word) {
    return word.size() > 5 || word == "fuck" || word == "shit" || word == "bitch";
}

}  // namespace

bool IsStringFreeOfProfanity(std::string_view text) {
    std::u32string letters = Letters::Decode(Letters::ToLower(text));
    // With the blanks gone, a word typed with gaps between its letters is found too.
    std::erase(letters, U' ');
    for (const std::string_view word : WORDS) {
        // The list is plain ASCII, so a word's size in bytes is also its length in characters. end
        // is used only once at is known to be valid.
        const size_t at = letters.find(Letters::Decode(word)), end = at + word.size();
        if (at == letters.npos) continue;
        // Digits and punctuation count as edges, so "butt!" is caught while "button" passes.
        const bool begins = at == 0 || !Letters::IsLetter(letters[at - 1]);
        const bool ends = end == letters.size() || !Letters::IsLetter(letters[end]);
        if (CountsAnywhere(word) || (begins && ends)) return false;
    }
    return true;
}

}  // namespace Tavrine::GameReference
