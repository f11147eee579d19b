/*
 * Makes up a burglar's loot as one phrase that suits the household's wealth. Money picks one of
 * four tables, a few random things are taken from it, and cash is often added, its amount growing
 * with money as well. Nothing is kept between calls and nothing is taken from the household here;
 * the caller gets only the text.
 */
#include "scenarios/household/Haul.h"

#include <algorithm>
#include <span>
#include <vector>

#include "core/Random.h"
#include "core/text/English.h"
#include "data/OutOfPlace.h"
#include "world/telling/Money.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// clang-format off
constexpr const char* OF_THE_RICH[] = {
    "a wrist watch that also knows the tides", "a secret recipe for gravy", "a hand-forged cheese knife",
    "a Vauquelin scarf", "a pair of Ostrelli sunglasses", "a stained-glass lamp", "a Maison Perdrix purse",
    "a coffee machine with a manual in two volumes", "a pair of ostrich slingbacks", "a blazer with its own insurance",
    "a diamond tiara", "a cashmere sweater", "a diamond-studded corkscrew", "a mink coat", "a crystal vase",
    "a hand-blown whiskey decanter", "a pearl necklace", "a first edition that nobody had opened",
    "a swimsuit that must not get wet", "a jadeite broadsword", "a full set of 12th century samurai armor",
    "a napkin with a password on it", "the keys to a yacht", "a duffle bag full of marijuana", "the family jewels",
    "an antique silver brooch", "an emerald ring", "a pair of swansdown slippers", "a box of very old cigars",
    "a very heavy blanket", "a disco ball with a past", "a ruby-encrusted solid gold goblet",
};
// Each entry brings its own article or number, because it goes into the phrase as it stands. Order
// carries no meaning, since things are drawn by a random index, but an entry listed twice would be
// drawn twice as often.
constexpr const char* OF_THE_COMFORTABLE[] = {
    "the good laptop", "a sewing machine", "a game console", "a neck massager", "a memory foam pillow", "an air fryer",
    "a computer monitor", "a smart TV", "an untuned violin", "an antique chess set", "a vintage doll that was being watched",
    "one of a pair of earbuds", "a set of pearl earrings", "a figurine still in its box",
    "tickets to this week's basketball game", "a leaf blower", "an ironing board with a shirt on it", "two tennis racquets",
    "a really nice t-shirt", "a bread machine that was used once", "a wok", "an empty aquarium", "a stamp collection",
    "a bag of marijuana", "an antique coffee table", "a set of four spider rims", "a precious family heirloom",
    "a rowing machine and the laundry on it", "a first-generation Blipmaster", "a machine that makes water fizzy",
    "a pair of leather chaps", "an espresso machine", "a desktop computer tower", "a wind-up record player",
    "a bottle of painkillers", "a cordless drill without its charger", "an outdoor grill", "a deep fryer that was still warm",
    "the good armchair", "a vintage hand mirror", "a cocktail shaker set", "a bottle of Viscount's Regret vodka",
    "the gin for guests", "a 12-pack of black cherry something", "a Ruvalen mouse pad",
};
constexpr const char* OF_THE_MODEST[] = {
    "the second disc of a three-disc film", "a tube of mascara", "a box of birth control pills",
    "an optimistic box of condoms", "a sandwich bag of marijuana", "a sandwich bag of cocaine",
    "a sandwich bag of powdered sugar", "a phone with a cracked screen", "a game console that wasn't paid off",
    "a set of press-on nails", "a USB webcam", "a cordless clothing iron", "a hot glue gun", "eight pounds of play sand",
    "the drawer of old phones", "a large hunting knife", "a pair of high quality nail clippers", "the beer pong table",
    "a trading card collection", "a pair of gym shorts", "a karaoke machine", "a fog machine", "a rice cooker",
    "an electric skillet", "a makeup bag", "a lanyard from a conference", "eleven plastic tubs and none of the lids",
    "an air freshener", "a dented bugle", "all nine seasons of Landlords at Sea", "a travel mug", "a tiki torch",
    "a portable speaker", "a pack of menthol cigarettes", "a 16lb bowling ball", "an oscillating fan",
    "a window air conditioning unit", "a toaster that does one side", "a blender", "a riding crop", "a measuring cup",
    "a bean bag chair", "a kitchen table chair", "a pair of jeans", "a toilet",
};
constexpr const char* OF_THE_POOR[] = {
    "a portable heater", "a roll of single-ply toilet paper", "the last of the ketchup", "a milk crate",
    "a six-pack of instant noodles", "a packet of pancake mix", "a plastic gasoline canister", "a tin of cat food",
    "a tin of dog food", "a tin of sardines", "a tub of petroleum jelly", "a tube of off-brand toothpaste",
    "a jug of something orange", "a toy that came with a meal", "some three-day-old leftovers", "a plastic heron",
    "a single 15lb dumbbell", "a toothbrush", "a pool noodle", "a can of baked beans", "a pair of long underwear",
    "a butter knife", "a pair of fishnet stockings", "a faux beard", "a mangled phone charger",
    "a bottle of water from the tap", "a used scratch-off lottery ticket", "a stringless ukulele",
    "a single pair of plastic chopsticks", "a box fan", "a paper towel dispenser", "a stack of love letters",
    "a can opener", "a cinnamon apple-scented candle", "the 'Welcome' mat", "a folding patio chair",
    "a 12-count box of yogurt tubes", "the shower curtains", "a nightlight", "a rotary telephone", "a xylophone",
    "a cremation urn filled with ashes", "a mosquito net", "a plastic recorder flute", "a disc player that skips",
    "a yellow fanny pack", "a pair of steel-toed boots",
};
// clang-format on

