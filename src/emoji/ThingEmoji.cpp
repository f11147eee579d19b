/*
 * Finds picture names for things of the game world in three ways: from a switch or table held
 * here, from a name that the object carries, or by joining several of its fields. Names taken from
 * objects are passed on unchecked, so a wrong field shows only when the picture is looked for. The
 * objects are only read. All of them come by reference except the house, which may be null.
 */
#include "emoji/ThingEmoji.h"

#include "data/DogsAndCats.h"
#include "data/Things.h"
#include "emoji/CompositeEmoji.h"
#include "emoji/NameTable.h"
#include "world/animals/SimPet.h"
#include "world/people/SimCar.h"
#include "world/people/SimHouse.h"

namespace Tavrine::EmojiHub {

std::string EmojiForDeath() {
    return "skull-and-bones";
}

std::string EmojiForPetAndShowSkullAfterDeathAndIsLocationUnknown(const SimPet& pet, bool showSkull,
                                                                  bool unknownLocation) {
    // Death comes first: a dead pet whose whereabouts are unknown gets the skull, not the missing
    // picture. With showSkull false, a dead pet goes on and is shown like a living one.
    if (!pet.Alive && showSkull) return EmojiForDeath();
    const std::string emoji = "pet-" + pet.EmojiFileName;
    // The missing picture is made from the pet's full name, "pet-" included, so the prefix has to
    // be added before this call.
    return unknownLocation ? EmojiForMissingPet(emoji) : emoji;
}

std::string EmojiForHabitat(HABITAT habitat) {
    switch (habitat) {
        case HABITAT::HOUSEHOLD:
            return "house-garden";
        case HABITAT::STREET:
            return "traffic-light";
        case HABITAT::SHELTER:
            return "ball-chain";
        case HABITAT::PET_STORE:
            return "shopping-bags";
        case HABITAT::UNKNOWN:
            break;
    }
    return "";
}

// No house, or a house without a type, gives an empty name. A haunted one adds a suffix to its
// type's name, so "cabin" becomes "cabin-haunted"; each type that can be haunted needs a second
// picture under that name.
std::string EmojiForHouse(const SimHouse* house) {
    const DataHouseType* type = house ? house->Type() : nullptr;
    if (!type) return "";
    return house->IsHaunted() ? type->EmojiFileName + "-haunted" : type->EmojiFileName;
}

// Joins type and colour with a hyphen and lowers the case of the whole: "Sedan" and "Red" give
// "sedan-red". Spaces inside either part stay as they are, so the picture's name must have them
// too.
std::string EmojiForCar(const SimCar& car) {
    std::string name = car.TypeString() + "-" + car.ColorString();
    // The parameter is an unsigned char because std::tolower is undefined for negative values,
    // which a plain char can hold for characters outside ASCII.
    std::ranges::transform(name, name.begin(), [](unsigned char c) { return std::tolower(c); });
    return name;
}

std::string EmojiForHeirloom(const DataHeirloom& heirloom) {
    // clang-format off
    static constexpr const char* Heirlooms[] = {
        "trophy", "clock-wood", "watch", "ring", "camera", "violin", "telephone", "radio", "books",
        "candle", "oil-lamp", "teapot", "teddy", "chair", "mirror", "bell", "anchor", "dagger", "shield",
        "nazar-amulet", "bow-and-arrow", "boomerang", "yo-yo", "nesting-dolls", "kite", "pawn", "dice",
        "joker", "slot-machine", "film-projector", "pager", "videotape", "funeral-urn", "disc",
        "floppy-disk", "telescope", "microscope", "abacus", "thread", "yarn", "kimono", "top-hat",
        "glasses", "carousel-horse", "sled", "skis", "dark-man-bouncing-ball", "ice-skate", "canoe",
        "boxing-glove", "baseball", "medal-military", "scroll", "map", "love-letter", "gem", "prayer-beads",
        "coin", "crystal-ball", "basket", "bucket", "spoon", "dinosaur", "feather", "shell", "rock", "poop",
        "golden-toilet", "umbrella", "razor", "handbag", "saxophone", "trumpet", "piano", "accordion",
        "medal-third", "banjo", "guitar", "brick", "lantern", "scarf", "gloves", "pipe-horn", "plunger",
        "amphora", "picture", "statue", "bone", "drum", "hammer", "axe", "crown", "ark", "grail", "sextant",
        "toaster"
    };
    // clang-format on
    const int index = heirloom.IndexNI;
    // IndexNI counts from 1, so 1 is "trophy" and 4 is "ring"; 0 or a number past the end gives an
    // empty name. The order of the table is thus tied to the heirloom data: a new picture goes at
    // the end, since one put in between would shift all that follow.
    return index >= 1 && index <= static_cast<int>(std::size(Heirlooms)) ? Heirlooms[index - 1] : "";
}

std::string EmojiForTrick(const DataTrick& trick) {
    // These names are matched whole, in lower case as written. "bow" doesn't catch a longer name
    // that contains it, and every variant of a trick needs an entry of its own.
    static const NameTable tricks = {{"handshake", {"shake hands"}},
                                     {"circle", {"roll over"}},
                                     {"shout", {"speak"}},
                                     {"balance-scale", {"balance a ball"}},
                                     {"tennis-ball", {"fetch a tennis ball"}},
                                     {"skull-and-bones", {"play dead"}},
                                     {"tornado", {"spin around"}},
                                     {"toilet", {"flush the toilet", "use the toilet"}},
                                     {"hand-waving", {"wave"}},
                                     {"hands-pray", {"beg"}},
                                     {"bow", {"bow"}},
                                     {"hollow-circle", {"jump through a hoop"}},
                                     {"paw-prints", {"walk on hind legs", "walk backward"}},
                                     {"door", {"open a door", "open the fridge"}},
                                     {"bell", {"ring a bell"}},
                                     {"spoon", {"play the spoons"}},
                                     {"abacus", {"count to three"}},
                                     {"eyes", {"play peekaboo"}},
                                     {"face-bandage", {"fake a limp"}},
                                     {"ballet-shoes", {"stand"}},
                                     {"face-hug", {"give hugs"}},
                                     {"fist-right", {"fist bump"}},
                                     {"hand-raised", {"high five"}},
                                     {"beer", {"open a beer"}},
                                     {"green-leaves", {"roll a joint"}},
                                     {"man-cartwheel", {"somersault", "handstand", "cartwheel"}},
                                     {"musical-note", {"sing"}},
                                     {"woman-dancing", {"conga dance"}},
                                     {"man-dancing", {"tap dance"}}};
    // Kisses are the exception: any name that contains "kiss" gets the mark, whatever else it
    // says, and the table isn't searched. An entry with "kiss" in it would therefore have no
    // effect there.
    return trick.Name.find("kiss") != std::string::npos ? "kiss-mark" : tricks.Find(trick.Name);
}

// ---- Nothing in the game asks for this today

std::string EmojiForAlcohol(const DataAlcohol& drink) {
    return drink.EmojiFileName;
}

}  // namespace Tavrine::EmojiHub
