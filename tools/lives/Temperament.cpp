/*
 * Sorts the words of a choice into a DEED by looking for telltale pieces of text, and holds the
 * kinds of player with their weights for each deed. TicketsFor joins the two by using the deed as
 * an index, so the six numbers of a row must keep the order of the enum.
 */
#include "Temperament.h"

#include <initializer_list>

namespace {

// clang-format off
constexpr Temperament ALL[] = {
    //           share  menus  games  plain  kind  rude  fierce  flight  final
    {"ages",     30,    3,     60,    {1000, 1500, 200,  60,     120,    0}},
    {"is kind",  20,    20,    70,    {1000, 4000, 20,   5,      60,     1}},
    {"plays",    10,    3,     70,    {1000, 4000, 20,   5,      60,     0}, false, true},
    {"a menace", 35,    20,    50,    {1000, 400,  2500, 1200,   600,    4}},
    {"a maker",  5,     20,    50,    {1000, 1000, 500,  200,    300,    4}, true},
};
// clang-format on

// The first line of which a word stands in the text tells what it is.
const struct {
    // Order decides when several words fit: "Play dead, then escape" is FLIGHT, as that line comes
    // before KIND. Capitals count too: "run for it" is FLIGHT, "Run for it" RUDE. The space in "
    // love" keeps "glove" out.
    DEED Deed;
    std::initializer_list<std::string_view> Words;
} MEANINGS[] = {
    {DEED::FINAL, {"Surrender", "Time Machine"}},
    {DEED::FIERCE, {"Attack", " attack ", "Fight", "Eat", "Bite", "Defend", "Kick Out", "Refuse to leave", "Try it"}},
    {DEED::FLIGHT, {"Escape", "escape", "run for it", "Sewer", "Riot", "riot", "Stow away", "Wander"}},
    {DEED::RUDE,
     {"Snarl", "Bark", "Bare my", "Jump", "Lunge", "Urinate", "Spray", "Hiss", "Screech", "Flash", "Vomit", "Mess",
      "Act up", "Act Up", "Hump", "Scratch", "Growl", "Chase", "Run for it"}},
    {DEED::KIND,
     {"Cuddle",   "Lick",     "Nuzzle",     "Love",     " love",    "Play",       "playful",   "puppy dog",
      "Brush up", "Welcome",  "Spend Time", "Trick",    "trick",    "Cooperate",  "Submit",    "Get help",
      "Go with",  "Approach", "Resist",     "Act sick", "Act Sick", "peacefully", "Stay away", "staying out"}},
};

}  // namespace

const std::span<const Temperament> TEMPERAMENTS = ALL;

// Words that fit no line, and an empty text, are PLAIN.
DEED DeedOf(std::string_view words) {
    for (const auto& meaning : MEANINGS) {
        for (const std::string_view word : meaning.Words) {
            if (words.find(word) != words.npos) return meaning.Deed;
        }
    }
    return DEED::PLAIN;
}