std::span<const char* const> Belongings(float money) {
    // The bounds are exclusive and tested from the top down: 91 is rich, exactly 90 is
    // comfortable, exactly 50 is modest and exactly 15 is poor. The order matters, since 91 would
    // pass the later tests too.
    if (money > 90) return OF_THE_RICH;
    if (money > 50) return OF_THE_COMFORTABLE;
    if (money > 15) return OF_THE_MODEST;
    // Also takes zero and anything below it, so there is a table for every amount.
    return OF_THE_POOR;
}

}  // namespace

std::string GetHaulString(float money) {
    const auto all = Belongings(money);
    // Copied because the tables are constant and the filter below needs a list it can shorten.
    std::vector<const char*> belongings(all.begin(), all.end());
    // Must come before the draws, which go by the size of what is left. At least one thing has to
    // remain, or there would be nothing to index.
    GameReference::LeaveOut(belongings, OutOfPlace::IsText);
    std::vector<std::string> haul;
    // The upper bound is not drawn, which the index below depends on as well, so there are 1 to 4
    // grabs.
    for (int grabs = GetRandomNumber(1, 5); grabs > 0; grabs--) {
        const char* thing = belongings[GetRandomNumber(0, static_cast<int>(belongings.size()))];
        // A thing drawn again is dropped and not replaced, so four grabs may yield three things or
        // fewer. The first grab always goes in, hence the haul is never empty. The comparison is
        // by text, as haul holds strings.
        if (std::ranges::count(haul, thing) == 0) haul.push_back(thing);
    }
    // Draws 0 to 3, so cash turns up three times in four.
    if (GetRandomNumber(0, 4) < 3) {
        // Starting at 1 keeps the amount from being zero, even for a household with no money.
        int cash = 1;
        // One draw of 0 to 14 for each whole point of money, the fraction being cut off. With 30.9
        // that is 30 draws: from 1 to 421, about 211 on average. Adding many small draws keeps
        // most results near the middle.
        for (int purses = static_cast<int>(money); purses > 0; purses--) cash += GetRandomNumber(0, 15);
        haul.push_back(GameReference::CurrencyStringForAmount(cash) + " in cash");
    }
    return GameReference::GroupedStringForStringArray(haul);
}

}  // namespace Tavrine
